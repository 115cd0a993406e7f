#pragma once

#include <cstddef>
#include <string_view>

namespace platform {

// Reads the character that begins at `at`, moves `at` behind it and returns its code; U+FFFD for broken UTF-8.
char32_t nextCharacter(std::string_view text, std::size_t& at);

}  // namespace platform
