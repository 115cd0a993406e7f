// The selected level: its stars, its race, its record and the button that starts it; the friends stand beside it.
#pragma once

#include "zuva/hub_panel.h"

namespace ZuvaMainF {

inline constexpr Area kStartRace{509, 454, 153, 53};

std::unique_ptr<Panel> makeLevelDetail();

void drawLevelStars(int left);  // the twelve of the selected level, in a row under the title of a box

}  // namespace ZuvaMainF
