// The names of the horses in the historic races.
#pragma once

#include <string>

namespace ZuvaRaceF {

// No two of the first 2,800 are alike, and twelve in a row share no word.
std::string historicHorseName(int number, int language);

}  // namespace ZuvaRaceF
