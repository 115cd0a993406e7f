/*
 * Runs the hub inside the whole game, from the title screen through a login, in contrast to tests
 * that replace its neighbours with empty screens. Each test first calls arrive(), because the
 * hub's state comes from the login and from the scenes visited before. The tests then leave the
 * hub by its buttons, by the back key, by an expired session or by a return to the title, and
 * check the scene reached and the shared state left behind.
 */
#include "zuva/hub.h"

#include "account/login_fixture.h"
#include "race/engine/hooks.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "zuva/levels/levels.h"

namespace {

struct Hub : AtTheTitle {
    // Logs in twice: the first login after the game's start leads on to the stable, the second one ends at the hub.
    void arrive() {
        // Otherwise the reminder to link the account could open over the hub and take the taps.
        ZuvaMainF::gFBRegisterRemind = false;
        serve();
        start();
        becomePlayer("Rosalind");
        wait();
        EXPECT_EQ(scenes::current(), "MainScr");
        LoadingBoxF::BackScene(0);
        wait();
        tapTitle();
        wait();
        step(10);
        EXPECT_EQ(scenes::current(), "ZuvaMain");
    }
};

TEST_F(Hub, LeadsToTheStableAndToTheSettings) {
    arrive();
    screenshot("screenshots/hub");
    // The result holds one character for each level, so its length must agree with the number of
    // levels.
    EXPECT_EQ(PubF::gUserZuvaResult.size(), 100u);
    EXPECT_EQ(ZuvaRaceF::gZuva_TotalLevel, 100);
    tap(919, 110);
    wait();
    EXPECT_EQ(scenes::current(), "Setting");
    tap(919, 40);
    wait();
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    tap(162, 300);  // beside the stable's picture, which must not open it
    step(20);
    EXPECT_EQ(scenes::current(), "ZuvaMain");
    tap(300, 300);
    wait();
    EXPECT_EQ(scenes::current(), "MainScr");
}

TEST_F(Hub, TheBackKeyAsksBeforeItQuits) {
    arrive();
    platform::input::pressBack();
    step(3);
    EXPECT_TRUE(asks("Sys_QuitGame"));
    answer(no);
    EXPECT_FALSE(platform::quitting());
}

TEST_F(Hub, AsksForANewLoginWhenTheServersWantIt) {
    arrive();
    // The time for a new login has come as soon as it equals the clock.
    PubF::gRestartTime = platform::now();
    step(2);
    EXPECT_TRUE(asks("Sys_RestartLogin"));
    closeMessage();
    wait();
    EXPECT_EQ(scenes::current(), "LoginScr");
    EXPECT_TRUE(ZuvaMainF::gFirstLoad);
}

TEST_F(Hub, ForgetsWhatWouldDisturbTheNextPlayer) {
    arrive();
    ZuvaMainF::gZuvaMainScreen = 6;
    ZuvaMainF::gRaceReplayMode = ZuvaMainF::gRecordReplayMode = true;
    // Unlike the flags, the chosen level is checked only after the next login, which must replace
    // 44 by the player's own level.
    ZuvaMainF::gSelectZuvaLevel = 44;
    PubF::gUserGiftConnected = true;
    LoadingBoxF::BackScene(0);
    wait();
    EXPECT_EQ(ZuvaMainF::gZuvaMainScreen, 0);
    EXPECT_FALSE(ZuvaMainF::gRaceReplayMode || ZuvaMainF::gRecordReplayMode || PubF::gUserGiftConnected);
    tapTitle();
    wait();
    EXPECT_EQ(ZuvaMainF::gSelectZuvaLevel, PubF::gUserZuvaLevel);
}

}  // namespace
