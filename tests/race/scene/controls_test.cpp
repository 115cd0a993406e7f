// How taps, keys and tilting become the digits that stand for the rider's actions in the race.
#include <thread>

#include "frame/constants.h"
#include "frame/scramble.h"
#include "net/listener.h"
#include "net/race_link.h"
#include "race/scene/gate_game.h"
#include "race/scene/race_on_show.h"

namespace {

using MainF::Lesson;
using platform::input::Arrow;

struct RaceControls : RaceOnShow {
    static std::string pressed() {  // since the last call
        // Both strings are emptied, so that a digit from this reading cannot turn up in the next
        // one.
        RunV.gRacUserAction[me].clear();
        return std::exchange(RunV.gRacUserActionStore[me], "");
    }
};

TEST_F(RaceControls, TheGapBetweenTheGateArrowsIsTheStartDelay) {
    prepareTrialRace({.ridden = me});
    // A copy of the seed from before the game is built. Drawing from it twice repeats the game's
    // own draws, the starting arrow first and the control arrow second, so swapping them would
    // fail the test.
    std::string seed = PubF::gRndSeed;
    MainF::GateGame game;
    EXPECT_EQ(game.lGateStarting.flag, int(PubF::drawFromSeed(seed) * 300) + 1);
    EXPECT_EQ(game.lGateControl.flag, int(PubF::drawFromSeed(seed) * 300) + 1);

    RunV.gRacHORStarting[me] = 100;
    RunV.gRacHORControl[me] = 30;
    PubF::gTimeElapsed = 100;
    // Both arrows begin at 150 and move for 100 ms. The starting arrow climbs 30 or falls 50, the
    // control arrow climbs 100 or falls 80.
    for (const auto& [up, starting, control] : {std::tuple{true, 180, 250}, {false, 100, 70}}) {
        game.lGateStarting = game.lGateControl = {150, up};
        game.Draw_GateControl(false);
        EXPECT_FLOAT_EQ(game.lGateStarting.flag, starting);
        EXPECT_FLOAT_EQ(game.lGateControl.flag, control);
    }
    // The delay is a whole number: 150.7 and 150.2 count as no gap and give the full rate of 100.
    // The widest gap, 300 to 1, gives 299 and leaves a rate of 0.3.
    for (const auto& [a, b, delay, rate] : {std::tuple{150.7f, 150.2f, 0, 100.0f}, {300, 1, 299, 0.3f}}) {
        game.lGateStarting.flag = a;
        game.lGateControl.flag = b;
        game.ControlGateStop();
        EXPECT_EQ(RunV.gRacRunGateDelate[me], delay);
        EXPECT_EQ(RunV.gRacRunGateDelate_Store, delay);
        EXPECT_FLOAT_EQ(RunV.gRacRunGateDelate_ToServer, rate);
    }

    // With this hint the arrows are placed 299 apart without any draw, so the seed must come out
    // unchanged.
    RunV.gRacRaceHint = 4;
    seed = PubF::gRndSeed;
    const MainF::GateGame helped;
    EXPECT_EQ(helped.lGateControl.flag - helped.lGateStarting.flag, 299);
    EXPECT_EQ(PubF::gRndSeed, seed);
}

TEST_F(RaceControls, TheUpKeyStopsTheGateArrows) {
    start({.ridden = me});
    // A stored delay cannot be negative, so -1 shows whether the arrows have been stopped yet.
    RunV.gRacRunGateDelate_Store = -1;
    key(Arrow::down);
    EXPECT_EQ(RunV.gRacRunGateDelate_Store, -1);
    // The key is held from the gate until the race is running, so that its release can be checked
    // there as well. The stroke that stopped the arrows must not also urge the horse on.
    platform::input::setArrow(Arrow::up, true);
    step(1, 0);
    EXPECT_GE(RunV.gRacRunGateDelate_Store, 0);
    ASSERT_TRUE(until([] { return RunV.gRacStatus == kRaceRunning; }));
    platform::input::setArrow(Arrow::up, false);
    step(1, 0);
    EXPECT_EQ(pressed(), "") << "that stroke is spent";
    key(Arrow::up);
    EXPECT_EQ(pressed(), "1");
}

TEST_F(RaceControls, ButtonsKeysAndTiltActDifferentlyInEachPartOfTheRace) {
    // Tries four taps, four keys and three tilts, and ends each with a comma, so every result has
    // eleven places. In "1,4,2,3,..." the taps on the right, the left and the two upper buttons
    // gave 1, 4, 2 and 3.
    const auto tryAll = [] {
        std::string digits;
        const auto note = [&] { digits += pressed() + ','; };
        for (const auto& [x, y] : {std::pair{800, 450}, {160, 450}, {340, 370}, {620, 370}}) poke(x, y), note();
        for (const Arrow arrow : {Arrow::up, Arrow::down, Arrow::left, Arrow::right}) key(arrow), note();
        // 0.04 and 0.36 lie equally far on either side of the starting tilt, 0.2. Going back to
        // 0.2 must give no digit.
        for (const float tilt : {0.04f, 0.36f, 0.2f}) platform::input::setTilt(tilt, true), step(2, 0), note();
        return digits;
    };
    platform::input::setTilt(0.2f, true);  // as the phone is held at the start
    start({.ridden = me, .control = ControlModeF::expert});
    stopArrows();
    EXPECT_EQ(tryAll(), ",,,,,,,,,,,");
    runTo(1000);
    // Early in the race only the digits 1 and 4 get through; steering does nothing yet.
    EXPECT_EQ(tryAll(), "1,4,,,1,4,,,,,,");
    push();
    push();
    EXPECT_EQ(RunV.gRacUserAction[me], "1") << "one digit a tick";
    runTo(RunV.gRacControlLFStart - 3000);
    // Buttons and keys steer from 3000 before gRacControlLFStart, but tilting does so only once
    // that point is reached.
    EXPECT_EQ(tryAll(), "1,4,2,3,1,4,2,3,,,,");
    runTo(RunV.gRacControlLFStart);
    EXPECT_EQ(tryAll(), "1,4,2,3,1,4,2,3,2,3,,");
    runTo(RunV.gRacRunDistance[4] + 100);
    // In the last part 5 and 6 replace the other digits. The right button and right key give 5,
    // the left ones 6, and up and down do nothing.
    EXPECT_EQ(tryAll(), "5,6,,,,,6,5,,,,");

    start({.distance = 1000, .ridden = me, .control = ControlModeF::expert});
    runTo(RunV.gRacControlLFStart);
    EXPECT_EQ(tryAll(), "1,4,,,1,4,,,,,,") << "nobody steers on the straight course";
}

// A push asks for 1 and a hold for 4. Which of them gets through depends on the speed against the
// pace and on the digit before.
TEST_F(RaceControls, NormalControlHoldsTheHorseNearItsPace) {
    start({.ridden = me});
    runTo(1000);
    struct Case {
        int abovePace;
        const char *lastDigit, *allowed;
    };
    // At 10 below the pace a digit may not be repeated: after 1 only 4 passes. At 29 below, 1 may
    // follow 1 and 4 is refused; just above the pace it is the other way round.
    for (const Case one :
         {Case{-10, "", "14"}, {-10, "1", "4"}, {-10, "4", "1"}, {1, "4", "4"}, {0, "4", "14"}, {-29, "1", "1"}}) {
        RunV.gRacRunCurSpeed[me] = RunV.gRacHORRunningMethodPer[1][me] + one.abovePace;
        RunV.gRacUserActionPrev[me] = one.lastDigit;
        push();
        // Read between the push and the hold, so that the push's digit is cleared before the hold
        // is tried.
        std::string digits = pressed();
        hold();
        EXPECT_EQ(digits + pressed(), one.allowed) << one.abovePace << " after " << one.lastDigit;
    }
}

TEST_F(RaceControls, EasyControlChoosesAPace) {
    start({.ridden = me, .control = ControlModeF::easy});
    runTo(1000);
    RunV.gRacUserAction[me].clear();
    // The pace starts at 4 and ends at 10, so six of the eight pushes count and the last two add
    // no digit.
    for (int i = 0; i < 8; ++i) push();
    EXPECT_EQ(RunV.gRacControlPace, 10);
    EXPECT_EQ(RunV.gRacUserAction[me], "");
    EXPECT_EQ(pressed(), "111111");
    // Nine holds bring the pace from 10 down to 1; the other three leave it there.
    for (int i = 0; i < 12; ++i) hold();
    EXPECT_EQ(RunV.gRacControlPace, 1);
}

TEST_F(RaceControls, ALiveRidersPressesGoToTheRaceServer) {
    std::string sent;
    gRaceHooks.sendAction = [&](const std::string&, int, const std::string& datagram) {
        // The digit is the fifth field of the datagram, at index 4.
        sent += PubF::getData2(datagram, PubF::gSep).at(4);
    };
    start({.ridden = me}, [] {
        MainF::gRacingMode = 2;
        RunV.gRacHORMaxSpeed[me] = 987;
        RunV.gRacRunCurPower[me] = RunV.gRacRunCurTopPower[me] = 1000;
    });
    EXPECT_EQ(RunV.gRacHORMaxSpeed[me], 987) << "the server's horse";
    // The countdown is set to zero by hand, as no server is there to count it down.
    RunV.gRacCountDown = 0;
    ASSERT_TRUE(until([] { return RunV.gRacStatus == kRaceRunning; }));
    RunV.gRacRunHor[me] = 100;
    hold();
    push();
    // The hold sends 4 and the push 1, in that order, and neither is kept in the local store.
    EXPECT_EQ(sent, "41");
    EXPECT_EQ(pressed(), "");
    step(5);
    back();
    scenes::background(true);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox) << "a live race is neither left nor paused";
}

TEST_F(RaceControls, ALiveRidersStartDelayGoesToTheRaceServer) {
    Listener server;
    ONetF::OnlineConnect("127.0.0.1", server.port(), "");
    server.accept();
    // A real socket needs real time. Each try steps the game once and then sleeps for a
    // millisecond, and it gives up after 5000 tries, so a lost connection fails the test instead
    // of hanging it.
    const auto soon = [](const std::function<bool()>& done) {
        for (int tries = 0; tries < 5000 && !done(); ++tries) {
            step(1, 0);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return done();
    };
    ASSERT_TRUE(soon([] { return ONetF::gOnlineStatus == ONetF::streaming; }));
    start({.ridden = me, .control = ControlModeF::easy}, [] {
        MainF::gRacingMode = 2;
        RunV.gRacUserGateRndNo[me] = 4711;
    });
    step(10, 45);
    stopArrows();

    ASSERT_TRUE(soon([&] { return server.socket.available() > 0; }));
    const int delay = RunV.gRacRunGateDelate[me];
    EXPECT_GT(delay, 0);
    // The end mark is cut off first and the code is split from the rest. The code travels in the
    // clear, while the fields after it are encoded and repeat the code.
    const auto [code, text] =
        PubF::getData(PubF::getLeft(server.hear(server.socket.available()), PubF::gInd), PubF::gSep);
    EXPECT_EQ(code, "OR02");
    EXPECT_EQ(PubF::DecodeStr(text), PubF::fieldList("OR02", me, PubF::gUserID, 4711, delay, 1, 3));
}

TEST_F(RaceControls, TheFirstLevelWaitsForItsThreeLessons) {
    // All three lessons are marked as finished beforehand, yet they must still open in a race that
    // is started with lessons.
    MainF::gStartingLearningFinish = MainF::gSpeedControlLearningFinish = MainF::gWhipLearningFinish = true;
    start({.ridden = me, .lessons = true});
    step(300, 45);
    // Has no effect while the lesson is open: the delay is still 0 after the tap below, and the
    // countdown stays at 5.
    stopArrows();
    EXPECT_EQ(MainF::openLesson(), Lesson::starting);
    EXPECT_EQ(RunV.gRacCountDown, 5);
    poke(710, 450);  // both the lesson and the stop button lie here
    EXPECT_EQ(MainF::openLesson(), Lesson::none);
    EXPECT_EQ(RunV.gRacRunGateDelate_ToServer, 0);
    // Only this second stop, with the lesson gone, sets the delay.
    stopArrows();
    EXPECT_GT(RunV.gRacRunGateDelate_ToServer, 0);

    step(300, 45);
    EXPECT_EQ(MainF::openLesson(), Lesson::speedControl);
    poke(480, 430);
    runTo(RunV.gRacRunDistance[4]);
    step(50);
    // Fifty steps later the runner has hardly moved, so the third lesson is holding the race.
    EXPECT_LT(MainF::riddenHor(), RunV.gRacRunDistance[4] + 200);
    // Back deals with the lesson rather than asking whether to leave, and the race then runs on.
    back();
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
    runTo(RunV.gRacRunDistance[4] + 5000);
}

TEST_F(RaceControls, TheFirstLevelStartsAtOnceWhenItHasNoStartLesson) {
    start({.ridden = me, .lessons = true}, [] { RunV.gRacRaceHint = 3; });
    step(60);
    stopArrows();
    EXPECT_GT(RunV.gRacRunGateDelate_ToServer, 0);
    EXPECT_TRUE(until([] { return RunV.gRacStatus == kRaceGateOpens; }));
}

TEST_F(RaceControls, TheControlModeIsChosenAmongThoseAllowed) {
    struct Case {
        const char* allowed;
        int tapped;  // 0: none
        int hint, easy;
    };
    // Tapping a mode that is not allowed does not select it. With "3" allowed, a tap on the second
    // button ends like a choice of the third: hint 0 and easy 0.
    for (const Case one : {Case{"23", 1, 3, 0},
                           {"3", 2, 0, 0},
                           {"", 3, 3, 1},
                           {"123", 3, 0, 0},
                           {"12", 0, 3, 1},
                           {"12", 2, 3, 0},
                           {"123", 0, 0, 0}}) {
        SCOPED_TRACE(one.allowed);
        // 9 is a value that the box does not set, so it shows when the settings are written: not
        // on the tap, only when the box is confirmed or left.
        RunV.gRacRaceHint = RunV.gRacControlPace = 9;
        ControlModeF::Start_ControlMode(one.allowed);
        if (one.tapped != 0) poke(136 + 152 * one.tapped, 395);
        EXPECT_EQ(RunV.gRacRaceHint, 9);
        one.tapped != 0 ? poke(665, 300) : back();
        EXPECT_FALSE(ControlModeF::gShowControlMode);
        EXPECT_EQ(RunV.gRacRaceHint, one.hint);
        EXPECT_EQ(RunV.gRacEasyControlMode, one.easy);
        EXPECT_EQ(RunV.gRacControlPace, 4);
    }
}

}  // namespace
