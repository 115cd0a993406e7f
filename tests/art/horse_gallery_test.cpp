// Horses, jockeys and the starting gate as the game shows them, in build/screenshots/horse_*.png. To look at them, run
//     build/tests/test_art --gtest_filter='HorseGallery.*'
#include <gtest/gtest.h>

#include "frame/compositing.h"
#include "platform/app.h"
#include "platform/scene.h"
#include "platform/scene_models.h"

namespace {

using namespace platform;

// Builds the smallest scene that the gallery needs: a camera, a light and a flat piece of ground.
// Nodes refer to cameras, lights, meshes and materials by their place in the lists, so those must
// keep their order.
Model meadow() {
    Model model;
    model.name = "meadow";
    model.cameras = {{30, 0.1f, 300, {0.60f, 0.77f, 0.92f, 1}, 120}};
    model.lights = {{{1, 0.97f, 0.9f}, 1}};
    model.meshes = {{"ground", {}, {}, {}}};
    // From the corner at -100 the sides run 200 each way, which puts the origin in the middle.
    test::addQuad(model.meshes[0], {-100, 0, -100}, {200, 0, 0}, {0, 0, 200}, 100);
    // The two triangles of the quad have six indices, all in one part with one material.
    model.meshes[0].partEnds = {6};
    model.materials = {{"ground", Surface::lit, "", {0.40f, 0.56f, 0.30f, 1}}};
    model.nodes = {test::node("Main Camera"), test::node("Directional light"), test::node("Ground")};
    model.nodes[0].camera = {0};
    model.nodes[1].light = {0};
    // The right-hand turn is applied first: the light is tilted by 0.85 radians, about 49 degrees,
    // and then swung round the upright axis.
    model.nodes[1].rotation = glm::angleAxis(-2.2f, glm::vec3(0, 1, 0)) * glm::angleAxis(0.85f, glm::vec3(1, 0, 0));
    model.nodes[2].mesh = 0;
    model.nodes[2].materials = {0};
    return model;
}

// Opens a hidden app on the meadow for each test and gives the tests their horses, riders, camera
// and screenshots.
class HorseGallery : public testing::Test {
  protected:
    test::ModelPack pack;
    std::vector<Texture> hair;

    void SetUp() override {
        // The meadow has to be in an open pack before loadScene can ask for it by name.
        pack.add(meadow());
        pack.open();
        ASSERT_TRUE(openApp({.width = 960, .height = 640, .hidden = true, .assets = BUILD_FOLDER "/assets"}, {}));
        // A fatal failure here keeps the test's body from running, but TearDown still closes the
        // app.
        ASSERT_TRUE(Picture::exists("iR_HPHorseBody1")) << "the art program has not drawn the pictures yet";
        ASSERT_TRUE(loadScene("meadow"));
        for (int i = 1; i <= 5; ++i) hair.push_back(Picture::load("IR_HorseHair" + std::to_string(i)));
    }
    void TearDown() override { closeApp(); }

    // Dresses a horse and lays a shadow below it. The shadow is an object of its own, and the
    // caller gets only the figure.
    Object horse(const char* model, glm::vec3 at, float turned, const PubF::HorseLook& look) {
        Object figure = addObject(model, {});
        figure.setPosition(at);
        figure.setAngles({0, turned, 0});
        Object skin = figure.child("Horse_Model");
        skin.setPicture(0, PubF::Prepare_HorseTexture(look));
        // The hair picture for each of the 25 coats, counted from 1. Coat 4 reads entry 3, which
        // is 3, and so takes hair[2], the picture IR_HorseHair3. A coat outside 1 to 25 would read
        // past the list.
        constexpr int hairs[] = {1, 1, 1, 3, 3, 1, 1, 4, 4, 3, 1, 4, 5, 1, 1, 1, 2, 5, 1, 1, 1, 5, 4, 3, 1};
        skin.setPicture(1, hair[std::size_t(hairs[look.coat - 1] - 1)]);
        Object shadow = addObject("HorseShadow", {});
        // Lifted a little, because in the same plane as the ground the two would flicker.
        shadow.setPosition(at + glm::vec3(0, 0.01f, 0));
        shadow.setAngles({0, turned, 0});
        shadow.setLocalScale({0.13f, 1, 0.6f});
        return figure;
    }
    // One number settles the whole outfit, so the same design looks the same in every run.
    Object rider(glm::vec3 at, float turned, int design) {
        Object figure = addObject("Jockey", {});
        figure.setPosition(at);
        figure.setAngles({0, turned, 0});
        auto part = [&](int styles, int shift) {
            // For design 2 the first part gets style (14 + 9) % 20 = 3 and colour (10 + 3) % 18 +
            // 5 = 18, and from that the colours 8 and 12. The first colour stays within 5 to 22,
            // the others within 3 to 22.
            int color = (design * 5 + shift) % 18 + 5;
            return PubF::ShirtPart{(design * 7 + shift * 3) % styles,
                                   {color, (color + 7) % 20 + 3, (color + 11) % 20 + 3}};
        };
        figure.child("Ridder_Model")
            .setPicture(0, PubF::Prepare_UserShirtTexture({part(20, 3), part(66, 0), part(29, 0)}));
        return figure;
    }
    // The position is set before lookAt, since the direction depends on where the camera stands.
    static void look(glm::vec3 from, glm::vec3 at, float fieldOfView) {
        mainCamera().setPosition(from);
        mainCamera().lookAt(at);
        mainCamera().setFieldOfView(fieldOfView);
    }
    static void shot(const std::string& name) {
        // One more step, so that the picture shows the camera and figures as they were just
        // placed.
        stepApp(16);
        EXPECT_TRUE(saveScreenshot(BUILD_FOLDER "/screenshots/horse_" + name + ".png"));
    }
};

TEST_F(HorseGallery, TheFieldComesDownTheStraight) {
    std::vector<std::pair<Object, Object>> field;
    for (int i = 1; i <= 12; ++i) {
        // Four to a row, with each row set back and a little aside. Horse 5 stands at x = 1.45 - 2
        // + 0.4 = -0.15 and z = 4 - 3.7 - 0.8 = -0.5.
        glm::vec3 at(float(i % 4) * 1.45f - 2 + 0.4f * float(i / 4), 0,
                     4 - float(i / 4) * 3.7f - float(i * 5 % 4) * 0.8f);
        PubF::HorseLook dress{.coat = i, .racing = true, .cloth = 0, .number = i, .lineColor = i % 3 ? 0 : 21};
        if (i % 4 == 0) dress.markColor1 = 5 + i, dress.markColor2 = 15;
        field.emplace_back(horse("Horse", at, 0, dress), rider(at, 0, i));
        field.back().first.crossFade("RaceHSAddSp03", 0);
        field.back().second.crossFade(i == 3 ? "RidAddSp03RFGA" : i == 8 ? "RidAddSp03LFGA" : "RidAddSp03", 0);
        // The figures move on before the next pair starts, so the field does not gallop in step:
        // pair 4 starts 15 steps after pair 3.
        for (int step = 0; step < i * 5; ++step) stepApp(9, false);
    }
    look({9, 2.0f, 15}, {0.3f, 1.1f, -0.5f}, 24);
    shot("field");
    look({4.6f, 1.6f, 9.5f}, {0.4f, 1.3f, 2.5f}, 26);
    shot("field_near");
    look({1, 4.3f, -13}, {0.2f, 1.0f, 0}, 30);
    shot("field_behind");
    // The horse as its rider sees it in the race.
    mainCamera().setPosition(field[7].first.position() + glm::vec3(0, 3, -6.8f));
    // field[7] is horse 8, as the list starts with horse 1. The field of view is still the 30 of
    // the look before.
    mainCamera().setAngles({7.85f, 0, 0});
    shot("ridden");
}

// Six horses start the same gallop 70 milliseconds apart, so one picture shows six moments of it.
TEST_F(HorseGallery, ManeAndTailThroughOneStride) {
    constexpr int coats[] = {4, 13, 1, 8, 10, 3};
    for (int i = 0; i < 6; ++i) {
        // Three stand below and three 2.6 higher, the upper ones facing the other way to show
        // their other side.
        glm::vec3 at(float(i % 3) * 3.5f - 3.5f, float(i / 3) * 2.6f, 0);
        horse("Horse", at, i < 3 ? 90 : -90, {.coat = coats[i], .racing = true}).crossFade("RaceHsAddSp02", 0);
        stepApp(70, false);
    }
    look({0, 3, -27}, {0, 2.3f, 0}, 15);
    shot("stride");
}

TEST_F(HorseGallery, EveryCoat) {
    for (int i = 0; i < 25; ++i) {
        // Five rows of five. Coat 8 has i = 7 and stands in the middle of the second row, at x = 0
        // and z = 3.2.
        glm::vec3 at(float(i % 5) * 3.1f - 6.2f, 0, float(i / 5) * 3.2f);
        horse("StableHorse", at, 100, {.coat = i + 1});
    }
    look({0, 7.5f, -17}, {0, 0.6f, 5.2f}, 32);
    shot("coats");
}

TEST_F(HorseGallery, OneHorseCloseBy) {
    Object figure = horse("StableHorse", {0, 0, 0}, 0, {.coat = 1});
    look({4.3f, 1.6f, 2.6f}, {0, 1.05f, 0.2f}, 30);
    shot("bay");
    look({-3.6f, 1.7f, 3.4f}, {0, 1.05f, 0.2f}, 30);
    shot("bay_left");
    look({1.6f, 1.9f, 2.6f}, {0, 1.75f, 1.15f}, 25);
    shot("head");
    // The racehorse and its rider take the same spot, so the stable horse has to go first.
    figure.setActive(false);
    horse("Horse", {0, 0, 0}, 0,
          {.coat = 4, .racing = true, .cloth = 2, .number = 12, .markColor1 = 18, .markColor2 = 15});
    rider({0, 0, 0}, 0, 2);
    look({4.6f, 1.9f, 2.2f}, {0, 1.25f, 0.2f}, 30);
    shot("mounted");
    look({1.3f, 2.3f, 2.4f}, {0, 1.9f, 0.3f}, 30);
    shot("rider");
}

TEST_F(HorseGallery, TheGateOpens) {
    Object gate = addObject("PlayGround_HK_StartPointGate", {});
    gate.playClip("idle", true);
    std::vector<std::pair<Object, Object>> field;
    for (int i = 1; i <= 12; ++i) {
        // The stalls are 0.96 apart, from -5.11 for horse 1 to 5.45 for horse 12.
        glm::vec3 at(-0.75f, 0, 0.96f * float(i) - 6.07f);
        // Steps of 5 round 13 give twelve different coats: 6, 11, 3 and so on.
        field.emplace_back(horse("Horse", at, 90, {.coat = (i * 5) % 13 + 1, .racing = true, .number = i}),
                           rider(at, 90, i + 12));
    }
    stepApp(500);
    look({11, 2.6f, -9}, {0, 1.2f, -1}, 30);
    shot("gate");
    gate.playClip("OpenGate", false);
    for (auto& [horse, jockey] : field) {
        horse.crossFade("HorseReady", 0);
        jockey.crossFade("JockeyReady", 0);
    }
    // Each step moves a little further than the last, up to about 0.83 in all. Horse and jockey
    // are separate objects and need the same move, or the rider would leave the saddle.
    for (int i = 0; i < 28; ++i) {
        for (auto& [horse, jockey] : field) {
            horse.moveForward(0.0022f * float(i));
            jockey.moveForward(0.0022f * float(i));
        }
        stepApp(14);
    }
    shot("start");
}

TEST_F(HorseGallery, TurfWindFireAndRain) {
    const char* names[] = {"Speed Particle_Blue", "GrassParticleNPC", "Speed Particle_Red"};
    for (int i = 0; i < 3; ++i) {
        glm::vec3 at(float(i) * 3.4f - 3.4f, 0, 0);
        horse("Horse", at, 0, {.coat = i + 1, .racing = true, .number = i + 1}).crossFade("RaceHSAddSp03", 0);
        rider(at, 0, i).crossFade("RidAddSp03", 0);
        addObject(names[i], {}).setPosition(at);
    }
    Object rain = addObject("Rain Particle", {});
    rain.setPosition({0, 6, 4});
    rain.setEmissionRate(300);
    look({5, 2.5f, 11}, {0, 1.2f, 0}, 32);
    // The particles need time to spread before the picture is taken.
    for (int i = 0; i < 60; ++i) stepApp(20);
    shot("particles");
}

TEST_F(HorseGallery, SilksAlone) {
    Object::find("Ground").setActive(false);
    for (int i = 0; i < 15; ++i) {
        Object silks = addObject("ridderCloth", {});
        // Each row is turned 60 degrees further, so the silks are seen from three sides.
        silks.setAngles({-90, float(i / 5) * 60, 0});
        silks.setPosition({float(i % 5) * 0.95f, float(i / 5) * 0.85f, 0});
        auto part = [&](int style, int shift) {
            return PubF::ShirtPart{style, {5 + (i + shift) % 18, 15 - i % 7, 21}};
        };
        // The steps differ so that the parts change independently. At i = 14 the styles are 14, 61
        // and 28, within the 20, 66 and 29 that rider() draws on.
        silks.setPicture(0, PubF::Prepare_UserShirtTexture({part(i % 20, 3), part(i * 4 + 5, 0), part(i * 2 % 29, 0)}));
    }
    look({1.9f, 0.9f, -6}, {1.9f, 0.87f, 0}, 30);
    shot("silks");
}

}  // namespace
