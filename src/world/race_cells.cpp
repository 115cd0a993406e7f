/*
 * Turns a race's entries in the calendar grids into icons and a coloured distance bar, reading the
 * grids anew at each call.
 */
#include "world/race_cells.h"

#include "frame/number_fonts.h"
#include "frame/textures.h"
#include "text/catalogue.h"
#include "world/race_calendar.h"

namespace RaceF {

using namespace PubF;

// The international icon goes before the grade, as in getClassStr().
platform::Texture gradeIcon(int group, int race) {
    if (gRaceInt[group][race] == 1) return TexPT_icon_GIint;
    const int raceClass = gRaceClass[group][race];
    return raceClass == 8   ? TexPT_icon_GI
           : raceClass == 7 ? TexPT_icon_GII
           : raceClass == 6 ? TexPT_icon_GIII
                            : platform::Texture();
}

// The empty first entry lets the place serve as the index.
platform::Texture placeIcon(int place) {
    return Textures<4>{nullptr, TexPT_result_part_1_icon_1st, TexPT_result_part_1_icon_2nd,
                       TexPT_result_part_1_icon_3rd}[place];
}

void DistanceCell::draw(int group, int race, int left, int top) const {
    // Only this kind of ground gets the mud bar; all others get grass.
    constexpr int dirt = 3;
    DrawF::DrawSimpleTexture(gRaceLand[group][race] == dirt ? TexBR_bar_w102_mud : TexBR_bar_w102_grass, left, top);
    DrawNumber(CStr(gRaceDistance[group][race]), {left + 4, top, 64, 60}, Align::right);
    DrawF::DrawTextScroll(TxtF::Horse_Meter, {left + 70, top, 30, 60}, 23);
}

}  // namespace RaceF
