#pragma once

#include <cstdint>

namespace art {

// Leaves, people, hoofbeats: scattered, but the same on every run.
class Scatter {
  public:
    explicit Scatter(std::uint32_t seed) : state(seed) {}
    double operator()(double from, double to) {
        state = state * 1664525u + 1013904223u;
        return from + (to - from) * double(state >> 8) / double(1u << 24);
    }

  private:
    std::uint32_t state;
};

}  // namespace art
