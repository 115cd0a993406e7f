/*
 * Estimates the odds of a race from its runners' bet points, then picks the favourites and
 * forecasts each runner's chances. CalBetPay runs the whole course, and its later steps read what
 * the earlier ones left in the gRAC_ arrays. Chance comes from BetRnd, which draws from the seed
 * sent with the card, so adding, dropping or reordering a draw changes the results after it.
 */
#include "race/card/odds.h"

#include <algorithm>
#include <numeric>

#include "frame/random.h"
#include "frame/session.h"
#include "race/card/open_card.h"
#include "text/catalogue.h"
#include "world/race_calendar.h"
#include "world/runners.h"

namespace RaceF {
namespace {

using namespace RaceCardF;

// Sets the odds to 70 to 90 per cent of the fair odds, and then the lower odds of the same selection in `placePool`.
void estimate(Selection on, Pool placePool, float fair) {
    // Divides by between 2.5 and 4 for the second pool. With draws of 0.5 and fair odds of 10, the
    // first odds are 10 * 80 / 100 = 8, and the others 8 / 3.25, about 2.46 before rounding.
    const float odds = oddsOf(on) = RoundPay(on.pool, fair * (BetRnd() * 20 + 70) / 100);
    oddsOf({placePool, on.first, on.second}) = RoundPay(placePool, odds / ((BetRnd() * 15 + 25) / 10));
}

// Leaves the runner expected in each place at that place's index. Equal points keep the lower
// number first, because the sort is stable.
void predictOrder() {
    const auto first = gRAC_Prediction.begin() + 1, last = gRAC_Prediction.end();
    std::iota(first, last, 1);
    std::stable_sort(first, last, [](int one, int other) { return gRAC_BetPoint[one] > gRAC_BetPoint[other]; });
}

// Looks the table up the other way round. As slot 0 is not a place, the index found is the place
// itself. Needs predictOrder to have run.
int predictedPlace(int runner) {
    return static_cast<int>(std::ranges::find(gRAC_Prediction, runner) - gRAC_Prediction.begin());
}

int coinToss() {
    return static_cast<int>(BetRnd() * 2);
}

// Two places share a step: the first and second get 7 or 8 fingers, the eleventh and twelfth 2 or
// 3.
void getRaceFinger(int lHorseNo) {
    gRAC_NoofFinger[lHorseNo] = 7 - (predictedPlace(lHorseNo) - 1) / 2 + coinToss();
}

// The first rule that fits decides, so their order matters. A player's horse with three races or
// fewer gets group 1 or 2 whatever its distance or results.
int commentGroup(int distance, int n) {
    const int predicted = predictedPlace(n), best = gRAC_HOR_Distance[n];
    const std::string& results = gRAC_HOR_ResultList[n];
    const auto between = [&](int shortest, int longest) { return distance >= shortest && distance <= longest; };
    if (gRAC_USR_ID[n] >= 1 && gRAC_HOR_NoofRace[n] <= 3) return predicted >= 5 ? 1 : 2;
    if (predicted >= 8 && gRAC_HOR_Weight[n] <= 1149 && gRAC_HOR_WT[n] > 132) return 3;
    // A horse best at 1800 in a race of 1200 falls in group 5; the next rule is for the opposite
    // case.
    if ((between(1000, 1400) && best > 1599) || (between(1600, 2000) && best > 2199)) return 5;
    if ((between(1600, 2000) && best < 1401) || (between(2200, 2400) && best < 2001)) return 4;
    if (predicted >= 8 && results.starts_with("XXXXXXXX")) return 6;
    // True if the first five results are all 1, 2 or 3. A text made up wholly of these gives npos,
    // which also passes as at least 5, so the length has to be checked first.
    if (results.size() >= 5 && results.find_first_not_of("123") >= 5) return 7;
    if (predicted >= 10) return 13;
    // The groups overlap: places 1 to 3 give 9 or 10, places 4 to 6 give 10 or 11, and the rest 12
    // or 13.
    return (predicted <= 3 ? 9 : predicted <= 6 ? 10 : 12) + coinToss();
}

// Of several selections with the same lowest odds, the first in the list is taken.
Selection favouriteOf(Pool pool) {
    return std::ranges::min(selectionsOf(pool), {}, oddsOf);
}

}  // namespace

// Returns a reference so that estimate can write through it. Win and place use the first runner
// alone.
float& oddsOf(Selection on) {
    if (on.pool == win || on.pool == place) return (on.pool == win ? gRAC_BetWin : gRAC_BetPlace)[on.first];
    return (on.pool == quinella ? gRAC_BetQ : gRAC_BetPQ)[on.first][on.second];
}

bool isFavourite(Selection on) {
    if (on.pool == win || on.pool == place) return on.first == (on.pool == win ? gHotWinHorseNo : gHotPlaceHorseNo);
    return on.pool == quinella ? on.first == gHotQHorseNo1 && on.second == gHotQHorseNo2
                               : on.first == gHotPQHorseNo1 && on.second == gHotPQHorseNo2;
}

float BetRnd() {
    return PubF::drawFromSeed(PubF::gBetRndSeed);
}

float RoundPay(Pool pool, float odds) {
    constexpr Slots<float, 5> least{0, gBetMinWin, gBetMinPlace, gBetMinQ, gBetMinPQ};
    const float most = pool == win || pool == quinella ? 10000 : 4000;
    if (!(odds >= least[pool])) return least[pool];  // also if `odds` is NaN
    if (odds < 1.1f) return PubF::Round(odds, 2);
    if (odds <= 9.99f) return PubF::Round(odds, 1);
    if (odds <= most) return PubF::Int(odds);
    // Odds above the limit are spread over the last thousand below it: 12000 in the win pool
    // becomes 9000 to 9999.
    return PubF::Int(BetRnd() * 1000) + (most - 1000);
}

void CalBetPay() {
    std::int64_t points = 0;
    for (int n = 1; n <= gNoofRacingHorse; ++n) points += gRAC_BetPoint[n];
    for (const Selection on : selectionsOf(win)) {
        const int own = gRAC_BetPoint[on.first];
        // With 1200 points in all and 100 on this runner, the fair odds are 12. A runner without
        // points counts as having 1, which avoids a division by zero.
        estimate(on, place, static_cast<float>(points) / static_cast<float>(own == 0 ? 1 : own));
    }

    const auto product = [](Selection on) {
        return static_cast<double>(gRAC_BetPoint[on.first]) * gRAC_BetPoint[on.second];  // exact, and never overflows
    };
    double products = 0;
    for (const Selection on : selectionsOf(quinella)) products += product(on);
    // A pair with a product of 0 gives infinite odds, which RoundPay brings under the limit. If
    // all products are 0 the result is NaN, and it returns the least odds.
    for (const Selection on : selectionsOf(quinella))
        estimate(on, quinellaPlace, static_cast<float>(products) / static_cast<float>(product(on)) * 0.5f);

    CalBetHot();
    // Has to come before the loop, where both the comments and the fingers ask for the predicted
    // place.
    predictOrder();
    for (int n = 1; n <= gNoofRacingHorse; ++n) {
        if (PubF::chineseText()) {
            // Takes the distance from the calendar, because the scene fills gCur_RaceDistance only
            // when it opens, after this.
            gRAC_HOR_Comment[n] = getRaceComment(gRaceDistance[gRaceCardGroup][gRaceCardRacNo], n);
        } else {
            getRaceFinger(n);
        }
    }
}

// Reads the odds as they stand and draws no random numbers, so it can be run again without
// disturbing the seed.
void CalBetHot() {
    const Selection pair = favouriteOf(quinella), placePair = favouriteOf(quinellaPlace);
    gHotWinHorseNo = favouriteOf(win).first;
    gHotPlaceHorseNo = favouriteOf(place).first;
    gHotQHorseNo1 = pair.first;
    gHotQHorseNo2 = pair.second;
    gHotPQHorseNo1 = placePair.first;
    gHotPQHorseNo2 = placePair.second;
}

std::string getRaceComment(int lDistance, int lHorseNo) {
    // Worked out in a statement of its own because it may draw too. As an argument beside BetRnd()
    // below, the order of the two draws would be left to the compiler.
    const int group = commentGroup(lDistance, lHorseNo);
    return TxtF::getCommentStr(group, BetRnd());
}

}  // namespace RaceF
