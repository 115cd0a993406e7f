// Plays at random, to find faults that no written script looks for. The same seed plays the same game.
#pragma once

#include <functional>

namespace robot {

void monkey(int taps, unsigned seed);

// Gives the device to another player, of the same kind as the one that the robot began with. Call it on the way to the
// title.
inline std::function<void()> handDeviceOn;

}  // namespace robot
