// Random numbers of the game. While a seed text of the server is set, every draw comes from it, so that a race can be
// run again: each call from anywhere moves the sequence on, scrambled messages included.
#pragma once

#include <string>

namespace PubF {

inline std::string gRndSeed;        // the seed text of Rnd; fewer than 100 characters: the device's own random source
inline std::string gRndServerSeed;  // the race's seed text as the server sent it
inline std::string gBetRndSeed;     // the seed text of the race card's betting draws

float Rnd();                            // 0 to 1, never 1 itself
float drawFromSeed(std::string& seed);  // 0.001 to 0.999 from a seed text, which moves on; Rnd's rule for a short one
std::string RndSeed();                  // a new seed text of 100 digits

std::string RndStrNo();       // 3 to 19 letters: the check key of a request
std::string RndShortStrNo();  // 2 to 4 letters: noise between the fields of requests and records
std::string RndKey(int length);

void repeatChance(unsigned seed);  // for the robot: what is drawn without a seed text comes the same in every run

}  // namespace PubF
