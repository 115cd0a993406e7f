// What the crowd expects of a field, which it has seen run many times. All odds follow from it.
#pragma once

#include <array>
#include <memory>

#include "running.h"

namespace practice {

class Forecast {
  public:
    // Players may ride themselves, and then do their best, which is better than a jockey's, or the opposite.
    enum Riders { jockeys, eagerOwners, idleOwners };

    explicit Forecast(const Start& start);

    double chanceOf(int first, int second, int third, Riders riders = jockeys) const {
        return chances[riders][orderOf(first, second, third)];
    }

  private:
    static std::size_t orderOf(int first, int second, int third) {
        return static_cast<std::size_t>((first * 13 + second) * 13 + third);
    }
    std::array<std::array<double, 13 * 13 * 13>, 3> chances{};
};

// The latest fields are remembered; another one takes some 50 ms.
std::shared_ptr<const Forecast> forecastOf(const Start& start);

}  // namespace practice
