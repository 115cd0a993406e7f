// The scene "Record": a menu of competitions that leads to every ranking of the game.
#pragma once

#include <string>
#include <string_view>

#include "frame/scenes.h"

namespace RecordF {

enum Family { players = 1, horses, clubs, bets, zuva };

inline int gRecordType = players;
inline std::string gRecordSubType;  // name of a list, as "UserG1Champ"
inline bool gAutoLoad = false;      // the scene opens that list at once, not the menu
inline bool gBackFirst = false;     // the back button leaves the records, and does not open the menu

void openRecordMenu(int family = gRecordType);
void openRecordList(std::string_view name);  // as "UserG1Champ"; the back button leads back to the caller

std::unique_ptr<SceneScript> makeScene();

}  // namespace RecordF
