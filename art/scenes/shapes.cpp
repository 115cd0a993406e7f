/*
 * Turns simple solids and surfaces into vertices and triangles, grouped by material, and hangs the
 * result on named nodes of a model. Shape is filled first: in picks the material, tinted and at
 * set colour and place for what follows, and the solids then go through patch, which lays a grid
 * over a function of u and v, while face writes its four corners itself. Stage::show then finds
 * each material by name, scales the uv and stores one mesh. Materials must therefore be added
 * before show, and in called before a shape gets its first surface.
 */
#include "scenes/shapes.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <stdexcept>
#include <utility>

namespace art::scenes {
namespace {

constexpr float turn = 6.2831853f;

// Two directions across a third.
void around(glm::vec3 axis, glm::vec3& side, glm::vec3& other) {
    // The helper axis must not be parallel to the given one, or the cross product is zero and
    // cannot be normalised; steep axes therefore use x. With a unit axis both results are unit
    // vectors at right angles to it.
    side = glm::normalize(glm::cross(axis, std::abs(axis.y) < 0.9f ? glm::vec3(0, 1, 0) : glm::vec3(1, 0, 0)));
    other = glm::cross(side, axis);
}

// A tint of 1 is stored as 128, which leaves room for brighter light: 0.5 gives 64, and 2 gives
// 256, clamped to 255.
void dye(platform::Vertex& vertex, glm::vec3 tint) {
    for (int i = 0; i < 3; ++i) vertex.light[i] = std::uint8_t(std::clamp(tint[i] * 128, 0.0f, 255.0f));
}

}  // namespace

Shape& Shape::tinted(glm::vec3 colour) {
    tint = colour;
    return *this;
}

Shape& Shape::in(std::string_view material, Grain lies) {
    grain = lies;
    // The loop counts with the member itself. When no part matches, current ends at parts.size(),
    // which is the index of the part pushed next. Returning to an earlier material adds to its old
    // part.
    for (current = 0; current < parts.size(); ++current) {
        if (parts[current].material == material) return *this;
    }
    parts.push_back({std::string(material), {}, {}});
    return *this;
}

// Makes (columns + 1) by (rows + 1) vertices and two triangles for each cell. The callback returns
// a point and sets its normal, both before space is applied. size is the extent in metres from
// which the uv are made.
template <class Point>
void Shape::patch(int columns, int rows, Point point, glm::vec2 size) {
    Part& part = parts.at(current);
    auto first = std::uint32_t(part.vertices.size());
    bool turnedGrain = grain == Grain::along && size.y > size.x;
    // The inverse transpose keeps normals at right angles to their surface when space stretches
    // the axes unequally.
    glm::mat3 normals = glm::mat3(glm::transpose(glm::inverse(space)));
    glm::vec2 shift(0);
    for (int row = 0; row <= rows; ++row) {
        for (int column = 0; column <= columns; ++column) {
            float u = float(column) / float(columns);
            float v = float(row) / float(rows);
            glm::vec3 normal;
            glm::vec3 position = space * glm::vec4(point(u, v, normal), 1);
            // Pieces of wood show different parts of the picture.
            if (row == 0 && column == 0 && grain == Grain::along) {
                shift = glm::fract(glm::vec2(position.x + position.y * 3.7f, position.z * 1.3f + position.y) * 7.31f);
            }
            glm::vec2 uv(u * size.x, (1 - v) * size.y);
            if (turnedGrain) uv = {uv.y, uv.x};
            platform::Vertex vertex;
            vertex.position = position;
            vertex.normal = glm::normalize(normals * normal);
            vertex.uv = grain == Grain::none ? glm::vec2(0) : uv + shift;
            dye(vertex, tint);
            part.vertices.push_back(vertex);
        }
    }
    // A mirroring space reverses the turn of each triangle; swapping two corners puts the outside
    // back outside.
    bool mirrored = glm::determinant(glm::mat3(space)) < 0;
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            std::uint32_t a = first + std::uint32_t(row * (columns + 1) + column);
            std::uint32_t b = a + std::uint32_t(columns + 1);
            // Two triangles for a cell. With two columns the first cell has a = 0 and b = 3 and
            // gives 0, 3, 4 and 0, 4, 1.
            std::uint32_t corners[6] = {a, b, b + 1, a, b + 1, a + 1};
            if (mirrored) std::swap(corners[1], corners[2]), std::swap(corners[4], corners[5]);
            part.triangles.insert(part.triangles.end(), corners, corners + 6);
        }
    }
}

Shape& Shape::quad(glm::vec3 corner, glm::vec3 across, glm::vec3 up) {
    glm::vec3 facing = glm::normalize(glm::cross(up, across));
    glm::vec2 size(glm::length(across), glm::length(up));
    // A side of 3 m with cells of 0.5 is cut in 6. The limit of 200 keeps one quad at 201 by 201
    // vertices, 40401 at most, below the mesh limit in show.
    auto cut = [&](float length) { return std::clamp(int(std::ceil(length / cell)), 1, 200); };
    patch(
        cut(size.x), cut(size.y),
        [&](float u, float v, glm::vec3& normal) {
            normal = facing;
            return corner + across * u + up * v;
        },
        size);
    return *this;
}

Shape& Shape::sheet(glm::vec3 corner, glm::vec3 across, glm::vec3 up) {
    glm::vec3 facing = glm::normalize(glm::cross(up, across));
    // For this one patch the picture must lie level: along would shift it and none would reduce it
    // to one point. The earlier setting is put back afterwards.
    Grain before = std::exchange(grain, Grain::level);
    patch(1, 1,
          [&](float u, float v, glm::vec3& normal) {
              normal = facing;
              return corner + across * u + up * v;
          },
          {1, 1});
    grain = before;
    return *this;
}

Shape& Shape::face(const std::array<Corner, 4>& corners, glm::vec3 normal) {
    Part& part = parts.at(current);
    if (normal == glm::vec3(0))
        normal = glm::cross(corners[3].position - corners[1].position, corners[2].position - corners[0].position);
    // The indices go in before the vertices, so vertices.size() stays at the number of the first
    // new corner throughout this loop.
    for (std::uint32_t corner : {0, 3, 2, 0, 2, 1})
        part.triangles.push_back(std::uint32_t(part.vertices.size()) + corner);
    for (const Corner& corner : corners) {
        platform::Vertex vertex{space * glm::vec4(corner.position, 1), glm::normalize(glm::mat3(space) * normal),
                                corner.uv};
        dye(vertex, tint * corner.tint);
        part.vertices.push_back(vertex);
    }
    return *this;
}

Shape& Shape::box(glm::vec3 from, glm::vec3 to) {
    // The two corners may come in any order; x, y and z are then positive edges, and the quads
    // below pair them so that each faces outwards.
    glm::vec3 low = glm::min(from, to);
    glm::vec3 high = glm::max(from, to);
    glm::vec3 x(high.x - low.x, 0, 0);
    glm::vec3 y(0, high.y - low.y, 0);
    glm::vec3 z(0, 0, high.z - low.z);
    quad(low, x, y);
    quad(low + x, z, y);
    quad(high - y, -x, y);
    quad(low + z, -z, y);
    quad(low + y, x, z);
    quad(low + z, x, -z);
    return *this;
}

Shape& Shape::rod(glm::vec3 from, glm::vec3 to, float radius, int sides, float endRadius) {
    if (endRadius < 0) endRadius = radius;
    glm::vec3 axis = glm::normalize(to - from);
    glm::vec3 side;
    glm::vec3 other;
    around(axis, side, other);
    float length = glm::distance(from, to);
    int rows = std::clamp(int(std::ceil(length / cell)), 1, 100);
    patch(sides, rows,
          [&](float u, float v, glm::vec3& normal) {
              normal = side * std::cos(u * turn) + other * std::sin(u * turn);
              return glm::mix(from, to, v) + normal * glm::mix(radius, endRadius, v);
          },
          {radius * turn, length});
    for (int end = 0; end < 2; ++end) {
        float size = end ? endRadius : radius;
        if (size < 0.015f) continue;  // nobody sees the end of a wire
        glm::vec3 centre = end ? to : from;
        patch(sides, 1,
              [&](float u, float v, glm::vec3& normal) {
                  normal = end ? axis : -axis;
                  // The start cap runs round the other way, so that its triangles face backwards
                  // along the rod.
                  float angle = (end ? u : -u) * turn;
                  return centre + (side * std::cos(angle) + other * std::sin(angle)) * (size * (1 - v));
              },
              {size * 2, size});
    }
    return *this;
}

Shape& Shape::turned(glm::vec3 foot, const std::vector<glm::vec2>& profile, int sides) {
    int rows = int(profile.size()) - 1;
    float length = 0;
    for (std::size_t i = 1; i < profile.size(); ++i) length += glm::distance(profile[i - 1], profile[i]);
    patch(sides, rows,
          [&](float u, float v, glm::vec3& normal) {
              // The profile runs from the top down and v upwards, so v = 0 picks the last entry.
              // There is one row between neighbouring entries, so rounding just absorbs float
              // error.
              int at = int(std::lround((1 - v) * float(rows)));
              glm::vec2 here = profile[std::size_t(at)];
              glm::vec2 way = profile[std::size_t(std::min(at + 1, rows))] - profile[std::size_t(std::max(at - 1, 0))];
              glm::vec3 out(std::cos(u * turn), 0, std::sin(u * turn));
              // Turns the profile's direction by a quarter: a falling step faces outwards, a
              // widening level step upwards. The tiny last term keeps the length above zero when
              // the two neighbours coincide.
              normal = glm::normalize(out * -way.y + glm::vec3(0, way.x, 0) + out * 1e-4f);
              return foot + out * here.x + glm::vec3(0, here.y, 0);
          },
          {profile[profile.size() / 2].x * turn, length});
    return *this;
}

Shape& Shape::ball(glm::vec3 centre, glm::vec3 radii, int rings) {
    patch(rings * 2, rings,
          [&](float u, float v, glm::vec3& normal) {
              float tilt = (v - 0.5f) * turn / 2;
              glm::vec3 out(std::cos(u * turn) * std::cos(tilt), std::sin(tilt), std::sin(u * turn) * std::cos(tilt));
              normal = glm::normalize(out / radii);
              return centre + out * radii;
          },
          {radii.x * turn, radii.y * turn / 2});
    return *this;
}

Shape& Shape::ring(glm::vec3 centre, glm::vec3 axis, float radius, float thickness, int sides) {
    glm::vec3 side;
    glm::vec3 other;
    around(glm::normalize(axis), side, other);
    std::vector<glm::vec3> points;
    // The first point is repeated at the end, so that the tube closes.
    for (int i = 0; i <= sides; ++i) {
        float angle = float(i) / float(sides) * turn;
        points.push_back(centre + (side * std::cos(angle) + other * std::sin(angle)) * radius);
    }
    return path(points, thickness);
}

Shape& Shape::path(const std::vector<glm::vec3>& points, float radius, int sides) {
    int last = int(points.size()) - 1;
    float length = 0;
    for (std::size_t i = 1; i < points.size(); ++i) length += glm::distance(points[i - 1], points[i]);
    // Each ring is turned as little as possible against the one before.
    std::vector<glm::vec3> sidesOf;
    for (int i = 0; i <= last; ++i) {
        glm::vec3 way =
            glm::normalize(points[std::size_t(std::min(i + 1, last))] - points[std::size_t(std::max(i - 1, 0))]);
        glm::vec3 side;
        glm::vec3 other;
        around(way, side, other);
        // Takes the part along the new direction out of the previous side vector. A fresh choice
        // from around at each point could jump and twist the tube.
        if (i > 0) side = glm::normalize(sidesOf.back() - way * glm::dot(sidesOf.back(), way));
        sidesOf.push_back(side);
    }
    patch(sides, last,
          [&](float u, float v, glm::vec3& normal) {
              int at = int(std::lround(v * float(last)));
              glm::vec3 way = glm::normalize(points[std::size_t(std::min(at + 1, last))] -
                                             points[std::size_t(std::max(at - 1, 0))]);
              glm::vec3 side = sidesOf[std::size_t(at)];
              normal = side * std::cos(u * turn) + glm::cross(side, way) * std::sin(u * turn);
              return points[std::size_t(at)] + normal * radius;
          },
          {radius * turn, length});
    return *this;
}

glm::mat4 moved(glm::vec3 by) {
    return glm::translate(glm::mat4(1), by);
}

glm::mat4 turnedBy(glm::vec3 degrees) {
    glm::mat4 matrix = glm::rotate(glm::mat4(1), glm::radians(degrees.y), glm::vec3(0, 1, 0));
    matrix = glm::rotate(matrix, glm::radians(degrees.x), glm::vec3(1, 0, 0));
    return glm::rotate(matrix, glm::radians(degrees.z), glm::vec3(0, 0, 1));
}

glm::mat4 placed(glm::vec3 by, float yaw, float scale) {
    return glm::scale(moved(by) * turnedBy({0, yaw, 0}), glm::vec3(scale));
}

// metres runs parallel to model.materials, and show reads it by the material's index, so materials
// must be added here and not straight to the model.
void Stage::material(platform::MaterialData data, float repeat) {
    model.materials.push_back(std::move(data));
    metres.push_back(repeat);
}

// The returned index stays valid as more nodes are added, while a reference into nodes may not
// survive this push.
int Stage::object(std::string name, int parent, glm::vec3 position, glm::vec3 angles) {
    platform::Node node;
    node.name = std::move(name);
    node.parent = parent;
    node.position = position;
    node.rotation = glm::quat_cast(glm::mat3(turnedBy(angles)));
    model.nodes.push_back(std::move(node));
    return int(model.nodes.size()) - 1;
}

// Call it once for an object: a second call would append its materials after the first ones and
// replace the mesh index. partEnds and the node's materials keep the same order, one entry for
// each part.
void Stage::show(int object, const Shape& shape) {
    platform::Node& node = model.nodes.at(std::size_t(object));
    platform::Mesh mesh;
    mesh.name = node.name;
    for (const Shape::Part& part : shape.parts) {
        auto named = [&](const platform::MaterialData& data) { return data.name == part.material; };
        auto found = std::find_if(model.materials.begin(), model.materials.end(), named);
        if (found == model.materials.end()) throw std::runtime_error("No material " + part.material);
        auto index = found - model.materials.begin();
        auto first = std::uint32_t(mesh.vertices.size());
        for (platform::Vertex vertex : part.vertices) {
            vertex.uv /= metres[std::size_t(index)];
            mesh.vertices.push_back(vertex);
        }
        for (std::uint32_t corner : part.triangles) mesh.indices.push_back(std::uint16_t(first + corner));
        mesh.partEnds.push_back(std::uint32_t(mesh.indices.size()));
        node.materials.push_back(std::int32_t(index));
    }
    // Indices were cut to 16 bits above; throwing here stops a mesh with wrapped indices before it
    // is stored.
    if (mesh.vertices.size() > 65535) throw std::runtime_error("Too many vertices in " + node.name);
    node.mesh = std::int32_t(model.meshes.size());
    model.meshes.push_back(std::move(mesh));
}

void Stage::copy(int object, std::string name, int parent, glm::vec3 position, float yaw, float scale) {
    // A copy by value, because the push below may move the nodes. Position, yaw and scale are
    // replaced, not added to the old ones.
    platform::Node node = model.nodes.at(std::size_t(object));
    node.name = std::move(name);
    node.parent = parent;
    node.position = position;
    node.rotation = glm::quat_cast(glm::mat3(turnedBy({0, yaw, 0})));
    node.scale = glm::vec3(scale);
    model.nodes.push_back(std::move(node));
}

void Stage::include(std::string name, std::string_view modelName, int parent, glm::vec3 position, glm::vec3 angles,
                    std::vector<platform::Renamed> names) {
    object(std::move(name), parent, position, angles);
    model.nodes.back().model = modelName;
    model.nodes.back().names = std::move(names);
}

}  // namespace art::scenes
