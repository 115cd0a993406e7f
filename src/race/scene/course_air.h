// The sky of each course, and the haze that goes with it. The art program paints each sky so that it meets its haze.
#pragma once

#include <glm/vec3.hpp>

namespace air {

struct Air {
    const char* sky;  // a picture
    glm::vec3 haze;
    float halfAt;  // metres at which half of a colour is lost in it
};

inline constexpr Air shaTin{"Sky_ShaTin", {0.70f, 0.81f, 0.91f}, 1250};
inline constexpr Air shaTinWet{"Sky_ShaTin_wet", {0.56f, 0.60f, 0.64f}, 430};
inline constexpr Air happyValley{"Sky_HappyValley", {0.25f, 0.26f, 0.44f}, 620};
inline constexpr Air happyValleyWet{"Sky_HappyValley_wet", {0.24f, 0.25f, 0.31f}, 380};

}  // namespace air
