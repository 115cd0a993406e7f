// The club's message board: its latest hundred messages, and asking for newer ones.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"
#include "platform/types.h"

namespace UserGroupF {

struct GroupBoardEntry {
    std::string dateTime, text;
    std::int64_t writer = 0;
    std::string name;
    int lines = 0;  // of the text, once the board has measured it
};

inline constexpr int boardLength = 100;
inline Slots<GroupBoardEntry, boardLength + 1> gMessage_Detail;  // a ring buffer from 1, filled towards lower numbers
inline int gMessage_CurNo = 1;                                   // the newest
GroupBoardEntry& boardEntry(int position);                       // position 1 is the newest

inline std::string gMessage_UpdateDateTime;   // of the newest message
inline std::string gMessage_RefreshDateTime;  // until then (device time), no new messages are fetched
inline std::string gMessageSendStr;
inline platform::Point gMessageScrollPos;

void PrepareMessageGet();
void PrepareMessageSend();

}  // namespace UserGroupF
