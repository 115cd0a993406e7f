// What a player changes in the account: password (U03), action points (U04), shirt (U05), invitation code (U07), gifts
// for adverts (U08, U11), the social network (U13, U14, Q01). Here is what the screens fill in before they ask.
#pragma once

#include <string>

namespace UserInfoF {

inline int gUserInfoScreen = 0;  // the profile's view; an answer about the password leads back to 0
inline std::string gUserOldPassword, gUserNewPassword, gUserNewPassword2;
void forgetPasswords();

// The shirt to buy.
inline int gSendCapNo = 0, gSendCapStyle = 0, gSendCapColour0 = 0, gSendCapColour1 = 0, gSendCapColour2 = 0;
inline int gSendBodyNo = 0, gSendBodyStyle = 0, gSendBodyColour0 = 0, gSendBodyColour1 = 0, gSendBodyColour2 = 0;
inline int gSendSleeveNo = 0, gSendSleeveStyle = 0;
inline int gSendSleeveColour0 = 0, gSendSleeveColour1 = 0, gSendSleeveColour2 = 0;
inline bool gDiamondButton = false;  // the editor offers to buy it

}  // namespace UserInfoF

namespace GiftF {
inline int gGiftScreen = 0;  // an invitation code that is taken leads back to 0, the list
}

namespace PubF {
inline int gAdvView = 0, gFBShare = 0;  // as the server counts them
}

namespace NetProcessF {
void addAccountRequests();
}
