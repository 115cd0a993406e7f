// What the player's bets on a race have paid.
#pragma once

#include "stable/panel.h"
#include "stable/settlement.h"

namespace MainScrF {

std::unique_ptr<Panel> makePayout();

}  // namespace MainScrF
