// The server's corrections of a level and its runners, and how far apart the runners' speeds then lie.
#pragma once

#include <string>

#include "zuva/levels/levels.h"

namespace ZuvaMainF {

inline ZuvaRaceF::Levels<std::string> gZRA_UpdateStr;  // empty: not fetched yet; "~": nothing to change

inline int gRacMinMinSpeed = 0, gRacMinMaxSpeed = 0;  // of the slowest runner
inline int gRacMaxMinSpeed = 0, gRacMaxMaxSpeed = 0;  // of the fastest
inline int gRacAddSpeedFlag = 0;                      // a tenth of what lies between them, at least 1

void ZuvaRaceDetail_Update();  // of the selected level, whose runners have just been loaded; measures the spread
void measureSpeedSpread();
int heldSpeed(int speed);  // limits a speed that may come from a server, so that sums of speeds cannot overflow

}  // namespace ZuvaMainF
