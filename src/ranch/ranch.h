// The ranch "Ranch": the horses that are not in the stable.
#pragma once

#include "frame/scenes.h"

namespace RanchF {

void openRanch();
void forgetRanch();

std::unique_ptr<SceneScript> makeScene();

}  // namespace RanchF
