// One runner's speed, stamina and top power, its drift on bends, its whip strokes, and the race clock.
#pragma once

namespace RunF {

void AddSpeed(int horse, float add, float cap);  // a runner above the cap comes down to it
void ReduceSpeed(int horse, float reduce);       // a runner below its slowest speed comes up to it
void ReduceTopPower(int horse, int power);
void ReduceCurPower(int horse, float power);
void ReducePowerDependSpeed(int horse);  // what the present speed costs, and the speed cap of the home straight

int getLandDifferent(int horse);                 // 0 or less: the rail side of a wet course is slower
float ReduceSpeedRound(int horse, float speed);  // course covered at that speed on a bend; a fast runner drifts out
void BallOut(int horse);                         // the faster through a bend, the further out

// A whip stroke on side 1 makes the runner drift outwards, on any other side inwards; strength 1 to 3 counts the
// strokes in a row. The estimate tells the speed that it would add.
int HorseClick_AddSpeed(int horse, int side, int strength, bool estimateOnly);
void HorseClick(int horse, int side, int strength);

void CalRacTime(int horse);  // one tick more on the clock of a runner, or of the race (0)

}  // namespace RunF
