/*
 * Shows the races of one of nine series, with its prizes and, where one horse must win them all,
 * the horse that is in it. Tabs change gSelectSeries, and the next frame works out the races and
 * the horse again from that. The races come from race list 1, and the wins from each horse's
 * record of the current meeting. The prize row adds the horse given for a featured series while
 * that event is on.
 */
#include "race/calendar/series.h"

#include <optional>

#include "frame/button.h"
#include "frame/constants.h"
#include "frame/number_fonts.h"
#include "frame/popups.h"
#include "race/calendar/race_columns.h"
#include "text/catalogue.h"
#include "world/events.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_entry.h"

namespace RaceSeriesF {
namespace {

using namespace PubF;
using DrawF::DrawSimpleTexture;
using DrawF::DrawText;
using platform::Picture;
using platform::Texture;

constexpr int allSeries = 9, forOneHorse = 1;
constexpr int prizeTop = 443;

// Kept outside the box so that the scroll position outlives it.
platform::Point gSeriesScrollPos;

// Returns the race numbers in rising order, or nothing if no race belongs to the series.
std::vector<int> racesOf(int series) {
    std::vector<int> races;
    for (int race = 1; race <= RaceF::gNoofRaceList; ++race)
        if (RaceF::gRaceSeries[1][race] == series) races.push_back(race);
    return races;
}

// The record holds one character for each race, counted from 1: in "1Z3", race 1 gives "1" and
// race 2 gives "Z".
std::string placeOf(int horse, int race) {
    return Mid(gHORCurRecord[horse], race, 1);
}

// A player who wins a featured series also gets a horse.
bool isFeatured(int series) {
    const std::string now = DateToStr(serverNow());
    // The dates are compared as text. That matches their order in time as long as all three share
    // one layout with the largest unit first.
    return gEVE_Series_StartDate < now && now < gEVE_Series_EndDate &&
           (series == gEVE_Series_No1 || series == gEVE_Series_No2);
}

void drawAmount(const Texture& icon, int amount, int left) {
    drawGround(Tone::black, {left, prizeTop, 102, 60});
    DrawSimpleTexture(icon, left + 2, prizeTop + 13);
    DrawNumber(CStr(amount), {left + 34, prizeTop, 64, 60}, Align::centre, DrawF::yellow);
}

void drawPrizes() {
    const Area label{143, prizeTop, 192, 60};
    drawGround(Tone::blue, label);
    DrawText(TxtF::Race_SeriesObtain, label);
    drawAmount(TexPT_Credits_icon, gSeriesCredits[gSelectSeries], 335);
    drawAmount(TexPT_Coin_icon, gSeriesCoin[gSelectSeries], 437);
    drawGround(Tone::black, {539, prizeTop, 192, 60});
    if (!isFeatured(gSelectSeries)) return;
    // If both featured numbers were the same, the first horse would be shown.
    const bool first = gSelectSeries == gEVE_Series_No1;
    DrawText(first ? gEVE_Series_HHC_Name1 : gEVE_Series_HHC_Name2, {549, prizeTop, 176, 35}, Align::left, DrawF::white,
             0.9f, Fit::cut);
    DrawHorseStar(first ? gEVE_Series_HHC_Born1 : gEVE_Series_HHC_Born2,
                  first ? gEVE_Series_HHC_Grade1 : gEVE_Series_HHC_Grade2, 0, 549, prizeTop + 14);
}

struct Box {
    Box();
    void draw();
    void drawTab(int series) const;
    void touch(const ControlF::Press& press);
    int race(int row) const { return races[std::size_t(row - 1)]; }

    Texture TexRC_icon_win_tag_w52 = Picture::load("RC_icon_win_tag_w52");
    Texture TexUR_use_data_bar = Picture::load("UR_use_data_bar");

    // Filled at the start of each draw, before the table asks race() for its rows.
    std::vector<int> races;
    int gSeriesHorseNo = 0;
    ColumnTable table{{143, 246, 611, 220}};
    std::array<Button, allSeries> ButSeriesNo;
    Button ButSeriesBack{{714, 57, 80, 80}, nullptr, [] { gCloseSeries = true; }, &SoundF::AudClose, true};
};
std::optional<Box> box;

Box::Box() {
    // Each handler copies its own series number; a reference would leave them all with the loop's
    // variable after it is gone. The tabs stand 70 apart, from 136 to 696.
    for (int series = 1; Button & tab : ButSeriesNo) {
        tab = {{136 + 70 * (series - 1), 145, 42, 42}, nullptr, [series] { gSelectSeries = series; }};
        ++series;
    }
    const auto racecourse = [this](int row) { return RaceF::gRaceRacecourse[1][race(row)]; };
    table.columns = RaceF::raceColumns([this](int row) { return race(row); });
    table.columns.push_back({"", 130, {racecourse, cell::text, Align::centre}});
    // Marks the races that the series horse has won, on top of the finished row.
    table.overRow = [this](const Cell& row) {
        if (placeOf(gSeriesHorseNo, race(row.row)) == "1")
            DrawSimpleTexture(TexRC_icon_win_tag_w52, 242, row.area.top());
    };
    table.keptScroll = &gSeriesScrollPos;
}

void Box::draw() {
    // Must come before the drawing, since a tab may have changed the series since the last frame.
    races = racesOf(gSelectSeries);
    gSeriesHorseNo = seriesHorse(gSelectSeries);

    DrawF::Draw_Box(BoxSize::medium, TxtF::Series_Group[gSelectSeries]);
    for (int series = 1; series <= allSeries; ++series) drawTab(series);
    // Without a horse in the series, its condition is shown in place of the name.
    if (gSeriesHorseNo != 0) {
        DrawSimpleTexture(TexUR_use_data_bar, 240, 194);
        DrawText(TxtF::Race_SeriesHorse, {240, 194, 144, 50});
        DrawText(gHORName[gSeriesHorseNo], {396, 194, 240, 50}, Align::left, DrawF::yellow, {}, Fit::cut);
    } else {
        DrawText(TxtF::Series_Condition[gSelectSeries], {111, 198, 652, 42}, Align::centre, DrawF::black);
    }
    table.drawRows(int(races.size()));
    drawPrizes();
}

void Box::drawTab(int series) const {
    const Button& tab = ButSeriesNo[std::size_t(series - 1)];
    const int left = tab.area.left(), top = tab.area.top();
    if (isFeatured(series)) DrawSimpleTexture(TexPT_Horse_icon, {left - 19, top - 4, 30, 30});
    // The coloured tag and the number get the same pressed state, so they move together.
    DrawF::DrawButtonDown(TexRC_timetable_serial_tag[getSeriesColour(CStr(series))], left, top, tab.pressed);
    DrawF::DrawButtonDown(TexRC_timetable_serial[series], left, top, tab.pressed);
    if (series == gSelectSeries) DrawSimpleTexture(TexPT_timetable_serial_tag_selected, left - 2, top - 2);
}

void Box::touch(const ControlF::Press& press) {
    table.touch(press);
    // Holds pointers to the box's own buttons, so that touches reach them and not copies.
    std::vector<Button*> buttons;
    for (Button& tab : ButSeriesNo) buttons.push_back(&tab);
    buttons.push_back(&ButSeriesBack);
    touchButtons(press, buttons);
}

}  // namespace

// Finds the horse that is already committed to a series for one horse. Returns 0 when the series
// is of another type, another race list runs, or no horse qualifies.
int seriesHorse(int series) {
    if (gSeriesType[series] != forOneHorse || RaceF::gRAIGroup != 1) return 0;  // only race list 1 has series
    // Goes through the races first and the horses second, so the earliest race of the series
    // decides. A horse counts if its record is of the current meeting and has something other than
    // "Z" for that race.
    for (const int race : racesOf(series))
        for (int horse = 1; horse <= gStable.rows(); ++horse)
            if (gHORCurRaceCount[horse] == RaceF::gRAICount && !gHORCurRecord[horse].empty() &&
                placeOf(horse, race) != "Z")
                return horse;
    return 0;
}

void Start_Series(int lSeries) {
    box.emplace();
    // Brings in the current meeting's results before the first draw, which takes the series horse
    // and the win tags from the records.
    RaceF::getCurResultFromData(RaceF::gRAICount);
    gSelectSeries = lSeries;
    openBox("Series", gShowSeries, gCloseSeries);
}

void Draw_Series(float) {
    if (!gShowSeries || !box) return;
    box->draw();
    if (nothingAbovePopUps()) box->touch(ControlF::readPress());
    if (!gCloseSeries) return;
    closeBox("Series", gShowSeries, gCloseSeries);
    // Waits until touch() has returned, because the handler that set the flag is part of the box.
    box.reset();
}

}  // namespace RaceSeriesF
