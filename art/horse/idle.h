// Horses that stand.
#pragma once

#include "horse/rig.h"

namespace art::horse {

struct Rest {
    float breath = 0;       // 0 to 1
    float sway = 0;         // weight on the right legs, -1 to 1
    float nod = 0;          // neck down, degrees
    float look = 0;         // head to the right, degrees
    float chin = 0;         // head against the neck, degrees
    float ears = 0;         // laid back, degrees
    float earFlick = 0;     // the right one alone
    float tail = 0;         // swished to the right, degrees
    float sink = 0;         // lower trunk, metres
    float restingHind = 0;  // 0 to 1: the left hind hoof on its tip
};

Pose standing(const Rest& rest);

}  // namespace art::horse
