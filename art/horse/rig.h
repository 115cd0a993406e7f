// The horse's skeleton, and legs that reach for the ground.
#pragma once

#include "horse/figure.h"

namespace art::horse {

// Mane and tail have loose bones that the wind moves. The ends of the hair follow them with this share of their weight,
// and the skin or tail with the rest.
constexpr int looseBones = 3;
constexpr float looseShare = 0.3f;

enum Bone {
    ground,
    body,
    croup,
    chest,
    neck,
    crest,
    head,
    jaw,
    earLeft,
    earRight,
    dock,
    tail1,
    tail2,
    tail3,
    tail4,
    mane,                       // from the withers up
    wisp = mane + looseBones,   // of the tail
    hands = wisp + looseBones,  // of the rider, where the reins end
    foreLeft,                   // shoulder blade, arm, forearm, cannon, pastern, hoof
    foreRight = foreLeft + 6,
    hindLeft = foreRight + 6,  // thigh, gaskin, cannon, pastern, hoof
    hindRight = hindLeft + 5,
    boneCount = hindRight + 5
};

const Rig& rig();

// Turns in degrees. `nod` lowers what lies ahead of the joint (and lifts what lies behind it), `turn` goes to the
// right, `lean` tips to the right.
void bend(Pose& pose, int bone, float nod, float turn = 0, float lean = 0);

// Where a hoof is, in the horse's space, against where it stands at rest.
struct Step {
    float ahead = 0;
    float height = 0;
    float tip = 0;       // degrees that the toe points down
    float give = 0;      // degrees that the pastern sinks under weight
    float straight = 1;  // 1: bears weight, the joints above give way before the knee does
};

// Call it after the trunk has been posed. Legs: 0 fore left, 1 fore right, 2 hind left, 3 hind right.
void stand(Pose& pose, int leg, const Step& step);

}  // namespace art::horse
