// The pop-up that calls the player when a horse of theirs starts within 30 seconds. Screens ask for it in their update
// step; it opens once for each race.
#pragma once

#include <cstdint>

namespace RunReadyF {

inline bool gShowRunReady = false;
inline bool gCloseRunReady = false;
inline void (*openRaceCard)(std::int64_t lRacCount, int lRacNo) = nullptr;  // app/ fills it in

void Check_RunReady();
void Draw_RunReady(float lTimeElapsed);
// A reminder that opened on the way to a race card must not lead from there to a second one. It comes again later.
void withdraw();
void remindAgain();  // after a login: the call may have come under the message that led to the title

}  // namespace RunReadyF
