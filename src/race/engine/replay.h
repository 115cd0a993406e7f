// Two ways to see a race again: the replay text, which holds the positions of the closing stretch, and the rider's
// recorded actions, with which the race is run again from its seed.
//
// Replay text: "ST~", 12 bonus levels, then for each runner position, lateral position, image and speed; after that
// every 8 ticks what has changed since. "~" ends a number, 0 is written as nothing, "S" alone repeats the last value.
#pragma once

#include "race/engine/race_state.h"

struct RaceClock;

namespace RunF {
void ForgetLastRecord();                         // before a replay text is written or read from its start
void StoreReplayStr(const Runners<float>& hor);  // records one tick
}  // namespace RunF

namespace MainF {

void ReadyReplay(RaceClock& clock);            // switches to the replay of gRacReplayStr and shows its first tick
void getReplayRunningValue(RaceClock& clock);  // one tick of it

void PushStoreAction();  // records what the rider has pressed since the last tick
void getStoreAction();   // gives the ridden runner the recorded actions that are due

}  // namespace MainF
