#include "frame/build_config.h"

#include <cstdlib>
#include <fstream>
#include <map>

namespace LangF {
namespace {

std::string trimmed(const std::string& text) {
    const std::size_t first = text.find_first_not_of(" \t\r");
    return first == std::string::npos ? std::string() : text.substr(first, text.find_last_not_of(" \t\r") - first + 1);
}

std::map<std::string, std::string, std::less<>> readSettings() {
    std::map<std::string, std::string, std::less<>> settings;
    const char* file = std::getenv("KESTROVA_SETTINGS");
    if (!file) return settings;
    std::ifstream lines(file);
    for (std::string line; std::getline(lines, line);) {
        const std::size_t equals = line.find('=');
        if (line.starts_with('#') || equals == std::string::npos) continue;
        settings[trimmed(line.substr(0, equals))] = trimmed(line.substr(equals + 1));
    }
    return settings;
}

}  // namespace

std::string unreadSettings() {
    const char* file = std::getenv("KESTROVA_SETTINGS");
    return file && *file && !std::ifstream(file) ? file : "";
}

std::string setting(std::string_view name, std::string_view builtIn) {
    static const auto settings = readSettings();
    const auto found = settings.find(name);
    return found == settings.end() ? std::string(builtIn) : found->second;
}

}  // namespace LangF
