// What a player may call a horse, at the ranch and on the farm.
#pragma once

#include <string_view>

namespace PubF {

void tellNameRules();
bool acceptHorseName(std::string_view name);  // false: the player has been told what is wrong

}  // namespace PubF
