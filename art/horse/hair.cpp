#include "hair.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <numbers>
#include <random>

#include "horse/rig.h"
#include "horse/sheet.h"

namespace art::horse {
namespace {

using glm::vec2;
using glm::vec3;

constexpr float pi = std::numbers::pi_v<float>;

class Chance {
  public:
    explicit Chance(int seed) : random(std::uint32_t(seed)) {}
    float operator()(float from, float to) { return glm::mix(from, to, float(random() % 10000) / 10000); }

  private:
    std::mt19937 random;
};

int byDetail(Detail detail, int far, int near, int portrait) {
    return detail == Detail::far ? far : detail == Detail::near ? near : portrait;
}

// The picture has a fringe along its top, and single locks side by side below that. Both have about the same shape on
// it as on the horse, because squeezed strands would blur. `across` and `down` go from 0 to 1.
constexpr int size = 512, fringeHeight = 160, lockTop = 176, lockWidth = 64, lockKinds = size / lockWidth;

vec2 onFringe(float across, float down) {
    return {across, down * fringeHeight / size};
}
vec2 onLock(int number, float across, float down) {
    return {(float(number % lockKinds) + across) / lockKinds, glm::mix(float(lockTop + 4) / size, 1.0f, down)};
}

// Lets a point of the hair follow a loose bone besides the bones of the skin or tail. `free`: how much, from 0 to 1.
Hold loosened(Hold hold, int bone, float free) {
    auto least = std::ranges::min_element(hold.weights) - hold.weights;
    float kept = (1 - looseShare * free) * 255 / float(255 - hold.weights[least]);
    hold.weights[least] = 0;
    int left = 255;
    for (std::uint8_t& weight : hold.weights) left -= weight = std::uint8_t(float(weight) * kept);
    hold.bones[least] = std::uint8_t(bone);
    hold.weights[least] = std::uint8_t(left);
    return hold;
}

// One layer of the mane, from the crest down one side of the neck.
struct Fall {
    float side;
    float length;
    float lift;   // off the skin
    float flies;  // how far it follows the wind, 0 to 1
    bool flipped = false;
};

void addMane(Sheet& sheet, const Figure& figure, const Fall& fall, int along, int down) {
    const Clay& clay = figure.clay;
    const vec3 withers(0, 1.42f, 0.44f), poll(0, 1.895f, 1.085f);
    sheet.start(down + 1);
    for (int i = 0; i <= along; ++i) {
        float s = float(i) / float(along);
        float length = fall.length * std::min({1.0f, 0.22f + s * 2.4f, 0.55f + (1 - s) * 2.2f});
        int bone = mane + std::min(int(s * looseBones), looseBones - 1);
        vec3 up = glm::normalize(glm::mix(vec3(0, 0.80f, -0.60f), vec3(0, 0.95f, -0.35f), s * s * s));
        vec3 on = outOf(clay, glm::mix(withers, poll, s), up);
        float fallen = 0;
        for (int j = 0; j <= down; ++j) {
            // Over the crest, then down the skin as its weight takes it.
            float share = std::pow(float(j) / float(down), 1.3f);
            for (; fallen < share * length; fallen += 0.005f) {
                vec3 pull = vec3(fall.side, 0, 0) * std::max(0.0f, 1 - fallen * 14) +
                            glm::mix(-up, vec3(0, -1, 0.12f), std::min(1.0f, fallen * 9)) * std::min(1.0f, fallen * 30);
                vec3 normal = clay.normal(on, smooth);
                on = clay.onSurface(on + glm::normalize(pull - normal * glm::dot(pull, normal)) * 0.005f);
            }
            vec3 normal = j == 0 ? up : clay.normal(on, smooth);
            float wave = 0.005f * share * std::sin(s * 31 + fall.lift * 200);
            float lift = j == 0 ? 0.026f : fall.lift * (1 + 0.5f * std::sin(pi * share)) + wave;
            sheet.add(on + normal * lift * std::min(1.0f, 0.35f + s * 4), normal + up * 0.4f,
                      onFringe(fall.flipped ? 1 - s : s, share),
                      loosened(nearest(figure, on), bone, fall.flies * share * length / fall.length));
        }
    }
    sheet.weave(fall.side > 0);
}

// The forelock falls between the ears onto the brow. Its end is moved `aside`.
void addForelock(Sheet& sheet, const Figure& figure, int number, float aside, int rows) {
    const Clay& clay = figure.clay;
    sheet.start(3);
    for (int i = 0; i <= rows; ++i) {
        float s = float(i) / float(rows);
        vec3 way = glm::normalize(glm::mix(vec3(0, 1, -0.35f), vec3(0, 0.02f, 1), s));
        vec3 middle = outOf(clay, {0, 1.87f, 1.12f}, way);
        for (float side : {-1.0f, 0.0f, 1.0f}) {
            vec3 at = clay.onSurface(middle + vec3(side * 0.046f + aside * s * s, 0, 0));
            vec3 normal = clay.normal(at, smooth);
            float lift = (0.030f - 0.012f * s - 0.004f * float(number)) * (side == 0 ? 1 : 0.55f);
            sheet.add(at + normal * lift, normal, onLock(number, 0.5f + side / 2, s), nearest(figure, at));
        }
    }
    sheet.weave(true);
}

// The tail from its root (0) to its end (1): out over the buttocks in an arch, then down.
vec3 tailAt(float s) {
    float arch = 1 - std::exp(-s * 9);
    return {0, 1.475f - 1.22f * s + 0.115f * arch, -0.765f - 0.275f * arch + 0.07f * s * s};
}
float tailWidth(float s) {
    return 0.030f + 0.085f * std::sin(pi * 0.80f * std::pow(s, 0.85f));
}
// A direction away from the middle of the tail: at `angle` 0 it points to the back.
vec3 offTail(float s, float angle) {
    vec3 along = glm::normalize(tailAt(s + 0.01f) - tailAt(s));
    return vec3(std::sin(angle), 0, 0) + vec3(0, -along.z, along.y) * std::cos(angle);
}
// Each bone hands over to the next, so that the tail bends in one curve.
Hold tailHold(float s) {
    float bone = std::clamp((s - 0.04f) / 0.205f, 0.0f, 4.0f);
    int upper = std::min(int(bone), 3);
    auto lower = std::uint8_t(std::lround(255 * (bone - float(upper))));
    return {{std::uint8_t(dock + upper), std::uint8_t(dock + upper + 1), 0, 0},
            {std::uint8_t(255 - lower), lower, 0, 0}};
}

// The tail has a core that nobody can see through, and round it locks that part in the wind.
void addTail(Sheet& sheet, Detail detail) {
    const int rows = byDetail(detail, 4, 7, 16), sides = byDetail(detail, 3, 5, 8), locks = byDetail(detail, 3, 7, 22);
    auto down = [&](int row) { return std::pow(float(row) / float(rows), 1.35f); };
    sheet.start(sides + 1);
    for (int i = 0; i <= rows; ++i) {
        float s = down(i) * 0.85f;
        for (int j = 0; j <= sides; ++j) {
            vec3 off = offTail(s, 2 * pi * float(j) / float(sides));
            sheet.add(tailAt(s) + off * tailWidth(s) * (0.85f - 0.55f * s), off,
                      onFringe(0.2f * float(j) / float(sides), down(i)), tailHold(s));
        }
    }
    sheet.weave();

    Chance chance(7);
    for (int lock = 0; lock < locks; ++lock) {
        float angle = float(lock) * 2.4f, length = lock < 3 ? 1 : chance(0.62f, 1), out = chance(0.7f, 1.15f);
        float twist = chance(-0.7f, 0.7f), curl = chance(0, 2 * pi);
        float half = detail == Detail::portrait ? 0.062f : 0.095f;
        sheet.start(2);
        for (int i = 0; i <= rows; ++i) {
            float s = down(i) * length;
            vec3 off = offTail(s, angle + twist * s), across = offTail(s, angle + twist * s * 2 + pi / 2);
            vec3 middle = tailAt(s) + off * tailWidth(s) * glm::mix(0.9f, out, std::min(1.0f, s * 3)) +
                          across * (0.022f * s * std::sin(s * 9 + curl));
            for (float side : {-1.0f, 1.0f}) {
                sheet.add(middle + across * (side * half * std::min(1.0f, 0.25f + s * 2.4f)),
                          off + across * (side * 0.5f) + vec3(0, 0.25f, 0), onLock(lock, 0.5f + side / 2, down(i)),
                          loosened(tailHold(s), wisp + lock % looseBones, s * s));
            }
        }
        sheet.weave();
    }
}

// A few hairs that keep together and end in a point. Places are pixels, `length` is a share of its patch's height.
struct Strand {
    float root, tip, half, length;
};

struct Patch {
    int left, right, top, height;
};

struct Tone {
    vec3 dark, light;
};

void paint(Image& image, const Patch& patch, const Strand& strand, const Tone& tone, float bright, Chance& chance) {
    float sway = chance(1, 5), phase = chance(0, 2 * pi), gloss = chance(0.20f, 0.36f), grain = chance(0, 2 * pi);
    for (int y = 0; y < int(strand.length * float(patch.height)); ++y) {
        float down = float(y) / float(patch.height), t = down / strand.length;
        float middle = glm::mix(strand.root, strand.tip, t * t * (3 - 2 * t)) + sway * t * std::sin(down * 8 + phase);
        float half = strand.half * (1 - t * t * t * t) + 0.3f;
        // Dark at the roots, a band of light where the hair bends, and ends that the sun has bleached.
        float light = bright * (0.50f + 0.55f * std::exp(-(down - gloss) * (down - gloss) * 60) + 0.30f * t * t);
        for (int x = std::max(patch.left, int(middle - half)); x <= std::min(patch.right - 1, int(middle + half) + 1);
             ++x) {
            float off = float(x) - middle, cover = std::clamp(half - std::abs(off) + 0.5f, 0.0f, 1.0f);
            float round = 1 - 0.35f * std::min(1.0f, off * off / (half * half));
            vec3 color = glm::mix(tone.dark, tone.light, light * round * (1 + 0.18f * std::sin(off * 1.9f + grain)));
            std::uint8_t* to = image.at(x, patch.top + y);
            float under = float(to[3]) / 255 * (1 - cover);
            if (cover == 0) continue;
            for (int k = 0; k < 3; ++k)
                to[k] = std::uint8_t((std::min(color[k], 1.0f) * 255 * cover + float(to[k]) * under) / (cover + under));
            to[3] = std::uint8_t(255 * (cover + under));
        }
    }
}

}  // namespace

void addHair(platform::Mesh& mesh, const Figure& figure, Detail detail) {
    Sheet sheet(mesh);
    // Most of the mane lies on the left of the neck.
    const int along = byDetail(detail, 5, 10, 32), down = byDetail(detail, 2, 3, 7);
    addMane(sheet, figure, {-1, 0.35f, 0.016f, 0.34f}, along, down);
    addMane(sheet, figure, {1, 0.26f, 0.016f, 0.24f, true}, along, byDetail(detail, 1, 2, 6));
    if (detail != Detail::far) addMane(sheet, figure, {-1, 0.22f, 0.026f, 1, true}, along, byDetail(detail, 1, 2, 6));
    addForelock(sheet, figure, 0, -0.022f, byDetail(detail, 2, 4, 8));
    if (detail == Detail::portrait) addForelock(sheet, figure, 1, 0.020f, 8);
    addTail(sheet, detail);
    mesh.partEnds.push_back(std::uint32_t(mesh.indices.size()));
}

Image hairPicture(int number) {
    static const Tone tones[] = {{{0.035f, 0.03f, 0.03f}, {0.23f, 0.20f, 0.20f}},  // black
                                 {{0.12f, 0.065f, 0.04f}, {0.40f, 0.24f, 0.14f}},  // brown
                                 {{0.27f, 0.12f, 0.055f}, {0.72f, 0.43f, 0.21f}},  // chestnut
                                 {{0.33f, 0.33f, 0.35f}, {0.86f, 0.86f, 0.87f}},   // grey
                                 {{0.64f, 0.55f, 0.41f}, {1.00f, 0.97f, 0.88f}}};  // flaxen
    const Tone& tone = tones[std::clamp(number, 1, 5) - 1];
    Image image(size, size);
    Chance chance(4000 + number);
    // The fringe: thick at the roots, and over that strands that gather in locks of uneven length.
    const Patch fringe{0, size, 0, fringeHeight};
    for (int x = 0; x <= size; x += 4)
        paint(image, fringe, {float(x), float(x), 5, chance(0.45f, 0.66f)}, tone, chance(0.3f, 0.6f), chance);
    for (int lock = 0; lock < 42; ++lock) {
        float at = std::fmod(float(lock) * 0.618f, 1.0f) * size, tip = at + chance(-10, 10);
        float length = chance(0.75f, 1), bright = chance(0.6f, 1.25f);
        for (int i = 0; i < 6; ++i) {
            Strand strand{at + chance(-15, 15), tip + chance(-6, 6), chance(1.4f, 3), length * chance(0.78f, 1)};
            paint(image, fringe, strand, tone, bright * chance(0.75f, 1.25f), chance);
        }
    }
    // A lock is longest in its middle.
    for (int left = 0; left < size; left += lockWidth) {
        for (int i = 0; i < 40; ++i) {
            float off = chance(-1, 1), middle = float(left + lockWidth / 2);
            Strand strand{middle + off * 26, middle + off * 20 + chance(-6, 6), chance(1.5f, 3.2f),
                          chance(0.68f, 1) * (1 - 0.30f * off * off)};
            paint(image, {left, left + lockWidth, lockTop, size - lockTop}, strand, tone, chance(0.45f, 1.2f), chance);
        }
    }
    return image;
}

}  // namespace art::horse
