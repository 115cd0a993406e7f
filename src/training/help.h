// The table of what each training does to a horse.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeTrainingHelp();

}  // namespace MainScrF
