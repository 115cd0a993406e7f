// Logging in with the social network: to link the player's account to one there, or to get it back on a new device.
// A screen starts the login, and calls the process in every frame until the status is idle again.
#pragma once

#include <string>

#include "platform/social.h"

namespace New_ResultLogger {
enum LoginStatus { loginFailed = -1, loginIdle, initWanted, initialising, loginWanted, loggingIn, resultReady };
inline int gFBStatus = loginIdle;
inline bool gFBisInit = false;
inline std::string gFBResultStr;
}  // namespace New_ResultLogger

namespace NewFBF {
void Update();  // in every frame: turns the status into calls of the network's kit
void HandleResult(const platform::social::LoginResult* result);
}  // namespace NewFBF

namespace FacebookF {

inline std::string idToLink;  // becomes the player's gFBMeID when the server has agreed

void FacebookRegister_Start();
void FacebookRegister_Process();  // ends in U13; U14 unlinks

void FacebookRecover_Start();
void FacebookRecover_Process();  // ends in the login

}  // namespace FacebookF
