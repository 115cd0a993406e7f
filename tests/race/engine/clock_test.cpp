// The race clock: the gate, the ticks, and the positions that a race server sends.
#include "frame/session.h"
#include "race/engine/empty_course.h"
#include "race/engine/race_clock.h"
#include "race/engine/rider_action.h"

namespace {

using testing::ElementsAre;

// Begins at the gate with the player on runner 1, and counts the dings and lost links that the
// clock reports through its hooks.
class Clock : public EmptyCourse {
  protected:
    void SetUp() override {
        EmptyCourse::SetUp();
        RunV.gRacStatus = kRaceAtGate;
        RunV.gRacControlView = true;
        RunV.gRacUserControlHorse = 1;
        gRaceHooks.ding = [this] { ++dings; };
        gRaceHooks.linkLost = [this] { ++lostLinks; };
    }
    // The hooks hold a pointer to this fixture, so they must not outlive it.
    void TearDown() override { gRaceHooks = {}; }

    void frame(float ms) {
        RunV.gTimeElapsed = ms;
        MainF::CalHorsePos(clock);
    }
    // Runs frames of 10 ms until the gate is released; returns the time.
    float timeToRelease() {
        // The limit ends the loop if the gate stays shut. The time returned includes the frame
        // that released it.
        float time = 0;
        for (; RunV.gRacStatus == kRaceAtGate && time < 60000; time += 10) frame(10);
        return time;
    }
    // Sets up a race that a server drives. Runner 0 means that the player only watches. The race
    // is already running, so a test of the gate sets the status back afterwards.
    void online(int ridden) {
        MainF::gRacingMode = 2;
        RunV.gRacUserControlHorse = ridden;
        for (int horse = 1; horse <= 12; ++horse) put(horse, 0, 200.0f * horse);
        RunV.gRacStatus = kRaceRunning;
    }
    // Gives all runners the same tokens. The number of ticks is kept apart from the text, so it
    // has to match: "A100~10~S5~" is four ticks.
    void receive(const std::string& hor, const std::string& ver, int ticks) {
        for (int horse = 1; horse <= 12; ++horse) {
            RunV.gRacRunHorStr[horse] += hor;
            RunV.gRacRunVerStr[horse] += ver;
        }
        RunV.gRacRunStrCount += ticks;
    }

    RaceClock clock;
    int dings = 0, lostLinks = 0;
};

TEST_F(Clock, TheGateOpensOnTime) {
    std::vector<std::pair<int, float>> numbers;
    for (float time = 0; RunV.gRacStatus == kRaceAtGate; time += 10) {
        // Notes each number with the time at which it first shows: the 5 stands for six seconds,
        // the others for one, and the gate opens at 10000.
        if (numbers.empty() || numbers.back().first != RunV.gRacCountDown)
            numbers.emplace_back(RunV.gRacCountDown, time);
        frame(10);
    }
    EXPECT_THAT(numbers, ElementsAre(std::pair(5, 0), std::pair(4, 6000), std::pair(3, 7000), std::pair(2, 8000),
                                     std::pair(1, 9000)));
    EXPECT_EQ(dings, 4);

    RunV.gRacStatus = kRaceAtGate;
    RunV.gRacControlView = false;
    // A new clock, as the old one still carries the time counted at the gate.
    clock = {};
    EXPECT_EQ(timeToRelease(), 3000);

    MainF::gRacingMode = 2;
    RunV.gRacUserControlHorse = 0;
    RunV.gRacStatus = kRaceAtGate;
    clock = {};
    EXPECT_EQ(timeToRelease(), 12500);
}

TEST_F(Clock, TheGateOpensInHalfASecondEvenInShortFrames) {
    // 1000 frames of half a millisecond are 500 ms. Cutting each frame to whole milliseconds would
    // keep the gate shut.
    RunV.gRacStatus = kRaceGateOpens;
    int frames = 0;
    for (; RunV.gRacStatus == kRaceGateOpens && frames < 2000; ++frames) frame(0.5f);
    EXPECT_EQ(frames, 1000);
}

TEST_F(Clock, AnOnlineRiderWaitsForTheServersStart) {
    online(1);
    RunV.gRacStatus = kRaceAtGate;
    // Five seconds pass, but the 5 stays until the server counts on.
    frame(5000);
    EXPECT_EQ(RunV.gRacCountDown, 5);
    RunV.gRacCountDown = 4;
    for (int i = 0; i < 900; ++i) {
        // Keeps the silence of the server from counting as a lost link.
        MainF::gOnlineRecDataCount = 0;
        frame(10);
    }
    // Nine seconds would be enough to reach 0 locally, but the clock stops at 1. Only the server's
    // 0 opens the gate.
    EXPECT_EQ(RunV.gRacCountDown, 1);
    EXPECT_EQ(dings, 4);
    EXPECT_EQ(clock.lGateDelateCount, 4000);
    RunV.gRacCountDown = 0;
    frame(10);
    EXPECT_EQ(RunV.gRacStatus, kRaceGateOpens);

    RunV.gRacStatus = kRaceAtGate;
    clock = {};
    dings = 0;
    for (const int number : {4, 3, 2, 1}) {
        RunV.gRacCountDown = number;
        // 15 frames of 66 ms are 990 ms, just short of a second, and each number must still ding
        // once.
        for (int i = 0; i < 15; ++i) frame(66);
    }
    EXPECT_EQ(dings, 4) << "also when the server's seconds are shorter";
}

TEST_F(Clock, ARaceTakesTheSameTimeOnEveryDevice) {
    for (const float length : {7.0f, 16.0f, 66.0f, 100.0f}) {
        EmptyCourse::SetUp();
        RunV.gRacStatus = kRaceRunning;
        clock = {};
        for (float time = 0; time < 9000; time += length) frame(length);
        // 9000 ms at 45 ms a tick are 200 ticks, whatever the length of a frame.
        EXPECT_NEAR(RunV.gRacTotalTime / RaceState::gRacTimeFlag, 9000 / 45, 2) << length;
        EXPECT_LT(clock.lRunInterval, 45) << "nothing is left to be made up for";
    }
}

TEST_F(Clock, FastForwardStopsAtTheStraightAndAtTheEnd) {
    SetUpComputerRace({.distance = 1200, .seed = seedText(2)});
    RunV.gRacReplayMode = true;
    clock.lLast400 = true;
    frame(16);
    // One frame of 16 ms has carried the leader to the straight, and at most 130 beyond its
    // beginning.
    const float leader = RunV.gRacRunHor[RunV.gRacRunSortHor[1]];
    EXPECT_GE(leader, RunV.gRacRunDistance[4]);
    EXPECT_LT(leader, RunV.gRacRunDistance[4] + 130);
    EXPECT_EQ(RunV.gRacReplayStr, "");

    clock.lFinishRace = clock.lConfirmQuit = true;
    frame(16);
    EXPECT_EQ(RunV.gRacRunHor[RunV.gRacRunSortHor[1]], leader) << "a question is open";
    clock.lConfirmQuit = false;
    frame(16);
    EXPECT_EQ(RunV.gRacStatus, kRaceFinished);
    frame(16);
    EXPECT_EQ(RunV.gRacMode, 2);
    EXPECT_EQ(RunV.gRacStatus, kRaceRunning) << "the replay has begun";
}

TEST_F(Clock, FastForwardEndsEvenWhenNoRunnerCanMove) {
    for (const bool toStraight : {true, false}) {
        EmptyCourse::SetUp();
        // With such a delay nobody leaves the gate, so a loop that only waits for the leader's
        // position would never end.
        for (int horse = 1; horse <= 12; ++horse) RunV.gRacRunGateDelate[horse] = 2000000000;
        clock.lLast400 = toStraight;
        clock.lFinishRace = !toStraight;
        frame(16);
        EXPECT_EQ(RunV.gRacStatus, kRaceFinished);
    }
}

TEST_F(Clock, TicksAreShorterWhenMorePositionsWait) {
    online(1);
    RunV.gRacRunHor[1] = 100;
    // Up to 16 waiting ticks the period is 69 - 3 for each, but not below 45: 7 give 48. Beyond 16
    // it drops from 45 by 3 for each, but not below 10: 20 give 33, and 28 would give 9.
    for (const auto& [waiting, period] : std::vector<std::pair<int, float>>{
             {0, 69}, {7, 48}, {8, 45}, {16, 45}, {17, 42}, {20, 33}, {28, 10}, {30, 10}}) {
        RunV.gRacRunStrCount = waiting;
        clock.lRunInterval = 0;
        frame(1);
        EXPECT_EQ(clock.lRunIntervalFlag, period) << waiting;
    }
}

TEST_F(Clock, ARiderKeepsUpWithTheServerOnEveryDevice) {
    for (const float length : {16.0f, 66.0f, 100.0f}) {
        EmptyCourse::SetUp();
        online(1);
        clock = {};
        float sent = 0;
        for (float time = 0; time < 60000; time += length) {
            // Eight ticks are sent every 360 ms, the pace of a tick of 45 ms. A long frame first
            // gets all that is due, and the queue must not grow over a minute.
            for (; sent <= time; sent += 8 * 45) receive(sent == 0 ? "A110~10~SSSSSS" : "SSSSSSSS", "", 8);
            frame(length);
        }
        EXPECT_LT(RunV.gRacRunStrCount, 20) << length;
    }
}

TEST_F(Clock, ARidersClockStopsAtThePost) {
    online(1);
    // From 15 before the post in steps of 10 the runner is at -15, -5 and +5, so the third tick
    // crosses it. The runner goes on, but his time stays at three ticks.
    receive("A" + std::to_string(RunV.gRacDistance * 100 - 15) + "~10~SSSSSS", "", 8);
    for (int i = 0; i < 20; ++i) frame(45);
    EXPECT_GT(RunV.gRacRunHor[1], RunV.gRacDistance * 100 + 50);
    EXPECT_EQ(RunV.gRacRunUserTime, 3 * RaceState::gRacTimeFlag);
}

TEST_F(Clock, AnOnlineRiderFollowsTheServer) {
    online(1);
    // A sets a position, a number is a step and S repeats the last step: 100, 110, 120, 125. With
    // no token left, the step of 5 goes on to 130 and 135, while sideways the runner stays at 302.
    receive("A100~10~S5~", "A300~S~2~", 4);
    std::vector<float> shown;
    for (int tick = 0; tick < 6; ++tick) {
        frame(70);
        // Drops the time left over, so that each frame of 70 ms makes exactly one tick.
        clock.lRunInterval = 0;
        shown.push_back(RunV.gRacRunHor[1]);
    }
    EXPECT_THAT(shown, ElementsAre(100, 110, 120, 125, 130, 135)) << "after the last token it runs on";
    EXPECT_EQ(RunV.gRacRunVer[1], 302);

    receive("A120~", "", 1);
    frame(70);
    EXPECT_EQ(RunV.gRacRunHor[1], 135) << "a runner never moves back";

    for (int tick = 0; tick < 300; ++tick) {
        clock.lRunInterval = 0;
        MainF::gOnlineRecDataCount = 0;
        // With a step of 1, the distance run without news can be read as a number of ticks.
        RunV.gRacRunHorLastFlag[1] = 1;
        frame(70);
    }
    EXPECT_EQ(RunV.gRacRunHor[1], 135 + 101) << "for a hundred ticks";
}

TEST_F(Clock, AViewerSeesTheWholeBufferedRace) {
    online(0);
    // Ten ticks: 100, the step of 10 and eight repeats, which end at 190.
    receive("A100~10~SSSSSSSS", "", 0);
    for (int horse = 1; horse <= 12; ++horse) {
        // Speed, picture and the other values come once for eight ticks, so the second of each is
        // used from the ninth tick on. The wind of 4 belongs to "204".
        RunV.gRacRunCurSpeedStr[horse] = "900~910~";
        RunV.gRacRunImageNoStr[horse] = "2~3~";
        RunV.gRacRunOtherStr[horse] = "204~000~";
    }
    MainF::gOnlineDataSendCompleted = true;
    MainF::gOnlineRecDataCount = 60000;  // the server has been silent for far too long, but everything has arrived
    std::vector<float> speeds;
    for (int tick = 1; tick <= 10; ++tick) {
        EXPECT_EQ(RunV.gRacStatus, kRaceRunning) << tick;
        frame(47);
        speeds.push_back(RunV.gRacRunCurSpeed[3]);
        EXPECT_EQ(RunV.gRacRunWind[3], tick < 9 ? 4 : 0);
    }
    EXPECT_THAT(speeds, ElementsAre(900, 900, 900, 900, 900, 900, 900, 900, 910, 910));
    EXPECT_EQ(RunV.gRacRunHor[3], 190);
    EXPECT_EQ(RunV.gRacStatus, kRaceFinished);
    EXPECT_EQ(lostLinks, 0);
}

TEST_F(Clock, ASilentServerCountsAsLostAfterSomeSeconds) {
    // A rider in the race waits 10 seconds. Somebody who watches, or a rider still at the gate,
    // waits 20.
    for (const auto& [ridden, status, limit] :
         std::vector<std::tuple<int, int, int>>{{1, kRaceRunning, 10}, {0, kRaceRunning, 20}, {1, kRaceAtGate, 20}}) {
        online(ridden);
        RunV.gRacStatus = status;
        RunV.gRacCountDown = 5;
        lostLinks = 0;
        MainF::gConfirmOnlineDisconnect = false;
        MainF::gOnlineRecDataCount = 0;
        MainF::gOnlineDataSendCompleted = ridden != 0;  // left over from a race that was only watched
        int seconds = 0;
        while (lostLinks == 0 && seconds < 60) {
            frame(1000);
            ++seconds;
        }
        EXPECT_EQ(seconds, limit);
        EXPECT_TRUE(MainF::gConfirmOnlineDisconnect);
    }
}

TEST_F(Clock, ARidersActionsAreSentToTheRaceServer) {
    std::vector<std::string> sent;
    gRaceHooks.sendAction = [&](const std::string&, int, std::string datagram) {
        std::replace(datagram.begin(), datagram.end(), '\x1f', '|');
        sent.push_back(datagram);
    };
    PubF::gUserID = 123456789012;
    online(7);
    RunV.gRacUserGateRndNo[7] = 58;
    RunV.gRacRunCurPower[7] = RunV.gRacRunCurTopPower[7] = 100;
    // The third press of the same action is held back. The record of what was sent is cleared
    // between the later cases so that each starts afresh.
    for (int press = 0; press < 3; ++press) MainF::UDPSendActionToServer("1");
    EXPECT_THAT(sent, ElementsAre("U|7|123456789012|58|1|\x04", "U|7|123456789012|58|1|\x04"));

    // In easy mode 1 raises the pace by one and 4 lowers it, sent as 11 with the new pace. At 10
    // and at 1 there is nowhere to go, so nothing is sent, while 5 goes out as it is.
    RunV.gRacEasyControlMode = 1;
    for (const auto& [pace, digit, fields] : std::vector<std::tuple<int, std::string, std::string>>{
             {4, "1", "11|5|"}, {10, "1", ""}, {10, "4", "11|9|"}, {1, "4", ""}, {1, "1", "11|2|"}, {4, "5", "5|"}}) {
        sent.clear();
        RunV.gRacUserActionSend.clear();
        RunV.gRacControlPace = pace;
        MainF::UDPSendActionToServer(digit);
        const std::vector<std::string> expected(fields.empty() ? 0 : 1, "U|7|123456789012|58|" + fields + "\x04");
        EXPECT_EQ(sent, expected) << pace << " " << digit;
    }
    // Without power left, 5 is not sent.
    RunV.gRacRunCurPower[7] = 0;
    RunV.gRacUserActionSend.clear();
    sent.clear();
    MainF::UDPSendActionToServer("5");
    EXPECT_TRUE(sent.empty());
}

}  // namespace
