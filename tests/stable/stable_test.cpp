// The player at home: what the stable shows of a horse, and what its buttons do.
#include "stable/stable.h"

#include "frame/compositing.h"
#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/popups.h"
#include "frame/scenes.h"
#include "platform/scene.h"
#include "stable/horse_view.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_calendar.h"
#include "zuva/hub.h"

using namespace PubF;
using namespace MainScrF;
using platform::Object;

struct Stable : Frame {
    Stable() {
        platform::setClock(std::chrono::local_days(std::chrono::year(2025) / 6 / 7) + std::chrono::hours(10));
        RaceF::gLastGetRaceNoDate = gInputWaitTime = {};
        gRestartTime = platform::now() + std::chrono::hours(12);
        RaceF::getCurRaceInfo();
        gEventRacCount = RaceF::gRAICount;
    }

    static int addHorse(const std::string& name, int coat = 1) {
        const int row = gStable.append();
        gHORID[row] = 100 + row;
        gHORName[row] = name;
        gHORHR[row] = coat;
        gHORHair[row] = 1;
        gHORAllowTrain[row] = 20;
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

TEST_F(Stable, EveryHorseHasItsOwnStallAndMood) {
    addHorse("Copper Lantern");
    const int honoured = addHorse("Wanderer of the Isles", 12);
    gHORINT[honoured] = 2;
    gHORSpecialList[honoured] = "14";
    gHORItemALevel[honoured] = gHORItemCLevel[honoured] = 3;
    gHORRegisterRaceCount[honoured] = 999'999;
    gHORRegisterRaceNo[honoured] = 3;
    const int weary = addHorse("Sleepy Hollow", 8);
    gHORAllowTrain[weary] = 0;
    gSpecialPoint = 200;
    start();
    EXPECT_TRUE(Object::find("Stables_LV1_Prefabs"));
    EXPECT_FALSE(Object::find("Stables_LV2_Prefabs"));
    shot("modest");

    nextHorse();
    EXPECT_EQ(gSelectHorseNo, honoured);
    EXPECT_FALSE(Object::find("Stables_LV1_Prefabs"));
    EXPECT_TRUE(Object::find("stables_BonusA1"));
    EXPECT_TRUE(Object::find("stables_BonusB2"));
    EXPECT_FALSE(Object::find("stables_BonusB3"));
    shot("grand");

    nextHorse();
    EXPECT_EQ(Object::find("HorseHPmodel").state(), "StablesTired");
    step(600, 50);
    EXPECT_EQ(Object::find("HorseHPmodel").state(), "StablesTired");
    shot("tired");

    nextHorse();
    EXPECT_EQ(gSelectHorseNo, 1);
    tap(415, 545);
    EXPECT_EQ(gSelectHorseNo, weary);

    // Another horse that comes into the same row is another horse.
    DeleteHorseInfo(1);
    gSelectHorseNo = 1;
    step();
    EXPECT_TRUE(Object::find("Stables_LV2_Prefabs"));
}

TEST_F(Stable, AHorseThatRacesIsAway) {
    const int horse = addHorse("Copper Lantern");
    start();
    const Object door = Object::find("Lv1GateDoorC");
    EXPECT_TRUE(Object::find("HorseHPmodel"));
    const float open = door.position().x;
    gHORRegisterRaceCount[horse] = RaceF::gRAICount;
    gHORRegisterRaceNo[horse] = RaceF::gRAIRacNo;
    step();
    EXPECT_FALSE(Object::find("HorseHPmodel"));
    EXPECT_GT(door.position().x, open + 1);
    shot("away");
}

TEST_F(Stable, ARestedHorseKeepsBusy) {
    addHorse("Copper Lantern");
    start();
    const Object horse = Object::find("HorseHPmodel");
    int actions = 0;
    std::string before = horse.state();
    for (int frame = 0; frame < 3000; ++frame) {
        step(1, 40);
        const std::string state = horse.state();
        if (before == "StablesIdleA" && state != before) ++actions;
        before = state;
    }
    EXPECT_GT(actions, 5);  // in two minutes
    EXPECT_LT(actions, 40);
}

// The view alone, without the screen.
struct View : Stable {
    void start() {
        open(960, 640, [] {});
        ASSERT_TRUE(platform::loadScene("MainScr"));
        addHorse("Copper Lantern");
    }
    static void show(HorseView& view, float milliseconds) {
        step(1, milliseconds);
        gTimeElapsed = milliseconds;
        view.ChangeFocusHorse(gSelectHorseNo);
        view.RandomHorseAnimation();
        if (view.lHorseDetailMove != HorseView::still) view.HorseDetailMove();
    }
};

TEST_F(View, MakesRoomForAPanel) {
    start();
    HorseView view;
    const Object camera = Object::find("StableCamera");
    EXPECT_EQ(view.lHorseDetailLeft(), 0);
    EXPECT_EQ(view.lHorseNameLeft(), 436);
    EXPECT_FLOAT_EQ(camera.position().x, -2);

    view.choosePanel(detailPanel);
    show(view, 150);
    EXPECT_EQ(view.lHorseDetailLeft(), -165);
    EXPECT_EQ(view.gSelectHorseInfo, detailPanel);
    show(view, 150);
    EXPECT_EQ(view.lHorseDetailLeft(), -330);
    EXPECT_EQ(view.lHorseNameLeft(), 346);
    EXPECT_EQ(view.gSelectHorseInfo, noPanel);
    EXPECT_EQ(view.lHorseDetailMove, HorseView::still);
    EXPECT_FLOAT_EQ(camera.position().x, -2.61f);

    view.choosePanel(trainingPanel);
    for (int frame = 0; frame < 3100; ++frame) show(view, 0.1f);  // however fast the frames come
    EXPECT_EQ(view.lHorseDetailLeft(), 0);
}

TEST_F(View, FeedsTheHorseOnceItStandsStill) {
    start();
    HorseView view;
    gHORAllowTrain[1] = 0;
    view.gSelectHorseInfo = trainingPanel;
    show(view, 40);
    view.gAnimatorNextActionNo = 9;
    view.lTrainingProcess = true;
    const Object horse = Object::find("HorseHPmodel");
    const auto until = [&](auto done) {
        for (int frame = 0; frame < 1000 && !done(); ++frame) show(view, 40);
        return done();
    };
    EXPECT_EQ(horse.state(), "StablesTired");
    EXPECT_TRUE(until([&] { return horse.state() == "StablesIdle9"; }));
    EXPECT_TRUE(Object::find("Eatobj"));
    EXPECT_FLOAT_EQ(Object::find("StableCamera").fieldOfView(), 17);
    EXPECT_TRUE(view.lTrainingProcess);
    EXPECT_TRUE(until([&] { return !view.lTrainingProcess; }));
    EXPECT_TRUE(until([&] { return horse.state() == "StablesTired"; }));
    EXPECT_FALSE(Object::find("Eatobj"));

    view.gSelectHorseInfo = itemPanel;
    show(view, 40);
    EXPECT_NE(TexHorseItem, gHORTexture[1]);
}

TEST_F(Stable, RetiresAHorseThatIsEnteredNowhere) {
    const int horse = addHorse("Copper Lantern");
    start();
    tap(842, 525);  // retire?
    answer(no);
    EXPECT_FALSE(NetProcessF::gNetProcessStart);
    gHORRegisterRaceCount[horse] = 999'999;
    tap(842, 525);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Horse_RetireRegistered", "Copper Lantern"));
    closeMessage();
    gHORRegisterRaceCount[horse] = 0;
    tap(842, 525);
    answer(yes);
    EXPECT_EQ(NetProcessF::gConnectType, "H03");
}

TEST_F(Stable, TheNoticeBoardLeadsToTheSettings) {
    gNewMail = 12;
    gNewsDate = "2025/06/01 00:00:00";
    addHorse("Copper Lantern");
    start();
    tap(919, 530);
    EXPECT_EQ(gMainScreen, newsScreen);
    shot("news");
    tap(172, 400);
    step(20);
    EXPECT_EQ(scenes::current(), "Setting");
    tap(919, 40);
    step(20);
    EXPECT_EQ(scenes::current(), "MainScr");
    EXPECT_EQ(gMainScreen, newsScreen);
    platform::input::pressBack();
    step(2);
    EXPECT_EQ(gMainScreen, 0);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(Stable, TheWayOut) {
    addHorse("Copper Lantern");
    start();
    platform::input::pressBack();
    step(2);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Sys_QuitGame"));
    answer(no);
    EXPECT_FALSE(platform::quitting());

    gRestartTime = platform::now();
    step(2);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Sys_RestartLogin"));
    closeMessage();
    step(20);
    EXPECT_EQ(scenes::current(), "LoginScr");
    EXPECT_EQ(gStable.rows(), 0);
}

TEST_F(Stable, WithoutHorses) {
    start();
    tap(625, 545);
    tap(842, 525);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    shot("empty");
    tap(919, 40);
    step(20);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
}
