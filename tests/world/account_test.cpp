/*
 * Checks that credits and coins keep within their limits, and that action points come back one by
 * one as the races pass.
 */
#include "world/account.h"

#include <gtest/gtest.h>

#include "world/meeting_clock.h"

using namespace PubF;

TEST(Account, ReducingABalanceStopsAtZero) {
    gCredits = 30;
    ReduceCredits(-20);
    EXPECT_EQ(gCredits, 50);
    ReduceCredits(70);
    EXPECT_EQ(gCredits, 0);
    AddCoin(-5);
    EXPECT_EQ(gCoin, -5);
}

TEST(Account, TheLargestBalanceDoesNotTurnIntoADebt) {
    gCredits = gCoin = INT64_MAX;
    AddCredits(1);
    ReduceCoin(-1);
    EXPECT_EQ(gCredits, INT64_MAX);
    EXPECT_EQ(gCoin, INT64_MAX);
    // AddCoin may go below zero and so stops at INT64_MIN, while ReduceCredits ends at 0.
    gCredits = gCoin = INT64_MIN;
    ReduceCredits(1);
    AddCoin(-1);
    EXPECT_EQ(gCredits, 0);
    EXPECT_EQ(gCoin, INT64_MIN);
}

TEST(Account, ActionPointsComeBackWithTheRaces) {
    EXPECT_EQ(getCurActionPoint(), 0);
    gMaxActionPoint = 60;
    gActionCount = 1000;
    EXPECT_EQ(getCurActionPoint(), 60);
    gActionRacNo = 10;
    struct Case {
        std::int64_t meeting;
        int race;
        int points;
    };
    // A meeting has 60 races. From race 58 of meeting 999 to race 10 of meeting 1000 there are 12
    // races, which leaves 60 - 12 = 48 points.
    for (const auto& [meeting, race, points] :
         {Case{1000, 4, 54}, {999, 58, 48}, {1000, 15, 60}, {1000, 10, 60}, {990, 1, 0}}) {
        RaceF::gRAICount = meeting;
        RaceF::gRAIRacNo = race;
        EXPECT_EQ(getCurActionPoint(), points) << meeting << ' ' << race;
    }
    gActionCount = INT64_MAX;
    EXPECT_EQ(getCurActionPoint(), 0);
}
