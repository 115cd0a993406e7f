#include "running.h"

#include <algorithm>
#include <utility>

#include "frame/random.h"
#include "race/engine/computer_race.h"
#include "race/engine/computer_rider.h"
#include "race/engine/hooks.h"
#include "race/engine/replay.h"
#include "race/engine/runner_setup.h"
#include "race/engine/simulation.h"

namespace practice {
namespace {

// Every item has five levels, but the engine knows only three items of each kind, by their numbers. They are levels 1,
// 3 and 5. Levels 2 and 4 are the item below, and a part of what the next one would add. The engine raises no skill
// above 100, so for a perfectly trained horse a better saddle or better blinkers would be worth nothing. That is why
// they also add a little power.
void putOnTack(int h, const Horse& horse) {
    const auto item = [](int level, int numbersEach) { return (level + 1) / 2 * numbersEach; };
    const auto halfStep = [](int level, int worth) { return level % 2 == 0 ? worth : 0; };
    RunV.gRacHORHA[h] = item(horse.saddle, 1);
    RunV.gRacHORHB[h] = item(horse.rein, 10);
    RunV.gRacHORHC[h] = item(horse.blinkers, 10);
    RunV.gRacHORHD[h] = item(horse.horseshoe, 1);
    for (int* skill : {&RunV.gRacHORStarting[h], &RunV.gRacHORTurnRound[h]})
        *skill += halfStep(horse.saddle, 3) + halfStep(horse.blinkers, 3);
    RunV.gRacHORControl[h] += halfStep(horse.blinkers, 3);
    const int spared = 10 * (horse.saddle - 1 + horse.blinkers - 1);
    RunV.gRacHORTopSpeed[h] = PubF::CStr(PubF::ValInt(horse.topSpeed) + halfStep(horse.rein, 10) + spared);
    RunV.gRacHORMaxSpeed[h] += halfStep(horse.horseshoe, 1);
}

// A horse's speeds are those for its best distance. If the race is longer, the horse cannot keep them up: this much is
// taken off.
int tooFast(const Horse& horse) {
    const int here = bestDistanceFor(static_cast<int>(RunV.gRacDistance));
    return std::max(RunF::getMinMaxSpeedPower(horse.distance).MaxSpeed - RunF::getMinMaxSpeedPower(here).MaxSpeed, 0);
}

void enter(const Runner& runner) {
    const int h = runner.number;
    const Horse& horse = runner.horse;
    RunV.gRacUserID[h] = runner.owner;
    RunV.gRacRunStandNo[h] = runner.stall;
    RunV.gRacHORWT[h] = runner.carried;
    RunV.gRacHORPoint[h] = horse.rating;
    RunV.gRacHORRunningMethod[h] = horse.style;
    RunV.gRacHORRunningMethodPos[h] = horse.places;
    RunV.gRacHORMinSpeed[h] = horse.minSpeed - tooFast(horse);
    RunV.gRacHORMaxSpeed[h] = horse.maxSpeed - tooFast(horse);
    RunV.gRacHORDistance[h] = static_cast<float>(horse.distance);
    RunV.gRacHORGoodGreenDistance[h] = horse.goodTurf;
    RunV.gRacHORGoodDirtDistance[h] = horse.goodDirt;
    RunV.gRacHORGoodRM[h] = horse.goodStyles;
    RunV.gRacHORGreen[h] = horse.turf;
    RunV.gRacHORDirt[h] = horse.dirt;
    RunV.gRacHORRain[h] = horse.rain;
    RunV.gRacHORStarting[h] = horse.starting;
    RunV.gRacHORControl[h] = horse.control;
    RunV.gRacHORTurnRound[h] = horse.cornering;
    putOnTack(h, horse);
    RunV.gRacHORAge[h] = horse.periodFood ? 0 : horse.age;   // a horse that has eaten ginseng does not age
    RunV.gRacHORNoofRace[h] = std::max(horse.races - 1, 0);  // the engine adds one race itself
    RunV.gRacHORPeriod[h] = horse.period;
    RunV.gRacHORWeight[h] = horse.weight;
    RunV.gRacHORBWeight1[h] = horse.bestWeightFrom;
    RunV.gRacHORBWeight2[h] = horse.bestWeightTo;
}

}  // namespace

int Result::place(int runner) const {
    const auto found = std::find(order.begin() + 1, order.end(), runner);
    return found == order.end() ? 0 : static_cast<int>(found - order.begin());
}

Running::Running(const Start& start) {
    inEngine([&] {
        SetUpComputerRace({.land = start.course,
                           .distance = start.distance,
                           .raceClass = start.raceClass,
                           .weather = start.weather,
                           .seed = start.seed,
                           .enter = [&](int h) { enter(start.runners.at(static_cast<std::size_t>(h - 1))); }});
    });
}

void Running::inEngine(const std::function<void()>& work) {
    RaceHooks noScene;
    const auto trade = [&] {
        std::swap(RunV, state);
        std::swap(PubF::gRndSeed, seed);
        std::swap(gRaceHooks, noScene);
    };
    trade();
    work();
    trade();
}

void Running::oneTick() {
    // The engine can keep the chosen pace of only one rider, so it gets each rider's pace in turn.
    for (int h = 1; h <= RaceF::gNoofRacingHorse; ++h) {
        const bool decides = RunV.gRacRunRemindCount[h] == 0 && RunV.gRacRunGateDelate[h] < 1;
        if (paces[h] == 0 || !decides || RunV.gRacComputerControl[h] || !RunV.gRacUserAction[h].empty()) continue;
        RunV.gRacControlPace = paces[h];
        RunF::EasyControlMode(h);
    }
    RunF::StoreReplayStr(RunV.gRacRunHor);
    MainF::StartCalRunning();
    MainF::EndTick();
    ++ticks;
}

void Running::tick() {
    inEngine([this] { oneTick(); });
}

Result Running::finish() {
    inEngine([this] {
        while (RunV.gRacStatus != kRaceFinished) oneTick();
    });
    Result result{.totalTime = static_cast<int>(state.gRacTotalTime), .ticks = ticks, .replay = state.gRacReplayStr};
    for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) {
        const auto at = static_cast<std::size_t>(i);
        result.order[at] = state.gRacRunResult[i];
        result.times[at] = static_cast<int>(state.gRacRunTime[i]);
        result.margins[at] = static_cast<int>(state.gRacRunWinDistance[i]);
        if (at < result.sections.size()) result.sections[at] = static_cast<int>(state.gRacTime[i]);
    }
    return result;
}

}  // namespace practice
