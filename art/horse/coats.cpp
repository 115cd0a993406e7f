// The coats of horses, and a few that no horse has. All are painted on the body itself: heights, distances and patterns
// are metres on the standing horse.
#include "coats.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

namespace art::horse {
namespace {

using glm::vec2;
using glm::vec3;
using glm::vec4;

// A hash rather than a generator: the same cell gives the same number at each call, so a pattern
// stays where it is on the body. The casts to unsigned let negative cells wrap round in a defined
// way. The result has 65536 steps from 0 to 1, and cell (0, 0, 0) gives 0.
float chance(int x, int y, int z) {
    auto n = std::uint32_t(x) * 73856093u ^ std::uint32_t(y) * 19349663u ^ std::uint32_t(z) * 83492791u;
    n = (n ^ (n >> 13)) * 1274126177u;
    return float((n ^ (n >> 16)) & 0xffff) / 65535;
}

// Smooth noise from 0 to 1, mixed from the chances at the eight corners of the unit cell round p.
// A factor on p therefore sets the grain: cloud(p * 20) changes over about 5 cm. The curve on t is
// flat at both ends, so no creases show where cells meet. floor() comes before the cast, because a
// cast alone would round negative coordinates towards 0.
float cloud(vec3 p) {
    vec3 cell = glm::floor(p), t = p - cell;
    t = t * t * (3.0f - 2.0f * t);
    glm::ivec3 c(cell);
    auto row = [&](int y, int z) {
        return glm::mix(chance(c.x, c.y + y, c.z + z), chance(c.x + 1, c.y + y, c.z + z), t.x);
    };
    return glm::mix(glm::mix(row(0, 0), row(1, 0), t.y), glm::mix(row(0, 1), row(1, 1), t.y), t.z);
}

// Distances to the nearest and the second nearest of points strewn about, one in each cell of `size`.
struct Cells {
    float nearest = 9, second = 9;
    float own = 0;  // a random number of the nearest point, 0 to 1
};
// Searches the cell of p and its 26 neighbours, as the nearest point may lie in one of them. The
// distances found are in units of `size`, not in metres. The added 91, 57 and 33 draw further
// numbers from the same hash. On the border between two points `second - nearest` is 0, and from
// this the callers draw nets, patches and cracks.
Cells cells(vec3 p, float size) {
    p /= size;
    glm::ivec3 c(glm::floor(p));
    Cells found;
    for (int i = 0; i < 27; ++i) {
        glm::ivec3 n = c + glm::ivec3(i % 3, i / 3 % 3, i / 9) - 1;
        vec3 at =
            vec3(n) + vec3(chance(n.x, n.y, n.z), chance(n.x + 91, n.y, n.z), chance(n.x, n.y + 57, n.z)) * 0.8f + 0.1f;
        float away = glm::length(p - at);
        if (away < found.nearest) {
            found.second = found.nearest;
            found.nearest = away;
            found.own = chance(n.x, n.y, n.z + 33);
        } else {
            found.second = std::min(found.second, away);
        }
    }
    return found;
}

float step(float from, float to, float at) {
    float t = std::clamp((at - from) / (to - from), 0.0f, 1.0f);
    return t * t * (3 - 2 * t);
}

vec3 rgb(int code) {
    return vec3(float(code >> 16 & 255), float(code >> 8 & 255), float(code & 255)) / 255.0f;
}

bool isLeg(const Touch& at) {
    return at.place == foreleg || at.place == hindLeg;
}

// 1 on the lower legs, 0 on the body.
float lower(const Touch& at) {
    float joint = at.place == hindLeg ? 0.62f : 0.52f;
    return isLeg(at) ? step(joint + 0.20f, joint - 0.03f, at.point.y) : 0;
}

// The entries of `naturals` are filled in by position, so the order of these fields is fixed, and
// a new one belongs at the end with a default.
struct Natural {
    int body;
    int points = -1;  // lower legs, muzzle, rims of the ears; -1: as the body
    float socks = 0;  // height of white on the hind legs
    float foreSocks = 0;
    float blaze = 0;      // half width of white on the face
    float star = 0;       // radius of a white spot on the brow
    float dapples = 0;    // strength of the lighter rings of a grey
    float flecks = 0;     // small dark flecks of an old grey
    float mealy = 0.12f;  // lighter belly and flanks
};

vec3 hoof(const Touch& at, bool pale) {
    vec3 p = at.point;
    float rings = 0.86f + 0.18f * cloud(vec3(p.x * 5, p.y * 110, p.z * 5));
    return (pale ? rgb(0x9a8a74) : rgb(0x37302b)) * rings;
}
bool onHoof(const Touch& at) {
    return isLeg(at) && at.point.y < 0.086f;
}

// Paints in layers: dapples, shading, dark points, flecks, white marks, and the hoof last. Each
// covers what lies beneath it, so white hides a dark leg and the hoof hides the sock. Moving a
// layer changes the coats.
vec3 natural(const Natural& coat, const Touch& at) {
    vec3 p = at.point;
    vec3 color = rgb(coat.body);
    if (coat.dapples > 0) {
        // A dark net over light hair, clearest on flank and quarters.
        Cells mesh = cells(p + 0.03f * cloud(p * 20.0f), 0.064f);
        // Halfway between two points `second` equals `nearest`, and the first factor is just 0.06.
        // Little light hair gets there, and that leaves the dark net.
        float light = step(-0.1f, 0.6f, mesh.second - mesh.nearest) * step(0.80f, 0.10f, mesh.nearest);
        float clear = at.place == headSide ? 0.15f : at.place == neckSide ? 0.4f : 0.6f + 0.4f * step(0.1f, -0.4f, p.z);
        clear *= (1 - lower(at)) * (0.5f + 0.7f * cloud(p * 6.0f));
        // `clear` reaches at most 1.2, so with the dapple grey's 0.75 the share of light hair is
        // at most 1.26 * 0.75 = 0.945. A strength above 0.79 could overshoot the light colour.
        color = glm::mix(color * (1 - 0.10f * clear), rgb(0xd2d3d4), (0.12f + 0.95f * light * clear) * coat.dapples);
    }
    // Belly and flanks are paler, and the back is darker.
    float belly = step(0.1f, 0.9f, -at.normal.y) * step(0.80f, 0.95f, p.y);
    float flank = glm::length((p - vec3(0.2f, 1.05f, -0.34f)) / vec3(0.25f, 0.14f, 0.14f));
    // The larger of the two counts, so belly and flank do not add up where they overlap. With
    // mealy = 0.55 the flank becomes up to 1.55 times as bright and the belly up to 1.33 times.
    color *= 1 + coat.mealy * std::max(belly * 0.6f, step(1.4f, 0.3f, flank));
    color *= 1 - 0.13f * step(1.40f, 1.60f, p.y) * step(0.62f, 0.30f, p.z);
    color *= 0.95f + 0.10f * cloud(p * 7.0f);
    // Faint dapples, as a well-fed horse has them.
    if (at.place == trunk) color *= 0.98f + 0.045f * step(0.60f, 0.25f, cells(p, 0.062f).nearest);
    if (coat.points >= 0) {
        float dark = lower(at);
        if (at.place == headSide) dark = 0.85f * step(0.42f, 0.56f, inHead(p).x);
        if (isEar(at.place)) dark = 0.35f * step(1.98f, 2.05f, p.y) + 0.6f * step(2.04f, 2.12f, p.y);
        color = glm::mix(color, rgb(coat.points), dark);
    } else if (at.place == headSide) {
        color *= 1 - 0.35f * step(0.47f, 0.58f, inHead(p).x);
    }
    if (at.place == earFront) color *= 1 - 0.38f * step(1.98f, 2.04f, p.y);
    if (coat.flecks > 0) {
        Cells fleck = cells(p, 0.022f);
        color = glm::mix(color, rgb(0x8a6a55),
                         coat.flecks * step(0.30f, 0.16f, fleck.nearest) * (fleck.own > 0.55f ? 1.0f : 0.0f));
    }
    const vec3 white = rgb(0xece7df);
    // Up to 1.5 cm either way. It is added to the height or the distance before the comparison, so
    // that white ends in uneven hair and not in a clean line.
    float ragged = 0.03f * (cloud(p * 45.0f) - 0.5f);
    float socks = at.place == hindLeg ? coat.socks : coat.foreSocks;
    if (isLeg(at) && socks > 0) color = glm::mix(color, white, step(socks + 0.014f, socks - 0.014f, p.y + ragged));
    if (at.place == headSide) {
        vec2 h = inHead(p);
        if (h.y > 0 && coat.blaze > 0) {
            // Both branches give 1.7 at h.x = 0.16, so the outline has no break there. A blaze of
            // 0.026 is 4.4 cm wide to each side at that point and 2.3 cm from 0.30 on. The last
            // two factors close it at both ends.
            float width =
                coat.blaze *
                (h.x < 0.16f ? 0.7f + 1.0f * step(0.04f, 0.14f, h.x) : 1.7f - 0.8f * step(0.16f, 0.30f, h.x)) *
                step(0.03f, 0.07f, h.x) * step(0.60f, 0.52f, h.x);
            color = glm::mix(color, white, step(width + 0.006f, width - 0.006f, std::abs(p.x) + ragged * 0.4f));
        }
        if (h.y > 0 && coat.star > 0) {
            float away = glm::length(vec2(p.x * 1.25f, (h.x - 0.145f) * (h.x > 0.145f ? 0.8f : 1.2f)));
            color = glm::mix(color, white, step(coat.star + 0.006f, coat.star - 0.006f, away + ragged * 0.5f));
        }
    }
    if (onHoof(at)) color = hoof(at, socks > 0.1f);
    return color;
}

// coat() takes the entry at number - 1, so the order of these lines is the numbering of the coats
// from 1 to 13. A line put in between would renumber those after it.
const Natural naturals[] = {
    {0x84491f, 0x17120f},                               // bay
    {0x522c18, 0x14100e, 0, 0, 0, 0.022f},              // dark bay with a star
    {0x9a5524, 0x1b1411, 0.24f, 0, 0, 0.028f},          // bright bay, white behind
    {0xa65a27, -1, 0.30f, 0.22f, 0.026f},               // chestnut with a blaze
    {0x6a3418, -1, 0, 0, 0, 0.020f},                    // liver chestnut
    {0x272120, 0x131010, 0, 0, 0, 0, 0, 0, 0.05f},      // black
    {0x3b2419, 0x120f0e, 0, 0, 0, 0, 0, 0, 0.55f},      // brown, tan at belly and flanks
    {0x8d9094, 0x3b3c40, 0, 0, 0, 0, 0.75f},            // dapple grey
    {0xd6d4cf, 0x8f8c89, 0, 0, 0, 0, 0, 0.55f, 0.04f},  // flea-bitten grey
    {0xb9682f, -1, 0.14f, 0.14f, 0, 0.024f},            // light chestnut
    {0x6e3a1b, 0x16110f, 0.34f, 0.26f, 0.030f},         // bay with blaze and four white legs
    {0x55585d, 0x24252a, 0, 0, 0, 0.02f, 0.5f},         // steel grey
    {0xe7e2d9, 0xb9aea2, 0, 0, 0, 0, 0, 0, 0.02f},      // white
};

// Stripes follow the body: across the trunk, across the neck, round the legs.
float stripes(const Touch& at, float width, float wildness) {
    // The phase counts whole stripes: `width` metres make one dark and one light band, before the
    // factors of each place. `bend` shifts it by up to half of `wildness` either way.
    vec3 p = at.point;
    float bend = (cloud(p * 5.0f) - 0.5f) * wildness;
    float phase;
    if (at.place == neckSide) {
        phase = inNeck(p).x / width * 0.9f;
    } else if (at.place == headSide) {
        vec2 h = inHead(p);
        phase = (h.x + 0.5f * h.y) / width * 1.5f;
    } else if (at.place == foreleg) {
        phase = (1.5f - p.y) / width * (1 + 0.5f * lower(at));
    } else if (p.z > -0.12f) {
        phase = (p.z + 0.06f * p.y) / width;
    } else {
        // On the quarters the stripes fan out from the flank until they lie level, and so they go down the leg.
        constexpr float reach = 0.50f;
        // Measured from a pivot on the flank, off.x upwards and off.y backwards. Above the pivot
        // the angle grows to a quarter turn, 1.5708, and below it the depth in metres takes over
        // from the same value. A point 0.1 up and 0.1 back gives an arc of 0.39, and one 0.2 below
        // gives 0.99. At z = -0.12 above the pivot the arc is 0, so the stripes join those of the
        // trunk.
        vec2 off(p.y - 0.93f, -0.12f - p.z);
        float arc = off.x > 0 ? std::atan2(off.y, off.x) * reach : 1.5708f * reach - off.x;
        phase = (-0.12f + 0.06f * p.y - arc) / width * (at.place == hindLeg ? 1 + 0.15f * lower(at) : 1);
    }
    return std::sin((phase + bend) * 6.2831853f);
}

vec3 fantasy(int number, const Touch& at) {
    vec3 p = at.point;
    vec2 h = inHead(p);
    bool leg = isLeg(at), onFace = at.place == headSide;
    float under = step(0.0f, 0.6f, -at.normal.y) * step(0.78f, 0.92f, p.y) * step(1.15f, 1.0f, p.y);
    // Each case returns through this, so the hoof covers whatever pattern reaches it.
    auto hooved = [&](vec3 color, int code) {
        return onHoof(at) ? rgb(code) * (0.85f + 0.3f * cloud(vec3(p.x * 5, p.y * 110, p.z * 5))) : color;
    };
    switch (number) {
        case 14: {  // zebra
            float stripe = stripes(at, 0.105f, 0.55f);
            vec3 color = glm::mix(rgb(0xefebe3), rgb(0x191718), step(-0.12f, 0.12f, stripe));
            color = glm::mix(color, rgb(0xefebe3), under);
            if (onFace) color = glm::mix(color, rgb(0x221e1d), step(0.46f, 0.52f, h.x));
            return hooved(color, 0x2b2725);
        }
        case 15:
        case 19: {  // leopard, black leopard
            bool black = number == 19;
            vec3 fur =
                glm::mix(rgb(black ? 0x24222a : 0xd9a04d), rgb(black ? 0x302d38 : 0xf3e2c0), 0.2f + 0.8f * under);
            Cells spot = cells(p + 0.012f * cloud(p * 30.0f), leg || onFace ? 0.042f : 0.078f);
            // Legs and face get small full spots. Elsewhere a disc of nearly half a cell loses 85%
            // of its middle, which leaves a ring.
            float ring = leg || onFace
                             ? step(0.36f, 0.28f, spot.nearest)
                             : step(0.47f, 0.41f, spot.nearest) * (1 - 0.85f * step(0.27f, 0.20f, spot.nearest));
            float broken = step(0.25f, 0.40f, cloud(p * 34.0f));
            return hooved(glm::mix(fur, rgb(black ? 0x0c0b0f : 0x2a1a10), ring * broken), 0x2b2320);
        }
        case 16: {  // panda
            float black = leg ? 1 : 0;
            if (at.place == trunk || at.place == neckSide) {
                black = step(0.20f, 0.24f, p.z - 0.12f * (p.y - 1.2f)) * step(0.58f, 0.54f, p.z - 0.35f * (1.5f - p.y));
                black = std::max(black, step(0.99f, 0.94f, p.y));
            }
            if (onFace) {
                black = step(1.15f, 0.95f, glm::length((h - vec2(0.145f, 0.022f)) / vec2(0.062f, 0.045f)));
                black = std::max(black, step(0.52f, 0.55f, h.x));
            }
            if (isEar(at.place)) black = 1;
            return hooved(glm::mix(rgb(0xf2f0ea), rgb(0x1b1a1c), black), 0x3a3634);
        }
        case 17: {  // giraffe
            Cells patch = cells(p + 0.015f * cloud(p * 14.0f), leg ? 0.085f : onFace ? 0.07f : 0.135f);
            float edge =
                step(0.07f, 0.13f, patch.second - patch.nearest) * (1 - step(0.5f, 0.25f, p.y) * (leg ? 1 : 0));
            if (onFace) edge *= step(0.40f, 0.28f, h.x);
            vec3 patchColor = rgb(0x9c5a26) * (0.82f + 0.3f * patch.own);
            return hooved(glm::mix(rgb(0xf0dcae), patchColor, edge), 0x4a3a2c);
        }
        case 18: {  // gold
            float sheen = 0.5f + 0.5f * std::sin(p.y * 9 + p.z * 4 + 2 * cloud(p * 4.0f));
            vec3 color = glm::mix(rgb(0xc58a1c), rgb(0xffdf78),
                                  0.25f + 0.55f * sheen * (0.4f + 0.6f * std::max(at.normal.y, 0.0f)));
            return hooved(glm::mix(color, rgb(0xfff3c4), 0.7f * lower(at) * step(0.25f, 0.2f, p.y)), 0xa36a12);
        }
        case 20: {  // tiger
            float stripe = stripes(at, 0.135f, 0.9f);
            vec3 fur =
                glm::mix(rgb(0xdd7a1f), rgb(0xf7ead4),
                         std::max(under, onFace ? step(0.40f, 0.50f, h.x) : 0.8f * lower(at) * step(0.3f, 0.2f, p.y)));
            // The threshold wanders between 0.50 and 1.05. As a sine ends at 1, a stripe breaks
            // off where the threshold is higher, and elsewhere it swells and thins.
            float torn = 0.50f + 0.55f * cloud(p * 9.0f + 40.0f);
            return hooved(glm::mix(fur, rgb(0x1c120d), step(torn, torn + 0.14f, stripe)), 0x2c211b);
        }
        case 21: {  // dalmatian
            Cells dot = cells(p, leg || onFace ? 0.050f : 0.082f);
            float size = 0.20f + 0.20f * dot.own;
            vec3 color = glm::mix(rgb(0xf4f1eb), rgb(0x1d1b1d),
                                  step(size + 0.05f, size - 0.03f, dot.nearest) * (dot.own > 0.18f ? 1.0f : 0.0f));
            if (isEar(at.place)) color = rgb(0x242124);
            return hooved(color, 0x3a3534);
        }
        case 22: {  // captain: a navy coat with gold braid and white gaiters
            vec3 color = rgb(0x1c2f63) * (0.94f + 0.12f * cloud(p * 6.0f));
            const vec3 gold = rgb(0xf0bd3e);
            if (at.place == trunk) {
                // The absolute value mirrors the braid, so the three rings make five lines: at a
                // height of 1 m one at z = -0.55, and others 5 and 10 cm to either side.
                float rings = std::abs(p.z + 0.60f - 0.05f * p.y);  // braid round the croup, as on a sleeve
                for (float ring : {0.0f, 0.05f, 0.10f})
                    color =
                        glm::mix(color, gold, step(0.014f, 0.008f, std::abs(rings - ring)) * step(-0.4f, -0.45f, p.z));
                vec2 star = vec2(p.z - 0.40f, p.y - 1.32f);
                // The cosine has five crests in a turn, so the radius swings between 2.0 and 8.5
                // cm. The angle is taken from the vertical, which sets one point upright.
                float angle = std::atan2(star.x, star.y), radius = 0.085f * (0.62f + 0.38f * std::cos(angle * 5));
                color = glm::mix(color, gold, step(radius + 0.006f, radius - 0.006f, glm::length(star)));
            }
            if (leg) {
                color = glm::mix(color, rgb(0xf1eee6), step(0.44f, 0.42f, p.y));
                color = glm::mix(color, gold, step(0.016f, 0.010f, std::abs(p.y - 0.45f)));
            }
            if (onFace)
                color = glm::mix(color, rgb(0xf1eee6), step(0.022f, 0.016f, std::abs(p.x)) * (h.y > 0 ? 1.0f : 0.0f));
            return hooved(color, 0x1a1a20);
        }
        case 23: {  // ice
            Cells crack = cells(p, 0.17f);
            float edge = step(0.055f, 0.015f, crack.second - crack.nearest);
            vec3 color = glm::mix(rgb(0x8fc9e8), rgb(0xe4f6fd), 0.25f + 0.6f * crack.own);
            color = glm::mix(color, rgb(0xffffff), edge * 0.85f);
            color = glm::mix(color, rgb(0x4f9fd0), 0.7f * lower(at));
            return hooved(color, 0x2f6f9e);
        }
        case 24: {  // flame
            float rise =
                cloud(vec3(p.x * 6, p.y * 3.5f, p.z * 9)) * 0.55f + cloud(vec3(p.x * 14, p.y * 8, p.z * 20)) * 0.25f;
            // Both branches give 0.6175 at a height of 1 m, so the heat falls upwards without a
            // step, more slowly above that height. `rise` is 0.4 on average, and taking this away
            // lets the noise push both ways.
            float heat = 1.30f - (p.y < 1 ? 0.6175f + (p.y - 1) * 0.55f : (p.y - 0.35f) * 0.95f) + (rise - 0.4f) * 1.1f;
            vec2 n = inNeck(p);
            float mane = 0.15f + rise * 0.9f + 0.5f * step(0.06f, 0.16f, n.y);
            if (at.place == neckSide || onFace) heat = glm::mix(heat, mane, step(0.20f, 0.50f, n.x));
            if (onFace) heat = glm::mix(heat, 1.25f - h.x * 2.2f + (rise - 0.4f), step(0.02f, 0.16f, h.x));
            vec3 color = glm::mix(rgb(0x2a0d0c), rgb(0xb01c10), step(0.25f, 0.50f, heat));
            color = glm::mix(color, rgb(0xf4721a), step(0.50f, 0.66f, heat));
            color = glm::mix(color, rgb(0xffd548), step(0.72f, 0.95f, heat));
            return hooved(color, 0x1c0b0a);
        }
        default: {  // bat
            vec3 color = glm::mix(rgb(0x1b1822), rgb(0x3a2b4f), 0.5f * cloud(p * 4.0f) + 0.35f * under);
            if (at.place == trunk) {
                // A wing folded over each flank: five fingers from the shoulder, the skin hanging in arcs between them.
                vec2 w = vec2(0.42f - p.z, 1.50f - p.y);
                float reach = glm::length(w), angle = std::atan2(w.y, std::max(w.x, 0.001f));
                float finger = angle / 0.30f, between = std::abs(finger - std::floor(finger) - 0.5f) * 2;
                // `between` is 1 on a finger and 0 halfway to the next, so the skin ends at 0.84 m
                // on the fingers and at 0.62 m between them.
                float edge = 0.62f + 0.22f * between * between;
                float inside =
                    step(edge + 0.012f, edge - 0.012f, reach) * step(-0.05f, 0.02f, angle) * step(1.26f, 1.20f, angle);
                color = glm::mix(color, rgb(0x6d2a52), inside * 0.9f);
                color = glm::mix(color, rgb(0x120f18), inside * step(0.90f, 0.97f, between));
            }
            if (isEar(at.place)) color = at.place == earFront ? rgb(0x8e3a62) : rgb(0x17141d);
            return hooved(color, 0x0f0d12);
        }
    }
}

}  // namespace

vec2 offEye(vec3 point) {
    vec2 h = inHead(point);
    // 0.83 and 0.56 are nearly a unit vector, so the second value stays in metres, measured
    // aslant: upwards and towards the middle of the head. The absolute value serves both eyes.
    return {h.x - 0.192f, 0.83f * (h.y - 0.056f) - 0.56f * (std::abs(point.x) - 0.085f)};
}

vec2 inEye(vec3 point) {
    vec2 off = offEye(point);
    // Turns by about 40 degrees and then divides by the half axes, 28 mm and 11.5 mm, so the
    // corners of the eye lie at x = -1 and x = 1.
    return vec2(off.x * 0.76f + off.y * 0.65f, off.y * 0.76f - off.x * 0.65f) / vec2(0.028f, 0.0115f);
}

Paint coat(int number) {
    return [number, features = face()](const Touch& at) {
        // Numbers start at 1. From 14 on fantasy() takes over, and there a number without a case
        // of its own becomes the bat.
        vec3 color = number <= 13 ? natural(naturals[number - 1], at) : fantasy(number, at);
        // Folds between the muscles, the line of the lips, and the silk that a smooth coat shows on its upper side.
        color *= 0.60f + 0.40f * step(0.25f, 0.95f, at.open);
        color *= 1 + std::clamp(at.relief * 1.1f, -0.35f, 0.30f);
        if (at.place == headSide) {
            vec2 h = inHead(at.point);
            color *= 1 - 0.65f * step(0.495f, 0.53f, h.x) * step(0.007f, 0.002f, std::abs(h.y + 0.033f));
        }
        // The seventh power keeps the shine to places that face almost exactly this way: a product
        // of 0.9 leaves 0.48, and one of 0.7 leaves 0.08.
        float silk = std::pow(std::max(0.0f, glm::dot(at.normal, vec3(0.38f, 0.90f, 0.20f))), 7.0f);
        color = color * (0.90f + 0.36f * silk) + vec3(0.040f, 0.044f, 0.050f) * silk;
        vec4 feature = features(at);  // the game lays the face over the coat later, but the horse may be seen before
        return vec4(glm::mix(color, vec3(feature), feature.a), 1);
    };
}

Paint joints() {
    return [](const Touch& at) {
        if (!isLeg(at) || at.point.y > 0.75f) return vec4(0);
        vec3 p = at.point;
        float rim = at.point.y > 0.075f ? step(0.105f, 0.088f, p.y) : 0;  // the hair over the hoof
        float tendon = step(0.55f, 0.35f, at.open);
        // The alpha is the strength with which this dark tone lies over the coat. The larger part
        // counts, so rim and tendon do not add up.
        return vec4(0.05f, 0.04f, 0.04f, std::max(0.35f * rim, 0.30f * tendon));
    };
}

Paint face() {
    return [](const Touch& at) {
        if (at.place != headSide) return vec4(0);
        vec2 h = inHead(at.point), e = inEye(at.point);
        // The lids are two parabolas that meet at the corners. In the middle the eye is open from
        // -1 to 0.85. Beyond the corners `open` is negative, and no point can be inside both lids.
        float open = 1 - e.x * e.x, over = e.y - 0.85f * open, under = -e.y - open;  // beyond the lids
        if (over < 0 && under < 0) {
            vec3 color(0.03f, 0.02f, 0.018f);
            color = glm::mix(color, vec3(0.22f, 0.11f, 0.05f), step(-0.1f, -0.7f, e.y));
            color = glm::mix(color, vec3(0.92f), step(0.36f, 0.20f, glm::length((e - vec2(0.15f, 0.2f)) * vec2(2, 1))));
            return vec4(color, 1);
        }
        // Lashes and dark skin surround the eye. Above them lies the upper lid, which is lit and ends in a fold.
        float within = step(1.45f, 0.95f, std::abs(e.x));
        float lid = step(0.55f, 0.15f, std::max(over, under * 1.6f)) * 0.92f;
        float fold = 0.34f * step(0.32f, 0.05f, std::abs(over - 1.30f)) * within;
        float lit = 0.22f * step(0.30f, 0.05f, std::abs(over - 0.75f)) * within;
        // A point can return just one colour, so the lit lid shows only where it is stronger than
        // the dark around it.
        if (lit > lid + fold) return vec4(0.95f, 0.80f, 0.66f, lit);
        vec2 n = (h - vec2(0.543f, 0.014f)) / vec2(0.023f, 0.013f);
        n = vec2(n.x * 0.8f + n.y * 0.6f, n.y * 0.8f - n.x * 0.6f);
        n.y -= 0.35f * n.x * n.x;
        float nostril = step(1.15f, 0.75f, glm::length(n)) * 0.95f;
        return vec4(0.035f, 0.026f, 0.026f, std::max({lid, fold, nostril}));
    };
}

}  // namespace art::horse
