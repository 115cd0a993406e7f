// The horse-king contest and the coin championship, as far as other families need them.
#pragma once

#include "calendar.h"
#include "competitions.h"

namespace practice {

inline constexpr int mostKingRaces = 20;  // of a horse

// Counts a race in the horse-king contest, if the horse is entered and has not had its twenty races there.
void countKingRace(Player& player, Horse& horse, RaceKey race, int place, int prize);

Purse coinPool(World& world, int weeksAgo = 0);  // it grows with every player who enrols
// Whether the player has entered the coin championship and is among the best of the stage before this one.
bool runsInCoinStage(World& world, const Player& player, int stage, int weeksAgo = 0);
void addCoinStage(FieldList& fields, const World& world, int stage);  // its meeting, and the seconds until it begins

}  // namespace practice
