// What the other screens need to know of the player's club.
#pragma once

#include <cstdint>
#include <string>

#include "frame/dates.h"

namespace UserGroupF {

inline std::string gGroupInfo_Name;
inline std::int64_t gGroupInfo_WorldRank = 0;  // 0 none

// Meetings of the championship that the club is entered in and of its challenge, 0 none.
inline std::int64_t gGroupInfo_ChampIn_Count = 0, gGroupInfo_ChampFight_Count = 0;
inline PubF::DateTime gGroupInfo_ChampIn_StartTime{}, gGroupInfo_ChampFight_StartTime{};
void findStartTimes();  // of those two meetings, while they lie ahead

}  // namespace UserGroupF
