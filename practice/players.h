// Ready-made players, who log in with their id and password. Every family furnishes its own share of them. Set the
// world's clock first.
#pragma once

#include <string>

#include "world.h"

namespace practice {

Player& settledPlayer(World& world, const std::string& name);  // past the lessons, with three horses
Player& veteranPlayer(World& world, const std::string& name);  // has played for a year

// Makes him, unless the world has him, and prints how he logs in. False: he cannot be saved.
bool introduceVeteran(World& world);

// For tests of other things: an account made at the title has its three horses in the stable at once.
inline bool skipTutorial = false;

}  // namespace practice
