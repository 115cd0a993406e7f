// The ranking of the buying contest: D33.
#include <cmath>

#include "frame/constants.h"
#include "net/requests.h"
#include "ranch/buying_requests.h"
#include "ranch/contest.h"
#include "world/account.h"

using namespace PubF;

namespace BuyHorseF {
namespace {

// More points win. Equal points are decided by the date of the last purchase, read as a number; if
// that is equal too, the answer is false and the player goes behind.
bool playerIsAheadOf(int rank) {
    if (gBuyHorseRecord_Point[rank] != gBuyHorse_TotalPoint) return gBuyHorseRecord_Point[rank] < gBuyHorse_TotalPoint;
    return Val(gBuyHorse_LastBuyDate) > Val(gBuyHorseRecord_LastBuyDate[rank]);
}

// Puts the player's current totals into the list, which may hold an older row of the same player;
// that row goes first, or the player would stand there twice. With 60 points against 90, 70 and
// 50, the search stops at rank 3.
void rankPlayer() {
    gContest.erase(gBuyHorseRecord_UserID.rowOf(gUserID));
    int rank = 1;
    while (gContest.has(rank) && !playerIsAheadOf(rank)) ++rank;
    // Goes from the bottom up, so that a row is copied down before it is overwritten. In the
    // example row 3 moves to the new row 4, and row 3 is free for the player.
    for (int row = gContest.append(); row > rank; --row) gContest.copy(row - 1, row);
    gBuyHorseRecord_UserID[rank] = gUserID;
    gBuyHorseRecord_UserName[rank] = gUserName;
    gBuyHorseRecord_Point[rank] = gBuyHorse_TotalPoint;
    gBuyHorseRecord_LastBuyDate[rank] = gBuyHorse_LastBuyDate;
}

}  // namespace

void Load_BuyHorseRecord() {
    // The times are compared as text, so both need the same form, one that sorts by date. Until
    // the refresh time has passed, the list at hand is shown again without a request.
    if (gBuyHorseRecord_RefreshTime >= DateToStr(platform::now())) {
        gBuyHorseScreen = contestScreen;
        return;
    }
    gContest.clear();
    NetProcessF::startRequest("D33");
}

void readContestTotals(const Fields& fields, int first) {
    gBuyHorse_TotalPoint = ArrayInt64(fields, first);
    gBuyHorse_TotalCoin = ArrayInt64(fields, first + 1);
    gBuyHorse_LastBuyDate = ArrayStr(fields, first + 2);
}

// The order matters: rebates belong to ranks, so the player must be in place before they are given
// out. Old values are set to 0 first, because rows may have moved.
void SortBuyHorseRecord() {
    if (gBuyHorse_TotalPoint > 0) rankPlayer();
    for (int rank = 1; rank <= gContest.rows(); ++rank)
        gBuyHorseRecord_ReturnPer[rank] = gBuyHorseRecord_ReturnCoin[rank] = 0;
    const Fields rebates = getData2(gBuyHorseRecord_GiftList, "~");
    // The list holds pairs of rank and percent. "1~20~2~10" with a coin total of 1505 gives rank 1
    // an amount of 301 and rank 2 one of 150, rounded down from 150.5. The amounts rest on the
    // player's own total, whoever holds the rank.
    for (int at = 0; at < std::ssize(rebates); at += 2) {
        const int rank = ArrayInt(rebates, at);
        const double percent = ArrayNum(rebates, at + 1);
        if (percent <= 0) continue;
        gBuyHorseRecord_ReturnPer[rank] = percent;
        if (gBuyHorse_TotalCoin > 0)
            gBuyHorseRecord_ReturnCoin[rank] = std::floor(percent * double(gBuyHorse_TotalCoin) / 100);
    }
}

// Clearing the refresh time makes the next load ask the server, and a Gift_Get of 0 makes its
// reply be read with the prize part. Totals of -1 fail the tests for more than 0, so no player is
// ranked from them.
void forgetContest() {
    gBuyHorseRecord_RefreshTime.clear();
    gBuyHorse_TotalPoint = gBuyHorse_TotalCoin = -1;
    gBuyHorseRecord_Gift_Get = gBuyHorseRecord_Grade = gBuyHorseRecord_Born = gBuyHorseRecord_HR = 0;
    gBuyHorse_LastBuyDate = gBuyHorseRecord_GiftList = gBuyHorseRecord_Name = gBuyHorseRecord_Sex = "";
}

}  // namespace BuyHorseF

namespace NetProcessF {
namespace {

using namespace BuyHorseF;

std::string RecordBuyHorse() {
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gBuyHorse_TotalPoint, gBuyHorse_TotalCoin,
                     gBuyHorse_LastBuyDate, gBuyHorseRecord_Gift_Get);
}

// Fields 0 to 2 hold the totals, field 3 the number of rows, and the rows follow with four fields
// each. With two rows, they start at 4 and 8 and the prize part at 12. The list is emptied first
// because its row count also ends the loop.
void Result_RecordBuyHorse(const Reply& reply) {
    const Fields& fields = reply.fields;
    readContestTotals(fields, 0);
    gContest.clear();
    int at = 4;
    for (; gContest.rows() < ArrayInt(fields, 3) && at < std::ssize(fields); at += 4)
        gContest.read(gContest.append(), fields, at);
    // The request sent the same flag, so the prize part is expected just while it is 0. Later
    // replies keep the prize that was read before.
    if (gBuyHorseRecord_Gift_Get == 0) {
        gBuyHorseRecord_GiftList = ArrayStr(fields, at);
        gBuyHorseRecord_Name = ArrayStr(fields, at + 1, true);
        gBuyHorseRecord_Grade = ArrayInt(fields, at + 2);
        gBuyHorseRecord_Born = ArrayInt(fields, at + 3);
        gBuyHorseRecord_HR = ArrayInt(fields, at + 4);
        gBuyHorseRecord_Sex = ArrayStr(fields, at + 5);
        gBuyHorseRecord_Gift_Get = 1;
    }
    gBuyHorseRecord_RefreshTime = TimeAddMin(1);
    // Must come after the prize part, since it reads gBuyHorseRecord_GiftList.
    SortBuyHorseRecord();
    gBuyHorseScreen = contestScreen;
}

}  // namespace

void addContestRequest() {
    addRequests({{.code = "D33", .write = RecordBuyHorse, .done = Result_RecordBuyHorse}});
}

}  // namespace NetProcessF
