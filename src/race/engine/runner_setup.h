// Turns the horses' data into what the race runs with.
#pragma once

#include "race/engine/race_state.h"

namespace RunF {

void InitRunVariable();                // clears what an earlier race left and lines the runners up at their stalls
void CalHorseRunningValue(int horse);  // changes its inputs, so it runs once for each race, on fresh ones

// Sets all runners up, in order: each takes one seeded draw. The ridden runner of an online race keeps the values that
// the race server sent.
void SetUpRunners();

// Whether the ground is so wet that it counts how well a horse likes that.
constexpr bool isWet(int weather) {
    return weather >= 4 && weather <= 6;
}

SpeedPower getMinMaxSpeedPower(int distance);

struct ItemLevel {
    int credits, level;  // level 0: no such item
};
ItemLevel getItemCreditsLevel(int group, int item);  // groups A to D are 1 to 4

}  // namespace RunF
