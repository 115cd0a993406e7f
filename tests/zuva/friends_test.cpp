/*
 * Drives the friends' list in a level's box by taps and by replies that the tests write
 * themselves. A reply to F07 fills slots with the friends and the player, and a sorted order then
 * maps positions in the list to those slots. Removing, adding and replaying a friend work on the
 * slots, so the tests check slots and positions apart from each other. Times are kept by level and
 * slot, while the friends themselves are shared by the levels, which is why a change on one level
 * makes the others' times outdated.
 */
#include "zuva/friends.h"

#include "boxes/input_code.h"
#include "world/race_kind.h"
#include "zuva/hub_fixture.h"

namespace {

using namespace PubF;
using namespace ZuvaMainF;
using TxtF::getMsg;

struct ZuvaFriends : AtTheHub {
    // Friends 101, 102..., all on level 9 with 10 stars.
    static std::string list(int friends) {
        // list(2) gives "Y|2|101||Friend|9|10|102||Friend|9|10|". It ends with a separator, so the
        // part with the times can be appended directly.
        std::string fields = "Y|" + CStr(friends) + "|";
        for (int id = 101; id <= 100 + friends; ++id) fields += CStr(id) + "||Friend|9|10|";
        return fields;
    }
    // The record must be answered before the friends, because the game asks for F07 only after the
    // reply to Y09.
    static void show(const std::string& friends) {
        enter();
        choose(170, 160);
        answer("Y09", "|0|0|N|");
        answer("F07", friends);
    }
    // Walks the sorted positions from 1 to the first empty one. The player's own number, 77, is
    // among them.
    static std::vector<std::int64_t> order() {
        std::vector<std::int64_t> ids;
        for (int position = 1; slotAtPosition(position) != kNoSlot; ++position)
            ids.push_back(gZuvaFriend_USR_ID[slotAtPosition(position)]);
        return ids;
    }
    static std::string add(std::int64_t id) {
        gZuvaFriend_ZuvaFriendAdd_USR_ID = id;
        Prepare_ZuvaFriendAdd();
        return messageOnShow();
    }
};

TEST_F(ZuvaFriends, AreSortedByTimePlaceStarsLevelAllStarsAndNumber) {
    // Each friend beats the next by one rule. 7 has the time 500 against 600, and 6 precedes 5
    // despite fewer stars. Then 5 leads 4 by 2 stars to 1, 4 leads 3 by level 10 to 9, 3 leads 2
    // by 10 stars in all to 9, and 2 leads 1 by number. 999 is no friend and must be ignored; 77
    // has no time and comes last.
    show(
        "Y|7|1||a|9|9|2||b|9|9|3||c|9|10|4||d|10|0|5||e|1|0|6||f|1|0|7||g|1|0|"
        "Y|8|999|1|1|1|1|7|0|500|1|1|6|0|600|1|9|5|2|600|1|3|4|1|600|1|3|3|1|600|1|3|2|1|600|1|3|1|1|600|1|3|");
    EXPECT_EQ(order(), (std::vector<std::int64_t>{7, 6, 5, 4, 3, 2, 1, 77}));
    // The ranking is not the position in the list: friend 3 stands fifth there but ranks first,
    // with the highest star total of the friends.
    EXPECT_EQ(gZuvaFriend_Ranking[slotOfFriend(3)], 1);
    EXPECT_EQ(gZuvaFriend_Ranking[slotOfFriend(2)], 2);
    EXPECT_EQ(lFBScrollPos.y, 8 * 115 - 459) << "as far towards the player as the list goes";
    gSelectZuvaLevel = 5;
    // Friends 5, 6 and 7 are still on level 1, so they are left out of a request for level 5. The
    // player stands on level 5 and is included.
    EXPECT_EQ(Get_FriendListStr(), "1,2,3,4,77");
}

TEST_F(ZuvaFriends, LeaveTheLastSlotToThePlayer) {
    // Of 25 friends, 101 to 119 fit, and slot 20 is the player's. The time of 125 must therefore
    // be dropped, while 119, the last one kept, leads the list with his.
    show(list(25) + "Y|2|125|1|500|1|1|119|3|600|1|1|");
    EXPECT_EQ(gZuvaFriend_NoofFriend, 20);
    EXPECT_EQ(gZuvaFriend_USR_ID[20], 77);
    EXPECT_EQ(order().front(), 119);
    EXPECT_EQ(add(5), getMsg("FriendZuva_MaxFriend", "19"));
}

TEST_F(ZuvaFriends, AreRemovedInTheOrderOfMarkingAndTheirSlotsAreReused) {
    show(list(4) + "N|");
    // The taps below are computed for a list that is not scrolled, with rows 115 high.
    lFBScrollPos = {};
    choose(210, 520);
    choose(60, 520);
    EXPECT_EQ(asked(), "") << "nobody is marked";
    // Without times the order is 104, 103, 102, 101, 77. Rows 2, 1, 2 thus mark 103 and 104, and
    // the repeated tap neither unmarks 103 nor lists it twice.
    for (const float row : {2, 1, 2}) choose(30, 115 * row - 60);
    choose(60, 520);
    EXPECT_EQ(sent()[7], "103,104");
    answer("F09", "");
    EXPECT_EQ(order(), (std::vector<std::int64_t>{102, 101, 77}));
    EXPECT_EQ(gZuvaFriend_Ranking[slotOfFriend(77)], 3);
    EXPECT_FALSE(gZuvaMainConfirmDelete);

    choose(210, 520);
    choose(30, 285);
    EXPECT_EQ(gZuvaFriend_DeleteFriendListStr, "") << "the player's own row";
    choose(230, 520);

    // Makes level 2 look freshly loaded, so that the check below can tell whether the newcomer
    // made it outdated.
    gZuvaFriend_UpdateDateTime[2] = gZuvaFriend_UpdateDateTime[1];
    // The first entry must be rejected without a request, which the check at the start of the
    // second round confirms.
    for (const std::string typed : {"no number", "300"}) {
        EXPECT_EQ(asked(), "");
        choose(60, 520);
        InputCodeF::gShowInputResult = typed;
        InputCodeF::gShowInputCode = false;
        MsgBoxF::CloseMsgBox();
        settle();
    }
    answer("F08", "|Newcomer|3|4|Y|2|555|6|7|ride|");
    // Slots 1 and 2 still hold 101 and 102, so the newcomer takes the first of the freed ones.
    EXPECT_EQ(slotOfFriend(300), 3);
    EXPECT_EQ(gZuvaFriend_NoofFriend, 4);
    EXPECT_EQ(order().front(), 300);
    EXPECT_GT(gZuvaFriend_UpdateDateTime[1], platform::now());
    EXPECT_LT(gZuvaFriend_UpdateDateTime[2], platform::now());
    EXPECT_EQ(add(77), getMsg("FriendZuva_UserIDAlreadyExists"));
}

TEST_F(ZuvaFriends, TellWhyAPlayerCannotBeAdded) {
    show(list(0));
    for (const auto& [refusal, words] : {std::pair{"1|", getMsg("FriendZuva_InputUserID")},
                                         {"4|", getMsg("User_InputTransferUser")},
                                         {"5|", getMsg("FriendZuva_UserIDNotFound")},
                                         {"9|", ""},
                                         {"2|20|15|", getMsg("FriendZuva_MaxFriend", "15")}}) {
        // The last refusal sets the number of friends to 20, and with a full list add would refuse
        // by itself. No case can follow it.
        add(300);
        answer("F08", refusal, "E");
        EXPECT_EQ(messageOnShow(), words);
        if (!words.empty()) closeMessage();
    }
    EXPECT_EQ(gZuvaFriend_NoofFriend, 20);
}

TEST_F(ZuvaFriends, AreReplayedOnlyByATapOnTheDrawnButton) {
    show(list(2) + "Y|2|101|1|500|1|1|102|1|600|1|1|");
    choose(240, 230 - 60);
    choose(240, 345 - 20);
    EXPECT_EQ(asked(), "") << "above the button, and a row without a time";
    // Row 2 ends at 230, so this tap lies below its edge and still belongs to friend 102: the
    // button reaches over the edge.
    choose(240, 230 + 5);
    EXPECT_EQ(sent()[3], "102");
    EXPECT_EQ(answer("Y10", "590|6|2|" + std::string(100, '7') + "~0~0~42~-1~|"), "Y01");
    EXPECT_TRUE(gRaceReplayMode && gZuvaFriendReplayMode);
    EXPECT_EQ(gZuvaFriend_HOR_No[1][2], 6);
}

TEST_F(ZuvaFriends, AreForgottenAtALogout) {
    show(list(2) + "Y|1|101|1|500|1|1|");
    choose(210, 520);
    forgetLevels();
    gSelectZuvaLevel = 1;
    EXPECT_TRUE(order().empty() && !gZuvaMainConfirmDelete && gZuvaFriend_RaceTime[1][1] == 0);
    // The next request must not carry the numbers of the former player's friends.
    PrepareFriendZuvaList(false);
    EXPECT_EQ(sent()[4], "");
}

}  // namespace
