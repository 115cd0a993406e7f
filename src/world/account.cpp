#include "world/account.h"

#include <algorithm>

#include "world/meeting_clock.h"

namespace PubF {

void AddCredits(std::int64_t lCredits) {
    gCredits += lCredits;
}
void ReduceCredits(std::int64_t lCredits) {
    gCredits = std::max<std::int64_t>(gCredits - lCredits, 0);
}
void AddCoin(std::int64_t lCoin) {
    gCoin += lCoin;
}
void ReduceCoin(std::int64_t lCoin) {
    gCoin = std::max<std::int64_t>(gCoin - lCoin, 0);
}

void forgetLists() {
    gRanchListLastNo = gBornHorseListLastNo = gRaceCardLastNo = 0;
    gRanchListConnected = gBornHorseListConnected = gUserGiftConnected = false;
}

bool CheckNewUser() {
    return gUserNoofRace + gHorse + gRanchHorse == 0;
}

std::int64_t getCurActionPoint() {
    if (gActionCount == 0 || gActionRacNo == 0) return gMaxActionPoint;
    // A meeting that is further away than the points can be is held back, so that no number from outside overflows.
    const std::int64_t meetings = std::clamp<std::int64_t>(gActionCount, 0, 1'000'000'000'000) - RaceF::gRAICount;
    const std::int64_t missing = RaceF::gNoofRaceList * meetings + (gActionRacNo - RaceF::gRAIRacNo);
    return std::clamp<std::int64_t>(gMaxActionPoint - missing, 0, std::max(gMaxActionPoint, 0));
}

}  // namespace PubF
