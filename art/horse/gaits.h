// How a horse moves over the ground.
#pragma once

#include "horse/rig.h"

namespace art::horse {

// Where the trunk is carried; legs follow by themselves.
struct Gallop {
    float seconds = 0.52f;  // one stride, at animation speed 1
    float speed = 13.8f;    // metres a second over the ground, at animation speed 1
    bool rightLead = true;
    float stretch = 0;  // 0 an easy gallop, 1 flat out with a long neck
    float turn = 0;     // degrees that neck and trunk bend to the right
    float hold = 0;     // 1: head up against the hands
};

Pose gallop(const Gallop& gait, float moment);

}  // namespace art::horse
