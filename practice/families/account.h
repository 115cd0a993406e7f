// What other families may know of a player's account.
#pragma once

#include <string>

#include "player.h"

namespace practice {

inline constexpr char welcomeCode[] = "KESTROVA01";  // an invitation code that is never used up

// The password that the player has chosen; until there is one, that which the server issued.
bool knowsPassword(const Player& player, const std::string& typed);

}  // namespace practice
