// Models: "Horse" for the races and "StableHorse" for stable, paddock and reveal. In both, "RaceHorse" carries the
// animator and "Horse_Model" the mesh; material 0 is the skin, material 1 mane and tail. Scenes give them the names
// they need.
#include "art.h"
#include "horse/clips.h"
#include "horse/coats.h"
#include "horse/hair.h"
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

void drawModels(Output& out, const Figure& near, const Figure& far) {
    platform::Model model;
    model.skeleton = bonesOf(rig());
    model.meshes = {meshOf(near, true), meshOf(far, false)};
    platform::MaterialData skin{"horse skin", platform::Surface::litCutout, "iR_HPHorseBody1"};
    skin.shine = 0.25f;
    platform::MaterialData hair{"horse hair", platform::Surface::litCutout, "IR_HorseHair1"};
    hair.bothSides = true;
    model.materials = {skin, hair};
    model.nodes = figureNodes("RaceHorse", "Horse_Model", {0, 1});
    auto acting = [&](std::string name, const std::vector<Act>& acts, platform::Animator animator) {
        model.name = std::move(name);
        model.clips.clear();
        for (const Act& act : acts) {
            model.clips.push_back(
                record(rig(), act.name, act.seconds, act.loops, [&](float moment) { return poseOf(act.at(moment)); }));
        }
        model.animators = {std::move(animator)};
        out.model(model);
    };
    acting("Horse", racingActs(), racingAnimator());
    acting("StableHorse", stableActs(), stableAnimator());
}

void draw(Output& out) {
    Figure near = sculpt(1370), far = sculpt(350);
    drawModels(out, near, far);
    drawSkins(out, near);
}

const Family family{"horse", draw};

}  // namespace
}  // namespace art::horse
