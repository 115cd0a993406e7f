// The result of a race for the player's horse: its place, how the race has changed the horse, and the prizes.
#pragma once

#include "stable/horse_result.h"
#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeRaceResult();

}  // namespace MainScrF
