/*
 * Checks how an R06 answer fills the tables of race events and prizes, and when the game asks for
 * it anew. The helpers build the answer as text, receive feeds it in, and the tests then read the
 * global tables. The fixture sets the clock and registers the requests before each test, since
 * dates and the age of an answer are counted from that clock.
 */
#include "world/race_events.h"

#include <gtest/gtest.h>

#include "frame/utf8_hex.h"
#include "net/replies.h"
#include "practice/examples.h"

namespace {

using namespace RecordF;
using PubF::fieldList;

// Builds one event record. Times are seconds from now, so 120 becomes 12:32:00 at 12:30:00, and a
// start of -9999 leaves the date empty. Horse 3 gets grade 3 % 3 = 0 and the value 3 + 4 = 7.
std::string event(int number, int start, const std::string& winner) {
    std::string record = fieldList(number, start, 60, -9999, 120, 3);
    for (int horse = 1; horse <= 6; ++horse) record += fieldList(horse % 3, "Horse " + PubF::CStr(horse), horse + 4);
    return record + fieldList("1~1~500~", PubF::gStrToUTF8(winner), "Its Horse", "Its Club");
}

const std::string prizes = fieldList(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16);

struct RaceEvents : testing::Test {
    RaceEvents() {
        platform::setClock(PubF::StrToDate(practice::exampleTime));
        NetProcessF::addRaceEventRequests();
    }
    // The flag is cleared first, so that true can only come from this call of Load_RaceEvents.
    static bool asks() {
        NetProcessF::gNetProcessStart = false;
        Load_RaceEvents();
        return NetProcessF::gNetProcessStart;
    }
};

TEST_F(RaceEvents, AreReadThoughOtherRecordsHaveUnknownNumbers) {
    // Records 0 and 16 lie outside 1 to 15 and are dropped, but must be read to their end, or the
    // records and prizes after them would shift. The second record for event 2 replaces the first.
    receive("R06", fieldList("", 5) + event(2, 0, "Early") + event(0, 0, "None") + event(16, 0, "None") +
                       event(15, -9999, "高原") + event(2, 0, "Late") + prizes);
    EXPECT_EQ(gRaceEvents_StartDate[2], "2026/05/01 12:30:00");
    EXPECT_EQ(gRaceEvents_NextStartDate[2], "2026/05/01 12:32:00");
    EXPECT_EQ(gRaceEvents_USR_Name[2], "Late");
    EXPECT_EQ(gRaceEvents_USR_Name[0] + gRaceEvents_StartDate[15] + gRaceEvents_X2Date[15], "");
    EXPECT_EQ(fieldList(gRaceEvents_Grade[3][15], gRaceEvents_Name[3][15], gRaceEvents_HR[3][15]),
              fieldList(0, "Horse 3", 7));
    EXPECT_EQ(gRaceEvents_USR_Name[15] + gRaceEvents_GRP_Name[15], "高原Its Club");
    EXPECT_EQ(fieldList(gTopTrainerCredits[1], gTopHorseCoin[1], gTopGroupCredits[2], gTopGroupCoin[2]),
              fieldList(1, 10, 14, 16));
}

TEST_F(RaceEvents, AreKeptForAnHourOrUntilThePlayerLeaves) {
    EXPECT_TRUE(asks());
    receive("R06", fieldList("", 1) + event(2, 0, "Winner") + prizes);
    // An answer without events empties the events but, as it brings no prizes, leaves the known
    // prizes alone.
    receive("R06", fieldList("", 0));
    EXPECT_EQ(gRaceEvents_USR_Name[2], "");
    EXPECT_EQ(gTopGroupCoin[2], 16);
    // Exactly one hour after the last answer it still counts as fresh; one second later it is
    // asked for again.
    platform::setClock(PubF::StrToDate("2026/05/01 13:30:00"));
    EXPECT_FALSE(asks());
    platform::setClock(PubF::StrToDate("2026/05/01 13:30:01"));
    EXPECT_TRUE(asks());
    receive("R06", fieldList("", 1) + event(2, 0, "Winner") + prizes);
    forgetRaceEvents();
    EXPECT_TRUE(asks());
}

TEST_F(RaceEvents, AllRunInThePracticeWorld) {
    practice::FieldList answer;
    answer.addAll(practice::exampleAnswer(*practice::rowOf("R06B")));
    receive("R06", answer.list);
    for (int number = 1; number <= 15; ++number) EXPECT_TRUE(raceEventRuns(number)) << number;
    EXPECT_EQ(gTopGroupCoin[2], 2);
}

}  // namespace
