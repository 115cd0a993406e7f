// Who wins, by how much, and how a race ends.
#include "race/engine/empty_course.h"
#include "race/engine/simulation.h"

namespace {

using testing::ElementsAre;

// Sets up the moments just before or after the line by hand, so that one tick decides the result.
// Results are stored by place, times and margins by runner, which is why the two lists below look
// up the runner first.
class Result : public EmptyCourse {
  protected:
    // Puts a runner before the line so that its next step is `step` cm long.
    void approach(int horse, float toGo, int step) {
        // Runners are 200 cm apart sideways, more than their width of 82, so they do not hinder
        // each other on the way to the line.
        put(horse, RunF::post() - toGo, 200.0f * horse);
        RunV.gRacRunRemindCount[horse] = 5;
        RunV.gRacRunRemindSpeed[horse] = step * 5;
        RunV.gRacRunRemindSpeedFlag[horse] = step;
        RunV.gRacRunRemindSpeedMod[horse] = 0;
    }
    // Call it in order of places: the last call leaves its place as the number of finishers so
    // far.
    void finished(int place, int horse, std::int64_t time) {
        RunV.gRacRunResult[place] = horse;
        RunV.gRacRunTime[horse] = time;
        RunV.gRacRunFinish[horse] = true;
        RunV.gRacTempResult = place;
    }
    std::vector<std::int64_t> timesByPlace() {
        std::vector<std::int64_t> times;
        for (int place = 1; place <= 12; ++place) times.push_back(RunV.gRacRunTime[RunV.gRacRunResult[place]]);
        return times;
    }
    std::vector<std::int64_t> marginsByPlace() {
        std::vector<std::int64_t> margins;
        for (int place = 1; place <= 12; ++place) margins.push_back(RunV.gRacRunWinDistance[RunV.gRacRunResult[place]]);
        return margins;
    }
};

TEST_F(Result, TimesAndMarginsAreTakenAtTheMomentOfCrossingTheLine) {
    RunV.gRacRunTime[3] = RunV.gRacRunTime[5] = RunV.gRacRunTime[8] = 90000;
    approach(3, 50, 100);   // half a tick before the end of the tick
    approach(5, 100, 100);  // on the line exactly
    approach(8, 300, 100);
    MainF::StartCalRunning();
    EXPECT_EQ(RunV.gRacRunResult[1], 3);
    EXPECT_EQ(RunV.gRacRunResult[2], 5);
    // A tick lasts 60 ms. Runner 3 needs 50 of its 100 cm, so half a tick is added, while runner 5
    // needs the whole.
    EXPECT_EQ(RunV.gRacRunTime[3], 90030);
    EXPECT_EQ(RunV.gRacRunTime[5], 90060);
    // The margin belongs to the runner in front. When runner 3 crossed, runner 5 had covered 50 of
    // its 100 cm. When runner 5 crossed, runner 8 was 300 - 100 = 200 cm away.
    EXPECT_EQ(RunV.gRacRunWinDistance[3], 50) << "measured when the winner crossed, not at the end of the tick";
    EXPECT_EQ(RunV.gRacRunWinDistance[5], 200);
    EXPECT_FALSE(RunV.gRacRunFinish[8]);
}

TEST_F(Result, ADeadHeatListsTheLowerNumberFirst) {
    RunV.gRacRunTime[6] = RunV.gRacRunTime[2] = 90000;
    approach(6, 40, 100);
    approach(2, 40, 100);
    approach(9, 240, 100);
    MainF::StartCalRunning();
    EXPECT_EQ(RunV.gRacRunResult[1], 2) << "the lower number first";
    EXPECT_EQ(RunV.gRacRunWinDistance[2], 0);
    // The tie is followed by the gap to runner 9: both cross after 40 cm of the step, when runner
    // 9 has 240 - 40 = 200 cm to go. Between the two themselves the margin is 0.
    EXPECT_EQ(RunV.gRacRunWinDistance[6], 200);
}

TEST_F(Result, TheRaceEndsWhenTimeIsUpAndThreeHaveFinished) {
    finished(1, 7, 104000);
    finished(2, 4, 104500);
    finished(3, 12, 104500);
    // One millisecond past the limit, on a runner that is still on the course.
    RunV.gRacRunTime[1] = RunV.gRacLastTime + 1;
    MainF::StartCalRunning();
    EXPECT_EQ(RunV.gRacStatus, kRaceFinished);
    EXPECT_THAT(std::vector(RunV.gRacRunResult.begin() + 1, RunV.gRacRunResult.end()),
                ElementsAre(7, 4, 12, 1, 2, 3, 5, 6, 8, 9, 10, 11));
    // The equal time in third place is raised by 1 ms so that times stay in order of place.
    // Runners who did not finish get minus their place as a time, which can never be taken for a
    // real one.
    EXPECT_THAT(timesByPlace(), ElementsAre(104000, 104500, 104501, -4, -5, -6, -7, -8, -9, -10, -11, -12))
        << "who never finished gets no time, even behind a dead heat";
    // Separating the two equal times gives the second a margin of 1. Where the next runner has no
    // time the margin is 9999, and the last place has nobody behind it. The winner's 0 is simply
    // what was there before.
    EXPECT_THAT(marginsByPlace(), ElementsAre(0, 1, 9999, 9999, 9999, 9999, 9999, 9999, 9999, 9999, 9999, 0));
}

TEST_F(Result, TwoFinishersWaitForAThird) {
    finished(1, 7, 104000);
    finished(2, 4, 104500);
    RunV.gRacRunTime[1] = RunV.gRacLastTime + 1;
    MainF::StartCalRunning();
    EXPECT_EQ(RunV.gRacStatus, kRaceRunning);
}

TEST_F(Result, EqualTimesAreSeparatedWhenAllHaveFinished) {
    // Places are given in reverse order of number, so runner 1 is the last finisher. The first
    // three share one time, and the others follow 10 ms apart.
    for (int place = 1; place <= 12; ++place) finished(place, 13 - place, place <= 3 ? 100000 : 100000 + 10 * place);
    // Runner 1 is the last to finish, so its being well past the post lets the race close in this
    // tick.
    put(1, RunF::post() + 3001, 500);
    MainF::StartCalRunning();
    // The second and third equal times are raised by 1 and 2 ms, and the two runners in front of
    // them get a margin of 1. The other margins stay 0 because finished() sets none.
    EXPECT_THAT(timesByPlace(), ElementsAre(100000, 100001, 100002, 100040, 100050, 100060, 100070, 100080, 100090,
                                            100100, 100110, 100120));
    EXPECT_THAT(marginsByPlace(), ElementsAre(1, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0));
}

// With speed, power and starting values at zero nobody reaches the line, so waiting for finishers
// alone would never end the race. The runners are level and are placed by number, and even the
// first gets a negative time.
TEST_F(Result, TheRaceEndsEvenWhenNoRunnerCanMove) {
    for (int horse = 1; horse <= 12; ++horse) {
        RunV.gRacHORMinSpeed[horse] = RunV.gRacHORMaxSpeed[horse] = 0;
        RunV.gRacHORStarting[horse] = 0;
        RunV.gRacRunCurMaxSpeed[horse] = 0;
        RunV.gRacRunCurSpeed[horse] = 0;
        RunV.gRacRunCurPower[horse] = 0;
        put(horse, 0, 100.0f * horse);
    }
    RunRace();
    EXPECT_EQ(RunV.gRacRunResult[1], 1);
    EXPECT_EQ(RunV.gRacRunTime[1], -1);
    EXPECT_EQ(RunV.gRacRunResult[12], 12);
}

TEST_F(Result, EarlierPaceAndPlaceDecideTheSpeedInTheFinish) {
    const auto reduction = [this](float overPace, int place) {
        // Each call starts from a fresh race, so the statistics of the previous one do not add up.
        open(1, 1600);
        put(1, RunV.gRacRunDistance[4] + 100, 500);
        RunV.gRacRunGateDelate[1] = 100000;  // it stands: only its statistics count here
        RunV.gRacHORRunningMethodP[1][1] = 4;
        RunV.gRacHORRunningMethodP[2][1] = 5;
        RunV.gRacHORRunningMethodP[3][1] = RunV.gRacHORRunningMethodP[4][1] = 6;
        RunV.gRacRunAccPosFlag[1] = 10;
        // The sum of places over 10 samples. The extra 9 shows that the average is cut off: 59 /
        // 10 counts as place 5.
        RunV.gRacRunAccPos[1] = 10 * place + 9;
        RunV.gRacRunAccSpeedFlag1[1] = RunV.gRacRunAccSpeedFlag2[1] = 4;
        // Four samples whose average lies 30 below the planned pace of that section, plus
        // overPace. At 0 neither section costs anything.
        RunV.gRacRunAccSpeed1[1] = 4 * (RunV.gRacHORRunningMethodPer[2][1] - 30 + overPace);
        RunV.gRacRunAccSpeed2[1] = 4 * (RunV.gRacHORRunningMethodPer[3][1] - 30 + overPace);
        MainF::StartCalRunning();
        return RunV.gRacRunAvgSpeedReduce[1];
    };
    // The first term that depends on the place fits 13 - place: 8 for place 5, 9 for 4, 11 for 2
    // and 4 for 9. Each section ridden too fast adds its own share, 20 for 25 over and 40 for 90
    // over. Being further forward costs more in the finish, and at place 9 only the first term is
    // left.
    EXPECT_EQ(reduction(0, 5), 8 + 4);
    EXPECT_EQ(reduction(25, 5), 20 + 20 + 8 + 4);
    EXPECT_EQ(reduction(90, 4), 40 + 40 + 9 + 6);
    EXPECT_EQ(reduction(0, 2), 11 + 8 + 2 * 2);
    EXPECT_EQ(reduction(0, 9), 4);
}

}  // namespace
