// Which events are on, and which race list each meeting runs (U09). The login asks for them, then the stable and the
// race list.
#pragma once

namespace RaceListF {

bool eventsAreDue();  // once in every meeting, when its first race has started
void forgetEvents();

}  // namespace RaceListF

namespace NetProcessF {
void addEventsRequests();
}
