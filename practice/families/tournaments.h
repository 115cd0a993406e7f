// The horse-king contest and the coin championship, as far as other families have a share in them.
#pragma once

#include "calendar.h"
#include "competitions.h"

namespace practice {

inline constexpr int mostKingRaces = 20;  // of a horse

// For a horse that is entered in the horse-king contest and has not had its twenty races.
void countKingRace(Player& player, Horse& horse, RaceKey race, int place, int prize);

Purse coinPool(World& world, int weeksAgo = 0);  // the more players enrol, the more the finals share out
void addCoinStage(FieldList& fields, const World& world, int stage);  // its meeting, and the seconds until it begins

}  // namespace practice
