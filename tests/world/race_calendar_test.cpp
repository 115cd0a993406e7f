/*
 * Checks the global tables that getRaceList fills: four lists of 60 races each, with their length,
 * class, price, prize, condition, distance and name. The fixture loads the tables again for each
 * test, and the tests then read them by list and race number, both counted from 1. The rules are
 * checked across whole lists, so changing a single race can upset a total or a count far from it.
 */
#include "world/race_calendar.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

#include "frame/session.h"
#include "frame/text_helpers.h"

namespace {

using namespace RaceF;

class RaceCalendar : public ::testing::Test {
  protected:
    // The language comes before getRaceList, because the names are picked while the tables are
    // filled. A new fixture is built for each test, so the language that NamesFollowTheLanguage
    // leaves behind does not reach another test.
    RaceCalendar() {
        PubF::gLang = 2;
        getRaceList();
    }
    // Tallies how often each value occurs among races 1 to 60 of one list. A value that does not
    // occur gets no key, so comparing with a Counts also fails on an unexpected value.
    static std::map<int, int> count(RaceGrid<int>& column, int group) {
        std::map<int, int> counts;
        for (int race = 1; race <= 60; ++race) ++counts[column[group][race]];
        return counts;
    }
};

using Counts = std::map<int, int>;

TEST_F(RaceCalendar, EveryListLastsFourHoursAndHasItsMixOfRaces) {
    for (int group = 1; group <= 4; ++group) {
        int seconds = 0;
        // Sixty races in 14400 seconds make 240 seconds on average. A longer race must be made up
        // for by shorter ones in the same list.
        for (int race = 1; race <= 60; ++race) seconds += gRaceNoofSec[group][race];
        EXPECT_EQ(seconds, 4 * 3600) << group;
    }
    // Each expected tally adds up to 60, here 7 + 23 + 30. The classes of list 4 are left to the
    // next test, which ties them to odd and even race numbers.
    EXPECT_EQ(count(gRaceClass, 1), (Counts{{6, 7}, {7, 23}, {8, 30}}));
    EXPECT_EQ(count(gRaceClass, 2), (Counts{{8, 60}}));
    EXPECT_EQ(count(gRaceClass, 3), (Counts{{6, 19}, {7, 41}}));
    EXPECT_EQ(count(gRaceLand, 1), (Counts{{1, 41}, {2, 12}, {3, 7}}));
    EXPECT_EQ(count(gRaceLand, 2), (Counts{{1, 30}, {2, 20}, {3, 10}}));
    EXPECT_EQ(count(gRaceLand, 3), (Counts{{1, 20}, {2, 23}, {3, 17}}));
    EXPECT_EQ(count(gRaceLand, 4), (Counts{{1, 28}, {2, 20}, {3, 12}}));
    EXPECT_EQ(count(gRaceInt, 1), (Counts{{0, 56}, {1, 4}}));
    EXPECT_EQ(count(gRaceInt, 4), (Counts{{0, 56}, {1, 4}}));
}

TEST_F(RaceCalendar, WhatARaceCostsFollowsItsClass) {
    // Maps a class to its allowed pairs of action points and entry credits. A class other than 6,
    // 7 or 8 makes allowed.at throw, which also fails the test.
    const std::map<int, std::set<std::pair<int, int>>> allowed{
        {6, {{2, 6}, {2, 8}}},
        {7, {{3, 10}, {3, 12}}},
        {8, {{5, 30}, {5, 50}, {8, 60}, {10, 80}, {10, 100}, {10, 120}}}};
    std::map<int, std::set<std::pair<int, int>>> seen;  // list 1 has every allowed price
    for (int group = 1; group <= 4; ++group) {
        for (int race = 1; race <= 60; ++race) {
            const std::pair price(gRaceActionPoint[group][race], gRaceRegisterCredits[group][race]);
            EXPECT_TRUE(allowed.at(gRaceClass[group][race]).contains(price)) << group << " " << race;
            if (group == 1) seen[gRaceClass[group][race]].insert(price);
            // Prizes are multiples of the entry credits: an entry of 60 pays 600, 120 and 60.
            EXPECT_EQ(gRaceFirstCredits[group][race], 10 * price.second);
            EXPECT_EQ(gRaceSecondCredits[group][race], 2 * price.second);
            EXPECT_EQ(gRaceThirdCredits[group][race], price.second);

            const std::string& condition = gRaceCondition[group][race];
            // Holds in both directions: an international race has exactly the condition G1, and no
            // other race has it.
            EXPECT_EQ(gRaceInt[group][race] == 1, condition == "G1");
            // Class 8 carries 126 in every list, and list 1 adds races 21 to 24 and 54. The other
            // races hold 0, the value with which CalHorseWT works out a weight from the horse's
            // record.
            const bool setWeight =
                gRaceClass[group][race] == 8 || (group == 1 && ((race >= 21 && race <= 24) || race == 54));
            EXPECT_EQ(gRaceWT[group][race], setWeight ? 126 : 0) << group << " " << race;
            EXPECT_TRUE(group == 1 || gRaceSeries[group][race] == 0);
            if (group == 2) {
                EXPECT_EQ(price, std::pair(8, 60));
                EXPECT_EQ(condition, race == 5 || race == 24 || race == 52 ? "W1/A4/" : "W1");
            }
            if (group == 3) {
                // List 3 has just classes 6 and 7, so the price is 6 for class 6, 12 for races 54
                // and 56, and 10 for the rest.
                EXPECT_EQ(price.second, gRaceClass[3][race] == 6 ? 6 : race == 54 || race == 56 ? 12 : 10);
                EXPECT_EQ(condition, race == 27 ? "A4" : "");
            }
            if (group == 4) {
                // This picks races 54, 56, 58 and 60, the four that the tally of gRaceInt expects
                // for list 4.
                const bool international = race >= 54 && race % 2 == 0;
                EXPECT_EQ(gRaceClass[4][race], race % 2 ? 7 : 8);
                EXPECT_EQ(condition, race == 27      ? "A4"
                                     : race % 2      ? ""
                                     : international ? "G1"
                                     : race == 12    ? "W1/A4"
                                                     : "W1");
                EXPECT_TRUE(international ? price.second == (race == 60 ? 120 : 100) : price.second <= 50);
            }
        }
    }
    // Equality also demands that list 1 uses each allowed price at least once, which the check
    // inside the loop cannot show.
    EXPECT_EQ(seen, allowed);
    // Among the allowed prices only 100 and 120 reach this bound, and both belong to class 8, so
    // these four races must be of class 8.
    for (int race = 27; race <= 30; ++race) EXPECT_GE(gRaceRegisterCredits[1][race], 100);
}

TEST_F(RaceCalendar, SeriesTakeTheirRacesFromListOne) {
    std::map<int, std::vector<int>> series;
    // 0 means that the race belongs to no series. Races are visited in rising order, so the
    // expected numbers must be listed in that order too.
    for (int race = 1; race <= 60; ++race)
        if (gRaceSeries[1][race]) series[gRaceSeries[1][race]].push_back(race);
    EXPECT_EQ(series, (std::map<int, std::vector<int>>{{1, {36, 44, 53}},
                                                       {2, {40, 48, 56}},
                                                       {3, {5, 13, 19}},
                                                       {4, {7, 14}},
                                                       {5, {31, 35, 42}},
                                                       {6, {2, 8, 15}},
                                                       {7, {34, 43, 52}},
                                                       {8, {26, 38, 49}},
                                                       {9, {3, 11, 20}}}));
}

TEST_F(RaceCalendar, DistancesFitTheCourseAndNamesTheScreen) {
    std::map<int, std::set<int>> distances;
    std::set<std::string> names, countries;
    for (int group = 1; group <= 4; ++group) {
        for (int race = 1; race <= 60; ++race) {
            distances[gRaceLand[group][race]].insert(gRaceDistance[group][race]);
            names.insert(gRaceDesc[group][race]);
            countries.insert(gRaceLocation[group][race]);
            // The fixture loaded language 2, so these limits are checked on the names of that
            // language alone.
            EXPECT_LE(PubF::Len(gRaceDesc[group][race]), 29);
            EXPECT_LE(PubF::Len(gRaceRacecourse[group][race]), 16);
        }
    }
    EXPECT_EQ(distances, (std::map<int, std::set<int>>{{1, {1000, 1200, 1400, 1600, 1800, 2000, 2400}},
                                                       {2, {1000, 1200, 1650, 1800, 2200}},
                                                       {3, {1200, 1650, 1800}}}));
    // Four lists of 60 races make 240, so a name may not occur twice, not even in different lists.
    EXPECT_EQ(names.size(), 240u);
    EXPECT_EQ(countries, (std::set<std::string>{"HKG", "JPN", "SGP", "AUS", "MAC", "UAE", "GBR", "USA", "FRA", "SAF",
                                                "IRE", "ITA", "BRA", "ARG", "NZL", "TUR", "GER"}));
}

TEST_F(RaceCalendar, HasTheRightValuesForOneRaceAndNoneOutsideTheLists) {
    EXPECT_EQ(gRaceNoofSec[3][14], 200);
    EXPECT_EQ(gRaceDistance[3][14], 1600);
    EXPECT_EQ(gRaceLand[3][14], 1);
    EXPECT_EQ(gRaceLocation[3][14], "FRA");
    EXPECT_EQ(gRaceClass[3][14], 7);
    EXPECT_EQ(gRaceFirstCredits[3][14], 100);
    EXPECT_EQ(gRaceGroup[60], 4);
    EXPECT_EQ(gRaceNo[60], 60);
    // List 0 and race 0 are unused places that read as empty, and the grid also answers indexes
    // far outside its range, such as 9 and -1, with an empty value.
    EXPECT_EQ(gRaceDesc[0][14], "");
    EXPECT_EQ(gRaceDistance[3][0], 0);
    EXPECT_EQ(gRaceDistance[9][-1], 0);

    // The second argument decides the text of class 8: 1 gives INT and 0 gives GI. A class without
    // a text gives an empty string.
    EXPECT_EQ(getClassStr(8, 1), "INT");
    EXPECT_EQ(getClassStr(8, 0), "GI");
    EXPECT_EQ(getClassStr(5, 0), "");
}

TEST_F(RaceCalendar, NamesFollowTheLanguage) {
    // The list is loaded again after each change of language. The name is returned as a copy, so a
    // later load cannot alter it.
    const auto nameIn = [](int language) {
        PubF::gLang = language;
        getRaceList();
        return gRaceDesc[1][30];
    };
    EXPECT_EQ(nameIn(2), "Silk Harbour Cup");
    EXPECT_EQ(nameIn(5), "Silk Harbour Cup");
    EXPECT_EQ(nameIn(1), "彩衣港盃");
    EXPECT_EQ(nameIn(3), "彩衣港盃");
}

}  // namespace
