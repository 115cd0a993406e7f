/*
 * Turns the time of each frame into whole ticks and carries the race through its stages.
 * CalHorsePos is the entry: a replay text goes its own way, while any other race moves by its
 * status from the gate to the bell, the run and the finish. A running race takes its ticks from
 * the simulation or from queues of server tokens. Frame time not yet used stays in RaceClock,
 * while positions and status live in RunV.
 */
#include "race/engine/race_clock.h"

#include <algorithm>

#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/physics.h"
#include "race/engine/replay.h"
#include "race/engine/simulation.h"
#include "race/engine/tokens.h"
#include "race/engine/whole.h"

namespace MainF {
namespace {

constexpr float kTick = 45;
constexpr int kField = RaceF::gNoofRacingHorse;

bool ridesHere() {
    return !isOnlineRace() && RunV.gRacControlView && !RunV.gRacReplayMode;
}

void watchLink() {
    const bool allReceived = gOnlineDataSendCompleted && !ridesOnline();
    if (!isOnlineRace() || allReceived || gConfirmOnlineDisconnect) return;
    if (RunV.gRacStatus < kRaceAtGate || RunV.gRacStatus > kRaceRunning) return;
    // At the gate, and for a viewer, 20 s may pass; for a rider under way, 10 s. The flag set
    // below stops the count, so linkLost is not called again while it stands.
    const float limit = RunV.gRacStatus == kRaceAtGate || !ridesOnline() ? 20000 : 10000;
    gOnlineRecDataCount += RunV.gTimeElapsed;
    if (gOnlineRecDataCount < limit) return;
    gOnlineRecDataCount = 0;
    gConfirmOnlineDisconnect = true;
    gRaceHooks.linkLost();
}

void releaseField(RaceClock& clock) {
    gRaceHooks.releaseField();
    RunV.gRacStatus = kRaceGateOpens;
    clock.lGateDelateOK = true;
}

// The race server counts down; between its messages the rider's device counts on, but never to the start by itself.
void countDownOnline(RaceClock& clock) {
    const int number = RunV.gRacCountDown;
    float& time = clock.lGateDelateCount;
    if (number == 0) return releaseField(clock);
    if (number < 1 || number > 4) return;
    // Number 3 owns the time from 1000 to 2000 ms. A step ends exactly where the next one begins,
    // so entering a number meets the test below and rings the bell.
    const float begin = (4 - number) * 1000, end = begin + 1000;
    if (time <= begin) {  // the server's clock may be ahead of this one
        time = begin;
        gRaceHooks.ding();
    }
    // The time jumps past the begin of this last second, so the bell does not ring again while the
    // release waits for the server's 0.
    if (number == 1) {
        time = end;
        return;
    }
    time += RunV.gTimeElapsed;
    if (time >= end) {
        time = end;
        RunV.gRacCountDown = number - 1;
    }
}

void countDownHere(RaceClock& clock) {
    if (openLesson() != Lesson::none) return;
    clock.lGateDelateCount += RunV.gTimeElapsed;
    int& number = RunV.gRacCountDown;
    // From 5 the number falls at 6000 ms and then once a second, to the release at 10000; one
    // frame lowers it by 1 at most.
    if (number < 1 || number > 5 || clock.lGateDelateCount < (11 - number) * 1000) return;
    if (--number > 0)
        gRaceHooks.ding();
    else
        releaseField(clock);
}

void waitAtGate(RaceClock& clock) {
    if (ridesOnline()) return countDownOnline(clock);
    if (ridesHere()) return countDownHere(clock);
    clock.lGateDelateCount += RunV.gTimeElapsed;
    // Holds the link timer at 0, so that a viewer's 20 s only start once the gate is released.
    if (isOnlineRace()) gOnlineRecDataCount = 0;
    if (clock.lGateDelateCount < (isOnlineRace() ? 12500.0f : 3000.0f)) return;
    if (!isOnlineRace()) RunV.gRacCountDown = 0;
    releaseField(clock);
}

void springGate(RaceClock& clock) {
    // The lesson on speed control opens at this stage, so the stalls stay shut until it is done.
    if (openLesson() != Lesson::none) return;
    clock.lRunCountDownFlag += RunV.gTimeElapsed;
    if (clock.lRunCountDownFlag < 500) return;
    clock.lGateDelateOK = true;
    gRaceHooks.openGate();
    RunV.gRacStatus = kRaceRunning;
}

// While few of the server's positions are waiting, a rider's ticks become longer, and while many are, shorter.
float onlinePeriod(const RaceClock& clock) {
    if (!ridesOnline()) return 47;
    if (riddenHor() == 0) return kTick;
    const auto waiting = RunV.gRacRunStrCount;
    // With 2 ticks waiting the period is 63 ms, with 8 to 16 it is 45, and with 20 it is 33. After
    // a sync the elapsed time itself is the period, so a tick is due at once when 10 ms have
    // passed.
    float period = kTick;
    if (RunV.gRacRunServerSyn)
        period = std::min(clock.lRunInterval, kTick);
    else if (waiting <= 7)
        period = kTick + (24 - 3 * waiting);
    else if (waiting >= 17)
        period = kTick - (3 * waiting - 48);
    return std::max(period, 10.0f);
}

// Every tick runs in the frame in which it is due, and a long frame runs several. So a race takes the same time on
// every device, and never falls behind its server.
template <class Tick>
void runDueTicks(RaceClock& clock, Tick tick) {
    const bool online = RunV.gRacMode == kRaceItself && isOnlineRace();
    clock.lTicks = 0;
    clock.lRunInterval += RunV.gTimeElapsed;
    // Tested before every tick, since a tick can end the race or open a lesson. A frame of 100 ms
    // at 45 runs two ticks and keeps 10 ms for the next.
    while (RunV.gRacStatus == kRaceRunning && openLesson() == Lesson::none) {
        clock.lRunIntervalFlag = online ? onlinePeriod(clock) : kTick;
        if (clock.lRunInterval < clock.lRunIntervalFlag) return;
        clock.lRunInterval -= clock.lRunIntervalFlag;
        clock.lTicks += 1;
        tick();
    }
}

void runTick(bool record) {
    // Stored before the move, so the replay text also holds the positions from which the first
    // tick starts.
    if (record) RunF::StoreReplayStr(RunV.gRacRunHor);
    StartCalRunning();
    EndTick();
}

void runHere(RaceClock& clock) {
    const float straight = RunV.gRacRunDistance[4];
    // Both shortcuts run their ticks inside one frame and test before each one whether to go on.
    // Those up to the home straight are not recorded.
    if (clock.lLast400 && leaderHor() < straight) {
        while (!clock.lConfirmQuit && leaderHor() < straight && RunV.gRacStatus != kRaceFinished) runTick(false);
        return;
    }
    if (clock.lFinishRace) {
        while (!clock.lConfirmQuit && RunV.gRacStatus != kRaceFinished) runTick(true);
        return;
    }
    if (clock.lConfirmQuit || openLesson() != Lesson::none) return;
    runDueTicks(clock, [&] { runTick(true); });
}

void followSideways(int horse) {
    std::string& text = RunV.gRacRunVerStr[horse];
    if (!text.empty()) followToken(text, RunV.gRacRunVer[horse], RunV.gRacRunVerLastFlag[horse]);
}

void followAsRider() {
    const int ridden = RunV.gRacUserControlHorse;
    RunV.gRacRunServerSyn = false;
    if (RunV.gRacRunHorStr[ridden].empty()) {  // no new positions: all runners keep their pace for a while
        // Once the ridden runner is past the start, this guess lasts 101 ticks at most, about 4.5
        // s.
        if (RunV.gRacRunDelayCount > 100) return;
        for (int i = 1; i <= kField; ++i) RunV.gRacRunHor[i] += RunV.gRacRunHorLastFlag[i];
        if (RunV.gRacRunHor[ridden] > 0) {
            RunV.gRacRunDelayCount += 1;
            RunV.gRacRunAccDelayCount += 1;
        }
        return;
    }
    RunV.gRacRunDelayCount = 0;
    for (int i = 1; i <= kField; ++i) {
        // The server's position is kept apart from the shown one, which may have run ahead on a
        // guess. At 980 reported and 1000 shown, the runner stands still until the reports catch
        // up.
        float& reported = RunV.gRacRunHorRec[i];
        // Asked before this tick's token is read, so the tick that reaches the post still counts.
        if (reported < RunF::post()) RunF::CalRacTime(i);
        followToken(RunV.gRacRunHorStr[i], reported, RunV.gRacRunHorLastFlag[i]);
        if (reported >= RunV.gRacRunHor[i])
            RunV.gRacRunHor[i] = reported;
        else if (i == ridden && !RunV.gRacRunHorStr[i].empty())
            RunV.gRacRunServerSyn = true;  // shown too far ahead: it waits while the ticks catch up
        followSideways(i);
    }
    RunV.gRacRunStrCount = std::max<std::int64_t>(RunV.gRacRunStrCount - 1, 0);
    // The replay gets the reported positions, not the guessed ones.
    RunF::StoreReplayStr(RunV.gRacRunHorRec);
}

void takeOtherValues(int horse) {
    if (std::string& text = RunV.gRacRunCurSpeedStr[horse]; !text.empty())
        RunV.gRacRunCurSpeed[horse] = trackNumber(takeToken(text));
    if (std::string& text = RunV.gRacRunImageNoStr[horse]; !text.empty())
        RunV.gRacRunImageNo[horse] = whole(trackNumber(takeToken(text)));
    if (std::string& text = RunV.gRacRunOtherStr[horse]; !text.empty()) ReadBumpsAndBonus(horse, takeToken(text));
}

void followAsViewer(RaceClock& clock) {
    for (int i = 1; i <= kField; ++i) {
        RunF::CalRacTime(i);
        followToken(RunV.gRacRunHorStr[i], RunV.gRacRunHor[i], RunV.gRacRunHorLastFlag[i]);
        followSideways(i);
        if (clock.lViewerOtherCount == 1) takeOtherValues(i);
    }
    clock.lViewerOtherCount = clock.lViewerOtherCount >= RaceState::gRacRunCount ? 1 : clock.lViewerOtherCount + 1;
    RunV.gRacRunTheFastestHorseNo = RunF::FindTheFastestHorseNo();
    RunF::StoreReplayStr(RunV.gRacRunHor);
    // Runner 1 stands for the field: its empty queue means that the positions are used up, here
    // and in viewerWaits.
    if (gOnlineDataSendCompleted && RunV.gRacRunHorStr[1].empty()) RunV.gRacStatus = kRaceFinished;
}

// A viewer's race and its clock wait while positions are late, because a tick without them would read as a pace of 0.
// Before the field moves, some positions are collected, so that the race seldom has to stop on the way.
bool viewerWaits() {
    const std::size_t inHand = leaderHor() > 0 ? 1 : 16;
    return !ridesOnline() && !gOnlineDataSendCompleted && RunV.gRacRunHorStr[1].size() < inHand;
}

void runOnline(RaceClock& clock) {
    runDueTicks(clock, [&] {
        // A waiting tick is still taken off the frame time, so no backlog runs off at once when
        // positions arrive.
        if (viewerWaits()) return;
        if (ridesOnline())
            followAsRider();
        else
            followAsViewer(clock);
        EndTick();
    });
}

void replay(RaceClock& clock) {
    runDueTicks(clock, [&] {
        getReplayRunningValue(clock);
        // leaderHor and fieldIsRacing rely on this order, so the sort has to follow the new
        // positions.
        RunF::SortHorse();
    });
}

}  // namespace

float leaderHor() {
    return RunV.gRacRunHor[RunV.gRacRunSortHor[1]];
}

float riddenHor() {
    // With nobody ridden this reads slot 0, which belongs to no runner.
    return RunV.gRacRunHor[RunV.gRacUserControlHorse];
}

bool fieldIsRacing() {
    return RunV.gRacStatus == kRaceRunning && RunV.gRacRunHor[RunV.gRacRunSortHor[kField]] < RunF::post();
}

bool ridesOnline() {
    return isOnlineRace() && RunV.gRacUserControlHorse != 0;
}

Lesson openLesson() {
    if (!ZuvaMainF::gZuvaSinglePlayMode || ZuvaMainF::gSelectZuvaLevel != 1 || !ridesHere()) return Lesson::none;
    if (RunV.gRacStatus == kRaceAtGate)
        return slowGateMarkers() && !gStartingLearningFinish ? Lesson::starting : Lesson::none;
    if (RunV.gRacStatus == kRaceGateOpens) return gSpeedControlLearningFinish ? Lesson::none : Lesson::speedControl;
    return riddenHor() >= RunV.gRacRunDistance[4] && !gWhipLearningFinish ? Lesson::whip : Lesson::none;
}

bool slowGateMarkers() {
    return RunV.gRacRaceHint == 2 || RunV.gRacRaceHint == 4;
}

void ReadBumpsAndBonus(int horse, const std::string& digits) {
    // The text "203" gives 2 to the left, 0 to the right and a bonus of 3.
    RunV.gRacRunCamLeftBoom[horse] = PubF::ValInt(PubF::Left(digits, 1));
    RunV.gRacRunCamRightBoom[horse] = PubF::ValInt(PubF::Mid(digits, 2, 1));
    RunV.gRacRunWind[horse] = PubF::ValInt(PubF::Right(digits, 1));
}

void CalHorsePos(RaceClock& clock) {
    if (RunV.gRacMode == kReplayText) return replay(clock);
    watchLink();
    switch (RunV.gRacStatus) {
        case kRaceAtGate:
            return waitAtGate(clock);
        case kRaceGateOpens:
            return springGate(clock);
        case kRaceRunning:
            RunV.gGateOpen = true;
            return isOnlineRace() ? runOnline(clock) : runHere(clock);
        case kRaceFinished:
            gRaceHooks.raceOver();
            // The server ends a rider's race. What has not been shown by then still belongs to the replay.
            while (ridesOnline() && !RunV.gRacRunHorStr[RunV.gRacUserControlHorse].empty()) {
                followAsRider();
                EndTick();
            }
            // This comes last, because the loop above still stores positions for the replay.
            return ReadyReplay(clock);
        default:
            return;
    }
}

}  // namespace MainF
