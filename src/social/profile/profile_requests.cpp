// The requests of the profile: a new password (U03) and a new shirt (U05).
#include <algorithm>
#include <array>

#include "boxes/offers.h"
#include "boxes/shop.h"
#include "frame/constants.h"
#include "frame/random.h"
#include "frame/tell.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "social/profile/profile.h"
#include "social/requests.h"
#include "world/account.h"
#include "world/silks.h"

void UserInfoF::forgetPasswords() {
    gUserOldPassword.clear();
    gUserNewPassword.clear();
    gUserNewPassword2.clear();
}

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace UserInfoF;
using MsgBoxF::tell;

// Both requests begin with these values in this order. The pieces are joined with nothing between
// them, so the separators must come from fieldList itself.
std::string head() {
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, gUserID, RndShortStrNo(), gPWD, gLoginCode);
}

// Index 1 of the refusal replaces the player's VIP level. It is clamped because price tables such
// as gVIPChangeShirt are indexed with gUserVIP: with 11 levels, a 15 would become 10 and a -3
// would become 0.
void lackLevel(const Reply& reply, std::string_view message, const ByVIP<int>& prices) {
    gUserVIP = std::clamp(ArrayInt(reply.fields, 1), 0, gVIPMaxHorse.count() - 1);
    NewShopF::offerHigherLevel(message, prices);
}

// ---- The password that the player chooses. gPWD is another one: the server issued it, and it does not change.

std::string UserChangePassword() {
    return head() + fieldList(gUserOldPassword, gUserNewPassword, gTranNo);
}

void leavePasswordView() {
    forgetPasswords();
    gUserInfoScreen = mainView;
}

void Result_UserChangePassword(const Reply&) {
    leavePasswordView();
    gUserSetPassword = 1;
    tell("User_ChangePasswordSuccess");
}

// A known reason shows its message and then closes the view, which also clears the typed
// passwords. An unknown reason returns early, so the view and the typed text stay.
void passwordRefused(const Reply& reply) {
    enum { oldOneWrong = 1, newOneBad, levelTooLow };
    switch (reasonOf(reply)) {
        case oldOneWrong:
            gUserSetPassword = 1;
            tell("User_OldPasswordNotMatch");
            break;
        case newOneBad:
            tell("User_InputPasswordError");
            break;
        case levelTooLow:
            lackLevel(reply, "User_ChangePasswordNotOpen", gVIPChangePassword);
            break;
        default:
            return;
    }
    leavePasswordView();
}

// ---- Shirt

struct ShirtValue {
    const int& sent;
    int& worn;
};
// The rows fix the order of the shirt's fields in U05: number, style and three colours for each of
// cap, body and sleeves, 3 x 5 = 15. Moving a row changes the request.
const std::array<ShirtValue, 15> shirt{{
    {gSendCapNo, gCapNo},
    {gSendCapStyle, gCapStyle},
    {gSendCapColour0, gCapColour0},
    {gSendCapColour1, gCapColour1},
    {gSendCapColour2, gCapColour2},
    {gSendBodyNo, gBodyNo},
    {gSendBodyStyle, gBodyStyle},
    {gSendBodyColour0, gBodyColour0},
    {gSendBodyColour1, gBodyColour1},
    {gSendBodyColour2, gBodyColour2},
    {gSendSleeveNo, gSleeveNo},
    {gSendSleeveStyle, gSleeveStyle},
    {gSendSleeveColour0, gSleeveColour0},
    {gSendSleeveColour1, gSleeveColour1},
    {gSendSleeveColour2, gSleeveColour2},
}};

std::string UserChangeShirt() {
    std::string fields = head();
    for (const ShirtValue& value : shirt) fields += fieldList(value.sent);
    return fields + fieldList(gTranNo);
}

// What was sent becomes what is worn, so the gSend values must not change between the request and
// this reply. The buy button then stays off until the next step in the editor.
void Result_UserChangeShirt(const Reply& reply) {
    gCoin = ArrayInt64(reply.fields, 0);
    for (const ShirtValue& value : shirt) value.worn = value.sent;
    tell("User_ChangeShirtFinish");
    gDiamondButton = false;
    MainScrF::gInitTrainingShirt = false;
}

void shirtRefused(const Reply& reply) {
    if (reasonOf(reply) == 1) NewShopF::lackDiamonds(reply);
    if (reasonOf(reply) == 2) lackLevel(reply, "User_ChangeShirtNotOpen", gVIPChangeShirt);
}

}  // namespace

// U05 demands at least one field because its result reads the new diamond balance from index 0.
// The result of U03 reads none.
void addProfileRequests() {
    addRequests({
        {.code = "U03", .write = UserChangePassword, .done = Result_UserChangePassword, .refused = passwordRefused},
        {.code = "U05",
         .write = UserChangeShirt,
         .done = Result_UserChangeShirt,
         .refused = shirtRefused,
         .fewestFields = 1},
    });
}

}  // namespace NetProcessF
