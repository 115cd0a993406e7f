// The breeding farm: stallions, mares, and old champions. A champion is given away to make one of the others ready for
// breeding again.
#pragma once

#include <vector>

#include "horse.h"

namespace practice {

struct FarmHorse {
    enum Type { recovery, mare, stallion };

    Horse horse;  // its id is its number on the farm
    int type = recovery;
    int readiness = 0;
    int foals = 0;  // counted for mares only

    template <class Notes>
    void keep(Notes& notes) {
        notes("type", type);
        notes("readiness", readiness);
        notes("foals", foals);
        horse.keep(notes);
    }
};

struct Farm {
    static constexpr const char* name = "farm";
    std::vector<FarmHorse> horses;

    FarmHorse* find(std::int64_t id);
    void remove(std::int64_t id);

    template <class Notes>
    void keep(Notes& notes) {
        notes("horse", horses);
    }
};

}  // namespace practice
