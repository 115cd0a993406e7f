// Where a player, a horse and a club stand in all rankings at once: a pop-up.
#pragma once

#include <cstdint>

#include "race/online/messages.h"  // gReadyShowAllRanking

namespace AllRankingF {

inline bool gShowAllRanking = false;
inline bool gCloseAllRanking = false;
inline bool gKeepShowAllRanking = false;  // the player left it for a ranking, and finds it again on coming back

void Start_AllRanking(std::int64_t lUserID, std::int64_t lHORID, std::int64_t lGRPID, bool lLoadData);
void Draw_AllRanking(float lTimeElapsed);

}  // namespace AllRankingF
