// What a race has brought the player's horse: its place, how it has changed, and the prizes.
#pragma once

#include "stable/horse_result.h"
#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeRaceResult();

}  // namespace MainScrF
