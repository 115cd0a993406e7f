// Players' pictures from the social network.
#pragma once

#include <string>

#include "platform/picture.h"

namespace FacebookF {

// The default photo until the picture is there, and for a player without one.
platform::Texture getFacebookPic(const std::string& lFBID);
void PrepareFacebookPhoto();  // in every frame of a screen that shows them

}  // namespace FacebookF
