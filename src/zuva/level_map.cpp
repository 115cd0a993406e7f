/*
 * Draws one page of levels and turns a tap on a spot into the selected level. GetStartLevel()
 * finds the page, the arrows change only lStartLevel, and Draw_RaceList() decides on each drawing
 * which buttons are shown. A tapped spot ends in open(), which sets gSelectZuvaLevel and has the
 * level's records prepared.
 */
#include "zuva/level_map.h"

#include "frame/number_fonts.h"
#include "frame/session.h"
#include "race/engine/land.h"
#include "world/account.h"
#include "world/race_kind.h"
#include "world/tutorial.h"
#include "zuva/level_facts.h"
#include "zuva/level_records.h"
#include "zuva/level_start.h"

namespace ZuvaMainF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace ZuvaRaceF;

struct Offset {
    int x = 0, y = 0;
};
// Flag and grade stand on the side of a spot that faces away from the stable.
struct Place {
    Offset corner, flag, grade;
};
// Entry 0 is a filler, so that spots 1 to 10 can be used as indexes. Flag and grade are offsets
// from the corner: the flag of spot 1 is drawn at 120 - 17 = 103, 110 - 17 = 93.
constexpr Slots<Place, LevelMap::kSpots + 1> places{
    Place{},
    Place{{120, 110}, {-17, -17}, {84, -16}},
    Place{{297, 110}, {-17, -17}, {84, -16}},
    Place{{471, 90}, {-17, -17}, {84, -16}},
    Place{{634, 132}, {-17, -17}, {84, -16}},
    Place{{728, 255}, {85, -17}, {84, 84}},
    Place{{634, 377}, {-17, 85}, {84, 84}},
    Place{{471, 422}, {-17, 85}, {84, 84}},
    Place{{297, 402}, {-17, 85}, {84, 84}},
    Place{{120, 400}, {-17, 85}, {84, 84}},
    Place{{60, 255}, {-17, -17}, {-16, 84}},
};

// The total can come from the server, so it is capped at kLevels, the highest level number the
// game handles.
int lastLevel() {
    return std::min(gZuva_TotalLevel, kLevels);
}

}  // namespace

Area LevelMap::spot(int place) {
    return {places[place].corner.x, places[place].corner.y, 107, 107};
}

LevelMap::LevelMap() {
    for (int i = 1; i <= 7; ++i) TexZVM_menu_bg[i] = platform::Picture::load("ZVM_menu_bg" + CStr(i));
    // The handler reads lStartLevel when it is tapped, not now, so the same button serves each
    // page: spot 3 opens level 13 when the page starts at 11.
    for (int place = 1; place <= kSpots; ++place)
        ButRaceNo[place] = {spot(place), nullptr, [this, place] { open(lStartLevel + place - 1); }, &SoundF::AudClick};
}

void LevelMap::GetStartLevel() {
    gSelectZuvaLevel = std::clamp(gSelectZuvaLevel, 0, lastLevel());
    // The whole-number division finds the page: level 20 gives 19 / 10 * 10 + 1 = 11, and level 21
    // gives 21. Level 0 also lands on page 1, as -1 / 10 is 0.
    lStartLevel = (gSelectZuvaLevel - 1) / kSpots * kSpots + 1;
}

void LevelMap::Draw_BG() {
    lZuvaMainBGInterval += gTimeElapsed;
    if (lZuvaMainBGInterval >= 1000) {
        // Subtracting instead of setting to 0 carries the rest over, so the pace stays even: 1016
        // leaves 16. Picture 1 is the fixed background, and 2 to 7 take turns over it.
        lZuvaMainBGInterval -= 1000;
        lZuvaMainBGNo = lZuvaMainBGNo == 7 ? 2 : lZuvaMainBGNo + 1;
    }
    DrawSimpleTexture(TexZVM_menu_bg[1], 30, 77);
    DrawSimpleTexture(TexZVM_menu_bg[lZuvaMainBGNo], 66, 113);
}

// Levels the player has not reached are drawn but get no button. With the page at 21, the player
// at 23 and 25 levels in all, spots 1 to 3 can be tapped, 4 and 5 are locked, and 6 to 10 stay
// empty.
void LevelMap::Draw_RaceList() {
    for (int place = 1; place <= kSpots; ++place) {
        const int level = lStartLevel + place - 1;
        ButRaceNo[place].shown = level <= std::min(gUserZuvaLevel, lastLevel());
        if (level <= lastLevel()) Draw_RaceButton(level, place);
    }
    ButPrevRaceNo.shown = lStartLevel > kSpots;
    ButNextRaceNo.shown = lStartLevel + kSpots <= lastLevel();
    drawButtons({&ButPrevRaceNo, &ButNextRaceNo});
}

void LevelMap::Draw_RaceButton(int level, int place) {
    const auto [corner, flagAt, gradeAt] = places[place];
    const auto [x, y] = corner;
    const bool locked = level > gUserZuvaLevel, newest = level == gUserZuvaLevel, pressed = ButRaceNo[place].pressed;
    {
        // The tint lives only in this block, so it is gone before the spot itself is drawn.
        const Tint shade(locked ? Color{0.4f, 0.4f, 0.4f, 1} : gDefaultColor);
        if (const std::string flag(flagOf(gZRA_Region[level])); !flag.empty())
            DrawSimpleTexture(album["SFL_flag_" + flag], x + flagAt.x, y + flagAt.y);
        if (const std::string grade = gradeOf(gZRA_Class[level], gZRA_INT[level] == 1); !grade.empty())
            DrawSimpleTexture(album["CLA_race_spot_" + grade], x + gradeAt.x, y + gradeAt.y);
    }
    if (locked) {
        DrawSimpleTexture(album["ZVM_race_spot_dark"], x, y);
        DrawSimpleTexture(album["ZVM_race_spot_dark_lock"], x + 33, y - 10);
    } else {
        const int land = gZRA_Land[level], weather = gZRA_Weather[level];
        const std::string course = land == kHappyValley ? "grass_night" : land == kShaTinDirt ? "mud" : "grass";
        DrawButtonDown(album["ZVM_race_spot_" + course], x, y, pressed);
        // Rain and the light of the newest level are laid over the course picture, so they must be
        // drawn after it.
        if (weather == 4 || weather == 5) DrawButtonDown(album["ZVM_race_spot_rain"], x, y, pressed);
        if (newest) DrawTextureShrink(album["ZVM_race_spot_light"], x - 2, y - 2, {1, 1});
    }
    if (const int stars = getZuvaLevelStar(level); stars > 0)
        DrawButtonDown(album["ZVM_race_frame_light_" + CStr(stars)], x - 5, y - 5, pressed);
    DrawZuvaRaceNo(x, y, level, newest);
}

bool LevelMap::Touch(const ControlF::Press& press) {
    std::vector<Button*> buttons{&ButPrevRaceNo, &ButNextRaceNo};
    for (int place = 1; place <= kSpots; ++place) buttons.push_back(&ButRaceNo[place]);
    return touchButtons(press, buttons);
}

// The level must be selected before PrepareRecordTimeInfo(), which looks up the records of
// gSelectZuvaLevel.
void LevelMap::open(int level) {
    if (gNewUser == lesson::pickLevel) gNewUser = lesson::startLevel;
    gSelectZuvaLevel = level;
    PrepareRecordTimeInfo();
}

}  // namespace ZuvaMainF
