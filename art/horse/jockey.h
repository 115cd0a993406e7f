// The rider. He is sculpted with his joints slightly bent, and then seated on the horse for each of its movements.
#pragma once

#include "art.h"
#include "horse/clips.h"
#include "horse/figure.h"
#include "horse/skin.h"

namespace art::jockey {

enum Bone {
    saddle,  // goes with the horse's back
    pelvis,
    chest,
    head,
    armLeft,  // upper arm, forearm, hand, whip, thigh, shin, foot
    armRight = armLeft + 7,
    boneCount = armRight + 7
};

const Rig& rig();
Clay sculptBody();

enum Place : int { shirtLeft, shirtRight, sleeve, cap, face, glove, breeches, boot };
glm::vec2 spot(int place, glm::vec3 point);

// Where the parts of the rider lie on the livery's picture, which is 128 x 128.
struct Patch {
    float left, top, wide, high;
    glm::vec2 at(float x, float y) const { return glm::vec2(left + x * wide, top + y * high) / 128.0f; }
};
inline constexpr Patch shirtPatch{0, 0, 128, 62};    // round the body from the breast; the back is in the middle
inline constexpr Patch sleevePatch{36, 64, 48, 40};  // from the outer side round the arm; shoulder at the top
inline constexpr Patch capPatch{0, 64, 36, 40};      // from above, the peak at the bottom
inline constexpr Patch facePatch{86, 88, 42, 40};
inline constexpr Patch glovePatch{108, 64, 8, 12};
inline constexpr Patch whipPatch{118, 64, 8, 12};
inline constexpr Patch leatherPatch{108, 78, 18, 8};
inline constexpr Patch breechesPatch{0, 105, 42, 23};
inline constexpr Patch bootPatch{43, 105, 42, 23};

// How the rider sits, in the space of the horse.
struct Seat {
    float height = 1.89f;  // of the hips
    float ahead = -0.08f;
    float back = 17;      // degrees from flat to upright
    float round = 8;      // the shoulders lower than that
    float chin = 0;       // the head lower
    float look = 0;       // to the right, degrees
    float lean = 0;       // to the right, degrees
    glm::vec3 push{0};    // of both hands, besides going with the reins
    float steady = 0.6f;  // how little the hips follow the horse
    // A hand that leaves the reins.
    struct Free {
        float share = 0;  // 0: on the rein
        glm::vec3 at{0};
        glm::vec3 whip{0, -0.2f, 1};  // where the stick points
    };
    Free left, right;
    bool whipLeft = false;  // the hand that holds the stick
};
Pose ride(const Seat& seat, const Pose& horse);

std::vector<platform::Clip> clips();
platform::Animator animator();

void drawLiveries(Output& out, const Map& map);

}  // namespace art::jockey
