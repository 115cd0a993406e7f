// The requests of the breeding farm: fetch its horses (C03), move a horse there from the stable (H07), make a horse
// ready to breed again with recovery horses (B15) or diamonds (U10), retire a horse (B14), and breed a foal (C04).
#pragma once

#include <cstdint>

#include "frame/table.h"

namespace BreedF {

// What the player has chosen for the next request, and which parts of the screen are open. Replies open and close them.
inline bool gRecoverMode = false;
inline constexpr int mostFused = 5;
inline Slots<std::int64_t, mostFused + 1> gRecoverFromBHO_ID;  // the recovery horses to use up, from 1

enum Choosing { nobody, theSire, theDam };
inline int gBornMode = nobody;
inline std::int64_t gBorn_Father_ID = 0, gBorn_Mother_ID = 0;  // the last pair, 0 none; either may have left the farm

enum Screen { listScreen, foalScreen };
inline int gBreedScreen = listScreen;
inline std::int64_t newborn = 0;  // the horse on the foal card

}  // namespace BreedF

namespace NetProcessF {
void addFarmRequests();
}
