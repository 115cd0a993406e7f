// The breeding farm "Breed".
#pragma once

#include "frame/text_helpers.h"

namespace BreedF {

void openFarm();

}  // namespace BreedF

namespace NetProcessF {

// Appends the farm's record that begins at field `lNo`, and returns where the next one begins.
int ChangeBornHorseInfo(const PubF::Fields& fields, int lNo);

}  // namespace NetProcessF
