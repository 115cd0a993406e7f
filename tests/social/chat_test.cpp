/*
 * Feeds hand-written server replies to the chat and checks which lines it keeps, how their text is
 * shown and how large their bubbles are. A Chat test starts with room 7 open, since its
 * constructor delivers the list of rooms as MSG03, and hear() then delivers lines as MSG05. The
 * lines and their sizes land in global tables that count from 1. ChatOnShow draws the chat in a
 * window instead, because it asks what the player can see.
 */
#include "social/chat.h"

#include <gmock/gmock.h>

#include "frame/frame_fixture.h"
#include "frame/utf8_hex.h"
#include "platform/gui_reading.h"
#include "social/chat_bubbles.h"
#include "social/social_fixture.h"

namespace {

using namespace ChatF;
using namespace PubF;
using testing::ElementsAre;

// One row of a MSG05 reply, sent at the given minute after twelve: minute 5 gives the time
// 202605011205. The one number in badges fills three fields.
std::string line(int minute, int sender, const std::string& text, int badges = 0) {
    return fieldList("2026050112" + twoDigits(minute), sender, 0, "Ida", badges, badges, badges, text);
}

// Takes a string and not a char, because one of the repeated signs may be several bytes long.
std::string repeated(const std::string& text, int times) {
    std::string all;
    while (times-- > 0) all += text;
    return all;
}

struct Chat : LoggedIn {
    Chat() {
        // Set before the list arrives, which must then open room 7, the second in the list.
        gUserRoomNo = 7;
        receive("MSG03", fieldList("", 2, 3, "Stands", 0, 0, 7, "Paddock", 4, 0));
    }
    static void hear(const std::string& lines) { receive("MSG05", fieldList("") + lines); }
};

TEST_F(Chat, OpensOnlyARoomThatExists) {
    EXPECT_EQ(std::tuple(gShowChat, gRoomArrNo, gRoomFirstLoadData), std::tuple(true, 2, true));
    // The list no longer holds room 7, so the choice must be cleared.
    receive("MSG03", fieldList("", 1, 3, "Stands", 0, 0));
    EXPECT_EQ(gUserRoomNo, 0);
    gShowChat = false;
    receive("MSG03", fieldList("", 0));
    EXPECT_EQ(takeMessage(), TxtF::getMsg("Chat_NoRoom"));
    EXPECT_FALSE(gShowChat);
}

TEST_F(Chat, KeepsTheLinesOfARoomUntilTheyAreDeleted) {
    EXPECT_THAT(fieldsSent("MSG05"), ElementsAre("7", ""));
    // The stray row lacks most of its fields and must be dropped. So must the empty text below,
    // which leaves the five lines a to e.
    hear(line(1, 5, "a") + line(2, 5, "b") + line(3, 5, "c") + fieldList("stray"));
    hear(line(4, 5, "d") + line(5, 5, "e") + line(6, 5, ""));
    EXPECT_EQ(gLines.rows(), 5);
    loadRoom();
    hear("");
    EXPECT_EQ(gLines.rows(), 5);
    EXPECT_EQ(gMsgText[5], "e");
    deleteLines();
    loadRoom();
    hear("");
    EXPECT_EQ(gLines.rows(), 0);
    // Deleted lines must not come back: the request names the time of the newest line that was
    // kept, at minute 5, and so asks only for later ones.
    EXPECT_THAT(fieldsSent("MSG05"), ElementsAre("7", "202605011205"));
}

TEST_F(Chat, ShowsWhatPlayersWriteAsPlainText) {
    const std::string notice = "UserChamp_Chatroom\rIda\r";
    // The same text comes once from sender 0, where it is looked up as a message with a parameter,
    // and once from a player, where it must stay as written with its returns turned into spaces.
    // The last line holds hex 999999, which is beyond the end of Unicode and is dropped, while 41
    // gives A.
    hear(line(1, 0, notice) + line(2, 5, notice) + line(3, 5, utf8Hex(TxtF::gCRed + "red\nrow")) +
         line(4, 5, std::string(100'000, 'W')) + line(5, 5, std::string("999999 41") + gUTF8));
    EXPECT_EQ(gMsgText[1], TxtF::getMsg("UserChamp_Chatroom", "Ida"));
    EXPECT_EQ(gMsgText[2], "UserChamp_Chatroom Ida ");
    EXPECT_EQ(gMsgText[3], "3red row");
    EXPECT_LT(gMsgHeight[4], 448);
    EXPECT_EQ(gMsgText[5], "A");
}

using ChatOnShow = Frame;

TEST_F(ChatOnShow, NewLinesScrollIntoViewUnlessThePlayerReadsOlderOnes) {
    game::steps();
    platform::gui::reading = true;
    open(960, 640, [] { Draw_Chat(0); });
    gUserRoomNo = 7;
    receive("MSG03", fieldList("", 1, 7, "Paddock", 4, 0));
    int said = 0;
    const auto nextIsSeen = [&] {
        // A new name for each line, so that finding it on the screen can only mean this line.
        const std::string name = "Speaker" + CStr(++said);
        receive("MSG05", fieldList("", "202605011200", said, 0, name, 0, 0, 0, "Hello"));
        step(2);
        return std::ranges::count(platform::gui::onShow(), name, &platform::gui::Shown::text) == 1;
    };
    for (int i = 0; i < 12; ++i) EXPECT_TRUE(nextIsSeen()) << i;
    platform::input::moveTo({400, 300});
    platform::input::turnWheel(3);
    step(2);
    EXPECT_FALSE(nextIsSeen()) << "who reads older lines is left with them";
    EXPECT_EQ(gNoofNewMsg, 1);
}

TEST_F(Chat, BubblesFitTheirWords) {
    const std::string wide(40, 'W');
    hear(line(1, 5, wide) + line(2, 5, "a", 1) + line(2, 5, "b", 1) + line(2, 6, "a"));
    // A W is 20 wide, so 30 of them fill a row of 600 and the other 10 go to the next.
    EXPECT_THAT(rowsOfText(wide), ElementsAre(wide.substr(10), wide.substr(30)));
    EXPECT_THAT(rowsOfText(repeated("馬", 28)), ElementsAre(repeated("馬", 27), "馬"));
    EXPECT_THAT(rowsOfText(repeated("🐎", 15)), ElementsAre(repeated("🐎", 14), "🐎"));
    EXPECT_THAT(rowsOfText("Here I am, and my grey runs in the next race but one. Wish him luck!"),
                ElementsAre("Here I am, and my grey runs in the next race but", "one. Wish him luck!"));
    // A full stop may not begin a row, so the last sign before it moves down as well.
    EXPECT_THAT(rowsOfText(repeated("馬", 27) + "。"), ElementsAre(repeated("馬", 26), "馬。"));
    const auto bubble = [](int line) { return std::array{gMsgTop[line], gMsgWidth[line], gMsgHeight[line]}; };
    // The tops follow from the heights: 15 + 93 + 9 = 117, then 117 + 101 + 3 = 221, then 221 + 36
    // + 9 = 266. The gap is 9 before a bubble with a heading and 3 where the same player goes on.
    EXPECT_THAT(bubble(1), ElementsAre(15, 600, 93));
    EXPECT_THAT(bubble(2), ElementsAre(117, 285, 101));
    EXPECT_THAT(bubble(3), ElementsAre(221, 285, 36));  // no new heading: the same player goes on
    EXPECT_THAT(bubble(4), ElementsAre(266, 255, 66));

    std::vector<int> widths;
    for (const char letter : std::string("iIr1J^FEGMW@Aa.")) widths.push_back(CharWidth(char32_t(letter)));
    EXPECT_THAT(widths, ElementsAre(7, 9, 10, 11, 12, 13, 14, 15, 16, 17, 20, 24, 16, 13, 11));
}

}  // namespace
