// The scene "Breed": the breeding farm.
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

// Adds the horse whose record begins at field `lNo` to the farm. Returns the field after the record.
int ChangeBornHorseInfo(const PubF::Fields& fields, int lNo);

}  // namespace NetProcessF
