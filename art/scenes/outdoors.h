// Turf, rails, trees and sky: what scenes in the open share.
#pragma once

#include "scenes/shapes.h"

namespace art::scenes {

glm::vec3 sunDirection();  // towards the sun, the same in all scenes of the stable

void outdoorMaterials(Stage& stage);
void paddock(Stage& stage, glm::vec3 horse);
void paradeTrack(Stage& stage, int group);
void trainingTrack(Stage& stage);

}  // namespace art::scenes
