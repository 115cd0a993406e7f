// Random numbers of the game. While the seed text of a race is set, Rnd() draws them from that text, so that the race
// can be run again in the same way. Every call takes the next number of this sequence, even to scramble a message.
#pragma once

#include <string>

namespace PubF {

inline std::string gRndSeed;        // the seed text of Rnd; fewer than 100 characters: the device's own random source
inline std::string gRndServerSeed;  // the race's seed text: from the server, or for a level from RndSeed()
inline std::string gBetRndSeed;     // the seed text of the odds and tips on the race card

float Rnd();                            // 0 to 1, never 1 itself
float drawFromSeed(std::string& seed);  // the next number from this seed text, as Rnd takes it from gRndSeed
std::string RndSeed();                  // a new seed text of 100 digits

std::string RndStrNo();       // 3 to 19 letters: the check key of a request
std::string RndShortStrNo();  // 2 to 4 letters: noise between the fields of requests and records
std::string RndKey(int length);

void repeatChance(unsigned seed);  // for the robot: the same random numbers in every run, also without a seed text

}  // namespace PubF
