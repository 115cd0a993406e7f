// The answer to a login: everything that a player has and is, in 347 fields.
#pragma once

#include <span>

#include "net/requests.h"

namespace NetProcessF {

// A reply without these two fields counts as lost.
inline constexpr int userIdField = 13;
inline constexpr int passwordField = 14;

inline std::span<void (*const)()> startLists;  // called after the whole reply has been read; set by app/game.cpp

void Result_UserLogin(const Reply& reply);

}  // namespace NetProcessF
