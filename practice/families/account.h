// What other families may know of a player's account.
#pragma once

#include <string>

#include "player.h"

namespace practice {

inline constexpr char welcomeCode[] = "KESTROVA01";  // an invitation code that is never used up

// Whether `typed` is the password that the player has chosen, or that of the server if he has chosen none.
bool knowsPassword(const Player& player, const std::string& typed);

}  // namespace practice
