// The horse eats, grazes or gallops, and a panel shows what that has brought.
#pragma once

#include <array>
#include <string>

#include "stable/panel.h"

namespace MainScrF {

// Its Update starts and moves the run; it is drawn while the view says that a training goes on.
std::unique_ptr<Panel> makeTrainingRun(HorseView& view);

// The sectional times of a horse's work on the track, empty for untimed work. `luck` blurs its speeds a little.
std::string trainingTimes(int horse, int training, std::array<int, 3> luck);

void forgetTraining();

}  // namespace MainScrF
