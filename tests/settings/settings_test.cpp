/*
 * Taps the settings scene at fixed points of a 960 by 640 window and checks what is saved, which
 * box is open and which scene comes next. Each test calls start() first, which opens the scene on
 * top of a made-up history of scenes. Questions are answered with answer(), which lets the box
 * arrive before it taps yes or no.
 */
#include "settings/settings.h"

#include <filesystem>

#include "frame/frame_fixture.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/saved_data.h"
#include "frame/sound.h"
#include "platform/clock.h"
#include "platform/store.h"
#include "text/catalogue.h"

struct Settings : Frame {
    void start() {
        platform::setClock(platform::now());  // from now on, the clock advances with the frames
        open(960, 640, game::steps("Setting"));
        SaveDataF::CheckNewSave();
        // Leaving the settings must uncover MainScr. An empty history means that the game starts
        // over at the login.
        LoadingBoxF::gLoadingSceneArr = {"LoginScr", "MainScr", "Setting"};
        step(3);
    }
    static void answer(float x) {
        step(5, 100);  // the box slides in
        tap(x, 510);
    }
    static constexpr float yes = 540;
    static constexpr float no = 670;
};

TEST_F(Settings, SwitchesAreSavedAtOnce) {
    start();
    screenshot("screenshots/settings");
    tap(400, 217);
    EXPECT_EQ(SoundF::gBGMusic, 0);
    EXPECT_EQ(SaveDataF::CheckNewSave()[3], "0");
    tap(400, 337);
    EXPECT_EQ(PubF::gHorseTexWidth, 128);
    EXPECT_EQ(SaveDataF::CheckNewSave()[2], "1");
    // Switches the display back, because leaving with a changed display would lead to the login,
    // as the next test shows.
    tap(400, 337);
    tap(900, 40);
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr.back(), "MainScr");
}

TEST_F(Settings, AChangedDisplayLeadsBackToTheLogin) {
    start();
    PubF::gUserID = 7;
    tap(400, 337);
    platform::input::pressBack();
    step(2);
    EXPECT_EQ(PubF::gUserID, 0);
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    step(5, 100);
    platform::input::pressBack();
    step(3);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    EXPECT_TRUE(LoadingBoxF::gLoadingSceneArr.empty());
}

TEST_F(Settings, StartingOverAsksTwice) {
    start();
    SaveDataF::SaveKey("RoomNo", "3");
    tap(400, 457);
    step(5, 100);
    screenshot("screenshots/message_box");
    answer(no);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    // Without the slide, only the box itself can hold back taps that come too early.
    PubF::gDisplayLevel = 1;  // boxes do not slide in
    tap(400, 457);
    answer(yes);
    // The first yes opens a second question with its button in the same place. Quick further taps
    // there must not answer it, so the saved key has to survive them.
    for (int more = 0; more < 3; ++more) tapAtOnce(yes, 510);
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    EXPECT_EQ(SaveDataF::getKey("RoomNo"), "3");
    answer(yes);
    EXPECT_EQ(SaveDataF::getKey("RoomNo"), "");
    EXPECT_TRUE(LoadingBoxF::gLoadingSceneArr.empty());
}

TEST_F(Settings, AResetThatFailsSaysSoAndKeepsTheAccount) {
    start();
    SaveDataF::SaveKey("RoomNo", "3");
    // A folder of this name stands in the way of the new save, so the reset cannot be written. The
    // old data must then stay whole and the player must remain in the settings.
    std::filesystem::create_directories(platform::dataFolder() + "/saved.new");
    tap(400, 457);
    answer(yes);
    answer(yes);
    std::filesystem::remove(platform::dataFolder() + "/saved.new");
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Setting_ResetFailed"));
    EXPECT_EQ(SaveDataF::getKey("RoomNo"), "3");
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr.back(), "Setting");
}
