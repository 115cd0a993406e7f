// From the title into the game: which server to use (L01), the account to recover (U02), the login itself (U01), and
// what other subjects have to know before the first scene.
#pragma once

namespace NetProcessF {
void addLoginRequests();
void goOnWithLogin();  // out of the answer to one of its requests
}  // namespace NetProcessF
