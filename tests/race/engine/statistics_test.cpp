// Prints a table of a few thousand races, which shows whether they look like real ones. This takes some seconds:
//     build/tests/test_race --gtest_also_run_disabled_tests --gtest_filter='*RaceStatistics*'
#include <cstdio>

#include "race/engine/empty_course.h"
#include "race/engine/race_times.h"
#include "race/engine/runner_setup.h"
#include "race/engine/simulation.h"

namespace {

// Runs a fixed number of simulated races for each course and distance and prints one line of
// averages for each. For every race setUp fills the shared RunV, favourite names the best runner,
// runAndWatch steps the race to its finish while it measures lost ground, and a Tally collects the
// outcome. This order is needed, because all of them work on the same RunV and the next setUp
// overwrites it. Nothing is asserted; the table is meant to be read.
constexpr int kRaces = 300;  // of each distance
constexpr int kField = RaceF::gNoofRacingHorse;

struct Held {  // how long the runners in front held others up, and how much ground that cost
    // Counted for each runner: two runners held up in the same tick add 2.
    int ticks = 0;
    float cm = 0;
};

struct Tally {
    // Times are in milliseconds. best starts at 1000 seconds and worst at 0, so the first winner
    // replaces both.
    std::int64_t time = 0, best = 1000000, worst = 0, margin = 0, field = 0;
    int favourite = 0, home = 0;
    Held held;
    // The style from 1 to 4 is the index itself, so place 0 stays empty.
    std::array<int, 5> styleStarts{}, styleWins{};
    std::array<int, 3> stallWins{};  // inner, middle and outer four

    // Reads the results from RunV, so it must be called after the finish and before the next
    // setUp.
    void add(const Held& inRace, int favouriteHorse) {
        const int winner = RunV.gRacRunResult[1];
        const std::int64_t won = RunV.gRacRunTime[winner];
        time += won;
        best = std::min(best, won);
        worst = std::max(worst, won);
        margin += RunV.gRacRunWinDistance[winner];
        favourite += winner == favouriteHorse;
        held.ticks += inRace.ticks;
        held.cm += inRace.cm;
        for (int horse = 1; horse <= kField; ++horse) {
            ++styleStarts[RunV.gRacHORRunningMethodType[horse]];
            // A negative time marks a runner that did not come home. It has already been counted
            // as a start of its style, but adds nothing to the gaps.
            if (RunV.gRacRunTime[horse] < 0) continue;
            ++home;
            // The winner adds 0 here and is counted in home, so the mean covers everyone who came
            // home.
            field += RunV.gRacRunTime[horse] - won;
        }
        ++styleWins[RunV.gRacHORRunningMethodType[winner]];
        // Stalls 1 to 4 give 0, 5 to 8 give 1 and 9 to 12 give 2.
        ++stallWins[(RunV.gRacRunStandNo[winner] - 1) / 4];
    }
};

void setUp(int land, int distance, int number) {
    // The seed is different for every race in the table but the same in every run, so two tables
    // can be compared after a change to the engine.
    SetUpComputerRace({.land = land,
                       .distance = distance,
                       .seed = seedText(static_cast<unsigned>(number * 10000 + distance + land))});
    std::mt19937 draw(static_cast<unsigned>(number));
    // Place 0 belongs to no runner and must stay out of the shuffle.
    std::shuffle(RunV.gRacRunStandNo.begin() + 1, RunV.gRacRunStandNo.end(), draw);
    // Has to follow the shuffle, because it places the runners according to their stall numbers.
    RunF::InitRunVariable();
}

// The best runner by speed and top power. Closers are drawn with 100 more top power than midfielders, and so on for
// each running style. That does not make them better horses, so it is subtracted.
int favourite() {
    for (int horse = 1; horse <= kField; ++horse)
        RunV.gRacHORTopPower[horse] =
            static_cast<int>(RunV.gRacRunTopPower[horse]) - 100 * RunV.gRacHORRunningMethodType[horse];
    // Relies on some runner having rank 1, which is what ends the search.
    int first = 1;
    while (MainF::SortHorseChance(first) != 1) ++first;
    return first;
}

Held runAndWatch() {
    Held held;
    while (RunV.gRacStatus != kRaceFinished) {
        // A copy, because the tick changes the positions in place.
        const Runners<float> before = RunV.gRacRunHor;
        MainF::StartCalRunning();
        RunF::SortHorse();
        for (int horse = 1; horse <= kField; ++horse) {
            // The flag holds the distance due in this tick. A runner that should move 151 cm and
            // moves 120 has lost 31.
            const float missing = RunV.gRacRunRemindSpeedFlag[horse] - (RunV.gRacRunHor[horse] - before[horse]);
            if (RunV.gRacRunFinish[horse] || missing <= 0) continue;
            held.ticks += 1;
            held.cm += missing;
        }
    }
    return held;
}

TEST(RaceStatistics, DISABLED_Print) {
    std::printf(
        "%d races of each distance, class 6, weather 2. Wins in %% of the races; styles: in %% of their starts "
        "(8.3 is fair).\n\n",
        kRaces);
    // The columns must keep the order of the printf calls in the loop below.
    std::printf(
        "| Course | Standard | Winner: mean (best to worst) | Margin, lengths | Winner to the rest | Favourite "
        "| Front | Stalker | Midfield | Closer | Stalls 1-4 | 5-8 | 9-12 | Held up, for each runner | Not home in time "
        "|\n"
        "|---|---|---|---|---|---|---|---|---|---|---|---|---|---|---|\n");
    const std::vector<std::pair<int, std::vector<int>>> courses{{1, {1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400}},
                                                                {2, {1000, 1200, 1650, 1800, 2200, 2400}},
                                                                {3, {1200, 1650, 1800, 2000}}};
    for (const auto& [land, distances] : courses) {
        for (const int distance : distances) {
            Tally tally;
            for (int number = 1; number <= kRaces; ++number) {
                setUp(land, distance, number);
                // The favourite must be known before the race is run, since the race changes the
                // state it is chosen from.
                const int first = favourite();
                tally.add(runAndWatch(), first);
            }
            constexpr const char* name[]{"", "Turf", "Valley", "Dirt"};
            const auto text = [](std::int64_t time) { return RunF::DispRacTime(time, 2); };
            const std::string standard = text(MainF::getRacStandTime(6, distance, land));
            // The temporary strings live until the end of this call, so their c_str() may be
            // passed. 430 is one length in centimetres.
            std::printf("| %s %d | %s | %s (%s to %s) | %.2f | %.2f s | %d%% |", name[land], distance,
                        standard.empty() ? "none" : standard.c_str(), text(tally.time / kRaces).c_str(),
                        text(tally.best).c_str(), text(tally.worst).c_str(),
                        static_cast<double>(tally.margin) / kRaces / 430,
                        static_cast<double>(tally.field) / tally.home / 1000, tally.favourite * 100 / kRaces);
            // The lower limit of 1 avoids a division by zero for a style that never started.
            for (std::size_t style = 1; style <= 4; ++style)
                std::printf(" %.1f |", 100.0 * tally.styleWins[style] / std::max(1, tally.styleStarts[style]));
            for (const int wins : tally.stallWins) std::printf(" %d%% |", wins * 100 / kRaces);
            constexpr double runners = kRaces * kField;
            // A tick lasts 0.06 s. Over 300 * 12 = 3600 runners, 36000 held ticks would print as
            // 0.6 s.
            std::printf(" %.1f s, %.1f m | %d |\n", tally.held.ticks * 0.06 / runners, tally.held.cm / 100 / runners,
                        kRaces * kField - tally.home);
        }
    }
}

}  // namespace
