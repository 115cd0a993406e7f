// The facts of a level's race in four rows: grade and name, year and distance, country and course, weather and going.
#pragma once

#include <string>
#include <string_view>

#include "frame/album.h"

namespace ZuvaMainF {

// 555 units wide; the lower rows follow one another at `pitch`.
void Draw_RaceInfo(Album& album, int lLeft, int lTop, int lLevelNo, int pitch = 46);

// The last part of the name of a flag's or grade's picture; empty if there is no picture.
std::string_view flagOf(std::string_view region);        // "HongKong"
std::string gradeOf(int raceClass, bool international);  // "GII_int"

}  // namespace ZuvaMainF
