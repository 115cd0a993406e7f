/*
 * Copies the selected level and its drawn runners from the global tables into RunV, where the race
 * engine finds them, and turns a ride into text and back. StartZuvaRaceRun() sets up the course
 * first, because that fixes the seed from which the runners' setup then draws. The text holds the
 * same seed together with the player's choices and actions, so loading it before the start leads
 * to the same race. The resetting functions clear this shared state between rides.
 */
#include "zuva/levels/level_race.h"

#include <algorithm>

#include "frame/random.h"
#include "race/engine/computer_entrants.h"
#include "race/engine/course.h"
#include "race/engine/race_times.h"
#include "world/race_kind.h"
#include "world/runners.h"
#include "world/top_bar.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/levels.h"

using namespace PubF;
using namespace RaceF;
using namespace ZuvaRaceF;

namespace {

// The list and its counters are cleared together, since counters left from an earlier ride would
// not fit an empty list.
void forgetActions() {
    RunV.gRacStoreAction.clear();
    RunV.gRacStoreAction_Count = RunV.gRacStoreAction_LastCount = 0;
    RunV.gRacStoreAction_Pointer = RunV.gRacStoreAction_AccCount = 0;
}

}  // namespace

namespace ZuvaRaceCardF {

void setUpLevelCourse() {
    // A seed that is already there is kept. It belongs to a ride that was loaded or is being
    // retried, and a new one would change the race. After forgetRide() it is empty, so a fresh one
    // is made.
    if (gRndServerSeed.empty()) gRndServerSeed = RndSeed();
    // gRndServerSeed is the copy that PutZuvaResult_RaceStr() writes down. gRndSeed is set back to
    // it at each start, so every run of the ride begins at the same point.
    gRndSeed = gRndServerSeed;

    const int level = ZuvaMainF::gSelectZuvaLevel;
    RunV.gRacWeather = gRaceWeather = gZRA_Weather[level];
    gRaceOfWeather = {};
    RunV.gRacINT = gZRA_INT[level];
    RunV.gRacType = RunV.gRacINT == 1;
    RunV.gRacClass = gZRA_Class[level];
    RunV.gRacDistance = gZRA_Distance[level];
    RunV.gRacLand = gZRA_Land[level];
    RunV.gRacDesc = gZRA_Desc[level];
    RunV.gRacYoutube = gZRA_Youtube[level];
    RunV.gRacCondition = gZRA_Condition[level];
    RunV.gRacUpdateDateTime = gZRA_UpdateDateTime[level];
    // A level has none of these, so values from an earlier race of another kind must not remain.
    RunV.gRacSeries = RunV.gRacFastRecord = RunV.gRacGroup = 0;
    // The times and the marks of the course are worked out from the values set above, so these
    // calls have to stay at the end.
    RunV.gRacStandTime = MainF::getRacStandTime(RunV.gRacClass, RunV.gRacDistance, RunV.gRacLand);
    RunV.gRacLastTime = RunF::getRacLastTime(RunV.gRacDistance, RunV.gRacWeather);
    RunF::PrepareDistance();
}

void setUpLevelRunners(bool goodStyles) {
    for (int h = 1; h <= gNoofRacingHorse; ++h) {
        // This comes before the copies, so that they replace whatever it sets in the same places.
        // Going through the horses in a fixed order also keeps the draws from the seed in the same
        // order on each run.
        RunF::getComputerHorse(h);
        RunV.gRacUserJockeyName[h] = RunV.gRacUserName[h] = gRAC_USR_Name[h] = gZRD_JockeyName[h];
        RunV.gRacUserID[h] = gRAC_USR_ID[h];
        RunV.gRacRunStandNo[h] = gRAC_DrawNo[h];
        RunV.gRacHORHR[h] = gRAC_HOR_HR[h];
        RunV.gRacHORHair[h] = gRAC_HOR_Hair[h];
        RunV.gRacHORPoint[h] = gRAC_HOR_Point[h];
        RunV.gRacHORRunningMethod[h] = gRAC_HOR_RunningMethod[h];
        RunV.gRacHORTopSpeed[h] = gRAC_HOR_TopSpeed[h];
        RunV.gRacHORRunningMethodPos[h] = gZRD_RunningMethodPos[h];
        // Without goodStyles the engine's old value is left alone, not emptied.
        if (goodStyles) RunV.gRacHORGoodRM[h] = gZRD_GoodRM[h];
        RunV.gRacHORMinSpeed[h] = gRAC_HOR_MinSpeed[h];
        RunV.gRacHORMaxSpeed[h] = gRAC_HOR_MaxSpeed[h];
        RunV.gRacHORGreen[h] = gRAC_HOR_Green[h];
        RunV.gRacHORDirt[h] = gRAC_HOR_Dirt[h];
        RunV.gRacHORRain[h] = gRAC_HOR_Rain[h];
        RunV.gRacHORComStarting[h] = gRAC_HOR_ComStarting[h];
        RunV.gRacHORStarting[h] = gRAC_HOR_Starting[h];
        RunV.gRacHORControl[h] = gRAC_HOR_Control[h];
        RunV.gRacHORTurnRound[h] = gRAC_HOR_TurnRound[h];
        // Sections count from 1, so slot 0 of the adjustments is not used.
        for (int section = 1; section <= 5; ++section) RunV.gRacHORRunningMethodAdj[section][h] = gZRD_Adj[section][h];
        RunV.gRacRunSelectTrack[h] = gZRD_Track[h];
    }
}

void StartZuvaRaceRun() {
    // This line can only switch replaying on. Reset_ZuvaRace() switches it off again.
    if (ZuvaMainF::gRaceReplayMode) RunV.gRacReplayMode = true;
    setUpLevelCourse();
    const int level = ZuvaMainF::gSelectZuvaLevel;
    RunV.gRacEasyMode = gZRA_EasyMode[level];
    RunV.gRacEasyModeResultNo = gZRA_EasyModeResultNo[level];
    RunV.gRacRaceHint = gZRA_RaceHint[level];
    // Hints 3 and 4 are the ones that also give the rider the easier controls.
    RunV.gRacEasyControlMode = RunV.gRacRaceHint == 3 || RunV.gRacRaceHint == 4;
    RunV.gRacControlPace = 4;
    RunV.gRacControlView = true;
    // From level 50 on, the rivals get their good running styles. Level 49 still runs without
    // them.
    setUpLevelRunners(level >= 50);
}

}  // namespace ZuvaRaceCardF

namespace ZuvaMainF {

// With seed S, one retry, style 2, a gate delay of 300 and the actions a and b, the text is
// S~1~2~300~1~a~b~. A ride without actions has -1 as its last number. The size is cast to int
// before 1 is taken off, so that an empty list gives -1 and not a huge unsigned value. An action
// must not contain the separator itself, or reading would split it in two.
std::string PutZuvaResult_RaceStr() {
    std::string text = gRndServerSeed + "~";
    for (const int number : {RunV.gRacRetryTime, RunV.gRacRetryRunningMethod, RunV.gRacRunGateDelate_Store,
                             static_cast<int>(RunV.gRacStoreAction.size()) - 1})
        text += CStr(number) + "~";
    for (const std::string& action : RunV.gRacStoreAction) text += action + "~";
    return text;
}

void GetZuvaResult_RaceStr(std::string_view lRaceStr) {
    constexpr int firstAction = 5;
    const Fields items = getData2(lRaceStr, "~");
    // The actions are appended below, so those of an earlier ride have to go first.
    forgetActions();
    gRndServerSeed = ArrayStr(items, 0);
    RunV.gRacRetryTime = ArrayInt(items, 1);
    RunV.gRacRetryRunningMethod = ArrayInt(items, 2);
    RunV.gRacRunGateDelate_Store = ArrayInt(items, 3);
    // The smaller of the promised and the actual number wins, so a text that was cut short cannot
    // lead past the end of the items. S~1~2~300~1~a has six items, and min(1, 6 - 1 - 5) = 0 reads
    // just the action a. With -1 the loop does not run.
    const int last = std::min<int>(ArrayInt(items, 4), std::ssize(items) - 1 - firstAction);
    for (int action = 0; action <= last; ++action) RunV.gRacStoreAction.push_back(items[firstAction + action]);
}

// Emptying gRndServerSeed is what makes the next setUpLevelCourse() draw a new seed. Call this
// before GetZuvaResult_RaceStr(), not after it, as it would wipe the ride just read.
void forgetRide() {
    gRndSeed.clear();
    gRndServerSeed.clear();
    ZuvaRaceResultF::Reset_ZuvaRace();
    RunV.gRacRetryTime = RunV.gRacRetryRunningMethod = 0;
}

}  // namespace ZuvaMainF

// A retry can use this on its own, because the seed stays and the same race comes up again. The
// gate delay returns to its starting value of 300, so a stored ride has to be read after this
// call.
void ZuvaRaceResultF::Reset_ZuvaRace() {
    RunV.gRacReplayMode = false;
    forgetActions();
    RunV.gRacRunGateDelate_Store = 300;
    RunV.gRacRunGateDelate_ToServer = 0;
}
