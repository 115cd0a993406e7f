// The answer to a login: everything that a player has and is, in 347 fields.
#pragma once

#include <span>

#include "net/requests.h"

namespace NetProcessF {

// Without these there is no account.
inline constexpr int userIdField = 13;
inline constexpr int passwordField = 14;

inline std::span<void (*const)()> startLists;  // after its last field; the table stands in app/

void Result_UserLogin(const Reply& reply);

}  // namespace NetProcessF
