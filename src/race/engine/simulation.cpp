/*
 * Runs a race tick by tick and works out its result. StartCalRunning first checks whether the race
 * is over, then moves the runners one by one; a runner that reaches the post has its exact time
 * worked back by crossLine and joins a list. After the last runner has moved, placeArrivals turns
 * that list into places, times and margins. Meanwhile watchRun adds up speeds and positions in the
 * middle sections, and rateRun makes a loss of speed out of the sums. All state is in RunV, so the
 * order of the steps within a tick matters.
 */
#include "race/engine/simulation.h"

#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/movement.h"
#include "race/engine/physics.h"
#include "race/engine/replay.h"
#include "race/engine/whole.h"

namespace MainF {
namespace {

constexpr int kField = RaceF::gNoofRacingHorse;
constexpr int kTick = RaceState::gRacTimeFlag;

// gRacRunResult holds the runner in each place, while times and margins are kept by runner. If
// runner 7 came second, timeOfPlace(2) is gRacRunTime[7].
std::int64_t& timeOfPlace(int place) {
    return RunV.gRacRunTime[RunV.gRacRunResult[place]];
}
std::int64_t& marginOfPlace(int place) {
    return RunV.gRacRunWinDistance[RunV.gRacRunResult[place]];
}

bool anyTimeAbove(std::int64_t limit) {
    for (int horse = 1; horse <= kField; ++horse)
        if (RunV.gRacRunTime[horse] > limit) return true;
    return false;
}

// Runners that are still on the course when the time is up get the places that are left, in the order of their numbers,
// and no time.
void placeTheRest() {
    // A placed runner whose time is below that of the place before gets one unit more than that:
    // 500, 498 becomes 500, 501. Equal times are left to separateDeadHeats.
    for (int place = 1; place < kField; ++place)
        if (RunV.gRacRunResult[place] != 0 && RunV.gRacRunResult[place + 1] != 0 &&
            timeOfPlace(place) > timeOfPlace(place + 1))
            timeOfPlace(place + 1) = timeOfPlace(place) + 1;

    int place = 1;
    while (place <= kField && RunV.gRacRunResult[place] != 0) ++place;
    for (int horse = 1; horse <= kField; ++horse) {
        if (RunV.gRacRunFinish[horse]) continue;
        RunV.gRacRunResult[place] = horse;
        // A time below zero stands for none, and separateDeadHeats skips it. A runner put in place
        // 5 gets -5, and the one in place 4 gets a margin of 9999.
        RunV.gRacRunTime[horse] = -place;
        RunV.gRacRunFinish[horse] = true;
        if (place > 1) marginOfPlace(place - 1) = 9999;
        ++place;
    }
}

// The first six places never share a time.
void separateDeadHeats() {
    const auto separate = [](int place) {
        timeOfPlace(place + 1) = timeOfPlace(place) + 1;
        marginOfPlace(place) = 1;
    };
    for (int place = 1; place <= 5; ++place) {
        if (timeOfPlace(place) != timeOfPlace(place + 1) || timeOfPlace(place) <= 0) continue;
        separate(place);
        // Moving one runner back can make it level with the next, so the shift runs on until a
        // later time is met: 100, 100, 100, 101 becomes 100, 101, 102, 103.
        for (int next = place + 1; next < kField; ++next) {
            if (timeOfPlace(next + 1) <= 0 || timeOfPlace(next) < timeOfPlace(next + 1)) break;
            separate(next);
        }
    }
}

void closeRace(bool outOfTime) {
    // This comes first, because it fills the empty places that separateDeadHeats then looks up.
    if (outOfTime) placeTheRest();
    separateDeadHeats();
    RunV.gRacStatus = kRaceFinished;
}

// Pace in the middle of the race, measured against the style's: 0 to 100, 100 when nothing was measured.
int paceScore(float count, float sum, float pace, float& average) {
    average = 0;
    if (count <= 0) return 100;
    average = sum / count;
    // With a pace of 60, an average of 30 or less scores 0, 55 scores 50, and 80 or more scores
    // 100.
    return std::clamp(whole((average - (pace - 30)) * 2), 0, 100);
}

// Percentages of the two pace scores that count towards the loss of speed; a distance that is not
// listed uses neither score.
struct PaceWeights {
    int first, second;
};
PaceWeights paceWeights() {
    switch (whole(RunV.gRacDistance)) {
        case 1000:
            return {0, 80};
        case 1200:
            return {35, 45};
        case 1400:
        case 1600:
        case 1650:
        case 1800:
        case 2000:
            return {40, 40};
        case 2200:
            return {45, 35};
        case 2400:
            return {40, 30};
        default:
            return {0, 0};
    }
}

// Works out how much best speed a runner loses in the home straight, because it ran the middle sections too fast or too
// near the front.
void rateRun(int horse) {
    float& place = RunV.gRacRunAvgPos[horse];
    if (place == 0 && RunV.gRacRunAccPosFlag[horse] >= 1)
        place = RunV.gRacRunAccPos[horse] / RunV.gRacRunAccPosFlag[horse];
    // An average other than 0 shows that the runner has been rated, so later ticks leave the
    // result alone.
    if (RunV.gRacRunAvgSpeed1[horse] != 0) return;

    const auto& pace = RunV.gRacHORRunningMethodPer;
    const int first = paceScore(RunV.gRacRunAccSpeedFlag1[horse], RunV.gRacRunAccSpeed1[horse], pace[2][horse],
                                RunV.gRacRunAvgSpeed1[horse]);
    const int second = paceScore(RunV.gRacRunAccSpeedFlag2[horse], RunV.gRacRunAccSpeed2[horse], pace[3][horse],
                                 RunV.gRacRunAvgSpeed2[horse]);
    const PaceWeights weight = paceWeights();
    const int average = whole(place);
    // At 1600, scores of 80 and 60 and an average position of 3 give 32 + 24 + 13 - 3 = 66. If the
    // style aims at position 5 first, the runner was two places too far forward, which adds 8 + 4
    // and makes 78.
    std::int64_t reduce = first * weight.first / 100 + second * weight.second / 100 + 13 - average;

    const auto aim = [horse](int phase) { return RunV.gRacHORRunningMethodP[phase][horse]; };
    if (average < aim(1))
        reduce += 8 + (aim(1) - average) * 2;
    else if (average == aim(1))
        reduce += 6;
    else if (average == aim(2))
        reduce += 4;
    else if (average == aim(3))
        reduce += 2;
    else if (aim(3) == 0)
        reduce += 4;
    else if (aim(4) == 0)
        reduce += 2;
    RunV.gRacRunAvgSpeedReduce[horse] = reduce;
}

void watchRun(int horse) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[horse], speed = RunV.gRacRunCurSpeed[horse];
    if (hor >= mark[1] && hor < mark[4]) {
        RunV.gRacRunAccPosFlag[horse] += 1;
        RunV.gRacRunAccPos[horse] += RunF::SortHorseHOR(horse);
    }
    // Positions have 100 units to the metre, so this is 50 m at each end. The first range is
    // tested first, so speeds in the overlap go to the first sum only.
    const float wider = RunF::CheckShatin1000() ? 5000 : 0;
    if (hor >= mark[1] - wider && hor <= mark[3] + wider) {
        RunV.gRacRunAccSpeedFlag1[horse] += 1;
        RunV.gRacRunAccSpeed1[horse] += speed;
    } else if (hor >= mark[3] && hor <= mark[4]) {
        RunV.gRacRunAccSpeedFlag2[horse] += 1;
        RunV.gRacRunAccSpeed2[horse] += speed;
    }
    if (hor >= mark[4] && hor < mark[4] + 5000) rateRun(horse);
}

void crossLine(int horse) {
    RunV.gRacUserAction[horse].clear();
    RunV.gRacUserActionPrev[horse].clear();
    const float over = RunV.gRacRunHor[horse] - RunF::post();
    const float step = RunV.gRacRunHor[horse] - RunV.gRacRunTempHor[horse];
    // The share of the tick that was left after the post. A step of 200 that ends 50 beyond it
    // gives a quarter of kTick, which is taken off the time that already includes the whole tick.
    const int after = step > 0 ? wholeBelow(over / step * kTick) : 0;
    RunV.gRacRunTempDiffTime[horse] = after;
    RunV.gRacRunTempActTime[horse] = RunV.gRacRunTime[horse] - after;
}

// How far behind the next runner was when this one crossed the line; -1 when nobody is left to measure.
float marginAtLine(int winner) {
    const float after = RunV.gRacRunTempDiffTime[winner];
    float margin = -1;
    for (int other = 1; other <= kField; ++other) {
        if (other == winner || RunV.gRacRunFinish[other]) continue;
        const float hor = RunV.gRacRunHor[other], step = hor - RunV.gRacRunTempHor[other];
        // Takes the other runner back to where it was at that moment. If a quarter of the tick was
        // left, a runner that moved 160 and now stands 30 short of the post was 70 short then.
        const float gap = RunF::post() - (hor - wholeBelow(step * after / kTick));
        if (gap <= 0)
            margin = 1;
        else if (margin < 0 || gap < margin)
            margin = gap;
    }
    return margin;
}

// Gives places to the runners that crossed the line in this tick, in the order of their exact times.
void placeArrivals(int arrivals) {
    auto& list = RunV.gRacRunTempResult;
    const auto& time = RunV.gRacRunTempActTime;
    // Each round takes the earliest time left in the list and empties its entry. On equal times
    // the lower number goes first, because the list was filled in that order, and its margin is 0.
    for (int left = arrivals; left > 0; --left) {
        int first = 0;
        bool deadHeat = false;
        for (int i = 1; i <= arrivals; ++i) {
            if (list[i] == 0) continue;
            if (first == 0 || time[list[i]] < time[list[first]]) {
                first = i;
                deadHeat = false;
            } else if (time[list[i]] == time[list[first]]) {
                deadHeat = true;
            }
        }
        const int horse = list[first];
        list[first] = 0;
        const float margin = deadHeat ? 0 : marginAtLine(horse);
        RunV.gRacRunResult[++RunV.gRacTempResult] = horse;
        RunV.gRacRunTime[horse] = time[horse];
        RunV.gRacRunFinish[horse] = true;
        // A margin of -1 means that no unfinished runner is left, so the stored distance stays as
        // it was.
        if (margin >= 0) RunV.gRacRunWinDistance[horse] = whole(margin);
    }
}

void handleDigits() {
    if (RunV.gRacReplayMode) {
        getStoreAction();
    } else if (std::string& pressed = RunV.gRacUserActionStore[RunV.gRacUserControlHorse]; !pressed.empty()) {
        PushStoreAction();
        pressed.clear();
    }
    RunV.gRacStoreAction_Count += 1;
}

}  // namespace

void StartCalRunning() {
    // This is 0 until every place is taken. After that the race goes on until the last runner is
    // 30 m beyond the race distance.
    const int last = RunV.gRacRunResult[kField];
    if (last != 0 && RunV.gRacRunHor[last] > (RunV.gRacDistance + 30) * 100) return closeRace(false);
    // A field that cannot move would run for ever, so twice the limit ends any race.
    if ((RunV.gRacRunResult[3] != 0 && anyTimeAbove(RunV.gRacLastTime)) || anyTimeAbove(2 * RunV.gRacLastTime))
        return closeRace(true);

    RunV.gRacRunTheFastestHorseNo = RunF::FindTheFastestHorseNo();
    handleDigits();
    gRaceHooks.hideGate();

    int arrivals = 0;
    for (int horse = 1; horse <= kField; ++horse) {  // lower numbers have already moved when a runner looks around
        int& delay = RunV.gRacRunGateDelate[horse];
        const bool standing = delay >= 1;
        if (standing) {
            // A runner held at the gate does not move, but its time runs on below, so a slow start
            // costs it time.
            delay -= RaceState::gRacRunCount;
        } else {
            // crossLine and marginAtLine take the length of this tick's step from this position,
            // so it must be stored before the move.
            RunV.gRacRunTempHor[horse] = RunV.gRacRunHor[horse];
            getHorsePosition(horse);
        }
        if (!RunV.gRacRunFinish[horse]) {
            RunF::CalRacTime(horse);
            RunV.gRacRunTime[horse] += kTick;
            if (!standing && RunV.gRacRunHor[horse] >= RunF::post()) {
                crossLine(horse);
                RunV.gRacRunTempResult[++arrivals] = horse;
            }
        }
        watchRun(horse);
    }
    // Margins compare positions within one tick, so places are given only when the whole field has
    // moved.
    placeArrivals(arrivals);
}

void EndTick() {
    RunF::CalRacTime(0);
    RunF::SortHorse();
}

// Counts the runners with more ability: 90, 80, 80, 70 rank as 1, 2, 2, 4.
int SortHorseChance(int horse) {
    const auto ability = [](int h) { return RunV.gRacHORMaxSpeed[h] + RunV.gRacHORTopPower[h] / 10; };
    int rank = 1;
    for (int other = 1; other <= kField; ++other) rank += ability(other) > ability(horse);
    return rank;
}

}  // namespace MainF
