// The racing silks on offer. The player can combine the jacket, sleeves and cap of different silks.
#pragma once

#include "frame/compositing.h"

namespace UserInfoF {

inline constexpr int kShirtPresets = 574;
PubF::ShirtDesign shirtPreset(int number);  // from 1; plain white for an unknown number

}  // namespace UserInfoF
