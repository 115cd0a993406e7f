/*
 * Builds the pose of a standing horse from a few Rest values, most of them spread over several
 * bones so that no single joint takes the whole bend. The trunk is placed first, then neck, head,
 * ears and tail, and the legs are stood last on the pose built so far.
 */
#include "idle.h"

namespace art::horse {

Pose standing(const Rest& rest) {
    Pose pose{boneCount};
    float hip = 0.022f * rest.restingHind;
    pose.moved[body] = {0.028f * rest.sway + hip, 0.006f * rest.breath - rest.sink, 0};
    bend(pose, body, 0.2f * rest.breath, 0, 1.1f * rest.sway + 0.8f * rest.restingHind);
    bend(pose, chest, -0.4f * rest.breath, -0.8f * rest.sway);
    bend(pose, neck, rest.nod * 0.55f - 0.5f * rest.breath, rest.look * 0.35f);
    bend(pose, crest, rest.nod * 0.45f, rest.look * 0.35f);
    bend(pose, head, rest.chin, rest.look * 0.3f);
    bend(pose, earLeft, -rest.ears, 0, 0);
    bend(pose, earRight, -rest.ears - 28 * rest.earFlick, 25 * rest.earFlick, 10 * rest.earFlick);
    bend(pose, dock, 3, 0, rest.tail * 0.3f);
    bend(pose, tail1, 0, 0, rest.tail * 0.5f);
    bend(pose, tail2, 0, 0, rest.tail * 0.5f);
    bend(pose, tail3, 0, 0, rest.tail * 0.4f);
    for (int leg = 0; leg < 4; ++leg) {
        Step step;
        // Only leg 2 can rest: restingHind 0.5 gives tip 24, ahead 0.07 and straight 0.5.
        if (leg == 2) {
            step.tip = 48 * rest.restingHind;
            step.ahead = 0.14f * rest.restingHind;
            step.straight = 1 - rest.restingHind;
        }
        stand(pose, leg, step);
    }
    return pose;
}

}  // namespace art::horse
