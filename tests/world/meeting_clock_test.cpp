/*
 * Checks how the current race is worked out from the server's time and the race lists. lookAt()
 * sets the device's clock, getCurRaceInfo() then fills the gRAI variables and gRaceStartTimeCur,
 * and the tests compare these with known times. A meeting has 60 races and takes about four hours.
 * The schedule rows say which race list a meeting uses, and a meeting without a row uses list 1.
 */
#include "world/meeting_clock.h"

#include <gtest/gtest.h>

#include "world/horses.h"

namespace {

using namespace RaceF;
using namespace std::chrono_literals;

class MeetingClock : public ::testing::Test {
  protected:
    // The server's clock is two minutes ahead of the device's.
    MeetingClock() {
        NetProcessF::gServerDiffSec = 120;
        getRaceList();
    }
    static void lookAt(const std::string& serverTime) {
        // The 120 seconds are taken off to get the device's time. The last look is put one second
        // back, because getCurRaceInfo() looks only once a second and would otherwise keep the old
        // race.
        platform::setClock(PubF::StrToDate(serverTime) - 120s);
        gLastGetRaceNoDate = platform::now() - 1s;
        getCurRaceInfo();
    }
    static std::string current() {
        return PubF::CStr(gRAICount) + " " + PubF::CStr(gRAIRacNo) + " " + PubF::DateToStr(gRaceStartTimeCur);
    }
    static void schedule(std::int64_t meeting, int group) {
        const int row = gGroupSchedule.append();
        gRGS_RaceCount[row] = meeting;
        gRGS_Group[row] = group;
    }
};

TEST_F(MeetingClock, FindsTheCurrentRace) {
    lookAt("2024/01/01 00:00:00");
    EXPECT_EQ(current(), "34722 2 2024/01/01 00:03:00");
    EXPECT_EQ(gRAILastRacNo, 1);
    EXPECT_EQ(gRAINextRacNo, 3);
    lookAt("2024/01/01 00:03:00");  // a race is current up to its very start
    EXPECT_EQ(gRAIRacNo, 2);
    lookAt("2024/01/01 00:03:01");
    EXPECT_EQ(current(), "34722 3 2024/01/01 00:07:30");
    lookAt("2024/01/01 00:10:00");
    EXPECT_EQ(current(), "34722 4 2024/01/01 00:11:30");
    lookAt("2024/01/01 03:53:00");
    EXPECT_EQ(current(), "34722 60 2024/01/01 03:54:00");
    EXPECT_EQ(gRAINextCount, 34723);
    EXPECT_EQ(gRAINextRacNo, 1);
    lookAt("2024/01/01 03:55:00");
    EXPECT_EQ(current(), "34723 1 2024/01/01 04:00:00");
    EXPECT_EQ(gRAILastCount, 34722);
    EXPECT_EQ(gRAILastRacNo, 60);
    lookAt("2025/12/31 20:00:01");
    // 730 days after 2024/01/01 make 4380 meetings at six a day, and 20:00 begins the sixth of
    // that day: 34722 + 4380 + 5 = 39107.
    EXPECT_EQ(gRAICount, 39107);
    lookAt("2025/12/31 23:59:59");
    EXPECT_EQ(current(), "39108 1 2026/01/01 00:00:00");
}

TEST_F(MeetingClock, EveryRaceStartsAtTheTimeThatWasListedAnHourBefore) {
    for (const auto& [meeting, group] : {std::pair{34723, 2}, {34726, 3}, {34727, 4}, {34731, 3}})
        schedule(meeting, group);
    int races = 0;
    // The loop runs from race 2 of meeting 34722 to race 1 of meeting 34734, which makes 59 + 11 *
    // 60 + 1 = 720 races. The last look in the body comes after the start and so moves on to the
    // next race.
    for (lookAt("2024/01/01 00:00:01"); gRAICount < 34734 || gRAIRacNo == 1; ++races) {
        const ScheduledRace race{gRAICount, gRAIGroup, gRAIRacNo, gRaceStartTimeCur};
        SCOPED_TRACE(current());
        lookAt(PubF::DateToStr(race.start - 1h));
        ASSERT_EQ(gRaceStartTime[race.group][race.number], race.start);
        ASSERT_TRUE(race.number > 1 || getDateTimeFromRacCount(race.meeting) == race.start);

        lookAt(PubF::DateToStr(race.start + 109s));  // the shortest takes 110 seconds
        ASSERT_EQ(startOfLastRace(), race.start);
        ASSERT_FALSE(raceIsOver(race.meeting, race.number));
        ASSERT_TRUE(raceIsOver(race.meeting, race.number, -101));
    }
    EXPECT_EQ(races, 720);
}

TEST_F(MeetingClock, TellsTheStartsOfLaterMeetings) {
    lookAt("2024/01/01 00:10:00");
    EXPECT_EQ(PubF::DateToStr(getDateTimeFromRacCount(gRAICount)), "2024/01/01 00:11:30");
    // Nine meetings of four hours are 36 hours from midnight. For the current meeting, the line
    // above gets the start of the current race instead.
    EXPECT_EQ(PubF::DateToStr(getDateTimeFromRacCount(gRAICount + 9)), "2024/01/02 12:00:00");
    EXPECT_EQ(PubF::DateToStr(getDateTimeFromRacCount(INT64_MAX)).substr(0, 5), "9999/");
}

TEST_F(MeetingClock, LooksOnceASecondAndFollowsAClockThatWasSetBack) {
    lookAt("2024/01/01 00:03:00");
    platform::setClock(platform::now() + 999ms);
    getCurRaceInfo();
    EXPECT_EQ(gRAIRacNo, 2);
    platform::setClock(platform::now() + 1ms);
    getCurRaceInfo();
    EXPECT_EQ(gRAIRacNo, 3);

    // Summer time ends on the device, and the next reply tells the new difference.
    platform::setClock(platform::now() - 1h + 5min);
    // The server's time is now 00:08:01, after race 3 at 00:07:30. The device's clock lies before
    // the last look, which must not hold back a new one.
    NetProcessF::gServerDiffSec += 3600;
    getCurRaceInfo();
    EXPECT_EQ(gRAIRacNo, 4);
}

TEST_F(MeetingClock, AScheduledRaceListMovesTheStartOfTheNextMeeting) {
    schedule(34722, 3);
    schedule(34724, 17);  // there is no list 17, so list 1 is used
    EXPECT_EQ(CheckGroupFromRacCount(34722), 3);
    EXPECT_EQ(CheckGroupFromRacCount(34723), 1);
    EXPECT_EQ(CheckGroupFromRacCount(34724), 1);
    EXPECT_EQ(CheckGroupFromRacCount(0), 1);
    lookAt("2024/01/01 00:00:01");
    EXPECT_EQ(current(), "34722 2 2024/01/01 00:03:20");
    EXPECT_EQ(gRAIGroup, 3);
    // Race 1 of the next meeting starts after the interval that its own list gives for race 59. In list 1 that interval
    // is 160 seconds longer than in list 3.
    lookAt("2024/01/01 04:00:00");
    EXPECT_EQ(current(), "34723 1 2024/01/01 04:02:40");
}

TEST_F(MeetingClock, FindsThePlayersHorseInTheCurrentRace) {
    for (int row = 1; row <= 3; ++row) {
        PubF::gStable.append();
        PubF::gHORRegisterRaceCount[row] = row == 1 ? 5 : 34722;
        PubF::gHORRegisterRaceNo[row] = 4;
    }
    lookAt("2024/01/01 00:10:00");
    // Rows 2 and 3 are both entered in this race, and the first of them is taken.
    EXPECT_EQ(gRaceCurRegisterHORNo, 2);
    EXPECT_EQ(CheckUserRegister(34722, 5), 0);
}

}  // namespace
