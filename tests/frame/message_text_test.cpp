/*
 * Checks how a message becomes coloured pieces of text at fixed places, and that these fit the
 * width of the box. Letters pass through StrAddEnter, StrToArr and layOutText in that order, while
 * the tests of widths and colours hand their lines straight to layOutText. Where a line breaks
 * depends on PubF::gLang, so the tests that vary it do so after open(), which sets it to 2.
 */
#include "frame/message_text.h"

#include "frame/constants.h"
#include "frame/frame_fixture.h"

using MsgBoxF::layOutText;

namespace {

std::string repeated(std::string_view part, int times) {
    std::string text;
    while (times-- > 0) text += part;
    return text;
}

// Puts the pieces back into lines by their height: area.y divided by the line height is the index,
// so pieces side by side are joined again. This relies on text.lines counting the lowest piece
// too.
PubF::Fields linesOfLetter(const std::string& letter) {
    const MsgBoxF::TextLayout text = layOutText(MsgBoxF::StrToArr(MsgBoxF::StrAddEnter(letter)));
    PubF::Fields lines(std::size_t(text.lines));
    for (const auto& piece : text.pieces) {
        lines[std::size_t(piece.area.y) / MsgBoxF::lineHeight] += piece.words;
        EXPECT_LE(piece.area.x + piece.area.width, MsgBoxF::textWidth) << piece.words;
    }
    return lines;
}

}  // namespace

TEST_F(Frame, LettersAreWrappedBetweenWords) {
    using PubF::Fields;
    open(960, 640, [] {});
    // A line counts once a \r ends it, so the unfinished "b" is dropped. That is why linesOfLetter
    // calls StrAddEnter first.
    EXPECT_EQ(MsgBoxF::StrToArr("a\r\rb"), (Fields{"a", ""}));
    for (const auto& [language, perLine] : {std::pair{1, 22}, {3, 22}, {5, 24}}) {
        SCOPED_TRACE(language);
        PubF::gLang = language;
        const std::string full = repeated("馬", perLine);
        // A full stop may hang over the end of a full line, but an opening bracket moves down with
        // what it encloses. The character 馬 takes three bytes, so substr(3) leaves room for one
        // more character, yet the long word still moves down whole.
        const std::pair<std::string, Fields> cases[] = {
            {full + full + full, {full, full, full}},
            {"a\r\rb\r", {"a", "", "b"}},
            {full + "。馬", {full + "。", "馬"}},
            {full + "【馬】", {full, "【馬】"}},
            {repeated("horses ", 8), {repeated("horses ", 6), repeated("horses ", 2)}},
            {full.substr(3) + "Thoroughbreds", {full.substr(3), "Thoroughbreds"}},
        };
        for (const auto& [letter, lines] : cases) EXPECT_EQ(linesOfLetter(letter), lines);
        EXPECT_EQ(linesOfLetter(std::string(100, 'x')).size(), 2u) << "a word longer than a line is cut";
    }
}

TEST_F(Frame, MessagesAreLaidOutInLinesAndColours) {
    open(960, 640, [] {});
    // A word begins a new line once the line has reached 630 units: W and M count 19 each, i and l 9, a space 10.
    EXPECT_EQ(layOutText({std::string(32, 'W') + " i"}).lines, 1);  // 618
    EXPECT_EQ(layOutText({std::string(33, 'W') + " i"}).lines, 2);  // 637
    EXPECT_EQ(layOutText({std::string(68, 'l') + " i"}).lines, 1);  // 622
    EXPECT_EQ(layOutText({std::string(69, 'l') + " i"}).lines, 2);  // 631

    // A name in Chinese characters stays readable in an English sentence.
    EXPECT_GE(layOutText({"馬王"}).pieces[0].area.width, 44);

    // An empty coloured field leaves two markers in a row.
    const std::string marked = std::string("a") + PubF::gSep + "2" + PubF::gSep + "3b";
    // The separator and a digit set the colour of the words that follow. Nothing follows the 2, so
    // it makes no piece, and the 3 turns "b" red.
    ASSERT_EQ(layOutText({marked}).pieces.size(), 2u);
    EXPECT_EQ(layOutText({marked}).pieces[1].words, "b");
    EXPECT_EQ(layOutText({marked}).pieces[1].color, DrawF::red);
    EXPECT_LE(layOutText({std::string(1'000'000, 'x')}).pieces[0].words.size(), 5000u);
}

// Fills every field of a message with a long name.
TEST_F(Frame, EveryMessageStaysInItsBox) {
    open(960, 640, [] {});
    for (const int language : {1, 2, 3, 5}) {
        PubF::gLang = language;
        TxtF::Init_Language();
        // The list is included with MESSAGE defined as the key in quotes, so a message added there
        // is tested here without further work.
        for (const char* key : {
#define MESSAGE(key, fields) #key,
#include "text/messages.inc"
             }) {
            const std::string message = TxtF::getMsg(key, PubF::Fields(15, "Wonderful Ravenmoor"));
            // Messages may run 10 units past the text width, which linesOfLetter does not allow to
            // letters.
            for (const auto& piece : layOutText(MsgBoxF::StrToArr(message)).pieces)
                ASSERT_LE(piece.area.x + piece.area.width, MsgBoxF::textWidth + 10) << message;
        }
    }
}
