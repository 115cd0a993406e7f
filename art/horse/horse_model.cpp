#include <algorithm>
#include <cmath>

#include "horse/hair.h"
#include "horse/horse.h"
#include "horse/tack.h"

namespace art::horse {
namespace {

platform::Mesh meshOf(const Figure& figure, bool near) {
    platform::Mesh mesh;
    mesh.name = near ? "horse" : "horse far away";
    for (const Skin::Corner& corner : figure.skin.corners) {
        auto i = std::size_t(corner.point);
        glm::vec3 point = figure.body.points[i], normal = figure.clay.normal(point, 0.009f);
        platform::Vertex vertex{point, normal, spot(corner.place, point)};
        std::copy_n(figure.held[i].bones, 4, vertex.bones);
        std::copy_n(figure.held[i].weights, 4, vertex.weights);
        // Under the belly and between the legs little sky is seen.
        float open = figure.clay.openness(point, normal, 0.35f) * (0.80f + 0.20f * normal.y);
        for (int k = 0; k < 3; ++k)
            vertex.light[k] = std::uint8_t(std::clamp(128 * (0.45f + 0.65f * open), 0.0f, 255.0f));
        mesh.vertices.push_back(vertex);
    }
    for (glm::ivec3 tri : figure.skin.triangles) {
        for (int k = 0; k < 3; ++k) mesh.indices.push_back(std::uint16_t(tri[k]));
    }
    addTack(mesh, figure.clay, figure.body, figure.held, near);
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    addHair(mesh, figure.clay, figure.body, figure.held, !near);
    return mesh;
}

}  // namespace

Figure sculpt(std::size_t triangles) {
    Figure figure;
    figure.clay = sculptBody();
    Surface half = halfSurface(figure.clay, {0, -0.02f, -1.05f}, {0.45f, 2.2f, 1.6f}, 0.011f);
    figure.body = mirrored(simplify(half, triangles, [](glm::vec3 p) {
        if (p.z > 0.95f && p.y > 1.4f) return p.y > 1.98f ? 7.0f : 5.0f;  // head and ears
        return p.y < 0.9f ? 1.4f : 1.0f;
    }));
    figure.held = holds(rig(), figure.body, 3);
    figure.skin = cut(figure.body, [&](glm::ivec3 tri) { return placeOf(figure.body, figure.held, tri); });
    return figure;
}

platform::Model horseModel(const Figure& near, const Figure& far, std::string name, const std::vector<Act>& acts,
                           platform::Animator animator) {
    platform::Model model;
    model.name = std::move(name);
    model.skeleton = bonesOf(rig());
    model.meshes = {meshOf(near, true), meshOf(far, false)};
    platform::MaterialData skin{"horse skin", platform::Surface::litCutout, "iR_HPHorseBody1"};
    skin.shine = 0.25f;
    platform::MaterialData hair{"horse hair", platform::Surface::litCutout, "IR_HorseHair1"};
    hair.bothSides = true;
    model.materials = {skin, hair};
    platform::Node top;
    top.name = "RaceHorse";
    top.animator = 0;
    platform::Node body;
    body.name = "Horse_Model";
    body.parent = 0;
    body.mesh = 0;
    body.farMesh = 1;
    body.farFrom = 28;
    body.materials = {0, 1};
    body.skinned = true;
    model.nodes = {top, body};
    for (const Act& act : acts) model.clips.push_back(recorded(act));
    model.animators = {std::move(animator)};
    return model;
}

}  // namespace art::horse
