#include "world/race_entry.h"

#include <gtest/gtest.h>

#include "world/horses.h"
#include "world/meeting_clock.h"

using namespace std::chrono_literals;

TEST(RaceEntry, TellsWhereTheHorseIs) {
    RaceF::gRAICount = RaceF::gRAINextCount = 500;
    RaceF::gRAIRacNo = 7;
    RaceF::gRAINextRacNo = 8;
    struct Case {
        std::int64_t meeting;
        int race;
        std::chrono::seconds toStart;  // of the current race
        int racing;
        bool entered;
    };
    for (const Case& c : {Case{0, 0, 60s, RaceF::notRacing, false},
                          {500, 7, 60s, RaceF::racing, false},
                          {500, 6, 60s, RaceF::racing, false},
                          {499, 60, 60s, RaceF::racing, false},
                          {500, 8, 31s, RaceF::notRacing, true},
                          {500, 8, 30s, RaceF::aboutToRace, true},
                          {501, 1, 10s, RaceF::notRacing, true}}) {
        SCOPED_TRACE(c.race);
        platform::setClock(std::chrono::local_days(std::chrono::year(2025) / 6 / 7));
        RaceF::gRaceStartTimeCur = PubF::serverNow() + c.toStart;
        const int row = PubF::gStable.append();
        PubF::gHORRegisterRaceCount[row] = c.meeting;
        PubF::gHORRegisterRaceNo[row] = c.race;
        EXPECT_EQ(RaceF::CheckisRacing(row), c.racing);
        EXPECT_EQ(RaceF::CheckHorseRegister(row), c.entered);
    }
    EXPECT_EQ(RaceF::CheckisRacing(0), RaceF::notRacing);
    EXPECT_FALSE(RaceF::CheckHorseRegister(0));
}
