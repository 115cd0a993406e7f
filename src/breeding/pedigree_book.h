// Every pedigree that the server has sent (B12), and what the player can learn from it. All are fetched anew after a
// horse has changed.
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "breeding/pedigree.h"
#include "frame/table.h"

namespace BreedInfoF {

struct Ancestor {
    std::string name;
    int Son_ID = 0;       // its sire line, 0 none
    std::string Ability;  // two characters for each factor; the first is its code
};

// The horse itself has place 1, where its name is left empty. The sire of the horse at place n has place 2n, and the
// dam has place 2n + 1.
using Pedigree = std::array<Ancestor, 32>;
enum Place : std::size_t { Name = 1, Father, Mother };

inline Table gPedigrees;
inline Column<std::int64_t> gBreedInfo_HHCNo{gPedigrees};
inline Column<Pedigree> gBreedInfo_Tree{gPedigrees};

// The horse, or the sire and the dam, whose pedigree the player opens, and their rows in the table. Row 0: the pedigree
// has not been fetched.
inline int gBreedInfo_Scene = 0;
inline std::int64_t gBreedInfo_FromHHCNo = 0, gBreedInfo_FromHHCNo2 = 0;
inline std::string gBreedInfo_FromName, gBreedInfo_FromName2;
inline int gBreedInfo_SelectArrNo = 0, gBreedInfo_SelectArrNo2 = 0;

inline bool gBreedInfo_Help = false;
inline bool gBreedInfo_InputName = false;
inline std::string gBreedInputHorseName;  // of the foal

Pedigree pedigreeOnShow();  // includes the horse's name; for a pair, the pedigree of their foal

// Marks the sire. Of the dam, her dam, and so on, marks those whose sire line suits his.
bool marksGoodMatch(const Pedigree& tree, std::size_t place);
// Marks the first great-grandparent of each blood line.
bool marksNewBlood(const Pedigree& tree, std::size_t place);

}  // namespace BreedInfoF

namespace NetProcessF {
void addPedigreeRequests();
}
