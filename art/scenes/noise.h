// Pictures that are worked out pixel by pixel, and the chance that gives them their grain.
#pragma once

#include <algorithm>
#include <cmath>
#include <functional>
#include <glm/common.hpp>

#include "art.h"

namespace art::scenes {

// The same three numbers give the same result in every build. The products wrap as unsigned
// numbers, so negative cells work too, and the 24 bits that are kept fit a float exactly.
inline float chance(int x, int y, int seed) {  // 0 to 1
    auto hash = std::uint32_t(x) * 374761393u + std::uint32_t(y) * 668265263u + std::uint32_t(seed) * 2246822519u;
    hash = (hash ^ (hash >> 13)) * 1274126177u;
    return float((hash ^ (hash >> 16)) & 0xffffff) / float(0xffffff);
}

// Eases t between 0 and 1 with no slope at either end, so cells of a cloud join without creases:
// 0.25 gives about 0.16, 0.5 stays.
inline float soft(float t) {
    return t * t * (3 - 2 * t);
}

// The remainder of a negative number is negative in C++, hence the second step: -1 with a period
// of 8 gives -1, then 7. The period must be above 0.
inline int wrapped(int value, int period) {
    return ((value % period) + period) % period;
}

// Clouds that repeat after `across` and `down` cells.
inline float cloud(float u, float v, int across, int down, int seed) {
    // Blends the chances at the four corners of the cell. Wrapping the corners makes the last cell
    // run into the first, so the picture tiles.
    float x = u * float(across);
    float y = v * float(down);
    int left = int(std::floor(x));
    int top = int(std::floor(y));
    float shareX = soft(x - float(left));
    float shareY = soft(y - float(top));
    auto at = [&](int i, int k) { return chance(wrapped(left + i, across), wrapped(top + k, down), seed); };
    return glm::mix(glm::mix(at(0, 0), at(1, 0), shareX), glm::mix(at(0, 1), at(1, 1), shareX), shareY);
}

// Each layer has twice the cells and half the weight of the one before; doubling whole cells keeps
// the tiling. Four layers weigh 0.9375 together, which is what the last line divides by to get
// back to 0 to 1. It needs at least one layer.
inline float clouds(float u, float v, int across, int down, int seed, int layers = 4) {
    float sum = 0;
    float weight = 0.5f;
    for (int i = 0; i < layers; ++i, weight *= 0.5f) {
        sum += cloud(u, v, across << i, down << i, seed + i) * weight;
    }
    return sum / (1 - weight * 2);
}

using Paint = std::function<glm::vec4(float u, float v)>;

// Asks for the colour at the centre of each pixel, so a width of 2 samples u at 0.25 and 0.75.
// Adding 0.5 rounds to the nearest byte, and colours outside 0 to 1 are clamped.
inline Image painted(int width, int height, const Paint& colour) {
    Image image(width, height);
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            glm::vec4 at = colour((float(x) + 0.5f) / float(width), (float(y) + 0.5f) / float(height));
            for (int i = 0; i < 4; ++i) {
                image.at(x, y)[i] = std::uint8_t(std::clamp(at[i] * 255 + 0.5f, 0.0f, 255.0f));
            }
        }
    }
    return image;
}

inline void paint(Output& out, std::string_view name, int width, int height, const Paint& colour) {
    out.picture(name, painted(width, height, colour), 1);
}

inline glm::vec4 solid(glm::vec3 colour) {
    return {colour, 1};
}

}  // namespace art::scenes
