// The twelve runners of each level's race.
#pragma once

#include <string>

#include "race/engine/hooks.h"  // gZRD_ResultNo

namespace ZuvaRaceF {

// What a historic runner has beside the race card's RaceF::gRAC_ values.
inline Runners<std::string> gZRD_JockeyName;
inline Runners<std::string> gZRD_RunningMethodPos, gZRD_Default_RunningMethodPos;  // the places it aims for
inline Runners<std::string> gZRD_GoodRM;                                           // its good running styles
inline Slots<Runners<int>, 6> gZRD_Adj;  // gZRD_Adj1 to gZRD_Adj5: pace adjustment by section of the race
inline Runners<int> gZRD_Track;          // into the straight: 1 inside, 2 outside

// Makes a field the runners on show. A number without a field leaves twelve empty ones.
void getZuva_RaceDetail(int lZRD_No);

// Retries start from the runner's values as they are now.
void keepAsDefault(int horse);

}  // namespace ZuvaRaceF
