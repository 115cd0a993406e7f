/*
 * Writes the requests about action points, the invitation code, adverts and the social network,
 * and stores what the answers bring in the game's global variables. The table in
 * addAccountRequests() ties each request code to its functions: `write` makes the fields, then
 * `done` takes a successful reply, or `refused` a refusal with its reason. Fields go by position,
 * so the order in a writer and the numbers in a reader must match what the server uses.
 */
#include "account/account_requests.h"

#include <array>

#include "account/social_login.h"
#include "boxes/adverts.h"
#include "boxes/offers.h"
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "social/gifts.h"
#include "world/account.h"
#include "world/events.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using MsgBoxF::tell;

// The first fields of every request in this file. They begin with `noises` random texts that mean nothing.
std::string head(int noises) {
    std::string fields;
    while (noises-- > 0) fields += fieldList(RndShortStrNo());
    return fields + fieldList(gVersion, gLang, gDeviceType, gUserID);
}

void readItems(const Fields& fields, int first) {
    for (int item = 1; item <= 4; ++item) gUserItem[item] = ArrayInt(fields, first++);
}

// Takes nine fields in a row: five foods, then the four items. With `first` at 2, as for the
// invitation code, the foods are fields 2 to 6 and the items 7 to 10, which leaves 11 for the
// coupon.
void readFoodsAndItems(const Fields& fields, int first) {
    for (int* food : {&gUserFood1, &gUserFood15, &gUserFood16, &gUserFood17, &gUserFood18})
        *food = ArrayInt(fields, first++);
    readItems(fields, first);
}

// ---- Action points

std::string UserCoinToActionPoint() {
    return head(2) + fieldList(RndShortStrNo(), gPWD, gLoginCode, gTranNo);
}

// The reply carries new totals, not differences, so they replace the old values and are not added
// to them.
void Result_UserCoinToActionPoint(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    gActionCount = ArrayInt64(reply.fields, 1);
    gActionRacNo = ArrayInt(reply.fields, 2);
    tell("User_AddActionPoint", CStr(gCoinToActionPoint_AP));
}

void actionPointsRefused(const Reply& reply) {
    if (reasonOf(reply) == 1) NewShopF::lackDiamonds(reply);
}

// ---- Invitation code

std::string UserInviteCode() {
    return head(2) + fieldList(gPWD, gInviteCode, gLoginCode, gTranNo);
}

void Result_UserInviteCode(const Reply& reply) {
    gCredits = ArrayInt64(reply.fields, 0);
    gCoin = ArrayInt64(reply.fields, 1);
    readFoodsAndItems(reply.fields, 2);
    gUserJockeyCoupon = ArrayInt(reply.fields, 11);
    GiftF::gGiftScreen = 0;
    tell("InviteCode_Finish");
}

void invitationRefused(const Reply& reply) {
    // The order matters: reason 1 picks the first message and reason 3 the last. The range check
    // keeps other numbers from indexing outside the array; such a refusal shows nothing here.
    constexpr std::array messages{"InviteCode_NotFound", "InviteCode_Used", "InviteCode_UsedOneTime"};
    if (reasonOf(reply) >= 1 && reasonOf(reply) <= 3) tell(messages[std::size_t(reasonOf(reply) - 1)]);
}

// ---- Adverts

std::string UserAdvViewToCredits() {
    return head(2) + fieldList(gPWD, gLoginCode, gTranNo);
}

std::string UserAdvViewToItem() {
    return UserAdvViewToCredits() + fieldList(AdvViewF::gAdvItemPos);
}

void Result_UserAdvViewToItem(const Reply& reply) {
    gAdvGift = ArrayStr(reply.fields, 0);
    readFoodsAndItems(reply.fields, 1);
    AdvViewF::revealGifts();
}

void Result_UserAdvViewToCredits(const Reply& reply) {
    gAdvView = ArrayInt(reply.fields, 0);
    gCredits = ArrayInt64(reply.fields, 1);
    AdvViewF::gCloseAdvView = true;
    tell("AdvView_Success");
}

void advertRefused(const Reply&) {
    AdvViewF::gCloseAdvView = true;
}

// Raises the same flag as a refusal before the standard check gets the error, so that a failed
// request also asks for the advert view to close.
void advertFailed(const Reply& reply) {
    AdvViewF::gCloseAdvView = true;
    CheckStandardError(reply.error, reply.text);
}

// ---- Social network

std::string UserFacebookLogin() {
    return head(1) + fieldList(RndShortStrNo(), gPWD, gLoginCode, FacebookF::idToLink, gTranNo);
}

// The id is not in the reply but comes from `idToLink`, which the request sent, so that must stay
// unchanged until the answer is here.
void Result_UserFacebookLogin(const Reply&) {
    FacebookF::gFBMeID = FacebookF::idToLink;
    tell("User_FacebookLoginRegisterSuccess");
}

void linkRefused(const Reply& reply) {
    enum { linkedAlready = 1, belongsToAnother };
    // The reply names the id that is linked already in field 1, and the game takes over that one
    // instead of the one it tried.
    if (reasonOf(reply) == linkedAlready) {
        FacebookF::gFBMeID = ArrayStr(reply.fields, 1);
        tell("User_FacebookLoginRegisterError1");
    } else if (reasonOf(reply) == belongsToAnother) {
        FacebookF::gFBMeID.clear();
        tell("User_FacebookLoginRegisterError2");
    }
}

std::string UserFacebookLogout() {
    return head(1) + fieldList(gPWD, gLoginCode, RndShortStrNo(), gTranNo);
}

void Result_UserFacebookLogout(const Reply&) {
    FacebookF::gFBMeID.clear();
    tell("User_FacebookLoginUnRegisterSuccess");
}

std::string FacebookShare() {
    return head(1) + fieldList(gPWD, gLoginCode, gTranNo, FacebookF::gFBMeID);
}

void Result_FacebookShare(const Reply& reply) {
    gFBShare = ArrayInt(reply.fields, 0);
    readItems(reply.fields, 1);
    tell("Facebook_ShareSuccess");
}

}  // namespace

void addAccountRequests() {
    // `fewestFields` is one more than the highest field number that `done` reads: U08 reads 0 to 9
    // and has 10. A handler that reads further needs a higher number here.
    addRequests({
        {.code = "U04",
         .write = UserCoinToActionPoint,
         .done = Result_UserCoinToActionPoint,
         .refused = actionPointsRefused,
         .fewestFields = 3},
        {.code = "U07",
         .write = UserInviteCode,
         .done = Result_UserInviteCode,
         .refused = invitationRefused,
         .fewestFields = 12},
        {.code = "U08",
         .write = UserAdvViewToItem,
         .done = Result_UserAdvViewToItem,
         .refused = advertRefused,
         .failed = advertFailed,
         .fewestFields = 10},
        {.code = "U11",
         .write = UserAdvViewToCredits,
         .done = Result_UserAdvViewToCredits,
         .refused = advertRefused,
         .failed = advertFailed,
         .fewestFields = 2},
        {.code = "U13", .write = UserFacebookLogin, .done = Result_UserFacebookLogin, .refused = linkRefused},
        {.code = "U14", .write = UserFacebookLogout, .done = Result_UserFacebookLogout},
        {.code = "Q01", .write = FacebookShare, .done = Result_FacebookShare, .fewestFields = 5},
    });
}

}  // namespace NetProcessF
