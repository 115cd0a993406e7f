// The player's progress in the Zuva levels (U12).
#pragma once

namespace ZuvaRaceF {
inline int gZuva_TotalLevel = 100;
inline int gZuva_OpenRace = 0;  // the highest level that may be played
}  // namespace ZuvaRaceF

namespace NetProcessF {
void addZuvaLevelRequests();
}
