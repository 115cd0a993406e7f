// What is on: gifts and missions, how long each lasts, and the way to where it is played.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

enum EventTab { giftTab = 1, missionTab = 2 };
inline int gSelectEventType = giftTab;

std::unique_ptr<Panel> makeEvents();

}  // namespace MainScrF
