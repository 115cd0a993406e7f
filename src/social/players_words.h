// What other players write is only text: whatever a chat line, a post or a mail holds, it is never looked up as a
// notice of the game, colours nothing, breaks no row, and is no longer than a screen has use for.
#pragma once

#include <string>
#include <string_view>

namespace PubF {

// Each of a field as it travels. Names are read by ArrayStr.
std::string playersLine(std::string_view field);
std::string playersLetter(std::string_view field);  // keeps its line breaks

std::string noticeInOneLine(std::string_view field);  // of the game itself, in the player's language

}  // namespace PubF
