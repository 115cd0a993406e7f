// Where on the course a race is: marks, bends, height, and the order of the field.
#pragma once

#include "race/engine/race_state.h"

namespace RunF {

void PrepareDistance();  // once for each race, when distance and course are set

inline float post() {
    return RunV.gRacDistance * 100;
}
inline bool CheckShatin1000() {  // the one race on a straight course
    return RunV.gRacLand == kShaTinTurf && RunV.gRacDistance == 1000;
}

// 0 on a straight. Happy Valley: bends A to F are 1 to 6. Sha Tin: 1 is the earlier bend, 2 the last.
int CheckisRound(float hor);
int SectionAt(int hor);  // the section, 1 to 6: those after the first are 400 m long; 0 outside the race

float CalHVActualUpDown(float hor);  // height of the Happy Valley track, metres
constexpr float CalDispHor(int) {    // runners are drawn this far behind their position
    return 215;
}

void SortHorse();             // rebuilds gRacRunSortHor
int SortHorseHOR(int horse);  // the runner's place now
int FindHorsePos(int place);  // the runner in that place, 1 when nobody is
int FindTheFastestHorseNo();

}  // namespace RunF
