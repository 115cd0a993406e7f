// The dark spot where a hoof meets the ground. Each has a bone that stays on the ground below its hoof.
#pragma once

#include "horse/rig.h"

namespace art::horse {

Rig rigWithShades();
Pose withShades(Pose pose);  // of the plain rig
void addHoofShades(platform::Model& model);

}  // namespace art::horse
