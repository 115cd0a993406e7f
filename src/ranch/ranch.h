// The ranch "Ranch": the horses that are not in the stable.
#pragma once

#include "frame/scenes.h"

namespace RanchF {

void openRanch();
void forgetRanch();

inline bool horseMayHaveCome = false;  // as a prize in a race, or because a full ranch has room again; no reply says so

std::unique_ptr<SceneScript> makeScene();

}  // namespace RanchF
