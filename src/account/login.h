// The title screen and the way into the game: the saved account logs in at a tap, a new player chooses language and
// name, a returning one recovers the account.
#pragma once

#include <cstdint>
#include <string>

#include "frame/scenes.h"

namespace LoginScrF {

enum Screen { title, languageBox, recoveryBox, nameBox, invitationBox };
inline int gLoginScreen = title;

inline bool gRecoverProcess = false;  // the player wants an account back
inline std::string gRecoverUserID, gRecoverUserPWD;
inline std::string gRecoverFBID;  // the player's id in the social network
// The account to recover, as the server has found it. If the device holds another account, that one is only replaced
// when this one has logged in.
inline std::int64_t gFoundUserID = 0;
inline std::string gFoundPWD;
inline void forgetRecovery() {
    gRecoverUserID.clear();
    gRecoverUserPWD.clear();
    gRecoverFBID.clear();
    gFoundUserID = 0;
    gFoundPWD.clear();
}

void askForOtherAccount();  // asks whether the account that was found may replace the device's own
void offerReset();          // asks whether to delete all saved data and start over

// The key under which the name of a new player is saved. If the game ends before the server has answered, the player
// can log in with the same name again: the server knows it by the device, and gives him the account that it has made.
inline constexpr char newNameKey[] = "NewName";

void LoginProc();

std::unique_ptr<SceneScript> makeScene();

}  // namespace LoginScrF
