/*
 * Fills and draws the table of races in one of three views: this meeting, the last one, or the
 * coming races. Cells and their buttons know only a row number, and raceInRow turns it into a race
 * according to gSelectTimeTable, so a row means something only together with the view on show. The
 * constructor builds the columns, scrolls to the remembered row and reads the saved results;
 * Draw_RaceList then runs for each frame and reads them again when the meeting has changed. A
 * touch goes either to PrepareRaceCard, which opens a race card, or to enter, which hands an
 * allowed entry to the mayEnter callback.
 */
#include "race/calendar/timetable.h"

#include "frame/constants.h"
#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "frame/saved_data.h"
#include "frame/session.h"
#include "frame/textures.h"
#include "race/calendar/race_list.h"
#include "race/calendar/series.h"
#include "race/card/card.h"
#include "race/card/open_card.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_entry.h"
#include "world/top_bar.h"

namespace RaceListF {
namespace {

using namespace PubF;
using namespace RaceF;
using namespace TxtF;
using DrawF::DrawSimpleTexture;
using DrawF::DrawTextScroll;
using DrawF::white;
using DrawF::yellow;

// Counted from 1, as table.page is, so table.pages is indexed with one less. The order must match
// the order in which the constructor lists the pages.
enum Page { entries = 1, money = 2, conditions = 3 };
// Index, from 0, of the start time in the first page, after class, distance and series. show
// changes the heading found there, so this must move along with the column.
constexpr std::size_t timeColumn = 3;
constexpr int rowHeight = 60;
constexpr int rowsWithCountdown = 7;
constexpr int lightCycle = 400;  // ms

DateTime startOf(const ListedRace& race) {
    return gRaceStartTime[race.group][race.number];
}

// Compares dates as text, so both bounds must be written in the form that DateToStr gives. The
// bounds themselves are outside: a race that starts exactly at one of them does not count.
bool within(const std::string& from, const std::string& to, DateTime time) {
    const std::string date = DateToStr(time);
    return from < date && date < to;
}

// A club race never pays double, even when the event names its number.
bool paysDouble(const ListedRace& race) {
    return !CheckGroupChampCount(race.meeting, race.group, race.number) && CheckRacePrizeX2(race.number, startOf(race));
}

// A race card costs action points, unless it is that of the current race, or has been paid for and is still loaded.
void PrepareRaceCard(int row) {
    const ListedRace race = raceInRow(row);
    // Remembers the row for show, which opens the list there next time. In the coming races a row
    // is not a race number, so nothing is remembered for them.
    if (gSelectTimeTable == thisMeeting) gCurSelectRaceNo = row;
    if (gSelectTimeTable == lastMeeting) gLastSelectRaceNo = row;
    RaceCardF::gRaceCardDefaultBet = false;
    // Among the coming races only the first row, the current race, has a button that leads here,
    // so that whole view can count as free.
    const bool free = gSelectTimeTable == comingRaces || RaceCardF::holdsRace(race.meeting, race.number);
    if (!free && getCurActionPoint() < gViewRacingActionPoint) return offerActionPoints(gViewRacingActionPoint);
    RaceCardF::openRaceCard(race.meeting, race.number);
}

int raceNumber(int row) {
    return raceInRow(row).number;
}

platform::Texture grade(int row) {
    const ListedRace race = raceInRow(row);
    return gradeIcon(race.group, race.number);
}

// In Japanese the word for "round" takes a line of its own.
void drawRound(int round, Area area) {
    const std::string& words = Series_Round[round];
    const platform::Color color = round == 1 ? yellow : white;
    // The cut falls on the first byte of the character, so neither half gets a broken one, and the
    // character itself starts the second line. Words without it stay on one line.
    const std::size_t cut = words.rfind("ラ");
    if (cut == words.npos) return DrawTextScroll(words, area, 23, Align::left, color);
    DrawTextScroll(words.substr(0, cut), {area.x, area.y + 8, area.width, 22}, 18, Align::left, color);
    DrawTextScroll(words.substr(cut), {area.x, area.y + 30, area.width, 22}, 18, Align::left, color);
}

void drawSeries(const Cell& cell) {
    const ListedRace race = raceInRow(cell.row);
    // A club race shows its title in place of a series, so this test comes first and leaves the
    // method.
    if (const ClubRace club = CheckGroupChampCount(race.meeting, race.group, race.number)) {
        const std::string& title = club == clubChallenge ? Group_ChampFightTitle : Group_ChampInTitle;
        return DrawTextScroll(title, cell.area.inset(3, 0), 22, Align::centre, yellow);
    }
    const int series = gRaceSeries[race.group][race.number];
    // Guards the picture index below: a race outside the series, or with a series for which there
    // is no picture, leaves the cell empty.
    if (series < 1 || series >= TexRC_timetable_serial.count()) return;
    const int round = getSeriesRound(series, race.number);
    const int left = cell.area.left(), top = cell.area.top();
    drawRound(round, {left + 51, top, 76, rowHeight});
    // Keeps the series by value and ignores the row it is given, because the button is touched
    // after this cell has been drawn.
    const auto open = [series](int) { RaceSeriesF::Start_Series(series); };
    cell.button(TexRC_timetable_serial_tag[getSeriesColour(CStr(series))], 6, 9, open);
    cell.button(TexRC_timetable_serial[series], 6, 9, open);
    if (CheckSeriesHorse(race.group, race.number, startOf(race)))
        DrawF::DrawTextureShrink(TexPT_Horse_icon, left + 4, top + 14, {1, gSelectTimeTable == comingRaces ? 2 : 1});
}

void drawButtonLabel(const Cell& cell, const std::string& label, platform::Color color) {
    DrawTextScroll(label, {cell.area.left() + 10, cell.area.y, 112, rowHeight}, 23, Align::centre, color);
}

int fee(int row) {
    const ListedRace race = raceInRow(row);
    return getRegisterCredits(race.meeting, race.group, race.number);
}

int actionPoints(int row) {
    const ListedRace race = raceInRow(row);
    return gRaceActionPoint[race.group][race.number];
}

// Weight for age has a fixed text. Any other weight is worked out for the selected horse, so with
// an empty stable the cell stays blank.
std::string weight(int row) {
    const ListedRace race = raceInRow(row);
    const int set = gRaceWT[race.group][race.number];
    if (set == weightForAge) return RaceList_WT126;
    if (gStable.rows() == 0) return {};
    const int carried = CalHorseWT(MainScrF::gSelectHorseNo, set, gRaceClass[race.group][race.number]);
    return RaceList_HorseWT1 + CStr(carried) + RaceList_HorseWT2;
}

void tellCondition(int row) {
    const ListedRace race = raceInRow(row);
    MsgBoxF::tellInTurn(getRaceCondition(race.group, race.number, false));
}

// The heading of the fee is drawn here, because it must leave room for the picture of a coin.
void drawMoneyHeadings() {
    DrawF::DrawText(Race_RegisterFee, {334, 106, 88, 46}, Align::centre, white, 0.9f);
    // The numbers are the right edges of the fee and the two prize columns. The table starts at
    // 30, and 30 + 43 + 253 + 130 = 456; the action points and the first prize add 130 + 124 to
    // give 710, and the second prize 124 more to give 834. A change of a column's width must be
    // made here too.
    for (const int right : {456, 710, 834}) DrawSimpleTexture(TexPT_Credits_icon, right - 34, 113);
}

}  // namespace

// Rows count from 1. The coming races start at the current race and run on into the next meeting:
// with a list of 60 and gRAIRacNo at 58, row 3 is race 60, and row 4 has position 61, which is
// race 1 of meeting gRAICount + 1. In the other two views the row is the race number. The group is
// derived from the meeting, so it is right on both sides of the change.
ListedRace raceInRow(int row) {
    const int position = gSelectTimeTable == comingRaces ? gRAIRacNo + row - 1 : row;
    const bool nextMeeting = position > gNoofRaceList;
    const std::int64_t meeting = gSelectTimeTable == lastMeeting ? gRAICount - 1 : gRAICount + nextMeeting;
    return {meeting, CheckGroupFromRacCount(meeting), nextMeeting ? position - gNoofRaceList : position};
}

// The number is searched for with a comma on each side, so that 5 is not found in 15 or 51. The
// list must therefore begin and end with a comma too, as in ",5,12,".
bool CheckRacePrizeX2(int lRacNo, DateTime lRaceStartTime) {
    return gEVE_DoublePrize == 1 && within(gEVE_DoublePrize_StartDate, gEVE_DoublePrize_EndDate, lRaceStartTime) &&
           gEVE_DoublePrize_Gift.find(',' + CStr(lRacNo) + ',') != std::string::npos;
}

// The start of the race decides, not the present time, so a coming race can qualify before the
// event has begun. Either of the event's two series will do.
bool CheckSeriesHorse(int lGroup, int lRacNo, DateTime lRaceStartTime) {
    const int series = gRaceSeries[lGroup][lRacNo];
    return gEVE_Series == 1 && within(gEVE_Series_StartDate, gEVE_Series_EndDate, lRaceStartTime) &&
           (series == gEVE_Series_No1 || series == gEVE_Series_No2);
}

Timetable::Timetable(std::function<void(Reason)> mayEnter) : mayEnter(std::move(mayEnter)) {
    // Turns a method into a function that the table can keep. It holds this object's address,
    // which is one reason why a Timetable must not be copied.
    const auto own = [this](auto draw) { return [=, this](const Cell& cell) { (this->*draw)(cell); }; };
    // clang-format off
    table.columns = {{"",            43,  raceNumber,                {}, Tone::green},
                     {Race_RaceName, 253, own(&Timetable::drawName), {}, Tone::green}};
    table.pages = {
        {{Race_Class,      61,  grade,                         {}, Tone::green},
         {Race_Distance,   102, own(&Timetable::drawDistance), {}, Tone::none},
         {User_UserSeries, 130, drawSeries},
         {Race_StartTime,  86,  own(&Timetable::drawTimeOrPlace)},
         {"",              130, own(&Timetable::drawButton)}},

        {{"",                     130, {fee, cell::yellowNumber}},
         {TexPT_ActionPoint_icon, 130, {actionPoints, cell::yellowNumber}},
         prizeColumn(1),
         prizeColumn(2)},

        {{TexPT_FullWin,          52,  own(&Timetable::drawWonMark)},
         {RaceList_HorseWT,       197, weight},
         {RaceList_RaceCondition, 253, own(&Timetable::drawCondition)}},
    };
    // clang-format on
    table.spareRows = 1;

    // A row that was opened in an earlier meeting may have no result in this one yet.
    if (gCurSelectRaceNo == 0 || gCurSelectRaceNo > gRAILastRacNo) gCurSelectRaceNo = static_cast<int>(gRAILastRacNo);
    // Rows start at 1: a 0 left here would make show scroll to 60 * (0 - 1) = -60.
    if (gLastSelectRaceNo == 0) gLastSelectRaceNo = 1;
    // Comes after the two corrections, because show scrolls to the rows they set.
    show(gSelectTimeTable);
    getRaceResultFromData();
}

// Switches the view and scrolls to its remembered row: row 5 puts the list at 60 * 4 = 240. The
// coming races open at the top. The same column holds start times for them and results for the
// other two views, so its heading changes here.
void Timetable::show(int timeTable) {
    gSelectTimeTable = timeTable;
    const int first = timeTable == thisMeeting ? gCurSelectRaceNo : timeTable == lastMeeting ? gLastSelectRaceNo : 1;
    table.list.position.y = float(rowHeight * (first - 1));
    table.pages[entries - 1][timeColumn].heading = timeTable == comingRaces ? Race_StartTime : Race_Record;
}

void Timetable::getRaceResultFromData() {
    const auto read = [](std::int64_t meeting, int race) {
        // Any text stored under the bet's key counts as a bet; what it says is not looked at.
        return Saved{savedPlace(meeting, race), !SaveDataF::getKey(SaveDataF::betKey(meeting, race)).empty()};
    };
    // Notes which meeting lCurRace belongs to. Draw_RaceList compares it with gRAICount to see
    // when both lists are out of date.
    savedMeeting = gRAICount;
    for (int race = 1; race <= gNoofRaceList; ++race) {
        lCurRace[race] = read(savedMeeting, race);
        lLastRace[race] = read(savedMeeting - 1, race);
    }
}

// Takes every meeting other than savedMeeting for the last one, so it must not be asked about a
// race of the next meeting. Both callers deal with the coming races before they get here.
Timetable::Saved Timetable::savedOf(const ListedRace& race) const {
    return (race.meeting == savedMeeting ? lCurRace : lLastRace)[race.number];
}

void Timetable::Draw_RaceList() {
    // Must precede the rows: with an old savedMeeting, savedOf would look up this meeting's races
    // in lLastRace.
    if (savedMeeting != gRAICount) getRaceResultFromData();
    lRegisterLightInterval += gTimeElapsed;
    if (lRegisterLightInterval > lightCycle) lRegisterLightInterval = 0;
    table.draw(gNoofRaceList);
    if (table.page == money) drawMoneyHeadings();
}

void Timetable::drawName(const Cell& cell) const {
    const ListedRace race = raceInRow(cell.row);
    const int left = cell.area.left() + 8, top = cell.area.top();
    // The mark for a double prize starts 202 into a cell of 253, so the name is then drawn here,
    // cut to end at 8 + 192 = 200.
    if (!paysDouble(race)) return Draw_RaceName(race.group, race.number, left, top + 17);
    DrawTextScroll(gRaceDesc[race.group][race.number], {left, top + 7, 192, 44}, asianText() ? 23 : 22, Align::left,
                   white, Fit::cut);
    DrawSimpleTexture(TexNSP_x2, cell.area.right() - 51, top + 5);
}

void Timetable::drawDistance(const Cell& cell) const {
    const ListedRace race = raceInRow(cell.row);
    distance.draw(race.group, race.number, cell.area.left(), cell.area.top());
}

void Timetable::drawTimeOrPlace(const Cell& cell) const {
    const ListedRace race = raceInRow(cell.row);
    if (gSelectTimeTable != comingRaces) {
        const int place = savedOf(race).place;
        cell.icon(placeIcon(place));
        // From fourth place on the number is written out. A place of 0, the default of Saved, gets
        // no text.
        if (place >= 4) DrawTextScroll(Pub_RunNo + CStr(place) + Pub_RunNo2, cell.area, 23, Align::centre);
    } else if (cell.row <= rowsWithCountdown) {
        DrawRemindTime(serverNow(), startOf(race), cell.area.right() - 74, cell.area.top() + 18);
    } else {
        // The conversion to the player's time needs the whole date, so the time of day is cut out
        // only afterwards.
        cell.text(Mid(ServerToClientDate(DateToStr(startOf(race))), 12, 5), cell::number);
    }
}

void Timetable::drawButton(const Cell& cell) {
    if (gSelectTimeTable == comingRaces) {
        // Row 1 is the current race, which offers its race card; the rows after it offer an entry.
        if (cell.row > 1) return drawEntryButton(cell);
        cell.button(TexMA_btn_register2, 5, 3, PrepareRaceCard);
        return drawButtonLabel(cell, gRaceCurRegisterHORNo >= 1 ? Race_GoToRaceCard : Race_Viewer, yellow);
    }
    const ListedRace race = raceInRow(cell.row);
    // In this meeting only races before the current one can be looked back on: with race 12
    // current, rows 1 to 11 have buttons.
    if (race.meeting == gRAICount && race.number >= gRAIRacNo) return;
    cell.button(TexMA_btn_register2, 5, 3, PrepareRaceCard);
    cell.button(TexPT_btn_race_img, 40, 6, PrepareRaceCard);
    if (savedOf(race).bet)
        DrawTextScroll("BET", {cell.area.left() + 11, cell.area.top() + 4, 40, 30}, 20, Align::left, yellow);
}

void Timetable::drawEntryButton(const Cell& cell) {
    const ListedRace race = raceInRow(cell.row);
    const Reason reason = getRegisterMsg(race.meeting, race.number);
    if (reason == noReason) return;
    // An unlit button can still be touched, and enter then tells the reason. A horse that is
    // already entered gets a lit button although it cannot be entered again.
    const bool lit = allowsEntry(reason) || reason == horseEntered;
    cell.button(lit ? TexMA_btn_register3 : TexMA_btn_register4, 5, 3, [this](int row) { enter(row); });
    // The light is on in the second half of each cycle, from 200 to 400 ms.
    if (reason == recommended && gNewUser == 0 && lRegisterLightInterval >= lightCycle / 2) {
        const DrawF::Tint faint({1, 1, 1, 0.5f});
        DrawSimpleTexture(TexPT_btn_light, {cell.area.left() + 5, cell.area.top() + 3, widthOf(TexMA_btn_register3),
                                            heightOf(TexMA_btn_register3)});
    }
    constexpr platform::Color paleGray{0.8f, 0.8f, 0.8f, 1};
    // The two yellow reasons are lit as well, so they must be tested before the white of the other
    // lit ones.
    drawButtonLabel(cell, Race_RegisterMessage[reason],
                    reason == recommended || reason == horseEntered ? yellow
                    : lit                                           ? white
                                                                    : paleGray);
}

void Timetable::enter(int row) {
    const ListedRace race = raceInRow(row);
    // The callback receives only the reason, so the chosen race is left in these three before it
    // is called. They are set even if the entry is then refused.
    gSelectRacCount = race.meeting;
    gSelectGroup = race.group;
    gSelectRacNo = race.number;
    // The reason is asked for again rather than taken from the drawn button, so it fits the moment
    // of the touch.
    const Reason reason = getRegisterMsg(race.meeting, race.number);
    if (allowsEntry(reason)) {
        mayEnter(reason);
    } else if (reason != noReason) {
        tellReason(reason, MainScrF::gSelectHorseNo);
    }
}

// Place 1 shows the first prize, and any other value the second. A doubled prize keeps its plain
// number, which moves 18 to the left to make room for the mark.
TableColumn Timetable::prizeColumn(int place) const {
    const auto draw = [=, this](const Cell& cell) {
        const ListedRace race = raceInRow(cell.row);
        const int prize = (place == 1 ? getRaceFirstPrize : getRaceSecondPrize)(race.meeting, race.group, race.number);
        const bool twice = paysDouble(race);
        drawInCell(CStr(prize), cell.area.moved(twice ? -18 : 0, 0), cell::yellowNumber);
        if (twice) DrawSimpleTexture(TexNSP_x2, cell.area.right() - 48, cell.area.top() + 5);
    };
    return {Picture::load("MA_table_bar_icon_" + CStr(place)), 124, draw};
}

void Timetable::drawWonMark(const Cell& cell) const {
    const ListedRace race = raceInRow(cell.row);
    if (CheckFullWin(race.group, race.number))
        DrawSimpleTexture(TexRC_icon_win_tag_w52, cell.area.left(), cell.area.top());
}

// A code without a text has no button: it would open an empty box.
void Timetable::drawCondition(const Cell& cell) const {
    const ListedRace race = raceInRow(cell.row);
    // Line breaks go before the test, so that a text of nothing else counts as empty.
    const std::string condition = replaceAll(getRaceCondition(race.group, race.number, true), "\r", "");
    if (condition.empty()) return;
    cell.button(TexRC_timetable_bg2_btn, 1, 3, tellCondition, &SoundF::AudClick);
    DrawTextScroll(condition, cell.area.inset(8, 0), 23, Align::centre);
}

}  // namespace RaceListF
