// Objects of the 3D scene and the animation of its figures, without a window.
#include "platform/scene.h"

#include <gtest/gtest.h>

#include "platform/scene_models.h"

namespace platform {
namespace {

using test::node;

// Compares axis by axis and does not wrap angles: 359.9999 and 0 count as different, so expected
// angles must be written as the scene returns them.
void expectNear(glm::vec3 value, glm::vec3 expected, const std::string& what = "") {
    for (int i = 0; i < 3; ++i) EXPECT_NEAR(value[i], expected[i], 1e-3f) << what << " axis " << i;
}

class Scene : public testing::Test {
  protected:
    test::ModelPack pack;

    // Writes the pack, so other models that the scene includes must be added before this call. A
    // failed ASSERT_TRUE leaves only this function; the test itself goes on.
    void load(Model model) {
        model.name = "scene";
        pack.add(model);
        pack.open();
        ASSERT_TRUE(loadScene("scene"));
    }
};

TEST_F(Scene, FindsByNameAndPathWhatIsActive) {
    Model model;
    // The numbers are parents by index: there is one Post under Track and another under Dirt, and
    // the Flower belongs to the second.
    model.nodes = {node("Track"), node("Post", 0), node("Dirt"), node("Post", 2), node("Flower", 3), node("Hidden")};
    model.nodes[5].active = false;
    load(model);
    // A bare name finds the first match in the order of the nodes. A path must name each level,
    // which is why Track/Flower is not found.
    Object first = Object::find("Post");
    EXPECT_EQ(first, Object::find("Track/Post"));
    EXPECT_NE(first, Object::find("Dirt/Post"));
    EXPECT_TRUE(Object::find("Dirt/Post/Flower"));
    EXPECT_FALSE(Object::find("Track/Flower"));
    EXPECT_FALSE(Object::find("Hidden"));
    EXPECT_FALSE(Object::find(""));
    EXPECT_TRUE(Object::find("Dirt").child("Post/Flower"));
    EXPECT_FALSE(Object::find("Track").child("Flower"));

    // An inactive parent hides its children as well, so the bare name now leads to the post under
    // Dirt.
    Object::find("Track").setActive(false);
    EXPECT_EQ(Object::find("Post"), Object::find("Dirt/Post"));
    EXPECT_TRUE(Object::find("Dirt").child("Post").active());
}

// This is how the game changes all objects of one name: it finds one, changes and renames it, and finds the next one.
TEST_F(Scene, ARenamedObjectIsNotFoundAgain) {
    Model model;
    model.nodes = {node("Box"), node("Box"), node("Box")};
    load(model);
    // The loop ends only because a search compares whole names. If "Box" also matched "Box_SM1",
    // the first box would be found forever.
    int renamed = 0;
    while (Object next = Object::find("Box")) next.rename("Box_SM" + std::to_string(++renamed));
    EXPECT_EQ(renamed, 3);
    EXPECT_TRUE(Object::find("Box_SM3"));
}

TEST_F(Scene, RemovalWaitsForTheNextUpdate) {
    Model model;
    model.nodes = {node("Gate"), node("Door", 0), node("Rail")};
    load(model);
    Object gate = Object::find("Gate");
    Object door = Object::find("Door");
    // This only marks the gate. Code that runs later in the same frame can still find it, and the
    // next updateScene takes it away together with the door below it.
    gate.remove();
    EXPECT_TRUE(Object::find("Gate"));
    updateScene(16);
    EXPECT_FALSE(Object::find("Gate"));
    EXPECT_FALSE(door);
    EXPECT_TRUE(Object::find("Rail"));
    // A handle to a removed object may still be used: changes are ignored and the position reads
    // as zero.
    door.setPosition({1, 2, 3});
    EXPECT_EQ(door.position(), glm::vec3(0));
}

TEST_F(Scene, ObjectsOfAnOldSceneAreInvalid) {
    Model model;
    model.nodes = {node("Horse")};
    load(model);
    Object horse = Object::find("Horse");
    // A scene that cannot be loaded leaves the current one in place, and the old handles stay
    // valid.
    EXPECT_FALSE(loadScene("nowhere"));
    EXPECT_TRUE(horse);
    // Loading the same scene again makes new objects. The old handle does not pass over to the new
    // horse, although the name is the same.
    ASSERT_TRUE(loadScene("scene"));
    EXPECT_FALSE(horse);
    EXPECT_TRUE(Object::find("Horse"));
    clearScene();
    EXPECT_FALSE(Object::find("Horse"));
}

TEST_F(Scene, AnglesTurnALeftHandedWorld) {
    Model model;
    model.nodes = {node("A")};
    load(model);
    Object object = Object::find("A");
    // Angles are pitch, yaw and roll in degrees. The field kept holds what angles() returns
    // afterwards, which is brought into the range from 0 to 360: -30 becomes 330.
    struct Case {
        glm::vec3 angles;
        glm::vec3 forward;
        glm::vec3 kept;
    };
    const float half = std::sqrt(0.5f);
    // Positive pitch looks down and positive yaw turns from +z towards +x. A pitch of -30
    // therefore looks up, with y = sin 30 = 0.5 and z = cos 30 = sqrt(0.75). Roll alone leaves the
    // forward direction as it is.
    const Case cases[] = {
        {{0, 0, 0}, {0, 0, 1}, {0, 0, 0}},
        {{0, 90, 0}, {1, 0, 0}, {0, 90, 0}},   // to the right
        {{90, 0, 0}, {0, -1, 0}, {90, 0, 0}},  // down
        {{-30, 0, 0}, {0, 0.5f, std::sqrt(0.75f)}, {330, 0, 0}},
        {{0, -45, 0}, {-half, 0, half}, {0, 315, 0}},
        {{45, 90, 0}, {half, -half, 0}, {45, 90, 0}},  // to the right and down
        {{0, 0, 50}, {0, 0, 1}, {0, 0, 50}},
        {{7.952269f, 250.5684f, 359.8602f}, {-0.9339f, -0.1383f, -0.3294f}, {7.952269f, 250.5684f, 359.8602f}},
    };
    for (const Case& each : cases) {
        object.setAngles(each.angles);
        std::string what = "yaw " + std::to_string(each.angles.y) + " pitch " + std::to_string(each.angles.x);
        expectNear(object.forward(), each.forward, what);
        expectNear(object.angles(), each.kept, what);
    }
    // 350 + 100 = 450, which comes back as 90. The object then looks along +x, so moving by -2
    // takes it from x = 5 to 3.
    object.setAngles({0, 350, 0});
    object.turn({0, 100, 0});
    expectNear(object.angles(), {0, 90, 0});
    object.setPosition({5, 1, 0});
    object.moveForward(-2);
    expectNear(object.position(), {3, 1, 0});
    // The target is 10 higher and 10 further along z, so the object looks up by 45 degrees: pitch
    // -45, returned as 315.
    object.lookAt({3, 11, 10});
    expectNear(object.angles(), {315, 0, 0});
}

TEST_F(Scene, ChildrenGoWithTheirParents) {
    Model model;
    model.nodes = {node("Horse"), node("Rider", 0)};
    model.nodes[1].position = {0, 0, 2};
    load(model);
    Object horse = Object::find("Horse");
    Object rider = Object::find("Rider");
    // The rider sits 2 in front of the horse. The yaw of 90 turns this offset from +z to +x, so
    // the rider is at 10 + 2 = 12.
    horse.setPosition({10, 0, 0});
    horse.setAngles({0, 90, 0});
    expectNear(rider.position(), {12, 0, 0});
    expectNear(rider.angles(), {0, 90, 0});
    // position() and angles() are in the world, the local ones relative to the parent. The rider
    // is now (0, 1, 1) away from the horse, and turning that back by 90 degrees gives (-1, 1, 0).
    rider.setPosition({10, 1, 1});
    expectNear(rider.localPosition(), {-1, 1, 0});
    rider.setAngles({0, 0, 0});
    expectNear(rider.forward(), {0, 0, 1});
    // The parent's scale stretches the offset too: (0, 1, 1) becomes (0, 2, 2), added to the horse
    // at x = 10.
    horse.setLocalScale({2, 2, 2});
    expectNear(rider.position(), {10, 2, 2});
}

// A simple stable horse: it rests, eats until its clip has ended, and lies down until it is told to rise.
class Animated : public Scene {
  protected:
    Object horse;

    void SetUp() override {
        Model model;
        model.nodes = {node("Horse"), node("Head", 0)};
        model.nodes[0].animator = 0;
        // Both keys have the same height, so a clip holds the head still. The height then tells
        // which clip plays: 1 for rest, 3 for eat, 5 for lie, and values between them for a blend.
        auto clip = [](std::string name, float seconds, bool loops, float height) {
            return Clip{std::move(name), seconds, loops, {{"Head", {{0, height, 0}, {0, height, 0}}, {}, {}}}};
        };
        model.clips = {clip("rest", 2, true, 1), clip("eat", 1, false, 3), clip("lie", 1, true, 5)};
        // A transition holds the two states, the parameter and its value, the seconds of the fade,
        // and whether the running clip must end first.
        model.animators = {{{{"Idle", "rest", 1}, {"Eat", "eat", 1}, {"Lie", "lie", 1}},
                            {{"Idle", "Eat", "Action", 9, 0.2f, false},
                             {"Eat", "Idle", "Action", 0, 0.2f, true},
                             {"", "Lie", "Action", 10, 0, false},
                             {"Lie", "Idle", "Action", 101, 0, false}}}};
        load(model);
        horse = Object::find("Horse");
    }
    float headHeight() { return Object::find("Head").localPosition().y; }
};

TEST_F(Animated, ParametersChooseTheStateAndClipsRunToTheirEnd) {
    EXPECT_EQ(horse.state(), "Idle");
    horse.setParameter("Action", 9);
    EXPECT_EQ(horse.parameter("Action"), 9);
    // The fade takes 200 ms, so its middle is at 100 ms. After 10 + 90 ms the state is still the
    // old one, and after 120 ms it is the new one.
    updateScene(10);
    EXPECT_EQ(horse.state(), "Idle") << "a cross-fade counts from its middle on";
    updateScene(90);
    EXPECT_EQ(horse.state(), "Idle");
    updateScene(20);
    EXPECT_EQ(horse.state(), "Eat");
    // This asks for Idle, but that transition waits for the end of the clip of one second. After
    // 600 ms more the fade into Eat is over, so the head is at exactly 3.
    horse.setParameter("Action", 0);
    updateScene(600);
    EXPECT_EQ(horse.state(), "Eat") << "not before the clip has ended";
    EXPECT_NEAR(headHeight(), 3, 1e-3);
    updateScene(300);
    updateScene(150);
    EXPECT_EQ(horse.state(), "Idle");
    updateScene(100);
    EXPECT_NEAR(headHeight(), 1, 1e-3);
}

TEST_F(Animated, TransitionsCanBeInstantAndStartFromAnyState) {
    // The horse is in Idle here. The fade takes no time, so a single update of 1 ms is enough to
    // change the state.
    horse.setParameter("Action", 10);
    updateScene(1);
    EXPECT_EQ(horse.state(), "Lie");
    updateScene(500);
    EXPECT_EQ(horse.state(), "Lie");
    horse.setParameter("Action", 101);
    updateScene(1);
    EXPECT_EQ(horse.state(), "Idle");
}

TEST_F(Animated, CrossFadesBlendAndCanBeBrokenOff) {
    horse.crossFade("Eat", 0);
    EXPECT_EQ(horse.state(), "Eat") << "at once, before the next frame";
    horse.crossFade("nonsense", 0);
    EXPECT_EQ(horse.state(), "Eat");
    horse.crossFade("Lie", 0.2f);
    // Half of the 200 ms have passed, so the head is halfway between 3 and 5.
    updateScene(100);
    EXPECT_NEAR(headHeight(), 4, 0.05);
    // A fade requested by name reports its target at once. The pose starts from the blend that was
    // reached, near 4, and not from either clip; otherwise the head would jump.
    horse.crossFade("Idle", 0.2f);
    EXPECT_EQ(horse.state(), "Idle");
    updateScene(1);
    EXPECT_NEAR(headHeight(), 4, 0.05) << "no jump";
    updateScene(200);
    EXPECT_NEAR(headHeight(), 1, 1e-3);
}

TEST_F(Animated, AnimationSpeedStretchesAndStopsClips) {
    horse.crossFade("Eat", 0);
    horse.setAnimationSpeed(0);
    updateScene(5000);
    EXPECT_EQ(horse.state(), "Eat");
    // At half speed the clip of one second lasts two. After 1900 ms it has reached 0.95 s, and 110
    // ms later it has ended and the way to Idle is open.
    horse.setAnimationSpeed(0.5f);
    updateScene(1900);
    EXPECT_EQ(horse.state(), "Eat");
    updateScene(110);
    updateScene(400);
    EXPECT_EQ(horse.state(), "Idle");
    horse.setActive(false);
    // While the horse was active, this value would lead to Lie in the next update.
    horse.setParameter("Action", 10);
    updateScene(100);
    EXPECT_EQ(horse.state(), "Idle") << "what is switched off stands still";
}

TEST_F(Scene, AnIncludedModelPlaysItsOwnClips) {
    Model gate;
    gate.name = "gate";
    gate.nodes = {node("Door")};
    gate.clips = {{"idle", 1, true, {{"Door", {{0, 0, 0}, {0, 0, 0}}, {}, {}}}},
                  {"OpenGate", 1, false, {{"Door", {{0, 0, 0}, {2, 0, 0}}, {}, {}}}}};
    pack.add(gate);
    Model model;
    model.nodes = {node("Gate")};
    // The node takes in the whole gate model, and its door is called LeftDoor in this scene. The
    // clips still say Door, so their tracks must follow the renaming.
    model.nodes[0].model = "gate";
    model.nodes[0].names = {{"Door", "LeftDoor"}};
    load(model);
    EXPECT_FALSE(Object::find("Door"));
    Object object = Object::find("Gate");
    EXPECT_FALSE(object.playing());
    object.playClip("idle", true);
    updateScene(3000);
    EXPECT_TRUE(object.playing());
    // The clip moves the door from 0 to 2 within one second: after 500 ms it is at 1. After 1100
    // ms the clip is over, and the door stays at its last key.
    object.playClip("OpenGate", false);
    updateScene(500);
    EXPECT_TRUE(object.playing());
    expectNear(Object::find("LeftDoor").localPosition(), {1, 0, 0});
    updateScene(600);
    EXPECT_FALSE(object.playing());
    expectNear(Object::find("LeftDoor").localPosition(), {2, 0, 0});
}

}  // namespace
}  // namespace platform
