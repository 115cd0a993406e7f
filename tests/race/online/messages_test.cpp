// What the messages of a race server do to the race and to the player.
#include "race/online/messages.h"

#include <gtest/gtest.h>

#include "frame/constants.h"
#include "frame/loading_box.h"
#include "frame/message_box.h"
#include "net/race_link.h"
#include "race/calendar/all_rankings.h"
#include "race/card/card.h"
#include "race/engine/hooks.h"
#include "stable/horse_result.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/player_record.h"
#include "world/race_events.h"
#include "world/runners.h"
#include "zuva/championship.h"
#include "zuva/race_card.h"
#include "zuva/race_result.h"

namespace {

using PubF::fieldList;

// Joins one whole message: the code, gSep, the fields, then gInd as the end mark. Field lists can
// be appended to each other without anything between them, as positions() and finish() do.
template <class... Values>
std::string message(const std::string& code, const Values&... values) {
    return code + PubF::gSep + fieldList(values...) + PubF::gInd;
}

// Each test hands raw message text to the receive buffer and then looks at the global state that
// the handlers changed.
class OnlineMessages : public testing::Test {
  protected:
    // The clock is set to noon so that start times and heart dates can be compared exactly. The
    // link counts as streaming from the outset, which lets a test see a message close it.
    OnlineMessages() {
        TxtF::Init_Language();
        platform::setClock(PubF::StrToDate("2026/05/01 12:00:00"));
        ONetF::gOnlineStatus = ONetF::streaming;
    }
    static void receive(const std::string& text) {
        // Appending, not assigning, keeps whatever an earlier call left unread, so a test can
        // leave half a message or a queue behind.
        ONetF::gOnlineReceiveStr += text;
        ONetProcessF::OReceiveProcess();
    }
    // Five fields for each runner. Both numbers grow with the runner: runner 1 has 71 and 1,
    // runner 12 has 82 and 12, so runner 12 is ahead by either.
    static std::string positions(int runners) {
        std::string fields;
        for (int r = 1; r <= runners; ++r) fields += fieldList("A100~SS", "5~", 70 + r, r, "123");
        return fields;
    }
    // `order` lists the runners from the first place to the last. Times and margins follow in the order of their
    // numbers.
    static std::string finish(const std::vector<int>& order) {
        std::string fields = fieldList(98000, 1, 2, 3, 4, 5, 6);
        // One round mixes two orders: order[j] is the runner in place j + 1, while the time and
        // margin belong to runner j + 1. With {12, 3, 1, ...} the first round says that runner 12
        // won and that runner 1 took 1000.
        for (std::size_t j = 0; j < order.size(); ++j) fields += fieldList(order[j], 1000 + j, 10 * j);
        return "OR05" + std::string(PubF::gSep) + fields + PubF::gInd;
    }
};

TEST_F(OnlineMessages, TellWhenTheRaceStarts) {
    MainF::gRacingMode = 2;
    receive(message("OR01", "", 12));
    EXPECT_TRUE(RaceCardF::gConnectOnlineServer);
    EXPECT_EQ(PubF::DateToStr(RaceCardF::gOnlineStartTime), "2026/05/01 12:00:12");
    // A start that already lies five seconds back is moved up to the present, so the start time is
    // never earlier than the clock here.
    receive(message("OR01", "", -5));
    EXPECT_EQ(RaceCardF::gOnlineStartTime, platform::now());

    // With "E" the seconds left decide: at 7 the link stays open, at 2 it is closed and the player
    // is told that the race has started.
    receive(message("OR01", "E", 7));
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::streaming);
    receive(message("OR01", "E", 2));
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::closed);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_OnlineRaceStart"));
    EXPECT_FALSE(ZuvaRaceCardF::gBackScreen);
}

TEST_F(OnlineMessages, GiveTheRiderAHorse) {
    // Static, so that the hook below can count without capturing anything.
    static int started = 0;
    ONetProcessF::RaceStart = [] { ++started; };
    // A copy of the whole race state, to prove that a refused message writes nothing at all, not
    // just nothing to the ridden horse.
    const RaceState before = RunV;
    // Runners are numbered 1 to 12. Zero, a negative number, 13 and a huge number must be turned
    // away before they are used as an index.
    for (const int runner : {0, -1, 13, 2000000000}) receive(message("OR02", runner, 1, 2, 3, 4));
    EXPECT_EQ(started, 0);
    EXPECT_EQ(RunV, before);

    receive(message("OR02", 3, 90, 130, 70.5f, 2, 80, 85, 90, 95, 5000, 4000, 300, 200, 60, 70, 4711));
    EXPECT_EQ(started, 1);
    EXPECT_EQ(RunV.gRacUserControlHorse, 3);
    EXPECT_EQ(RunV.gRacRunCurSpeed[3], 70.5f);
    // 95 is the last of the run 80, 85, 90, 95 and lands in section 4, which shows that the four
    // values are stored in order.
    EXPECT_EQ(RunV.gRacHORRunningMethodPer[4][3], 95);
    EXPECT_EQ(RunV.gRacRunCurTopPower[3], 200);
    EXPECT_EQ(RunV.gRacUserGateRndNo[3], 4711);
    for (const int other : {2, 4}) EXPECT_EQ(RunV.gRacHORMaxSpeed[other], before.gRacHORMaxSpeed[other]);
}

TEST_F(OnlineMessages, WaitWhileTheRaceSceneLoads) {
    LoadingBoxF::gShowLoadingBox = true;
    // Two whole messages and the beginning of a third arrive together. While the loading box
    // shows, none of them may be used up.
    receive(message("OR03", 4) + message("OR03", 3) + "OR0");
    EXPECT_EQ(RunV.gRacCountDown, 5);
    LoadingBoxF::gShowLoadingBox = false;
    // Receiving nothing just runs the processing once more. Each pass takes a single countdown
    // message, so the count goes to 4 first and to 3 on the next pass.
    receive("");
    EXPECT_EQ(RunV.gRacCountDown, 4);
    receive("");
    EXPECT_EQ(RunV.gRacCountDown, 3);
    receive("");
    // Without its end mark the fragment stays in the buffer until the rest arrives.
    EXPECT_EQ(ONetF::gOnlineReceiveStr, "OR0");
}

TEST_F(OnlineMessages, MoveTheRunners) {
    RunV.gRacUserControlHorse = 3;
    RunV.gRacUserActionSend = "12";
    MainF::gOnlineRecDataCount = 500;
    // A rider's message begins with two values for the ridden horse, and the positions of all
    // twelve follow.
    receive("OR04\x1f" + fieldList(4000, 250) + positions(12) + "\x04");
    receive("OR04\x1f" + fieldList(3900, 240) + positions(12) + "\x04");
    EXPECT_EQ(RunV.gRacRunStrCount, 16);
    EXPECT_EQ(RunV.gRacRunHorStr[12], "A100~SSA100~SS");
    // Strings for the runners grow with each message, but the power is replaced: 3900 takes the
    // place of 4000.
    EXPECT_EQ(RunV.gRacRunCurPower[3], 3900);
    // The last field, "123", is split into digits: 1 for the left, 2 for the right and 3 for the
    // wind.
    EXPECT_EQ(RunV.gRacRunCamLeftBoom[7], 1);
    EXPECT_EQ(RunV.gRacRunCamRightBoom[7], 2);
    EXPECT_EQ(RunV.gRacRunWind[7], 3);
    EXPECT_EQ(RunV.gRacRunTheFastestHorseNo, 12);
    EXPECT_EQ(RunV.gRacUserActionSend, "");
    EXPECT_EQ(MainF::gOnlineRecDataCount, 0);

    RunV = {};
    // With no horse ridden, the message begins with the number of position blocks instead, here
    // two, so each runner's strings gain two entries at once.
    receive("OR04\x1f" + fieldList(2) + positions(12) + positions(12) + "\x04");
    EXPECT_EQ(RunV.gRacRunCurSpeedStr[1], "71~71~");
    EXPECT_EQ(RunV.gRacRunOtherStr[12], "123~123~");
    // The count claims far more blocks than were sent. Only the one that is there is read, which
    // makes three entries for runner 5 in all.
    receive("OR04\x1f" + fieldList(2000000000) + positions(12) + "\x04");
    EXPECT_EQ(RunV.gRacRunImageNoStr[5], "5~5~5~");
}

TEST_F(OnlineMessages, FinishARaceOfTheRaceCard) {
    MainF::gRacingMode = 2;
    receive(finish({12, 3, 1, 2, 4, 5, 6, 7, 8, 9, 10, 11}));
    EXPECT_EQ(RunV.gRacTotalTime, 0) << "the viewer has yet to see the finish";
    EXPECT_EQ(RunV.gRacRunResult[1], 12);
    EXPECT_EQ(RunV.gRacRunTime[1], 1000);
    EXPECT_EQ(RaceF::gRAC_Result[12], 1);
    EXPECT_EQ(RaceF::gRAC_WinDistance[3], 20);
    EXPECT_TRUE(MainF::gOnlineDataSendCompleted);
    EXPECT_EQ(RunV.gRacStatus, kRaceIdle);
    EXPECT_EQ(ONetF::gOnlineStatus, ONetF::closed);

    // With a horse ridden, the same message also sets the total and section times and moves the
    // race on to finished.
    RunV.gRacUserControlHorse = 3;
    receive(finish({12, 3, 1, 2, 4, 5, 6, 7, 8, 9, 10, 11}));
    EXPECT_EQ(RunV.gRacTotalTime, 98000);
    EXPECT_EQ(RunV.gRacTime[6], 6);
    EXPECT_TRUE(MainScrF::gDirectConnectResult);
    EXPECT_EQ(RunV.gRacStatus, kRaceFinished);
}

TEST_F(OnlineMessages, FinishAZuvaRace) {
    MainF::gRacingMode = 1;
    RunV.gRacUserControlHorse = 3;
    ZuvaMainF::gZuvaOnlineServerNo = 4;
    ZuvaMainF::awaitOnlineResult();
    NetProcessF::gServerDiffSec = -3600;  // the player's clock is an hour ahead
    PubF::gHeartDate = "2026/05/01 11:50:00";
    receive(finish({3, 1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12}));
    EXPECT_EQ(ZuvaRaceResultF::gZuvaResult_RunningResult, 1);
    // A win takes 30 minutes off: 11:50 becomes 11:20.
    EXPECT_EQ(PubF::gHeartDate, "2026/05/01 11:20:00");
    EXPECT_EQ(PubF::gUserZuvaOnlineChampPoint, 0);
    EXPECT_FALSE(AllRankingF::gReadyShowAllRanking);
    EXPECT_EQ(ZuvaMainF::gZuvaOnlineServerNo, 0);
    EXPECT_EQ(ZuvaMainF::gZuvaOnlineResultDue, PubF::DateTime::max()) << "and no login has to tell it";
    receive(finish({3, 1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12}));
    // Another 30 minutes would give 10:50, but the date stops at the server's present time, 11:00.
    EXPECT_EQ(PubF::gHeartDate, "2026/05/01 11:00:00");

    // The event runs from 10:00 to 12:00, so it is open at 11:00 server time. Only now do places
    // bring championship points.
    RecordF::gRaceEvents_StartDate[14] = "2026/05/01 10:00:00";
    RecordF::gRaceEvents_EndDate[14] = "2026/05/01 12:00:00";
    // Runner 3 comes second here and fifth in the next race. Together they make 10 points, one
    // second place and one loss.
    receive(finish({1, 3, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12}));
    receive(finish({1, 2, 4, 5, 3, 6, 7, 8, 9, 10, 11, 12}));
    EXPECT_EQ(PubF::gUserZuvaOnlineChampPoint, 10);
    EXPECT_EQ(PubF::gUserZuvaOnlineChampSecond, 1);
    EXPECT_EQ(PubF::gUserZuvaOnlineChampLost, 1);
    EXPECT_TRUE(AllRankingF::gReadyShowAllRanking);
}

TEST_F(OnlineMessages, ReportAFailedConnectionOnce) {
    ONetF::gOnlineStatus = ONetF::closed;
    ONetF::gOnlineError = ONetF::notConnected;
    ONetProcessF::ONetProcess(10);
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::question);
    EXPECT_EQ(ONetF::gOnlineError, ONetF::none);
    // This error comes while the question about the first one is still open, so its message has to
    // wait until that box is closed.
    ONetF::gOnlineError = ONetF::lost;
    ONetProcessF::ONetProcess(10);
    EXPECT_TRUE(MainF::gConfirmOnlineDisconnect);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_OnlineRaceConnectFalse")) << "that is read first";
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::question);
    MsgBoxF::CloseMsgBox();
    MsgBoxF::Draw_MessageBox(0);
    EXPECT_EQ(MsgBoxF::gMessage, TxtF::getMsg("ZuvaRace_OnlineConnectError"));
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::information);
    MsgBoxF::CloseMsgBox();
    MsgBoxF::Draw_MessageBox(0);
    EXPECT_FALSE(MsgBoxF::gShowMsgBox) << "once";
}

}  // namespace
