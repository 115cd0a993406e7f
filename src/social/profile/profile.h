// The scene "UserInfo": the player's account, career and cups. From here he also changes his silks and his password,
// and opens his saved races.
#pragma once

#include <memory>
#include <string>

#include "frame/scenes.h"

namespace UserInfoF {

enum View { mainView, shirtView, passwordView, cupsView, savedRacesView };
inline int gUserInfoScreen = mainView;

inline bool gWarningSetPassword = false;  // the player has been reminded since the game was started

inline std::string gUserOldPassword, gUserNewPassword, gUserNewPassword2;
void forgetPasswords();

// The shirt that the player wants to buy.
inline int gSendCapNo = 0, gSendCapStyle = 0, gSendCapColour0 = 0, gSendCapColour1 = 0, gSendCapColour2 = 0;
inline int gSendBodyNo = 0, gSendBodyStyle = 0, gSendBodyColour0 = 0, gSendBodyColour1 = 0, gSendBodyColour2 = 0;
inline int gSendSleeveNo = 0, gSendSleeveStyle = 0;
inline int gSendSleeveColour0 = 0, gSendSleeveColour1 = 0, gSendSleeveColour2 = 0;
inline bool gDiamondButton = false;  // the editor's buy button can be pressed

// The saved race that is being replayed.
inline int gSaveRecord_HOR_No = 0, gSaveRecord_UserRaceTime = 0, gSaveRecord_WorldRecord = 0;
inline int gStoreSelectZuvaLevel = 0;  // selected before the profile opened; replays select others

std::unique_ptr<SceneScript> makeScene();

}  // namespace UserInfoF
