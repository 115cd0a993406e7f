// Draws all that the 3D layer can draw into build/screenshots/scene_*.png, and checks what can be told from a few
// pixels.
#include <gtest/gtest.h>

#include <algorithm>

#include "platform/app.h"
#include "platform/scene.h"
#include "platform/scene_models.h"

namespace platform {
namespace {

using test::addQuad;
using test::node;

// A tower of two bones that bends and straightens.
void addBender(test::ModelPack& pack) {
    Model model;
    model.name = "bender";
    // The middle bone hangs on bone 0, one unit above it. The foot has no parent, hence -1.
    model.skeleton = {{"foot", -1, {0, 0, 0}}, {"middle", 0, {0, 1, 0}}};
    model.nodes = {node("Bender"), node("Skin", 0)};
    model.nodes[0].animator = 0;
    model.nodes[1].mesh = 0;
    model.nodes[1].materials = {0};
    model.nodes[1].skinned = true;
    model.materials = {{"red", Surface::lit, "", {0.8f, 0.25f, 0.2f, 1}, false, 0.6f}};
    Mesh tube{"tube", {}, {}, {}};
    // 21 rings of 17 points, from height 0 to 2. The last column repeats the first, which closes
    // the tube.
    for (int ring = 0; ring <= 20; ++ring) {
        for (int column = 0; column <= 16; ++column) {
            float turn = float(column) / 16 * 6.2831853f;
            float height = float(ring) / 10;
            glm::vec3 normal(std::cos(turn), 0, std::sin(turn));
            Vertex vertex{normal * 0.25f + glm::vec3(0, height, 0), normal, {0, 0}};
            // How much the upper bone pulls: nothing below 0.7, all above 1.3 and half at the
            // joint, so the bend is smooth. The lower bone gets the rest, and the two always add
            // up to 255.
            auto upper = std::uint8_t(std::clamp((height - 0.7f) / 0.6f, 0.0f, 1.0f) * 255);
            vertex.bones[1] = 1;
            vertex.weights[0] = std::uint8_t(255 - upper);
            vertex.weights[1] = upper;
            tube.vertices.push_back(vertex);
        }
    }
    for (int i = 0; i < 20 * 17; ++i) {
        // The last point of a ring has no neighbour to the right; i + 1 would already be on the
        // next ring.
        if (i % 17 == 16) continue;
        for (int corner : {0, 17, 1, 1, 17, 18}) tube.indices.push_back(std::uint16_t(i + corner));
    }
    // The index where each part ends. This mesh has a single part, so it is the number of indices.
    tube.partEnds = {std::uint32_t(tube.indices.size())};
    model.meshes = {tube};
    glm::quat bent = glm::angleAxis(glm::radians(-70.0f), glm::vec3(0, 0, 1));
    // Both keys hold the same turn, so the first clip is a still pose of 70 degrees. The second
    // moves no bone and leaves the figure at rest.
    model.clips = {{"bent", 1, true, {{"middle", {}, {bent, bent}, {}}}}, {"straight", 1, true, {}}};
    model.animators = {{{{"Bent", "bent", 1}, {"Straight", "straight", 1}}, {}}};
    pack.add(model);
}

// The nodes name cameras, lights, meshes, materials and particles by their place in these lists,
// so putting an entry in the middle shifts the numbers used further down.
Model gallery() {
    Model model;
    model.name = "gallery";
    model.cameras = {{45, 0.1f, 200, {0.62f, 0.78f, 0.9f, 1}, 60}, {30, 0.1f, 100, {0, 0, 0, 1}, 0}};
    model.lights = {{{1, 0.96f, 0.88f}, 1}};
    // In the order that show() counts: 0 is the ball, 1 the box, 2 the ground and 3 the ball with
    // fewer faces.
    model.meshes = {test::ball(0.5f), test::box({1, 1, 1}), {"ground", {}, {}, {}}, test::ball(0.5f, 3)};
    Mesh& ground = model.meshes[2];
    addQuad(ground, {-40, 0, -40}, {80, 0, 0}, {0, 0, 80}, 40);
    ground.partEnds = {6};
    // One material for each way to draw a surface, with some that differ only in picture, gloss or
    // colour. They are numbered from 0 in this order.
    model.materials = {{"ground", Surface::lit, "turf", {1, 1, 1, 1}, false, 0, true},
                       {"matt", Surface::lit, "", {0.85f, 0.8f, 0.72f, 1}},
                       {"silk", Surface::lit, "", {0.2f, 0.45f, 0.75f, 1}, false, 1},
                       {"unlit", Surface::unlit, "stripes", {1, 1, 1, 1}},
                       {"leaves", Surface::litCutout, "dots", {1, 1, 1, 1}, true},
                       {"glass", Surface::litTransparent, "", {0.5f, 0.9f, 0.7f, 0.4f}},
                       {"label", Surface::unlitTransparent, "dots", {1, 1, 1, 1}, true},
                       {"glow", Surface::additive, "", {0.5f, 0.35f, 0.1f, 1}},
                       {"screen", Surface::unlit, "", {1, 1, 1, 1}}};
    Particles rain{"", Surface::unlitTransparent, 300, 0.7f, {7, 0, 4}, {0, -9, 0}};
    rain.sizeStart = rain.sizeEnd = 0.015f;
    rain.stretch = 0.03f;
    rain.colorStart = {0.8f, 0.9f, 1, 0.7f};
    Particles sparks{"spark", Surface::additive, 60, 1, {0.2f, 0, 0.2f}, {0, 2.5f, 0}, {0.8f, 0.5f, 0.8f}, {0, -3, 0}};
    sparks.sizeEnd = 0.02f;
    sparks.sizeStart = 0.16f;
    sparks.colorStart = {1, 0.7f, 0.2f, 1};
    model.particles = {rain, sparks};

    // The result points into a vector that the next call may move, so it must be used before
    // another node is added.
    auto add = [&](std::string name, glm::vec3 position) -> Node& {
        model.nodes.push_back(node(std::move(name)));
        model.nodes.back().position = position;
        return model.nodes.back();
    };
    add("Main Camera", {0, 2.4f, -8}).camera = {0};
    add("Portrait Camera", {2.4f, 1.5f, -5}).camera = {1};
    Node& sun = add("Directional light", {0, 0, 0});
    sun.light = {0};
    // The right factor works first: the light is tilted down by about 46 degrees and then turned
    // aside by 34.
    sun.rotation = glm::angleAxis(0.6f, glm::vec3(0, 1, 0)) * glm::angleAxis(0.8f, glm::vec3(1, 0, 0));
    auto show = [&](std::string name, glm::vec3 position, int mesh, int material) -> Node& {
        Node& shown = add(std::move(name), position);
        shown.mesh = mesh;
        shown.materials = {material};
        return shown;
    };
    show("Ground", {0, 0, 0}, 2, 0);
    show("Matt", {-3.6f, 0.5f, 0}, 0, 1);
    show("Silk", {-2.4f, 0.5f, 0}, 0, 2);
    show("Unlit", {-1.2f, 0.5f, 0}, 1, 3).scale = glm::vec3(0.8f);
    show("Leaves", {0, 0.5f, 0}, 0, 4);
    show("Glass", {1.2f, 0.5f, 0}, 0, 5);
    show("Label", {3.6f, 0.5f, 0}, 1, 6).scale = glm::vec3(0.7f);
    show("Glow", {-3, 1.7f, 1}, 0, 7);
    // A negative scale turns the order of each triangle's corners around, so the faces would be
    // taken for back sides if that were not allowed for.
    show("Mirrored", {-1.2f, 1.6f, 1}, 1, 3).scale = {-0.7f, 0.7f, 0.7f};
    // Boxes 0.8 high with their middle at 0.4 stand on the ground. The row goes back to z 87, and
    // all thirty share one name.
    for (int i = 0; i < 30; ++i) show("Post", {-6, 0.4f, float(i) * 3}, 1, 1).scale = {0.1f, 0.8f, 0.1f};
    // Two forms in the same place that take over from each other at a distance of 5, so one of
    // them is drawn at a time. The main camera is about 11 away and gets the coarse one.
    Node& fine = show("Near form", {4.6f, 0.5f, 2}, 0, 2);
    fine.drawFarthest = 5;
    Node& coarse = show("Far form", {4.6f, 0.5f, 2}, 3, 2);
    coarse.drawNearest = 5;
    show("Screen", {3, 2.4f, 1}, 1, 8).scale = {1.8f, 1.8f, 0.1f};
    // Refers to the other model by name, so the pack has to hold "bender" too.
    add("Figure", {2.4f, 0, 0}).model = "bender";
    add("Rain", {0, 5, 2}).particles = {0};
    add("Sparks", {0.3f, 1.2f, -1}).particles = {1};
    return model;
}

class SceneGallery : public testing::Test {
  protected:
    test::ModelPack pack;

    // The pack is filled and opened before the app starts, and the scene is loaded from it last,
    // as its nodes need the pictures and the other model.
    void SetUp() override {
        auto turf = [](int x, int y) {
            // A chessboard of 16 pixels with some noise, adding 20 at most, so no channel comes
            // near 255.
            int shade = (x / 16 + y / 16) % 2 * 12 + (x * 7 + y * 13) % 9;
            return Pixel{std::uint8_t(88 + shade), std::uint8_t(130 + shade), std::uint8_t(70 + shade), 255};
        };
        pack.addPicture("turf", 64, turf);
        pack.addPicture("stripes", 64, [](int x, int y) {
            return y < 12 ? Pixel{200, 40, 40, 255} : x / 8 % 2 ? Pixel{250, 250, 240, 255} : Pixel{40, 70, 150, 255};
        });
        pack.addPicture("dots", 128, [](int x, int y) {
            // A round dot in each square of 32 pixels, with a radius of about 12. Around it the
            // alpha is 0, which the cutout and transparent materials need.
            int dx = x % 32 - 16;
            int dy = y % 32 - 16;
            return dx * dx + dy * dy < 150 ? Pixel{70, 140, 50, 255} : Pixel{70, 140, 50, 0};
        });
        pack.addPicture("spark", 32, [](int x, int y) {
            // 15.5 is the exact middle of 32 pixels. Towards the corners the distance exceeds 1,
            // so the alpha is kept from going below 0.
            float distance = std::hypot(float(x) - 15.5f, float(y) - 15.5f) / 15.5f;
            return Pixel{255, 255, 255, std::uint8_t(255 * std::max(0.0f, 1 - distance))};
        });
        addBender(pack);
        pack.add(gallery());
        pack.open();
        ASSERT_TRUE(openApp({.width = 960, .height = 640, .hidden = true, .assets = BUILD_FOLDER}, {}));
        ASSERT_TRUE(loadScene("gallery"));
        Object::find("Main Camera").setAngles({8, 0, 0});
    }
    void TearDown() override { closeApp(); }
    static void shot(const std::string& name) {
        EXPECT_TRUE(saveScreenshot(BUILD_FOLDER "/screenshots/scene_" + name + ".png"));
    }
};

TEST_F(SceneGallery, AllSurfacesFiguresAndParticles) {
    Object camera = mainCamera();
    EXPECT_EQ(camera, Object::find("Main Camera"));
    Object portraitCamera = Object::find("Portrait Camera");
    Texture portrait = Picture::make(240, 240);
    portraitCamera.setTarget(portrait);
    portraitCamera.lookAt({2.6f, 1, 0});
    // The second camera's picture is shown on a box within the scene that the main camera draws.
    Object::find("Screen").setPicture(0, portrait);
    // One second in steps of 50 ms, which gives the rain and the sparks time to fill the air.
    for (int i = 0; i < 20; ++i) stepApp(50);
    shot("surfaces");
    Object::find("Figure").crossFade("Straight", 0.4f);
    stepApp(100);
    stepApp(100);
    // Only 0.2 of the 0.4 seconds have passed, but the state already names the goal of the fade.
    EXPECT_EQ(Object::find("Figure").state(), "Straight");
    camera.setFieldOfView(15);
    camera.lookAt({2.8f, 1, 0});
    // A single millisecond draws the new view while the figure is still halfway between its poses.
    stepApp(1);
    shot("zoom");
}

TEST_F(SceneGallery, ACameraDrawsIntoAPictureWithAClearBackground) {
    Object ground = Object::find("Ground");
    ground.setVisible(false);
    Object::find("Rain").remove();
    stepApp(16);
    Texture portrait = Picture::make(240, 240);
    Object::find("Portrait Camera").setActive(false);
    Object::find("Matt").setActive(false);
    Object camera = Object::find("Main Camera");
    // With true the background stays clear instead of taking the camera's colour.
    camera.setTarget(portrait, true);
    // Straight in front of the silk ball, which then fills the middle of the picture.
    camera.setPosition({-2.4f, 0.5f, -2.5f});
    camera.setAngles({0, 0, 0});
    // Objects that are switched off are no longer found, so asking for the same name again gives
    // the next one and the loop ends after the last post.
    for (const char* name : {"Post", "Mirrored", "Glow"}) {
        while (Object other = Object::find(name)) other.setActive(false);
    }
    // Draws at once, without a frame, so the pixels can be read right below.
    camera.draw();
    auto at = [&](int x, int y) { return portrait->pixels()[std::size_t(y * 240 + x)]; };
    // The corner sees nothing, the middle sees the blue ball.
    EXPECT_EQ(at(3, 3).a, 0);
    EXPECT_EQ(at(120, 120).a, 255);
    EXPECT_GT(at(120, 120).b, at(120, 120).r);
    EXPECT_GT(at(120, 80).b, at(120, 160).b) << "the light comes from above";
    // Gives the camera back to the screen, which the screenshot below needs.
    camera.setTarget(nullptr);
    camera.setPosition({0, 2.4f, -8});
    ground.setVisible(true);
    Object::find("Screen").setPicture(0, portrait);
    stepApp(16);
    shot("picture");
}

TEST_F(SceneGallery, SharedMaterialsChangeTogetherAndPicturesApart) {
    Object matt = Object::find("Matt");
    Object silk = Object::find("Silk");
    ASSERT_EQ(matt.materials(), 1);
    // From here both balls use the same material, so the colour set through one is seen on the
    // other.
    matt.shareMaterials(silk);
    silk.setColor(0, {0.9f, 0.7f, 0.1f, 1});
    Texture red = Picture::make(4, 4);
    std::ranges::fill(red->paint(), Pixel{255, 60, 60, 255});
    matt.setPicture(0, red);
    // There is only one material, so number 7 does not exist and the call must change nothing.
    matt.setPicture(7, red);
    Object camera = Object::find("Main Camera");
    Texture seen = Picture::make(64, 64);
    camera.setTarget(seen);
    // Puts the camera two units in front of the object, draws at once and returns the middle pixel
    // of the 64 by 64 picture.
    auto middleOf = [&](Object object) {
        camera.setPosition(object.position() + glm::vec3(0, 0, -2));
        camera.setAngles({0, 0, 0});
        camera.draw();
        return seen->pixels()[32 * 64 + 32];
    };
    Pixel onSilk = middleOf(silk);
    Pixel onMatt = middleOf(matt);
    EXPECT_GT(onSilk.g, onSilk.b + 60) << "yellow";
    // The picture's green of 60 is multiplied by the shared 0.7, while the silk has no picture to
    // darken it.
    EXPECT_LT(onMatt.g, onSilk.g - 40) << "its own picture, under the shared colour";
    EXPECT_GT(onMatt.r, onMatt.g + 60);
}

}  // namespace
}  // namespace platform
