// What the crowd expects of a field, which it has seen run many times. All odds follow from it.
#pragma once

#include <array>
#include <memory>

#include "running.h"

namespace practice {

class Forecast {
  public:
    Forecast(const Start& start, const Result& run);

    double chanceOf(int first, int second, int third) const { return chances[orderOf(first, second, third)]; }

  private:
    static std::size_t orderOf(int first, int second, int third) {
        return static_cast<std::size_t>((first * 13 + second) * 13 + third);
    }
    std::array<double, 13 * 13 * 13> chances{};
};

// The latest fields are remembered; another one takes some 50 ms. Once the race has been run, the crowd also knows how
// well the owners ride who took the place of their jockeys: the last money comes in when they are out on the course.
std::shared_ptr<const Forecast> forecastOf(const Start& start, const Result& run = {});

}  // namespace practice
