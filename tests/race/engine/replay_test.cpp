// Replay texts and recorded actions.
#include "race/engine/replay.h"

#include "race/engine/empty_course.h"
#include "race/engine/race_clock.h"
#include "race/engine/runner_setup.h"
#include "race/engine/simulation.h"

namespace {

// Compares what was on the course with what a replay shows. RunV holds both the running race and
// the replayed one, so a test has to copy what it needs before it calls play().
class Replay : public EmptyCourse {
  protected:
    struct Shown {
        float hor, ver;
        int image;
    };
    using Field = std::vector<Shown>;

    static Field field() {
        Field all;
        for (int horse = 1; horse <= 12; ++horse)
            all.push_back({RunV.gRacRunHor[horse], RunV.gRacRunVer[horse], RunV.gRacRunImageNo[horse]});
        return all;
    }
    // Plays the replay text and returns what each tick shows.
    std::vector<Field> play() {
        std::vector<Field> shown;
        clock = {};
        MainF::ReadyReplay(clock);
        // ReadyReplay() already sets up the first field, so each round stores the field before it
        // reads the next. The limit of 10000 ticks ends the loop for a text that never finishes;
        // tests on damaged texts check that it was not reached.
        for (; !clock.lRacingFinish && shown.size() < 10000; MainF::getReplayRunningValue(clock))
            shown.push_back(field());
        return shown;
    }
    RaceClock clock;
};

TEST_F(Replay, ShowsWhatWasRun) {
    SetUpComputerRace({.land = 2, .distance = 1650, .seed = seedText(4)});
    std::vector<Field> run;
    while (RunV.gRacStatus != kRaceFinished) {
        // The flag is read before and after StoreReplayStr(). Only ticks in which it is set both
        // times are left out, so the tick in which the call changes it is kept.
        const bool recorded = !RunV.gRacReplayStart;
        RunF::StoreReplayStr(RunV.gRacRunHor);
        const float third = RunV.gRacRunHor[RunV.gRacRunSortHor[3]];
        // Collecting stops once the third runner is 100 m past the post: (1650 + 100) * 100 =
        // 175000 cm here.
        if ((recorded || !RunV.gRacReplayStart) && third < (RunV.gRacDistance + 100) * 100) run.push_back(field());
        MainF::StartCalRunning();
        // The next round takes the third runner from this order, so it must be sorted after the
        // runners have moved.
        RunF::SortHorse();
    }
    RunV.gRacRunWind[5] = 3;  // earned after the replay text had begun
    const RaceState raced = RunV;
    const std::vector<Field> shown = play();
    EXPECT_NEAR(static_cast<double>(shown.size()), static_cast<double>(run.size()), 8);
    // The last 8 ticks are left out because the image check looks up to 8 ticks ahead: tick 13 is
    // compared with tick 13 / 8 * 8 + 8 = 16.
    for (std::size_t tick = 0; tick < std::min(run.size(), shown.size()) - 8; ++tick)
        for (std::size_t horse = 0; horse < 12; ++horse) {
            // Only every 8th position is recorded. In between, a runner may have been stopped or moved aside.
            const float allowed = tick % 8 == 0 ? 6 : 330;
            ASSERT_NEAR(shown[tick][horse].hor, run[tick][horse].hor, allowed) << tick << " " << horse;
            // The next record, 8 ticks later, is read in advance: its image is already on show.
            ASSERT_EQ(shown[tick][horse].image, run[tick / 8 * 8 + 8][horse].image) << tick << " " << horse;
        }
    EXPECT_TRUE(RunV.gRacRunActionStarting[5]) << "every jockey rides from the first moment";
    EXPECT_EQ(RunV.gRacRunResult, raced.gRacRunResult);
    EXPECT_EQ(RunV.gRacRunWind, raced.gRacRunWind) << "the missions are judged after it";

    RunF::InitRunVariable();
    play();
    EXPECT_EQ(RunV.gRacRunWind[5], 0) << "another race was on the screen meanwhile";
}

TEST_F(Replay, TextIsWrittenInItsFormat) {
    for (int horse = 1; horse <= 12; ++horse) {
        put(horse, horse == 1 ? RunV.gRacLastDistance[3] : 0, 80);
        RunV.gRacRunImageNo[horse] = 0;
        RunV.gRacRunCurSpeed[horse] = 900;
    }
    RunV.gRacRunWind[2] = 3;
    RunF::SortHorse();
    // Eight calls make up one record, written at the first of them. The movement made here
    // therefore appears only in the next record: the step of 1000 is written when the following
    // call begins.
    const auto record = [this](float step) {
        for (int tick = 0; tick < 8; ++tick) {
            RunF::StoreReplayStr(RunV.gRacRunHor);
            RunV.gRacRunHor[1] += step / 8;
        }
    };
    record(0);       // the keyframe
    record(1000);    // nothing has moved: "S"
    record(1000.5);  // 1000
    record(0);       // 1000.5
    record(0);       // 0 after another value: an empty number
    // After "ST" comes one field per runner, here only 3 for runner 2, then position, lateral
    // position, image and speed of each runner. A zero is written as an empty field. Later records
    // hold the step since the last record, and "S" stands for a value equal to the one before.
    std::string still, expected = "ST~~3~~~~~~~~~~~130000~80~~900~";
    for (int horse = 2; horse <= 12; ++horse) expected += "~80~~900~", still += "SSSS";
    expected += "SSSS" + still + "1000~SSS" + still + "1000.5~SSS" + still + "~SSS" + still;
    EXPECT_EQ(RunV.gRacReplayStr, expected);

    const std::vector<Field> shown = play();
    // Five records enclose four intervals of 8 ticks each.
    EXPECT_EQ(shown.size(), 32u);
    EXPECT_NEAR(RunV.gRacRunHor[1], 132000.5, 1) << "steps are rounded to mm";
    EXPECT_EQ(RunV.gRacRunWind[2], 3);
}

TEST_F(Replay, ARaceThatEndsEarlyHasNoReplay) {
    SetUpComputerRace({.seed = seedText(5)});
    RunRace();
    EXPECT_NE(RunV.gRacReplayStr, "");
    RunF::InitRunVariable();
    RunF::SetUpRunners();
    EXPECT_TRUE(play().empty()) << "the race before is not shown again";
}

TEST_F(Replay, EvenADamagedTextComesToAnEnd) {
    SetUpComputerRace({.seed = seedText(5)});
    RunRace();
    // Kept aside because RunV.gRacReplayStr is replaced by each shortened text.
    const std::string whole = RunV.gRacReplayStr;
    for (std::size_t length = 0; length < whole.size(); length += 37) {
        RunV.gRacReplayStr = whole.substr(0, length);
        EXPECT_LT(play().size(), 10000u) << length;
    }
    // Texts without numbers, with numbers too large for a float, with letters in place of numbers,
    // or without a keyframe.
    for (const char* text : {"~~~~", "SSSSSSSS", "ST~", "ST~9e999~-9e999~x~", "hello", "1~2~3~"}) {
        RunV.gRacReplayStr = text;
        EXPECT_LT(play().size(), 10000u) << text;
    }
}

TEST_F(Replay, RecordedActionsArePlayedBackInTheSameTicks) {
    RunV.gRacUserControlHorse = 1;
    RunV.gRacComputerControl[1] = false;
    // The digits are handed over once, before the first tick; the remaining ticks only let time
    // pass.
    const auto press = [](const std::string& digits, int ticks) {
        RunV.gRacUserActionStore[1] = digits;
        for (int tick = 0; tick < ticks; ++tick) MainF::StartCalRunning();
    };
    press("5", 14);
    press("1", 1);
    press("11", 3);  // easy control: two presses in one tick
    press("4", 1);
    // Each entry is the number of ticks since the previous one, followed by the digit pressed.
    // "141" is digit 1 after 14 ticks, "01" is the second press in the same tick, and "34" is
    // digit 4 after the 3 ticks of the double press.
    EXPECT_THAT(RunV.gRacStoreAction, testing::ElementsAre("05", "141", "11", "01", "34"));

    std::string lit;
    gRaceHooks.replayAction = [&lit](char digit) { lit += digit; };
    RunV.gRacEasyControlMode = 1;
    RunV.gRacReplayMode = true;
    RunV.gRacStoreAction_Count = 0;
    for (const auto& [pace, after] : std::vector<std::pair<int, int>>{{4, 6}, {10, 9}}) {
        lit.clear();
        RunV.gRacControlPace = pace;
        // Sends playback to the beginning of the recorded actions again for the second pace.
        RunV.gRacStoreAction_Count = RunV.gRacStoreAction_Pointer = RunV.gRacStoreAction_AccCount = 0;
        std::string byTick;
        for (int tick = 0; tick < 20; ++tick) {
            MainF::StartCalRunning();
            byTick += std::to_string(lit.size());
        }
        // The number of actions shown after each tick: the 5 at once, the 1 in tick 14 counted
        // from 0, two more in the next tick and the 4 three ticks later.
        EXPECT_EQ(byTick, "11111111111111244455");
        EXPECT_EQ(lit, "51114");
        // From 4 the three presses of 1 and the one of 4 give 4 + 3 - 1 = 6. From 10 the pace
        // cannot rise, so only the drop to 9 remains.
        EXPECT_EQ(RunV.gRacControlPace, after);
    }
    // The hook refers to the local text lit, so it must not outlive this test.
    gRaceHooks = {};
}

}  // namespace
