// Why the robot cannot go on.
#pragma once

#include <stdexcept>

namespace robot {

struct Trouble : std::runtime_error {
    using runtime_error::runtime_error;
};

}  // namespace robot
