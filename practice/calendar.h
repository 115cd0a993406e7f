// The races of the calendar with their times, and the action points: a player gets one back with every race.
#pragma once

#include <compare>
#include <cstdint>

#include "request.h"
#include "world/race_table.h"

namespace practice {

struct RaceKey {
    std::int64_t meeting = 0;
    int number = 0;

    bool valid() const { return meeting > 0 && meeting < 10'000'000 && number >= 1 && number <= 60; }
    std::int64_t serial() const { return meeting * 60 + number - 1; }
    RaceKey operator+(std::int64_t races) const;
    auto operator<=>(const RaceKey&) const = default;

    template <class Notes>
    void keep(Notes& notes) {
        notes("meeting", meeting);
        notes("number", number);
    }
};

RaceKey raceOf(const Request& request);  // its fields "meeting" and "race"

// These take valid keys only.
RaceF::Race conditions(RaceKey race);
PubF::DateTime startOf(RaceKey race);
PubF::DateTime entryCloses(RaceKey race);  // 30 s before the previous race starts

RaceKey currentRace(const World& world);   // the first one that has not started
RaceKey lastStarted(const World& world);   // the latest one that has started
RaceKey lastStarted(PubF::DateTime time);  // the last one that had started at that time
int weather(std::int64_t meeting);         // 1 to 4, dry to wet: the game's top bar shows no others

inline constexpr int maxActionPoints = 100;
int actionPoints(const World& world, const Player& player);
void spendActionPoints(const World& world, Player& player, int points);  // a number below 0 gives points back

}  // namespace practice
