#include "level_ride.h"

#include <algorithm>
#include <random>
#include <utility>

#include "frame/random.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/neighbours.h"
#include "race/engine/race_clock.h"
#include "race/engine/replay.h"
#include "race/engine/runner_setup.h"
#include "race/engine/simulation.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_race.h"
#include "zuva/levels/level_update.h"
#include "zuva/levels/running_styles.h"

namespace practice {
namespace {

using namespace ZuvaRaceCardF;

// A live race or a request of the same process may be using the engine's global state. This keeps a copy of the state,
// and puts it back at the end.
struct Borrowed {
    RaceState race = RunV;
    RaceHooks hooks = std::exchange(gRaceHooks, {});
    std::string seed = PubF::gRndSeed, serverSeed = PubF::gRndServerSeed;
    int level = ZuvaMainF::gSelectZuvaLevel;

    Borrowed() { ZuvaMainF::forgetRide(); }
    ~Borrowed() {
        RunV = std::move(race);
        gRaceHooks = std::move(hooks);
        PubF::gRndSeed = seed;
        PubF::gRndServerSeed = serverSeed;
        ZuvaMainF::gSelectZuvaLevel = level;
    }
};

// Does all that the game does between the choice of the level and the open gate.
void lineUp(int level, int runner, bool replay) {
    if (ZuvaRaceF::gZRA_ZRD_No[1] == 0) ZuvaRaceF::getZuva_RaceList();
    ZuvaMainF::gSelectZuvaLevel = level;
    ZuvaRaceF::getZuva_RaceDetail(ZuvaRaceF::gZRA_ZRD_No[level]);
    ZuvaMainF::ZuvaRaceDetail_Update();
    RunV.gRacCondition = ZuvaRaceF::gZRA_Condition[level];
    Init_Mission();
    if (runner == 0) runner = nextRunnerToRide("");
    if (RunV.gRacRetryTime > 0) {
        ChangeRunningMethod(runner);
        RetryAddFlag(runner, RunV.gRacRetryTime);
    }
    StartZuvaRaceRun();
    RunV.gRacReplayMode = replay;
    RunV.gRacUserControlHorse = runner;
    RunV.gRacComputerControl[runner] = false;

    PubF::gRndSeed = PubF::gRndServerSeed;
    RunF::InitRunVariable();
    RunF::SetUpRunners();
    RunV.gRacMode = kRaceItself;
    RunV.gRacStatus = kRaceRunning;
}

void showFinishAgain() {
    RaceClock clock;
    MainF::ReadyReplay(clock);
    while (!clock.lRacingFinish) MainF::getReplayRunningValue(clock);
}

// Like the game, this measures the ride only after its finish has been shown again.
template <class Ride>
LevelRide run(Ride beforeTick) {
    RunV.gRacRunGateDelate_ToServer = PubF::Round((300 - RunV.gRacRunGateDelate_Store) / 300.0f * 100, 1);
    while (RunV.gRacStatus != kRaceFinished) {
        beforeTick();
        RunF::StoreReplayStr(RunV.gRacRunHor);
        MainF::StartCalRunning();
        MainF::EndTick();
    }
    showFinishAgain();
    const RideMeasures ride = measureRide();
    return {ride, ZuvaRaceF::gZRD_ResultNo[ride.runner], passesAll(ride), ZuvaMainF::PutZuvaResult_RaceStr()};
}

void press(char digit) {
    const int horse = RunV.gRacUserControlHorse;
    if (RunV.gRacEasyControlMode == 1 && (digit == '1' || digit == '4'))
        RunV.gRacControlPace += digit == '1' ? 1 : -1;
    else
        RunV.gRacUserAction[horse] += digit;
    RunV.gRacUserActionStore[horse] += digit;
}

// Decides once in every stride, which takes 8 ticks, and can press two buttons in that time.
class Jockey {
  public:
    Jockey(Rider rider, std::mt19937& dice) : careful(rider == Rider::careful), dice(dice) {
        RunV.gRacRunGateDelate[horse] = RunV.gRacRunGateDelate_Store = careful ? between(0, 24) : between(10, 90);
        ease = careful ? between(4, 9) : between(4, 20);
        if (!careful) return;
        orders = ordersOfMissions();
    }

    // The digit that is pressed before this tick, or 0.
    char ride() {
        const int half = RunV.gRacRunRemindCount[horse] / 4;  // the stride's first half is 1, its second half 0
        const bool begins = half != std::exchange(lastHalf, half);
        if (begins && half == 1 && !RunV.gRacRunFinish[horse]) planned = think();
        if (RunV.gRacRunHor[horse] >= RunV.gRacRunDistance[4] && planned < "5")
            planned.clear();  // from here on these buttons mean something else
        if (!begins || planned.empty()) return 0;
        const char digit = planned[0];
        planned.erase(0, 1);
        return digit;
    }

  private:
    int between(int least, int most) { return least + static_cast<int>(dice() % (most - least + 1)); }

    std::string think() {
        const float hor = RunV.gRacRunHor[horse];
        if (hor >= RunV.gRacRunDistance[4]) return whip();
        if (careful && hor >= RunV.gRacControlLFStart - 3000 && hor < RunV.gRacControlLFEnd - 1000 &&
            !RunF::CheckShatin1000())
            if (const std::string way = steer(); !way.empty()) return way;
        return keepPace(hor);
    }

    // By how many cm a stride the horse should run below the pace of its style. It starts fast, to get a good place,
    // and saves its strength on the last bend for the straight. But if a mission names a place to keep, that comes
    // first.
    int easeIn(int phase) const {
        const auto average = averagePlaceOnShow();
        const int usual = phase == 1 ? 3 : phase == 2 ? ease : 22;
        if (orders.place == 0 || !average) return usual;
        const float wanted = orders.place + std::clamp(2 * (orders.place - *average), -2.0f, 2.0f);
        return std::clamp(usual + static_cast<int>(6 * (wanted - RunF::SortHorseHOR(horse))), 0, 26);
    }

    std::string keepPace(float hor) {
        const auto& mark = RunV.gRacRunDistance;
        const int phase = hor <= mark[1] - 1000 ? 1 : hor <= mark[3] - 1000 ? 2 : 3;
        const int below = careful ? easeIn(phase) : ease;
        if (RunV.gRacEasyControlMode == 1) {
            const int pace = std::clamp((29 - below) / 4, 1, 10);
            return !careful || pace == RunV.gRacControlPace ? "" : pace > RunV.gRacControlPace ? "1" : "4";
        }
        const float missing = RunV.gRacHORRunningMethodPer[phase][horse] - below - RunV.gRacRunCurSpeed[horse];
        if (!careful && missing < 30 && between(1, 3) != 1) return "";  // a plain rider often misses a small difference
        const std::string& last = RunV.gRacUserActionPrev[horse];
        if (missing > 30) return last == "11" || last == "111" ? "1" : "11";
        if (missing > 14) return last.size() > 1 && last[0] == '1' ? "" : last == "1" ? "1" : "11";
        if (missing > 2) return last.ends_with('1') ? "" : "1";
        // After a hold just before the straight, the first stroke of the whip would cost far more power.
        if (missing >= -2 || last.ends_with('4') || (careful && hor > mark[4] - 4000)) return "";
        return missing < -20 ? "44" : "4";
    }

    std::string steer() const {
        const float lane = RunV.gRacRunVer[horse];
        if (orders.track == 1) return lane > 40 ? "3" : "";
        if (orders.track == 2) return lane < 900 ? "2" : "";
        return RunF::CheckFrontHorse(horse, 500, 0).room < 500 ? "2" : "";
    }

    std::string whip() {  // every other stride, as the rhythm bar shows it
        const bool due = ++strides % 2 == 1;
        const bool strikes =
            careful ? due || RunV.gRacRunHor[horse] > RunV.gRacLastDistance[1] + 5000 : due && between(1, 10) != 1;
        return !strikes ? "" : orders.track == 2 ? "5" : "6";
    }

    const int horse = RunV.gRacUserControlHorse;
    const bool careful;
    std::mt19937& dice;
    int ease = 0, strides = 0, lastHalf = 0;
    Orders orders;
    std::string planned;
};

}  // namespace

LevelRide rideLevel(const RideOrder& order) {
    const Borrowed borrowed;
    std::mt19937 dice(order.seed * 128 + order.level);
    while (PubF::gRndServerSeed.size() < 100) PubF::gRndServerSeed += static_cast<char>('0' + dice() % 10);
    RunV.gRacRetryTime = order.retries;
    RunV.gRacRetryRunningMethod = order.style;
    lineUp(order.level, order.runner, false);
    Jockey jockey(order.rider, dice);
    return run([&] {
        if (const char digit = jockey.ride()) press(digit);
    });
}

Orders ordersOfMissions() {
    float from = 0, to = 99;  // the averages that the missions' rows allow
    if (!gMission[kPacing].empty()) from = pacingPlaces().low, to = pacingPlaces().high;
    if (const auto dash = dashPlaces(ZuvaRaceF::gZRD_RunningMethodPos[RunV.gRacUserControlHorse]);
        dash && !gMission[kFinalDash].empty())
        from = std::max<float>(from, dash->low), to = std::min(to, dash->high + 1.0f);
    return {.place = from > 0 ? (from + to) / 2 : 0, .track = PubF::ValInt(gMission[kTrack])};
}

std::optional<LevelRide> passingRide(int level, unsigned seed) {
    constexpr unsigned tries = 64;
    for (unsigned attempt = 0; attempt < tries; ++attempt)
        if (LevelRide ride = rideLevel({.level = level, .seed = seed * tries + attempt}); ride.passed) return ride;
    return {};
}

LevelRide replayRide(int level, int runner, const std::string& replay) {
    const Borrowed borrowed;
    ZuvaMainF::GetZuvaResult_RaceStr(replay);
    lineUp(level, runner, true);
    return run([] {});
}

}  // namespace practice
