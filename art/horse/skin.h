// The horse's skin as a picture of 256 x 256: where each part of the body lies on it, and painting on the body itself,
// so that colours and patterns run over all borders without a seam. Left and right share their places; the cloth with
// the runner's number has a place for each side.
//
//   0          128  130                    256
//   +-----------+   +------------------------+ 0
//   | trunk,    |   | neck                   |
//   | back at   |   +------------------------+ 54
//   | the left, |   | cloth, saddle, reins   |
//   | tail up   |   |                        |
//   +-----------+---+---+--------------------+ 166
//   | foreleg, hoof at  | ears | head, brow   |
//   | left; hind leg    |      | below        |
//   +-------------------+------+--------------+ 256
#pragma once

#include <functional>

#include "art.h"
#include "horse/clay.h"
#include "horse/figure.h"

namespace art::horse {

enum class Place : std::uint8_t { trunk, neck, head, earFront, earBack, foreleg, hindLeg };

// In units of the picture, 0 to 256.
glm::vec2 spot(Place place, glm::vec3 point);

struct Skin {
    struct Corner {
        int point;
        Place place;
    };
    std::vector<Corner> corners;        // vertices of the mesh
    std::vector<glm::ivec3> triangles;  // of corners
};
Skin cut(const Surface& body, const std::vector<Hold>& held);

// What lies under each pixel of the skin, four pixels for each of the finished picture.
struct Touch {
    glm::vec3 point;
    glm::vec3 normal;
    Place place;
    float open;  // 0 in a fold, 1 in the open
    bool covered = false;
};
constexpr int fine = 512;
using Map = std::vector<Touch>;
Map touch(const Clay& clay, const Surface& body, const Skin& skin);

using Paint = std::function<glm::vec4(const Touch&)>;
std::vector<glm::vec4> paint(const Map& map, const Paint& color);  // spreads over the borders of the parts

// The part of a painted skin of `size` x `size` pixels from (left, top) on, as small as what is painted there.
Image cropped(const std::vector<glm::vec4>& painted, int size, int left, int top);

}  // namespace art::horse
