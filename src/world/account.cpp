#include "world/account.h"

#include <algorithm>

#include "world/meeting_clock.h"

namespace PubF {
namespace {

// Balances and amounts come from the server and may be of any size. A sum that is too large for the type becomes the
// largest number, or the smallest one.
std::int64_t plus(std::int64_t balance, std::int64_t amount) {
    std::int64_t sum = 0;
    return !__builtin_add_overflow(balance, amount, &sum) ? sum : amount > 0 ? INT64_MAX : INT64_MIN;
}
std::int64_t minus(std::int64_t balance, std::int64_t amount) {
    std::int64_t rest = 0;
    return balance <= amount ? 0 : __builtin_sub_overflow(balance, amount, &rest) ? INT64_MAX : rest;
}

}  // namespace

void AddCredits(std::int64_t lCredits) {
    gCredits.coins = plus(gCredits, lCredits);
}
void ReduceCredits(std::int64_t lCredits) {
    gCredits.coins = minus(gCredits, lCredits);
}
void AddCoin(std::int64_t lCoin) {
    gCoin = plus(gCoin, lCoin);
}
void ReduceCoin(std::int64_t lCoin) {
    gCoin = minus(gCoin, lCoin);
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
    // The meeting's number comes from the server. It is kept in a range in which the sums below cannot overflow.
    const std::int64_t meetings = std::clamp<std::int64_t>(gActionCount, 0, 1'000'000'000'000) - RaceF::gRAICount;
    const std::int64_t missing = RaceF::gNoofRaceList * meetings + (gActionRacNo - RaceF::gRAIRacNo);
    return std::clamp<std::int64_t>(gMaxActionPoint - missing, 0, std::max(gMaxActionPoint, 0));
}

}  // namespace PubF
