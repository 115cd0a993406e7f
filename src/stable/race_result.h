// What a race has brought the player's horse.
#pragma once

#include <cstdint>

#include "stable/panel.h"

namespace MainScrF {

inline std::int64_t gResult_RacCount = 0;  // the race: meeting, race list and number
inline int gResult_Group = 1, gResult_RacNo = 0;

std::unique_ptr<Panel> makeRaceResult();

}  // namespace MainScrF
