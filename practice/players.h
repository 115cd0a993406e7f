// Ready-made players, who log in with their id and password. Every family of requests adds its own data to them. Set
// the world's clock before you make one, because much of that data has dates.
#pragma once

#include <string>

#include "world.h"

namespace practice {

Player& settledPlayer(World& world, const std::string& name);  // has finished the tutorial, has three horses
Player& veteranPlayer(World& world, const std::string& name);  // has played for a year

// Prints the login of the world's veteran player, and makes him first if there is none. False: the world cannot be
// saved.
bool introduceVeteran(World& world);

// For tests that are not about the tutorial: a new account has its three horses in the stable at once.
inline bool skipTutorial = false;

}  // namespace practice
