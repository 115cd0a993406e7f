/*
 * Adds strips to a mesh and finds what they need from the body under them. `start` marks where a
 * strip begins, `add` appends its points row by row, and `weave` comes last and joins them into
 * triangles; `nearest` and `outOf` look up bone weights and points on the skin.
 */
#include "sheet.h"

#include <glm/geometric.hpp>

namespace art::horse {

using glm::vec3;

void Sheet::start(int wide) {
    columns = wide;
    first = std::uint32_t(mesh.vertices.size());
}

void Sheet::add(vec3 at, vec3 normal, glm::vec2 uv, const Hold& hold) {
    mesh.vertices.push_back(vertexAt(at, glm::normalize(normal), uv, hold));
}

void Sheet::weave(bool turned) {
    // Needs `start` first, as `columns` is 0 until then. Three columns and four rows give 6
    // squares, so 12 triangles.
    auto rows = int(mesh.vertices.size() - first) / columns;
    for (int row = 0; row + 1 < rows; ++row) {
        for (int column = 0; column + 1 < columns; ++column) {
            auto a = std::uint16_t(int(first) + row * columns + column), b = std::uint16_t(a + 1);
            auto c = std::uint16_t(a + columns), d = std::uint16_t(c + 1);
            if (turned) std::swap(b, c);
            for (std::uint16_t index : {a, b, d, a, d, c}) mesh.indices.push_back(index);
        }
    }
}

const Hold& nearest(const Figure& figure, vec3 at) {
    std::size_t best = 0;
    float least = 1e9f;
    for (std::size_t i = 0; i < figure.body.points.size(); ++i) {
        vec3 off = figure.body.points[i] - at;
        if (float away = glm::dot(off, off); away < least) least = away, best = i;
    }
    return figure.held[best];
}

// Expects `from` inside and the skin within 0.5 along `direction`; farther skin gives a point at
// about 0.5.
vec3 outOf(const Clay& clay, vec3 from, vec3 direction) {
    float low = 0, high = 0.5f;
    for (int i = 0; i < 22; ++i) {
        float middle = (low + high) / 2;
        (clay.distance(from + direction * middle) < 0 ? low : high) = middle;
    }
    return from + direction * low;
}

}  // namespace art::horse
