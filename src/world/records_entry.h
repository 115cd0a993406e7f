// What a screen sets before it opens the records, the scene "Record".
#pragma once

#include <string>

namespace RecordF {

inline int gRecordType = 1;         // 1 players, 2 horses, 3 clubs, 4 bets, 5 Zuva
inline std::string gRecordSubType;  // name of a list, as "UserG1Champ"
inline bool gAutoLoad = false;      // opens that list at once, else the menu
inline bool gBackFirst = false;     // back leads from the list to where the player came from

}  // namespace RecordF
