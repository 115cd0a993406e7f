// The column of buttons at the right edge that leads to every other part of the game.
#pragma once

#include <memory>

#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeButtonBar();

}  // namespace MainScrF
