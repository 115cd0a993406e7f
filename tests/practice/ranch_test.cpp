// Recruiting horses from the practice servers: what the draws bring, and what is refused.
#include "families/ranch.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "families/post.h"
#include "frame/constants.h"
#include "frame/session.h"
#include "frame/utf8_hex.h"
#include "practice/examples.h"
#include "world/horse_naming.h"

namespace practice {
namespace {

// Draws horses and claims gifts for one player through the same requests the game sends, then
// reads both the answers and the player's ranch. Drawn horses go straight into the ranch; gifts
// wait among the arrivals until there is room. World and player last for one test, and time passes
// only where a test sets the clock, as for the contest that ends within a week.
struct Recruiting : testing::Test {
    World world{{}, exampleTime};
    Player& player = settledPlayer(world, "Robin");

    PubF::Fields draw(int count, int advert = 0) {
        return ask(*rowOf("B02B"), {world, player, {{"count", PubF::CStr(count)}, {"advert", PubF::CStr(advert)}}});
    }
    std::vector<RanchHorse>& horses() { return player.kept<Ranch>().horses; }
    std::string newestGift(Player& one) { return ask(*rowOf("G01"), {world, one})[8]; }
};

TEST_F(Recruiting, TenHorsesIncludeAFiveStarOneAndSixStarsAreRare) {
    // Enough for exactly 100 draws of ten at 30 diamonds each, so the single draw after them is
    // refused.
    player.diamonds = 3000;
    int sixes = 0;
    for (int round = 0; round < 100; ++round) {
        ASSERT_EQ(draw(10)[0], "");
        EXPECT_GE(std::ranges::max(horses(), {}, &RanchHorse::grade).grade, 5);
        sixes += int(std::ranges::count(horses(), 6, &RanchHorse::grade));
        for (const RanchHorse& one : horses()) EXPECT_EQ(std::ranges::count(horses(), one.name, &RanchHorse::name), 1);
        // Makes room for the next ten, and keeps the counts above to one draw.
        horses().clear();
    }
    // Wide limits for a matter of chance: 6 to 44 six-star horses among 1000.
    EXPECT_GT(sixes, 5);
    EXPECT_LT(sixes, 45);
    EXPECT_EQ(draw(1)[1], "1");  // the diamonds are gone

    world.setClock(world.now() + std::chrono::days(7));  // the winner of the contest gets half of them back
    EXPECT_EQ(draw(1, 1)[1], "0");
    EXPECT_EQ(newestGift(player), "1500");
    // Counted after the gift has been looked at, and still there once: half of the 3000 diamonds
    // spent, for rank 1.
    EXPECT_EQ(std::ranges::count(ask(*rowOf("M01A"), {world, player}), notice("BuyHorseRecord_Title", 1, 1500)), 1);
    EXPECT_EQ(player.kept<Ranch>().arrivals.size(), 1u);
    EXPECT_EQ(draw(1, 1)[1], "3");  // too early for the next free one
}

TEST_F(Recruiting, TheRebateDependsOnTheRankNotOnWhoReturnsFirst) {
    Player& clara = settledPlayer(world, "Clara");
    const auto draws = [&](Player& one, int count, int advert) {
        const std::string error =
            ask(*rowOf("B02B"), {world, one, {{"count", PubF::CStr(count)}, {"advert", PubF::CStr(advert)}}})[0];
        one.kept<Ranch>().horses.clear();
        return error;
    };
    // Both can afford 30 draws of ten, but Clara makes 20. The rebate goes by what was spent: 30
    // per cent of 20 draws is the price of 6, while 30 per cent of all she had would be 9.
    for (Player* one : {&player, &clara}) one->diamonds = 30 * PubF::gBuyTenHorseCoin;
    for (int round = 0; round < 30; ++round) EXPECT_EQ(draws(player, 10, 0), "");
    for (int round = 0; round < 20; ++round) EXPECT_EQ(draws(clara, 10, 0), "");
    world.setClock(world.now() + std::chrono::days(7));
    for (Player* one : {&player, &clara}) EXPECT_EQ(draws(*one, 1, 1), "");
    EXPECT_EQ(newestGift(player), PubF::CStr(15 * PubF::gBuyTenHorseCoin));
    EXPECT_EQ(newestGift(clara), PubF::CStr(6 * PubF::gBuyTenHorseCoin)) << "the second gets 30 per cent back";
}

TEST_F(Recruiting, EveryProposedNameIsAcceptedByTheNameBox) {
    for (const int language : {1, 2, 3, 5}) {
        // The name box follows this global setting, so it has to change together with the language
        // of the names.
        PubF::gLang = language;
        for (int number = 0; number < firstOwnName + ownNames; ++number)
            ASSERT_TRUE(PubF::acceptHorseName(nameIn(language, horseName(number)))) << language << ' ' << number;
    }
    draw(1);
    // The ranch keeps the English name, and the answer gives it in the language of the request.
    // Each form must appear once, in the encoding the game reads.
    horses()[0].name = "Lucky Lantern";
    for (const auto& [language, name] : {std::pair{"1", "幸運燈籠"}, {"2", "Lucky Lantern"}, {"3", "幸运灯笼"}})
        EXPECT_EQ(
            std::ranges::count(ask(*rowOf("C01A"), {world, player, {{"language", language}}}), PubF::gStrToUTF8(name)),
            1);
}

TEST_F(Recruiting, TheSeventhDaysGiftIsAnnouncedUntilTheGameHasShownIt) {
    player.giftDay = 6;
    player.lastGift = "2026/04/30";
    // Asks first and looks at the arrivals afterwards, because the answer itself may bring the
    // gift. The pair holds the announcement and how often the horse's name is in the answer.
    const auto told = [&] {
        const PubF::Fields session = ask(*rowOf("U01F"), {world, player, {{"language", "1"}, {"invite_code", ""}}});
        const std::string& horse = player.kept<Ranch>().arrivals.back().name;
        return std::pair(session.at(19), int(std::ranges::count(session, PubF::gStrToUTF8(nameIn(1, horse)))));
    };
    const auto whole = std::pair(std::string("1"), 1);
    EXPECT_EQ(told(), whole);
    const std::int64_t coins = player.coins;
    EXPECT_EQ(told(), whole) << "the answer was lost, and the game asks again";
    EXPECT_EQ(player.coins, coins);
    EXPECT_EQ(player.kept<Ranch>().arrivals.size(), 1u);
    // Other requests don't end the announcement. G01 does, as the last check shows.
    ask(*rowOf("H01"), {world, player});
    EXPECT_EQ(told(), whole) << "the game was closed before the horses came";
    ask(*rowOf("G01"), {world, player});
    EXPECT_EQ(told(), std::pair(std::string("0"), 0));
}

TEST_F(Recruiting, GiftHorsesWaitForRoomAndBlockNoRaceEntry) {
    // Three draws fill the ranch to its 30 places and cost 90 of the player's 100 diamonds.
    draw(10), draw(10), draw(10);
    ASSERT_EQ(horses().size(), 30u);
    player.giftDay = 6;
    player.lastGift = "2026/04/30";
    player.firsts = 1;
    EXPECT_EQ(ask(*rowOf("U01F"), {world, player, {{"invite_code", ""}}}).at(121), "0");
    EXPECT_EQ(ask(*rowOf("K02"), {world, player})[3], "0");
    EXPECT_EQ(player.kept<Ranch>().arrivals.size(), 9u);
    Example entry{world, player};
    rowOf("R01")->example(entry);
    EXPECT_EQ(ask(*rowOf("R01"), entry)[0], "");

    EXPECT_EQ(ask(*rowOf("C02A"), {world, player})[2], "0");
    // Frees two places, so two of the nine waiting horses move in and seven stay. The one that has
    // waited longest comes first, into place 28.
    horses().resize(28);
    const std::string gift = player.kept<Ranch>().arrivals[0].name;
    EXPECT_EQ(ask(*rowOf("C02A"), {world, player})[2], "2");
    EXPECT_EQ(horses()[28].name, gift);
    EXPECT_EQ(player.kept<Ranch>().arrivals.size(), 7u);
}

TEST_F(Recruiting, AMixThatNamesAHorseTwiceChangesNothing) {
    draw(10);
    // Equal grades leave the repeated horse as the reason for the refusal.
    horses()[0].grade = horses()[1].grade = 3;
    Example mix{world, player, {{"mixed3", "0"}, {"mixed4", "0"}, {"mixed5", "0"}}};
    mix.set("horse", horses()[0].id);
    mix.set("mixed1", horses()[1].id);
    mix.set("mixed2", horses()[1].id);
    EXPECT_EQ(ask(*rowOf("B09"), mix)[0], "R2");
    EXPECT_EQ(horses().size(), 10u);
    // 100 less the 30 for the draw, so the refused mix has cost nothing.
    EXPECT_EQ(player.diamonds, 70);
}

}  // namespace
}  // namespace practice
