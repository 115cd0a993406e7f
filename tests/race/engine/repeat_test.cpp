// A race must come out the same when it is run again from its recorded actions, and on every machine: players keep
// their replays, and other players' devices run them.
#include <bit>

#include "race/engine/empty_course.h"
#include "race/engine/simulation.h"

namespace {

struct RaceCase {
    int land, distance;
    std::uint32_t checksum;  // of all positions and speeds of three races
};
// These values pin down the engine's arithmetic. A change to the order of random draws or of float
// operations can alter them even if the races still look right, and recorded races would then no
// longer run the same.
const std::vector<RaceCase> kRaces{{1, 1000, 2793577701u}, {1, 1200, 4277919925u}, {1, 1400, 1167325733u},
                                   {1, 1600, 3924289285u}, {1, 1800, 1596988565u}, {1, 2000, 864200853u},
                                   {1, 2200, 2953850741u}, {1, 2400, 308456261u},  {2, 1000, 1001701349u},
                                   {2, 1200, 4173698789u}, {2, 1650, 14310901u},   {2, 1800, 743733749u},
                                   {2, 2200, 2866337333u}, {2, 2400, 3788070661u}, {3, 1200, 2143904677u},
                                   {3, 1650, 75243301u},   {3, 1800, 2201059797u}, {3, 2000, 879263813u}};

// Class, weather and seed follow from the number alone, so calling it again with the same number
// sets up the same race. Classes run from 6 to 9 and weathers from 1 to 6.
void setUp(const RaceCase& c, int number) {
    SetUpComputerRace({.land = c.land,
                       .distance = c.distance,
                       .raceClass = 6 + number % 4,
                       .weather = 1 + number % 6,
                       .seed = seedText(static_cast<unsigned>(number))});
}

void tick() {
    MainF::StartCalRunning();
    MainF::EndTick();
}

// A rider on runner 5 who presses at random, as the buttons allow it.
void press(std::mt19937& fingers) {
    // The buttons change at the home straight: 5 and 6 apply there, 1 to 4 before it.
    const bool home = RunV.gRacRunHor[5] >= RunV.gRacRunDistance[4];
    const std::string_view digits = home ? "56" : "1423";
    const char digit = digits[fingers() % digits.size()];
    if (RunV.gRacEasyControlMode == 1 && (digit == '1' || digit == '4')) {
        int& pace = RunV.gRacControlPace;
        // Pace stays within 1 to 10. A press that would leave this range is dropped without being
        // recorded, which also ends a run of several presses.
        if (digit == '1' ? pace >= 10 : pace <= 1) return;
        pace += digit == '1' ? 1 : -1;
        RunV.gRacUserActionStore[5] += digit;
        if (fingers() % 2 == 0) press(fingers);  // more than one press in a tick
    } else if (RunV.gRacUserActionStore[5].empty()) {
        RunV.gRacUserAction[5] += digit;
        RunV.gRacUserActionStore[5] += digit;
    }
}

using Positions = std::array<Runners<float>, 2>;

// Without a recording the random rider presses buttons; with one, the same race runs from the
// recorded actions and the rider stays idle. Returns the positions after each tick.
std::vector<Positions> ride(const RaceCase& c, int number, const std::vector<std::string>* recorded) {
    setUp(c, number);
    // These settings must follow setUp(), which prepares a race ridden by the computer, and must
    // be equal in both rides. The gate delay differs from race to race, and odd numbers ride with
    // easy control.
    RunV.gRacUserControlHorse = 5;
    RunV.gRacComputerControl[5] = false;
    RunV.gRacRunGateDelate[5] = 20 + number;
    RunV.gRacEasyControlMode = number % 2;
    RunV.gRacReplayMode = recorded != nullptr;
    if (recorded != nullptr) RunV.gRacStoreAction = *recorded;
    std::mt19937 fingers(static_cast<unsigned>(number));
    std::vector<Positions> run;
    while (RunV.gRacStatus != kRaceFinished) {
        if (recorded == nullptr && fingers() % 12 == 0) press(fingers);
        tick();
        run.push_back({RunV.gRacRunHor, RunV.gRacRunVer});
    }
    return run;
}

TEST(Repeat, EveryRaceRunsAgainFromWhatWasRecorded) {
    for (std::size_t i = 0; i < kRaces.size(); ++i) {
        // The two numbers differ by 101, so one is odd and the other even, and each course is
        // ridden in both control modes.
        for (const int number : {static_cast<int>(i), static_cast<int>(i) + 101}) {
            const std::string name = std::to_string(kRaces[i].land) + " " + std::to_string(kRaces[i].distance);
            const auto first = ride(kRaces[i], number, nullptr);
            // A copy, because the second ride overwrites RunV, including the actions that it is to
            // replay.
            const RaceState result = RunV;
            const auto again = ride(kRaces[i], number, &result.gRacStoreAction);
            ASSERT_EQ(first.size(), again.size()) << name;
            // Positions are compared without tolerance: a tiny difference in one tick could grow
            // into another result. The sizes were asserted first, which keeps the index in range.
            for (std::size_t at = 0; at < first.size(); ++at) ASSERT_TRUE(first[at] == again[at]) << name << " " << at;
            EXPECT_TRUE(RunV.gRacRunResult == result.gRacRunResult) << name;
            EXPECT_TRUE(RunV.gRacRunTime == result.gRacRunTime) << name;
            EXPECT_TRUE(RunV.gRacRunWinDistance == result.gRacRunWinDistance) << name;
            // Makes sure that the rider really did something, as two races without input would
            // prove little.
            EXPECT_GT(result.gRacStoreAction.size(), 10u) << name;
        }
    }
}

TEST(Repeat, EveryMachineRunsTheSameRace) {
    for (const RaceCase& c : kRaces) {
        std::uint32_t checksum = 2166136261u;
        for (int number = 0; number < 3; ++number) {
            // The state is added before each tick, so the start counts and the state after the
            // last tick does not. One checksum runs on through three races.
            for (setUp(c, number); RunV.gRacStatus != kRaceFinished; tick())
                for (int horse = 1; horse <= 12; ++horse)
                    for (const float value :
                         {RunV.gRacRunHor[horse], RunV.gRacRunVer[horse], RunV.gRacRunCurSpeed[horse]})
                        checksum = (checksum ^ std::bit_cast<std::uint32_t>(value)) * 16777619u;
        }
        EXPECT_EQ(checksum, c.checksum) << c.land << " " << c.distance;
    }
}

}  // namespace
