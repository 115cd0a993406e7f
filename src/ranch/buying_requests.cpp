/*
 * Writes the requests for the featured horses and for a draw, and turns their replies into the
 * tables and globals that the screen reads. addBuyingRequests() registers both, each with the
 * functions that write it and take its reply. A draw changes more than its own slots: it also
 * updates the diamonds, the ranch's list and the contest, and then chooses the screen to show.
 */
#include "ranch/buying_requests.h"

#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/random.h"
#include "net/requests.h"
#include "ranch/contest.h"
#include "ranch/ranch_list.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"

using namespace PubF;

// This compares texts. The dates have no seconds, so each counts as the beginning of its minute.
bool BuyHorseF::CheckBuyHorseEventsStart() {
    const std::string now = DateToStr(serverNow());
    return gFeatured.rows() > 0 && gBHEStartDate[1] <= now && now <= gBHEEndDate[1];
}

void BuyHorseF::tellRanchRoom() {
    using namespace NewShopF;
    tellFull(ranch, ranchRoom() > 0 ? TxtF::getMsg("Ranch_RoomLeft", CStr(ranchRoom())) : "");
}

namespace NetProcessF {
namespace {

using namespace BuyHorseF;

std::string RanchEventBuyHorse() {
    return fieldList(gVersion, gLang, gDeviceType, RndShortStrNo());
}

void Result_RanchEventBuyHorse(const Reply& reply) {
    const Fields& fields = reply.fields;
    const auto date = [&](int field) {
        const std::int64_t minutes = ArrayInt(fields, field);
        // A time of 0 means that there is no date. The empty text makes a start count as begun and
        // an end as over.
        return minutes == 0 ? std::string() : Left(dateIn(60 * minutes), 16);
    };
    gFeatured.clear();
    // Field 0 is the number of horses, and each takes 13 fields: the first begins at 1, the second
    // at 14. A reply that is too short ends the loop early.
    for (int at = 1; gFeatured.rows() < ArrayInt(fields, 0) && at < std::ssize(fields); at += 13) {
        const int row = gFeatured.append();
        gFeatured.read(row, fields, at);
        gBHEStartDate[row] = date(at + 1);
        gBHEEndDate[row] = date(at + 2);
    }
    gBuyHorseEvents_Detail = true;
}

constexpr int horseCount = 6, firstHorse = 7, horseLength = 21;

std::string RanchBuyHorse() {
    return fieldList(RndShortStrNo(), gVersion, gLang, RndShortStrNo(), gDeviceType, gUserID, gPWD, gLoginCode, gTranNo,
                     gSelectNoofBuy, gSelectAdvBuyHorse);
}

bool holdsAllHorses(const Fields& fields) {
    // Whole horses only: two need 7 + 2 * 21 = 49 fields, and with 48 the division gives 1, so the
    // reply is refused.
    return ArrayInt(fields, horseCount) <= (std::ssize(fields) - firstHorse) / horseLength;
}

void AddHorseToRanchList(const Fields& fields, int lNo) {
    using namespace RanchF;
    // Where the fields of the ranch's record stand in that of a bought horse; -1: it has none.
    constexpr int places[] = {0, 1, 4, 2, 3, 7, 8, 9, 10, 12, 13, 14, 15, 16, 17, 18, -1, 5, 6, 19, 20};
    constexpr float endOfList = 100'000;
    Fields record;
    // The index is the field in the ranch's record, the value the offset in the bought horse:
    // field 2 there comes from offset 4 here. The empty text keeps the later fields in place.
    for (const int place : places) record.push_back(place < 0 ? "" : ArrayStr(fields, lNo + place));
    const int row = PushRanchList();
    gRanch.read(row, record);
    findSortKeys(row);
    gRanchSelect = row;
    gRanchScrollPos.y = endOfList;
}

void Result_RanchBuyHorse(const Reply& reply) {
    const Fields& fields = reply.fields;
    gCoin = ArrayInt64(fields, 0);
    gAdvBuyHorseDate = dateIn(ArrayInt(fields, 1));
    gRanchHorse = ArrayInt(fields, 2);
    readContestTotals(fields, 3);
    // Needs the totals just read, since the player is ranked by them.
    SortBuyHorseRecord();

    ClearBuyHorseInfo();
    gSelectNo = 1;
    for (int horse = 0; horse < ArrayInt(fields, horseCount); ++horse) {
        const int at = firstHorse + horse * horseLength;
        AddHorseToRanchList(fields, at);
        // Each horse joins the ranch's list, but only the first ten get a slot on this screen.
        if (horse >= slots) continue;
        const int slot = gDrawn.append();
        gDrawn.read(slot, fields, at);
        // Only a higher grade takes over, so the first of the best is shown: grades 2, 4, 4 choose
        // slot 2.
        if (gBuyHorseGrade[slot] > std::max(gBuyHorseGrade[gSelectNo], 0)) gSelectNo = slot;
    }
    gBuyHorseScreen = mainScreen;
    gFullDisplay = gDrawn.rows() > 0;
    gDisplayTenHorse = gDrawn.rows() > 1;
}

void drawRefused(const Reply& reply) {
    enum { noDiamonds = 1, ranchFull, tooEarly };
    const Fields& fields = reply.fields;
    switch (ArrayInt(fields, 0)) {
        case noDiamonds:
            gBuyHorseScreen = mainScreen;
            return NewShopF::lackDiamonds(reply);
        case ranchFull:
            gNewHorse = ArrayInt(fields, 1);
            gRanchHorse = ArrayInt(fields, 2);
            gBuyHorseScreen = mainScreen;
            return tellRanchRoom();
        // The screen is left as it is here; only the advert's date changes.
        case tooEarly:
            gAdvBuyHorseDate = ArrayStr(fields, 1);
    }
}

}  // namespace

void addBuyingRequests() {
    addRequests({
        {.code = "B01", .write = RanchEventBuyHorse, .done = Result_RanchEventBuyHorse},
        {.code = "B02",
         .write = RanchBuyHorse,
         .done = Result_RanchBuyHorse,
         .refused = drawRefused,
         .fewestFields = firstHorse,
         .holdsAll = holdsAllHorses},
    });
}

}  // namespace NetProcessF
