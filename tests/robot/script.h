// The robot's language: one command a line.
#pragma once

#include <filesystem>
#include <istream>
#include <string>

namespace robot {

extern const char* const commandHelp;

void play(std::istream& script);
const std::string& whereInScript();  // "line 3, tap ..."

inline std::filesystem::path album;  // if set, it gets a copy of every shot
inline std::string clockFile;        // of a practice world that is kept
void keepClock();

void shot(const std::string& name);

}  // namespace robot
