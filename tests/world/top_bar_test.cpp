/*
 * Checks the countdown to the next heart and the reminder before a race. Both work on global
 * state: the first test sets the date when all hearts are back, the second the current race and
 * the seconds before it at which the reminder is due.
 */
#include "world/top_bar.h"

#include <gtest/gtest.h>

#include "frame/dates.h"
#include "frame/popups.h"
#include "world/account.h"
#include "world/meeting_clock.h"
#include "world/race_reminder.h"

using namespace PubF;
using namespace std::chrono_literals;

TEST(Hearts, ComeBackOneByOne) {
    const DateTime noon = std::chrono::local_days(std::chrono::year(2024) / 5 / 10) + 12h;
    platform::setClock(noon);
    struct Case {
        std::string full;
        int hearts;
        const char* next;
    };
    NetProcessF::gServerDiffSec = -3600;  // the player lives east of the server
    const DateTime server = noon - 1h;
    // A heart takes 30 minutes and five are the maximum. With 45 minutes left two are missing,
    // which leaves 3, and the next comes in 15 minutes. An empty or unreadable date counts as
    // full.
    for (const auto& [full, hearts, next] : {Case{DateToStr(server + 45min), 3, "15:00"},
                                             {DateToStr(server + 1s), 4, "00:01"},
                                             {DateToStr(server - 1s), 5, "FULL"},
                                             {DateToStr(server + 99h), 0, "00:00"},
                                             {"", 5, "FULL"},
                                             {"soon", 5, "FULL"}}) {
        gHeartDate = full;
        // getHeartDate also updates gNoofHeart, so it must run before the count is read.
        EXPECT_EQ(getHeartDate(), next) << full;
        EXPECT_EQ(gNoofHeart, hearts) << full;
    }
}

TEST(RaceReminder, OpensOnceForEachRace) {
    // Closing the pop-ups and clearing the flag first makes sure that true comes from this very
    // check.
    const auto opens = [] {
        CloseAllSystemProcess();
        RunReadyF::gShowRunReady = false;
        RunReadyF::Check_RunReady();
        return RunReadyF::gShowRunReady;
    };
    RaceF::gRAICount = 9;
    RaceF::gRAIRacNo = 7;
    gRaceRemindSec = 30;
    RaceF::gRaceCurRegisterHORNo = 0;
    EXPECT_FALSE(opens());  // no horse of the player
    RaceF::gRaceCurRegisterHORNo = 2;
    gRaceRemindSec = 31;
    EXPECT_FALSE(opens());
    gRaceRemindSec = 30;
    EXPECT_TRUE(opens());
    EXPECT_EQ(gDisplayBoxArr.back(), "RunReady");
    EXPECT_FALSE(opens());
    // The reminder remembers the meeting along with the race, so race 7 of another meeting opens
    // it again.
    RaceF::gRAICount = 10;  // the same number in the next meeting
    EXPECT_TRUE(opens());
}
