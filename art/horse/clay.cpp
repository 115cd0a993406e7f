/*
 * Models a solid as a list of rounded parts that melt into each other, and turns it into
 * triangles. Clay estimates how far a point is from the surface, below zero inside. halfSurface
 * samples this on a grid for the half with x >= 0 and puts a point in each cell that the surface
 * crosses. simplify merges edges away, and mirrored then adds the other half; both know the seam
 * by x being exactly 0. slice adds edges where a given function changes sign.
 */
#include "clay.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/mat3x3.hpp>
#include <glm/trigonometric.hpp>
#include <map>
#include <queue>
#include <utility>

#include "art.h"

namespace art {
namespace {

using glm::vec3;

// A Catmull-Rom curve from b at t = 0 to c at t = 1; a and d only shape the slopes. The radii
// follow it too, so they can swell a little past the given values.
Section between(const Section& a, const Section& b, const Section& c, const Section& d, float t) {
    auto curve = [t](auto p0, auto p1, auto p2, auto p3) {
        return 0.5f * (2.0f * p1 + (p2 - p0) * t + (2.0f * p0 - 5.0f * p1 + 4.0f * p2 - p3) * (t * t) +
                       (3.0f * p1 - p0 - 3.0f * p2 + p3) * (t * t * t));
    };
    return {curve(a.at, b.at, c.at, d.at), curve(a.front, b.front, c.front, d.front),
            curve(a.back, b.back, c.back, d.back), curve(a.side, b.side, c.side, d.side)};
}

// Finds the spot on the centre line that belongs to the point, mixes the radii there and measures
// against an ellipsoid. Neighbouring sections need different places, and `part.side` must not run
// along the limb, or a zero length is divided by.
float limbDistance(const Clay::Part& part, vec3 point) {
    const auto& sections = part.sections;
    std::size_t nearest = 0;
    float along = 0, best = 1e9f;
    bool level = part.along != vec3(0);
    if (level) {
        // In a loft the sections count as parallel slices across `along`. A point 0.3 past one
        // slice and 0.1 short of the next gets 0.3 / 0.4 = 0.75; beyond the ends the clamp picks
        // the end slice.
        auto ahead = [&](std::size_t i) { return glm::dot(point - sections[i].at, part.along); };
        while (nearest + 2 < sections.size() && ahead(nearest + 1) > 0) ++nearest;
        float from = ahead(nearest), to = ahead(nearest + 1);
        along = std::clamp(from / (from - to), 0.0f, 1.0f);
    }
    for (std::size_t i = 0; i + 1 < sections.size() && !level; ++i) {
        vec3 from = sections[i].at, step = sections[i + 1].at - from;
        float t = std::clamp(glm::dot(point - from, step) / glm::dot(step, step), 0.0f, 1.0f);
        vec3 off = point - (from + step * t);
        float distance = glm::dot(off, off);
        if (distance < best) best = distance, nearest = i, along = t;
    }
    const Section &a = sections[nearest], &b = sections[nearest + 1];
    vec3 direction = level ? part.along : glm::normalize(b.at - a.at);
    vec3 off = point - glm::mix(a.at, b.at, along);
    vec3 side = glm::normalize(part.side - direction * glm::dot(part.side, direction));
    vec3 front = glm::cross(direction, side);
    float x = glm::dot(off, side), y = glm::dot(off, front), z = glm::dot(off, direction);
    float wide = glm::mix(a.side, b.side, along);
    float top = glm::mix(a.front, b.front, along), back = glm::mix(a.back, b.back, along);
    float deep = y > 0 ? top : back, end = std::min({wide, top, back});
    float reach = std::sqrt(x * x / (wide * wide) + y * y / (deep * deep) + z * z / (end * end));
    // Inside, a plain scale avoids dividing by the slope, which is 0 at the centre; the result
    // there is -end.
    if (reach < 1) return (reach - 1) * end;
    float slope = std::sqrt(x * x / std::pow(wide, 4.0f) + y * y / std::pow(deep, 4.0f) + z * z / std::pow(end, 4.0f));
    // Outside, the excess is divided by how fast `reach` grows. For a round limb this is exact:
    // radius 0.2 and a point 0.3 from the centre line give 1.5 * 0.5 / 7.5 = 0.1.
    return reach * (reach - 1) / slope;
}

float ballDistance(const Clay::Part& part, vec3 point) {
    vec3 off = part.turned * (point - part.at);
    float reach = glm::length(off / part.radius);
    if (reach < 1) return (reach - 1) * std::min({part.radius.x, part.radius.y, part.radius.z});
    return reach * (reach - 1) / glm::length(off / (part.radius * part.radius));
}

// The smaller of the two, lowered where they are less than `melt` apart, which fills the crease
// between two parts. With a = b = 0.02 and melt 0.04 the result is 0.01. `melt` must be above 0,
// as it divides.
float melted(float a, float b, float melt) {
    float share = std::max(melt - std::abs(a - b), 0.0f) / melt;
    return std::min(a, b) - share * share * melt * 0.25f;
}

}  // namespace

void Clay::limb(std::vector<Section> sections, float melt, vec3 side) {
    Part part;
    part.side = side;
    part.melt = melt;
    // At least two sections are needed. Each stretch is cut into four, so three sections become
    // nine. At the ends the end section stands in for its missing neighbour.
    std::size_t last = sections.size() - 1;
    for (std::size_t i = 0; i < last; ++i) {
        for (int step = 0; step < 4; ++step) {
            part.sections.push_back(between(sections[i == 0 ? 0 : i - 1], sections[i], sections[i + 1],
                                            sections[std::min(i + 2, last)], float(step) / 4));
        }
    }
    part.sections.push_back(sections[last]);
    part.low = part.high = sections[0].at;
    for (const Section& section : part.sections) {
        // The largest radius on all sides keeps the box big enough however the section is turned.
        float reach = std::max({section.front, section.back, section.side});
        part.low = glm::min(part.low, section.at - reach);
        part.high = glm::max(part.high, section.at + reach);
    }
    parts.push_back(std::move(part));
}

void Clay::loft(std::vector<Section> sections, float melt) {
    // Taken before the sections are moved away. A nonzero `along` is what makes limbDistance treat
    // the part as a loft.
    vec3 along = glm::normalize(sections.back().at - sections.front().at);
    limb(std::move(sections), melt);
    parts.back().along = along;
}

void Clay::ball(vec3 at, vec3 radius, float melt, vec3 degrees) {
    Part part;
    part.at = at;
    part.radius = radius;
    part.melt = melt;
    part.turned = glm::transpose(glm::mat3_cast(glm::quat(glm::radians(degrees))));
    float reach = std::max({radius.x, radius.y, radius.z});
    part.low = at - reach;
    part.high = at + reach;
    parts.push_back(part);
}

// Order matters: a hollow is cut from the parts added before it, and a later part can fill it
// again.
void Clay::carve(vec3 at, vec3 radius, float melt, vec3 degrees) {
    ball(at, radius, melt, degrees);
    parts.back().carved = true;
}

void Clay::cutBelow(float height) {
    floor = height;
}

float Clay::distance(vec3 point) const {
    float distance = 1e3f;
    for (const Part& part : parts) {
        vec3 off = glm::max(glm::max(part.low - point, point - part.high), vec3(0));
        float away = glm::length(off);
        if (part.carved) {
            // The distance to the box is cheap, and it shows when a part is too far off to change
            // the result of melted(), here and in the other branch.
            if (away > part.melt + std::max(-distance, 0.0f)) continue;
            // With the signs turned, the smaller value keeps what is inside the body and outside
            // the hollow.
            distance = -melted(-distance, ballDistance(part, point), part.melt);
        } else {
            if (away > distance + part.melt) continue;
            distance = melted(distance, part.sections.empty() ? ballDistance(part, point) : limbDistance(part, point),
                              part.melt);
        }
    }
    // What lies below `floor` becomes outside, which leaves a flat cut.
    return std::max(distance, floor - point.y);
}

// Points the way the distance grows, out of the body, from two samples on each axis. Where these
// show no slope, it falls back to straight up.
vec3 Clay::normal(vec3 point, float reach) const {
    vec3 slope;
    for (int axis = 0; axis < 3; ++axis) {
        vec3 step(0);
        step[axis] = reach;
        slope[axis] = distance(point + step) - distance(point - step);
    }
    float length = glm::length(slope);
    return length > 1e-9f ? slope / length : vec3(0, 1, 0);
}

vec3 Clay::onSurface(vec3 point, int steps) const {
    // Goes only 0.9 of the way, since the distance is an estimate and could overshoot. With an
    // exact distance two steps leave a hundredth of the gap.
    for (int i = 0; i < steps; ++i) point -= normal(point) * distance(point) * 0.9f;
    return point;
}

// Probes five points along the normal, the nearest weighing most. Over an open flat surface the
// distance equals `away` and the result is 1; a probe inside the body counts as fully closed. If
// only the farthest is closed, the result is 1 - 0.2 / 2.28 = 0.91.
float Clay::openness(vec3 point, vec3 normal, float reach) const {
    float closed = 0, all = 0;
    for (int i = 1; i <= 5; ++i) {
        float away = reach * float(i) / 5, weight = 1.0f / float(i);
        closed += weight * std::clamp(1 - distance(point + normal * away) / away, 0.0f, 1.0f);
        all += weight;
    }
    return 1 - closed / all;
}

Surface halfSurface(const Clay& clay, vec3 low, vec3 high, float cell, vec3 fine) {
    std::vector<float> lines[3];  // where the cells of each axis end
    for (int axis = 0; axis < 3; ++axis) {
        bool across = axis == 0;
        // With cell 0.02 and half cells here, the lines fall at -0.005, 0.005 and 0.015, so x = 0
        // is the middle of the first cell.
        float at = across ? -cell / 4 : low[axis];  // the first cells lie across the middle
        while (at < high[axis]) {
            lines[axis].push_back(at);
            // Across the body the half cells reach up to fine.x, but on the other axes they begin
            // at the fine value. The last line lies below `high`, so the box needs room round the
            // body.
            at += (at < fine[axis]) == across ? cell / 2 : cell;
        }
    }
    const glm::ivec3 size(lines[0].size(), lines[1].size(), lines[2].size());
    auto at = [&](int x, int y, int z) {
        return (std::size_t(z) * std::size_t(size.y) + std::size_t(y)) * std::size_t(size.x) + std::size_t(x);
    };
    auto corner = [&](glm::ivec3 p) {
        return vec3(lines[0][std::size_t(p.x)], lines[1][std::size_t(p.y)], lines[2][std::size_t(p.z)]);
    };
    std::vector<float> field(std::size_t(size.x) * std::size_t(size.y) * std::size_t(size.z), 1.0f);

    constexpr int block = 6;
    glm::ivec3 blocks = (size + block - 1) / block;
    // Each row of blocks writes its own places in `field`, so rows can run at the same time
    // without a lock.
    spread(std::size_t(blocks.z * blocks.y), [&](std::size_t row) {
        for (int bx = 0; bx < blocks.x; ++bx) {
            glm::ivec3 first = glm::ivec3(bx, int(row) % blocks.y, int(row) / blocks.y) * block;
            glm::ivec3 end = glm::min(first + block, size);
            vec3 from = corner(first), to = corner(end - 1);
            float middle = clay.distance((from + to) * 0.5f);
            // No corner is farther from the middle than half the diagonal; the rest is margin for
            // the estimate. Beyond it no surface should pass through the block, and one value with
            // the right sign does for all its corners.
            bool far = std::abs(middle) > glm::length(to - from) * 0.75f + cell * 2;
            for (int z = first.z; z < end.z; ++z) {
                for (int y = first.y; y < end.y; ++y) {
                    for (int x = first.x; x < end.x; ++x) {
                        field[at(x, y, z)] = far ? middle : clay.distance(corner({x, y, z}));
                    }
                }
            }
        }
    });

    // One point in each cell that the surface crosses, one square round each edge that it crosses.
    Surface surface;
    std::vector<int> pointOf(field.size(), -1);
    for (int z = 0; z + 1 < size.z; ++z) {
        for (int y = 0; y + 1 < size.y; ++y) {
            for (int x = 0; x + 1 < size.x; ++x) {
                vec3 sum(0);
                int crossings = 0;
                for (int edge = 0; edge < 12; ++edge) {
                    // Four edges for each axis, with the two low bits choosing where they start:
                    // edge 6 runs along y from x = 1 and z = 0.
                    int axis = edge / 4, u = (axis + 1) % 3, v = (axis + 2) % 3;
                    glm::ivec3 from(0), to(0);
                    from[u] = to[u] = edge & 1;
                    from[v] = to[v] = (edge >> 1) & 1;
                    to[axis] = 1;
                    float a = field[at(x + from.x, y + from.y, z + from.z)],
                          b = field[at(x + to.x, y + to.y, z + to.z)];
                    if ((a < 0) == (b < 0)) continue;
                    // The crossing is found on a straight line: -1 at one end and 3 at the other
                    // put it at 0.25. The mean is kept in parts of the cell, as cells differ in
                    // size.
                    sum += glm::mix(vec3(from), vec3(to), a / (a - b));
                    ++crossings;
                }
                if (crossings == 0) continue;
                pointOf[at(x, y, z)] = int(surface.points.size());
                surface.points.push_back(
                    glm::mix(corner({x, y, z}), corner({x + 1, y + 1, z + 1}), sum / float(crossings)));
            }
        }
    }
    spread(surface.points.size(), [&](std::size_t i) {
        vec3& point = surface.points[i];
        // Asked before the point moves, as onSurface can shift x.
        bool middle = point.x < lines[0][1];
        vec3 to = clay.onSurface(point);
        // A move of a cell or more means that the estimate led astray, so the grid's point stays.
        if (glm::length(to - point) < cell) point = to;
        // Exactly 0, since simplify and mirrored compare x with 0 to find the seam.
        if (middle) point.x = 0;
        point.x = std::max(point.x, 0.0f);
    });
    for (int z = 1; z + 1 < size.z; ++z) {
        for (int y = 1; y + 1 < size.y; ++y) {
            for (int x = 0; x + 1 < size.x; ++x) {
                bool inside = field[at(x, y, z)] < 0;
                for (int axis = 0; axis < 3; ++axis) {
                    if (x == 0) continue;  // belongs to the other half
                    glm::ivec3 next(x, y, z), u(0), v(0);
                    next[axis] += 1;
                    if (inside == (field[at(next.x, next.y, next.z)] < 0)) continue;
                    u[(axis + 1) % 3] = 1;
                    v[(axis + 2) % 3] = 1;
                    glm::ivec3 here(x, y, z);
                    auto point = [&](glm::ivec3 of) { return pointOf[at(of.x, of.y, of.z)]; };
                    int a = point(here - u - v), b = point(here - v), c = point(here), d = point(here - u);
                    // The square a, b, c, d faces along the positive axis, which is outwards when
                    // the edge starts inside. Otherwise two corners change places, so that the
                    // triangles still face out.
                    if (!inside) std::swap(b, d);
                    surface.triangles.push_back({a, b, c});
                    surface.triangles.push_back({a, c, d});
                }
            }
        }
    }
    return surface;
}

namespace {

// Sum of squared distances to planes, as a symmetric 4 x 4 matrix.
struct Planes {
    // The upper triangle, row by row. The plane y = 2 has normal (0, 1, 0) and offset -2, which
    // gives m[4] = 1, m[6] = -2 and m[9] = 4; at y = 5 the sum is 25 - 20 + 4 = 9, the square of
    // 3.
    std::array<double, 10> m{};

    void add(glm::dvec3 normal, double offset, double weight) {
        double n[4] = {normal.x, normal.y, normal.z, offset};
        int i = 0;
        for (int row = 0; row < 4; ++row) {
            for (int column = row; column < 4; ++column) m[std::size_t(i++)] += weight * n[row] * n[column];
        }
    }
    void add(const Planes& other) {
        for (std::size_t i = 0; i < m.size(); ++i) m[i] += other.m[i];
    }
    double at(glm::dvec3 p) const {
        return m[0] * p.x * p.x + 2 * m[1] * p.x * p.y + 2 * m[2] * p.x * p.z + 2 * m[3] * p.x + m[4] * p.y * p.y +
               2 * m[5] * p.y * p.z + 2 * m[6] * p.y + m[7] * p.z * p.z + 2 * m[8] * p.z + m[9];
    }
    // The point with the smallest sum, if there is only one.
    bool lowest(glm::dvec3& p) const {
        glm::dmat3 a(m[0], m[1], m[2], m[1], m[4], m[5], m[2], m[5], m[7]);
        double size = m[0] + m[4] + m[7], volume = glm::determinant(a);
        // Measured against the cube of the size, so the scale of the weights does not matter.
        // Nearly parallel planes, as on flat ground, have no single lowest point.
        if (std::abs(volume) < 1e-4 * size * size * size) return false;
        p = glm::inverse(a) * -glm::dvec3(m[3], m[6], m[8]);
        return true;
    }
};

struct Merge {
    double cost;
    int a, b;
    int stamp;
    glm::dvec3 to;
    // Turned round, because a priority_queue hands out its largest item and the cheapest merge
    // should come first.
    bool operator<(const Merge& other) const { return cost > other.cost; }
};

// Simplifies a surface. To remove an edge, it merges the edge's two ends into one point. It always removes the edge
// next whose loss changes the shape least.
class Simplifier {
  public:
    Simplifier(const Surface& surface, const std::function<float(vec3)>& detail)
        : triangles(surface.triangles), gone(triangles.size(), false), left(triangles.size()) {
        for (const vec3 place : surface.points) points.push_back({.at = place, .middle = place.x == 0});
        // All planes must be in before the first proposal, which takes its cost from both ends.
        for (std::size_t t = 0; t < triangles.size(); ++t) addPlanes(int(t), detail);
        for (const glm::ivec3& tri : triangles) {
            for (int k = 0; k < 3; ++k) {
                const int a = tri[k], b = tri[(k + 1) % 3];
                // Two triangles share an inner edge and run along it in opposite directions, so a
                // < b takes it once. An edge on the seam has one triangle and might be seen only
                // the other way round.
                if (a < b || (point(a).middle && point(b).middle)) propose(a, b);
            }
        }
    }

    // Can stop above `wanted` when the queue runs out. A refused merge is dropped; its edge comes
    // back only if one of its ends takes in another point.
    void mergeDownTo(std::size_t wanted) {
        while (left > wanted && !queue.empty()) {
            const Merge merge = queue.top();
            queue.pop();
            const Point &a = point(merge.a), &b = point(merge.b);
            // Stamps only grow, so an equal sum means that neither end has moved since the
            // proposal.
            const bool stale = a.around.empty() || b.around.empty() || a.stamp + b.stamp != merge.stamp;
            if (stale || turnsOver(merge.a, merge.b, merge.to) || turnsOver(merge.b, merge.a, merge.to)) continue;
            if (!pinches(merge.a, merge.b)) carryOut(merge);
        }
    }

    Surface result() {
        Surface surface;
        std::vector<int> number(points.size(), -1);
        for (std::size_t t = 0; t < triangles.size(); ++t) {
            if (gone[t]) continue;
            glm::ivec3 tri = triangles[t];
            for (int k = 0; k < 3; ++k) {
                int& at = number[std::size_t(tri[k])];
                if (at < 0) {
                    at = int(surface.points.size());
                    surface.points.push_back(vec3(point(tri[k]).at));
                }
                tri[k] = at;
            }
            surface.triangles.push_back(tri);
        }
        return surface;
    }

  private:
    struct Point {
        glm::dvec3 at;
        bool middle;                // on the seam of the two halves
        std::vector<int> around{};  // its triangles; none once it is merged away
        Planes planes{};
        int stamp = 0;  // grows when it moves: what was proposed before is stale
    };

    Point& point(int number) { return points[std::size_t(number)]; }
    glm::ivec3& triangle(int number) { return triangles[std::size_t(number)]; }
    static bool has(glm::ivec3 tri, int corner) { return tri.x == corner || tri.y == corner || tri.z == corner; }

    void addPlanes(int t, const std::function<float(vec3)>& detail) {
        const glm::ivec3 tri = triangle(t);
        const glm::dvec3 a = point(tri.x).at, b = point(tri.y).at, c = point(tri.z).at;
        glm::dvec3 normal = glm::cross(b - a, c - a);
        const double area = glm::length(normal);
        if (area > 1e-12) normal /= area;
        // The cross product is as long as twice the area, so large triangles weigh more. A higher
        // `detail` makes merges there dearer and so keeps more triangles.
        const double weight = area * detail(vec3((a + b + c) / 3.0));
        for (int k = 0; k < 3; ++k) {
            Point& corner = point(tri[k]);
            corner.around.push_back(t);
            corner.planes.add(normal, -glm::dot(normal, a), weight);
            // a little pull to where the points are keeps triangles well shaped
            for (int axis = 0; axis < 3; ++axis) {
                glm::dvec3 direction(0);
                direction[axis] = 1;
                corner.planes.add(direction, -corner.at[axis], weight * 0.004);
            }
        }
    }

    void propose(int one, int other) {
        const Point &a = point(one), &b = point(other);
        Planes sum = a.planes;
        sum.add(b.planes);
        glm::dvec3 to;
        if (!sum.lowest(to) || glm::length(to - a.at) > 2 * glm::length(a.at - b.at)) to = (a.at + b.at) * 0.5;
        // points on the seam stay on it, because the two halves of the body meet there
        if (a.middle && b.middle) to.x = 0;
        // An end off the seam is drawn to the one on it, so the seam keeps its shape.
        if (a.middle != b.middle) to = a.middle ? a.at : b.at;
        queue.push({sum.at(to), one, other, a.stamp + b.stamp, to});
    }

    std::vector<int> neighbours(int of) {  // sorted
        std::vector<int> near;
        for (const int t : point(of).around) {
            for (int k = 0; k < 3; ++k) {
                if (triangle(t)[k] != of) near.push_back(triangle(t)[k]);
            }
        }
        std::ranges::sort(near);
        near.erase(std::unique(near.begin(), near.end()), near.end());
        return near;
    }

    std::vector<int> commonNeighbours(int a, int b) {
        std::vector<int> both;
        std::ranges::set_intersection(neighbours(a), neighbours(b), std::back_inserter(both));
        return both;
    }

    // Whether a triangle that remains after the merge would turn over when this end of the edge moves.
    bool turnsOver(int end, int otherEnd, glm::dvec3 to) {
        return std::ranges::any_of(point(end).around, [&](int t) {
            const glm::ivec3 tri = triangle(t);
            if (has(tri, otherEnd)) return false;
            const auto normal = [&](glm::dvec3 endAt) {
                const auto corner = [&](int k) { return tri[k] == end ? endAt : point(tri[k]).at; };
                return glm::cross(corner(1) - corner(0), corner(2) - corner(0));
            };
            const glm::dvec3 before = normal(point(end).at), after = normal(to);
            // A turn of more than about 75 degrees counts as turning over, and so does a triangle
            // shrunk to nothing, as 0 <= 0 holds.
            return glm::dot(before, after) <= 0.25 * glm::length(before) * glm::length(after);
        });
    }

    // Whether the merge would fold the surface onto itself: the two ends share more neighbours than the edge has
    // triangles, or both lie on the seam while the edge between them does not.
    bool pinches(int a, int b) {
        // An inner edge has two triangles and two shared neighbours. A third shared neighbour, as
        // round a neck three edges about, means that the merge would close the neck to a single
        // edge.
        const auto sides = std::ranges::count_if(point(a).around, [&](int t) { return has(triangle(t), b); });
        return std::ssize(commonNeighbours(a, b)) != sides || (point(a).middle && point(b).middle && sides != 1);
    }

    void carryOut(const Merge& merge) {
        // The neighbours are gathered first, because the lists they come from change below.
        std::vector<int> near, touched = commonNeighbours(merge.a, merge.b);
        std::ranges::set_union(neighbours(merge.a), neighbours(merge.b), std::back_inserter(near));
        Point &a = point(merge.a), &b = point(merge.b);
        a.at = merge.to;
        a.planes.add(b.planes);
        a.middle = a.middle || b.middle;
        a.stamp += 1000;
        // Triangles that hold both ends collapse and go, usually two inside the surface and one on
        // the seam; the others of b pass to a.
        for (const int t : std::exchange(b.around, {})) {
            glm::ivec3& tri = triangle(t);
            if (has(tri, merge.a)) {
                gone[std::size_t(t)] = true;
                --left;
                continue;
            }
            for (int k = 0; k < 3; ++k) {
                if (tri[k] == merge.b) tri[k] = merge.a;
            }
            a.around.push_back(t);
        }
        touched.push_back(merge.a);
        // The third corner of a removed triangle is a common neighbour, so only these points and a
        // can still list it.
        for (const int one : touched) std::erase_if(point(one).around, [&](int t) { return gone[std::size_t(t)]; });
        for (const int neighbour : near) {
            if (neighbour != merge.a && neighbour != merge.b) propose(merge.a, neighbour);
        }
    }

    std::vector<Point> points;
    std::vector<glm::ivec3> triangles;
    std::vector<bool> gone;
    std::size_t left;  // triangles
    std::priority_queue<Merge> queue;
};

}  // namespace

Surface simplify(const Surface& surface, std::size_t wanted, const std::function<float(vec3)>& detail) {
    Simplifier simplifier(surface, detail);
    simplifier.mergeDownTo(wanted);
    return simplifier.result();
}

// Points on the seam are shared, so the halves join without a gap: 100 points with 10 on the seam
// give 190.
Surface mirrored(const Surface& half) {
    Surface whole = half;
    std::vector<int> other(half.points.size());
    for (std::size_t i = 0; i < half.points.size(); ++i) {
        vec3 point = half.points[i];
        if (point.x == 0) {
            other[i] = int(i);
            continue;
        }
        other[i] = int(whole.points.size());
        whole.points.push_back({-point.x, point.y, point.z});
    }
    for (glm::ivec3 tri : half.triangles) {
        // A mirror image turns the triangles inside out; swapping two corners turns them back.
        whole.triangles.push_back({other[std::size_t(tri.x)], other[std::size_t(tri.z)], other[std::size_t(tri.y)]});
    }
    return whole;
}

void slice(Surface& surface, vec3 near, float reach, const std::function<float(vec3)>& side) {
    std::map<std::pair<int, int>, int> cuts;
    auto cut = [&](int a, int b) {  // the new point on this edge, or -1
        // Copies, since push_back below can move the points in memory.
        vec3 from = surface.points[std::size_t(a)], to = surface.points[std::size_t(b)];
        // Edges with an end out of reach stay whole, so a triangle at the rim of the region can
        // have a single cut.
        if (glm::length(from - near) > reach || glm::length(to - near) > reach) return -1;
        float sa = side(from), sb = side(to);
        if ((sa < 0) == (sb < 0)) return -1;
        // Triangles that share an edge can name its ends in either order; minmax gives them one
        // key and so one point, without a crack.
        auto [it, isNew] = cuts.try_emplace(std::minmax(a, b), int(surface.points.size()));
        // Keeps the cut off the ends, where it would make triangles with almost no area.
        if (isNew) surface.points.push_back(glm::mix(from, to, std::clamp(sa / (sa - sb), 0.02f, 0.98f)));
        return it->second;
    };
    std::vector<glm::ivec3> triangles;
    for (glm::ivec3 tri : surface.triangles) {
        int edge[3];
        for (int k = 0; k < 3; ++k) edge[k] = cut(tri[k], tri[(k + 1) % 3]);
        int count = int(edge[0] >= 0) + int(edge[1] >= 0) + int(edge[2] >= 0);
        if (count == 0) {
            triangles.push_back(tri);
            continue;
        }
        // Turned so that the first edge is cut, and with two cuts also the last one.
        int first = 0;
        while (edge[first] < 0 || (count == 2 && edge[(first + 2) % 3] < 0)) ++first;
        // With two cuts, a is the corner alone on its side: for cuts on edges 1 and 2, `first`
        // becomes 2.
        int a = tri[first], b = tri[(first + 1) % 3], c = tri[(first + 2) % 3], ab = edge[first],
            ca = edge[(first + 2) % 3];
        if (count == 1) {
            triangles.push_back({a, ab, c});
            triangles.push_back({ab, b, c});
        } else {
            // The lone corner is cut off, and the four-sided rest is split from ab to c. The
            // corners keep their turning order, so all three triangles face as before.
            triangles.push_back({a, ab, ca});
            triangles.push_back({ab, b, c});
            triangles.push_back({ab, c, ca});
        }
    }
    surface.triangles = std::move(triangles);
}

}  // namespace art
