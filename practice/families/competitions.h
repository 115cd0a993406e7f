// When the fifteen competitions run and what they pay. Each begins again as soon as it has ended.
#pragma once

#include <span>

#include "world.h"

namespace practice {

struct Period {
    std::int64_t number;  // each period's number is one higher than the last
    PubF::DateTime start, end;
};
Period periodOf(int competition, PubF::DateTime now);  // 1 to 15
bool isByRaceList(int competition);                    // whether each race list has its own ranking and prizes
int horseChampionshipKind(PubF::DateTime now);         // which horses it takes, 1 to 8

struct RankPrize {
    int from, to;
    int coins, diamonds;
    int food;  // of each kind for training
};
std::span<const RankPrize> rankPrizes(int competition);

struct Purse {
    int coins, diamonds;
};
Purse coinPrize(int stage, int rank, const Purse& pool);  // the best in the finals share the pool: see coinPool()

// Coins for those whose bets have won most in one meeting.
inline constexpr int jackpotShares[] = {500, 250, 120, 60, 30};

}  // namespace practice
