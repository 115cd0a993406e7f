/*
 * Turns the stored numbers and codes of a level's race into picture names and texts, and draws
 * them in rows. A region or class without a picture gives an empty name, and the drawing then
 * leaves the picture out. The pictures come from the caller's album.
 */
#include "zuva/level_facts.h"

#include "frame/draw.h"
#include "frame/number_fonts.h"
#include "race/engine/land.h"
#include "text/catalogue.h"
#include "zuva/levels/levels.h"

namespace ZuvaMainF {

using namespace DrawF;
using namespace PubF;
using namespace ZuvaRaceF;

// The two lists are paired by position: "HKG" is at index 3 and so gives "HongKong". A new region
// needs the same place in both.
std::string_view flagOf(std::string_view region) {
    constexpr std::array regions{"AUS", "FRA", "UAE", "HKG", "JPN", "SGP", "GBR", "USA", "MAC"};
    constexpr Slots<std::string_view, 9> flags{"Australia", "France",         "Dubai",         "HongKong", "Japan",
                                               "Singapore", "United_Kingdom", "United_States", "Macau"};
    return flags[InArray(regions, region)];
}

std::string gradeOf(int raceClass, bool international) {
    // Class 6 gives "GIII", 7 "GII" and 8 "GI". Without this test, class 9 would give a bare "G"
    // and a higher one a negative count of letters.
    if (raceClass < 6 || raceClass > 8) return {};
    return "G" + std::string(9 - raceClass, 'I') + (international ? "_int" : "");
}

void Draw_RaceInfo(Album& album, int lLeft, int lTop, int lLevelNo, int pitch) {
    const auto picture = [&](const std::string& name, int left, int top) {
        DrawSimpleTexture(album["ZVM_race_info_box_" + name], left, top);
    };
    // Draws the bar and its label, and returns where the value goes.
    const auto fact = [&](int column, int row, const std::string& label) {
        // With lLeft 293, lTop 170 and pitch 46, column 1 of row 2 starts at 590, 264, and its
        // value at 718.
        const int left = lLeft + 27 + 270 * column, top = lTop + 2 + pitch * row;
        picture("bar_2", left, top);
        DrawText(label, {left, top, 126, 42});
        return Area{left + 128, top, 128, 42};
    };

    picture("bar_1", lLeft + 28, lTop);
    if (const std::string grade = gradeOf(gZRA_Class[lLevelNo], gZRA_INT[lLevelNo] == 1); !grade.empty())
        picture(grade, lLeft + 28, lTop);
    DrawText(gZRA_Desc[lLevelNo], {lLeft + 142, lTop + 1, 408, 42}, Align::left, yellow);

    DrawZuvaNumber(CStr(gZRA_Year[lLevelNo]), fact(0, 1, TxtF::Race_Year));
    const Area distance = fact(1, 1, TxtF::Race_Distance);
    picture(gZRA_Land[lLevelNo] == kShaTinDirt ? "mud" : "grass", distance.left() - 1, distance.top());
    // The value starts 45 units further right to leave room for the picture of the ground.
    DrawZuvaNumber(CStr(gZRA_Distance[lLevelNo]) + "m", {distance.x + 45, distance.y + 1, 79, 42});

    const Area country = fact(0, 2, TxtF::Race_Regional);
    if (const std::string_view flag = flagOf(gZRA_Region[lLevelNo]); !flag.empty())
        DrawTextureCentred(album["FL_flag_" + std::string(flag)], country);
    DrawText(gZRA_Racecourse[lLevelNo], fact(1, 2, TxtF::Race_Racecourse).inset(3, 0));

    // This one number chooses both the sky and the text for the going; gZRA_Land has no part in
    // either. Numbers outside 1 to 4 show the third sky.
    const int weather = gZRA_Weather[lLevelNo];
    const Area sky = fact(0, 3, TxtF::Race_Weather);
    picture(weather >= 1 && weather <= 3 ? "weather1"
            : weather == 4               ? "weather2"
                                         : "weather3",
            sky.left() + 40, sky.top() + 1);
    DrawText(TxtF::Weather_Str[weather], fact(1, 3, TxtF::Race_Land).inset(3, 0));
}

}  // namespace ZuvaMainF
