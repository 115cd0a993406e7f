// Opens the stable's screen, without a server and with horses that the tests make.
#pragma once

#include "frame/compositing.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "platform/scene.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_calendar.h"
#include "zuva/hub.h"

using namespace PubF;
using namespace MainScrF;
using platform::Object;

// Opens the stable at a fixed time of day and works its buttons by tapping points on the screen. A
// test first adds its horses and then calls start, because start prepares the textures for the
// rows that exist by then. Answers and closing taps run six frames of 100 ms first, so that the
// box has arrived where the tap lands.
struct Stable : Frame {
    Stable() {
        platform::setClock(std::chrono::local_days(std::chrono::year(2025) / 6 / 7) + std::chrono::hours(10));
        RaceF::gLastGetRaceNoDate = gInputWaitTime = {};
        // When this time comes the stable sends the player back to the login, so it lies twelve
        // hours ahead, out of the way of the other tests.
        gRestartTime = platform::now() + std::chrono::hours(12);
        RaceF::getCurRaceInfo();
        gEventRacCount = RaceF::gRAICount;
    }

    static int addHorse(const std::string& name, int coat = 1) {
        const int row = gStable.append();
        gHORID[row] = 100 + row;
        gHORSortID[row] = row;
        gHORName[row] = name;
        gHORHR[row] = coat;
        gHORHair[row] = 1;
        gHORAllowTrain[row] = 20;
        // Adding a horse selects row 1 again, so a test that wants another selection must set it
        // after its last horse.
        gSelectHorseNo = 1;
        return row;
    }

    void start(int width = 960, int height = 640) {
        open(width, height, game::steps("MainScr"));
        RaceF::getRaceList();
        gCredits = 12500;
        gCoin = 85;
        gMaxActionPoint = 60;
        gLangStr = "_Eng";
        for (int row = 1; row <= gStable.rows(); ++row) {
            HorseLook look;
            look.coat = gHORHR[row];
            gHORTexture[row] = Prepare_HorseTexture(look);
        }
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "ZuvaMain", "MainScr"};
        ZuvaMainF::gFirstMainScr = false;
        step(3);
    }
    static void nextHorse() { tap(715, 545); }
    static void answer(float x) {
        step(6, 100);  // the box slides in
        tap(x, 510);
    }
    static constexpr float yes = 540;
    static constexpr float no = 670;
    static void closeMessage() {
        step(6, 100);
        tap(815, 58);
        EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    }
    static void shot(const std::string& name) { screenshot("screenshots/home_" + name); }
};
