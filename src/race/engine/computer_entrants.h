// Computer horses and riders, drawn from the seeded random numbers: the order of the draws is part of the race.
#pragma once

#include <string>

namespace RunF {

// Fills the runner's whole record, by class and distance of the race as RunV holds them. Every race set-up
// calls this first, and then replaces the values that it knows.
void getComputerHorse(int horse);
int CalHorseWT(int horse);  // weight carried, 126 to 135

// No race uses the functions below.
int getRNDRMPos(int grade, int style);
std::string getRNDSex();
int getHorseHair(int coat);
void getRNDHorsePower(int flag, int horse, const std::string& period, int raceClass, int topPower, int bestTopPower);

}  // namespace RunF
