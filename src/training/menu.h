// The trainings that the selected horse can do, and what they cost.
#pragma once

#include "frame/table.h"
#include "stable/panel.h"

namespace MainScrF {

// By training, 1 to 18: coins, and diamonds.
inline constexpr Slots<int, 19> lTrainingCredits{0, 0, 10, 10, 2, 4, 5, 3, 5, 5, 5, 5, 8, 10, 10, 0, 0, 0, 0};
inline constexpr Slots<int, 19> lTrainingCoin;

inline bool gNewUser_JockeyIntro = false;  // the tutorial's training is done: its message leads back to the hub

std::unique_ptr<Panel> makeTrainingMenu(HorseView& view);
Area gallopButton();  // where training 7 stands now: the only one that the tutorial lets the player tap

}  // namespace MainScrF
