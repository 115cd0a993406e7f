// Fetching the farm (C03), a horse of the stable goes there (H07), readiness for recovery horses (B15) or diamonds
// (U10), a horse leaves (B14), a foal is born (C04).
#pragma once

#include <cstdint>

#include "frame/table.h"

namespace BreedF {

// What the requests take from the screen, and what their replies open and close.
inline bool gRecoverMode = false;
inline constexpr int mostFused = 5;
inline Slots<std::int64_t, mostFused + 1> gRecoverFromBHO_ID;  // the recovery horses to use up, from 1

enum Choosing { nobody, theSire, theDam };
inline int gBornMode = nobody;
inline std::int64_t gBorn_Father_ID = 0, gBorn_Mother_ID = 0;  // chosen last, 0 none; they may have left since

enum Screen { listScreen, foalScreen };
inline int gBreedScreen = listScreen;
inline std::int64_t newborn = 0;  // the horse on the foal card

}  // namespace BreedF

namespace NetProcessF {
void addFarmRequests();
}
