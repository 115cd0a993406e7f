// Light that is worked out while the game is built: rays from each vertex tell how much sky, lamp and sun it sees.
#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>

#include "art.h"
#include "scenes/shapes.h"

namespace art::scenes {
namespace {

constexpr float farthest = 12;  // what stands further away hides nothing of the sky
// direction() spreads its rays by this number and light() averages over it, so both must use the
// same one. The work for each vertex grows with it.
constexpr int rays = 48;

// One corner and the two edges that leave it, the form in which hit() needs a triangle.
struct Triangle {
    glm::vec3 a;
    glm::vec3 ab;
    glm::vec3 ac;
};

struct Branch {
    glm::vec3 low;
    glm::vec3 high;
    int first;  // its first triangle, or its left branch, which the right one follows
    int count;  // of its triangles; 0: it has branches
};

// A tree of boxes around the triangles, with its root at index 0. The constructor builds it and
// reorders the triangles so that each leaf owns one unbroken run of them; hit() only reads it.
class Shadows {
  public:
    explicit Shadows(std::vector<Triangle> all) : triangles(std::move(all)) {
        if (triangles.empty()) return;
        // Leaves hold at least two triangles, as a run of five splits into two and three, so twice
        // the number of triangles is more room than the tree needs.
        branches.reserve(triangles.size() * 2);
        branches.push_back({});
        grow(0, 0, int(triangles.size()));
    }

    // The distance to what stands in the way, or `reach` when nothing does.
    float hit(glm::vec3 from, glm::vec3 way, float reach) const {
        if (branches.empty()) return reach;
        // The tiny addition keeps a component of 0 from turning into infinity, which would give
        // NaN for a ray that starts exactly in the plane of a box's face.
        glm::vec3 inverse = 1.0f / (way + glm::vec3(1e-9f));
        // Each level leaves at most one more entry waiting, and the halves are equal, so a million
        // triangles need only about 20 places.
        int stack[64];
        int depth = 0;
        stack[depth++] = 0;
        while (depth > 0) {
            const Branch& branch = branches[std::size_t(stack[--depth])];
            glm::vec3 low = (branch.low - from) * inverse;
            glm::vec3 high = (branch.high - from) * inverse;
            glm::vec3 enter = glm::min(low, high);
            glm::vec3 leave = glm::max(low, high);
            float start = std::max({enter.x, enter.y, enter.z, 0.0f});
            // The ray misses the box if it leaves through one pair of faces before it has entered
            // through all three. As reach shrinks with each hit, boxes behind the nearest hit so
            // far drop out here too.
            if (start > std::min({leave.x, leave.y, leave.z, reach})) continue;
            if (branch.count == 0) {
                stack[depth++] = branch.first;
                stack[depth++] = branch.first + 1;
                continue;
            }
            for (int i = branch.first; i < branch.first + branch.count; ++i) {
                const Triangle& triangle = triangles[std::size_t(i)];
                // Solves for the point where the ray meets the triangle's plane: u and v are its
                // shares along ab and ac, and it lies inside while neither is negative and their
                // sum is at most 1. Dividing by the signed size makes both sides of a triangle
                // block. The distance counts in lengths of `way`, so `way` must have length 1 for
                // metres.
                glm::vec3 across = glm::cross(way, triangle.ac);
                float size = glm::dot(triangle.ab, across);
                if (std::abs(size) < 1e-9f) continue;
                glm::vec3 offset = from - triangle.a;
                float u = glm::dot(offset, across) / size;
                if (u < 0 || u > 1) continue;
                glm::vec3 other = glm::cross(offset, triangle.ab);
                float v = glm::dot(way, other) / size;
                if (v < 0 || u + v > 1) continue;
                float distance = glm::dot(triangle.ac, other) / size;
                if (distance > 1e-3f && distance < reach) reach = distance;
            }
        }
        return reach;
    }

  private:
    std::vector<Triangle> triangles;
    std::vector<Branch> branches;

    static glm::vec3 middle(const Triangle& triangle) { return triangle.a + (triangle.ab + triangle.ac) / 3.0f; }

    // Boxes the triangles from first up to but not including end, then splits them at the median
    // of the longest axis. The split goes by count, not by position, so neither half is empty even
    // when all middles coincide, and the recursion ends.
    void grow(std::size_t branch, int first, int end) {
        glm::vec3 low(1e9f);
        glm::vec3 high(-1e9f);
        for (int i = first; i < end; ++i) {
            const Triangle& triangle = triangles[std::size_t(i)];
            for (glm::vec3 corner : {triangle.a, triangle.a + triangle.ab, triangle.a + triangle.ac}) {
                low = glm::min(low, corner);
                high = glm::max(high, corner);
            }
        }
        branches[branch] = {low, high, first, end - first};
        if (end - first <= 4) return;
        glm::vec3 size = high - low;
        int axis = size.x > size.y && size.x > size.z ? 0 : size.y > size.z ? 1 : 2;
        int half = (first + end) / 2;
        std::nth_element(triangles.begin() + first, triangles.begin() + half, triangles.begin() + end,
                         [&](const Triangle& a, const Triangle& b) { return middle(a)[axis] < middle(b)[axis]; });
        // Both children are added before either one grows, because hit() expects the right one
        // directly after the left. Branches are reached by index, which stays valid when the
        // vector grows.
        auto left = int(branches.size());
        branches[branch].first = left;
        branches[branch].count = 0;
        branches.push_back({});
        branches.push_back({});
        grow(std::size_t(left), first, half);
        grow(std::size_t(left) + 1, half, end);
    }
};

// Climbs from the node to its root, putting each parent's matrix in front of what has been
// gathered. Within a node, scale comes first, then rotation, then position.
glm::mat4 worldOf(const platform::Model& model, int node) {
    glm::mat4 world(1);
    for (; node >= 0; node = model.nodes[std::size_t(node)].parent) {
        const platform::Node& each = model.nodes[std::size_t(node)];
        world = glm::scale(moved(each.position) * glm::mat4_cast(each.rotation), each.scale) * world;
    }
    return world;
}

void addTriangles(const platform::Model& model, int node, std::vector<Triangle>& triangles) {
    const platform::Node& object = model.nodes[std::size_t(node)];
    if (object.mesh < 0) return;
    const platform::Mesh& mesh = model.meshes[std::size_t(object.mesh)];
    glm::mat4 world = worldOf(model, node);
    std::uint32_t at = 0;
    for (std::size_t part = 0; part < mesh.partEnds.size(); ++part) {
        platform::Surface surface = model.materials[std::size_t(object.materials[part])].surface;
        // Only fully lit surfaces cast shadows. A cutout would block with its whole triangle,
        // holes included.
        bool solid = surface == platform::Surface::lit;
        for (; at < mesh.partEnds[part]; at += 3) {
            // Skipping inside the loop still moves `at` forward, so the next part starts at its
            // own first index.
            if (!solid) continue;
            glm::vec3 corners[3];
            for (std::uint32_t i = 0; i < 3; ++i) {
                corners[i] = world * glm::vec4(mesh.vertices[mesh.indices[at + i]].position, 1);
            }
            triangles.push_back({corners[0], corners[1] - corners[0], corners[2] - corners[0]});
        }
    }
}

// Where one of a surface's rays goes. They are closest together straight in front of it: most light comes from there.
glm::vec3 direction(int ray, float spin, glm::vec3 normal) {
    // The root spreads the rays evenly over a disc, and lifting them onto the half sphere crowds
    // them around the normal. Ray 0 has a share of 0.01 and goes almost straight ahead; ray 47 has
    // 0.99 and almost grazes the surface.
    float share = (float(ray) + 0.5f) / float(rays);
    float out = std::sqrt(share);
    float angle = float(ray) * 2.3999632f + spin;
    // The helper axis changes for normals close to vertical, since the cross product of parallel
    // vectors is zero and can't be normalized.
    glm::vec3 side =
        glm::normalize(glm::cross(normal, std::abs(normal.y) < 0.9f ? glm::vec3(0, 1, 0) : glm::vec3(1, 0, 0)));
    return side * (out * std::cos(angle)) + glm::cross(normal, side) * (out * std::sin(angle)) +
           normal * std::sqrt(1 - share);
}

}  // namespace

// Gathers the triangles of all listed objects first, then lights each vertex against them, so an
// object that is not listed neither casts a shadow nor receives light here. The result is stored
// in the mesh, so listed objects that share a mesh write to the same vertices.
void light(Stage& stage, const std::vector<int>& objects, const Lighting& lighting) {
    platform::Model& model = stage.model;
    std::vector<Triangle> triangles;
    for (int object : objects) addTriangles(model, object, triangles);
    const Shadows shadows(std::move(triangles));

    auto lit = [&](glm::vec3 place, glm::vec3 normal, std::uint8_t* light) {
        // Starts a centimetre off the surface, so that the rays don't hit the triangle they leave
        // from.
        glm::vec3 from = place + normal * 0.01f;
        glm::vec3 soft(0);
        // Turns the pattern of rays differently from place to place, which breaks up bands between
        // neighbours, yet the same place gets the same turn in every build.
        float spin = glm::fract(std::sin(glm::dot(place, glm::vec3(12.9898f, 78.233f, 37.719f))) * 43758.5f) * 6.28f;
        for (int ray = 0; ray < rays; ++ray) {
            glm::vec3 way = direction(ray, spin, normal);
            float open = shadows.hit(from, way, farthest) / farthest;
            // A wall far away takes less light than one close by.
            soft += open >= 1 ? lighting.sky : lighting.bounce * (0.35f + 0.65f * std::sqrt(open));
        }
        soft /= float(rays);
        for (const Lamp& lamp : lighting.lamps) {
            glm::vec3 way = lamp.place - from;
            float distance = glm::length(way);
            way /= distance;
            // Lets light reach a little round the edge: a surface turned slightly away still gets
            // some, down to a cosine of -0.25. Beyond that the strength is negative and the next
            // test drops it.
            float facing = glm::dot(way, normal) * 0.8f + 0.2f;
            float strength = facing / (distance * distance + lamp.size);
            if (strength < 0.004f) continue;
            // Whatever stands within lamp.size of the lamp doesn't block it, so a lamp may sit
            // inside its own shade.
            if (shadows.hit(from, way, distance) < distance - lamp.size) continue;
            soft += lamp.color * strength;
        }
        // Bright places come closer to the limit without a hard edge, in their own colour.
        float most = std::max({soft.x, soft.y, soft.z, 1e-3f});
        // Brings the strongest channel from m to 2 - 1/m and scales the others alike: 2 becomes
        // 1.5, 4 becomes 1.75. At 1 the curve joins the unchanged values without a jump.
        if (most > 1) soft *= (2 - 1 / most) / most;
        // A value of 1 is stored as 128, which leaves room for light up to almost twice as bright.
        for (int i = 0; i < 3; ++i) light[i] = std::uint8_t(std::clamp(soft[i] * 128, 0.0f, 255.0f));
        // The sun is kept apart from the soft light, as a plain yes or no in the fourth byte.
        // toSun must have length 1 for the 100 to be metres.
        bool sunny = glm::dot(lighting.toSun, normal) > -0.2f && shadows.hit(from, lighting.toSun, 100) >= 100;
        light[3] = sunny ? 255 : 0;
    };

    spread(objects.size(), [&](std::size_t i) {
        const platform::Node& object = model.nodes[std::size_t(objects[i])];
        if (object.mesh < 0) return;
        glm::mat4 world = worldOf(model, objects[i]);
        // The inverse transpose keeps normals upright on their surface when an object is scaled
        // unevenly.
        glm::mat3 normals = glm::mat3(glm::transpose(glm::inverse(world)));
        platform::Mesh& mesh = model.meshes[std::size_t(object.mesh)];
        // Triangles share vertices, so this saves casting all the rays again for each further use
        // of one.
        std::vector<bool> done(mesh.vertices.size());
        std::uint32_t at = 0;
        for (std::size_t part = 0; part < mesh.partEnds.size(); ++part) {
            platform::Surface surface = model.materials[std::size_t(object.materials[part])].surface;
            bool takesLight = surface == platform::Surface::lit || surface == platform::Surface::litCutout;
            for (; at < mesh.partEnds[part]; ++at) {
                std::size_t index = mesh.indices[at];
                if (!takesLight || done[index]) continue;
                done[index] = true;
                platform::Vertex& vertex = mesh.vertices[index];
                lit(world * glm::vec4(vertex.position, 1), glm::normalize(normals * vertex.normal), vertex.light);
            }
        }
    });
}

}  // namespace art::scenes
