// The coin championship "CoinChamp".
#pragma once

#include "frame/dates.h"

namespace CoinChampF {

inline PubF::DateTime gCCS_UpdateTime{};  // what is held of it is fresh until then
void openCoinChampionship();

inline std::int64_t gCCS_TotalCredits = 0, gCCS_TotalCoin = 0;  // coins and diamonds that the finals share out
inline int gCoinChamp_NoofSemPlayer = 0, gCoinChamp_NoofFinalPlayer = 0;  // how many advance to those stages

}  // namespace CoinChampF
