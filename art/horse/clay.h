// Sculpting in code: limbs and muscles melt into one body, round which a light mesh is laid.
#pragma once

#include <functional>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <vector>

#include "platform/model.h"

namespace art {

// A cross-section of a limb: how far its surface lies from the axis.
struct Section {
    glm::vec3 at;
    float front;  // and top
    float back;   // and bottom
    float side;
};

class Clay {
  public:
    // `side` is the direction in which the sections' `side` is measured. Their `front` lies across it and across the
    // limb. `melt` is the width in metres over which a part melts into the others.
    void limb(std::vector<Section> sections, float melt, glm::vec3 side = {1, 0, 0});
    // Like limb(), but all sections are parallel to each other, however the limb bends.
    void loft(std::vector<Section> sections, float melt);
    void ball(glm::vec3 at, glm::vec3 radius, float melt, glm::vec3 degrees = {});
    void carve(glm::vec3 at, glm::vec3 radius, float melt, glm::vec3 degrees = {});
    void cutBelow(float height);

    float distance(glm::vec3 point) const;  // negative inside
    glm::vec3 normal(glm::vec3 point, float reach = 0.004f) const;
    glm::vec3 onSurface(glm::vec3 point, int steps = 4) const;
    // 0 in a deep fold, 1 in the open
    float openness(glm::vec3 point, glm::vec3 normal, float reach) const;

    struct Part {
        std::vector<Section> sections;  // of a limb, close together; none for a ball
        glm::vec3 side{1, 0, 0};
        glm::vec3 along{0};  // from the first to the last section, when they are parallel
        glm::vec3 at{0};
        glm::vec3 radius{0};
        glm::mat3 turned{1};
        float melt = 0;
        bool carved = false;
        glm::vec3 low{0};
        glm::vec3 high{0};
    };

  private:
    std::vector<Part> parts;
    float floor = -1e9f;
};

struct Surface {
    std::vector<glm::vec3> points;
    std::vector<glm::ivec3> triangles;  // clockwise from outside
};

// The half at x >= 0 of a body that is the same on both sides; its open edge lies on x = 0. Cells are half as large up
// to `fine` in x and from `fine` on in y and z.
Surface halfSurface(const Clay& clay, glm::vec3 low, glm::vec3 high, float cell, glm::vec3 fine);

// Removes triangles where the shape changes least. Where `detail` returns a higher value, more triangles are kept.
Surface simplify(const Surface& surface, std::size_t triangles, const std::function<float(glm::vec3)>& detail);

Surface mirrored(const Surface& half);

// Cuts the triangles near a point along the line where `side` changes its sign, so that a hem or a seam is sharp.
void slice(Surface& surface, glm::vec3 near, float reach, const std::function<float(glm::vec3)>& side);

}  // namespace art
