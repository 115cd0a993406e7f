// How the race cameras move from one shot to the next.
#pragma once

#include <algorithm>
#include <cmath>

namespace RunF {

// The rate, per second, that takes a value from old to new in that time.
inline float CalFlagBySecond(float from, float to, float seconds) {
    return seconds == 0 ? 0 : std::abs(from - to) / seconds;
}

// Moves a value towards its target for one frame, at that rate. A shot of 0 seconds is a cut, and the value jumps.
inline float CalNewCur(float target, float now, float rate, float seconds, float elapsedMs) {
    if (seconds == 0) return target;
    const float step = rate * elapsedMs * 0.001f;
    return now < target ? std::min(now + step, target) : std::max(now - step, target);
}

// The same for any value that moves at a steady rate.
inline float approach(float now, float target, float perSecond, float elapsedMs) {
    return CalNewCur(target, now, perSecond, 1, elapsedMs);
}

}  // namespace RunF
