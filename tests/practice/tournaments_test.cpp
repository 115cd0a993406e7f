// The horse-king contest and the coin championship, from the entry to the ranking.
#include "families/tournaments.h"

#include <gtest/gtest.h>

#include <numeric>

#include "families/club_affairs.h"
#include "families/ranch.h"
#include "families/standings.h"
#include "practice/examples.h"
#include "races.h"

namespace {

using namespace practice;
using PubF::Fields;

struct Tournaments : testing::Test {
    // The horse is given by its position in the stable and sent by its id. The other fields come
    // from the example.
    Fields about(const char* code, std::size_t horse = 0) {
        Example example{world, player};
        example.set("horse", player.stable[horse].id);
        return ask(*rowOf(code), example);
    }
    // Runs the login step of the tournaments family alone, on a session that already has twelve
    // hours in field 137. The family may change that field, and the tests read it from the fields
    // returned.
    Fields logIn() {
        Session session{Fields(400)};
        session.set(137, 12 * 3600);  // seconds until the game logs in again
        for (const Family* family : families())
            if (family->name == "tournaments") family->atLogin(world, player, session);
        return session.fields;
    }
    // The place in the current week, or 0 when no horse of the player is entered.
    int kingRank() {
        return rankOf(ranking(world, competition::horseKing, meetingsOf(world, competition::horseKing)), player.id);
    }

    // The world must stand before the player, who is created in it, because members are built in
    // this order.
    World world{{}, exampleTime};
    Player& player = settledPlayer(world, "Rosalind");
};

TEST_F(Tournaments, AKingHorseCountsTwentyRacesOfOneWeek) {
    player.diamonds = 4;
    // With 4 diamonds the first horse gets in. The same horse again is refused for reason 1, and a
    // second horse for reason 2.
    EXPECT_EQ(about("R07"), (Fields{"", "4"}));
    EXPECT_EQ(about("R07"), (Fields{"E", "1", "R"}));
    EXPECT_EQ(about("R07", 1), (Fields{"E", "2", "4"}));
    for (int race = 1; race <= 21; ++race)
        for (Horse& horse : player.stable) countKingRace(player, horse, {currentRace(world).meeting, race}, 1, 9000);
    // An entry is one character and then eight for each race counted. The 21st race adds nothing,
    // so the length stays at 161, and the horse that never entered stays empty.
    EXPECT_EQ(player.stable[0].kingEntry.size(), 1 + 20 * 8u);
    EXPECT_EQ(player.stable[1].kingEntry, "");
    EXPECT_EQ(kingRank(), 1);
    about("R08");
    EXPECT_EQ(kingRank(), 0);

    about("R07");
    // A week later the login clears the entry, though nobody withdrew the horse.
    world.setClock(world.now() + std::chrono::weeks(1));
    logIn();
    EXPECT_EQ(player.stable[0].kingEntry, "");
}

TEST_F(Tournaments, ASundayRaceCountsForItsWeekEvenIfFetchedOnMonday) {
    // Twenty minutes before the week ends, the horse enters the contest and then race 60, the last
    // of the meeting.
    world.setClock(PubF::StrToDate("2026/05/03 23:40:00"));
    about("R07");
    Horse& horse = player.stable[0];
    horse.entryMeeting = currentRace(world).meeting;
    horse.entryRace = 60;
    catchUp(world);
    // The week has changed before the result is fetched, which is the case under test.
    world.setClock(PubF::StrToDate("2026/05/04 08:00:00"));
    ASSERT_EQ(ask(*rowOf("U01F"), {world, player})[0], "");
    Example fetched{world, player};
    fetched.set("meeting", horse.entryMeeting);
    fetched.set("race", horse.entryRace);
    // An answer of 95 fields is the full result. A refusal would be much shorter.
    ASSERT_EQ(ask(*rowOf("R04"), fetched).size(), 95u);
    const auto rankIn = [&](int weeksAgo) {
        return rankOf(ranking(world, competition::horseKing, meetingsOf(world, competition::horseKing, weeksAgo)),
                      player.id);
    };
    // The race counts for the week it was run in and leaves the new week empty, and the entry has
    // ended as well.
    EXPECT_NE(rankIn(1), 0);
    EXPECT_EQ(rankIn(0), 0);
    EXPECT_EQ(horse.kingEntry, "");
}

TEST_F(Tournaments, CoinHorsesComeWithTheEntryAndRetireWhenTheirOwnerIsOut) {
    // Without a first place the entry is refused for reason 3. A single one is enough.
    player.firsts = 0;
    EXPECT_EQ(about("K02"), (Fields{"E", "3"}));
    player.firsts = 1;
    EXPECT_EQ(about("K02")[0], "");
    EXPECT_EQ(about("K02")[1], "2");
    logIn();
    // A reference, so the checks below see what later logins do to the list.
    const std::vector<RanchHorse>& arrivals = player.kept<Ranch>().arrivals;
    ASSERT_EQ(arrivals.size(), 8u);
    EXPECT_EQ(arrivals[0].horse().coinChampionship, coinMeeting(world, 1));

    // Ten seconds into race 60 the stage is not decided, so this login must not retire a horse.
    world.setClock(startOf({coinMeeting(world, 1), 60}) + std::chrono::seconds(10));
    logIn();
    EXPECT_EQ(arrivals.size(), 8u) << "the last race is under way";
    // In the next meeting the stage is decided. These horses never ran, so their owner is out and
    // they leave.
    world.setClock(startOf({coinMeeting(world, 1) + 1, 5}));
    EXPECT_EQ(logIn()[120], "0");  // the count of new horses
    EXPECT_TRUE(arrivals.empty());
    EXPECT_EQ(ask(*rowOf("K02"), {world, settledPlayer(world, "Latecomer")}), (Fields{"E", "1"}));
}

TEST_F(Tournaments, CoinPrizesGrowWithTheNumberOfPlayersWhoEnter) {
    // Field 1 of the answer is the number of rows, and each row takes 13 fields. The total thus
    // stands in field 3 without rows and in field 29 with two.
    const auto total = [&](int stage) {  // coins, as the ranking of a stage tells them
        const Fields answer = ask(*rowOf("D26"), {world, player, {{"stage", PubF::CStr(stage)}}});
        return PubF::ArrayInt(answer, 3 + 13 * PubF::ArrayInt(answer, 1));
    };
    const int before = total(1);
    player.firsts = 1;
    ASSERT_EQ(about("K02")[0], "");
    // Each player who enters adds 250 coins, so two make 500.
    EXPECT_EQ(coinPool(world).coins, before + 250);
    Player& other = settledPlayer(world, "Latecomer");
    other.firsts = 1;
    ASSERT_EQ(ask(*rowOf("K02"), {world, other})[0], "");
    world.setClock(startOf({coinMeeting(world, 3), 5}));
    EXPECT_EQ(total(3), before + 500);
    world.setClock(world.now() + std::chrono::days(2));
    // This entry is for the next championship and must not change what the finals just run are
    // shown to have paid.
    about("K02");
    EXPECT_EQ(total(3), before + 500) << "the last finals still show what they paid";
}

// The club's leader may hold the club cup in a season for which a member has paid to enter the coin championship.
TEST_F(Tournaments, ACoinHorseRunsForItsStageNotForTheClubCup) {
    const std::int64_t meeting = coinMeeting(world, 1);
    foundClub(world, "Early Birds", player.id);
    std::vector<Cup>& cups = clubOf(world, player.id)->kept<Affairs>().cups;
    cups.push_back({meeting, {}});
    // Only the first horse belongs to the championship, though all of them run in the meeting of
    // the cup.
    player.stable[0].coinChampionship = meeting;
    for (Horse& horse : player.stable) horse.entryMeeting = meeting;
    // The position in the stable sets the race: 2, 3 and 4. By the start of race 7 all three have
    // been run.
    for (Horse& horse : player.stable) horse.entryRace = 2 + int(&horse - &player.stable[0]);
    world.setClock(startOf({meeting, 7}));
    catchUp(world);
    const Ranking rows = coinRanking(world, 1);
    const int rank = rankOf(rows, player.id);
    ASSERT_NE(rank, 0);
    EXPECT_EQ(rows[std::size_t(rank - 1)].tally.races, 1);
    ASSERT_EQ(cups.back().scores.size(), 1u);
    const Counts& counts = cups.back().scores[0].counts;
    // The counts from index 4 on add up to the races that went to the cup. Of three horses one ran
    // for its stage, which leaves two.
    EXPECT_EQ(std::accumulate(counts.begin() + 4, counts.end(), 0), 2) << "the other two horses";
}

TEST_F(Tournaments, CoinHorsesGoOnFromStageToStageAndRetireAfterTheFinals) {
    player.firsts = 1;
    about("K02");
    const std::vector<RanchHorse>& arrivals = player.kept<Ranch>().arrivals;
    for (int stage = 1; stage <= 3; ++stage) {
        const std::int64_t meeting = coinMeeting(world, stage);
        ASSERT_EQ(arrivals.size(), 8u);
        EXPECT_EQ(arrivals[0].coinChampionship, meeting);
        // Winning all sixty races puts the player high enough to reach the next stage.
        for (int race = 1; race <= 60; ++race) noteRace(world, player, arrivals[0].horse(), {meeting, race}, 1);
        world.setClock(startOf({meeting, 30}));
        // Field 137 tells in how many seconds the game logs in again. From race 30 that must lead
        // just past the end of the stage, so the clock is moved by exactly this time.
        world.setClock(world.now() + std::chrono::seconds(PubF::ArrayInt(logIn(), 137)));
        EXPECT_EQ(currentRace(world).meeting, meeting + 1) << "the game comes back when the stage is over";
        EXPECT_LE(currentRace(world).number, 2);
        // This login moves the horses on to the next stage, and after the third it takes them
        // away.
        logIn();
    }
    EXPECT_TRUE(arrivals.empty());
}

}  // namespace
