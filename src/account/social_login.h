// Linking the player's account to one of the social network.
#pragma once

namespace New_ResultLogger {
inline int gFBStatus = 0;  // of the login with the network; 0: nothing waits to be taken
}

namespace FacebookF {

void FacebookRegister_Start();
void FacebookRegister_Process();  // takes the outcome of the login; only while no request runs

}  // namespace FacebookF
