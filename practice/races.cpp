/*
 * Works out the field and result of a race, and remembers the races in which players have a stake.
 * noticeEntries() finds entered horses and keeps their races, closeEntry() fixes the field, and
 * raceStart() puts the players' horses over the drawn rivals. raceResult() runs the race once and
 * holds the result back until the finish. For live riding, awaitRider() blocks that result until
 * handIn() brings one. catchUp() ties this together: it closes entries, tells the families of
 * finished races in calendar order, and forgets races that need no keeping.
 */
#include "races.h"

#include <algorithm>
#include <map>
#include <numeric>
#include <utility>

#include "family.h"
#include "rivals.h"

namespace practice {
namespace {

constexpr auto timeOnRecord = std::chrono::days(2);  // for so long, the game says, a race can be watched again
constexpr std::size_t mostRemembered = 1000;

struct KeptRace {
    RaceKey key;
    int drawn = 0;                      // 1: entry has closed, and the field is final
    std::vector<Runner> entrants;       // the players' horses
    std::vector<std::int64_t> invited;  // rivals who get a place before all others
    // Its ticks are 0 until the race has been run.
    Result result;
    int told = 0;  // 1: the families have been told that it was run
    // Players who are riding live. They are not saved: after a restart of the server, jockeys ride instead.
    std::vector<std::int64_t> riders;

    template <class Notes>
    void keep(Notes& notes) {
        notes("key", key);
        notes("drawn", drawn);
        notes("entrant", entrants);
        notes("invited", invited);
        notes("result", result);
        notes("told", told);
    }
};

struct KeptRaces {
    static constexpr const char* name = "races";
    // Adding at the end of a deque leaves pointers to its elements valid, so a KeptRace* survives
    // noticeEntries(). It need not survive catchUp(), which erases.
    std::deque<KeptRace> all;

    template <class Notes>
    void keep(Notes& notes) {
        notes("race", all);
    }
};

KeptRace* keptRace(World& world, RaceKey key) {
    std::deque<KeptRace>& all = world.kept<KeptRaces>().all;
    const auto found = std::ranges::find(all, key, &KeptRace::key);
    return found == all.end() ? nullptr : &*found;
}

Start amongRivals(RaceKey key, const std::vector<std::int64_t>& invited = {}) {
    const RaceF::Race race = conditions(key);
    Dice dice("field", key.serial());
    Start start{race.course, race.distance, race.grade, weather(key.meeting), dice.seedText(), {}};
    std::vector<std::size_t> owners(rivals().size());
    std::iota(owners.begin(), owners.end(), 0);
    dice.shuffle(owners);
    // Invited rivals move to the front in their shuffled order and so get the lowest numbers.
    // Players' horses take places from the highest number down, so they displace the invited last.
    std::ranges::stable_partition(owners,
                                  [&](std::size_t i) { return std::ranges::count(invited, rivals()[i].id) > 0; });
    std::array<int, RaceF::gNoofRacingHorse> stalls;
    std::iota(stalls.begin(), stalls.end(), 1);
    dice.shuffle(stalls);
    for (std::size_t i = 0; i < stalls.size(); ++i) {
        const Owner& rival = rivals()[owners[i]];
        const Horse& horse = horseFor(rival, bestDistanceFor(race.distance), race.grade);
        // Jockeys of rivals have even numbers from 2 upward: the owner at index 5 of rivals() gets
        // jockey 12. So no two rivals in a field share one.
        start.runners.push_back({static_cast<int>(i) + 1, stalls[i], rival.id, 2 + static_cast<int>(owners[i]) * 2,
                                 weightCarried(horse, race), horse});
    }
    return start;
}

// The players' horses. They take the places of rivals, from number 12 downward.
std::vector<Runner> entered(World& world, RaceKey key) {
    std::vector<Runner> entrants;
    for (const Player& player : world.players()) {
        for (const Horse& horse : player.stable) {
            if (RaceKey{horse.entryMeeting, horse.entryRace} != key || entrants.size() == mostPlayersInRace) continue;
            const int number = RaceF::gNoofRacingHorse - static_cast<int>(entrants.size());
            // The stall stays 0 here; raceStart() fills it in.
            entrants.push_back({number, 0, player.id, horse.entryJockey, weightCarried(horse, conditions(key)), horse});
        }
    }
    return entrants;
}

void closeEntry(World& world, KeptRace& race) {
    // Once drawn, the field is not gathered again, so later changes to entries leave it alone.
    if (race.drawn || world.now() < entryCloses(race.key)) return;
    race.entrants = entered(world, race.key);
    for (const Family* family : families())
        if (family->invited)
            std::ranges::copy(family->invited(world, race.key, race.entrants), std::back_inserter(race.invited));
    race.drawn = 1;
}

const Result& resultAmongRivals(RaceKey key) {
    static std::map<RaceKey, Result> remembered;
    if (const auto found = remembered.find(key); found != remembered.end()) return found->second;
    // The map is in calendar order, so the earliest race goes first. Its result can be worked out
    // again from the key.
    if (remembered.size() >= mostRemembered) remembered.erase(remembered.begin());
    return remembered[key] = Running(amongRivals(key)).finish();
}

// Starts to keep a race. Returns null if it is kept already, or is no valid race.
KeptRace* keep(World& world, RaceKey race) {
    if (!race.valid() || keptRace(world, race)) return nullptr;
    KeptRace& kept = world.kept<KeptRaces>().all.emplace_back();
    kept.key = race;
    return &kept;
}

void noticeEntries(World& world) {
    for (const Player& player : world.players())
        for (const Horse& horse : player.stable) keep(world, {horse.entryMeeting, horse.entryRace});
}

}  // namespace

int weightCarried(const Horse& horse, const RaceF::Race& race) {
    if (race.weight != 0) return race.weight;
    // With 3 G1 wins a horse carries 129 in grade 8 and 132 in grade 7. In other grades a rating
    // of 90 gives 131, and one below 80 stays at 126. A grade 6 horse without a win carries at
    // most 130.
    const int more = race.grade == 8 ? horse.winsG1 : race.grade == 7 ? 2 * horse.winsG1 : (horse.rating - 80) / 2;
    return 126 + std::clamp(more, 0, race.grade == 6 && horse.firsts == 0 ? 4 : 7);
}

// A player who takes part after entry has closed, with a bet, has already seen the field. So it is final, and no more
// rivals are invited.
void takePartIn(World& world, RaceKey race) {
    // This must come before keep(). After entry has closed, keep() would mark a new race as drawn
    // with no entrants, and a horse entered in it would be left out.
    noticeEntries(world);
    if (KeptRace* kept = keep(world, race)) kept->drawn = world.now() >= entryCloses(race);
}

bool wasInvited(World& world, RaceKey race, std::int64_t owner) {
    const KeptRace* kept = keptRace(world, race);
    return kept && std::ranges::count(kept->invited, owner) > 0;
}

Start raceStart(World& world, RaceKey key) {
    KeptRace* kept = keptRace(world, key);
    if (kept) closeEntry(world, *kept);
    Start start = amongRivals(key, kept ? kept->invited : std::vector<std::int64_t>());
    // Before the field is drawn, this shows the entries as they stand now, and may still change.
    for (Runner entrant : kept && kept->drawn ? kept->entrants : entered(world, key)) {
        Runner& place = start.runners.at(static_cast<std::size_t>(entrant.number - 1));
        // The entrant takes over the stall of the rival he replaces, so no stall is used twice.
        entrant.stall = place.stall;
        place = std::move(entrant);
    }
    return start;
}

Runner* playersRunner(World& world, RaceKey key, std::int64_t player) {
    noticeEntries(world);
    KeptRace* kept = keptRace(world, key);
    if (!kept) return nullptr;
    closeEntry(world, *kept);
    const auto found = std::ranges::find(kept->entrants, player, &Runner::owner);
    return found == kept->entrants.end() ? nullptr : &*found;
}

std::optional<Result> raceResult(World& world, RaceKey key) {
    if (!key.valid() || world.now() < startOf(key) + firstTick) return {};
    noticeEntries(world);
    KeptRace* kept = keptRace(world, key);
    if (kept && !kept->riders.empty()) return {};
    if (kept && kept->result.ticks == 0) kept->result = Running(raceStart(world, key)).finish();
    const Result& result = kept ? kept->result : resultAmongRivals(key);
    // With 2001 ticks the last one falls 2000 * 45 ms = 90 s after the first, so the result comes
    // out 103 s after the start.
    if (world.now() < startOf(key) + firstTick + (result.ticks - 1) * tickLength) return {};
    return result;
}

void awaitRider(World& world, RaceKey race, std::int64_t player) {
    takePartIn(world, race);
    // takePartIn() has made sure that the race is kept, provided that its key is valid.
    keptRace(world, race)->riders.push_back(player);
}

void handIn(World& world, RaceKey race, const Result& result) {
    KeptRace* kept = keptRace(world, race);
    if (!kept || kept->riders.empty()) return;
    for (const std::int64_t rider : std::exchange(kept->riders, {}))
        if (Runner* own = playersRunner(world, race, rider)) own->jockey = 0;  // no jockey gets a share of the prize
    // Must be stored before catchUp(): with the riders gone and no ticks in the result,
    // raceResult() would run the race itself.
    kept->result = result;
    catchUp(world);
    world.save();
}

void catchUp(World& world) {
    noticeEntries(world);
    std::deque<KeptRace>& all = world.kept<KeptRaces>().all;
    std::vector<RaceKey> untold;
    for (KeptRace& race : all) {
        closeEntry(world, race);
        if (race.drawn && !race.told) untold.push_back(race.key);
    }
    std::ranges::sort(untold);
    for (const RaceKey key : untold) {
        // Later races wait until this one has a result, so the families hear of races in order.
        if (!raceResult(world, key)) break;
        // Set before the hooks run, so that a catchUp() from within one does not tell this race
        // again.
        keptRace(world, key)->told = 1;
        for (const Family* family : families())
            if (family->raceRun) family->raceRun(world, key);
    }
    for (const Family* family : families())
        if (family->timePassed) family->timePassed(world);
    const RaceKey oldest = oldestOnRecord(world);
    std::erase_if(all, [&](const KeptRace& race) {
        // A race among uninvited rivals can be worked out again, so it goes once told. Others stay
        // while on record. A race in which a horse is still entered must stay too, or
        // noticeEntries() would keep it anew and the families would be told twice.
        const bool amongRivals = race.entrants.empty() && race.invited.empty();
        return race.told && (amongRivals || race.key < oldest) && entered(world, race.key).empty();
    });
}

RaceKey oldestOnRecord(const World& world) {
    return lastStarted(world.now() - timeOnRecord) + 1;
}

bool onRecord(const World& world, RaceKey race) {
    // True from the close of entry, thus already before the start.
    return race.valid() && race >= oldestOnRecord(world) && world.now() >= entryCloses(race);
}

}  // namespace practice
