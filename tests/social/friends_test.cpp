/*
 * Feeds hand-made server replies to the friends code and checks the lists, counts, diamonds and
 * sort orders it builds from them, and which requests it lets out. A list reply is one flat row of
 * fields: after the status and the count, a 1 stands before a friend and a 2 before somebody's
 * request, and a flag and the diamonds close it. The results lie in globals, so the steps within a
 * test build on one another.
 */
#include "social/friends.h"

#include <gmock/gmock.h>

#include <map>

#include "frame/headings.h"
#include "social/friend_list.h"
#include "social/social_fixture.h"

namespace {

using namespace FriendF;
using namespace PubF;
using testing::ElementsAre;
using TxtF::getMsg;

// Positions of fields within one friend row, counted from 0; friendRow() takes them as keys.
enum { points = 15, meetingG1 = 16, meetingG3 = 18, firsts = 23, seconds = 24, cupsG2 = 30, fullWins = 32 };

std::string friendRow(int id, std::map<int, int> values = {}) {
    std::string row = fieldList(id, "", "Friend " + CStr(id));
    // A field that the caller did not name becomes 0, since operator[] adds it; that is why the
    // map is taken by value. With the three fields above, a row has 35 fields.
    for (int field = 3; field < 35; ++field) row += fieldList(values[field]);
    return row;
}
std::string listed(int id, std::map<int, int> values = {}) {
    return fieldList(1) + friendRow(id, std::move(values));
}
std::string asking(int id) {
    return fieldList(2, id, "", "Asker", 1, 2, 3, 4);
}

struct Friends : LoggedIn {
    static std::vector<std::int64_t> order(int sortBy) {
        SortFriendList(sortBy);
        std::vector<std::int64_t> ids;
        // gFriend_SortNo leads from a place to a row, both counted from 1; the rows themselves
        // stay where they are.
        for (int place = 1; place <= gFriends.rows(); ++place) ids.push_back(gFriend_UserID[gFriend_SortNo[place]]);
        return ids;
    }
    static bool sends(const std::string& id) {
        gAddFriend_UserID = id;
        Prepare_FriendRequest();
        // Takes the start flag back, so that the next call does not see this request again.
        return std::exchange(NetProcessF::gNetProcessStart, false);
    }
};

TEST_F(Friends, AreReadFromAMixedListAndSortedTogetherWithThePlayer) {
    gFriendRequest = 2;
    receive("F01", fieldList("", 4) + listed(1, {{points, 120}, {meetingG1, 3}, {meetingG3, 1}, {fullWins, 9}}) +
                       asking(8) + listed(2, {{firsts, 50}, {fullWins, 10}}) +
                       listed(3, {{points, 100'007}, {seconds, 1}, {cupsG2, 1}}) + fieldList(1, 345));
    EXPECT_TRUE(opened("Friend"));
    EXPECT_EQ(std::tuple(gUserFriend, gUserAddFriend, gFriendRequest, gCoin), std::tuple(3, 1, 0, 345));
    EXPECT_TRUE(gPopAddFriendSucess);
    EXPECT_EQ(gFriendRequest_G3[1], 4);
    // Five digits for each of the fields 15 to 18: 120, 3, 0 and 1. The key is in row 2 because
    // row 1 is the player.
    EXPECT_EQ(gFriend_CurRecordSort[2], "00120000030000000001");
    EXPECT_THAT(order(2), ElementsAre(1, 3, 77, 2));  // only the last five digits of the points count
    EXPECT_THAT(order(4), ElementsAre(3, 77, 1, 2));  // first places do not count here
    EXPECT_THAT(order(5), ElementsAre(77, 1, 2, 3));
    // Friend 2 has 10 full wins and friend 1 has 9.
    EXPECT_THAT(order(8), ElementsAre(2, 1, 77, 3));
    EXPECT_THAT(order(13), ElementsAre(2, 1, 77, 3));
    EXPECT_THAT(order(0), ElementsAre(2, 1, 77, 3));
}

using FriendsOnShow = Frame;

TEST_F(FriendsOnShow, EveryHeadingSortsByItsOwnColumn) {
    gFriendBonus = 1;  // otherwise a hint lies over the list
    open(960, 640, game::steps("Friend"));
    gUserID = 77;
    const auto fill = [](const std::string& rows) {
        ClearFriendList();
        for (int row = 0; row < 3; ++row) PushFriendList(getData2(rows, gSep), 35 * row);
    };
    const auto shown = [] {
        std::vector<int> ids;
        for (const int row : gFriend_SortNo)
            if (row > 1) ids.push_back(int(gFriend_UserID[row]));  // row 1 is the player himself
        return ids;
    };
    // The lists in braces are positions in a friend row, as in the enum above. Career leaves out
    // 23, the first places.
    SortedTable{105, {920, 110}, getData2(friendRow(0), gSep), fill, shown}.expectSortsBy({
        {"meeting", 1, 490, {15, 16, 17, 18}, fewestFirst},
        {"career", 2, 405, {19, 20, 21, 22, 24, 25, 26}, fewestFirst},
        {"full wins", 3, 405, {32}, fewestFirst},
        {"top trainer", 3, 530, {33}, fewestFirst},
        {"top horse", 3, 655, {34}, fewestFirst},
    });
}

TEST_F(Friends, AWrongCountInAReplyDoesNotChangeTheDiamonds) {
    gCoin = 500;
    receive("F01", fieldList("", 3) + listed(1));
    // Two of the three announced entries are missing and come out as two rows of requests.
    EXPECT_EQ(gFriendRequests.rows(), 2);
    receive("F01", fieldList("", 2'000'000'000) + listed(1) + fieldList(0, 500));
    // The count alone must not drive the loop, or two billion rows would be added.
    EXPECT_LT(gFriendRequests.rows(), 200);
    EXPECT_EQ(gCoin, 500);
}

TEST_F(Friends, ARequestIsSentOnlyIfItCanSucceed) {
    receive("F01", fieldList("", 1) + listed(5) + fieldList(0, 0));
    EXPECT_FALSE(sends("77"));
    EXPECT_EQ(takeMessage(), getMsg("Friend_IDError"));
    EXPECT_FALSE(sends("5"));
    EXPECT_EQ(takeMessage(), getMsg("Friend_AlreadyFriend", "Friend 5"));
    EXPECT_EQ(gAddFriend_UserID, "");
    EXPECT_TRUE(sends("05"));

    // 49 friends and 1 request make 50, which is refused on the device. With 50 and 1 the request
    // goes out, and the server answers with a limit of its own, 60.
    gUserFriend = 49, gUserAddFriend = 1;
    EXPECT_FALSE(sends("6"));
    EXPECT_EQ(takeMessage(), getMsg("Friend_Full", "50"));
    gUserFriend = 50;
    EXPECT_TRUE(sends("6"));
    receive("F03", fieldList("E", 2, 60));
    EXPECT_EQ(takeMessage(), getMsg("Friend_Full", "60"));
    EXPECT_EQ(gAddFriend_UserID, "6");
}

TEST_F(Friends, EachAccountAsksAPlayerOnlyOnce) {
    for (const std::string& reply : {fieldList("", "Ida"), fieldList("E", 5, "Ida")}) {
        // A new account each round; the request remembered for the last one would stop the first
        // sends().
        ++gUserID;
        ASSERT_TRUE(sends("6"));
        receive("F03", reply);
        EXPECT_THAT(takeMessage(), testing::HasSubstr("Ida"));
        // Empties the lists in memory, so the refusal below must rest on something that outlasts
        // them.
        forgetFriends();
        EXPECT_FALSE(sends("6"));
        EXPECT_EQ(takeMessage(), getMsg("Friend_AlreadyAdd2"));
    }
}

TEST_F(Friends, AreAcceptedDeclinedAndRemoved) {
    receive("F01", fieldList("", 3) + asking(8) + asking(9) + listed(1) + fieldList(0, 40));
    gConfirmFriend_UserID = "9";
    EXPECT_TRUE(receive("F05", fieldList("") + friendRow(9) + fieldList(1)));  // without the diamonds: sent again
    EXPECT_EQ(std::tuple(gFriends.rows(), gCoin, gFriendBonus), std::tuple(2, 40, 0));
    // The bonus in the message is the difference in diamonds: 50 now, less the 40 held before.
    receive("F05", fieldList("") + friendRow(9, {{points, 5}}) + fieldList(1, 50));
    EXPECT_EQ(takeMessage(), getMsg("Friend_FriendBonusSuccess", "10"));
    EXPECT_EQ(std::tuple(gUserFriend, gUserAddFriend, gCoin), std::tuple(2, 1, 50));
    EXPECT_EQ(gFriend_UserID[gFriend_SortNo[1]], 9);

    gDeleteFriend_UserID = "8", gDeleteFriend_RequestFriend = 1;
    receive("F06", fieldList("", 2, 0));
    EXPECT_EQ(gFriendRequests.rows(), 0);
    gDeleteFriend_UserID = "1", gDeleteFriend_RequestFriend = 0;
    receive("F06", fieldList("", 1, 0));
    // When friend 1 leaves row 2, friend 9 moves up from row 3, and the places must follow without
    // a new sort.
    EXPECT_EQ(std::tuple(gFriend_SortNo[1], gFriend_SortNo[2]), std::tuple(2, 1));
    EXPECT_THAT(order(2), ElementsAre(9, 77));
}

TEST_F(Friends, CanBeAskedAgainWhenAFriendshipHasEnded) {
    ASSERT_TRUE(sends("6"));
    receive("F03", fieldList("", "Ida"));
    takeMessage();
    // The request for 6 is still remembered here; the friendship or its end has to clear that, or
    // the last sends() would be refused.
    receive("F01", fieldList("", 1) + listed(6) + fieldList(0, 0));
    gDeleteFriend_UserID = "6", gDeleteFriend_RequestFriend = 0;
    receive("F06", fieldList("", 0, 0));
    EXPECT_TRUE(sends("6"));
}

}  // namespace
