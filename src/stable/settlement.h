// What the bets on a race have won. The stable asks for it with "E02" once the race is over, and shows it.
#pragma once

#include <cstdint>

namespace MainScrF {

inline float gCheckRaceandBetting = 0;  // milliseconds until the stable looks for finished races again

// For a result that is not to be had now. Without a pause the stable would open one box after the other.
inline void watchAgainLater() {
    gCheckRaceandBetting = 30000;
}
// The result has come, perhaps at the second asking: what else is due need not wait out that pause.
inline void watchOn() {
    gCheckRaceandBetting = 0;
}

// The race that is being settled.
inline bool gCheckBetting = false;  // from when it is found until the reply
inline std::int64_t gBetRaceCount = 0, gBetServerNo = 0;
inline int gBetGroup = 1, gBetRaceNo = 0;

// Its first three, the dividends for one coin, and the player's stakes on what won. Place: first, second and third.
// Quinella Place: first with second, first with third, second with third.
inline int gBetSpecialPoint = 0;
inline int gBetResultNo1 = 0, gBetResultNo2 = 0, gBetResultNo3 = 0;
inline float gBetWinPay = 0, gBetPlacePay1 = 0, gBetPlacePay2 = 0, gBetPlacePay3 = 0;
inline float gBetQPay = 0, gBetPQPay1 = 0, gBetPQPay2 = 0, gBetPQPay3 = 0;
inline int gBetTierceOpen = 0;
inline float gBetTPay = 0;  // 0: nobody won
inline int gBetWinBet = 0, gBetPlaceBet1 = 0, gBetPlaceBet2 = 0, gBetPlaceBet3 = 0;
inline int gBetQBet = 0, gBetPQBet1 = 0, gBetPQBet2 = 0, gBetPQBet3 = 0, gBetTBet = 0;

void UpdateBettingPaid(std::int64_t lRacCount, int lRacNo);  // the race is not asked for again

}  // namespace MainScrF
