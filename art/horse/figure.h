// What horse and jockey share: a skeleton whose bones carry flesh, and clips recorded from poses.
#pragma once

#include <functional>
#include <glm/gtc/quaternion.hpp>
#include <glm/mat4x4.hpp>
#include <string>
#include <vector>

#include "horse/clay.h"
#include "platform/model.h"

namespace art {

struct Joint {
    std::string name;
    int parent;
    glm::vec3 at;  // in the standing figure
    // The flesh that follows this bone lies round a line, mostly within `reach` of it.
    glm::vec3 from;
    glm::vec3 to;
    float reach;
};

// A posture: how far each bone is turned against its parent, and moved.
struct Pose {
    std::vector<glm::quat> turned;
    std::vector<glm::vec3> moved;
    std::vector<float> scaled;  // close to 0 hides what the bone carries
    explicit Pose(std::size_t bones)
        : turned(bones, glm::quat(1, 0, 0, 0)), moved(bones, glm::vec3(0)), scaled(bones, 1) {}
};

using Rig = std::vector<Joint>;

glm::vec3 fromParent(const Rig& rig, std::size_t bone);  // in the standing figure
std::vector<platform::Bone> bonesOf(const Rig& rig);
std::vector<glm::mat4> place(const Rig& rig, const Pose& pose);  // each bone in the figure's space
glm::vec3 carried(const Rig& rig, const std::vector<glm::mat4>& placed, int bone, glm::vec3 standing);

// The bones that a point follows, up to four. holds() makes neighbouring points more alike, `softer` times, so that
// joints bend softly.
struct Hold {
    std::uint8_t bones[4] = {0, 0, 0, 0};
    std::uint8_t weights[4] = {255, 0, 0, 0};
};
std::vector<Hold> holds(const Rig& rig, const Surface& surface, int softer);
platform::Vertex vertexAt(glm::vec3 point, glm::vec3 normal, glm::vec2 uv, const Hold& hold);

// `pose` is called for moments from 0 to 1. Clips of the same length have the same number of keys.
platform::Clip record(const Rig& rig, std::string name, float seconds, bool loops,
                      const std::function<Pose(float)>& pose);

// Object `top` carries the animator, and `body` the skinned mesh with its coarser form.
std::vector<platform::Node> figureNodes(std::string top, std::string body, std::vector<std::int32_t> materials);

}  // namespace art
