// The race on the screen, ridden, watched or replayed. Before the caller leads here, it fills the race state and the
// runners' pictures.
#pragma once

#include <memory>

#include "frame/scenes.h"
#include "race/engine/race_state.h"
#include "world/runner_pictures.h"

namespace MainF {

inline constexpr char kShaTinScene[] = "PlayGround_HK_SaiTin";
inline constexpr char kHappyValleyScene[] = "PlayGroun_HK_HappyValley";

std::unique_ptr<SceneScript> makeScene();  // of either course
void goToRace();                           // loads the scene of the course that the race state names

}  // namespace MainF
