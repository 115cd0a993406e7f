/*
 * Runs TextStore and deviceId on real files in a temporary folder that each test gets for itself.
 * Changes stay in the memory of a store until save(), so the tests open a second store of the same
 * name to see what has reached the disk. Damage, old formats and files that appear late are made
 * by writing or renaming the files directly between two stores. One test kills a second process
 * while it saves.
 */
#include "platform/store.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "platform/files.h"

using platform::TextStore;

namespace {

struct Stores : testing::Test {
    Stores() {
        // mkdtemp replaces the six X in place, so it needs a string that it may change and that
        // ends with them. The data folder is set for the whole process, so it must point here
        // before a test opens a store.
        std::string name = testing::TempDir() + "/storeXXXXXX";
        folder = ::mkdtemp(name.data());
        platform::setDataFolder(folder);
    }
    ~Stores() override { std::filesystem::remove_all(folder); }
    std::string folder;
};

}  // namespace

TEST_F(Stores, KeepEveryCharacter) {
    std::string any;
    // The text has 256 bytes and begins with a zero. It is lost if anything treats it as a C
    // string or keeps its length in one byte.
    for (int code = 0; code < 256; ++code) any += static_cast<char>(code);
    TextStore store("any");
    store.write("key\r\x1f", any);
    store.write("gone", "x");
    store.remove("gone");
    EXPECT_EQ(TextStore("any").read("key\r\x1f", "none"), "none");  // nothing lasts before save()
    EXPECT_TRUE(store.save());
    TextStore again("any");
    EXPECT_EQ(again.read("key\r\x1f"), any);
    EXPECT_EQ(again.read("gone", "none"), "none");

    struct stat file;
    ASSERT_EQ(::stat((folder + "/any").c_str(), &file), 0);
    // Only the owner may read and write the file.
    EXPECT_EQ(file.st_mode & 0777, 0600u);

    again.clear();
    EXPECT_TRUE(again.save());
    EXPECT_EQ(TextStore("any").read("key\r\x1f"), "");
}

TEST_F(Stores, KeepWhatADamagedFileHeld) {
    TextStore store("cut");
    store.write("a", "first");
    store.write("b", std::string(60, 'x'));
    store.save();
    // A third of the file still holds the first text, but not the end of the second one. What can
    // be read is kept, and unread() reports that something is missing.
    std::filesystem::resize_file(folder + "/cut", std::filesystem::file_size(folder + "/cut") / 3);
    TextStore cut("cut");
    EXPECT_EQ(cut.read("a"), "first");
    EXPECT_EQ(cut.read("b", "none"), "none");
    EXPECT_TRUE(cut.unread());
    cut.save();
    EXPECT_FALSE(std::filesystem::exists(folder + "/cut.damaged"));  // nothing changed: the file is left alone
    cut.write("b", "new");
    // The first real change replaces the file. The damaged one is put aside before that, so what
    // could not be read is not lost.
    EXPECT_TRUE(cut.save());
    EXPECT_TRUE(std::filesystem::exists(folder + "/cut.damaged"));
    EXPECT_EQ(TextStore("cut").read("a"), "first");
    EXPECT_EQ(TextStore("cut").read("b"), "new");

    // Later damaged files must not overwrite the first one: they get the endings .damaged.2 and
    // .damaged.3. Erasing a store puts its damaged file aside too.
    const auto first = platform::readFile(folder + "/cut.damaged");
    for (const std::string damaged : {"", "nonsense"}) {
        platform::replaceFile(folder + "/cut", damaged);
        EXPECT_TRUE(TextStore("cut").unread());
        EXPECT_TRUE(TextStore("cut").erase());
    }
    EXPECT_EQ(platform::readFile(folder + "/cut.damaged"), first);
    EXPECT_EQ(platform::readFile(folder + "/cut.damaged.2"), "");
    EXPECT_EQ(platform::readFile(folder + "/cut.damaged.3"), "nonsense");
}

TEST_F(Stores, AFileThatCannotBeReadIsPutAside) {
    // A folder in place of the file makes reading fail. It is renamed and not deleted, and the new
    // file takes its name.
    std::filesystem::create_directory(folder + "/blocked");
    TextStore store("blocked");
    EXPECT_EQ(store.read("a", "none"), "none");
    store.write("a", "new");
    EXPECT_TRUE(store.save());
    EXPECT_TRUE(std::filesystem::is_directory(folder + "/blocked.damaged"));
    EXPECT_EQ(TextStore("blocked").read("a"), "new");
}

TEST_F(Stores, LoseNoTextByOneDamagedByteOrALostEnd) {
    TextStore store("any");
    store.write("first", "1");
    store.write("second", std::string(60, 'x'));
    store.save();
    const std::string good = platform::readFile(folder + "/any").value();
    // Damage that could be repaired must not be reported either, so unread() has to be false. The
    // stream closes at the end of its statement, and the file is complete before the store reads
    // it.
    const auto isWhole = [&](const std::string& file) {
        std::ofstream(folder + "/any") << file;
        TextStore damaged("any");
        return !damaged.unread() && damaged.read("first") == "1" && damaged.read("second") == std::string(60, 'x');
    };
    for (std::size_t at = 0; at < good.size(); ++at) {
        std::string changed = good, lost = good;
        // Flips the highest and the lowest bit, so the byte is always a different one. This goes
        // over the whole file, its lengths and its first line included.
        changed[at] = static_cast<char>(changed[at] ^ 0x81);
        EXPECT_TRUE(isWhole(changed)) << "byte " << at;
        // A lost byte moves all that follows it, so the store cannot rely on fixed positions.
        EXPECT_TRUE(isWhole(lost.erase(at, 1))) << "byte " << at;
    }
    // Slightly more than half of the file must be enough to restore both texts.
    for (std::size_t size = good.size() / 2 + 10; size < good.size(); ++size)
        EXPECT_TRUE(isWhole(good.substr(0, size))) << size << " bytes";
}

// The first versions of the game only know a file of texts with their lengths, in the order of the keys.
TEST_F(Stores, CanBeReadAndWrittenByTheFirstVersionsOfTheGame) {
    // The length comes first, as four bytes with the lowest one in front: "login" becomes 5, 0, 0,
    // 0 and the five letters. This simple form only fits texts shorter than 128 bytes.
    const auto text = [](const std::string& text) { return static_cast<char>(text.size()) + std::string(3, 0) + text; };
    const std::string head = "Kestrova store 1\n", login = text("login") + text("secret");
    platform::replaceFile(folder + "/shared", head + login);
    TextStore store("shared");
    EXPECT_EQ(store.read("login"), "secret");
    store.write("bet", "1");
    store.save();

    const std::string file = platform::readFile(folder + "/shared").value();
    std::map<std::string, std::string> texts;
    // Reads the file as an old game would: pairs of key and text up to the end. Whatever else the
    // store writes must therefore look like ordinary pairs too. A wrong length makes file.at
    // throw, and the test fails.
    for (std::size_t at = head.size(); at < file.size();) {
        std::string pair[2];
        for (std::string& one : pair) {
            one = file.substr(at + 4, static_cast<unsigned char>(file.at(at)));
            at += 4 + one.size();
        }
        texts[pair[0]] = pair[1];
    }
    EXPECT_EQ(texts["login"] + texts["bet"], "secret1");

    // The old game changes one text and writes back all pairs, also those that it does not
    // understand. The store must then believe the new bet and not restore the earlier one from
    // anything that it had added.
    texts["bet"] = "2";
    std::string written = head;
    for (const auto& [key, value] : texts) written += text(key) + text(value);
    platform::replaceFile(folder + "/shared", written);
    TextStore again("shared");
    EXPECT_EQ(again.read("login") + again.read("bet"), "secret2");
    EXPECT_FALSE(again.unread());
}

TEST_F(Stores, AFileThatWasNotSeenIsNeverReplaced) {
    for (const bool savedBefore : {false, true}) {  // into the empty folder on which the drive is mounted later
        const std::string name = savedBefore ? "mounted" : "late";
        TextStore store(name);
        store.write("login", "new");
        if (savedBefore) store.save();
        store.write("bet", "new");
        TextStore drive("drive");
        drive.write("login", "old");
        drive.save();
        // Now another file has the store's name, one that the store has neither read nor written.
        // Saving or erasing would destroy the old login, so both must refuse.
        std::filesystem::rename(folder + "/drive", folder + '/' + name);

        EXPECT_FALSE(store.save());
        EXPECT_FALSE(store.erase());
        EXPECT_EQ(TextStore(name).read("login"), "old");
        // The store takes over the file that is there now and drops its own unsaved texts, so the
        // bet is gone.
        store.lookAgain();
        EXPECT_EQ(store.read("login") + store.read("bet"), "old");
        store.write("bet", "placed");
        // The file is the one already seen, so this time the unsaved bet stays and can be saved.
        store.lookAgain();
        EXPECT_TRUE(store.save());
        EXPECT_EQ(TextStore(name).read("bet"), "placed");
    }
}

TEST_F(Stores, AFailedSaveIsReported) {
    std::ofstream(folder + "/file") << "in the way";
    // A file stands where the folder should be, so nothing can be created below it. The store
    // still keeps its texts in memory.
    platform::setDataFolder(folder + "/file");
    TextStore store("any");
    store.write("a", "b");
    EXPECT_FALSE(store.save());
    EXPECT_EQ(store.read("a"), "b");
}

// A game that is killed while it saves has the last state that it saved, or the one that it was saving: never a
// mixture.
TEST_F(Stores, SurviveBeingKilledWhileSaving) {
    for (int round = 0; round < 40; ++round) {
        int ends[2];
        ASSERT_EQ(::pipe(ends), 0);
        const pid_t game = ::fork();
        // The child must never return into the test framework: it ends by _exit or by the signal.
        // It goes on counting from the state that the last round left in the file.
        if (game == 0) {
            TextStore store("killed");
            int state = std::atoi(store.read("first", "0").c_str());
            while (true) {
                ++state;
                store.write("first", std::to_string(state));
                // The long text makes a save take some time, so that the signal can hit the middle
                // of it. Its letter follows from the state: 27 gives 'b'.
                store.write("long", std::string(200'000, static_cast<char>('a' + state % 26)));
                store.write("zlast", std::to_string(state));
                // A state is reported only after its save has returned.
                if (!store.save() || ::write(ends[1], &state, sizeof state) < 0) ::_exit(1);
            }
        }
        ::close(ends[1]);
        int saved = 0;
        // Waits for the first complete save. The pause after it differs from round to round, from
        // 0 to just under 5 ms, so that the signal comes at different moments.
        ASSERT_EQ(::read(ends[0], &saved, sizeof saved), static_cast<ssize_t>(sizeof saved));
        ::usleep(static_cast<useconds_t>(round * 211 % 5000));
        ::kill(game, SIGKILL);
        ::waitpid(game, nullptr, 0);
        // Reports sent before the signal are still in the pipe. The loop ends because the child is
        // gone and the parent has closed its own writing end.
        for (int more; ::read(ends[0], &more, sizeof more) == static_cast<ssize_t>(sizeof more);) saved = more;
        ::close(ends[0]);

        TextStore store("killed");
        const int state = std::atoi(store.read("first").c_str());
        // The signal can come after a save has finished but before it is reported, so the file may
        // be one state ahead. All three texts must belong to that one state.
        EXPECT_GE(state, saved);
        EXPECT_LE(state, saved + 1);
        EXPECT_EQ(store.read("zlast"), std::to_string(state));
        EXPECT_EQ(store.read("long"), std::string(200'000, static_cast<char>('a' + state % 26)));
    }
}

TEST_F(Stores, AnInvalidDeviceIdIsReplaced) {
    // The text has the right length, 16 + 1 + 15 = 32, so only the check of its characters can
    // reject it. It is split because the digit after \x1f would otherwise belong to the escape.
    platform::replaceFile(folder + "/device",
                          "0123456789abcdef\x1f"
                          "123456789abcdef");
    EXPECT_EQ(platform::deviceId().find_first_not_of("0123456789abcdef"), std::string::npos);
    EXPECT_EQ(platform::readFile(folder + "/device"), platform::deviceId());
}

TEST_F(Stores, ADeviceIdIsKept) {
    // A line end after the id does not make it invalid and is not part of it.
    platform::replaceFile(folder + "/device", std::string(32, 'a') + '\n');
    EXPECT_EQ(platform::deviceId(), std::string(32, 'a'));
}

TEST_F(Stores, DeviceIdIsMadeOnce) {
    // There is no file yet, so the id is made here and must be on the disk when the call returns.
    const std::string id = platform::deviceId();
    EXPECT_EQ(id.size(), 32u);
    std::ifstream file(folder + "/device");
    EXPECT_EQ(std::string(std::istreambuf_iterator<char>(file), {}), id);
}
