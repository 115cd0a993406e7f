#include "frame/message_text.h"

#include "frame/constants.h"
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

TEST_F(Frame, MessagesAreLaidOutInLinesAndColours) {
    open(960, 640, [] {});
    // 630 units fill a line, and it ends with the word: W and M count 19 each, i and l 9, a space 10.
    EXPECT_EQ(layOutText({std::string(32, 'W') + " i"}).lines, 1);  // 618
    EXPECT_EQ(layOutText({std::string(33, 'W') + " i"}).lines, 2);  // 637
    EXPECT_EQ(layOutText({std::string(68, 'l') + " i"}).lines, 1);  // 622
    EXPECT_EQ(layOutText({std::string(69, 'l') + " i"}).lines, 2);  // 631

    // A name in Chinese characters stays readable in an English sentence.
    EXPECT_GE(layOutText({"馬王"}).pieces[0].area.width, 44);

    // An empty coloured field leaves two markers in a row.
    const std::string marked = std::string("a") + PubF::gSep + "2" + PubF::gSep + "3b";
    ASSERT_EQ(layOutText({marked}).pieces.size(), 2u);
    EXPECT_EQ(layOutText({marked}).pieces[1].words, "b");
    EXPECT_EQ(layOutText({marked}).pieces[1].color, DrawF::red);
    EXPECT_LE(layOutText({std::string(1'000'000, 'x')}).pieces[0].words.size(), 5000u);
}

TEST_F(Frame, LatinLettersAmongChineseBreakAnywhere) {
    open(960, 640, [] {});
    for (const int language : {1, 3, 5}) {
        PubF::gLang = language;
        const MsgBoxF::TextLayout text = layOutText({std::string(100, 'x')});
        EXPECT_EQ(text.lines, 3);  // 16 units a letter
        for (const auto& piece : text.pieces) EXPECT_LE(piece.area.x + piece.area.width, MsgBoxF::textWidth);
    }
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
            for (const auto& piece : layOutText(MsgBoxF::StrToArr(message)).pieces)
                ASSERT_LE(piece.area.x + piece.area.width, MsgBoxF::textWidth + 10) << message;
        }
    }
}
