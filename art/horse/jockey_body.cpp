/*
 * Shapes the rider out of rounded limbs and balls, and maps any point of that shape to a position
 * on the livery's picture. The two belong together: the axes and limits in spot follow the
 * coordinates used in sculptBody, so moving a joint or changing a size there calls for the same
 * change here. Limbs go through onLimb, which unrolls an arm or a leg, and every known place ends
 * in inside, which fits the result into its patch.
 */
#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <numbers>

#include "horse/jockey.h"

namespace art::jockey {

using glm::vec2;
using glm::vec3;

// Paired parts are given at positive x only; the rider's left comes from mirroring the half that
// is meshed from this clay. The last number of each limb and ball differs widely, from 0.05 at the
// seat to 0.006 at goggles and helmet, where edges have to stay crisp.
Clay sculptBody() {
    Clay clay;
    // Trunk in a loose jacket.
    clay.limb({{{0, 0.965f, -0.02f}, 0.085f, 0.090f, 0.135f},
               {{0, 1.030f, 0.02f}, 0.095f, 0.100f, 0.148f},
               {{0, 1.110f, 0.08f}, 0.090f, 0.095f, 0.142f},
               {{0, 1.220f, 0.155f}, 0.102f, 0.105f, 0.158f},
               {{0, 1.320f, 0.225f}, 0.088f, 0.090f, 0.158f},
               {{0, 1.375f, 0.262f}, 0.060f, 0.062f, 0.100f}},
              0.03f);
    clay.ball({0.070f, 0.955f, -0.065f}, {0.080f, 0.085f, 0.080f}, 0.05f);  // seat
    clay.limb({{{0, 1.37f, 0.26f}, 0.050f, 0.050f, 0.052f}, {{0, 1.45f, 0.30f}, 0.046f, 0.046f, 0.048f}}, 0.03f);
    // Head: jaw, chin, cheekbones, nose, lips and ear; goggles and helmet.
    clay.ball({0, 1.505f, 0.330f}, {0.071f, 0.100f, 0.088f}, 0.03f);
    clay.ball({0, 1.452f, 0.358f}, {0.052f, 0.044f, 0.055f}, 0.03f);
    clay.ball({0, 1.424f, 0.398f}, {0.020f, 0.017f, 0.018f}, 0.025f);
    clay.ball({0.038f, 1.477f, 0.388f}, {0.020f, 0.016f, 0.020f}, 0.025f);
    clay.limb({{{0, 1.500f, 0.415f}, 0.010f, 0.010f, 0.008f}, {{0, 1.474f, 0.432f}, 0.011f, 0.011f, 0.012f}}, 0.012f);
    clay.ball({0, 1.448f, 0.411f}, {0.021f, 0.009f, 0.011f}, 0.010f);
    clay.ball({0.073f, 1.486f, 0.320f}, {0.009f, 0.026f, 0.016f}, 0.006f);
    clay.ball({0.030f, 1.499f, 0.392f}, {0.036f, 0.019f, 0.035f}, 0.006f);
    clay.ball({0, 1.558f, 0.325f}, {0.095f, 0.088f, 0.116f}, 0.006f, {-8, 0, 0});
    clay.ball({0, 1.535f, 0.432f}, {0.068f, 0.007f, 0.046f}, 0.014f, {14, 0, 0});  // peak
    // Arms.
    clay.limb({{{0.130f, 1.345f, 0.230f}, 0.062f, 0.062f, 0.062f},
               {{0.180f, 1.310f, 0.262f}, 0.056f, 0.056f, 0.056f},
               {{0.222f, 1.230f, 0.320f}, 0.049f, 0.050f, 0.050f},
               {{0.253f, 1.155f, 0.380f}, 0.044f, 0.045f, 0.045f},
               {{0.243f, 1.110f, 0.495f}, 0.040f, 0.042f, 0.041f},
               {{0.233f, 1.075f, 0.590f}, 0.032f, 0.033f, 0.032f}},
              0.03f, {0.8f, 0.2f, -0.4f});
    // Fists, thumbs up.
    clay.limb({{{0.232f, 1.072f, 0.596f}, 0.025f, 0.025f, 0.020f}, {{0.229f, 1.060f, 0.640f}, 0.034f, 0.032f, 0.022f}},
              0.012f);
    clay.ball({0.224f, 1.044f, 0.672f}, {0.026f, 0.036f, 0.026f}, 0.014f, {15, 0, 0});
    clay.limb({{{0.216f, 1.078f, 0.640f}, 0.011f, 0.011f, 0.011f}, {{0.212f, 1.076f, 0.688f}, 0.010f, 0.010f, 0.010f}},
              0.008f);
    // Legs: breeches, then boots.
    clay.limb({{{0.080f, 0.965f, 0.000f}, 0.085f, 0.088f, 0.080f},
               {{0.108f, 0.895f, 0.070f}, 0.084f, 0.084f, 0.078f},
               {{0.145f, 0.800f, 0.170f}, 0.072f, 0.072f, 0.066f},
               {{0.180f, 0.705f, 0.265f}, 0.056f, 0.056f, 0.052f},
               {{0.188f, 0.650f, 0.265f}, 0.050f, 0.052f, 0.048f},
               {{0.194f, 0.560f, 0.225f}, 0.047f, 0.056f, 0.048f},
               {{0.200f, 0.450f, 0.182f}, 0.038f, 0.042f, 0.038f},
               {{0.205f, 0.345f, 0.145f}, 0.033f, 0.035f, 0.032f}},
              0.035f);
    clay.limb({{{0.206f, 0.306f, 0.100f}, 0.036f, 0.034f, 0.030f},
               {{0.208f, 0.306f, 0.170f}, 0.044f, 0.034f, 0.034f},
               {{0.212f, 0.296f, 0.250f}, 0.034f, 0.024f, 0.039f},
               {{0.214f, 0.290f, 0.305f}, 0.023f, 0.019f, 0.031f}},
              0.025f);
    clay.ball({0.206f, 0.278f, 0.096f}, {0.028f, 0.016f, 0.026f}, 0.010f);  // heel
    return clay;
}

namespace {
constexpr float pi = std::numbers::pi_v<float>;

// Keeps the position 0.6 of a pixel away from the edges of the patch, so that filtering does not
// pull in colour from the neighbouring patch. For glovePatch, x = 0 gives 108.6 / 128 instead of
// 108 / 128. Input outside 0 to 1 is allowed and ends at the border.
vec2 inside(const Patch& patch, float x, float y) {
    float u = std::clamp(patch.left + x * patch.wide, patch.left + 0.6f, patch.left + patch.wide - 0.6f);
    float v = std::clamp(patch.top + y * patch.high, patch.top + 0.6f, patch.top + patch.high - 0.6f);
    return vec2(u, v) / 128.0f;
}

// Along a limb of two bones, and round it from its outer side.
struct OnLimb {
    float along, round;
};
// The limb runs from a over the joint b to c. The point goes to the nearer bone, and the result is
// its share of the whole length and its angle away from side, 0 on that side and 1 opposite. Both
// bones need a length above zero, and side must not be parallel to either, or the normalising
// fails.
OnLimb onLimb(vec3 p, vec3 a, vec3 b, vec3 c, vec3 side) {
    auto part = [&](vec3 from, vec3 to) {
        vec3 step = to - from;
        float t = glm::dot(p - from, step) / glm::dot(step, step);
        // The clamp applies to the distance only. t itself stays free, so points beyond the ends
        // get a share below 0 or above 1, which the callers' offsets leave room for.
        vec3 off = p - from - step * std::clamp(t, 0.0f, 1.0f);
        return std::pair(t, off);
    };
    auto [t1, off1] = part(a, b);
    auto [t2, off2] = part(b, c);
    bool second = glm::dot(off2, off2) < glm::dot(off1, off1);
    vec3 along = glm::normalize(second ? c - b : b - a), off = second ? off2 : off1;
    vec3 across = glm::normalize(side - along * glm::dot(side, along));
    float angle = std::atan2(glm::dot(off, glm::cross(along, across)), glm::dot(off, across));
    float first = glm::length(b - a), last = glm::length(c - b);
    // With bones of 0.2 and 0.3, a point halfway down the second gives 0.2 + 0.5 * 0.3 = 0.35, a
    // share of 0.7.
    float length = second ? first + t2 * last : t1 * first;
    return {length / (first + last), std::abs(angle) / pi};
}
}  // namespace

vec2 spot(int place, vec3 p) {
    vec3 mirrored(std::abs(p.x), p.y, p.z);
    switch (place) {
        case shirtLeft:
        case shirtRight: {
            // Round the leaning trunk; the seam lies down the breast.
            vec3 spine = glm::normalize(vec3(0, 0.82f, 0.57f)), off = p - vec3(0, 1.0f, 0);
            float along = glm::dot(off, spine), up = off.y * 0.57f - off.z * 0.82f;
            // A point slightly across the middle is held on its own side, otherwise it would jump
            // to the other edge of the patch.
            float x = place == shirtLeft ? std::min(p.x, 0.0f) : std::max(p.x, 0.0f);
            // round is 0 on the back and 0.5 on the breast. There the left half reaches the left
            // edge of the patch and the right half the right edge, which is why the shirt needs
            // two places.
            float round = std::atan2(std::abs(x), up + 0.005f) / (2 * pi);
            return inside(shirtPatch, 0.5f + (place == shirtLeft ? -round : round), (0.475f - along) / 0.50f);
        }
        case sleeve: {
            OnLimb on = onLimb(mirrored, {0.150f, 1.35f, 0.235f}, {0.255f, 1.15f, 0.38f}, {0.230f, 1.065f, 0.615f},
                               {0.75f, 0.45f, -0.45f});
            return inside(sleevePatch, on.round, (on.along + 0.08f) / 1.1f);
        }
        case cap: {
            // From above, the rim drawn outwards.
            vec3 off = (p - vec3(0, 1.535f, 0.325f)) / vec3(0.098f, 0.088f, 0.118f);
            // 1 is reached at 108 degrees from the crown, a little below the widest part of the
            // helmet.
            float steep = std::atan2(glm::length(vec2(off.x, off.z)), off.y) / (pi * 0.60f);
            // Right at the crown there is no direction to normalise, so the centre is used.
            vec2 way = glm::length(vec2(off.x, off.z)) > 1e-4f ? glm::normalize(vec2(off.x, off.z)) : vec2(0);
            return inside(capPatch, 0.5f + way.x * steep * 0.47f, 0.46f + way.y * steep * 0.43f);
        }
        case face: {  // left and right alike, more room for the front
            // The power spreads the front: at the side of the head round is 0.5 and the result
            // about 0.69, so the front half gets 69 percent of the width.
            float round = std::atan2(mirrored.x, p.z - 0.33f) / pi;
            return inside(facePatch, 1 - std::pow(1 - round, 1.7f), (1.530f - p.y) / 0.140f);
        }
        case glove:
            return inside(glovePatch, (mirrored.x - 0.19f) / 0.07f, (0.72f - p.z) / 0.14f);
        case breeches:
        case boot: {
            OnLimb on = onLimb(mirrored, {0.085f, 0.97f, 0}, {0.185f, 0.69f, 0.28f}, {0.205f, 0.28f, 0.14f}, {1, 0, 0});
            if (place == breeches) return inside(breechesPatch, (on.along + 0.12f) / 0.80f, on.round);
            // The foot in front of z = 0.20 is laid out by its z, since the shin's axis hardly
            // tells its points apart: z = 0.30 lands at 0.94. The shaft uses its share of the leg,
            // where the knee is at about 0.485.
            return inside(bootPatch,
                          p.z > 0.20f && p.y < 0.34f ? 0.78f + (p.z - 0.20f) * 1.6f : (on.along - 0.50f) / 0.62f,
                          on.round);
        }
        default:
            return {};
    }
}

}  // namespace art::jockey
