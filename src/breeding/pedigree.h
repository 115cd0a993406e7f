// A pop-up with the pedigree of one horse, or of the foal that two horses would have. Opening it first fetches what the
// game does not have yet.
#pragma once

#include <cstdint>
#include <string>

namespace BreedInfoF {

inline bool gShowBreedInfo = false;
inline bool gCloseBreedInfo = false;

enum From { fromRanch = 1, fromStable, fromFarm, fromMating };  // fromMating: first the sire, then the dam

void Start_BreedInfo(int lScene, std::int64_t lHHCNo, const std::string& lName, std::int64_t lHHCNo2,
                     const std::string& lName2);
void Draw_BreedInfo(float lTimeElapsed);

}  // namespace BreedInfoF
