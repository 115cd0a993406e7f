#include "frame/message_text.h"

#include "frame/frame_fixture.h"

using MsgBoxF::layOutText;

TEST(MessageText, PlainTextsAreBrokenIntoLines) {
    const std::string latin(30, 'x');
    EXPECT_EQ(MsgBoxF::StrAddEnter(latin), latin + '\r');
    std::string chinese, first;
    for (int i = 0; i < 28; ++i) {
        chinese += "馬";
        if (i < 26) first += "馬";
    }
    EXPECT_EQ(MsgBoxF::StrAddEnter(chinese), first + "\r馬馬\r");
    EXPECT_EQ(MsgBoxF::StrAddEnter("\rabc"), "\rabc");
    const std::string broken = std::string(40, 'x') + '\r' + std::string(40, 'y');
    EXPECT_EQ(MsgBoxF::StrAddEnter(broken), broken + '\r');
    const std::string marked = std::string(47, 'x') +
                               "\x1f"
                               "2y";
    EXPECT_EQ(MsgBoxF::StrAddEnter(marked), marked + '\r');
    const std::string words = std::string(40, 'x') + ' ' + std::string(10, 'y');
    EXPECT_EQ(MsgBoxF::StrAddEnter(words), std::string(40, 'x') + " \r" + std::string(10, 'y') + '\r');
    EXPECT_EQ(MsgBoxF::StrToArr("a\r\rb"), (PubF::Fields{"a", ""}));
}

TEST_F(Frame, MessagesAreSetCharacterByCharacter) {
    open(960, 640, [] {});
    EXPECT_FLOAT_EQ(layOutText({"WMW i"}).letters.back().cell.x, 57 + 10);
    EXPECT_FLOAT_EQ(layOutText({"ill i"}).letters.back().cell.x, 27 + 10);

    // A name in Chinese characters stays readable in an English sentence.
    const auto name = layOutText({"馬王"}).letters;
    EXPECT_GE(name[1].cell.x - name[0].cell.x, 23);

    const std::string marked = std::string("a") + PubF::gSep + "2" + PubF::gSep + "3b";
    EXPECT_EQ(layOutText({marked}).letters.size(), 2u);
    EXPECT_EQ(layOutText({marked}).letters[1].color, DrawF::red);
    EXPECT_LE(layOutText({std::string(1'000'000, 'x')}).letters.size(), 5000u);
}

// With long names in their places, too.
TEST_F(Frame, EveryMessageStaysInItsBox) {
    open(960, 640, [] {});
    for (const int language : {1, 2, 3, 5}) {
        PubF::gLang = language;
        TxtF::Init_Language();
        for (const char* key : {
#define MESSAGE(key, fields) #key,
#include "text/messages.inc"
             }) {
            const std::string message = TxtF::getMsg(key, PubF::Fields(15, "Wonderful Ravenmoor"));
            for (const auto& letter : layOutText(MsgBoxF::StrToArr(message)).letters)
                ASSERT_LE(letter.cell.x + letter.step, MsgBoxF::textWidth + 4) << message;
        }
    }
}
