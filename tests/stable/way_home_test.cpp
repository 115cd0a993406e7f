// From the title to the stable with a practice server behind it.
#include "account/login_fixture.h"
#include "stable/stable.h"
#include "world/horses.h"

struct WayHome : AtTheTitle {};

TEST_F(WayHome, ANewPlayerStandsBeforeAHorse) {
    serve();
    start();
    becomePlayer("Rosalind");
    settle();
    wait();
    ASSERT_EQ(scenes::current(), "MainScr");
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    ASSERT_EQ(PubF::gStable.rows(), 3);
    EXPECT_EQ(MainScrF::gMainScreen, MainScrF::eventsScreen);
    tap(815, 58);
    tap(815, 58);
    screenshot("screenshots/way_home");

    const std::string second = PubF::gHORName[2];
    tap(842, 525);  // the first horse retires
    answer(yes);
    wait();
    EXPECT_EQ(PubF::gStable.rows(), 2);
    EXPECT_EQ(PubF::gHORName[MainScrF::gSelectHorseNo], second);
}
