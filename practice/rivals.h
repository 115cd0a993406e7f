// The sixty owners whom a player meets everywhere: in races, rankings and clubs, and among the friends. They follow
// from a seed and never change. Each has a horse for every best distance and class.
#pragma once

#include <vector>

#include "world.h"

namespace practice {

const std::vector<Owner>& rivals();
const Owner* rival(std::int64_t id);
const Horse& horseFor(const Owner& rival, int bestDistance, int raceClass);

const Owner* owner(World& world, std::int64_t id);  // player or rival
// What others get in place of a social id, which opens the account. Empty: not linked.
std::string portraitIdOf(World& world, std::int64_t ownerId);
std::string portraitFor(const std::string& id);  // the picture's name, for either kind of id

void giveCareer(Dice& dice, Owner& owner, int races);

}  // namespace practice
