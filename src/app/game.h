// The game as a whole: the tables that know every screen, pop-up and list, and the steps of the frame loop.
#pragma once

#include <string_view>

#include "platform/app.h"

namespace game {

// For platform::openApp. The first scene is the login.
platform::AppSteps steps(std::string_view firstScene = "LoginScr");

}  // namespace game
