// The hub of the Zuva jockey mode, which every login leads through. Players who have been in it go on to their stable.
#pragma once

#include "frame/scenes.h"
#include "race/online/messages.h"  // gZuvaMainScreen

namespace ZuvaMainF {

inline bool gFirstMainScr = true;      // nobody has come here since the game was started
inline bool gFirstLoad = true;         // the player's progress is still to be fetched after this login
inline bool progressLost = false;      // that reply never came, and without it no level is open
inline bool gFBRegisterRemind = true;  // nobody has been asked to link the account since the game was started

// What gZuvaMainScreen shows over the map.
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

// What kind of race runs; the race and its screens ask. Level races and online races stand with the race engine.
inline bool gRaceReplayMode = false;        // any replay, also with one of the next three
inline bool gRecordReplayMode = false;      // of a level's record, out of the records
inline bool gZuvaFriendReplayMode = false;  // of a friend's race
inline bool gSaveRecordReplayMode = false;  // of a race kept on the device
inline bool gZuvaChampMode = false;         // a championship race

void forgetLevels();

std::unique_ptr<SceneScript> makeScene();

}  // namespace ZuvaMainF

namespace UserInfoF {
inline int gStoreSelectZuvaLevel = 0;  // the profile replays other levels, and puts this one back
}
