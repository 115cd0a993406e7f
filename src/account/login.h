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
inline std::string gRecoverFBID;  // what the social network calls the player
// What the servers found, while the device holds another account. That one stays until this one has logged in.
inline std::int64_t gFoundUserID = 0;
inline std::string gFoundPWD;
inline void forgetRecovery() {
    gRecoverUserID.clear();
    gRecoverUserPWD.clear();
    gRecoverFBID.clear();
    gFoundUserID = 0;
    gFoundPWD.clear();
}

void askForOtherAccount();  // whether the account that was found may take that one's place
void offerReset();          // to start over on this device

// Holds the name of a player who has no account yet. If the game ends before the server has answered, the same name
// from the same device leads to the account that it made.
inline constexpr char newNameKey[] = "NewName";

void LoginProc();

std::unique_ptr<SceneScript> makeScene();

}  // namespace LoginScrF
