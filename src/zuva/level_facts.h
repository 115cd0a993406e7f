// The facts of a level's race in four rows: grade and name, year and distance, country and course, weather and going.
#pragma once

#include <string>
#include <string_view>

#include "frame/album.h"

namespace ZuvaMainF {

// 555 units wide; the lower rows follow one another at `pitch`.
void Draw_RaceInfo(Album& album, int lLeft, int lTop, int lLevelNo, int pitch = 46);

// How the names of pictures end; empty when there is none.
std::string_view flagOf(std::string_view region);        // "HongKong"
std::string gradeOf(int raceClass, bool international);  // "GII_int"

}  // namespace ZuvaMainF
