// The selected horse's panel: profile, race record and trophies.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

std::unique_ptr<Panel> makeHorseDetail(const HorseView& view);

}  // namespace MainScrF
