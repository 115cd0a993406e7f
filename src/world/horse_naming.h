// What a player may call a horse, at the ranch and on the farm.
#pragma once

#include <string_view>

namespace PubF {

void tellNameRules();
bool acceptHorseName(std::string_view name);  // or tells what is wrong with it

}  // namespace PubF
