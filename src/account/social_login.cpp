#include "account/social_login.h"

#include <algorithm>
#include <utility>

#include "account/login.h"
#include "account/login_requests.h"
#include "frame/build_config.h"
#include "frame/pending_request.h"
#include "frame/tell.h"
#include "world/account.h"

using namespace New_ResultLogger;

namespace NewFBF {
namespace {

void OnInitComplete() {
    gFBisInit = true;
    gFBStatus = loginWanted;
}

}  // namespace

void Update() {
    if (gFBStatus == initWanted) {
        gFBStatus = initialising;
        platform::social::initialise(LangF::socialNetwork, OnInitComplete);
    } else if (gFBStatus == loginWanted) {
        gFBStatus = loggingIn;
        platform::social::logIn({"public_profile", "email"}, HandleResult);
    }
}

void HandleResult(const platform::social::LoginResult* result) {
    const bool failed = !result || !result->error.empty() || result->cancelled || result->raw.empty();
    gFBStatus = failed ? loginFailed : resultReady;
    if (!failed) gFBResultStr = result->raw;
}

}  // namespace NewFBF

namespace FacebookF {
namespace {

int gNoofTry = 0;

void startLogin() {
    gFBStatus = gFBisInit ? loginWanted : initWanted;
}

// Finds the id in a text like ..."user_id":"1234"... An id with a control character is refused, because it would end
// its field in a request.
std::string idIn(const std::string& result) {
    const std::size_t name = result.find("user_id");
    if (name == result.npos) return {};
    const std::size_t first = name + 10, end = result.find('"', first);
    if (end == result.npos) return {};
    const std::string id = result.substr(first, end - first);
    return std::any_of(id.begin(), id.end(), [](unsigned char letter) { return letter < ' '; }) ? "" : id;
}

// Returns the player's id once, when the social network has sent it, and otherwise an empty text. While a request runs
// or a message is open, the id has to wait.
std::string takeId() {
    if (gFBStatus != resultReady && gFBStatus != loginFailed) return {};
    if (NetProcessF::gNetProcessStart || NetProcessF::gConnectRetry || MsgBoxF::gShowMsgBox) return {};
    const bool answered = std::exchange(gFBStatus, loginIdle) == resultReady;
    const std::string id = answered ? idIn(gFBResultStr) : "";
    if (answered && id.empty() && gNoofTry == 0) {
        gNoofTry = 1;
        startLogin();
        return {};
    }
    gNoofTry = 0;
    if (id.empty()) MsgBoxF::tell("Facebook_FacebookRecoverFailure");
    return id;
}

}  // namespace

void FacebookRegister_Start() {
    startLogin();
}

void FacebookRegister_Process() {
    const std::string id = takeId();
    if (id.empty()) return;
    idToLink = id;
    NetProcessF::startRequest("U13");
}

void FacebookRecover_Start() {
    startLogin();
}

void FacebookRecover_Process() {
    const std::string id = takeId();
    if (id.empty()) return;
    LoginScrF::gRecoverFBID = gFBMeID = id;
    NetProcessF::startLogin();
}

}  // namespace FacebookF
