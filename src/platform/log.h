// The debug log: one line an entry, on standard error. Control characters are written as codes.
#pragma once

#include <string_view>

namespace platform {

void log(std::string_view name, std::string_view value);  // name=value

// Something that should not ship and that the game lives with: a missing picture, a label too long for its place.
// Players are not told; the robot listens, and fails.
void flaw(std::string_view what);
inline void (*onFlaw)(std::string_view what) = nullptr;

}  // namespace platform
