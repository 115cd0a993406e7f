// The hub of the Zuva jockey mode. Every login leads here. The first one after the game's start goes on to the stable,
// unless the player is in the tutorial.
#pragma once

#include "frame/scenes.h"

namespace ZuvaMainF {

inline bool gFirstMainScr = true;      // the hub has not been open since the game was started
inline bool gFirstLoad = true;         // the player's progress has not been fetched since the login
inline bool progressLost = false;      // the progress could not be fetched, and without it no level is open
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
