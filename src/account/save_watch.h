// A device that cannot save loses the account when the game ends: the player must know, and the game keeps trying.
#pragma once

#include <string_view>

namespace SaveDataF {

void watchSaving(float milliseconds);         // one step, in every frame
void tellNotSaved(std::string_view message);  // shows this message instead of the general warning

}  // namespace SaveDataF
