// The records "Record": every ranking of the game, behind a menu of competitions.
#pragma once

#include <string>
#include <string_view>

#include "frame/scenes.h"

namespace RecordF {

enum Family { players = 1, horses, clubs, bets, zuva };

inline int gRecordType = players;
inline std::string gRecordSubType;  // name of a list, as "UserG1Champ"
inline bool gAutoLoad = false;      // the scene opens that list at once, else the menu
inline bool gBackFirst = false;     // back leads from the list to where the player came from

void openRecordMenu(int family = gRecordType);
void openRecordList(std::string_view name);  // as "UserG1Champ"; back leads from it straight to the caller

std::unique_ptr<SceneScript> makeScene();

}  // namespace RecordF
