// Makes the texts of other players safe to show. A chat line, a post or a mail from a player is never taken for a
// message key of the game. It cannot change colours or break the layout, and its length is limited.
#pragma once

#include <string>
#include <string_view>

namespace PubF {

// All of these take a field as the server sent it. Names are read by ArrayStr instead.
std::string playersLine(std::string_view field);
std::string playersLetter(std::string_view field);  // keeps its line breaks

std::string noticeInOneLine(std::string_view field);  // a text of the game itself, in the player's language

}  // namespace PubF
