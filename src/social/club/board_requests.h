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
inline Slots<GroupBoardEntry, boardLength + 1> gMessage_Detail;  // a ring that fills downward, from 1
inline int gMessage_CurNo = 1;                                   // the newest
GroupBoardEntry& boardEntry(int position);                       // from 1, the newest

inline std::string gMessage_UpdateDateTime;   // of the newest message
inline std::string gMessage_RefreshDateTime;  // device time until which nothing is fetched
inline std::string gMessageSendStr;
inline platform::Point gMessageScrollPos;

void PrepareMessageGet();
void PrepareMessageSend();

}  // namespace UserGroupF
