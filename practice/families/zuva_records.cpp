// Best times of the Zuva levels and their replays: Y08, Y09, Y10. Every time is that of a real ride.
#include <map>

#include "frame/utf8_hex.h"
#include "level_ride.h"
#include "rivals.h"
#include "zuva.h"
#include "zuva/levels/levels.h"

namespace practice {
namespace {

using ZuvaRaceF::kLevels;

// The position of a sign is the number of stars it stands for, so A is 10 and C is 12. A standing
// has one such sign for each level, starting with level 1.
constexpr std::string_view starSigns = "0123456789ABC";

// Both lists hold at most one ride for a level, because rides get in through keepIn.
struct BestRides {
    static constexpr const char* name = "zuva_rides";
    std::vector<BestRide> rides;
    // Rides that were records. They are also kept here, because in `rides` a faster one that misses a mission replaces
    // them.
    std::vector<BestRide> records;

    template <class Notes>
    void keep(Notes& notes) {
        notes("ride", rides);
        notes("record", records);
    }
};

// The pointer leads into the vector, so it must not be used after a ride has been added there.
BestRide* on(int level, std::vector<BestRide>& rides) {
    const auto found = std::ranges::find(rides, level, &BestRide::level);
    return found == rides.end() ? nullptr : &*found;
}

void keepIn(std::vector<BestRide>& rides, const BestRide& ride) {
    (on(ride.level, rides) ? *on(ride.level, rides) : rides.emplace_back()) = ride;
}

// Runs a kept ride again. Returns nothing if its time is different now, which happens when the level's runners have
// changed since.
std::optional<LevelRide> repeated(const BestRide& ride) {
    // Running a ride again takes work, so each combination of level, runner and replay is run once
    // and its outcome remembered, even if it was lost.
    static std::map<std::tuple<int, int, std::string>, LevelRide> known;
    const auto [entry, isNew] = known.try_emplace({ride.level, ride.runner, ride.replay});
    if (isNew) entry->second = replayRide(ride.level, ride.runner, ride.replay);
    return entry->second.won && entry->second.time == ride.time ? std::optional(entry->second) : std::nullopt;
}

// A record must also meet the missions, because the game tells players to learn from it.
bool takesRecord(const BestRide& ride, const BestRide& record) {
    // The times are compared first, so that only a ride that is fast enough has to be run again.
    return ride.beats(record) && repeated(ride).value_or(LevelRide{}).passed;
}

// Seeds 0 and 1 serve the rivals' record, those from 2 on the slower rides. If passingRide finds
// nothing, the entry stays at time 0, and this is remembered as well. The reference stays valid,
// because a map does not move its entries and none are erased.
const BestRide& rideOf(int level, unsigned seed) {
    static std::map<std::pair<int, unsigned>, BestRide> known;
    const auto [entry, isNew] = known.try_emplace({level, seed}, BestRide{.level = level});
    if (const auto ride = isNew ? passingRide(level, seed) : std::nullopt)
        entry->second = {level, entry->second.wonWith, ride->time, ride->runner, ride->historicPlace, ride->replay};
    return entry->second;
}

// The rivals' record is the better of two rides that meet the missions. All other rivals who have won the level were
// slower.
const BestRide& rivalsRecord(int level) {
    return rideOf(level, 0).beats(rideOf(level, 1)) ? rideOf(level, 0) : rideOf(level, 1);
}

// The dice depend only on the owner and the level, so a rival has the same ride each time he is
// asked for. If none of eight tries is slower than the record, the ride has time 0, which counts
// as no ride.
BestRide slowerRide(std::int64_t ownerId, int level) {
    Dice dice("zuva ride", ownerId, level);
    for (int tries = 0; tries < 8; ++tries)
        if (const BestRide& ride = rideOf(level, 2 + dice.below(200)); rivalsRecord(level).beats(ride)) return ride;
    return {.level = level};
}

// Needs a level from 1 to kLevels. There the search can end, because zuvaStanding lets the first
// rival win all levels. For level 0 nobody has stars, and it would go on for ever. So levelRecord
// checks the range first, and bestRide asks only when the owner has stars.
const Owner& fastestRival(World& world, int level) {
    Dice dice("zuva record", level);
    for (;;)
        if (const Owner& one = dice.one(rivals()); zuvaStanding(world, one.id).starsOn(level) > 0) return one;
}

// Reads the holder without a check, so callers must first make sure that the record has one.
std::string recordFields(World& world, const LevelRecord& record) {
    return PubF::fieldList(record.ride.time, record.holder->id, portraitIdOf(world, record.holder->id),
                           PubF::gStrToUTF8(record.holder->name), record.ride.runner, record.ride.historicPlace);
}

std::string recordReplay(Request& request) {
    const LevelRecord record = levelRecord(request.world, levelAskedFor(request));
    if (!record.holder) return refusal(1);
    return success() + recordFields(request.world, record) + PubF::fieldList(record.ride.replay);
}

std::string levelTimes(Request& request) {
    const int level = levelAskedFor(request);
    if (level == 0) return refusal(1);
    const BestRide own = bestRide(request.world, request.player->id, level);
    const LevelRecord record = levelRecord(request.world, level);
    return success(own.wonWith, own.time, own.historicPlace, record.holder ? "Y" : "N") +
           (record.holder ? recordFields(request.world, record) : "");
}

std::string friendsReplay(Request& request) {
    const BestRide ride = bestRide(request.world, request.number("friend"), levelAskedFor(request));
    // A ride that no longer gives its kept time is refused, because its replay would show
    // something else than the time sent with it.
    if (ride.time == 0 || !repeated(ride)) return refusal(1);
    return success(ride.time, ride.runner, ride.historicPlace, ride.replay);
}

const Enrolled family({
    .name = "zuva records",
    .rows =
        {
            {"Y08", Service::race, "version language device level", recordReplay},
            {"Y09", Service::race, "version language device user password login level", levelTimes},
            {"Y10", Service::race, "version language device friend level", friendsReplay,
             [](Example& example) { example.set("friend", fastestRival(example.world, 1).id); }},
        },
});

}  // namespace

int ZuvaStanding::starsOn(int number) const {
    return number < 1 || number > std::ssize(stars) ? 0 : std::max(PubF::InArray(starSigns, stars[number - 1]), 0);
}

int ZuvaStanding::allStars() const {
    int sum = 0;
    for (int number = 1; number <= kLevels; ++number) sum += starsOn(number);
    return sum;
}

// Players have the standing they rode for. That of a rival is drawn from dice that depend on his
// id alone, so it needs no storage. But one more draw, or another order of draws, would change the
// rivals' stars. An id that belongs to neither gets an empty standing.
ZuvaStanding zuvaStanding(World& world, std::int64_t ownerId) {
    if (const Player* player = world.player(ownerId)) return {player->zuvaLevel, player->zuvaStars};
    if (!rival(ownerId)) return {};
    Dice dice("zuva standing", ownerId);
    const int won = ownerId == rivals().front().id ? kLevels : std::min(dice.between(4, 112), kLevels);
    const int zeal = dice.between(2, 12);
    ZuvaStanding standing{std::min(won + 1, kLevels), {}};
    // Each level won has at least one star, so starsOn(level) > 0 means that the rival has won it.
    for (int level = 1; level <= won; ++level) standing.stars += starSigns[dice.between(1, zeal)];
    return standing;
}

// Time 0 means no ride: a real ride beats it, and it beats nothing, not even another one. With
// equal times, the higher historicPlace wins, and a ride does not beat its equal.
bool BestRide::beats(const BestRide& other) const {
    if (time == 0 || other.time == 0) return time != 0;
    return time < other.time || (time == other.time && historicPlace > other.historicPlace);
}

BestRide bestRide(World& world, std::int64_t ownerId, int level) {
    if (const Player* player = world.player(ownerId))
        if (const BestRide* kept = on(level, player->kept<BestRides>().rides)) return *kept;
    const int stars = zuvaStanding(world, ownerId).starsOn(level);
    if (stars == 0) return {.level = level};
    BestRide ride = fastestRival(world, level).id == ownerId ? rivalsRecord(level) : slowerRide(ownerId, level);
    // Spreads the stars over the twelve missions. 5 and 12 share no factor, so no place comes up
    // twice. Runner 3 with 3 stars gets the places 2, 7 and 0. The ride is a copy, so the
    // remembered one stays as it was.
    for (int star = 0; star < stars; ++star) ride.wonWith[(std::max(ride.runner, 1) - 1 + 5 * star) % 12] = '1';
    return ride;
}

// Replaces the kept ride without comparing the two, so the caller decides which is better. The
// level must be at least 1.
void keepBestRide(Player& player, const BestRide& ride) {
    keepIn(player.kept<BestRides>().rides, ride);
    // Levels in between that have no ride yet get 0 stars: after a ride on level 5, "33" becomes
    // "33000" before the last sign is set.
    player.zuvaStars.resize(std::max<std::size_t>(player.zuvaStars.size(), ride.level), '0');
    player.zuvaStars[ride.level - 1] = starSigns[std::ranges::count(ride.wonWith, '1')];
}

// Call this before keepBestRide for the same ride. levelRecord also looks at the kept rides, so
// afterwards the ride would meet itself as the record and could not beat it.
bool claimRecord(World& world, Player& player, const BestRide& ride) {
    if (!takesRecord(ride, levelRecord(world, ride.level).ride)) return false;
    keepIn(player.kept<BestRides>().records, ride);
    return true;
}

LevelRecord levelRecord(World& world, int level) {
    if (level < 1 || level > kLevels) return {};
    LevelRecord record;
    // The rivals' ride comes first, and a player's ride has to beat what was found before it. So
    // in a full tie the earlier holder keeps the record. Without a ride there is no holder.
    if (rivalsRecord(level).time != 0) record = {&fastestRival(world, level), rivalsRecord(level)};
    for (const Player& player : world.players()) {
        BestRides& kept = player.kept<BestRides>();
        for (const BestRide* ride : {on(level, kept.records), on(level, kept.rides)})
            if (ride && takesRecord(*ride, record.ride)) record = {&player, *ride};
    }
    return record;
}

int levelAskedFor(const Request& request) {
    const std::int64_t level = request.number("level");
    // The range is checked before the cast, so a huge number cannot turn into a valid level. 0
    // means no valid level.
    return level >= 1 && level <= kLevels ? static_cast<int>(level) : 0;
}

}  // namespace practice
