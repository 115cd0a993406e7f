/*
 * Keeps each runner's account in RunV: speed is paid for from top power, what is left of that sets
 * the speed cap in the home straight, and a whip stroke may lift the speed above this cap. Nothing
 * here moves a runner sideways; bends and strokes only add to pending sums of drift.
 */
#include "race/engine/physics.h"

#include "race/engine/course.h"
#include "race/engine/neighbours.h"
#include "race/engine/race_times.h"
#include "race/engine/whole.h"

namespace RunF {
namespace {

float slowest(int horse) {
    return RunV.gRacHORMinSpeed[horse] + RunV.gRacHORStarting[horse] - 200;
}

// A negative amount refills the reserve, but one that has reached 0 returns early and so stays
// empty.
void drain(float& reserve, float amount) {
    if (reserve <= 0) return;
    reserve -= amount;
    if (reserve < 0) reserve = 0;
}

float target(int phase, int horse) {
    return RunV.gRacHORRunningMethodPer[phase][horse];
}

// In the home straight a runner's best speed falls with its reserve.
void reduceSpeedCap(int horse) {
    const int least = RunV.gRacHORMinSpeed[horse], most = RunV.gRacHORMaxSpeed[horse];
    int cap = most - static_cast<int>(RunV.gRacRunAvgSpeedReduce[horse]) + getLandDifferent(horse);
    const float reserve = RunV.gRacRunCurTopPower[horse];
    // With 16000 left and speeds from 400 to 500, the cap loses 16000 * 100 / 32000 = 50. The
    // floor, 100 under the minimum, limits what the other deductions can add to that.
    if (reserve < 32000) {
        cap -= wholeBelow((32000 - reserve) * (most - least) / 32000);
        cap = std::max(cap, least - 100);
    }
    RunV.gRacRunCurMaxSpeed[horse] = cap;
}

int whipDrift(int horse, int strength) {
    const int control = RunV.gRacHORControl[horse];
    // Control up to 50 gives 11 cm, 51 to 60 gives 9, and so on down to 1 above 90. The integer
    // division makes these steps of ten.
    const int drift = control < 0 || control > 100 ? 0 : control <= 50 ? 11 : 11 - 2 * ((control - 41) / 10);
    return drift + (strength == 1 ? 0 : strength == 2 ? 1 : 2);
}

// A horse that was ridden in the places of its style answers the whip best.
int whipSpeed(int horse) {
    const float place = RunV.gRacRunAvgPos[horse];
    const auto aim = [horse](int phase) { return RunV.gRacHORRunningMethodP[phase][horse]; };
    const int base = whole(RunV.gRacRunTopAddSpeed[horse] - (12 - place));
    int speed = base;
    // An aimed place matches only when the average is exactly whole, and the first match wins.
    // Ahead of the first aimed place, each place costs 2: with aim 3, place 1 and base 9 the
    // result is 9 + 15 - 4 = 20.
    if (place > 0) {
        if (place < aim(1))
            speed = whole(base + 15 - 2 * (aim(1) - place));
        else if (place == aim(1))
            speed += 18;
        else if (place == aim(2))
            speed += 20;
        else if (place == aim(3))
            speed += 22;
        else if (place == aim(4))
            speed += 24;
        else
            speed += aim(3) == 0 ? 20 : 22;
    }
    return std::max(speed, 5);
}

}  // namespace

void AddSpeed(int horse, float add, float cap) {
    if (RunV.gRacRunFinish[horse]) return;
    float& speed = RunV.gRacRunCurSpeed[horse];
    if (speed < cap) speed += add;
    if (speed > cap) speed = cap;
}

void ReduceSpeed(int horse, float reduce) {
    if (RunV.gRacRunFinish[horse]) return;
    float& speed = RunV.gRacRunCurSpeed[horse];
    if (speed > slowest(horse)) speed -= reduce;
    if (speed < slowest(horse)) speed = slowest(horse);
}

void ReduceTopPower(int horse, int power) {
    drain(RunV.gRacRunCurTopPower[horse], power);
}

void ReduceCurPower(int horse, float power) {
    drain(RunV.gRacRunCurPower[horse], power);
}

void ReducePowerDependSpeed(int horse) {
    const auto& mark = RunV.gRacRunDistance;
    const float hor = RunV.gRacRunHor[horse];
    if (hor < 0) return;
    const int speed =
        std::min(whole(RunV.gRacRunCurSpeed[horse]), RunV.gRacHORMaxSpeed[horse] + RunV.gRacRunTopAddSpeed[horse]);
    if (hor <= mark[1]) {
        if (speed > target(1, horse)) ReduceTopPower(horse, whole(speed - target(1, horse)) * 10);
    } else if (hor <= mark[4]) {
        const int phase = hor <= mark[3] ? 2 : 3;
        const float pace = target(phase, horse);
        if (phase == 2) {
            if (speed > pace) ReduceTopPower(horse, whole(speed - pace) * 10);
        } else if (speed > pace) {
            ReduceTopPower(horse, whole(speed - pace) * 20);
        } else if (speed > pace - 10) {
            ReduceTopPower(horse, whole(speed - (pace - 10)) * 10);
        } else if (speed > pace - 20) {
            ReduceTopPower(horse, whole(speed - (pace - 20)) * 5);
        }
        // The first 50 m of a phase are left out, so a runner that is still changing its pace
        // there is not counted as too fast or too slow.
        if (hor > mark[phase == 2 ? 1 : 3] + 5000) {
            if (speed > pace + 15) RunV.gRacHORTooFastTime[horse] += 1;
            if (speed < pace - 30) RunV.gRacHORTooSlowTime[horse] += 1;
        }
    } else {
        const float free = target(2, horse) - 50;
        // A cap far below that speed gives power back.
        if (speed >= free) ReduceTopPower(horse, 3 * whole(std::min(speed, RunV.gRacRunCurMaxSpeed[horse]) - free));
        // This comes last, so that the new cap follows from the reserve after the charge; the
        // charge itself used the cap of the call before.
        reduceSpeedCap(horse);
    }
}

int getLandDifferent(int horse) {
    struct Strip {
        int width, slower;
    };
    constexpr std::array<Strip, 7> turf{{{}, {}, {}, {100, 2}, {200, 4}, {400, 8}, {800, 16}}};
    constexpr std::array<Strip, 7> dirt{{{}, {}, {}, {}, {}, {400, 16}, {400, 16}}};
    if (RunV.gRacLand < kShaTinTurf || RunV.gRacLand > kShaTinDirt || RunV.gRacWeather < 3 || RunV.gRacWeather > 6 ||
        CheckShatin1000())
        return 0;
    const Strip strip = (RunV.gRacLand == kShaTinDirt ? dirt : turf)[RunV.gRacWeather];
    // Each 50 cm closer to the rail costs 1 more, up to the strip's limit: on turf in weather 5, a
    // runner 120 cm out is 280 cm inside the strip and gets -6.
    const float inside = strip.width - RunV.gRacRunVer[horse];
    if (strip.width == 0 || inside < 0) return 0;
    return -std::min(wholeBelow(inside / 50) + 1, strip.slower);
}

// Besides giving its result this adds to the pending outward drift, so a second call in the same
// tick would count that twice.
float ReduceSpeedRound(int horse, float speed) {
    const auto& round = RunV.gRacRoundDistance;
    const float hor = RunV.gRacRunHor[horse];
    const int bend = CheckisRound(hor);
    if (bend == 0) return std::max(speed, 20.0f);

    float& drift = RunV.gRacRunRemindLeft[horse];
    if (RunV.gRacRunCurSpeed[horse] >= target(4, horse) - (100 - RunV.gRacHORTurnRound[horse])) drift += 20;
    if (hor >= round[4] - 10000 && hor <= round[4]) drift += 10;

    float factor = -0.5f, length = 0;
    if (RunV.gRacLand == kHappyValley) {
        length = RaceState::gRunHVRound[bend].Radius;
        factor = bend <= 3 ? -0.3f : bend <= 5 ? -0.2f : -0.5f;
    } else {
        const bool turf = RunV.gRacLand == kShaTinTurf;
        length = turf ? RaceState::gRunGrassHalfRoundLenght : RaceState::gRunDirtHalfRoundLenght;
        if (hor >= round[1] && hor <= round[1] + 10000 && RunV.gRacDistance >= (turf ? 2000.0f : 1650.0f))
            factor = -0.3f;
        else if (hor >= RunV.gRacControlLFStart && hor <= RunV.gRacControlLFEnd - 5000)
            factor = -0.4f;
        else if (hor >= RunV.gRacControlLFEnd - 5000 && hor <= RunV.gRacControlLFEnd)
            factor = -0.3f;
    }
    // The way round is longer further out, so less of the speed counts as progress: length 50000,
    // 1000 cm out and factor -0.5 leave about 97 percent of it.
    return std::max((length + RunV.gRacRunVer[horse] * factor * RaceState::gPI) * speed / length, 20.0f);
}

void BallOut(int horse) {
    const int bend = CheckisRound(RunV.gRacRunHor[horse]);
    if (bend == 0 || CheckLeftHorse(horse, 5).room != 5) return;
    const int weakness = 100 - RunV.gRacHORTurnRound[horse];
    const bool lastTurn = RunV.gRacLand == kHappyValley && bend == 6;
    const int base = lastTurn ? wholeBelow(weakness / 10.0f) : weakness / 10;
    const float over = RunV.gRacRunCurSpeed[horse] - target(3, horse);
    // Here -1 means no drift at all, while 0 still adds the base. A turn value of 70 and 25 over
    // the pace give 3 + 5 = 8, or 3 + 15 = 18 in the last turn of Happy Valley.
    int swing = 0;
    if (lastTurn)
        swing = over > 30 ? 20 : over > 20 ? 15 : over > 10 ? 10 : over > -5 ? 5 : -1;
    else
        swing = over > 40 ? 15 : over > 30 ? 10 : over > 20 ? 5 : over > 10 ? 0 : -1;
    if (swing >= 0) RunV.gRacRunRemindLeft[horse] += base + swing;
}

int HorseClick_AddSpeed(int horse, int side, int strength, bool estimateOnly) {
    const int drift = whipDrift(horse, strength);
    const bool spent = RunV.gRacRunCurTopPower[horse] <= 0 || RunV.gRacRunCurPower[horse] <= 0;
    const int speed = spent ? 1 : whipSpeed(horse);
    if (!estimateOnly) RunV.gRacRunNoofClick[horse] += spent ? 4 : 1;
    if (drift == 0) return speed;
    if (!estimateOnly) (side == 1 ? RunV.gRacRunRemindLeftNext : RunV.gRacRunRemindRightNext)[horse] += drift;
    const Room room = side == 1 ? CheckLeftHorse(horse, drift) : CheckRightHorse(horse, drift);
    // Blocked on the side it drifts to, a runner gets three quarters, rounded down: 21 becomes 15,
    // and the 1 of a spent runner becomes 0.
    return room.room < drift ? 3 * speed / 4 : speed;
}

void HorseClick(int horse, int side, int strength) {
    const int speed = HorseClick_AddSpeed(horse, side, strength, false);
    RunV.gRacRunClickFlag[horse] = speed;
    const int cap = RunV.gRacRunCurMaxSpeed[horse];
    // The cap rises by the stroke itself, so a runner at its cap still gains; with a cap of 480
    // and a stroke of 22, the limit is 502.
    AddSpeed(horse, speed, cap + speed);

    // The bonus is given once, in the home straight, to a runner that the computer does not ride,
    // and only if cap and stroke together reach its maximum speed.
    if (RunV.gRacRunHor[horse] < RunV.gRacRunDistance[4] || RunV.gRacComputerControl[horse] ||
        RunV.gRacRunWind[horse] != 0 || cap + speed < RunV.gRacHORMaxSpeed[horse])
        return;
    const float place = RunV.gRacRunAvgPos[horse];
    if (place == RunV.gRacHORRunningMethodP[3][horse])
        RunV.gRacRunWind[horse] = 2;
    else if (place == RunV.gRacHORRunningMethodP[4][horse])
        RunV.gRacRunWind[horse] = cap == RunV.gRacHORMaxSpeed[horse] ? 4 : 3;
}

void CalRacTime(int horse) {
    constexpr int tick = RaceState::gRacTimeFlag;
    if (horse == 0) {
        float leader = 0;
        for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) leader = std::max(leader, RunV.gRacRunHor[i]);
        RunV.gRacTotalTime += tick;
        // The whole tick goes to the section where the leader now stands; 0 means no section, and
        // then only the total grows.
        if (const int section = SectionAt(whole(leader)); section != 0) {
            RunV.gRacTime[section] += tick;
            RunV.gRacTimeStr[section] = DispRacTime(RunV.gRacTime[section], 2);
        }
        return;
    }
    const bool ridden = horse == RunV.gRacUserControlHorse;
    if (ridden) RunV.gRacRunUserTime += tick;
    if (const int section = SectionAt(whole(RunV.gRacRunHor[horse])); section != 0) {
        std::int64_t& time = RunV.gRacRunSectionTime[section][horse];
        time += tick;
        if (ridden) RunV.gRacRunTimeStr[section] = DispRacTime(time, 2);
    }
}

}  // namespace RunF
