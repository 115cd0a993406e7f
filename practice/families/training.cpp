// Training, and the special state that special points buy: H02, H05.
#include <algorithm>

#include "calendar.h"
#include "family.h"
#include "training/trainings.h"

namespace practice {
namespace {

using namespace Training;

// Trains a horse for coins and feeds, and sells for special points the state that allows a special
// feed. A training request goes through its checks first. Only then does it take the coins, the
// feed and the special state, change the horse by a row of the effects table, and note the current
// race as the time of its last training. The special state links the two requests: one sets it on
// the horse, the other tests and clears it.
constexpr int specialFeeds[] = {beer, mint, bigCarrot, wheat, honey};
constexpr int specialPrice = 200;

// What the help table and the feeds' descriptions promise, in numbers. Skills are start, cornering and temper.
constexpr int all = 100;
struct Effect {
    int coins, speed, power, skills, stamina, weight;
};
// A training finds its row by its number less one, so the rows must keep the order of those
// numbers. The value `all` relies on raised() to stop at the horse's limit: for power it adds 25 *
// 100 = 2500.
constexpr Effect effects[] = {
    {0, 0, 0, 0, 0, 0},          // ginseng
    {10, 4, 4, 0, 0, 0},         // beer
    {10, 4, 0, 20, 0, 0},        // mint
    {2, 0, 0, 0, 4, 5},          // carrot
    {4, 0, 0, 0, 8, 10},         // XL carrot
    {5, -1, -1, 0, 8, 14},       // grazing
    {3, 2, 2, 0, -2, -4},        // gallop
    {5, 0, 0, 0, -1, -2},        // gallop 400 m
    {5, 0, 0, 0, -1, -2},        // gallop 1200 m
    {5, 0, 0, 0, -1, -2},        // push forward
    {5, 0, 0, 0, -1, -2},        // ease to the rear
    {8, 1, 1, 8, -2, -8},        // barrier trial
    {10, 0, 0, 0, 8, 0},         // wheat
    {10, all, all, 20, all, 0},  // honey
    {0, 0, 0, 0, all, 0},        // oats
    {0, all, all, 0, 0, 0},      // stout
    {0, 0, 0, 20, 0, 0},         // corn flakes
    {0, 0, 0, 0, 0, 0},          // vitamin
};

// Raises a value up to `top` at most. But if it is higher already, it is not lowered to `top`.
int raised(int value, int by, int top) {
    // With a top of 100, 95 + 20 gives 100, while 105 + 4 stays 105. A negative step lowers the
    // value, but not below 0.
    return std::max(std::min(value + by, std::max(top, value)), 0);
}

void changeForm(Horse& horse, const Effect& by) {
    horse.maxSpeed = raised(horse.maxSpeed, 2 * by.speed, horse.baseMaxSpeed);
    horse.minSpeed = raised(horse.minSpeed, 2 * by.speed, horse.baseMinSpeed);
    // topSpeed is a text: two digits for the finish, then four for the power. A loss of speed
    // leaves the finish as it is. Beer turns "283400" of a horse of style 1 into "303500": 28 + 4
    // is cut to 30, and 3400 + 100 just reaches the limit of 3500.
    const int finish = raised(PubF::ValInt(PubF::Left(horse.topSpeed, 2)), std::max(by.speed, 0), 30);
    const int power =
        raised(PubF::ValInt(PubF::Right(horse.topSpeed, 4)), 25 * by.power, 3400 + 100 * horse.styleNumber());
    horse.topSpeed = PubF::twoDigits(finish) + PubF::CStr(std::max(power, 3000));
}

void train(Horse& horse, int training, Dice& dice) {
    const Effect& effect = effects[training - 1];
    changeForm(horse, effect);
    for (int* skill : {&horse.starting, &horse.cornering, &horse.control}) *skill = raised(*skill, effect.skills, 100);
    horse.stamina = raised(horse.stamina, effect.stamina, horse.baseStamina);
    horse.weight += effect.weight;

    // This replaces the weight, so it must come after the table's change has been added.
    if (training == honey || training == vitamin) horse.weight = (horse.bestWeightFrom + horse.bestWeightTo) / 2;
    if (training == gallop400) horse.changeDistance(std::max(horse.distance - 200, horse.minDistance));
    if (training == gallop1200) horse.changeDistance(std::min(horse.distance + 200, horse.maxDistance));
    if (training == pushForward || training == easeBack) {
        horse.changeStyle(std::clamp(horse.styleNumber() + (training == easeBack ? 1 : -1), 1, 4));
        if (dice.chance(35)) horse.align();
    }
    if (training == oats && dice.chance(75)) horse.align();
    if (training == ginseng) {
        // The count starts from the horse's races if they are ahead of its period: with 12 in the
        // period and 20 races, it is max(12, 19) + 5 = 24. More than 99 would not fit the two
        // digits.
        const int life = std::max(PubF::ValInt(PubF::Right(horse.period, 2)), horse.races - 1) + 5;
        horse.period = PubF::Left(horse.period, 1) + PubF::twoDigits(std::min(life, 99));
        horse.periodFood = 1;
    }
    horse.trainings1 += training == gallop;
    horse.trainings2 += training == barrierTrial;
}

std::string training(Request& request) {
    Player& player = *request.player;
    Horse* const horse = player.horse(request.number("horse"));
    // The number is cut to the range before the cast, so that a huge one cannot wrap round to a
    // valid training. What was out of range stays just outside it and is refused below.
    const auto chosen = static_cast<int>(std::clamp<std::int64_t>(request.number("training"), 0, vitamin + 1));
    if (!horse) return standardError("H2");
    if (chosen < ginseng || chosen > vitamin) return refusal(9);

    const RaceKey now = currentRace(request.world), entry{horse->entryMeeting, horse->entryRace};
    const bool special = std::ranges::count(specialFeeds, chosen) > 0;
    // Honey may be given in any special state, the other special feeds only in their own.
    const bool offered = horse->specialTraining == chosen || (chosen == honey && horse->specialTraining != 0);
    int* const food = chosen == ginseng ? &player.foods[0]
                      : chosen >= oats  ? &player.foods[std::size_t(chosen - oats + 1)]
                                        : nullptr;
    if (RaceKey{horse->trainingMeeting, horse->trainingRace} == now) return refusal(1, now.meeting, now.number);
    // Once the entries for its race have closed, an entered horse cannot train. Code 2 means that
    // this race is the current one or an earlier one, code 7 that it is still to come.
    if (entry.valid() && request.world.now() >= entryCloses(entry))
        return refusal(entry <= now ? 2 : 7, entry.meeting, entry.number, horse->entryJockey);
    if (player.coins < effects[chosen - 1].coins) return refusal(3, player.coins);
    if (special && !offered) return refusal(5, horse->specialTraining);
    if (food && *food < 1) return std::apply([](auto... stocks) { return refusal(6, stocks...); }, player.foods);
    if (chosen == ginseng && horse->periodFood) return refusal(8);

    player.coins -= effects[chosen - 1].coins;
    if (food) --*food;
    if (special) horse->specialTraining = 0;
    // The dice depend only on the horse and the current race, so asking again in the same race
    // period cannot bring better luck.
    Dice dice("training", horse->id, now.serial());
    train(*horse, chosen, dice);
    const std::array<int, 2> times = chosen == gallop ? timeGallop(*horse, dice) : std::array{0, 0};
    horse->training = chosen;
    horse->trainingMeeting = now.meeting;
    horse->trainingRace = now.number;

    const Summary news = summary(request.world, player);
    FieldList fields;
    fields.add(player.coins, player.diamonds, news.clubActions, news.clubMessages, news.friendRequests, news.gifts);
    fields.add(news.newHorses, news.newMails, news.newPlayerMails, news.newClubMails);
    fields.add(horse->age, horse->ageCount, horse->weight, horse->starting, horse->control, horse->cornering);
    fields.add(horse->maxSpeed, horse->baseMaxSpeed, horse->minSpeed, horse->baseMinSpeed, horse->topSpeed);
    fields.add(horse->stamina, horse->distance, horse->style, horse->baseStyle, horse->places);
    fields.add(horse->trainings1, horse->trainings2, horse->specialTraining, chosen, now.meeting, now.number);
    fields.add(horse->trainingTime1, horse->trainingTime2, times[0], times[1], horse->period, horse->periodFood);
    return success() + fields.list;
}

std::string specialState(Request& request) {
    Player& player = *request.player;
    Horse* const horse = player.horse(request.number("horse"));
    if (!horse) return standardError("H2");
    // A horse that still has a special state keeps it: the answer repeats it, and no points are
    // taken.
    if (horse->specialTraining == 0) {
        if (player.specialPoints < specialPrice) return refusal(1, player.specialPoints);
        player.specialPoints -= specialPrice;
        horse->specialTraining =
            Dice("special state", horse->id, currentRace(request.world).serial()).one(specialFeeds);
    }
    return success(player.specialPoints, horse->specialTraining);
}

void aHorseAtHome(Example& example) {
    example.player.stable.front().entryMeeting = 0;
    example.set("training", int(gallop));
}

const Enrolled family({
    .name = "training",
    .rows =
        {
            {"H02C", Service::training, "noise version language device user password login transaction horse training",
             training, aHorseAtHome},
            {"H05", Service::other, "version language device noise user password login transaction horse",
             specialState},
        },
});

}  // namespace
}  // namespace practice
