// The stable "MainScr", where the player is at home between two races.
#pragma once

#include "frame/scenes.h"

namespace MainScrF {

// What lies over the stable, 0 nothing. It is still there when the player comes back from another scene.
enum Screen { payoutScreen = 6, newsScreen = 10 };
inline int gMainScreen = 0;

// All horses in a table, in place of one in its stall.
inline bool gLongHorseList = false;
enum ListTab { detailTab = 1, trainingTab = 2, itemTab = 3, raceTab = 4 };
inline int gSelectHorseList = detailTab;
inline int gSelectHorseListDetail = 1;  // page 1 to 3 of the first tab

std::unique_ptr<SceneScript> makeScene();

}  // namespace MainScrF
