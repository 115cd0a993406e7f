// Shows a training: the horse eats, grazes or gallops, and a panel shows how that has changed the horse.
#pragma once

#include <array>
#include <string>

#include "stable/panel.h"

namespace MainScrF {

// The panel's Update() starts the training and moves the horses. It is drawn while view.lTrainingProcess is true.
std::unique_ptr<Panel> makeTrainingRun(HorseView& view);

// The sectional times of a horse's work on the track, empty for untimed work. `luck` changes its speeds a little.
std::string trainingTimes(int horse, int training, std::array<int, 3> luck);

void forgetTraining();

}  // namespace MainScrF
