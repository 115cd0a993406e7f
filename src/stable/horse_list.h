// All the player's horses in one table: abilities, the trainer's advice, items and races.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeHorseList();

}  // namespace MainScrF
