// What the trainer says about a horse, and the times that are shown for its training.
#include "training/advice.h"

#include <gtest/gtest.h>

#include "boxes/goods.h"
#include "training/run.h"
#include "world/events.h"
#include "world/horses.h"
#include "world/meeting_clock.h"

namespace {

using namespace PubF;
using namespace MainScrF;

// Puts one horse in row 1 that needs nothing, with values right at the limits, so that a small
// change gives a reason for advice: a weight of 1049 is thin and 1101 is fat. Earlier training and
// special states are not reset one by one; clear and append must remove them.
void standFitHorse() {
    gStable.clear();
    gStable.append();
    gHORPeriod[1] = "240";
    gHORAge[1] = 3;
    gHORWeight[1] = gHORBWeight1[1] = 1050;
    gHORBWeight2[1] = 1100;
    gHORSpeedRatio[1] = gHORPowerRatio[1] = 1;
    gHORStarting[1] = gHORTurnRound[1] = gHORControl[1] = 100;
    gHORAllowTrain[1] = gHORBAllowTrain[1] = 10;
    gHORRunningMethod[1] = "170405599";
    gHORBRunningMethod[1] = "405599";
}
// Enters the horse for a race of the current meeting. With 0 it is in the race that is on now.
void enter(int racesAhead) {
    gHORRegisterRaceCount[1] = RaceF::gRAICount;
    gHORRegisterRaceNo[1] = RaceF::gRAIRacNo + racesAhead;
}
// Records the training under the current race, so the horse counts as still busy with it.
void trained(int training) {
    gHORTrain1[1] = training;
    gHORTrainRaceCount[1] = RaceF::gRAICount;
    gHORTrainRaceNo[1] = RaceF::gRAIRacNo;
}
void special(int state) {
    gHORSpecialTrain1[1] = state;
}

TEST(Trainer, AdvisesWhatTheHorseNeedsMost) {
    // The clock must be fixed before getCurRaceInfo, because enter and trained copy the race
    // numbers that it works out.
    platform::setClock(StrToDate("2026/05/01 12:30:00"));
    RaceF::gLastGetRaceNoDate = {};
    RaceF::getCurRaceInfo();
    // Each case changes the fit horse and gives the number of the tip in the list and in the menu,
    // then the training and food that the menu advises, 0 for none. The two tips can differ: a
    // control of 99 is ignored in the list (21) but the menu advises on it (20). Cases with two
    // troubles show which goes first, such as thin before weak.
    const struct {
        const char* horse;
        void (*change)();
        int inList, inMenu, training = 0, food = 0;
    } cases[] = {
        {"fit", [] {}, 21, 21},
        {"fit but for its temper", [] { gHORControl[1] = 99; }, 21, 20, 12, 17},
        {"entered", [] { enter(3); }, 22, 22},
        {"entered, with a temper", [] { enter(3), gHORControl[1] = 99; }, 20, 20, 12, 17},
        {"racing and tired", [] { enter(0), gHORAllowTrain[1] = 0; }, 1, 1},
        {"aged and slow", [] { gHORNoofRace[1] = 41, gHORSpeedRatio[1] = 0.5f; }, 2, 2},
        {"aged and unschooled", [] { gHORNoofRace[1] = 41, gHORStarting[1] = 90; }, 20, 20, 12, 17},
        {"weak", [] { gHORPowerRatio[1] = 0.99f; }, 19, 19, 7, 16},
        {"thin and weak", [] { --gHORWeight[1], gHORPowerRatio[1] = 0; }, 18, 18, 4, 18},
        {"tired", [] { gHORAllowTrain[1] = 2; }, 16, 16, 4, 15},
        {"tired and thin", [] { gHORAllowTrain[1] = 2, --gHORWeight[1]; }, 17, 17, 4, 15},
        {"beer", [] { special(2), gHORSpeedRatio[1] = 0.9f; }, 10, 10, 2, 16},
        {"beer at the top", [] { special(2); }, 21, 21},
        {"mint", [] { special(3), gHORStarting[1] = 75; }, 11, 11, 3, 17},
        {"mint, start 76", [] { special(3), gHORStarting[1] = 76; }, 21, 20, 12, 17},
        {"mint, another pace", [] { special(3), gHORBRunningMethod[1] = "405598"; }, 12, 12, 3, 0},
        {"big carrot", [] { special(5), gHORAllowTrain[1] = 9; }, 13, 13, 5, 15},
        {"big carrot, fat", [] { special(5), gHORAllowTrain[1] = 9, gHORWeight[1] = 1101; }, 21, 21},
        {"wheat, fat", [] { special(13), gHORAllowTrain[1] = 9, gHORWeight[1] = 1101; }, 14, 14, 13, 15},
        {"honey, fat", [] { special(14), gHORWeight[1] = 1101; }, 15, 15, 14, 18},
        {"working", [] { trained(12), gHORAllowTrain[1] = 0; }, 3, 3},
        {"feeding", [] { trained(6), gHORAllowTrain[1] = 0; }, 4, 4},
        {"trained and fit", [] { trained(7), gHORControl[1] = 50; }, 21, 21},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.horse);
        // Must come before the change, or the case would inherit the troubles of the one before.
        standFitHorse();
        one.change();
        EXPECT_EQ(TrainerTips(1, false), "TrainTips" + CStr(one.inList) + "_Short");
        const Advice advice = adviceFor(1, Asked::byTheMenu);
        EXPECT_EQ(std::tuple(int(advice.tip), advice.training, advice.food),
                  std::tie(one.inMenu, one.training, one.food));
    }
}

TEST(Trainer, GivesTheTimesOfTheTraining) {
    gStable.append();
    gHORMinSpeed[1] = gHORMaxSpeed[1] = 700;
    // Times are in tenths of a second, and the second one is the total. So 719 is 1:11.9, and the
    // first part is 719 - 226 = 493, shown as 49.3.
    gHORTrainNewTime1[1] = 226;
    gHORTrainNewTime2[1] = 719;
    EXPECT_EQ(trainingTimes(1, 7, {}), "49.3  22.6  (1:11.9)");
    EXPECT_EQ(trainingTimes(1, 8, {}), "32.0  (32.0)");
    EXPECT_EQ(trainingTimes(1, 9, {}), "1:14.0  1:24.6  32.0  (3:10.6)");
    EXPECT_EQ(trainingTimes(1, 10, {}), "");
    gHORMinSpeed[1] = 600;
    // The total in brackets is the sum of the parts: 49.5 + 56.8 + 59.0 = 165.3 seconds, or
    // 2:45.3.
    EXPECT_EQ(trainingTimes(1, 12, {0, -1, -2}), "49.5  56.8  59.0  (2:45.3)");
}

TEST(DoubleItems, AreTheOnesThatTheEventNamesWhileItLasts) {
    // Sets the event's list and the time, then joins the numbers of the doubled goods without a
    // separator.
    const auto doubled = [](const char* list, const char* time) {
        gEVE_DoubleItem_Gift = list;
        platform::setClock(StrToDate(time));
        std::string numbers;
        for (int n = 1; n <= kindsOfGoods; ++n)
            if (ItemListF::CheckItemX2(goods(n).kind, goods(n).number)) numbers += CStr(n);
        return numbers;
    };
    gEVE_DoubleItem = 1;
    gEVE_DoubleItem_StartDate = "2026/05/01 12:00:00";
    gEVE_DoubleItem_EndDate = "2026/05/01 13:00:00";
    EXPECT_EQ(doubled("~15~201~300~", "2026/05/01 12:00:01"), "26");
    EXPECT_EQ(doubled("~1~", "2026/05/01 12:00:01"), "1");
    // An entry must match in full between its tildes, so "01" does not stand for 1.
    EXPECT_EQ(doubled("~01~2~", "2026/05/01 12:00:01"), "");
    // Start and end are both outside the event: it doubles nothing at exactly 12:00:00 or
    // 13:00:00.
    EXPECT_EQ(doubled("~1~", "2026/05/01 12:00:00"), "");
    EXPECT_EQ(doubled("~1~", "2026/05/01 13:00:00"), "");
}

}  // namespace
