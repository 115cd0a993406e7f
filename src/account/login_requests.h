// The requests that lead from the title into the game: which server to use (L01), the account to recover (U02), and the
// login itself (U01). The race lists and the player's horses follow.
#pragma once

#include <string_view>

namespace NetProcessF {
void startLogin(std::string_view firstRequest = "L01");  // leads into the game
void addLoginRequests();
}  // namespace NetProcessF
