// Mane, forelock and tail: strips of strands that end in the air.
#pragma once

#include "horse/horse.h"

namespace art::horse {

// Adds the hair as the mesh's next material slot; the mane follows the skin that it lies on.
void addHair(platform::Mesh& mesh, const Figure& figure, Detail detail);

Image hairPicture(int number);  // 1 to 5; roots at the top

}  // namespace art::horse
