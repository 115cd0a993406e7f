/*
 * Checks how bet points and a fixed random seed become odds, favourites, predictions and comments,
 * and how an E03 reply from the server replaces the odds. The fixture only sets the seed and the
 * points, so a test calls CalBetPay() itself, after any change to the points. The results lie in
 * globals indexed by runner number, with slot 0 unused.
 */
#include "race/card/odds.h"

#include "frame/random.h"
#include "race/card/card_fixture.h"
#include "world/top_bar.h"

namespace {

using namespace RaceCardF;
using namespace RaceF;
using PubF::fieldList;

const std::string seed =
    "3141592653589793238462643383279502884197169399375105820974944592307816406286208998628034825342117067";

struct Odds : Card {
    Odds() {
        PubF::gBetRndSeed = seed;
        gRAC_BetPoint = {0, 120, 45, 0, 300, 80, 80, 15, 60, 210, 33, 95, 1};
    }
};

// The expected odds were calculated without the game's code.
TEST_F(Odds, AreTheSameOnEveryDevice) {
    CalBetPay();
    EXPECT_EQ(gRAC_BetWin, (Runners<float>{0, 6.6, 18, 850, 2.6, 10, 10, 62, 15, 3.7, 27, 9, 860}));
    EXPECT_EQ(gRAC_BetPlace, (Runners<float>{0, 2.4, 6.6, 218, 1.01, 3.3, 2.6, 16, 5, 1.2, 8.5, 3.1, 273}));
    EXPECT_EQ(std::tuple(gRAC_BetQ[1][2], gRAC_BetQ[1][3], gRAC_BetQ[11][12]), std::tuple(32, 9327, 2032));
    EXPECT_EQ(std::tuple(gRAC_BetPQ[1][2], gRAC_BetPQ[1][3], gRAC_BetPQ[11][12]), std::tuple(10, 3195, 545));
    EXPECT_TRUE(isFavourite({win, 4}) && isFavourite({quinella, 4, 9}) && isFavourite({quinellaPlace, 4, 9}));
    EXPECT_EQ(gRAC_Prediction, (Runners<int>{0, 4, 9, 1, 11, 5, 6, 8, 2, 10, 7, 12, 3}));
    EXPECT_EQ(gRAC_NoofFinger, (Runners<int>{0, 6, 5, 2, 7, 6, 5, 4, 5, 7, 3, 7, 3}));
}

// Zero points must still give odds, the floor of each pool. With all runners equal, the lowest
// numbers are the favourites.
TEST_F(Odds, WithoutBetPointsAreTheLowest) {
    gRAC_BetPoint = {};
    CalBetPay();
    for (const Pool pool : {win, place, quinella, quinellaPlace})
        for (const Selection on : selectionsOf(pool)) ASSERT_EQ(oddsOf(on), pool == place ? 1.01f : 1.1f);
    EXPECT_TRUE(isFavourite({win, 1}) && isFavourite({quinella, 1, 2}));
    EXPECT_EQ(RoundPay(win, 9.995f), 9);
    EXPECT_EQ(RoundPay(place, 1.05f), 1.05f);
}

TEST_F(Odds, TheCommentIsTheFirstThatFits) {
    PubF::gLang = 1;
    CalBetPay();
    // Sets the seed anew so that each comment begins with the first draw. A draw takes three
    // digits and the next starts one digit later: 314 gives 0.314, then 141 gives 0.141.
    const auto saysOfGroup = [](int runner, int distance, int group, int draws = 1) {
        PubF::gBetRndSeed = seed;
        const float draw = draws == 1 ? 0.314f : 0.141f;
        return getRaceComment(distance, runner) == TxtF::getCommentStr(group, draw);
    };
    // From here on the conditions pile up, each beating the ones before, so the order of these
    // lines matters.
    std::ranges::fill(gRAC_HOR_Distance, 1600);
    EXPECT_TRUE(saysOfGroup(4, 1600, 9, 2));
    EXPECT_TRUE(saysOfGroup(2, 1600, 12, 2));
    EXPECT_TRUE(saysOfGroup(3, 1600, 13));
    gRAC_HOR_ResultList[4] = "123119";
    gRAC_HOR_ResultList[2] = "XXXXXXXX1";
    EXPECT_TRUE(saysOfGroup(4, 1600, 7));
    EXPECT_TRUE(saysOfGroup(2, 1600, 6));
    EXPECT_TRUE(saysOfGroup(2, 1400, 5));
    EXPECT_TRUE(saysOfGroup(2, 2200, 4));
    gRAC_HOR_WT[2] = 133;
    EXPECT_TRUE(saysOfGroup(2, 2200, 3));
    gRAC_USR_ID[2] = gRAC_USR_ID[4] = 9;
    EXPECT_TRUE(saysOfGroup(2, 2200, 1));
    EXPECT_TRUE(saysOfGroup(4, 2200, 2));
}

TEST_F(Odds, FromTheServerReplaceOnlyThePoolsThatChanged) {
    CalBetPay();
    std::string pairs;
    // Twelve runners make 66 pairs, with odds from 70 down to 5. Pair 2-3 follows the eleven pairs
    // of runner 1, so it gets 70 - 11 = 59, and the last pair, 11-12, is the favourite.
    for (int pair = 0; pair < 66; ++pair) pairs += fieldList(70 - pair);
    PubF::gRaceRemindSec = 50;
    gGetBetPayInfo = true;
    // Win and quinella are marked Y and carry their update counts, 8 and 3. Runner 1's 0.5 is not
    // taken over, so 6.6 stays.
    receive("E03", fieldList("", "Y", 8, 0.5f, 2, 2, 9, 9, 9, 9, 9, 9, 9, 9, 9, "N", "Y", 3) + pairs + fieldList(""));
    EXPECT_EQ(std::tuple(gRAC_BetWin[1], gRAC_BetWin[2], gRAC_BetPlace[2]), std::tuple(6.6f, 2, 6.6f));
    EXPECT_EQ(gRAC_BetQ[2][3], 59);
    EXPECT_EQ(gBetUpdateCount, (Slots<std::int64_t, 5>{0, 8, 0, 3, 0}));
    EXPECT_TRUE(isFavourite({win, 2}) && isFavourite({quinella, 11, 12}));
    EXPECT_EQ(gRaceCardInfo, betView);
    // The next refresh is due eight seconds on: 50 - 8.
    EXPECT_EQ(gRefreshBetPayInfoRemindTime, 42);
    EXPECT_FALSE(gGetBetPayInfo);

    gRaceCardInfo = runnerView;
    receive("E03", fieldList("", "N", "N", "N", "N"));
    EXPECT_EQ(gRaceCardInfo, runnerView) << "only the first reply opens the bets";
}

}  // namespace
