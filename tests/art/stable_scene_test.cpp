// The stable "MainScr" as the game uses it: everything that is looked up by name is there, and each view is left as a
// screenshot under build/screenshots/.
#include <gtest/gtest.h>

#include <map>

#include "platform/app.h"
#include "platform/scene.h"

namespace platform {
namespace {

class StableScene : public testing::Test {
  protected:
    // A fatal failure here makes GoogleTest skip the test body but still run TearDown, so no test
    // works on a scene that failed to load. The app is opened anew for each test, so what one test
    // hides or moves does not reach the next.
    void SetUp() override {
        ASSERT_TRUE(openApp({.hidden = true, .assets = BUILD_FOLDER "/assets"}, {}));
        ASSERT_TRUE(loadScene("MainScr"));
        for (const char* name : {"StableCamera", "RaceCamera", "RanchCamera"}) cameras[name] = Object::find(name);
    }
    void TearDown() override { closeApp(); }

    std::map<std::string, Object> cameras;  // also those that are off

    // A name that matches no entry of the map switches all three cameras off, so it has to be
    // spelled as in SetUp.
    void show(const std::string& name) {
        for (auto& [each, camera] : cameras) camera.setActive(each == name);
    }
    static void shot(const std::string& name) {
        // The picture is taken only after three steps, so that changes made just before the call
        // have frames in which to take effect.
        for (int i = 0; i < 3; ++i) stepApp(100);
        EXPECT_TRUE(saveScreenshot(BUILD_FOLDER "/screenshots/stable_" + name + ".png"));
    }
};

TEST_F(StableScene, HasEveryObjectThatTheGameLooksUpByName) {
    std::vector<std::string> names = {"Directional light",   "HorseHPmodel",        "hpHorse",         "StableCamera",
                                      "RaceCamera",          "RanchCamera",         "Lv1GateDoorC",    "Lv2GateDoorC01",
                                      "Stables_LV1_Prefabs", "Stables_LV2_Prefabs", "stables_BonusA1", "Eatobj"};
    for (int i = 1; i <= 4; ++i) {
        names.push_back("stables_BonusB" + std::to_string(i));
        names.push_back("stables_BonusC" + std::to_string(i));
    }
    // Adds fifteen names, from RaceHorse0 to Ridder_Model2. With the twelve fixed names and the
    // eight bonus ones, 35 are looked up.
    for (int i = 0; i < 3; ++i) {
        for (const char* name : {"RaceHorse", "HorseShadow", "Horse_Model", "Ridder", "Ridder_Model"}) {
            names.push_back(name + std::to_string(i));
        }
    }
    // EXPECT and not ASSERT, so that one run reports each name that is missing.
    for (const std::string& name : names) EXPECT_TRUE(Object::find(name)) << name;
    EXPECT_EQ(Object::find("hpHorse").materials(), 2);
    Object horse = Object::find("HorseHPmodel");
    EXPECT_EQ(horse.state(), "StablesIdleA");
    // With a fade of 0 the new state must be readable at once, as no step runs in between.
    horse.crossFade("StablesTired", 0);
    EXPECT_EQ(horse.state(), "StablesTired");
}

TEST_F(StableScene, ShowsTheModestStable) {
    Object::find("Stables_LV2_Prefabs").setActive(false);
    Object::find("Eatobj").setActive(false);
    Object horse = Object::find("HorseHPmodel");
    show("StableCamera");
    shot("modest");
    horse.setActive(false);
    Object door = Object::find("Lv1GateDoorC");
    door.setPosition({-0.077f, door.position().y, door.position().z});
    Object camera = cameras["StableCamera"];
    camera.setPosition({-2.61f, camera.position().y, camera.position().z});
    shot("modest_away");
}

TEST_F(StableScene, ShowsTheGrandStableAndAHorseThatEats) {
    Object::find("Stables_LV1_Prefabs").setActive(false);
    for (int i = 1; i <= 4; ++i) Object::find("stables_BonusC" + std::to_string(i)).setActive(false);
    Object eat = Object::find("Eatobj");
    eat.setActive(false);
    show("StableCamera");
    shot("grand");
    eat.setActive(true);
    Object::find("HorseHPmodel").crossFade("StablesIdle9", 0);
    for (int i = 0; i < 30; ++i) updateScene(100);
    // The camera is changed after the "grand" picture, so only "eating" gets the narrower view.
    cameras["StableCamera"].setFieldOfView(17);
    cameras["StableCamera"].turn({0, -5.5f, 0});
    shot("eating");
}

TEST_F(StableScene, ShowsThePaddockAndTheTrack) {
    setAmbientLight({1, 1, 1, 1});
    Object horse = Object::find("HorseHPmodel");
    horse.setPosition({horse.position().x, horse.position().y, 307.5371f});
    horse.crossFade("GroundEat", 0);
    Object::find("Eatobj").setActive(false);
    show("RanchCamera");
    shot("paddock");
    show("RaceCamera");
    Object camera = cameras["RaceCamera"];
    struct Moment {
        float x, z;
    };
    for (Moment moment : {Moment{690, -69}, {850, -69}, {905, -69}, {790, -22}}) {
        for (int i = 0; i < 3; ++i) {
            std::string number = std::to_string(i);
            // Each further runner stands 0.6 back in x and 1.45 on in z, so the three do not cover
            // each other. At 690, -69 runner 2 gets 688.8, -66.1.
            glm::vec3 place(moment.x - float(i) * 0.6f, 0, moment.z + float(i) * 1.45f);
            for (const char* name : {"RaceHorse", "Ridder"}) {
                Object runner = Object::find(name + number);
                runner.setPosition(place);
                runner.setAngles({0, 90, 0});
                // The second letter tells the two names apart: "RaceHorse" has an 'a' there,
                // "Ridder" an 'i'.
                runner.crossFade(name[1] == 'a' ? "RaceHSAddSp03" : "RidAddSp03", 0);
            }
            Object shadow = Object::find("HorseShadow" + number);
            shadow.setLocalScale({0.13f, 1, 0.6f});
            shadow.setAngles({0, 90, 0});
            shadow.setPosition(place + glm::vec3(0, 0.01f, 0));
        }
        glm::vec3 runner(moment.x, 0, moment.z);
        // The camera stays 20 units from runner 0, on the line towards one fixed point. For 850,
        // -69 the line is (0, 40, 86.94) with a length of 95.7, which puts the camera at about
        // (850, 8.4, -50.8).
        camera.setPosition(runner + glm::normalize(glm::vec3(850, 40, 17.94188f) - runner) * 20.0f);
        camera.lookAt(runner);
        camera.setFieldOfView(20);
        // Only the moment at z -22 lies above -60, so the files end in track_690, track_850,
        // track_905 and track_790_sand.
        shot("track_" + std::to_string(int(moment.x)) + (moment.z > -60 ? "_sand" : ""));
    }
}

}  // namespace
}  // namespace platform
