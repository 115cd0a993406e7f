/*
 * Decides whether the selected horse can begin a training. PrepareTraining() checks the horse, the
 * money and the food in turn and stops at the first obstacle with a message or an offer to buy. If
 * there is none, it keeps a copy of the horse's values and starts the request.
 */
#include "training/trainings.h"

#include "boxes/buy_item.h"
#include "boxes/goods.h"
#include "boxes/offers.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "stable/stable.h"
#include "world/account.h"
#include "world/horse_rules.h"
#include "world/horses.h"

namespace MainScrF {
namespace {

using namespace PubF;

// A value that TrainingResult compares needs its copy here, or it would be compared with what an
// earlier training left behind.
void rememberHorse(int horse) {
    gTrain_HORAge = gHORAge[horse];
    gTrain_HORWeight = gHORWeight[horse];
    gTrain_HORAllowTrain = gHORAllowTrain[horse];
    gTrain_HORDistance = gHORDistance[horse];
    gTrain_HORRunningMethod = gHORRunningMethod[horse];
    gTrain_HORRunningMethodPos = gHORRunningMethodPos[horse];
    gTrain_HORSpeedRatio = gHORSpeedRatio[horse];
    gTrain_HORPowerRatio = gHORPowerRatio[horse];
    gTrain_HORStarting = gHORStarting[horse];
    gTrain_HORTurnRound = gHORTurnRound[horse];
    gTrain_HORControl = gHORControl[horse];
    gTrain_HORStartingRatio = gHORStartingRatio[horse];
    gTrain_HORTurnRoundRatio = gHORTurnRoundRatio[horse];
    gTrain_HORControlRatio = gHORControlRatio[horse];
}

}  // namespace

bool CheckSpecialTrain1(int lHorseNo) {
    using namespace Training;
    const int state = gHORSpecialTrain1[lHorseNo];
    return state == beer || state == mint || state == bigCarrot || state == wheat || state == honey;
}

void PrepareTraining(int lTrainNo) {
    // Null for a training without a stock of food, which then skips the stock check below.
    const int* stock = foodStock(lTrainNo);
    if (CheckisTraining(gSelectHorseNo)) {
        gMainScreen = noScreen;
        MsgBoxF::tell("Horse_AlreadyTraining", gHORName[gSelectHorseNo]);
    } else if (gCredits < lTrainingCredits[lTrainNo]) {
        NewShopF::tellNoCoins();
    } else if (gCoin < lTrainingCoin[lTrainNo]) {
        NewShopF::tellNoDiamonds();
    } else if (stock && *stock < 1) {
        BuyItemF::Start_BuyItem(goodsNumber(Goods::food, lTrainNo));
    } else {
        gMainScreen = noScreen;
        gSelectTrainingNo = lTrainNo;
        // Must come before the request, because the reply overwrites these values in the horse's
        // row.
        rememberHorse(gSelectHorseNo);
        NetProcessF::startRequest("H02");
    }
}

}  // namespace MainScrF
