// What kind of race runs, for the race scene and the screens around it. What the race engine must know too (a level or
// a timetable race, alone or online) is in race/engine/hooks.h.
#pragma once

#include "race/engine/hooks.h"

namespace ZuvaMainF {
inline bool gRaceReplayMode = false;        // any replay; one of the next three may be set too
inline bool gRecordReplayMode = false;      // of a level's record, started from the records screen
inline bool gZuvaFriendReplayMode = false;  // of a friend's race
inline bool gSaveRecordReplayMode = false;  // of a race kept on the device
inline bool gZuvaChampMode = false;         // a championship race
}  // namespace ZuvaMainF

namespace RaceResultF {
inline bool gResultReplayMode = false;  // the race scene plays a replay, and the race card has the result
}
