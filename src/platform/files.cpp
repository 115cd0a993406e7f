/*
 * Reads whole files, replaces them in one step and computes checksums. For a replacement, the text
 * is written and synced to a neighbouring file, which is then renamed over the old one, and
 * finally the folder is synced. That order keeps a crash from exposing a half-written file under
 * the real name.
 */
#include "platform/files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>

#include "platform/log.h"

namespace platform {
namespace {

bool writeAll(int handle, std::string_view text) {
    while (!text.empty()) {
        const ssize_t written = ::write(handle, text.data(), text.size());
        if (written > 0) {
            // A write may take only part of the text, so the loop goes on with the rest; an
            // interrupted call is repeated.
            text.remove_prefix(static_cast<std::size_t>(written));
        } else if (written == 0 || errno != EINTR) {
            return false;
        }
    }
    return ::fsync(handle) == 0;
}

// A rename changes the folder, not the file, so the folder needs its own sync to make it last.
bool syncFolder(const std::string& folder) {
    const int handle = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (handle < 0) return false;
    const bool done = ::fsync(handle) == 0;
    ::close(handle);
    return done;
}

}  // namespace

std::optional<std::string> readFile(const std::string& path) {
    const int handle = ::open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (handle < 0) return {};
    std::string text;
    char part[1 << 14];
    ssize_t size = 0;
    while ((size = ::read(handle, part, sizeof part)) > 0) text.append(part, static_cast<std::size_t>(size));
    ::close(handle);
    // A read error discards the part already read, while an empty file gives an empty text.
    if (size < 0) return {};
    return text;
}

bool replaceFile(const std::string& path, std::string_view text) {
    const std::string folder = std::filesystem::path(path).parent_path();
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    // The new text stands complete beside the old file before it takes its place.
    const std::string beside = path + ".new";
    // The mode given here applies only to a new file, so fchmod repeats it for one left by an
    // interrupted save.
    const int handle = ::open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC | O_NOFOLLOW, S_IRUSR | S_IWUSR);
    bool done = handle >= 0 && ::fchmod(handle, S_IRUSR | S_IWUSR) == 0 && writeAll(handle, text);
    // close() stands first so that it runs even after a failed write.
    if (handle >= 0) done = ::close(handle) == 0 && done;
    done = done && ::rename(beside.c_str(), path.c_str()) == 0 && syncFolder(folder);
    if (!done) {
        warn("Could not save", path + ": " + std::strerror(errno));
        ::unlink(beside.c_str());  // frees its space, which a full device needs
    }
    return done;
}

std::uint64_t checksum(std::string_view text) {
    std::uint64_t sum = 0xCBF29CE484222325u;
    for (const char c : text) sum = (sum ^ static_cast<unsigned char>(c)) * 0x100000001B3u;
    return sum;
}

}  // namespace platform
