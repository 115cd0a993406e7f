// The sixty owners whom a player meets everywhere: in races, rankings and clubs, and among the friends. They are made
// from a seed and never change. Each has a horse for every best distance and class.
#pragma once

#include <vector>

#include "world.h"

namespace practice {

const std::vector<Owner>& rivals();
const Owner* rival(std::int64_t id);
const Horse& horseFor(const Owner& rival, int bestDistance, int raceClass);

const Owner* owner(World& world, std::int64_t id);  // a player or a rival
// Other players get this id and not the social id, because a social id opens the account. Empty: the player has none.
std::string portraitIdOf(World& world, std::int64_t ownerId);
std::string portraitFor(const std::string& id);  // the name of the picture; `id` may also be a social id

void giveCareer(Dice& dice, Owner& owner, int races);

}  // namespace practice
