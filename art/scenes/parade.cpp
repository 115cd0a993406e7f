// What screens add to their scenes: "ParadeRing", a runner at the gallop with the camera that watches it for the race
// cards, and "SilksStudio", where silks have their picture taken.
#include "art.h"
#include "scenes/outdoors.h"

namespace art::scenes {
namespace {

using glm::vec3;

platform::Model paradeRing() {
    Stage stage("ParadeRing");
    outdoorMaterials(stage);
    const int ring = stage.object("ParadeRing");
    stage.model.cameras = {{27, 0.5f, 260, {0.74f, 0.85f, 0.93f, 1}, 900}};
    stage.model.nodes[std::size_t(stage.object("ParadeCamera", ring, {-5.7f, 1.55f, 2.75f}, {2.9f, 114.5f, 0}))]
        .camera = {0};
    stage.model.lights = {{{1.0f, 0.95f, 0.86f}, 1.1f}};
    stage.model.nodes[std::size_t(stage.object("Directional light", ring, vec3(0), {42, 135, 0}))].light = {0};

    const int runner = stage.object("HorseDummy", ring);
    stage.include("ParadeHorse", "Horse", runner, vec3(0), vec3(0), {{"Horse_Model", "Horse02"}});
    stage.include("ParadeJockey", "Jockey", runner, vec3(0), vec3(0), {{"Ridder_Model", "Ridder02"}});
    Shape shadow(1e6f);
    shadow.in("runner shadow").sheet({-0.7f, 0.01f, -1.7f}, {1.7f, 0, 0}, {0, 0, 3.3f});
    stage.show(stage.object("ParadeShadow", runner), shadow);
    paradeTrack(stage, ring);
    return stage.model;
}

// Far below everything else that is seen in a scene.
platform::Model silksStudio() {
    Stage stage("SilksStudio");
    const int studio = stage.object("SilksStudio", -1, {0, -500, 0});
    stage.model.cameras = {{10, 4, 7, {0, 0, 0, 0}, 0}};
    stage.model.nodes[std::size_t(stage.object("SilksCamera", studio, {0, 0.02f, -5.7f}))].camera = {0};
    stage.include("SilksStand", "ridderCloth", studio, vec3(0), {-90, 0, 0}, {});
    return stage.model;
}

void draw(Output& out) {
    out.model(paradeRing());
    out.model(silksStudio());
}

const Family family{"parade", draw};

}  // namespace
}  // namespace art::scenes
