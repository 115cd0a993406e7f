// Every race of the calendar has one field and one result. Races among rivals follow from their place in the calendar
// and are run when somebody first asks (a few ms each). The families hear of those that a player has a stake in
// (Family::raceRun). A field that players have changed is kept with its result while the race is on record, and for as
// long as a horse has not come back from it.
#pragma once

#include <optional>

#include "calendar.h"
#include "running.h"

namespace practice {

// Riders load the race scene at the start time; a viewer's gate opens by itself at the same moment.
inline constexpr std::chrono::milliseconds gateOpens{12'500}, firstTick{13'000}, tickLength{45};

inline constexpr int mostPlayersInRace = 12;

Start raceStart(World& world, RaceKey race);                   // final once entry has closed
std::optional<Result> raceResult(World& world, RaceKey race);  // nothing until the last horse is home

void takePartIn(World& world, RaceKey race);  // a player has a stake in it; entries are noticed without this
bool wasInvited(World& world, RaceKey race, std::int64_t owner);         // see Family::invited
Runner* playersRunner(World& world, RaceKey race, std::int64_t player);  // to be changed before the start
int weightCarried(const Horse& horse, const RaceF::Race& race);

bool onRecord(const World& world, RaceKey race);  // drawn, and run within the last two days or still to be run
RaceKey oldestOnRecord(const World& world);

void catchUp(World& world);  // closes entries and tells the families what has been run and how late it is

// For the race server: the result of a race that somebody rides is what it hands in.
void awaitRider(World& world, RaceKey race, std::int64_t player);
void handIn(World& world, RaceKey race, const Result& result);

}  // namespace practice
