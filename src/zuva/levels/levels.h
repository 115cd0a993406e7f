// The hundred levels of the Zuva jockey mode. Each is a race of the past that the player rides again.
#pragma once

#include <string>

#include "frame/table.h"
#include "world/racecourses.h"

namespace ZuvaRaceF {

inline constexpr int kLevels = 100;  // a server may count more levels, but those have no race
template <class Value>
using Levels = Slots<Value, kLevels + 1>;

inline int gZuva_TotalLevel = kLevels;
inline int gZuva_OpenRace = 0;  // the highest level that may be played

inline constexpr int gZuva_ZuvaChampSelectRace = 70;  // the championship runs levels 2 to this one
inline constexpr int gZuvaChampFirst_AddPoint = 20, gZuvaChampSecond_AddPoint = 10, gZuvaChampThird_AddPoint = 8,
                     gZuvaChampFourth_AddPoint = 4;

// The levels as this login knows them: in the player's language, and with the server's corrections.
inline Levels<int> gZRA_ZRD_No;  // the field of runners, for getZuva_RaceDetail
inline Levels<int> gZRA_Year, gZRA_Distance, gZRA_Land, gZRA_Class, gZRA_INT, gZRA_Weather;
inline Levels<std::string> gZRA_Desc, gZRA_Racecourse, gZRA_Region;
inline Levels<int> gZRA_EasyMode, gZRA_EasyModeResultNo, gZRA_RaceHint;
inline Levels<std::string> gZRA_Condition;  // missions
inline Levels<std::string> gZRA_Youtube;
inline Levels<std::string> gZRA_UpdateDateTime;  // its last change; a race that was saved before may end differently

void getZuva_RaceList();  // fills these lists from the built-in table

struct Level {
    int field = 0;  // its number, from which the runners follow
    int year = 0;
    RaceF::Names name;
    RaceF::Racecourse racecourse;
    int distance = 0, land = 0;
    int grade = 0;  // 8 grade one, 7 grade two, 6 grade three
    bool international = false;
    int weather = 0;
    int easing = 0;  // percent of their top power that the rivals lose
    int lead = 0;    // points of speed that the favourite has over the rest
    const char* missions = "";
    const char* tuned = "";  // when the race was last changed; the game warns before it replays a race saved earlier
};
const Level& builtInLevel(int level);  // 1 to 100; else an empty one

}  // namespace ZuvaRaceF
