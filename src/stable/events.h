// The box with the present events: gifts and missions, how long each lasts, and a button that leads to it.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

enum EventTab { giftTab = 1, missionTab = 2 };
inline int gSelectEventType = giftTab;

std::unique_ptr<Panel> makeEvents();

}  // namespace MainScrF
