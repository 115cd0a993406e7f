// What kind of race runs; the race and its screens ask. What the engine must know too (a level or a timetable race,
// alone or online) stands a floor lower, with its hooks.
#pragma once

#include "race/engine/hooks.h"

namespace ZuvaMainF {
inline bool gRaceReplayMode = false;        // any replay, also with one of the next three
inline bool gRecordReplayMode = false;      // of a level's record, out of the records
inline bool gZuvaFriendReplayMode = false;  // of a friend's race
inline bool gSaveRecordReplayMode = false;  // of a race kept on the device
inline bool gZuvaChampMode = false;         // a championship race
}  // namespace ZuvaMainF

namespace RaceResultF {
inline bool gResultReplayMode = false;  // the result is that of the card, and the race scene plays a replay
}
