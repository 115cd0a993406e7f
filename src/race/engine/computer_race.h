// A race of twelve computer riders without a scene: for race servers, tests and benchmarks.
#pragma once

#include <functional>
#include <string>

#include "race/engine/land.h"

struct ComputerRace {
    int land = kShaTinTurf;
    int distance = 1200;
    int raceClass = 6;
    int weather = 2;
    std::string seed;                                   // 100 digits or more; everything that is drawn comes from it
    std::function<void(int horse)> enter = [](int) {};  // may replace values of a drawn runner
};

void SetUpComputerRace(const ComputerRace& race);  // the first tick comes next
void RunRace();                                    // until it is over
