// The levels of the jockey mode, played with the buttons that a player has.
#include "robot/play.h"
#include "world.h"
#include "zuva/rides.h"

namespace {

// Each wait before the gate's stop button ends when the button's two markers meet. The practice server accepts a record
// only if the ride's replay takes the same time there.
TEST(FirstLevels, AreWonLostAndRetriedAndTheirRecordIsWatched) {
    // Level 1 is won with the lessons. Level 2 is first ridden without the whip, so that its
    // mission fails and the retry is offered; the retry is paid for and ridden with whipHome to
    // pass. Level 3 is not ridden, only its record is watched.
    EXPECT_TRUE(play("--practice settled", toTheMap + R"(
        shot zuva_1_map
        tap "1"
        see "1200m"
        tap @ZVM_race_info_start_btn
    )" + throughTheLessons + whipHome + R"(
        run 600
        gone $ZuvaRace_Retry_Title
        see $AdvView_Title2
        shot zuva_2_keep_the_ride
        back
        see "Robin"
        shot zuva_2_level_1_won
        tap @PT_backButton2
        see "1200m"
        run 600
        back

        tap "2"
        run 900
        shot zuva_3_level
        tap @ZVM_race_info_start_btn
        shot zuva_3_missions
        back
        shot zuva_3_runners
        tap @RA_btn_race_start
        run 1096
        tap @ZV_btn_stop
        wait @RA_btn_slow
        run 5000
    )" + often(4, "key down\n run 800\n") + R"(
        wait ZuvaRaceResult
        see @MIS_chop_fail
        shot zuva_4_missions_failed
        back
        see $ZuvaRace_Retry_Title
        run 900
        tap @RR_result_continue_style_btn #2
        shot zuva_5_retry
        tap @MA_btn_diamond_icon_w122
        run 1096
        tap @ZV_btn_stop
        wait @RA_btn_whip_R
    )" + whipHome + R"(
        see @MIS_chop_pass
        shot zuva_6_missions_passed
        back
        run 600
        back
        see "98"
        see $Race_UserRecordTime
        see "Robin"
        shot zuva_7_result
        tap @PT_backButton2
        run 500
        shot zuva_8_level_up
        tap @LEV_level_up_box_bg

        tap "3"
        run 900
        tap @PT_btn_replay
        tap @PT_btn_replay
        wait @LC_btn_last_400m_Eng
        run 5000
        shot zuva_9_replay
        wait ZuvaRaceResult
        see $Race_WorldRecordTime
        shot zuva_9_record
        tap @PT_backButton2
        see "1400m"
    )"));
}

// A win is reported when the ride ends. The script cuts the connection just before that, lets the
// player refuse to try again, and checks that the report is made up for later.
TEST(FirstLevels, AWinWhoseReportWasLostIsReportedAgainOnLeaving) {
    // Ends when the whip button appears. The loss begins only after that, so the start of the ride
    // still reaches the servers and only its end is affected.
    const std::string wins = toTheMap + R"(
        tap "2"
        tap @ZVM_race_info_start_btn
        back
        tap @RA_btn_race_start
        run 1096
        tap @ZV_btn_stop
        wait @RA_btn_whip_R
    )";
    // Refusing the second attempt must still show the result with the player's own name.
    const std::string givesUp = whipHome + R"(
        see $Sys_DataTransferError
        tap @PT_btn_no
        see "Robin"
    )";
    // Runs once with connections lost and once with only the replies to Y03 lost. Both must end
    // alike, with level 3 open. The replay watched in between shows that it does not make the game
    // forget the unreported win.
    for (const std::string lost : {"connections", "replies Y03"})
        EXPECT_TRUE(play("--practice settled", wins + "lose " + lost + '\n' + givesUp + R"(
            lose nothing
            tap @PT_btn_replay
            wait ZuvaRaceResult
            back
            see @MIS_chop_pass
            back
            see $AdvView_Title2
            back
            wait ZuvaMain
            run 500
            tap @LEV_level_up_box_bg
            tap "3"
            see "1400m"
        )"));
    // Here the connection never returns. Leaving tries the report once more, and after a second
    // refusal the player must still reach the map and not be held at the result.
    EXPECT_TRUE(play("--practice settled", wins + "lose connections\n" + givesUp + R"(
        back
        see $Sys_DataTransferError
        tap @PT_btn_no
        wait ZuvaMain
    )"));
}

TEST(LaterLevels, ShowTheAveragePlaceWhereAMissionAsksForOne) {
    // Rides the given level far enough for an average to exist. The early check that no average is
    // shown belongs to both levels, so what tells them apart is the look after the long wait.
    const auto ride = [](const std::string& level) {
        return toTheMap + "tap \"" + level + "\"\n tap @ZVM_race_info_start_btn\n tap @RA_btn_race_start\n" +
               "run 1096\n tap @ZV_btn_stop\n wait @RA_btn_slow\n gone \"Avg. place\"\n run 25000\n";
    };
    EXPECT_TRUE(play("--practice veteran", ride("41") + "see \"Avg. place 12.0\"\n shot zuva_average_place\n"));
    // The same ride on a level without such a mission, to show that the line depends on the
    // mission and not on the time ridden.
    EXPECT_TRUE(play("--practice veteran", ride("42") + "gone \"Avg. place\"\n"));
}

// Not every careful ride wins, so the robot tries again on up to seven evenings.
TEST(LaterLevels, OpenAfterAWinThatNeedsAFinalDash) {
    // Plays one evening and tells whether level 47 could be opened after riding 46. The day is
    // written behind a fixed 0, so the number must have one digit: 3 gives 2026/05/03.
    const auto opensTheNext = [](int evening) {
        const std::string at = "--practice veteran --at '2026/05/0" + std::to_string(evening) + " 19:00:00'";
        const Played ride = play(at, toTheMap + R"(
            tap "46"
            tap @ZVM_race_info_start_btn
            see $ZuvaRace_Mission5_fire
            back
            tap @RA_btn_race_start
            ride
            wait ZuvaRaceResult
            see @MIS_chop_pass #2
            back
            see $AdvView_Title2
            back
            tap @PT_backButton2
            run 500
            tap @LEV_level_up_box_bg
            tap "47"
            see @ZVM_race_info_start_btn
        )");
        // The result is returned and not expected, because a lost evening is no failure of the
        // test as long as a later one succeeds.
        return ride.result == 0;
    };
    // Stops at the first evening that succeeds. A win on the third leaves 3, which passes; seven
    // losses leave 8, which fails.
    int evening = 1;
    while (evening < 8 && !opensTheNext(evening)) ++evening;
    EXPECT_LT(evening, 8);
}

TEST(LaterLevels, OfferRetriesOnTheLastLevelOnceItIsPassed) {
    const SharedWorld evening;
    // Creates the player in the shared world, so that there is somebody to promote below.
    ASSERT_TRUE(evening.play("Robin", "--practice veteran", ""));
    {
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        practice::Player& player = *world.playerNamed("Robin");
        player.zuvaLevel = 100;
        // The string holds one character for each level. With 100 of them the last level counts as
        // passed too, which is the case this test is about.
        player.zuvaStars.assign(100, '1');
        world.save();
    }
    // The ride is left to itself after the gate. Whatever its result, the retry must be offered,
    // and paying for it must lead back to the gate.
    EXPECT_TRUE(evening.play("Robin", "--practice veteran", toTheMap + R"(
        tap "100"
        tap @ZVM_race_info_start_btn
        tap @RA_btn_race_start
        run 1096
        tap @ZV_btn_stop
        wait ZuvaRaceResult
        see $ZuvaRace_Retry_Title
        shot zuva_last_level_retry
        tap @MA_btn_diamond_icon_w122
        see @ZV_btn_stop
    )"));
}

// A championship race costs a heart, even if the player leaves at its race card. That is how he spends them here.
TEST(Hearts, ComeBackForAnAdvertAndForDiamonds) {
    // Begins with the championship's box open and ends by opening it again, so that the piece can
    // be repeated without steps in between.
    const std::string spendOne = R"(
        tap @ZVM_race_info_start_btn
        wait ZuvaRaceCard
    )" + often(3, "run 600\n back\n") +
                                 R"(
        see $ZuvaRace_ConfirmCardQuit
        tap @PT_btn_yes
        wait ZuvaMain
        tap @ZVM_btn_arena_s
    )";
    // Five rounds use up the hearts. The sixth start therefore meets the offer, and the heart from
    // the advert is spent by one more round. Only then can the diamonds be tried, which must fill
    // the hearts completely.
    EXPECT_TRUE(play("--practice settled", toTheMap + "tap @ZVM_btn_arena_s\n" + often(5, spendOne) + R"(
        tap @ZVM_race_info_start_btn
        tap @MA_btn_green_w122
        see @advert_film
        run 12000
    )" + spendOne + R"(
        tap @ZVM_race_info_start_btn
        shot zuva_no_heart
        tap @MA_btn_diamond_icon_w122
        back
        see "FULL"
        see "95"
    )"));
}

// The wait for the next ten levels is written into the saved world, since playing up to it would
// take many rides.
TEST(FirstLevels, TheNextTenOpenAtOnceForDiamonds) {
    const SharedWorld evening;
    ASSERT_TRUE(evening.play("Robin", "--practice settled", ""));
    {
        practice::World world(evening.home + "/world", "2026/05/01 19:00:00");
        // Lies 45 minutes after the time at which the world is opened, so that the wait is still
        // running when the level is started.
        world.playerNamed("Robin")->nextTenLevels = "2026/05/01 19:45:00";
        world.save();
    }
    EXPECT_TRUE(evening.play("Robin", "--practice settled", toTheMap + R"(
        tap "2"
        tap @ZVM_race_info_start_btn
        shot zuva_next_ten
        tap @MA_btn_diamond_icon_w122
        see $CoinToNext10_PaySuccess
    )"));
}

// The parameter is the number of a language, handed to the game as text in its options.
class LevelBox : public testing::TestWithParam<const char*> {};

// The friend is removed in two steps: the delete button alone must not ask anything, and only a
// mark on a photo brings the question. The arrow is needed because level 32 lies one page before
// the veteran's.
TEST_P(LevelBox, ReplaysAFriendsRideAndRemovesAFriend) {
    EXPECT_TRUE(play(std::string("--practice veteran --language ") + GetParam(), toTheMap + R"(
        gone @ZVM_race_spot_dark #5
        shot zuva_veterans_map
        tap @ZVM_arrow_L
        tap "32"
        run 900
        drag 150 100 150 480
        run 900
        shot zuva_friends_times
        tap @ZVM_fb_box_btn_replay
        shot zuva_friends_ride
        tap @PT_btn_replay
        wait ZuvaRaceResult
        see $Race_UserRecordTime
        tap @PT_backButton2
        tap @ZVM_fb_box_btn_delete_fd
        gone @PT_btn_yes
        tap @ZVM_fb_box_photo_btn_delete
        shot zuva_friends
        tap @PT_btn_yes
        see @ZVM_fb_box_btn_add_fd
    )"));
}

TEST_P(LevelBox, LeadsToTheMissionsOfLaterLevels) {
    // Goes from the map to the missions and back to the map, so that several levels can be joined
    // in one script.
    const auto missionsOf = [](const std::string& level) {
        return "tap \"" + level + "\"\n tap @ZVM_race_info_start_btn\n tap @PT_btn_help\n see @MIS_mission_1\n" +
               "shot zuva_missions_" + level + "\n back\n back\n wait ZuvaMain\n";
    };
    // A page holds ten levels. 44 and 41 share the page on which the veteran's map opens, while 40
    // is the last of the page before, hence the arrow.
    EXPECT_TRUE(play(std::string("--practice veteran --language ") + GetParam(),
                     toTheMap + missionsOf("44") + missionsOf("41") + "tap @ZVM_arrow_L\n" + missionsOf("40")));
}

// Every test of LevelBox runs once for each of the two values.
INSTANTIATE_TEST_SUITE_P(Languages, LevelBox, testing::Values("2", "5"));

}  // namespace
