// A whole race between the practice server and the game, in one process with a clock that runs as fast as the test; and
// the way into a race over the network.
#include <gtest/gtest.h>

#include <algorithm>
#include <deque>
#include <filesystem>
#include <random>
#include <thread>

#include "frame/constants.h"
#include "frame/scramble.h"
#include "frame/session.h"
#include "net/race_link.h"
#include "practice/examples.h"
#include "race/card/card.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/race_clock.h"
#include "race/online/messages.h"
#include "race_server.h"
#include "request.h"
#include "running_server.h"
#include "stable/horse_result.h"

namespace {

using namespace std::chrono_literals;
using PubF::fieldList;

// What a race card does when the race starts: 1600 m on turf.
void enterRaceScene() {
    RunV.gRacDistance = 1600;
    RunV.gRacLand = 1;
    RunV.gRacMode = 1;
    RunV.gRacReplayStart = true;
    // Works from the distance and the land, so both are set before it.
    RunF::PrepareDistance();
    RunV.gRacStatus = kRaceAtGate;
}

// Joins the practice server and the game without a network. Messages from the server wait in
// onTheWay until they are due, then go into the text the game receives from; frame moves the
// common clock and lets both sides work once. A test chooses the delay through late, speaks for a
// rider or viewer with tell, and compares what the game shows with the server's result.
class LiveRace : public testing::Test {
  protected:
    LiveRace() {
        MainF::gRacingMode = 2;
        world.holdClock(PubF::StrToDate("2024/01/01 00:07:20"));  // ten seconds before the race
        // late is asked again for each message, so a test may replace it while the race is
        // running.
        guest->send = [this](const std::string& message) { onTheWay.push_back({world.now() + late(), message}); };
        // No connection is opened here, so the status that a connection would bring is set by
        // hand.
        ONetF::gOnlineStatus = ONetF::streaming;
    }
    void tell(bool rider, const std::string& fields) {
        // The name of the message goes ahead in plain text, followed by the whole message, name
        // included, in encoded form.
        server.receive(guest, rider, PubF::getLeft(fields, PubF::gSep) + PubF::gSep + PubF::EncodeStr(fields));
    }
    void frame() {
        world.holdClock(world.now() + 15ms);
        // The server goes first, so a message without delay reaches the game within the same
        // frame.
        server.step();
        // Only the front is checked. A late message holds back those behind it, so the order is
        // kept as on a real stream, even with random delays.
        for (; !onTheWay.empty() && onTheWay.front().due <= world.now(); onTheWay.pop_front())
            ONetF::gOnlineReceiveStr += onTheWay.front().message;
        ONetProcessF::OReceiveProcess();
        // Must equal the 15 ms by which the clock was moved, or game and server would drift apart.
        RunV.gTimeElapsed = 15;
        MainF::CalHorsePos(clock);
    }
    // value() throws while the server has no result, so call this only once the race is decided.
    practice::Result result() { return practice::raceResult(world, practice::mileRace).value(); }

    // On the screen too, the horse that wins must be the first at the post.
    void watchFinish() {
        while (MainF::leaderHor() < RunF::post() && !clock.lRacingFinish) frame();
        // The loop ends with the first frame in which a runner is at the post, so this fails if
        // another horse got there before the winner.
        EXPECT_GE(RunV.gRacRunHor[result().order[1]], RunF::post());
    }

    struct Sent {
        PubF::DateTime due;
        std::string message;
    };
    // The server keeps using this world, so it is declared first and destroyed last of the two.
    practice::World world;
    practice::RaceServer server{world};
    std::shared_ptr<practice::Guest> guest = std::make_shared<practice::Guest>();
    std::deque<Sent> onTheWay;
    std::function<std::chrono::milliseconds()> late = [] { return 0ms; };
    RaceClock clock;
};

class WatchedRace : public LiveRace, public testing::WithParamInterface<int> {};

TEST_P(WatchedRace, LooksTheSameHoweverLateTheMessagesCome) {
    std::mt19937 dice(1);
    // The parameter is the mean delay: 400 gives 0 to 800 ms, and 0 gives no delay at all.
    late = [&] { return std::chrono::milliseconds(dice() % (2 * GetParam() + 1)); };
    tell(false, fieldList("OR01", "ab", "cd"));
    // 666 frames of 15 ms take the clock to just before the start.
    for (int frames = 0; frames < 10'000 / 15; ++frames) frame();
    ASSERT_TRUE(RaceCardF::gConnectOnlineServer);
    enterRaceScene();
    // The limit of 200 seconds turns a race that hangs into a failed test.
    int frames = 0;
    Runners<std::int64_t> home;
    while (RunV.gRacStatus != kRaceFinished && ++frames < 200'000 / 15) {
        frame();
        // 0 means not yet home, so only the first frame at the post is recorded.
        for (int r = 1; r <= 12; ++r)
            if (home[r] == 0 && RunV.gRacRunHor[r] >= RunF::post()) home[r] = RunV.gRacTotalTime;
    }
    EXPECT_EQ(RunV.gRacStatus, kRaceFinished);
    // On the screen a tick takes 45 ms, although it counts as 60 ms in the race times. The 13
    // seconds allow for the time around the race itself.
    EXPECT_NEAR(frames * 15, 13'000 + result().ticks * 45, 5'000);
    EXPECT_TRUE(std::ranges::equal(RunV.gRacRunResult, result().order));
    // 120 ms are two ticks.
    for (int r = 1; r <= 12; ++r) EXPECT_NEAR(home[r], result().times[r], 120) << r << ", in ticks of 60 ms";
    frame();
    watchFinish();
}
INSTANTIATE_TEST_SUITE_P(MillisecondsLate, WatchedRace, testing::Values(0, 40, 400));

TEST_F(LiveRace, CarriesARiderToTheFinish) {
    PubF::gUserID = mileEntrant(world).id;
    // For a rider the game itself enters the race through this hook; in the watched race the test
    // does it.
    ONetProcessF::RaceStart = enterRaceScene;
    tell(true, fieldList("OR01", "ab", "cd", PubF::gUserID, 0, 1));
    // From 1550 m on, new messages get a delay of an hour, so the game has to go on without them.
    late = [] { return MainF::leaderHor() > 155'000 ? 1h : 0h; };  // the last positions come with the result
    float furthest = 0;
    bool gone = false;
    for (int frames = 0; frames < 200'000 / 15; ++frames) {
        if (practice::raceResult(world, practice::mileRace))
            for (Sent& each : onTheWay) each.due = {};
        frame();
        if (RunV.gRacMode == kReplayText) break;
        const int h = RunV.gRacUserControlHorse;
        // The rider answers for the gate a single time, with the gate number the game got from the
        // server.
        if (!gone && RunV.gRacCountDown == 1) {
            gone = true;
            tell(true, fieldList("OR02", h, PubF::gUserID, RunV.gRacUserGateRndNo[h], 16, 1, 0));
        }
        ASSERT_GE(RunV.gRacRunHor[h], furthest) << "a rider's own horse never moves back";
        furthest = RunV.gRacRunHor[h];
        // Positions waiting to be shown must not pile up. The higher limit leaves room for the
        // last ones, which arrive together.
        ASSERT_LT(RunV.gRacRunStrCount, MainF::leaderHor() < 155'000 ? 60 : 300);
    }
    EXPECT_TRUE(gone);
    EXPECT_GT(furthest, 150'000);
    EXPECT_TRUE(MainScrF::gDirectConnectResult);
    EXPECT_TRUE(std::ranges::equal(RunV.gRacRunResult, result().order));
    watchFinish();
}

// The game rides horse 12 or horse 11, or only watches. The test plays the two others.
class SharedRace : public LiveRace, public testing::WithParamInterface<int> {};

TEST_P(SharedRace, IsTheSameForTwoRidersAndAViewer) {
    // The third seat has horse 0 and player 0 and only watches. The intruder has a guest of its
    // own but the horse and player of the first seat.
    struct Seat {
        int horse;
        std::int64_t player;
        std::shared_ptr<practice::Guest> guest = std::make_shared<practice::Guest>();
        int gateNumber = 0;
    } seats[] = {{12, mileEntrant(world, "Rosalind").id}, {11, mileEntrant(world, "Orlando").id}, {0, 0}},
      intruder{12, seats[0].player};
    const int own = seats[GetParam()].horse;
    PubF::gUserID = seats[GetParam()].player;
    ONetProcessF::RaceStart = enterRaceScene;
    const auto join = [&](Seat& seat, bool game) {
        seat.guest->send = [&seat, game](const std::string& message) {
            // The server's answer carries the gate number in field 16. It stays 0 for a seat that
            // never gets one.
            if (message.starts_with("OR02")) seat.gateNumber = PubF::ArrayInt(PubF::getData2(message, PubF::gSep), 16);
            if (game) ONetF::gOnlineReceiveStr += message;
        };
        // tell speaks for whichever guest is set here, so the guest is exchanged before each
        // message.
        guest = seat.guest;
        tell(seat.horse, fieldList("OR01", "ab", "cd") + (seat.horse ? fieldList(seat.player, 0, 0) : ""));
    };
    for (Seat& seat : seats) join(seat, seat.horse == own);
    for (int frames = 0; frames < 11'000 / 15; ++frames) frame();
    // Joins when the real riders are already in their seats.
    join(intruder, false);
    // A viewer's game does not get the call to RaceStart, so the test enters the scene for it.
    if (!own) enterRaceScene();
    // These are copies made after the gate numbers came in; the guests behind them are shared.
    for (const Seat& seat : {seats[0], seats[1]}) {
        guest = seat.guest;
        tell(true, fieldList("OR02", seat.horse, seat.player, seat.gateNumber, seat.horse == 11 ? 300 : 16, 1, 0));
    }

    // Rosalind starts well and keeps a good pace, and Orlando rides slowly. The intruder claims to be Rosalind, and
    // tries to slow her horse down.
    const auto home = [&] { return own ? MainScrF::gDirectConnectResult : RunV.gRacStatus == kRaceFinished; };
    float lead = 0;
    for (int frames = 0; frames < 300'000 / 15 && !home(); ++frames) {
        // Every 100 frames, or 1.5 seconds, all three send a pace. The intruder's message names
        // the same horse and player as the first seat, but its gate number is 0.
        for (const auto& [seat, pace] : {std::pair{&seats[0], 5}, {&seats[1], 1}, {&intruder, 1}})
            if (frames % 100 == 0)
                server.receiveAction(fieldList("U", seat->horse, seat->player, seat->gateNumber, 11, pace));
        frame();
        // Frame 4000 of this loop is exactly one minute.
        if (frames == 60'000 / 15) lead = RunV.gRacRunHor[12] - RunV.gRacRunHor[11];
    }
    EXPECT_EQ(intruder.gateNumber, 0);
    EXPECT_TRUE(home());
    EXPECT_EQ(RunV.gRacUserControlHorse, own);
    EXPECT_GT(lead, 1'000) << "centimetres after a minute";
    EXPECT_LT(result().place(12), result().place(11));
    EXPECT_TRUE(std::ranges::equal(RunV.gRacRunResult, result().order));
}
// The value is the index of the game's seat: horse 12, horse 11 or the viewer.
INSTANTIATE_TEST_SUITE_P(Seat, SharedRace, testing::Values(0, 1, 2));

TEST(LiveRaceLink, BringsARiderToTheGate) {
    practice::Options options;
    // One second before the race, so the way to the gate is short.
    options.at = "2024/01/01 00:07:29";
    // The process number keeps test runs at the same time out of each other's directory.
    options.home = testing::TempDir() + "/live_world" + std::to_string(::getpid());
    // The entrant is stored in the directory before the server starts on it.
    PubF::gUserID = practice::mileEntrantKeptIn(options.home);
    const practice::RunningServer server(options);
    const practice::Address address{"127.0.0.1", server.portBase()};
    // Static, so that the hook needs no capture and stays valid after the test has returned.
    static bool ready = false;
    ONetProcessF::RaceStart = [] { ready = true; };
    ONetProcessF::ONetConnect(address.host, address.raceRiders(), false);
    // Here the clock is real: the test waits about three seconds at least before it gives up.
    for (int frame = 0; frame < 3000 && !ready; ++frame) {
        ONetProcessF::ONetProcess(1);
        std::this_thread::sleep_for(1ms);
    }
    EXPECT_TRUE(ready);
    EXPECT_EQ(RunV.gRacUserControlHorse, 12);
    EXPECT_GT(RunV.gRacUserGateRndNo[12], 0);
    std::filesystem::remove_all(options.home);
}

}  // namespace
