// How the computer rides: it reads the race and answers with the same digits as a player's buttons.
#pragma once

namespace RunF {

// Writes gRacUserAction. A player who gives no input gets help with steering only.
void ComputerControl_New(int horse, bool onBend, bool steeringOnly);
void EasyControlMode(int horse);  // keeps the pace that the player chose

}  // namespace RunF
