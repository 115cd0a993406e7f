// Plays at random, to find what no walk has thought of. The same seed plays the same game.
#pragma once

#include <functional>

namespace robot {

void monkey(int taps, unsigned seed);

// On the way to the title: to another player of the kind that the robot began with.
inline std::function<void()> handDeviceOn;

}  // namespace robot
