// What horses do, by the names under which the game asks for it.
#pragma once

#include <string>

#include "horse/carriage.h"

namespace art::horse {

struct Act {
    std::string name;
    float seconds;
    bool loops;
    std::function<Carriage(float)> at;  // moments from 0 to 1
};

// At the race: gallops of one length, so that horse and rider keep the stride when they change; and waiting in the
// gate.
std::vector<Act> racingActs();
const Act& racingAct(const std::string& name);
platform::Animator racingAnimator();

// In the stable, the paddock and the parade.
std::vector<Act> stableActs();
platform::Animator stableAnimator();

platform::Clip recorded(const Act& act);

}  // namespace art::horse
