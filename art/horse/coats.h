#pragma once

#include "horse/places.h"

namespace art::horse {

// Metres from the middle of the eye: along the head, and up to the brow. Eyes look a little forward.
glm::vec2 offEye(glm::vec3 point);
// A place in the eye: from -1 to 1 between its corners, and from -1 to 1 between its lids.
glm::vec2 inEye(glm::vec3 point);

Paint coat(int number);  // 1 to 25
Paint joints();          // shading that all coats share
Paint face();            // eyes, nostrils, mouth

}  // namespace art::horse
