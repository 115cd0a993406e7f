/*
 * Sets up and runs a complete race in RunV with computer riders. SetUpComputerRace clears RunV and
 * leaves it in the running state; RunRace then stores the positions for the replay and advances
 * one tick at a time until the status is finished.
 */
#include "race/engine/computer_race.h"

#include "frame/random.h"
#include "race/engine/computer_entrants.h"
#include "race/engine/course.h"
#include "race/engine/race_times.h"
#include "race/engine/replay.h"
#include "race/engine/runner_setup.h"
#include "race/engine/simulation.h"

void SetUpComputerRace(const ComputerRace& race) {
    RunV = {};
    RunV.gRacLand = race.land;
    RunV.gRacDistance = race.distance;
    RunV.gRacClass = race.raceClass;
    RunV.gRacWeather = race.weather;
    RunV.gRacStandTime = MainF::getRacStandTime(race.raceClass, RunV.gRacDistance, race.land);
    RunV.gRacLastTime = RunF::getRacLastTime(RunV.gRacDistance);
    RunF::PrepareDistance();

    PubF::gRndSeed = race.seed;
    for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse) {
        RunF::getComputerHorse(horse);
        RunV.gRacRunStandNo[horse] = horse;
        // Comes after the drawing, which would otherwise overwrite what it sets.
        race.enter(horse);
    }
    RunF::InitRunVariable();
    RunF::SetUpRunners();
    RunV.gRacMode = kRaceItself;
    RunV.gRacStatus = kRaceRunning;
}

void RunRace() {
    while (RunV.gRacStatus != kRaceFinished) {
        RunF::StoreReplayStr(RunV.gRacRunHor);
        MainF::StartCalRunning();
        MainF::EndTick();
    }
}
