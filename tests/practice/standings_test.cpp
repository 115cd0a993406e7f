#include "families/standings.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

#include "practice/examples.h"
#include "races.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

Ranking current(World& world, int number) {
    return ranking(world, number, meetingsOf(world, number));
}

TEST(Standings, ARealRaceCountsAndIsKept) {
    const std::string folder = testing::TempDir() + "/standings" + std::to_string(::getpid());
    std::int64_t id = 0;
    int points = 0;
    {
        World world(folder, exampleTime);
        Player& player = settledPlayer(world, "Robin");
        id = player.id;
        EXPECT_EQ(rankOf(current(world, competition::season), id), 0);
        const RaceKey race = currentRace(world) + 3;
        player.stable[0].entryMeeting = race.meeting;
        player.stable[0].entryRace = race.number;
        catchUp(world);
        world.setClock(startOf(race) + 10min);
        catchUp(world);
        points =
            pointsFor(conditions(race).grade, raceResult(world, race)->place(playersRunner(world, race, id)->number));
        noteWinningBet(player, race, 10, 100'000);
        world.save();
    }
    World world(folder, "2026/05/01 13:30:00");
    for (const int number : {competition::season, competition::horses, competition::bestOwner}) {
        const Ranking rows = current(world, number);
        ASSERT_NE(rankOf(rows, id), 0);
        EXPECT_EQ(rows[std::size_t(rankOf(rows, id) - 1)].tally.points, points);
    }
    EXPECT_EQ(rankOf(current(world, competition::bestBet), id), 1);
    std::filesystem::remove_all(folder);
}

TEST(Standings, AWinnerMovesUp) {
    World world({}, exampleTime);
    Player& player = settledPlayer(world, "Robin");
    noteZuvaRace(world, player, competition::zuva, 4, 4);
    const int before = rankOf(current(world, competition::zuva), player.id);
    for (int wins = 0; wins < 4; ++wins) noteZuvaRace(world, player, competition::zuva, 1, 20);
    EXPECT_LT(rankOf(current(world, competition::zuva), player.id), before);
}

TEST(Standings, TheLastMinutesOfAMeetingBelongToIt) {
    World world({}, "2026/05/03 23:58:00");
    Player& player = settledPlayer(world, "Robin");
    noteZuvaRace(world, player, competition::zuva, 1, 20);
    EXPECT_NE(rankOf(current(world, competition::zuva), player.id), 0);
    EXPECT_TRUE(std::ranges::any_of(current(world, competition::season), &Ranked::pointsNow));
}

TEST(Standings, TheLeaderAtTheEndIsTheLatestWinner) {
    World world({}, "2026/05/03 23:59:59");
    const Owner* leader = current(world, competition::g1).front().owner;
    world.setClock(world.now() + 1h);
    EXPECT_EQ(pastWinners(world, competition::g1).front().owner, leader);
}

TEST(Standings, TheBestOfACoinStageRunInTheNext) {
    World world({}, exampleTime);
    for (const int stage : {2, 3}) {
        const Ranking before = coinRanking(world, stage - 1, 1), rows = coinRanking(world, stage, 1);
        EXPECT_EQ(std::ssize(rows), coinStageRunners[stage]);
        for (const Ranked& row : rows) EXPECT_LE(rankOf(before, row.owner->id), coinStageRunners[stage]);
    }
}

}  // namespace
}  // namespace practice
