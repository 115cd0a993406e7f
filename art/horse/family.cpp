// The model "Horse": objects "RaceHorse" (with the animator) and "Horse_Model" (material 0 the skin, 1 the hair).
#include <cmath>

#include "art.h"
#include "horse/coats.h"
#include "horse/gaits.h"
#include "horse/hair.h"
#include "horse/horse.h"
#include "horse/idle.h"
#include "horse/skin.h"
#include "horse/tack.h"

namespace art::horse {
namespace {

void draw(Output& out) {
    Clay clay = sculptBody();
    Surface half = halfSurface(clay, {0, -0.02f, -1.05f}, {0.45f, 2.2f, 1.6f}, 0.011f);
    Surface body = mirrored(simplify(half, 1500, [](glm::vec3 p) { return p.y > 1.45f && p.z > 1.0f ? 3.0f : 1.0f; }));
    platform::Model model;
    model.name = "Horse";
    model.skeleton = bonesOf(rig());
    std::vector<Hold> held = holds(rig(), body, 3);
    Skin skin = cut(body, held);
    platform::Mesh mesh;
    for (const Skin::Corner& corner : skin.corners) {
        auto i = std::size_t(corner.point);
        platform::Vertex vertex{body.points[i], clay.normal(body.points[i]),
                                spot(corner.place, body.points[i]) / 256.0f};
        std::copy_n(held[i].bones, 4, vertex.bones);
        std::copy_n(held[i].weights, 4, vertex.weights);
        mesh.vertices.push_back(vertex);
    }
    for (glm::ivec3 tri : skin.triangles) {
        for (int k = 0; k < 3; ++k) mesh.indices.push_back(std::uint16_t(tri[k]));
    }
    addTack(mesh, clay, body, held);
    mesh.partEnds = {std::uint32_t(mesh.indices.size())};
    addHair(mesh, clay, body, held, false);
    model.meshes.push_back(mesh);
    platform::MaterialData coatMaterial;
    coatMaterial.surface = platform::Surface::litCutout;
    coatMaterial.picture = "iR_HPHorseBody1";
    model.materials.push_back(coatMaterial);
    platform::MaterialData hair;
    hair.surface = platform::Surface::litCutout;
    hair.picture = "IR_HorseHair1";
    hair.bothSides = true;
    model.materials.push_back(hair);
    platform::Node top;
    top.name = "RaceHorse";
    top.animator = 0;
    model.nodes.push_back(top);
    platform::Node node;
    node.parent = 0;
    node.name = "Horse_Model";
    node.mesh = 0;
    node.materials = {0, 1};
    node.skinned = true;
    model.nodes.push_back(node);
    model.clips.push_back(record(rig(), "RaceHsAddSp01", 0.52f, true, 24, [](float t) { return gallop({}, t); }));
    auto wave = [](float t, float times, float shift = 0) { return std::sin(6.2831853f * (t * times + shift)); };
    model.clips.push_back(record(rig(), "StablesIdleA", 6, true, 60, [&](float t) {
        Rest rest;
        rest.breath = 0.5f + 0.5f * wave(t, 2);
        rest.sway = 0.5f * wave(t, 1);
        rest.nod = 3 * wave(t, 1, 0.2f);
        rest.look = 5 * wave(t, 1, 0.6f);
        rest.earFlick = std::pow(std::max(0.0f, wave(t, 1, 0.4f)), 16.0f);
        rest.tail = 14 * wave(t, 2, 0.1f) * std::max(0.0f, wave(t, 1, 0.7f));
        return standing(rest);
    }));
    platform::Animator animator;
    animator.states = {{"StablesIdleA", "StablesIdleA", 1, false}, {"RaceHsAddSp01", "RaceHsAddSp01", 1, true}};
    animator.transitions = {{"", "RaceHsAddSp01", "HorseAction", 1, 0.15f, false}};
    model.animators.push_back(animator);
    out.model(model);
    for (int i = 1; i <= 5; ++i) out.picture("IR_HorseHair" + std::to_string(i), hairPicture(i), 1);
    Map map = touch(clay, body, skin);
    drawTackLayers(out, map);
    for (int i = 1; i <= 25; ++i) {
        out.picture("iR_HPHorseBody" + std::to_string(i), cropped(paint(map, coat(i)), 256, 0, 0), 1);
    }
    for (int size : {128, 256}) {
        std::string suffix = "_" + std::to_string(size);
        out.picture("HorseBodyA" + suffix, cropped(paint(map, joints()), size, 0, size == 128 ? 27 : 54), 1);
        out.picture("HorseBodyB" + suffix,
                    cropped(paint(map, face()), size, size == 128 ? 73 : 147, size == 128 ? 101 : 202), 1);
    }
}

const Family family{"horse", draw};

}  // namespace
}  // namespace art::horse
