/*
 * Turns a lack of diamonds, coins, room or VIP level into a message, in several cases with the
 * shop opened first. Many of the texts have two parts divided by an empty line, "\r\r": what is
 * wrong, then the advice to raise the VIP level. The functions cut at that point to drop the
 * advice or to put other words before it, so such a text must contain the empty line. gCoin counts
 * diamonds here and gCredits coins.
 */
#include "boxes/offers.h"

#include "boxes/shop.h"
#include "frame/constants.h"
#include "frame/message_box.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "net/field_reader.h"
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
    // The server's count replaces the game's own first, because tellNoDiamonds shows gCoin in its
    // message.
    gCoin = ArrayInt64(refusal.fields, 1);
    tellNoDiamonds();
}

std::int64_t ranchRoom() {
    // New horses take up places too: with 10 places, 8 horses on the ranch and 3 new ones, the
    // result is -1.
    return std::int64_t(gVIPMaxRanchHorse[gUserVIP]) - gRanchHorse - gNewHorse;
}

// The advice follows an empty line.
static void tellLevelTooLow(std::string_view message, bool advise) {
    std::string text = TxtF::getMsg(message, CStr(gUserVIP));
    // Keeps the first of the two line ends and drops the rest: "Full.\r\rAdvice" becomes
    // "Full.\r".
    if (!advise) text.resize(text.find("\r\r") + 1);
    MsgBoxF::tellInTurn(text);
}

void tellNoRoomForCoins() {
    tellLevelTooLow("Gift_CreditsError", higherLevelHelps(gVIPMaxCredits, gVIPMaxCredits[gUserVIP]));
}

void tellNoRoomForDiamonds() {
    tellLevelTooLow("Gift_CoinError", higherLevelHelps(gVIPMaxCoin, gVIPMaxCoin[gUserVIP]));
}

void tellClosedAtThisLevel(std::string_view message, const ByVIP<int>& prices) {
    // Since -1 means closed, any higher level with a price of 0 or more makes the advice worth
    // giving.
    tellLevelTooLow(message, higherLevelHelps(prices, -1));
}

void offerHigherLevel(std::string_view message, const ByVIP<int>& prices) {
    Start_NewShop();
    tellClosedAtThisLevel(message, prices);
}

static std::string wordsFor(const Quarters& quarters) {
    return TxtF::getMsg(quarters.full, CStr(gUserVIP), CStr(quarters.places[gUserVIP]));
}

void tellFull(const Quarters& quarters, std::string text) {
    if (text.empty()) text = wordsFor(quarters);
    const std::size_t advice = text.find("\r\r") + 2;
    // "Full.\r\rAdvice" becomes "Full.\r\r", the ways to make room, and then "\rAdvice" if a
    // higher level has more places.
    text = text.substr(0, advice) + TxtF::getMsg(quarters.waysToMakeRoom) +
           (higherLevelHelps(quarters.places, quarters.places[gUserVIP]) ? '\r' + text.substr(advice) : "");
    MsgBoxF::tellInTurn(text);
}

void offerMoreRoom(const Quarters& quarters) {
    Start_NewShop();
    tellFull(quarters);
}

void tellOfNewHorses(std::string text) {
    if (ranchRoom() < 1) {
        // The advice about VIP levels is cut off here, so the good news ends with how to make
        // room.
        const std::string full = wordsFor(ranch);
        text += '\r' + full.substr(0, full.find("\r\r") + 1) + TxtF::getMsg(ranch.waysToMakeRoom);
    }
    MsgBoxF::tellInTurn(text);
}

void stableRefused(const NetProcessF::Reply& refusal) {
    enum { badName = 1, alsoBadName, stableFull, notEnglish = 20 };
    switch (reasonOf(refusal)) {
        case badName:
        case alsoBadName:
            return tellNameRules();
        case stableFull:
            // The refusal brings the true number of horses in the stable, which replaces the
            // game's own count. A reason without a case here gives no message.
            gHorse = ArrayInt(refusal.fields, 1);
            return offerMoreRoom(stable);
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
