/*
 * Turns the body into a flat picture and back into colours. `cut` splits the body's points where
 * places meet, `touch` finds for each pixel which spot of the body it shows and how the surface
 * lies there, and `paintOn` asks a function for the colour of each covered pixel. `cropped`
 * shrinks the result to the size wanted. The pictures in between are `fine` pixels wide and high,
 * stored row by row.
 */
#include "skin.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <map>

namespace art {

using glm::vec2;
using glm::vec3;
using glm::vec4;

// A point gets one corner for each place that uses it, as it lies elsewhere in the picture there.
// Two triangles that share an edge have 4 points, but 6 corners if one is trunk and the other
// neck.
Skin cut(const Surface& body, const std::function<int(glm::ivec3)>& placeOf) {
    Skin skin;
    std::map<std::pair<int, int>, int> known;
    for (glm::ivec3 tri : body.triangles) {
        int place = placeOf(tri);
        glm::ivec3 corners;
        for (int k = 0; k < 3; ++k) {
            auto [it, isNew] = known.try_emplace({tri[k], place}, int(skin.corners.size()));
            if (isNew) skin.corners.push_back({tri[k], place});
            corners[k] = it->second;
        }
        skin.triangles.push_back(corners);
    }
    return skin;
}

Map touch(const Figure& figure, const Spot& spot, bool half, float fold) {
    const auto& [clay, body, held, skin] = figure;
    Map map(fine * fine);
    for (glm::ivec3 tri : skin.triangles) {
        vec3 p[3];
        vec2 at[3];
        for (int k = 0; k < 3; ++k) {
            const Skin::Corner& corner = skin.corners[std::size_t(tri[k])];
            p[k] = body.points[std::size_t(corner.point)];
            at[k] = spot(corner.place, p[k]) * float(fine);
        }
        if (half && p[0].x + p[1].x + p[2].x < 0) continue;  // the left side lies on the same pixels
        vec2 low = glm::min(glm::min(at[0], at[1]), at[2]), high = glm::max(glm::max(at[0], at[1]), at[2]);
        vec2 u = at[1] - at[0], v = at[2] - at[0];
        float area = u.x * v.y - u.y * v.x;
        // A triangle without area in the picture covers nothing, and would divide by zero below.
        if (std::abs(area) < 1e-6f) continue;
        for (int y = std::max(0, int(low.y)); y <= std::min(fine - 1, int(high.y) + 1); ++y) {
            for (int x = std::max(0, int(low.x)); x <= std::min(fine - 1, int(high.x) + 1); ++x) {
                vec2 off = vec2(float(x) + 0.5f, float(y) + 0.5f) - at[0];
                // The shares of the second and third corner at the pixel's centre. With sides (4,
                // 0) and (0, 4), the offset (1.5, 0.5) gives s = 0.375 and t = 0.125. The slack of
                // 0.01 in the test keeps pixels on shared edges from being missed.
                float s = (off.x * v.y - off.y * v.x) / area, t = (u.x * off.y - u.y * off.x) / area;
                if (s < -0.01f || t < -0.01f || s + t > 1.01f) continue;
                Touch& pixel = map[std::size_t(y * fine + x)];
                pixel.point = p[0] * (1 - s - t) + p[1] * s + p[2] * t;
                pixel.place = skin.corners[std::size_t(tri.x)].place;
                pixel.covered = true;
            }
        }
    }
    spread(map.size(), [&](std::size_t i) {
        Touch& pixel = map[i];
        if (!pixel.covered) return;
        vec3 on = clay.onSurface(pixel.point, 2);
        // The triangles only come near the clay. A move of 0.02 or more is refused, since it could
        // land on another part of the body.
        if (glm::length(on - pixel.point) < 0.02f) pixel.point = on;
        pixel.normal = clay.normal(pixel.point, 0.008f);
        vec3 light = glm::normalize(vec3(0.35f, 0.75f, 0.55f));
        vec3 muscle = clay.normal(pixel.point, smooth);
        // Compares the fine normal with smoother ones under a fixed light: above zero where the
        // surface faces the light more than its surroundings do, near zero where it is even.
        pixel.relief =
            glm::dot(pixel.normal - muscle, light) + 0.2f * glm::dot(muscle - clay.normal(pixel.point, 0.10f), light);
        pixel.open = clay.openness(pixel.point, pixel.normal, fold);
    });
    // Each round widens the covered area by one pixel. New pixels are gathered first and copied
    // afterwards, or one round could run on across the picture. At the picture's edge a neighbour
    // is the pixel itself, which isn't covered and is passed over.
    for (int round = 0; round < 6; ++round) {  // over the borders of the parts
        std::vector<std::pair<std::size_t, std::size_t>> grown;
        for (int i = 0; i < fine * fine; ++i) {
            if (map[std::size_t(i)].covered) continue;
            int x = i % fine, y = i / fine;
            for (int next : {i - (x > 0), i + (x < fine - 1), i - fine * (y > 0), i + fine * (y < fine - 1)}) {
                if (!map[std::size_t(next)].covered) continue;
                grown.emplace_back(i, next);
                break;
            }
        }
        for (auto [to, from] : grown) map[to] = map[from];
    }
    return map;
}

std::vector<vec4> paintOn(const Map& map, const Paint& color) {
    std::vector<vec4> painted;
    for (const Touch& pixel : map) painted.push_back(pixel.covered ? color(pixel) : vec4(0));
    return painted;
}

std::vector<vec4> flatPaint(const Image& image) {
    std::vector<vec4> painted;
    for (std::size_t i = 0; i < image.pixels.size(); i += 4) {
        const std::uint8_t* pixel = &image.pixels[i];
        painted.push_back(vec4(pixel[0], pixel[1], pixel[2], pixel[3]) / 255.0f);
    }
    return painted;
}

// `left` and `top` count in pixels of `size`, which must divide `fine`. They stay as given; only
// the right and bottom edges shrink to what is painted.
Image cropped(const std::vector<vec4>& painted, int size, int left, int top) {
    int block = fine / size;
    Image whole(size, size);
    int right = left, bottom = top;
    for (int y = 0; y < size; ++y) {
        for (int x = 0; x < size; ++x) {
            vec4 sum(0);
            vec3 plain(0);
            for (int i = 0; i < block * block; ++i) {
                vec4 c = painted[std::size_t((y * block + i / block) * fine + x * block + i % block)];
                // Colours count by their alpha, so clear pixels don't darken an edge: one solid
                // red pixel among three clear ones stays pure red, with alpha 64. A wholly clear
                // block takes the plain mean instead, which avoids dividing by zero.
                sum += vec4(vec3(c) * c.a, c.a);
                plain += vec3(c);
            }
            vec3 color = sum.a > 0 ? vec3(sum) / sum.a : plain / float(block * block);
            float alpha = sum.a / float(block * block);
            std::uint8_t* to = whole.at(x, y);
            for (int k = 0; k < 3; ++k) to[k] = std::uint8_t(std::lround(255 * std::clamp(color[k], 0.0f, 1.0f)));
            to[3] = std::uint8_t(std::lround(255 * std::clamp(alpha, 0.0f, 1.0f)));
            if (to[3] > 0 && x >= left && y >= top) right = std::max(right, x + 1), bottom = std::max(bottom, y + 1);
        }
    }
    // At least one pixel each way, so a picture with nothing painted still gives a valid image.
    Image image(std::max(1, right - left), std::max(1, bottom - top));
    for (int y = 0; y < image.height; ++y) {
        for (int x = 0; x < image.width; ++x) {
            if (left + x < size && top + y < size) std::copy_n(whole.at(left + x, top + y), 4, image.at(x, y));
        }
    }
    return image;
}

}  // namespace art
