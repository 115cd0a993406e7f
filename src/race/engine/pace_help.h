// The pace that suits a runner's style, and the help that keeps its rider near it.
#pragma once

#include "race/engine/race_state.h"

namespace RunF {

float targetPace(const RaceState& race, int horse);  // in the present phase of the race, up to the home straight

// Whether help of this level lets an action through. Near the right pace only one push or hold at a time passes, and
// none that leads farther from it.
bool CheckUpDownHint(const RaceState& race, int horse, int raceHint, char digit);

}  // namespace RunF
