// What all families of requests share in the practice world: the rivals, the calendar and the results of races.
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <map>
#include <set>

#include "clubs.h"
#include "families/ranch.h"
#include "families/standings.h"
#include "platform/files.h"
#include "practice/examples.h"
#include "races.h"
#include "rivals.h"

namespace {

using namespace practice;
using namespace std::chrono_literals;

// The world keeps this state and stores it through keep, so the list can be read again from a
// second World opened on the same folder.
struct Heard {
    static constexpr const char* name = "heard";
    std::vector<int> races;

    template <class Notes>
    void keep(Notes& notes) {
        notes("race", races);
    }
};

// Its rows are empty, so it answers no request. It only notes the number of each race that the
// raceRun hook reports to it.
const Enrolled listener({.name = "listener", .rows = {}, .raceRun = [](World& world, const RaceKey& race) {
                             world.kept<Heard>().races.push_back(race.number);
                         }});

// Writes the entry straight into the horse, with no request and none of its checks or fees. A
// default RaceKey takes the entry back, as the restart test does at its end.
void enter(Horse& horse, RaceKey race) {
    horse.entryMeeting = race.meeting;
    horse.entryRace = race.number;
}

TEST(Families, GrantTheExampleOfEveryRow) {
    // One set for all families, so a code used by two families fails just as one used twice in a
    // family does.
    std::set<std::string_view> codes;
    for (const Family* family : families()) {
        for (const Row& row : family->rows) {
            EXPECT_TRUE(codes.insert(row.code).second) << row.code << " has two rows";
            const PubF::Fields answer = exampleAnswer(row);
            // The first field of an answer is empty when the request is granted and E when it is
            // refused.
            EXPECT_EQ(answer.at(0), "") << row.code << " is refused (" << PubF::ArrayStr(answer, 1)
                                        << "): its row needs an example";
        }
    }
}

TEST(Families, SendASocialIdOnlyToItsOwner) {
    const std::string secret = "184467440737095";
    int portraits = 0;
    for (const Family* family : families()) {
        for (const Row& row : family->rows) {
            // Each row gets its own world, so nothing that one request changes can reach the next.
            World world({}, exampleTime);
            Example example{world, veteranPlayer(world, "Veteran")};
            example.player.socialId = secret;
            const std::string shown = portraitIdOf(world, example.player.id);
            if (row.example) row.example(example);
            const PubF::Fields answer = ask(row, example);
            // The count is compared with a bool: exactly one field may hold the id for these two
            // codes, and none for the others.
            EXPECT_EQ(std::ranges::count(answer, secret), row.code == "U01F" || row.code == "U13") << row.code;
            portraits += std::ranges::count(answer, shown) > 0;
            if (row.code != "U02") continue;
            EXPECT_EQ(portraitFor(shown), portraitFor(secret)) << "others see the face that its owner sees";
            example.set("social_id", shown);
            EXPECT_EQ(ask(row, example), (PubF::Fields{"E", "6"}));
        }
    }
    // Guards against an empty success: if hardly any answer named the player's portrait, the count
    // of secrets above would prove little.
    EXPECT_GT(portraits, 3);
}

TEST(Rivals, DifferInNameSilksAndHorses) {
    World world;
    // Owners and horses share one set, so an owner may not have the name of a horse either.
    std::set<std::string> names;
    std::set<std::array<int, 12>> silks;
    std::set<std::int64_t> horses;
    int inClubs = 0;
    for (const Owner& one : rivals()) {
        EXPECT_TRUE(names.insert(one.name).second && silks.insert(one.silks()).second) << one.name;
        inClubs += clubOf(world, one.id) != nullptr;
        for (const Horse& horse : one.stable) {
            EXPECT_TRUE(names.insert(horse.name).second) << horse.name;
            EXPECT_TRUE(horses.insert(horse.id).second) << horse.name;
        }
    }
    // Every insertion had to succeed, so this is also the number of rivals: 48 of the 60 are in
    // clubs and 12 are not.
    EXPECT_EQ(silks.size(), 60u);
    EXPECT_EQ(inClubs, 48);
    Player& veteran = veteranPlayer(world, "Veteran");
    for (const Horse& horse : veteran.stable) EXPECT_TRUE(names.insert(horse.name).second) << horse.name;
    // The set still holds all earlier names, so a drawn name must differ from those of the rivals,
    // the veteran's horses and the draws before it.
    for (int drawn = 0; drawn < 900; ++drawn) EXPECT_TRUE(names.insert(newRanchHorse(world, 3).name).second) << drawn;
    EXPECT_EQ(clubOf(world, veteran.id)->position(veteran.id), Member::leader);
}

TEST(Calendar, KnowsWhenEveryRaceStarts) {
    World world({}, "2026/05/01 19:50:00");
    // With 60 races to a meeting, 130 steps cross from one meeting into the next at least twice,
    // which tests the carry in race + 1.
    for (RaceKey race = currentRace(world), end = race + 130; race < end; race = race + 1) {
        world.setClock(startOf(race) - 10s);
        EXPECT_EQ(currentRace(world), race);
        // A race is current until it starts. One second later the next one is, even though the
        // first is still being run.
        world.setClock(startOf(race) + 1s);
        EXPECT_EQ(currentRace(world), race + 1);
    }
}

TEST(Calendar, BringsEveryRaceListToPlayersWithFixedHours) {
    // Meetings are numbered through, six a day, so a week is 42 numbers. Ten years from 2027 have
    // three leap days: 3650 + 3 = 3653 days.
    constexpr std::int64_t first = World::firstOf2027, tenYears = 6 * 3653, week = 6 * 7;
    // Each pass follows one time of day, as a player would who can only play at that hour.
    for (int time = 0; time < 6; ++time) {
        std::map<int, std::int64_t> latest;  // of each list
        for (std::int64_t meeting = first + time; meeting < first + tenYears; meeting += 6) {
            const int list = World::raceList(meeting);
            if (list == 2 && latest.contains(2)) {
                EXPECT_GE(meeting - latest[2], 2 * week) << "it is for winners only";
            }
            // Noted only after the check above, which needs the previous meeting with this list.
            latest[list] = meeting;
            // The first five weeks only fill the map, since a list may not have had its turn yet.
            if (meeting < first + 5 * week) continue;
            EXPECT_GE(latest[1], meeting - 6 * 2) << "the series";
            // Checked both ways: at the first time of day list 2 stays away, and at the other five
            // it comes within five weeks. The next line asks the same of lists 3 and 4 within one
            // week.
            EXPECT_EQ(latest[2] > meeting - 5 * week, time > 0);
            for (const int other : {3, 4}) EXPECT_EQ(latest[other] > meeting - week, time > 0) << other;
        }
    }
    for (std::int64_t midnight = first; midnight < first + tenYears; midnight += 6)
        ASSERT_EQ(startOf({midnight, 1}).time_since_epoch() % 24h, 0h) << midnight;
}

TEST(Calendar, KeepsTheRaceListsOfPastMeetings) {
    std::vector<int> lists;
    for (std::int64_t meeting = World::firstOf2027 - 12; meeting < World::firstOf2027; ++meeting)
        lists.push_back(World::raceList(meeting));
    // Two days of six meetings. These values are fixed, so a change to the rule for later years
    // must not alter them.
    EXPECT_EQ(lists, (std::vector{1, 2, 1, 1, 1, 4, 1, 2, 1, 1, 1, 3}));
}

TEST(Calendar, HasRacesForNewHorsesInEveryStageOfTheCoinChampionship) {
    World world({}, "2027/01/04 12:00:00");
    for (int week = 0; week < 14; ++week, world.setClock(world.now() + std::chrono::weeks(1)))
        for (int stage = 1; stage <= 3; ++stage) {
            int open = 0;
            for (RaceKey race{coinMeeting(world, stage), 1}; race.number <= 60; ++race.number)
                open += conditions(race).grade < 8;
            // At least half of the 60 races must have a grade below 8, in each of 14 weeks.
            EXPECT_GE(open, 30) << "stage " << stage << " in week " << week;
        }
}

TEST(Calendar, GivesAnActionPointBackWithEveryRace) {
    World world({}, exampleTime);
    Player& player = settledPlayer(world, "Rosalind");
    spendActionPoints(world, player, 70);
    spendActionPoints(world, player, 5);
    // 100 - 70 - 5 = 25. Four hours then bring 60 points, one for every four minutes, which makes
    // 85.
    EXPECT_EQ(actionPoints(world, player), 25);
    world.setClock(world.now() + 4h);
    EXPECT_EQ(actionPoints(world, player), 85);
    // A negative amount gives points back: 85 + 30 would be 115, but the total stops at 100.
    spendActionPoints(world, player, -30);
    EXPECT_EQ(actionPoints(world, player), 100);
}

TEST(Races, KeepTheirResultAcrossARestart) {
    const std::string folder = std::filesystem::temp_directory_path() / ("kestrova_races_" + PubF::CStr(getpid()));
    std::filesystem::remove_all(folder);
    RaceKey race;
    Result result;
    {
        // The block ends this World before the second one opens the folder.
        World world(folder, exampleTime);
        Player& player = settledPlayer(world, "Rosalind");
        race = currentRace(world) + 2;
        enter(player.stable[0], race + 1);
        enter(player.stable[1], race);
        // Late enough for the runners to be fixed, too early for a result.
        world.setClock(startOf(race) + 40s);
        catchUp(world);
        EXPECT_FALSE(raceResult(world, race)) << "they are still running";
        player.stable[1].maxSpeed = 1;  // too late to matter
        // The player's horse is the last runner, number 12, whose place is read below. The runners
        // are copies made at the start, so the change to the stable does not reach them.
        EXPECT_EQ(raceStart(world, race).runners.back().horse.name, "Quiet Harbour");
        EXPECT_GT(raceStart(world, race).runners.back().horse.maxSpeed, 900);
        world.setClock(world.now() + 1h);
        catchUp(world);
        result = raceResult(world, race).value();
        EXPECT_GT(result.place(12), 0);
        EXPECT_TRUE(result.replay.starts_with("ST~"));
        world.save();
    }
    World world(folder, "2026/06/01 12:00:00");
    catchUp(world);
    // A month has passed, but the horse's entry still points to this race, and that keeps the
    // result.
    EXPECT_EQ(raceResult(world, race), result) << "the horse has not come back yet";
    // Each entered race was reported once. Neither the restart nor the month of other races added
    // a number.
    EXPECT_EQ(world.kept<Heard>().races, (std::vector{race.number, race.number + 1}));

    const auto keepsReplays = [&] {
        return platform::readFile(folder + "/world.txt")->find("ST~") != std::string::npos;
    };
    EXPECT_TRUE(keepsReplays());
    // With no entry left that points to the races, catchUp can drop their replays, and the save
    // after it writes a file without them.
    for (Horse& horse : world.players().front().stable) enter(horse, {});
    catchUp(world);
    world.save();
    EXPECT_FALSE(keepsReplays());
    std::filesystem::remove_all(folder);
}

}  // namespace
