// The best rides of each level, as far as the server has told them: the player's, the record holder's, the friends'.
#pragma once

#include <cstdint>
#include <string>

#include "platform/picture.h"
#include "zuva/levels/levels.h"

namespace ZuvaMainF {

using ZuvaRaceF::Levels;

inline Levels<std::string> gZRA_UserResult;  // a "1" at the number of each runner that the player has won with

// The record.
inline Levels<std::int64_t> gZRT_USR_ID;
inline Levels<std::string> gZRT_USR_Name;
inline Levels<int> gZRT_HOR_No;

inline constexpr int gMaxZuvaFriend = 20;  // the player among them
template <class Value>
using Friends = Slots<Value, gMaxZuvaFriend + 1>;
inline Friends<std::int64_t> gZuvaFriend_USR_ID;
inline Friends<std::string> gZuvaFriend_USR_Name;
inline Levels<Friends<int>> gZuvaFriend_HOR_No;
inline int gZuvaFriend_Temp_Count = 0;  // the friend whose ride is replayed

const platform::Texture& starOf(int runner);  // on the selected level: full when the player has won with that runner

// Whose ride of the selected level a replay shows: a saved race's, a friend's or the record.
struct ReplayedRide {
    int runner;  // 1 to 12, whatever the record says
    std::int64_t rider;
    std::string name;
    int personalBest, record;  // 1: the result calls it so
};
ReplayedRide replayedRide();

}  // namespace ZuvaMainF

// Of the race that is replayed from those kept on the device.
namespace UserInfoF {
inline int gSaveRecord_HOR_No = 0, gSaveRecord_UserRaceTime = 0, gSaveRecord_WorldRecord = 0;
}

namespace ZuvaRaceResultF {
inline int gZuvaResult_UserRaceTime = 0, gZuvaResult_WorldRecord = 0;  // 1: a personal best, the level's record
}
