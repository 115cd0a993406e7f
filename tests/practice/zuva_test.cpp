/*
 * Rides levels through requests to a practice world and checks what a ride is worth: hearts spent,
 * the next level, stars, personal bests and records. A ride is computed first, then reported with
 * a token fetched for it, and its replay is run again to see whether the reported time is true.
 * Personal bests and records are separate, because a record also needs the level's missions.
 */
#include "families/zuva.h"

#include <gtest/gtest.h>

#include <stdexcept>

#include "level_ride.h"
#include "practice/examples.h"
#include "rivals.h"

namespace practice {
namespace {

using namespace std::chrono_literals;
using PubF::CStr;
using PubF::Fields;

struct ZuvaLevels : testing::Test {
    ZuvaLevels() { world.holdClock(PubF::StrToDate(exampleTime)); }

    Fields send(std::string_view code, int level, decltype(Example::fields) fields = {}) {
        // Set last, so it replaces a level that the caller may have put into fields.
        fields["level"] = CStr(level);
        return ask(*rowOf(code), {world, player, fields});
    }
    // Fetches a new token for every ride, which costs a heart. With the clock held, a test can
    // therefore call this only five times before Y02 refuses, unless it gets hearts back.
    Fields race(int level, const LevelRide& ride) {
        return send("Y03", level,
                    {{"token", send("Y02", level).at(2)},
                     {"runner", CStr(ride.runner)},
                     {"gate", CStr(ride.gate)},
                     {"place", CStr(ride.place)},
                     {"track", CStr(ride.track)},
                     {"dash", CStr(ride.dash)},
                     {"margin", CStr(ride.margin)},
                     {"time", CStr(ride.time)},
                     {"replay", ride.replay}});
    }
    // Copies count fields from first on. The answer must be at least that long, as nothing checks
    // it here.
    static Fields part(const Fields& fields, int first, int count) {
        return {fields.begin() + first, fields.begin() + first + count};
    }

    World world{{}, exampleTime};
    Player& player = settledPlayer(world, "Robin");
};

TEST_F(ZuvaLevels, CostHeartsThatCanBeBoughtAgain) {
    for (int race = 0; race < 5; ++race) EXPECT_EQ(send("Y02", 1)[0], "");
    // Five hearts are gone, so the sixth start is refused with code 1. Half an hour brings one
    // back.
    EXPECT_EQ(part(send("Y02", 1), 0, 2), (Fields{"E", "1"}));
    world.holdClock(world.now() + 30min);
    EXPECT_EQ(send("Y02", 1)[0], "");
    // Y07 can be used three times, and its answer counts down what is left.
    for (const char* left : {"2", "1", "0"}) EXPECT_EQ(send("Y07", 1)[1], left);
    EXPECT_EQ(send("Y07", 1)[0], "E");
    player.diamonds = 6;
    EXPECT_EQ(part(send("Y04", 1), 1, 2), (Fields{"1", PubF::DateToStr(world.now())}));
    EXPECT_EQ(part(send("Y05", 1), 0, 3), (Fields{"E", "1", "1"}));
    EXPECT_EQ(send("Y02", 3)[0], "E") << "not reached yet";
}

TEST_F(ZuvaLevels, OpenTheNextLevelForAWinWithAllMissions) {
    LevelRide ride = *passingRide(2, 500), lateStart = ride;
    // Just under the 60 that the mission needs, so the win leaves the player on level 2.
    lateStart.gate = 59.9f;
    EXPECT_EQ(part(race(2, lateStart), 3, 5), (Fields{"2", "0", "0", "0", "1"}));
    ride.gate = 60;
    const Fields won = race(2, ride);
    // Field 5 is left out: it tells of a record, which depends on the rivals' rides.
    EXPECT_EQ((Fields{won[3], won[4], won[6], won[7]}), (Fields{"3", "1", "1", "0"}));
    // One character for each level, here levels 1 and 2 with one star each.
    EXPECT_EQ(player.zuvaStars, "11");
    EXPECT_EQ(send("Y10", 2, {{"friend", CStr(player.id)}})[4], ride.replay);

    // This would be a better time, but the replay still gives the old one, so the ride counts for
    // nothing.
    ride.time -= 5000;
    EXPECT_EQ(part(race(2, ride), 3, 5), (Fields{"3", "0", "0", "0", "0"})) << "the replay runs to another time";
}

TEST_F(ZuvaLevels, RequireTheLastLevelsMissionsOnlyUntilItIsPassed) {
    player.zuvaLevel = 100;
    LevelRide ride = *passingRide(100, 500), onAnother = ride;
    // Another runner from 1 to 12: 5 becomes 6, and 12 becomes 1.
    onAnother.runner = ride.runner % 12 + 1;
    race(100, onAnother);
    EXPECT_EQ(zuvaStanding(world, player.id).starsOn(100), 0);
    race(100, ride);
    // There is no level after 100, so the answer stays at 100. Now that the missions have been met
    // once, a win without them adds the second star.
    EXPECT_EQ(race(100, onAnother)[3], "100");
    EXPECT_EQ(zuvaStanding(world, player.id).starsOn(100), 2);
}

TEST_F(ZuvaLevels, HaveRecordsThatMeetTheirMissions) {
    for (int level = 1; level <= 100; ++level) {
        const BestRide record = levelRecord(world, level).ride;
        // A time of 0 means that there is no record, and then there is no replay to run either.
        ASSERT_NE(record.time, 0) << "level " << level;
        EXPECT_TRUE(replayRide(level, record.runner, record.replay).passed) << "level " << level;
    }
}

TEST_F(ZuvaLevels, GiveTheRecordOnlyToARideThatMeetsTheMissions) {
    // After many retries, the player's horse is faster than the rivals' horses were.
    constexpr int level = 13;
    // Returns the first ride out of 300 seeds that won, beat the given time and met or missed the
    // missions as asked. It throws if there is none, so the test cannot go on with an unsuitable
    // ride.
    const auto fasterThan = [](std::int64_t time, bool passed) {
        for (unsigned seed = 0; seed < 300; ++seed) {
            const LevelRide ride = rideLevel({.level = level, .seed = seed, .runner = int(seed % 12), .retries = 9});
            if (ride.won && ride.passed == passed && ride.time < time) return ride;
        }
        throw std::runtime_error("no such ride");
    };
    // Level 13 counts as passed, so a win that misses the missions is accepted.
    player.zuvaLevel = level + 1, player.zuvaStars.assign(level, '1');
    // The order of times is faster, good, old record. Only good meets the missions.
    const LevelRide good = fasterThan(levelRecord(world, level).ride.time, true), faster = fasterThan(good.time, false);
    EXPECT_EQ(part(race(level, faster), 4, 2), (Fields{"1", "0"})) << "a personal best, but no record";
    EXPECT_NE(levelRecord(world, level).holder, &player);
    // Slower than the player's own best, and still a record, since the faster ride could not be
    // one.
    EXPECT_EQ(part(race(level, good), 4, 2), (Fields{"0", "1"}));
    EXPECT_EQ(levelRecord(world, level).ride.replay, good.replay);
    EXPECT_EQ(bestRide(world, player.id, level).replay, faster.replay);
}

TEST_F(ZuvaLevels, OfferNoReplayWhoseTimeCannotBeReproduced) {
    const LevelRide ride = *passingRide(23, 500);
    // Stored directly, past the check that a reported ride goes through. The player keeps this
    // best time, but it makes no record and its replay is not handed out.
    keepBestRide(player, {23, "100000000000", ride.time - 5000, ride.runner, ride.historicPlace, ride.replay});
    EXPECT_NE(levelRecord(world, 23).holder, &player);
    EXPECT_EQ(part(send("Y10", 23, {{"friend", CStr(player.id)}}), 0, 2), (Fields{"E", "1"}));
    EXPECT_EQ(bestRide(world, player.id, 23).time, ride.time - 5000);
}

TEST_F(ZuvaLevels, HaveRecordsThatWereRiddenAndThatNoRivalHasBeaten) {
    for (const int level : {1, 47, 100}) {
        const LevelRecord record = levelRecord(world, level);
        ASSERT_TRUE(record.holder);
        EXPECT_EQ(replayRide(level, record.ride.runner, record.ride.replay).time, record.ride.time);
        // The record is not a separate ride: it is the holder's own best on this level.
        EXPECT_EQ(bestRide(world, record.holder->id, level).replay, record.ride.replay);
        for (int number = 0; number < 4; ++number)
            EXPECT_FALSE(bestRide(world, rivals()[number].id, level).beats(record.ride));
    }
}

}  // namespace
}  // namespace practice
