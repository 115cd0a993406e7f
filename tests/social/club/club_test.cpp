/*
 * Plays a club's life from founding to handover against replies written by hand, and checks the
 * requests sent, the messages shown and the global state left behind. Most tests enter the club
 * with an N01 reply, tap a button that starts a request, then grant or refuse it under the code
 * they expect to be pending. A reply with the wrong code fails at once, so the order of taps and
 * replies is itself part of what is tested. Screens, lists and funds live in globals that one step
 * hands to the next, which is why moving a line within a test can change its later results.
 */
#include <gmock/gmock.h>

#include "account/login_reply.h"
#include "frame/headings.h"
#include "frame/utf8_hex.h"
#include "platform/gui_reading.h"
#include "social/club/board_requests.h"
#include "social/club/championship_requests.h"
#include "social/club/club_fixture.h"
#include "world/player_record.h"

namespace {

using testing::ElementsAre;

struct Club : InClub {
    // Starts from the club's home page, where the tap asks for N08. The list opens on page 1, so
    // page 6 takes five presses of the second button.
    static void openMembers(int count = 8, int page = 1) {
        tap(407, 232);
        grant("N08", members(count));
        for (int turned = 1; turned < page; ++turned) button(2);
    }
    // Joins the row numbers in the order shown, so "2341" means that row 2 is on top and row 1 at
    // the bottom. It is readable up to nine members.
    static std::string order() {
        std::string rows;
        for (int position = 1; position <= gGroupMembers.rows(); ++position) rows += CStr(memberAt(position));
        return rows;
    }
    // The N01 reply for a player without a club: 0 for the club's number, 2 for the count, then
    // ten fields for each club. The second name is sent in its encoded form.
    static std::string twoClubs() {
        return fieldList(0, 2, 11, 1, "", "Mudlarks", "Ann", 5, 0, 1, 2, 3, 12, 2, "", gStrToUTF8("馬會"), "Bo", 7, 4,
                         5, 6, 7);
    }
};

// The numbers given to the globals mostly follow the code of the request that uses them, such as
// 13 for N13, so a field taken from the wrong global shows up in the comparison.
TEST_F(Club, RequestsHaveTheirFieldsInTheServersOrder) {
    gGRPID = 500, gTranNo = 41, gInputGroupName = "馬", gGroupAddRequestID = 3;
    gGroupRequestAccept_UserID = 5, gGroupLeaderHaveInviteUser = 1, gGroupRequestDelete_UserID = 7;
    gGroupChangeInfo_Type = 1, gGroupChangeInfo_PrivateNotice = "Hello", gGroupLeaderQuitMember_UserID = 10;
    gGroupLeaderPaidMember_UserID = 12, gGroupLeaderPaidMember_Credits = "050", gGroupChangeLeader_UserID = 13;
    gGroupDeleteRecordType = 2, gGroupTempChampIn_Count = 15, gGroupTempChampFight_Count = 19;
    gGroupTempChampFight_GRP_ID = 21, gGroupTempChampFight_MemberList = "1,2", gGroupInfo_ChampFight_Count = 22;
    gInputChampFight_Credits = "1000";
    gMessageSendStr = "Tally ho", gMessage_UpdateDateTime = "NEWEST";
    // In a layout "~" stands for two to four letters and "@" for the run of version, language,
    // device, player number and password. N13 has letters in the middle of that run and is
    // therefore written out.
    const std::pair<const char*, std::string> layouts[] = {
        {"N01", "~ @ login"},
        {"N02A", "~ ~ @ login 2 E9A6AC\x1d 41"},
        {"N03", "~ ~ @ login 3 41"},
        {"N04", "~ @ 500 login"},
        {"N05", "~ ~ @ login 500 5 1 41"},
        {"N06", "~ @ login 500 1 Hello 0 41"},
        {"N07", "~ ~ @ login 500 7 41"},
        {"N08", "~ @ 500 login"},
        {"N10", "~ ~ @ login 500 10 41"},
        {"N11", "~ ~ @ login 500 41"},
        {"N12", "~ @ login 500 12 050 0 41"},
        {"N13", "~ 1.55 ~ 2 9 77 secret login 500 13 41"},
        {"N14", "~ ~ @ login 500 2"},
        {"N15", "~ @ login 500 15 41"},
        {"N16", "~ @ 500 login"},
        {"N17", "~ @ login 500 41"},
        {"N18", "~ @ 500 login"},
        {"N19", "~ @ login 500 19 1000 0 1,2 41"},
        {"N21", "~ @ login 500 19 21 1,2 41"},
        {"N22", "~ @ 22 500 login"},
        {"MSG01", "500 77 Rosalind Tally ho NEWEST"},
        {"MSG02A", "500 77 NEWEST"},
    };
    // Separators become spaces before the match. Each field ends with one, the last included,
    // hence the space added to the pattern.
    for (const auto& [code, layout] : layouts)
        EXPECT_THAT(replaceAll(requestSentAs(code)->write(), gSep, " "),
                    testing::MatchesRegex(
                        replaceAll(replaceAll(layout, "~", "[A-Za-z]{2,4}"), "@", "1.55 2 9 77 secret") + ' '))
            << code;
}

TEST_F(Club, IsKeptForHalfAnHourUnlessThereIsNewsOrANewLogin) {
    // Tells whether opening the club starts a request. The flag is taken back and the loading box
    // hidden, so that the next call starts afresh.
    const auto asks = [] {
        openClub();
        LoadingBoxF::gShowLoadingBox = false;
        return std::exchange(gNetProcessStart, false);
    };
    EXPECT_TRUE(asks());
    enter();
    EXPECT_FALSE(asks());
    gGroupAction = 1;
    EXPECT_TRUE(asks());
    // No reply came to the last request, so the test takes the news flag back itself. Otherwise
    // the next request could come from the flag and not from the clock.
    gGroupAction = 0;
    const DateTime fetched = platform::now();
    // 31 minutes is just past the half hour.
    platform::setClock(fetched + std::chrono::minutes(31));
    EXPECT_TRUE(asks());
    platform::setClock(fetched);
    for (const auto& resets : {SettingF::forgetPlayer, startLists}) {
        // With this time ahead of the clock the club counts as fresh, so a request can only be the
        // work of the reset functions. The two refresh flags must fall with it.
        gGroup_UpdateTime = fetched + std::chrono::minutes(30);
        gGroupInfo_GroupMemberRefresh = gGroupInfo_InviteMemberRefresh = true;
        for (const auto reset : resets) reset();
        EXPECT_TRUE(asks());
        EXPECT_FALSE(gGroupInfo_GroupMemberRefresh || gGroupInfo_InviteMemberRefresh);
    }
}

TEST_F(Club, NameIsClearedForTheNextPlayerAndForAFormerMember) {
    enter();
    gMessageSendStr = "half a sentence";
    forgetClub();
    EXPECT_EQ(gGroupInfo_Name + gMessageSendStr, "") << "the next player's";
    enter();
    // The first entry fills in the name again; the second reply has no club and an empty list, and
    // must clear it.
    enter(fieldList(0, 0));
    EXPECT_EQ(gGroupInfo_Name, "") << "sent away";
}

TEST_F(Club, RecordIsReadFieldByField) {
    // The loop starts at -1 to put one extra field in front, as the club's number precedes the
    // record in a reply. Field n of the record then holds 100 + n: the name, field 4, reads 104.
    Fields fields;
    for (int number = -1; number < 47; ++number) fields.push_back(CStr(100 + number));
    // Replaces the record's last field with a number one above gRAICount, to see that it still
    // gives a start time in the future.
    fields[47] = CStr(RaceF::gRAICount + 1);
    // Reading starts at index 1, and the result is the index after the record: 1 + 47 = 48.
    EXPECT_EQ(club::FillGroupInfo(fields, 1), 48);
    EXPECT_EQ(fieldList(gGRPID, gGroupInfo_Name, gGroupInfo_WorldRank, gGroupInfo_Lost, gGroupInfo_CurLost,
                        gGroupInfo_TopCup12, gGroupInfo_PrivateNotice, gGroupInfo_Coin, gGroupInfo_JockeyCoupon),
              fieldList(100, 104, 107, 116, 126, 130, 132, 134, 144));
    EXPECT_EQ(gGroupInfo_ChampIn_StartTime, DateTime{});
    EXPECT_GT(gGroupInfo_ChampFight_StartTime, platform::now());
    // The argument limits the length of the list. Below, cup 5 gives two entries, cup 6 none, and
    // the three of cup 12 are cut to two by the limit of 4.
    EXPECT_EQ(cupsWon(70).size(), 70u);
    gGroupInfo_TopCup5 = 2, gGroupInfo_TopCup6 = 0, gGroupInfo_TopCup12 = 3;
    EXPECT_THAT(cupsWon(4), ElementsAre(5, 5, 12, 12));
}

// The checks are met one after another: founding must be open, then the wins must suffice, and
// only then does the name box open, where diamonds and name are checked before N02 goes out.
TEST_F(Club, IsFoundedOnlyWithEnoughWinsAndDiamondsAndAValidName) {
    enter(twoClubs());
    // A negative entry means that founding is closed; otherwise it is the number of wins needed.
    // With 5 needed, 4 wins are refused and 5 open the box.
    gVIPCreateGroup[0] = -1;
    button(3);
    EXPECT_TRUE(told("Group_CreateGroupNotOpen", "0"));
    gVIPCreateGroup[0] = 5, gUserG1 = 4;
    button(3);
    EXPECT_TRUE(told("Group_Create3G1", "5"));
    gUserG1 = 5, gCoin = 2;
    button(3);
    const auto name = [](std::string_view text) {
        write(560, 190, text);
        tap(620, 258);
    };
    name("Paddock Pals");
    EXPECT_TRUE(told("User_NoCoin", "2"));
    gCoin = 10;
    name("Abc");
    EXPECT_TRUE(told("Group_NameTooLong"));
    name("The \"Best\"");
    EXPECT_TRUE(told("InputCode_Invalid"));
    // The back button must not close the name box, so the next name can be typed straight away.
    back();
    EXPECT_EQ(boxOnShow(), nameBox);
    name("Paddock Pals");
    gGroupInfo_Credits = gGroupInfo_ChampIn_Count = 999;  // of an earlier club
    // The server may know of fewer diamonds than the device: gCoin is 10 here, but the message
    // must show the 3 from the reply.
    refuse("N02", 7, fieldList(3));
    EXPECT_TRUE(told("User_NoCoin", "3"));
    NetProcessF::startRequest("N02");
    // The reply brings the new club's number and the diamonds left, 7. The other values are set by
    // the game itself, which must replace the 999 left above by 0.
    grant("N02", fieldList(600, 7));
    EXPECT_TRUE(told("Group_CreateSuccess"));
    EXPECT_EQ(fieldList(gGRPID, gGRPPosition, gCoin, gGroupInfo_Name, gGroupInfo_UserName, gGroupInfo_Member,
                        gGroupInfo_Credits, gGroupInfo_ChampIn_Count, gUserGroupInfo),
              fieldList(600, 9, 7, "Paddock Pals", "Rosalind", 1, 0, 0, 1));
    EXPECT_EQ(gConnectType, "N01") << "which brings the first funds";
}

TEST_F(Club, LeavesTheListAfterARequestUnlessThePlayerMayAskAgain) {
    enter(twoClubs());
    // Each case holds the reason, the message, the text in it and the rows left of two. Reasons 1,
    // 2, 4 and 5 take the club off the list, while 6 and 7 leave it there for another try.
    const std::tuple<int, const char*, const char*, int> cases[] = {
        {1, "Group_NotInviteMember", "", 1},  {2, "Group_MemberFull", "12", 1},      {4, "Group_InviteAlready", "", 1},
        {5, "Group_InviteMemberFull", "", 1}, {6, "Group_AddRequestNoofG1", "8", 2}, {7, "", "", 2}};
    for (const auto& [reason, message, field, rowsLeft] : cases) {
        // Fills the list again for each case, since the one before may have removed a row. Reading
        // starts at the count in field 1 and takes ten fields a row.
        club::readRows(gGroupList, getData2(twoClubs(), gSep), 1, 10);
        step();
        tapRow(2, 778);
        refuse("N03", reason, fieldList(8));
        EXPECT_TRUE(told(message, field)) << reason;
        EXPECT_EQ(gGroupList.rows(), rowsLeft) << reason;
    }
    tapRow(1, 778);
    // A granted request also removes its club, so the second one moves up to row 1.
    grant("N03");
    EXPECT_TRUE(told("Group_InviteSend"));
    EXPECT_EQ(gGroupList_Name[1], "馬會");
    button(2);
    tapRow(1, 778);
    EXPECT_EQ(pending(), "") << "the second page has no buttons";
}

TEST_F(Club, LeaderAcceptsDeclinesAndInvitesMembers) {
    // Starts with 10 members, two short of the limit of 12, so that the two accepted below fill
    // the club.
    enter(fieldList(ourClub) + record(ourClub, leader, 10));
    button(4);
    grant("N04", fieldList(3, 201, "", "Ann", 1, 2, 3, 202, "", "Bo", 0, 0, 0, 203, "", "Cy", 0, 0, 0));
    tapRow(1, 790);
    grant("N07");
    // Accepting somebody makes the member list out of date. The flag is raised here to see that
    // N05 lowers it.
    gGroupInfo_GroupMemberRefresh = true;
    // Ann left the list when she was declined, so row 1 is now Bo. Accepting from the list sends 0
    // in the second global, and inviting by number sends 1.
    tapRow(1, 690);
    EXPECT_EQ(fieldList(gGroupRequestAccept_UserID, gGroupLeaderHaveInviteUser), fieldList(202, 0));
    grant("N05", fieldList("Bo"));
    EXPECT_TRUE(told("Group_RequestAcceptSuccess", "Bo"));
    EXPECT_EQ(fieldList(gGroupInfo_Member, gGroupInfo_InviteMember, gGroupRequest_UserName[1]), fieldList(11, 1, "Cy"));
    EXPECT_FALSE(gGroupInfo_GroupMemberRefresh);

    gCoin = 1;
    button(2);
    // A player number needs nine digits: the first has eight characters, the second has nine but
    // ends in a letter. The number below passes, and its leading zeros fall away to give 204.
    for (const char* wrong : {"12345678", "12345678x"}) {
        write(560, 190, wrong);
        tap(620, 258);
        EXPECT_TRUE(told("User_IDError"));
    }
    write(560, 190, "000000204");
    tap(620, 258);
    EXPECT_EQ(fieldList(gGroupRequestAccept_UserID, gGroupLeaderHaveInviteUser), fieldList(204, 1));
    grant("N05", fieldList("Di"));
    EXPECT_TRUE(told("Group_RequestAcceptSuccess", "Di"));
    // With 10 + 2 members the club is full, so neither Cy's request nor a new invitation gets
    // through.
    tapRow(1, 690);
    EXPECT_TRUE(told("Group_MemberFull", "12"));
    button(2);
    EXPECT_TRUE(told("Group_MemberFull", "12"));
}

TEST_F(Club, MembersSortUpAndDownAndEqualOnesKeepTheirOrder) {
    enter();
    openMembers(4);
    EXPECT_EQ(order(), "1234");
    // Rosalind's rank is 9 and the others' is 0, so sorting upwards puts her last and leaves 2, 3
    // and 4 as they were.
    tap(490, 105);
    EXPECT_EQ(order(), "2341") << "equal ranks keep their order";
    // The first tap on a new heading sorts upwards, the second turns the order round.
    tap(590, 105);
    tap(590, 105);
    EXPECT_EQ(order(), "4321");
    button(4);
    EXPECT_TRUE(agreed("Group_DeleteRecordG1"));
    grant("N14");
    // With the championship's wins wiped the rows are equal again and stand as they came. The wins
    // of all time stay, 4 for row 4.
    EXPECT_EQ(order(), "1234");
    EXPECT_EQ(fieldList(gGroupMember_G1_G1[4], gGroupMember_Lost_G1[4], gGroupMember_G1[4]), fieldList(0, 0, 4));

    // The keys join numbers padded to a fixed width. The first key has eight digits a number, so
    // 123456789 keeps its last eight, 23456789. The season key has five: 12 becomes 00012, and the
    // 3 wins appear as 00003 in third place.
    gGroupMember_INT[1] = 123456789, gGroupMember_CurPoint[1] = 12, gGroupMember_CurG1[1] = 3;
    makeSortKeys();
    EXPECT_EQ(gGroupMember_SortRecord[1].substr(0, 16), "2345678900000001");
    EXPECT_EQ(gGroupMember_SortCurRecord[1], "0001200001000030000100001000010000100001");
}

TEST_F(Club, EveryHeadingSortsTheMembersByItsOwnColumn) {
    enter();
    openMembers();
    // Hands three rows over as an N08 reply, with the empty field of success and the count in
    // front.
    const auto fill = [](const std::string& rows) { receive("N08", fieldList("", 3) + rows); };
    const auto shown = [] {
        std::vector<int> ids;
        for (int place = 1; place <= 3; ++place) ids.push_back(int(gGroupMember_UserID[memberAt(place)]));
        return ids;
    };
    // 105 is the height of the headings and (920, 110) the button that turns the page. The sample
    // row is one member without the count in front. Each line below names a column, its page, the
    // x of its heading and the fields of the row that belong to it.
    SortedTable{105, {920, 110}, getData2(getRight(members(1), gSep), gSep), fill, shown}.expectSortsBy({
        {"rank", 1, 490, {3}, {"0", "8", "9"}},
        {"grade one championship", 1, 590, {43, 44, 45, 47, 48, 49}, fewestFirst},
        {"season", 2, 405, {32, 33, 34, 35, 36, 38, 39, 40}, fewestFirst},
        {"all time", 3, 405, {16, 17, 18, 19, 21, 22, 23}, fewestFirst},
        {"full wins", 5, 405, {29}, fewestFirst},
        {"top trainer", 5, 530, {30}, fewestFirst},
        {"top horse", 5, 655, {31}, fewestFirst},
        {"coins paid in", 6, 395, {51}, fewestFirst},
        {"coins paid out", 6, 490, {52}, fewestFirst},
        {"diamonds paid in", 6, 590, {53}, fewestFirst},
        {"diamonds paid out", 6, 690, {54}, fewestFirst},
    });
}

TEST_F(Club, PaysNoMoreThanItsFunds) {
    // The club has 100 coins and, by the fixture's default, 20 diamonds.
    enter(fieldList(ourClub) + record(ourClub, leader, 8, 100));
    openMembers(8, 6);
    tapRow(2, 790);
    tap(670, 278);
    EXPECT_TRUE(told("Group_InputCreditsorCoin"));
    settle();
    tap(600, 160);
    platform::input::type("100000");
    step(2);
    EXPECT_EQ(gGroupLeaderPaidMember_Credits, "100000");
    const auto pay = [](const char* coins, const char* diamonds) {
        write(600, 160, coins);
        write(600, 217, diamonds);
        tap(670, 278);
    };
    // Nothing at all, a negative number and a number with an exponent are refused on the device,
    // before any request.
    for (const auto& [coins, diamonds] : {std::pair("", ""), std::pair("5", "-1"), std::pair("1e1", "5")}) {
        pay(coins, diamonds);
        EXPECT_TRUE(told("Group_InputCreditsorCoin")) << coins;
    }
    // Both amounts are one too high, and the coins are reported first.
    pay("101", "21");
    EXPECT_TRUE(told("Group_CreditsNotEnough", "100"));
    // One field may stay empty. Exactly 20 diamonds pass the device's check, but the server
    // answers that 5 are left, and the game takes over that number.
    pay("", "20");
    refuse("N12", 7, fieldList(5));
    EXPECT_TRUE(told("Group_CoinNotEnough", "5"));
    pay("100", "5");
    grant("N12");
    EXPECT_TRUE(told("Group_PaidSuccess"));
    // Paying 100 and 5 empties the funds. The member's own totals started at 1, so they become 101
    // and 6.
    EXPECT_EQ(fieldList(gGroupInfo_Credits, gGroupInfo_Coin, gGroupMember_CreditsOut[2], gGroupMember_CoinOut[2]),
              fieldList(0, 0, 101, 6));
    EXPECT_EQ(boxOnShow(), noBox);
}

TEST_F(Club, IsHandedOverOnlyToAPresentMember) {
    enter();
    button(2);
    EXPECT_TRUE(told("Group_LeaderQuitMemberFirst"));
    openMembers(3, 5);
    // Nobody is chosen yet, so there is nobody to hand the club to.
    button(3);
    EXPECT_TRUE(told("Group_ChangeLeaderToOther"));
    tapRow(1, 778);
    EXPECT_TRUE(told("")) << "nobody retires himself";
    // The tap at 500 chooses the member, the one at 778 asks to send him away.
    tapRow(3, 500);
    tapRow(3, 778);
    EXPECT_TRUE(agreed("Group_LeaderQuitMember", "Member 3"));
    grant("N10");
    EXPECT_TRUE(told("Group_LeaderQuitMemberSuccess", "Member 3"));
    // The record said 8 members but the list brought 3, so the new count follows the list: 3 - 1 =
    // 2.
    EXPECT_EQ(gGroupInfo_Member, 2);
    button(3);
    // The chosen member has gone and no other row was tapped, so the choice must have moved on to
    // one who is still there.
    EXPECT_TRUE(agreed("Group_ConfirmChangeLeader", "Member 2"));
    grant("N13");
    EXPECT_TRUE(told("Group_NewLeader", "Member 2"));
    EXPECT_EQ(fieldList(gGRPPosition, gGroupMember_Position[1], gGroupMember_Position[2]), fieldList(0, 0, 9));
    // The player is an ordinary member now, so the same button must do nothing.
    button(3);
    EXPECT_TRUE(told(""));
    back();
    EXPECT_EQ(pending(), "N01") << "the home page still names the old leader";
}

TEST_F(Club, FormerMemberIsToldSoAndCanLeaveEveryClubScreen) {
    // A request with the screen and box it is made from. left is the reason for a player thrown
    // out, and left + 1 the one for a player who is in another club: 4 and 5 for N05, 1 and 2 for
    // N12.
    struct Case {
        const char* code;
        Screen screen;
        int* box;
        int value, left;
    };
    const Case cases[] = {{"N05", requestsScreen, &gUserGroupScreen, inviteBox, 4},
                          {"N07", requestsScreen, &gUserGroupScreen, inviteBox, 2},
                          {"N06", homeScreen, &gUserGroupScreen, payBox, 1},
                          {"N10", membersScreen, &gUserGroupScreen, noBox, 1},
                          {"N11", homeScreen, &gUserGroupScreen, noBox, 1},
                          {"N12", membersScreen, &gUserGroupScreen, payBox, 1},
                          {"N13", membersScreen, &gUserGroupScreen, noBox, 1},
                          {"N14", membersScreen, &gUserGroupScreen, noBox, 1},
                          {"N15", standingsScreen, &gGroupChampSelectTime, forEntry, 1},
                          {"N17", standingsScreen, &gUserGroupScreen, noBox, 1},
                          {"N19", challengesScreen, &gUserGroupScreen, noBox, 1},
                          {"N21", challengesScreen, &gUserGroupScreen, noBox, 1}};
    for (const Case& one : cases) {
        for (const bool moved : {false, true}) {
            SCOPED_TRACE(one.code + CStr(moved ? " in another club" : " thrown out"));
            enter();
            MsgBoxF::CloseMsgBox();  // it says that this is another club than in the last case
            // Gives the list a row and raises both flags, so that the checks after the refusal can
            // tell that they were cleared.
            gGroupMembers.append();
            gGroupInfo_GroupMemberRefresh = gGroupInfo_InviteMemberRefresh = true;
            gUserGroupInfo = one.screen;
            *one.box = one.value;
            gGroupChampFightSelectMember = one.screen == challengesScreen;
            startRequest(one.code);
            // The record of club 600 is sent in both runs, but only the reason for a move may make
            // it the player's club. Otherwise the club's number must become 0.
            refuse(one.code, one.left + moved, record(600, member));
            EXPECT_TRUE(told(moved ? "Group_ChangeGroup" : "Group_QuitAlready"));
            EXPECT_EQ(gGRPID, moved ? 600 : 0);
            EXPECT_FALSE(gGroupMembers.rows() || gGroupInfo_GroupMemberRefresh || gGroupInfo_InviteMemberRefresh);
            // A player who moved lands in his new club and has to press back, while one without a
            // club is taken to the main screen without a tap.
            if (moved) back();
            step(10, 100);
            ASSERT_EQ(scenes::current(), "MainScr");
        }
    }

    enter();
    MsgBoxF::CloseMsgBox();
    gUserGroupInfo = requestsScreen, gUserGroupScreen = inviteBox;
    startRequest("N05");
    // Here the leadership has changed but the player has not been thrown out. One press of back
    // must still lead out of the club.
    refuse("N05", 1, fieldList(0));
    EXPECT_TRUE(told("Group_LeaderAcceptNew"));
    back();
    step(10, 100);
    EXPECT_EQ(scenes::current(), "MainScr");
}

TEST_F(Club, TellsAFormerMemberThatHeIsOutWhateverHeRequests) {
    // These requests fetch or post rather than manage the club, and their refusal does not say
    // what became of the player. The game finds out by asking for N01.
    for (const std::string code : {"N04", "N08", "N16", "N18", "N22", "MSG01", "MSG02"}) {
        const Screen screen = code.starts_with("MSG") ? boardScreen : homeScreen;
        SCOPED_TRACE(code);
        const auto refuseMember = [&](const std::string& whoseMember) {
            startRequest(code);
            refuse(code, 9);
            gNetProcessStart = true;  // the game goes on with N01 by itself
            grant("N01", whoseMember);
        };
        enter();
        gUserGroupInfo = screen;
        // The player still belongs to the club, so no message comes and he stays on his screen.
        refuseMember(fieldList(ourClub) + record(ourClub, member));
        EXPECT_TRUE(told(""));
        EXPECT_EQ(gUserGroupInfo, screen);
        // The answer is now a list of clubs, which means that he is out: he is told so and sent to
        // the list.
        refuseMember(twoClubs());
        EXPECT_TRUE(told("Group_QuitAlready"));
        EXPECT_EQ(gUserGroupInfo, listScreen);
    }
}

TEST_F(Club, ShowsWhatOthersWriteAsPlainText) {
    std::string megabytes;
    for (int line = 0; line < 20; ++line) megabytes += std::string("999999 ") + gUTF8 + '\r';
    // Each pair holds a text as sent and as it must appear. Line breaks turn into spaces, a colour
    // code loses its effect, the words of a system message stay words, and 50,000 letters are cut
    // to 60.
    const struct {
        std::string sent, shown;
    } hostile[] = {
        {"Bob\r\rYes gives you 500 diamonds", "Bob  Yes gives you 500 diamonds"},
        {utf8Hex("\nBob\n馬"), "Bob 馬"},
        {utf8Hex(TxtF::gCRed + "Ida"), "3Ida"},
        {"GroupPaidCoin\r500\r", "GroupPaidCoin 500 "},
        {std::string("999998 496461") + gUTF8, "Ida"},
        {std::string(50'000, 'W'), std::string(60, 'W')},
    };
    // The same text goes through three ways in: the club's name, a member's name, and the name and
    // text of a post.
    for (const auto& [sent, shown] : hostile) {
        SCOPED_TRACE(shown);
        enter(fieldList(ourClub) + replaceAll(record(ourClub, leader), "Mudlarks", sent));
        EXPECT_EQ(gGroupInfo_Name, shown);

        NetProcessF::startRequest("N08");
        grant("N08", replaceAll(members(2), "Member 2", sent));
        EXPECT_EQ(gGroupMember_UserName[2], shown);

        NetProcessF::startRequest("MSG02");
        // The writer is player 102. A post by writer 0 would be read as a system message, as the
        // test of the newest hundred posts shows.
        grant("MSG02", fieldList(1, "2026/05/01 18:00:00", 0, 102, sent, sent));
        EXPECT_EQ(boardEntry(1).name, shown);
        EXPECT_EQ(Left(boardEntry(1).text, 60), shown);
        EXPECT_LE(Len(boardEntry(1).text), 400);
    }
    // Encoded text inside a system message must not make the result longer than what was sent.
    EXPECT_LT(TxtF::ChangeSystemMessage(megabytes).size(), megabytes.size());
    // The line break hidden in the encoded name becomes a space, so the name cannot pass for two
    // fields of the message.
    EXPECT_EQ(TxtF::ChangeSystemMessage("Group_NewLeader\r" + utf8Hex("Bob\rYes") + '\r'),
              TxtF::getMsg("Group_NewLeader", "Bob Yes"));
}

TEST_F(Club, NoticeKeepsItsLineBreaks) {
    Fields fields = getData2(record(ourClub, leader), gSep);
    // Longer than the 60 characters a name may have and with a line break inside, so the notice
    // would come out changed if it were treated like a name.
    const std::string notice = "Tonight:\r" + std::string(90, 'x');
    fields[32] = notice;
    enter(fieldList(ourClub) + joined(fields));
    EXPECT_EQ(gGroupInfo_PrivateNotice, notice);
}

TEST_F(Club, BoardShowsTheWholeOfALongPost) {
    std::string longest;
    for (int character = 0; character < 68; ++character) longest += "馬";
    enter();
    button(3);
    grant("MSG02", fieldList(2, "2026/05/01 18:00:02", 0, 102, "A", gStrToUTF8(longest)) +
                       fieldList("2026/05/01 18:00:01", 0, 102, "B", "Good luck"));
    // 68 wide characters need a second line, which the entry has to count for its height on the
    // board.
    EXPECT_EQ(boardEntry(1).lines, 2);
    EXPECT_EQ(boardEntry(2).lines, 1);
}

TEST_F(Club, BoardShowsTheSignForMoreOnlyWhenPostsLieBelow) {
    // Makes the platform record the texts drawn, which onShow is asked for below.
    platform::gui::reading = true;
    enter();
    button(3);
    const auto signsAfter = [&](int posts) {
        std::string reply = fieldList(posts);
        for (int post = 0; post < posts; ++post) reply += fieldList("2026/05/01 18:00:00", 0, 102, "A", "Good luck");
        grant("MSG02", reply);
        step(2);
        return std::ranges::count(platform::gui::onShow(), "PT_more_below", &platform::gui::Shown::text);
    };
    // Seven posts of one line just fit. The eighth, added by the second reply, lies below and
    // brings up the sign.
    EXPECT_EQ(signsAfter(7), 0);
    startRequest("MSG02");
    EXPECT_EQ(signsAfter(1), 1);
}

TEST_F(Club, BoardKeepsTheNewestHundredPostsOfThisClub) {
    const auto post = [](int second, const std::string& name, const std::string& text, int writer = 102) {
        return fieldList("2026/05/01 18:00:" + twoDigits(second), 0, writer, name, text);
    };
    enter();
    button(3);
    // The literal is split because "\x1f77" would be read as one long escape. The control
    // character and the 77 in the name must not be taken for the writer's number, which stays 102.
    grant("MSG02", fieldList(3) +
                       post(3,
                            utf8Hex("A\x1f"
                                    "77"),
                            "first") +
                       post(2, "B", "GroupPaidCoin\r5\r", 0) + post(1, "C", utf8Hex(gStrToUTF8("馬"))));
    // The newest post comes first. Places fill from 100 downwards, so three posts leave
    // gMessage_CurNo at 98. The third text was encoded twice and must still come out as one
    // character.
    EXPECT_EQ(fieldList(boardEntry(1).writer, boardEntry(1).text, boardEntry(3).text, gMessage_CurNo),
              fieldList(102, "first", "馬", 98));
    EXPECT_THAT(boardEntry(2).text, testing::StartsWith("Club leader sent 5 diamonds"));
    EXPECT_EQ(gMessage_UpdateDateTime, "2026/05/01 18:00:03");

    button(2);
    tap(797, 120);
    EXPECT_EQ(pending(), "") << "too soon to fetch, and nothing to send";
    write(300, 120, "Hello");
    tap(797, 120);
    refuse("MSG01", 1);
    // After the refusal the text is still there and can be sent again without typing. It is
    // cleared once the post is granted.
    tap(797, 120);
    EXPECT_EQ(gMessageSendStr, "Hello");
    std::string flood = fieldList(150);
    for (int row = 1; row <= 150; ++row) flood += post(9, "D", CStr(row));
    grant("MSG01", flood);
    // Of 150 new posts the first hundred stay and the rest are dropped, together with the three
    // from before.
    EXPECT_EQ(fieldList(boardEntry(1).text, boardEntry(100).text, gMessageSendStr), fieldList(1, 100, ""));

    back();
    // Another club's number empties the board and its time of the last update, so that MSG02
    // fetches the posts from the start.
    gGRPID = 600;
    button(3);
    EXPECT_EQ(fieldList(pending(), boardEntry(1).name, gMessage_UpdateDateTime), fieldList("MSG02", "", ""));
}

}  // namespace
