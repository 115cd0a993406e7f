// Plays at random, to find what no walk has thought of. The same seed plays the same game.
#pragma once

#include <functional>

namespace robot {

void monkey(int taps, unsigned seed);

inline std::function<void()> giveAccountBack;  // at the title: the monkey may have reset the player that it was given

}  // namespace robot
