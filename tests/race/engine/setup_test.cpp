// How a horse's data become its speed and power in the race, and how computer horses are drawn.
#include "frame/random.h"
#include "race/engine/computer_entrants.h"
#include "race/engine/empty_course.h"
#include "race/engine/horse_condition.h"
#include "race/engine/ratings.h"
#include "race/engine/runner_setup.h"

namespace {

// Feeds the data of a horse into the engine's set-up and checks the speed, power, pacing and gate
// delay that come out. Most tests start from plainHorse, change one thing, run
// CalHorseRunningValue and compare with the values of the plain horse. plainHorse has to come
// first, because it clears the whole of RunV, and it has to be called again for each case, because
// the calculation writes its results over some of its own input. Other tests check how computer
// horses are drawn from the seed, and the small rating functions.
class Setup : public testing::Test {
  protected:
    // A plain horse on which nothing but its style changes the top power of 3000.
    void plainHorse() {
        RunV = {};
        RunV.gRacLand = 1;
        RunV.gRacDistance = 1600;
        RunV.gRacWeather = 2;
        // The first digit is the running style. Four pairs follow, 70, 40, 55 and 99, the share of
        // the speed range to be used in each part of the race.
        RunV.gRacHORRunningMethod[1] = "170405599";
        // Three places for four parts of the race; the fourth part takes over the 5.
        RunV.gRacHORRunningMethodPos[1] = "~3~4~5~";
        RunV.gRacHORTopSpeed[1] = "253000";
        RunV.gRacHORDistance[1] = 1600;
        RunV.gRacHORMinSpeed[1] = 700;
        RunV.gRacHORMaxSpeed[1] = 950;
        RunV.gRacHORStarting[1] = 80;
        RunV.gRacHORWT[1] = 126;
        RunV.gRacHORWeight[1] = 1100;
        RunV.gRacHORBWeight2[1] = 1500;
        RunV.gRacHORPeriod[1] = "260";
        RunV.gRacHORAge[1] = 4;
        RunV.gRacHORGreen[1] = RunV.gRacHORDirt[1] = RunV.gRacHORRain[1] = 3;
    }
    // Runs the whole calculation and not just a query, so the changed speeds can be read only
    // after this call.
    float topPower() {
        RunF::CalHorseRunningValue(1);
        return RunV.gRacRunTopPower[1];
    }
};

TEST_F(Setup, APlainHorseHasTheBasicValues) {
    plainHorse();
    // The 30 above 3000 come from running style 1.
    EXPECT_EQ(topPower(), 3030);
    EXPECT_EQ(RunV.gRacHORMaxPower[1], 1780);
    // This is 700 + 80 - 200, the same floor that holds for a runner's speed during the race.
    EXPECT_EQ(RunV.gRacRunCurSpeed[1], 580);
    // The power to spend in the race is ten times the top power.
    EXPECT_EQ(RunV.gRacRunCurTopPower[1], 30300);
    // The range from 700 to 950 counts 251 speeds. 70 percent of it is 175 after the fraction is
    // cut off, which gives 875; 99 percent gives 948.
    EXPECT_EQ(RunV.gRacHORRunningMethodPer[1][1], 700 + 70 * 251 / 100);
    EXPECT_EQ(RunV.gRacHORRunningMethodPer[4][1], 700 + 99 * 251 / 100);
    EXPECT_EQ(RunV.gRacHORRunningMethodP[1][1], 3);
    EXPECT_EQ(RunV.gRacHORRunningMethodP[4][1], 5) << "a missing place repeats the one before";
}

TEST_F(Setup, EachPropertyChangesTopPowerAndSpeed) {
    // power is the expected top power, least and most are the expected speed limits after the
    // calculation.
    struct Case {
        const char* what;
        std::function<void()> change;
        float power;
        int least, most;
    };
    // A row shows its effect as the distance from 3030, 700 and 950. Ten pounds off the 126 bring
    // 300, and 110 lb bring no more than that. Good distances are groups of three digits, the land
    // and the hundreds of metres: 116 is 1600 m on land 1. Listed twice it counts twice, 60
    // instead of 30, and an incomplete group at the end is ignored.
    const std::vector<Case> cases{
        {"116 lb", [] { RunV.gRacHORWT[1] = 116; }, 3330, 700, 950},
        {"110 lb", [] { RunV.gRacHORWT[1] = 110; }, 3330, 700, 950},
        {"136 lb", [] { RunV.gRacHORWT[1] = 136; }, 2730, 700, 950},
        {"150 lb", [] { RunV.gRacHORWT[1] = 150; }, 2730, 700, 950},
        {"light, in its range", [] { RunV.gRacHORWeight[1] = 949; }, 2730, 700, 950},
        {"on the edge of its range", [] { RunV.gRacHORBWeight1[1] = 1100; }, 3030, 700, 950},
        {"below its range", [] { RunV.gRacHORBWeight1[1] = 1101; }, 2880, 700, 950},
        {"above its range", [] { RunV.gRacHORBWeight2[1] = 1099; }, 3030, 699, 949},
        {"1400", [] { RunV.gRacHORWeight[1] = 1400; }, 3030, 700, 950},
        {"1401", [] { RunV.gRacHORWeight[1] = 1401; }, 3030, 698, 948},
        {"rain", [] { RunV.gRacWeather = 6, RunV.gRacHORRain[1] = 1; }, 2820, 690, 940},
        {"light rain, aptitude 2", [] { RunV.gRacWeather = 4, RunV.gRacHORRain[1] = 2; }, 3030, 697, 947},
        {"no love of turf", [] { RunV.gRacHORGreen[1] = 0; }, 3030, 695, 945},
        {"item B 11", [] { RunV.gRacHORHB[1] = 11; }, 3060, 700, 950},
        {"item B 31 is none", [] { RunV.gRacHORHB[1] = 31; }, 3030, 700, 950},
        {"item D 3", [] { RunV.gRacHORHD[1] = 3; }, 3030, 700, 956},
        {"good at 1600 m on this turf", [] { RunV.gRacHORGoodGreenDistance[1] = "216116112"; }, 3060, 700, 951},
        {"very good here", [] { RunV.gRacHORGoodGreenDistance[1] = "116116"; }, 3090, 701, 951},
        {"a broken list", [] { RunV.gRacHORGoodGreenDistance[1] = "1161"; }, 3060, 700, 951},
        {"its style twice", [] { RunV.gRacHORGoodRM[1] = "121"; }, 3060, 700, 950},
        {"past its career", [] { RunV.gRacHORPeriod[1] = "200"; }, 2730, 700, 950},
        {"style 5 is 2", [] { RunV.gRacHORRunningMethod[1] = "570405599"; }, 2970, 700, 950},
        {"style 0 is 4", [] { RunV.gRacHORRunningMethod[1] = "070405599"; }, 2980, 700, 950}};
    for (const Case& c : cases) {
        // The calculation changes the speed limits in place, so without a new horse the effects of
        // the rows would add up.
        plainHorse();
        c.change();
        // topPower must be the first check, since it runs the calculation that the next two read.
        EXPECT_EQ(topPower(), c.power) << c.what;
        EXPECT_EQ(RunV.gRacHORMinSpeed[1], c.least) << c.what;
        EXPECT_EQ(RunV.gRacHORMaxSpeed[1], c.most) << c.what;
    }
}

TEST_F(Setup, AStableHorsesShortStyleTextDoesNotDriftOnBends) {
    plainHorse();
    // Seven characters hold the style and three pairs. The missing fourth pair counts as 99, so
    // the result equals that of the plain horse, 948.
    RunV.gRacHORRunningMethod[1] = "1704055";
    RunF::CalHorseRunningValue(1);
    EXPECT_EQ(RunV.gRacHORRunningMethodPer[4][1], 700 + 99 * 251 / 100);
}

TEST_F(Setup, GateDelaysDependOnTheRiderAndTheHorsesSkill) {
    // A computer horse with skill 30 leaves after 1 and one with skill 20 after 100, while skill 0
    // may give anything between. A player starts with 300, and a replay takes the stored 77.
    for (const auto& [computer, replay, skill, least, most] :
         std::vector<std::tuple<bool, bool, int, int, int>>{{true, false, 30, 1, 1},
                                                            {true, false, 20, 100, 100},
                                                            {true, false, 0, 1, 100},
                                                            {false, false, 20, 300, 300},
                                                            {false, true, 20, 77, 77}}) {
        plainHorse();
        RunV.gRacComputerControl[1] = computer;
        RunV.gRacHORComStarting[1] = skill;
        RunV.gRacReplayMode = replay;
        RunV.gRacUserControlHorse = 1;
        RunV.gRacRunGateDelate_Store = 77;
        RunF::CalHorseRunningValue(1);
        EXPECT_GE(RunV.gRacRunGateDelate[1], least);
        EXPECT_LE(RunV.gRacRunGateDelate[1], most);
    }
}

TEST_F(Setup, StallsStandAtTheRightPlaceOfEachCourse) {
    // Land and distance decide together: 1000 m on land 1 starts at 1400 across, but 1200 m on the
    // same land and 1000 m on land 2 start at 200.
    for (const auto& [land, distance, ver] :
         std::vector<std::tuple<int, float, float>>{{1, 1000, 1400}, {1, 1200, 200}, {2, 1000, 200}, {3, 1200, 200}}) {
        plainHorse();
        RunV.gRacLand = land;
        RunV.gRacDistance = distance;
        RunV.gRacRunStandNo[1] = 1;
        RunF::InitRunVariable();
        EXPECT_EQ(RunV.gRacRunVer[1], ver);
    }
}

TEST_F(Setup, AWhipStrokeDoesNotLeakIntoTheNextRace) {
    plainHorse();
    // A whip rhythm left from the last race would go on by itself without any input, so the set-up
    // has to empty it.
    RunV.gRacUserLastClick[1] = "5 5 ";
    RunF::CalHorseRunningValue(1);
    EXPECT_EQ(RunV.gRacUserLastClick[1], "");
}

TEST_F(Setup, TheRaceServersValuesHoldForTheRiddenRunner) {
    plainHorse();
    MainF::gRacingMode = 2;
    RunV.gRacUserControlHorse = 1;
    // These values differ from what the calculation gives for the plain horse, 1780, 30300 and
    // 800, so a value that was worked out again would show.
    RunV.gRacHORMaxPower[1] = 2345;
    RunV.gRacRunCurTopPower[1] = 31000;
    RunV.gRacHORRunningMethodPer[2][1] = 801;
    RunF::SetUpRunners();
    EXPECT_EQ(RunV.gRacHORMaxPower[1], 2345);
    EXPECT_EQ(RunV.gRacRunCurTopPower[1], 31000);
    EXPECT_EQ(RunV.gRacHORRunningMethodPer[2][1], 801);
    // The server sent no least speed, so the horse's own one stays in force.
    EXPECT_EQ(RunV.gRacHORMinSpeed[1], 700);
}

TEST_F(Setup, ExtremeNumbersDoNoHarm) {
    plainHorse();
    // With these limits even the difference between greatest and least speed does not fit into an
    // int, so the calculation has to bound its input before it uses it.
    constexpr int huge = std::numeric_limits<int>::max(), low = std::numeric_limits<int>::min();
    for (auto* values : {&RunV.gRacHORMinSpeed, &RunV.gRacHORWT, &RunV.gRacHORWeight}) (*values)[1] = low;
    for (auto* values :
         {&RunV.gRacHORMaxSpeed, &RunV.gRacHORComStarting, &RunV.gRacHORNoofRace, &RunV.gRacHORTurnRound})
        (*values)[1] = huge;
    // There is no runner 99, so the number must not be used as an index unchecked.
    RunV.gRacUserControlHorse = 99;
    RunF::CalHorseRunningValue(1);
    EXPECT_LE(std::abs(RunV.gRacHORMaxSpeed[1]), 20000);
}

TEST_F(Setup, ComputerEntrantsTakeTheSameDrawsInEveryRace) {
    const std::string seed = seedText(3);
    // The number of draws is part of the result: one draw more or less would shift every later
    // draw of a race with the same seed.
    for (const auto& [raceClass, draws] : std::vector<std::pair<int, std::size_t>>{{6, 24}, {7, 23}, {8, 18}}) {
        RunV = {};
        RunV.gRacClass = raceClass;
        RunV.gRacDistance = 1600;
        PubF::gRndSeed = seed;
        RunF::getComputerHorse(1);
        // Each draw moves one character from the front of the seed to its end. The place of the
        // new seed in the doubled old one is therefore the number of draws.
        const std::size_t drawn = (seed + seed).find(PubF::gRndSeed);
        EXPECT_EQ(drawn, draws) << raceClass;
    }

    RunV.gRacClass = 6;
    // Turning a text of equal characters does not change it, so the horse does not depend on the
    // order of the draws. The distance is still the 1600 m set in the loop.
    PubF::gRndSeed = std::string(100, '5');  // every draw is 0.555
    RunF::getComputerHorse(1);
    EXPECT_EQ(RunV.gRacHORRunningMethod[1], "327406399");
    EXPECT_EQ(RunV.gRacHORTopSpeed[1], "273661");
    EXPECT_EQ(RunV.gRacHORRunningMethodPos[1], "~9~10~11~");
    EXPECT_EQ(RunV.gRacHORMaxSpeed[1], 952 - 18);
}

TEST_F(Setup, TheWeightCarriedFollowsClassRatingAndWins) {
    // In class 6 the weight follows the rating, and a first win adds 3 to the 130 of a horse with
    // 95 points. In classes 7 and 9 it stays at 126 even with high ratings.
    for (const auto& [raceClass, points, wins, weight] : std::vector<std::tuple<int, int, int, int>>{
             {6, 95, 0, 130}, {6, 95, 1, 133}, {6, 80, 0, 126}, {6, 120, 1, 135}, {7, 110, 0, 126}, {9, 130, 0, 126}}) {
        RunV.gRacClass = raceClass;
        RunV.gRacHORPoint[1] = points;
        RunV.gRacHORFirst[1] = wins;
        EXPECT_EQ(RunF::CalHorseWT(1), weight) << raceClass << " " << points;
    }
}

TEST_F(Setup, AHorsesConditionFollowsItsAgeAndRaces) {
    // The rows stand on both sides of a limit. With period 150, ten races at age 3 give 1, and one
    // race or one year more gives 2. Age 8 gives 3, unless food brings it back to 1. With period
    // 350 age 9 still gives 2. An empty period gives 3.
    for (const auto& [races, period, age, food, status] :
         std::vector<std::tuple<int, std::string, int, int, int>>{{10, "150", 3, 0, 1},
                                                                  {10, "150", 4, 0, 2},
                                                                  {11, "150", 3, 0, 2},
                                                                  {51, "150", 3, 0, 3},
                                                                  {10, "150", 8, 0, 3},
                                                                  {10, "150", 8, 1, 1},
                                                                  {10, "350", 9, 0, 2},
                                                                  {10, "350", 10, 0, 3},
                                                                  {1, "", 3, 0, 3}})
        EXPECT_EQ(PubF::CheckHorseStatus(races, period, age, food), status) << races << " " << period << " " << age;
}

TEST_F(Setup, SpeedAndPacingAreRated) {
    // The arguments are land, distance and greatest speed. The same 967 gains 4 over 1000 m on
    // land 1 and stays as it is over 1200 m on land 2.
    EXPECT_EQ(RunF::CalMaxSpeedDependDistance(1, 1000, 967), 971);
    EXPECT_EQ(RunF::CalMaxSpeedDependDistance(3, 2000, 950), 893);
    EXPECT_EQ(RunF::CalMaxSpeedDependDistance(2, 1200, 967), 967);
    // The target speed passed below is 0, so over is the speed above it. At the aimed place both 0
    // and -5 give status 4, the best with 3 points; in first place with aim 5, -2 already gives
    // status 5 and 1 point.
    for (const auto& [over, place, aim, status, points] :
         std::vector<std::tuple<float, float, int, int, int>>{{81, 5, 5, 1, -4},
                                                              {0, 5, 5, 4, 3},
                                                              {-5, 5, 5, 4, 3},
                                                              {-8, 5, 5, 5, 1},
                                                              {-2, 1, 5, 5, 1},
                                                              {-7, 1, 5, 6, -2},
                                                              {-91, 5, 5, 8, -2}}) {
        EXPECT_EQ(RunF::getSpeedStatus(over, 0, place, aim), status) << over << " " << place;
        EXPECT_EQ(RunF::getPacingStatusPoint(over, 0, place, aim), points) << over << " " << place;
    }
}

}  // namespace
