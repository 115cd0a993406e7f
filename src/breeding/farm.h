// The breeding farm "Breed".
#pragma once

#include <memory>

#include "frame/scenes.h"
#include "frame/text_helpers.h"

namespace BreedF {

void openFarm();
void forgetFarm();
std::unique_ptr<SceneScript> makeScene();

}  // namespace BreedF

namespace NetProcessF {

// Appends the farm's record that begins at field `lNo`, and returns where the next one begins.
int ChangeBornHorseInfo(const PubF::Fields& fields, int lNo);

}  // namespace NetProcessF
