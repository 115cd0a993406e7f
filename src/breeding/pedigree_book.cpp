/*
 * Builds the pedigree on show and decides which ancestors in it get a mark, relying on the
 * numbering of places, where the highest bit of a place gives its generation.
 */
#include "breeding/pedigree_book.h"

#include <algorithm>
#include <bit>

#include "world/breeding_lines.h"

namespace BreedInfoF {

using namespace ComHorseF;

Pedigree pedigreeOnShow() {
    const auto named = [](int row, const std::string& name) {
        Pedigree tree = gBreedInfo_Tree[row];
        tree[Name].name = name;
        return tree;
    };
    const Pedigree first = named(gBreedInfo_SelectArrNo, gBreedInfo_FromName);
    if (gBreedInfo_Scene != fromMating) return first;

    const Pedigree dam = named(gBreedInfo_SelectArrNo2, gBreedInfo_FromName2);
    Pedigree foal;
    // Each horse moves one generation back: at place 5, `generation` is 4, so the sire's ancestor
    // goes to 9 and the dam's to 13. The parents' last generation, 16 to 31, finds no room.
    for (std::size_t place = Name; place < foal.size() / 2; ++place) {
        const std::size_t generation = std::bit_floor(place);  // the number of horses in it
        foal[place + generation] = first[place];
        foal[place + 2 * generation] = dam[place];
    }
    return foal;
}

bool marksGoodMatch(const Pedigree& tree, std::size_t place) {
    if (place == Father) return true;
    const bool damLine = std::has_single_bit(place + 1);
    return damLine && PubF::inStr(gBSD_GoodMatch[tree[place].Son_ID], '~' + PubF::CStr(tree[Father].Son_ID) + '~') > 0;
}

bool marksNewBlood(const Pedigree& tree, std::size_t place) {
    constexpr std::size_t greatGrandparents = 8;
    if (std::bit_floor(place) != greatGrandparents) return false;
    const int blood = gBSD_Blood_BSD_ID[tree[place].Son_ID];
    // For place 8 the range is empty, so it is marked.
    return std::none_of(&tree[greatGrandparents], &tree[place],
                        [blood](const Ancestor& above) { return gBSD_Blood_BSD_ID[above.Son_ID] == blood; });
}

}  // namespace BreedInfoF
