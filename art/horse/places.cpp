/*
 * Decides to which part of the skin picture a triangle of the body belongs, and where in that part
 * a point lies. `placeOf` chooses the part from the triangle's middle and bone weights; `spot`
 * then measures the point along and around that part, in frames laid along head, neck or leg, and
 * scales the result into the part's rectangle. The rectangles are in pixels of 256 and the results
 * run from 0 to 1. `drawLayer` cuts finished pictures out of the same layout.
 */
#include "places.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <numbers>

#include "horse/rig.h"

namespace art::horse {
namespace {

using glm::vec2;
using glm::vec3;
using glm::vec4;

// 0 at the front or top of a limb, 1 at its back or bottom, the same on both sides.
float around(float side, float front) {
    // Dropping the sign of `side` is what makes left and right share pixels. Straight ahead gives
    // 0, straight sideways 0.5, straight behind 1.
    return std::atan2(std::abs(side), front) / std::numbers::pi_v<float>;
}

// Keeps one pixel clear of the rectangle's edges, so that neighbours don't bleed in. `mix` doesn't
// limit x and y, so the clamp catches points beyond the range: from 0 to 128, x = 1 gives 127 and
// x = 2 stops at 127.5.
vec2 within(float left, float top, float right, float bottom, float x, float y) {
    return vec2(std::clamp(glm::mix(left + 1, right - 1, x), left + 0.5f, right - 0.5f),
                std::clamp(glm::mix(top + 1, bottom - 1, y), top + 0.5f, bottom - 0.5f)) /
           256.0f;
}

vec2 hindAxis(float y) {
    // Pairs of height and place along the horse, by rising height. At 0.40, halfway between 0.28
    // and 0.52, the axis is at -0.779. Beyond either end the last value holds.
    static const vec2 axis[] = {{0, -0.68f},      {0.095f, -0.715f}, {0.15f, -0.738f}, {0.215f, -0.762f},
                                {0.28f, -0.773f}, {0.52f, -0.785f},  {0.62f, -0.79f},  {0.71f, -0.75f},
                                {0.80f, -0.68f},  {0.95f, -0.59f},   {1.2f, -0.60f}};
    std::size_t i = 0;
    while (i + 2 < std::size(axis) && y > axis[i + 1].x) ++i;
    float t = std::clamp((y - axis[i].x) / (axis[i + 1].x - axis[i].x), 0.0f, 1.0f);
    return {0.133f, glm::mix(axis[i].y, axis[i + 1].y, t)};
}

}  // namespace

vec2 inHead(vec3 p) {
    return {(p.y - 1.955f) * -0.777f + (p.z - 1.095f) * 0.631f, (p.y - 1.955f) * 0.631f + (p.z - 1.095f) * 0.777f};
}

vec2 inNeck(vec3 p) {
    return {((p.y - 1.28f) + (p.z - 0.40f)) * 0.7071f, ((p.y - 1.28f) - (p.z - 0.40f)) * 0.7071f};
}

// Below the head's axis the line slants forward: 0.1 under it, a point must be 0.10 along the head
// to count as ahead.
float aheadOfNeck(vec3 p) {
    vec2 at = inHead(p);
    return at.x + 0.02f + 1.20f * std::min(at.y, 0.0f);
}

vec2 spot(int place, vec3 p) {
    switch (place) {
        case trunk:
            return within(0, 0, 128, 165, around(p.x, p.y - 1.22f - 0.45f * std::clamp(p.z - 0.35f, 0.0f, 0.4f)),
                          (p.z + 0.86f) / 1.66f);
        case neckSide: {
            vec2 at = inNeck(p);
            return within(129, 0, 256, 50, (at.x + 0.05f) / 1.05f, around(p.x, at.y));
        }
        case headSide: {
            vec2 at = inHead(p);
            float along = (at.x + 0.09f) / 0.70f;
            // The sine is 0.951 at both 0 and 1, so the ends stay put, and the slope stays above
            // 0, so points keep their order.
            along +=
                0.032f * (std::sin(4 * std::numbers::pi_v<float> * (along - 0.4f)) - 0.951f);  // more for eye and lips
            return within(136, 166, 256, 256, along, 1 - around(p.x, at.y + 0.01f));
        }
        case earFront:
        case earBack: {
            float top = place == earFront ? 166 : 211;
            return within(119, top, 135, top + 45, (std::abs(p.x) - 0.02f) / 0.07f, (2.145f - p.y) / 0.20f);
        }
        case foreleg: {
            float z = p.y < 0.205f ? glm::mix(0.57f, 0.492f, p.y / 0.205f) : 0.495f;
            return within(0, 166, 118, 210, p.y / 1.08f, around(std::abs(p.x) - 0.13f, p.z - z));
        }
        case hindLeg: {
            vec2 axis = hindAxis(p.y);
            return within(0, 211, 118, 256, p.y / 1.12f, around(std::abs(p.x) - axis.x, p.z - axis.y));
        }
    }
    return {};
}

// Never gives an ear's place. The head is tested before the neck, because its points pass the
// neck's test too. The shares of three corners add up to at most 3, so 1.5 means half the weight
// is on the lower leg.
int placeOf(const Surface& body, const std::vector<Hold>& held, glm::ivec3 tri) {
    auto share = [&](int point, int first, int last) {
        int sum = 0;
        const Hold& hold = held[std::size_t(point)];
        for (int k = 0; k < 4; ++k) {
            int bone = hold.bones[k];
            if (bone >= first && bone <= last) sum += hold.weights[k];
        }
        return float(sum) / 255;
    };
    vec3 middle(0);
    float fore = 0, hind = 0;
    for (int k = 0; k < 3; ++k) {
        middle += body.points[std::size_t(tri[k])] / 3.0f;
        fore += share(tri[k], foreLeft + 2, foreLeft + 5) + share(tri[k], foreRight + 2, foreRight + 5);
        hind += share(tri[k], hindLeft + 1, hindLeft + 4) + share(tri[k], hindRight + 1, hindRight + 4);
    }
    if (middle.y > 1.4f && middle.z > 0.95f && aheadOfNeck(middle) > 0) {
        return headSide;
    } else if ((middle.y - 1.60f) * 0.35f + (middle.z - 0.42f) * 0.47f > 0) {
        return neckSide;
    } else if (fore > 1.5f && middle.y < 1.05f) {
        return foreleg;
    } else if (hind > 1.5f && middle.y < 1.09f) {
        return hindLeg;
    }
    return trunk;
}

void drawLayer(Output& out, const std::string& name, int left, int top, const std::vector<vec4>& painted) {
    out.picture(name + "_256", cropped(painted, 256, left, top), 1);
    out.picture(name + "_128", cropped(painted, 128, left / 2, top / 2), 1);
}

}  // namespace art::horse
