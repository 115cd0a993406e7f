// The pedigree book. Only matings are written down: all other forebears follow from their names.
#pragma once

#include <string>

#include "world.h"

namespace practice {

struct Descent {
    std::int64_t number = 0;         // 0: of a forebear that nobody ever owned
    std::int64_t sire = 0, dam = 0;  // their numbers, for a horse that a player has bred
    std::string father, mother;
    int line = 0;         // of one of the founding sires
    std::string factors;  // two characters each

    template <class Notes>
    void keep(Notes& notes) {
        notes("number", number);
        notes("sire", sire);
        notes("dam", dam);
        notes("father", father);
        notes("mother", mother);
        notes("line", line);
        notes("factors", factors);
    }
};

Descent descentOf(World& world, const Horse& horse);
void writeDownFoal(World& world, const Horse& foal, const Horse& sire, const Horse& dam);
bool goodMatch(World& world, const Horse& sire, const Horse& dam);  // as the game marks it
std::string pedigreeRecord(World& world, const Descent& horse);

}  // namespace practice
