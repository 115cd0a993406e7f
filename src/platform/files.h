// Files that must not get lost.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace platform {

std::optional<std::string> readFile(const std::string& path);  // nothing when it cannot be read

// The old file or the new one stands there at any moment, never a part of it. Only its owner may read it. False: the
// device refused, which is logged. Then the old file still stands, or in rare cases the new one.
bool replaceFile(const std::string& path, std::string_view text);

std::uint64_t checksum(std::string_view text);

}  // namespace platform
