/*
 * Draws the result of a race for the selected horse: the race and the place, what has changed in
 * the horse, the prizes and the horse's record. The gOld_ globals hold the values from before the
 * race and the gHOR tables those of now, so both have to be filled before the screen opens.
 * Draw_HorseResult first moves the blink clock on, which drawBar reads, and then draws the parts
 * one after the other. Closing the box starts an advertisement, except in the tutorial.
 */
#include "stable/race_result.h"

#include <algorithm>

#include "boxes/adverts.h"
#include "frame/album.h"
#include "frame/button.h"
#include "frame/number_fonts.h"
#include "frame/textures.h"
#include "race/calendar/series.h"
#include "race/card/open_card.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/jockeys.h"
#include "world/race_calendar.h"
#include "world/race_cells.h"
#include "world/top_bar.h"

namespace MainScrF {
namespace {

using namespace DrawF;
using namespace PubF;
using namespace RaceF;

// Nine rows of 38 from 132 on end at 474, where the strip with the record begins. drawChanges
// fills eight of them at the most: the rating, six bars and the weight.
constexpr int changesTop = 132, changeHeight = 38, changeRows = 9;
constexpr Font digits{0.9f, 0.9f, 1};

// The series that the race belongs to. The button for it is there only if this is above 0.
int series() {
    return gRaceSeries[gResult_Group][gResult_RacNo];
}

// The screen is closed first, so that the stable is free again whatever the advertisement does.
void close() {
    gMainScreen = noScreen;
    if (gNewUser == 0) AdvViewF::Start_AdvView(AdvViewF::forGift);
}

// One value before and after the race. It is used for the values themselves and for the lengths of
// their bars.
struct Change {
    float before, after;
};

struct RaceResult : Panel {
    void Draw() override { Draw_HorseResult(); }
    bool Touch(const ControlF::Press& press) override {
        // Set again at each touch, because the same panel shows one result after another, and the
        // next race may have no series.
        ButRaceSeries.shown = series() > 0;
        return touchButtons(press, {&ButRaceSeries, &ButRaceStart, &ButResultClose});
    }

    void Draw_HorseResult();
    void drawRace();
    void drawChanges(int horse);
    void drawBar(const Texture& bar, Change ratio, int top) const;
    void drawPrizes(int horse);
    void drawRecord(int horse);

    // Has to stay above ButRaceStart. Members are initialised in the order of their declaration,
    // and that button looks up its picture in the album.
    Album album;
    Button ButRaceSeries{{407, 88, 42, 42}, nullptr, [] { RaceSeriesF::Start_Series(series()); }};
    Button ButRaceStart{
        {328, 521, 220, 48}, &album["HR_btn_race"], [] { RaceCardF::openRaceCard(gResult_RacCount, gResult_RacNo); }};
    Button ButResultClose{{825, 45, 52, 45}, nullptr, close, &SoundF::AudClose, true};
    float lResultInterval = 0;  // 0 to 1000 milliseconds: the bars blink once a second
};

void RaceResult::Draw_HorseResult() {
    // The clock runs only while the box is drawn. The remainder carries over: 990 and a frame of
    // 30 give 20, so the rhythm does not drift.
    lResultInterval = std::fmod(lResultInterval + gTimeElapsed, 1000.0f);
    const int horse = gSelectHorseNo;
    DrawSimpleTexture(album["HR_result_part_1"], 0, 42);
    DrawText(TxtF::Horse_Name, {4, 45, 72, 40});
    DrawText(gHORName[horse], {93, 45, 353, 40}, Align::left, white, {}, Fit::cut);
    DrawText(TxtF::Race_JockeyName, {456, 45, 72, 40});
    DrawText(gUserName, {546, 45, 252, 40}, Align::left, white, {}, Fit::cut);
    drawRace();
    drawChanges(horse);
    drawPrizes(horse);
    drawRecord(horse);
    ButRaceStart.draw();
}

void RaceResult::drawRace() {
    constexpr int dirt = 3;
    const int group = gResult_Group, race = gResult_RacNo;
    DrawNumber(CStr(race), {1, 87, 41, 44}, Align::centre, yellow);
    Draw_RaceName(group, race, 58, 97);
    DrawSimpleTexture(gradeIcon(group, race), 466, 92);
    // Both tags get their background from the kind of track: mud for dirt, and grass for every
    // other value.
    const auto tag = [&](const std::string& words, int left) {
        DrawSimpleTexture(album[gRaceLand[group][race] == dirt ? "HR_tag_mud" : "HR_tag_grass"], left, 86);
        DrawText(words, {left + 2, 86, 94, 44}, Align::centre, white, 0.9f);
    };
    tag(CStr(gRaceDistance[group][race]) + TxtF::Horse_Meter, 534);
    std::string racecourse = gRaceRacecourse[group][race];
    // A name of more than 9 characters is split at its last space to fit the narrow tag: "Royal
    // Old Downs" breaks before "Downs". A long name without a space stays as it is.
    if (const auto gap = racecourse.rfind(' '); gap != racecourse.npos && Len(racecourse) > 9) racecourse[gap] = '\r';
    tag(racecourse, 634);
    // Tag and number are drawn here because ButRaceSeries has no picture of its own. They share
    // its position and its pressed state, so a change of its area has to be made here too.
    if (const Texture& number = TexRC_timetable_serial[series()]) {
        DrawButtonDown(TexRC_timetable_serial_tag[getSeriesColour(CStr(series()))], 407, 88, ButRaceSeries.pressed);
        DrawButtonDown(number, 407, 88, ButRaceSeries.pressed);
    }
    DrawText(TxtF::Race_ResultNo, {738, 89, 72, 40});
    // A place without an icon is written as a number.
    const Texture medal = placeIcon(gResult_RunNo);
    medal ? DrawTextureCentred(medal, {814, 87, 66, 44}) : DrawNumber(CStr(gResult_RunNo), {816, 90, 60, 40});
}

// Shows the rating, and all other values that the race has changed.
void RaceResult::drawChanges(int horse) {
    // The lambdas below share top. Each row takes the next free place, so values that have not
    // changed leave no gap.
    int top = changesTop;
    // Draws the background, the label and an arrow up or down, and none if the value is the same.
    // It returns the y of its own row, as top has already moved on.
    const auto row = [&](const std::string& label, Change value) {
        DrawSimpleTexture(album["HR_result_part_2"], 0, top);
        DrawText(label, {0, top, 151, changeHeight}, Align::centre, white, 0.9f);
        if (value.after != value.before)
            DrawSimpleTexture(album[value.after > value.before ? "MA_arrow_power_up" : "MA_arrow_power_down"], 326,
                              top + 6);
        return std::exchange(top, top + changeHeight);
    };
    const auto numbers = [&](const std::string& label, int before, int after) {
        const int line = row(label, {static_cast<float>(before), static_cast<float>(after)});
        DrawText(CStr(before), {150, line, 80, changeHeight}, Align::centre, white, digits);
        DrawSimpleTexture(album["HR_arrow_change"], 226, line + 7);
        DrawText(CStr(after), {240, line, 80, changeHeight}, Align::centre, yellow, digits);
    };
    // The value decides whether there is a row and where the arrow points, while the ratio gives
    // the length of the bar. Speed and power use their ratio for both.
    const auto bar = [&](const std::string& label, int kind, Change value, Change ratio) {
        if (value.after != value.before) drawBar(album["HR_result_power_bar" + CStr(kind)], ratio, row(label, value));
    };

    const Change speed{gOld_HORSpeedRatio, gHORSpeedRatio[horse]}, power{gOld_HORPowerRatio, gHORPowerRatio[horse]};
    numbers(TxtF::Horse_Point, gOld_HORPoint, gHORPoint[horse]);
    bar(TxtF::Horse_Speed, 1, speed, speed);
    bar(TxtF::Horse_Power, 2, power, power);
    bar(TxtF::Horse_Starting, 3, {gOld_HORStarting, gHORStarting[horse]},
        {gOld_HORStartingRatio, gHORStartingRatio[horse]});
    bar(TxtF::Horse_TurnRound, 3, {gOld_HORTurnRound, gHORTurnRound[horse]},
        {gOld_HORTurnRoundRatio, gHORTurnRoundRatio[horse]});
    bar(TxtF::Horse_Control, 3, {gOld_HORControl, gHORControl[horse]}, {gOld_HORControlRatio, gHORControlRatio[horse]});
    bar(TxtF::Horse_BornFlag, 4, {gOld_HORBornFlag, gHORBornFlag[horse]},
        {gOld_HORBornFlagRatio, gHORBornFlagRatio[horse]});
    if (gHORWeight[horse] != gOld_HORWeight) numbers(TxtF::Horse_Weight, gOld_HORWeight, gHORWeight[horse]);
    // Fills the rest with empty rows. After the rating and two bars, at 132, 170 and 208, six of
    // them follow from 246 to 436.
    for (; top < changesTop + changeRows * changeHeight; top += changeHeight)
        DrawSimpleTexture(album["HR_result_part_2_b"], 0, top);
}

// A lost part of the bar blinks on and off. A gained part changes between bright and grey.
void RaceResult::drawBar(const Texture& bar, Change ratio, int top) const {
    const bool lit = lResultInterval <= 500;
    if (lit || ratio.after > ratio.before) {
        // The tint has to end with this block, because the shorter bar below keeps its full
        // colour.
        const Tint blink(lit ? gDefaultColor : Color{0.6f, 0.6f, 0.6f, 1});
        DrawSimpleTexturePartial(bar, 151, top + 2, std::max(ratio.before, ratio.after));
    }
    DrawSimpleTexturePartial(bar, 151, top + 2, std::min(ratio.before, ratio.after));
}

void RaceResult::drawPrizes(int horse) {
    DrawSimpleTexture(album["HR_result_part_4"], 397, 132);
    DrawText(TxtF::Result_Title, {416, 138, 233, 38}, Align::left, white, 0.9f);
    DrawSimpleTexture(TexPT_Credits_icon, 690, 140);
    DrawSimpleTexture(TexPT_Coin_icon, 799, 140);

    // Lines go down from here in steps of 32. Six entries at the most end at 377, above the total
    // at 389.
    int top = 185;
    double allCoins = 0, allDiamonds = 0;
    const auto line = [&](const std::string& label, double coins, double diamonds) {
        DrawText(label, {416, top, 233, 32}, Align::left, white, 0.8f);
        if (coins > 0) DrawNumber(CStr(coins), {666, top, 80, 32}, Align::right, yellow);
        if (diamonds > 0) DrawNumber(CStr(diamonds), {762, top, 90, 32}, Align::right, yellow);
        top += 32;
    };
    // An entry without coins and diamonds takes no line.
    const auto prize = [&](const std::string& label, std::int64_t coins, int diamonds) {
        allCoins += static_cast<double>(coins);
        allDiamonds += diamonds;
        if (coins > 0 || diamonds > 0) line(label, static_cast<double>(coins), diamonds);
    };
    const auto deduction = [&](const std::string& label, std::int64_t coins) {
        allCoins -= static_cast<double>(coins);
        if (coins <= 0) return;
        // The minus sign has to be drawn before line(), which moves top on. The spaces before the
        // label leave room for it.
        DrawText("-", {657, top, 90, 32}, Align::left, white, {0.8f, 0.8f, 1});
        line("   " + label, static_cast<double>(coins), 0);
    };
    // The percentage is only written into the label. The amount comes ready in
    // gResult_ReduceJockeyCredits and is not worked out from it.
    const int share = JockeyF::gJOCPer[gHORRegisterJOC_ID[horse]];
    prize(TxtF::Result_WinCreditsCoin, gResult_WinCredits, gResult_WinCoin);
    deduction(TxtF::Result_ReduceJockeyCredits + " (" + CStr(share) + "%)", gResult_ReduceJockeyCredits);
    prize(TxtF::Result_SpecialCreditsCoin, gResult_SpecialCredits, gResult_SpecialCoin);
    prize(TxtF::Result_FullWinCreditsCoin, gResult_FullWinCredits, gResult_FullWinCoin);
    prize(TxtF::Result_GroupCreditsCoin, gResult_GroupCredits, 0);
    deduction(TxtF::Result_ReduceGroupCredits, gResult_ReduceGroupCredits);
    // If top has not moved, there was no entry. The first line then says so, without numbers, and
    // there is no total.
    if (top == 185) return line(TxtF::Result_NoWin, 0, 0);
    top = 389;
    line(TxtF::Result_TotalPrize, allCoins, allDiamonds);
}

void RaceResult::drawRecord(int horse) {
    DrawSimpleTexture(album["RR_result_part_3_b"], 0, 473);
    DrawSimpleTexture(album["HR_result_part_3"], 5, 479);
    DrawText(TxtF::Horse_RecordStr, {6, 482, 144, 37}, Align::centre, white, 0.9f);
    int left = 157;
    // Each count takes 90 across, so the seven of them start at 157, 247 and so on up to 697.
    const auto count = [&](const Texture& icon, int races, Color color) {
        DrawSimpleTexture(icon, left, 483);
        DrawText(CStr(races), {left + 49, 481, 37, 37}, Align::centre, color, 0.9f);
        left += 90;
    };
    count(TexPT_icon_GIint, gHORINT[horse], yellow);
    count(TexPT_icon_GI, gHORG1[horse], yellow);
    count(TexPT_icon_GII, gHORG2[horse], yellow);
    count(TexPT_icon_GIII, gHORG3[horse], yellow);
    count(TexPT_icon_First, gHORFirst[horse], yellow);
    count(TexPT_icon_Second, gHORSecond[horse], white);
    count(TexPT_icon_Third, gHORThird[horse], white);
}

}  // namespace

std::unique_ptr<Panel> makeRaceResult() {
    return std::make_unique<RaceResult>();
}

}  // namespace MainScrF
