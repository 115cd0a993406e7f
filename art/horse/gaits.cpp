/*
 * Computes the posture of a galloping horse at a moment of its stride. Trunk, neck and tail swing
 * on cosine waves that repeat once a stride, so moments 0 and 1 match. Each hoof runs the same
 * cycle from its own landing time: on the ground it moves straight back, then through() carries it
 * forward along keys. The resulting Step goes to stand(), which sets the leg in the same pose.
 */
#include "gaits.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace art::horse {
namespace {

// 1 at `peak`, -1 half a stride later.
float wave(float moment, float peak) {
    return std::cos(2 * std::numbers::pi_v<float> * (moment - peak));
}

// A stage of a hoof's way through the air; `at` runs from 0 to 1. Lists need at least two, in
// rising order of `at`.
struct Key {
    float at, ahead, height, tip;
};

// A smooth way through the keys.
Step through(const std::vector<Key>& keys, float at) {
    std::size_t i = 0;
    while (i + 2 < keys.size() && at > keys[i + 1].at) ++i;
    // The curve runs from b to c; a and d only set the slopes there. At either end of the list the
    // missing neighbour is replaced by b or c itself. For the fore leg, 0.2 lies between the keys
    // at 0.10 and 0.28, so t is 0.56.
    const Key &b = keys[i], &c = keys[i + 1], &a = keys[i == 0 ? 0 : i - 1],
              &d = keys[std::min(i + 2, keys.size() - 1)];
    float t = std::clamp((at - b.at) / (c.at - b.at), 0.0f, 1.0f), span = c.at - b.at;
    auto curve = [&](float va, float vb, float vc, float vd) {
        float in = (vc - va) / std::max(c.at - a.at, 1e-4f) * span,
              out = (vd - vb) / std::max(d.at - b.at, 1e-4f) * span;
        float t2 = t * t, t3 = t2 * t;
        return vb * (2 * t3 - 3 * t2 + 1) + in * (t3 - 2 * t2 + t) + vc * (3 * t2 - 2 * t3) + out * (t3 - t2);
    };
    Step step;
    step.ahead = curve(a.ahead, b.ahead, c.ahead, d.ahead);
    // The curve can swing past its keys, and the hoof must not sink below the ground.
    step.height = std::max(0.0f, curve(a.height, b.height, c.height, d.height));
    step.tip = curve(a.tip, b.tip, c.tip, d.tip);
    return step;
}

}  // namespace

Pose gallop(const Gallop& gait, float moment) {
    Pose pose{boneCount};
    float flat = gait.stretch;
    // Hind legs first, then the fore legs, the leading one last; then all four are in the air.
    float lift = 0.035f * wave(moment, 0.84f);
    float pitch = -3.0f * wave(moment, 0.10f);
    pose.moved[body] = {0, -0.085f - 0.02f * flat + lift, 0.03f * wave(moment, 0.3f)};
    bend(pose, body, pitch);
    float gather = wave(moment, 0.93f);  // hind legs swing under the trunk
    bend(pose, croup, 3.0f - 7.0f * gather);
    // Chest, neck and crest share out `turn` as 0.2, 0.4 and 0.4; the head adds another 0.3.
    bend(pose, chest, -1.5f * gather, gait.turn * 0.2f);
    float reach = wave(moment, 0.62f);
    bend(pose, neck, 13 + 5 * flat - 10 * gait.hold + 4.5f * reach - pitch * 0.5f, gait.turn * 0.4f);
    bend(pose, crest, 5 + 4 * flat - 6 * gait.hold + 2.5f * reach, gait.turn * 0.4f);
    bend(pose, head, -20 - 8 * flat + 22 * gait.hold - 5.0f * reach, gait.turn * 0.3f);
    for (int ear : {earLeft, earRight}) bend(pose, ear, -38);
    bend(pose, dock, 42 + 4 * wave(moment, 0.2f));
    // Each section peaks 0.15 of a stride after the one before, so the swing runs down the tail.
    bend(pose, tail1, 14 + 7 * wave(moment, 0.35f), 0, 3 * wave(moment, 0.1f));
    bend(pose, tail2, -6 + 9 * wave(moment, 0.5f), 0, 4 * wave(moment, 0.3f));
    bend(pose, tail3, -8 + 10 * wave(moment, 0.65f), 0, 4 * wave(moment, 0.5f));

    bool right = gait.rightLead;
    std::array<float, 4> down{};  // when each hoof comes down
    down[right ? 2 : 3] = 0.02f;
    down[right ? 3 : 2] = 0.13f;
    down[right ? 0 : 1] = 0.37f;
    down[right ? 1 : 0] = 0.51f;
    for (int leg = 0; leg < 4; ++leg) {
        bool fore = leg < 2;
        float front = fore ? 0.56f : 0.66f, rear = fore ? -0.70f : -0.66f;
        // On the ground a hoof must move back as fast as the trunk moves on, or it would slide. At
        // 13.8 m/s and 0.52 s a stride covers 7.18 m, so a fore hoof's 1.26 m take 0.18 of it.
        // Speed times seconds must exceed 1.32 m.
        float bearing = (front - rear) / (gait.speed * gait.seconds);  // part of the stride
        float at = moment - down[std::size_t(leg)];
        // Wraps to the time since landing: moment 0.1 with a landing at 0.51 gives 0.59.
        at -= std::floor(at);
        Step step;
        if (at < bearing) {
            float s = at / bearing;
            step.ahead = front + (rear - front) * s;
            step.give = 34 * std::sin(std::numbers::pi_v<float> * std::min(1.0f, s * 1.1f));
            // The tip reaches 42 as the hoof leaves, where the swing's first key begins. A fore
            // hoof lands at -6, as its last key ends, so neither change jumps.
            step.tip = s > 0.72f ? (s - 0.72f) / 0.28f * 42 : 0;
            if (fore && s < 0.1f) step.tip = -6 * (1 - s * 10);
        } else {
            float s = (at - bearing) / (1 - bearing);
            step = fore ? through({{0, rear, 0, 42},
                                   {0.10f, rear - 0.02f, 0.14f, 95},
                                   {0.28f, rear + 0.22f, 0.46f, 135},
                                   {0.50f, -0.10f, 0.52f, 125},
                                   {0.70f, 0.36f, 0.46f, 75},
                                   {0.87f, front + 0.16f, 0.24f, 12},
                                   {1, front, 0, -6}},
                                  s)
                        : through({{0, rear, 0, 42},
                                   {0.12f, rear - 0.10f, 0.16f, 95},
                                   {0.30f, rear + 0.10f, 0.42f, 110},
                                   {0.52f, -0.06f, 0.40f, 85},
                                   {0.75f, 0.50f, 0.30f, 35},
                                   {0.90f, front + 0.10f, 0.13f, 5},
                                   {1, front, 0, 0}},
                                  s);
            // 1 at take-off, 0 from a twelfth of the swing until 0.8, and 1 again at landing.
            step.straight = fore ? std::max(0.0f, std::max(1 - s * 12, (s - 0.8f) * 5)) : 0;
        }
        stand(pose, leg, step);
    }
    return pose;
}

}  // namespace art::horse
