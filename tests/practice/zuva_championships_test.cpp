/*
 * Plays the weekly championship and the online races by sending requests to a practice world and
 * reading the fields of the answers. Two players share that world, so what one sends shows up in
 * the other's answers. Its clock is held and moves only when a test moves it, which lets waiting
 * times and starts be compared to the second.
 */
#include "families/zuva_championships.h"

#include <gtest/gtest.h>

#include "practice/examples.h"

namespace {

using namespace practice;
using namespace std::chrono_literals;
using PubF::Fields;

struct ZuvaChampionships : testing::Test {
    ZuvaChampionships() { world.holdClock(PubF::StrToDate(exampleTime)); }
    Fields send(Player& player, std::string_view code, decltype(Example::fields) fields = {}) {
        return ask(*rowOf(code), {world, player, std::move(fields)});
    }

    World world{{}, exampleTime};
    // Both refer to players inside world, so world must be declared before them.
    Player &annika = veteranPlayer(world, "Annika"), &boris = settledPlayer(world, "Boris");
};

TEST_F(ZuvaChampionships, CountARaceOnceAndStartAgainEachWeek) {
    const std::string token = send(annika, "Y11")[2];
    send(annika, "Y14");
    // A counted race lowers each digit by one and leaves 0 as it is: 30201 becomes 20100. The
    // second report with the same token is refused and lowers nothing.
    annika.stable[0].zuvaReduced = "30201";
    EXPECT_EQ(send(annika, "Y12", {{"token", token}, {"place", "2"}})[0], "");
    EXPECT_EQ(send(annika, "Y12", {{"token", token}, {"place", "1"}})[0], "E");
    EXPECT_EQ(zuvaScore(world, annika, competition::zuva).points, 10);
    EXPECT_EQ(annika.stable[0].zuvaReduced, "20100");
    annika.diamonds = 4;
    EXPECT_EQ(send(annika, "Y13", {{"kind", "2"}}), (Fields{"", "1", "20000"}));
    EXPECT_EQ(send(annika, "Y13", {{"kind", "1"}}), (Fields{"E", "4", "1"}));
    world.holdClock(world.now() + 7 * 24h);
    // No request came in between: the new week alone sets the points to 0.
    EXPECT_EQ(zuvaScore(world, annika, competition::zuva).points, 0);
}

TEST_F(ZuvaChampionships, PutPlayersIntoOneRaceThatRunsEvenWithoutThem) {
    const std::string level = send(annika, "Y15")[2];
    const Fields first = send(annika, "Y16", {{"level", level}});
    EXPECT_EQ(send(annika, "Y16", {{"level", level}}), (Fields{"E", "3", first[10], level}));
    EXPECT_EQ(send(boris, "Y16", {{"level", "1"}})[1], "4");
    EXPECT_EQ(send(boris, "Y16", {{"level", level}})[10], first[10]);
    // Having entered is not yet having a race. One is found only after the wait of 20 seconds
    // below.
    EXPECT_FALSE(onlineRaceOf(world, boris.id));

    const Fields newcomer = send(annika, "Y17", {{"known", "~" + first[13] + "~"}});
    // The 12 common fields are followed by 36 for each player not named in known, here only Boris.
    ASSERT_EQ(newcomer.size(), 12u + 36);
    EXPECT_EQ(newcomer[14], PubF::CStr(boris.id));

    world.holdClock(world.now() + 20s);
    const Fields ready = send(annika, "Y17");
    EXPECT_EQ(ready[3] + " " + ready[11], "3 12");
    EXPECT_EQ(onlineRaceOf(world, boris.id)->start, world.now() + 10s);

    const int races = boris.stable[0].zuvaRaces;
    world.holdClock(world.now() + 1min);
    EXPECT_EQ(send(annika, "Y17"), (Fields{"E", "2"}));
    // Boris has sent nothing since he entered, yet the race counts for his horse.
    EXPECT_EQ(boris.stable[0].zuvaRaces, races + 1);
}

}  // namespace
