// The ways into and out of the race scene, and what is seen and heard of a race.
#include <glm/geometric.hpp>
#include <set>

#include "boxes/offers.h"
#include "boxes/shop.h"
#include "frame/popups.h"
#include "frame/scramble.h"
#include "frame/tell.h"
#include "net/race_link.h"
#include "platform/sound.h"
#include "practice/examples.h"
#include "race/card/open_card.h"
#include "race/card/result.h"
#include "race/online/messages.h"
#include "race/scene/race_on_show.h"
#include "race_server.h"
#include "world/race_kind.h"

namespace {

using platform::Object;
using RaceScene = RaceOnShow;

// Looks the gate up anew on each call; the result counts as false once the gate is gone.
Object gate() {
    return Object::find("PlayGround_HK_StartPointGate");
}

bool replayRuns() {
    return RunV.gRacMode == 2;
}

TEST_F(RaceScene, ShowsAWatchedRaceAndItsReplayAndLeadsToTheResult) {
    start({.distance = 1000});
    EXPECT_EQ(RunV.gRacStatus, kRaceAtGate);
    std::set<std::string> horseStates, jockeyStates;
    // The states are gathered in each frame, because a gait or a stroke of the whip may be gone
    // again before the finish.
    ASSERT_TRUE(until([&] {
        for (int n = 1; n <= 12; ++n) {
            horseStates.insert(horse(n).state());
            jockeyStates.insert(Object::find("Ridder" + std::to_string(n)).state());
        }
        return RunV.gRacStatus == kRaceFinished;
    }));
    for (const char* state : {"RaceHsStandA", "HorseReady", "RaceHsAddSp01", "RaceHsAddSp02", "RaceHSAddSp03"})
        EXPECT_TRUE(horseStates.contains(state)) << state;
    EXPECT_TRUE(std::ranges::any_of(jockeyStates, [](auto& state) { return state.find("FG") != state.npos; }))
        << "nobody used the whip";
    EXPECT_EQ(horse(RunV.gRacRunResult[1]).state(), "RaceHsAddSp01") << "the winner eases up";
    EXPECT_FALSE(gate());

    ASSERT_TRUE(until(replayRuns));
    // until() stopped at the first frame of the replay, so a horse that still glided there from
    // the finish would be found elsewhere.
    EXPECT_NEAR(horse(RunV.gRacRunResult[1]).position().x, 700, 25) << "the replay begins 300 m out, without a glide";
    ASSERT_TRUE(arrivesAt("ZuvaRaceResult"));
    EXPECT_EQ(PubF::gRndSeed, "");
    EXPECT_NE(PubF::gRndServerSeed, "");
    gRaceHooks.hideGate();  // the engine may run on without the scene
}

TEST_F(RaceScene, BeginsWithoutAnOpenBox) {
    for (int ridden : {0, me}) {
        // The boxes open before the race scene is entered, so they must be closed on the way in,
        // for a viewer and for a rider.
        start({.ridden = ridden}, [] {
            NewShopF::tellNoCoins();
            MsgBoxF::tell("Bet_Last30Sec");
        });
        step();
        EXPECT_FALSE(MsgBoxF::gShowMsgBox || NewShopF::gShowNewShop || PubF::gSystemProcessing) << ridden;
    }
}

TEST_F(RaceScene, PutsEveryRunnerIntoAStallOfTheGate) {
    const std::vector<std::vector<int>> distances{{1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400},
                                                  {1000, 1200, 1650, 1800, 2200, 2400},
                                                  {1200, 1650, 1800, 2000}};
    for (int land = 1; land <= 3; ++land) {
        for (const int distance : distances[land - 1]) {
            SCOPED_TRACE(testing::Message() << "course " << land << ", " << distance << " m");
            start({.land = land, .distance = distance});
            // The gate's forward runs along the row of stalls. Turned a quarter within the ground
            // plane it gives the way out: (0, 0, 1) becomes (1, 0, 0).
            const glm::vec3 across = gate().forward(), out(across.z, 0, -across.x);
            for (const int n : {1, 12}) {
                const glm::vec3 offset = horse(n).position() - gate().position();
                EXPECT_NEAR(glm::dot(offset, out), -0.75f, 0.3f);
                // The stalls are 0.96 apart: runner 1 belongs at -5.11 and runner 12 at 5.45 from
                // the gate's position.
                EXPECT_NEAR(glm::dot(offset, across), -6.07f + 0.96f * n, 0.15f);
                EXPECT_NEAR(offset.y, 0, 0.1f);
                // Above 0.999 the horse looks less than 3 degrees away from the way out.
                EXPECT_GT(glm::dot(horse(n).forward(), out), 0.999f);
            }
        }
    }
}

TEST_F(RaceScene, RemovesTheGateBeforeTheRunnersComeRound) {
    start({.distance = 2000});
    runTo(39'000);
    EXPECT_TRUE(gate());
    runTo(40'500);
    EXPECT_FALSE(gate());
}

TEST_F(RaceScene, RunsTheSameRaceSmoothlyAtAnyFrameRate) {
    std::vector<std::string> replays;
    for (const float frame : {1000 / 15.0f, 1000 / 30.0f, 1000 / 144.0f}) {
        start({.land = 2, .distance = 1000, .ridden = me});
        runTo(20'000);
        // runTo() passes frames of 45 ms; three of the tested length come before the measuring, so
        // that the change of rate is not taken for a jerk.
        step(3, frame);
        float slowest = 1e9f, fastest = 0;
        for (int i = 0; i < 12; ++i) {
            const float length = i == 4 ? 100 : frame;  // one late frame
            const glm::vec3 before = platform::mainCamera().position();
            step(1, length);
            // The way is divided by the frame's own length: the late frame of 100 ms must carry
            // the camera as much further as it lasts longer.
            const float speed = glm::distance(before, platform::mainCamera().position()) / length;
            slowest = std::min(slowest, speed);
            fastest = std::max(fastest, speed);
        }
        EXPECT_LT(fastest, slowest * 1.15f) << frame;
        ASSERT_TRUE(until(replayRuns, frame));
        replays.push_back(RunV.gRacReplayStr);
    }
    // The replay text records the race, so equal texts mean that it ran alike in frames of about
    // 67, 33 and 7 ms.
    EXPECT_EQ(replays[0], replays[1]);
    EXPECT_EQ(replays[0], replays[2]);
}

TEST_F(RaceScene, AsksBeforeARiderGivesUpAndWaitsMeanwhile) {
    start({.ridden = me});
    back();
    EXPECT_FALSE(MsgBoxF::gShowMsgBox) << "not at the gate";
    runTo(5000);
    back();
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_ConfirmRaceQuit"));
    const float stopped = MainF::riddenHor();
    step(20);
    EXPECT_EQ(MainF::riddenHor(), stopped);
    // Answer 2 goes on with the race, answer 1 gives up.
    answer(2);
    runTo(10'000);
    EXPECT_FALSE(replayRuns());

    poke(925, 30);
    answer(1);
    step(2);
    EXPECT_TRUE(replayRuns());
    // A filled last place shows that the race was run to its end for all twelve although the rider
    // left it.
    EXPECT_GT(RunV.gRacRunResult[12], 0);
    back();
    step(25);
    EXPECT_EQ(scenes::current(), "ZuvaRaceResult");
}

TEST_F(RaceScene, PausesOnlyARaceThatIsRiddenAlone) {
    start({});
    runTo(1000);
    scenes::background(true);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);

    start({.ridden = me});
    // At the gate even a ridden race gets no pause box.
    scenes::background(true);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    runTo(1000);
    scenes::background(true);
    scenes::background(false);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_Pause"));
    const float stopped = MainF::riddenHor();
    step(20);
    EXPECT_EQ(MainF::riddenHor(), stopped);
    answer(1);
    step(5);
    EXPECT_GT(MainF::riddenHor(), stopped);
    EXPECT_FALSE(replayRuns()) << "closing the pause box is no yes to giving up";
}

TEST_F(RaceScene, RunsARecordedRideAgainWithReplayButtons) {
    start({.distance = 1000, .ridden = me, .control = ControlModeF::expert});
    step(70);
    stopArrows();
    for (int metres = 10; metres < 700; metres += 10) {
        runTo(metres * 100);
        push();
    }
    ASSERT_TRUE(until(replayRuns));
    // A copy, because the next start() prepares a new race in RunV.
    const RaceState ridden = RunV;

    start({.distance = 1000, .ridden = me, .control = ControlModeF::expert}, [&] {
        // Only the ride's actions and the delay at the gate are handed over; the race itself is
        // run again from them.
        RunV.gRacReplayMode = true;
        RunV.gRacStoreAction = ridden.gRacStoreAction;
        RunV.gRacRunGateDelate_Store = ridden.gRacRunGateDelate_Store;
    });
    runTo(1000);
    hold();
    key(platform::input::Arrow::down);
    poke(70, 45);
    EXPECT_FALSE(RunV.gRacControlView);
    step();
    EXPECT_GT(glm::distance(platform::mainCamera().position(), horse(me).position()), 10) << "a shot, at once";
    poke(70, 45);
    EXPECT_TRUE(RunV.gRacControlView);
    // This Back returns to the start of the ride, the button after it jumps to gRacRunDistance[4],
    // and the second Back leads into the replay.
    back();
    step();
    EXPECT_LT(MainF::leaderHor(), 5000);
    poke(870, 40);
    step();
    EXPECT_NEAR(MainF::leaderHor(), RunV.gRacRunDistance[4], 200);
    back();
    step(2);
    EXPECT_TRUE(replayRuns());
    // Starting over and jumping ahead must leave the times as they were in the first ride.
    EXPECT_EQ(RunV.gRacRunTime, ridden.gRacRunTime);
}

TEST_F(RaceScene, KeepsTheReplayOfALiveRaceAndPlaysItFromTheResult) {
    start({.distance = 1000});
    ASSERT_TRUE(until(replayRuns));
    // The text of a finished race serves below as what a server would send.
    const std::string recorded = RunV.gRacReplayStr;
    const auto live = [&] {
        MainF::gRacingMode = 2;
        RaceCardF::gRaceCardCount = 100;
        RaceCardF::gRaceCardRacNo = 3;
        RaceCardF::gRaceCardServerNo = 1;
        // It is set before the scene begins, so for a race about to be run it is out of date. The
        // first case must drop it, while the last one plays it.
        RunV.gRacReplayStr = recorded;
    };

    start({.distance = 1000, .ridden = me}, live);
    RunV.gRacStatus = kRaceFinished;  // the server's finish overtakes the race on the screen
    ASSERT_TRUE(arrivesAt("RaceResult"));
    EXPECT_EQ(RaceResultF::getReplayStr(100, 3, 1), "") << "an older race is not this one's replay";

    start({.distance = 1000, .ridden = me}, live);
    // The same text arriving after the start belongs to this race and is kept.
    RunV.gRacReplayStr = recorded;
    RunV.gRacStatus = kRaceFinished;
    ASSERT_TRUE(arrivesAt("RaceResult"));
    EXPECT_EQ(RaceResultF::getReplayStr(100, 3, 1), recorded);

    start({.distance = 1000}, [&] {
        live();
        // This has to follow live(), which would set the number back to 3.
        RaceCardF::gRaceCardRacNo = 4;
        RaceResultF::gResultReplayMode = true;
        LoadingBoxF::gLoadingSceneArr.emplace_back("RaceResult");
    });
    EXPECT_TRUE(replayRuns());
    EXPECT_FALSE(gate());
    EXPECT_TRUE(until([] { return Object::find("Ridder1").state().find("FG") != std::string::npos; })) << "whips";
    ASSERT_TRUE(arrivesAt("RaceResult"));
    // The result added to the way back is taken off again, so the scene before it is "Card" once
    // more.
    EXPECT_EQ(LoadingBoxF::getLastScene(), "Card");
    EXPECT_EQ(RaceResultF::getReplayStr(100, 4, 1), "");
}

TEST_F(RaceScene, CarriesALiveRiderFromTheServersGateToTheResult) {
    using PubF::fieldList;
    practice::World world;
    world.holdClock(PubF::StrToDate("2024/01/01 00:07:20"));  // ten seconds before a race of 1600 m on turf
    practice::RaceServer server{world};
    const auto guest = std::make_shared<practice::Guest>();
    // Each message is appended to the received text, so no network lies between the server and the
    // program.
    guest->send = [](const std::string& message) { ONetF::gOnlineReceiveStr += message; };
    prepareTrialRace({.distance = 1600, .ridden = me});
    PubF::gUserID = mileEntrant(world).id;
    MainF::gRacingMode = 2;
    // Here a message starts the race, not start().
    ONetProcessF::RaceStart = MainF::goToRace;
    server.receive(guest, true, "OR01\x1f" + PubF::EncodeStr(fieldList("OR01", "ab", "cd", PubF::gUserID, 3, 0)));

    int frames = 0, stumbles = 0;
    float x = 0, way = 0;
    ASSERT_TRUE(until(
        [&] {
            // The server's clock goes on by the same 16 ms as the frame; otherwise the two would
            // drift apart.
            world.holdClock(world.now() + std::chrono::milliseconds(16));
            server.step();
            ONetProcessF::OReceiveProcess();
            // x falls as the horse runs here, so before - x is the way of this frame, and last is
            // that of the frame before. With last = 0.3, a way of 0.5 differs by 0.2, more than
            // 0.35 * 0.3 = 0.105, and counts as a stumble.
            const float before = std::exchange(x, horse(RunV.gRacUserControlHorse).position().x);
            const float last = std::exchange(way, before - x);
            if (RunV.gRacMode == 1 && MainF::riddenHor() > 20'000 && MainF::riddenHor() < 60'000) {
                ++frames;
                stumbles += std::abs(way - last) > 0.35f * last;
            }
            return scenes::current() == "RaceResult";
        },
        16));
    // Without enough frames the next check would prove little. 1000 frames allow at most 9
    // stumbles.
    EXPECT_GT(frames, 500);
    EXPECT_LT(stumbles, frames / 100) << "the back straight passes evenly, however the messages come";
    EXPECT_TRUE(std::ranges::equal(RunV.gRacRunResult, practice::raceResult(world, practice::mileRace)->order));
    EXPECT_TRUE(RaceResultF::getReplayStr(0, 0, 0).starts_with("ST~"));
}

TEST_F(RaceScene, LeadsToTheHubWhenTheRaceServerFallsSilent) {
    // The hook opens a plain box here, which shows that the silence has been noticed.
    gRaceHooks.linkLost = [] { MsgBoxF::Start_MsgBox("lost", MsgBoxF::information); };
    start({.ridden = me}, [] { MainF::gRacingMode = 2; });
    ASSERT_TRUE(until([] { return MsgBoxF::gShowMsgBox; }));
    step(10);
    EXPECT_EQ(scenes::current(), MainF::kShaTinScene);
    answer(1);
    ASSERT_TRUE(arrivesAt("Hub"));
    EXPECT_EQ(PubF::gRndSeed + PubF::gRndServerSeed, "");
    EXPECT_FALSE(MainF::gConfirmOnlineDisconnect);
}

TEST_F(RaceScene, TellsAViewerOfTheLostConnectionBeforeItCloses) {
    start({}, [] { MainF::gRacingMode = 2; });
    MsgBoxF::Start_MsgBox("Another message", MsgBoxF::information);
    ONetF::gOnlineError = ONetF::lost;
    step(10);
    // A box already open keeps its message. The news of the lost line waits until that box is
    // answered.
    EXPECT_EQ(MsgBoxF::gMessage, "Another message");
    answer(1);
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_OnlineConnectError"));
    EXPECT_EQ(scenes::current(), MainF::kShaTinScene);
    answer(1);
    EXPECT_TRUE(arrivesAt("Hub"));
}

TEST_F(RaceScene, ChangesItsSoundsInTheHomeStraightAndTheReplay) {
    using platform::soundPlaying;
    using platform::soundVolume;
    start({.distance = 1000}, [] { RunV.gRacClass = 8; });
    runTo(RunV.gRacRunDistance[4] - 6000);
    platform::stopSound(2);  // the start's cheer runs in real time
    step();
    EXPECT_FLOAT_EQ(soundVolume(1), 0.2f);
    EXPECT_FALSE(soundPlaying(2) || soundPlaying(3));
    runTo(RunV.gRacRunDistance[4] - 5000);
    step(50);
    // Sound 2 rises and sound 3 falls by 0.1 in 50 frames: the one is at 0.1 after 50, the other
    // goes from 0.3 after 200 to 0.2 after 250.
    EXPECT_NEAR(soundVolume(2), 0.1f, 0.01f);
    step(150);
    EXPECT_FLOAT_EQ(soundVolume(2), 0.2f);
    EXPECT_NEAR(soundVolume(3), 0.3f, 0.01f);
    step(50);
    EXPECT_NEAR(soundVolume(3), 0.2f, 0.01f);

    ASSERT_TRUE(until(replayRuns));
    EXPECT_FALSE(soundPlaying(1) || soundPlaying(3));
    EXPECT_FLOAT_EQ(soundVolume(0), 0.8f);
    runTo(RunF::post() + 3000);
    EXPECT_FLOAT_EQ(soundVolume(0), 0.4f);
}

TEST_F(RaceScene, WrapsTheRiddenHorseInWindAndFireAtTheHighDisplayLevel) {
    for (const int level : {2, 1}) {
        PubF::useDisplayLevel(level);
        start({.land = 3, .ridden = me});
        EXPECT_FALSE(Object::find("GrassParticleNPC1")) << "no dust in the gate";
        runTo(1000);
        EXPECT_EQ(bool(Object::find("GrassParticleNPC1/Sand")), level == 2);
        for (const int bonus : {0, 2, 4}) {
            RunV.gRacRunWind[me] = bonus;
            step(1, 0);
            EXPECT_EQ(bool(Object::find("Speed Particle_Blue")), level == 2 && bonus == 2);
            EXPECT_EQ(bool(Object::find("Speed Particle_Red")), level == 2 && bonus == 4);
        }
        // At the low level there is no fire whose place could be compared.
        if (level == 1) break;
        EXPECT_EQ(Object::find("Speed Particle_Red").position(), horse(me).position());
    }
}

}  // namespace
