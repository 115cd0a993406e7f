// Hearts, retries and the next ten levels: Y04 to Y07.
#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "world/account.h"
#include "world/events.h"
#include "world/race_kind.h"
#include "zuva/championship_panels.h"
#include "zuva/hearts.h"
#include "zuva/hub.h"
#include "zuva/race_result.h"
#include "zuva/requests.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace ZuvaMainF;

// Serves the three requests that are paid in diamonds. With reason 1 the whole reply goes on to
// lackDiamonds; with another reason nothing changes here.
void tooPoor(const Reply& reply) {
    if (reasonOf(reply) == 1) NewShopF::lackDiamonds(reply);
}

// offerHearts has set gAddHeartReturn before the box opened, so a bought heart and one from an
// advert lead back to the same place. For the online championship no screen is set here;
// ReadyZuvaOnlineChamp takes over.
void goOnWithHearts() {
    if (gAddHeartReturn == onlineChampionship) return ReadyZuvaOnlineChamp(true);
    gZuvaMainScreen = gAddHeartReturn == championshipRace ? championshipScreen : levelScreen;
}

std::string ZuvaRace_CoinToHeart() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gTranNo);
}

// The reply brings the new balance itself, so the price is not subtracted here.
void Result_ZuvaRace_CoinToHeart(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    gHeartDate = ArrayStr(reply.fields, 1);
    goOnWithHearts();
}

std::string ZuvaRace_CoinToRetry() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, gPWD, gLoginCode, gSelectZuvaLevel,
                     gTranNo);
}

// Starts the retry at once and does not pass through goOnWithHearts, so gAddHeartReturn plays no
// part.
void Result_ZuvaRace_CoinToRetry(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    gHeartDate = ArrayStr(reply.fields, 1);
    ZuvaRaceResultF::startRetry();
}

// Y06 sends the same fields as Y04; the request code alone tells the two purchases apart.
constexpr auto ZuvaRace_CoinToNext10 = ZuvaRace_CoinToHeart;

void Result_ZuvaRace_CoinToNext10(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    gNext10Date = ArrayStr(reply.fields, 1);
    gZuvaMainScreen = levelScreen;
    MsgBoxF::tell("CoinToNext10_PaySuccess");
}

std::string ZuvaRace_AdvToHeart() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, RndShortStrNo(), gUserID, gPWD, gLoginCode,
                     gTranNo);
}

void Result_ZuvaRace_AdvToHeart(const Reply& reply) {
    gZuvaAdvView = ArrayInt(reply.fields, 0);
    gHeartDate = ArrayStr(reply.fields, 1);
    goOnWithHearts();
}

// A refusal with reason 1 carries the number of adverts left in field 1. Once that is 0, HeartsBox
// no longer draws its advert offer.
void noAdvertLeft(const Reply& reply) {
    if (reasonOf(reply) == 1) gZuvaAdvView = ArrayInt(reply.fields, 1);
}

// Asks for two fields because the three handlers passed in read fields 0 and 1.
Request purchase(std::string_view code, std::string (*write)(), void (*done)(const Reply&)) {
    return {.code = code, .write = write, .done = done, .refused = tooPoor, .fewestFields = 2};
}

}  // namespace

void addZuvaHeartRequests() {
    addRequests({
        purchase("Y04", ZuvaRace_CoinToHeart, Result_ZuvaRace_CoinToHeart),
        purchase("Y05", ZuvaRace_CoinToRetry, Result_ZuvaRace_CoinToRetry),
        purchase("Y06", ZuvaRace_CoinToNext10, Result_ZuvaRace_CoinToNext10),
        {.code = "Y07",
         .write = ZuvaRace_AdvToHeart,
         .done = Result_ZuvaRace_AdvToHeart,
         .refused = noAdvertLeft,
         .fewestFields = 2},
    });
}

}  // namespace NetProcessF
