// Rides the campaign with what a player has: the gate's stop button and the digits.
#include <gtest/gtest.h>

#include <cstdio>

#include "level_ride.h"
#include "race/engine/computer_race.h"

namespace {

using namespace practice;

TEST(Campaign, EveryLevelCanBeWonWithAllItsMissions) {
    for (int level = 1; level <= 100; ++level) {
        LevelRide ride;
        for (unsigned seed = 0; seed < 25 && !ride.passed; ++seed) ride = rideLevel({.level = level, .seed = seed});
        EXPECT_TRUE(ride.passed) << "level " << level;
        EXPECT_TRUE(replayRide(level, ride.runner, ride.replay).passed) << "the replay of level " << level;
    }
}

TEST(Campaign, GetsHarder) {
    constexpr unsigned ridesOfALevel = 10;  // a hundred of each ten, so the counts are percent
    int plain[10]{}, careful[10]{}, passed[10]{};
    std::printf("levels   plain wins   careful wins   with all missions\n");
    for (int ten = 0; ten < 10; ++ten) {
        for (int level = 10 * ten + 1; level <= 10 * ten + 10; ++level) {
            for (unsigned seed = 0; seed < ridesOfALevel; ++seed) {
                const LevelRide ride = rideLevel({level, Rider::careful, seed});
                careful[ten] += ride.won;
                passed[ten] += ride.passed;
                plain[ten] += rideLevel({level, Rider::plain, seed}).won;
            }
        }
        std::printf("%2d-%-3d %10d %% %12d %% %17d %%\n", 10 * ten + 1, 10 * ten + 10, plain[ten], careful[ten],
                    passed[ten]);
        EXPECT_TRUE(ten < 2 || plain[ten] < plain[ten - 2]);
    }
    EXPECT_GE(plain[0], 90);
    EXPECT_LE(plain[9], 10);
    EXPECT_GE(passed[9], 30);
    for (unsigned seed = 0; seed < 50; ++seed) EXPECT_TRUE(rideLevel({1, Rider::plain, seed}).passed) << seed;
}

TEST(Campaign, AReplayIsTheRace) {
    for (int level = 1; level <= 100; level += 3) {
        const int retries = level % 4, style = retries ? level % 5 : 0, runner = 1 + level % 12;
        const LevelRide ride = rideLevel({level, level % 2 ? Rider::careful : Rider::plain, 7, runner, retries, style});
        rideLevel({.level = 101 - level, .retries = 9, .style = 1});
        SetUpComputerRace({.land = 1 + level % 7 % 3, .distance = 1800, .seed = ride.replay.substr(0, 100)});
        RunRace();  // what other races leave behind must not count
        const RaceState other = RunV;
        const LevelRide again = replayRide(level, runner, ride.replay);
        EXPECT_EQ(std::tie(again.time, again.margin, again.place, again.track, again.dash, again.replay),
                  std::tie(ride.time, ride.margin, ride.place, ride.track, ride.dash, ride.replay))
            << "level " << level;
        EXPECT_TRUE(RunV == other);
    }
}

// Players' records are run again against these fields: a change of a rule or a draw would spoil them all.
TEST(Campaign, StaysTheSameOnEveryMachine) {
    std::int64_t times = 0;
    for (int level = 1; level <= 100; ++level) times += winningRide(level, 1).value().time;
    EXPECT_EQ(times, 9461184);
}

}  // namespace
