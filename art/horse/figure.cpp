/*
 * Ties a surface to a skeleton and turns postures into platform clips. For the skin, holds()
 * weighs points against the bones, evens the weights out along the triangles and keeps the four
 * strongest, which vertexAt() writes into a vertex. For movement, bonesOf(), place() and record()
 * build on the same fromParent() offsets, so skeleton, placed bones and clips agree. Bones are
 * addressed by their index in the rig, and place() needs a parent listed before its children.
 */
#include "figure.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

namespace art {
namespace {

using Shares = std::vector<float>;  // of each bone

// A share falls with the sixth power of the distance to the bone's line, counted in reaches: 1 at
// one reach, 1/64 at two. Joints without a positive reach keep 0. At least one needs a positive
// reach, or the division by `all` has nothing to divide by.
Shares sharesAt(const Rig& rig, glm::vec3 point) {
    Shares shares(rig.size());
    float all = 0;
    for (std::size_t i = 0; i < rig.size(); ++i) {
        const Joint& joint = rig[i];
        if (joint.reach <= 0) continue;
        glm::vec3 step = joint.to - joint.from;
        // The nearest place on the line, kept between its ends. The lower bound covers a joint
        // whose `from` and `to` coincide.
        float t = std::clamp(glm::dot(point - joint.from, step) / std::max(glm::dot(step, step), 1e-9f), 0.0f, 1.0f);
        float away = glm::length(point - joint.from - step * t) / joint.reach;
        shares[i] = 1 / std::pow(std::max(away, 0.05f), 6.0f);
        all += shares[i];
    }
    for (float& share : shares) share /= all;
    return shares;
}

// Needs at least four bones for the partial sort, and at most 256 because their numbers are stored
// in bytes.
Hold strongest(const Shares& shares) {
    std::vector<std::size_t> order(shares.size());
    for (std::size_t i = 0; i < order.size(); ++i) order[i] = i;
    std::partial_sort(order.begin(), order.begin() + 4, order.end(),
                      [&](std::size_t a, std::size_t b) { return shares[a] > shares[b]; });
    float all = 0;
    for (std::size_t k = 0; k < 4; ++k) all += shares[order[k]];
    Hold hold;
    int left = 255;
    // The weakest are rounded first and the strongest takes the rest, so the weights add up to
    // exactly 255. Shares of 0.55, 0.25, 0.15 and 0.05 give 13, 38 and 64 from the weakest up, and
    // leave 140.
    for (std::size_t k = 4; k-- > 0;) {
        int weight = k == 0 ? left : std::min(left, int(std::lround(255 * shares[order[k]] / all)));
        hold.bones[k] = std::uint8_t(order[k]);
        hold.weights[k] = std::uint8_t(weight);
        left -= weight;
    }
    return hold;
}

}  // namespace

glm::vec3 fromParent(const Rig& rig, std::size_t bone) {
    int parent = rig[bone].parent;
    return parent < 0 ? rig[bone].at : rig[bone].at - rig[std::size_t(parent)].at;
}

std::vector<platform::Bone> bonesOf(const Rig& rig) {
    std::vector<platform::Bone> bones;
    for (std::size_t i = 0; i < rig.size(); ++i) {
        bones.push_back({rig[i].name, std::int16_t(rig[i].parent), fromParent(rig, i), glm::quat(1, 0, 0, 0)});
    }
    return bones;
}

// Turns each bone about its own joint, then applies its parent's matrix. `scaled` has no effect
// here; only record() uses it.
std::vector<glm::mat4> place(const Rig& rig, const Pose& pose) {
    std::vector<glm::mat4> placed(rig.size());
    for (std::size_t i = 0; i < rig.size(); ++i) {
        glm::mat4 own =
            glm::translate(glm::mat4(1), fromParent(rig, i) + pose.moved[i]) * glm::mat4_cast(pose.turned[i]);
        placed[i] = rig[i].parent < 0 ? own : placed[std::size_t(rig[i].parent)] * own;
    }
    return placed;
}

glm::vec3 carried(const Rig& rig, const std::vector<glm::mat4>& placed, int bone, glm::vec3 standing) {
    // Measured from the joint's standing place, so an unchanged pose gives back `standing` itself.
    return glm::vec3(placed[std::size_t(bone)] * glm::vec4(standing - rig[std::size_t(bone)].at, 1));
}

std::vector<Hold> holds(const Rig& rig, const Surface& surface, int softer) {
    std::vector<Shares> shares;
    for (glm::vec3 point : surface.points) shares.push_back(sharesAt(rig, point));
    for (int round = 0; round < softer; ++round) {
        // Each round reads the old shares and writes to a copy, so the order of the triangles does
        // not favour a direction.
        std::vector<Shares> next = shares;
        std::vector<float> count(shares.size(), 1);
        for (glm::ivec3 tri : surface.triangles) {
            for (int k = 0; k < 3; ++k) {
                auto from = std::size_t(tri[k]), to = std::size_t(tri[(k + 1) % 3]);
                // Close neighbours count more: 1 at no distance, a half at 2 cm.
                float near = 0.02f / (0.02f + glm::length(surface.points[from] - surface.points[to]));
                for (std::size_t bone = 0; bone < rig.size(); ++bone) {
                    next[to][bone] += near * shares[from][bone];
                    next[from][bone] += near * shares[to][bone];
                }
                count[to] += near;
                count[from] += near;
            }
        }
        for (std::size_t i = 0; i < next.size(); ++i) {
            for (float& share : next[i]) share /= count[i];
        }
        shares = std::move(next);
    }
    std::vector<Hold> result;
    for (const Shares& each : shares) result.push_back(strongest(each));
    return result;
}

platform::Vertex vertexAt(glm::vec3 point, glm::vec3 normal, glm::vec2 uv, const Hold& hold) {
    platform::Vertex vertex{point, normal, uv};
    std::copy_n(hold.bones, 4, vertex.bones);
    std::copy_n(hold.weights, 4, vertex.weights);
    return vertex;
}

platform::Clip record(const Rig& rig, std::string name, float seconds, bool loops,
                      const std::function<Pose(float)>& pose) {
    // Short clips get 80 keys a second and longer ones 14: 0.52 s makes 42 steps, 2 s makes 28.
    // One more pose closes the clip at moment 1.
    int keys = std::max(12, int(std::lround(seconds * (seconds < 1.2f ? 80 : 14))));
    platform::Clip clip;
    clip.name = std::move(name);
    clip.seconds = seconds;
    clip.loops = loops;
    std::vector<Pose> poses;
    for (int key = 0; key <= keys; ++key) poses.push_back(pose(float(key) / float(keys)));
    for (std::size_t bone = 0; bone < rig.size(); ++bone) {
        platform::Track track;
        track.target = rig[bone].name;
        bool moves = false, turns = false, scales = false;
        for (const Pose& each : poses) {
            glm::quat turned = each.turned[bone];
            // A quaternion and its negative are the same turn. Keeping neighbouring keys on the
            // same side makes blending between them go the short way.
            if (!track.rotations.empty() && glm::dot(track.rotations.back(), turned) < 0) turned = -turned;
            track.rotations.push_back(turned);
            track.positions.push_back(fromParent(rig, bone) + each.moved[bone]);
            moves = moves || glm::length(each.moved[bone]) > 1e-5f;
            track.scales.push_back(glm::vec3(each.scaled[bone]));
            scales = scales || each.scaled[bone] != 1;
            turns = turns || std::abs(turned.w) < 0.9999999f;
        }
        // Channels that stay at rest are dropped, and so is a bone's whole track if nothing in it
        // changes.
        if (!moves) track.positions.clear();
        if (!turns) track.rotations.clear();
        if (!scales) track.scales.clear();
        if (moves || turns || scales) clip.tracks.push_back(std::move(track));
    }
    return clip;
}

std::vector<platform::Node> figureNodes(std::string top, std::string body, std::vector<std::int32_t> materials) {
    // The numbers are places in the model's lists, so its first mesh must be the finer one and its
    // second the coarser.
    std::vector<platform::Node> nodes(2);
    nodes[0].name = std::move(top);
    nodes[0].animator = 0;
    nodes[1].name = std::move(body);
    nodes[1].parent = 0;
    nodes[1].mesh = 0;
    nodes[1].farMesh = 1;
    nodes[1].farFrom = 28;
    nodes[1].materials = std::move(materials);
    nodes[1].skinned = true;
    return nodes;
}

}  // namespace art
