// One tick of a race that this device runs itself: all runners move, and those that cross the line get their places.
#pragma once

namespace MainF {

void StartCalRunning();          // one tick, or the close of the race
void EndTick();                  // after every tick: the race clock and the order of the field
int SortHorseChance(int horse);  // rank by ability; equals share it

}  // namespace MainF
