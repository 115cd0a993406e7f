// The requests about friends, chat rooms, mail, gifts and the profile.
#pragma once

#include <string>

#include "frame/dates.h"
#include "frame/text_helpers.h"

namespace NetProcessF {

void addFriendRequests();
void addChatRequests();
void addMailRequests();
void addGiftRequests();
void addProfileRequests();

// Mail and gifts are dated in seconds from now. The date is one in server time, from which their age is counted.
inline std::string serverDateIn(int seconds) {
    return PubF::DateToStr(PubF::serverNow() + std::chrono::seconds(seconds));
}

}  // namespace NetProcessF
