// A race in which all runners stand far behind the start, except those that a test puts somewhere else.
#pragma once

#include <gmock/gmock.h>

#include <random>
#include <string>

#include "race/engine/computer_race.h"
#include "race/engine/course.h"
#include "race/engine/hooks.h"

// The digits come straight from the generator, whose sequence the C++ standard fixes, and not from
// a distribution, whose results may differ between libraries. The recorded checksums of whole
// races rely on this.
inline std::string seedText(unsigned number) {
    std::mt19937 random(number);
    std::string text(1000, '0');
    for (char& digit : text) digit = static_cast<char>('0' + random() % 10);
    return text;
}

class EmptyCourse : public testing::Test {
  protected:
    void SetUp() override {
        MainF::gRacingMode = 1;
        MainF::gOnlineDataSendCompleted = false;
        open(1, 1600);
    }

    // Runner n goes n km behind the start, so the runners are too far apart to meet and their
    // order by distance equals their order by number. This has to follow the setup, which prepares
    // the runners first. Without a gate delay, a runner that a test places can act in the first
    // tick.
    void open(int land, int distance, int weather = 2) {
        SetUpComputerRace({.land = land, .distance = distance, .weather = weather, .seed = seedText(1)});
        for (int horse = 1; horse <= RaceF::gNoofRacingHorse; ++horse) {
            put(horse, -100000.0f * horse, 1000);
            RunV.gRacRunGateDelate[horse] = 0;
        }
    }
    void put(int horse, float hor, float ver) {
        RunV.gRacRunHor[horse] = hor;
        RunV.gRacRunVer[horse] = ver;
    }
};
