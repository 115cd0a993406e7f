// Rides the hundred levels with what a player has: the stop button at the gate, and the buttons for pace, line and
// whip.
#include <gtest/gtest.h>

#include <cstdio>

#include "level_ride.h"
#include "race/engine/computer_race.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/level_update.h"

namespace {

using namespace practice;
using namespace ZuvaRaceCardF;

// After a ride, the missions and runners of its level are still loaded.
std::optional<Places> placesNamedFor(int runner) {
    return dashPlaces(ZuvaRaceF::gZRD_RunningMethodPos[runner]);
}

// A tired horse may have no final dash at all. But if it has one, it must be in the places that the mission names.
void expectDashWhereNamed(const LevelRide& ride) {
    if (passes(kFinalDash, ride) != true) return;
    const auto named = placesNamedFor(ride.runner);
    ASSERT_TRUE(named);
    EXPECT_TRUE(named->low <= ride.place && ride.place <= named->high + 1) << ride.place;
}

LevelRide tryToPass(RideOrder order) {
    LevelRide ride;
    for (; order.seed < 50 && !ride.passed; ++order.seed) expectDashWhereNamed(ride = rideLevel(order));
    return ride;
}

using TenLevels = testing::TestWithParam<int>;
INSTANTIATE_TEST_SUITE_P(Campaign, TenLevels, testing::Range(1, 101, 10), testing::PrintToStringParamName());

TEST_P(TenLevels, CanBePassedWithEveryOfferedRunnerAndAfterEveryRetry) {
    for (int level = GetParam(); level < GetParam() + 10; ++level) {
        rideLevel({.level = level});
        for (int runner = 1; runner <= 12; ++runner) {
            if (gMission_NoofHorse > 0 && std::ranges::count(gMission_Horse, runner) == 0) continue;
            for (int retries = 0; retries <= 3; ++retries) {
                SCOPED_TRACE(testing::Message() << "level " << level << ", runner " << runner << ", retry " << retries);
                const LevelRide ride = tryToPass({.level = level, .runner = runner, .retries = retries});
                EXPECT_TRUE(ride.passed);
                EXPECT_TRUE(replayRide(level, runner, ride.replay).passed);
                for (int style = 1; style <= 4 && retries > 0 && !gMission[kFinalDash].empty(); ++style) {
                    expectDashWhereNamed(rideLevel({level, Rider::careful, 0, runner, retries, style}));
                    EXPECT_TRUE(placesNamedFor(runner)) << "style " << style;
                }
            }
        }
    }
}

TEST(Campaign, NamesThePlaceOfTheFinalDashAfterAServersCorrection) {
    struct Case {
        const char *missions, *aims;
        int retries, low, high;  // 0: there is no such place
    };
    for (const Case one : {Case{"E2~", "~4~5~6~7~", 0, 7, 7},
                           {"E1~", "~4~5~6~7~", 0, 6, 7},
                           {"E2~", "~4~5~6~7~", 1, 0, 0},
                           {"E1~", "~4~5~6~7~", 1, 4, 4},
                           {"E2~", "~4~5~6~7~", 3, 6, 6},
                           {"E2~", "~4~5~6~", 0, 0, 0},
                           {"E2~", "~2~3~0~6~", 0, 6, 6},
                           {"E2~", "~2~3~0~6~", 1, 7, 7},
                           {"E1~", "~2~3~40~6~", 0, 6, 6},
                           {"E1~", "", 0, 0, 0}}) {
        SCOPED_TRACE(testing::Message() << one.missions << " " << one.aims << " " << one.retries);
        ZuvaMainF::gZRA_UpdateStr[42] = PubF::fieldList("Y", 20, 12, 0, one.missions, "", "", "Y", 1) +
                                        PubF::fieldList(7, 30, 100, 100, 100, 705, 955, "303600", "250406299", one.aims,
                                                        "2", 2, 2, 2, 0, 0, 0, 0, 0, 0);
        EXPECT_EQ(tryToPass({.level = 42, .runner = 7, .retries = one.retries}).passed, one.low != 0);
        const Places named = placesNamedFor(7).value_or(Places{});
        EXPECT_EQ(std::pair(named.low, named.high), std::pair(one.low, one.high));
    }
}

TEST(Campaign, GetsHarder) {
    constexpr unsigned ridesOfALevel = 10;  // a hundred for each ten levels, so the counts are per cent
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

TEST(Campaign, AReplayEndsExactlyLikeTheRide) {
    for (int level = 1; level <= 100; level += 3) {
        const int retries = level % 4, style = retries ? level % 5 : 0, runner = 1 + level % 12;
        const LevelRide ride = rideLevel({level, level % 2 ? Rider::careful : Rider::plain, 7, runner, retries, style});
        rideLevel({.level = 101 - level, .retries = 9, .style = 1});
        SetUpComputerRace({.land = 1 + level % 7 % 3, .distance = 1800, .seed = ride.replay.substr(0, 100)});
        RunRace();  // a replay must not depend on the races before it
        const RaceState other = RunV;
        const LevelRide again = replayRide(level, runner, ride.replay);
        EXPECT_EQ(std::tie(again.time, again.margin, again.place, again.track, again.dash, again.replay),
                  std::tie(ride.time, ride.margin, ride.place, ride.track, ride.dash, ride.replay))
            << "level " << level;
        EXPECT_TRUE(RunV == other);
    }
}

// Players' records are replayed against these fields. A change of the racing rules or of the random draws would spoil
// them all.
TEST(Campaign, StaysTheSameOnEveryMachine) {
    std::int64_t times = 0;
    for (int level = 1; level <= 100; ++level) times += passingRide(level, 1).value().time;
    EXPECT_EQ(times, 9455768);
}

}  // namespace
