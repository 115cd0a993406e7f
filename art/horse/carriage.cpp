/*
 * Works out how a horse holds itself at one moment of a gallop, a walk or a rest: bends in degrees
 * and a place for each hoof. The gaits add up cosine waves that repeat once or twice a stride, so
 * moment 1 gives the same carriage as moment 0. The hooves share one cycle, each shifted by the
 * time it comes down: a straight run back over the ground, then a curve through keys in the air.
 * Carriages can be mixed before poseOf bends the bones and then sets the legs.
 */
#include "carriage.h"

#include <algorithm>
#include <cmath>
#include <glm/common.hpp>
#include <numbers>

namespace art::horse {
namespace {

constexpr float pi = std::numbers::pi_v<float>;

// Runs from 1 at `peak` down to -1 half a cycle later; adding a whole number to `moment` changes
// nothing.
float wave(float moment, float peak) {
    return std::cos(2 * pi * (moment - peak));
}

struct Key {
    float at, ahead, height, tip;
};

// Where a hoof is on its smooth way through the air.
Step through(const std::vector<Key>& keys, float at) {
    // Finds the stretch b to c that holds `at`. At either end the missing outer neighbour is
    // replaced by the end key itself. At least two keys are needed, in rising order of time.
    std::size_t i = 0;
    while (i + 2 < keys.size() && at > keys[i + 1].at) ++i;
    const Key &b = keys[i], &c = keys[i + 1], &a = keys[i == 0 ? 0 : i - 1],
              &d = keys[std::min(i + 2, keys.size() - 1)];
    float span = c.at - b.at, t = std::clamp((at - b.at) / span, 0.0f, 1.0f);
    auto curve = [&](float va, float vb, float vc, float vd) {
        // The slope at a key comes from its two neighbours and is scaled to this stretch, so the
        // hoof passes it without a jerk although the keys are unevenly spaced.
        float in = (vc - va) / std::max(c.at - a.at, 1e-4f) * span,
              out = (vd - vb) / std::max(d.at - b.at, 1e-4f) * span;
        float t2 = t * t, t3 = t2 * t;
        return vb * (2 * t3 - 3 * t2 + 1) + in * (t3 - 2 * t2 + t) + vc * (3 * t2 - 2 * t3) + out * (t3 - t2);
    };
    Step step;
    step.ahead = curve(a.ahead, b.ahead, c.ahead, d.ahead);
    // The curve can swing below its keys, which would put the hoof under the ground.
    step.height = std::max(0.0f, curve(a.height, b.height, c.height, d.height));
    step.tip = curve(a.tip, b.tip, c.tip, d.tip);
    return step;
}

// One hoof: on the ground it goes back as fast as the ground does, then it swings forward.
Step stride(float at, float front, float rear, float bearing, float sink, float roll, const std::vector<Key>& swing,
            bool fore) {
    // Leaves the part of the stride since the hoof came down: -0.02 becomes 0.98, late in the
    // swing.
    at -= std::floor(at);
    Step step;
    if (at < bearing) {
        float s = at / bearing;
        step.ahead = front + (rear - front) * s;
        // `give` peaks at s = 0.45 and is back at 0 by s = 0.91. The tip starts at s = 0.72 and
        // ends at `roll`, which must equal the tip of the first swing key or the hoof jumps.
        step.give = sink * std::sin(pi * std::min(1.0f, s * 1.1f));
        step.tip = s > 0.72f ? (s - 0.72f) / 0.28f * roll : 0;
        return step;
    }
    float s = (at - bearing) / (1 - bearing);
    step = through(swing, s);
    // For a fore leg this is 1 as the hoof leaves, 0 from s = 1/12 to 0.8, and 1 again as it
    // lands.
    step.straight = fore ? std::max(0.0f, std::max(1 - s * 12, (s - 0.8f) * 5)) : 0;
    return step;
}

// Each stride sends a wave down the tail, which grows on its way, and one along the mane.
void streamInTheWind(Carriage& now, float moment) {
    constexpr float carried[] = {26, 18, 5, 6, 6};
    // Relies on the tail bones following `dock` in number. Each peaks 0.22 of a stride after the
    // one before it and nods 4.5 degrees wider.
    for (int i = 0; i < 5; ++i) {
        float far = float(i), late = 0.2f + 0.22f * far;
        now.bend(dock + i, carried[i] + (4 + 4.5f * far) * wave(moment, late), 0,
                 2.8f * far * wave(moment, late + 0.3f));
    }
    for (std::size_t i = 0; i < looseBones; ++i) {
        float late = float(i) / looseBones, flutter = wave(moment * 2, late);
        now.blown[i] =
            glm::vec3(0, 0.16f, -0.36f) + glm::vec3(0, 0.075f, -0.01f) * (wave(moment, -late * 0.6f) + 0.5f * flutter);
        // The two waves are a quarter cycle apart, so `apart` is a level unit vector and the
        // strands spread evenly round a circle.
        glm::vec3 apart(wave(late, 0.1f), 0, wave(late, 0.35f));
        now.blown[looseBones + i] = apart * (0.10f + 0.05f * wave(moment, late)) + glm::vec3(0.03f, 0, 0.05f) * flutter;
    }
}

}  // namespace

Carriage mix(const Carriage& a, const Carriage& b, float share) {
    Carriage mixed;
    mixed.moved = glm::mix(a.moved, b.moved, share);
    mixed.hands = glm::mix(a.hands, b.hands, share);
    for (std::size_t i = 0; i < mixed.bent.size(); ++i) mixed.bent[i] = glm::mix(a.bent[i], b.bent[i], share);
    for (std::size_t i = 0; i < mixed.blown.size(); ++i) mixed.blown[i] = glm::mix(a.blown[i], b.blown[i], share);
    for (std::size_t i = 0; i < 4; ++i) {
        const Step &from = a.steps[i], &to = b.steps[i];
        auto between = [&](float Step::*value) { return glm::mix(from.*value, to.*value, share); };
        mixed.steps[i] = {between(&Step::ahead), between(&Step::height), between(&Step::tip), between(&Step::give),
                          between(&Step::straight)};
    }
    return mixed;
}

Pose poseOf(const Carriage& carriage) {
    Pose pose{boneCount};
    pose.moved[body] = carriage.moved;
    pose.moved[hands] = carriage.hands;
    for (std::size_t i = 0; i < carriage.blown.size(); ++i) pose.moved[mane + i] = carriage.blown[i] / looseShare;
    for (int bone = 0; bone < foreLeft; ++bone) {
        glm::vec3 bent = carriage.bent[std::size_t(bone)];
        bend(pose, bone, bent.x, bent.y, bent.z);
    }
    // Comes after the bends, because the legs have to reach the hooves from where the trunk now
    // is.
    for (int leg = 0; leg < 4; ++leg) stand(pose, leg, carriage.steps[std::size_t(leg)]);
    return pose;
}

Carriage gallop(const Gallop& gait, float moment) {
    Carriage now;
    float effort = gait.effort;
    // Hind legs first, then the fore legs, the leading one last; then all four are in the air.
    float pitch = -(3.0f + 0.6f * effort) * wave(moment, 0.10f);
    now.moved = {0, -0.085f - 0.025f * effort + 0.035f * wave(moment, 0.84f), 0.03f * wave(moment, 0.3f)};
    now.bend(body, pitch, 0, gait.turn * 0.12f);
    float gather = wave(moment, 0.93f);  // hind legs swing under the trunk
    now.bend(croup, 3.0f - (7.0f + 1.5f * effort) * gather);
    now.bend(chest, -1.5f * gather, gait.turn * 0.2f);
    float reach = wave(moment, 0.62f);
    // `hold` works against `effort` in neck, crest, head and hands alike. Half of the trunk's
    // pitch is taken back here.
    now.bend(neck, 12 + 8 * effort - 12 * gait.hold + (4.0f + 2 * effort) * reach - pitch * 0.5f, gait.turn * 0.4f);
    now.bend(crest, 5 + 5 * effort - 8 * gait.hold + 2.5f * reach, gait.turn * 0.4f);
    now.bend(head, -19 - 11 * effort + 27 * gait.hold - (5.0f + effort) * reach, gait.turn * 0.3f);
    for (int ear : {earLeft, earRight}) now.bend(ear, -38 - 12 * effort);
    streamInTheWind(now, moment);
    // The rider's hands go with the head; with more effort they push after it.
    now.hands = {0, -0.01f + 0.015f * reach, 0.02f + (0.035f + 0.05f * effort) * reach - 0.05f * gait.hold};

    bool right = gait.rightLead;
    // On the right lead the order is hind left, hind right, fore left, fore right; on the other
    // lead left and right change places. The last hoof is up again at about 0.66, and the next
    // lands at 1.02.
    std::array<float, 4> down{};  // when each hoof comes down
    down[right ? 2 : 3] = 0.02f;
    down[right ? 3 : 2] = 0.13f;
    down[right ? 0 : 1] = 0.37f;
    down[right ? 1 : 0] = 0.51f;
    for (std::size_t leg = 0; leg < 4; ++leg) {
        bool fore = leg < 2;
        float front = (fore ? 0.54f : 0.64f) + 0.03f * effort, rear = fore ? -0.70f : -0.66f;
        // A stride covers 19.8 * 0.42 = 8.32 metres. With no effort a fore hoof runs from 0.54 to
        // -0.70, 1.24 metres, so it is down for 0.15 of the stride; another share would make it
        // slide.
        float bearing = (front - rear) / (Gallop::speed * Gallop::seconds);  // part of the stride
        // The first and last keys repeat the ends of the ground run, so the hoof leaves and lands
        // without a jump. Shortly before landing it is ahead of `front` and comes back, already
        // moving with the ground.
        const std::vector<Key> foreSwing{{0, rear, 0, 42},
                                         {0.10f, rear - 0.02f, 0.14f, 95},
                                         {0.28f, rear + 0.22f, 0.46f, 135},
                                         {0.50f, -0.10f, 0.52f, 125},
                                         {0.70f, 0.36f, 0.46f, 75},
                                         {0.87f, front + 0.16f, 0.24f, 12},
                                         {1, front, 0, 0}};
        const std::vector<Key> hindSwing{{0, rear, 0, 42},
                                         {0.12f, rear - 0.10f, 0.16f, 95},
                                         {0.30f, rear + 0.10f, 0.42f, 110},
                                         {0.52f, -0.06f, 0.40f, 85},
                                         {0.75f, 0.50f, 0.30f, 35},
                                         {0.90f, front + 0.10f, 0.13f, 5},
                                         {1, front, 0, 0}};
        now.steps[leg] = stride(moment - down[leg], front, rear, bearing, 34, 42, fore ? foreSwing : hindSwing, fore);
    }
    return now;
}

Carriage walk(float moment) {
    Carriage now = atEase();
    now.moved = {0.012f * wave(moment, 0.30f), -0.012f + 0.008f * wave(moment * 2, 0.1f), 0};
    now.bend(body, 0.7f * wave(moment * 2, 0.25f), 0, 1.4f * wave(moment, 0.30f));
    now.bend(croup, 0, 2.0f * wave(moment, 0.1f), 1.5f * wave(moment, 0.55f));
    now.bend(chest, 0, -1.5f * wave(moment, 0.1f));
    now.bend(neck, 9 + 3.2f * wave(moment * 2, 0.15f), 1.5f * wave(moment, 0.1f));
    now.bend(crest, 5 + 2.0f * wave(moment * 2, 0.2f));
    now.bend(head, -4 - 3.0f * wave(moment * 2, 0.25f), 1.0f * wave(moment, 0.2f));
    now.bend(tail1, 2, 0, 4 * wave(moment, 0.2f));
    now.bend(tail2, 0, 0, 5 * wave(moment, 0.35f));
    now.bend(tail3, 0, 0, 5 * wave(moment, 0.5f));
    now.bend(tail4, 0, 0, 6 * wave(moment, 0.65f));
    // Left hind, left fore, right hind, right fore.
    constexpr float down[4] = {0.25f, 0.75f, 0.0f, 0.5f};
    constexpr float bearing = 0.62f;
    // Here the time on the ground is given and the length follows: 1.55 * 1.12 * 0.62 = 1.08
    // metres. With 0.62 of the stride for each hoof, two or three are down at any moment.
    constexpr float way = Walk::speed * Walk::seconds * bearing;
    for (std::size_t leg = 0; leg < 4; ++leg) {
        bool fore = leg < 2;
        float front = fore ? way * 0.46f : way * 0.52f, rear = front - way;
        const std::vector<Key> swing = fore ? std::vector<Key>{{0, rear, 0, 38},
                                                               {0.22f, rear + 0.12f, 0.13f, 70},
                                                               {0.50f, 0.02f, 0.15f, 45},
                                                               {0.80f, front - 0.04f, 0.08f, 2},
                                                               {1, front, 0, 0}}
                                            : std::vector<Key>{{0, rear, 0, 38},
                                                               {0.25f, rear + 0.16f, 0.10f, 50},
                                                               {0.55f, 0.08f, 0.10f, 22},
                                                               {0.85f, front - 0.02f, 0.04f, 0},
                                                               {1, front, 0, 0}};
        now.steps[leg] = stride(moment - down[leg], front, rear, bearing, 10, 38, swing, fore);
    }
    return now;
}

Carriage atEase(float breath) {
    Carriage now;
    now.moved.y = 0.004f * breath;
    now.bend(chest, -0.4f * breath);
    now.bend(neck, -0.5f * breath);
    now.bend(dock, 3);
    return now;
}

Carriage through(const std::vector<Moment>& moments, float at) {
    std::size_t i = 0;
    while (i + 2 < moments.size() && at > moments[i + 1].at) ++i;
    float t = std::clamp((at - moments[i].at) / (moments[i + 1].at - moments[i].at), 0.0f, 1.0f);
    // Eases in and out, so the motion rests at each moment: a quarter of the time brings 0.16 of
    // the change. Needs at least two moments, each later than the one before.
    return mix(moments[i].carriage, moments[i + 1].carriage, t * t * (3 - 2 * t));
}

}  // namespace art::horse
