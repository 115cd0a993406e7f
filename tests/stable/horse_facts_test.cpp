// Which horses may run in the horse championship, and how training times are written.
#include <gtest/gtest.h>

#include "world/account.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/race_events.h"

using namespace PubF;
using namespace MainScrF;

// Sets one horse beside one championship, held in slot 4 of the race events, and asks
// CheckHorseChamp whether they fit. The horse is born at the very second the event begins, which
// still counts. The tests then change the horse, the type of the event or the clock, and a
// separate test covers the text of training times.
struct HorseChampionship : testing::Test {
    HorseChampionship() {
        platform::setClock(StrToDate("2026/05/10 12:00:00"));
        RecordF::gRaceEvents_StartDate[4] = "2026/05/01 00:00:00";
        RecordF::gRaceEvents_EndDate[4] = "2026/05/20 00:00:00";
        RecordF::gRaceEvents_Type[4] = 1;
        gHORBornDate[horse] = "2026/05/01 00:00:00";
    }
    const int horse = gStable.append();
};

TEST_F(HorseChampionship, TakesOnlyHorsesOfItsKind) {
    struct Case {
        int from, to, grade;
        const char* sex;
        int pedigree;
        std::string kinds;
    };
    for (const Case& one : {Case{1000, 1400, 5, "M", 9, "125"},
                            {1400, 2000, 6, "F", 9, "1368"},
                            {1200, 2000, 4, "M", 0, "17"},
                            {1800, 2400, 7, "M", 9, "14"}}) {
        gHORMinDistance[horse] = one.from;
        gHORMaxDistance[horse] = one.to;
        gHORGrade[horse] = one.grade;
        gHORSex[horse] = one.sex;
        gHORHHCNo[horse] = one.pedigree;
        std::string kinds;
        // Each type that admits the horse adds its digit, so "125" means that types 1, 2 and 5
        // take it and the other seven refuse it.
        for (int kind = 0; kind <= 9; ++kind) {
            RecordF::gRaceEvents_Type[4] = kind;
            if (CheckHorseChamp(horse)) kinds += CStr(kind);
        }
        EXPECT_EQ(kinds, one.kinds);
    }
}

TEST_F(HorseChampionship, IsForHorsesBornWhileItRuns) {
    gHORTransferHorse[horse] = 1;
    EXPECT_FALSE(CheckHorseChamp(horse));
    gUserVIP = 2;
    EXPECT_TRUE(CheckHorseChamp(horse));
    gHORCoinChamp_Count[horse] = 5;
    EXPECT_FALSE(CheckHorseChamp(horse));
    gHORCoinChamp_Count[horse] = 0;
    // One second before the event begins is too early, just as one second after its end is too
    // late below.
    gHORBornDate[horse] = "2026/04/30 23:59:59";
    EXPECT_FALSE(CheckHorseChamp(horse));
    gHORBornDate[horse] = "2026/05/02 00:00:00";
    platform::setClock(StrToDate("2026/05/20 00:00:01"));
    EXPECT_FALSE(CheckHorseChamp(horse));
}

TEST(TrainingTimes, AreTenthsOfASecond) {
    // 705 tenths are 70.5 seconds, written 1:10.5, and the first figure is the difference, 70.5 -
    // 12.3 = 58.2. With either time at 0 nothing is written.
    EXPECT_EQ(DispTrainTime(123, 705), "58.2 12.3 1:10.5");
    EXPECT_EQ(DispTrainTime(0, 350) + DispTrainTime(50, 0), "");
    // Whole hours drop out: 36600 tenths are an hour and a minute, but read 1:00.0.
    for (const auto& [tenths, text] :
         {std::pair{-5, "0.0"}, {599, "59.9"}, {600, "1:00.0"}, {36000, "0.0"}, {36600, "1:00.0"}})
        EXPECT_EQ(TimeMSecToStr(tenths), text);
}
