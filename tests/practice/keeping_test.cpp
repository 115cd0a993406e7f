// The world on its disk: damaged files, a disk that is full, and a machine whose clock is wrong.
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <fstream>
#include <map>

#include "platform/files.h"
#include "practice/examples.h"
#include "races.h"

namespace {

using namespace practice;
using namespace std::chrono_literals;
using PubF::StrToDate;
namespace fs = std::filesystem;

// Checks what a world does with its folder by writing, damaging or blocking its two files,
// world.txt and world.before.txt, and opening a World on them. Usually a test saves through
// playAnEvening, edits the files as text, opens the folder again and compares coins, notices or
// the whole folder with what was there before. A World holds its folder as long as it lives, and a
// second one finds trouble there, so the earlier one has to be gone first: hence the inner braces
// and the temporaries. Later tests turn to old file formats, the file's growth and the clock.
class Keeping : public testing::Test {
  protected:
    ~Keeping() override { fs::remove_all(folder); }

    // Rosalind has 1 coin in the earlier file and 2 in the latest.
    void playAnEvening() {
        // Empties the folder first, so that both files come from the two saves below. An ASSERT
        // that fails here leaves this helper but not the test that called it.
        fs::remove_all(folder);
        World world(folder, exampleTime);
        Player& player = settledPlayer(world, "Rosalind");
        for (const int coins : {1, 2}) {
            player.coins = coins;
            ASSERT_TRUE(world.save());
        }
    }
    static std::string textOf(const std::string& file) { return platform::readFile(file).value_or(""); }
    static void put(const std::string& file, const std::string& text) { std::ofstream(file) << text; }
    // Puts the first line of version 1 in place of everything before the last_id line. The text
    // found begins with the line break, which therefore ends the new first line. Without a last_id
    // line, substr throws.
    static std::string withoutChecksum(const std::string& text) {
        return "kestrova_practice_world 1" + text.substr(text.find("\n last_id"));
    }
    // Maps each path to its content, so that comparing two of these maps notices a new, missing,
    // renamed or changed file. A file that can't be read counts as empty.
    std::map<std::string, std::string> files() const {
        std::map<std::string, std::string> all;
        for (const auto& entry : fs::directory_iterator(folder)) all[entry.path()] = textOf(entry.path());
        return all;
    }

    // Has to stay above the two paths, which are built from it in the order of declaration. The
    // process number keeps test programs that run side by side apart.
    const std::string folder = testing::TempDir() + "/keeping" + std::to_string(::getpid());
    const std::string latest = folder + "/world.txt", before = folder + "/world.before.txt";
};

TEST_F(Keeping, ADamagedWorldIsNeitherLoadedNorOverwritten) {
    playAnEvening();
    // These copies stay in memory because the loop overwrites both files in each round.
    const std::string good = textOf(latest), earlier = textOf(before), old = withoutChecksum(good);
    // Replaces the first place where the text occurs, in a copy. If it doesn't occur, replace
    // throws, so a damage can't silently become no damage.
    const auto changed = [&](const std::string& from, const std::string& to) {
        return std::string(good).replace(good.find(from), from.size(), to);
    };
    // Some damages keep the length and the form of the file, such as one digit or 512 zero bytes
    // from byte 1000 on. Others end cleanly after a line. To drop the last line, the search for a
    // line break starts before the final one, at size - 2.
    const std::pair<const char*, std::string> damages[] = {
        {"empty", ""},
        {"cut in its name", good.substr(0, 10)},
        {"cut before its checksum", good.substr(0, 25)},
        {"only its first line", good.substr(0, good.find('\n') + 1)},
        {"cut to a tenth", good.substr(0, good.size() / 10)},
        {"without its last line", good.substr(0, good.rfind('\n', good.size() - 2) + 1)},
        {"a block of zeros", std::string(good).replace(1000, 512, 512, '\0')},
        {"one digit", changed("  coins 2\n", "  coins 3\n")},
        {"its version turned into the old one", changed("world 2", "world 1")},
        {"an old one cut after a line", old.substr(0, old.find("  horse\n"))},
    };
    for (const auto& [damage, text] : damages) {
        SCOPED_TRACE(damage);
        put(latest, text);
        // First half of the round: with the earlier file cut in two as well, there is nothing left
        // to load. The world must say so, refuse to save and leave both files for a person to look
        // at.
        put(before, earlier.substr(0, earlier.size() / 2));
        const auto asFound = files();
        {
            World world(folder);
            EXPECT_NE(world.trouble(), "");
            EXPECT_FALSE(world.saveWithClock());
        }
        // Compared after the closing brace, so that a write while the world is being closed would
        // show, too.
        EXPECT_EQ(files(), asFound);

        // Second half: the earlier file is whole again, so the world falls back on it and has 1
        // coin, not 2. Its notice ends with the path of the file where the damaged text was kept,
        // which is why everything from the last mention of the folder is read as a path.
        put(before, earlier);
        {
            World world(folder);
            ASSERT_EQ(world.trouble(), "");
            EXPECT_EQ(world.playerNamed("Rosalind")->coins, 1);
            EXPECT_EQ(world.playerNamed("Rosalind")->stable.size(), 3u);
            const std::string notice = world.notice();
            EXPECT_EQ(platform::readFile(notice.substr(notice.rfind(folder))), text) << notice;
        }
        // The damaged file has been dealt with, so opening the folder once more has nothing to
        // report.
        EXPECT_EQ(World(folder).notice(), "");
    }
    // Ten damages make 13 files: each damaged text got a file of its own, and none replaced
    // another.
    EXPECT_EQ(files().size(), 3 + std::size(damages)) << "the lock, two worlds and every damaged one";

    fs::remove(latest);
    EXPECT_EQ(World(folder).players().size(), 1u);
}

TEST_F(Keeping, AWorldWithoutAChecksumIsStillRead) {
    playAnEvening();
    put(latest, withoutChecksum(textOf(latest)));
    // With the earlier file gone, the world can't fall back on it, and the 2 coins below must come
    // from the file without a checksum.
    fs::remove(before);
    World world(folder);
    ASSERT_EQ(world.trouble() + world.notice(), "");
    EXPECT_EQ(world.playerNamed("Rosalind")->coins, 2);
}

// Files of the oldest servers have no mark. Later servers marked that they had fitted the speeds to the distances.
TEST_F(Keeping, SpeedsFitAHorsesDistanceWhicheverServerVersionSavedThem) {
    fs::create_directories(folder);
    const auto reads = [&](const char* server, const std::string& mark, const std::string& horse, int speed) {
        put(latest, "kestrova_practice_world 1\n" + mark + " player\n  horse\n" + horse + " kept\n");
        // The second opening reads what the first one saved. A speed that was fitted again each
        // time would pass once and fail twice.
        for (const char* time : {" once", " twice"}) {
            World world(folder);
            ASSERT_EQ(world.players().size(), 1u) << world.trouble();
            EXPECT_EQ(world.players()[0].stable.at(0).baseMaxSpeed, speed) << server << time;
            world.saveWithClock();
        }
    };
    const std::string miler = "   min_distance 1400\n   max_distance 1800\n   ";
    // Without the mark, 940 is taken as the speed at the middle of the range, 1600, and becomes
    // 954 at 1400. With the mark, on the next line, 954 is already fitted and stays.
    reads("oldest", "", miler + "distance 1400\n   base_max_speed 940\n", 954);
    reads("older", " speeds_follow_distance 1\n", miler + "distance 1400\n   base_max_speed 954\n", 954);

    // The checksum has to go because the text is edited by hand. The space before the word keeps
    // the search away from min_distance, whose value is 1400 as well. The speed must follow the
    // distance back from 954 to 940.
    std::string trained = withoutChecksum(textOf(latest));
    trained.replace(trained.find(" distance 1400"), 14, " distance 1600");
    put(latest, trained);
    EXPECT_EQ(World(folder).players()[0].stable[0].baseMaxSpeed, 940) << "by the oldest, in between";
}

TEST_F(Keeping, HorsesOfOldFilesFollowTheCurrentRules) {
    fs::create_directories(folder);
    put(latest,
        "kestrova_practice_world 1\n player\n"
        "  horse\n   distance 2000\n   min_distance 1800\n   max_distance 2200\n   base_max_speed 930\n"
        "   style 1684053\n   base_style 684053\n   ran_derby 1\n"
        "  horse\n   distance 2400\n   min_distance 2200\n   max_distance 2400\n   base_max_speed 930\n"
        "   style 3283866\n   base_style 283866\n   ran_derby 41300\n"
        " kept\n");
    // The first round converts the old values, the second must leave them as they are. Ranges are
    // widened to 1800-2400 and 2000-2400, and the middle figures of the styles move by 200: 684053
    // becomes 683853, and 283866 becomes 284066.
    for (const char* time : {"once", "twice"}) {
        SCOPED_TRACE(time);
        World world(folder);
        const std::vector<Horse>& stable = world.players().at(0).stable;
        ASSERT_EQ(stable.size(), 2u);
        EXPECT_EQ(stable[0].minDistance + stable[0].maxDistance, 1800 + 2400);
        EXPECT_EQ(stable[1].minDistance + stable[1].maxDistance, 2000 + 2400);
        EXPECT_EQ(stable[0].style + stable[0].baseStyle, "1683853683853");
        EXPECT_EQ(stable[1].style + stable[1].baseStyle, "3284066284066");
        EXPECT_EQ(stable[0].ranDerby, 0);
        EXPECT_EQ(stable[1].ranDerby, 41300);
        for (const Horse& horse : stable) EXPECT_EQ(horse.baseMaxSpeed, 930);
        world.saveWithClock();
    }
}

TEST_F(Keeping, ASecondServerChangesNoFile) {
    playAnEvening();
    const World first(folder);
    // Taken while the first world is open, so that its lock is part of the comparison.
    const auto asFound = files();
    World second(folder);
    EXPECT_NE(second.trouble(), "");
    settledPlayer(second, "Orlando");
    EXPECT_EQ(files(), asFound);
}

TEST_F(Keeping, ARequestThatCannotBeSavedIsUndoneAndRefused) {
    World world(folder, exampleTime);
    const std::int64_t id = settledPlayer(world, "Rosalind").id;
    const std::int64_t coins = world.player(id)->coins;
    // Looks the player up by his id each time, so that the test keeps no reference while a request
    // is being undone. The first field of an answer is its error, empty on success.
    const auto reward = [&] { return ask(*rowOf("U11"), {world, *world.player(id), {{"transaction", "7"}}}).at(0); };
    const auto newAccount = [&] {
        return ask(*rowOf("U01F"),
                   {world, *world.player(id), {{"user", "0"}, {"name", "Orlando"}, {"invite_code", ""}}})
            .at(0);
    };
    // A race two before the current one, still waiting for its rider. If the refused requests
    // decided it after all, it would have a result below.
    const RaceKey ridden = currentRace(world) + -2;
    awaitRider(world, ridden, id);
    const auto asFound = files();

    rlimit room{};
    getrlimit(RLIMIT_FSIZE, &room);
    // Only the soft limit is lowered, to 2000 bytes for a file; with the hard limit kept, the
    // process may raise it again. Writing beyond it sends SIGXFSZ, which would end the process
    // unless ignored. Then the write just fails, as on a full disk.
    const rlimit full{2000, room.rlim_max};
    std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &full);
    const std::string refusals = reward() + newAccount();
    // Restored before the checks, so that whatever they write isn't limited.
    setrlimit(RLIMIT_FSIZE, &room);

    EXPECT_EQ(refusals, "TT");
    EXPECT_EQ(world.player(id)->coins, coins);
    EXPECT_EQ(world.players().size(), 1u);
    EXPECT_FALSE(raceResult(world, ridden)) << "its riders still decide it";
    EXPECT_EQ(files(), asFound);

    // The same transaction number works now, so the refused attempt left no trace of it.
    EXPECT_EQ(reward() + newAccount(), "");
    EXPECT_EQ(world.player(id)->coins, coins + 50);
}

TEST_F(Keeping, AYearInWhichNobodyOpensAnythingLeavesASmallFile) {
    World world(folder, exampleTime);
    const Example veteran{world, veteranPlayer(world, "Rosalind")};
    const auto sizeAfter = [&](int days) {
        for (int day = 0; day < days; ++day) {
            world.setClock(world.now() + 24h);
            ask(*rowOf("U01F"), veteran);
        }
        world.save();
        return textOf(latest).size();
    };
    // Declared in this order because the second call goes on where the first stopped: days 1 to
    // 100, then 101 to 365. Lists with a limit have 100 days to fill up; after that, 2 per cent is
    // the room for growth.
    const std::size_t afterSpring = sizeAfter(100), afterAYear = sizeAfter(265);
    EXPECT_LT(afterAYear, afterSpring * 102 / 100) << "some list grows every day";
}

TEST_F(Keeping, TheWorldsTimeNeverRunsBackByItself) {
    // The machine's clock, the time asked for at the start if any, and the time the world must
    // show. It takes the machine's time if that is later. Otherwise it goes on from its own last
    // time plus what has passed on the machine: closed at 21:00 and opened 23 hours later, it
    // shows 20:00 the next day. The leap from 1970 to 2026 isn't added. Only a time asked for
    // turns it back.
    const struct {
        const char *machine, *at, *world;
    } evenings[] = {
        {"1970/01/01 00:00:00", "", "2010/01/01 00:00:00"},
        {"2026/05/01 19:00:00", "", "2026/05/01 19:00:00"},
        {"1970/01/01 00:00:00", "", "2026/05/01 20:00:00"},
        {"2026/05/03 19:00:00", "", "2026/05/03 19:00:00"},
        {"2027/05/04 19:00:00", "", "2027/05/04 19:00:00"},
        {"2026/05/05 19:00:00", "", "2027/05/04 20:00:00"},
        {"2026/05/06 19:00:00", "", "2027/05/05 20:00:00"},  // a night has passed in the world, too
        {"1970/01/01 00:00:00", "", "2027/05/05 21:00:00"},
        {"2026/05/07 19:00:00", "", "2027/05/05 22:00:00"},
        {"2026/05/08 19:00:00", "2026/01/01 12:00:00", "2026/01/01 12:00:00"},
        {"2026/05/09 19:00:00", "", "2026/05/09 19:00:00"},
    };
    for (const auto& evening : evenings) {  // each evening lasts an hour
        platform::setClock(StrToDate(evening.machine));
        World world(folder, evening.at);
        EXPECT_EQ(std::chrono::floor<std::chrono::minutes>(world.now()), StrToDate(evening.world)) << evening.world;
        // Both clocks move on an hour before the save, since the next row starts from the times
        // saved here.
        platform::setClock(platform::now() + 1h);
        world.holdClock(StrToDate(evening.world) + 1h);
        world.saveWithClock();
    }
}

TEST_F(Keeping, PlayersCanLogInWhenTheMachineHasNoDate) {
    // A time point without a value is the start of 1970. It is set before the world is made, which
    // takes its time from the machine.
    platform::setClock({});
    World world;
    const Example example{world, settledPlayer(world, "Rosalind")};
    for (const char* code : {"U01F", "U09", "H01"}) EXPECT_EQ(ask(*rowOf(code), example).at(0), "") << code;
}

}  // namespace
