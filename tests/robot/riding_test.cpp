// A first ride: the three lessons, and every word that lies over a race, in each language. And races online.
#include "robot/play.h"
#include "zuva/rides.h"

// The fixture holds nothing of its own; it only carries the language number, as the text that
// --language takes.
class FirstRide : public testing::TestWithParam<const char*> {};

TEST_P(FirstRide, GoesThroughTheLessons) {
    // The script waits for what comes in the course of the ride and uses see for what its own last
    // step must have brought about. The gate, the speed, the steering and the whip are each used
    // when their lesson comes up, and the attempt to skip at the end must first ask for a
    // confirmation.
    EXPECT_TRUE(play(std::string("--race 1 1200 lessons --language ") + GetParam(), R"(
        tap $Learning_Starting_Title
        run 1000
        tap @ZV_btn_stop
        see $Control_GateResult
        wait @countdown_3
        see $Control_SpeedUp
        wait $Learning_SpeedControl_Title
        tap $Learning_SpeedControl_Title
        wait @SP_btn_skip
        key up
        wait @RA_btn_left
        tap @RA_btn_left
        wait $WhipControl_Title
        back
        gone $WhipControl_Title
        tap @RA_btn_whip_R
        tap @SP_btn_skip
        see $ZuvaRace_ConfirmRaceQuit
    )"));
}

// Each value becomes a test of its own, so a failure names the language.
INSTANTIATE_TEST_SUITE_P(Languages, FirstRide, testing::Values("1", "2", "3", "5"));

TEST(FirstLevel, IsWonByAPlayerWhoReadsTheLessons) {
    EXPECT_TRUE(play("--practice settled", toTheMap + R"(
        tap "1"
        tap @ZVM_race_info_start_btn
        tap @RA_btn_race_start
        ride
        wait ZuvaRaceResult
        see $AdvView_Title2
    )"));
}

// The server moves the horses, so the rider's horse does well only if the server gets his keys. The result shows the
// first eight without scrolling: "Robin" is on show only if he is one of them.
Played ridesInOwnRace(const std::string& mode, const std::string& ride, const std::string& options = "") {
    // The mode completes the name of a text, so it has to be the ending of an existing one: Easy
    // gives $ControlMode_Easy. The entry is made at 19:00, and the clock then jumps to 19:24:30,
    // when the call to the race is due. The ride is appended at the point where the gate button is
    // on show, so it begins with leaving the gate.
    return play("--practice veteran --scene RaceList --at '2026/05/03 19:00:00' " + options, R"(
        tap "Enrol" near "White Comet Prize"
        tap @MD_btn_credit_icon_w122
        back
        see "Enrolled"
        back
        wait MainScr
        skip to 19:24:30
        wait $RunReady_Detail2
        tap @MA_btn_register3
        wait RaceCard
        tap $ControlMode_)" + mode + R"(
        back
        wait @ZV_btn_stop
    )" + ride);
}

const std::string comesHomeAmongTheFirst = "ride\n wait RaceResult\n see \"Robin\"\n";

class OwnRace : public testing::TestWithParam<const char*> {};

TEST_P(OwnRace, EndsAmongTheFirstEightForAFairRider) {
    EXPECT_TRUE(ridesInOwnRace(GetParam(), comesHomeAmongTheFirst));
}

INSTANTIATE_TEST_SUITE_P(Modes, OwnRace, testing::Values("Easy", "Normal", "Expert"));

// The demand is the same as at normal speed: longer frames and late messages must not cost the
// rider his place among the first eight.
TEST(OwnRaces, GoWellOnASlowDeviceAndASlowConnection) {
    EXPECT_TRUE(ridesInOwnRace("Easy", comesHomeAmongTheFirst, "--frame 66 --late 300"));
}

// The counterpart of the test above: without any riding after the gate, Robin must be missing.
// This proves that the horse does not reach the first eight by itself. $Race_LBW is looked for
// first, so that the name is missed on a filled result and not on an empty one.
TEST(OwnRaces, AreLostByARiderWhoOnlyLeavesTheGate) {
    EXPECT_TRUE(ridesInOwnRace("Normal", R"(
        run 1000
        tap @ZV_btn_stop
        wait RaceResult
        see $Race_LBW
        gone "Robin"
    )"));
}

// Starts on the map, once its first question is answered, and ends with the choice of the control
// mode still open. Copper Walnut needs a confirmation with yes, unlike Upland Riddle in the test
// of the whole race.
const std::string signsUpOnline = R"(
    tap @ZVM_btn_arena_online_s
    tap @ZVM_race_info_start_btn
    tap @ZVM_btn_sign_up
    tap "Copper Walnut"
    tap @MA_memu_table_btn_1 near "Copper Walnut"
    tap @PT_btn_yes
    see $ControlMode_Easy
)";
const std::string leavesTheGate = R"(
    wait @ZV_btn_stop
    run 1000
    tap @ZV_btn_stop
)";
// It is put together from the two texts above when the program starts, so it has to stay below
// them in this file.
const std::string ridesOnline = "tap @PT_btn_no\n" + signsUpOnline + R"(
    tap $ControlMode_Easy
    back
)" + leavesTheGate;

TEST(OnlineRace, IsRiddenFromTheEntryToTheResult) {
    EXPECT_TRUE(play("--practice veteran --scene ZuvaMain", R"(
        tap @PT_btn_no
        tap @ZVM_btn_arena_online_s
        tap @ZVM_race_info_start_btn
        tap @ZVM_btn_sign_up
        tap @MA_memu_table_btn_1 near "Upland Riddle"
        tap $ControlMode_Expert
        back
        wait @ZV_btn_stop
        ride
        wait ZuvaRaceResult
        shot online_result
        back
        see "Robin"
    )"));
}

TEST(OnlineRace, BeginsForWhoLooksAwayWhenAnAnswerIsLost) {
    // Only the replies named Y17 are lost, and only for a while. The script never closes the
    // choice of the control mode, yet the race has to open by itself.
    EXPECT_TRUE(play("--practice veteran --scene ZuvaMain", "tap @PT_btn_no\n" + signsUpOnline + R"(
        lose replies Y17
        run 14000
        lose nothing
        wait @ZV_btn_stop
    )"));
}

// The race server holds the broken link for a while, and takes no second one of the same rider.
TEST(OnlineRace, TakesBackARiderWhoseLinkBreaksBeforeTheStart) {
    // The link is mended before the way back, so that the map can learn of the entry that still
    // stands. It then offers the return, and yes leads to the card of the same race.
    EXPECT_TRUE(play("--practice veteran --scene ZuvaMain", "tap @PT_btn_no\n" + signsUpOnline + R"(
        run 18000
        lose replies OR0
        wait $ZuvaRace_OnlineConnectError
        lose nothing
        back
        wait ZuvaMain
        see $ZuvaRace_ZuvaOnlineRegisterAlready
        tap @PT_btn_yes
        wait ZuvaRaceCard
        wait @ZV_btn_stop
    )"));
}

// A level can be paused. A race with other players goes on, because the servers wait for nobody.
TEST(LeavingForAnotherApp, PausesALevelButNoRaceWithOtherPlayers) {
    // The slow button shows that the ride has begun; the further run brings both races well under
    // way before the player leaves.
    const std::string isOnTheWay = "wait @RA_btn_slow\nrun 9000\n";
    EXPECT_TRUE(play("--race 1 1600 easy", leavesTheGate + isOnTheWay + R"(
        away 300
        see $ZuvaRace_Pause
        run 600
        back
        see @RA_btn_slow
    )"));
    // An absence of 20 ends in the middle of the race, without a pause box. One of 300 outlasts
    // it, so the next thing to see is the result.
    EXPECT_TRUE(play("--practice veteran --scene ZuvaMain", ridesOnline + isOnTheWay + R"(
        away 20
        see @RA_btn_slow
        run 3000
        away 300
        wait ZuvaRaceResult
    )"));
}

// When the rider has lost the connection, his jockey rides on and may win a heart and points. Only a login tells.
TEST(OnlineRace, AsksForALoginWhenItHasEndedWithoutItsRider) {
    // The game asks about the outcome from time to time. The first question, within 240 seconds,
    // loses its reply and must fail silently; the next, 240 seconds later, brings the message.
    // Closing it leads to the login, after which even 600 seconds must not bring the message back.
    EXPECT_TRUE(play("--practice veteran --scene ZuvaMain", ridesOnline + R"(
        run 6000
        lose replies OR0
        wait $ZuvaRace_OnlineConnectError
        lose nothing
        back
        wait ZuvaMain
        run 1000
        gone $ZuvaRace_OnlineResultMissed
        lose replies Y17
        skip 240
        run 1000
        gone $Sys_DataTransferError
        lose nothing
        skip 240
        see $ZuvaRace_OnlineResultMissed
        run 600
        shot online_missed
        back
        wait LoginScr
        tap 480 320
        wait ZuvaMain
        skip 600
        run 1000
        gone $ZuvaRace_OnlineResultMissed
    )"));
}

TEST(OnlineRace, DoesNotKeepARiderFromTheRaceOfHisOwnHorse) {
    const SharedWorld evening;
    ASSERT_TRUE(evening.play("Robin", "--practice veteran --scene RaceList", enters));
    // The game dies with the online entry still standing, so the outcome of this play is not
    // checked. The next play names no time and goes on from the clock of the shared world.
    evening.play("Robin", "--practice veteran --scene ZuvaMain --at '2026/05/01 19:03:55'",
                 "tap @PT_btn_no\n" + signsUpOnline + "die");
    const Played called = evening.play("Robin", "--practice veteran", R"(
        wait $RunReady_Detail2
        tap @MA_btn_register3
        wait RaceCard
        tap $ControlMode_Easy
        back
        wait @ZV_btn_stop
    )");
    EXPECT_TRUE(called);
    // The output names the race that was joined, which tells the race of his own horse from the
    // online one.
    EXPECT_TRUE(called.says("rides in race 48"));
}
