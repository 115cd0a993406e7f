// The debug log: one line an entry, on standard error. Control characters are written as codes.
#pragma once

#include <string_view>

namespace platform {

void log(std::string_view name, std::string_view value);  // name=value

}  // namespace platform
