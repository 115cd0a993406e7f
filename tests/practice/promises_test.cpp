// The horse's page, the trainer and the tack promise effects, which must show in the races. This command prints how
// strong they are, from many more races:
//     build/tests/test_practice --gtest_also_run_disabled_tests --gtest_filter='Promises.DISABLED_Print'
#include <gtest/gtest.h>

#include <cstdio>
#include <functional>

#include "families/ranch.h"
#include "practice/examples.h"
#include "races.h"

namespace practice {
namespace {

using Change = std::function<void(Horse&)>;

// A fully trained horse in its prime, made for this race.
Horse entrant(const RaceF::Race& race, int number, int stars) {
    // The id is the race's serial number in these trials, so each race has its own horse, and the
    // two sides of a comparison get the same one.
    RanchHorse young;
    young.id = number;
    young.grade = stars;
    young.distance = bestDistanceFor(race.distance);
    Horse horse = young.horse();
    // The base speeds are what training can reach, so copying them makes the horse fully trained.
    horse.maxSpeed = horse.baseMaxSpeed;
    horse.minSpeed = horse.baseMinSpeed;
    horse.starting = horse.control = horse.cornering = 100;
    // Kept as text: style number 2 gives "303600". The changes below turn it into a number and
    // back.
    horse.topSpeed = "30" + PubF::CStr(3400 + 100 * horse.styleNumber());
    horse.turf = horse.dirt = horse.rain = 3;
    horse.age = 4;
    horse.races = 15;
    horse.period = "240";
    return horse;
}

// Sums over the races of one run. A lower mean place is better, and a run without races has a mean
// of 0 instead of dividing by zero.
struct Record {
    int races = 0, wins = 0, places = 0, time = 0;

    double place() const { return double(places) / std::max(races, 1); }
};

// Runs one changed horse through a series of races. Two runs with the same settings meet the same
// races, opponents and starting numbers, so the difference between their records comes from the
// change alone.
struct Trials {
    std::function<bool(const RaceF::Race&)> wanted = [](const RaceF::Race& race) { return race.grade == 6; };
    int races = 30, stars = 2, weather = 0;  // 0: that of the day

    Record run(const Change& change) const {
        // Made at the first run and shared by the later ones, so that they draw their fields from
        // the same world.
        static World world({}, exampleTime);
        Record record;
        // Stops after 200 meetings even if too few races are wanted, so a record may hold fewer
        // than asked for. Averages therefore divide by the races that were run.
        for (RaceKey key = mileRace; record.races < races && key.meeting < mileRace.meeting + 200; key = key + 1) {
            const RaceF::Race race = conditions(key);
            if (!wanted(race)) continue;
            Start start = raceStart(world, key);
            if (weather) start.weather = weather;
            // Goes round the twelve numbers, 1 to 12 and then 1 again, so that no starting place
            // favours the horse. It counts the races run, not those passed over.
            const int number = 1 + record.races % 12;
            Runner& runner = start.runners.at(std::size_t(number - 1));
            runner.horse = entrant(race, int(key.serial()), stars);
            runner.carried = 126;
            // Comes last, because a change may build on the finished horse, such as one kilo-like
            // step beyond its best weight.
            change(runner.horse);
            const Result result = Running(start).finish();
            const int place = result.place(number);
            ++record.races;
            record.wins += place == 1;
            record.places += place;
            record.time += result.times[std::size_t(number)];
        }
        return record;
    }
};

const Change asItIs = [](Horse&) {};

// Two versions of the same horse: the one with the promised effect has to be faster. What is left
// out stays as entrant made it, under the usual trials.
struct Promise {
    const char* what;
    Change without, with = asItIs;
    Trials trials{};
};

std::vector<Promise> promises() {
    // Captured by value in the table, because the changes are called after this function has
    // returned.
    const auto power = [](Horse& horse, int by) { horse.topSpeed = PubF::CStr(PubF::ValInt(horse.topSpeed) + by); };
    // Giving a condition replaces the usual one, so the grade has to be asked for again. Course 3
    // is the dirt.
    const Trials onTurf{.wanted = [](const RaceF::Race& race) { return race.grade == 6 && race.course != 3; }};
    const Trials onDirt{.wanted = [](const RaceF::Race& race) { return race.grade == 6 && race.course == 3; }};
    const Trials inTheWet{.weather = 4};
    return {
        {"speed: 8 short of its best",
         [](Horse& horse) {
             horse.maxSpeed -= 8;
             horse.minSpeed -= 8;
         }},
        {"power: 200 short of its best", [=](Horse& horse) { power(horse, -200); }},
        {"start: 50", [](Horse& horse) { horse.starting = 50; }},
        {"temper: 50", [](Horse& horse) { horse.control = 50; }},
        {"weight: too light", [](Horse& horse) { horse.weight = horse.bestWeightFrom - 1; }},
        {"weight: too heavy", [](Horse& horse) { horse.weight = horse.bestWeightTo + 1; }},
        {"turf: C", [](Horse& horse) { horse.turf = 0; }, asItIs, onTurf},
        {"dirt: C", [](Horse& horse) { horse.dirt = 0; }, asItIs, onDirt},
        {"wet: C", [](Horse& horse) { horse.rain = 0; }, asItIs, inTheWet},
        {"alignment: three places", asItIs, [](Horse& horse) { horse.align(); }, {.races = 100}},
        {"life: declining by age", [](Horse& horse) { horse.age = 10; }},
        {"life: declining by races", [](Horse& horse) { horse.races = 41; },
         [](Horse& horse) { horse.races = 40; }},  // its page says: one race left
        {"ginseng: not eaten at ten", [](Horse& horse) { horse.age = 10; },
         [](Horse& horse) {
             horse.age = 10;
             horse.periodFood = 1;
         }},
        {"saddle: level 1", asItIs, [](Horse& horse) { horse.saddle = 5; }},
        {"rein: level 1", asItIs, [](Horse& horse) { horse.rein = 5; }},
        {"blinkers: level 1", asItIs, [](Horse& horse) { horse.blinkers = 5; }},
        {"horseshoe: level 1", asItIs, [](Horse& horse) { horse.horseshoe = 5; }},
    };
}

TEST(Promises, HaveAnEffectInTheRace) {
    for (const Promise& promise : promises()) {
        const Record without = promise.trials.run(promise.without), with = promise.trials.run(promise.with);
        // Over 30 races the promise must save more than 300 ms in all, 10 a race. The mean place
        // varies more, so it may even be up to 0.1 worse. A run without races fails here, as 0
        // isn't greater than 0.
        EXPECT_GT(without.time - with.time, 10 * with.races) << promise.what;  // ms
        EXPECT_GT(without.place(), with.place() - 0.1) << promise.what;
    }
}

// The game warns of this: "Horse not suitable for 2200m races".
TEST(Promises, NoHorseRunsBetterOverAnotherDistance) {
    for (const int metres : {1000, 1200, 1400, 1600, 1650, 1800, 2000, 2200, 2400}) {
        const Trials trials{
            .wanted = [=](const RaceF::Race& race) { return race.grade == 7 && race.distance == metres; },
            .races = 20,
            .stars = 4};
        // The entrant gets the best distance for the race by itself, so the unchanged horse is the
        // one at home here. Another distance may beat its mean place by less than 0.3: from 4.0 at
        // home, 3.7 would already fail.
        const double atHome = trials.run(asItIs).place();
        for (const int best : bestDistances)
            EXPECT_GT(trials.run([=](Horse& horse) { horse.changeDistance(best); }).place(), atHome - 0.3)
                << best << " over " << metres;
    }
}

TEST(Promises, AFullStarBarIsWorthTheNextStar) {
    for (int stars = 2; stars < 6; ++stars) {
        RanchHorse fused, next;
        // Abilities depend on the id as well, so both horses need the same one for a fair
        // comparison. The loop ends at five stars because the next horse then has six.
        fused.id = next.id = 77;
        fused.grade = stars;
        fused.gradePercent = 100;
        next.grade = stars + 1;
        // Pointers to members let one line compare four abilities. A difference of 1 is left for
        // rounding.
        for (const auto ability : {&Horse::baseMaxSpeed, &Horse::baseMinSpeed, &Horse::starting, &Horse::cornering})
            EXPECT_NEAR(fused.horse().*ability, next.horse().*ability, 1) << stars;
    }
}

// The prefix makes the test framework skip it unless asked. Each promise is changed in its own
// copy of the table, so the other tests keep their shorter runs. Percentages are cut, not rounded:
// 337 wins in 1000 print as 33.
TEST(Promises, DISABLED_Print) {
    std::printf("| Promise | Mean place | Wins |\n|---|---|---|\n");
    for (Promise& promise : promises()) {
        promise.trials.races = 1000;
        const Record without = promise.trials.run(promise.without), with = promise.trials.run(promise.with);
        std::printf("| %s | %.1f, with it %.1f | %d%%, with it %d%% |\n", promise.what, without.place(), with.place(),
                    without.wins * 100 / without.races, with.wins * 100 / with.races);
    }
}

}  // namespace
}  // namespace practice
