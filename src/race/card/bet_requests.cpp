// Placing bets (E01), and the live odds (E03).
#include <algorithm>

#include "frame/constants.h"
#include "frame/scenes.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "race/card/card.h"
#include "race/card/card_requests.h"
#include "race/card/odds.h"
#include "world/account.h"
#include "world/top_bar.h"

namespace NetProcessF {
namespace {

using MsgBoxF::tell;
using namespace PubF;
using namespace RaceCardF;

// ---- Bets

std::string BetAdd() {
    // Must come before the fields are gathered: for a repeated request it sets gTranNo back to the
    // old number, by which the server can recognise the repetition.
    betsGoOut();
    const BetRequest& bets = gBetRequest;
    const auto& [wins, places, quinellas, quinellaPlaces, tierces] = bets.strings;
    return fieldList(gVersion, gLang, gDeviceType, gUserID, gPWD, bets.meeting, bets.race, bets.serverNo, wins, places,
                     quinellas, quinellaPlaces, tierces, gLoginCode, gTranNo);
}

// Field 0 holds the balance or the refusal code, so the five bet strings start at field 1, in the
// order of Pool.
SaveDataF::Bets confirmedBets(const Fields& fields) {
    return {ArrayStr(fields, 1), ArrayStr(fields, 2), ArrayStr(fields, 3), ArrayStr(fields, 4), ArrayStr(fields, 5)};
}

void Result_BetAdd(const Reply& reply) {
    // The state and the old total are read first, because betsAccepted() resets the request and
    // recounts the total.
    const bool onlyAsked = gBetRequest.state == BetRequest::onlyAsks;
    const std::int64_t known = gBetTotalCredits;
    gGetBetPayInfo = false;
    // True when this answered a repeated or asking request while newer stakes were pending. Those
    // are now in gBetRequest and go out at once, and the player gets no message until their own
    // answer comes.
    if (betsAccepted(ArrayInt64(reply.fields, 0), confirmedBets(reply.fields))) return chainRequest("E01");
    // A request that only asks holds no stakes, so an unchanged total means that the server has no
    // more bets than the card already showed. With 20 coins known, an answer listing 20 gives
    // "Bet_NeverTaken", and one listing 50 gives "Bet_Success".
    tell(onlyAsked && gBetTotalCredits == known ? "Bet_NeverTaken" : "Bet_Success");
}

void showInRace(const Reply& reply) {
    // Unlike betsAccepted(), this leaves the balance, the pending stakes and gBetRequest as they
    // are.
    confirm(confirmedBets(reply.fields));
}

void betRefused(const Reply& reply) {
    enum { tooEarly = 1, tooLate, tooPoor, overLimit, newAccount };
    const Fields& fields = reply.fields;
    const bool onlyAsked = gBetRequest.state == BetRequest::onlyAsks;
    gGetBetPayInfo = false;
    // Clears the state of an unanswered request, hence the copy in onlyAsked. It may also add that
    // request's coins back, so it has to run before takeBalance() below sets the server's figure.
    betsNotTaken();
    switch (ArrayInt(fields, 0)) {
        case tooEarly:
            cancelPendingBets();
            return tell("Bet_NotStart");
        case tooLate:
            return onlyAsked ? tell("Bet_Stop") : betsAreOff(true);
        case tooPoor:
            // The pending stakes stay but now count as unpaid: with 30 pending, taking back 10
            // returns no coins.
            takeBalance(ArrayInt64(fields, 1));
            return tell("Bet_CreditsNotEnough");
        case overLimit:
            // getMaxBet() looks the limit up by gUserVIP, so the new level has to be stored first.
            gUserVIP = ArrayInt(fields, 6);
            getMaxBet();
            // Keeps the pending stakes, so the player can take some back and try again.
            BetConfirmProcess(confirmedBets(fields), Outcome::refreshed);
            return tell("Bet_BetOver", CStr(gMaxBet));
        case newAccount:
            return tell("Bet_CreditsNotEnoughNewUser", ArrayStr(fields, 1));
    }
}

void betFailed(const Reply& reply) {
    // A request already in doubt stays so even if this repetition never left the device, since the
    // first try may have arrived.
    if (wentOut() || gBetRequest.unanswered()) {
        betsUnanswered();
    } else {
        betsNotTaken();
        if (gBetHistory.empty()) return betsAreOff(true);  // the race has begun meanwhile: another try cannot help
    }
    gGetBetPayInfo = true;
    CheckStandardError(reply.error, reply.text);
}

// ---- Live odds

std::string BetPayInfo() {
    return fieldList(gLang, gRaceCardCount, gRaceCardRacNo, gRaceCardServerNo, gBetUpdateCount[win],
                     gBetUpdateCount[place], gBetUpdateCount[quinella], gBetUpdateCount[quinellaPlace]);
}

void Result_BetPayInfo(const Reply& reply) {
    FieldReader read{reply.fields};
    for (const Pool pool : {win, place, quinella, quinellaPlace}) {
        // An unchanged pool sends only this flag, so nothing more may be read for it, or the later
        // pools would be misread.
        if (!read.yes()) continue;  // the odds of this pool have not changed
        read(gBetUpdateCount[pool]);
        for (const Selection on : selectionsOf(pool)) {
            const auto odds = static_cast<float>(read.number());
            // A number below 1 is still read, to keep the place in the reply, but the former odds
            // stay.
            if (odds >= 1) RaceF::oddsOf(on) = odds;
        }
    }
    RaceF::CalBetHot();
    // Only the first odds switch to the bet view; later refreshes leave the player where he is.
    if (std::exchange(gFirstLoadBetInfo, false)) gRaceCardInfo = betView;
    gGetBetPayInfo = false;
    // With 60 left the mark becomes 52; with 5 left it becomes 0 rather than negative.
    gRefreshBetPayInfoRemindTime = std::max(gRaceRemindSec - 8, 0);
}

void oddsRefused(const Reply& reply) {
    gGetBetPayInfo = false;
    gRefreshBetPayInfoRemindTime = std::max(gRaceRemindSec - 8, 0);  // otherwise the next frame would ask again
    const bool onTheCard = scenes::current() == "RaceCard";          // the player may have left it meanwhile
    if (reasonOf(reply) == 1 && onTheCard) tell("Bet_NoBetPayInfo");
}

void oddsFailed(const Reply& reply) {
    gGetBetPayInfo = true;
    CheckStandardError(reply.error, reply.text);
}

}  // namespace

void addBetRequests() {
    addRequests({
        {.code = "E01",
         .write = BetAdd,
         .done = Result_BetAdd,
         .doneInRace = showInRace,
         .refused = betRefused,
         .failed = betFailed,
         .fewestFields = 6},
        {.code = "E03", .write = BetPayInfo, .done = Result_BetPayInfo, .refused = oddsRefused, .failed = oddsFailed},
    });
}

}  // namespace NetProcessF
