// What the player's bets on a race have paid.
#pragma once

#include "race/card/settlement.h"
#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makePayout();

}  // namespace MainScrF
