#pragma once

#include "horse/places.h"

namespace art::horse {

inline constexpr glm::vec2 eyeAt{0.192f, 0.044f};  // along the head from the poll, up from its axis

Paint coat(int number);  // 1 to 25
Paint joints();          // shading that all coats share
Paint face();            // eyes, nostrils, mouth

}  // namespace art::horse
