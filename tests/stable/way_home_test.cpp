// From the title to the stable, with a practice server.
#include "account/login_fixture.h"
#include "stable/stable.h"
#include "world/events.h"
#include "world/horses.h"

// Adds nothing to AtTheTitle; the name only groups these tests.
struct WayHome : AtTheTitle {};

TEST_F(WayHome, ANewPlayerArrivesInAStableWithThreeHorses) {
    serve();
    start();
    becomePlayer("Rosalind");
    closeDailyGift();
    settle();
    wait();
    ASSERT_EQ(scenes::current(), "MainScr");
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    ASSERT_EQ(PubF::gStable.rows(), 3);
    EXPECT_EQ(MainScrF::gMainScreen, MainScrF::eventsScreen);
    tap(815, 58);
    tap(815, 58);
    screenshot("screenshots/way_home");

    // Rows count from 1, so this is the second horse. Its name is read before the retirement,
    // because afterwards the same name is expected at the selected row.
    const std::string second = PubF::gHORName[2];
    tap(842, 525);  // the first horse retires
    answer(yes);
    wait();
    EXPECT_EQ(PubF::gStable.rows(), 2);
    EXPECT_EQ(PubF::gHORName[MainScrF::gSelectHorseNo], second);
}

TEST_F(WayHome, ThePromoPictureWaitsUntilTheEventsAreClosed) {
    using namespace MainScrF;
    practice::Options options;
    options.promo = true;
    server = std::make_unique<practice::RunningServer>(options);
    useServer();
    start();
    becomePlayer("Rosalind");
    closeDailyGift();
    // Steps the game until the slot's status reaches 3 or more, at most 20000 times with a pause
    // of 2 ms. Only exactly 3 counts as fetched, so a higher status ends the wait early and gives
    // false.
    const auto fetched = [](int slot) {
        for (int frames = 0; frames < 20000 && PubF::gAdvGetPicStatus[slot] < 3; ++frames) {
            step(1, 1);
            std::this_thread::sleep_for(std::chrono::milliseconds(2));
        }
        return PubF::gAdvGetPicStatus[slot] == 3;
    };
    settle();
    ASSERT_TRUE(fetched(1));
    wait();
    EXPECT_EQ(gMainScreen, eventsScreen);
    tap(815, 58);
    tap(815, 58);
    EXPECT_EQ(gMainScreen, promoScreen);
    screenshot("screenshots/promo");
    // Neither the back button nor a tap at (480, 300) closes the picture. The tap at (100, 300)
    // does.
    platform::input::pressBack();
    tap(480, 300);
    EXPECT_EQ(gMainScreen, promoScreen);
    tap(100, 300);
    EXPECT_EQ(gMainScreen, noScreen);

    // A link to a local file must not be fetched: slot 2 may not end at 3, and no screen may open.
    PubF::gAdvLink[2] = "file://" BUILD_FOLDER "/screenshots/promo.png";
    PubF::gAdvGetPicStatus[2] = 1;
    PubF::gAdvStartGetPic = true;
    EXPECT_FALSE(fetched(2));
    EXPECT_EQ(gMainScreen, noScreen);
}
