/*
 * Checks how runners find room beside and ahead of them and what they do when there is none: stop,
 * push a neighbour, move out or lose power. The tests place two or more runners on an otherwise
 * empty course, call one query or move, and read the outcome from RunV. Sideways pushes show up as
 * a pending amount for later ticks, while a direct move changes the position at once. Left means a
 * growing lateral position, away from the rail at 0.
 */
#include "race/engine/neighbours.h"

#include "race/engine/empty_course.h"

namespace {

class Neighbours : public EmptyCourse {};

TEST_F(Neighbours, RoomBesideARunnerEndsAtANeighbourOrTheRail) {
    put(1, 50000, 500);
    put(2, 50000, 582);
    // A runner takes up 82 cm of width, so one at 582 touches one at 500 and no room is left.
    EXPECT_EQ(RunF::CheckLeftHorse(1, 10).room, 0);
    EXPECT_EQ(RunF::CheckLeftHorse(1, 10).horse, 2);
    EXPECT_EQ(RunF::CheckRightHorse(2, 10).horse, 1);
    EXPECT_EQ(RunF::CheckRightHorse(1, 10).room, 10);

    // The length is 321 cm. At exactly that distance the two no longer count as side by side.
    put(2, 50321, 582);  // just ahead of it
    EXPECT_EQ(RunF::CheckLeftHorse(1, 10).horse, 0);

    put(1, 50000, 2740 - 82);
    // The outer limit is 2666, not 2740: from 2658 there are 8 cm left.
    EXPECT_EQ(RunF::CheckLeftHorse(1, 20).room, 8);
    put(1, 50000, 5);
    EXPECT_EQ(RunF::CheckRightHorse(1, 20).room, 5);
}

TEST_F(Neighbours, RoomAheadEndsAtTheRunnerInFront) {
    put(1, 50000, 500);
    put(2, 50600, 500);
    // The free way is the gap less one length: 600 - 321 = 279. Asking for only 200 fits into it,
    // so the full 200 comes back and no runner is named.
    EXPECT_EQ(RunF::CheckFrontHorse(1, 300, 0).room, 279);
    EXPECT_EQ(RunF::CheckFrontHorse(1, 300, 0).horse, 2);
    EXPECT_EQ(RunF::CheckFrontHorse(1, 200, 0).room, 200);
    EXPECT_EQ(RunF::CheckFrontHorse(1, 200, 0).horse, 0);
    EXPECT_EQ(RunF::CheckFrontHorse(1, 300, -83).room, 300) << "the lane inside is free";
    EXPECT_TRUE(RunF::CheckFrontHaveHorse(1));
    EXPECT_FALSE(RunF::CheckFrontHaveHorse(2));
}

TEST_F(Neighbours, ASlowRunnerInFrontIsMovedAsideInMidRace) {
    const float middle = RunV.gRacRunDistance[1] + 10000;
    put(1, middle, 300);
    put(2, middle + 400, 300);
    // The first index is the section of the race and the second the runner. This makes runner 2
    // slower by 131 than its pace for that section.
    RunV.gRacRunCurSpeed[2] = RunV.gRacHORRunningMethodPer[2][2] - 131;
    RunF::HorseFrontMove(1, 110);
    EXPECT_EQ(RunV.gRacRunVer[2], 800);
    // The blocker goes 500 cm out and falls back 200 cm. Runner 1 still advances only 400 - 321 =
    // 79 of its 110, the room that was there before the blocker was moved.
    EXPECT_EQ(RunV.gRacRunHor[2], middle + 200);
    EXPECT_EQ(RunV.gRacRunHor[1], middle + 79);
    EXPECT_EQ(RunV.gRacRunImageNo[1], 4) << "held up";
}

TEST_F(Neighbours, ABlockedRunnerFindsAWayOutInTheHomeStraight) {
    const float straight = RunV.gRacRunDistance[4] + 10000;
    struct Case {
        const char* what;
        float ver, blockerVer;
        std::vector<std::pair<float, float>> others;  // beside the two: offset, lateral position
        int mover;                                    // who moves, and which way
        bool left;
    };
    // The blocker is 400 cm ahead, so a step of 110 does not fit into the 79 cm that are free. In
    // the second case a third runner 90 cm outside the blocker leaves it just 8 cm. In the last
    // one, neighbours 83 cm to either side leave 1 cm.
    const std::vector<Case> cases{
        {"pushes the blocker out when it is on the rail itself", 0, 40, {}, 2, true},
        {"goes round when the blocker cannot be pushed out", 0, 40, {{500, 130}}, 1, true},
        {"pushes the blocker in from outside", 500, 460, {}, 2, false},
        {"swerves when every way is shut", 500, 500, {{400, 583}, {400, 417}, {0, 583}, {0, 417}}, 1, true},
    };
    for (const Case& c : cases) {
        // A fresh race for each case, as pending moves of the previous one would otherwise count
        // here.
        open(1, 1600);
        put(1, straight, c.ver);
        put(2, straight + 400, c.blockerVer);
        int other = 3;
        for (const auto& [offset, ver] : c.others) put(other++, straight + offset, ver);
        RunF::HorseFrontMove(1, 110);
        // Both runners are checked, so that a case also fails if the wrong one moves as well.
        for (const int horse : {1, 2}) {
            const bool moves = horse == c.mover;
            EXPECT_EQ(RunV.gRacRunRemindLeftNext[horse] > 0, moves && c.left) << c.what << ", runner " << horse;
            EXPECT_EQ(RunV.gRacRunRemindRightNext[horse] > 0, moves && !c.left) << c.what << ", runner " << horse;
        }
    }
}

// The runners touch, so the step of 10 turns into a push. A horse lighter by 150 is pushed by 12,
// one lighter by 50 by the plain 10, and one heavier by 150 by only 8.
TEST_F(Neighbours, ABumpPushesALighterHorseFurther) {
    RunV.gRacHORWeight[1] = 1200;
    for (const auto& [weight, pushed, mark] :
         std::vector<std::tuple<int, float, int>>{{1050, 12, 2}, {1150, 10, 3}, {1350, 8, 4}}) {
        put(1, 30000, 500);
        put(2, 30000, 582);
        RunV.gRacHORWeight[2] = weight;
        // Has to be cleared, or the push from the previous weight would still be there.
        RunV.gRacRunRemindLeftNext[2] = 0;
        RunF::HorseLeftMove(1, 10, false);
        EXPECT_EQ(RunV.gRacRunRemindLeftNext[2], pushed) << weight;
        EXPECT_EQ(RunV.gRacRunCamLeftBoom[1], mark) << weight;
    }
    put(2, RunV.gRacControlLFStart + 100, 500);
    put(1, RunV.gRacControlLFStart + 100, 582);
    RunV.gRacRunRemindLeft[2] = 30;
    RunF::HorseRightMove(1, 10, false);
    EXPECT_EQ(RunV.gRacRunRemindRightNext[2], 0) << "a runner that is moving out is not pushed in";
}

TEST_F(Neighbours, TheRailStopsARunnerAndTheOutsideLimitCostsPower) {
    put(1, 30000, 5);
    // The last argument decides what happens when the step does not fit: false leaves the runner
    // at 5, true lets it use up the 5 cm that remain.
    RunF::HorseRightMove(1, 20, false);
    EXPECT_EQ(RunV.gRacRunVer[1], 5);
    RunF::HorseRightMove(1, 20, true);
    EXPECT_EQ(RunV.gRacRunVer[1], 0);
    put(1, 30000, 2660);
    const float power = RunV.gRacRunCurTopPower[1];
    RunF::HorseLeftMove(1, 20, true);
    EXPECT_EQ(RunV.gRacRunVer[1], 2666);
    EXPECT_EQ(RunV.gRacRunCurTopPower[1], power - 50);
}

}  // namespace
