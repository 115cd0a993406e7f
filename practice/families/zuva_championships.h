// How players stand in the two Zuva championships, and the online races that gather for the race server.
#pragma once

#include <optional>

#include "live_race.h"
#include "standings.h"

namespace practice {

Tally zuvaScore(World& world, const Player& player, int competition);  // of the period that runs
void runForsakenRaces(World& world);                                   // the jockeys do, when no rider has come
bool isStillRidden(World& world, int competition);                     // a race of the period before

std::optional<LiveRace::Plan> onlineRaceOf(World& world, std::int64_t playerId);  // once its entry has closed

}  // namespace practice
