/*
 * Checks the stable's table and the rules that turn a horse's numbers into bars, grades and words.
 * The horses live in parallel global arrays with rows from 1, and gHORSortID tells which row
 * stands at each place of the list. Reading a record or deleting a row must keep the arrays, this
 * order and gSelectHorseNo in step. The rule tests call the functions directly, mostly with values
 * at or beyond the limits.
 */
#include "world/horses.h"

#include <gtest/gtest.h>

#include "frame/constants.h"
#include "text/catalogue.h"
#include "world/horse_record.h"
#include "world/horse_rules.h"
#include "world/meeting_clock.h"

namespace {

using namespace PubF;

void fill(const std::vector<int>& ratings) {
    gStable.clear();
    for (const int rating : ratings) gHORPoint[gStable.append()] = rating;
}

std::string order() {
    std::string rows;
    for (int place = 1; place <= gStable.rows(); ++place) rows += CStr(gHORSortID[place]);
    return rows;
}

void sortBy(int key) {
    gHORSortBy = key;
    MainScrF::SortHorseList();
}

TEST(Horses, SortBestFirstByEvenCodesAndWorstFirstByOddOnes) {
    fill({50, 70, 50});
    MainScrF::SortHorseList();  // highest rating first
    // Horse 2 has 70 and leads. Horses 1 and 3 are equal and keep their row order in both
    // directions, so the reverse is 132 and not 312.
    EXPECT_EQ(order(), "213");
    sortBy(3);
    EXPECT_EQ(order(), "132");
    sortBy(4);
    EXPECT_EQ(order(), "213");

    gHORCondition[1] = gHORCondition[3] = 3;
    gHORCondition[2] = 1;
    sortBy(5);
    // A lower condition number is better, so worst first puts the two horses with 3 before the one
    // with 1.
    EXPECT_EQ(order(), "132");
    sortBy(6);
    EXPECT_EQ(order(), "213");

    gHORName[1] = "zephyr";
    gHORName[2] = "Ember";
    gHORName[3] = "Falcon";
    gHORSortBy = 1;
    MainScrF::SortHorseList();
    EXPECT_EQ(order(), "231");
    gHORSortBy = 7;  // no such heading
    MainScrF::SortHorseList();
    EXPECT_EQ(order(), "231");
}

TEST(Horses, TheSelectionStaysValidWhenAHorseIsDeleted) {
    fill({40, 50, 60});
    MainScrF::gSelectHorseNo = 3;
    MainScrF::DeleteHorseInfo(3);
    EXPECT_EQ(MainScrF::gSelectHorseNo, 2);
    EXPECT_EQ(order(), "21");

    fill({10, 20, 30, 40});
    MainScrF::gSelectHorseNo = 3;
    MainScrF::DeleteHorseInfo(1);
    // The selection is a row number and not tied to a horse: with row 1 gone, row 3 holds the
    // horse rated 40 that was in row 4.
    EXPECT_EQ(MainScrF::gSelectHorseNo, 3);
    EXPECT_EQ(gHORPoint[3], 40);

    fill({10});
    MainScrF::gSelectHorseNo = 1;
    MainScrF::DeleteHorseInfo(1);
    EXPECT_EQ(gStable.rows(), 0);
    EXPECT_EQ(MainScrF::gSelectHorseNo, 0);
}

TEST(Horses, AreReadFromRecordsThatFollowOneAnother) {
    RaceF::gRGS_RaceCount[RaceF::gGroupSchedule.append()] = 34722;
    RaceF::gRGS_Group[1] = 3;
    // Apart from the first two, each of the 113 fields holds its own index, so a value read from
    // the wrong place gives itself away: gHORStatus must be 112.
    const auto record = [](const std::string& first) {
        std::string text;
        for (int field = 0; field < 113; ++field)
            text += (field == 0 ? first : field == 1 ? "2 E4B8AD" + std::string(gUTF8) : CStr(field)) + gSep;
        return text;
    };
    // 9007199254740993 is 2^53 + 1, which a double cannot hold, so the ID must be read as an
    // integer.
    std::string reply = fieldList(2, 2, 0) + record("9007199254740993") + record("8");
    reply = replaceAll(reply, fieldList(1, 2, 3), fieldList(1, 34722, 3));
    Fields fields = getData2(reply, gSep);
    // The first record starts at index 3, so index 5 is its third field, the meeting. Meeting
    // 34722 has list 3 in the schedule, while meeting 2 of the other horse has no row and gets
    // list 1.
    fields[5] = "34722";
    EXPECT_EQ(NetProcessF::ChangeHorseInfo(fields, 3, true), 116);
    EXPECT_EQ(NetProcessF::ChangeHorseInfo(fields, 116, true), 229);
    ASSERT_EQ(gStable.rows(), 2);
    EXPECT_EQ(gHORID[1], 9007199254740993);
    EXPECT_EQ(gHORName[1], "中");
    EXPECT_EQ(gHORRegisterGroup[1], 3);
    EXPECT_EQ(gHORRegisterGroup[2], 1);
    EXPECT_EQ(gHORRegisterRaceNo[2], 3);
    EXPECT_EQ(gHORZuvaReduceFlag[2], "105");
    EXPECT_EQ(gHORStatus[2], 112);
    EXPECT_EQ(MainScrF::gSelectHorseNo, 2);
    EXPECT_EQ(order(), "12");

    // A horse that is read again keeps its row. If its record was cut short, the missing fields become 0 or empty.
    MainScrF::gHorseScrollPos = 7;
    fields = getData2(fieldList("", 5, "Comet"), gSep);
    EXPECT_EQ(NetProcessF::ChangeHorseInfo(fields, 1, false, 1), 114);
    EXPECT_EQ(gHORName[1], "Comet");
    EXPECT_EQ(gHORStatus[1], 0);
    EXPECT_EQ(gHORTopSpeed[1], "");
    EXPECT_EQ(MainScrF::gSelectHorseNo, 2);
    EXPECT_EQ(MainScrF::gHorseScrollPos, 7);
}

TEST(HorseRules, TheBarsAndTheConditionFollowTheHorsesAbilities) {
    struct Case {
        int min, max, baseMin, baseMax;
        const char* topSpeed;
        const char* style;
        float speed, power;
        int condition;
    };
    for (const Case& c :
         {Case{500, 700, 520, 700, "253700", "2", 0.645f, 1, 2}, Case{520, 700, 520, 700, "303800", "4", 1, 1, 1},
          Case{480, 650, 520, 700, "183400", "1", 0.12f, 200.0f / 300, 5}, Case{480, 650, 0, 0, "", "", 0, 1, 4},
          Case{1, 1, 1, 1, "x", "9", 0.7f, 1, 2}}) {
        SCOPED_TRACE(c.topSpeed);
        const int row = gStable.append();
        gHORMinSpeed[row] = c.min;
        gHORMaxSpeed[row] = c.max;
        gHORBMinSpeed[row] = c.baseMin;
        gHORBMaxSpeed[row] = c.baseMax;
        gHORTopSpeed[row] = c.topSpeed;
        gHORRunningMethod[row] = c.style;
        gHORStarting[row] = 120;
        gHORControl[row] = -5;
        gHORTurnRound[row] = 50;
        CalDisplayRatio(row);
        EXPECT_FLOAT_EQ(gHORSpeedRatio[row], c.speed);
        EXPECT_FLOAT_EQ(gHORPowerRatio[row], c.power);
        EXPECT_EQ(gHORCondition[row], c.condition);
        // 120 counts as 1, -5 as 0 and 50 as 0.5, which adds up to 1.5.
        EXPECT_EQ(gHORSortSTCRatio[row], 1.5);
    }
    // A maximum of 0 gives 0 instead of a division by zero.
    EXPECT_EQ(CalBarRatio(3, 0), 0);
    EXPECT_EQ(CalBarRatio(3, 2), 1);
    EXPECT_EQ(CalBarRatio(-1, 2), 0);
    EXPECT_EQ(CalBarRatio(1, 4), 0.25f);
}

TEST(HorseRules, NumbersFromTheServerBecomeGradesAndWords) {
    TxtF::Init_Language();
    // The joined text reads S, S, A+, A, B, C, C. Grades of 0 and below stay at C.
    const auto grades = getRainGrade(7) + getGreenGrade(4) + getDirtGrade(3) + getRainGrade(2) + getRainGrade(1);
    EXPECT_EQ(grades + getGreenGrade(0) + getGreenGrade(-1), "SSA+ABCC");
    EXPECT_EQ(getPeriod("240"), TxtF::Horse_PeriodType2);
    EXPECT_EQ(getPeriod("440"), "");
    EXPECT_EQ(getPeriodStatusStr(3), TxtF::Horse_Period3);
    EXPECT_EQ(getPeriodStatusStr(0), "");

    EXPECT_EQ(CheckZuvaHorseStatus(8, "242"), 1);
    EXPECT_EQ(CheckZuvaHorseStatus(9, "242"), 2);
    EXPECT_EQ(CheckZuvaHorseStatus(43, "242"), 3);

    // Each result here is a number from 1 to 12 that the list between the tildes does not hold.
    EXPECT_EQ(getRunningMethodPosNo(2, "~4~5~"), 6);
    EXPECT_EQ(getRunningMethodPosNo(3, "~4~5~"), 12);
    EXPECT_EQ(getRunningMethodPosNo(8, "~8~9~"), 11);
    EXPECT_EQ(getRunningMethodPosNo(-1, "~9~10~11~12~"), 1);
    EXPECT_EQ(getRunningMethodPosNo(1, ""), 12);
    EXPECT_EQ(getSeriesColour("4"), 3);
    EXPECT_EQ(getSeriesColour("10"), 1);
}

}  // namespace
