/*
 * Plays the breeding farm without a server: horses are put into the farm's global table, taps go
 * to fixed places on the screen, and replies written by hand are fed in. The text of a request is
 * compared before its reply is given, because building the request also notes which horse it is
 * about. Replies change the same globals that the screen shows, so the steps within a test build
 * on each other. The order of the list is read through the sorted rows, which lets one comparison
 * cover both the horses and their places.
 */
#include "boxes/shop.h"
#include "breeding/farm_fixture.h"
#include "frame/headings.h"
#include "net/numbered.h"

namespace {

TEST_F(Farm, PagesAreJoinedAndThenSorted) {
    EXPECT_EQ(sent("C03", {4}), client() + "77 ~ secret login 0 4000 ");
    settle({{9}});  // left over from an earlier fetch
    gBornHorseListConnected = false;
    EXPECT_TRUE(receive("C03", fieldList("", 4, 2, 2) + Resident{1}.record() + Resident{2, mare}.record()));
    EXPECT_FALSE(gBornHorseListConnected);
    // This page repeats the last page's cursor, and announces more horses than it contains.
    EXPECT_FALSE(
        receive("C03", fieldList("", 4, 999, 2) + Resident{3, stallion}.record() + Resident{4, mare}.record()));
    // Horse 9 of the earlier fetch is gone. Stallion 3 leads, mares 2 and 4 keep the order in
    // which they arrived, and recovery horse 1 comes last.
    EXPECT_EQ(shown(), (Ids{3, 2, 4, 1}));
    EXPECT_EQ(gBHO_Select, 1);
    EXPECT_TRUE(gBornHorseListConnected);

    SettingF::Reset_Variable();
    EXPECT_EQ(gFarm.rows() + gBHO_Select + gBornHorseListLastNo + gBornHorseListConnected, 0);
}

TEST_F(Farm, SideButtonsDoNothingWithoutHorses) {
    // An empty list still counts as fetched here, so the buttons are tried on a farm that is ready
    // and has no horses.
    settle({});
    for (const float y : {170.f, 250.f, 520.f}) tap(840, y);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

TEST_F(Farm, EveryFieldFindsItsColumn) {
    // Two horses of 24 fields each. The second holds the numbers 1 to 24, so each column must
    // contain the number of its field, and a wrong record length in the first horse would shift
    // them all.
    receive("C03", fieldList("", 2, 2, 0) + numbered(101, 124) + numbered(1, 24));
    EXPECT_TRUE(countFrom(1, gBHO_ID[2], gBHO_Name[2], gBHO_Age[2], gBHO_Sex[2], gBHO_BornFlag[2]));
    EXPECT_TRUE(countFrom(6, gBHO_MinDistance[2], gBHO_MaxDistance[2], gBHO_BRunningMethod[2], gBHO_Green[2],
                          gBHO_Dirt[2], gBHO_Rain[2]));
    EXPECT_TRUE(countFrom(12, gBHO_HR[2], gBHO_Hair[2], gBHO_HHC_No[2], gBHO_Grade[2], gBHO_GradePer[2], gBHO_INT[2],
                          gBHO_G1[2]));
    EXPECT_TRUE(countFrom(19, gBHO_SpecialList[2], gBHO_SpecialList2[2], gBHO_SpecialList3[2], gBHO_SpecialList4[2],
                          gBHO_Born[2], gBHO_Recover[2]));
}

TEST_F(Farm, EveryHeadingSortsByItsOwnColumn) {
    const auto fill = [](const std::string& horses) {
        ClearBornHorseList();
        // Each call returns the field at which the next horse begins. The text must hold at least
        // three horses, or the loop would not reach its end.
        for (int field = 0; gFarm.rows() < 3;) field = ChangeBornHorseInfo(getData2(horses, gSep), field);
    };
    const auto ids = [] {
        const Ids all = shown();
        return std::vector<int>(all.begin(), all.end());
    };
    // The tap at 920, 110 turns to the second set of headings. That is why x 585 can stand for the
    // type in one set and for the style in the other.
    SortedTable{105, {920, 110}, getData2(Resident{}.record(), gSep), fill, ids}.expectSortsBy({
        {"name", 1, 180, {1}, alphabetical},
        {"stars", 1, 420, {14, 15}, {"2", "3", "4"}},
        {"type", 1, 585, {22}, {"0", "1", "2"}},
        {"sex", 2, 340, {3}, {"F", "M", "M"}, true},
        {"distance", 2, 450, {5, 6}, {"1000", "1200", "1400"}},
        {"style", 2, 585, {7}, {"12", "2", "34"}},
        {"turf", 2, 665, {8}, bestFirst},
        {"dirt", 2, 715, {9}, bestFirst},
        {"rain", 2, 770, {10}, bestFirst},
    });
}

TEST_F(Farm, HeadingsSortAndEqualHorsesKeepTheirOrder) {
    settle({{.id = 1, .grade = 5, .shortest = 1200, .longest = 1200, .turf = 1},
            {.id = 2, .grade = 2, .shortest = 1000, .longest = 2400, .turf = 3},
            {.id = 3, .grade = 5, .shortest = 1400, .longest = 1800, .turf = 2}});
    const auto sortedAt = [](float x) { return tap(x, 110), shown(); };
    EXPECT_EQ(sortedAt(420), (Ids{2, 1, 3}));  // grade
    // The second tap reverses the grades, but horses 1 and 3, both of grade 5, stay in that order
    // and are not turned round.
    EXPECT_EQ(sortedAt(420), (Ids{1, 3, 2}));
    tap(920, 110);
    // The shortest distances 1000, 1200 and 1400 decide. By the longest ones, horse 2 with 2400
    // would be last.
    EXPECT_EQ(sortedAt(420), (Ids{2, 1, 3}));  // distance
    EXPECT_EQ(sortedAt(660), (Ids{2, 3, 1}));  // turf, the best first
    EXPECT_EQ(gBHO_SortBy, byTurf);
}

TEST_F(Farm, TheHorseNamedInTheQuestionRetires) {
    settle({{1}, {2, mare}, {3, stallion}});
    tap(580, 110);  // by type
    tap(580, 110);
    // Position 3 of this order is horse 1, so the question and the request must use the horse in
    // the tapped row and not the position.
    tapRow(3);
    tap(840, 520);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Breed_ConfirmRetire", "Horse 1"));
    EXPECT_EQ(sayYes(), "B14");
    EXPECT_EQ(sent("B14", {0, 1}), "~ " + signedBy() + "5 1 ");
    EXPECT_TRUE(receive("B14", fieldList("")));  // an answer without data counts as lost, so the request is sent again
    EXPECT_EQ(gFarm.rows(), 3);
    receive("B14", fieldList("", 2));
    EXPECT_EQ(shown(), (Ids{3, 2}));
    // Position 3 no longer exists after the retirement, so the selection moves up to the last
    // horse.
    EXPECT_EQ(gBHO_Select, 2);
}

TEST_F(Farm, AStableHorseMovesInOnlyWhenItsWholeRecordArrives) {
    for (const int id : {41, 42, 43}) gHORID[gStable.append()] = id;
    MainScrF::gSelectHorseNo = 1;
    EXPECT_EQ(sent("H07"), signedBy() + "5 41 ");
    receive("H07", fieldList("", 2, 8));  // the farm's list is not fetched yet, so the new counts are enough
    EXPECT_EQ(std::tuple(gStable.rows(), gFarm.rows(), gBornHorse), std::tuple(2, 0, 8));

    settle({{1}});
    // Horse 41 has left and the others have moved up, so number 2 is now horse 43.
    MainScrF::gSelectHorseNo = 2;
    sent("H07");
    // Once the farm's list is fetched, the counts alone are not enough: without the horse's record
    // the reply counts as incomplete and horse 43 stays in the stable.
    EXPECT_TRUE(receive("H07", fieldList("", 1, 9)));
    // A refusal also leaves the horse where it is, but its fourth field, 5, is taken over as the
    // horse's race number.
    receive("H07", fieldList("E", 1, 34722, 5, 17));
    EXPECT_EQ(gHORRegisterRaceNo[2], 5);
    EXPECT_EQ(gStable.rows(), 2);
    // Only now does horse 43 leave the stable. The newcomer stands last in the farm's list and
    // becomes the selected horse.
    receive("H07", fieldList("", 1, 9) + Resident{2, stallion}.record());
    EXPECT_EQ(gHORID.rowOf(43), 0);
    EXPECT_EQ(shown(), (Ids{1, 2}));
    EXPECT_EQ(gBHO_Select, 2);
}

TEST_F(Farm, RecoveryHorsesWithMoreWinsGiveMore) {
    settle({{1},
            {.id = 2, .series = "7"},
            {.id = 3, .international = 1, .g1 = 1},
            {.id = 4, .g1 = 6},
            {.id = 5, .international = 2'000'000'000},
            {.id = 6, .g1 = 1}});
    // The record of a Resident leaves this column empty, so it is set directly. Horse 6 then gives
    // 70.
    gBHO_SpecialList4[6] = "3";
    int row = 0;
    // The gain stops at 100. Horse 5 has 2,000,000,000 wins, which an int can hold but not double,
    // so the limit must also work for huge numbers.
    for (const int gain : {0, 50, 60, 100, 100, 70}) EXPECT_EQ(getAddBornFlag(++row), gain) << row;
}

struct Recovering : Farm {
    Recovering() {
        // Positions 1 to 6 are recovery horses. Horse 7 can be helped, horse 8 is already at 100,
        // and horse 9 has had five foals.
        settle({{1}, {2}, {3}, {4}, {5}, {6}, {7, mare, 30}, {8, stallion, 100}, {9, mare, 0, 5}});
        begin(7);
        sayYes();
    }
    static void begin(int position) {
        gBHO_Select = position;
        step();
        tap(840, 250);
    }
    static std::string confirm() { return tapAndCatch(620, 480); }
};

TEST_F(Recovering, UpToFiveHorsesAreUsedUp) {
    EXPECT_EQ(confirm(), "");
    EXPECT_TRUE(told("Breed_AtLeastoneRecoverHorse"));
    for (const int position : {5, 1, 2, 3, 4}) tapRow(position);
    tap(400, 440);  // the sixth horse, partly visible below the others
    EXPECT_TRUE(told("Breed_5Horse"));
    // A second tap takes horse 2 out again, which leaves 1, 3, 4 and 5.
    tapRow(2);
    tap(180, 110);  // by name, backwards
    tap(180, 110);
    EXPECT_EQ(confirm(), "B15");
    // The choice belongs to the horses and not to the rows, so sorting does not change it. The ids
    // follow the table and not the order of the taps, and a 0 fills the unused fifth place.
    EXPECT_EQ(sent("B15"), signedBy() + "5 7 1 3 4 5 0 ");

    gCoin = 50;
    // The reply ends before the new readiness, so it counts as incomplete, and the 50 coins must
    // stay as they are.
    EXPECT_TRUE(receive("B15", fieldList("", 0, 5)));
    receive("B15", fieldList("E", 3));
    EXPECT_TRUE(told("Breed_NoRecoverHorse"));
    EXPECT_EQ(std::tuple(gCoin, gFarm.rows(), gRecoverMode), std::tuple(50, 9, true));

    receive("B15", fieldList("", 47, 5, 90));
    EXPECT_EQ(shown(), (Ids{9, 8, 7, 6, 2}));
    EXPECT_EQ(std::tuple(gCoin, readiness(7), gRecoverMode), std::tuple(47, 90, false));
    // Horse 7 is now third in the list and is still the selected one. The list has scrolled by
    // 120, which is two rows of 60.
    EXPECT_EQ(std::tuple(gBHO_Select, gBreedScrollPos.y), std::tuple(3, 120));
}

TEST_F(Recovering, DiamondsFillTheReadinessBar) {
    tap(720, 540);
    EXPECT_EQ(sayYes(), "U10");
    EXPECT_EQ(sent("U10"), signedBy() + "7 5 ");
    receive("U10", fieldList("E", 1, 5));
    EXPECT_TRUE(NewShopF::gShowNewShop);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("User_NoCoin", "5"));
    EXPECT_TRUE(receive("U10", fieldList("")));
    // The coins equal the last field of the refusal. The reply without data has changed nothing,
    // so horse 7 is still at 30 and the choice goes on.
    EXPECT_EQ(std::tuple(gCoin, readiness(7), gRecoverMode), std::tuple(5, 30, true));
    // This reply brings only the new number of coins; the readiness goes from 30 to the full 100
    // without being sent.
    receive("U10", fieldList("", 130));
    EXPECT_EQ(std::tuple(gCoin, readiness(7), gRecoverMode), std::tuple(130, 100, false));
}

TEST_F(Recovering, EndsWithTheVisitAndRefusesHorsesThatCannotRecover) {
    ASSERT_TRUE(gRecoverMode);
    visitAgain();
    EXPECT_FALSE(gRecoverMode);
    begin(8);
    EXPECT_TRUE(told("Breed_100Per"));
    begin(9);
    EXPECT_TRUE(told("Breed_Born5Horse"));
    // Position 1 is a recovery horse, which cannot be helped itself, so the button does not even
    // open a box.
    begin(1);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);
}

}  // namespace
