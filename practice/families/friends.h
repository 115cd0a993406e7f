// What other families may know of a player's friends.
#pragma once

#include <cstdint>
#include <vector>

#include "player.h"

namespace practice {

const std::vector<std::int64_t>& friendsOf(const Player& player);  // players and rivals

}  // namespace practice
