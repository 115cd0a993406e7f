// What screens cost, told in lines that the benchmarks read: "measured NAME FIGURE".
#pragma once

#include <algorithm>
#include <array>
#include <ctime>
#include <iostream>
#include <string>

#include "platform/gui.h"
#include "platform/gui_reading.h"
#include "robot/hands.h"

namespace robot {

inline double threadMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

inline void tellCost(const std::string& name) {
    std::array<double, 61> passes;
    platform::gui::reading = false;  // reading costs time, and only the robot needs it
    for (double& pass : passes) {
        frame(true);
        pass = platform::gui::lastFrame().layoutMs;
    }
    std::ranges::sort(passes);
    std::cout << "measured " << name << "_ms " << passes[passes.size() / 2] << '\n'
              << "measured " << name << "_fastest_ms " << passes.front() << '\n'
              << "measured " << name << "_draw_calls " << platform::gui::lastFrame().drawCalls << '\n';
    platform::gui::reading = true;
    frame();
}

// Pictures and models are loaded onto the graphics chip when they are first drawn, so the next frame's work is
// included. What an ordinary frame takes is then taken off, because here the processor does the chip's work, too.
inline void tellWork(const std::string& name) {
    static double last = 0;
    frame(true);
    const double drawn = threadMilliseconds();
    frame(true);
    const double everyFrame = threadMilliseconds() - drawn;
    if (!name.empty()) std::cout << "measured " << name << "_ms " << drawn - last - everyFrame << '\n';
    last = threadMilliseconds();
}

}  // namespace robot
