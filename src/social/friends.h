// The scene "Friend": the player's friends, and asking a player to become one.
#pragma once

#include <memory>
#include <string>

#include "frame/dates.h"

class SceneScript;

namespace FriendF {

inline PubF::DateTime gFriendListUpdateTime{};  // the list is fresh until then, on the device's clock
void openFriends();
void forgetFriends();  // at a login and a logout

inline std::string gAddFriend_UserID;
void Prepare_FriendRequest();  // asks that player, or tells the user why that is not possible

std::unique_ptr<SceneScript> makeScene();

}  // namespace FriendF
