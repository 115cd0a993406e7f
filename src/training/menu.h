// The trainings that the selected horse can do, and what they cost.
#pragma once

#include "stable/panel.h"
#include "training/trainings.h"

namespace MainScrF {

inline platform::Point gHorseTrainingScrollPos;

std::unique_ptr<Panel> makeTrainingMenu(HorseView& view);
Area gallopButton();  // in the tutorial, the player can tap no other training

}  // namespace MainScrF
