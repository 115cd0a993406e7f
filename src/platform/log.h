// The debug log: one line an entry, at the end of the file that the environment variable KESTROVA_LOG names, else on
// standard error. Control characters are written as codes.
#pragma once

#include <string_view>

namespace platform {

void log(std::string_view name, std::string_view value);  // name=value

// Trouble with the device or the installation, which whoever started the program must see: always on standard error.
void warn(std::string_view what, std::string_view detail);  // what: detail

// Something that should not ship and that the game lives with: a missing picture, a label too long for its place.
// Players are not told; the robot listens, and fails.
void flaw(std::string_view what);
inline void (*onFlaw)(std::string_view what) = nullptr;

}  // namespace platform
