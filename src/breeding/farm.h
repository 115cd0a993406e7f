// The breeding farm "Breed".
#pragma once

namespace BreedF {

void openFarm();

}  // namespace BreedF
