/*
 * Reads the built-in tables of levels and runners and checks their values against the ranges that
 * the races expect. The list of levels names a field by its number, and loading that number fills
 * the arrays of twelve runners that the checks then read. Totals and sets gathered on the way pin
 * down what no single row can show, such as duplicates or a row lost in an edit.
 */
#include <gmock/gmock.h>

#include <map>
#include <regex>
#include <set>

#include "frame/session.h"
#include "world/runners.h"
#include "zuva/levels/fields.h"
#include "zuva/levels/levels.h"
#include "zuva/levels/running_styles.h"

namespace {

using namespace RaceF;
using namespace ZuvaRaceF;
using testing::AnyOf;
using testing::AnyOfArray;

auto Within(int least, int most) {
    return testing::AllOf(testing::Ge(least), testing::Le(most));
}

TEST(LevelTable, HasAHundredDifferentLevelsWithValidValues) {
    PubF::gLang = 2;
    getZuva_RaceList();
    // The lengths offered on each kind of land. An unknown land makes at() throw, which fails the
    // test too.
    const std::map<int, std::vector<int>> distances{{1, {1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400}},
                                                    {2, {1000, 1200, 1650, 1800, 2200, 2400}},
                                                    {3, {1200, 1650, 1800, 2000}}};
    // regex_match must cover the whole text, so a video id has exactly 11 characters and a stamp
    // is either empty or complete. The names are plain ASCII only because language 2 was chosen
    // above.
    const std::regex name("[ -~]{3,30}"), video("[-\\w]{11}"), stamp(R"((\d{4}/\d\d/\d\d \d\d:\d\d)?)");
    std::set<std::string> names, regions;
    std::set<int> fields;
    std::string hints;
    int withoutMissions = 0, withoutStamp = 0;
    for (int level = 1; level <= 100; ++level) {
        SCOPED_TRACE(level);
        EXPECT_THAT(gZRA_Year[level], Within(1991, 2016));
        EXPECT_THAT(gZRA_Distance[level], AnyOfArray(distances.at(gZRA_Land[level])));
        EXPECT_THAT(gZRA_Class[level], Within(6, 8));
        EXPECT_THAT(gZRA_Weather[level], Within(1, 5));
        EXPECT_THAT(gZRA_EasyMode[level], AnyOf(0, 5, 10, 15, 20));
        EXPECT_EQ(gZRA_EasyModeResultNo[level], gZRA_EasyMode[level] ? 12 : 0);
        EXPECT_TRUE(std::regex_match(gZRA_Desc[level], name));
        EXPECT_TRUE(std::regex_match(gZRA_Youtube[level], video));
        EXPECT_TRUE(std::regex_match(gZRA_UpdateDateTime[level], stamp));
        names.insert(gZRA_Desc[level]);
        regions.insert(gZRA_Region[level]);
        fields.insert(gZRA_ZRD_No[level]);
        // One digit for each level, so the place in the text is the number of the level: the 1
        // among the threes below belongs to level 17.
        hints += PubF::CStr(gZRA_RaceHint[level]);
        withoutMissions += gZRA_Condition[level].empty();
        withoutStamp += gZRA_UpdateDateTime[level].empty();
    }
    EXPECT_EQ(names.size(), 100u);
    EXPECT_EQ(fields.size(), 100u);
    EXPECT_THAT(regions, testing::ElementsAre("AUS", "FRA", "GBR", "HKG", "JPN", "MAC", "SGP", "UAE", "USA"));
    EXPECT_EQ(hints, "4443333333333333133111111111" + std::string(72, '0'));
    EXPECT_EQ(withoutMissions, 11);
    EXPECT_EQ(withoutStamp, 70);
}

TEST(LevelTable, IsReadInThePlayersLanguageWithoutEarlierCorrections) {
    // The correction is planted at level 100, far above this total, and must vanish all the same:
    // the list is read again in full.
    gZuva_TotalLevel = 3;
    const auto read = [](int language) {
        PubF::gLang = language;
        gZRA_Condition[100] = "corrected";
        getZuva_RaceList();
        getZuva_RaceDetail(1);
        EXPECT_NE(gZRA_Condition[100], "corrected");
        return gZRA_Desc[1] + "/" + gZRA_Racecourse[4] + "/" + gRAC_HOR_Name[2];
    };
    EXPECT_EQ(read(2), "Apprentice Cup/Happy Valley/Russet Ferry");
    // A language without texts of its own falls back to those of language 2.
    EXPECT_EQ(read(5), read(2));
    EXPECT_EQ(read(1), "見習騎師盃/跑馬地/褐紅渡輪");
    EXPECT_EQ(read(3), "见习骑师盃/跑马地/褐红渡轮");
}

void expectRacingValues(int h) {
    const auto& style = ZuvaRaceCardF::kRunningStyles[ZuvaRaceCardF::styleDigit(gRAC_HOR_RunningMethod[h])];
    EXPECT_EQ(gRAC_HOR_RunningMethod[h], style.text);
    EXPECT_GE(PubF::InArray(style.places, gZRD_RunningMethodPos[h]), 0);
    // The power is what stands above 300000: "303590" means 3590. It may lie at most 30 below the
    // best of its running style.
    EXPECT_THAT(PubF::ValInt(gRAC_HOR_TopSpeed[h]) - 300000, Within(style.topPower - 30, style.topPower));
    EXPECT_THAT(gZRD_GoodRM[h], AnyOf("1", "2", "3", "4", "12", "23", "34", "123", "234"));
    EXPECT_THAT(gRAC_HOR_ComStarting[h], Within(19, 30));
    EXPECT_THAT(gRAC_HOR_Starting[h], Within(69, 100));
    EXPECT_THAT(gRAC_HOR_Control[h], Within(82, 100));
    EXPECT_THAT(gRAC_HOR_TurnRound[h], Within(71, 100));
    EXPECT_THAT(gRAC_HOR_MinSpeed[h], Within(676, 716));
    EXPECT_THAT(gRAC_HOR_MaxSpeed[h], Within(926, 966));
    // Retries build on these defaults, so they must match the table as long as nothing has changed
    // the horse.
    EXPECT_EQ(gRAC_HOR_Default_MaxSpeed[h], gRAC_HOR_MaxSpeed[h]);
    EXPECT_EQ(gZRD_Default_RunningMethodPos[h], gZRD_RunningMethodPos[h]);
}

TEST(Fields, HaveTwelveDifferentRunnersWithValidValues) {
    PubF::gLang = 2;
    getZuva_RaceList();
    std::set<std::string> horses;
    int filled = 0, raced = 0, unweighed = 0;
    // The numbers run past both ends and over gaps on purpose. A number without a field must empty
    // the arrays, or the runners of the field before would still stand there.
    for (int number = -1; number <= 501; ++number) {
        SCOPED_TRACE(number);
        getZuva_RaceDetail(number);
        if (gRAC_No[1] == 0) {
            EXPECT_EQ(gRAC_HOR_Name[12] + gZRD_JockeyName[12] + gZRD_GoodRM[12], "");
            continue;
        }
        // Only a field that a level uses has racing values; in the others the speeds must be 0.
        const bool run = std::ranges::count(gZRA_ZRD_No, number) == 1;
        ++filled;
        raced += run;
        unweighed += run && gRAC_HOR_Weight[1] == 0;
        std::set<std::string> jockeys, styles;
        for (int h = 1; h <= 12; ++h) {
            horses.insert(gRAC_HOR_Name[h]);
            jockeys.insert(gZRD_JockeyName[h]);
            styles.insert(gRAC_HOR_RunningMethod[h]);
            EXPECT_EQ(std::ranges::count(gRAC_DrawNo, h), 1);
            // Places after the sixth may be shared, but each of the first six needs exactly one
            // runner.
            EXPECT_TRUE(h > 6 || std::ranges::count(gZRD_ResultNo, h) == 1) << "the championship draws these places";
            EXPECT_THAT(gRAC_HOR_WT[h], Within(106, 133));
            EXPECT_THAT(gRAC_HOR_Weight[h], AnyOf(0, Within(815, 1365)));
            if (run)
                expectRacingValues(h);
            else
                EXPECT_EQ(gRAC_HOR_MaxSpeed[h] + gRAC_HOR_Green[h], 0);
        }
        EXPECT_EQ(jockeys.size(), 12u);
        EXPECT_EQ(styles.size(), run ? 4u : 1u);
    }
    EXPECT_EQ(filled, 210);
    EXPECT_EQ(raced, 100);
    EXPECT_EQ(unweighed, 49);
    // 210 fields of 12 runners make 2520, so no horse's name is used twice anywhere.
    EXPECT_EQ(horses.size(), 2520u);
}

}  // namespace
