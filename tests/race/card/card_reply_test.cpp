#include "frame/loading_box.h"
#include "frame/random.h"
#include "frame/utf8_hex.h"
#include "race/calendar/race_list.h"
#include "race/card/card_fixture.h"
#include "race/card/running_method.h"
#include "world/top_bar.h"
#include "zuva/level_start.h"

namespace {

using namespace RaceCardF;
using namespace RaceF;
using PubF::fieldList;

// Every field of a record holds its own number, plus 100 for each runner.
std::string page(int first, int last, int cursor, int weather, int ownResult = 0) {
    std::string text = fieldList("", weather, 1, 9000, "10.0.0.7", 1, 2, 3, "odds", "race", 5'000'000'001, cursor);
    for (int field = 11; field <= 23; ++field) text += fieldList(field);
    text += fieldList("12", last - first + 1);
    for (int runner = first; runner <= last; ++runner) {
        PubF::Fields record;
        for (int field = 0; field < 78; ++field) record.push_back(PubF::CStr(100 * runner + field));
        record[0] = PubF::CStr(runner);
        record[2] = runner == 3 || runner == 9 ? "42" : "0";
        record[7] = PubF::CStr(ownResult);
        record[29] = PubF::gStrToUTF8("飛馬");
        record[71] = "6000000000";
        for (const std::string& field : record) text += fieldList(field);
    }
    return text;
}

TEST_F(Card, IsFetchedAgainAfterALevelsFieldHasTakenItsPlace) {
    receive("R02", page(1, 12, 0, 1));
    ASSERT_TRUE(holdsRace(1500, 7));
    ZuvaMainF::chooseRace(ZuvaMainF::RaceKind::record);  // which may turn out to have no replay
    EXPECT_FALSE(holdsRace(1500, 7));
}

TEST_F(Card, ComesInPages) {
    EXPECT_TRUE(receive("R02", page(1, 7, 7, 3)));
    EXPECT_FALSE(holdsRace(1500, 7));
    EXPECT_FALSE(receive("R02", page(8, 12, 0, 1)));
    EXPECT_TRUE(holdsRace(1500, 7));
    EXPECT_EQ(LoadingBoxF::gLoadingSceneArr.back(), "RaceCard");
    EXPECT_EQ(SaveDataF::getRaceServerNo(1500, 7), 5'000'000'001);

    EXPECT_EQ(gRaceWeather, 3) << "of the first page";
    EXPECT_EQ(std::tuple(gRaceIP, gRaceViewerTCPPort, PubF::gRndServerSeed), std::tuple("10.0.0.7", 3, "race"));
    EXPECT_EQ(std::tuple(PubF::gActionRacNo, PubF::gNewGift, PubF::gNewGroupMail), std::tuple(12, 18, 22));
    EXPECT_TRUE(gEasyControlBox_Select);
    EXPECT_EQ(RunV.gRacUserControlHorse, 9) << "the later of two";
    for (const int n : {1, 12}) {
        const int base = 100 * n;
        EXPECT_EQ(gRAC_HOR_Name[n], "飛馬");
        EXPECT_EQ(gRAC_GRP_ID[n], 6'000'000'000);
        EXPECT_EQ(RunV.gRacRunStandNo[n], base + 6);
        EXPECT_EQ(RunV.gRacRunTime[n], base + 9);
        EXPECT_EQ(RunV.gRacUserSilks[n][9], base + 20);
        EXPECT_EQ(gRAC_USR_NoofTopHorse[n], base + 28);
        EXPECT_EQ(RunV.gRacHORMinSpeed[n], base + 40);
        EXPECT_EQ(RunV.gRacHORRunningMethodPos[n], PubF::CStr(base + 45));
        EXPECT_EQ(gRAC_HOR_LineColor[n], base + 60);
        EXPECT_EQ(gRAC_HOR_TopHorse[n], base + 66);
        EXPECT_EQ(gRAC_GRP_TopCup6[n], base + 77);
        EXPECT_GT(gRAC_BetWin[n], 1);
    }

    receive("R02", page(2, 3, 0, 1, 5));
    EXPECT_EQ(gRAC_HOR_Name[1], "") << "a first page clears the last card";
    EXPECT_EQ(RunV.gRacUserControlHorse, 0) << "that race has been run";
}

TEST_F(Card, EndsWhenItsPagesLeadNowhere) {
    EXPECT_TRUE(receive("R02", page(1, 7, 7, 1)));
    EXPECT_FALSE(receive("R02", page(1, 7, 7, 1)));
    EXPECT_FALSE(receive("R02", page(1, 0, 9, 1)));
}

TEST_F(Card, RefusedHalfWayBeginsAnewNextTime) {
    receive("R02", page(1, 7, 7, 1));
    receive("R02", fieldList("E", 1));
    EXPECT_TRUE(told("RaceCard_RaceCancel"));
    EXPECT_EQ(PubF::gRaceCardLastNo, 0);
    EXPECT_FALSE(holdsRace(1500, 7));

    receive("R02", fieldList("E", 3, 1502, 4));
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::coinOffer);
    EXPECT_TRUE(RaceListF::gConfirmChangeActionPoint);
    EXPECT_EQ(PubF::gActionCount, 1502);
}

TEST_F(Card, AnotherRunningMethodHasItsPrice) {
    PubF::gVIPRaceChangeRM = {0, 0, 0, 50, 50, 50, 50};
    PubF::gUserVIP = 1;
    PrepareChangeRM();
    EXPECT_TRUE(told("RaceCard_ChangeRMVIP", "3"));
    PubF::gUserVIP = 3;
    PubF::gCredits = 49;
    PrepareChangeRM();
    EXPECT_TRUE(told("User_NoCredits", "49"));
    EXPECT_FALSE(NetProcessF::gNetProcessStart);

    PubF::gCredits = 100;
    slip.BetFullCredits(win);
    RunV.gRacUserControlHorse = 9;
    gRaceCardScreen = runningMethodBox;
    receive("R11", fieldList("E", 2));
    EXPECT_TRUE(told("RaceCard_ChangeRMRaceFinish"));
    EXPECT_EQ(gRaceCardScreen, runningMethodBox);
    receive("R11", fieldList("", 50, "283700", "328406499"));
    EXPECT_TRUE(told("RaceCard_ChangeRMSuccess"));
    EXPECT_EQ(gRaceCardScreen, noBox);
    EXPECT_EQ(RunV.gRacHORTopSpeed[9] + RunV.gRacHORRunningMethod[9], "283700328406499");
    cancelPendingBets();
    EXPECT_EQ(PubF::gCredits, 50) << "the server's balance never paid for the pending stakes";
}

}  // namespace
