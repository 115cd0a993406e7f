#include "breeding/farm.h"

#include "frame/loading_box.h"
#include "world/account.h"

namespace BreedF {

void openFarm() {
    LoadingBoxF::fetchAndGo("Breed", "C03", !PubF::gBornHorseListConnected);
}

}  // namespace BreedF

int NetProcessF::ChangeBornHorseInfo(const PubF::Fields&, int lNo) {
    return lNo + 24;
}
