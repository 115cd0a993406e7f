// What players and rivals have achieved in the Zuva levels, and the hearts that every race of that mode costs.
#pragma once

#include <string>

#include "family.h"

namespace practice {

struct ZuvaStanding {
    int level = 1;      // the highest that is open
    std::string stars;  // one character for each level
    int starsOn(int level) const;
    int allStars() const;
};
ZuvaStanding zuvaStanding(World& world, std::int64_t ownerId);

struct BestRide {
    int level = 0;
    std::string wonWith = "000000000000";  // "1" for each runner that has won
    std::int64_t time = 0;                 // 0: none
    int runner = 0, historicPlace = 0;
    std::string replay{};

    // If the times are equal, the ride on the horse with the worse historic place wins.
    bool beats(const BestRide& other) const;

    template <class Notes>
    void keep(Notes& notes) {
        notes("level", level);
        notes("won_with", wonWith);
        notes("time", time);
        notes("runner", runner);
        notes("historic_place", historicPlace);
        notes("replay", replay);
    }
};

// The rides of rivals and ready-made players are made when somebody first asks for them. Each takes some milliseconds.
BestRide bestRide(World& world, std::int64_t ownerId, int level);
void keepBestRide(Player& player, const BestRide& ride);

struct LevelRecord {
    const Owner* holder = nullptr;
    BestRide ride;
};
LevelRecord levelRecord(World& world, int level);
bool claimRecord(World& world, Player& player, const BestRide& ride);  // false: it is too slow, or misses a mission

int levelAskedFor(const Request& request);  // 0: there is no such level

bool takeHeart(World& world, Player& player);  // false: the player has no heart
void giveHeart(World& world, Player& player);

}  // namespace practice
