// The race calendar as the screens read it: grids indexed [race list 1 to 4][race 1 to 60], filled at login in the
// player's language. Any other list or race reads as 0 or the empty text.
#pragma once

#include <string>

#include "frame/table.h"

namespace RaceF {

inline constexpr int gRL_Count = 5;
inline constexpr int gNoofRaceList = 60;

template <class Value>
using RaceGrid = Slots<Slots<Value, gNoofRaceList + 1>, gRL_Count>;

inline Slots<int, gNoofRaceList + 1> gRaceGroup;
inline Slots<int, gNoofRaceList + 1> gRaceNo;
inline RaceGrid<int> gRaceNoofSec;  // seconds from the next race's start to that of the race after it
inline RaceGrid<std::string> gRaceDesc;
inline RaceGrid<int> gRaceDistance;  // metres
inline RaceGrid<int> gRaceLand;      // a Land
inline RaceGrid<std::string> gRaceRacecourse;
inline RaceGrid<std::string> gRaceLocation;  // country, three letters
inline RaceGrid<int> gRaceClass;             // 8 grade one, 7 grade two, 6 grade three
inline RaceGrid<int> gRaceInt;               // 1 international
inline RaceGrid<int> gRaceActionPoint;
inline RaceGrid<int> gRaceRegisterCredits;
inline RaceGrid<int> gRaceFirstCredits;
inline RaceGrid<int> gRaceSecondCredits;
inline RaceGrid<int> gRaceThirdCredits;
inline RaceGrid<int> gRaceSeries;  // 1 to 9, 0 none
inline RaceGrid<std::string> gRaceCondition;
inline RaceGrid<int> gRaceWT;

void getRaceList();
std::string getClassStr(int lClass, int lInt);

}  // namespace RaceF
