// The rules of entry, the timetable's rows and marks, and the server's answers to an entry.
#include <gtest/gtest.h>

#include <functional>

#include "frame/message_box.h"
#include "frame/session.h"
#include "frame/told.h"
#include "horse.h"
#include "net/replies.h"
#include "race/calendar/entry_dialog.h"
#include "race/calendar/race_list.h"
#include "race/calendar/timetable.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/jockeys.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"

namespace {

using namespace std::chrono_literals;
using namespace PubF;
using namespace RaceF;
using namespace RaceListF;
using TxtF::getMsg;

// Two fit horses, and race 20 of meeting 500 open to them; race 7 is the current one.
struct Entry : testing::Test {
    // Loads what stays the same for a whole test. The rest is in begin, which tests call again to
    // start over.
    Entry() {
        gLang = 2;
        TxtF::Init_Language();
        JockeyF::getJockeyList();
        NetProcessF::addRaceEntryRequests();
        platform::setClock(StrToDate("2026/05/01 12:00:00"));
        begin();
    }
    // Puts back the state that the rules read. Values that it does not name, such as credits and
    // coupons, keep what an earlier step gave them.
    static void begin() {
        getRaceList();
        gRAICount = gRAINextCount = gSelectRacCount = 500;
        gRAIRacNo = 7;
        gRAINextRacNo = 8;
        gRaceStartTimeCur = serverNow() + 100s;
        gSelectRacNo = 20;
        // Changes race 20 of list 1 only after getRaceList has run, so that the tests do not
        // depend on the conditions in the race list.
        race(6, "");
        gRaceDistance[1][20] = 1600;
        gRaceActionPoint[1][20] = 3;
        gRaceRegisterCredits[1][20] = 10;
        gStable.clear();
        for (const char* name : {"First", "Second"}) {
            const int row = gStable.append();
            // Rows count from 1, so the horses have the ids 101 and 102. The replies below use 101
            // to mean the first.
            gHORID[row] = 100 + row;
            gHORName[row] = name;
            gHORCondition[row] = 2;
            gHORAge[row] = 4;
            gHORPoint[row] = 70;
            gHORDistance[row] = 1600;
            gHORAllowTrain[row] = 1;
        }
        MainScrF::gSelectHorseNo = 1;
        MsgBoxF::CloseMsgBox();
    }
    static void race(int raceClass, const std::string& condition, int international = 0) {
        gRaceClass[1][20] = raceClass;
        gRaceCondition[1][20] = condition;
        gRaceInt[1][20] = international;
        // Class 8 races get a top weight of 126 and the others none.
        gRaceWT[1][20] = raceClass == 8 ? 126 : 0;
    }
    // Notes an entry for meeting 500 as if the server had confirmed it, with jockey 2.
    static void enter(int horse, int number) {
        gHORRegisterRaceCount[horse] = 500;
        gHORRegisterRaceNo[horse] = number;
        gHORRegisterJOC_ID[horse] = 2;
    }
    static void send() { NetProcessF::requestSentAs("R01")->write(); }
};

TEST_F(Entry, IsJudgedByTheFirstRuleThatApplies) {
    // Each case names only what differs from begin, and an unchanged start is recommended. Cases
    // with two changes fix the order of the rules: condition 3 alone gives noReason, but with a
    // stablemate in the race the answer is stablemateEntered. The ratings are tried on both sides
    // of a limit, such as 104 and 105.
    const std::pair<std::function<void()>, Reason> cases[] = {
        {[] {}, recommended},
        {[] { gStable.clear(); }, noReason},
        {[] { gHORCoinChamp_Count[1] = 501; }, noReason},
        {[] { gHORCoinChamp_Count[1] = 500; }, recommended},
        {[] { gHORCoinChamp_Count[1] = 500, race(8, "", 1); }, noReason},
        {[] { enter(1, 7), enter(2, 20); }, noReason},
        {[] { enter(1, 20); }, horseEntered},
        {[] { enter(1, 21); }, noReason},
        {[] { enter(1, 21), enter(2, 20); }, stablemateEntered},
        {[] { gHORCondition[1] = 3, enter(2, 20); }, stablemateEntered},
        {[] { gHORCondition[1] = 3; }, noReason},
        {[] { gHORAge[1] = 11; }, noReason},
        {[] { gHORAge[1] = 2; }, noReason},
        {[] { gRAIRacNo = 20, race(8, "", 1); }, entryClosed},
        {[] { gHORPoint[1] = 114, race(8, "", 1); }, ratedBelow115},
        {[] { gHORPoint[1] = 115, race(8, "G1", 1); }, needsGradeOneWin},
        {[] { gHORPoint[1] = 104, race(8, ""); }, ratedBelow105},
        {[] { gHORPoint[1] = 105, race(8, ""); }, recommended},
        {[] { race(6, "F"); }, maresOnly},
        {[] { gHORAge[1] = 3, race(6, "W1/A4/"); }, needsWin},
        {[] { gHORFirst[1] = 1, race(6, "W2/A4/"); }, needsTwoWins},
        {[] { gHORAge[1] = 3, race(6, "A4"); }, fourYearOldsOnly},
        {[] { gHORRunDebry[1] = 1, race(6, "A4"); }, ranInDerby},
        {[] { race(6, "R05"); }, recommended},
        {[] { gHORDistance[1] = 1800, gHORAllowTrain[1] = 0; }, wrongDistance},
        {[] { gHORAllowTrain[1] = 0, gHORG1[1] = 4, race(7, ""); }, veryTired},
        {[] { gHORG1[1] = 4, race(7, ""); }, carriesTopWeight},
    };
    for (const auto& one : cases) {
        // The changes are made to globals and would add up from case to case without this.
        begin();
        one.first();
        EXPECT_EQ(getRegisterMsg(500, 20), one.second) << "case " << &one - cases;
    }
}

TEST_F(Entry, ConditionsHaveTheirTexts) {
    // The parts of a code are split by slashes. An age counts only with a slash after it: W1/A4/
    // names it, W1/A4 and A4 do not. It is placed first, and beside two wins it is left out. Race
    // numbers lose their leading zero, and any text ends in a carriage return.
    for (const auto& [code, text] : {std::pair{"W1/A4", "Win once\r"},
                                     {"W2/A4/", "Win twice\r"},
                                     {"W1/A4/", "4 y.o./Win once\r"},
                                     {"A4", ""},
                                     {"R05", "Race no.5\r"},
                                     {"G1/R12", "GI win/Race no.12\r"},
                                     {"W1/A4/R03", "4 y.o./Win once/Race no.3\r"}}) {
        race(6, code);
        EXPECT_EQ(getRaceCondition(1, 20, true), text);
    }
    // The code is still the last one of the loop, with R03. Without the short form, the text holds
    // the description of race 3 instead of its number.
    EXPECT_NE(getRaceCondition(1, 20, false).find(gRaceDesc[1][3]), std::string::npos);
}

TEST_F(Entry, NeedsRoomActionPointsAndTheFee) {
    gVIPMaxRanchHorse[0] = 30;
    gRanchHorse = 30;
    gMaxActionPoint = 3;
    gCredits = 10;
    // Everything is just enough: 30 horses in 30 places, 3 action points and 10 credits.
    EXPECT_TRUE(CheckRegisterValid());
    // Returns the message of this check alone, as the box is closed first, or nothing if the entry
    // is valid.
    const auto refusal = [] {
        MsgBoxF::CloseMsgBox();
        return CheckRegisterValid() ? "" : MsgBoxF::gMessage;
    };
    gCredits = 9;
    EXPECT_EQ(refusal(), getMsg("User_NoCredits", "9"));
    // The credits are still too few, but the message is about action points. No shortage is
    // repaired below, so each new message shows a rule that comes before the earlier ones.
    gMaxActionPoint = 2;
    EXPECT_EQ(refusal(), getMsg("User_NoActionPoint", "3", "2"));
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::coinOffer);
    // A new horse counts too: 30 + 1 is more than the 30 places, so more action points would not
    // help and are not offered.
    gNewHorse = 1;
    refusal();
    EXPECT_NE(MsgBoxF::gMessageMode, MsgBoxF::coinOffer);
    gRAIRacNo = 20;
    EXPECT_EQ(refusal(), getMsg("Register_Message1"));
}

TEST_F(Entry, WhenItClosesOnlyItsOwnQuestionGoes) {
    EntryDialog dialog;
    // Makes race 20 the current one, which ends its entries, and returns the message that is left
    // on show.
    const auto closes = [&] {
        gRAIRacNo = 20;
        dialog.closeWhenTooLate();
        EXPECT_FALSE(dialog.isOpen());
        return messageOnShow();
    };
    dialog.open(recommended);
    // This question belongs to the entry, so it gives way to the message that entries are closed.
    offerActionPoints(3);
    EXPECT_EQ(closes(), getMsg("Register_Message1"));
    begin();
    dialog.open(recommended);
    NetProcessF::CheckStandardError("C", "");  // the action points may have been bought
    // The connection error is not the dialog's own, so it must stay, together with its retry.
    EXPECT_EQ(closes(), getMsg("Sys_DataTransferError"));
    EXPECT_TRUE(NetProcessF::gConnectRetry);
}

TEST_F(Entry, IsNotedForTheHorseThatItWasSentFor) {
    gCredits = 50;
    send();
    // The selection changes while the reply is on its way. The entry must still go to the first
    // horse.
    MainScrF::gSelectHorseNo = 2;
    EXPECT_TRUE(receive("R01", fieldList("", 40, 3, 500))) << "cut short, so sent again";
    // Both values in one sum: 50 + 0. Had the short reply been applied, it would be 40 + 20.
    EXPECT_EQ(gCredits + gHORRegisterRaceNo[1], 50);
    receive("R01", fieldList("", 40, 3, 500, 10));
    EXPECT_EQ(fieldList(gCredits, gUserJockeyCoupon, gActionCount, gActionRacNo), fieldList(40, 3, 500, 10));
    EXPECT_EQ(CheckUserRegister(500, 20), 1);
    EXPECT_EQ(MsgBoxF::gMessage, getMsg("Register_Success", "First", JockeyF::gJOCName[1]));
}

TEST_F(Entry, RefusalsUpdateWhatTheGameKnows) {
    // Starts over with the second horse in race 20, sends an entry for the first and answers with
    // a refusal. Field lists can be joined because each field brings its own separator.
    const auto refused = [](const std::string& fields) {
        begin();
        enter(2, 20);
        send();
        receive("R01", fieldList("E") + fields);
        return messageOnShow();
    };
    practice::Horse horse = practice::newcomer(0, 101, serverNow());
    horse.entryJockey = 9;
    // The new name in the message shows that the record in the reply has replaced the first
    // horse's row.
    EXPECT_EQ(refused(fieldList(2) + horse.record()),
              getMsg("Register_Message2", "Morning Post", JockeyF::gJOCName[9]));
    EXPECT_EQ(refused(fieldList(3)), getMsg("Register_Message3", "Second", JockeyF::gJOCName[2]));
    // The setup holds no 62, so it must come from the record.
    EXPECT_EQ(refused(fieldList(5) + horse.record()), getMsg("Register_Message5", "62"));
    EXPECT_EQ(refused(fieldList(21, 101)), getMsg("Register_Message21"));
    EXPECT_EQ(gHORName[1], "First") << "half a record is none";
    // An unknown code gives no message, and even a complete record with it is ignored.
    EXPECT_EQ(refused(fieldList(13) + horse.record()), "");
    EXPECT_EQ(gHORName[1], "First");
    EXPECT_EQ(refused(fieldList(24, 7)), getMsg("User_NoJockeyCoupon"));
    gMaxActionPoint = 100;
    // Points are full again at race 45 of meeting 501. From race 7 of meeting 500 that is 60 + 45
    // - 7 = 98 races, one point each, so 100 - 98 = 2 are left and 3 are needed.
    EXPECT_EQ(refused(fieldList(25, 501, 45)), getMsg("User_NoActionPoint", "3", "2"));
    EXPECT_EQ(MsgBoxF::gMessageMode, MsgBoxF::coinOffer);
    refused(fieldList(23, 4));
    refused(fieldList(26, 31, 2));
    // The coupons come from the refusal with code 24, three calls earlier, since begin does not
    // reset them.
    EXPECT_EQ(fieldList(gUserJockeyCoupon, gCredits, gRanchHorse, gNewHorse), fieldList(7, 4, 31, 2));
}

TEST_F(Entry, TimetableRunsOnIntoTheNextMeeting) {
    gRAIRacNo = 58;
    const int row = gGroupSchedule.append();
    gRGS_RaceCount[row] = 501;
    gRGS_Group[row] = 3;
    const auto listed = [](int row) {
        return fieldList(raceInRow(row).meeting, raceInRow(row).group, raceInRow(row).number);
    };
    // Row 1 is the current race, 58, so row 3 is the last of the meeting and row 4 begins the
    // next, with the list from its schedule.
    EXPECT_EQ(listed(3), fieldList(500, 1, 60));
    EXPECT_EQ(listed(4), fieldList(501, 3, 1));
    gSelectTimeTable = lastMeeting;
    // A past meeting is shown from its first race, so row 4 is race 4. It has no schedule row and
    // uses list 1.
    EXPECT_EQ(listed(4), fieldList(499, 1, 4));
}

TEST_F(Entry, TimetableMarksWonRacesAndDoublePrizes) {
    // Two digits for each race won: 05 and 12. Race 51 must not be found across the two pairs.
    gUserFullWin2 = "0512";
    gEVE_DoublePrize = 1;
    // Numbers are matched between commas, so neither 1 nor 5 is found inside 15.
    gEVE_DoublePrize_Gift = ",3,15,";
    gEVE_DoublePrize_StartDate = "2026/05/01 11:00:00";
    gEVE_DoublePrize_EndDate = "2026/05/01 13:00:00";
    for (int number = 1; number <= 60; ++number) {
        EXPECT_EQ(CheckFullWin(2, number), number == 5 || number == 12);
        EXPECT_FALSE(CheckFullWin(1, number) || CheckFullWin(5, number));
        EXPECT_EQ(CheckRacePrizeX2(number, serverNow()), number == 3 || number == 15);
    }
    // These are exactly the start and the end, 11:00 and 13:00, and neither belongs to the event.
    EXPECT_FALSE(CheckRacePrizeX2(3, serverNow() - 1h) || CheckRacePrizeX2(3, serverNow() + 1h));
}

}  // namespace
