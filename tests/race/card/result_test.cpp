// The finishing order, what is kept of replays and dividends, and the horse's own result.
#include "race/card/result.h"

#include "app/game.h"
#include "frame/loading_box.h"
#include "net/numbered.h"
#include "race/calendar/all_rankings.h"
#include "race/card/card_fixture.h"
#include "stable/horse_result.h"
#include "stable/settlement.h"
#include "stable/stable.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"
#include "world/race_kind.h"

namespace {

using namespace MainScrF;
using namespace PubF;
using namespace RaceResultF;
using RaceF::gRAC_Result;

// Adds the handlers of the result requests to the card's fixture and makes 1500 the current
// meeting.
struct AfterTheRace : Card {
    AfterTheRace() {
        NetProcessF::addRaceResultRequests();
        RaceF::gRAICount = 1500;
    }
    // Gives the type of the request just started, or nothing. It clears the flag as it reads it,
    // so a request is reported once and cannot be taken for a later one.
    static std::string asked() {
        return std::exchange(NetProcessF::gNetProcessStart, false) ? NetProcessF::gConnectType : "";
    }
    static std::vector<int> order() { return {RunV.gRacRunResult.begin() + 1, RunV.gRacRunResult.end()}; }
};

TEST_F(AfterTheRace, TimesNeverGetShorterFromPlaceToPlace) {
    // Slot 1 holds the winner, so runner 4 is followed by 2, 9, 1 and 3. Runner 2 is raised to one
    // above 70000, and 9 to one above that. Runner 1 has no time, so 3 has nothing to be measured
    // against and keeps its own.
    RunV.gRacRunResult = {0, 4, 2, 9, 1, 3, 5, 6, 7, 8, 10, 11, 12};
    RunV.gRacRunTime[4] = 70'000;
    RunV.gRacRunTime[2] = 69'990;
    RunV.gRacRunTime[9] = 70'000;
    RunV.gRacRunTime[3] = 60'000;  // behind a runner without a time
    tidyResult();
    EXPECT_EQ(RunV.gRacRunTime[2], 70'001);
    EXPECT_EQ(RunV.gRacRunTime[9], 70'002);
    EXPECT_EQ(RunV.gRacRunTime[1], 0);
    EXPECT_EQ(RunV.gRacRunTime[3], 60'000);
}

TEST_F(AfterTheRace, TheCardSetsTheOrderOnlyWhenItHasPlaces) {
    gResultReplayMode = true;
    // The card has no places yet, so this order and the distance of 40 must survive.
    RunV.gRacRunResult = {0, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1};
    RunV.gRacRunWinDistance[5] = 40;
    tidyResult();
    EXPECT_EQ(order().front(), 12);
    EXPECT_EQ(RunV.gRacRunWinDistance[5], 40);

    // Indexed by runner, the value being the place. Runners 3 and 7 share place 1 and come in the
    // order of their numbers, while runner 9 with place 0 goes to the end.
    gRAC_Result = {0, 4, 5, 1, 6, 7, 8, 1, 3, 0, 9, 10, 11};  // a dead heat, and one without a place
    RaceF::gRAC_WinDistance[5] = 251.9f;
    tidyResult();
    EXPECT_EQ(order(), (std::vector{3, 7, 8, 1, 2, 4, 5, 6, 10, 11, 12, 9}));
    // The fraction is cut off, not rounded.
    EXPECT_EQ(RunV.gRacRunWinDistance[5], 251);
}

TEST_F(AfterTheRace, TheFirstReplayOfARaceStaysForFiveMeetings) {
    RaceF::gRAICount = 94;
    for (const int meeting : {94, 95, 96}) SaveReplay(meeting, 7, 3, "N");
    // At meeting 100 the five that count are 96 to 100, so 94 and 95 are gone.
    RaceF::gRAICount = 100;
    // A second replay of the same race is ignored, and "N" stays.
    SaveReplay(96, 7, 3, "later");
    SaveReplay(100, 7, 3, "new");
    EXPECT_EQ(getReplayStr(94, 7, 3) + getReplayStr(95, 7, 3) + getReplayStr(100, 7, 4), "");
    EXPECT_EQ(getReplayStr(96, 7, 3), "N");
    EXPECT_EQ(getReplayStr(100, 7, 3), "new");
}

TEST_F(AfterTheRace, AReplayIsRequestedAgainUnlessTheServerHasNone) {
    // The order matters: after each of the first two replies the next round must be able to ask
    // again. Only the last one, E with 1, is remembered, so the call after the loop answers
    // without a request.
    const std::pair<std::string, const char*> replies[] = {{fieldList("E", 2), ""},
                                                           {fieldList("", ""), "RacingResult_NoReplay"},
                                                           {fieldList("E", 1), "RacingResult_NoReplay"}};
    for (const auto& [reply, message] : replies) {
        PrepareReplay();
        EXPECT_EQ(asked(), "R09");
        receive("R09", reply);
        EXPECT_TRUE(told(message));
    }
    PrepareReplay();
    EXPECT_EQ(asked(), "");
    EXPECT_TRUE(told("RacingResult_NoReplay"));
    EXPECT_FALSE(gResultReplayMode);
}

TEST_F(AfterTheRace, DividendsAreKeptForEachRace) {
    PrepareBetResult();
    EXPECT_EQ(asked(), "R10");
    receive("R10", fieldList("", 2.5f, 1.1f, 1.2f, 1.3f, 14, 4, 5, 0, 8120));
    // Puts the order view back while checking, so that the later calls show for themselves whether
    // they switch to the dividends.
    EXPECT_EQ(std::exchange(gRaceResultInfo, orderView), dividendView);

    RaceCardF::gRaceCardRacNo = 8;
    receive("R10", fieldList("E", 1));
    EXPECT_TRUE(told("Bet_NoBetPayInfo"));
    // Wrong values on purpose: those found at the end must come from what was kept for race 7, not
    // from what was left here.
    gBetWinResult = gBetPQ3Result = gBetTResult = 9;
    PrepareBetResult();
    EXPECT_TRUE(told("Bet_NoBetPayInfo"));
    EXPECT_EQ(gRaceResultInfo, orderView);

    // Back to the first race, whose dividends are kept, so no request goes out.
    RaceCardF::gRaceCardRacNo = 7;
    PrepareBetResult();
    EXPECT_EQ(asked(), "");
    EXPECT_EQ(gRaceResultInfo, dividendView);
    EXPECT_EQ(fieldList(gBetWinResult, gBetPlace3Result, gBetPQ3Result, gBetTResult), fieldList(2.5f, 1.3f, 0, 8120));
}

TEST_F(AfterTheRace, AnswersToJockeyInstructionsCloseTheBoxUnlessTheyAreUnknown) {
    const std::pair<std::string, std::string> replies[] = {{fieldList(""), "RaceCard_JockeyGuideSuccess"},
                                                           {fieldList("E", 1), "RaceCard_NotStart"},
                                                           {fieldList("E", 3), "RaceCard_NoHorseRegister"},
                                                           {fieldList("E", 4), ""}};
    for (const auto& [reply, message] : replies) {
        RaceCardF::gRaceCardScreen = RaceCardF::customBox;
        receive("R05", reply);
        EXPECT_TRUE(told(message));
        // A reply without a message is the unknown one, and only that leaves the box open.
        EXPECT_EQ(RaceCardF::gRaceCardScreen == RaceCardF::customBox, message.empty());
    }
}

TEST_F(AfterTheRace, TheNextLoginPlaysNoOldReplay) {
    // Called for its effects alone, as the result is dropped, and before the reset that is tested.
    game::steps();
    gResultReplayMode = true;
    SettingF::Reset_Variable();
    EXPECT_FALSE(gResultReplayMode);
}

// The second horse of the stable has run in race 7 of meeting 1500 and its result is about to be
// fetched. The request is written here, before a test changes anything.
struct Homecoming : AfterTheRace {
    Homecoming() {
        gStable.append();
        gSelectHorseNo = gStable.append();
        // Too large for 32 bits, so an id that is cut short on its way shows up.
        gHORID[2] = 6'000'000'000;
        gHORPoint[2] = 61;
        gHORRegisterRaceCount[2] = 1500;
        gHORRegisterRaceNo[2] = 7;
        gResult_Process = true;
        sent = getData2(NetProcessF::requestSentAs("R04")->write(), gSep);
    }
    Fields sent;
};

TEST_F(Homecoming, EveryFieldFindsItsPlace) {
    // The first eight fields are skipped. What follows names the horse and the race it was
    // registered for.
    EXPECT_EQ(Fields(sent.begin() + 8, sent.end()), (Fields{"6000000000", "1500", "7"}));
    // The player has turned to another horse meanwhile. The result must still reach horse 2.
    gSelectHorseNo = 1;
    // Each field holds a number of its own, from 100 to 193, so two fields that change places are
    // noticed. The numbers 103, 104 and 147 are not looked at.
    receive("R04", fieldList("") + numbered(100, 193));
    EXPECT_TRUE(countFrom(100, gCoin, gCredits, gSpecialPoint));
    EXPECT_TRUE(countFrom(105, gActionCount, gActionRacNo, gUserNoofRace, gUserINT, gUserG1, gUserG2, gUserG3));
    EXPECT_TRUE(countFrom(112, gUserFirst, gUserSecond, gUserThird, gUserFourth, gUserLost));
    EXPECT_TRUE(countFrom(117, gUserSpecialList, gUserSpecialList2, gUserSpecialList3, gUserSpecialList4));
    EXPECT_TRUE(countFrom(121, gUserFullWin, gUserFullWin2, gUserFullWin3, gUserFullWin4));
    EXPECT_TRUE(countFrom(125, gUserNoofFullWin, gUserNoofFullWin2, gUserNoofFullWin3, gUserNoofFullWin4));
    EXPECT_TRUE(countFrom(129, gUserCupINT, gUserCupG1, gUserCupG2, gUserCupG3));
    EXPECT_TRUE(countFrom(133, gUserNoofTopTrainer, gUserNoofTopHorse, gDailyOneHorse, gUserRecordRank));
    EXPECT_TRUE(countFrom(137, gResult_RunNo, gResult_WinCredits, gResult_WinCoin));
    EXPECT_TRUE(
        countFrom(140, gResult_SpecialCredits, gResult_SpecialCoin, gResult_FullWinCredits, gResult_FullWinCoin));
    EXPECT_TRUE(countFrom(144, gResult_GroupCredits, gResult_ReduceJockeyCredits, gResult_ReduceGroupCredits));
    EXPECT_TRUE(countFrom(148, gHORAge[2], gHORAgeCount[2], gHORPoint[2], gHORWeight[2]));
    EXPECT_TRUE(countFrom(152, gHORStarting[2], gHORControl[2], gHORTurnRound[2], gHORBornFlag[2]));
    EXPECT_TRUE(countFrom(156, gHORMaxSpeed[2], gHORMinSpeed[2], gHORTopSpeed[2], gHORAllowTrain[2]));
    EXPECT_TRUE(countFrom(160, gHORRunningMethod[2], gHORRunningMethodPos[2]));
    EXPECT_TRUE(countFrom(162, gHORItemALevel[2], gHORItemBLevel[2], gHORItemCLevel[2], gHORItemDLevel[2]));
    EXPECT_TRUE(countFrom(166, gHORNoofRace[2], gHORINT[2], gHORG1[2], gHORG2[2], gHORG3[2]));
    EXPECT_TRUE(countFrom(171, gHORFirst[2], gHORSecond[2], gHORThird[2], gHORFourth[2], gHORLost[2]));
    EXPECT_TRUE(countFrom(176, gHORWinAmount[2], gHORCurRaceCount[2], gHORCurRecord[2], gHORCurPoint[2]));
    EXPECT_TRUE(countFrom(180, gHORResultList[2], gHORCupList[2], gHORCupList2[2], gHORCupList3[2], gHORCupList4[2]));
    EXPECT_TRUE(countFrom(185, gHORSpecialList[2], gHORSpecialList2[2], gHORSpecialList3[2], gHORSpecialList4[2]));
    EXPECT_TRUE(countFrom(189, gHORKingHorseList[2], gHORRunDebry[2], gHORJockeyTime[2]));
    EXPECT_TRUE(countFrom(192, gUSR_Champ_GRP_ID, gUSR_ChampG1_GRP_ID));
    // The points from before the race are put aside before the reply overwrites them with 150.
    EXPECT_EQ(gOld_HORPoint, 61);
    EXPECT_EQ(gHORRegisterRaceCount[2], 0);
    EXPECT_EQ(SaveDataF::getRaceResult(1500, 7), fieldList(137, 6'000'000'000));
    EXPECT_EQ(gMainScreen, raceResultScreen);
    EXPECT_TRUE(AllRankingF::gReadyShowAllRanking);
    EXPECT_FALSE(gResult_Process);
}

TEST_F(Homecoming, ItsNewCupIsCountedOnce) {
    RaceF::gRaceClass[RaceF::CheckGroupFromRacCount(1500)][7] = 8;
    gHORCupList[2] = "03";
    gHORCupG1[2] = 1;
    // The same result arrives twice. Only the first adds 07 to the list "03", so the count goes
    // from 1 to 2 and stays there.
    for (int told = 0; told < 2; ++told) {
        Fields fields(95);
        // Field 0 is the status, so field 82 is the one numbered 181 in the test above: the cup
        // list.
        fields[82] = "0307";
        std::string reply;
        for (const std::string& field : fields) reply += field + gSep;
        receive("R04", reply);
        EXPECT_EQ(gHORCupG1[2], 2);
        // A result clears the registration, so it is set again for the second round.
        gHORRegisterRaceCount[2] = 1500;
        gHORRegisterRaceNo[2] = 7;
    }
}

TEST_F(Homecoming, AResultThatIsNotAvailableIsRequestedLater) {
    // Whatever the reason, the registration stays and the old points are untouched, so the result
    // can still be fetched after the wait of 30000.
    for (const std::string& reply : {fieldList("E", 1), fieldList("E", 2), fieldList("E", 9), fieldList("CB")}) {
        gResult_Process = true;
        gCheckRaceandBetting = 0;
        receive("R04", reply);
        EXPECT_FALSE(gResult_Process);
        EXPECT_EQ(gCheckRaceandBetting, 30000);
        EXPECT_EQ(gHORRegisterRaceNo[2], 7);
        EXPECT_EQ(gOld_HORPoint, 0);
    }
    // Three fields and 92 empty ones make the 95 of a full reply. It also ends the wait that the
    // loop left behind.
    receive("R04", fieldList("", 8, 1020) + std::string(92, gSep[0]));  // the player said yes to another try
    EXPECT_EQ(gCheckRaceandBetting, 0);
}

TEST_F(Homecoming, AHorseThatDidNotRunGetsItsFeeBack) {
    // A lone C settles nothing: the process goes on until the next reply.
    EXPECT_TRUE(receive("R04", fieldList("C")));
    EXPECT_TRUE(gResult_Process);
    receive("R04", fieldList("E", 3, 8, 1020, 1501, 4, 2, 55, 56));
    EXPECT_TRUE(told("RacingResult_HorseCancel"));
    EXPECT_EQ(fieldList(gCoin, gCredits, gActionCount, gActionRacNo, gUserJockeyCoupon),
              fieldList(8, 1020, 1501, 4, 2));
    EXPECT_TRUE(countFrom(55, gUSR_Champ_GRP_ID, gUSR_ChampG1_GRP_ID));
    EXPECT_EQ(gHORRegisterRaceNo[2], 0);
    // No race was run, so nothing is stored and no result screen opens, but the registration is
    // cleared.
    EXPECT_EQ(SaveDataF::getRaceResult(1500, 7), "");
    EXPECT_EQ(gMainScreen, noScreen);
    EXPECT_EQ(gCheckRaceandBetting, 0);
}

}  // namespace
