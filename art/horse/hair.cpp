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

}  // namespace

void addHair(platform::Mesh& mesh, const Figure& figure, bool coarse) {
    const Clay& clay = figure.clay;
    Sheet sheet(mesh);
    // Mane: most of it lies on the left side of the neck, some falls to the right.
    const vec3 root(0, 1.42f, 0.49f), poll(0, 1.905f, 1.110f);
    int along = coarse ? 5 : 12, down = coarse ? 2 : 3, other = coarse ? 1 : 2;
    sheet.start(down + other + 1);
    for (int i = 0; i <= along; ++i) {
        float s = float(i) / float(along);
        vec3 axis = glm::mix(root, poll, s);
        vec3 up = glm::normalize(glm::mix(vec3(0, 0.78f, -0.62f), vec3(0, 1, -0.2f), s * s * s));
        float length = 0.25f * std::min({1.0f, 0.10f + s * 4.0f, 0.70f + (1 - s) * 3}) * (1 - 0.15f * s);
        for (int j = -other; j <= down; ++j) {
            float share = std::abs(float(j)) / float(j < 0 ? other : down), side = j < 0 ? 1.0f : -1.0f;
            float way = share * length * (j < 0 ? 0.5f : 1.0f);
            // Down over the skin as far as the hair is long.
            vec3 on = outOf(clay, axis, up);
            float fallen = 0;
            for (float angle = 0.05f; fallen < way && angle < 2.6f; angle += 0.05f) {
                vec3 next = outOf(clay, axis, up * std::cos(angle) + vec3(side * std::sin(angle), 0, 0));
                fallen += glm::length(next - on);
                on = next;
            }
            vec3 normal = j == 0 ? up : clay.normal(on, smooth);
            float thick = (j == 0 ? 0.023f : 0.017f) + 0.012f * s * s * s + (i % 2 ? 0.006f : -0.003f) * share;
            sheet.add(on + normal * thick, normal + up * 0.4f, {s * 0.49f, share}, nearest(figure, on));
        }
    }
    sheet.weave();

    // Forelock, between the ears onto the brow.
    int falls = coarse ? 2 : 4;
    sheet.start(4);
    for (int i = 0; i <= falls; ++i) {
        float s = float(i) / float(falls);
        vec3 middle =
            outOf(clay, {0, 1.87f, 1.12f}, glm::normalize(glm::mix(vec3(0, 1, -0.15f), vec3(0, 0.12f, 1), s)));
        for (int k = 0; k < 4; ++k) {
            float side = float(k) / 1.5f - 1;
            vec3 at = clay.onSurface(middle + vec3(side * 0.042f * (1 - s * 0.35f) - 0.012f * s * s, 0, 0));
            vec3 normal = clay.normal(at, smooth);
            sheet.add(at + normal * (0.020f - 0.012f * side * side), normal, {0.20f + 0.09f * side, 0.1f + s * 0.9f},
                      nearest(figure, at));
        }
    }
    sheet.weave(true);

    // Tail: full in the middle, thin at its end.
    int rings = coarse ? 5 : 10, sides = coarse ? 4 : 8;
    sheet.start(sides + 1);
    for (int i = 0; i <= rings; ++i) {
        float s = float(i) / float(rings);
        // Out over the buttocks, then straight down.
        float over = std::min(1.0f, s * 4.5f), out = std::sin(pi / 2 * over);
        vec3 at(0, 1.475f - 1.105f * s, -0.765f - 0.175f * out + 0.03f * s);
        float wide = 0.022f + 0.066f * std::sin(pi * std::pow(s, 0.65f)) + 0.030f * s, deep = wide * 0.70f;
        // Each bone hands over to the next, so that the tail bends in one curve.
        float bone = std::clamp(s < 0.30f ? (s - 0.02f) / 0.20f : 1.4f + (s - 0.30f) / 0.30f, 0.0f, 3.0f);
        int upper = std::min(int(bone), 2);
        auto lower = std::uint8_t(std::lround(255 * (bone - float(upper))));
        Hold hold{{std::uint8_t(dock + upper), std::uint8_t(dock + upper + 1), 0, 0},
                  {std::uint8_t(255 - lower), lower, 0, 0}};
        for (int j = 0; j <= sides; ++j) {
            float angle = 2 * pi * float(j) / float(sides);
            float lock = 1 + 0.10f * s * std::sin(angle * 3 + s * 5);
            vec3 off = vec3(std::sin(angle) * wide, 0, -std::cos(angle) * deep) * lock;
            sheet.add(at + off, off + vec3(0, 0.01f, 0), {0.51f + 0.49f * float(j) / float(sides), s}, hold);
        }
    }
    sheet.weave();
    mesh.partEnds.push_back(std::uint32_t(mesh.indices.size()));
}

Image hairPicture(int number) {
    struct Tone {
        vec3 dark, light;
    };
    static const Tone tones[] = {{{0.05f, 0.042f, 0.04f}, {0.25f, 0.21f, 0.19f}},  // black
                                 {{0.16f, 0.085f, 0.05f}, {0.36f, 0.21f, 0.12f}},  // brown
                                 {{0.38f, 0.19f, 0.09f}, {0.66f, 0.40f, 0.21f}},   // chestnut
                                 {{0.40f, 0.40f, 0.41f}, {0.76f, 0.76f, 0.77f}},   // grey
                                 {{0.74f, 0.66f, 0.52f}, {0.97f, 0.93f, 0.84f}}};  // flaxen
    const Tone& tone = tones[std::clamp(number, 1, 5) - 1];
    constexpr int size = 256;
    Image image(size, size);
    std::mt19937 random(std::uint32_t(4000 + number));
    auto chance = [&] { return float(random() % 10000) / 10000; };
    std::vector<float> shade(size), locks(size);
    for (int x = 0; x < size; ++x) shade[std::size_t(x)] = chance(), locks[std::size_t(x)] = chance();
    auto smooth = [](const std::vector<float>& list, float at) {
        auto i = int(std::floor(at));
        float t = at - float(i);
        auto value = [&](int n) { return list[std::size_t(n & (size - 1))]; };
        return glm::mix(value(i), value(i + 1), t * t * (3 - 2 * t));
    };
    for (int y = 0; y < size; ++y) {
        for (int x = 0; x < size; ++x) {
            bool tail = x >= size / 2;
            float down = (float(y) + 0.5f) / size;
            // Strands lean and part a little on their way down, and end in locks.
            float at = float(x) + 9.0f * down * (smooth(locks, float(x) * 0.06f + 40) - 0.5f);
            float light =
                0.40f * smooth(shade, at) + 0.35f * smooth(shade, at * 0.31f + 90) + 0.25f * smooth(shade, at * 0.09f);
            // Light runs across all strands where they bend, and on each as it will.
            float bend = down - (tail ? 0.22f : 0.30f) + 0.10f * (smooth(locks, at * 0.12f + 70) - 0.5f);
            light *= 0.70f + 0.75f * std::exp(-bend * bend * 40);
            vec3 color = glm::mix(tone.dark, tone.light, std::clamp(light * 1.2f, 0.0f, 1.3f));
            float lock = at * (tail ? 0.085f : 0.10f) + 0.6f * smooth(locks, at * 0.1f + 20);
            float tip = 1 - 2 * std::abs(lock - std::floor(lock) - 0.5f);
            float end = (tail ? 0.70f : 0.56f) + 0.16f * smooth(locks, std::floor(lock) * 3) + 0.20f * std::sqrt(tip) +
                        0.07f * smooth(shade, at);
            std::uint8_t* to = image.at(x, y);
            for (int k = 0; k < 3; ++k) to[k] = std::uint8_t(255 * color[k]);
            to[3] = std::uint8_t(255 * std::clamp((end - down) * 40 + 0.5f, 0.0f, 1.0f));
        }
    }
    return image;
}

}  // namespace art::horse
