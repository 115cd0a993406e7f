#include "account/login_requests.h"

#include <algorithm>
#include <array>
#include <utility>

#include "account/login.h"
#include "account/login_reply.h"
#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "frame/random.h"
#include "frame/saved_data.h"
#include "frame/session.h"
#include "frame/tell.h"
#include "frame/utf8_hex.h"
#include "net/field_reader.h"
#include "net/requests.h"
#include "platform/store.h"
#include "text/catalogue.h"
#include "world/account.h"

namespace NetProcessF {
namespace {

using namespace PubF;
using namespace LoginScrF;

// All requests between the title and the first scene. The answer to each one starts the next.
constexpr std::array<std::string_view, 5> way{
    "L01",  // which server to use
    "U02",  // the old account, only for a player who wants it back
    "U01",  // the login; its answer holds all that the player owns
    "U09",  // the race lists; with old ones, a screen could show or enter the wrong race
    "H01",  // the horses
};

void goOnWithLogin(bool done) {
    // A refused request ends the login. Only the race lists may be missing: the game then takes the first list for
    // every meeting.
    if (!done && gConnectType != "U09") return;
    if (gConnectType == "U02" && gRecoverProcess) return;  // the player is asked first whether to change the account
    auto next = std::size_t(std::ranges::find(way, gConnectType) - way.begin()) + 1;
    if (next >= way.size()) return LoadingBoxF::GoScene("ZuvaMain");
    if (way[next] == "U02" && !gRecoverProcess) ++next;
    chainRequest(way[next], goOnWithLogin);
}

std::string firstServer;  // its address, while the fallback server is used instead

bool turnToFallback() {
    const std::string& fallback = chineseText() ? LangF::fallbackServerChinese : LangF::fallbackServer;
    if (fallback.empty() || !firstServer.empty()) return false;
    firstServer = std::exchange(LangF::gSysIPAddress, fallback);
    return true;
}

std::string ServerInfo() {
    if (gTranRetry > 0) turnToFallback();
    return fieldList(RndShortStrNo(), gVersion, gLang, gDeviceType, RndShortStrNo());
}

void Result_ServerInfo(const Reply& reply) {
    gServerIP = ArrayStr(reply.fields, 0);
    gServerCurPort = ArrayInt(reply.fields, 1);
}

// When the fallback fails too, the next try begins with the first server again.
void serverInfoFailed(const Reply& reply) {
    if (reply.error == "CB" && turnToFallback()) return chainRequest("L01");
    if (!firstServer.empty()) LangF::gSysIPAddress = std::exchange(firstServer, {});
    CheckStandardError(reply.error, reply.text);
}

std::string UserLogin() {
    gDeviceID = Left(platform::deviceId(), 100);
    return fieldList(RndShortStrNo(), gVersion, RndShortStrNo(), gLang, Left(gDeviceLang, 20),
                     gRecoverProcess ? gFoundUserID : gUserID, gRecoverProcess ? gFoundPWD : gPWD,
                     gStrToUTF8(gUserName), gInviteCode, gDeviceType, Left(gDevice, 50), gDeviceID, RndShortStrNo());
}

std::string UserRecover() {
    gDeviceID = Left(platform::deviceId(), 100);
    return fieldList(RndShortStrNo(), RndShortStrNo(), gVersion, gLang, gDeviceType, RndShortStrNo(), gRecoverUserID,
                     gRecoverUserPWD, gRecoverFBID);
}

void Result_UserRecover(const Reply& reply) {
    gFoundUserID = ArrayInt64(reply.fields, 0);
    gFoundPWD = ArrayStr(reply.fields, 1);
    const std::int64_t here = SaveDataF::loginIn(SaveDataF::CheckNewSave());
    if (here != 0 && here != gFoundUserID) return askForOtherAccount();
    gUserID = gFoundUserID;
    gPWD = gFoundPWD;
    SaveDataF::SaveLogin();
    gRecoverProcess = false;
    forgetRecovery();
}

// Why a server refused, what the player is told, and where the login goes on.
constexpr int same = -1;
struct Refusal {
    std::string_view reason;
    std::string_view message;
    int screen;
};
constexpr std::array<Refusal, 9> loginRefusals{{
    {"1", "Login_UserNameTooLong", nameBox},
    {"2", "Login_UserNameTooLong", nameBox},
    {"3", "Login_UserNameExists", nameBox},
    {"4", "Login_InviteCodeUsed", invitationBox},
    {"5", "Login_InviteCodeNotExist", invitationBox},
    {"6", "Login_InputInviteCode", invitationBox},
    {"7", "Login_LangError", title},
    {"8", "Login_MaxLogin", title},
    {"20", "InputName_InputEnglish", nameBox},
}};
constexpr std::array<Refusal, 6> recoveryRefusals{{
    {"1", "User_PasswordNotMatch", same},
    {"2", "User_PasswordNotMatch", same},
    {"3", "User_AccountBlock", same},
    {"4", "User_UserIDNotFound", same},
    {"5", "Login_LangError", title},
    {"6", "User_FacebookIDNotFound", title},
}};

template <std::size_t count>
void refuse(const std::array<Refusal, count>& refusals, const Reply& reply) {
    const std::string reason = ArrayStr(reply.fields, 0);
    for (const Refusal& refusal : refusals) {
        if (refusal.reason != reason) continue;
        MsgBoxF::tell(refusal.message, ArrayStr(reply.fields, 1));
        if (refusal.screen != same) gLoginScreen = refusal.screen;
    }
}

// Offers to reset the device if the server does not know the device's own account. If it does not know the account that
// the player wants to recover, the device's own one is still good, and there is nothing to reset.
void loginRefused(const Reply& reply) {
    constexpr int notFound = 9;
    if (reasonOf(reply) != notFound) return refuse(loginRefusals, reply);
    if (gRecoverProcess) return MsgBoxF::tell("User_UserIDNotFound");
    static MsgBoxF::Question question;
    gLoginScreen = title;
    question.ask(TxtF::getMsg("User_AccountNotFound"), [](bool yes) {
        if (yes) offerReset();
    });
}
void recoveryRefused(const Reply& reply) {
    refuse(recoveryRefusals, reply);
}

void loginFailed(const Reply& reply) {
    CheckStandardError(reply.error, reply.text, true);
    if (reply.error == "P" && !gRecoverProcess) offerReset();
}

}  // namespace

void startLogin(std::string_view firstRequest) {
    startRequest(firstRequest, goOnWithLogin);
}

void addLoginRequests() {
    addRequests({
        {.code = "L01", .write = ServerInfo, .done = Result_ServerInfo, .failed = serverInfoFailed, .fewestFields = 2},
        {.code = "U01",
         .write = UserLogin,
         .done = Result_UserLogin,
         .refused = loginRefused,
         .failed = loginFailed,
         .neverZero = {userIdField},
         .neverEmpty = {passwordField}},
        {.code = "U02",
         .write = UserRecover,
         .done = Result_UserRecover,
         .refused = recoveryRefused,
         .neverZero = {0},
         .neverEmpty = {1}},
    });
}

}  // namespace NetProcessF
