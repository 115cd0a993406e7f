/*
 * Checks which characters and lengths are accepted in names, passwords and ids, and how colours
 * are turned into text and back. The functions need no screen, but the name checks depend on the
 * global PubF::gLang, so it is set before each case.
 */
#include "frame/name_rules.h"

#include <gtest/gtest.h>

#include "frame/session.h"

using namespace PubF;

TEST(NameRules, EachKindOfTextAllowsItsOwnCharacters) {
    EXPECT_TRUE(CheckisEnglish("A b~1"));
    for (const char* text : {"a\tb", "a\rb", "a\"b", "a\\b", "é", "\x7f"}) EXPECT_FALSE(CheckisEnglish(text)) << text;
    EXPECT_TRUE(CheckPassword("abcd1234"));
    // The first two have seven and eleven characters. The others have eight, so it is the space
    // and the accent that are refused.
    for (const char* text : {"abc1234", "abcdefghijk", "abcd 123", "éabcdefg"})
        EXPECT_FALSE(CheckPassword(text)) << text;
    EXPECT_TRUE(CheckMemberID(""));
    EXPECT_FALSE(CheckMemberID("12a"));
    EXPECT_FALSE(CheckInvalidChar("a\"b"));
}

TEST(NameRules, NamesHaveLengthLimitsInEachLanguage) {
    struct Case {
        int lang;
        const char* name;
        int player;
        int horse;
    };
    // Language and kind of name decide together: 沙田 is refused for both in language 1, but
    // language 2 allows it to a player. An empty name passes.
    const Case cases[] = {{2, "Tom", 1, 1},
                          {2, "Tommy", 0, 0},
                          {2, "aaaaaaaaaaaaaaaaaaaaa", 1, 1},
                          {2, "沙田", 1, 0},
                          {1, "沙", 1, 1},
                          {1, "沙田", 0, 0},
                          {5, "沙田馬場東", 0, 1},
                          {3, "沙田馬場東西", 1, 1},
                          {1, "Tommy", 0, 0},
                          {1, "a\"b", 0, 0},
                          {1, "", 1, 1},
                          {1, "4 E6B299E794B0\x1d", 0, 0}};
    for (const auto& [lang, name, player, horse] : cases) {
        gLang = lang;
        EXPECT_EQ(UserNameCheckValid(name), player) << lang << name;
        EXPECT_EQ(HorseNameCheckValid(name), horse) << lang << name;
    }
}

TEST(NameRules, ColoursAreReadAndWritten) {
    // Parts outside 0 to 1 are clamped, so 2 becomes 1 and -1 becomes 0.
    EXPECT_EQ(StrToColor("2,-1,0.25,1,"), (platform::Color{1, 0, 0.25f, 1}));
    // A part counts once a comma ends it, so the last 1 is lost and alpha stays 0. ColorToStr
    // writes the closing comma for this reason.
    EXPECT_EQ(StrToColor("1,0.5,0,1"), (platform::Color{1, 0.5f, 0, 0}));
    EXPECT_EQ(ColorToStr({1, 0.5f, 0, 1}), "1,0.5,0,1,");
}
