/*
 * Feeds hand-written corrections, retries, ride texts and mission lists to the racing code and
 * checks what comes out. A correction travels from its text through the update into the runners'
 * arrays, and StartZuvaRaceRun then carries these into RunV. All of this is global state that
 * outlives a test, so the tests load a level or set the globals they depend on before they check
 * anything.
 */
#include "zuva/levels/level_race.h"

#include <gtest/gtest.h>

#include "frame/random.h"
#include "world/runners.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/missions.h"
#include "zuva/levels/running_styles.h"

namespace {

using namespace PubF;
using namespace RaceF;
using namespace ZuvaMainF;
using namespace ZuvaRaceCardF;
using namespace ZuvaRaceF;

// The tables are read first, which drops the corrections of an earlier load, and the runners must
// be in place before the update writes over them.
void load(int level, const std::string& update = "~") {
    getZuva_RaceList();
    gSelectZuvaLevel = level;
    gZRA_UpdateStr[level] = update;
    getZuva_RaceDetail(gZRA_ZRD_No[level]);
    ZuvaRaceDetail_Update();
}

std::string runner(int slot, int least = 700, int most = 950, const char* top = "303590") {
    return fieldList(slot, 21, 97, 83, 72, least, most, top, "250406299", "~3~4~", "23", 1, 2, 3, -1, -2, -3, -4, -5,
                     2);
}

TEST(LevelRace, StartsTheSameEachTimeWithTheHelpOfItsLevel) {
    load(49);
    StartZuvaRaceRun();
    const RaceState first = RunV;
    EXPECT_EQ(gRndServerSeed.size(), 100u);
    EXPECT_EQ(RunV.gRacHORGoodRM[3], "");
    EXPECT_EQ(RunV.gRacEasyControlMode, 0);
    EXPECT_EQ(RunV.gRacUserName[3], gZRD_JockeyName[3]);
    StartZuvaRaceRun();
    EXPECT_TRUE(RunV == first);

    // Level 50 hands the runner's gZRD_GoodRM to the race, while level 49 above leaves it blank.
    load(50);
    StartZuvaRaceRun();
    EXPECT_EQ(RunV.gRacHORGoodRM[3], gZRD_GoodRM[3]);
    load(4);
    StartZuvaRaceRun();
    EXPECT_EQ(RunV.gRacEasyControlMode, 1);
}

TEST(LevelUpdate, CorrectsTheLevelAndItsRunnersUpToAnInvalidSlot) {
    const std::string level = fieldList("Y", 5, 3, 2, "A7~", "video", "2020/01/02 03:04");
    for (const int wrong : {0, 13}) {
        // The number after the second flag counts the runners that follow. It is far too large
        // here, so the reading must end at slot 0 or 13, and runner 3 behind it keeps its rain
        // value of 2.
        load(7, level + fieldList("Y", 2000000000) + runner(2) + runner(wrong) + runner(3));
        EXPECT_EQ(fieldList(gZRA_EasyMode[7], gZRA_EasyModeResultNo[7], gZRA_RaceHint[7], gZRA_Condition[7]),
                  fieldList(5, 3, 2, "A7~"));
        StartZuvaRaceRun();
        EXPECT_EQ(
            fieldList(RunV.gRacHORComStarting[2], RunV.gRacHORTurnRound[2], RunV.gRacHORRain[2],
                      RunV.gRacHORRunningMethodAdj[5][2], RunV.gRacRunSelectTrack[2], gRAC_HOR_Default_Control[2]),
            fieldList(21, 72, 3, -5, 2, 83));
        EXPECT_EQ(gRAC_HOR_Rain[3], 2);
    }
    // The first "N" leaves out the level's own fields, so the hint stays at the table's 3.
    load(7, fieldList("N", "Y", 1) + runner(12));
    EXPECT_EQ(gRAC_HOR_Rain[12], 3);
    EXPECT_EQ(gZRA_RaceHint[7], 3);
    load(7, level + fieldList("N", 1) + runner(12));
    EXPECT_EQ(gRAC_HOR_Rain[12], 2);
}

TEST(LevelUpdate, MeasuresTheSpreadOfTheField) {
    std::string equals = fieldList("N", "Y", 14);
    for (int slot = 1; slot <= 12; ++slot) equals += runner(slot);
    load(1, equals);
    EXPECT_EQ(gRacAddSpeedFlag, 1);
    // Slots 4 and 5 come twice and the later record counts. The two highest speeds, 730 and 980,
    // belong to different runners.
    load(1, equals + runner(4, 730, 979) + runner(5, 729, 980));
    EXPECT_EQ(gRacAddSpeedFlag, 5);
    EXPECT_EQ(gRacMaxMinSpeed, 730);
}

// Every try is reckoned from the default values, not from the try before. Three tries would lift
// the least speed from 738 to 741, but the best of the field is 740, so the point left over raises
// the top speed from 970 to 971.
TEST(Retry, ChangesTheRunningStyleAndImprovesTheHorseWithEachTry) {
    load(1, fieldList("N", "Y", 2) + runner(1, 738, 970) + runner(2, 740, 990));
    const auto retry = [](int style, int count) {
        RunV.gRacRetryRunningMethod = style;
        ChangeRunningMethod(1);
        RetryAddFlag(1, count);
        return gRAC_HOR_TopSpeed[1] + gZRD_RunningMethodPos[1] + CStr(gRAC_HOR_MinSpeed[1]) + " " +
               CStr(gRAC_HOR_MaxSpeed[1]) + " " + CStr(gRAC_HOR_Starting[1]) + " " + CStr(gRAC_HOR_TurnRound[1]);
    };
    EXPECT_EQ(retry(4, 0), "303790~8~9~10~738 970 97 72");
    EXPECT_EQ(retry(4, 2), "303796~8~9~10~11~740 970 100 82");
    EXPECT_EQ(retry(5, 3), "303799~8~9~10~11~740 971 100 87");
    EXPECT_EQ(retry(1, 4), "303500~1~2~3~4~740 972 100 92");
    EXPECT_EQ(retry(2, 1), "303593~3~4~5~739 970 100 77");
    EXPECT_EQ(retry(2, 2000000000), "303600~3~4~5~6~740 990 100 100");
    EXPECT_EQ(getRunningMethodPosToNo("250406299", "~1~"), 5);
    EXPECT_EQ(getNoToRunningMethodPos("9", 1), "");
}

TEST(RideText, IsWrittenAsItWasRead) {
    const std::string seed(100, '7');
    // The number before the actions is the index of the last one: 1 announces two actions, -1
    // none.
    for (const char* rest : {"~0~0~42~1~371~1204~", "~2~3~0~-1~"}) {
        GetZuvaResult_RaceStr(seed + rest);
        EXPECT_EQ(PutZuvaResult_RaceStr(), seed + rest);
    }
    GetZuvaResult_RaceStr("1~0~0~9~2000000000~11~");
    EXPECT_EQ(RunV.gRacStoreAction.size(), 1u);
    GetZuvaResult_RaceStr("1~0~0~9~0~11~24~");
    EXPECT_EQ(RunV.gRacStoreAction.size(), 1u);
    GetZuvaResult_RaceStr("5~");
    EXPECT_EQ(PutZuvaResult_RaceStr(), "5~0~0~0~-1~");
}

TEST(Missions, AreJudgedOneByOne) {
    const RideMeasures ride{
        .runner = 3, .won = true, .gate = 80, .place = 4, .track = 1, .dash = 1, .time = 95500, .margin = 570};
    // A dot means that the text holds no usable mission of that letter, which is not the same as a
    // failed one.
    const auto stamps = [](const char* missions, const RideMeasures& ride) {
        RunV.gRacCondition = missions;
        Init_Mission();
        std::string text;
        for (int mission = 1; mission <= kMissions; ++mission) {
            const auto passed = passes(Mission(mission), ride);
            text += !passed ? '.' : *passed ? 'P' : 'F';
        }
        return text;
    };
    const char* all = "A3,7~B80+~C2-4~D1~E1~F95500~G1.5+~";
    EXPECT_EQ(stamps(all, ride), "PPPPPPP");
    EXPECT_TRUE(passesAll(ride));
    EXPECT_EQ(stamps(all, {5, true, 79.9f, 4.1f, 2, 0, 95501, 569}), "FFFFFFF");
    EXPECT_EQ(stamps(all, {3, false, 100, 2, 1, 2, 1, 9999}), "FPPPPPF");
    EXPECT_EQ(stamps("F95500~", {3, false, 100, 12, 1, 0, -12, 0}), ".....F.") << "it never came in";
    EXPECT_EQ(stamps("A0~B80+", ride), "P......");
    // Without a sign, B and C set an upper limit, so 80 passes B99 and place 4 passes C5.
    EXPECT_EQ(stamps("B99~C5~G1.5-~x~~D~", ride), ".PP...P");
    EXPECT_EQ(stamps("B99+~B79-~G1~", ride), ".F.....");
    EXPECT_EQ(stamps("A1,2,3,4,5,6,7,8,9,10,11,12,1~", ride), ".......");
    EXPECT_EQ(marginOfLengths("2"), 859);
    EXPECT_EQ(marginOfLengths("4"), 0);
}

TEST(Missions, ChooseTheRunnerToRide) {
    // Runners 13 and -1 do not exist, so 9 and 7 are offered in the order of the mission. Once
    // both are ticked off, the best placed runner without a tick follows: 4 is first but ticked,
    // then 5 and 6 share second place and 5 is taken. With every tick set it is 4 again.
    gZRD_ResultNo = {0, 5, 4, 3, 1, 2, 2, 7, 8, 9, 10, 11, 12};
    RunV.gRacCondition = "A13,-1,9,7~";
    Init_Mission();
    EXPECT_EQ(nextRunnerToRide(""), 9);
    EXPECT_EQ(nextRunnerToRide("000000001000"), 7);
    EXPECT_EQ(nextRunnerToRide("000100101000"), 5);
    EXPECT_EQ(nextRunnerToRide("111111111111"), 4);
}

}  // namespace
