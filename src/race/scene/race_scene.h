// The race on the screen, ridden, watched or replayed. Whoever leads here fills the race state and these pictures
// first.
#pragma once

#include <memory>

#include "frame/scenes.h"
#include "platform/picture.h"
#include "race/engine/race_state.h"

namespace MainF {

inline constexpr char kShaTinScene[] = "PlayGround_HK_SaiTin";
inline constexpr char kHappyValleyScene[] = "PlayGroun_HK_HappyValley";

inline Runners<platform::Texture> TexHorse;  // coat, cloth and number; the scene paints those that are empty

void goToRace();  // loads the scene of the course that the race state names

}  // namespace MainF

// The scene paints or loads plain ones for those that are empty.
namespace RaceCardF {
inline Runners<platform::Texture> TexJockey;            // silks, as the figure wears them
inline Runners<platform::Texture> TexShirtSmall;        // and as the position strip shows them
inline Runners<platform::Texture> TexMM_tag, TexMM_No;  // a runner's ball on the mini map, and the number on it
inline platform::Texture TexMM_Mine, TexMM_OtherP;      // rings round the player's ball and other players'
}  // namespace RaceCardF
