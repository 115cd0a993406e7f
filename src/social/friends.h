// The friends "Friend", and asking a player to become one.
#pragma once

#include <string>

#include "frame/dates.h"

namespace FriendF {

inline PubF::DateTime gFriendListUpdateTime{};  // the list is fresh until then
void openFriends();

inline std::string gAddFriend_UserID;
void Prepare_FriendRequest();  // asks that player, or tells why not

}  // namespace FriendF
