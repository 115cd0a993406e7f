/*
 * Holds the table that describes the ranking lists and decides when a list must be fetched again.
 * load() asks isStale(), then empties the rows, restores them from a kept reply or leaves them,
 * and starts a request under the list's code if one is needed. The reply side finds the same entry
 * by that code, fills its rows and writes the stamp that the next isStale() compares with the
 * current race, meeting or time. Logging out or changing player only clears stamps, which makes
 * the lists concerned stale.
 */
#include "records/lists.h"

#include <algorithm>
#include <utility>

#include "frame/pending_request.h"
#include "frame/session.h"
#include "records/prizes.h"
#include "records/records.h"
#include "world/events.h"
#include "world/meeting_clock.h"

namespace RecordF {
namespace {

using Row = RecordRow;
using Layout = RecordList::Layout;
using Text = RecordList::Text;
using Freshness = RecordList::Freshness;
using enum RecordList::Ask;
using enum RecordList::Shape;
using enum RecordList::Own;
using enum RecordList::Logout;

// The left side is taken by value, so the named building blocks in table() stay unchanged when
// they are joined.
Layout operator+(Layout left, const Layout& right) {
    left.insert(left.end(), right.begin(), right.end());
    return left;
}

// The last number is the race from which a change counts. A list fetched in race 8 is still fresh
// in races 1 and 2 of the next meeting, and stale from race 3.
constexpr Freshness perRace{Freshness::race, 3};
constexpr Freshness perMeeting{Freshness::meeting, 3};
constexpr Freshness perMeetingEarly{Freshness::meeting, 2};
constexpr Freshness perStage{Freshness::stage, 2};
// Kept until a time of day instead of for a number of races; freshUntil() turns the time into the
// next date on which it comes round.
constexpr Freshness perNight{.rule = Freshness::timeOfDay, .until = "00:15:00"};
constexpr Freshness perMorning{.rule = Freshness::timeOfDay, .until = "08:15:00"};
// With staleFromRace at 0 the age alone decides. UserBet passes 3, so even an expired list is kept
// until race 3.
constexpr Freshness forMinutes(int minutes, int staleFromRace = 0) {
    return {Freshness::minutes, staleFromRace, minutes};
}

// Each entry is everything that sets one list apart; the requests and the parser have no code of
// their own for it. The order of asks is the order of the fields sent, and the order of a layout
// is the order of the fields read, so moving one member shifts the meaning of all that follow.
std::vector<RecordList> table() {
    const Layout rank{&Row::Count}, point{&Row::Point}, points{&Row::Point, &Row::CurPoint};
    // The flag in Text tells readRow() whether to read the field as a name or as plain text.
    const Layout player{&Row::UserID, Text{&Row::FBID, false}, Text{&Row::UserName, true}};
    const Layout horse{Text{&Row::HorseName, true}};
    // A club row carries a player as well, whose UserID append() compares with the account.
    const Layout group = Layout{&Row::GRPID, Text{&Row::GRPName, true}} + player;
    // Both fill DateTime, but the second is read in the way of a name. The choice has to follow
    // how the server sends the date in that list.
    const Layout date{Text{&Row::DateTime, false}}, codedDate{Text{&Row::DateTime, true}};
    const Layout places{&Row::First, &Row::Second, &Row::Third, &Row::Fourth, &Row::Lost};
    // These build on each other: five places, seven columns from G2, eight from G1, and nine in
    // results, where INT comes first.
    const Layout fromG2 = Layout{&Row::G2, &Row::G3} + places;
    const Layout fromG1 = Layout{&Row::G1} + fromG2;
    const Layout results = Layout{&Row::INT} + fromG1;
    const Layout raceGroup{&Row::RacGroup}, titles{&Row::NoofTop}, members{&Row::Member};
    const Layout purse{&Row::NoofRace, &Row::Amount}, stars{&Row::NoofStar, &Row::ZuvaLevel};
    const Layout bet{&Row::BetCredits, &Row::WinCredits, &Row::NetWin}, winnings{&Row::AccWinCredits, &Row::NoofWin};
    const Layout ride = Layout{&Row::RaceTime} + player + Layout{&Row::HOR_No, &Row::ResultNo};

    // clang-format off
    return {
        // Players
        {.name = "UserNoofG1", .code = "D01", .asks = {device, cursor}, .shape = paged,
         .layout = rank + player + results, .fresh = perMeeting, .own = recordRank},
        {.name = "UserG1Champ", .code = "D02", .asks = {device, user, cursor}, .shape = paged,
         .layout = rank + player + fromG1, .fresh = perRace, .prizeEvent = 2, .own = rowOne},
        {.name = "UserG1ChampHistory", .code = "D02H", .layout = rank + player + fromG1, .fresh = perNight},
        {.name = "UserG2Champ", .code = "D32", .asks = {device, user, cursor}, .shape = paged,
         .layout = rank + player + fromG2, .fresh = perRace, .prizeEvent = 15, .own = rowOne,
         .atLogout = keptForSamePlayer},
        {.name = "UserG2ChampHistory", .code = "D32H", .layout = rank + player + fromG2, .fresh = perNight,
         .atLogout = kept},
        {.name = "UserChamp", .code = "D03", .asks = {device, user, cursor, part}, .shape = paged,
         .layout = rank + player + points + results, .fresh = perRace, .shownPart = &gRecordUserChamp_RacGroup,
         .prizeEvent = 1, .own = rowOne},
        {.name = "UserChampHistory", .code = "D03H", .asks = {device, part},
         .layout = rank + player + point + results, .fresh = perNight, .shownPart = &gRecordUserChampHistory_RacGroup},
        {.name = "UserTopTrainer", .code = "D05", .layout = player + results + raceGroup, .fresh = perMeeting},
        {.name = "UserTopTrainerCur", .code = "D06", .layout = player + results, .fresh = perRace, .prizeEvent = 10,
         .fewestRows = {10, 3}},
        {.name = "UserTopTrainerPrev", .code = "D06P", .layout = player + results, .fresh = perMeetingEarly,
         .atLogout = kept},
        {.name = "UserNoofTopTrainer", .code = "D20", .layout = player + titles, .fresh = perMeeting},
        {.name = "UserWorld", .code = "D22", .layout = rank + player + fromG1, .fresh = perRace, .prizeEvent = 3},
        {.name = "UserWorldHistory", .code = "D23", .layout = rank + player + fromG1, .fresh = perNight},
        {.name = "UserFullWin", .code = "D07", .layout = date + player + raceGroup, .fresh = perMeeting},
        {.name = "CoinChamp", .code = "D26", .asks = {device, user, part}, .shape = coinStage,
         .layout = rank + player + point + fromG1, .fresh = perStage, .shownPart = &gRecordCoinChampNo,
         .atLogout = keptForSamePlayer},
        {.name = "CoinChampHistory", .code = "D27", .layout = player + point + fromG1, .fresh = perNight,
         .atLogout = kept},

        // Horses
        {.name = "HorseChamp", .code = "D09", .asks = {device, cursor, part}, .shape = paged,
         .layout = rank + horse + player + points + results, .fresh = perRace,
         .shownPart = &gRecordHorseChamp_RacGroup, .prizeEvent = 4},
        {.name = "HorseChampHistory", .code = "D09H", .asks = {part, device},
         .layout = rank + horse + player + point + results, .fresh = perNight,
         .shownPart = &gRecordHorseChampHistory_RacGroup},
        {.name = "HorseTopHorse", .code = "D10", .layout = player + horse + results + raceGroup, .fresh = perMeeting},
        {.name = "HorseTopHorseCur", .code = "D11", .layout = player + horse + results, .fresh = perRace,
         .prizeEvent = 11, .fewestRows = {10, 3}},
        {.name = "HorseTopHorsePrev", .code = "D11P", .layout = player + horse + results, .fresh = perMeetingEarly,
         .atLogout = kept},
        {.name = "HorseNoofTopHorse", .code = "D21", .layout = player + titles, .fresh = perMeeting},
        {.name = "HorseKing", .code = "D24", .layout = horse + player + purse + results, .fresh = perRace,
         .prizeEvent = 9},
        {.name = "HorseKingHistory", .code = "D24H", .layout = rank + horse + player + purse + results,
         .fresh = perNight},
        {.name = "HorseRaceSeries", .code = "D08", .asks = {part, device}, .layout = codedDate + player + horse,
         .fresh = perMeeting, .shownPart = &gRecordRaceSeries_No},

        // Clubs
        {.name = "GroupG1Champ", .code = "D12", .asks = {device, club, cursor}, .shape = paged,
         .layout = rank + group + fromG1, .fresh = perRace, .prizeEvent = 5},
        {.name = "GroupG1ChampHistory", .code = "D12H", .layout = rank + group + fromG1, .fresh = perNight},
        {.name = "GroupChamp", .code = "D13", .asks = {device, club, cursor, part}, .shape = paged,
         .layout = rank + group + points + results, .fresh = perRace, .shownPart = &gRecordGroupChamp_RacGroup,
         .prizeEvent = 6},
        {.name = "GroupChampHistory", .code = "D13H", .asks = {part, device},
         .layout = rank + group + point + results, .fresh = perNight, .shownPart = &gRecordGroupChampHistory_RacGroup},
        {.name = "GroupTopGroup", .code = "D17", .layout = group + results + raceGroup, .fresh = perMeeting},
        {.name = "GroupTopGroupCur", .code = "D18", .layout = group + results, .fresh = perRace, .prizeEvent = 12,
         .fewestRows = {5, 2}},
        {.name = "GroupTopGroupPrev", .code = "D18P", .layout = group + results, .fresh = perMeetingEarly,
         .atLogout = kept},
        {.name = "GroupNoofG1", .code = "D19", .asks = {device, cursor}, .shape = paged,
         .layout = rank + group + members + results, .fresh = perMeeting, .own = clubRank},

        // Bets
        {.name = "UserBet", .code = "D15", .layout = date + player + bet, .fresh = forMinutes(30, 3), .prizeEvent = 7},
        {.name = "UserBetHistory", .code = "D15H", .layout = date + player + bet, .fresh = perNight},
        {.name = "UserAccBet", .code = "D16", .asks = {device, user}, .shape = ownFirst, .layout = player + winnings,
         .fresh = forMinutes(60), .prizeEvent = 8, .own = rowOne},
        {.name = "UserAccBetHistory", .code = "D16H", .layout = player + winnings, .fresh = perNight},
        {.name = "CurBet", .code = "D25", .shape = jackpots, .layout = player + point, .fresh = perRace,
         .fewestRows = {50, 50}, .atLogout = kept},

        // Zuva
        {.name = "UserZuvaLevel", .code = "D28", .asks = {device, cursor}, .shape = paged,
         .layout = rank + player + stars, .fresh = forMinutes(60)},
        {.name = "ZuvaChamp", .code = "D29", .asks = {device, cursor}, .shape = paged,
         .layout = rank + player + point + places, .fresh = forMinutes(10), .prizeEvent = 13},
        {.name = "ZuvaChampHistory", .code = "D29H", .layout = player + point + places, .fresh = perNight},
        {.name = "ZuvaOnlineChamp", .code = "D30", .asks = {device, cursor}, .shape = paged,
         .layout = rank + player + point + places, .fresh = forMinutes(10), .prizeEvent = 14},
        {.name = "ZuvaOnlineChampHistory", .code = "D30H", .layout = player + point + places, .fresh = perNight},
        {.name = "ZuvaRecordTime", .code = "D31", .shape = byLevel, .layout = ride, .fresh = perMorning},
    };
    // clang-format on
}

// Any stage other than 1 and 2 is taken for the final.
bool stageIsRacedNow(int stage) {
    using namespace CoinChampF;
    return RaceF::gRAICount == (stage == 1 ? gCCS_Pre_RaceCount : stage == 2 ? gCCS_Sem_RaceCount : gCCS_RaceCount);
}

// An empty stamp makes a list stale in each of its parts. The rows are not touched here; load()
// deals with them when the list is next opened.
void forgetThose(RecordList::Logout which) {
    for (RecordList& list : recordLists())
        if (list.atLogout == which) list.stamps = {};
}

}  // namespace

std::span<RecordList> recordLists() {
    // Built at the first call and never resized, so pointers and references to its entries stay
    // valid while the program runs. Callers get a span, through which they can change entries but
    // not add any.
    static std::vector<RecordList> lists = table();
    return lists;
}

RecordList* recordList(std::string_view name) {
    const auto found = std::ranges::find(recordLists(), name, &RecordList::name);
    // An unknown name gives null, which the caller has to expect.
    return found == recordLists().end() ? nullptr : &*found;
}

// Rows count from 1, so row 1 is received[0]. Anything outside, such as row 0 or a row past the
// end, gives one shared blank row, and callers need not check the range.
const RecordRow& RecordList::operator[](int row) const {
    static const RecordRow nothing;
    return row >= 1 && row <= rows() ? received[std::size_t(row - 1)] : nothing;
}

bool RecordList::isStale() {
    using RaceF::gRAICount, RaceF::gRAIRacNo;
    const Stamp& last = stamp();
    // Before this race an older stamp is tolerated, but a list that has no stamp is stale whatever
    // the race.
    const bool due = gRAIRacNo >= fresh.staleFromRace;
    switch (fresh.rule) {
        case Freshness::race:
            // Race number 0 stands for a list not yet fetched.
            return last.RefreshRacNo == 0 || (due && last.RefreshRacNo != gRAIRacNo);
        case Freshness::meeting:
            return last.RefreshCount == 0 || (due && last.RefreshCount != gRAICount);
        case Freshness::stage:
            // A new meeting makes the stage stale at once, without waiting for due. Within a
            // meeting a new race matters only while the shown stage is being raced: results of
            // stage 1 are not fetched again during stage 2. This rule reads shownPart, so a list
            // that uses it must have one.
            return last.RefreshRacNo == 0 || last.RefreshCount != gRAICount ||
                   (due && last.RefreshRacNo != gRAIRacNo && stageIsRacedNow(*shownPart));
        default:
            // Dates are compared as text; RefreshTime is the moment up to which the list is good,
            // not the one at which it was fetched.
            return last.RefreshTime.empty() || (due && last.RefreshTime < PubF::DateToStr(PubF::serverNow()));
    }
}

// Shows a list, fetching what is needed. With lFirst the list is being opened and the rows already
// there suffice; without it, a paged list asks for its next page.
void RecordList::load(bool lFirst) {
    // Judged once, before the branches below change the stamp and the cursor.
    const bool stale = isStale();
    bool asksServer = stale;
    if (shownPart) {
        // The winners of the series shown before stay on the screen until those of the new one have come.
        if (!stale || shownPart != &gRecordRaceSeries_No) received.clear();
        // Lists with parts begin at cursor 0, and each reply replaces the rows, so this does not
        // mark the end as it does for the paged lists below.
        Start = 0;
        // A fresh part is rebuilt from the reply kept in its stamp, split at the same kind of
        // separator, and needs no request.
        if (!stale) read(PubF::getData2(stamp().RecordStr, "\x1f"));
    } else if (shape == paged) {
        if (stale) {
            received.clear();
            Start = 1;
        }
        // If the first page has moved Start to 51, opening the list again asks for nothing, while
        // asking for more fetches from 51. Start 0 means that no page is left. After a failed
        // first request Start is still 1, so that opening the list tries again.
        asksServer = (!lFirst || Start <= 1) && Start != 0;
    } else if (stale) {
        received.clear();
        stamp() = {};  // otherwise the emptied list could count as fresh after a failed request
    }
    if (asksServer) NetProcessF::startRequest(code);
    // For a stale list the prizes wait for the reply, whose handler shows them once the rows are
    // there.
    if (!stale) showPrizes();
}

void RecordList::showPrizes() const {
    // An empty list passes -1 instead of 0 rows; a prizeEvent of 0 means that the list has no
    // prizes.
    if (prizeEvent != 0) Push_GiftList(prizeEvent, received.empty() ? -1 : rows());
}

void forgetRecordLists() {
    // Lists marked kept or keptForSamePlayer hold on to their stamps here; the latter are dealt
    // with at the next login.
    forgetThose(forgotten);
    gAutoLoad = gBackFirst = false;
}

void noticeWhoLoggedIn() {
    static std::int64_t lastPlayer = 0;
    // The exchange stores the new player and returns the one before. If player 12 logs in again
    // after himself, nothing is forgotten; if player 15 follows him, the stamps go.
    if (std::exchange(lastPlayer, PubF::gUserID) != PubF::gUserID) forgetThose(keptForSamePlayer);
}

}  // namespace RecordF
