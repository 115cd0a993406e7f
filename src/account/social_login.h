// Logging in with the social network: to link the player's account to one there, or to get it back on a new device. A
// screen calls a ..._Start function once, and then its ..._Process function in every frame.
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
void FacebookRegister_Process();  // in the end, it sends U13, which links the accounts

void FacebookRecover_Start();
void FacebookRecover_Process();  // in the end, it starts the login

}  // namespace FacebookF
