/*
 * Checks how dates are read, written, moved between the server's time and the device's, and turned
 * into countdowns. The Dates fixture sets the clock to noon on 10 May 2024, so that the results
 * are fixed texts, and gServerDiffSec holds how many seconds the server is ahead. That variable
 * and the language are global, so a test that depends on one sets it first. RunningClocks needs a
 * clock that moves, as it loops until 100 ms have passed.
 */
#include "frame/dates.h"

#include <gtest/gtest.h>

#include <set>

#include "frame/session.h"
#include "text/catalogue.h"

using namespace PubF;
using namespace std::chrono_literals;

namespace {

struct Dates : testing::Test {
    Dates() { platform::setClock(noon); }
    static constexpr DateTime noon = std::chrono::local_days(std::chrono::year(2024) / 5 / 10) + 12h;
};

}  // namespace

TEST_F(Dates, AreReadAndWritten) {
    const DateTime date = std::chrono::local_days(std::chrono::year(2017) / 11 / 26) + 7h + 8min + 9s;
    EXPECT_EQ(DateToStr(date + 900ms), "2017/11/26 07:08:09");
    EXPECT_EQ(StrToDate("2017/11/26 07:08:09"), date);
    EXPECT_EQ(StrToDate("2017-11-26T07:08:09"), date);
    // Text that is not a complete, real date gives the present moment, here noon. "9e9/" must not
    // pass for a year written with an exponent.
    for (const char* text :
         {"2017/11/6 7:08:09", "", "2017/02/30 10:00:00", "0000/01/01 00:00:00", "2017/11/26 24:00:00", "2017/11/26",
          "2017/-1/26 07:08:09", "9e9//01/01 00:00:00", "9e5 /01/01 00:00:00"})
        EXPECT_EQ(StrToDate(text), noon) << text;
}

TEST_F(Dates, ServerTimeStaysInsideTheCalendar) {
    NetProcessF::gServerDiffSec = 3600;
    EXPECT_EQ(serverNow(), noon + 1h);
    EXPECT_EQ(ServerToClientDate("2024/05/10 13:00:00"), "2024/05/10 12:00:00");
    // Adding such extremes would overflow, so results stop at the first second of year 1 or the
    // last of 9999. A server that is far behind makes its dates lie late for the device, hence
    // 9999 for INT64_MIN, too.
    NetProcessF::gServerDiffSec = INT64_MAX;
    EXPECT_EQ(DateToStr(serverNow()), "9999/12/31 23:59:59");
    NetProcessF::gServerDiffSec = INT64_MIN;
    EXPECT_EQ(DateToStr(serverNow()), "1/01/01 00:00:00");
    EXPECT_EQ(ServerToClientDate("2024/05/10 13:00:00"), "9999/12/31 23:59:59");
    EXPECT_EQ(TimeAddMin(INT64_MAX), "9999/12/31 23:59:59");
    EXPECT_EQ(TimeAddMin(0), "");
    EXPECT_EQ(TimeAddMin(90), "2024/05/10 13:30:00");
}

TEST_F(Dates, AreShownOnTheDevicesClock) {
    constexpr int hour = 3600;
    // Three seconds either way do not change the minute, while an offset of two and a half hours
    // is kept. Second 59 already counts as the next minute: 13:30:59 plus 14 hours shows 03:31.
    // Text that is no date comes back unchanged.
    for (const auto& [serversAhead, date, shown] :
         {std::tuple{8 * hour, "2024/05/10 13:30:00", "2024/05/10 05:30"},
          {8 * hour + 3, "2024/05/10 13:30:00", "2024/05/10 05:30"},  // the two clocks differ by some seconds
          {8 * hour - 3, "2024/05/10 13:30:00", "2024/05/10 05:30"},
          {5 * hour / 2, "2024/05/10 01:15:00", "2024/05/09 22:45"},
          {-14 * hour, "2024/05/10 13:30:59", "2024/05/11 03:31"},
          {-14 * hour, "2024/05/10 13:30:58", "2024/05/11 03:30"},
          {0, "next week", "next week"},
          {hour, "", ""}}) {
        NetProcessF::gServerDiffSec = serversAhead;
        EXPECT_EQ(Left(ServerToClientDate(date), 16), shown) << serversAhead;
    }
    NetProcessF::gServerDiffSec = 8 * hour;
    platform::setClock(noon + 600ms);  // dates have whole seconds only, so they lie up to a second early
    // One second less than an hour after 12:00:00.6 is 12:59:59.6, cut to 12:59:59 and shown as
    // 13:00. The full hour is cut to 13:00:00, which is 59 minutes and 59.4 seconds away.
    EXPECT_EQ(Left(ServerToClientDate(dateIn(hour - 1)), 16), "2024/05/10 13:00");
    EXPECT_EQ(TimeStrFromSec(dateIn(hour)), "00:59:59");
}

// The same date must be shown every time, although the clocks run on.
TEST(RunningClocks, ShowADateSteadily) {
    NetProcessF::gServerDiffSec = -90;
    std::set<std::string> shown;
    for (const auto start = platform::now(); platform::now() < start + 100ms;)
        shown.insert(ServerToClientDate("2024/05/10 13:30:00"));
    EXPECT_EQ(shown.size(), 1u);
}

TEST_F(Dates, AfterAChangeOfSummerTimeAreShownInTheNewTime) {
    setenv("TZ", "GMT0BST,M3.5.0/1,M10.5.0/2", 1);
    tzset();
    NetProcessF::gServerDiffSec = 7 * 3600;
    platform::setClock(StrToDate("2026/10/24 20:00:00"));
    EXPECT_EQ(ServerToClientDate("2026/10/25 04:00:00"), "2026/10/24 21:00:00");
    // It is 03:00 on the server, so this date is 17 hours away. Summer time ends in between, and
    // the device will show 12:00, not the 13:00 that taking off seven hours would give.
    EXPECT_EQ(ServerToClientDate("2026/10/25 20:00:00"), "2026/10/25 12:00:00");
    EXPECT_EQ(TimeStrFromSec("2026/10/25 20:00:00"), "17:00:00");
}

TEST_F(Dates, DifferencesAreCountedInWholeSecondsAndHours) {
    // The difference is cut and not the two times: 1.2 seconds count as 1, or as -1 backwards. A
    // span too long for 32 bits stops at the largest value.
    EXPECT_EQ(DateBetweenToSecond(noon + 900ms, noon + 2100ms), 1);
    EXPECT_EQ(DateBetweenToSecond(noon + 2100ms, noon + 900ms), -1);
    EXPECT_EQ(DateBetweenToSecond(StrToDate("0001/01/01 00:00:00"), noon), INT32_MAX);
    EXPECT_EQ(DateBetweenToHours(noon, noon + 119min), 1);
}

TEST_F(Dates, CountdownsAreWrittenAsTexts) {
    NetProcessF::gServerDiffSec = 0;
    const std::pair<DateTime, const char*> cases[] = {{noon + 9s, "00:00:09"},
                                                      {noon + 10h, "10:00:00"},
                                                      {noon + 125h, "125:00:00"},
                                                      {noon, "00:00:00"},
                                                      {noon - 1h, "00:00:00"}};
    for (const auto& [target, text] : cases) {
        gNext10Date = DateToStr(target);
        EXPECT_EQ(getNext10Date(), text);
    }
    PubF::gLang = 2;
    TxtF::Init_Language();
    const std::pair<DateTime, const char*> past[] = {
        {noon - 59s, "59sec."}, {noon - 75s, "1min."}, {noon - 72h, "3day"}, {noon, ""}, {noon + 1h, ""}};
    for (const auto& [date, text] : past) EXPECT_EQ(TimeToRemindTime(DateToStr(date)), text);
    EXPECT_EQ(TimeStrFromSec(DateToStr(noon + 26h + 3min + 4s)), "1day 02:03:04");
    EXPECT_EQ(TimeStrFromSec(DateToStr(noon - 1s)), "00:00:00");
    EXPECT_EQ(getRemindTime(59), "00:59");
    EXPECT_EQ(getRemindTime(3725), "01:02:05");
    EXPECT_EQ(getRemindTime(-5), "00:00");
    EXPECT_EQ(getRemindTime(100 * 3600), "00:00:00");
    // Minutes, seconds and hundredths become milliseconds: 2 * 60 + 8 is 128 seconds, and 80
    // hundredths add 800.
    EXPECT_EQ(TimeToNumber("02:08:80.0"), 128800);
    EXPECT_EQ(getMonthStr(12), "Dec");
    EXPECT_EQ(getMonthStr(13), "");
}
