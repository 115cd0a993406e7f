// The hub of the Zuva jockey mode, which every login leads through. Players who have been in it go on to their stable.
#pragma once

#include "frame/scenes.h"

namespace ZuvaMainF {

inline bool gFirstMainScr = true;      // nobody has come here since the game was started
inline bool gFirstLoad = true;         // the player's progress is still to be fetched after this login
inline bool progressLost = false;      // that reply never came, and without it no level is open
inline bool gFBRegisterRemind = true;  // nobody has been asked to link the account since the game was started

// What lies over the map.
enum Screen {
    mapScreen,
    levelScreen,
    heartsScreen,
    levelUpScreen,
    nextTenScreen,
    championshipScreen,
    onlineOfferScreen,
    onlineChampionshipScreen,
};
inline int gZuvaMainScreen = mapScreen;

void forgetLevels();

std::unique_ptr<SceneScript> makeScene();

}  // namespace ZuvaMainF
