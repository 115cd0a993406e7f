// The names of the horses of the past.
#pragma once

#include <string>

namespace ZuvaRaceF {

// No two of the first 2,800 are alike, and twelve in a row share no word.
std::string historicHorseName(int number, int language);

}  // namespace ZuvaRaceF
