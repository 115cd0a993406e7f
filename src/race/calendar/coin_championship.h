// The coin championship "CoinChamp".
#pragma once

#include "frame/dates.h"

namespace CoinChampF {

inline PubF::DateTime gCCS_UpdateTime{};  // what is held of it is fresh until then
void openCoinChampionship();

}  // namespace CoinChampF
