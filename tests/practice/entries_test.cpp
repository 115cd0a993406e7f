// Horses in the practice world's races, from the entry to the prize.
#include <gtest/gtest.h>

#include "families/ranch.h"
#include "families/standings.h"
#include "practice/examples.h"
#include "races.h"
#include "world/horse_rules.h"
#include "world/jockeys.h"

namespace {

using namespace practice;
using namespace std::chrono_literals;
using PubF::ArrayInt;

// Sends a player's horse into chosen races and checks what comes home. The tests of prizes and
// bonuses fix the horse's powers, enter it by R01 or by writing the entry straight into the horse,
// move the clock past the start and fetch the result with R04, whose answer and effects on the
// player they compare. Others leave the clock alone and run many races through Running, to measure
// how often a horse does well.
struct Entries : testing::Test {
    // The empty error field of a granted answer is dropped, so its data starts at index 0. A
    // refusal keeps "E" there, with its number at index 1.
    PubF::Fields about(const char* code, const Horse& horse, RaceKey race) {
        Example example{world, player};
        example.set("horse", horse.id);
        example.set("meeting", race.meeting);
        example.set("race", race.number);
        PubF::Fields fields = ask(*rowOf(code), example);
        if (fields[0].empty()) fields.erase(fields.begin());
        return fields;
    }
    // The horse is replaced as a whole, which also wipes its entry: call send after this, not
    // before. The id is put back because requests name the horse by it.
    static void makeUnbeatable(Horse& horse) {
        Dice dice("champion");
        const std::int64_t id = horse.id;
        horse = horseOfClass(dice, 2400, 8);
        horse.id = id;
        horse.maxSpeed += 120;
        horse.minSpeed += 120;
    }
    // Goes round R01, so no fee or action points are spent and no rule can refuse the entry.
    // Balances in tests that use it do not contain the fee.
    static void send(Horse& horse, RaceKey race) {
        horse.entryMeeting = race.meeting;
        horse.entryRace = race.number;
    }
    int refusalOf(const Horse& horse, RaceKey race) {
        const PubF::Fields fields = about("R01", horse, race);
        return fields[0] == "E" ? ArrayInt(fields, 1) : 0;
    }
    // Passes over international races and, below class 8, those with a condition of their own. It
    // starts two races after the current one, which takes no more entries.
    RaceKey next(int raceClass, int later = 0) {
        RaceKey race = currentRace(world) + 2 + later;
        while (conditions(race).grade != raceClass || conditions(race).international ||
               (raceClass < 8 && *conditions(race).condition))
            race = race + 1;
        return race;
    }

    World world{{}, exampleTime};
    Player& player = settledPlayer(world, "Rosalind");
    Horse& horse = player.stable[0];
};

TEST_F(Entries, AreRefusedWhereARealServerWould) {
    const RaceKey race = next(7);
    EXPECT_EQ(refusalOf(horse, currentRace(world)), 1);
    EXPECT_EQ(refusalOf(horse, race + 600), 22);
    EXPECT_EQ(refusalOf(horse, {race.meeting, 61}), 22);
    EXPECT_EQ(refusalOf(horse, next(8)), 5);
    EXPECT_EQ(refusalOf(player.stable[2], race), 16);
    // One coin short first, then exactly the fee. In the same way, 98 spent action points leave
    // one too few, and the -1 gives it back. The entry uses up both, hence the 0 below, and the
    // last two refusals need it to stand.
    player.coins = conditions(race).fee - 1;
    EXPECT_EQ(refusalOf(horse, race), 23);
    ++player.coins;
    spendActionPoints(world, player, 98);
    EXPECT_EQ(refusalOf(horse, race), 25);
    spendActionPoints(world, player, -1);
    EXPECT_EQ(refusalOf(horse, race), 0);
    EXPECT_EQ(player.coins + actionPoints(world, player), 0);
    EXPECT_EQ(refusalOf(horse, race + 1), 2);
    EXPECT_EQ(refusalOf(player.stable[1], race), 3);
}

TEST_F(Entries, BringTheirPrizeOnce) {
    const RaceKey race = next(7);
    Dice dice("champion");
    const std::int64_t id = horse.id;
    horse = horseOfClass(dice, bestDistanceFor(conditions(race).distance), 8);
    horse.id = id;
    horse.rating = 90;
    horse.maxSpeed += 30;
    horse.minSpeed += 30;
    // Enter after the horse has been replaced, since the assignment overwrites its entry. The
    // coins are read after that, with the fee already paid.
    ASSERT_EQ(refusalOf(horse, race), 0);
    const std::int64_t coins = player.coins;
    world.setClock(startOf(race) + 30s);
    EXPECT_EQ(about("R04", horse, race), (PubF::Fields{"E", "1"}));

    world.setClock(world.now() + 30 * 24h);
    const PubF::Fields home = about("R04", horse, race);
    ASSERT_EQ(home.size(), 94u);
    // The player's horse is runner 12, counted from 1; in a Start it is runners[11].
    ASSERT_EQ(raceResult(world, race).value().place(12), 1);
    // For example, a fee of 300 and a share of 10 per cent give a prize of 3000, of which 300 go
    // to the jockey and 2700 to the player.
    const int prize = 10 * conditions(race).fee, share = prize * JockeyF::builtInJockey(1).share() / 100;
    EXPECT_EQ(PubF::fieldList(home[37], home[38], home[45], home[1]),
              PubF::fieldList(1, prize, share, coins + prize - share));
    EXPECT_EQ(home[7] + home[10] + home[12] + home[31], "1111");  // races, grade-two wins, firsts, cups
    EXPECT_EQ(home[50], "96");
    EXPECT_EQ(home[78].find('1') + 1, race.number);
    EXPECT_EQ(home[81], PubF::twoDigits(race.number));
    EXPECT_EQ(horse.entryMeeting, 0);

    EXPECT_EQ(about("R04", horse, race), home) << "the answer had been lost";
    EXPECT_EQ(about("R04", player.stable[1], race)[1], "3");
    EXPECT_EQ(player.coins, coins + prize - share);
}

TEST_F(Entries, WinDoublePrizesAndASeriesBonusWithItsLastRace) {
    Dice dice("champion");
    horse = horseOfClass(dice, 2400, 8);
    horse.maxSpeed += 80;
    horse.minSpeed += 80;
    const auto win = [&](int number) {
        const RaceKey race{horse.entryMeeting = 39831, horse.entryRace = number};
        world.setClock(startOf(race) + 5min);
        const PubF::Fields home = about("R04", horse, race);
        EXPECT_EQ(home.at(37), "1");
        return home;
    };
    EXPECT_EQ(win(7)[40], "0");
    // Race 14 completes the series, so the bonus comes here and not with race 7.
    EXPECT_EQ(win(14)[40], "300");
    EXPECT_EQ(player.seriesWon + horse.specialCups1, "44");
    // Other wins here bring 10 times the fee. This race pays 20 times: 10000 instead of 5000 for a
    // fee of 500.
    EXPECT_EQ(ArrayInt(win(50), 38), 20 * conditions({39831, 50}).fee);
}

TEST_F(Entries, EarnABonusOnceForWinningAWholeRaceList) {
    Dice dice("champion");
    horse = horseOfClass(dice, 2400, 8);
    horse.maxSpeed += 80;
    horse.minSpeed += 80;
    const RaceKey last{horse.entryMeeting = 39831, horse.entryRace = 7};
    // raceList counts from 1, the player's lists from 0. The list gets 59 of its 60 races as two
    // digits each, "01", "02" and so on, so that the win in race 7 completes it.
    const auto list = std::size_t(World::raceList(last.meeting) - 1);
    for (int number = 1; number <= 60; ++number)
        if (number != last.number) player.racesWon[list] += PubF::twoDigits(number);
    world.setClock(startOf(last) + 5min);
    const std::int64_t diamonds = player.diamonds;
    for (int asked = 0; asked < 2; ++asked) {
        ASSERT_EQ(about("R04", horse, last).at(37), "1");
        EXPECT_EQ(player.diamonds, diamonds + PubF::gFullWinCoin);
        EXPECT_EQ(player.fullWins[list], 1);
        EXPECT_EQ(player.racesWon[list], "");
    }
}

TEST_F(Entries, RiddenByTheirOwnerPayNoJockey) {
    const RaceKey race = currentRace(world) + 2;
    makeUnbeatable(horse);
    send(horse, race);
    world.setClock(startOf(race));
    // The owner is named as the rider before the finished ride is handed in. The result then owes
    // no jockey, and the whole prize of 10 fees reaches the player.
    awaitRider(world, race, player.id);
    handIn(world, race, Running(raceStart(world, race)).finish());
    world.setClock(startOf(race) + 5min);
    const std::int64_t coins = player.coins;
    const PubF::Fields home = about("R04", horse, race);
    ASSERT_EQ(home.at(37), "1");
    EXPECT_EQ(home[45], "0");
    EXPECT_EQ(player.coins, coins + 10 * conditions(race).fee);
}

TEST_F(Entries, InARaceOutsideASeriesDoNotCountAsTheDerby) {
    RaceKey race = currentRace(world) + 2;
    // The A4 condition alone must not count, so this finds a race that has it but belongs to no
    // series.
    while (std::string_view(conditions(race).condition).find("A4") == std::string_view::npos ||
           conditions(race).series != 0)
        race = race + 1;
    send(horse, race);
    world.setClock(startOf(race) + 5min);
    ASSERT_EQ(about("R04", horse, race).size(), 94u);
    EXPECT_EQ(horse.ranDerby, 0);
}

TEST_F(Entries, GetTheSameResultAgainAfterAStablematesReturn) {
    const RaceKey first = next(7), second = first + 1;
    Horse& stablemate = player.stable[1];
    ASSERT_EQ(refusalOf(horse, first), 0);
    stablemate.entryMeeting = second.meeting;
    stablemate.entryRace = second.number;
    world.setClock(startOf(second) + 5min);
    const PubF::Fields lost = about("R04", horse, first);
    ASSERT_EQ(about("R04", stablemate, second).size(), 94u);
    const std::int64_t coins = player.coins;
    const PubF::Fields again = about("R04", horse, first);
    ASSERT_EQ(again.size(), 94u);
    // Fields before 37 may differ, since the stablemate's return has changed the player in
    // between. The rank in field 36 has to be the current one, not the one first sent.
    EXPECT_EQ(PubF::Fields(again.begin() + 37, again.end()), PubF::Fields(lost.begin() + 37, lost.end()));
    EXPECT_EQ(player.coins, coins);
    EXPECT_EQ(ArrayInt(again, 36), rankOf(careerRanking(world), player.id));
}

TEST_F(Entries, BringANewHorseWithTheFifthWinOfADay) {
    Dice dice("champion");
    horse = horseOfClass(dice, 2400, 8);
    horse.maxSpeed += 120;
    horse.minSpeed += 120;
    const auto winsAfter = [&](RaceKey race) {
        horse.entryMeeting = race.meeting;
        horse.entryRace = race.number;
        world.setClock(startOf(race) + 5min);
        return ArrayInt(about("R04", horse, race), 35);
    };
    const std::vector<RanchHorse>& arrivals = player.kept<Ranch>().arrivals;
    const std::size_t before = arrivals.size();
    for (int win = 1; win <= 6; ++win) {
        // The count stops at 5, so the sixth win shows 5 again. The comparison below adds 0 or 1:
        // one horse arrives with win five and no other with win six.
        EXPECT_EQ(winsAfter({39831, win}), std::min(win, 5));
        EXPECT_EQ(arrivals.size(), before + (win >= 5));
    }
    EXPECT_EQ(winsAfter({39837, 1}), 1);
}

TEST_F(Entries, BringThatNewHorseWhicheverResultIsFetchedFirst) {
    Horse& stablemate = player.stable[1];
    for (Horse* runner : {&horse, &stablemate}) makeUnbeatable(*runner);
    for (int win = 1; win <= 3; ++win) {
        send(horse, {39831, win});
        world.setClock(startOf({39831, win}) + 5min);
        ASSERT_EQ(about("R04", horse, {39831, win}).at(35), PubF::CStr(win));
    }
    send(horse, {39831, 5});
    send(stablemate, {39831, 4});
    catchUp(world);
    world.setClock(startOf({39831, 5}) + 5min);
    const std::vector<RanchHorse>& arrivals = player.kept<Ranch>().arrivals;
    const std::size_t before = arrivals.size();
    // Race 4 has been won too, but not fetched yet. It must count already, and fetching it
    // afterwards must not bring a second horse.
    EXPECT_EQ(about("R04", horse, {39831, 5}).at(35), "5");
    EXPECT_EQ(arrivals.size(), before + 1);
    EXPECT_EQ(about("R04", stablemate, {39831, 4}).at(35), "5");
    EXPECT_EQ(arrivals.size(), before + 1);
}

TEST_F(Entries, CountForTheDayOnWhichTheyWereRun) {
    const std::vector<RanchHorse>& arrivals = player.kept<Ranch>().arrivals;
    Horse& stablemate = player.stable[1];
    for (Horse* runner : {&horse, &stablemate}) makeUnbeatable(*runner);
    for (int win = 1; win <= 5; ++win) {
        const RaceKey race{39831, win};
        send(horse, race);
        if (win == 5) break;
        world.setClock(startOf(race) + 5min);
        ASSERT_EQ(about("R04", horse, race).at(37), "1");
    }
    send(stablemate, {39837, 1});
    catchUp(world);
    world.setClock(startOf({39837, 1}) + 5min);
    const std::size_t before = arrivals.size();
    EXPECT_EQ(about("R04", stablemate, {39837, 1}).at(35), "1");
    EXPECT_EQ(arrivals.size(), before) << "the fifth win is still a secret";
    // Fetched a day late, the win still brings the horse due for its own day, while field 35 shows
    // the new day's count of 1.
    EXPECT_EQ(about("R04", horse, {39831, 5}).at(35), "1");
    EXPECT_EQ(arrivals.size(), before + 1);
}

TEST_F(Entries, FillAMaresBreedingBarAndUnlockTackByWinning) {
    Dice dice("champion");
    horse = horseOfClass(dice, 2400, 8);
    horse.maxSpeed += 120;
    horse.minSpeed += 120;
    horse.mayBreed = 1;
    horse.breeding = 30;
    for (int win = 1; win <= 10; ++win) {
        const RaceKey race{horse.entryMeeting = 39831, horse.entryRace = win};
        world.setClock(startOf(race) + 5min);
        const PubF::Fields home = about("R04", horse, race);
        ASSERT_EQ(home.at(37), "1");
        // Each win adds 8 to the initial 30: 38 after the first, 94 after the eighth, then the cap
        // of 100. The four tack fields add up to 13 after the first win and stop at 20 after the
        // eighth.
        EXPECT_EQ(ArrayInt(home, 55), std::min(30 + 8 * win, 100));
        EXPECT_EQ(ArrayInt(home, 62) + ArrayInt(home, 63) + ArrayInt(home, 64) + ArrayInt(home, 65),
                  std::min(12 + win, 20));
    }
}

TEST_F(Entries, GainFromEveryLevelOfEveryItem) {
    for (const auto item : {&Horse::saddle, &Horse::rein, &Horse::blinkers, &Horse::horseshoe}) {
        Start start = raceStart(world, next(7));
        float below = 0;
        for (int level = 1; level <= 5; ++level) {
            start.runners[0].horse = horse;
            start.runners[0].horse.*item = level;
            const RaceState race = Running(start).state;
            // Runner 0 of the start has index 1 in the state's arrays. The three powers are
            // summed, so a level may raise any of them, but the sum must exceed that of the level
            // below.
            const float worth = race.gRacHORTurnRound[1] + race.gRacRunTopPower[1] + race.gRacHORMaxSpeed[1];
            EXPECT_GT(worth, std::exchange(below, worth)) << level;
        }
    }
}

TEST_F(Entries, WithSixStarsWinGradeOneRacesMoreOftenThanWithFive) {
    const auto wins = [&](int stars) {
        int won = 0;
        // Both calls begin at the same current race, so five and six stars are tried in the same
        // 100 grade-one races.
        RaceKey race = currentRace(world);
        for (int tried = 0; tried < 100; ++tried) {
            while (conditions(race = race + 1).grade != 8) continue;
            Start start = raceStart(world, race);
            Horse& trained = start.runners[11].horse =
                RanchHorse{.id = tried, .name = {}, .grade = stars, .distance = bestDistanceFor(start.distance)}
                    .horse();
            trained.maxSpeed = trained.baseMaxSpeed;
            trained.minSpeed = trained.baseMinSpeed;
            trained.topSpeed = "30" + PubF::CStr(PubF::getMaxTopSpeed(trained.style[0] - '0'));
            trained.saddle = trained.rein = trained.blinkers = trained.horseshoe = 5;
            won += Running(start).finish().place(12) == 1;
        }
        return won;
    };
    const int ofFive = wins(5);
    // A floor for the comparison below: with no win for five stars, a single win for six would
    // pass. With 3 wins, six stars need at least 5.
    EXPECT_GE(ofFive, 3);
    EXPECT_GT(wins(6), ofFive * 3 / 2);
}

// The game recommends races by the rating.
TEST_F(Entries, RateAHorseByTheCompanyThatItBeats) {
    // Each round moves the clock past its race, so next finds a later one. The rating carries over
    // from one call to the next unless the test sets it.
    const auto ratingAfter = [&](int races, int raceClass) {
        for (; races > 0; --races) {
            const RaceKey race = next(raceClass);
            send(horse, race);
            world.setClock(startOf(race) + 5min);
            about("R04", horse, race);
        }
        return horse.rating;
    };
    makeUnbeatable(horse);
    horse.rating = 56;
    EXPECT_LT(ratingAfter(12, 6), 94) << "from there on it carries top weight in grade three";
    EXPECT_GE(ratingAfter(6, 7), 105);
    EXPECT_GE(ratingAfter(1, 8), 115);

    horse.maxSpeed = horse.minSpeed = 600;
    horse.rating = 130;  // older worlds have such horses
    EXPECT_LT(ratingAfter(5, 8), 105);
    // Four grade-one wins hold the rating up: the same slow horse fell below 105 without them in
    // the check before.
    horse.winsG1 = 4;
    horse.rating = 130;
    EXPECT_EQ(ratingAfter(6, 8), 105) << "it would carry top weight in grade two";
}

// The first lesson is one gallop, and after it a new player sends his horses to the next race that the game recommends.
TEST_F(Entries, OfANewPlayersHorsesHaveAFairChanceAfterOneGallop) {
    int races = 0, places = 0, amongTheLast = 0;
    for (const char* name : {"Aurelia", "Benedikt", "Caroline", "Dominic", "Eleanora", "Florian"}) {
        ask(*rowOf("U01F"), {world, player, {{"user", "0"}, {"name", name}, {"device_id", name}, {"invite_code", ""}}});
        Player& fresh = *world.playerNamed(name);
        ASSERT_EQ(fresh.kept<Ranch>().arrivals.size(), 3u);
        for (const RanchHorse& one : fresh.kept<Ranch>().arrivals) {
            Horse& young = fresh.stable.emplace_back(one.horse());
            EXPECT_GT(young.condition(), 2);
            ask(*rowOf("H02C"), {world, fresh, {{"horse", PubF::CStr(young.id)}, {"training", "7"}}});
            EXPECT_LE(young.condition(), 2);
            RaceKey race = currentRace(world);
            for (int starts = 0; starts < 5; ++starts) {
                do race = race + 1;
                while (*conditions(race).condition || bestDistanceFor(conditions(race).distance) != young.distance);
                Start start = raceStart(world, race);
                // The horse takes runner 12's place in this Start alone. The clock stays where it
                // is, so all five starts follow the same single gallop.
                start.runners[11].horse = young;
                const int place = Running(start).finish().place(12);
                ++races;
                places += place;
                amongTheLast += place >= 10;
            }
        }
    }
    // Six players with three horses and five starts each make 90 races. The places must add up to
    // less than 675, an average below 7.5, and fewer than 36 may be tenth or worse.
    EXPECT_LT(places, races * 15 / 2);
    EXPECT_LT(amongTheLast, races * 2 / 5);
}

TEST_F(Entries, OfNewHorsesHaveAChanceInTheLowestClass) {
    int races = 0, placed = 0;
    horse.maxSpeed = horse.baseMaxSpeed;
    horse.minSpeed = horse.baseMinSpeed;
    horse.topSpeed = "303500";
    for (RaceKey race = currentRace(world) + 2; races < 40; race = race + 1) {
        if (conditions(race).grade != 6 || bestDistanceFor(conditions(race).distance) != horse.distance) continue;
        // The entry is what makes raceStart put this horse in as runner 12.
        horse.entryMeeting = race.meeting;
        horse.entryRace = race.number;
        ++races;
        placed += Running(raceStart(world, race)).finish().place(12) <= 3;
    }
    // Of 40 races, 9 to 25 must end among the first three, so the horse is neither hopeless nor
    // sure of a place.
    EXPECT_GT(placed, races / 5);
    EXPECT_LT(placed, races * 2 / 3);
}

}  // namespace
