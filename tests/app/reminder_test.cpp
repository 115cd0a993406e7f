// Which screens call the player to a race.
#include "frame/frame_fixture.h"
#include "frame/scenes.h"
#include "world/meeting_clock.h"
#include "world/race_reminder.h"
#include "world/top_bar.h"

namespace {

using Reminder = Frame;

TEST_F(Reminder, ComesOnEveryScreenButTheTitleAndThoseOfARace) {
    open(960, 640, game::steps());
    step();
    const auto remindsOn = [](const std::string& scene) {
        RunReadyF::gShowRunReady = false;
        ++RaceF::gRAICount;  // each race is reminded of once
        RaceF::gRaceCurRegisterHORNo = 1;
        PubF::gRaceRemindSec = 30;
        scenes::load(scene);
        scenes::update();
        EXPECT_EQ(scenes::current(), scene);
        return RunReadyF::gShowRunReady;
    };
    for (const char* scene : {"Setting", "Ranch", "Record", "Mail", "MainScr", "Gift", "ZuvaMain", "Breed", "BuyHorse",
                              "CoinChamp", "Friend", "UserGroup", "UserInfo", "RaceList"})
        EXPECT_TRUE(remindsOn(scene)) << scene;
    for (const char* scene : {"LoginScr", "RaceCard", "RaceResult", "ZuvaRaceCard", "ZuvaRaceResult"})
        EXPECT_FALSE(remindsOn(scene)) << scene;

    for (const char* card : {"RaceCard", "ZuvaRaceCard"}) {
        ASSERT_TRUE(remindsOn("Setting"));
        scenes::load(card);
        scenes::update();
        EXPECT_FALSE(RunReadyF::gShowRunReady) << "it opened on the way to " << card;
        scenes::load("Setting");
        scenes::update();
        EXPECT_TRUE(RunReadyF::gShowRunReady) << "back from " << card;
    }
}

}  // namespace
