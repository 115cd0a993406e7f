// The breeding farm, pedigrees and foals: C03, H07, B13, B14, B15, U10, B12, C04.
#include "stud_farm.h"

#include "family.h"
#include "frame/utf8_hex.h"
#include "pedigrees.h"
#include "ranch.h"
#include "vip.h"

namespace practice {

// Keeps a player's farm: takes in mares, stallions and champions, breeds foals and restores the
// parents' readiness. Horses come from the stable or the ranch and are moved, so that a horse is
// in one list at a time. Mating sets both parents to readiness 0 and puts the foal in the stable,
// and readiness comes back by giving champions away or by paying diamonds. The handlers make their
// checks first and change the player afterwards, so a refusal leaves him as he was. Farm::find()
// returns a pointer into the vector, which holds only until horses are added or removed.
FarmHorse* Farm::find(std::int64_t id) {
    const auto found = std::ranges::find_if(horses, [id](const FarmHorse& one) { return one.horse.id == id; });
    return found == horses.end() ? nullptr : &*found;
}

// Pointers from find() are no longer good after this. A number that is not on the farm changes
// nothing.
void Farm::remove(std::int64_t id) {
    std::erase_if(horses, [id](const FarmHorse& one) { return one.horse.id == id; });
}

namespace {

// Full readiness. Mating asks it of both parents, recovery stops at it, and a stallion from the
// ranch starts with it.
constexpr int ready = 100;
// With five foals a mare can neither mate nor recover, though retire() still takes her.
constexpr int mostFoals = 5;

// The order of the fields is the format. The page of the farm and the answers to both transfers
// use this one record, so a horse is told the same way in each.
std::string record(const FarmHorse& one) {
    const Horse& horse = one.horse;
    return PubF::fieldList(horse.id, PubF::gStrToUTF8(horse.name), horse.age, horse.sex, one.readiness,
                           horse.minDistance, horse.maxDistance, stylesOf(horse), horse.turf, horse.dirt, horse.rain,
                           horse.coat, horse.mane, horse.pedigree, horse.grade, horse.gradePercent,
                           horse.winsInternational, horse.winsG1, horse.specialCups1, horse.specialCups2,
                           horse.specialCups3, horse.specialCups4, one.type, one.foals);
}

std::string farmPage(Request& request) {
    return listPage(request, request.player->kept<Farm>().horses, record);
}

// Compares with >=, so a farm that holds more than its limit is full too.
bool isFull(const Player& player) {
    return std::ssize(player.kept<Farm>().horses) >= vipTerm(Vip::farmPlaces, player.vip);
}

// A mare is as ready for breeding as her bar showed in the stable.
std::string fromStable(Request& request) {
    Player& player = *request.player;
    Farm& farm = player.kept<Farm>();
    const Horse* horse = player.horse(request.number("horse"));
    if (!horse) return standardError("H2");
    if (horse->entryMeeting) return refusal(1, horse->entryMeeting, horse->entryRace, horse->entryJockey);
    if (isFull(player)) return refusal(2, farm.horses.size());
    if (horse->coinChampionship) return refusal(5);
    // A horse that may not breed is of use here only through its big wins, so it needs at least
    // one. One that may breed needs none.
    if (!horse->mayBreed && horse->winsG1 + horse->winsInternational == 0) return refusal(4);
    // One that may breed becomes a mare and brings her readiness along. The other becomes a
    // recovery horse with readiness 0, the default of FarmHorse.
    farm.horses.push_back(horse->mayBreed ? FarmHorse{*horse, FarmHorse::mare, horse->breeding} : FarmHorse{*horse});
    // The number is copied into the lambda because horse points into this very vector, whose
    // elements shift during the erasing. The farm must have its copy before this.
    std::erase_if(player.stable, [id = horse->id](const Horse& one) { return one.id == id; });
    return success(player.stable.size(), farm.horses.size()) + record(farm.horses.back());
}

std::string fromRanch(Request& request) {
    Ranch& ranch = request.player->kept<Ranch>();
    Farm& farm = request.player->kept<Farm>();
    const RanchHorse* horse = ranch.find(request.number("horse"));
    if (!horse) return standardError("R2");
    // Only stallions move from the ranch. Mares reach the farm through the stable.
    if (horse->type != RanchHorse::stallion) return refusal(4);
    if (isFull(*request.player)) return refusal(3, farm.horses.size());
    farm.horses.push_back({horse->horse(), FarmHorse::stallion, ready});
    // The farm keeps one plain name, so it is fixed now in the language of this request.
    farm.horses.back().horse.name = nameIn(request.number("language"), horse->name);
    // The horse pointer leads into the ranch's list and must not be used after this.
    ranch.remove(horse->id);
    return success(ranch.horses.size(), farm.horses.size()) + record(farm.horses.back());
}

// Takes a horse of any type and gives nothing in return. The answer is the number of horses left.
std::string retire(Request& request) {
    Farm& farm = request.player->kept<Farm>();
    if (!farm.find(request.number("horse"))) return refusal(1);
    farm.remove(request.number("horse"));
    return success(farm.horses.size());
}

// Accepts null, so the result of find() can be passed directly. Recovery horses are the means and
// not the target, and more readiness would not help a mare that has had her five foals.
bool mayRecover(const FarmHorse* one) {
    return one && one->type != FarmHorse::recovery && one->foals < mostFoals;
}

// Each character in the four cup strings stands for one series and gives 50. With "27" and two G1
// wins, a horse gives 100 + 40 = 140, of which recover() uses no more than is lacking.
int gainFrom(const Horse& horse) {
    const std::string series = horse.specialCups1 + horse.specialCups2 + horse.specialCups3 + horse.specialCups4;
    return 50 * int(series.size()) + 40 * horse.winsInternational + 20 * horse.winsG1;
}

std::string recover(Request& request) {
    Farm& farm = request.player->kept<Farm>();
    const std::int64_t target = request.number("horse");
    if (!mayRecover(farm.find(target))) return refusal(1);
    int readiness = farm.find(target)->readiness;
    if (readiness >= ready) return refusal(2);
    // The horses are taken from a copy, so that a bad slot further on refuses the request without
    // losing those already used.
    Farm after = farm;
    for (const char* slot : {"used1", "used2", "used3", "used4", "used5"}) {
        const std::int64_t id = request.number(slot);
        // An empty slot is sent as 0.
        if (id == 0) continue;
        const FarmHorse* used = after.find(id);
        // A number given twice is refused here, as the first use has removed it from the copy. The
        // target cannot be used up either, because mayRecover() has made sure that it is not a
        // recovery horse.
        if (!used || used->type != FarmHorse::recovery) return refusal(3);
        // What goes over 100 is lost: from 30, a gain of 40 leads to 70, and another 40 to 100 and
        // not 110. Later slots are used up even when the bar is full. The gain must be read before
        // the horse is removed.
        readiness = std::min(readiness + gainFrom(used->horse), ready);
        after.remove(id);
    }
    // The same size means that all slots were empty.
    if (after.horses.size() == farm.horses.size()) return refusal(3);
    farm = std::move(after);
    // Looked up again, because the vector has been replaced.
    farm.find(target)->readiness = readiness;
    return success(request.player->diamonds, farm.horses.size(), readiness);
}

std::string recoverForDiamonds(Request& request) {
    Player& player = *request.player;
    FarmHorse* target = player.kept<Farm>().find(request.number("horse"));
    if (!mayRecover(target)) return refusal(2);
    // One diamond for each missing point, so a mare at 30 costs 70. A horse that is ready costs 0,
    // and the request succeeds.
    const int price = ready - target->readiness;
    if (player.diamonds < price) return refusal(1, player.diamonds);
    player.diamonds -= price;
    target->readiness = ready;
    return success(player.diamonds);
}

// Finds a horse by its number, wherever a player keeps it.
std::optional<Horse> horseInTheBook(World& world, std::int64_t number) {
    // For each player the stable is searched first, then the ranch, then the farm. The result is a
    // copy in the form of a Horse, so the caller does not depend on the list where it was found.
    for (Player& player : world.players()) {
        if (const Horse* horse = player.horse(number)) return *horse;
        if (const RanchHorse* one = player.kept<Ranch>().find(number)) return one->horse();
        if (const FarmHorse* one = player.kept<Farm>().find(number)) return one->horse;
    }
    return {};
}

// Tells of one or two horses, whoever keeps them, and does not use request.player. A number that
// nobody has is left out, and the count before the records says how many follow.
std::string pedigrees(Request& request) {
    std::string records;
    int count = 0;
    for (const char* slot : {"horse", "second"}) {
        const std::optional<Horse> horse = horseInTheBook(request.world, request.number(slot));
        if (!horse) continue;
        records += pedigreeRecord(request.world, descentOf(request.world, *horse));
        ++count;
    }
    return count == 0 ? refusal(1) : success(count) + records;
}

// A foal's grade lies between those of its parents, and a good match adds a star. Looks, distance, going, style and the
// age of its prime come from one of the two, and its skills from both.
Horse foalOf(World& world, const Horse& sire, const Horse& dam, const std::string& name) {
    // The foal starts as a ranch horse, so that horse() can work out the rest from grade, type,
    // coat and distance. These must therefore be set before that call.
    RanchHorse young;
    young.id = world.newId();
    Dice dice("foal", young.id);
    // Every call throws anew, so a foal can have its sire's coat and its dam's distance.
    const auto either = [&](int Horse::*trait) { return (dice.chance(50) ? sire : dam).*trait; };
    // Counted in hundredths of a star: the average of both parents and up to 49 more. Grade 4 with
    // 60 percent and grade 5 with 20 percent give 450 + 40 = 490, so 490 to 539 with the dice.
    const int stars = 50 * (sire.grade + dam.grade) + (sire.gradePercent + dam.gradePercent) / 2 + dice.below(50);
    young.name = name;
    // From 510, the grade is 5 with 10 percent. The star for a good match comes on top, but 6 is
    // the highest grade and has no percent.
    young.grade = std::min(stars / 100 + goodMatch(world, sire, dam), 6);
    young.gradePercent = young.grade == 6 ? 0 : stars % 100;
    young.type = dice.chance(50) ? RanchHorse::mare : RanchHorse::racehorse;
    young.coat = either(&Horse::coat);
    young.distance = either(&Horse::distance);

    // What follows replaces values that horse() has filled in, so it cannot be moved above this
    // line.
    Horse foal = young.horse();
    for (const auto trait : {&Horse::turf, &Horse::dirt, &Horse::rain}) foal.*trait = either(trait);
    // The average, rounded down, and up to 7 more: 81 and 90 give 85 to 92. The limit is 100.
    for (const auto manner : {&Horse::starting, &Horse::control, &Horse::cornering})
        foal.*manner = std::min((sire.*manner + dam.*manner) / 2 + dice.below(8), 100);
    foal.changeStyle((dice.chance(50) ? sire : dam).styleNumber());
    foal.period[0] = (dice.chance(50) ? sire : dam).period[0];
    foal.father = sire.name;
    foal.mother = dam.name;
    foal.born = PubF::DateToStr(world.now());
    // Comes when the traits, the parents' names and the day of birth are all set.
    writeDownFoal(world, foal, sire, dam);
    return foal;
}

std::string mate(Request& request) {
    Player& player = *request.player;
    FarmHorse* sire = player.kept<Farm>().find(request.number("sire"));
    FarmHorse* dam = player.kept<Farm>().find(request.number("dam"));
    if (!sire || !dam || sire->type != FarmHorse::stallion || dam->type != FarmHorse::mare) return standardError("R2");
    // The foal goes to the stable, so this is asked before the parents lose anything. An empty
    // text means no objection.
    if (std::string no = refuseStabling(request); !no.empty()) return no;
    if (sire->readiness < ready) return refusal(4, sire->readiness);
    if (dam->foals >= mostFoals) return refusal(6, dam->foals);
    if (dam->readiness < ready) return refusal(5, dam->readiness);
    // From here on nothing is refused. Both parents must recover before they can mate again, but
    // only the dam's foals are counted.
    sire->readiness = dam->readiness = 0;
    ++dam->foals;
    // The parents are in the farm's vector, so adding to the stable leaves both pointers good.
    player.stable.push_back(foalOf(request.world, sire->horse, dam->horse, request.text("name")));
    return success(player.stable.size()) + player.stable.back().record();
}

// The veteran's farm has some horses of every kind: ready and not ready, a mare that has had her five foals, winners of
// whole series.
void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    struct Resident {
        FarmHorse::Type type;
        int readiness, foals;
        const char* series;
    };
    using enum FarmHorse::Type;
    // The order of the first four matters, since residents() picks them by position: a ready
    // stallion, a ready mare, a mare at 30 and a recovery horse.
    constexpr Resident residents[] = {
        {stallion, 100, 0, ""}, {mare, 100, 1, "3"},  {mare, 30, 2, ""},    {recovery, 0, 0, ""},
        {stallion, 100, 0, ""}, {stallion, 0, 0, ""}, {mare, 100, 0, ""},   {mare, 0, 5, "168"},
        {recovery, 0, 0, "7"},  {recovery, 0, 0, ""}, {recovery, 0, 0, ""}, {recovery, 0, 0, "27"},
        {recovery, 0, 0, ""},   {recovery, 0, 0, ""},
    };
    Dice dice("veteran's farm");
    std::vector<FarmHorse>& horses = player.kept<Farm>().horses;
    for (const Resident& one : residents) {
        Horse horse = horseOfClass(dice, dice.one(bestDistances), 8);
        horse.id = horse.pedigree = world.newId();
        // The list grows by one each time round, so the names have consecutive numbers.
        horse.name = horseName(1600 + int(horses.size()));
        horse.sex = one.type == mare ? "F" : "M";
        horse.age += 4;
        horse.specialCups1 = one.series;
        // At least one G1 win makes every recovery horse worth 20 points or more.
        if (one.type != stallion) horse.winsG1 = dice.between(1, 3), horse.winsInternational = dice.chance(25);
        horses.push_back({horse, one.type, one.readiness, one.foals});
    }
}

void sumUp(World&, Player& player, Summary& summary) {
    summary.farmHorses = int(player.kept<Farm>().horses.size());
}

// Serves five rows. For recover() it is the mare at 30 with one champion in the first slot, and
// for recoverForDiamonds() the same mare at a price of 70.
void residents(Example& example) {
    const std::vector<FarmHorse>& horses = example.player.kept<Farm>().horses;
    example.set("sire", horses[0].horse.id);
    example.set("dam", horses[1].horse.id);
    example.set("second", horses[1].horse.id);
    example.set("horse", horses[2].horse.id);
    example.set("used1", horses[3].horse.id);
    for (const char* slot : {"used2", "used3", "used4", "used5"}) example.set(slot, 0);
    example.set("name", "Spring Tide");
}

// The example player's ranch must have a stallion.
void ranchStallion(Example& example) {
    const std::vector<RanchHorse>& horses = example.player.kept<Ranch>().horses;
    example.set("horse", std::ranges::find(horses, RanchHorse::stallion, &RanchHorse::type)->id);
}

// The handlers ask for fields by the words in these strings, such as "used1" in recover(), so a
// field must be renamed in both places.
const Enrolled family({
    .name = "stud farm",
    .rows =
        {
            {"C03", Service::ranch, "version language device user noise password login cursor budget", farmPage},
            {"H07", Service::other, "noise version language device user password login transaction horse", fromStable},
            {"B13", Service::ranch,
             "noise noise noise version language device user noise password login transaction horse", fromRanch,
             ranchStallion},
            {"B14", Service::ranch, "noise noise version language device user password login transaction horse", retire,
             residents},
            {"B15", Service::ranch,
             "noise version language device user password login transaction horse used1 used2 used3 used4 used5",
             recover, residents},
            {"U10", Service::general, "noise version language device user password login horse transaction",
             recoverForDiamonds, residents},
            {"B12", Service::ranch, "version language device horse second", pedigrees, residents},
            {"C04", Service::ranch, "noise version language device user password login transaction sire dam name", mate,
             residents},
        },
    .furnish = furnish,
    .sumUp = sumUp,
});

}  // namespace
}  // namespace practice
