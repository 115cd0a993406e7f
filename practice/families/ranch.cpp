// The ranch and what becomes of its horses: C01, C02, B03, B04, B08, B09.
#include "ranch.h"

#include <span>

#include "family.h"
#include "frame/constants.h"
#include "frame/name_rules.h"
#include "frame/utf8_hex.h"
#include "rivals.h"
#include "vip.h"
#include "world/manes.h"

namespace practice {

// Every second star makes the horse one class better. The stars and per cents between add some speed, power and skill.
// With five stars, a horse is nearly as good as with six, and can win a grade-one race on a good day.
Horse RanchHorse::horse() const {
    // The dice are seeded with the horse's own id, and `record` and `toStable` each build the
    // horse anew, so the id must survive every step for the horse to come out alike.
    Dice dice("ranch horse", id);
    const int stars = std::clamp(grade, 2, 6);
    // Stars 2 and 3 give class 6, 4 and 5 give class 7, and 6 gives class 8.
    Horse horse = horseOfClass(dice, distance, 5 + stars / 2);
    // Both tables are indexed by stars; clamping keeps slots 0 and 1 out of use. Within one class
    // they join up: two stars at 100 per cent add 0 + 4, just what three stars start with, and
    // four at 100 per cent add 2 + 9 = 11, the start of five. Five stars at 50 per cent add 11 + 4
    // * 50 / 100 = 13.
    constexpr Slots<int, 7> overClass{0, 0, 0, 4, 2, 11, 0}, toNextStar{0, 0, 4, 3, 9, 4, 0};
    const int faster = overClass[stars] + toNextStar[stars] * gradePercent / 100;
    horse.baseMaxSpeed += faster;
    horse.baseMinSpeed += faster;
    // An odd star shares its class with the star below, so it earns 6 points here. Three stars at
    // 50 per cent add 6 + 3 = 9.
    for (int* ability : {&horse.starting, &horse.control, &horse.cornering})
        *ability += 6 * (stars % 2) + 6 * gradePercent / 100;
    // One gallop makes a new horse fit to race and brings it close to its best.
    horse.maxSpeed = horse.baseMaxSpeed - 5;
    horse.minSpeed = horse.baseMinSpeed - 4;
    // The top speed is kept as text, hence the conversion both ways. The integer division rounds:
    // with `faster` 13 the change is 65 / 2 - 25 = 7.
    horse.topSpeed = PubF::CStr(PubF::ValInt(horse.topSpeed) + 5 * faster / 2 - 25);
    horse.id = horse.pedigree = id;
    horse.name = name;
    horse.sex = type == mare ? "F" : "M";
    horse.mayBreed = type == mare;
    horse.age = 3;
    horse.ageCount = 0;
    horse.rating = 40 + 8 * grade;
    horse.grade = grade;
    horse.gradePercent = gradePercent;
    horse.coat = coat;
    horse.mane = PubF::maneFor(coat);
    horse.transferred = transferred;
    horse.coinChampionship = coinChampionship;
    // Must come after `grade` is set, since `stylesOf` reads it to decide on a second style.
    horse.goodStyles = stylesOf(horse);
    return horse;
}

// What this horse adds to the per cents of another in `mix`. A horse that already has per cents of
// its own is worth nothing, and so is one with six stars; a plain one with three stars gives 10.
int RanchHorse::mixValue() const {
    constexpr int byGrade[] = {0, 3, 6, 10, 18, 35, 0};
    return gradePercent == 0 ? byGrade[std::clamp(grade, 0, 6)] : 0;
}

// The pointer leads into the vector, so adding or removing horses can make it invalid. Null if the
// id is not on the ranch; arrivals are not searched.
RanchHorse* Ranch::find(std::int64_t id) {
    const auto found = std::ranges::find(horses, id, &RanchHorse::id);
    return found == horses.end() ? nullptr : &*found;
}

void Ranch::remove(std::int64_t id) {
    std::erase_if(horses, [id](const RanchHorse& one) { return one.id == id; });
}

// Takes two ids from the world: one seeds the dice, the next becomes the horse's own.
RanchHorse newRanchHorse(World& world, int grade) {
    Dice dice("new ranch horse", world.newId());
    return newRanchHorse(world, grade, dice);
}

RanchHorse newRanchHorse(World& world, int grade, Dice& dice) {
    RanchHorse horse;
    horse.id = world.newId();
    // Neighbouring ids land 331 names apart, wrapping round at `ownNames`, so horses made in a row
    // do not get neighbouring names.
    horse.name = horseName(firstOwnName + int(horse.id * 331 % ownNames));
    horse.grade = grade;
    // The second throw is made only if the first did not give a mare, so the stallion's chance
    // applies to the remaining horses alone.
    horse.type = dice.chance(25) ? RanchHorse::mare : dice.chance(10) ? RanchHorse::stallion : RanchHorse::racehorse;
    horse.coat = dice.between(1, 12);
    horse.distance = dice.one(bestDistances);
    return horse;
}

// Arrivals count as taken places here, unlike in `newHorses`. The result is not clamped and can
// fall below zero, so callers compare with `<`.
int freeRanchPlaces(const Player& player) {
    const Ranch& ranch = player.kept<Ranch>();
    return vipTerm(Vip::ranchPlaces, player.vip) - int(ranch.horses.size() + ranch.arrivals.size());
}

int newHorses(const Player& player) {
    const Ranch& ranch = player.kept<Ranch>();
    const int places = vipTerm(Vip::ranchPlaces, player.vip);
    // With 50 places, 48 horses and 5 arrivals this gives 2. A ranch that is over its limit gives
    // 0, not a negative count.
    return std::clamp(places - int(ranch.horses.size()), 0, int(ranch.arrivals.size()));
}

// The better horses can also run the style next to their own.
std::string stylesOf(const Horse& horse) {
    const char own = horse.style.empty() ? '1' : horse.style[0];
    if (horse.grade < 5) return {own};
    // Style 4 has no higher neighbour and takes 3: "1" becomes "12", "4" becomes "43". The cast is
    // needed because the sum is an int, which a braced list of chars does not accept.
    return {own, char(own == '4' ? own - 1 : own + 1)};
}

std::string toldName(const Request& request, const std::string& name) {
    return PubF::gStrToUTF8(nameIn(request.number("language"), name));
}

std::string refuseStabling(const Request& request, bool needsNoBox) {
    const Player& player = *request.player;
    const std::string name = request.text("name");
    const int length = PubF::Len(name);
    if (request.number("language") == 2 && !PubF::CheckisEnglish(name)) return refusal(20);
    if (length < 2 || length > 30 || !PubF::CheckInvalidChar(name)) return refusal(1);
    // A horse bound to one coin championship takes no box, so `toStable` skips this test for it.
    if (!needsNoBox && std::ssize(player.stable) >= vipTerm(Vip::stablePlaces, player.vip))
        return refusal(3, player.stable.size());
    return {};
}

namespace {

using PubF::gStrToUTF8;

std::string record(const Request& request, const RanchHorse& one) {
    // The ranch stores only a few values; the rest of the record comes from this freshly built
    // horse.
    const Horse horse = one.horse();
    return PubF::fieldList(one.id, horse.pedigree, toldName(request, one.name), one.grade, one.gradePercent, horse.sex,
                           horse.minDistance, horse.maxDistance, stylesOf(horse), horse.turf, horse.dirt, horse.rain,
                           gStrToUTF8(horse.father), gStrToUTF8(horse.mother), one.mixValue(), one.type,
                           one.coinChampionship, one.coat, horse.mane, horse.skill, one.bonus, one.transferred, 0);
}

std::string ranchPage(Request& request) {
    return listPage(request, request.player->kept<Ranch>().horses,
                    [&](const RanchHorse& one) { return record(request, one); });
}

std::string collectArrivals(Request& request) {
    Ranch& ranch = request.player->kept<Ranch>();
    const int count = newHorses(*request.player);
    const auto first = ranch.arrivals.begin();
    std::string records;
    // Only `horses` grows in this loop, so the iterators into `arrivals` stay valid until the
    // erase below. The oldest arrivals come first.
    for (const RanchHorse& one : std::span(first, first + count))
        records += record(request, ranch.horses.emplace_back(one));
    ranch.arrivals.erase(first, first + count);
    return success(ranch.horses.size(), count) + records;
}

// Answers only for a horse that is on the player's ranch.
template <std::string (*answer)(Request&, Ranch&, RanchHorse)>
std::string withHorse(Request& request) {
    Ranch& ranch = request.player->kept<Ranch>();
    const RanchHorse* horse = ranch.find(request.number("horse"));
    // The horse is passed by value, so an answer can remove it from the ranch and still use it.
    return horse ? answer(request, ranch, *horse) : standardError("R2");
}

// Gives the horse to another player or a rival. Rivals have no ranch, so there it just disappears.
std::string transfer(Request& request, Ranch& ranch, RanchHorse horse) {
    Player& player = *request.player;
    const std::int64_t to = request.number("receiver");
    const int price = vipTerm(Vip::transferPrice, player.vip);
    Player* receiver = request.world.player(to);
    if (!owner(request.world, to) || to == player.id) return refusal(1);
    if (receiver && freeRanchPlaces(*receiver) < 1) return refusal(3);
    if (horse.type == RanchHorse::stallion) return refusal(6);
    if (horse.bonus) return refusal(8);
    if (player.diamonds < price) return refusal(10, player.diamonds);
    // All refusals lie above this line, so a refused transfer costs nothing and moves nothing.
    player.diamonds -= price;
    ranch.remove(horse.id);
    horse.transferred = 1;
    // The horse waits among the receiver's arrivals until `collectArrivals` fetches it.
    if (receiver) receiver->kept<Ranch>().arrivals.push_back(horse);
    return success(ranch.horses.size());
}

std::string retire(Request&, Ranch& ranch, RanchHorse horse) {
    ranch.remove(horse.id);
    return success(ranch.horses.size());
}

std::string toStable(Request& request, Ranch& ranch, RanchHorse horse) {
    Player& player = *request.player;
    // Only the copy is renamed; if the name is refused, the horse on the ranch keeps its old one.
    horse.name = request.text("name");
    if (std::string no = refuseStabling(request, horse.coinChampionship != 0); !no.empty()) return no;
    ranch.remove(horse.id);
    Horse& stabled = player.stable.emplace_back(horse.horse());
    stabled.born = PubF::DateToStr(request.world.now());
    return success(player.stable.size(), ranch.horses.size()) + stabled.record();
}

std::string mix(Request& request, Ranch& ranch, RanchHorse target) {
    Player& player = *request.player;
    // Together with the next test this lets only a target at exactly 0 per cent through, so a
    // horse can be mixed just once.
    if (target.gradePercent >= 100) return refusal(1, target.gradePercent);
    if (target.gradePercent != 0) return refusal(3);
    if (target.grade >= 6) return refusal(4);
    if (player.diamonds < PubF::gCombineHorseCoin) return refusal(2, player.diamonds);
    // The mixed horses are taken from a copy, so that an error at a later slot leaves the ranch as
    // it was.
    Ranch after = ranch;
    int percent = 0;
    for (const char* slot : {"mixed1", "mixed2", "mixed3", "mixed4", "mixed5"}) {
        const std::int64_t id = request.number(slot);
        if (id == 0) continue;
        const RanchHorse* mixed = after.find(id);
        // Used horses are already gone from the copy, so an id given twice is not found the second
        // time. The target cannot be mixed into itself.
        if (!mixed || id == target.id) return standardError("R2");
        if (mixed->grade >= 6) return refusal(4);
        percent += mixed->mixValue();
        after.remove(id);
    }
    // Reached when all slots are empty or no mixed horse has any value.
    if (percent == 0) return standardError("R1");
    ranch = after;
    player.diamonds -= PubF::gCombineHorseCoin;
    // The target is still there, because the loop refuses its id. Two horses with four stars and
    // one with three give 18 + 18 + 10 = 46; three with five stars give 105, cut to 100. The stars
    // themselves do not change.
    percent = ranch.find(target.id)->gradePercent = std::min(percent, 100);
    return success(player.diamonds, ranch.horses.size(), percent);
}

// The veteran's ranch has room for a draw of ten horses and two more. The first two horses are of the type that every
// request accepts. The last two have just arrived.
void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    Ranch& ranch = player.kept<Ranch>();
    Dice dice("veteran's ranch");
    constexpr int grades[] = {2, 2, 3, 3, 3, 3, 4, 4, 4, 5};
    // The two arrivals added below take places too: 14 - 2 leaves the twelve free ones.
    for (int i = 0; freeRanchPlaces(player) > 14; ++i) {
        RanchHorse& horse = ranch.horses.emplace_back(newRanchHorse(world, i % 40 == 9 ? 6 : dice.one(grades), dice));
        if (i < 2) horse.type = RanchHorse::racehorse;
        if (i == 2) horse.type = RanchHorse::stallion;
        // Every eleventh horse is partly mixed, in steps of five from 10 to 95 per cent, which
        // makes it worthless for `mix`.
        if (i % 11 == 10 && horse.grade < 6) horse.gradePercent = dice.between(2, 19) * 5;
        // The gift mark makes `transfer` refuse these horses.
        if (horse.grade == 6) horse.coat = dice.between(PubF::gMinSpecialHR, PubF::gMaxSpecialHR), horse.bonus = 1;
    }
    for (const int grade : {4, 5}) ranch.arrivals.push_back(newRanchHorse(world, grade));
}

void sumUp(World&, Player& player, Summary& summary) {
    summary.ranchHorses = int(player.kept<Ranch>().horses.size());
    // Counts only what `collectArrivals` would fetch now, not all that wait.
    summary.newHorses = newHorses(player);
}

void firstHorse(Example& example) {
    // Needs at least two horses. `furnish` makes the first two racehorses without gift mark or per
    // cents, so one can be given away or be the target and the other can be mixed in.
    const std::vector<RanchHorse>& horses = example.player.kept<Ranch>().horses;
    example.set("horse", horses[0].id);
    example.set("name", "Harbour Light");
    example.set("receiver", rivals()[0].id);
    example.set("mixed1", horses[1].id);
    for (const char* slot : {"mixed2", "mixed3", "mixed4", "mixed5"}) example.set(slot, 0);
}

// Each layout names the fields in the order in which they are sent. The rows with `withHorse` need
// a "horse" field, and each answer reads its further fields by these names.
const Enrolled family({
    .name = "ranch",
    .rows =
        {
            {"C01A", Service::ranch, "version language device user noise noise password login cursor budget",
             ranchPage},
            {"C02A", Service::ranch, "version language device user noise password login", collectArrivals},
            {"B03", Service::ranch,
             "noise version noise language device user password login transaction receiver horse noise",
             withHorse<transfer>, firstHorse},
            {"B04", Service::ranch, "noise version noise language device noise user password login transaction horse",
             withHorse<retire>, firstHorse},
            {"B08", Service::ranch,
             "noise noise version language device user noise password login transaction horse name noise",
             withHorse<toStable>, firstHorse},
            {"B09", Service::ranch,
             "version noise language device user password login transaction horse mixed1 mixed2 mixed3 mixed4 mixed5",
             withHorse<mix>, firstHorse},
        },
    .furnish = furnish,
    .sumUp = sumUp,
});

}  // namespace
}  // namespace practice
