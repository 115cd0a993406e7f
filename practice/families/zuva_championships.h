// How players stand in the two Zuva championships, and the online races that gather for the race server.
#pragma once

#include <array>
#include <optional>

#include "live_race.h"

namespace practice {

inline constexpr int zuvaChampionship = 13, zuvaOnlineChampionship = 14;  // among the competitions

struct ZuvaScore {
    std::int64_t period = 0;
    std::array<int, 5> places{};  // firsts to fourths, and the rest
    int points() const { return 20 * places[0] + 10 * places[1] + 8 * places[2] + 4 * places[3]; }

    template <class Notes>
    void keep(Notes& notes) {
        notes("period", period);
        notes("places", places);
    }
};
ZuvaScore& zuvaScore(World& world, const Player& player, int competition);  // of the period that runs

std::optional<LiveRace::Plan> onlineRaceOf(World& world, std::int64_t playerId);  // once its entry has closed

}  // namespace practice
