// What the player's bets on a race have paid.
#pragma once

#include <cstdint>

#include "stable/panel.h"

namespace MainScrF {

inline std::int64_t gBetRaceCount = 0, gBetServerNo = 0;  // the race: meeting, server, race list and number
inline int gBetGroup = 1, gBetRaceNo = 0;

std::unique_ptr<Panel> makePayout();

}  // namespace MainScrF
