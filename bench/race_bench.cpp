// A whole race has to fit into one frame: fast-forward runs it to the end at once.
#include <benchmark/benchmark.h>

#include <random>

#include "race/engine/computer_race.h"
#include "race/engine/race_state.h"

static void Race(benchmark::State& state) {  // at most 3 ms for 2400 m
    std::mt19937 random(1);
    std::string seed(1000, '0');
    for (char& digit : seed) digit = static_cast<char>('0' + random() % 10);
    SetUpComputerRace({.distance = static_cast<int>(state.range(0)), .seed = seed});
    const RaceState atGate = RunV;
    for (auto _ : state) {
        RunV = atGate;
        RunRace();
    }
}
BENCHMARK(Race)->Arg(1000)->Arg(1600)->Arg(2400)->Unit(benchmark::kMillisecond);
