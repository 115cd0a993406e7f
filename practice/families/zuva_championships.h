// How players stand in the two Zuva championships, and the online races that gather for the race server.
#pragma once

#include <optional>

#include "live_race.h"
#include "standings.h"

namespace practice {

Tally zuvaScore(World& world, const Player& player, int competition);  // in the present period
void runForsakenRaces(World& world);                                   // lets jockeys ride if no player has come
bool isStillRidden(World& world, int competition);  // whether a race of the last period is still being ridden

std::optional<LiveRace::Plan> onlineRaceOf(World& world, std::int64_t playerId);  // once its entry has closed

}  // namespace practice
