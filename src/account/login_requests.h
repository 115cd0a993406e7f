// From the title into the game: which server to use (L01), the account to recover (U02), the login itself (U01). The
// player's horses follow.
#pragma once

namespace NetProcessF {
void addLoginRequests();
}
