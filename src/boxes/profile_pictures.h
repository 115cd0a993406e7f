// Players' pictures from the social network. The latest 500 are kept for as long as the game runs.
#pragma once

#include <cstdint>
#include <string>

#include "platform/picture.h"

namespace FacebookF {

// Returns the default photo until the picture is there, and for a player without a picture.
platform::Texture getFacebookPic(const std::string& lFBID);
int AddFacebookIDToList(const std::string& lFBID);  // returns the slot of the picture, 0 for no id; queues a new one
void PrepareFacebookPhoto();                        // to be called in every frame of a screen that shows pictures

platform::Texture photoOf(std::int64_t player, const std::string& socialId);  // for gUserID, gFBMeID replaces socialId
void drawPortrait(const std::string& socialId, int left, int rowTop);         // in a row of a table, 56 wide

}  // namespace FacebookF
