// The requests about friends, chat rooms, mail, gifts and the profile.
#pragma once

namespace NetProcessF {

void addFriendRequests();
void addChatRequests();
void addMailRequests();
void addGiftRequests();
void addProfileRequests();

}  // namespace NetProcessF
