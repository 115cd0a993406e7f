// A rider's actions are digits. This tests what each digit does to a runner, and which digits the computer chooses.
#include "race/engine/computer_rider.h"
#include "race/engine/empty_course.h"
#include "race/engine/movement.h"
#include "race/engine/physics.h"

namespace {

// Puts runner 1 on a course, gives it a rider and checks what the engine does with him. Most tests
// place runners with put, change a few fields of the shared RunV and hand digits to decide, which
// runs one tick of getHorsePosition; the checks then read RunV again. The remaining tests call
// RunF functions directly, for speed limits, ground, whip strokes, section times and the digits
// the computer or easy control writes. State carries over from one decision to the next, so rows
// of a table reset the fields that would influence the following row.
class Riding : public EmptyCourse {
  protected:
    void SetUp() override {
        EmptyCourse::SetUp();
        // mount comes after the base set-up, so its values for runner 1 are the last ones written.
        mount();
    }
    void mount() {
        RunV.gRacComputerControl[1] = false;
        RunV.gRacUserControlHorse = 1;
        RunV.gRacRunCurSpeed[1] = 700;
        // The runner stands 1000 along the course and 600 across it, both in centimetres. Tests
        // that need another spot call put again.
        put(1, 1000, 600);
    }
    void decide(const std::string& digits) {
        // A count of 0 means that no step is in progress, so the coming tick takes a new decision.
        // With any rest of a step left, the digits would have to wait.
        RunV.gRacRunRemindCount[1] = 0;
        RunV.gRacUserAction[1] = digits;
        MainF::getHorsePosition(1);
    }
    // Returns the change of speed and not the speed, so calls can follow one another: after 3, 15,
    // 30 and 30 the runner has gone from 700 to 778.
    float speedAfter(const std::string& digits) {
        const float before = RunV.gRacRunCurSpeed[1];
        decide(digits);
        return RunV.gRacRunCurSpeed[1] - before;
    }
};

TEST_F(Riding, PushesInARowActStronger) {
    RunV.gRacHORControl[1] = 100;  // the horse does not pull between the pushes
    // What the last decision left in gRacUserActionPrev makes the next push stronger, up to 30,
    // where a fourth push in a row stays.
    EXPECT_EQ(speedAfter("1"), 3);
    EXPECT_EQ(speedAfter("1"), 15);
    EXPECT_EQ(speedAfter("1"), 30);
    EXPECT_EQ(speedAfter("1"), 30);
    // The blank ends the row. The two digits then count as a first and a second push, but the gain
    // is the 15 of the second one and not 3 + 15 = 18.
    RunV.gRacUserActionPrev[1] = " ";
    EXPECT_EQ(speedAfter("11"), 15) << "two pushes within one decision";
}

TEST_F(Riding, ADecisionReadsTheLastTwoDigits) {
    put(1, RunV.gRacLastDistance[3] + 100, 600);
    RunV.gRacUserLastClick[1] = "5 ";
    // The last two digits are 45, and what stays on record is the 4; the 11 before them leaves no
    // trace. The decision also empties the digits and drops the waiting whip rhythm "5 ".
    decide("1145");
    EXPECT_EQ(RunV.gRacUserActionPrev[1], "4");
    EXPECT_EQ(RunV.gRacUserLastClick[1], "");
    EXPECT_EQ(RunV.gRacUserAction[1], "");
}

TEST_F(Riding, TheWhipRhythmContinuesByItself) {
    put(1, RunV.gRacLastDistance[3] + 100, 600);
    std::string applied;
    // Two strokes with a pause between them set the rhythm. The fifth decision has no input and
    // still applies a 5, and the sixth is the pause after it.
    for (const char* digits : {"5", "", "5", "", "", ""}) {
        decide(digits);
        // A decision without a stroke leaves one blank here, so the text gets one character for
        // each decision.
        applied += RunV.gRacUserActionPrev[1];
    }
    EXPECT_EQ(applied, "5 5 5 ");
}

TEST_F(Riding, AnExhaustedRunnerIgnoresItsRider) {
    RunV.gRacRunCurTopPower[1] = 0;
    decide("11");
    // The digits are still waiting, whereas a runner with power left would have used them up.
    EXPECT_EQ(RunV.gRacUserAction[1], "11");
    // The runner loses 100, from 700 to 600, but not below the floor of least speed plus
    // gRacHORStarting minus 200. The expression picks the higher of the two.
    EXPECT_EQ(RunV.gRacRunCurSpeed[1], 700 - 100 < RunV.gRacHORMinSpeed[1] + RunV.gRacHORStarting[1] - 200
                                           ? RunV.gRacHORMinSpeed[1] + RunV.gRacHORStarting[1] - 200
                                           : 600);
}

TEST_F(Riding, AStepIsSpreadOverEightTicks) {
    RunV.gRacRunCurSpeed[1] = 1203.5f;
    RunV.gRacRunFinish[1] = true;  // a finished runner's speed stays as it is
    std::vector<float> moves;
    decide("");
    moves.push_back(RunV.gRacRunHor[1] - 1000);
    // decide made the first tick. These seven leave the count alone, so they use up the rest of
    // the same step.
    for (int tick = 2; tick <= 8; ++tick) {
        const float before = RunV.gRacRunHor[1];
        MainF::getHorsePosition(1);
        moves.push_back(RunV.gRacRunHor[1] - before);
    }
    // 1203.5 becomes 1204 whole centimetres, which is 8 * 150 + 4. The 4 left over go one each to
    // the first four ticks.
    EXPECT_THAT(moves, testing::ElementsAre(151, 151, 151, 151, 150, 150, 150, 150));
}

TEST_F(Riding, RepeatedSteeringMovesARunnerFurther) {
    const float bend = RunV.gRacRoundDistance[3] + 1000, straight = 15000, home = RunV.gRacRoundDistance[4] + 1000;
    struct Case {
        float hor;
        char digit;
        std::array<float, 3> moves;
    };
    // The three moves belong to the first, second and third equal digit in a row, and each repeat
    // adds 20. The first move depends on the part of the course and on the side.
    for (const auto& [hor, digit, moves] : std::vector<Case>{{bend, '2', {60, 80, 100}},
                                                             {straight, '2', {40, 60, 80}},
                                                             {home, '2', {80, 100, 120}},
                                                             {straight, '3', {80, 100, 120}},
                                                             {bend, '3', {40, 60, 80}},
                                                             {home, '3', {60, 80, 100}}}) {
        RunV.gRacUserActionPrev[1] = " ";
        RunV.gRacHORTurnRound[1] = 100;
        for (const float move : moves) {
            // Place and pace are restored before each decision, but gRacUserActionPrev is not, so
            // the growing row of equal digits is what makes the moves differ.
            put(1, hor, 1200);
            RunV.gRacRunCurSpeed[1] = 600;
            RunV.gRacHORMinSpeed[1] = 500;
            RunV.gRacHORRunningMethodPer[3][1] = RunV.gRacHORRunningMethodPer[4][1] = 900;  // no drift on the bend
            decide({digit});
            const auto& moved = digit == '2' ? RunV.gRacRunRemindLeft : RunV.gRacRunRemindRight;
            // After one tick a part of the move is done and the rest waits in the counter of its
            // side, so the sum is the whole move. The two digits go opposite ways, hence the
            // absolute value.
            EXPECT_EQ(std::abs(RunV.gRacRunVer[1] - 1200) + moved[1], move) << hor << " " << digit;
        }
    }
}

TEST_F(Riding, AWhipStrokeAfterHoldingBackCostsMuchMorePower) {
    put(1, 30000, 600);
    RunV.gRacHORControl[1] = 101;  // so that the stroke alone does not make it drift
    // Without a 4 among the earlier clicks a stroke costs 300. With a 4 first or last it costs
    // 1500 or 2000 and pushes the runner 20 aside.
    for (const auto& [clicks, price, drift] : std::vector<std::tuple<std::string, float, float>>{
             {"111", 300, 0}, {"416", 2000, 20}, {"411", 1500, 20}, {"114", 2000, 20}}) {
        RunV.gRacUserActionClick[1] = clicks;
        RunV.gRacUserActionPrev[1] = " ";
        RunV.gRacRunCurSpeed[1] = RunV.gRacHORRunningMethodPer[2][1] - 20;  // this pace itself costs nothing
        const float power = RunV.gRacRunCurTopPower[1];
        // Back to 600 across, so that the drift of the row before is not measured again.
        put(1, 30000, 600);
        decide("5");
        EXPECT_EQ(power - RunV.gRacRunCurTopPower[1], price) << clicks;
        EXPECT_EQ(RunV.gRacRunVer[1] - 600 + RunV.gRacRunRemindLeft[1], drift) << clicks;
    }
}

TEST_F(Riding, OnlyTheLeaderCelebrates) {
    const float last = RunV.gRacLastDistance[1] + 100;
    // The two clicks after the 1 choose the gesture. The last row repeats 155 with a rival 900
    // ahead, and the number set beforehand, 9991, must survive.
    for (const auto& [clicks, rivalHor, gesture] : std::vector<std::tuple<std::string, float, int>>{
             {"155", 0, 9993}, {"166", 0, 9994}, {"156", 0, 9995}, {"165", 0, 9996}, {"155", last + 900, 9991}}) {
        put(1, last, 600);
        put(2, rivalHor, 1500);
        RunV.gRacRunActionFinishNo[1] = 9991;
        RunV.gRacUserActionClick[1] = clicks;
        decide("4");
        EXPECT_EQ(RunV.gRacRunActionFinishNo[1], gesture) << clicks;
    }
}

TEST_F(Riding, TheLaneIntoTheHomeStraightDependsOnThePosition) {
    for (const auto& [ver, lane] : std::vector<std::pair<float, int>>{{80, 1}, {800, 2}, {400, 0}}) {
        put(1, RunV.gRacRunDistance[4] + 200, ver);
        // A count of 3 puts the tick in the middle of a step, so the lane is found without a new
        // decision.
        RunV.gRacRunRemindCount[1] = 3;
        MainF::getHorsePosition(1);
        EXPECT_EQ(RunV.gRacRunInOutSide, lane) << ver;
    }
}

TEST_F(Riding, SpeedStaysBetweenItsLimits) {
    RunV.gRacRunCurSpeed[1] = 950;
    RunF::AddSpeed(1, 3, 900);
    EXPECT_EQ(RunV.gRacRunCurSpeed[1], 900) << "a push above the cap comes down to it";
    // A speed under the floor is lifted to it, even by a call that reduces speed.
    RunV.gRacRunCurSpeed[1] = 100;
    RunF::ReduceSpeed(1, 3);
    EXPECT_EQ(RunV.gRacRunCurSpeed[1], RunV.gRacHORMinSpeed[1] + RunV.gRacHORStarting[1] - 200);
    // After the finish neither the cap of 900 nor a reduction touches the 950.
    RunV.gRacRunFinish[1] = true;
    RunV.gRacRunCurSpeed[1] = 950;
    RunF::AddSpeed(1, 3, 900);
    RunF::ReduceSpeed(1, 60);
    EXPECT_EQ(RunV.gRacRunCurSpeed[1], 950);
}

TEST_F(Riding, AWetRailIsSlower) {
    // On land 1 in weather 6 the loss shrinks from 16 at the rail to 1 at 800 across, and is gone
    // at 801. The same weather costs nothing over 1000 m.
    for (const auto& [land, distance, weather, ver, slower] :
         std::vector<std::tuple<int, int, int, float, int>>{{1, 1600, 5, 120, -6},
                                                            {1, 1600, 6, 0, -16},
                                                            {1, 1600, 6, 800, -1},
                                                            {1, 1600, 6, 801, 0},
                                                            {3, 1650, 4, 0, 0},
                                                            {3, 1650, 5, 0, -9},
                                                            {1, 1000, 6, 0, 0},
                                                            {2, 1650, 3, 0, -2}}) {
        open(land, distance, weather);
        put(1, 30000, ver);
        EXPECT_EQ(RunF::getLandDifferent(1), slower) << land << " " << weather << " " << ver;
    }
}

TEST_F(Riding, WhipStrokesAddLessWithoutRoomOrPower) {
    RunV.gRacRunTopAddSpeed[1] = 17;  // 5 before the average place is known
    RunV.gRacHORControl[1] = 50;
    put(1, 30000, 600);
    EXPECT_EQ(RunF::HorseClick_AddSpeed(1, 1, 1, true), 5);
    EXPECT_EQ(RunV.gRacRunNoofClick[1], 0) << "an estimate changes nothing";
    // Runner 2 is level with runner 1 and 82 further across. That blocks side 1, where the gain
    // drops from 5 to 3, and leaves side 2 free.
    put(2, 30000, 682);
    EXPECT_EQ(RunF::HorseClick_AddSpeed(1, 1, 1, true), 3) << "no room on that side";
    EXPECT_EQ(RunF::HorseClick_AddSpeed(1, 2, 1, true), 5);
    RunV.gRacRunCurTopPower[1] = 0;
    EXPECT_LE(RunF::HorseClick_AddSpeed(1, 2, 1, false), 1);
    EXPECT_EQ(RunV.gRacRunNoofClick[1], 4);
}

TEST_F(Riding, SectionTimesBelongToTheRightPartOfTheRace) {
    open(1, 1200);
    for (int horse = 1; horse <= 12; ++horse) put(horse, 0, 600);
    RunF::CalRacTime(0);
    EXPECT_EQ(RunV.gRacTime[1], 60);
    open(1, 1000);
    for (int horse = 1; horse <= 12; ++horse) put(horse, 0, 600);
    RunF::CalRacTime(0);
    EXPECT_EQ(RunV.gRacTime[1], 0) << "position 0 lies in no section of a 1000 m race";
    EXPECT_EQ(RunV.gRacTotalTime, 60);
    // A section includes its end: 20000 cm is still the first 200 m. 100001 lies beyond the 1000 m
    // of this race and so in no section.
    EXPECT_EQ(RunF::SectionAt(20000), 1);
    EXPECT_EQ(RunF::SectionAt(20001), 2);
    EXPECT_EQ(RunF::SectionAt(100001), 0);
}

TEST_F(Riding, TheComputerKeepsItsPace) {
    put(1, 10000, 600);
    RunV.gRacHORRunningMethodAdj[1][1] = 5;  // a set pace is not changed by the place in the field
    // The answers fit the growing pushes: 20 below, a fresh 11 brings 15; 40 below after 11, one
    // more push brings 30; 10 below after a 1, the next push would bring 15 and overshoot.
    for (const auto& [below, last, digits] : std::vector<std::tuple<float, std::string, std::string>>{{10, " ", "1"},
                                                                                                      {10, "1", ""},
                                                                                                      {3, " ", ""},
                                                                                                      {-20, " ", "44"},
                                                                                                      {-20, "44", ""},
                                                                                                      {20, " ", "11"},
                                                                                                      {40, "11", "1"},
                                                                                                      {-3, " ", "4"}}) {
        RunV.gRacRunCurSpeed[1] = RunV.gRacHORRunningMethodCurPer[1][1] + 5 - below;
        RunV.gRacUserActionPrev[1] = last;
        RunF::ComputerControl_New(1, false, false);
        const std::string& action = RunV.gRacUserAction[1];
        // Steering is not under test here, so a 3 is accepted where no push or restraint is
        // expected.
        if (digits.empty())
            EXPECT_THAT(action, testing::AnyOf("", "3", "33")) << "nothing but steering at " << below;
        else
            EXPECT_EQ(action, digits) << below << " after " << last;
    }
}

TEST_F(Riding, EasyControlKeepsTheChosenPace) {
    put(1, 30000, 600);
    // Each pace number is worth 4 of speed: the offset is 4 * pace - 27, so pace 4 gives 16 - 27 =
    // -11.
    for (const auto& [pace, offset] : std::vector<std::pair<int, float>>{{4, -11}, {1, -23}, {10, 13}}) {
        RunV.gRacControlPace = pace;
        RunV.gRacUserActionPrev[1] = " ";
        const float target = RunV.gRacHORRunningMethodPer[2][1] + offset;
        for (const auto& [speed, digits] :
             std::vector<std::pair<float, std::string>>{{target, ""}, {target - 4, "1"}, {target + 6, "4"}}) {
            RunV.gRacRunCurSpeed[1] = speed;
            RunF::EasyControlMode(1);
            EXPECT_EQ(RunV.gRacUserAction[1], digits) << pace << " at " << speed - target;
        }
    }
    // The speed is still 6 above the last target, which called for a 4 earlier on the course.
    // Beyond gRacRunDistance[4] easy control gives no digit.
    put(1, RunV.gRacRunDistance[4] + 1, 600);
    RunF::EasyControlMode(1);
    EXPECT_EQ(RunV.gRacUserAction[1], "");
}

TEST_F(Riding, APlayerWithoutInputIsOnlySteered) {
    for (float hor = 0; hor < RunF::post(); hor += 500) {
        put(1, hor, 600);
        // With true as the last argument the computer may only steer, so 2 and 3 are allowed and
        // the digits for pace, whip and gesture are not, anywhere up to the post.
        RunF::ComputerControl_New(1, RunF::CheckisRound(hor) > 0, true);
        EXPECT_EQ(RunV.gRacUserAction[1].find_first_of("1456"), std::string::npos) << hor;
    }
}

}  // namespace
