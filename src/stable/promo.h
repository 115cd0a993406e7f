// The picture that the login names: fetched in the background, and shown once when the stable is quiet.
#pragma once

#include "stable/panel.h"

namespace MainScrF {

inline bool gDispAdv = false;  // it has arrived and waits to be shown

void PrepareAdvGraph();  // in every frame
std::unique_ptr<Panel> makePromo();
void forgetPromo();

}  // namespace MainScrF
