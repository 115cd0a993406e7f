/*
 * Feeds handwritten replies to the race card and checks which variables their fields reach and
 * when a card counts as complete. page() builds a reply of header fields and runner records; the
 * cursor in its header makes the game ask for the next page, and 0 ends the card. Only then does
 * holdsRace() accept the race. A refusal or the runners of a level make the held card invalid, so
 * it must be fetched from the start. The last test covers the paid change of running style, which
 * shares its balance with pending bets.
 */
#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/utf8_hex.h"
#include "net/numbered.h"
#include "race/card/card_fixture.h"
#include "race/card/result.h"
#include "race/card/running_method.h"
#include "world/club.h"
#include "world/top_bar.h"
#include "zuva/level_start.h"

namespace {

using namespace RaceCardF;
using namespace RaceF;
using PubF::fieldList;

// Every field of a record holds its own number, plus 100 for each runner.
std::string page(int first, int last, int cursor, int weather, int ownResult = 0) {
    // The server number exceeds 32 bits on purpose, so that a narrower type on the way would show.
    // The cursor is field 10 of the header, counted from 0.
    std::string text = fieldList("", weather, 1, 9000, "10.0.0.7", 1, 2, 3, "odds", "race", 5'000'000'001, cursor);
    for (int field = 11; field <= 23; ++field) text += fieldList(field);
    // The text 12 is the last header field, which lands in gEasyControlBox; the number of records
    // follows it.
    text += fieldList("12", last - first + 1);
    for (int runner = first; runner <= last; ++runner) {
        PubF::Fields record;
        // Field 5 of runner 3, for example, holds 305. The fields set below replace this number
        // where a test needs a particular value.
        for (int field = 0; field < 78; ++field) record.push_back(PubF::CStr(100 * runner + field));
        record[0] = PubF::CStr(runner);
        // Field 2 is the owner. Runners 3 and 9 belong to the fixture's user 42, and with pages
        // split after runner 7 they arrive in different replies.
        record[2] = runner == 3 || runner == 9 ? "42" : "0";
        // The result, where 0 means that the race has not been run yet.
        record[7] = PubF::CStr(ownResult);
        record[29] = PubF::gStrToUTF8("飛馬");
        record[71] = "6000000000";
        for (const std::string& field : record) text += fieldList(field);
    }
    return text;
}

TEST_F(Card, IsFetchedAgainAfterTheRunnersOfALevelReplacedIt) {
    receive("R02", page(1, 12, 0, 1));
    ASSERT_TRUE(holdsRace(1500, 7));
    // A level puts its own runners into the variables of the card. If the card still counted as
    // held, the race would be shown with them.
    ZuvaMainF::chooseRace(ZuvaMainF::RaceKind::record);  // even if the record turns out to have no replay
    EXPECT_FALSE(holdsRace(1500, 7));
}

TEST_F(Card, ComesInPages) {
    // Cursor 7 asks for more, so the first page alone must not pass for the whole card.
    EXPECT_TRUE(receive("R02", page(1, 7, 7, 3)));
    EXPECT_FALSE(holdsRace(1500, 7));
    EXPECT_FALSE(receive("R02", page(8, 12, 0, 1)));
    EXPECT_TRUE(holdsRace(1500, 7));
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr.back(), "RaceCard");
    EXPECT_EQ(SaveDataF::getRaceServerNo(1500, 7), 5'000'000'001);

    EXPECT_EQ(gRaceWeather, 3) << "of the first page";
    EXPECT_TRUE(gEasyControlBox_Select);
    EXPECT_EQ(RunV.gRacUserControlHorse, 9) << "the later of two";
    for (const int n : {1, 12}) {
        EXPECT_EQ(gRAC_HOR_Name[n], "飛馬");
        EXPECT_EQ(gRAC_GRP_ID[n], 6'000'000'000);
        EXPECT_GT(gRAC_BetWin[n], 1);
    }

    // The last cursor was 0, so this page starts a new card. It brings only runners 2 and 3, and
    // runner 1 of the old card must not remain. Runner 3 is the user's, but with result 5 there is
    // nothing left to control.
    receive("R02", page(2, 3, 0, 1, 5));
    EXPECT_EQ(gRAC_HOR_Name[1], "") << "a first page clears the last card";
    EXPECT_EQ(RunV.gRacUserControlHorse, 0) << "that race has been run";
}

// The values count up in the order of the reply, so a field skipped or read twice breaks the check
// of its own line and of those after it.
TEST_F(Card, EveryFieldFindsItsPlace) {
    using namespace PubF;
    using namespace UserGroupF;
    // 25 header fields, then one record, for runner 2. The record's values equal their positions,
    // 1 to 77, and they must be stored under the runner's number, not under the place in the
    // reply.
    receive("R02", fieldList("") + numbered(100, 124) + fieldList(1, 2) + numbered(1, 77));
    EXPECT_TRUE(countFrom(100, gRaceWeather, gRaceTierceOpen, gRaceTierceJackpot));
    EXPECT_TRUE(countFrom(103, gRaceIP, gRaceTCPPort, gRaceUDPPort, gRaceViewerTCPPort));
    EXPECT_TRUE(countFrom(107, gBetRndSeed, gRndServerSeed, gRaceCardServerNo, gRaceCardLastNo));
    EXPECT_TRUE(countFrom(111, gActionCount, gActionRacNo, gGroupAction, gGroupMsg));
    EXPECT_TRUE(countFrom(115, gGroupInfo_ChampIn_Count, gGroupInfo_ChampFight_Count, gFriendRequest));
    EXPECT_TRUE(countFrom(118, gNewGift, gNewHorse, gNewMail, gNewUserMail, gNewGroupMail));
    EXPECT_TRUE(countFrom(123, RaceResultF::gResult_TPay, gEasyControlBox));

    EXPECT_TRUE(countFrom(1, gRAC_HOR_ID[2], gRAC_USR_ID[2], gRAC_FBID[2], gRAC_JOC_ID[2], gRAC_BetPoint[2]));
    EXPECT_TRUE(
        countFrom(6, gRAC_DrawNo[2], gRAC_Result[2], gRAC_WinDistance[2], RunV.gRacRunTime[2], gRAC_USR_Name[2]));
    EXPECT_TRUE(countFrom(11, gRAC_USR_BodyStyle[2], gRAC_USR_BodyColour0[2], gRAC_USR_BodyColour1[2],
                          gRAC_USR_BodyColour2[2]));
    EXPECT_TRUE(countFrom(15, gRAC_USR_SleeveStyle[2], gRAC_USR_SleeveColour0[2], gRAC_USR_SleeveColour1[2],
                          gRAC_USR_SleeveColour2[2]));
    EXPECT_TRUE(
        countFrom(19, gRAC_USR_CapStyle[2], gRAC_USR_CapColour0[2], gRAC_USR_CapColour1[2], gRAC_USR_CapColour2[2]));
    EXPECT_TRUE(countFrom(23, gRAC_USR_INT[2], gRAC_USR_G1[2], gRAC_USR_First[2], gRAC_USR_NoofRace[2]));
    EXPECT_TRUE(countFrom(27, gRAC_USR_NoofTopTrainer[2], gRAC_USR_NoofTopHorse[2], gRAC_HOR_Name[2], gRAC_HOR_WT[2]));
    EXPECT_TRUE(countFrom(31, gRAC_HOR_Point[2], gRAC_HOR_Age[2], gRAC_HOR_NoofRace[2], gRAC_HOR_Sex[2]));
    EXPECT_TRUE(countFrom(35, gRAC_HOR_Weight[2], gRAC_HOR_Starting[2], gRAC_HOR_Control[2], gRAC_HOR_TurnRound[2]));
    EXPECT_TRUE(countFrom(39, gRAC_HOR_MaxSpeed[2], gRAC_HOR_MinSpeed[2], gRAC_HOR_Condition[2], gRAC_HOR_TopSpeed[2]));
    EXPECT_TRUE(countFrom(43, gRAC_HOR_Distance[2], gRAC_HOR_RunningMethod[2], gRAC_HOR_RunningMethodPos[2]));
    EXPECT_TRUE(countFrom(46, gRAC_HOR_Green[2], gRAC_HOR_Dirt[2], gRAC_HOR_Rain[2], gRAC_HOR_HR[2], gRAC_HOR_Hair[2]));
    EXPECT_TRUE(countFrom(51, gRAC_HOR_HA[2], gRAC_HOR_HB[2], gRAC_HOR_HC[2], gRAC_HOR_HD[2], gRAC_HOR_BodyMark[2]));
    EXPECT_TRUE(countFrom(56, gRAC_HOR_MarkColor1[2], gRAC_HOR_MarkColor2[2], gRAC_HOR_Pattern[2]));
    EXPECT_TRUE(countFrom(59, gRAC_HOR_PatternColor[2], gRAC_HOR_LineColor[2], gRAC_HOR_Father[2], gRAC_HOR_Mother[2]));
    EXPECT_TRUE(countFrom(63, gRAC_HOR_NoofTrain1[2], gRAC_HOR_NoofTrain2[2], gRAC_HOR_Fire[2], gRAC_HOR_TopHorse[2]));
    EXPECT_TRUE(countFrom(67, gRAC_HOR_INT[2], gRAC_HOR_G1[2], gRAC_HOR_First[2], gRAC_HOR_ResultList[2]));
    EXPECT_TRUE(countFrom(71, gRAC_GRP_ID[2], gRAC_GRP_Position[2], gRAC_GRP_Name[2]));
    EXPECT_TRUE(countFrom(74, gRAC_USR_TopCup1[2], gRAC_USR_TopCup2[2], gRAC_GRP_TopCup5[2], gRAC_GRP_TopCup6[2]));

    // The race is run with the same values, and a retry starts from them.
    EXPECT_EQ(fieldList(RunV.gRacUserID[2], RunV.gRacRunStandNo[2], RunV.gRacUserName[2], RunV.gRacHORPoint[2]),
              fieldList(2, 6, 10, 31));
    // Fields 11 to 22: body, sleeves and cap, each with a style followed by three colours.
    EXPECT_EQ(RunV.gRacUserSilks[2], (std::array{11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22}));
    EXPECT_TRUE(countFrom(36, RunV.gRacHORStarting[2], RunV.gRacHORControl[2], RunV.gRacHORTurnRound[2],
                          RunV.gRacHORMaxSpeed[2], RunV.gRacHORMinSpeed[2]));
    EXPECT_TRUE(countFrom(44, RunV.gRacHORRunningMethod[2], RunV.gRacHORRunningMethodPos[2], RunV.gRacHORGreen[2],
                          RunV.gRacHORDirt[2], RunV.gRacHORRain[2], RunV.gRacHORHR[2], RunV.gRacHORHair[2]));
    EXPECT_TRUE(countFrom(36, gRAC_HOR_Default_Starting[2], gRAC_HOR_Default_Control[2], gRAC_HOR_Default_TurnRound[2],
                          gRAC_HOR_Default_MaxSpeed[2], gRAC_HOR_Default_MinSpeed[2]));
    // Top speed is checked apart because field 41, the condition, lies between it and the minimum
    // speed.
    EXPECT_EQ(fieldList(RunV.gRacHORTopSpeed[2], gRAC_HOR_Default_TopSpeed[2]), fieldList(42, 42));
}

// The cursor alone is not trusted to end the paging. A page that repeats the cursor of the last
// one, or that has no records, stops it; otherwise such replies would have the game ask forever.
TEST_F(Card, AsksForNoMorePagesWhenOneBringsNothingNew) {
    EXPECT_TRUE(receive("R02", page(1, 7, 7, 1)));
    EXPECT_FALSE(receive("R02", page(1, 7, 7, 1)));
    EXPECT_FALSE(receive("R02", page(1, 0, 9, 1)));
}

TEST_F(Card, StartsFromTheFirstPageAfterARefusal) {
    receive("R02", page(1, 7, 7, 1));
    receive("R02", fieldList("E", 1));
    EXPECT_TRUE(told("RaceCard_RaceCancel"));
    // Cursor 0 makes the next request ask for the first page. Going on from 7 would complete a
    // card whose beginning has been given up.
    EXPECT_EQ(PubF::gRaceCardLastNo, 0);
    EXPECT_FALSE(holdsRace(1500, 7));

    // This refusal names another race, and its meeting, 1502, is kept for the coin offer.
    receive("R02", fieldList("E", 3, 1502, 4));
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::coinOffer);
    EXPECT_EQ(PubF::gActionCount, 1502);
}

TEST_F(Card, ChangingTheRunningStyleCostsCoins) {
    // The price by membership level, where 0 means not offered. Level 1 is told the first level
    // with a price, 3.
    PubF::gVIPRaceChangeRM = {0, 0, 0, 50, 50, 50, 50};
    PubF::gUserVIP = 1;
    PrepareChangeRM();
    EXPECT_TRUE(told("RaceCard_ChangeRMVIP", "3"));
    PubF::gUserVIP = 3;
    // One coin short of the price of 50: the player is told the balance, and no request is
    // started.
    PubF::gCredits = 49;
    PrepareChangeRM();
    EXPECT_TRUE(told("User_NoCredits", "49"));
    EXPECT_FALSE(NetProcessF::gNetProcessStart);

    PubF::gCredits = 100;
    // Leaves stakes pending while the change is paid for, so that the balance in the reply meets
    // coins already deducted.
    slip.BetFullCredits(win);
    RunV.gRacUserControlHorse = 9;
    gRaceCardScreen = runningMethodBox;
    receive("R11", fieldList("E", 2));
    EXPECT_TRUE(told("RaceCard_ChangeRMRaceFinish"));
    // A refusal leaves the box open for another try; only the success below closes it.
    EXPECT_EQ(gRaceCardScreen, runningMethodBox);
    receive("R11", fieldList("", 50, "283700", "328406499"));
    EXPECT_TRUE(told("RaceCard_ChangeRMSuccess"));
    EXPECT_EQ(gRaceCardScreen, noBox);
    // Both values are texts, so the sum joins them and checks the two at once.
    EXPECT_EQ(RunV.gRacHORTopSpeed[9] + RunV.gRacHORRunningMethod[9], "283700328406499");
    cancelPendingBets();
    EXPECT_EQ(PubF::gCredits, 50) << "the server's balance never paid for the pending stakes";
}

}  // namespace
