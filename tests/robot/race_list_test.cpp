// Finding a race for a horse. The evening begins at 19:00, a minute before race 47.
#include <gtest/gtest.h>

#include "robot/play.h"

namespace {

// The dialog is opened with two horses on purpose: with Quiet Harbour $Register_Message12_2 must
// be absent, with Morning Post it must appear, and the entry of Morning Post must still go
// through. The figures 2988 and 97/100 hold only for the fixed start of the settled player. A
// number sign picks the nth match counted from 1, so "gone ... #2" still allows one such button.
TEST(RaceList, LeadsToAnEntry) {
    EXPECT_TRUE(play("--practice settled --scene RaceList", R"(
        see "Spectate"
        shot race_list_1_fixture
        tap "Min. 105"
        see "62"
        back

        tap @PT_btn_Detail
        gone @MA_btn_register3
        shot race_list_2_money
        tap @PT_btn_Detail
        shot race_list_3_conditions
        tap @RC_timetable_bg2_btn #2
        see $Register_Condition1
        back
        tap @PT_btn_Detail

        tap @PT_btn_horse_data
        shot race_list_4_horses
        tap @MA_memu_table_btn_P1_blank
        shot race_list_4_horses_page_2
        tap @MA_memu_table_btn_P1_blank
        shot race_list_5_not_ready
        tap "Not ready"
        see $Register_Message16
        back
        tap @PT_btn_horse_data
        gone "Enrol"
        tap @PT_btn_horse_data
        tap "Quiet Harbour"
        tap @PT_btn_horse_data

        tap "Enrol"
        see @MD_btn_credit_icon_w122
        gone $Register_Message12_2
        back
        tap @PT_btn_horse_data
        tap "Morning Post"
        tap @PT_btn_horse_data
        tap "Enrol"
        see $Register_Message12_2
        shot race_list_6_dialog
        back
        tap "Enrol"
        tap @MD_btn_credit_icon_w122
        see "Morning Post"
        back
        see "Enrolled"
        see "2988"
        see "97/100"
        gone @MA_btn_register3 #2

        skip to 19:05:55
        see $Race_GoToRaceCard
        shot race_list_7_its_turn
        tap "This season"
        shot race_list_8_this_season
        tap $RaceList_LastRecord
        shot race_list_9_last_season
        tap "This season"
        tap @PT_btn_race_img
        wait RaceCard
        tap @RA_btn_bet
        see @BE_bet_1_btn_1_dark
        shot race_list_past_odds
        skip to 20:10:00
        back
        wait RaceList
        see @PT_btn_race_img
    )"));
}

// The dialog stays open while the clock jumps. From 19:00:00 a skip of 35 leads to 19:00:35, about
// 25 seconds before race 47, and by then the payment button must have given way to
// $Register_Message1.
TEST(RaceList, ClosesTheDialogWhenEntryCloses) {
    EXPECT_TRUE(play("--practice veteran --scene RaceList", R"(
        tap "Enrol"
        see @MD_btn_credit_icon_w122
        shot race_list_veterans_dialog
        skip 35
        see $Register_Message1
        back
        gone @MD_btn_credit_icon_w122
        see "Closed"
        drag 200 560 200 170
        run 1500
        shot race_list_later_races
        back
        wait MainScr
    )"));
}

// At the login, the server tells the race lists for two days. The race that is current on the third day is from another
// list.
TEST(RaceList, KnowsItsRacesAfterDaysAway) {
    // The skip is in seconds: 210600 are 58.5 hours, so 2027/01/04 02:30 becomes 2027/01/06 13:00,
    // the third day.
    EXPECT_TRUE(play("--practice settled --at '2027/01/04 02:30:00' --scene RaceList", R"(
        skip 210600
        run 1200
        see "Boulevard Handicap"
    )"));
}

TEST(RaceList, SaysWhenThePlayerHasNoHorseAsTheOnlineChampionshipDoes) {
    // The settled player starts with three horses. The same two taps serve three times because the
    // next horse is in reach once the one before it has retired.
    const std::string retires = "tap @MA_memu_table_btn_2\n tap @PT_btn_yes\n";
    EXPECT_TRUE(play("--practice settled", retires + retires + retires + R"(
        tap @MA_btn_race
        tap @PT_btn_horse_data
        see $Horse_None_Short
        shot race_list_no_horse
        tap @PT_backButton2

        tap @PT_backButton2
        tap @PT_btn_no
        tap @ZVM_btn_arena_online_s
        tap @ZVM_race_info_start_btn
        tap @ZVM_btn_sign_up
        see $Horse_Stable
        see $Horse_None_Short
        shot championship_no_horse
    )"));
}

}  // namespace
