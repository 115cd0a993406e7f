// What horses do, by the names under which the game asks for it.
#pragma once

#include <cmath>
#include <numbers>
#include <string>

#include "horse/carriage.h"

namespace art::horse {

// Up and down around 0, `times` in an act.
inline float wave(float t, float times, float shift = 0) {
    return std::sin(2 * std::numbers::pi_v<float> * (t * times + shift));
}

struct Act {
    std::string name;
    float seconds;
    bool loops;
    std::function<Carriage(float)> at;  // moments from 0 to 1
};

// What horses do at the race: they gallop and wait in the gate. All gallops last equally long, so that horse and rider
// stay in step when they change from one to another.
const std::vector<Act>& racingActs();
const Act& racingAct(const std::string& name);
platform::Animator racingAnimator();

// In the stable, the paddock and the parade.
std::vector<Act> stableActs();
platform::Animator stableAnimator();

}  // namespace art::horse
