// How likely each order of finish is. To find out, the race is run many times. All odds follow from these chances.
#pragma once

#include <array>
#include <memory>

#include "running.h"

namespace practice {

class Forecast {
  public:
    // Who rides the players' horses: jockeys, the owners doing their best, which is better than a jockey's, or the
    // owners without trying to win.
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

// The latest forecasts are remembered; a new one takes some 50 ms.
std::shared_ptr<const Forecast> forecastOf(const Start& start);

}  // namespace practice
