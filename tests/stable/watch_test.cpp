// When the stable asks for results and payouts, what the device keeps of races, and what the panels with a result and a
// payout show.
#include "stable/watch.h"

#include <algorithm>
#include <filesystem>

#include "frame/frame_fixture.h"
#include "frame/pending_request.h"
#include "frame/saved_data.h"
#include "platform/gui_reading.h"
#include "platform/log.h"
#include "platform/store.h"
#include "stable/payout.h"
#include "stable/race_result.h"
#include "world/horses.h"
#include "world/meeting_clock.h"

namespace {

using namespace MainScrF;
using namespace PubF;
using namespace RaceF;
using namespace SaveDataF;
using namespace std::chrono_literals;

// Sets up the moment five seconds after the last race of meeting 1499 has started, with race 1 of
// meeting 1500 next, and asks what the stable would fetch. The tests enter horses, save bets and
// call look, which makes one round of checks and returns the request it started. Since no server
// answers, a test clears the marks of a running request itself before it looks again. Panels,
// further down, draws a result or payout panel and reads back its words.
struct Watch : testing::Test {
    Watch() {
        platform::setDataFolder(testing::TempDir() + "/watch" + std::to_string(::getpid()));
        gLang = 2;
        TxtF::Init_Language();
        gRAICount = 1500;
        gRAIRacNo = 1;
        gRAILastCount = 1499;
        gRAILastRacNo = 60;
        gRAILastGroup = 2;
        gRaceNoofSec[1][59] = 240;
        // Race 60 has another length in each group. The last meeting was of group 2, so its end
        // must follow from 1650; the 1000 of group 1 would make it end too early.
        gRaceDistance[1][60] = 1000;
        gRaceDistance[2][60] = 1650;
        gRaceStartTimeCur = lastStart + 240s;
        platform::setClock(lastStart + 5s);
    }
    ~Watch() override { std::filesystem::remove_all(platform::dataFolder()); }

    static void enter(std::int64_t meeting, int race) {
        const int row = gStable.append();
        gHORRegisterRaceCount[row] = meeting;
        gHORRegisterRaceNo[row] = race;
    }
    // Lets the stable check once for results and payouts, and closes its message box. Returns the request that this
    // starts, if any.
    std::string look() {
        CheckRacingWaitResult(question);
        CheckBetting(question);
        MsgBoxF::CloseMsgBox();
        MsgBoxF::Draw_MessageBox(0);
        // Clears the mark as it reads it, so that the next look reports a request only if a new
        // one was started.
        return std::exchange(NetProcessF::gNetProcessStart, false) ? NetProcessF::gConnectType : "";
    }

    const DateTime lastStart = StrToDate("2026/05/01 20:00:00");
    MsgBoxF::Question question;
};

TEST_F(Watch, TheLastRaceIsOverAfterItsLengthOrWhenThePlayerRodeIt) {
    EXPECT_FALSE(CheckRaceEnd(0, 0) || CheckRaceEnd(1499, 0) || CheckRaceEnd(1500, 1) || CheckRaceEnd(1501, 1));
    gDirectConnectResult = true;
    // Race 59 came before the last race, so it is over in any case and leaves the mark of the ride
    // for race 60.
    EXPECT_TRUE(CheckRaceEnd(1499, 59));
    EXPECT_TRUE(CheckRaceEnd(1499, 60));
    EXPECT_FALSE(CheckRaceEnd(1499, 60)) << "the ride counts once";
    // At 149 seconds the race must still be running and at 159 it must be over, whichever way each
    // of the hundred calls turns out. The seconds between are left open.
    for (int draw = 0; draw < 100; ++draw) {
        platform::setClock(lastStart + 149s);
        EXPECT_FALSE(CheckRaceEnd(1499, 60));
        platform::setClock(lastStart + 159s);
        EXPECT_TRUE(CheckRaceEnd(1499, 60));
    }
}

TEST_F(Watch, ResultsOfHorsesComeBeforeBetsAndOneAtATime) {
    enter(1500, 1);
    enter(1499, 3);
    enter(1499, 2);
    // The number is larger than 32 bits can hold, so a server number cut short on its way through
    // the saved record would show.
    SaveBetting(1499, 3, 5'000'000'000, 42, {});
    // At five seconds race 60 is still running, so this bet is not ready. It holds up the bet on
    // race 4 saved after it, though that race is over.
    SaveBetting(1499, 60, 1, 42, {});
    SaveBetting(1499, 4, 1, 42, {});
    getSaveBetRace();
    for (const int row : {2, 3}) {
        EXPECT_EQ(look(), "R04");
        // A request for a result is still open, so a second look starts nothing until the test
        // ends it below.
        EXPECT_EQ(look(), "");
        EXPECT_EQ(gSelectHorseNo, row);
        gHORRegisterRaceCount[row] = 0;
        gResult_Process = false;
    }
    EXPECT_EQ(look(), "E02");
    EXPECT_EQ(look(), "");
    EXPECT_EQ(fieldList(gBetRaceCount, gBetRaceNo, gBetServerNo), fieldList(1499, 3, 5'000'000'000));
    UpdateBettingPaid(1499, 3);
    gCheckBetting = false;
    EXPECT_EQ(look(), "") << "the third bet waits for the second";
}

TEST_F(Watch, OldRecordsAreDeletedButUnpaidBetsAreKept) {
    gRAICount = 59;
    for (const int meeting : {59, 49, 55, 56, 1}) SaveBetting(meeting, 7, 3, 42, {});
    // Paid bets are kept for three meetings: at meeting 59 the one from 56 stays and the one from
    // 55 goes. The unpaid bet from meeting 1 stays however old it is.
    for (const int meeting : {49, 55, 56}) UpdateBettingPaid(meeting, 7);
    SaveKey("BET", getKey("BET") + fieldList("58B2"));  // a bet whose record is lost
    // Results are kept for 42 meetings, so 17 stays and 16 goes. Meeting 16 is saved twice to show
    // that no second entry is left behind.
    for (const int meeting : {54, 16, 17, 16}) SaveRaceResult(meeting, 7, fieldList(1));
    // Server numbers are kept for 14 meetings: 45 stays, and 44, again saved twice, goes.
    for (const int meeting : {54, 44, 45, 44}) SaveRaceServerNo(meeting, 7, 3);
    getSaveBetRace();
    DeleteOldRaceRecord();
    DeleteOldServerNo();
    EXPECT_EQ(getKey("BET"), fieldList("59B7", "56B7", "1B7"));
    EXPECT_EQ(getKey("49B7") + getKey("55B7") + getRaceResult(16, 7), "");
    EXPECT_EQ(fieldList(gSaveBets.rows(), gSaveBetRaceCount[1], gSaveBetRaceCount[2]), fieldList(2, 59, 1));
    EXPECT_EQ(getKey("RRI") + getKey("URI"), fieldList("54R7", "17R7", "54U7", "45U7"));
    EXPECT_EQ(fieldList(getRaceServerNo(44, 7), getRaceServerNo(45, 7)), fieldList(0, 3));
}

TEST_F(Watch, ABetWhoseRecordIsDamagedIsPaidAllTheSame) {
    gNewSave = true;
    // The server number is also stored apart from the bet. Meeting 1480 lies 20 back, beyond the
    // 14 that are kept, so the clean-up of the first start deletes it.
    SaveRaceServerNo(1480, 7, 5'000'000'000);
    SaveBetting(1480, 7, 5'000'000'000, 42, {"05"});
    std::string record = platform::savedFile().read("1480B7");
    // One changed bit in the record is enough to make it damaged.
    record[5] ^= 1;
    platform::savedFile().write("1480B7", record);
    for (int start = 0; start < 2; ++start) {  // the second start finds only the bet's own server number
        getSaveBetRace();
        DeleteOldServerNo();
        EXPECT_EQ(look(), "E02");
        EXPECT_EQ(fieldList(gBetRaceCount, gBetRaceNo, gBetServerNo), fieldList(1480, 7, 5'000'000'000));
        gCheckBetting = false;
    }
    UpdateBettingPaid(1480, 7);
    getSaveBetRace();
    EXPECT_EQ(look() + getKey("BET"), "");
}

struct Panels : Frame {
    // The frame draws through the member panel, so no frame may be drawn before make has filled
    // it. The reading of words is switched on before the screen opens.
    void show(std::unique_ptr<Panel> (*make)()) {
        platform::gui::reading = true;
        open(960, 640, [this] { panel->Draw(); });
        getRaceList();
        panel = make();
    }
    ~Panels() override { panel.reset(); }

    // The words whose middle lies in this area, in the order of drawing.
    static std::string read(Area area) {
        step();
        std::string words;
        for (const platform::gui::Shown& shown : platform::gui::onShow()) {
            const Rect at = shown.area;
            if (shown.kind == shown.words && isMouseOver(area, at.x + at.width / 2, at.y + at.height / 2))
                words += shown.text + '|';
        }
        return words;
    }
    std::unique_ptr<Panel> panel;
};

TEST_F(Panels, ThePayoutRoundsEachReturnDownAndAddsThemUp) {
    show(makePayout);
    gBetRaceNo = 7;
    gBetResultNo1 = 9, gBetResultNo2 = 2, gBetResultNo3 = 4;
    // The returns are 2.1 x 30 = 63, 2.5 x 3 = 7.5 and 1.5 x 1 = 1.5. Cut one by one they add up
    // to 71; cutting only the sum would give 72.
    gBetWinPay = 2.1f, gBetWinBet = 30, gBetPlacePay2 = 2.5f, gBetPlaceBet2 = 3, gBetPQPay3 = 1.5f, gBetPQBet3 = 1;
    const Area runners{228, 172, 150, 333}, returns{648, 172, 130, 380}, tierce{93, 467, 700, 37};
    EXPECT_EQ(read(runners), "9|9|2|4|2,9|2,9|4,9|2,4|");
    EXPECT_EQ(read(returns), "63|7|1|71|");
    EXPECT_EQ(read(tierce), "");
    // The bet on the first three is open but pays 0 so far, which is shown as no winner. With 8120
    // the total becomes 71 + 8120 = 8191, and the 10 special points are not part of it.
    gBetTierceOpen = gBetTBet = 1;
    EXPECT_EQ(read(tierce), "Tierce|9,2,4|No Winner|");
    gBetTPay = 8120;
    gBetSpecialPoint = 10;
    EXPECT_EQ(read(returns), "63|7|1|8120|8191|");
    screenshot("screenshots/panel_payout");
}

TEST_F(Panels, TheResultListsTheHorsesChangesAndThePrizesAfterDeductions) {
    show(makeRaceResult);
    gSelectHorseNo = gStable.append();
    gResult_RacNo = 1;
    while (gRaceSeries[1][gResult_RacNo] == 0) ++gResult_RacNo;
    // The rating is the only value that differs, so it is the only change listed.
    gOld_HORPoint = 60, gHORPoint[1] = 58;
    const Area changes{0, 132, 396, 340}, prizes{397, 180, 483, 290};
    EXPECT_EQ(read(changes), "Rating|60|58|");
    EXPECT_EQ(read(prizes), "No prize|");

    gOld_HORSpeedRatio = gHORPowerRatio[1] = gHORStartingRatio[1] = gOld_HORTurnRoundRatio = 0.8f;
    gHORSpeedRatio[1] = gOld_HORPowerRatio = gOld_HORStartingRatio = gHORTurnRoundRatio[1] = 0.6f;
    gHORStarting[1] = gOld_HORTurnRound = gHORControl[1] = gHORBornFlag[1] = 80;
    gOld_HORWeight = 1100, gHORWeight[1] = 1096;
    EXPECT_EQ(std::ranges::count(read(changes), '|'), 8 + 4);
    gResult_RunNo = 1;
    // The total is 1000 - 80 + 1200 + 5000 + 100 - 50 = 7170 credits, where each deduction stands
    // behind a dash. The diamonds add up to 60 + 300 = 360.
    gResult_WinCredits = 1000, gResult_SpecialCredits = 1200, gResult_FullWinCredits = 5000;
    gResult_GroupCredits = 100, gResult_ReduceJockeyCredits = 80, gResult_ReduceGroupCredits = 50;
    gResult_SpecialCoin = 60, gResult_FullWinCoin = 300;
    EXPECT_EQ(read({655, 180, 100, 290}), "1000|-|80|1200|5000|100|-|50|7170|");
    EXPECT_EQ(read({760, 180, 100, 290}), "60|300|360|");

    // From here a flaw reported while drawing fails the test, for each of the 60 races in all four
    // groups.
    platform::onFlaw = [](std::string_view flaw) { ADD_FAILURE() << flaw; };
    for (gResult_Group = 1; gResult_Group <= 4; ++gResult_Group)
        for (gResult_RacNo = 1; gResult_RacNo <= 60; ++gResult_RacNo) step();
    gResult_Group = gResult_RacNo = 1;
    gRaceRacecourse[1][1] = "Amberhurst Park";
    screenshot("screenshots/panel_result");
}

}  // namespace
