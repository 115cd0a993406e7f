// The two racecourses.
#include "art.h"
#include "scenes/shapes.h"

namespace art::scenes {
namespace {

// Both courses come out of this one function and differ in nothing but the model's name. Camera
// and light {0} are indices into the lists of the same model, and nodes.back() is the node added
// last, so no other object may be added between a node and the line that equips it.
platform::Model course(std::string name) {
    Stage stage(std::move(name));
    const glm::vec3 zero(0), away(0, -1000, 0);
    int camera = stage.object("Main Camera");
    stage.model.cameras = {{30, 1, 4000, {0.72f, 0.82f, 0.9f, 1}, 1500}};
    stage.model.nodes.back().camera = {0};
    stage.include("Rain", "Rain Particle", camera, {0, 5, 9}, zero, {});
    stage.object("Directional light", -1, zero, {52, 160, 0});
    stage.model.lights = {{}};
    stage.model.nodes.back().light = {0};
    for (const char* model : {"PlayGround_HK_StartPointGate", "Speed Particle_Blue", "Speed Particle_Red"})
        stage.include("", model, -1, zero, zero, {});
    for (int runner = 1; runner <= 12; ++runner) {
        // For runner 3 this gives the pair "Horse_Model" and "Horse_Model3", so twelve includes of
        // one model get distinct names.
        auto numbered = [&](const char* name) { return platform::Renamed{name, name + std::to_string(runner)}; };
        stage.include("", "Horse", -1, zero, zero, {numbered("RaceHorse"), numbered("Horse_Model")});
        stage.include("", "Jockey", -1, zero, zero, {numbered("Ridder"), numbered("Ridder_Model")});
        stage.include("", "HorseShadow", -1, away, zero, {numbered("HorseShadow")});
        stage.include("", "GrassParticleNPC", -1, away, zero, {numbered("GrassParticleNPC")});
    }
    stage.material({"turf", platform::Surface::lit, "3d_turf", {1, 1, 1, 1}, false, 0, true}, 12);
    // Cells of 100 m cut the 3000 by 2000 m quad into 30 by 20 pieces, 651 vertices.
    Shape ground(100);
    ground.in("turf").quad({-1000, -0.06f, -1000}, {3000, 0, 0}, {0, 0, 2000});
    stage.show(stage.object("Ground"), ground);
    return stage.model;
}

const Family family{"racecourses", [](Output& out) {
                        out.model(course("PlayGround_HK_SaiTin"));
                        out.model(course("PlayGroun_HK_HappyValley"));
                    }};

}  // namespace
}  // namespace art::scenes
