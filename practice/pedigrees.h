// The pedigree book. It holds the foals that players have bred, and their parents. All other forebears are made up from
// their names.
#pragma once

#include <string>

#include "world.h"

namespace practice {

struct Descent {
    std::int64_t number = 0;         // 0: a forebear that nobody ever owned
    std::int64_t sire = 0, dam = 0;  // their numbers, for a horse that a player has bred
    std::string father, mother;
    int line = 0;         // the number of its blood line's founder
    std::string factors;  // two characters for each of its signs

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
bool goodMatch(World& world, const Horse& sire, const Horse& dam);  // whether the game marks the pair as a good match
std::string pedigreeRecord(World& world, const Descent& horse);

}  // namespace practice
