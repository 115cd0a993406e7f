/*
 * Builds a table of the events that are on, gifts on one tab and missions on the other, largely
 * from globals set by the server's reply. Draw empties listed and refills it through listGifts or
 * listMissions, then lets the table call back into the column functions, which find their row
 * through eventOf. An event carries its own drawing functions for the time and for the button, so
 * a new kind of event needs a new entry and no change to the table.
 */
#include "stable/events.h"

#include <vector>

#include "boxes/bag.h"
#include "frame/button.h"
#include "frame/column_table.h"
#include "frame/loading_box.h"
#include "frame/number_fonts.h"
#include "frame/textures.h"
#include "race/calendar/coin_championship.h"
#include "race/calendar/series.h"
#include "records/records.h"
#include "social/friends.h"
#include "stable/stable.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horse_rules.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"
#include "world/world_tour.h"

namespace MainScrF {
namespace {

using namespace PubF;
using namespace TxtF;
using platform::Picture;
using platform::Texture;

using DrawCell = std::function<void(const Cell&)>;

struct Event {
    std::string title;
    DrawCell when;
    DrawCell way{};  // the button that leads to the event
};

// The date is captured by value because the function runs later, when the table draws, and the
// caller's string may be gone by then.
DrawCell until(const std::string& date) {
    return [date](const Cell& cell) { cell.text(TimeStrFromSec(date), cell::yellowText, Align::centre); };
}

// Keeps eleven characters from the sixth on, which drops the year and the seconds: 2030/05/17
// 20:30:00 becomes 05/17 20:30.
DrawCell on(const std::string& date) {
    return [date](const Cell& cell) { cell.text(Mid(ServerToClientDate(date), 6, 11), cell::number); };
}

void noTimeLimit(const Cell& cell) {
    cell.text(News_Events_NoTimeLimit, cell::text, Align::centre);
}

DrawCell button(const Texture& picture, std::function<void()> action,
                const platform::SoundClip* sound = &SoundF::AudSelect) {
    return [=](const Cell& cell) {
        cell.button(
            picture, 4, 3, [action](int) { action(); }, sound);
    };
}

DrawCell seriesBadge(int series) {
    return [series](const Cell& cell) {
        const Texture& tag = TexRC_timetable_serial_tag[getSeriesColour(CStr(series))];
        cell.button(tag, 22, 10, [series](int) { RaceSeriesF::Start_Series(series); });
        DrawF::DrawSimpleTexture(TexRC_timetable_serial[series], cell.area.left() + 22, cell.area.top() + 10);
    };
}

// Below 5 it shows the icon with a count such as x3; from 5 on the success text takes its place.
void drawWinsOfToday(const Cell& cell) {
    if (gDailyOneHorse >= 5) return cell.text(News_Events_Success, cell::text, Align::centre);
    const int left = cell.area.left(), top = cell.area.top();
    DrawF::DrawSimpleTexture(TexPT_icon_First, left + 4, top + 13);
    DrawF::DrawTextScroll('x' + CStr(gDailyOneHorse), {left + 55, top + 3, 31, 53}, 23, Align::left, DrawF::yellow);
}

// Puts the last second of the day in place of the time: 2030/05/17 08:12:40 gives 2030/05/17
// 23:59:59, so the countdown ends with the server's day and not the player's.
std::string endOfTheServersDay() {
    return Left(DateToStr(serverNow()), 11) + "23:59:59";
}

struct Events : Panel {
    Events();

    void Draw() override;
    bool Touch(const ControlF::Press& press) override;

    void listGifts();
    void listMissions();
    void listSeries(int series, const std::string& horse);
    // Table rows count from 1 and the vector from 0. Row 0 or a row beyond the list would read
    // outside it.
    const Event& eventOf(const Cell& cell) const { return listed[std::size_t(cell.row - 1)]; }

    Texture TexMA_w700_box_btn_bg = Picture::load("MA_w700_box_btn_bg");
    Texture TexMA_w700_box_btn_1 = Picture::load("MA_w700_box_btn_1");
    Texture TexMA_w700_box_btn_2 = Picture::load("MA_w700_box_btn_2");
    Texture TexRH_btn_buy_horse = Picture::load("RH_btn_buy_horse");
    Texture TexPT_btn_item_list_pack = Picture::load("PT_btn_item_list_pack");
    Texture TexMA_btn_friend = Picture::load("MA_btn_friend");
    Texture TexMA_btn_cup = Picture::load("MA_btn_cup");

    Button ButEvents1{{90, 110, 342, 53}, nullptr, [] { gSelectEventType = giftTab; }, &SoundF::AudClose};
    Button ButEvents2{{440, 110, 342, 53}, nullptr, [] { gSelectEventType = missionTab; }, &SoundF::AudClose};
    Button ButEventsClose{{775, 18, 80, 80}, nullptr, [] { gMainScreen = newsScreen; }, &SoundF::AudClose, true};

    std::vector<Event> listed;
    ColumnTable table{{62, 226, 768, 310}};
};

// The column functions capture this, so the panel must stay at its address once it is built.
Events::Events() {
    const auto title = [this](const Cell& cell) {
        DrawF::DrawTextScroll(eventOf(cell).title, cell.area.inset(8, 1), 22, Align::left, DrawF::white,
                              Fit::wrapAndCut);
    };
    table.columns = {
        {"", 414, title, {}, Tone::blue},
        {BuyHorse_EventTitle3, 248, [this](const Cell& cell) { eventOf(cell).when(cell); }},
        {"", 86,
         [this](const Cell& cell) {
             // Events without a button leave way empty, and calling an empty std::function throws.
             if (eventOf(cell).way) eventOf(cell).way(cell);
         }},
    };
}

void Events::Draw() {
    const bool gifts = gSelectEventType == giftTab;
    DrawF::Draw_Box(BoxSize::large, News_Events);
    DrawF::DrawSimpleTexture(TexMA_w700_box_btn_bg, 86, 106);
    DrawF::DrawSimpleTexture(gifts ? TexMA_w700_box_btn_1 : TexMA_w700_box_btn_2,
                             (gifts ? ButEvents1 : ButEvents2).area);
    DrawF::DrawText(News_Events1, ButEvents1.area);
    DrawF::DrawText(News_Events2, ButEvents2.area);
    DrawQty(gEventCount1, 90, 110);
    DrawQty(gEventCount2, 440, 110);

    // Refilled for each drawing, so a changed event or a switched tab shows at once. It must
    // happen before table.draw, whose cells read this list.
    listed.clear();
    gifts ? listGifts() : listMissions();
    table.columns[0].heading = gifts ? News_Events1 : News_Events2;
    table.draw(int(listed.size()));
}

void Events::listGifts() {
    if (gBuyHorseEvents >= 1)
        listed.push_back({News_Events_BuyHorse, until(gBuyHorseEvents_EndDate),
                          button(TexRH_btn_buy_horse, [] { LoadingBoxF::GoScene("BuyHorse"); })});
    if (gEVE_DoubleItem > 0)
        listed.push_back({News_Events_DoubleItem, until(gEVE_DoubleItem_EndDate),
                          button(TexPT_btn_item_list_pack, ItemListF::Start_ItemList)});
    // This row and the next appear while their flag is 0, the same test that Result_UserEvents
    // counts for the badge.
    if (gFriendBonus == 0)
        listed.push_back({News_Events_FriendBonus, noTimeLimit, button(TexMA_btn_friend, FriendF::openFriends)});
    if (gFirstPay == 0) listed.push_back({News_Events_Login7Day, noTimeLimit});
}

void Events::listMissions() {
    const struct {
        int event;
        const std::string& title;
        int records;
    } seasonChampionships[] = {{10, Record_User_TopTrainerChamp, 1},
                               {11, Record_Horse_TopofHorseChamp, 2},
                               {12, Record_Group_TopofGroupChamp, 3}};
    for (const auto& one : seasonChampionships) {
        if (!RecordF::raceEventRuns(one.event)) continue;
        // The record number is captured by value, since the action runs on a later press, when the
        // array above no longer exists.
        listed.push_back({one.title, until(RecordF::gRaceEvents_EndDate[one.event]),
                          button(TexMA_btn_cup, [type = one.records] { RecordF::openRecordMenu(type); })});
    }
    listSeries(gEVE_Series_No1, gEVE_Series_HHC_Name1);
    listSeries(gEVE_Series_No2, gEVE_Series_HHC_Name2);
    listed.push_back({News_Events_DailyOneHorse, until(endOfTheServersDay()), drawWinsOfToday});
    if (gRAWHorse == 1)
        listed.push_back(
            {News_Events_WorldHorse + '(' + RaceF::gRAW_CurHorse + ')', until(RaceF::gRAW_CurHorseEndDate)});
    if (gEVE_DoublePrize == 1) {
        // Takes off the first and the last character, so ,3,5,8, is shown as 3,5,8.
        const std::string races = Mid(gEVE_DoublePrize_Gift, 2, Len(gEVE_DoublePrize_Gift) - 2);
        listed.push_back(
            {News_Events_DoublePrize1 + ' ' + races + ' ' + News_Events_DoublePrize2, until(gEVE_DoublePrize_EndDate)});
    }
    // Listed only ahead of the meeting itself: once the current meeting reaches gCCS_RaceCount,
    // the row is gone.
    if (RaceF::gRAICount < CoinChampF::gCCS_RaceCount)
        listed.push_back({News_Events_CoinChamp, on(CoinChampF::gCCS_Date),
                          button(TexPT_CoinChamp, CoinChampF::openCoinChampionship, &SoundF::AudClose)});
    for (int row = 1; row <= RaceF::gGroupSchedule.rows(); ++row) {
        const std::int64_t meeting = RaceF::gRGS_RaceCount[row];
        // Past meetings are left out, the current one stays.
        if (meeting < RaceF::gRAICount) continue;
        listed.push_back(
            {News_Events_RacGroup[RaceF::gRGS_Group[row]], on(DateToStr(RaceF::getDateTimeFromRacCount(meeting)))});
    }
}

void Events::listSeries(int series, const std::string& horse) {
    const std::string now = DateToStr(serverNow());
    // The dates are compared as text, which needs a fixed width with the largest unit first. Both
    // ends are excluded, and series 0 means that none is featured.
    if (gEVE_Series != 1 || series < 1 || gEVE_Series_StartDate >= now || now >= gEVE_Series_EndDate) return;
    listed.push_back(
        {Series_Event1 + Series_Group[series] + " (" + horse + ')', until(gEVE_Series_EndDate), seriesBadge(series)});
}

// The table takes the press first, for the buttons in its cells; the result speaks only for the
// three fixed buttons.
bool Events::Touch(const ControlF::Press& press) {
    table.touch(press);
    return touchButtons(press, {&ButEvents1, &ButEvents2, &ButEventsClose});
}

}  // namespace

std::unique_ptr<Panel> makeEvents() {
    return std::make_unique<Events>();
}

}  // namespace MainScrF
