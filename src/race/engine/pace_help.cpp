/*
 * Takes the pace of a runner's style from the phase its position lies in, and weighs a push or a
 * hold against that pace and the action before it.
 */
#include "race/engine/pace_help.h"

namespace RunF {

float targetPace(const RaceState& race, int horse) {
    const float hor = race.gRacRunHor[horse];
    const int phase = hor <= race.gRacRunDistance[1] ? 1 : hor <= race.gRacRunDistance[3] ? 2 : 3;
    return race.gRacHORRunningMethodPer[phase][horse];
}

bool CheckUpDownHint(const RaceState& race, int horse, int raceHint, char digit) {
    const bool helped = (raceHint == 3 || raceHint == 4) && (digit == '1' || digit == '4');
    const float hor = race.gRacRunHor[horse];
    if (!helped || hor < 0 || hor > race.gRacRunDistance[4]) return true;
    const float speed = race.gRacRunCurSpeed[horse], target = targetPace(race, horse);
    // With a target of 400, a push at 371 or less passes even when repeated, but at 380 only when
    // it is new.
    const bool slow = speed <= target - 29;
    const bool again = (race.gRacUserActionPrev[horse] + race.gRacUserAction[horse]).ends_with(digit);
    return digit == '1' ? speed <= target && (slow || !again) : !slow && (speed >= target || !again);
}

}  // namespace RunF
