/*
 * Reads the settings file once, on first use, and answers from memory after that. Each successful
 * lookup marks its line as known, so warnOfUnknownSettings must run after the last lookup, or it
 * also reports names that are merely not read yet. Without a file or a matching line, the built-in
 * value applies.
 */
#include "frame/build_config.h"

#include <charconv>
#include <cstdint>
#include <cstdlib>
#include <map>
#include <sstream>
#include <vector>

#include "platform/files.h"
#include "platform/log.h"

namespace LangF {
namespace {

std::string trimmed(const std::string& text) {
    const std::size_t first = text.find_first_not_of(" \t\r");
    return first == std::string::npos ? std::string() : text.substr(first, text.find_last_not_of(" \t\r") - first + 1);
}

struct Setting {
    std::string value;
    bool known = false;
};
struct Settings {
    std::string file;
    bool readable = true;
    std::map<std::string, Setting, std::less<>> lines;
    std::vector<std::string> strays;  // lines that are no "name = value"
};

Settings readSettings() {
    const char* file = std::getenv("KESTROVA_SETTINGS");
    // Naming no file is no failure: `readable` stays true.
    if (!file || !*file) return {};
    const auto text = platform::readFile(file);
    Settings read{file, text.has_value(), {}, {}};
    std::istringstream lines(text.value_or(""));
    for (std::string line; std::getline(lines, line);) {
        line = trimmed(line);
        if (line.empty() || line.starts_with('#')) continue;
        const std::size_t equals = line.find('=');
        if (equals == std::string::npos) {
            read.strays.push_back(line);
        } else {
            // The cut is at the first equals sign, so a value may contain others. If a name comes
            // twice, the last line counts.
            read.lines[trimmed(line.substr(0, equals))].value = trimmed(line.substr(equals + 1));
        }
    }
    return read;
}

Settings& settings() {
    // A local static, because variables in the header call setting() before main starts, and the
    // settings must exist by then.
    static Settings all = readSettings();
    return all;
}

}  // namespace

std::string setting(std::string_view name, std::string_view builtIn) {
    const auto found = settings().lines.find(name);
    // A line with nothing after its equals sign does count, and gives an empty text instead of
    // `builtIn`.
    if (found == settings().lines.end()) return std::string(builtIn);
    found->second.known = true;
    return found->second.value;
}

bool settingsReadable() {
    if (!settings().readable) platform::warn("Cannot read the settings that KESTROVA_SETTINGS names", settings().file);
    return settings().readable;
}

void warnOfUnknownSettings() {
    for (const auto& [name, line] : settings().lines)
        if (!line.known) platform::warn("Unknown setting in " + settings().file, name);
    for (const std::string& line : settings().strays) platform::warn("No \"name = value\" in " + settings().file, line);
}

int firstPort() {
    const std::string text = setting("first_port", "9000");
    int port = 0;
    const auto read = std::from_chars(text.data(), text.data() + text.size(), port);
    // The whole text must be a number: "9000x" stops at the x and is refused. An empty text or a
    // number too large for an int leaves `port` at 0, which is refused as well. The limit of 65000
    // leaves room for the 255 that withPort can add at most.
    if (*read.ptr == '\0' && port >= 1 && port <= 65000) return port;
    platform::warn("first_port is no port from 1 to 65000", text);
    return 9000;
}

std::string withPort(std::string address) {
    const std::size_t plus = address.find(":+");
    if (plus == address.npos) return address;
    std::uint8_t more = 0;
    const auto read = std::from_chars(address.data() + plus + 2, address.data() + address.size(), more);
    // With 9000 as the first port, ":+22/a" becomes ":9022/a": the colon is kept, and read.ptr is
    // the rest after the digits.
    return address.substr(0, plus + 1) + std::to_string(firstPort() + more) + read.ptr;
}

}  // namespace LangF
