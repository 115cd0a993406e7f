/*
 * Checks the rules for entering a horse: when entries close, which distances suit it, what it
 * carries, what the entry costs and how saved results are summed up. The tests write the clock,
 * the current and next race and the horse's row into global state and then ask the functions. That
 * state outlives a test, so a new test should set whatever its answers depend on.
 */
#include "world/race_entry.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include "frame/saved_data.h"
#include "platform/store.h"
#include "world/club.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"

using namespace std::chrono_literals;

// The current race is number 7 of meeting 500 and the next is number 8. An entry for the current
// race or an earlier one counts as racing, also when it dates from the meeting before.
TEST(RaceEntry, TellsWhetherAHorseIsRacingOrEntered) {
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
    // The entry for race 8 changes from merely entered to about to race when the time left drops
    // from 31 to 30 seconds. Race 1 of meeting 501 stays merely entered even at 10 seconds, since
    // it is not the next race.
    for (const Case& c : {Case{0, 0, 60s, RaceF::notRacing, false},
                          {500, 7, 60s, RaceF::racing, false},
                          {500, 6, 60s, RaceF::racing, false},
                          {499, 60, 60s, RaceF::racing, false},
                          {500, 8, 31s, RaceF::notRacing, true},
                          {500, 8, 30s, RaceF::aboutToRace, true},
                          {501, 1, 10s, RaceF::notRacing, true}}) {
        SCOPED_TRACE(c.race);
        platform::setClock(std::chrono::local_days(std::chrono::year(2025) / 6 / 7));
        // The clock must be set first, because the start is counted from serverNow.
        RaceF::gRaceStartTimeCur = PubF::serverNow() + c.toStart;
        const int row = PubF::gStable.append();
        PubF::gHORRegisterRaceCount[row] = c.meeting;
        PubF::gHORRegisterRaceNo[row] = c.race;
        EXPECT_EQ(RaceF::CheckisRacing(row), c.racing);
        EXPECT_EQ(RaceF::CheckHorseRegister(row), c.entered);
    }
    // Row 0 stands for no horse, so it is neither racing nor entered.
    EXPECT_EQ(RaceF::CheckisRacing(0), RaceF::notRacing);
    EXPECT_FALSE(RaceF::CheckHorseRegister(0));
}

namespace {

using namespace PubF;
using namespace RaceF;

TEST(RaceEntry, ClosesThirtySecondsBeforeThePrecedingRace) {
    platform::setClock(StrToDate("2025/06/07 12:00:00"));
    gRAICount = gRAINextCount = 500;
    gRAIRacNo = 7;
    gRAINextRacNo = 8;
    gRaceStartTimeCur = serverNow() + 31s;
    EXPECT_FALSE(CheckRegisterStop(500, 8));
    EXPECT_TRUE(CheckRegisterStop(500, 7));
    EXPECT_TRUE(CheckRegisterStop(499, 60));
    // This leaves exactly 30 seconds, which already closes race 8. Race 9 and the next meeting
    // stay open, as the limit touches only the race right after the current one.
    gRaceStartTimeCur -= 1s;
    EXPECT_TRUE(CheckRegisterStop(500, 8));
    EXPECT_FALSE(CheckRegisterStop(500, 9));
    EXPECT_FALSE(CheckRegisterStop(501, 1));
}

TEST(RaceEntry, KnowsWhichDistancesSuit) {
    const int horse = gStable.append();
    for (const auto& [race, suited] : std::vector<std::pair<int, std::vector<int>>>{{1000, {1000, 1200}},
                                                                                    {1200, {1000, 1200}},
                                                                                    {1400, {1400}},
                                                                                    {1650, {1600, 1800}},
                                                                                    {2200, {2400}},
                                                                                    {2400, {2400}}}) {
        std::vector<int> accepted;
        // The loop variable is a reference to the horse's own distance, so each step changes what
        // CheckRaceDistance reads. It tries 1000 to 2400 in steps of 200, and the expected lists
        // hold the horse distances that suit the race.
        for (int& best = gHORDistance[horse] = 1000; best <= 2400; best += 200)
            if (CheckRaceDistance(horse, race)) accepted.push_back(best);
        EXPECT_EQ(accepted, suited) << race;
    }
}

TEST(RaceEntry, SetsTheWeightToCarryByTheHorsesRecord) {
    struct Case {
        int raceClass, rating, wins, gradeOneWins, carried;
    };
    const int horse = gStable.append();
    // In class 6 a horse with rating 100 carries 133, or 130 if it has never won. In class 7 the
    // fourth win in gHORG1 lifts 132 to 133, and class 5 gives 0.
    for (const Case& c : {Case{6, 100, 1, 0, 133},
                          {6, 100, 0, 0, 130},
                          {6, 83, 1, 0, 127},
                          {6, 50, 1, 0, 126},
                          {7, 120, 5, 3, 132},
                          {7, 120, 5, 4, 133},
                          {8, 120, 5, 3, 129},
                          {5, 120, 5, 3, 0}}) {
        gHORPoint[horse] = c.rating;
        gHORFirst[horse] = c.wins;
        gHORG1[horse] = c.gradeOneWins;
        EXPECT_EQ(CalHorseWT(horse, 0, c.raceClass), c.carried);
        // A weight set by the race is returned unchanged, whatever the class and the record.
        EXPECT_EQ(CalHorseWT(horse, 126, c.raceClass), 126);
    }
}

TEST(RaceEntry, CostsHalfAndPaysNothingInAClubChampionship) {
    getRaceList();
    // An odd price shows the rounding: half of 7 is charged as 3. It must be written after
    // getRaceList, which fills this table.
    gRaceRegisterCredits[1][5] = 7;
    // Makes meeting 500 the championship, so meeting 501 below still charges the full 7.
    UserGroupF::gGroupInfo_ChampFight_Count = 500;
    EXPECT_EQ(getRegisterCredits(500, 1, 5), 3);
    EXPECT_EQ(getRaceFirstPrize(500, 1, 5) + getRaceSecondPrize(500, 1, 5), 0);
    EXPECT_EQ(getRegisterCredits(501, 1, 5), 7);
    EXPECT_EQ(getRaceFirstPrize(500, 1, 27), gRaceFirstCredits[1][27]);  // international
}

TEST(RaceEntry, SumsUpTheSavedResultsOfAMeeting) {
    // The process id keeps test processes that run side by side out of each other's saved data.
    platform::setDataFolder(testing::TempDir() + "/meeting" + std::to_string(getpid()));
    SaveDataF::CheckNewSave();
    getRaceList();
    gRaceClass[1][1] = 7;
    for (const auto& [race, place] : {std::pair{1, 2}, {2, 9}, {3, 10}, {27, 1}})
        SaveDataF::SaveRaceResult(500, race, fieldList(place));
    getCurResultFromData(500);
    // One character for each of the 60 races: 2 and 9, then Z for races 3 to 26, 1 for race 27 and
    // Z for the last 33. A tenth place is written as Z, like a race without a result, yet it
    // counts as lost below.
    EXPECT_EQ(gCurUserRecord, "29" + std::string(24, 'Z') + '1' + std::string(33, 'Z'));
    EXPECT_EQ(fieldList(gCurUserPoint, gCurUserINT, gCurUserG1, gCurUserFirst, gCurUserSecond, gCurUserLost),
              fieldList(27, 1, 1, 1, 1, 2));
    // A meeting without saved results must clear the record and the totals that meeting 500 left
    // behind.
    getCurResultFromData(499);
    EXPECT_EQ(gCurUserRecord, std::string(60, 'Z'));
    EXPECT_EQ(gCurUserPoint + gCurUserG1 + gCurUserLost, 0);
}

}  // namespace
