// Every race of the calendar has one field and one result. If only rivals take part, both follow from the race's place
// in the calendar, and the race is run when somebody first asks for its result (a few ms each). If a player has a horse
// or a bet in a race, the families are told when it has been run (Family::raceRun). If players have changed the field,
// it is kept with its result for two days, and longer if a player has not fetched his horse yet.
#pragma once

#include <optional>

#include "calendar.h"
#include "running.h"

namespace practice {

// Times since a race's start time. Riders first need some seconds to load the race scene. The gate opens at the same
// moment for riders and viewers.
inline constexpr std::chrono::milliseconds gateOpens{12'500}, firstTick{13'000}, tickLength{45};

inline constexpr int mostPlayersInRace = 12;

Start raceStart(World& world, RaceKey race);                   // final once entry has closed
std::optional<Result> raceResult(World& world, RaceKey race);  // nothing until the last horse has finished

// To be called when a player gets a stake in the race, as by a bet. For a horse that he enters, no call is needed.
void takePartIn(World& world, RaceKey race);
bool wasInvited(World& world, RaceKey race, std::int64_t owner);         // see Family::invited
Runner* playersRunner(World& world, RaceKey race, std::int64_t player);  // the caller may change it before the start
int weightCarried(const Horse& horse, const RaceF::Race& race);

bool onRecord(const World& world, RaceKey race);  // its field is final, and it is no older than two days
RaceKey oldestOnRecord(const World& world);

void catchUp(World& world);  // closes entries, and tells the families which races have been run

// For the race server. After awaitRider(), a race has no result until the server brings it with handIn().
void awaitRider(World& world, RaceKey race, std::int64_t player);
void handIn(World& world, RaceKey race, const Result& result);

}  // namespace practice
