// The settings: music, sounds, display level, terms of service, and starting over with a new account.
#pragma once

#include "frame/scenes.h"

namespace SettingF {

std::unique_ptr<SceneScript> makeScene();

}  // namespace SettingF
