// The game's clock. It starts with the device's local time and then runs by itself: summer time, or a player who sets
// the device's clock, moves no race and no countdown. Tests and the robot may set it; it then moves with the frames.
#pragma once

#include <chrono>

namespace platform {

using LocalTime = std::chrono::local_time<std::chrono::milliseconds>;
LocalTime now();
LocalTime deviceClockAt(LocalTime time);          // what the device's clock shows when now() is that time
LocalTime machineTime();                          // the device's real time, even after setClock()
std::chrono::milliseconds sinceMachineStarted();  // goes on while the machine sleeps; nobody can set it
void setClock(LocalTime time);
void advanceClock(float milliseconds);  // the frame loop calls it

}  // namespace platform
