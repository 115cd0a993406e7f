// The requests about friends, chat rooms, mail and gifts.
#pragma once

#include <algorithm>
#include <cstdint>
#include <string>

#include "frame/dates.h"
#include "frame/text_helpers.h"

namespace NetProcessF {

void addFriendRequests();
void addChatRequests();
void addMailRequests();
void addGiftRequests();

// The number of rows that a reply announces in this field, held to those that begin behind it.
inline int rowsAnnounced(const PubF::Fields& fields, int countField, int fieldsInRow) {
    const int behind = std::max(int(fields.size()) - countField - 1, 0);
    return std::clamp(PubF::ArrayInt(fields, countField), 0, (behind + fieldsInRow - 1) / fieldsInRow);
}

// Mail and gifts are dated in seconds from now. The date is one in server time, from which their age is counted.
inline std::string serverDateIn(int seconds) {
    return PubF::DateToStr(PubF::serverNow() + std::chrono::seconds(seconds));
}

}  // namespace NetProcessF
