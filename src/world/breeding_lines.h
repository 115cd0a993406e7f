// The 52 founding sires from which every horse descends, and the lines that they belong to.
#pragma once

#include <string>

#include "frame/compositing.h"  // getJockeyColor
#include "frame/table.h"

namespace ComHorseF {

inline constexpr int gNoofBreedSeed = 52;

inline Slots<int, gNoofBreedSeed + 1> gBSD_ID;
inline Slots<std::string, gNoofBreedSeed + 1> gBSD_Name;
inline Slots<int, gNoofBreedSeed + 1> gBSD_Blood_BSD_ID;  // the sire that heads the line
inline Slots<std::string, gNoofBreedSeed + 1>
    gBSD_GoodMatch;  // "~24~36~": sires that suit this one; their own lists may differ
inline Slots<std::string, gNoofBreedSeed + 1> gBSD_Ability;

void LoadBreedSeed();

}  // namespace ComHorseF
