// The debug log: one line an entry, at the end of the file that the environment variable KESTROVA_LOG names, else on
// standard error. Control characters are written as codes.
#pragma once

#include <string_view>

namespace platform {

void log(std::string_view name, std::string_view value);  // name=value

// Trouble with the device or the installation, which the user must see: always on standard error, too.
void warn(std::string_view what, std::string_view detail);  // what: detail

// A fault that should not ship, but does not stop the game: a missing picture, a label too long for its place. Players
// are not told; tests and the robot set onFlaw, and fail.
void flaw(std::string_view what);
inline void (*onFlaw)(std::string_view what) = nullptr;

}  // namespace platform
