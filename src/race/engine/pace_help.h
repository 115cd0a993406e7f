// The pace that suits a runner's style, and the help that keeps its rider near it.
#pragma once

#include "race/engine/race_state.h"

namespace RunF {

float targetPace(const RaceState& race, int horse);  // in the present phase of the race, up to the home straight

// Whether help of this level lets an action through. Above the right pace no push passes, and far below it no hold.
// Just below it, a push or a hold does not pass twice in a row.
bool CheckUpDownHint(const RaceState& race, int horse, int raceHint, char digit);

}  // namespace RunF
