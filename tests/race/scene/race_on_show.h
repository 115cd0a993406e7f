// The real race scene in the real frame, with a random field. The screens around it are empty stand-ins.
#pragma once

#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/scenes.h"
#include "platform/clock.h"
#include "platform/scene.h"
#include "race/engine/race_clock.h"
#include "race/scene/race_scene.h"
#include "robot/trial_race.h"

// Runs the race scene as a player meets it. The constructor opens the frame on "Card" with a table
// of scenes; start() prepares a race and enters the scene, until() and its helpers let frames
// pass, and the small input methods work in frames without length. The race lives in globals, so
// start() can be called again for a further race in the same test.
struct RaceOnShow : Frame {
    struct Empty : SceneScript {
        void Draw() override {}
    };
    static constexpr int me = 5;

    RaceOnShow() {
        static constexpr scenes::Row table[] = {{MainF::kShaTinScene, MainF::makeScene, true},
                                                {MainF::kHappyValleyScene, MainF::makeScene, true},
                                                {"Hub", scenes::make<Empty>},
                                                {"Card", scenes::make<Empty>},
                                                {"RaceResult", scenes::make<Empty>},
                                                {"ZuvaRaceResult", scenes::make<Empty>}};
        platform::setClock(platform::now());
        open(960, 640, game::steps("Card"));
        scenes::setTable(table);
        PubF::gLangStr = "_Eng";
        PubF::gUserID = 77;
        step();
    }

    // `change` can change the trial race before the scene begins.
    static void start(
        const TrialRace& race, const std::function<void()>& change = [] {}) {
        prepareTrialRace(race);
        // The trial race and the way back are set before change() runs, so change() can overwrite
        // or extend both.
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "Hub", "Card"};
        change();
        MainF::goToRace();
        ASSERT_TRUE(until([] { return !LoadingBoxF::gShowLoadingBox; }));
    }
    static bool until(const std::function<bool()>& done, float frame = 45) {
        // By default up to 200 s pass in frames of 45 ms. done() is asked before the first frame
        // and once more at the end, so a condition that counts or collects must bear an extra
        // call.
        for (float time = 0; time < 200'000 && !done(); time += frame) step(1, frame);
        return done();
    }
    static void runTo(float hor) {
        const bool rides = RunV.gRacUserControlHorse != 0;
        // With a rider the ridden horse must get there, otherwise the leader.
        ASSERT_TRUE(until([&] { return (rides ? MainF::riddenHor() : MainF::leaderHor()) >= hor; }));
    }
    static bool arrivesAt(const std::string& scene) {
        return until([&] { return scenes::current() == scene && !LoadingBoxF::gShowLoadingBox; });
    }
    // A tap so short that no tick of the race falls between two of them.
    static void poke(float x, float y) {
        platform::input::press(onScreen(x, y));
        platform::input::letGo();
        step(2, 0);
    }
    static void key(platform::input::Arrow arrow) {
        platform::input::setArrow(arrow, true);
        step(1, 0);
        platform::input::setArrow(arrow, false);
        step(1, 0);
    }
    static void back() {
        platform::advanceClock(600);
        platform::input::pressBack();
        step(1, 0);
    }
    static void answer(int result) {
        MsgBoxF::gMessageResult = result;
        MsgBoxF::CloseMsgBox();
        step(2, 0);
    }
    static void push() { poke(800, 450); }
    static void hold() { poke(160, 450); }
    // The same spot as push(): what a tap there does depends on how far the race has come.
    static void stopArrows() { poke(800, 450); }
    static platform::Object horse(int n) { return platform::Object::find("RaceHorse" + std::to_string(n)); }
};
