/*
 * Builds each entry as one finished line and writes it in one call. log() and warn() share the
 * stream that logFile() opens at the first call and keeps for the whole run; warn() then repeats
 * the line on standard error, unless it went there already. flaw() writes nothing and only calls
 * the hook.
 */
#include "platform/log.h"

#include <fcntl.h>

#include <cstdio>
#include <cstdlib>
#include <mutex>
#include <string>
#include <utility>

namespace platform {
namespace {

// Only its owner may read it: it holds every message that the player was shown.
std::FILE* logFile() {
    static std::FILE* const file = [] {
        const char* path = std::getenv("KESTROVA_LOG");
        const int handle = path ? ::open(path, O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, S_IRUSR | S_IWUSR) : -1;
        std::FILE* opened = handle < 0 ? nullptr : ::fdopen(handle, "a");
        // Without a buffer the last lines are in the file even after a crash.
        if (opened) std::setvbuf(opened, nullptr, _IONBF, 0);
        return opened ? opened : stderr;
    }();
    return file;
}

std::string lineOf(std::string_view name, std::string_view between, std::string_view value) {
    std::string line(name);
    line += between;
    for (const char c : value) {
        const auto code = static_cast<unsigned char>(c);
        // A line break in the value becomes <10> and cannot split the entry; bytes from 128 on
        // pass, which keeps UTF-8 whole.
        if (code < 32 || code == 127) {
            line += '<' + std::to_string(code) + '>';
        } else {
            line += c;
        }
    }
    return line + '\n';
}

}  // namespace

void log(std::string_view name, std::string_view value) {
    std::fputs(lineOf(name, "=", value).c_str(), logFile());
}

void warn(std::string_view what, std::string_view detail) {
    static std::mutex turn;
    static std::string last;  // a warning that repeats itself is shown on the terminal once
    const std::string line = lineOf(what, ": ", detail);
    std::fputs(line.c_str(), logFile());
    const std::lock_guard lock(turn);
    // Compares with the warning just before alone: A, A, B, A shows A, B, A.
    if (logFile() != stderr && std::exchange(last, line) != line) std::fputs(line.c_str(), stderr);
}

void flaw(std::string_view what) {
    if (onFlaw) onFlaw(what);
}

}  // namespace platform
