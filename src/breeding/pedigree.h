// The pedigree of one horse, or of the foal that two would have: a pop-up. Opening it fetches what is not held.
#pragma once

#include <cstdint>
#include <string>

namespace BreedInfoF {

inline bool gShowBreedInfo = false;
inline bool gCloseBreedInfo = false;

enum From { fromRanch = 1, fromStable, fromFarm, fromMating };  // the last with the sire, then the dam

void Start_BreedInfo(int lScene, std::int64_t lHHCNo, const std::string& lName, std::int64_t lHHCNo2,
                     const std::string& lName2);
void Draw_BreedInfo(float lTimeElapsed);

}  // namespace BreedInfoF
