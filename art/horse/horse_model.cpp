/*
 * Turns the clay horse into a mesh that can be skinned and drawn. sculpt meshes one half of the
 * clay, reduces and slices it before mirroring, then adds ears, bone holds and places on the
 * picture. meshOf reads the finished Figure without changing it, makes a vertex for each skin
 * corner with its light baked in, and passes the mesh on to tack and hair.
 */
#include <algorithm>

#include "horse/coats.h"
#include "horse/hair.h"
#include "horse/horse.h"
#include "horse/rig.h"
#include "horse/tack.h"

namespace art::horse {

Figure sculpt(std::size_t triangles) {
    Figure figure;
    figure.clay = sculptBody();
    Surface half = halfSurface(figure.clay, {0, -0.02f, -1.05f}, {0.45f, 2.1f, 1.6f}, 0.012f, {0.15f, 1.45f, 0.95f});
    half = simplify(half, triangles, [](glm::vec3 p) {
        if (p.y < 0.9f) return 3.0f;
        if (p.y < 1.4f || p.z < 1.08f) return 0.5f;
        bool fine = p.z > 1.35f || glm::length(offEye(p)) < 0.045f;  // lips and eyes
        return fine ? 70.0f : 12.0f;
    });
    slice(half, {0, 1.88f, 1.07f}, 0.24f, aheadOfNeck);
    figure.body = mirrored(half);
    auto ears = int(figure.body.points.size());
    addEars(figure.body, triangles > 2000 ? 9 : triangles > 1000 ? 5 : 3);
    // addEars appends its points, and the first half of them counts as the back of the ears. With
    // 1000 points before and 1080 after, insides is 1040: a triangle starting at point 1039 is
    // earBack, one starting at 1040 is earFront. Only tri.x is tested, so no triangle may mix the
    // ranges.
    int insides = (ears + int(figure.body.points.size())) / 2;
    figure.held = holds(rig(), figure.body, triangles > 2000 ? 7 : 3);
    figure.skin = cut(figure.body, [&](glm::ivec3 tri) {
        if (tri.x >= ears) return int(tri.x < insides ? earBack : earFront);
        return placeOf(figure.body, figure.held, tri);
    });
    return figure;
}

platform::Mesh meshOf(const Figure& figure, Detail detail) {
    const bool near = detail != Detail::far;
    platform::Mesh mesh;
    mesh.name = near ? "horse" : "horse far away";
    std::vector<glm::vec3> ears(figure.skin.corners.size());  // their normals
    for (glm::ivec3 tri : figure.skin.triangles) {
        auto at = [&](int k) {
            return figure.body.points[std::size_t(figure.skin.corners[std::size_t(tri[k])].point)];
        };
        // The cross product is not normalised, so larger triangles weigh more in the sum.
        for (int k = 0; k < 3; ++k) ears[std::size_t(tri[k])] += glm::cross(at(1) - at(0), at(2) - at(0));
    }
    for (const Skin::Corner& corner : figure.skin.corners) {
        auto i = std::size_t(corner.point);
        glm::vec3 point = figure.body.points[i], normal = figure.clay.normal(point, smooth);
        // One vertex is pushed for each corner, so mesh.vertices.size() is the index of the
        // current corner.
        if (isEar(corner.place)) normal = glm::normalize(ears[mesh.vertices.size()]);
        platform::Vertex vertex = vertexAt(point, normal, spot(corner.place, point), figure.held[i]);
        // Under the belly and between the legs little sky is seen.
        float open = figure.clay.openness(point, normal, 0.35f) * (0.80f + 0.20f * normal.y);
        for (int k = 0; k < 3; ++k)
            vertex.light[k] = std::uint8_t(
                std::clamp(128 * (0.45f + (detail == Detail::portrait ? 0.85f : 0.65f) * open), 0.0f, 255.0f));
        if (corner.place == headSide) {  // the eye has less gloss than the coat, which would make it look grey
            float free = std::clamp(glm::length(inEye(point)) - 0.8f, 0.2f, 1.0f);
            vertex.light[3] = std::uint8_t(255 * free);
        }
        mesh.vertices.push_back(vertex);
    }
    for (glm::ivec3 tri : figure.skin.triangles) {
        for (int k = 0; k < 3; ++k) mesh.indices.push_back(std::uint16_t(tri[k]));
    }
    addTack(mesh, figure, near);
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    addHair(mesh, figure, detail);
    return mesh;
}

}  // namespace art::horse
