// The records "Record": every ranking of the game, behind a menu of competitions.
#pragma once

#include <string_view>

#include "frame/scenes.h"
#include "world/records_entry.h"

namespace RecordF {

void openRecordMenu(int family = gRecordType);
void openRecordList(std::string_view name);  // as "UserG1Champ"; back leads from it straight to the caller

std::unique_ptr<SceneScript> makeScene();

}  // namespace RecordF
