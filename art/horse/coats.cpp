// The coats of horses, and a few that no horse has.
#include "coats.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

namespace art::horse {
namespace {

using glm::vec3;
using glm::vec4;

float chance(int x, int y, int z) {
    auto n = std::uint32_t(x) * 73856093u ^ std::uint32_t(y) * 19349663u ^ std::uint32_t(z) * 83492791u;
    n = (n ^ (n >> 13)) * 1274126177u;
    return float((n ^ (n >> 16)) & 0xffff) / 65535;
}

float cloud(vec3 p) {
    vec3 cell = glm::floor(p), t = p - cell;
    t = t * t * (3.0f - 2.0f * t);
    glm::ivec3 c(cell);
    auto row = [&](int y, int z) {
        return glm::mix(chance(c.x, c.y + y, c.z + z), chance(c.x + 1, c.y + y, c.z + z), t.x);
    };
    return glm::mix(glm::mix(row(0, 0), row(1, 0), t.y), glm::mix(row(0, 1), row(1, 1), t.y), t.z);
}

float step(float from, float to, float at) {
    float t = std::clamp((at - from) / (to - from), 0.0f, 1.0f);
    return t * t * (3 - 2 * t);
}

vec3 rgb(int code) {
    return vec3(float(code >> 16 & 255), float(code >> 8 & 255), float(code & 255)) / 255.0f;
}

struct Coat {
    vec3 body;
    vec3 points;        // legs below the knee, muzzle, ears
    float pointed = 0;  // how far up they are dark
    float socks = 0;    // height of white legs
    float blaze = 0;    // half width of white on the face
};

constexpr int hoofDark = 0x2b241f;

vec3 natural(const Coat& coat, const Touch& at) {
    vec3 p = at.point;
    bool leg = at.place == Place::foreleg || at.place == Place::hindLeg;
    float knee = at.place == Place::foreleg ? 0.56f : 0.64f;
    vec3 color = coat.body;
    // Lighter under the belly and in the flanks, darker along the back.
    color *= 1 + 0.10f * step(1.25f, 0.9f, p.y) * (leg ? 0 : 1) -
             0.10f * step(1.35f, 1.62f, p.y) * (at.place == Place::trunk ? 1 : 0.3f);
    color *= 0.94f + 0.12f * cloud(p * 9.0f);
    if (coat.pointed > 0) {
        float dark = leg ? step(knee + 0.18f, knee - 0.04f, p.y) : 0;
        if (at.place == Place::head) dark = std::max(dark, 0.75f * step(1.62f, 1.52f, p.y));
        if (at.place == Place::earFront || at.place == Place::earBack) dark = 0.3f + 0.6f * step(2.04f, 2.12f, p.y);
        color = glm::mix(color, coat.points, dark * coat.pointed);
    }
    float ragged = 0.02f * (cloud(p * 40.0f) - 0.5f);
    if (leg && coat.socks > 0)
        color = glm::mix(color, rgb(0xe9e4dc), step(coat.socks + 0.015f, coat.socks - 0.015f, p.y + ragged));
    if (at.place == Place::head && coat.blaze > 0) {
        float face = (p.y - 1.955f) * 0.631f + (p.z - 1.095f) * 0.777f;
        float along = (p.y - 1.955f) * -0.777f + (p.z - 1.095f) * 0.631f;
        float width = coat.blaze * (along < 0.17f ? step(0.04f, 0.13f, along) * 1.5f : 0.9f) * step(0.58f, 0.5f, along);
        if (face > 0)
            color = glm::mix(color, rgb(0xece7e0), step(width + 0.008f, width - 0.008f, std::abs(p.x) + ragged * 0.5f));
    }
    if (leg && p.y < 0.088f)
        color = rgb(coat.socks > 0 ? 0x8d7d68 : hoofDark) * (0.85f + 0.3f * cloud(vec3(p.x * 6, p.y * 90, p.z * 6)));
    return color;
}

}  // namespace

Paint coat(int number) {
    Coat bay{rgb(0x7a4524), rgb(0x1c1613), 1, 0, 0};
    (void)number;
    return [=](const Touch& at) {
        vec3 color = natural(bay, at);
        color *= 0.55f + 0.45f * at.open;
        return vec4(color, 1);
    };
}

}  // namespace art::horse
