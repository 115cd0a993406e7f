// Training in the practice world has the effects that the game's help and its trainer promise.
#include <gtest/gtest.h>

#include "practice/examples.h"
#include "race/engine/runner_setup.h"
#include "training/advice.h"
#include "training/trainings.h"
#include "world/horse_rules.h"
#include "world/horses.h"
#include "world/race_entry.h"

namespace practice {
namespace {

using namespace PubF;
using namespace Training;

// The horse is a reference to the first one in the stable. Tests assign a whole new horse through
// it, which replaces that one in place, so the stable must not be resized meanwhile.
struct Gallops : testing::Test {
    World world{{}, exampleTime};
    Player& player = settledPlayer(world, "Trainer");
    Horse& horse = player.stable.front();

    // Empty when granted, else the reason.
    std::string refused(const char* code, std::map<std::string, std::string, std::less<>> fields = {}) {
        const Fields answer = ask(*rowOf(code), {world, player, std::move(fields)});
        return answer.at(0).empty() ? "" : answer.at(1);
    }
    std::string train(int training) { return refused("H02C", {{"training", CStr(training)}}); }
    // Only one training is granted before a race. One second after the start the next race is the
    // current one, and the horse may train again.
    void nextRace() { world.setClock(startOf(currentRace(world)) + std::chrono::seconds(1)); }
    // Copies the horse into the game's own global arrays at index 1, where the advice and the
    // distance check read it. The copy does not follow later changes, so this must be called again
    // after each training.
    void showInGame() {
        gStable.clear();
        gStable.read(gStable.append(), getData2(horse.record(), gSep));
        CalDisplayRatio(1);
        gHORTrain1[1] = 0;
    }
};

TEST_F(Gallops, FollowingTheAdviceBringsTopCondition) {
    for (int n = 0; n < 12; ++n) {
        Dice dice("any horse", n);
        const std::int64_t id = horse.id;
        // The first three are newcomers, and the other nine have classes 6 to 8. For n = 7 the
        // class is 7 and the best distance the second in the list.
        horse = n < 3 ? newcomer(n, id, world.now()) : horseOfClass(dice, bestDistances[n % 6], 6 + n % 3);
        // The new horse takes over the old id, so that requests still find it in the stable.
        horse.id = id;
        int trainings = 0;
        // Trains as advised until the advice is 0, that is, no training. The arrays are refreshed
        // before each question, or the trainer would judge the horse as it was.
        for (showInGame(); const int advised = MainScrF::adviceFor(1, MainScrF::Asked::byTheMenu).training;
             showInGame()) {
            const std::int64_t coins = player.coins;
            ASSERT_EQ(train(advised), "");
            EXPECT_EQ(coins - player.coins, MainScrF::lTrainingCredits[advised]);
            // Advice that goes round in circles would never end the loop, so the 35th training
            // fails the test.
            ASSERT_LT(++trainings, 35) << n;
            nextRace();
        }
        EXPECT_EQ(gHORCondition[1], 1);
        // Set in the game's arrays only, to see what the trainer says of a fit horse with this
        // special training.
        gHORSpecialTrain1[1] = mint;
        EXPECT_EQ(MainScrF::adviceFor(1).tip, MainScrF::Advice::fit) << "it knows its pace";
        EXPECT_EQ(horse.starting + horse.cornering + horse.control, 300);
    }
}

TEST_F(Gallops, EachTrainingDoesWhatItsHelpSays) {
    horse = newcomer(1, horse.id, world.now());
    // These values lie where they can still rise and fall. At a limit a promised change would not
    // show.
    horse.topSpeed = "243420";
    horse.stamina = 3;
    horse.weight = horse.bestWeightFrom - 10;
    const Horse untrained = horse;
    const auto values = [&] {
        // The three ratios come from the game's arrays, so these are filled again before each
        // reading.
        showInGame();
        return std::array<double, 7>{gHORSpeedRatio[1],        gHORPowerRatio[1],    gHORSortSTCRatio[1],
                                     double(horse.stamina),    double(horse.weight), double(horse.distance),
                                     Val(Left(horse.style, 1))};
    };
    // One sign for each of the seven values, in the order given below: plus for a rise, minus for
    // a fall and a dot for no change. For gallop, "++.--.." means more speed and power, less
    // stamina and weight.
    const std::pair<int, std::string> promises[] = {
        // speed, power, skills, stamina, weight, distance, style
        {honey, "+++++.."},        {carrot, "...++.."},    {grazing, "--.++.."},    {gallop, "++.--.."},
        {barrierTrial, "+++--.."}, {gallop400, "...---."}, {gallop1200, "...--+."}, {pushForward, "...--.-"},
        {easeBack, "...--.+"},     {oats, "...+..."},      {stout, "++....."},      {cornFlakes, "..+...."},
        {vitamin, "....+.."},      {beer, "++....."},      {bigCarrot, "...++.."},  {wheat, "...+..."},
        {mint, "+.+...."},
    };
    for (const auto& [training, promise] : promises) {
        // Each training starts from the same horse. This also undoes the last training, so no race
        // has to pass in between.
        horse = untrained;
        // Set before the first reading, so that only the training itself lies between the two.
        horse.specialTraining = training;
        const auto before = values();
        ASSERT_EQ(train(training), "") << training;
        const auto after = values();
        // Only the direction counts. A stamina that goes from 3 to 4 gives a plus in the fourth
        // place.
        std::string moves;
        for (std::size_t i = 0; i < after.size(); ++i)
            moves += after[i] > before[i] ? '+' : after[i] < before[i] ? '-' : '.';
        EXPECT_EQ(moves, promise) << training;
    }
}

TEST_F(Gallops, AHorseStaysAsGoodWhenItsDistanceChanges) {
    horse = newcomer(1, horse.id, world.now());
    // How far the horse is from the best and worst speeds of its present distance. These limits
    // move with the distance, and the horse's own speeds must move along with them.
    const auto behindTheBest = [&] {
        const SpeedPower best = RunF::getMinMaxSpeedPower(horse.distance);
        return std::array{best.MaxSpeed - horse.maxSpeed, best.MaxSpeed - horse.baseMaxSpeed,
                          best.MinSpeed - horse.minSpeed, best.MinSpeed - horse.baseMinSpeed};
    };
    const auto before = behindTheBest();
    // The second gallop in each direction that meets an end of the range leaves the distance
    // there, at 1600 and at 2000. The gaps are compared with those at the start, so small losses
    // cannot add up unseen.
    for (const auto& [training, metres] :
         {std::pair{gallop400, 1600}, {gallop400, 1600}, {gallop1200, 1800}, {gallop1200, 2000}, {gallop1200, 2000}}) {
        ASSERT_EQ(train(training), "");
        nextRace();
        EXPECT_EQ(horse.distance, metres);
        EXPECT_EQ(behindTheBest(), before) << metres;
    }
}

// Before a race within the horse's range, the trainer recommends the gallops that change its distance.
TEST_F(Gallops, CanTakeAHorseToEveryDistanceOfItsRange) {
    for (const int best : bestDistances) {
        for (const int metres : {1000, 1200, 1400, 1600, 1650, 1800, 2000, 2200, 2400}) {
            Dice dice("any horse", best);
            const std::int64_t id = horse.id;
            // The horse is made anew for each race distance, so the gallops for one do not help
            // with the next.
            horse = horseOfClass(dice, best, 7);
            horse.id = id;
            // Nothing is promised for a race outside the horse's range.
            if (metres < horse.minDistance || metres > horse.maxDistance) continue;
            showInGame();
            // Two gallops must be enough, and none is spent once the distance suits.
            for (int gallops = 0; gallops < 2 && !RaceF::CheckRaceDistance(1, metres); ++gallops) {
                // A shorter race needs gallop400, which shortens the horse's distance, and a
                // longer one gallop1200.
                ASSERT_EQ(train(metres < horse.distance ? gallop400 : gallop1200), "");
                nextRace();
                showInGame();
            }
            EXPECT_TRUE(RaceF::CheckRaceDistance(1, metres)) << best << " over " << metres;
        }
    }
}

// Also for a horse that is past its prime, as the trainer and the description of ginseng say.
TEST_F(Gallops, GinsengBringsFiveMoreRaces) {
    // Enough ginseng for the three rounds.
    player.foods[0] = 3;
    for (const int races : {12, 40, 52}) {
        // The effect of the last round is cleared, because a second ginseng is refused while the
        // first still works.
        horse.periodFood = 0;
        horse.period = "240";
        horse.races = races;
        ASSERT_EQ(train(ginseng), "");
        nextRace();
        // The races left before the decline. With 12 races it is 29, so the horse is still at
        // status 2 after 12 + 29 + 4 = 45 races and at 3 after 46. With 52 it is 0, and the change
        // comes between 56 and 57.
        const int inPrime = std::max(41 - races, 0);
        horse.races = races + inPrime + 4;
        EXPECT_EQ(CheckHorseStatus(horse.races, horse.period, horse.age, horse.periodFood), 2) << races;
        ++horse.races;
        EXPECT_EQ(CheckHorseStatus(horse.races, horse.period, horse.age, horse.periodFood), 3) << races;
    }
}

// The steps build on each other, so their order matters: each changes one thing and expects the
// reason that now comes first.
TEST_F(Gallops, ForbiddenTrainingsAndItemsAreRefused) {
    EXPECT_EQ(train(honey), "5");
    EXPECT_EQ(refused("H05"), "1");
    EXPECT_EQ(train(ginseng), "");
    // A second training before the same race is refused, whatever it is.
    EXPECT_EQ(train(carrot), "1");
    nextRace();
    // A race later training is allowed again, but the earlier ginseng still works.
    EXPECT_EQ(train(ginseng), "8");
    player.foods[4] = 0;
    EXPECT_EQ(train(vitamin), "6");
    // With these points H05 is granted, and it lifts the first refusal of honey: below, honey
    // fails for the lack of coins instead.
    player.specialPoints = 200;
    EXPECT_EQ(refused("H05"), "");
    player.coins = 4;
    EXPECT_EQ(train(honey), "3");
    EXPECT_EQ(refused("I02"), "1");
    player.coins = 100;
    EXPECT_EQ(refused("I02", {{"line", "11"}}), "2");
    player.items[0] = 0;
    EXPECT_EQ(refused("I01"), "2");
    // There are still no items, yet the reason changes to 1, so the cap is checked before the
    // stock.
    horse.saddleCap = 1;
    EXPECT_EQ(refused("I01"), "1");
    EXPECT_EQ(refused("U06B", {{"plan", "13"}}), "1");
    // A horse entered for the current race may not train, even with coins enough.
    horse.entryMeeting = currentRace(world).meeting;
    horse.entryRace = currentRace(world).number;
    EXPECT_EQ(train(honey), "2");
}

}  // namespace
}  // namespace practice
