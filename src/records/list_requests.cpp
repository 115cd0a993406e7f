// The requests of the ranking lists, D01 to D32. One builder and one parser serve all of them: the table in lists.cpp
// says what each list asks for and how its reply is laid out.
#include <algorithm>

#include "frame/constants.h"
#include "net/field_reader.h"
#include "race/calendar/coin_championship.h"
#include "records/lists.h"
#include "world/account.h"
#include "world/club.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_events.h"

namespace RecordF {
namespace {

using namespace PubF;
using NetProcessF::FieldReader;

// Unlike rowsAnnounced(), this also counts rows that the reply announces but does not contain. They become rows of
// zeros.
int readCount(FieldReader& reply) {
    // A negative count becomes 0, and a count above the number of fields is cut to it: a reply of
    // 40 fields that announces 1000 rows yields 40. This bounds the loops and the memory that
    // depend on it.
    return int(std::clamp<std::int64_t>(reply.wide(), 0, std::ssize(reply.fields)));
}

// Reads one field per column, in the order of the layout, which must therefore match the order in
// which the server sends them. Members without a column keep what they had in filled.
RecordRow readRow(FieldReader& reply, const RecordList::Layout& layout, RecordRow filled = {}) {
    for (const auto& column : layout) {
        if (const auto* text = std::get_if<RecordList::Text>(&column)) {
            filled.*text->column = text->isName ? reply.name() : reply.text();
        } else if (const auto* figure = std::get_if<double RecordRow::*>(&column)) {
            filled.** figure = reply.number();
        } else {
            filled.*std::get<std::int64_t RecordRow::*>(column) = reply.wide();
        }
    }
    return filled;
}

// For replies that send the player's own figures without saying whose they are.
RecordRow ownRow() {
    RecordRow row;
    row.UserID = gUserID;
    row.FBID = FacebookF::gFBMeID;
    row.UserName = gUserName;
    return row;
}

void append(RecordList& list, RecordRow sent) {
    RecordRow& row = list.received.emplace_back(std::move(sent));
    // A row without rank and name is taken for the player's own in these lists and gets its name
    // from the account.
    if (list.own == RecordList::rowOne && row.Count == 0 && row.UserName.empty()) {
        row.FBID = FacebookF::gFBMeID;
        row.UserName = gUserName;
    }
    if (row.UserID != gUserID) return;
    if (list.own == RecordList::rowOne) {
        // The player may also appear further down. If that row has rank 37, row one takes over the
        // 37, so both agree.
        list.received.front().Count = row.Count;
        list.received.front().FBID = row.FBID;
    }
    if (list.own == RecordList::recordRank) gUserRecordRank = row.Count;
    if (list.own == RecordList::clubRank) UserGroupF::gGroupInfo_WorldRank = row.Count;
}

void readCounted(RecordList& list, FieldReader& reply) {
    for (int left = readCount(reply); left > 0; --left) append(list, readRow(reply, list.layout));
}

void readPage(RecordList& list, FieldReader& reply) {
    // The first field is the cursor for the next request; rows follow without a count, up to the
    // end of the reply.
    list.Start = reply.whole();
    while (!reply.atEnd()) append(list, readRow(reply, list.layout));
}

void readWinnings(RecordList& list, FieldReader& reply) {
    // The player's own totals come first and become row one, ahead of the ranked rows.
    list.received.push_back(readRow(reply, {&RecordRow::AccWinCredits, &RecordRow::NoofWin}, ownRow()));
    for (int rank = 1, count = readCount(reply); rank <= count; ++rank) {
        RecordRow row = readRow(reply, list.layout);
        // The rank is not sent but counted here. It must be set before append(), which copies it
        // to row one if the row is the player's.
        row.Count = rank;
        append(list, std::move(row));
    }
}

void readJackpots(RecordList& list, FieldReader& reply) {
    // The shares come as a list of their own before the rows and are matched to them by position;
    // surplus shares or rows are left alone.
    std::vector<double> shares(std::size_t(readCount(reply)));
    for (double& share : shares) share = reply.number();
    readCounted(list, reply);
    for (std::size_t i = 0; i < std::min(shares.size(), list.received.size()); ++i)
        list.received[i].Jackpot = shares[i];
}

void readLevels(RecordList& list, FieldReader& reply) {
    list.received.resize(kTimedLevels);
    for (int left = readCount(reply); left > 0; --left) {
        // Each row names its level, so level 3 lands at index 2 and levels that are not sent stay
        // blank. A row with a level out of range is still read, because the next row starts after
        // its fields.
        const int level = reply.whole();
        RecordRow row = readRow(reply, list.layout);
        if (level >= 1 && level <= kTimedLevels) list.received[std::size_t(level - 1)] = std::move(row);
    }
}

void readStage(RecordList& list, FieldReader& reply) {
    using namespace CoinChampF;
    // Count, UserID, FBID and UserName: this must change along with the start of the layout of
    // D26.
    constexpr int rankAndPlayer = 4;  // the player's own row is sent without these first fields
    readCounted(list, reply);
    // The number belongs to the stage after the one shown. For the last stage it is read only to
    // reach the next field.
    const int advancing = reply.whole();
    if (gRecordCoinChampNo == 1) gCoinChamp_NoofSemPlayer = advancing;
    if (gRecordCoinChampNo == 2) gCoinChamp_NoofFinalPlayer = advancing;
    gCCS_TotalCredits = reply.wide();
    gCCS_TotalCoin = reply.wide();
    if (reply.whole() >= 1)
        list.received.push_back(readRow(reply, {list.layout.begin() + rankAndPlayer, list.layout.end()}, ownRow()));
}

std::string freshUntil(const RecordList::Freshness& fresh) {
    if (fresh.rule != RecordList::Freshness::timeOfDay) return dateIn(60 * fresh.minutesKept);
    const std::string now = DateToStr(serverNow());
    // The first 11 characters are the date and the space after it. With a limit of 00:15:00, a
    // reply at 00:10 lasts until 00:15 today, one at 14:00 until 00:15 tomorrow. Comparing the
    // texts works because the larger units come first.
    const std::string today = Left(now, 11) + fresh.until;
    return today < now ? Left(dateIn(86400), 11) + fresh.until : today;
}

RecordList& askedFor() {
    // The result is used without a check for the end, so gConnectType must still hold a code from
    // the table when the reply is handled.
    return *std::ranges::find(recordLists(), NetProcessF::gConnectType, &RecordList::code);
}

std::string Record() {
    const RecordList& list = askedFor();
    // Indexed by Ask, so the order here must be that of the enumerators. The order of sending is
    // that of list.asks: D09H sends the part before the device.
    const std::int64_t values[] = {gDeviceType, gUserID, gGRPID, list.Start, list.shownPart ? *list.shownPart : 0};
    std::string fields = fieldList(gVersion, gLang);
    for (const RecordList::Ask ask : list.asks) fields += fieldList(values[ask]);
    return fields;
}

void Result_Record(const NetProcessF::Reply& reply) {
    RecordList& list = askedFor();
    // Leaves before the rows and the stamp are touched if the part is not a valid series.
    if (list.shownPart && (*list.shownPart < 1 || *list.shownPart > kRaceSeries)) return;
    list.read(reply.fields);
    // The raw reply is kept only for lists with parts, since load() reads it again when a fresh
    // part is shown once more.
    list.stamp() = {RaceF::gRAIRacNo, RaceF::gRAICount, freshUntil(list.fresh), list.shownPart ? reply.text : ""};
    list.showPrizes();
}

// While a part is fetched, the rows of the part shown before may still be on the screen. When the request fails, they
// must go, because the title already names the new part.
void dropOtherPart(const NetProcessF::Reply&) {
    if (askedFor().shownPart) askedFor().received.clear();
}

void failed(const NetProcessF::Reply& reply) {
    dropOtherPart(reply);
    NetProcessF::CheckStandardError(reply.error, reply.text);
}

}  // namespace

void RecordList::read(const Fields& fields) {
    // Indexed by shape, so the readers must stand in the order of the Shape enumerators.
    constexpr void (*byShape[])(RecordList&, FieldReader&) = {readCounted,  readPage,   readWinnings,
                                                              readJackpots, readLevels, readStage};
    // Only a paged list without parts grows from reply to reply; the others start anew.
    if (shape != paged || shownPart) received.clear();
    FieldReader reply{fields};
    byShape[shape](*this, reply);
    // Short lists are filled up with blank rows, to a number that depends on whether their prize
    // event is running.
    const int fewest = raceEventRuns(prizeEvent) ? fewestRows.whileEventRuns : fewestRows.otherwise;
    if (rows() < fewest) received.resize(std::size_t(fewest));
}

}  // namespace RecordF

void NetProcessF::addRecordRequests() {
    using namespace RecordF;
    // The same handlers serve every code; askedFor() tells them which list is meant.
    for (const RecordList& list : recordLists())
        addRequests(
            {{.code = list.code, .write = Record, .done = Result_Record, .refused = dropOtherPart, .failed = failed}});
}
