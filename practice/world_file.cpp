/*
 * Keeps the world in two files, the latest save and the one before it, under a lock on the folder.
 * Reading falls back on the earlier save if the latest fails its check, and writing turns the
 * latest into the earlier one. Once `trouble` is set, neither reading nor writing touches the
 * files, so a world that could not be read is not overwritten.
 */
#include "world_file.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <filesystem>
#include <optional>

#include "platform/files.h"

namespace practice {
namespace {

namespace fs = std::filesystem;

// The checksum stands in front, where a file that is cut short cannot lose it.
std::string headOf(std::string_view lines) {
    return "kestrova_practice_world 2 " + std::to_string(platform::checksum(lines)) + '\n';
}

std::optional<Note> wholeWorld(const std::string& path) {
    const std::string text = platform::readFile(path).value_or("");
    // Without a line end, find() gives npos, and npos + 1 is 0: the head is then empty and matches
    // neither version.
    const std::string_view head = std::string_view(text).substr(0, text.find('\n') + 1);
    const std::string_view lines = std::string_view(text).substr(head.size());
    // A file of version 1 has no checksum. It is whole if it holds the world's shelf, which is written after the last
    // player.
    const bool whole = head == "kestrova_practice_world 1\n"
                           ? lines.ends_with('\n') && lines.find("\n kept\n") != lines.npos
                           : head == headOf(lines);
    return whole ? std::optional(fromText(text)) : std::nullopt;
}

// Only a definite "not found" counts as absent. Other errors give another type, so a file that
// cannot be examined is not taken for a missing one, and the world not for a new one.
bool there(const std::string& path) {
    std::error_code error;
    return fs::symlink_status(path, error).type() != fs::file_type::not_found;
}

}  // namespace

WorldFile::WorldFile(std::string place)
    : folder(std::move(place)), latest(folder + "/world.txt"), before(folder + "/world.before.txt") {
    std::error_code error;
    fs::create_directories(folder, error);
    lock = open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    if (lock < 0)
        trouble = "cannot write in " + folder;
    else if (flock(lock, LOCK_EX | LOCK_NB) != 0)
        trouble = "another practice server uses " + folder;
}

WorldFile::~WorldFile() {
    if (lock >= 0) close(lock);
}

Note WorldFile::read() {
    if (!trouble.empty() || (!there(latest) && !there(before))) return {};
    if (std::optional<Note> world = wholeWorld(latest)) return std::move(*world);

    const std::string what = latest + (there(latest) ? " is damaged or cannot be read" : " is missing");
    std::optional<Note> world = wholeWorld(before);
    if (!world) {
        trouble = what + ", and there is no sound earlier one. Put a copy back, or move the folder away to begin anew";
        return {};
    }
    std::string aside;
    // The damaged file must leave its place before the next write(), which would otherwise make it
    // the earlier save and so replace the sound one.
    if (there(latest)) {
        int number = 0;
        do aside = folder + "/world.damaged." + std::to_string(++number) + ".txt";
        while (there(aside));
        std::error_code error;
        fs::rename(latest, aside, error);
        if (error) {
            trouble = what + ", and cannot be put aside: " + error.message();
            return {};
        }
    }
    notice = what + ". The world goes on from the save before it, which may lack the last thing that was done" +
             (aside.empty() ? "" : "; the damaged file is kept as " + aside);
    return std::move(*world);
}

bool WorldFile::write(const std::string& lines) {
    if (!trouble.empty()) return false;
    // A hard link keeps the old file without writing it again. Some drives have no hard links: there the new world is
    // written twice.
    const std::string outgoing = before + ".new";
    std::error_code notKept, error;
    // A link left over from an interrupted write would make create_hard_link() fail.
    fs::remove(outgoing, error);
    fs::create_hard_link(latest, outgoing, notKept);
    const std::string text = headOf(lines) + lines;
    // The earlier save is replaced only after this has succeeded, so there is a sound file to fall
    // back on throughout.
    const bool written = platform::replaceFile(latest, text);
    if (!written)
        fs::remove(outgoing, error);
    else if (notKept)
        platform::replaceFile(before, text);
    else
        fs::rename(outgoing, before, error);
    return written;
}

}  // namespace practice
