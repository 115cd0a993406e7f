// The fanfare for a level that the player has just opened.
#pragma once

#include "zuva/hub_panel.h"
#include "zuva/level_map.h"

namespace ZuvaMainF {

inline constexpr Area kLevelUpClose{0, 0, 876, 570};

std::unique_ptr<Panel> makeLevelUp(LevelMap& map);  // closing it turns the map to that level

}  // namespace ZuvaMainF
