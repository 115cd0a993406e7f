// The player's profile "UserInfo": account, career and cups, and the way to silks, password and saved races.
#pragma once

#include <memory>
#include <string>

#include "frame/scenes.h"

namespace UserInfoF {

enum View { mainView, shirtView, passwordView, cupsView, savedRacesView };
inline int gUserInfoScreen = mainView;

inline bool gWarningSetPassword = false;  // the reminder comes once after each start of the game

inline std::string gUserOldPassword, gUserNewPassword, gUserNewPassword2;
void forgetPasswords();

// The shirt to buy.
inline int gSendCapNo = 0, gSendCapStyle = 0, gSendCapColour0 = 0, gSendCapColour1 = 0, gSendCapColour2 = 0;
inline int gSendBodyNo = 0, gSendBodyStyle = 0, gSendBodyColour0 = 0, gSendBodyColour1 = 0, gSendBodyColour2 = 0;
inline int gSendSleeveNo = 0, gSendSleeveStyle = 0;
inline int gSendSleeveColour0 = 0, gSendSleeveColour1 = 0, gSendSleeveColour2 = 0;
inline bool gDiamondButton = false;  // the editor offers to buy it

// Of the race that is replayed from those kept on the device.
inline int gSaveRecord_HOR_No = 0, gSaveRecord_UserRaceTime = 0, gSaveRecord_WorldRecord = 0;
inline int gStoreSelectZuvaLevel = 0;  // the profile replays other levels, and puts this one back

std::unique_ptr<SceneScript> makeScene();

}  // namespace UserInfoF
