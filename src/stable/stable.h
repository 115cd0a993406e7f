// The scene "MainScr": the stable, where the player looks after his horses between two races.
#pragma once

#include "frame/scenes.h"

namespace MainScrF {

// The box that lies over the stable. It is still open when the player comes back from another scene.
enum Screen {
    noScreen = 0,
    raceResultScreen = 4,
    payoutScreen = 6,
    adviceScreen = 7,
    trainingHelpScreen = 9,
    newsScreen = 10,
    eventsScreen = 12,
    promoScreen = 15,
};
inline int gMainScreen = noScreen;

// Whether the stable shows a table of all horses, and not one horse in its stall.
inline bool gLongHorseList = false;
enum ListTab { detailTab = 1, trainingTab = 2, itemTab = 3, raceTab = 4 };
inline int gSelectHorseList = detailTab;

inline bool gFirstLoad = true;  // the stable has not been opened since the game was started

std::unique_ptr<SceneScript> makeScene();
void forgetStable();

}  // namespace MainScrF
