// A race in the engine. It has its own engine state and seed, so that several races can run side by side, also in the
// same process as a game. The same start always leads to the same finish, unless a player rides.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "player.h"
#include "race/engine/race_state.h"

namespace practice {

struct Runner {
    int number = 0;  // 1 to 12
    int stall = 0;
    std::int64_t owner = 0;  // a player or a rival
    int jockey = 1;
    int carried = 126;  // pounds
    Horse horse;        // as it came to the race

    bool operator==(const Runner&) const = default;

    template <class Notes>
    void keep(Notes& notes) {
        notes("number", number);
        notes("stall", stall);
        notes("owner", owner);
        notes("jockey", jockey);
        notes("carried", carried);
        notes("horse", horse);
    }
};

struct Start {
    int course = 1, distance = 1200, raceClass = 6, weather = 2;
    std::string seed;
    std::vector<Runner> runners;  // twelve, by number

    bool operator==(const Start&) const = default;
};

// Runners are counted from 1; entry 0 means nothing.
struct Result {
    std::array<int, 13> order{};    // [place]: runner
    std::array<int, 13> times{};    // [runner]: ms
    std::array<int, 13> margins{};  // [runner]: by how many cm the next one was behind
    std::array<int, 7> sections{};  // [1 to 6]: the leader's times
    int totalTime = 0;
    int ticks = 0;  // 0: not run
    std::string replay;

    int place(int runner) const;
    bool operator==(const Result&) const = default;

    template <class Notes>
    void keep(Notes& notes) {
        notes("order", order);
        notes("times", times);
        notes("margins", margins);
        notes("sections", sections);
        notes("total_time", totalTime);
        notes("ticks", ticks);
        notes("replay", replay);
    }
};

class Running {
  public:
    explicit Running(const Start& start);

    void tick();
    Result finish();  // runs the rest of the race
    bool over() const { return state.gRacStatus == kRaceFinished; }

    RaceState state;     // between ticks, callers may read it and add riders' actions
    Runners<int> paces;  // 1 to 10 for riders who use the easy control, else 0
    int ticks = 0;

  private:
    void inEngine(const std::function<void()>& work);
    void oneTick();

    std::string seed;
};

}  // namespace practice
