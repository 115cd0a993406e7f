// Players' pictures from the social network. The latest 500 are kept for as long as the game runs.
#pragma once

#include <cstdint>
#include <string>

#include "platform/picture.h"

namespace FacebookF {

// The default photo until the picture is there, and for a player without one.
platform::Texture getFacebookPic(const std::string& lFBID);
int AddFacebookIDToList(const std::string& lFBID);  // its slot, 0 for no id; a new one is queued
void PrepareFacebookPhoto();                        // in every frame of a screen that shows them

platform::Texture photoOf(std::int64_t player, const std::string& socialId);  // the player's own: as linked right now
void drawPortrait(const std::string& socialId, int left, int rowTop);         // in a row of a table, 56 wide

}  // namespace FacebookF
