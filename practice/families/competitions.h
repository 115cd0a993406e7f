// When the fifteen competitions run and what they pay. Each begins again as soon as it has ended.
#pragma once

#include <span>

#include "world.h"

namespace practice {

struct Period {
    std::int64_t number;  // counts on from one to the next
    PubF::DateTime start, end;
};
Period periodOf(int competition, PubF::DateTime now);  // 1 to 15
int horseChampionshipKind(PubF::DateTime now);         // which horses it takes, 1 to 8

struct RankPrize {
    int from, to;
    int coins, diamonds;
    int food;  // of each kind for training
};
std::span<const RankPrize> rankPrizes();

}  // namespace practice
