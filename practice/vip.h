// What a player's VIP level costs and allows: vipTerm(Vip::stablePlaces, player.vip).
#pragma once

#include <algorithm>

namespace practice {

enum class Vip {
    transferPrice = 1,
    receiveHorses,
    mostDiamonds,
    mostCoins,
    shirtPrice,
    mixHorses,
    ranchPlaces,
    stablePlaces,
    sixStarChance = 10,
    changePassword,
    winsForClub,
    clubItems,
    mostStake,
    farmPlaces,
    stylePrice
};

// A row for each term, in the order of the login answer, with its values for the levels 0 to 6. -1 would mean that the
// level may not use the function. On this server nobody can buy a higher level, so even on the lowest a player can save
// money for years.
inline constexpr int vipTables[17][7] = {
    {0, 0, 0, 0, 0, 0, 0},
    {10, 8, 6, 5, 4, 3, 2},                                           // diamonds for a horse transfer
    {1, 1, 1, 1, 1, 1, 1},                                            // may receive horses
    {20000, 30000, 40000, 50000, 60000, 80000, 99999},                // most diamonds
    {4000000, 5000000, 6000000, 7000000, 8000000, 9000000, 9999999},  // most coins
    {5, 5, 4, 4, 3, 2, 1},                                            // diamonds for a new shirt
    {1, 1, 1, 1, 1, 1, 1},                                            // may mix horses
    {30, 40, 50, 60, 80, 100, 150},                                   // places on the ranch
    {10, 12, 15, 20, 25, 30, 40},                                     // in the stable
    {0, 0, 0, 0, 0, 0, 0},
    {0, 5, 10, 15, 20, 30, 50},     // better chance of a six-star horse, per cent
    {1, 1, 1, 1, 1, 1, 1},          // may change the password
    {3, 3, 2, 2, 1, 1, 1},          // grade-one wins that founding a club takes
    {1, 1, 1, 1, 1, 1, 1},          // may receive club items
    {30, 60, 99, 99, 99, 99, 99},   // most coins on one selection; the game's messages name the same numbers
    {5, 6, 8, 10, 15, 20, 30},      // places on the breeding farm
    {100, 90, 80, 70, 60, 50, 40},  // coins for another running style in a race
};

inline int vipTerm(Vip term, int level) {
    return vipTables[static_cast<int>(term)][std::clamp(level, 0, 6)];
}

}  // namespace practice
