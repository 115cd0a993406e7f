// The racing silks on offer. A player takes jacket, sleeves and cap from one of them, or each from another.
#pragma once

#include "frame/compositing.h"

namespace UserInfoF {

inline constexpr int kShirtPresets = 574;
PubF::ShirtDesign shirtPreset(int number);  // from 1; plain white for an unknown number

}  // namespace UserInfoF
