// The twelve runners of each level's race.
#pragma once

#include <string>

#include "race/engine/hooks.h"  // gZRD_ResultNo

namespace ZuvaRaceF {

// Values of a historic runner, in addition to the race card's RaceF::gRAC_ values.
inline Runners<std::string> gZRD_JockeyName;
inline Runners<std::string> gZRD_RunningMethodPos, gZRD_Default_RunningMethodPos;  // places in the field it aims for
inline Runners<std::string> gZRD_GoodRM;                                           // its good running styles
inline Slots<Runners<int>, 6> gZRD_Adj;  // [1 to 5]: pace adjustment by section of the race
inline Runners<int> gZRD_Track;          // into the straight: 1 inside, 2 outside

// Replaces the current runners by those of a field. If there is no field with this number, all twelve are empty.
void getZuva_RaceDetail(int lZRD_No);

// Keeps the runner's present values. Retries start from them.
void keepAsDefault(int horse);

}  // namespace ZuvaRaceF
