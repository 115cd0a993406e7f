// Skins: places on a picture for each part of a body, and painting on the body itself, so that colours and patterns run
// over all borders without a seam.
#pragma once

#include <functional>

#include "art.h"
#include "horse/clay.h"
#include "horse/figure.h"

namespace art {

// Where a point of a part lies on the picture, from 0 to 1.
using Spot = std::function<glm::vec2(int place, glm::vec3 point)>;

struct Skin {
    struct Corner {
        int point;
        int place;
    };
    std::vector<Corner> corners;        // vertices of the mesh
    std::vector<glm::ivec3> triangles;  // of corners
};
// `placeOf` names the part that a triangle belongs to.
Skin cut(const Surface& body, const std::function<int(glm::ivec3)>& placeOf);

// A sculpted body and all that its mesh is made from.
struct Figure {
    Clay clay;
    Surface body;
    std::vector<Hold> held;
    Skin skin;
};

// What lies under each pixel of the skin, finer than the finished picture.
struct Touch {
    glm::vec3 point;
    glm::vec3 normal;
    int place;
    float open;    // 0 in a fold, 1 in the open
    float relief;  // above 0 where muscles and bones face the light more than the body round them does
    bool covered = false;
};
constexpr int fine = 512;
// Forms larger than this many metres are shaded by the mesh's normals. Smaller ones are painted on as light and shade.
constexpr float smooth = 0.03f;
using Map = std::vector<Touch>;
// The map reaches a little over the borders of the parts. With `half`, left and right share their places on the
// picture, and only the right side is used.
Map touch(const Figure& figure, const Spot& spot, bool half, float fold);

using Paint = std::function<glm::vec4(const Touch&)>;
std::vector<glm::vec4> paintOn(const Map& map, const Paint& color);

std::vector<glm::vec4> flatPaint(const Image& image);  // of `fine` x `fine` pixels

// The part of a painted skin of `size` x `size` pixels from (left, top) on, as small as what is painted there.
Image cropped(const std::vector<glm::vec4>& painted, int size, int left, int top);

}  // namespace art
