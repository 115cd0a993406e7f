// Tells the player that a server is being asked.
#pragma once

#include "platform/picture.h"

namespace PubF {
inline platform::Texture TexLC_Connect;  // its caption, loaded with the language
}

namespace ConnectBoxF {
void DrawConnectBox(float lTimeElasped);
}
