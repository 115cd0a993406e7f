/*
 * Checks the built-in lists of jockeys and breeding lines and the table of jockey colours. Each
 * test loads its list into global tables and then walks the ids from 1, with the places just
 * outside the list expected to be empty.
 */
#include <gtest/gtest.h>

#include <map>
#include <set>

#include "frame/session.h"
#include "frame/text_helpers.h"
#include "world/breeding_lines.h"
#include "world/jockeys.h"

namespace {

TEST(Jockeys, AreListedInThePlayersLanguage) {
    using namespace JockeyF;
    PubF::gLang = 5;
    getJockeyList();
    EXPECT_EQ(gJOCName[7], "T Brannoch");
    EXPECT_EQ(gJOCPer[7], 30);
    EXPECT_EQ(gJOCName[0], "");
    EXPECT_EQ(gJOCPer[146], 0);
    std::set<std::string> names;
    std::map<int, int> shares;
    for (int id = 1; id <= gNoofJockey; ++id) {
        names.insert(gJOCName[id]);
        ++shares[gJOCPer[id]];
    }
    // The shares below add up to 145 jockeys, so 145 different names mean that no name occurs
    // twice.
    EXPECT_EQ(names.size(), 145u);
    EXPECT_EQ(shares, (std::map<int, int>{{5, 21}, {15, 53}, {20, 29}, {30, 28}, {0, 14}}));

    PubF::gLang = 1;
    getJockeyList();
    EXPECT_EQ(gJOCName[8], "高原");
    for (int id = 1; id <= gNoofJockey; ++id) EXPECT_GE(PubF::Len(gJOCName[id]), 2) << id;  // for players' random names
}

TEST(BreedingLines, EveryLineHasItsHeadAndNoSireMatchesHimself) {
    using namespace ComHorseF;
    LoadBreedSeed();
    // The second load must replace the first and not add to it, or the ids and the count of names
    // would no longer fit.
    LoadBreedSeed();
    std::set<std::string> names;
    for (int id = 1; id <= gNoofBreedSeed; ++id) {
        names.insert(gBSD_Name[id]);
        EXPECT_EQ(gBSD_ID[id], id);
        const int head = gBSD_Blood_BSD_ID[id];
        // The head of a line names itself as head, so one lookup from any sire reaches it.
        EXPECT_EQ(gBSD_Blood_BSD_ID[head], head);
        const std::string& matches = gBSD_GoodMatch[id];
        // The tildes around the number keep sire 1 from being found inside ~11~.
        EXPECT_EQ(PubF::inStr(matches, "~" + PubF::CStr(id) + "~"), -1);
        ASSERT_EQ(matches.front(), '~');
        // The leading tilde is cut off so that splitting does not yield an empty first partner.
        const auto partners = PubF::getData2(matches.substr(1), "~");
        EXPECT_TRUE(!partners.empty() && partners.size() <= 13) << id;
        for (const std::string& partner : partners) EXPECT_NE(gBSD_ID[PubF::ValInt(partner)], 0);
    }
    EXPECT_EQ(names.size(), 52u);
    EXPECT_EQ(gBSD_ID[0], 0);
}

TEST(BreedingLines, UnknownColourCodesAreBlack) {
    using ComHorseF::getJockeyColor;
    const platform::Color black{0, 0, 0, 1};
    for (const int code : {-3, 0, 1, 27, 1000}) EXPECT_EQ(getJockeyColor(code), black) << code;
    EXPECT_EQ(getJockeyColor(15), (platform::Color{0, 0, 1, 1}));
    EXPECT_EQ(getJockeyColor(26), getJockeyColor(15));
    // A part of the colour is a byte divided by 255: 185 / 255 gives 0.72549.
    EXPECT_EQ(getJockeyColor(20), (platform::Color{0.72549f, 0.72549f, 0.72549f, 1}));
}

}  // namespace
