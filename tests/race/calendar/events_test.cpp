// The events reply: groups of one to twelve fields, where one wrong step shifts all that follows.
#include "world/events.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "frame/message_box.h"
#include "frame/utf8_hex.h"
#include "net/replies.h"
#include "net/requests.h"
#include "platform/store.h"
#include "race/calendar/events_requests.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"
#include "world/world_tour.h"

using namespace PubF;
using namespace std::chrono_literals;

// A fixture that gives a test its own data folder, named after the process, so that nothing saved
// by another process is found in it; the destructor removes it. The clock stands at 12:30:00, and
// the expected dates further down are that time plus the seconds in a reply.
struct EventsReply : testing::Test {
    EventsReply() {
        platform::setDataFolder(device);
        TxtF::Init_Language();
        NetProcessF::addEventsRequests();
        setClock("2026/05/01 12:30:00");
    }
    ~EventsReply() override { std::filesystem::remove_all(device); }

    const std::string device = testing::TempDir() + "/events" + std::to_string(::getpid());

    // gLastGetRaceNoDate is emptied before getCurRaceInfo is called, so that no date remembered
    // from the former clock is left when the meeting is worked out for the new one.
    static void setClock(const char* time) {
        platform::setClock(StrToDate(time));
        RaceF::gLastGetRaceNoDate = {};
        RaceF::getCurRaceInfo();
    }
    static void receive(const std::string& data) {
        NetProcessF::gConnectType = "U09";
        deliver("U09", data);
    }
};

TEST_F(EventsReply, FieldsOfEveryGroupReachTheirVariables) {
    const std::int64_t meeting = RaceF::gRAICount;
    // Enters the stable's first horse for the next meeting. The race list sent for meeting + 1
    // below is 2, which is why gHORRegisterGroup[1] must become 2.
    gHORRegisterRaceCount[gStable.append()] = meeting + 1;
    gBuyHorseEvents_Detail = true;
    // Times are seconds from now, and a negative one lies in the past: 60 gives 12:31:00 and -60
    // gives 12:29:00. An event that is off sends a lone 0 without the rest of its group, as the
    // second season championship does here; a reader that skipped a fixed number of fields would
    // lose its place.
    receive(fieldList("", 77, "2026/04/27") +                                      //
            fieldList(1, 60, 1, 5, 1, 5, 1, gStrToUTF8("飛馬"), 120) +             // draw, two unlisted, world tour
            fieldList(1, -1, 1, "bets", 1, -60, 180, "~3~5~") +                    // betting, double prizes
            fieldList(1, -60, 240, "~15~201~") +                                   // double items
            fieldList(1, -60, 300, "gift", 3, "Comet", 6, 1, 12, "Ghost", 5, 0) +  // series; there is no twelfth
            fieldList(1, -60, 360, 0, 1, -60, 420) +                               // season championships
            fieldList(meeting + 9, 480, 0, meeting + 3, 540) +                     // coin championship
            fieldList(3, meeting, 4, meeting + 1, 2, meeting + 2, 5));             // race lists; there is no fifth

    EXPECT_EQ(gNewsDate, "2026/04/27");
    EXPECT_EQ(gBuyHorseEvents_EndDate, "2026/05/01 12:31:00");
    EXPECT_FALSE(gBuyHorseEvents_Detail);
    EXPECT_EQ(RaceF::gRAW_CurHorse, "飛馬");
    EXPECT_EQ(gEVE_DoublePrize_Gift, ",3,5,");
    EXPECT_EQ(gEVE_DoubleItem_Gift, "~15~201~");
    EXPECT_EQ(gEVE_DoubleItem_StartDate, "2026/05/01 12:29:00");
    // The second horse of the series was sent with number 12, which does not exist, so its number
    // becomes 0 while the first horse keeps all its values.
    EXPECT_EQ(fieldList(gEVE_Series_No1, gEVE_Series_HHC_Name1, gEVE_Series_HHC_Born1, gEVE_Series_No2),
              fieldList(3, "Comet", 1, 0));
    // The championship that is off leaves an empty date, and the one after it still gets its own
    // 420 seconds, 12:37:00.
    EXPECT_EQ(RecordF::gRaceEvents_EndDate[11], "");
    EXPECT_EQ(RecordF::gRaceEvents_EndDate[12], "2026/05/01 12:37:00");
    EXPECT_EQ(CoinChampF::gCCS_RaceCount, meeting + 9);
    EXPECT_EQ(CoinChampF::gCCS_Pre_Date, "2026/05/01 12:39:00");
    // Three lists were sent, but the one for meeting + 2 names the unknown list 5 and adds no row.
    EXPECT_EQ(RaceF::gGroupSchedule.rows(), 2);
    EXPECT_EQ(RaceF::gRAIGroup, 4);
    EXPECT_EQ(gHORRegisterGroup[1], 2);
    EXPECT_EQ(gEventCount1, 6);
    EXPECT_EQ(gEventCount2, 7);
    EXPECT_TRUE(gEventsAreNew);

    gNewUser = gFriendBonus = gFirstPay = gDailyOneHorse = 5;
    receive(fieldList("", 77, "2026/04/27"));  // ends early: nothing is on
    // One sum stands for four checks. Leftovers of the full reply, such as the counts 6 and 7,
    // would show in it.
    EXPECT_EQ(gEventCount1 + gEventCount2 + gEVE_Series_No1 + RaceF::gGroupSchedule.rows(), 0);
    EXPECT_FALSE(gEventsAreNew) << "the tutorial is not interrupted";
}

// The server names lists only from the current meeting on, so the list of a past meeting has to
// come from what the device kept of an earlier reply.
TEST_F(EventsReply, PastMeetingsKeepTheirRaceListsWithoutBeingNamedAgain) {
    const std::int64_t meeting = RaceF::gRAICount;
    const std::string nothingOn = fieldList("", 77, "", 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0);
    receive(nothingOn + fieldList(2, meeting, 3, meeting + 2, 4));
    setClock("2026/05/01 16:01:00");
    gHORRegisterRaceCount[gStable.append()] = meeting;
    // The second visit shows that the first one, which did not name the past meeting either, has
    // not lost its stored list.
    for (int visit = 0; visit < 2; ++visit) {
        RaceF::gGroupSchedule.clear();  // as in a game that has just been opened
        receive(nothingOn + fieldList(1, meeting + 1, 2));
        EXPECT_EQ(fieldList(gHORRegisterGroup[1], RaceF::gRAIGroup), fieldList(3, 2));
        // List 4 was announced for this meeting earlier, but the newest reply leaves it out. What
        // was kept must not stand in for a meeting still to come, so the answer falls back to 1.
        EXPECT_EQ(RaceF::CheckGroupFromRacCount(meeting + 2), 1) << "it has been changed since";
    }
}

// Covers both ways to fail, a refusal and a missing connection, and then the long pause after a
// success. That pause ends with the start of a meeting, not after a fixed time.
TEST_F(EventsReply, IsRequestedOnceAMeetingAndAgainAMinuteAfterAFailure) {
    for (const std::string& inVain : {fieldList("E", 1), fieldList("CB")}) {
        ASSERT_TRUE(RaceListF::eventsAreDue());
        receive(inVain);
        platform::setClock(platform::now() + 59s);
        EXPECT_FALSE(RaceListF::eventsAreDue());
        // This second completes the minute. The assertion at the top of the next round then finds
        // the request due again.
        platform::setClock(platform::now() + 1s);
    }
    EXPECT_TRUE(MsgBoxF::gShowMsgBox);
    receive(fieldList("", 77, ""));
    EXPECT_FALSE(RaceListF::eventsAreDue());
    setClock("2026/05/01 15:59:00");  // the next meeting's first race has not started
    EXPECT_FALSE(RaceListF::eventsAreDue());
    setClock("2026/05/01 16:01:00");
    EXPECT_TRUE(RaceListF::eventsAreDue());
}
