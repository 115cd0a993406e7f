// What the player's bets on a race have won. Once the race is over, the stable asks the server ("E02") and shows it.
#pragma once

#include <cstdint>

namespace MainScrF {

inline float gCheckRaceandBetting = 0;  // milliseconds until the stable looks for finished races again

// To be called when the server has not given a result. Without this pause, the stable would ask again at once, and open
// one message box after the other.
inline void watchAgainLater() {
    gCheckRaceandBetting = 30000;
}
// To be called when a result has come. It ends the pause, so that the stable looks for the next finished race at once.
inline void watchOn() {
    gCheckRaceandBetting = 0;
}

// The race that is being settled.
inline bool gCheckBetting = false;  // true from when the race is found until the reply has come
inline std::int64_t gBetRaceCount = 0, gBetServerNo = 0;
inline int gBetGroup = 1, gBetRaceNo = 0;

// The first three horses, the dividends for one coin, and the player's stakes on the winning bets. In the names, Q is
// Quinella, PQ is Quinella Place, and T is Tierce. Place has one value each for the first, second and third horse.
// Quinella Place has one each for first with second, first with third, and second with third. The Tierce's dividend is
// for a whole ticket, and its stake is 1 if the player's ticket has won.
inline int gBetSpecialPoint = 0;  // earned with these bets
inline int gBetResultNo1 = 0, gBetResultNo2 = 0, gBetResultNo3 = 0;
inline float gBetWinPay = 0, gBetPlacePay1 = 0, gBetPlacePay2 = 0, gBetPlacePay3 = 0;
inline float gBetQPay = 0, gBetPQPay1 = 0, gBetPQPay2 = 0, gBetPQPay3 = 0;
inline int gBetTierceOpen = 0;
inline float gBetTPay = 0;  // 0: nobody won
inline int gBetWinBet = 0, gBetPlaceBet1 = 0, gBetPlaceBet2 = 0, gBetPlaceBet3 = 0;
inline int gBetQBet = 0, gBetPQBet1 = 0, gBetPQBet2 = 0, gBetPQBet3 = 0, gBetTBet = 0;

void UpdateBettingPaid(std::int64_t lRacCount, int lRacNo);  // the server is not asked for this race again

}  // namespace MainScrF
