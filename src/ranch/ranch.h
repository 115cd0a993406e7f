// The ranch "Ranch": the horses that are not in the stable.
#pragma once

#include "frame/scenes.h"

namespace RanchF {

void openRanch();
void forgetRanch();

inline bool horseMayHaveCome = false;  // with a win, of which no reply tells

std::unique_ptr<SceneScript> makeScene();

}  // namespace RanchF
