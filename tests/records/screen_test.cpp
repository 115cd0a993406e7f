// The records' screens in situations that the practice server does not bring about. The tests hand in the replies
// beforehand, so the lists are fresh and send no request.
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/told.h"
#include "net/replies.h"
#include "platform/gui_reading.h"
#include "platform/log.h"
#include "records/records.h"
#include "records/views/own_records.h"
#include "records/views/record_table.h"
#include "social/friends.h"
#include "world/account.h"
#include "world/events.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "world/race_kind.h"
#include "zuva/level_records.h"

namespace {

using namespace RecordF;
using namespace PubF;

// Opens the records on a 960 by 640 screen with a fixed clock and player 57. The tap positions in
// the tests depend on this size, with the rows of a table at 160, 220, 280 and so on.
struct Records : Frame {
    Records() {
        platform::setClock(StrToDate("2026/05/01 19:00:00"));
        platform::gui::reading = true;
        // Turns every flaw reported while drawing into a test failure, so the tests that only take
        // a screenshot check something too.
        platform::onFlaw = [](std::string_view flaw) { ADD_FAILURE() << flaw; };
        RaceF::gLastGetRaceNoDate = {};
        RaceF::getCurRaceInfo();
        // Lies far after the fixture's clock, so the race events count as current and the lists do
        // not have to ask for them first.
        gRaceEvents_RefreshTime = "2027/01/01 00:00:00";
        gUserID = 57;
        open(960, 640, game::steps("Record"));
        RaceF::getRaceList();
        // The path of scenes that led here, with the current one last. Going back from the records
        // ends at MainScr, the entry before it.
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "ZuvaMain", "MainScr", "Record"};
        step(2);
    }
    // The three globals must be set before the scene is loaded, as they tell it what to open. An
    // empty name switches off the automatic loading of a list.
    static void enter(Family family, const std::string& name) {
        gRecordType = family;
        gRecordSubType = name;
        gAutoLoad = !name.empty();
        scenes::load("Record");
        step(2);
    }
    // Fills a list with the ranks 1 to `count`, held by the players with the same numbers. `head` comes before them.
    static void fill(const std::string& name, int count, const std::string& head) {
        std::string fields = fieldList("") + head;
        for (int rank = 1; rank <= count; ++rank) {
            // Writes the first four columns itself, so it suits only lists whose rows begin with
            // the rank and the player's three fields. The remaining columns get their own index,
            // which gives the right row length for whatever layout the list has.
            fields += fieldList(rank, rank, "", "Player " + CStr(rank));
            for (std::size_t i = 4; i < recordList(name)->layout.size(); ++i) fields += fieldList(i);
        }
        receive(std::string(recordList(name)->code), fields);
    }
    static int shown(const std::string& text) {
        return int(std::ranges::count(platform::gui::onShow(), text, &platform::gui::Shown::text));
    }
    // Reads the open message and closes it, so that the next tap reaches the screen below. An
    // empty result means that no message was on show.
    static std::string message() {
        const std::string text = messageOnShow();
        MsgBoxF::CloseMsgBox();
        step(2);
        return text;
    }
    static void back() { tap(919, 40); }
    static void nextPage() { tap(919, 110); }
};

TEST_F(Records, ThePrizeButtonsOfThePlayersOwnRowShowHisPrizes) {
    gRaceEvents_GiftList[2] = "57~57~9~8~N~N~3~1~~Prize Horse~~";
    // The player's own row comes in the head with rank 0. Since he is also player 57 of the sixty
    // ranked ones, his row takes rank 57 and with it the prize set above: three coupons and one
    // horse.
    fill("UserG1Champ", 60, fieldList(0, 0, 57, "", "", 0, 0, 0, 0, 0, 0, 0, 0));
    enter(players, "UserG1Champ");
    nextPage();
    nextPage();
    tap(650, 160);
    EXPECT_EQ(message(), "1. Prize Horse\r");
    tap(780, 160);
    EXPECT_EQ(message(), TxtF::User_JockeyCoupon + " x 3\r");
    // The row below belongs to a rank without prizes, so its button opens no message.
    tap(780, 220);
    EXPECT_EQ(message(), "");
}

TEST_F(Records, AListWithPrizesAsksForTheRaceEventsFirst) {
    NetProcessF::gNetStartWaitTime = 1'000'000'000;  // nothing leaves the device
    forgetRaceEvents();
    enter(players, "UserG1Champ");
    EXPECT_EQ(pending(), "R06");
    // Marks the first request as finished without any reply. The list's own request follows all
    // the same.
    NetProcessF::gNetProcessStart = false;
    step(2);
    EXPECT_EQ(pending(), "D02");
}

TEST_F(Records, KeepTheirTopBarOnTheWayBack) {
    ASSERT_EQ(shown("PT_bar_top"), 1);
    LoadingBoxF::BackScene(1);
    LoadingBoxF::gShowLoadingBox = false;  // a test cannot read what lies under this box
    step();
    EXPECT_EQ(shown("PT_bar_top"), 1);
}

TEST_F(Records, OnlyAnotherRealPlayerIsAskedToBeAFriend) {
    receive("D25", fieldList("", 0, 2, 57, "", "Robin", 9, 5, "", "Five", 8));
    enter(bets, "CurBet");
    // The first row is the player himself. The third exists because this list has rows beyond the
    // two players that were sent, but nobody stands in it.
    for (const float row : {160.f, 280.f}) {
        tap(324, row);
        EXPECT_EQ(message(), "");
    }
    tap(324, 220);
    EXPECT_EQ(message(), TxtF::getMsg("RaceResult_AddFriend", "Five"));
    EXPECT_EQ(FriendF::gAddFriend_UserID, "5");
}

TEST_F(Records, BackLeadsThroughTheListsToTheScreenThatOpenedThem) {
    fill("UserWorld", 8, fieldList(8));
    fill("UserWorldHistory", 3, fieldList(3));
    // With this flag, going back from the first list leaves the records altogether, and the flag
    // is cleared on the way. Without it, the way back leads to the menu of the family, as the next
    // test shows.
    gBackFirst = true;
    enter(players, "UserWorld");
    screenshot("screenshots/records_world_tour");
    tap(919, 180);
    EXPECT_EQ(gRecordSubType, "UserWorldHistory");
    screenshot("screenshots/records_world_tour_winners");
    back();
    EXPECT_EQ(gRecordSubType, "UserWorld");
    back();
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr.back(), "MainScr");
    EXPECT_FALSE(gBackFirst);
}

TEST_F(Records, AListOfAnotherFamilyShowsNothingButLetsThePlayerBack) {
    fill("UserG1Champ", 3, fieldList(0));
    // The list has rows, but it belongs to the players and not to the horses, so none of them may
    // be drawn.
    enter(horses, "UserG1Champ");
    EXPECT_EQ(shown("Player 1"), 0);
    back();
    EXPECT_EQ(shown(TxtF::Record_HorseRecordTitle), 1);
}

TEST_F(Records, ALevelRecordWithoutAReplayStartsNone) {
    // One record: level 60 in a time of 61230, held by player 5. The replay string for the same
    // level is set to kNoReplay, so the button has to answer with a message.
    receive("D31", fieldList("", 1, 60, 61'230, 5, "", "Five", 1, 1));
    ZuvaMainF::gZRT_RaceStr[60] = ZuvaMainF::kNoReplay;
    ZuvaMainF::gRecordReplayMode = true;
    gRecordZuvaRecordTime_CurLevelNo = 60;
    enter(zuva, "");
    tap(692, 160);  // left of the button's picture
    EXPECT_EQ(message(), TxtF::getMsg("ZuvaRace_NoReplayRecord"));
    back();
    back();
    // Both replay flags must be off after leaving, or they would still hold on the next visit.
    EXPECT_FALSE(ZuvaMainF::gRecordReplayMode || ZuvaMainF::gRaceReplayMode);
}

TEST_F(Records, TheMenuShowsWhenContestsStartAndWhatCountsDouble) {
    // Event 2 is under way from 04/27 to 05/03 while event 1 starts again on 05/03, so both lead
    // to the same date on the menu.
    gRaceEvents_EndDate[2] = gRaceEvents_NextStartDate[1] = "2026/05/03 08:00:00";
    gRaceEvents_StartDate[2] = "2026/04/27 08:00:00";
    gRaceEvents_USR_Name[2] = "Colonel Fenwhistle";
    gRaceEvents_Grade[1][2] = 1;
    gRaceEvents_Grade[3][2] = 3;
    gRaceEvents_HR[1][2] = 2;
    gRaceEvents_HR[3][2] = 15;
    gRaceEvents_Name[1][2] = "One";
    gRaceEvents_Name[3][2] = "Three";
    CoinChampF::gCCS_Pre_Date = CoinChampF::gCCS_Sem_Date = CoinChampF::gCCS_Date = "2026/05/02 20:00:00";
    screenshot("screenshots/records_menu_resting");
    EXPECT_EQ(fieldList(shown(TxtF::Race_NextStart), shown(TxtF::Race_ChampComeSoon), shown("05/03 08:00"),
                        shown(TxtF::Record_User_TopTrainerCur), shown(TxtF::Record_X2)),
              fieldList(2, 1, 1, 1, 0));
    tap(446, 204);
    // The second slot has no name and is left out of the message. A colour is added for the value
    // 15 but not for 2.
    EXPECT_EQ(message(), TxtF::Record_HorseX2 + "\r\rOne (1*)\rThree (3*) " + TxtF::Horse_Color[15] + '\r');

    gRaceEvents_X2Date[2] = "2026/05/01 19:00:00";
    screenshot("screenshots/records_menu_double");
    EXPECT_EQ(fieldList(shown(TxtF::Record_X2), shown("X2")), fieldList(1, 0));
    for (const int language : {1, 3, 5}) {  // a text that does not fit is reported as a flaw
        gLang = language;
        // The texts are set up for the language in gLang, so this has to follow each change of it.
        TxtF::Init_Language();
        screenshot("screenshots/records_menu_double_" + CStr(language));
    }
    gAllowBet = false;
    tap(919, 390);
    EXPECT_EQ(gRecordType, players);
}

TEST_F(Records, TheCoinChampionshipOpensOnTheStageThatIsDue) {
    // A reply is stored under the stage selected at that moment, so every stage must be selected
    // in turn to have all three lists fresh. The loop leaves the variable at 4, and the first tap
    // below sets it to a real stage.
    for (gRecordCoinChampNo = 1; gRecordCoinChampNo <= 3; ++gRecordCoinChampNo) receive("D26", fieldList("", 0));
    // Once the semi-finals are due in this meeting, stage 2 opens, and stage 3 follows when they
    // are past and the finals are due.
    const int cases[][3] = {{1, 2, 1}, {0, 1, 2}, {-1, 0, 3}};  // meetings until the semi-finals and the finals
    for (const auto& [toSemiFinals, toFinals, stage] : cases) {
        CoinChampF::gCCS_Sem_RaceCount = RaceF::gRAICount + toSemiFinals;
        CoinChampF::gCCS_RaceCount = RaceF::gRAICount + toFinals;
        tap(780, 130);
        EXPECT_EQ(gRecordCoinChampNo, stage);
        tap(919, 250);
        // The button steps to the next stage and from the last to the first: 1 to 2, 2 to 3, 3 to
        // 1.
        EXPECT_EQ(gRecordCoinChampNo, stage % 3 + 1);
        back();
    }
}

TEST_F(Records, ATitleOutOfSeasonShowsFixedPrizesInRowsWithoutPlayers) {
    gTopGroupCredits = {0, 5001, 2501};
    receive("D18", fieldList("", 0));
    enter(clubs, "GroupTopGroupCur");
    // Three turns of the page lead to the prizes of this list. The two rows have amounts but no
    // player, hence no button for a friend request.
    for (int page = 1; page < 4; ++page) nextPage();
    EXPECT_EQ(fieldList(shown("5001"), shown("2501"), shown("PT_icon_friend"), shown("BR_bar_w253_red")),
              fieldList(1, 1, 0, 0));
}

TEST_F(Records, ZuvaFriendsAreListedInTheOrderOfTheirRanks) {
    using namespace ZuvaMainF;
    gZuvaFriend_NoofFriend = 3;
    // Friends may sit in slots with gaps between them, so the screen must look beyond the first
    // three to find the one in slot 20. Slot 1 gets the number 57, the player himself.
    for (const auto& [slot, rank] : {std::pair{1, 2}, {4, 3}, {20, 1}}) {
        gZuvaFriend_Ranking[slot] = rank;
        gZuvaFriend_USR_ID[slot] = 56 + slot;
        gZuvaFriend_USR_Name[slot] = "Slot " + CStr(slot);
    }
    enter(zuva, "ZuvaFriend");
    std::string names;
    for (const platform::gui::Shown& thing : platform::gui::onShow())
        if (thing.text.starts_with("Slot")) names += thing.text + ' ';
    EXPECT_EQ(names, "Slot 20 Slot 1 Slot 4 ");
    EXPECT_EQ(shown("PT_icon_friend"), 0);
}

TEST_F(Records, TheGridMarksTheRacesWon) {
    // Every two digits name a race that was won: "0107" stands for races 1 and 7, shown as 2/60.
    // The second string belongs to group 2 and reads as 1, 59 and a single 9 at the end.
    gUserFullWin = "0107";
    gUserFullWin2 = "01599";
    gUserNoofFullWin = 2;
    enter(players, "FullWin");
    screenshot("screenshots/records_full_win");
    EXPECT_EQ(shown("2/60") + shown("x2") + shown("1/4"), 3);
    nextPage();
    EXPECT_EQ(shown("x2"), 0);
    // The grid is also used without a screen, because its array tells which races are marked,
    // while the texts on show give only the total. The group has to be set before the array is
    // filled again.
    FullWinGrid grid;
    grid.lCurRacGroup = 2;
    grid.ChangeFullWinRacGroup();
    EXPECT_TRUE(grid.lFullWinArr[59] && grid.lFullWinArr[9] && !grid.lFullWinArr[7]);

    gUserSpecialList = "301";
    enter(players, "UserSeries");
    screenshot("screenshots/records_series_won");
    EXPECT_EQ(shown("RD_bar_golden") + shown(TxtF::Series_Group[3]) + shown(TxtF::Series_Group[1]), 5);
}

}  // namespace
