// The player's profile "UserInfo": account, career and cups, and the way to silks, password and saved races.
#pragma once

#include <memory>

#include "frame/scenes.h"

namespace UserInfoF {

enum View { mainView, shirtView, passwordView, cupsView, savedRacesView };  // of gUserInfoScreen

inline bool gWarningSetPassword = false;  // the reminder comes once after each start of the game

std::unique_ptr<SceneScript> makeScene();

}  // namespace UserInfoF
