// The device's clock, in local time. Tests and the robot may set it; it then moves with the frames.
#pragma once

#include <chrono>

namespace platform {

using LocalTime = std::chrono::local_time<std::chrono::milliseconds>;
LocalTime now();
LocalTime machineTime();  // whatever was set
void setClock(LocalTime time);
void advanceClock(float milliseconds);  // the frame loop calls it

}  // namespace platform
