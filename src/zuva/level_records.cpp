/*
 * Reads the stars, wins and record rides of the levels from the shared tables, and empties those
 * tables. Apart from the star count, the answers concern the level in gSelectZuvaLevel.
 */
#include "zuva/level_records.h"

#include "frame/session.h"
#include "frame/textures.h"
#include "race/engine/hooks.h"
#include "social/profile/profile.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "zuva/levels/levels.h"

// Each level has one sign, counted from 1: a "B" in fifth place means 11 stars for level 5. A
// missing or unknown sign counts as 0.
int PubF::getZuvaLevelStar(int lRaceNo) {
    const std::string sign = Mid(gUserZuvaResult, lRaceNo, 1);
    return sign.empty() ? 0 : std::max(InArray(kStarSigns, sign[0]), 0);
}

namespace ZuvaMainF {

using namespace PubF;

void forgetRecords() {
    gZRA_UserResult = gZRT_FBID = gZRT_USR_Name = gZRT_RaceStr = {};
    gZRA_UserRaceTime = gZRT_RaceTime = gZRT_USR_ID = {};
    gZRA_UserResultNo = gZRT_HOR_No = gZRT_ResultNo = {};
    // With these times cleared, PrepareRecordTimeInfo() asks the server again.
    gZRT_UpdateDateTime = {};
}

// The player's newest level is not passed yet. Only the last level stays the newest one after it has been passed.
bool missionsDecide() {
    const bool lastIsPassed = gSelectZuvaLevel >= ZuvaRaceF::gZuva_TotalLevel && getZuvaLevelStar(gSelectZuvaLevel) > 0;
    return gSelectZuvaLevel == gUserZuvaLevel && !lastIsPassed;
}

const platform::Texture& starOf(int runner) {
    const bool won = Mid(gZRA_UserResult[gSelectZuvaLevel], runner, 1) == "1";
    return won ? TexZVM_race_info_box_star : TexZVM_race_info_box_star_blank;
}

ReplayedRide replayedRide() {
    using namespace UserInfoF;
    // The slot is the one that PrepareUserRecordTimeStr() has stored; it matters only for a
    // friend's ride. A saved ride goes before a friend's, and the record is the default.
    const int level = gSelectZuvaLevel, slot = gZuvaFriend_Temp_Count;
    ReplayedRide ride{gZRT_HOR_No[level], gZRT_USR_ID[level], gZRT_USR_Name[level], 0, 1};
    if (gSaveRecordReplayMode)
        ride = {gSaveRecord_HOR_No, gUserID, gUserName, gSaveRecord_UserRaceTime, gSaveRecord_WorldRecord};
    else if (gZuvaFriendReplayMode)
        ride = {gZuvaFriend_HOR_No[level][slot], gZuvaFriend_USR_ID[slot], gZuvaFriend_USR_Name[slot], 1, 0};
    if (ride.runner < 1 || ride.runner > RaceF::gNoofRacingHorse) ride.runner = 1;
    return ride;
}

}  // namespace ZuvaMainF
