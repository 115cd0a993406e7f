// The tote (the betting pools) of the practice world, with requests like those of the game.
#include "families/bets.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "families/standings.h"
#include "frame/session.h"
#include "practice/examples.h"
#include "text/catalogue.h"
#include "vip.h"

namespace practice {
namespace {

using namespace std::chrono_literals;
using PubF::ArrayInt;
using PubF::ArrayNum;
using PubF::Fields;

// Every test starts six seconds before a race that has a Tierce pool, with a punter who owns
// exactly 20,000 coins, so the tests can state balances as plain sums. Requests go through askFor,
// which aims them at whatever race holds at that moment; a test turns to another race by changing
// race and, where needed, the clock.
struct Tote : testing::Test {
    World world{{}, exampleTime};
    Player& player = settledPlayer(world, "Punter");
    RaceKey race = currentRace(world) + 1;

    Tote() {
        while (!hasTierce(race)) race = race + 1;
        world.setClock(startOf(race) - 6s);
        player.coins = 20'000;
    }
    // The five pools are filled in as empty strings where the caller gave none, because
    // try_emplace leaves existing entries alone. Meeting and race are set last and thus override
    // anything passed under those names.
    Fields askFor(std::string_view code, std::map<std::string, std::string, std::less<>> fields = {}) {
        for (const char* pool : {"win", "place", "quinella", "quinella_place", "tierce"}) fields.try_emplace(pool);
        Example example{world, player, std::move(fields)};
        example.set("meeting", race.meeting);
        example.set("race", race.number);
        return ask(*rowOf(code), example);
    }
    // The sum covers the whole meeting of race, not race alone, so wins in two races of one
    // meeting add up. A player without a rank counts as 0.
    std::int64_t ranked() {  // what the player's bets of this meeting have won
        const Ranking rows = ranking(world, competition::winnings, {race.meeting, race.meeting});
        const int rank = rankOf(rows, player.id);
        return rank == 0 ? 0 : rows[std::size_t(rank - 1)].tally.coins;
    }
    // A bet string has one cell for each selection: two digits for a stake, or a single N for
    // none. Here each selection gets 30 coins, so onEach(2) is "3030".
    static std::string onEach(int selections) {
        std::string cells;
        while (selections-- > 0) cells += "30";
        return cells;
    }
};

TEST_F(Tote, OddsMoveWithTheStakes) {
    const Fields before = askFor("E03");
    // After the status field come four blocks, each with two leading fields and then its odds: 12
    // runners for Win, 12 for Place, and 66 pairs (12 * 11 / 2) for each of the two pair pools. So
    // the Win odds of runner n are in field 2 + n and the Place odds in field 16 + n.
    ASSERT_EQ(before.size(), 1u + 14 + 14 + 68 + 68);
    // The runner with the highest Win odds is chosen. The range covers fields 3 to 14, so field 3
    // gives runner 1.
    const auto outsider = std::ranges::max_element(before.begin() + 3, before.begin() + 15, {}, PubF::Val);
    const auto runner = outsider - before.begin() - 2;
    // The cells before the chosen runner are filled with N. For runner 3 the string is "NN30".
    askFor("E01B", {{"win", std::string(std::size_t(runner - 1), 'N') + "30"}});

    // Fields 2 and 16 of the first answer are sent back, so that the server can tell which pools
    // have changed since. The Win pool has, and its odds come anew; the untouched Place pool
    // answers N.
    const Fields after = askFor("E03", {{"win", before[2]}, {"place", before[16]}});
    EXPECT_LT(ArrayNum(after, runner + 2), PubF::Val(*outsider));
    EXPECT_EQ(after[15], "N") << "nothing has changed in the Place pool";
}

// A player bets on all runners of one running style, on each of them so much that its win would pay one coin.
TEST_F(Tote, BackingOneRunningStyleLosesInTheLongRun) {
    constexpr int races = 40, days = 12;
    // Index 0 stays unused, since the styles checked below are 1 to 4.
    std::array<double, 5> staked{}, won{}, stakedOnPlace{}, placed{};
    for (int run = 0; run < races; ++run, race = race + 1) {
        world.setClock(startOf(race) - 1s);
        const Fields odds = askFor("E03");
        Start start = raceStart(world, race);
        Dice dice("other days", run);
        for (int day = 0; day < days; ++day) {
            // Only the seed changes from day to day. The runners, and with them the odds read
            // above, stay the same, so the 12 results are fair samples for one set of odds.
            start.seed = dice.seedText();
            const Result result = Running(start).finish();
            for (const Runner& runner : start.runners) {
                const auto style = std::size_t(runner.horse.styleNumber());
                const int place = result.place(runner.number);
                // A stake of 1 / odds returns one coin on success: at odds of 4.0 it is 0.25.
                // Counting successes therefore gives the winnings directly. The checked at() comes
                // first and guards the unchecked indexing by the same style below.
                staked.at(style) += 1 / ArrayNum(odds, 2 + runner.number);
                stakedOnPlace[style] += 1 / ArrayNum(odds, 16 + runner.number);
                won[style] += place == 1;
                placed[style] += place <= 3;
            }
        }
    }
    for (std::size_t style = 1; style <= 4; ++style) {
        EXPECT_LT(won[style], staked[style]) << style;
        EXPECT_LT(placed[style], stakedOnPlace[style]) << style;
    }
}

// An owner who rides his horse himself knows before the race whether it will do its best. Betting with this knowledge
// must not pay. Bets are paid at the odds that were shown.
TEST_F(Tote, AnOwnerGainsNothingByBettingOnHisOwnRide) {
    // The player's horse runs as number 12, the last of the field, which is why it is reached
    // through runners.back() below.
    constexpr int own = 12, races = 8, days = 8;
    for (const bool holdsBack : {false, true}) {  // true: he holds a favourite back, and bets on all others
        double staked = 0, won = 0;
        for (int run = 0; run < races; ++run, race = race + 1) {
            // The horse is replaced and entered an hour before the start, and the odds are read
            // one second before it, so they already take this entry into account.
            world.setClock(startOf(race) - 1h);
            Horse& horse = player.stable[0];
            Dice dice("entrant", run);
            horse = horseOfClass(dice, bestDistanceFor(conditions(race).distance), conditions(race).grade);
            horse.minSpeed += holdsBack ? 10 : 0;
            horse.maxSpeed += holdsBack ? 10 : 0;
            horse.entryMeeting = race.meeting;
            horse.entryRace = race.number;
            horse.entryJockey = 1;
            world.setClock(startOf(race) - 1s);
            const Fields odds = askFor("E03");
            // The comparison picks runner 12 alone when he rides to win, and runners 1 to 11 when
            // he holds back.
            for (int number = 1; number <= 12; ++number)
                if ((number == own) != holdsBack) staked += 1 / ArrayNum(odds, 2 + number);

            Start ridden = raceStart(world, race);
            // The speeds change only in this copy of the start, after the odds were read. That is
            // the owner's secret knowledge: the odds cannot reflect it.
            ridden.runners.back().horse.minSpeed += holdsBack ? -200 : 6;
            ridden.runners.back().horse.maxSpeed += holdsBack ? -200 : 6;
            Result result;
            // The stake is counted once for each race, so each of the 8 days adds only an eighth
            // of a coin. The first day runs with the race's own seed, the others with new ones.
            for (int day = 0; day < days; ++day, ridden.seed = dice.seedText()) {
                result = Running(ridden).finish();
                won += double((result.order[1] == own) != holdsBack) / days;
            }
            // The result of the last day is handed in as the player's ride before the clock passes
            // the race. The dividend must then be the odds shown earlier for the winner of that
            // ride.
            awaitRider(world, race, player.id);
            handIn(world, race, result);
            world.setClock(startOf(race) + 5min);
            EXPECT_EQ(ArrayNum(askFor("R10"), 1), ArrayNum(odds, 2 + result.order[1]));
        }
        EXPECT_GT(won, 0) << holdsBack;
        // In so few races, luck alone may win him a little more than he stakes. A real advantage would win twice as
        // much.
        EXPECT_LT(won, 1.5 * staked) << holdsBack;
    }
}

TEST_F(Tote, AChampionHasVeryLowOdds) {
    Horse& horse = player.stable[0];
    horse.minSpeed += 120;
    horse.maxSpeed += 120;
    horse.entryMeeting = race.meeting;
    horse.entryRace = race.number;
    constexpr int number = 12;
    const Fields odds = askFor("E03");
    // Fields 14 and 28 hold the Win and Place odds of runner 12, the entered horse.
    EXPECT_LT(ArrayNum(odds, 2 + number), 1.3);
    EXPECT_LT(ArrayNum(odds, 16 + number), 1.05) << "a place would be an income";
}

TEST_F(Tote, RefusedRequestsCostNothing) {
    // The answer repeats the bets with all 12 cells, so the eleven that were left out come back as
    // N.
    EXPECT_EQ(askFor("E01B", {{"win", "20"}})[2], "20NNNNNNNNNNN");
    const std::int64_t coins = player.coins;
    EXPECT_EQ(askFor("E01B", {{"win", "80"}, {"place", "01"}})[1], "4");
    player.coins = 9;
    // The refusal for too few coins also tells how many the player has, here 9 against a stake of
    // 10.
    EXPECT_EQ(askFor("E01B", {{"place", "10"}}), (Fields{"E", "3", "9"}));
    player.coins = coins;
    EXPECT_EQ(askFor("E02A"), (Fields{"E", "2"}));
    world.setClock(startOf(race) + 1s);
    EXPECT_EQ(askFor("E01B", {{"place", "10"}}), (Fields{"E", "2"}));
    // The balance was restored above, so what is missing is the first bet of 20 coins; the bet
    // sent after the start took nothing.
    EXPECT_EQ(player.coins, 20'000 - 20);
}

TEST_F(Tote, TheMessageAboutTooHighStakesNamesTheRealLimits) {
    PubF::gLang = 2;
    for (const int vip : {1, 2, 6})
        EXPECT_THAT(TxtF::getMsg("Bet_BetOver", "30"), testing::HasSubstr(PubF::CStr(vipTerm(Vip::mostStake, vip))));
}

// One bet on every possible outcome makes the test independent of who wins, since each of the nine
// dividends is then due to the player.
TEST_F(Tote, PaysTheLastOddsOnceEvenDaysLater) {
    const std::map<std::string, std::string, std::less<>> everything{{"win", onEach(12)},
                                                                     {"place", onEach(12)},
                                                                     {"quinella", onEach(66)},
                                                                     {"quinella_place", onEach(66)},
                                                                     {"tierce", std::string(36, '1')},
                                                                     {"transaction", "900"}};
    askFor("E01B", everything);
    // The second request carries the same transaction number and must be recognised as a repeat,
    // or the stakes would be taken twice.
    askFor("E01B", everything);  // its answer was lost
    // There are 12 + 12 + 66 + 66 = 156 cells of 30 coins, which make 4,680. With 13,200 for the
    // Tierce, 2,120 coins are left.
    const std::int64_t left = 20'000 - 30 * 156 - 13'200;
    EXPECT_EQ(player.coins, left);
    const Fields odds = askFor("E03");

    world.setClock(startOf(race) + 5min);
    const Fields dividends = askFor("R10");
    const Result result = *raceResult(world, race);
    EXPECT_EQ(dividends[1], odds[std::size_t(2 + result.order[1])]);
    // Field 1 is the Win dividend, and field 4 the Place dividend of the third horse.
    EXPECT_EQ(dividends[4], odds[std::size_t(16 + result.order[3])]);
    const Fields card = askFor("R02C", {{"budget", "9000"}});
    EXPECT_EQ(card[1 + 23], dividends[9]);
    // The card has a status field, 26 header fields and then 78 for each runner in order of
    // number. Field 7 of a runner is its finishing place, so the second horse must show 2. The
    // index needs all runners on one page, hence the large budget.
    EXPECT_EQ(card[std::size_t(1 + 26 + 78 * (result.order[2] - 1) + 7)], "2");

    world.setClock(startOf(race) + 72h);
    const Fields paid = askFor("E02A");
    ASSERT_EQ(paid.size(), 26u);
    EXPECT_EQ(Fields(paid.begin() + 7, paid.begin() + 15), Fields(dividends.begin() + 1, dividends.begin() + 9));
    std::int64_t won = ArrayInt(dividends, 9);
    // Each payout is reckoned in hundredths and rounded down to whole coins: 30 coins at 2.15 give
    // 215 * 30 / 100 = 64. The Tierce dividend in field 9 is already a sum of coins and is added
    // as it is.
    for (int i = 1; i <= 8; ++i) won += std::lround(100 * ArrayNum(dividends, i)) * 30 / 100;
    EXPECT_EQ(player.coins, left + won);
    // The bets are gone once paid, so asking again is refused and changes no coins.
    EXPECT_EQ(askFor("E02A")[1], "3");
    EXPECT_EQ(player.coins, left + won);
}

TEST_F(Tote, AfterARecoveryTheLoginPaysTheOldDevicesBets) {
    const auto logIn = [&] {
        // The gift is marked as already received today, so that the login changes the coins only
        // by what the bets pay.
        player.lastGift = PubF::DateToStr(world.now()).substr(0, 10);
        return askFor("U01F");
    };
    const auto comeBack = [&] {
        askFor("U02",
               {{"recover_user", PubF::CStr(player.id)}, {"recover_password", player.password}, {"social_id", ""}});
    };
    std::int64_t left = player.coins;
    // The first round recovers the account after the race, the second before it. Both must end
    // with the login paying the bets.
    for (const bool beforeTheRace : {false, true}) {
        askFor("E01B", {{"win", onEach(12)}});
        left -= 360;
        if (beforeTheRace) comeBack();
        world.setClock(startOf(race) + 5min);
        if (!beforeTheRace) {
            logIn();
            EXPECT_EQ(player.coins, left) << "the device will ask";
            comeBack();
        }
        const Fields session = logIn();
        left = player.coins;
        EXPECT_GT(ranked(), 0);
        // Each round stakes 12 * 30 = 360 coins. The ranking sums up the wins of both rounds, so
        // it can be compared with the whole balance since the start.
        EXPECT_EQ(left, 20'000 - (beforeTheRace ? 720 : 360) + ranked());
        EXPECT_EQ(ArrayInt(session, 1 + 21), left);
        EXPECT_EQ(askFor("E02A")[1], "3") << "or the old device is paid as well";
        race = race + 1;
        world.setClock(startOf(race) - 6s);
    }
}

TEST_F(Tote, AWinEntersTheRankingOnceAfterItsRace) {
    askFor("E01B", {{"win", onEach(12)}});
    EXPECT_EQ(ranked(), 0);
    world.setClock(startOf(race) + 5min);
    // The request itself has nothing to do with payment. It makes the world catch up with its
    // clock, after which the win is ranked although the coins have not been paid out yet.
    askFor("E03");
    const std::int64_t won = ranked(), coins = player.coins;
    EXPECT_GT(won, 0);
    askFor("E02A");
    EXPECT_EQ(player.coins, coins + won);
    EXPECT_EQ(ranked(), won);
}

// In saved worlds of older versions, a win enters the ranking only when it is paid out.
TEST_F(Tote, AWinFromAnOldWorldIsRankedOnceWhenPaidOut) {
    // The dividends are kept in hundredths here: 30 coins on the winner, number 1, at 210 give 30
    // * 210 / 100 = 63 coins.
    const Note kept = fromText("kept\n tickets\n  ticket\n   race\n    meeting " + PubF::CStr(race.meeting) +
                               "\n    number " + PubF::CStr(race.number) + "\n   win 30NNNNNNNNNNN\n" +
                               "   first_three 1 2 3 \n   dividends 210 110 110 110 500 300 300 300 0 \n");
    NoteReader notes(kept);
    player.shelf.keep(notes);
    const std::int64_t coins = player.coins;
    // The first request pays and ranks the win, the second is refused. Coins and ranking must be
    // the same after both.
    for (const char* answer : {"", "E"}) {
        EXPECT_EQ(askFor("E02A").at(0), answer);
        EXPECT_EQ(player.coins, coins + 63);
        EXPECT_EQ(ranked(), 63);
    }
}

TEST_F(Tote, AnotherRacesCardCostsOneActionPointForAllItsPages) {
    askFor("R02C");
    world.setClock(startOf(race) + 3s);  // the request was sent before the race began
    askFor("R02C");
    EXPECT_EQ(actionPoints(world, player), maxActionPoints);
    race = race + -1;
    int records = 0, pages = 0;
    // An empty cursor asks for the first page, and "0" means that no page follows. The limit of 13
    // pages ends the loop even if the cursor never becomes "0".
    for (std::string cursor; cursor != "0" && pages < 13; ++pages) {
        const Fields page = askFor("R02C", {{"budget", "1500"}, {"cursor", cursor}});
        // Field 26 tells how many runner records the page holds, so a page's length can be checked
        // from its own header.
        ASSERT_EQ(std::ssize(page), 1 + 26 + 78 * ArrayInt(page, 26));
        records += ArrayInt(page, 26);
        cursor = page[11];
    }
    EXPECT_EQ(records, 12);
    EXPECT_GT(pages, 1);
    EXPECT_EQ(actionPoints(world, player), maxActionPoints - 1);
    // This is the fourth race after the one the test began with, too far ahead for its card to be
    // shown.
    race = race + 5;
    EXPECT_EQ(askFor("R02C"), (Fields{"E", "2"}));
}

TEST_F(Tote, AReplayAndItsDividendsStayTheSameForTwoDays) {
    for (const bool hasRunner : {true, false}) {
        // The race is chosen anew in each round, because the first one moves the clock on by two
        // days.
        race = currentRace(world) + 2;
        Horse& horse = player.stable[0];
        horse.entryMeeting = hasRunner ? race.meeting : 0;
        horse.entryRace = hasRunner ? race.number : 0;
        world.setClock(startOf(race) - 1s);
        askFor("E01B", {{"win", onEach(12)}});
        const auto told = [&] { return std::pair(askFor("R09"), askFor("R10")); };
        world.setClock(startOf(race) + 5min);
        const auto atOnce = told();
        EXPECT_EQ(atOnce.first[0], "");
        EXPECT_EQ(atOnce.second.size(), 10u);
        EXPECT_EQ(playersRunner(world, race, player.id) != nullptr, hasRunner);

        // The stored replay must not depend on the horse's present entry, which is cleared here
        // before the same questions are asked again.
        horse.entryMeeting = horse.entryRace = 0;  // it has come home
        world.setClock(startOf(race) + 48h - 1s);
        EXPECT_EQ(told(), atOnce);
        EXPECT_EQ(askFor("R02C").at(0), "");
        // The limit is tested from both sides: one second before 48 hours the card is still given,
        // one second after it is refused.
        world.setClock(startOf(race) + 48h + 1s);
        EXPECT_EQ(askFor("R02C"), (Fields{"E", "4"}));
    }
}

}  // namespace
}  // namespace practice
