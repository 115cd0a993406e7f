/*
 * Checks the course geometry, the order of the runners, the texts and standard times of races, and
 * the easing of the camera, by calling the engine's functions directly without running a race. The
 * course tests write land and distance into the shared state RunV and have the marks computed from
 * them; the queries about sections, bends and height then read that state. So the marks must be
 * prepared again after each change of course, and values stay in RunV from one test to the next
 * unless a test clears them.
 */
#include "race/engine/course.h"

#include "frame/session.h"
#include "race/engine/easing.h"
#include "race/engine/empty_course.h"
#include "race/engine/race_times.h"
#include "text/catalogue.h"

namespace {

using testing::ElementsAre;

// Land and distance must be in RunV before PrepareDistance() runs, since it takes no arguments and
// derives the marks from them.
void open(int land, float distance) {
    RunV.gRacLand = land;
    RunV.gRacDistance = distance;
    RunF::PrepareDistance();
}

// Positions are in cm from the start, so a section behind the gate is negative. A longer race
// moves the whole row: from 1000 m to 1200 m each start grows by 200 * 100 = 20000, as in -145242
// to -125242. Parts 11 to 14 are parts 1 to 4 one lap of 145069 cm later: -136332 + 145069 = 8737.
TEST(Course, HappyValleySectionsStartAtTheRightPlaces) {
    const std::vector<std::pair<float, std::array<float, 14>>> cases{
        {1000,
         {-145242, -136332, -101815, -75375, -45069, -43980, -35030, -22517, -10440, -4157, -173, 8737, 43254, 69694}},
        {1200,
         {-125242, -116332, -81815, -55375, -25069, -23980, -15030, -2517, 9560, 15843, 19827, 28737, 63254, 89694}},
        {1650,
         {-80242, -71332, -36815, -10375, 19931, 21020, 29970, 42483, 54560, 60843, 64827, 73737, 108254, 134694}},
        {1800, {-65242, -56332, -21815, 4625, 34931, 36020, 44970, 57483, 69560, 75843, 79827, 88737, 123254, 149694}},
        {2200,
         {-25242, -16332, 18185, 44625, 74931, 76020, 84970, 97483, 109560, 115843, 119827, 128737, 163254, 189694}},
        {2400,
         {-5242, 3668, 38185, 64625, 94931, 96020, 104970, 117483, 129560, 135843, 139827, 148737, 183254, 209694}},
    };
    for (const auto& [distance, starts] : cases) {
        open(2, distance);
        // Parts count from 1 in the engine but from 0 in the table. The tolerance of 0.6 cm lets
        // the table hold whole centimetres.
        for (int part = 1; part <= 14; ++part)
            EXPECT_NEAR(RunV.gRunHVPartDistance[part], starts[part - 1], 0.6) << distance << " m, part " << part;
    }
}

TEST(Course, ShaTinMarksStandAtTheRightPlaces) {
    open(1, 1000);
    EXPECT_EQ(RunV.gRacLastDistance[10], 0);
    EXPECT_EQ(RunV.gRacRoundDistance[4], 55000);
    EXPECT_EQ(RunV.gRacControlLFStart, 43000);
    EXPECT_EQ(RunV.gRacControlLFEnd, 55000);
    open(3, 1650);
    EXPECT_EQ(RunV.gRacRunDistance[4], RunV.gRacRoundDistance[4] + 50);
}

// The answer is 0 on a straight and otherwise the number of a bend. The same position can mean
// different things at different distances, because positions count from the start: 50000 in the
// 1000 m race lies in part 13, which begins at 43254.
TEST(Course, BendsAreToldApartFromStraights) {
    struct Case {
        int land;
        float distance, hor;
        int bend;
    };
    const std::vector<Case> cases{
        {2, 1000, 4000, 0},      // its start leads straight past bends D and E
        {2, 1000, 50000, 6},     //
        {2, 1200, 5000, 0},      // and this one past bend C
        {2, 1650, 35000, 2},     //
        {2, 1650, 170000, 1},    // after the post
        {2, 1800, 2000, 0},      //
        {1, 1000, 30000, 0},     // the straight course
        {1, 1600, 100000, 2},    //
        {1, 2000, 20000, 1},     //
        {1, 1800, -1000, 0},     //
        {3, 1650, 10000, 1},     //
        {3, 1650, 120500.5f, 0}  //
    };
    for (const auto& [land, distance, hor, bend] : cases) {
        open(land, distance);
        EXPECT_EQ(RunF::CheckisRound(hor), bend) << land << " " << distance << " m at " << hor;
    }
}

// Heights are in metres and positions in cm. The height at the post is the same for each distance,
// since the races start at different places but finish at one.
TEST(Course, HappyValleyClimbsAndEveryGateStandsOnTheGround) {
    const std::vector<std::pair<float, float>> gates{{1000, 2.585528f}, {1200, 2.633779f},  {1650, 0},
                                                     {1800, 0},         {2200, 0.0232383f}, {2400, 2.5733f}};
    for (const auto& [distance, height] : gates) {
        open(2, distance);
        EXPECT_NEAR(RunF::CalHVActualUpDown(0), height, 0.001) << distance;
        EXPECT_FLOAT_EQ(RunF::CalHVActualUpDown(RunF::post()), -0.05364258f);
        float highest = 0, before = RunF::CalHVActualUpDown(0);
        // Walks in steps of 1 m to 800 m past the post, so that a jump where two sections meet
        // would show up as a difference of 0.06 m or more between neighbouring samples.
        for (float hor = 0; hor < RunF::post() + 80000; hor += 100) {
            const float now = RunF::CalHVActualUpDown(hor);
            EXPECT_LT(std::abs(now - before), 0.06) << "a step in the track at " << hor;  // metres on 100 cm
            highest = std::max(highest, now);
            before = now;
        }
        EXPECT_LT(highest, 2.7007f);
        EXPECT_EQ(RunF::CalHVActualUpDown(RunF::post() + 200000), 0);
    }
}

TEST(Course, RunnersAreOrderedByDistanceThenByNumber) {
    // Clears what earlier tests left in RunV, so that the runners are level at 0 and the first
    // sort can only go by number.
    RunV = {};
    RunF::SortHorse();
    for (int place = 1; place <= 12; ++place) EXPECT_EQ(RunV.gRacRunSortHor[place], place);
    RunV.gRacRunHor[7] = RunV.gRacRunHor[3] = 500;
    RunV.gRacRunHor[12] = 900;
    RunV.gRacRunHor[1] = -5;
    RunF::SortHorse();
    // Places count from 1, so entry 0 is left out. Runner 12 leads at 900, 3 and 7 share 500 and
    // go by number, the untouched ones follow at 0, and runner 1 is last at -5.
    EXPECT_THAT(std::vector(RunV.gRacRunSortHor.begin() + 1, RunV.gRacRunSortHor.end()),
                ElementsAre(12, 3, 7, 2, 4, 5, 6, 8, 9, 10, 11, 1));
    EXPECT_EQ(RunF::SortHorseHOR(7), 3);
    EXPECT_EQ(RunF::FindHorsePos(12), 1);
    // A number that belongs to no runner yields place 1, not an error or an index out of range.
    EXPECT_EQ(RunF::FindHorsePos(13), 1);
}

// Times are in milliseconds and digits are cut off, not rounded: 9876 with one digit is 9.8, and
// 59999 stays 59.99 instead of becoming a minute. Zero and negative times give an empty text;
// runners who never finish carry negative ones.
TEST(RaceTimes, AreWrittenAsText) {
    const std::vector<std::tuple<int, int, std::string>> cases{
        {62123, 2, "1:02.12"}, {45060, 2, "45.06"},   {9876, 1, "9.8"}, {600000, 2, "10:00.00"}, {0, 2, ""},
        {59999, 2, "59.99"},   {60000, 2, "1:00.00"}, {100, 2, "0.10"}, {1999, 1, "1.9"},        {-4, 2, ""}};
    for (const auto& [time, digits, text] : cases) EXPECT_EQ(RunF::DispRacTime(time, digits), text);
}

TEST(RaceTimes, MarginsAreWrittenInWords) {
    // The language has to be chosen before Init_Language() runs, because the expected words depend
    // on it.
    PubF::gLang = 2;
    TxtF::Init_Language();
    // The steps have sharp edges: 429 is still one length and 430 is the first with a quarter
    // more. 9999 is the mark for a margin that cannot be measured and has its own word, while
    // negative values, fractions below 1 and 9950 fall through to "Lost".
    const std::vector<std::pair<float, std::string>> cases{
        {0, "Level"},        {1, "Nose"},         {5, "Short head"},    {29, "Head"},     {50, "Neck"},
        {110, "1/4"},        {140, "1/2"},        {220, "3/4"},         {320, "1"},       {429, "1"},
        {430, "1-1/4 body"}, {999, "2-1/4 body"}, {1100, "2-3/4 body"}, {1200, "3 body"}, {9900, "23-1/4 body"},
        {9999, "Nil"},       {9950, "Lost"},      {0.5, "Lost"},        {-4, "Lost"}};
    for (const auto& [margin, text] : cases) EXPECT_EQ(RunF::getWinDistance(margin), text) << margin;
}

// A result of 0 means that there is no standard time, be it for an unknown class, an unknown
// course or a distance not listed there. Classes 8 and 9 share one time at 1200 m.
TEST(RaceTimes, StandardTimesDependOnClassCourseAndDistance) {
    const std::vector<std::tuple<int, float, int, int>> cases{
        {1, 1000, 1, 59300},  {8, 1200, 3, 70000}, {9, 1200, 3, 70000}, {1, 1650, 1, 0}, {1, 1000, 4, 0},
        {1, 2000, 3, 128800}, {5, 1200, 2, 0},     {-1, 1200, 1, 0},    {10, 1200, 1, 0}};
    for (const auto& [raceClass, distance, land, time] : cases)
        EXPECT_EQ(MainF::getRacStandTime(raceClass, distance, land), time) << raceClass << " " << distance;
}

TEST(Camera, EasesToItsTargetAndNeverPastIt) {
    // The rate is the way divided by the seconds: (10 - 4) / 2 = 3.
    const float rate = RunF::CalFlagBySecond(10, 4, 2);
    EXPECT_EQ(rate, 3);
    // The result is 1.5 short of the target, which is the rate of 3 over 500 ms. In the next check
    // the same 1.5 short of 4.5 would be 3, behind the current 4, so the value stays where it is.
    EXPECT_EQ(RunF::CalNewCur(4, 10, rate, 2, 500), 8.5f);
    EXPECT_EQ(RunF::CalNewCur(4, 4.5f, rate, 2, 500), 4);
    EXPECT_EQ(RunF::CalNewCur(4, 10, rate, 0, 16), 4) << "a cut";
    // A duration of zero gives rate 0 instead of a division by zero.
    EXPECT_EQ(RunF::CalFlagBySecond(10, 4, 0), 0);
}

}  // namespace
