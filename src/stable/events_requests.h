// Which events are on, and which race list each meeting runs (U09).
#pragma once

namespace MainScrF {

bool eventsAreDue();  // after the login, and once in every meeting when its first race has started
void forgetEvents();

}  // namespace MainScrF

namespace NetProcessF {
void addEventsRequests();
}
