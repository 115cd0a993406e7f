/*
 * Checks who appears in the rankings of the practice world, with which points, and when a contest
 * passes from the current list to the past winners. The tests build a World at a fixed time, put
 * results into it directly or let catchUp run the races, and then compute the ranking anew. What
 * counts depends on the world's clock, so moving it is how a test ends a meeting or a season. A
 * rank starts at 1 and 0 means not listed, which is why a rank is checked before it serves as an
 * index.
 */
#include "families/standings.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <map>

#include "families/competitions.h"
#include "practice/examples.h"
#include "races.h"
#include "rivals.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

// Pairs a contest with the meetings that count for it at the world's present time, so the same
// number can give another ranking once the clock has moved.
Ranking current(World& world, int number) {
    return ranking(world, number, meetingsOf(world, number));
}

TEST(Standings, ARaceCountsAndIsKeptAcrossARestart) {
    const std::string folder = testing::TempDir() + "/standings" + std::to_string(::getpid());
    // The id and the points live outside the block because the player ends with the first world.
    std::int64_t id = 0;
    int points = 0;
    {
        World world(folder, exampleTime);
        Player& player = settledPlayer(world, "Robin");
        id = player.id;
        EXPECT_EQ(rankOf(current(world, competition::season), id), 0);
        // The race lies three ahead, so the entry is in place before it starts.
        const RaceKey race = currentRace(world) + 3;
        player.stable[0].entryMeeting = race.meeting;
        player.stable[0].entryRace = race.number;
        catchUp(world);
        // Ten minutes after the start the race is over, and catchUp can bring in its result.
        world.setClock(startOf(race) + 10min);
        catchUp(world);
        // The expected points come from the grade of the race and the place of the player's
        // runner, whatever that place is.
        points =
            pointsFor(conditions(race).grade, raceResult(world, race)->place(playersRunner(world, race, id)->number));
        noteWinningBet(player, race, 10, 100'000);
        // The block ends right after this, so the second world can know only what was saved to the
        // folder.
        world.save();
    }
    World world(folder, "2026/05/01 13:30:00");
    for (const int number : {competition::season, competition::bestHorse, competition::bestOwner}) {
        const Ranking rows = current(world, number);
        ASSERT_NE(rankOf(rows, id), 0);
        // Rank 1 is row 0. The ASSERT above keeps a rank of 0 from becoming an index far out of
        // range.
        EXPECT_EQ(rows[std::size_t(rankOf(rows, id) - 1)].tally.points, points);
    }
    EXPECT_EQ(rankOf(current(world, competition::bestBet), id), 1);
    std::filesystem::remove_all(folder);
}

TEST(Standings, ListOnlyWhoMeetsTheRulesOfTheContest) {
    // The kind of championship changes with the date. The clock goes on in steps of four weeks
    // until kind 8 is held, the one whose rules are tested here.
    World world({}, exampleTime);
    while (horseChampionshipKind(world.now()) != 8) world.setClock(world.now() + std::chrono::weeks(4));
    Player& player = settledPlayer(world, "Robin");
    const RaceKey race{currentRace(world).meeting, 1};
    // Four wins at the highest grade are too many for the apprentices, whose list is checked
    // below.
    player.winsG1 = 4;
    player.stable[0].grade = 6;
    // The first horse meets both rules, the second is young but lacks the grade, and the third has
    // the grade but is too old. The same win for all three leaves only these rules to decide.
    player.stable[0].born = player.stable[1].born = PubF::DateToStr(world.now());
    player.stable[2].born = "2009/01/01 00:00:00";
    player.stable[2].grade = 6;
    for (const Horse& horse : player.stable) noteRace(world, player, horse, race, 1);

    int own = 0;
    for (const Ranked& row : current(world, competition::horses)) {
        const auto horse = std::ranges::find(row.owner->stable, row.horseId, &Horse::id);
        EXPECT_EQ(horse->grade, 6);
        own += row.owner == &player;
    }
    EXPECT_EQ(own, 1) << "the third has been in the stable for too long";
    EXPECT_EQ(rankOf(current(world, competition::apprentices), player.id), 0);
    // The 1 asks for the week before the current one, which is complete. No horse in it may count
    // more than twenty races, and at least one reaches that number.
    const Ranking kings = ranking(world, competition::horseKing, meetingsOf(world, competition::horseKing, 1));
    EXPECT_EQ(std::ranges::max(kings, {}, [](const Ranked& row) { return row.tally.races; }).tally.races, 20);
}

TEST(Standings, ANewClubHasWonNothingBeforeItWasFounded) {
    World world({}, exampleTime);
    Club& club = foundClub(world, "Upstarts", settledPlayer(world, "Robin").id);
    // Rivals without a club join at the current meeting, so whatever they won earlier must not
    // count for the club.
    for (const Owner& rival : rivals())
        if (!clubOf(world, rival.id)) club.members.push_back({rival.id, Member::member, currentRace(world).meeting});
    ASSERT_GT(club.members.size(), 10u);
    for (const int number : {competition::clubG1, competition::clubSeason, competition::bestClub}) {
        for (const Ranked& row : pastWinners(world, number)) EXPECT_NE(row.club, &club);
        for (const Ranked& row : current(world, number)) EXPECT_NE(row.club, &club);
    }
    // Eight hours later the members have raced for the club, and it is listed exactly once.
    world.setClock(world.now() + 8h);
    EXPECT_EQ(std::ranges::count(current(world, competition::clubG1), &club, &Ranked::club), 1);
}

TEST(Standings, TheLastDayOfAGradeOneChampionshipCountsDouble) {
    World world({}, exampleTime);
    Player& player = settledPlayer(world, "Robin");
    // Five meetings before the last is the first of the final day, at six meetings a day. The
    // search then goes on to a race of grade 8.
    RaceKey sunday{meetingsOf(world, competition::g1).last - 5, 1};
    while (conditions(sunday).grade != 8) sunday = sunday + 1;
    // Twelve meetings earlier is two days, and the race number stays the same.
    const RaceKey friday{sunday.meeting - 12, sunday.number};
    for (const RaceKey race : {friday, sunday}) noteRace(world, player, player.stable[0], race, 1);
    const auto winsIn = [&](int number) {
        const Ranking rows = current(world, number);
        // If the player is missing, the rank of 0 wraps to a huge index and at() throws.
        return rows.at(std::size_t(rankOf(rows, player.id) - 1)).tally.g1;
    };
    // Friday's win counts once and Sunday's twice, which makes 3. The season counts both once.
    EXPECT_EQ(winsIn(competition::g1), 3);
    EXPECT_EQ(winsIn(competition::season), 2);
}

TEST(Standings, LastSeasonsBestHorseWearsItsCrownOnTheCard) {
    World world({}, exampleTime);
    Player& player = settledPlayer(world, "Robin");
    const RaceKey next = currentRace(world) + 2;
    // Sixty wins in the meeting just before the card's make this horse the best of last season.
    for (int race = 1; race <= 60; ++race) noteRace(world, player, player.stable[1], {next.meeting - 1, race}, 1);
    player.stable[1].entryMeeting = next.meeting;
    player.stable[1].entryRace = next.number;
    world.setClock(startOf(next) - 60s);
    Example example{world, player};
    example.set("meeting", next.meeting);
    example.set("race", next.number);
    example.set("budget", 100'000);
    const PubF::Fields card = ask(*rowOf("R02C"), example);
    // Each runner takes 78 fields behind a header of 27. The first crown is thus field 93 and the
    // twelfth is 27 + 11 * 78 + 66 = 951.
    constexpr int header = 27, runner = 78, crown = 66;
    std::string crowns;
    for (int number = 0; number < 12; ++number) crowns += card.at(std::size_t(header + number * runner + crown));
    EXPECT_EQ(crowns, "000000000001");
}

TEST(Standings, AWinnerMovesUp) {
    World world({}, exampleTime);
    Player& player = settledPlayer(world, "Robin");
    // This race gives the player a rank to improve on. With a rank of 0 the comparison below could
    // not succeed.
    noteZuvaRace(world.now(), player, competition::zuva, 4, 4);
    const int before = rankOf(current(world, competition::zuva), player.id);
    for (int wins = 0; wins < 4; ++wins) noteZuvaRace(world.now(), player, competition::zuva, 1, 20);
    EXPECT_LT(rankOf(current(world, competition::zuva), player.id), before);
}

TEST(Standings, TheLastMinutesOfAMeetingBelongToIt) {
    World world({}, "2026/05/03 23:58:00");
    Player& player = settledPlayer(world, "Robin");
    noteZuvaRace(world.now(), player, competition::zuva, 1, 20);
    EXPECT_NE(rankOf(current(world, competition::zuva), player.id), 0);
    EXPECT_TRUE(std::ranges::any_of(current(world, competition::season), &Ranked::pointsNow));
}

TEST(Standings, TheLeaderAtTheEndIsTheLatestWinner) {
    World world({}, "2026/05/03 23:59:59");
    // Only the pointer is taken from the temporary ranking. It names the same owner after the
    // clock has moved.
    const Owner* leader = current(world, competition::g1).front().owner;
    world.setClock(world.now() + 1h);
    EXPECT_EQ(pastWinners(world, competition::g1).front().owner, leader);
}

TEST(Standings, NoClubWinsMostOfTheTitles) {
    World world({}, "2027/08/15 19:00:00");
    for (const int number : {competition::clubG1, competition::clubSeason}) {
        // Counted afresh for each contest: a club fails the test with its eighth title.
        std::map<std::string, int> titles;
        for (const Ranked& winner : pastWinners(world, number, number == competition::clubSeason))
            EXPECT_LE(++titles[winner.club->name], 7) << winner.club->name;
    }
}

TEST(Standings, TheBestOfACoinStageRunInTheNext) {
    World world({}, exampleTime);
    for (const int stage : {2, 3}) {
        const Ranking before = coinRanking(world, stage - 1, 1), rows = coinRanking(world, stage, 1);
        EXPECT_EQ(std::ssize(rows), coinStageRunners[stage]);
        // The runners of a stage come from the top of the one before, so nobody may have ranked
        // lower there than the number of places.
        for (const Ranked& row : rows) EXPECT_LE(rankOf(before, row.owner->id), coinStageRunners[stage]);
    }
}

}  // namespace
}  // namespace practice
