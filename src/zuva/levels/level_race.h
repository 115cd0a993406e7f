// Hands a level's race to the race engine, and writes down a ride so that it can be run again.
//
// A level starts in this order: getZuva_RaceDetail, ZuvaRaceDetail_Update, after retries ChangeRunningMethod and
// RetryAddFlag, then StartZuvaRaceRun.
#pragma once

#include <string>
#include <string_view>

namespace ZuvaRaceCardF {

void StartZuvaRaceRun();  // of the selected level; makes a seed when there is none

// The two halves of StartZuvaRaceRun(). The championships call them, too, but decide themselves how much they help the
// rider and hold back the rivals.
void setUpLevelCourse();                  // seed, facts of the race, marks of the course
void setUpLevelRunners(bool goodStyles);  // all ridden by the computer; draws from the seed

}  // namespace ZuvaRaceCardF

namespace ZuvaMainF {

// Write and read a ride as "seed~retries~style~gate delay~last~actions...~". `last` is the number of the last action,
// counted from 0. The game can run the ride again from this text and the built-in level.
std::string PutZuvaResult_RaceStr();
void GetZuvaResult_RaceStr(std::string_view lRaceStr);

void forgetRide();  // seed, actions, retries and style: the next race starts from nothing

}  // namespace ZuvaMainF

namespace ZuvaRaceResultF {
void Reset_ZuvaRace();  // forgets the recorded ride, but not the seed and the retries
}
