// The advertisement that the server names at the login. Its picture is fetched in the background, and shown once when
// nothing else is open in the stable.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

inline bool gDispAdv = false;  // the picture has arrived and waits to be shown

void PrepareAdvGraph();  // in every frame
std::unique_ptr<Panel> makePromo();
void forgetPromo();

}  // namespace MainScrF
