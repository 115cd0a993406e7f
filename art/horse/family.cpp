// Models: "Horse" for the races and "StableHorse" for stable, paddock and reveal. In both, "RaceHorse" carries the
// animator and "Horse_Model" the mesh; material 0 is the skin, material 1 mane and tail. Scenes give them the names
// they need.
#include "art.h"
#include "horse/clips.h"
#include "horse/coats.h"
#include "horse/hair.h"
#include "horse/hoof_shades.h"
#include "horse/horse.h"
#include "horse/tack.h"

namespace art::horse {
namespace {

void drawSkins(Output& out, const Figure& figure) {
    Map map = touch(figure, spot, true, 0.09f);
    drawTackLayers(out, map);
    for (int i = 1; i <= 25; ++i) {
        std::vector<glm::vec4> painted = paintOn(map, coat(i));
        clearTack(painted);
        out.picture("iR_HPHorseBody" + std::to_string(i), cropped(painted, 256, 0, 0), 1);
    }
    drawLayer(out, "HorseBodyA", 0, 54, paintOn(map, joints()));
    drawLayer(out, "HorseBodyB", 147, 202, paintOn(map, face()));
    for (int i = 1; i <= 5; ++i) out.picture("IR_HorseHair" + std::to_string(i), hairPicture(i), 1);
}

platform::Model modelOf(std::string name, const Rig& bones, std::vector<platform::Mesh> meshes, float shine) {
    platform::Model model;
    model.name = std::move(name);
    model.skeleton = bonesOf(bones);
    model.meshes = std::move(meshes);
    platform::MaterialData skin{"horse skin", platform::Surface::litCutout, "iR_HPHorseBody1"};
    skin.shine = shine;
    platform::MaterialData hair{"horse hair", platform::Surface::litCutout, "IR_HorseHair1"};
    hair.bothSides = true;
    model.materials = {skin, hair};
    model.nodes = figureNodes("RaceHorse", "Horse_Model", {0, 1});
    return model;
}

platform::Model racingHorse(const platform::Mesh& near, const platform::Mesh& far) {
    platform::Model model = modelOf("Horse", rig(), {near, far}, 0.25f);
    for (const Act& act : racingActs()) {
        model.clips.push_back(
            record(rig(), act.name, act.seconds, act.loops, [&](float moment) { return poseOf(act.at(moment)); }));
    }
    model.animators = {racingAnimator()};
    return model;
}

// The stable's horse is seen alone and from close by. So it is finer and glossier, with a shadow under each hoof.
platform::Model stableHorse(const platform::Mesh& portrait, const platform::Mesh& near) {
    const Rig bones = rigWithShades();
    platform::Model model = modelOf("StableHorse", bones, {portrait, near}, 0.36f);
    addHoofShades(model);
    for (const Act& act : stableActs()) {
        model.clips.push_back(record(bones, act.name, act.seconds, act.loops,
                                     [&](float moment) { return withShades(poseOf(act.at(moment))); }));
    }
    model.animators = {stableAnimator()};
    return model;
}

// The borders between the parts of the skin lie a little differently in each level of detail. The paint must cover the
// parts of both figures.
Figure overlaid(Figure figure, const Figure& other) {
    const auto points = int(figure.body.points.size()), corners = int(figure.skin.corners.size());
    for (glm::vec3 point : other.body.points) figure.body.points.push_back(point);
    for (Skin::Corner corner : other.skin.corners) figure.skin.corners.push_back({corner.point + points, corner.place});
    for (glm::ivec3 triangle : other.skin.triangles) figure.skin.triangles.push_back(triangle + corners);
    return figure;
}

void draw(Output& out) {
    constexpr std::size_t triangles[] = {350, 1340, 3400};  // of one side, by Detail
    Figure figures[3];
    platform::Mesh meshes[3];
    spread(3, [&](std::size_t i) {
        figures[i] = sculpt(triangles[i]);
        meshes[i] = meshOf(figures[i], Detail(i));
    });
    const auto& [far, near, portrait] = meshes;
    out.model(racingHorse(near, far));
    out.model(stableHorse(portrait, near));
    drawSkins(out, overlaid(figures[1], figures[2]));
}

const Family family{"horse", draw};

}  // namespace
}  // namespace art::horse
