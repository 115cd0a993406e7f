// The best rides of each level, as far as the server has told them: the player's and the record holder's.
#pragma once

#include <cstdint>
#include <string>

#include "platform/picture.h"
#include "zuva/friends.h"

namespace ZuvaMainF {

// Times are in milliseconds, 0 for none. A ResultNo is the place that the ridden runner took in the historic race.
inline Levels<std::string> gZRA_UserResult;  // a "1" at the number of each runner that the player has won with
inline Levels<std::int64_t> gZRA_UserRaceTime;
inline Levels<int> gZRA_UserResultNo;

// The level's record.
inline Levels<std::int64_t> gZRT_RaceTime, gZRT_USR_ID;
inline Levels<std::string> gZRT_FBID, gZRT_USR_Name;
inline Levels<int> gZRT_HOR_No, gZRT_ResultNo;
inline Levels<std::string> gZRT_RaceStr;            // its replay; empty: not fetched yet
inline Levels<PubF::DateTime> gZRT_UpdateDateTime;  // until then, the record need not be fetched again

inline constexpr std::chrono::hours kRecordKept{4};
inline constexpr char kNoReplay[] = "E";  // in place of a replay: the server has none

void forgetRecords();

const platform::Texture& starOf(int runner);  // on the selected level: full when the player has won with that runner

// The ride of the selected level that a replay shows: a saved one, a friend's or the record.
struct ReplayedRide {
    int runner;  // always 1 to 12, even if the server has sent another number
    std::int64_t rider;
    std::string name;
    int personalBest, record;  // 1: the result screen calls the ride so
};
ReplayedRide replayedRide();

bool missionsDecide();  // whether the selected level has still to be passed; later wins only bring stars and times

}  // namespace ZuvaMainF

namespace PubF {
inline constexpr std::string_view kStarSigns = "0123456789ABC";  // how gUserZuvaResult writes 0 to 12 stars
int getZuvaLevelStar(int lRaceNo);
}  // namespace PubF

namespace ZuvaRaceResultF {
inline int gZuvaResult_UserRaceTime = 0, gZuvaResult_WorldRecord = 0;  // 1: a personal best, the level record
}
