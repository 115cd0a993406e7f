// A race with a random field, prepared as a race card would do it. With it, a test or a developer comes to the race
// scene directly.
#pragma once

#include <random>

#include "frame/random.h"
#include "frame/session.h"
#include "race/engine/computer_entrants.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"
#include "race/engine/race_times.h"
#include "race/scene/control_mode.h"
#include "world/manes.h"
#include "world/runner_pictures.h"
#include "world/runners.h"
#include "world/top_bar.h"

// The defaults describe a race that is only watched. With lessons set, control has no effect,
// because prepareTrialRace then chooses the easy mode itself.
struct TrialRace {
    int land = 1;
    int distance = 1200;
    int ridden = 0;  // the player's runner; 0: he only watches
    ControlModeF::Mode control = ControlModeF::normal;
    bool lessons = false;  // as in the first level
    int weather = 1;
    unsigned seed = 1;
};

// Fills the global race state from scratch, so it must run before the race scene is opened. The
// value of ridden is used as an index unchecked: it must be 0 or the number of a runner.
inline void prepareTrialRace(const TrialRace& race) {
    std::mt19937 dice(race.seed);
    // Gives 1 to most, both included: a throw of 27 with most 13 gives 27 % 13 + 1 = 2.
    const auto upTo = [&](int most) { return static_cast<int>(dice() % static_cast<unsigned>(most)) + 1; };
    // Emptied first, since the loop only fills up to 100 digits and would leave an earlier seed as
    // it is. The - 1 turns 1 to 10 into the digits 0 to 9.
    PubF::gRndServerSeed.clear();
    while (PubF::gRndServerSeed.size() < 100) PubF::gRndServerSeed += static_cast<char>('0' + upTo(10) - 1);
    PubF::gRndSeed = PubF::gRndServerSeed;

    MainF::gRacingMode = 1;
    ZuvaMainF::gZuvaSinglePlayMode = race.lessons;
    ZuvaMainF::gSelectZuvaLevel = race.lessons ? 1 : 0;
    RunV = {};
    RunV.gRacLand = race.land;
    RunV.gRacDistance = static_cast<float>(race.distance);
    RunV.gRacClass = 6;
    RunV.gRacWeather = RaceF::gRaceWeather = race.weather;
    RunV.gRacLastTime = RunF::getRacLastTime(RunV.gRacDistance);
    RunF::PrepareDistance();

    const char* const names[] = {"Amber Tide",  "Night Ferry", "Lucky Kettle", "Red Lantern",
                                 "Paper Moon",  "Jade Comet",  "Tin Soldier",  "Sea Mist",
                                 "Harbour Fog", "Willow",      "Typhoon",      "Last Word"};
    // Runners count from 1 and names from 0, so the field may not be larger than the twelve names.
    for (int n = 1; n <= RaceF::gNoofRacingHorse; ++n) {
        // Comes before the lines below, so that the coat, mane, silks and name chosen here are the
        // ones that stand.
        RunF::getComputerHorse(n);
        RunV.gRacRunStandNo[n] = n;
        RunV.gRacHORHR[n] = upTo(13);
        RunV.gRacHORHair[n] = PubF::maneFor(RunV.gRacHORHR[n], upTo(2) == 1);
        // Places 0, 4 and 8 get a value from 1 to 5, the others one from 1 to 23.
        for (std::size_t i = 0; i < 12; ++i) RunV.gRacUserSilks[n][i] = upTo(i % 4 == 0 ? 5 : 23);
        RunV.gRacHORName[n] = RaceF::gRAC_HOR_Name[n] = names[n - 1];
    }
    RaceCardF::TexJockey = {};  // the race scene paints them

    RunV.gRacUserControlHorse = race.ridden;
    RunV.gRacControlView = race.ridden != 0;
    // With nobody riding, computer control and the user IDs stay as the loop left them.
    if (race.ridden == 0) return;
    RunV.gRacComputerControl[race.ridden] = false;
    RunV.gRacUserID[race.ridden] = PubF::gUserID;
    ControlModeF::gSelectControlMode = race.lessons ? ControlModeF::easy : race.control;
    ControlModeF::ConfirmControlMode();
    if (race.lessons) RunV.gRacRaceHint = 4;
}
