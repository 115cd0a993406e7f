#include "robot/jockey.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <optional>
#include <utility>

#include "level_ride.h"
#include "platform/input.h"
#include "robot/eyes.h"
#include "robot/hands.h"
#include "robot/trouble.h"

namespace robot {
namespace {

using platform::input::Arrow;

void strike(Arrow key) {
    platform::input::setArrow(key, true);
    platform::input::setArrow(key, false);
}

// How far the arrow above the scale is ahead of the one below it.
std::optional<float> gateGap() {
    const auto above = find({Shown::picture, "GS_ReadyStart_upMark"});
    const auto below = find({Shown::picture, "GS_ReadyStart_downMark"});
    if (!above || !below) return {};
    return middleOf(*above).x - middleOf(*below).x;
}

void stopGate() {
    std::optional<float> last, gap;
    const auto theyMeet = [&] {
        last = std::exchange(gap, gateGap());
        return last && gap && std::abs(*gap) < std::max(12.0f, std::abs(*gap - *last) / 2 + 1);
    };
    if (!runUntil(theyMeet, 9000)) throw Trouble("the gate cannot be stopped");
    strike(Arrow::up);
}

}  // namespace

void ride() {
    const std::map<char, Arrow> keys{{'1', Arrow::up},    {'4', Arrow::down},  {'2', Arrow::left},
                                     {'3', Arrow::right}, {'5', Arrow::right}, {'6', Arrow::left}};
    const auto jockey = practice::carefulJockey();
    stopGate();
    for (std::int64_t time = 0; RunV.gRacMode == kRaceItself; frame()) {
        if (std::exchange(time, RunV.gRacTotalTime) == RunV.gRacTotalTime) continue;
        if (const char digit = jockey()) strike(keys.at(digit));
    }
}

}  // namespace robot
