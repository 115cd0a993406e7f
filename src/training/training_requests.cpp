/*
 * Writes five kinds of requests to the server and takes in the replies. addTrainingRequests() ties
 * each code to a writer, a handler for success and one for refusal; startRequest("H02") in
 * PrepareTraining(), for one, leads to HorseTraining() here. Four of the writers note the horse's
 * ID in askedFor, and their handlers find its row again from that. The handlers copy reply fields
 * over the local values by position, so the order of the variables in a read() matters.
 */
#include "training/training_requests.h"

#include <algorithm>
#include <limits>

#include "boxes/buy_item.h"
#include "boxes/goods.h"
#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "stable/horse_view.h"
#include "training/items.h"
#include "training/trainings.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/mail_store.h"
#include "world/meeting_clock.h"
#include "world/tutorial.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace MainScrF;
using MsgBoxF::tell;

// One variable serves all four requests about a horse, so a reply must be handled before the next
// of them is written. The ID is kept rather than the row, which is looked up again when the reply
// comes.
std::int64_t askedFor = 0;

std::int64_t askForSelectedHorse() {
    return askedFor = gHORID[gSelectHorseNo];
}
int rowAskedFor() {
    return gHORID.rowOf(askedFor);
}

// Reads consecutive fields of the reply into `values`, starting with the number `field`.
void read(const Reply& reply, int field, auto&... values) {
    FieldReader{reply.fields, field}(values...);
}

std::string HorseTraining() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo,
                     askForSelectedHorse(), gSelectTrainingNo);
}

void endLesson() {
    // Static, so that the question outlives this call and is still there when the player answers.
    static MsgBoxF::Question message;
    gNewUser = lesson::trained;
    message.tell(TxtF::getMsg("NewUser_JockeyIntro"), [] { LoadingBoxF::BackScene(2); });  // to the hub
}

void Result_HorseTraining(const Reply& reply) {
    read(reply, 0, gCredits, gCoin, gGroupAction, gGroupMsg, gFriendRequest, gNewGift, gNewHorse);
    read(reply, 7, gNewMail, gNewUserMail, gNewGroupMail);
    // The same three fields, 7 to 9, go into both sets of counters.
    read(reply, 7, MailF::gMailQty, MailF::gMailUserQty, MailF::gMailGroupQty);
    if (gNewGift > 0) gUserGiftConnected = false;

    const int h = rowAskedFor();
    read(reply, 10, gHORAge[h], gHORAgeCount[h], gHORWeight[h], gHORStarting[h], gHORControl[h], gHORTurnRound[h]);
    read(reply, 16, gHORMaxSpeed[h], gHORBMaxSpeed[h], gHORMinSpeed[h], gHORBMinSpeed[h], gHORTopSpeed[h]);
    read(reply, 21, gHORAllowTrain[h], gHORDistance[h]);
    read(reply, 23, gHORRunningMethod[h], gHORBRunningMethod[h], gHORRunningMethodPos[h]);
    read(reply, 26, gHORNoofTrain1[h], gHORNoofTrain2[h], gHORSpecialTrain1[h]);
    read(reply, 29, gHORTrain1[h], gHORTrainRaceCount[h], gHORTrainRaceNo[h]);
    read(reply, 32, gHORTrainTime1[h], gHORTrainTime2[h], gHORTrainNewTime1[h], gHORTrainNewTime2[h]);
    read(reply, 36, gHORPeriod[h], gHORUseFood1[h]);
    horseChanged(h);

    // No field read above holds the stock of food, so one portion is taken off here: 3 becomes 2,
    // and 0 stays 0. The pointer is null where the training has no stock to count.
    if (int* stock = foodStock(gSelectTrainingNo)) *stock = std::max(*stock, 1) - 1;
    // TrainingRunPanel::Update() picks this up and starts the show, so the horse's new values must
    // be in place by now.
    gTrainingActionStart = true;
    if (gNewUser == lesson::firstGallop) endLesson();
}

void trainingRefused(const Reply& reply) {
    // The codes follow from the position: trained is 1, racing 2, and so on to eatenBefore, 8. A
    // name inserted in between would shift the rest. A reason that is not listed passes the switch
    // without a message.
    enum { trained = 1, racing, noCoins, noDiamonds, notSpecial, noFood, aboutToRace, eatenBefore };
    const int h = rowAskedFor();
    switch (reasonOf(reply)) {
        case trained:
            read(reply, 1, gHORTrainRaceCount[h], gHORTrainRaceNo[h]);
            if (gNewUser == lesson::firstGallop) return endLesson();  // the horse has galloped, but the reply was lost
            return tell("Horse_AlreadyTraining", gHORName[h]);
        case racing:
        case aboutToRace:
            read(reply, 1, gHORRegisterRaceCount[h], gHORRegisterRaceNo[h], gHORRegisterJOC_ID[h]);
            // The group is not read from the reply but worked out from the race count that has
            // just arrived.
            gHORRegisterGroup[h] = RaceF::CheckGroupFromRacCount(gHORRegisterRaceCount[h]);
            return tell(reasonOf(reply) == racing ? "Horse_RacingNow" : "Horse_PrepareRacing", gHORName[h]);
        case noCoins:
            read(reply, 1, gCredits);
            return NewShopF::tellNoCoins();
        case noDiamonds:
            return NewShopF::lackDiamonds(reply);
        case notSpecial:
            read(reply, 1, gHORSpecialTrain1[h]);
            return tell("Horse_SpecialItemExpired");
        case noFood:
            // Sets all five stocks, whichever food was asked for; the message names the one for
            // this training.
            read(reply, 1, gUserFood1, gUserFood15, gUserFood16, gUserFood17, gUserFood18);
            return tell("Horse_SpecialItemNoStock", TxtF::Training_Food[gSelectTrainingNo]);
        case eatenBefore:
            gHORUseFood1[h] = 1;
            return tell("Horse_Food1EatOne");
    }
}

std::string HorseSpecialItem() {
    return fieldList(gVersion, gLang, gDeviceType, RndShortStrNo(), gUserID, gPWD, gLoginCode, gTranNo,
                     askForSelectedHorse());
}

void Result_HorseSpecialItem(const Reply& reply) {
    read(reply, 0, gSpecialPoint, gHORSpecialTrain1[rowAskedFor()]);
}

void specialItemRefused(const Reply& reply) {
    constexpr int tooFewPoints = 1;
    if (reasonOf(reply) != tooFewPoints) return;
    read(reply, 1, gSpecialPoint);
    tell("User_NoSpecialPoint");
}

std::string ItemUpgrade() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, askForSelectedHorse(),
                     gHorseUpgradeItemNo, gTranNo);
}

void Result_ItemUpgrade(const Reply& reply) {
    read(reply, 0, gUserItem[1], gUserItem[2], gUserItem[3], gUserItem[4]);
    const HorseItem item(rowAskedFor(), gHorseUpgradeItemNo);
    // The level is not read from the reply, so it is raised here, and not beyond topLevel. `item`
    // is const, yet its level refers to the horse's own value, so the horse changes.
    if (item.level < HorseItem::topLevel) ++item.level;
    tell("Item_UpgradeFinish");
}

void upgradeRefused(const Reply& reply) {
    enum { atItsCap = 1, tooFewParts };
    const HorseItem item(rowAskedFor(), gHorseUpgradeItemNo);
    if (reasonOf(reply) == atItsCap) {
        read(reply, 1, item.level, item.cap);
        tell("Item_LevelEnd");
    } else if (reasonOf(reply) == tooFewParts) {
        read(reply, 1, item.parts);
        tell("Item_NoStock");
    }
}

std::string ItemChangeColor() {
    return fieldList(gVersion, gLang, RndShortStrNo(), gDeviceType, gUserID, gPWD, gLoginCode, askForSelectedHorse(),
                     gTempMaskColorNo1, gTempMaskColorNo2, gTempLineColorNo, gTranNo);
}

void Result_ItemChangeColor(const Reply& reply) {
    const int h = rowAskedFor();
    // The horse takes its colours from the reply, not from the gTemp values that were sent.
    read(reply, 0, gCredits, gHORMarkColor1[h], gHORMarkColor2[h], gHORLineColor[h]);
    gChangeColorConfirm = true;
    tell("Item_ChangeColorFinish");
}

void colorsRefused(const Reply& reply) {
    enum { noCoins = 1, levelTooLow };
    if (reasonOf(reply) == noCoins) {
        read(reply, 1, gCredits);
        NewShopF::tellNoCoins();
    } else if (reasonOf(reply) == levelTooLow) {
        read(reply, 1, gHORHB[rowAskedFor()], gHORHC[rowAskedFor()]);
        tell("Item_CannotChangeColor");
    }
}

std::string UserCoinToItem() {
    return fieldList(RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode,
                     BuyItemF::gBuyItemPlanNo, gTranNo);
}

// The tens of a plan's number name the goods, its last digit one of the three quantities.
void Result_UserCoinToItem(const Reply& reply) {
    using namespace BuyItemF;
    constexpr int jockeyCoupons = 10;
    read(reply, 0, gCoin);
    gCloseBuyItem = true;
    // Plan 103 is kind 10 and size 3, thus jockey coupons. Plan 24 has no valid size: the message
    // then shows 0, and no stock changes.
    const int kind = gBuyItemPlanNo / 10, size = gBuyItemPlanNo % 10;
    if (kind < 1 || kind > jockeyCoupons || size < 1 || size > 3) return tell("User_CoinToItemSuccess", "", "0");
    int& stock = kind == jockeyCoupons ? gUserJockeyCoupon : goods(kind).stock();
    // Adds without overflow: the old stock is first cut to what leaves room for the quantity. With
    // a quantity of 10 and a stock 5 below the maximum, it drops by 5 and the sum is exactly the
    // maximum.
    stock = std::min(stock, std::numeric_limits<int>::max() - gBuyItemQty) + gBuyItemQty;
    const std::string name = kind == jockeyCoupons ? std::string(TxtF::User_JockeyCoupon) : goods(kind).name();
    tell("User_CoinToItemSuccess", name, CStr(stock));
}

void purchaseRefused(const Reply& reply) {
    constexpr int noDiamonds = 1;
    if (reasonOf(reply) == noDiamonds) NewShopF::lackDiamonds(reply);
}

}  // namespace

void addTrainingRequests() {
    // Each fewestFields is one more than the highest field that the `done` handler reads:
    // Result_HorseTraining() ends at field 37, thus 38. When a handler reads further, raise its
    // number too.
    addRequests({
        {.code = "H02",
         .write = HorseTraining,
         .done = Result_HorseTraining,
         .refused = trainingRefused,
         .fewestFields = 38},
        {.code = "H05",
         .write = HorseSpecialItem,
         .done = Result_HorseSpecialItem,
         .refused = specialItemRefused,
         .fewestFields = 2},
        {.code = "I01", .write = ItemUpgrade, .done = Result_ItemUpgrade, .refused = upgradeRefused, .fewestFields = 4},
        {.code = "I02",
         .write = ItemChangeColor,
         .done = Result_ItemChangeColor,
         .refused = colorsRefused,
         .fewestFields = 4},
        {.code = "U06",
         .write = UserCoinToItem,
         .done = Result_UserCoinToItem,
         .refused = purchaseRefused,
         .fewestFields = 1},
    });
}

}  // namespace NetProcessF
