// The player's progress in the Zuva levels (U12).
#pragma once

namespace NetProcessF {
void addZuvaLevelRequests();
}
