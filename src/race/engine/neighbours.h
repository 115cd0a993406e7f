// The room around a runner, blocking and bumps. A runner is 320 cm long and 82 cm wide.
#pragma once

namespace RunF {

// How far a runner can move, at most as far as was asked, and the runner that stands in its way (0: nobody).
struct Room {
    int room;
    int horse;
};
Room CheckLeftHorse(int horse, int move);
Room CheckRightHorse(int horse, int move);
Room CheckFrontHorse(int horse, int move, int shift);  // for the runner moved sideways by `shift`
bool CheckFrontHaveHorse(int horse);                   // somebody ahead in its lane, at any distance
bool CheckHorseTooSlow(int horse, int below);          // slower than its phase asks, by more than that

// The moves of one tick, in whole cm. `own` marks the first tick of a move that the rider asked for.
void HorseFrontMove(int horse, int move);
void HorseLeftMove(int horse, int move, bool own);
void HorseRightMove(int horse, int move, bool own);

void BalanceLeftRight(int horse);  // pending moves left and right cancel out; the rest is spread over the ticks

}  // namespace RunF
