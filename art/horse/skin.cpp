#include "skin.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <map>
#include <numbers>
#include <thread>

#include "horse/rig.h"

namespace art::horse {
namespace {

using glm::vec2;
using glm::vec3;
using glm::vec4;

// 0 at the front or top of a limb, 1 at its back or bottom, the same on both sides.
float around(float side, float front) {
    return std::atan2(std::abs(side), front) / std::numbers::pi_v<float>;
}

vec2 within(float left, float top, float right, float bottom, float x, float y) {
    return {std::clamp(glm::mix(left + 1, right - 1, x), left + 0.5f, right - 0.5f),
            std::clamp(glm::mix(top + 1, bottom - 1, y), top + 0.5f, bottom - 0.5f)};
}

vec2 hindAxis(float y) {
    static const vec2 axis[] = {{0, -0.68f},      {0.095f, -0.715f}, {0.15f, -0.738f}, {0.215f, -0.762f},
                                {0.28f, -0.768f}, {0.52f, -0.78f},   {0.60f, -0.78f},  {0.69f, -0.735f},
                                {0.80f, -0.66f},  {0.95f, -0.58f},   {1.2f, -0.56f}};
    std::size_t i = 0;
    while (i + 2 < std::size(axis) && y > axis[i + 1].x) ++i;
    float t = std::clamp((y - axis[i].x) / (axis[i + 1].x - axis[i].x), 0.0f, 1.0f);
    return {0.133f, glm::mix(axis[i].y, axis[i + 1].y, t)};
}

}  // namespace

vec2 spot(Place place, vec3 p) {
    switch (place) {
        case Place::trunk:
            return within(0, 0, 128, 165, around(p.x, p.y - 1.22f), (p.z + 0.86f) / 1.66f);
        case Place::neck: {
            float along = ((p.y - 1.28f) + (p.z - 0.40f)) * 0.7071f, up = ((p.y - 1.28f) - (p.z - 0.40f)) * 0.7071f;
            return within(129, 0, 256, 53, (along + 0.05f) / 1.05f, around(p.x, up));
        }
        case Place::head: {
            float along = (p.y - 1.955f) * -0.777f + (p.z - 1.095f) * 0.631f;
            float up = (p.y - 1.955f) * 0.631f + (p.z - 1.095f) * 0.777f;
            return within(136, 166, 256, 256, (along + 0.09f) / 0.70f, 1 - around(p.x, up + 0.01f));
        }
        case Place::earFront:
        case Place::earBack: {
            float top = place == Place::earFront ? 166 : 211;
            return within(119, top, 135, top + 45, (std::abs(p.x) - 0.02f) / 0.07f, (2.145f - p.y) / 0.20f);
        }
        case Place::foreleg: {
            float z = p.y < 0.205f ? glm::mix(0.57f, 0.492f, p.y / 0.205f) : 0.495f;
            return within(0, 166, 118, 210, p.y / 1.08f, around(std::abs(p.x) - 0.13f, p.z - z));
        }
        case Place::hindLeg: {
            vec2 axis = hindAxis(p.y);
            return within(0, 211, 118, 256, p.y / 1.12f, around(std::abs(p.x) - axis.x, p.z - axis.y));
        }
    }
    return {};
}

Skin cut(const Surface& body, const std::vector<Hold>& held) {
    auto share = [&](int point, int first, int last) {
        int sum = 0;
        const Hold& hold = held[std::size_t(point)];
        for (int k = 0; k < 4; ++k) {
            int bone = hold.bones[k];
            if (bone >= first && bone <= last) sum += hold.weights[k];
        }
        return float(sum) / 255;
    };
    Skin skin;
    std::map<std::pair<int, Place>, int> known;
    for (glm::ivec3 tri : body.triangles) {
        vec3 a = body.points[std::size_t(tri.x)], b = body.points[std::size_t(tri.y)],
             c = body.points[std::size_t(tri.z)];
        vec3 middle = (a + b + c) / 3.0f, normal = glm::cross(b - a, c - a);
        float fore = 0, hind = 0, onHead = 0;
        for (int k = 0; k < 3; ++k) {
            onHead += share(tri[k], head, earRight);
            fore += share(tri[k], foreLeft + 2, foreLeft + 5) + share(tri[k], foreRight + 2, foreRight + 5);
            hind += share(tri[k], hindLeft + 1, hindLeft + 4) + share(tri[k], hindRight + 1, hindRight + 4);
        }
        Place place = Place::trunk;
        if (middle.y > 1.985f) {
            place = normal.z > 0 ? Place::earFront : Place::earBack;
        } else if (onHead > 1.5f) {
            place = Place::head;
        } else if ((middle.y - 1.60f) * 0.35f + (middle.z - 0.42f) * 0.47f > 0) {
            place = Place::neck;
        } else if (fore > 1.5f && middle.y < 1.05f) {
            place = Place::foreleg;
        } else if (hind > 1.5f && middle.y < 1.09f) {
            place = Place::hindLeg;
        }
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

Map touch(const Clay& clay, const Surface& body, const Skin& skin) {
    Map map(fine * fine);
    constexpr float scale = fine / 256.0f;
    for (glm::ivec3 tri : skin.triangles) {
        vec3 p[3];
        vec2 at[3];
        for (int k = 0; k < 3; ++k) {
            const Skin::Corner& corner = skin.corners[std::size_t(tri[k])];
            p[k] = body.points[std::size_t(corner.point)];
            at[k] = spot(corner.place, p[k]) * scale;
        }
        if (p[0].x + p[1].x + p[2].x < 0) continue;  // the left side lies on the same pixels
        vec2 low = glm::min(glm::min(at[0], at[1]), at[2]), high = glm::max(glm::max(at[0], at[1]), at[2]);
        vec2 u = at[1] - at[0], v = at[2] - at[0];
        float area = u.x * v.y - u.y * v.x;
        if (std::abs(area) < 1e-6f) continue;
        for (int y = std::max(0, int(low.y)); y <= std::min(fine - 1, int(high.y) + 1); ++y) {
            for (int x = std::max(0, int(low.x)); x <= std::min(fine - 1, int(high.x) + 1); ++x) {
                vec2 off = vec2(float(x) + 0.5f, float(y) + 0.5f) - at[0];
                float s = (off.x * v.y - off.y * v.x) / area, t = (u.x * off.y - u.y * off.x) / area;
                if (s < -0.01f || t < -0.01f || s + t > 1.01f) continue;
                Touch& pixel = map[std::size_t(y * fine + x)];
                pixel.point = p[0] * (1 - s - t) + p[1] * s + p[2] * t;
                pixel.place = skin.corners[std::size_t(tri.x)].place;
                pixel.covered = true;
            }
        }
    }
    std::vector<std::thread> workers;
    for (int worker = 0; worker < 8; ++worker) {
        workers.emplace_back([&, worker] {
            for (std::size_t i = std::size_t(worker); i < map.size(); i += 8) {
                Touch& pixel = map[i];
                if (!pixel.covered) continue;
                pixel.point = clay.onSurface(pixel.point);
                pixel.normal = clay.normal(pixel.point);
                pixel.open = clay.openness(pixel.point, pixel.normal, 0.09f);
            }
        });
    }
    for (std::thread& worker : workers) worker.join();
    return map;
}

std::vector<vec4> paint(const Map& map, const Paint& color) {
    std::vector<vec4> painted(map.size(), vec4(0));
    std::vector<bool> known(map.size());
    for (std::size_t i = 0; i < map.size(); ++i) {
        known[i] = map[i].covered;
        if (known[i]) painted[i] = color(map[i]);
    }
    for (int round = 0; round < 6; ++round) {
        std::vector<std::pair<std::size_t, vec4>> grown;
        for (int y = 0; y < fine; ++y) {
            for (int x = 0; x < fine; ++x) {
                std::size_t here = std::size_t(y * fine + x);
                if (known[here]) continue;
                vec4 sum(0);
                float count = 0;
                for (int dy = -1; dy <= 1; ++dy) {
                    for (int dx = -1; dx <= 1; ++dx) {
                        int nx = x + dx, ny = y + dy;
                        if (nx < 0 || ny < 0 || nx >= fine || ny >= fine) continue;
                        std::size_t near = std::size_t(ny * fine + nx);
                        if (!known[near]) continue;
                        sum += painted[near];
                        ++count;
                    }
                }
                if (count > 0) grown.emplace_back(here, sum / count);
            }
        }
        for (auto& [at, value] : grown) painted[at] = value, known[at] = true;
    }
    return painted;
}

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
    Image image(std::max(1, right - left), std::max(1, bottom - top));
    for (int y = 0; y < image.height; ++y) {
        for (int x = 0; x < image.width; ++x) {
            if (left + x < size && top + y < size) std::copy_n(whole.at(left + x, top + y), 4, image.at(x, y));
        }
    }
    return image;
}

}  // namespace art::horse
