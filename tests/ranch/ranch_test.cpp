// The ranch: its list, and the player's actions, which must affect the horse that the question names.
#include "ranch/ranch.h"

#include "frame/headings.h"
#include "net/numbered.h"
#include "ranch/ranch_fixture.h"
#include "world/horses.h"

namespace {

using Ids = std::vector<int>;

// Plays the ranch scene through its list and its buttons and checks what a reply does to the
// horses, the counts and the diamonds. A typical test loads horses with start, picks one with
// choose, presses a button with act, answers the question and then supplies the server's reply.
// Two numberings run side by side: positions follow the sorting on screen, while rows keep the
// order of arrival. choose and gRanchSelect use positions, and the ranch columns are indexed by
// row, so the test horses often arrive in an order that differs from the one on screen.
struct Ranch : OnTheRanch {
    // The values are the heights of the buttons on the screen, which act passes on as the y of its
    // tap.
    enum Action { move = 175, transfer = 255, mix = 335, retire = 525 };
    static void choose(int position) { tap(150, float(102 + 60 * position)); }
    static void act(Action action) { tap(842, action); }
    // The stable record that follows a successful B08 or B13 has 113 fields: the id, the name and
    // 111 ones.
    static std::string stabled(int id) {
        std::string record = fieldList(id, "Named");
        for (int field = 2; field < 113; ++field) record += fieldList(1);
        return record;
    }
};

TEST_F(Ranch, ComesInPagesAndStartsAgainAfterAnError) {
    start("Setting");
    // Two of four horses have come, so the game asks for the next page. The error after it drops
    // the half-filled list, and openRanch has to begin with the first page again without doubling
    // horses 1 and 2.
    EXPECT_TRUE(receive("C01", fieldList("", 4, 2, 40) + records({{1, 2}, {2, 5}})));
    EXPECT_FALSE(receive("C01", fieldList("E", 1)));
    EXPECT_FALSE(gRanchListConnected);

    openRanch();
    EXPECT_EQ(pending(), "C01");
    EXPECT_TRUE(receive("C01", fieldList("", 4, 2, 40) + records({{1, 2}, {2, 5}})));
    // The page count is far larger than the two records present, and reading must stop where the
    // data stops.
    EXPECT_FALSE(receive("C01", fieldList("", 4, 2'000'000'000, 40) + records({{3, 5, 40}, {4, 2}})));
    // Stars and percentage make one sort value, grade * 100 + percent: 540 for horse 3, 500 for
    // horse 2, and 200 for both 1 and 4, which stay in order of arrival.
    EXPECT_EQ(shown(), (Ids{3, 2, 1, 4}));
    EXPECT_EQ(gRanchSelect, 1);
    step(30, 100);
    EXPECT_EQ(scenes::current(), "Ranch");

    gNewHorse = 2;
    tap(920, 460);
    EXPECT_EQ(pending(), "C02");
    receive("C02", fieldList("", 6, 2) + records({{5, 6}, {6, 1}}));
    // New horses go to the end without sorting, even horse 5 with its six stars, and the last of
    // them is selected.
    EXPECT_EQ(shown(), (Ids{3, 2, 1, 4, 5, 6}));
    EXPECT_EQ(gRanchSelect, 6);
    EXPECT_EQ(gNewHorse, 0);
    receive("C02", fieldList("", 6, 1) + records({{4, 2}}));  // this horse was in the list already
    EXPECT_EQ(shown(), (Ids{3, 2, 1, 4, 5, 6}));
    // The server counts 8 horses and the list has 6, so C02 cannot fill the gap and the whole list
    // is fetched again.
    EXPECT_TRUE(receive("C02", fieldList("", 8, 0)));  // two horses came with a reply that was lost
    EXPECT_EQ(NetProcessF::gConnectType, "C01");
    EXPECT_FALSE(receive("C01", fieldList("", 8, 8, 0) + records({{1}, {2}, {3}, {4}, {5}, {6}, {7}, {8}})));
    EXPECT_EQ(shown().size(), 8u);
}

TEST_F(Ranch, EveryFieldFindsItsColumn) {
    start("Setting");
    // The first horse carries 101 to 123 and the second 1 to 23. Checking row 2 therefore also
    // shows that a record is read to its exact end; one field too many or too few would shift all
    // that follows.
    receive("C01", fieldList("", 2, 2, 0) + numbered(101, 123) + numbered(1, 23));
    EXPECT_TRUE(
        countFrom(1, gRanchID[2], gRanchHHCNo[2], gRanchName[2], gRanchGrade[2], gRanchGradePer[2], gRanchSex[2]));
    EXPECT_TRUE(countFrom(7, gRanchMinDistance[2], gRanchMaxDistance[2], gRanchRunningMethod[2], gRanchGreen[2],
                          gRanchDirt[2], gRanchRain[2]));
    EXPECT_TRUE(
        countFrom(13, gRanchFather[2], gRanchMother[2], gRanchCombine[2], gRanchBorn[2], gRanchCoinChamp_Count[2]));
    EXPECT_TRUE(countFrom(18, gRanchHR[2], gRanchHair[2], gRanchSkill[2], gRanchNotTransfer[2], gRanchTransferHorse[2],
                          gRanchStatus[2]));
}

TEST_F(Ranch, EveryHeadingSortsByItsOwnColumn) {
    start("Ranch");
    // C02 adds horses without sorting them, so the order seen afterwards comes from the tapped
    // heading.
    const auto fill = [](const std::string& horses) {
        ClearRanchList();
        receive("C02", fieldList("", 3, 3) + horses);
    };
    // The numbers in braces are field positions in the record, counted from 0. Style is compared
    // as text: "12" stands before "2", which a comparison by number would reverse.
    SortedTable{105, {920, 110}, getData2(Horse{}.record(), gSep), fill, shown}.expectSortsBy({
        {"name", 1, 180, {2}, alphabetical},
        {"stars", 1, 420, {3, 4}, {"2", "3", "4"}},
        {"distance", 1, 620, {6, 7}, {"1000", "1200", "1400"}},
        {"sex", 1, 730, {5}, {"M", "F", "F"}, true},
        {"mix value", 1, 785, {14}, fewestFirst},
        {"type", 2, 360, {15}, {"0", "1", "2"}},
        {"style", 2, 465, {8}, {"12", "2", "34"}},
        {"turf", 2, 545, {9}, bestFirst},
        {"dirt", 2, 595, {10}, bestFirst},
        {"rain", 2, 650, {11}, bestFirst},
        {"sire", 3, 440, {12}, alphabetical},
        {"dam", 3, 690, {13}, alphabetical},
    });
}

TEST_F(Ranch, HeadingsSortAndEqualHorsesKeepTheirOrder) {
    start("Ranch", {{.id = 1, .turf = 1, .shortest = 1200, .longest = 1400}, {2, 5, 40}, {.id = 3, .turf = 3}});
    const auto sortedAt = [](float x) { return tap(x, 105), shown(); };
    EXPECT_EQ(shown(), (Ids{2, 1, 3}));
    EXPECT_EQ(sortedAt(400), (Ids{1, 3, 2}));
    // Horses 2 and 3 both start at 1000 and horse 1 at 1200. The tie follows the order of arrival,
    // not the previous screen, where 3 stood before 2; the second tap reverses the distances but
    // not the tie.
    EXPECT_EQ(sortedAt(600), (Ids{2, 3, 1}));
    EXPECT_EQ(sortedAt(600), (Ids{1, 2, 3}));
    tap(920, 110);
    EXPECT_EQ(sortedAt(540), (Ids{3, 2, 1}));  // the best on turf first
    EXPECT_EQ(gRanchSortBy, 14);
    EXPECT_EQ(gRanchSelect, 1);
    SortRanchList(26);
    EXPECT_EQ(shown(), (Ids{3, 2, 1}));
}

TEST_F(Ranch, RequestsHaveTheirFieldsInOrder) {
    start("Ranch", {{77}});
    gPWD = "p1", gLoginCode = "l1", gDeviceType = 3, NetProcessF::gTranNo = 9, gRanchListLastNo = 4;
    // The empty places for horses to mix are sent as zeros, so B09 keeps its five fields even with
    // a single horse chosen.
    gTransferToUserID = "100000002", gInputHorseName = "Red Kite", gRanchCombineURRNo[1] = 8;
    EXPECT_EQ(sent("C01A"), "1.55 2 3 100000001 * * p1 l1 4 4000 ");
    EXPECT_EQ(sent("C02A"), "1.55 2 3 100000001 * p1 l1 ");
    EXPECT_EQ(sent("B03"), "* 1.55 * 2 3 100000001 p1 l1 9 100000002 77 * ");
    EXPECT_EQ(sent("B04"), "* 1.55 * 2 3 * 100000001 p1 l1 9 77 ");
    EXPECT_EQ(sent("B08"), "* * 1.55 2 3 100000001 * p1 l1 9 77 Red Kite * ");
    EXPECT_EQ(sent("B09"), "1.55 * 2 3 100000001 p1 l1 9 77 8 0 0 0 0 ");
    EXPECT_EQ(sent("B13"), "* * * 1.55 2 3 100000001 * p1 l1 9 77 ");
}

TEST_F(Ranch, OnlyTheHorseNamedInTheQuestionLeaves) {
    start("Ranch", {{1, 2}, {2, 5}, {3, 4}});
    // The screen shows 2, 3, 1, so position 3 is horse 1 in row 1. Code that took the position for
    // a row would retire horse 3.
    choose(3);
    act(retire);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Ranch_ConfirmRetire", "Horse 1"));
    sayYes();
    EXPECT_EQ(pending(), "B04");
    receive("B04", fieldList("", 2));
    EXPECT_EQ(shown(), (Ids{2, 3}));
    EXPECT_EQ(gRanchSelect, 2);

    for (const char* code : {"B03", "B04", "B08", "B09", "B13"}) {  // a success without its fields does not count
        // B08 and B13 get their counts and the first two fields of a stable record, the others
        // nothing after the empty result. Neither may remove a horse or touch the diamonds.
        receive(code, fieldList("") + (code[2] == '8' || code[1] == '1' ? fieldList(1, 1, 5, "Cut") : ""));
        EXPECT_EQ(shown(), (Ids{2, 3})) << code;
        EXPECT_EQ(gCoin, 30) << code;
    }
}

TEST_F(Ranch, SaysWhyAnActionIsNotAllowed) {
    // Falling stars make position and id the same here. Stable and farm are full, and mixing and
    // transfers are closed at this level, so a refusal that concerns the horse itself must come
    // before those.
    start("Ranch", {{1, 6}, {2, 5, 40}, {3, 4, 0, 0, 9}, {4, 3, 0, 0, 0, 1}, {5, 2, 0, 2}, {6, 1}});
    gHorse = 10, gBornHorse = 5, gVIPCombineHorse[0] = gVIPTransferHorse[0] = -1;
    const struct {
        int position;
        Action action;
        const char *message, *first = "", *second = "";
    } cases[] = {
        {1, mix, "RanchMix_6StarCannot"},
        {2, mix, "RanchMix_MixOneTime"},
        {3, mix, "RanchMix_CoinChamp"},
        {3, transfer, "RanchTransfer_CoinChamp"},
        {3, move, "Ranch_ConfirmHorseToRace", "Horse 3"},
        {4, move, "Ranch_HorseBid"},
        {4, retire, "Ranch_HorseBid"},
        {5, move, "Breed_FullAddSpace", "0", "5"},
        {6, move, "Horse_FullAddSpace", "0", "10"},
        {6, mix, "RanchTransfer_NotCombine", "0"},
        {6, transfer, "RanchTransfer_NotOpen", "0"},
    };
    for (const auto& one : cases) {
        choose(one.position);
        act(one.action);
        EXPECT_TRUE(told(one.message, one.first, one.second)) << one.message;
        // The shop opens from position 5 on, where the refusal is about space or level; a horse's
        // own stars, championship or bid do not open it.
        EXPECT_EQ(shop, one.position >= 5) << one.message;
        EXPECT_EQ(pending(), "");
    }
    // At 40 places the advice changes: the message asks the player to make room and no longer
    // speaks of adding space.
    gHorse = gVIPMaxHorse[0] = 40;
    act(move);
    EXPECT_EQ(messageOnShow(), TxtF::getMsg("Horse_Full", "40") + '\r' + TxtF::getMsg("Horse_MakeRoom"));
}

TEST_F(Ranch, WaitingHorsesAreFetchedWhenAFullRanchHasRoomAgain) {
    gVIPMaxRanchHorse[0] = 30;
    start("Ranch", {{1}, {2}, {3}});
    // Three horses of 30 were no full ranch, so retiring one asks for nothing. With the limit at 2
    // the same step frees a place in a full ranch, and C02 follows.
    receive("B04", fieldList("", 2));
    step(2);
    EXPECT_EQ(pending(), "");
    gVIPMaxRanchHorse[0] = 2;
    receive("B04", fieldList("", 1));
    step(2);
    EXPECT_EQ(pending(), "C02");
    receive("C02", fieldList("", 2, 1) + records({{9}}));
    step(2);
    EXPECT_EQ(pending(), "");
    EXPECT_EQ(shown().size(), 2u);
}

TEST_F(Ranch, AStallionStaysUntilTheFarmTakesHim) {
    start("Ranch", {{1, 5, 0, 2}, {2}});
    act(move);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("Breed_ConfirmHorseToBorn", "Horse 1"));
    sayYes();
    EXPECT_EQ(pending(), "B13");
    // The refusal carries the farm's count, 5, which is taken over although the horse stays. The
    // later success brings 4 and removes him.
    receive("B13", fieldList("E", 3, 5));
    EXPECT_TRUE(told("Breed_FullAddSpace", "0", "5"));
    EXPECT_EQ(gBornHorse, 5);
    EXPECT_EQ(shown(), (Ids{1, 2}));
    receive("B13", fieldList("", 1, 4) + stabled(1));
    EXPECT_TRUE(told("Breed_ToBornFinish"));
    EXPECT_EQ(gBornHorse, 4);
    EXPECT_EQ(shown(), Ids{2});
}

TEST_F(Ranch, ATransferNeedsAnotherPlayerAndTheFee) {
    start("Ranch", {{1}, {2}});
    act(transfer);
    const auto sendTo = [](const char* number) { gTransferToUserID = number, tap(620, 260); };
    sendTo("10000002");
    EXPECT_TRUE(told("User_IDError"));
    sendTo("100000001");
    EXPECT_TRUE(told("User_InputTransferUser"));
    // The fee is 8 at this level, so 7 is one short. A malformed number is still reported before
    // the missing diamonds, yet the shop is open behind that message.
    gCoin = 7;
    sendTo("10000000x");
    EXPECT_TRUE(told("User_IDError"));
    EXPECT_TRUE(shop);
    sendTo("100000002");
    EXPECT_TRUE(told("User_NoCoin", "7"));
    backKey();
    EXPECT_EQ(pending(), "");

    gCoin = 8;
    sendTo("100000002");
    EXPECT_EQ(pending(), "B03");
    receive("B03", fieldList("E", 9, 1));
    EXPECT_TRUE(told("RanchTransfer_NotReceive", "1"));
    EXPECT_EQ(gRanchScreen, transferScreen);
    // The success takes the fee from the diamonds, 8 - 8 = 0, and removes horse 1.
    receive("B03", fieldList("", 1));
    EXPECT_TRUE(told("RanchTransfer_Finish"));
    EXPECT_EQ(gCoin, 0);
    EXPECT_EQ(shown(), Ids{2});

    act(transfer);  // the player leaves while this box is open
    // Loading the scene anew must bring back the list, because gRanchScreen is a global and would
    // otherwise keep the transfer box.
    scenes::load("Ranch");
    step(2);
    EXPECT_EQ(gRanchScreen, listScreen);
}

TEST_F(Ranch, ARefusedTransferSaysWhyAndKeepsTheHorse) {
    start("Ranch", {{1}, {2}});
    act(transfer);
    gTransferToUserID = "100000002";
    const struct {
        int reason, value;
        const char *message, *field = "";
        bool offersShop = false;
    } cases[] = {
        {1, 0, "RanchTransfer_UserNotFound"},
        {2, 0, "RanchTransfer_Block"},
        {3, 0, "RanchTransfer_Full"},
        {4, 0, ""},
        {5, 2, "RanchTransfer_NotOpen", "2", true},
        {6, 0, "RanchTransfer_Born1Cannot"},
        {7, 0, "RanchTransfer_CoinChamp"},
        {8, 0, "RanchTransfer_FirstHorseCannot"},
        {9, 1, "RanchTransfer_NotReceive", "1"},
        {10, 6, "User_NoCoin", "6", true},
    };
    // One box stays open through all ten refusals, so each reply must leave the screen, the
    // entered number and both horses as they were.
    for (const auto& one : cases) {
        receive("B03", fieldList("E", one.reason, one.value));
        EXPECT_TRUE(told(one.message, one.field)) << one.reason;
        EXPECT_EQ(shop, one.offersShop) << one.reason;
    }
    // Reasons 5 and 10 bring the level and the diamonds as the server has them, and these replace
    // the game's own values.
    EXPECT_EQ(std::tuple(gUserVIP, gCoin), std::tuple(2, 6));
    EXPECT_EQ(std::tuple(gRanchScreen, gTransferToUserID), std::tuple(transferScreen, "100000002"));
    EXPECT_EQ(shown(), (Ids{1, 2}));
}

TEST_F(Ranch, NamesFollowTheRulesOfTheLanguage) {
    start("Ranch", {{1}});
    // Language 2 takes 4 to 20 plain letters, languages 1 and 3 take 2 to 4 characters. Length is
    // counted in characters, not bytes: two Chinese characters take six bytes in UTF-8 and still
    // count as two.
    const struct {
        int language;
        std::string name, refusal;
    } cases[] = {
        {2, "Abc", "Ranch_EnglishHorseNameInvalid"},
        {2, std::string(21, 'a'), "Ranch_EnglishHorseNameInvalid"},
        {2, "Läufer", "Ranch_EnglishHorseNameInvalid"},
        {2, "Abcd", ""},
        {2, std::string(20, 'a'), ""},
        {1, "馬", "Ranch_ChineseHorseNameInvalid"},
        {3, "马马马马马", "Ranch_ChineseHorseNameInvalid"},
        {1, "駿馬", ""},
        {3, "马马马马", ""},
        {5, "", ""},
        {5, "\"", "InputCode_Invalid"},
    };
    for (const auto& one : cases) {
        // The screen is set again for each name, since an accepted one sends B08, which is dropped
        // below without a reply.
        gLang = one.language, gRanchScreen = nameScreen, gInputHorseName = one.name;
        tap(670, 278);
        EXPECT_EQ(pending(), one.refusal.empty() ? "B08" : "") << one.name;
        EXPECT_TRUE(one.refusal.empty() || told(one.refusal)) << one.name;
        NetProcessF::gNetProcessStart = false;
        step(2, 200);
    }
}

TEST_F(Ranch, MixesUpToFivePlainHorses) {
    start("Ranch", {{1, 5}, {2, 6}, {3, 4, 40}, {4, 4, 0, 0, 9}, {5, 3}, {6, 3}, {7, 2}, {8, 2}, {9, 1}, {10, 1}});
    // Position 2 is horse 1 with five stars, behind the six-star horse 2. Once mixing starts, the
    // list leaves out horse 1 itself, the six-star horse, the one with a percentage and the
    // champion.
    choose(2);
    act(mix);
    sayYes();
    tap(610, 540);
    EXPECT_TRUE(told("RanchMix_SelectHorse"));
    // The first five taps choose 5, 6, 7, 8 and 9, and the sixth is refused.
    for (int position = 1; position <= 6; ++position) choose(position);
    EXPECT_TRUE(told("RanchMix_5Horse"));
    tap(400, 105);  // the lowest first: 9 10 7 8 5 6
    // A second tap on a chosen horse releases it: 7, 8 and 6 go, then 10 is added, which leaves 5,
    // 9 and 10. The choice belongs to the horse and survives the new sorting.
    for (const int position : {3, 4, 6, 2}) choose(position);
    gCoin = 2;
    tap(610, 540);
    EXPECT_TRUE(told("User_NoCoin", "2"));
    gCoin = 3;
    tap(610, 540);
    EXPECT_EQ(pending(), "B09");
    EXPECT_TRUE(sent("B09").ends_with(" 1 5 9 10 0 0 ")) << sent("B09");

    receive("B09", fieldList("E", 1, 100));
    EXPECT_TRUE(told("RanchMix_100Per"));
    // This refusal reports 100 percent, so five stars give 5 * 100 + 100 = 600. Mixing stays open
    // for another try.
    EXPECT_EQ(gRanchSortGrade[1], 600);
    EXPECT_TRUE(gRanchCombineMode);
    receive("B09", fieldList("", 0, 7, 35));
    EXPECT_TRUE(told("RanchMix_Success", "35"));
    // Horses 5, 9 and 10 are used up. The list is still sorted with the lowest first, and horse 1
    // now counts 535, between 440 and 600; the selection follows it there.
    EXPECT_EQ(shown(), (Ids{7, 8, 6, 4, 3, 1, 2}));
    EXPECT_EQ(gRanchID[selectedRow()], 1);
    EXPECT_FALSE(gRanchCombineMode);
}

TEST_F(Ranch, LeadsANewPlayerToAStableOfThree) {
    gNewUser = 1, gNewHorse = 3;
    start("Ranch");
    EXPECT_TRUE(told("NewUser_GetHorse"));
    tap(920, 40);
    tap(920, 180);
    // The lesson blocks the ways out of the ranch until the horses have been fetched.
    backKey();
    EXPECT_FALSE(LoadingBoxF::gShowLoadingBox);
    tap(920, 460);
    EXPECT_EQ(pending(), "C02");
    EXPECT_TRUE(receive("C02", fieldList("", 3, 0)));  // the horses came with a first reply, which was lost
    receive("C01", fieldList("E", 0));                 // and the whole list fails, too
    EXPECT_TRUE(told("NewUser_SeeHorse"));
    // Even after both replies failed, the same button must ask again, or a new player would be
    // stuck without horses.
    tap(920, 460);
    ASSERT_EQ(pending(), "C02");
    receive("C02", fieldList("", 3, 0));
    receive("C01", fieldList("", 3, 3, 0) + records({{1}, {2}, {3}}));
    EXPECT_TRUE(told("NewUser_SeeHorse"));
    act(retire);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox);

    for (int moved = 1; moved <= 3; ++moved) {
        act(move);
        EXPECT_EQ(gInputHorseName, "Horse " + CStr(moved));
        tap(670, 278);
        ASSERT_EQ(pending(), "B08");
        // The reply counts the horses in the stable and those left on the ranch, 1 and 2 after the
        // first move, 3 and 0 after the last.
        receive("B08", fieldList("", moved, 3 - moved) + stabled(moved));
        EXPECT_TRUE(moved < 3 ? told("NewUser_MoveHorseAgain", CStr(3 - moved)) : told("NewUser_GotoStable"));
    }
    EXPECT_EQ(gNewUser, 4);
    EXPECT_EQ(gStable.rows(), 3);
    // With the ranch empty there is no valid position, and 0 says so.
    EXPECT_EQ(gRanchSelect, 0);
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr, (std::vector<std::string>{"LoginScr", "Ranch", "MainScr"}));
}

}  // namespace
