#include "boxes/offers.h"

#include "boxes/shop.h"
#include "frame/constants.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "world/account.h"
#include "world/horse_naming.h"

namespace NewShopF {

using namespace PubF;

void tellNoDiamonds() {
    Start_NewShop();
    MsgBoxF::tell("User_NoCoin", CStr(gCoin));
}

void tellNoCoins() {
    Start_NewShop(frontPage, forCoins);
    MsgBoxF::tell("User_NoCredits", CStr(gCredits));
}

void lackDiamonds(const NetProcessF::Reply& refusal) {
    gCoin = ArrayInt64(refusal.fields, 1);
    tellNoDiamonds();
}

void offerMoreRoom(std::string_view message, int places) {
    Start_NewShop();
    MsgBoxF::tell(message, CStr(gUserVIP), CStr(places));
}

void tellClosedAtThisLevel(std::string_view message) {
    Start_NewShop();
    MsgBoxF::tell(message, CStr(gUserVIP));
}

void stableRefused(const NetProcessF::Reply& refusal) {
    enum { badName = 1, alsoBadName, stableFull, notEnglish = 20 };
    switch (reasonOf(refusal)) {
        case badName:
        case alsoBadName:
            return tellNameRules();
        case stableFull:
            gHorse = ArrayInt(refusal.fields, 1);
            return offerMoreRoom("Horse_FullAddSpace", gVIPMaxHorse[gUserVIP]);
        case notEnglish:
            return MsgBoxF::tell("InputName_InputEnglish");
    }
}

void buyActionPoints(bool yes) {
    if (!yes) return;
    if (gCoin < gCoinToActionPoint_Coin) {
        tellNoDiamonds();
    } else {
        NetProcessF::startRequest("U04");
    }
}

}  // namespace NewShopF
