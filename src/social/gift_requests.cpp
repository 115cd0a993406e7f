// The requests about gifts: their list (G01), and taking one (G02).
#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "social/gift_list.h"
#include "social/requests.h"
#include "world/account.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace GiftF;
using MsgBoxF::tell;

// Set when the request is written. The reply finds its gift by this id and not by gCurUGTArrNo,
// which a later tap can change.
std::int64_t askedFor = 0;  // id of the gift that is taken

std::string GiftList() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode);
}

// Replaces the whole table. Field 0 goes with the number of gifts, and the gifts follow with seven
// fields each: the first starts at field 1, the second at field 8, with its two dates in fields 9
// and 10.
void Result_GiftList(const Reply& reply) {
    ClearUserGift();
    const int gifts = rowsAnnounced(reply.fields, 0, giftFields);
    for (int at = 1; gGifts.rows() < gifts; at += giftFields) {
        const int row = gGifts.append();
        gGifts.read(row, reply.fields, at);
        // The two date columns have no Field of their own in the table, so they are filled here,
        // after dateIn has converted them.
        gUGT_Date[row] = dateIn(ArrayInt(reply.fields, at + 1));
        gUGT_ExpiredDate[row] = dateIn(ArrayInt(reply.fields, at + 2));
    }
    // An empty list leaves the mark for new gifts as it was.
    if (gifts > 0) gNewGift = 0;
    // From now on openGifts shows this list without a fetch, until forgetGifts clears the flag.
    gUserGiftConnected = true;
    LoadingBoxF::GoScene("Gift");
}

std::string GiftGet() {
    askedFor = gUGT_ID[gCurUGTArrNo];
    return fieldList(RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode,
                     askedFor, gTranNo);
}

// A surprise or an unknown kind matches no case and gives no message.
void tellWhatCame(int row) {
    const std::string quantity = CStr(gUGT_Qty[row]);
    switch (gUGT_Type[row]) {
        case coins:
            return tell("Gift_Credits", quantity);
        case diamonds:
            return tell("Gift_Coin", quantity);
        case actionPoints:
            return tell("Gift_ActionPoint", quantity);
        case food:
            return tell("Gift_Food", TxtF::Training_Food[gUGT_ItemNo[row]], quantity);
        case horseItem:
            return tell("Gift_HorseItem", TxtF::Horse_Item[gUGT_ItemNo[row]], quantity);
        case jockeyCoupons:
            return tell("Gift_JockeyCoupon", quantity);
    }
}

// The order of the reads is the order of the fields in the reply. They take 4 + 5 + 5 = 14 fields,
// which is the fewestFields of G02, so a new field changes both places.
void Result_GiftGet(const Reply& reply) {
    FieldReader read{reply.fields};
    read(gCredits, gCoin, gActionCount, gActionRacNo);
    read(gUserFood1, gUserFood15, gUserFood16, gUserFood17, gUserFood18);
    read(gUserItem[1], gUserItem[2], gUserItem[3], gUserItem[4], gUserJockeyCoupon);
    const int row = gUGT_ID.rowOf(askedFor);
    tellWhatCame(row);
    gUGT_Status[row] = 1;
}

void giftRefused(const Reply& reply) {
    enum { expired = 1, takenBefore = 2, tooManyCoins = 5, tooManyDiamonds = 6 };
    switch (reasonOf(reply)) {
        case expired:
            return tell("Gift_Expired");
        case takenBefore:
            // The server knows that the gift is gone, so the row is marked as after a success and
            // no longer reacts to taps. The other refusals leave it open for another try.
            gUGT_Status[gUGT_ID.rowOf(askedFor)] = 1;
            return tell("Gift_Get");
        case tooManyCoins:
            return NewShopF::tellNoRoomForCoins();
        case tooManyDiamonds:
            return NewShopF::tellNoRoomForDiamonds();
    }
}

}  // namespace

void addGiftRequests() {
    addRequests({
        {.code = "G01", .write = GiftList, .done = Result_GiftList},
        {.code = "G02", .write = GiftGet, .done = Result_GiftGet, .refused = giftRefused, .fewestFields = 14},
    });
}

}  // namespace NetProcessF
