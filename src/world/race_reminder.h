// The pop-up that calls the player when a horse of theirs starts within 30 seconds. Screens ask for it in their update
// step; it opens once for each race.
#pragma once

#include <cstdint>

namespace RunReadyF {

inline bool gShowRunReady = false;
inline bool gCloseRunReady = false;
inline void (*openRaceCard)(std::int64_t lRacCount, int lRacNo) = nullptr;  // set by app/game.cpp

void Check_RunReady();
void Draw_RunReady(float lTimeElapsed);
// Race cards call this when they open. A reminder that opened just before would lead the player from this card to a
// second one, so it is closed, and opens again later.
void withdraw();
void remindAgain();  // after a login: a message that led to the title may have hidden the last reminder

}  // namespace RunReadyF
