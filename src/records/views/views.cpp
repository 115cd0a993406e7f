/*
 * Describes the rankings of the scene as data: one View in a table gives the title, the pages of
 * columns, how rows are ranked and which other lists it leads to. RecordTable reads such a View
 * and calls the drawing functions kept in its columns, and these go back to the table for prizes,
 * pictures and the previous season. The table is built once, at the first call of views(), and its
 * Views refer to each other by name. What depends on the stage of the coin championship or on a
 * running event is therefore a function, called when it is needed.
 */
#include "records/views/views.h"

#include <algorithm>

#include "frame/message_box.h"
#include "frame/number_fonts.h"
#include "race/calendar/coin_championship.h"
#include "race/engine/land.h"
#include "race/engine/race_times.h"
#include "records/views/record_table.h"
#include "text/catalogue.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "zuva/level_facts.h"
#include "zuva/levels/levels.h"

namespace RecordF {
namespace {

using namespace PubF;
using namespace TxtF;
using Row = RecordRow;
using Page = std::vector<RecordColumn>;
using enum View::Subject;
using enum View::Rank;
using enum View::Befriend;

// ---- Columns

struct Figure {
    // A pointer to a member, so that one drawing function serves any field of type double; the row
    // comes in at drawing time.
    double Row::*value;
    Words heading{};
    const platform::Texture* icon = nullptr;

    RecordColumn in(cell::Kind kind) const {
        // The lambda copies `value` and does not hold `this`, because the figures are locals of
        // table() or temporaries and are gone when the cell is drawn.
        return {heading, icon,
                [value = value, kind](const RecordCell& at) { at.cell.text(CStr(at.row.*value), kind); }};
    }
    // Lets a Figure stand in a Page beside ready columns. It then gets the plain number style;
    // yellow() gives the other.
    operator RecordColumn() const { return in(cell::number); }
};

RecordColumn yellow(const Figure& figure) {
    return figure.in(cell::yellowNumber);
}

// Like the three other prize columns, this asks the view's `prize` through the table, so a view
// with the page `prizes` has to set `prize`.
void drawCoins(const RecordCell& at) {
    at.cell.number(at.table.prize(at).Credits, cell::yellowNumber);
}
void drawDiamonds(const RecordCell& at) {
    at.cell.number(at.table.prize(at).Coin, cell::yellowNumber);
}
// An empty text leaves the cell without a button. The lambda takes a copy of the lines, since the
// Prize they come from is a temporary and the press comes after the drawing.
void offerToRead(const RecordCell& at, const std::string& lines) {
    if (lines.empty()) return;
    at.cell.button(at.table.album["RD_btn_img_magnifier"], 23, 5, {23, 5, 78, 53},
                   [lines](int) { MsgBoxF::tellInTurn(lines); });
}
void drawPrizeHorses(const RecordCell& at) {
    offerToRead(at, at.table.prize(at).HorseList);
}
void drawPrizeItems(const RecordCell& at) {
    offerToRead(at, at.table.prize(at).ItemList);
}

// A column for the winners of past seasons. The latest season has a button to its whole ranking; the others show which
// race list was run.
RecordColumn season(int buttonLeft, int tagLeft) {
    // Both arguments are offsets within the cell and depend on its width: season(11, 29) fits a
    // column of 99, where the button of 78 reaches from 11 to 89, and season(22, 41) one of 121,
    // where it reaches from 22 to 100.
    return {.draw = [=](const RecordCell& at) {
        const Area area = at.cell.area;
        if (at.cell.row > 1)
            return DrawF::DrawSimpleTexture(raceGroupTag(at.row.RacGroup), area.left() + tagLeft, area.top() + 9);
        // Holds the table by reference and not `at`, which exists for the drawing alone.
        at.cell.button(at.table.album["RD_btn_img_magnifier"], buttonLeft, 5, {buttonLeft, 2, 78, 60},
                       [&table = at.table](int) { table.openPrevious(); });
    }};
}

// From 1 to 9 titles, each has its icon, 52 apart: the ninth starts at 429 in a column of 496. For
// 0, or for 10 and more, there is one icon and a number, as "x12".
void drawTitlesWon(const RecordCell& at) {
    const Area area = at.cell.area;
    const bool counted = at.row.NoofTop > 9 || at.row.NoofTop == 0;
    for (int i = 0; i + 1 <= (counted ? 1 : at.row.NoofTop); ++i)
        DrawF::DrawSimpleTexture(TexPT_friend_bar_icon_trainer, area.left() + 13 + 52 * i, area.top() + 10);
    if (counted)
        DrawF::DrawTextScroll('x' + CStr(at.row.NoofTop), {area.x + 68, area.y + 3, 113, 60}, 23, Align::left,
                              DrawF::yellow, Fit::cut);
}

void drawFinishDate(const RecordCell& at) {
    at.cell.text(Left(ServerToClientDate(at.row.DateTime), 16), cell::number);
}
void drawFullWin(const RecordCell& at) {
    drawFinishDate(at);
    DrawF::DrawSimpleTexture(raceGroupTag(at.row.RacGroup), at.cell.area.left() + 6, at.cell.area.top() + 8);
}
// Takes characters 6 to 16 and so ends where drawFinishDate() ends, without the first five; this
// column has a third of the width, 165, beside two others.
void drawBetDate(const RecordCell& at) {
    at.cell.text(Mid(ServerToClientDate(at.row.DateTime), 6, 11), cell::number);
}

void drawAdvancing(const RecordCell& at) {
    using namespace CoinChampF;
    // Stage 1 sends its first gCoinChamp_NoofSemPlayer rows on. The other branch serves stage 2,
    // as the column is hidden from stage 3 on. The tick goes by the row's position and not by its
    // Count.
    if (at.cell.row <= (gRecordCoinChampNo == 1 ? gCoinChamp_NoofSemPlayer : gCoinChamp_NoofFinalPlayer))
        at.cell.icon(at.table.album["BE_bet_bar_4_tick"]);
}

// The row number is the level, and the facts come from the level tables and not from the record,
// so a level without a time can show its race too.
void drawLevelRace(const RecordCell& at) {
    using namespace ZuvaRaceF;
    const int number = at.cell.row, land = gZRA_Land[number];
    const Area area = at.cell.area;
    if (const std::string grade = ZuvaMainF::gradeOf(gZRA_Class[number], gZRA_INT[number] == 1); !grade.empty())
        DrawF::DrawSimpleTexture(at.table.album["CLA_race_spot_" + grade], area.left() + 6, area.top() + 11);
    constexpr platform::Color turf{0.55f, 1, 0.4f, 1}, valleyTurf{0.15f, 0.8f, 0.45f, 1}, dirt{0.95f, 0.62f, 0.3f, 1};
    const platform::Color going = land == kShaTinDirt ? dirt : land == kHappyValley ? valleyTurf : turf;
    DrawZuvaNumber(CStr(gZRA_Distance[number]) + 'm', {area.x + 50, area.y, area.width - 52, 60}, Align::left, going);
}
// A RaceTime of 0 means that the level has no record; then the time and the replay button both
// stay away.
void drawLevelTime(const RecordCell& at) {
    if (at.row.RaceTime != 0) at.cell.text(RunF::DispRacTime(at.row.RaceTime, 2), cell::yellowNumber);
}
// The button hands its row number to replayRecord(), which takes it as the level, so the rows of
// this list have to be in level order.
void drawReplay(const RecordCell& at) {
    if (at.row.RaceTime != 0) at.cell.button(TexPT_btn_replay, 43, 4, {13, 2, 120, 53}, replayRecord);
}

// ---- Prizes

Prize byRank(const RecordCell& at) {
    // Rows that share a rank show the same prize: two with a Count of 3 both get listedPrize(3).
    // This suits views whose rank is sent, while byRow() suits those that number their rows.
    return listedPrize(at.row.Count);
}
Prize byRow(const RecordCell& at) {
    return listedPrize(at.cell.row);
}
// The event is a template argument, so that each instance, as ofTitle<10>, has the same plain
// signature as the other prize functions.
template <int event>
Prize ofTitle(const RecordCell& at) {
    return titlePrize(event, at.cell.row);
}
Prize ofCoinStage(const RecordCell& at) {
    return coinChampionshipPrize(gRecordCoinChampNo, at.cell.row);
}

// ---- Titles

template <int event, const std::string& championship, const std::string& nominees>
std::string seasonTitle() {
    // Asked at each call, so the title follows the event when it starts or ends. The texts are
    // template arguments by reference, so their content is read at that moment.
    return raceEventRuns(event) ? championship : nominees;
}
std::string apprenticesTitle() {
    return Record_User_G2Champ + " - (" + Record_User_G2Champ_Restrict + ')';
}
std::string horsesTitle() {
    return horseChampionshipTitle(" - ");
}
std::string coinStageTitle() {
    return CoinChamp_Title + " - " + coinStageName(gRecordCoinChampNo);
}
std::string coinFinalsTitle() {
    return CoinChamp_Title + " - " + CoinChamp_Race;
}
std::string nextCoinStage() {
    return coinStageName(gRecordCoinChampNo + 1);
}

// Each name must be unique, because viewNamed() takes the first match, and the names in `history`,
// `noofTop` and `previous` have to match a `name` exactly. The two views of subject playersOwn
// list no pages and so cannot go to RecordTable, which reads the page in sight without a check.
std::vector<View> table() {
    // Icons are kept by address and read when the headings are made, not when this table is built.
    const Figure INT{&Row::INT, {}, &TexPT_icon_GIint}, G1{&Row::G1, {}, &TexPT_icon_GI};
    const Figure G2{&Row::G2, {}, &TexPT_icon_GII}, G3{&Row::G3, {}, &TexPT_icon_GIII};
    const Figure first{&Row::First, {}, &TexPT_icon_First}, second{&Row::Second, {}, &TexPT_icon_Second};
    const Figure third{&Row::Third, {}, &TexPT_icon_Third}, fourth{&Row::Fourth, {}, &TexPT_icon_Fourth};
    const Figure lost{&Row::Lost, {}, &TexPT_icon_Lost};
    // `total`, `score` and `zuvaPoints` show the same field, Point, and differ in the heading.
    const Figure total{&Row::Point, Record_TotalPoint}, current{&Row::CurPoint, Record_CurPoint};
    const Figure score{&Row::Point, Record_Score}, zuvaPoints{&Row::Point, ZuvaChamp_Point};
    const Figure timesRaced{&Row::NoofRace, HorseKing_NoofRace}, members{&Row::Member, Group_Member};
    // Leaves the page at stage 3, where no stage follows; the others then widen from 99 to 124,
    // since columnsOfPage() divides 496 by the columns in sight.
    const RecordColumn advancing{
        .heading = nextCoinStage, .draw = drawAdvancing, .shown = [] { return gRecordCoinChampNo < 3; }};
    RecordColumn jackpot = yellow({&Row::Jackpot});
    // Set afterwards, because a Figure has no place for a picture from the album. In
    // columnsOfPage() ownIcon is applied after icon and wins over it.
    jackpot.ownIcon = "RD_type_jackpot_102x60";

    const Page grades{yellow(G1), G2, G3}, lowerGrades{yellow(G2), G3}, allGrades{yellow(INT), G1, G2, G3};
    const Page places{first, second, third, fourth, lost};
    const Page topPlaces{yellow(first), yellow(second), third, fourth, lost};
    // These columns have an icon in place of a heading text, and drawing functions of their own,
    // because a prize is not a field of the row.
    const Page prizes{{{}, &TexPT_Credits_icon, drawCoins},
                      {{}, &TexPT_Coin_icon, drawDiamonds},
                      {{}, &TexPT_Horse_icon, drawPrizeHorses},
                      {{}, &TexPT_Gift_icon, drawPrizeItems}};
    const Page bestBet{yellow({&Row::NetWin, Record_BetTop}),
                       Figure{&Row::BetCredits, Record_BetBet},
                       {Record_BetDateTime, nullptr, drawBetDate}};
    const Page winnings{yellow({&Row::AccWinCredits, Record_AccWin}), Figure{&Row::NoofWin, Record_NoofBet}};
    const Page stars{yellow({&Row::NoofStar, Result_TotalStar}), yellow({&Row::ZuvaLevel, "Level"})};
    const Page rides{yellow(zuvaPoints), yellow(first), second, third, fourth};
    const Page pastRides{yellow(zuvaPoints), yellow(first), yellow(second), third, fourth};
    const Page levelTimes{{Race_Distance, nullptr, drawLevelRace},
                          {Race_WorldRecordTime, nullptr, drawLevelTime},
                          {Record_Replay, nullptr, drawReplay}};
    // One page with one column, which takes the whole 496, or 248 in HorseRaceSeries, where the
    // player's name has a column too.
    const auto only = [](const Words& heading, void (*draw)(const RecordCell&)) {
        return std::vector<Page>{Page{RecordColumn{heading, nullptr, draw}}};
    };

    // clang-format off
    return {
        {.name = "CoinChamp", .family = players, .title = coinStageTitle, .rank = sentUnless0,
         .pages = {{yellow(score), advancing, G1, G2, G3}, topPlaces, prizes}, .prize = ofCoinStage,
         .history = "CoinChampHistory"},
        {.name = "CoinChampHistory", .family = players, .title = coinFinalsTitle, .rank = sentUnless0,
         .pages = {{yellow(score), G1, G2, G3}, topPlaces}},
        {.name = "UserG1Champ", .family = players, .title = Record_User_G1Champ, .rank = sentUnless0,
         .pages = {grades, places, prizes}, .prize = byRank, .history = "UserG1ChampHistory"},
        {.name = "UserG1ChampHistory", .family = players, .title = Record_User_G1ChampHistory,
         .pages = {grades, places}},
        {.name = "UserG2Champ", .family = players, .title = apprenticesTitle, .rank = sentUnless0,
         .pages = {lowerGrades, places, prizes}, .prize = byRank, .history = "UserG2ChampHistory"},
        {.name = "UserG2ChampHistory", .family = players, .title = Record_User_G2ChampHistory,
         .pages = {lowerGrades, places}},
        {.name = "UserChamp", .family = players, .title = Record_User_Champ, .rank = sentUnless0,
         .pages = {{yellow(total), yellow(current), yellow(INT), G1, G2},
                   {yellow(G3), yellow(first), yellow(second), third, fourth}, prizes},
         .prize = byRank, .history = "UserChampHistory"},
        {.name = "UserChampHistory", .family = players, .title = Record_User_ChampHistory,
         .pages = {{yellow(total), yellow(INT), G1, G2, G3}, topPlaces}},
        {.name = "UserWorld", .family = players, .title = Record_UserWorld, .rank = sentUnless0,
         .pages = {grades, places, prizes}, .prize = byRank, .history = "UserWorldHistory"},
        {.name = "UserWorldHistory", .family = players, .title = Record_UserWorldHistory, .pages = {grades, places}},
        {.name = "UserTopTrainerCur", .family = players,
         .title = seasonTitle<10, Record_User_TopTrainerChamp, Record_User_TopTrainerCur>, .rank = rowNumber,
         .pages = {allGrades, places, prizes}, .prize = ofTitle<10>, .befriend = filledRows,
         .history = "UserTopTrainer", .noofTop = "UserNoofTopTrainer"},
        {.name = "UserTopTrainer", .family = players, .title = Record_User_TopTrainer,
         .pages = {{yellow(INT), G1, G2, G3, season(11, 29)}, places}, .previous = "UserTopTrainerPrev"},
        {.name = "UserTopTrainerPrev", .family = players, .title = Record_User_TopTrainerPrev, .rank = rowNumber,
         .pages = {allGrades, places}},
        {.name = "UserNoofTopTrainer", .family = players, .title = Record_User_NoofTopTrainer, .rank = rowNumber,
         .pages = only(Record_User_NoofTop, drawTitlesWon)},
        {.name = "UserNoofG1", .family = players, .title = Record_User_NoofG1, .rank = sent,
         .pages = {allGrades, {yellow(first), second, third, fourth, lost}}},
        {.name = "UserFullWin", .family = players, .title = Record_User_FullWinRecord,
         .pages = only(Record_FinishDate, drawFullWin)},
        {.name = "FullWin", .family = players, .title = Race_FullWin, .subject = playersOwn},
        {.name = "UserSeries", .family = players, .title = User_UserSeries_Long, .subject = playersOwn},

        {.name = "HorseChamp", .family = horses, .title = horsesTitle, .subject = horse, .rank = rowNumber,
         .pages = {{yellow(total), yellow(current)}, allGrades, places, prizes}, .prize = byRow,
         .history = "HorseChampHistory"},
        {.name = "HorseChampHistory", .family = horses, .title = Record_Horse_ChampHistory, .subject = horse,
         .pages = {{yellow(total), G1}, allGrades, places}, .newestTagged = true},
        {.name = "HorseKing", .family = horses, .title = Record_Horse_King, .subject = horse, .rank = rowNumber,
         .pages = {{yellow({&Row::Amount, HorseKing_TotalPrice}), timesRaced}, allGrades, places, prizes},
         .prize = byRow, .history = "HorseKingHistory"},
        {.name = "HorseKingHistory", .family = horses, .title = Record_Horse_KingHistory, .subject = horse,
         .pages = {{yellow({&Row::Amount, Record_TotalPoint}), timesRaced}, allGrades, places}, .newestTagged = true},
        {.name = "HorseTopHorseCur", .family = horses,
         .title = seasonTitle<11, Record_Horse_TopofHorseChamp, Record_Horse_TopofHorseCur>, .subject = horse,
         .rank = rowNumber, .pages = {{yellow(G1), G2}, allGrades, places, prizes}, .prize = ofTitle<11>,
         .befriend = filledRows, .history = "HorseTopHorse", .noofTop = "HorseNoofTopHorse"},
        {.name = "HorseTopHorse", .family = horses, .title = Record_Horse_TopofHorse, .subject = horse,
         .pages = {{yellow(G1), season(22, 41)}, allGrades, places}, .newestTagged = true,
         .previous = "HorseTopHorsePrev"},
        {.name = "HorseTopHorsePrev", .family = horses, .title = Record_Horse_TopofHorsePrev, .subject = horse,
         .rank = rowNumber, .pages = {{yellow(G1), G2}, allGrades, places}},
        {.name = "HorseNoofTopHorse", .family = horses, .title = Record_Horse_NoofTopHorse, .rank = rowNumber,
         .pages = only(Record_Horse_NoofTop, drawTitlesWon)},
        {.name = "HorseRaceSeries", .family = horses, .title = "", .subject = seriesWinner,
         .pages = only(Record_FinishDate, drawFinishDate)},

        {.name = "GroupG1Champ", .family = clubs, .title = Record_Group_G1Champ, .subject = club, .rank = sent,
         .pages = {{yellow(G1), G2}, grades, places, prizes}, .prize = byRank,
         .ownClub = []() -> std::int64_t { return gUSR_ChampG1_GRP_ID; }, .history = "GroupG1ChampHistory"},
        {.name = "GroupG1ChampHistory", .family = clubs, .title = Record_Group_G1ChampHistory, .subject = club,
         .pages = {{yellow(G1), G2}, grades, places}, .newestTagged = true},
        {.name = "GroupChamp", .family = clubs, .title = Record_Group_Champ, .subject = club, .rank = sent,
         .pages = {{yellow(total), yellow(current)}, allGrades, places, prizes}, .prize = byRank,
         .ownClub = []() -> std::int64_t { return gUSR_Champ_GRP_ID; }, .history = "GroupChampHistory"},
        {.name = "GroupChampHistory", .family = clubs, .title = Record_Group_ChampHistory, .subject = club,
         .pages = {{yellow(total), G1}, allGrades, places}, .newestTagged = true},
        {.name = "GroupTopGroupCur", .family = clubs,
         .title = seasonTitle<12, Record_Group_TopofGroupChamp, Record_Group_TopofGroupCur>, .subject = club,
         .rank = rowNumber, .pages = {{yellow(G1), yellow(G2)}, allGrades, places, prizes}, .prize = ofTitle<12>,
         .befriend = filledRows, .history = "GroupTopGroup"},
        {.name = "GroupTopGroup", .family = clubs, .title = Record_Group_TopofGroup, .subject = club,
         .pages = {{G1, season(22, 41)}, allGrades, places}, .newestTagged = true, .previous = "GroupTopGroupPrev"},
        {.name = "GroupTopGroupPrev", .family = clubs, .title = Record_Group_TopofGroupPrev, .subject = club,
         .rank = rowNumber, .pages = {{yellow(G1), yellow(G2)}, allGrades, places}},
        {.name = "GroupNoofG1", .family = clubs, .title = Record_Group_NoofG1, .subject = club, .rank = sent,
         .pages = {{members, yellow(INT)}, allGrades, places}},

        {.name = "UserBet", .family = bets, .title = Record_UserBet, .rank = rowNumber, .pages = {bestBet, prizes},
         .prize = byRow, .history = "UserBetHistory"},
        {.name = "UserBetHistory", .family = bets, .title = Record_UserBetHistory, .pages = {bestBet}},
        {.name = "UserAccBet", .family = bets, .title = Record_UserAccBet, .rank = sentUnless0,
         .pages = {winnings, prizes}, .prize = byRank, .history = "UserAccBetHistory"},
        {.name = "UserAccBetHistory", .family = bets, .title = Record_UserAccBetHistory, .pages = {winnings}},
        {.name = "CurBet", .family = bets, .title = Record_CurBet, .rank = rowNumber, .pages = {Page{score, jackpot}}},

        {.name = "ZuvaChamp", .family = zuva, .title = Record_ZuvaChampRecord, .rank = sent, .pages = {rides, prizes},
         .prize = byRank, .befriend = nobody, .history = "ZuvaChampHistory"},
        {.name = "ZuvaChampHistory", .family = zuva, .title = Record_ZuvaChampHistory, .pages = {pastRides},
         .befriend = nobody},
        {.name = "ZuvaOnlineChamp", .family = zuva, .title = Record_ZuvaOnlineChampRecord, .rank = sent,
         .pages = {rides, prizes}, .prize = byRank, .befriend = nobody, .history = "ZuvaOnlineChampHistory"},
        {.name = "ZuvaOnlineChampHistory", .family = zuva, .title = Record_ZuvaOnlineChampHistory,
         .pages = {pastRides}, .befriend = nobody},
        {.name = "UserZuvaLevel", .family = zuva, .title = Record_ZuvaLevelRecord, .subject = jockey, .rank = sent,
         .pages = {stars}, .befriend = nobody},
        {.name = "ZuvaFriend", .family = zuva, .title = User_Friend, .subject = jockey, .rank = rowNumber,
         .pages = {stars}, .befriend = nobody},
        {.name = "ZuvaRecordTime", .family = zuva, .title = Record_ZuvaRecordTime, .subject = level,
         .rank = rowNumber, .pages = {levelTimes}, .befriend = nobody},
    };
    // clang-format on
}

}  // namespace

std::span<const View> views() {
    // The vector must not change once it is built, since RecordTable keeps a pointer to one of its
    // elements, and viewNamed() and viewLeadingTo() return such pointers.
    static const std::vector<View> all = table();
    return all;
}

const View* viewNamed(std::string_view name) {
    const auto found = std::ranges::find(views(), name, &View::name);
    return found == views().end() ? nullptr : &*found;
}

const View* viewLeadingTo(std::string_view name) {
    // The empty name is refused, because a view that leaves one of the three fields empty would
    // match it. For example, "UserTopTrainerPrev" leads back to UserTopTrainer, and that in turn
    // to UserTopTrainerCur, while no view leads to "UserG1Champ", which gives null.
    for (const View& view : views())
        if (!name.empty() && (view.history == name || view.noofTop == name || view.previous == name)) return &view;
    return nullptr;
}

std::string horseChampionshipTitle(std::string_view dash) {
    const std::string& kind = HorseChamp_Desc[gRaceEvents_Type[4]];
    // Without a text for the kind of the event, the title stands alone, with no dash left hanging.
    return kind.empty() ? Record_Horse_Champ : Record_Horse_Champ + std::string(dash) + kind;
}

const std::string& coinStageName(int stage) {
    // Any stage other than 1 and 2 counts as the last. All three are named strings, so the
    // returned reference does not point to a temporary.
    return stage == 1 ? CoinChamp_PreRace : stage == 2 ? CoinChamp_SemRace : CoinChamp_Race;
}

const platform::Texture& raceGroupTag(std::int64_t group) {
    // Groups 2, 3 and 4 have their own tag; 1 and any other number, 0 too, give tag A.
    return group == 2 ? TexPT_tag_B : group == 3 ? TexPT_tag_C : group == 4 ? TexPT_tag_D : TexPT_tag_A;
}

}  // namespace RecordF
