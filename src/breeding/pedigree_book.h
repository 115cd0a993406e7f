// Every pedigree that the server has sent (B12), kept until a horse has changed, and what is read from one.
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
    std::string Ability;  // two characters a factor, of which the first is its code
};

// The horse has place 1, and no name there. The sire of place n has place 2n, its dam the next.
using Pedigree = std::array<Ancestor, 32>;
enum Place : std::size_t { Name = 1, Father, Mother };

inline Table gPedigrees;
inline Column<std::int64_t> gBreedInfo_HHCNo{gPedigrees};
inline Column<Pedigree> gBreedInfo_Tree{gPedigrees};

// Whose pedigree is asked for: a horse, or a sire and a dam. Row 0 is one that the book lacks.
inline int gBreedInfo_Scene = 0;
inline std::int64_t gBreedInfo_FromHHCNo = 0, gBreedInfo_FromHHCNo2 = 0;
inline std::string gBreedInfo_FromName, gBreedInfo_FromName2;
inline int gBreedInfo_SelectArrNo = 0, gBreedInfo_SelectArrNo2 = 0;

inline bool gBreedInfo_Help = false;
inline bool gBreedInfo_InputName = false;
inline std::string gBreedInputHorseName;  // of the foal

Pedigree pedigreeOnShow();  // with the horse's name; for a pair, that of their foal

// The sire, and the mares of the dam's line that suit him.
bool marksGoodMatch(const Pedigree& tree, std::size_t place);
// The first great-grandparent of each blood line.
bool marksNewBlood(const Pedigree& tree, std::size_t place);

}  // namespace BreedInfoF

namespace NetProcessF {
void addPedigreeRequests();
}
