/*
 * Meets a lack of diamonds or coins with a call to the shop and then a message that shows the
 * balance, and sends U04 once the player has accepted action points for diamonds.
 */
#include "account/offers.h"

#include "account/shop.h"
#include "frame/constants.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "world/account.h"

namespace NewShopF {

void tellNoDiamonds() {
    Start_NewShop();
    MsgBoxF::tell("User_NoCoin", PubF::CStr(PubF::gCoin));
}

void tellNoCoins() {
    Start_NewShop(frontPage, forCoins);
    MsgBoxF::tell("User_NoCredits", PubF::CStr(PubF::gCredits));
}

void lackDiamonds(const NetProcessF::Reply& refusal) {
    // The balance is replaced first, because tellNoDiamonds puts gCoin into its message.
    PubF::gCoin = PubF::ArrayInt64(refusal.fields, 1);
    tellNoDiamonds();
}

void answerActionPointOffer(bool& asked) {
    constexpr int taken = 9;
    // While gMessageMode is not 0, the question stays pending for a later call.
    if (!asked || MsgBoxF::gMessageMode != 0) return;
    asked = false;
    if (MsgBoxF::gMessageResult != taken) return;
    if (PubF::gCoin < PubF::gCoinToActionPoint_Coin) {
        tellNoDiamonds();
    } else {
        NetProcessF::startRequest("U04");
    }
}

}  // namespace NewShopF
