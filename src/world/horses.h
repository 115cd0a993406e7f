// The player's stable as the server last told it: a row for each horse.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"

namespace PubF {

inline Table gStable;

inline Column<std::int64_t> gHORID{gStable, Field{0}};
inline Column<std::string> gHORName{gStable, Field{1}};
inline Column<std::int64_t> gHORRegisterRaceCount{gStable, Field{2}};  // meeting of the race it is entered in, 0 none
inline Column<int> gHORRegisterRaceNo{gStable, Field{3}};

}  // namespace PubF

namespace MainScrF {
inline int gSelectHorseNo = 0;  // row of the horse that the player looks at, 0 none
}
