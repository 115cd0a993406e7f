/*
 * Draws the bar across the top of the screen and keeps the race countdown and the heart count
 * current. Each Draw_TopBar() first runs followRaceClock(), then draws the standard bar, a Zuva
 * bar or the bar of a Zuva race. Hearts are not added one by one: getHeartDate() works them out
 * from the time when all will be back and stores gNoofHeart, so it has to run before that number
 * is drawn.
 */
#include "world/top_bar.h"

#include <algorithm>
#include <array>

#include "frame/constants.h"
#include "frame/draw.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/sound.h"
#include "frame/text_helpers.h"
#include "frame/textures.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/meeting_clock.h"

namespace PubF {
namespace {

using DrawF::DrawSimpleTexture;
using DrawF::white;
using DrawF::yellow;
using platform::Texture;

std::string counter(std::int64_t value, std::int64_t most) {
    return CStr(value) + '/' + CStr(most);
}
std::string ranchCounter() {
    return counter(gRanchHorse, gVIPMaxRanchHorse[gUserVIP]);
}

void drawActionPoints() {
    DrawNumber(counter(getCurActionPoint(), gMaxActionPoint), {551, 6, 90, 30}, Align::centre, yellow);
}

void drawWeather(const RaceOnBar& race) {
    // gRaceWeather belongs to one race. For another race the value becomes 0, which leaves the
    // plate empty.
    const int weather = race == RaceF::gRaceOfWeather ? RaceF::gRaceWeather : 0;
    // Indexed by the weather number: entry 0 only fills the place, and 1 and 2 share an icon.
    const std::array<const Texture*, 5> icons{nullptr, &TexPT_info_tag_weather_1, &TexPT_info_tag_weather_1,
                                              &TexPT_info_tag_weather_2, &TexPT_info_tag_weather_3};
    DrawSimpleTexture(TexPT_info_tag_weather, 397, 2);
    // Must come before the lookup: 0 would dereference the null entry, and 5 would read past the
    // end of the array.
    if (weather < 1 || weather > 4) return;
    DrawSimpleTexture(*icons[static_cast<std::size_t>(weather)], 401, 3);
    DrawF::DrawText(TxtF::Weather_Str[weather], {439, 3, 79, 34}, Align::centre, white, {0.75f, 0.8f});
}

const Texture* gradeIcon(int group, int race) {
    // An international race gets this icon whatever its class, so the class decides only for the
    // others.
    if (RaceF::gRaceInt[group][race] == 1) return &TexPT_icon_GIint;
    switch (RaceF::gRaceClass[group][race]) {
        case 8:
            return &TexPT_icon_GI;
        case 7:
            return &TexPT_icon_GII;
        case 6:
            return &TexPT_icon_GIII;
        default:
            return nullptr;
    }
}

RaceOnBar currentRace() {
    return {RaceF::gRAICount, RaceF::gRAIRacNo};
}

// Stands in place of the race's name while one of the player's horses waits for the start.
void drawRacingReady() {
    static float shown = 0;
    static bool lit = false;
    shown += gTimeElapsed;
    if (shown >= 300) {
        // Subtracting 300 instead of setting 0 keeps the overshoot: 290 plus a step of 25 makes
        // 315, which flips the colour and carries 15 over.
        shown -= 300;
        lit = !lit;
    }
    DrawF::DrawText(TxtF::Race_RacingReady, {144, 4, 254, 33}, Align::left, lit ? yellow : DrawF::gray, 0.9f);
}

void drawStandardBar(TopBar type, const RaceOnBar& shown) {
    const int group = RaceF::CheckGroupFromRacCount(shown.meeting), race = shown.number;
    DrawSimpleTexture(TexPT_bar_top, 0, 0);
    DrawNumber(CStr(gCoin), {692, 6, 55, 30}, Align::centre, yellow);
    DrawNumber(CStr(gCredits), {786, 6, 81, 30}, Align::centre, yellow);
    if (type == ranchBar) {
        DrawSimpleTexture(TexPT_number_horse_tag, 444, 0);
        DrawNumber(ranchCounter(), {497, 6, 104, 30});
    } else {
        if (type == stableBar) {
            DrawSimpleTexture(TexPT_number_horse_tag_race, 403, 0);
        } else {
            drawWeather(shown);
        }
        DrawSimpleTexture(TexPT_tag_engry, 524, 0);
        if (type == stableBar && gStable.rows() > 0)
            DrawNumber(counter(MainScrF::gSelectHorseNo, gStable.rows()), {451, 6, 70, 30});
        drawActionPoints();
    }

    if (shown == currentRace()) {
        gRaceRemindSec = static_cast<int>(DrawRemindTime(serverNow(), RaceF::gRaceStartTimeCur, -12, 11));
        // Either value will do, so a slow frame that steps from 31 to 29 still sets off the sound.
        if (gRaceRemindSec == 29 || gRaceRemindSec == 30)
            SoundF::SoundPlay(0, SoundF::AudLast5Sec, SoundF::gSoundVolume, true);
    } else {
        // Two equal times leave nothing to count down for a race other than the current one.
        // gRaceRemindSec keeps the current race's seconds from followRaceClock().
        DrawRemindTime(platform::now(), platform::now(), -12, 11);
    }
    DrawNumber(CStr(race), {59, 6, 30, 30});
    if (const Texture* icon = gradeIcon(group, race)) DrawSimpleTexture(*icon, 90, 3);
    // The empty() test comes first because back() on an empty container is undefined.
    const bool onRaceCard =
        !LoadingBoxF::gLoadingSceneArr.empty() && LoadingBoxF::gLoadingSceneArr.back() == "RaceCard";
    // The notice replaces the name only when a horse is entered, 30 seconds or less remain and the
    // race card is not on top. It reads gRaceRemindSec, so the clock above has to be drawn first.
    if (RaceF::gRaceCurRegisterHORNo < 1 || gRaceRemindSec > 30 || onRaceCard) {
        Draw_RaceName(group, race, 144, 8);
    } else {
        drawRacingReady();
    }
}

// Hearts, the time until the next one, and diamonds.
void drawZuvaBar(int left) {
    DrawSimpleTexture(TexZTP_top_bar_1, left, 0);
    DrawSimpleTexture(TexZTP_top_bar_2, left + 290, 0);
    // Called before gNoofHeart is read below, because it also updates that count.
    const std::string nextHeart = getHeartDate();
    const int height = heightOf(TexZTP_top_bar_2);
    DrawZuvaNumber(nextHeart, {left + 59, 0, 136, height});
    DrawZuvaNumber(CStr(gNoofHeart), {left + 8, -1, 40, height});
    DrawZuvaNumber(CStr(gCoin), {left + 342, 0, 130, height});
}

void drawZuvaRaceBar(const ZuvaRaceOnBar& race) {
    const auto [level, raceClass, abroad, name] = race;
    // The returned text is not needed here; the call refreshes gNoofHeart for the last line.
    getHeartDate();
    platform::gui::fill(ARect(0, 0, 867, 46), {0.04f, 0.1f, 0.14f, 1});  // covers the sky between the bar's plates
    DrawF::DrawTextureWidened(TexZTP_race_card_top_bar_1, {2, 2, 602, heightOf(TexZTP_race_card_top_bar_1)});
    DrawZuvaNumber(CStr(level), {8, 2, 120, heightOf(TexZTP_race_card_top_bar_1)});
    // Every class other than 8 and 7 gets the grade three plate, while gradeIcon() gives no icon
    // for a class outside 6 to 8 unless the race is international.
    const Texture& grade = raceClass == 8 ? (abroad ? TexZTP_race_card_top_bar_GI_int : TexZTP_race_card_top_bar_GI)
                           : raceClass == 7
                               ? (abroad ? TexZTP_race_card_top_bar_GII_int : TexZTP_race_card_top_bar_GII)
                               : (abroad ? TexZTP_race_card_top_bar_GIII_int : TexZTP_race_card_top_bar_GIII);
    DrawSimpleTexture(grade, 133, 4);
    DrawF::DrawText(name, {222, 2, 372, 38}, Align::left, yellow);
    DrawSimpleTexture(TexZTP_race_card_top_bar_2, 607, 2);
    const int height = heightOf(TexZTP_race_card_top_bar_2);
    DrawZuvaNumber(CStr(gCoin), {656, 2, 104, height});
    DrawZuvaNumber(CStr(gNoofHeart), {810, 2, 48, height});
}

// Runs for the Zuva bars too, so gRaceRemindSec stays current on screens that draw no race clock.
void followRaceClock() {
    RaceF::getCurRaceInfo();
    gRaceRemindSec = DateBetweenToSecond(serverNow(), RaceF::gRaceStartTimeCur);
}

void drawBar(TopBar bar, const RaceOnBar& race) {
    if (bar == zuvaBar) {
        drawZuvaBar(180);
    } else if (bar == zuvaRanchBar) {
        // Starts at 40 instead of 180, which leaves room for the horse counter's plate at 620.
        drawZuvaBar(40);
        DrawSimpleTexture(TexZTP_top_bar_3, 620, 0);
        DrawNumber(ranchCounter(), {680, 0, 130, heightOf(TexZTP_top_bar_3)});
    } else {
        drawStandardBar(bar, race);
    }
}

}  // namespace

void Draw_TopBar(TopBar bar) {
    followRaceClock();
    drawBar(bar, currentRace());
}

void Draw_TopBar(TopBar bar, const RaceOnBar& race) {
    followRaceClock();
    drawBar(bar, race);
}

void Draw_TopBar(const ZuvaRaceOnBar& race) {
    followRaceClock();
    drawZuvaRaceBar(race);
}

// The text box begins 10 above the given top: the standard bar passes 8, so the box runs from -2
// to 42.
void Draw_RaceName(int lGroup, int lRacNo, int left, int top) {
    const std::string& name = RaceF::gRaceDesc[lGroup][lRacNo];
    const Area area{left, top - 10, 241, 44};
    if (DrawF::inScroll()) {
        DrawF::DrawTextScroll(name, area, asianText() ? 23 : 22);
    } else {
        DrawF::DrawText(name, area, Align::left, yellow, 0.9f);
    }
}

// Gives the wait for the next heart as text and sets gNoofHeart on the way. The seconds until
// gHeartDate tell both. If gMaxHeart were 5, all would be 9000; with 4000 seconds missing, (9000 -
// 4000) / 1800 gives 2 hearts, and 4000 % 1800 leaves 400 seconds until the third.
std::string getHeartDate() {
    constexpr int secondsAHeart = 1800;
    constexpr int all = gMaxHeart * secondsAHeart;
    // If the date cannot be read, no heart is missing. However far ahead the date is, no more than all are missing.
    const int missing = isDate(gHeartDate) ? std::min(DateBetweenToSecond(serverNow(), StrToDate(gHeartDate)), all) : 0;
    // The division rounds down, so a heart counts only when its full 1800 seconds have passed: one
    // missing second already gives gMaxHeart - 1. Since missing is at most all, the count cannot
    // fall below 0.
    gNoofHeart = missing < 1 ? gMaxHeart : (all - missing) / secondsAHeart;
    if (missing < 1) return "FULL";
    return getRemindTime(missing % secondsAHeart);
}

}  // namespace PubF
