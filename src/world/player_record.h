// What the player has won so far: places, cups, titles and points of the championships.
#pragma once

#include <cstdint>
#include <string>

#include "frame/dates.h"
#include "frame/table.h"

namespace PubF {

inline std::int64_t gUserRecordRank = 0;
inline std::int64_t gUserINT = 0, gUserG1 = 0, gUserG2 = 0, gUserG3 = 0;
inline std::int64_t gUserFirst = 0, gUserSecond = 0, gUserThird = 0, gUserFourth = 0, gUserLost = 0;
inline std::int64_t gUserNoofFullWin = 0, gUserNoofFullWin2 = 0, gUserNoofFullWin3 = 0, gUserNoofFullWin4 = 0;
inline std::int64_t gUserCupFull = 0, gUserCupINT = 0, gUserCupG1 = 0, gUserCupG2 = 0, gUserCupG3 = 0;
inline int gUserNoofTopTrainer = 0, gUserNoofTopHorse = 0, gUSR_Champ_GRP_ID = 0, gUSR_ChampG1_GRP_ID = 0;
inline std::string gUserSpecialList, gUserSpecialList2, gUserSpecialList3, gUserSpecialList4;
inline std::string gUserFullWin, gUserFullWin2, gUserFullWin3, gUserFullWin4;
inline Slots<int, 16> gUserTopCup;  // 1 to 15

// Of the current meeting.
inline int gCurUserPoint = 0, gCurUserINT = 0, gCurUserG1 = 0, gCurUserG2 = 0, gCurUserG3 = 0;
inline int gCurUserFirst = 0, gCurUserSecond = 0, gCurUserThird = 0, gCurUserFourth = 0, gCurUserLost = 0;
inline std::string gCurUserRecord;

inline std::int64_t gUSR_CoinChamp_Count = 0;
inline DateTime gUSR_CoinChamp_StartTime = platform::now();

// World tour.
inline std::string gUserWorldCurRecord, gUserWorldFinishTime, gUserWorldGiftHorse;
inline Slots<int, 7> gUserWorldGift, gUserWorldGiftNo, gUserWorldGiftQty;

// Zuva championships, played alone and online.
inline std::int64_t gUserZuvaChampPoint = 0, gUserZuvaChampFirst = 0, gUserZuvaChampSecond = 0;
inline std::int64_t gUserZuvaChampThird = 0, gUserZuvaChampFourth = 0, gUserZuvaChampLost = 0;
inline std::int64_t gUserZuvaOnlineChampPoint = 0, gUserZuvaOnlineChampFirst = 0, gUserZuvaOnlineChampSecond = 0;
inline std::int64_t gUserZuvaOnlineChampThird = 0, gUserZuvaOnlineChampFourth = 0, gUserZuvaOnlineChampLost = 0;

// Clears those of the values above that the reply to a login does not set.
inline void forgetRecord() {
    gCurUserPoint = gCurUserINT = gCurUserG1 = gCurUserG2 = gCurUserG3 = 0;
    gCurUserFirst = gCurUserSecond = gCurUserThird = gCurUserFourth = gCurUserLost = 0;
    gCurUserRecord = gUserSpecialList2 = gUserSpecialList3 = gUserSpecialList4 = "";
    gUserWorldCurRecord = gUserWorldFinishTime = "";
}

}  // namespace PubF
