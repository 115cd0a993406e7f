/*
 * Grades a horse's speed, power, pace and surroundings with tables and thresholds. The two pace
 * functions share allowedBelow, so that the status and the points judge a slow runner by the same
 * tolerance. The functions that take a horse number read the live race in RunV. Of these, only
 * ChangeTopPowerDependonSpeed writes to it; the rest just return a value.
 */
#include "race/engine/ratings.h"

#include "race/engine/race_state.h"
#include "race/engine/whole.h"

namespace RunF {
namespace {

// The further ahead of its place a runner is, the less it may fall below the right pace.
float allowedBelow(float place, int aimedPlace) {
    // Place 1 is the front, so a positive result means further forward than planned. Place 2 with
    // aim 5 is 3 ahead and may fall 2 below the right pace.
    const float ahead = aimedPlace - place;
    return ahead >= 4 ? -1 : ahead >= 3 ? -2 : ahead >= 2 ? -3 : ahead >= 1 ? -4 : -5;
}

}  // namespace

int CalMaxSpeedDependDistance(int land, int distance, int maxSpeed) {
    struct Row {
        int land, distance;
        float factor;
    };
    constexpr std::array<Row, 14> rows{{{1, 1000, 1.005f},
                                        {1, 1400, 0.968f},
                                        {1, 1600, 0.959f},
                                        {1, 1800, 0.937f},
                                        {1, 2000, 0.915f},
                                        {1, 2200, 0.9025f},
                                        {1, 2400, 0.89f},
                                        {2, 1650, 0.97f},
                                        {2, 1800, 0.95f},
                                        {2, 2200, 0.9025f},
                                        {3, 1200, 1.012f},
                                        {3, 1650, 0.96f},
                                        {3, 1800, 0.95f},
                                        {3, 2000, 0.94f}}};
    // Only an exact pair of land and distance scales the speed: land 1 over 2400 turns 1000 into
    // 890. Any other pair returns maxSpeed unchanged.
    for (const Row& row : rows)
        if (row.land == land && row.distance == distance) return whole(maxSpeed * row.factor);
    return maxSpeed;
}

float getDefaultMaxPower(float distance) {
    switch (whole(distance)) {
        case 1000:
        case 1200:
            return 135000;
        case 1400:
            return 150000;
        case 1600:
            return 178000;
        case 1650:
        case 1800:
            return 200000;
        case 2000:
            return 220000;
        case 2200:
            return 243000;
        case 2400:
            return 265000;
        default:
            return 0;
    }
}

// With place 2 and aim 5 the tolerance is -2: an overPace of -2 gives 4 or 5 depending on
// fastSpeed, -7 gives 5 and -8 gives 6.
int getSpeedStatus(float overPace, float fastSpeed, float place, int aimedPlace) {
    if (overPace > 0) return overPace > 80 ? 1 : overPace > 30 ? 2 : 3;
    if (overPace < -10) return overPace < -90 ? 8 : overPace < -30 ? 7 : 6;
    const float allowed = allowedBelow(place, aimedPlace);
    if (overPace >= allowed) return fastSpeed != 0 ? 5 : 4;
    // Only -10 to 0 reaches this line, so a runner that is less than one place ahead of its aim
    // gets 5 here, not 6.
    return overPace >= allowed - 5 || allowed == -5 ? 5 : 6;
}

// The same runner at place 2 with aim 5 scores 3 or 1 at -2, 1 at -7 and -2 at -8. Going too fast
// costs 4, however small the excess.
int getPacingStatusPoint(float overPace, float fastSpeed, float place, int aimedPlace) {
    if (overPace > 0) return -4;
    const float allowed = allowedBelow(place, aimedPlace);
    if (overPace >= allowed) return fastSpeed != 0 ? 1 : 3;
    return overPace >= allowed - 5 ? 1 : -2;
}

// Drains or restores the runner's current top power by how far its speed lies below its maximum. A
// gap of 130 is the balance point.
void ChangeTopPowerDependonSpeed(int horse) {
    const float speed = RunV.gRacRunCurSpeed[horse], hor = RunV.gRacRunHor[horse];
    const float below = RunV.gRacHORMaxSpeed[horse] - speed;
    const bool lateOn = hor >= RunV.gRacControlLFStart;
    float& power = RunV.gRacRunCurTopPower[horse];
    if (below < 130) {
        // The smaller the gap, the larger the share of the cost. A gap of 65 early in the race
        // takes half of 20, so 10; from gRacControlLFStart on it takes 7.5. A speed above the
        // maximum makes the gap negative and costs more than the full amount.
        const float cost = below < 90    ? (lateOn ? 15.0f : 20.0f)
                           : below < 100 ? (lateOn ? 10.0f : 15.0f)
                                         : (lateOn                           ? 5.0f
                                            : hor >= RunV.gRacRunDistance[3] ? 10.0f
                                                                             : 15.0f);
        power -= (130 - below) / 130 * cost;
    } else if (below <= 160) {
        power += std::min((below - 130) / 130 * 3, 3.0f);
    } else {
        const bool early = hor <= RunV.gRacFirstDistance[1] + 5000;
        // Recovery grows with the gap and is full at 290. A gap of 225 gives half, which is 5 when
        // the highest rate of 10 applies.
        const float most = !early ? 3.0f : power <= RunV.gRacRunTopPower[horse] + 30 ? 10.0f : 5.0f;
        power += std::min((below - 160) / 130 * most, most);
    }
    power = std::max(power, 0.0f);
}

float CheckFrontHorseDistance(int horse) {
    float nearest = 2000;
    bool found = false;
    for (int i = 1; i <= RaceF::gNoofRacingHorse; ++i) {
        const float ahead = RunV.gRacRunHor[i] - RunV.gRacRunHor[horse];
        const float aside = RunV.gRacRunVer[i] - RunV.gRacRunVer[horse];
        // Dropping gaps of zero or less also drops the horse itself. A runner exactly
        // gRunHorseActualHeight aside still counts as in the way.
        if (ahead <= 0 || aside > RaceState::gRunHorseActualHeight || aside < -RaceState::gRunHorseActualHeight)
            continue;
        // The first runner found replaces the default, so 2000 is no upper limit: a lone runner
        // 3000 ahead gives 3000.
        nearest = found ? std::min(nearest, ahead) : ahead;
        found = true;
    }
    return nearest;
}

float CheckHorseBoomLR(int horse) {
    return RunV.gRacHORBoomLR[horse] / 200 + 0.5f;
}

}  // namespace RunF
