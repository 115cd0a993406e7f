// The race that is being run, watched or replayed: one object that can be copied, compared and reset.
//
// Positions are cm from the start (Hor) and from the inside rail (Ver), speeds are cm in 8 ticks, times are ms of race
// time. "Left" always means outwards, away from the rail, and "Right" inwards. Runners have the numbers 1 to 12.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "frame/table.h"
#include "race/engine/course_constants.h"
#include "race/engine/land.h"

namespace RaceF {
inline constexpr int gNoofRacingHorse = 12;
}

template <class Value>
using Runners = Slots<Value, RaceF::gNoofRacingHorse + 1>;

template <class Value, int size>
bool operator==(const Slots<Value, size>& one, const Slots<Value, size>& other) {
    return std::equal(one.begin(), one.end(), other.begin());
}

enum RaceMode { kNoRace, kRaceItself, kReplayText };  // where the positions come from
enum RaceStatus { kRaceIdle = 0, kRaceAtGate = 6, kRaceGateOpens = 7, kRaceRunning = 8, kRaceFinished = 9 };

struct RaceState : CourseConstants {
    // ---- The race: set before its scene opens

    float gRacDistance = 0;  // metres; the post stands at gRacDistance * 100
    int gRacLand = 0;        // a Land
    int gRacWeather = 0;     // 1 to 6, dry to wet
    int gRacClass = 0, gRacType = 0, gRacINT = 0, gRacGroup = 0, gRacSeries = 0, gRacFastRecord = 0;
    std::int64_t gRacStandTime = 0;
    std::int64_t gRacLastTime = 0;  // the race's time limit once three runners are home; until then, twice as long
    int gRacRaceHint = 0;           // help for the rider, 0 to 4
    int gRacEasyControlMode = 0;    // 1: push and hold choose a pace that the runner keeps
    int gRacControlPace = 4;        // that pace, 1 to 10
    int gRacEasyMode = 0;           // percent of power that the rivals lose, if the ridden runner's historic place
    int gRacEasyModeResultNo = 0;   //   was this one or better
    int gRacUserControlHorse = 0;   // the runner that the player rides, 0 when watching
    bool gRacControlView = false;   // the rider's view
    bool gRacReplayMode = false;    // the race is run again from its seed and the recorded actions
    int gRacRetryTime = 0, gRacRetryRunningMethod = 0;
    std::string gRacDesc, gRacYoutube, gRacCondition, gRacUpdateDateTime;

    // ---- The runners: set before the scene opens

    Runners<bool> gRacComputerControl;
    Runners<std::int64_t> gRacUserID;  // 0 for a computer horse
    Runners<std::string> gRacUserFBID, gRacUserName, gRacUserJockeyName;
    Runners<int> gRacUserGateRndNo;              // the race server's number, sent back with every action
    Runners<std::array<int, 12>> gRacUserSilks;  // the jacket's style and three colours, then sleeves and cap
    Runners<int> gRacRunStandNo;                 // stall

    Runners<std::int64_t> gRacHORID, gRacHORFatherID, gRacHORMotherID;
    Runners<std::string> gRacHORName, gRacHORSex, gRacHORFather, gRacHORMother, gRacHORResultList, gRacHORGoodRaceNo;
    Runners<int> gRacHORHR, gRacHORHair, gRacHORGrade, gRacHORClass, gRacHORStatus;
    Runners<int> gRacHORAllowTrain, gRacHORBAllowTrain;
    Runners<std::string> gRacHORZuvaReduceFlag;

    Runners<int> gRacHORPoint, gRacHORWT;          // rating, weight carried
    Runners<std::string> gRacHORRunningMethod;     // style digit, then the pace of four phases in percent: "170405599"
    Runners<std::string> gRacHORTopSpeed;          // two digits of extra speed, four of top power: "303500"
    Runners<std::string> gRacHORRunningMethodPos;  // the places it aims for: "~3~4~5~"
    Runners<float> gRacHORDistance;                // the horse has the stamina for this distance
    Runners<std::string> gRacHORGoodGreenDistance, gRacHORGoodDirtDistance;  // "110216": land and distance / 100
    Runners<std::string> gRacHORGoodRM;                                      // good running styles
    Runners<int> gRacHORGreen, gRacHORDirt, gRacHORRain;                     // aptitudes, 0 to 3
    Runners<int> gRacHORHA, gRacHORHB, gRacHORHC, gRacHORHD;                 // equipment
    Runners<int> gRacHORMinSpeed, gRacHORMaxSpeed, gRacHORStarting, gRacHORControl, gRacHORTurnRound;
    Runners<int> gRacHORComStarting;  // a computer rider's start skill
    Runners<int> gRacHORAge, gRacHORNoofRace, gRacHORG1, gRacHORFirst;
    Runners<std::string> gRacHORPeriod;
    Runners<int> gRacHORWeight, gRacHORBWeight1, gRacHORBWeight2;  // body weight, and its best range
    Runners<int> gRacHORTopPower, gRacHORBTopPower, gRacHORBoomLR;
    Slots<Runners<float>, 6> gRacHORRunningMethodAdj;  // [1 to 5]: pace adjustment by section of the race
    Runners<int> gRacRunSelectTrack;                   // into the straight: 1 inside, 2 outside

    // ---- Marks of the course, for this distance

    Slots<float, 11> gRacFirstDistance, gRacLastDistance;  // [k]: k * 100 m after the start, and before the post
    Slots<float, 5> gRacRunDistance;    // [1] 200 m, [2] 400 m, [3] 800 m to go or the last bend, [4] the home straight
    Slots<float, 5> gRacRoundDistance;  // start and end of the earlier bend, start and end of the last one
    float gRacControlLFStart = 0, gRacControlLFEnd = 0;        // where a rider may steer
    Slots<float, 15> gRunHVPartDistance;                       // Happy Valley: where each straight and bend begins,
    Slots<float, 9> gRunHVAfterPartDistance;                   //   and those after the post
    Slots<float, 100> gRunHVUDPartDistance, gRunHVUDPartPosY;  // height profile before the post
    Slots<float, 49> gRunHVUDAfterPartDistance, gRunHVUDAfterPartPosY;  //   and after it; PosY is in metres

    // ---- The race as it runs

    int gRacMode = kNoRace;
    int gRacStatus = kRaceIdle;
    int gRacCountDown = 5;
    bool gGateOpen = false;
    float gTimeElapsed = 0;            // ms of this frame
    std::int64_t gRacTotalTime = 0;    // the race clock
    std::int64_t gRacRunUserTime = 0;  // the ridden runner's clock
    int gRacRunTheFastestHorseNo = 0;
    Runners<int> gRacRunSortHor;  // [1] is the leader
    int gRacRunInOutSide = 0;     // the ridden runner's lane into the straight: 1 inside, 2 outside

    Runners<float> gRacRunHor, gRacRunVer, gRacRunActualHor;  // nothing reads ActualHor
    Runners<float> gRacRunCurSpeed, gRacRunCurPower, gRacRunCurTopPower, gRacRunTopPower, gRacHORMaxPower;
    Runners<int> gRacRunCurMaxSpeed, gRacRunTopAddSpeed;
    Runners<int> gRacRunImageNo;     // what horse and jockey are seen doing
    Runners<int> gRacRunGateDelate;  // 8 less with every tick; the runner leaves the stall below 1
    int gRacRunGateDelate_Store = 300;
    float gRacRunGateDelate_ToServer = 0;

    Runners<int> gRacHORRunningMethodType;                // running style, 1 front runner to 4 closer
    Slots<Runners<float>, 5> gRacHORRunningMethodPer;     // [1 to 4]: the style's speed in each phase
    Slots<Runners<float>, 4> gRacHORRunningMethodCurPer;  // [1 to 3]: the speed that a computer rider now aims for
    Slots<Runners<int>, 5> gRacHORRunningMethodP;         // [1 to 4]: the places that the style aims for

    Runners<int> gRacRunRemindCount;  // ticks to the next decision
    Runners<float> gRacRunRemindSpeed, gRacRunRemindSpeedMod;
    Runners<int> gRacRunRemindSpeedFlag;
    Runners<float> gRacRunRemindLeft, gRacRunRemindLeftFlag, gRacRunRemindLeftMod, gRacRunRemindLeftNext;
    Runners<float> gRacRunRemindRight, gRacRunRemindRightFlag, gRacRunRemindRightMod, gRacRunRemindRightNext;
    Runners<bool> gRacRunRemindLeftUserControl, gRacRunRemindRightUserControl;
    // Whip strokes (each counts 4 when the runner is spent), and the speed that the last one gave.
    Runners<int> gRacRunNoofClick, gRacRunClickFlag;
    Runners<int> gRacRunCamLeftBoom, gRacRunCamRightBoom;  // frames for which a bump tilts the horse
    Runners<int> gRacRunNoofLeftBoom, gRacRunNoofRightBoom;
    Runners<int> gRacRunWind;  // bonus of the home straight
    Runners<int> gRacRunFindGoodPosFirst400;
    Runners<float> gRacHORTooFastTime, gRacHORTooSlowTime;

    // Rider's digits: 1 push, 4 hold, 2 left, 3 right, 5 and 6 whip
    Runners<std::string> gRacUserAction;       // for the next decision
    Runners<std::string> gRacUserActionPrev;   // applied at the last one
    Runners<std::string> gRacUserActionClick;  // the last three applied
    Runners<std::string> gRacUserLastClick;    // whip rhythm of the last 300 m
    Runners<std::string> gRacUserActionStore;  // pressed since the last tick, still to be recorded
    std::string gRacUserActionSend;            // sent to the race server and not yet confirmed

    Runners<std::int64_t> gRacRunAccPosFlag, gRacRunAccPos;
    Runners<float> gRacRunAvgPos;
    Runners<float> gRacRunAccSpeedFlag1, gRacRunAccSpeed1, gRacRunAvgSpeed1;
    Runners<float> gRacRunAccSpeedFlag2, gRacRunAccSpeed2, gRacRunAvgSpeed2;
    Runners<std::int64_t> gRacRunAvgSpeedReduce;

    // ---- The result

    int gRacTempResult = 0;  // places filled
    Runners<bool> gRacRunFinish;
    Runners<int> gRacRunResult;         // [place]: runner
    Runners<std::int64_t> gRacRunTime;  // [runner]
    Runners<std::int64_t> gRacRunWinDistance;
    Slots<std::int64_t, 7> gRacTime;  // [section 1 to 6]: the leader's time
    Slots<std::string, 7> gRacTimeStr;
    Slots<Runners<std::int64_t>, 7> gRacRunSectionTime;  // [section][runner]
    Slots<std::string, 7> gRacRunTimeStr;                // the ridden runner's, as text
    Runners<float> gRacRunTempHor;                       // position before this tick
    Runners<int> gRacRunTempResult;                      // who crossed the line in this tick
    Runners<std::int64_t> gRacRunTempDiffTime, gRacRunTempActTime;

    // ---- The race server's positions: one token for each tick. Speed, image and "other" have one for every 8 ticks.

    Runners<std::string> gRacRunHorStr, gRacRunVerStr, gRacRunCurSpeedStr, gRacRunImageNoStr, gRacRunOtherStr;
    std::int64_t gRacRunStrCount = 0;  // ticks that wait in them
    Runners<float> gRacRunHorRec, gRacRunHorLastFlag, gRacRunVerLastFlag;
    int gRacRunDelayCount = 0;
    std::int64_t gRacRunAccDelayCount = 0;
    bool gRacRunServerSyn = true;

    // ---- Replay text and recorded actions

    std::string gRacReplayStr, gRacReplayTempStr;
    bool gRacReplayStart = false;
    int gRacReplaySpeedCount = 0;
    Runners<float> gRacReplayLastHor, gRacReplayLastVer, gRacReplayLastCurSpeed;
    Runners<float> gRacReplayLastStoreHor, gRacReplayLastStoreVer, gRacReplayLastStoreImageNo,
        gRacReplayLastStoreCurSpeed;
    std::vector<std::string> gRacStoreAction;  // ticks since the entry before, then the digit: "141"
    std::int64_t gRacStoreAction_Pointer = 0, gRacStoreAction_AccCount = 0;
    std::int64_t gRacStoreAction_Count = 0, gRacStoreAction_LastCount = 0;

    // ---- Animation, kept here so that a replay can start it afresh

    Runners<int> gRacRunHorseActionNo, gRacRunJockeyActionNo, gRacRunHorseLastActionNo, gRacRunJockeyLastActionNo;
    Runners<int> gRacRunActionStatus;
    Runners<bool> gRacRunActionLast400, gRacRunActionEnd, gRacRunActionStarting;
    Runners<float> gRacRunStartingInterval, gRacRunRandomInterval;
    Runners<int> gRacRunActionFinishNo;  // how the winner is celebrated, 9991 to 9996

    bool operator==(const RaceState&) const = default;
};

inline RaceState RunV;
