// The result of a race for one of the player's horses. The stable asks the server for it ("R04") once the race is over,
// and shows it.
#pragma once

#include <cstdint>

namespace MainScrF {

inline bool gResult_Process = false;       // true from when such a race is found until the reply has come
inline bool gDirectConnectResult = false;  // the player has just ridden: the result can be asked for at once

inline std::int64_t gResult_RacCount = 0;  // the race: meeting, race list and number
inline int gResult_Group = 1, gResult_RacNo = 0;
inline int gResult_RunNo = 0;  // the place

// The prizes: Credits are coins, Coin are diamonds. "Special" is the prize for winning a whole series, "FullWin" the
// one for winning all races of a race list. "Group" is the club. "Reduce" is what the jockey or the club takes.
inline std::int64_t gResult_WinCredits = 0, gResult_SpecialCredits = 0, gResult_FullWinCredits = 0;
inline int gResult_WinCoin = 0, gResult_SpecialCoin = 0, gResult_FullWinCoin = 0;
inline std::int64_t gResult_GroupCredits = 0, gResult_ReduceJockeyCredits = 0, gResult_ReduceGroupCredits = 0;

// The horse before the race.
inline int gOld_HORPoint = 0, gOld_HORWeight = 0;
inline float gOld_HORStarting = 0, gOld_HORTurnRound = 0, gOld_HORControl = 0, gOld_HORBornFlag = 0;
inline float gOld_HORSpeedRatio = 0, gOld_HORPowerRatio = 0, gOld_HORStartingRatio = 0;
inline float gOld_HORTurnRoundRatio = 0, gOld_HORControlRatio = 0, gOld_HORBornFlagRatio = 0;

}  // namespace MainScrF
