// A running race allocates no memory.
#include <atomic>
#include <cstdlib>
#include <new>

#include "race/engine/empty_course.h"

namespace {
// Initialized at compile time, so it is ready for allocations made before main().
std::atomic<int> gAllocations = 0;
}

// Replaces the operator for the whole program, and the standard new[] comes through here as well.
[[gnu::noinline]] void* operator new(std::size_t size) {
    ++gAllocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept {
    std::free(memory);
}
[[gnu::noinline]] void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}

TEST(Allocation, NoneInARace) {
    for (const auto& [land, distance] : std::vector<std::pair<int, int>>{{1, 2400}, {2, 1650}, {3, 1200}}) {
        SetUpComputerRace({.land = land, .distance = distance, .seed = seedText(6)});
        // Taken after the set-up, which may allocate. Only the race itself must not.
        const int before = gAllocations;
        RunRace();
        EXPECT_EQ(gAllocations, before) << land << " " << distance;
    }
}
