// The Zuva championship and the training for it, Y11 to Y14, and the entry for its online races, Y15 to Y17.
#include "zuva_championships.h"

#include <numeric>

#include "competitions.h"
#include "frame/utf8_hex.h"
#include "rivals.h"
#include "world/horse_rules.h"
#include "zuva.h"
#include "zuva/levels/levels.h"

namespace practice {
namespace {

using namespace std::chrono;
using PubF::DateTime;

// Runs the Zuva championship in two forms. Alone, a player starts a race for a heart, may bring a
// horse, and reports the place under the token kept in Rider. Online, players sign up for one of
// two offered levels and gather in a race in the world's OnlineRaces; after entries close, rivals
// fill the field, and a ridden or a computed result is settled. Both forms end in book(), which
// notes points, hearts and the horse's record. Training restores the abilities that a horse brings
// to either form.
constexpr int notNow = 9;  // a refusal for which the game has no message
constexpr seconds longestRace = 10min;

struct Rider {
    static constexpr const char* name = "zuva_championships";
    std::string token;       // of the race that the player is riding alone
    std::int64_t horse = 0;  // the player's own horse in that race
    std::string startDate;

    // The race counts for the week in which it began. But the player may have left its card open for an hour before it:
    // if the start is too long ago, the race counts as begun now.
    DateTime began(DateTime now) const {
        // A race begun at 23:55 and finished at 00:03 still counts for the earlier day. If it is
        // finished at 00:05 or later, it counts as begun then.
        const DateTime start = PubF::isDate(startDate) ? PubF::StrToDate(startDate) : now;
        return now - start < longestRace ? start : now;
    }

    template <class Notes>
    void keep(Notes& notes) {
        notes("token", token);
        notes("horse", horse);
        notes("start", startDate);
    }
};

Horse* fitHorse(Request& request) {
    Horse* horse = request.player->horse(request.number("horse"));
    return horse && PubF::CheckZuvaHorseStatus(horse->zuvaRaces, horse->period) != 3 ? horse : nullptr;
}

// A win gives the heart back, and every race gives the horse one missing bar of each ability.
void book(World& world, Player& player, int competition, DateTime began, Horse* horse, int place) {
    // Places from 5 down share the last entry: place 9 becomes rank 4, with no points, and counts
    // as unplaced.
    const int rank = std::clamp(place, 1, 5) - 1;
    noteZuvaRace(began, player, competition, place, std::array{20, 10, 8, 4, 0}[rank]);
    // The heart must come before the test for a horse, as a winner without a horse of his own gets
    // it back too.
    if (place == 1) giveHeart(world, player);
    if (!horse) return;
    ++horse->zuvaRaces;
    ++*std::array{&horse->zuvaFirsts, &horse->zuvaSeconds, &horse->zuvaThirds, &horse->zuvaFourths,
                  &horse->zuvaUnplaced}[rank];
    for (char& missing : horse->zuvaReduced) missing -= missing > '0';
}

// ---- Alone

std::string startRace(Request& request) {
    Player& player = *request.player;
    if (!takeHeart(request.world, player)) return refusal(1, player.heartsFull);
    Rider& rider = player.kept<Rider>();
    rider.token = randomKey(8);
    rider.startDate = PubF::DateToStr(request.world.now());
    // The horse of an earlier race must not count in this one, so bringHorse() has to come after
    // the start.
    rider.horse = 0;
    return success(player.heartsFull, rider.token);
}

std::string bringHorse(Request& request) {
    Rider& rider = request.player->kept<Rider>();
    if (rider.token.empty() || !fitHorse(request)) return refusal(notNow);
    rider.horse = request.number("horse");
    return success();
}

std::string finishRace(Request& request) {
    Player& player = *request.player;
    Rider& rider = player.kept<Rider>();
    const std::int64_t place = request.number("place");
    if (rider.token.empty() || request.text("token") != rider.token || place < 1 || place > 12) return refusal(notNow);
    // The token is used up before the race is booked, so the same race cannot be reported twice.
    rider.token.clear();
    // The horse's record changes only if the request names the horse that was brought. Otherwise
    // the race still counts for the player.
    book(request.world, player, competition::zuva, rider.began(request.world.now()),
         request.number("horse") == rider.horse ? player.horse(rider.horse) : nullptr, int(place));
    return success(player.heartsFull);
}

// Kind 1 trains two abilities for two diamonds, kind 2 the other three for three.
std::string train(Request& request) {
    Player& player = *request.player;
    Horse* horse = player.horse(request.number("horse"));
    const std::int64_t kind = request.number("kind");
    if (!horse || (kind != 1 && kind != 2)) return refusal(notNow);
    const int abilities = kind == 1 ? 2 : 3;
    if (player.diamonds < abilities) return refusal(4, player.diamonds);
    std::string trained = horse->zuvaReduced;
    trained.resize(5, '0');
    // Kind 1 clears the first two characters, kind 2 the last three. With "20103", kind 2 gives
    // "20000" for three diamonds. With "00103", kind 1 changes nothing and costs nothing.
    trained.replace(kind == 1 ? 0 : 2, abilities, abilities, '0');
    if (std::exchange(horse->zuvaReduced, trained) != trained) player.diamonds -= abilities;
    return success(player.diamonds, trained);
}

// ---- Online

constexpr seconds offerLasts = 30min, gathering = 30s, entryClosesBefore = 15s;
constexpr int ratingForFirst = 5, ratingForSecond = 2;

struct Offer {
    DateTime ends;
    int sprint, route;  // levels
};

Offer offerAt(DateTime now) {
    // Time is cut into half hours, and the number of the present one feeds the dice. So every call
    // within it finds the same two levels, and none need to be stored. At 12:10 the offer ends at
    // 12:30.
    const std::int64_t number = now.time_since_epoch() / offerLasts;
    Dice dice("online levels", number);
    const auto level = [&](bool sprint) {
        // It draws until the length fits, so levels 2 to 70 must include some below 1600 and some
        // from 1600 up.
        for (;;)
            if (const int one = dice.between(2, 70); (ZuvaRaceF::builtInLevel(one).distance < 1600) == sprint)
                return one;
    };
    return {DateTime((number + 1) * offerLasts), level(true), level(false)};
}

struct OnlineRace {
    int number = 0, level = 0;
    std::string startDate;
    std::vector<Runner> entrants;  // in the order in which the players came
    bool ridden = false;           // a player rides, so the race server brings the result

    DateTime start() const { return PubF::StrToDate(startDate); }
    // For a race opened at 12:00:00, the start is at 12:00:30, and others can join until 12:00:15.
    bool closedAt(DateTime now) const { return now >= start() - entryClosesBefore; }

    template <class Notes>
    void keep(Notes& notes) {
        // The mark `ridden` is not among the notes, so a race read back from them counts as not
        // ridden.
        notes("number", number);
        notes("level", level);
        notes("start", startDate);
        notes("entrant", entrants);
    }
};

struct OnlineRaces {
    static constexpr const char* name = "zuva_online";
    // It only rises, so that no two races share a number. The draws of numbers, stalls and rivals
    // depend on it too.
    int lastNumber = 0;
    std::vector<OnlineRace> races;

    template <class Notes>
    void keep(Notes& notes) {
        notes("last_number", lastNumber);
        notes("race", races);
    }
};

// Every call repeats the same shuffle for the race and takes the entrant's own position from it.
// That is why no two get the same number, although nothing is stored. The position must be below
// 12.
int drawn(std::string_view what, const OnlineRace& race, std::size_t entrant) {  // 1 to 12, each once
    std::array<int, 12> numbers;
    std::iota(numbers.begin(), numbers.end(), 1);
    Dice(what, race.number).shuffle(numbers);
    return numbers.at(entrant);
}

void enter(OnlineRace& race, std::int64_t owner, const Horse& horse) {
    const std::size_t count = race.entrants.size();
    race.entrants.push_back({drawn("number", race, count), drawn("stall", race, count), owner, 1, 126, horse});
}

// A horse runs with its best values, less something for each missing bar, just as in a race that the player rides
// alone.
Horse inZuvaForm(Horse horse) {
    // The horse is a copy, so the one in the stable keeps its values. Each ability has one digit
    // in zuvaReduced, counted from 1.
    const auto missing = [&](int ability) { return PubF::ValInt(PubF::Mid(horse.zuvaReduced, ability, 1)); };
    // The two speeds share the loss: with 3 bars missing, the lowest speed loses 1 and the highest
    // 2.
    horse.minSpeed = horse.baseMinSpeed - missing(1) / 2;
    horse.maxSpeed = horse.baseMaxSpeed - (missing(1) + 1) / 2;
    const int power = 3400 + 100 * PubF::ValInt(PubF::Left(horse.style, 1));
    // Style 1 with 2 bars missing gives 30 - 2 and 3500 - 100, so "283400". Even 9 bars leave two
    // digits and four, so the text needs no padding.
    horse.topSpeed = PubF::CStr(30 - missing(2)) + PubF::CStr(power - 50 * missing(2));
    horse.starting = 100 - 5 * missing(3);
    horse.cornering = 100 - 5 * missing(4);
    horse.control = 100 - 5 * missing(5);
    return horse;
}

// Rivals take the free places, on horses of the same class as the first player's horse.
Start field(OnlineRace race) {
    // The race is a copy, so the rivals are not added to the stored one, which holds players only.
    // The first entrant sets the class, so there must be at least one.
    const ZuvaRaceF::Level& level = ZuvaRaceF::builtInLevel(race.level);
    const int rating = race.entrants.front().horse.rating, raceClass = rating >= 115 ? 8 : rating >= 90 ? 7 : 6;
    Dice dice("online field", race.number);
    std::vector<std::size_t> owners(rivals().size());
    std::iota(owners.begin(), owners.end(), 0);
    dice.shuffle(owners);
    while (race.entrants.size() < 12) {
        // The shuffled list is read from the number of entrants onwards: with two players, the
        // first rival is the one at index 2. So no rival comes twice, but there must be at least
        // 12 of them.
        const Owner& rival = rivals()[owners[race.entrants.size()]];
        enter(race, rival.id, inZuvaForm(horseFor(rival, bestDistanceFor(level.distance), raceClass)));
    }
    std::ranges::sort(race.entrants, {}, &Runner::number);
    return {level.land, level.distance, level.grade, level.weather, dice.seedText(), std::move(race.entrants)};
}

// The pointer leads into the vector of races and is good only until a race is added or removed.
// Code that runs later should keep the number instead.
OnlineRace* raceNumbered(World& world, int number) {
    std::vector<OnlineRace>& races = world.kept<OnlineRaces>().races;
    const auto found = std::ranges::find(races, number, &OnlineRace::number);
    return found == races.end() ? nullptr : &*found;
}

void settle(World& world, int number, const Result& result) {
    const OnlineRace* race = raceNumbered(world, number);
    // A race that is gone has been settled already, so a second result for it changes nothing.
    if (!race) return;
    for (const Runner& entrant : race->entrants) {
        Player* player = world.player(entrant.owner);
        if (!player) continue;
        // The entrant's horse is only the form it ran in. The record and the rating belong to the
        // horse in the stable, and if that is gone, the player's points still count.
        Horse* horse = player->horse(entrant.horse.id);
        const int place = result.place(entrant.number);
        book(world, *player, competition::zuvaOnline, race->start(), horse, place);
        if (horse) horse->rating += place == 1 ? ratingForFirst : place == 2 ? ratingForSecond : 0;
    }
    // The removal comes last, because `race` points into this vector.
    std::erase_if(world.kept<OnlineRaces>().races, [&](const OnlineRace& one) { return one.number == number; });
}

OnlineRace* raceOf(World& world, std::int64_t playerId) {
    for (OnlineRace& race : world.kept<OnlineRaces>().races)
        if (std::ranges::count(race.entrants, playerId, &Runner::owner) > 0) return &race;
    return nullptr;
}

OnlineRace& raceWithRoom(World& world, int level) {
    OnlineRaces& kept = world.kept<OnlineRaces>();
    for (OnlineRace& race : kept.races)
        if (race.level == level && !race.closedAt(world.now()) && race.entrants.size() < 12) return race;
    // Adding a race may move the others in memory, so pointers to races found earlier must not be
    // used after this.
    return kept.races.emplace_back(OnlineRace{++kept.lastNumber, level, PubF::DateToStr(world.now() + gathering), {}});
}

void addRunner(FieldList& fields, World& world, const Runner& runner) {
    using PubF::gStrToUTF8;
    const Owner& one = *owner(world, runner.owner);
    const Horse& horse = runner.horse;
    fields.add(runner.number, runner.stall, one.id, portraitIdOf(world, one.id), gStrToUTF8(one.name));
    fields.addAll(one.silks());
    fields.add(gStrToUTF8(horse.name), horse.sex, horse.style, horse.turf, horse.dirt, horse.rain, horse.coat,
               horse.mane);
    fields.add(horse.bodyMark, horse.markColor1, horse.markColor2, horse.pattern, horse.patternColor, horse.lineColor);
    fields.add(gStrToUTF8(horse.father), gStrToUTF8(horse.mother), runner.carried, horse.mayBreed, horse.grade);
}

std::string describe(const Request& request, const OnlineRace& race, const std::string& known) {
    const DateTime now = request.world.now();
    const bool closed = race.closedAt(now);
    std::vector<Runner> runners = closed ? field(race).runners : race.entrants;
    FieldList fields;
    // The size here is that of the whole field and must be taken before the known runners are
    // removed. The size sent further below counts only those that follow.
    fields.add(round<seconds>(race.start() - now).count(), runners.size(), closed ? 3 : 1, request.address.host,
               request.address.onlineRiders(), request.address.riderActions());
    // The marks on both sides keep number 1 from being found in 11: "~3~11~" contains "~11~" but
    // not "~1~".
    std::erase_if(runners,
                  [&](const Runner& one) { return known.find('~' + PubF::CStr(one.number) + '~') != known.npos; });
    fields.add(ratingForFirst, ratingForSecond, race.number, race.level, runners.size());
    for (const Runner& runner : runners) addRunner(fields, request.world, runner);
    return fields.list;
}

std::string listLevels(Request& request) {
    const Offer offer = offerAt(request.world.now());
    // Rounding up keeps the answer from being 0 while the offer still lasts.
    return success(ceil<seconds>(offer.ends - request.world.now()).count(), offer.sprint, offer.route);
}

std::string signUp(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    if (const OnlineRace* race = raceOf(world, player.id)) return refusal(3, race->number, race->level);
    const int level = levelAskedFor(request);
    if (const Offer offer = offerAt(world.now()); level != offer.sprint && level != offer.route) return refusal(4);
    const Horse* horse = fitHorse(request);
    if (!horse) return refusal(5);
    // The heart is taken after all other checks, so that no other refusal costs one.
    if (!takeHeart(world, player)) return refusal(1, player.heartsFull);
    OnlineRace& race = raceWithRoom(world, level);
    enter(race, player.id, inZuvaForm(*horse));
    return success(player.heartsFull) + describe(request, race, "");
}

std::string whoHasJoined(Request& request) {
    // The player is found by the user number in the request, as this row has no login fields.
    const OnlineRace* race = raceOf(request.world, request.number("user"));
    if (!race) return refusal(2);
    if (request.world.now() >= race->start() + gateOpens) return refusal(1);
    return success() + describe(request, *race, request.text("known"));
}

void atLogin(World& world, Player& player, Session& session) {
    for (const auto& [field, competition] : {std::pair{201, competition::zuva}, {210, competition::zuvaOnline}}) {
        const Tally score = zuvaScore(world, player, competition);
        const auto& [firsts, seconds, thirds, fourths, unplaced] = score.places;
        session.set(field, score.points, firsts, seconds, thirds, fourths, unplaced);
    }
    if (const OnlineRace* race = raceOf(world, player.id)) session.set(216, race->number);
}

void hasStarted(Example& example) {
    example.player.kept<Rider>().token = "1";
}

void hasSignedUp(Example& example) {
    // It enters the horse directly, without a heart or a look at the offer, so that the request
    // finds a race.
    enter(raceWithRoom(example.world, 2), example.player.id, example.player.stable.front());
}

const Enrolled family({
    .name = "zuva championships",
    .rows =
        {
            {"Y11", Service::race, "noise version language device user password login transaction", startRace},
            {"Y12", Service::race,
             "noise version language device user password login token place horse grade transaction", finishRace,
             hasStarted},
            {"Y13", Service::training, "noise version language device user password login transaction horse kind",
             train},
            {"Y14", Service::race, "noise noise version language device user password login horse transaction",
             bringHorse, hasStarted},
            {"Y15", Service::race, "version language device", listLevels},
            {"Y16", Service::race, "noise version language device user password login horse level transaction", signUp,
             [](Example& example) { example.set("level", offerAt(example.world.now()).sprint); }},
            {"Y17", Service::race, "version language device user server level count known", whoHasJoined, hasSignedUp},
        },
    .atLogin = atLogin,
});

}  // namespace

Tally zuvaScore(World& world, const Player& player, int competition) {
    for (const Ranked& row : ranking(world, competition, meetingsOf(world, competition)))
        if (row.owner->id == player.id) return row.tally;
    return {};
}

void runForsakenRaces(World& world) {
    // The loop goes over a copy, because settle() removes races from the original. A race that
    // nobody rides is computed once the gate has opened; a ridden one is given ten minutes for its
    // result to arrive.
    for (const OnlineRace& race : std::vector(world.kept<OnlineRaces>().races))
        if (world.now() >= race.start() + (race.ridden ? longestRace : gateOpens))
            settle(world, race.number, Running(field(race)).finish());
}

bool isStillRidden(World& world, int competition) {
    const DateTime now = world.now(), end = periodOf(competition, now).start;
    if (competition == competition::zuva)
        return std::ranges::any_of(world.players(), [&](const Player& player) {
            // A race left unfinished holds up the old period for less than ten minutes: after
            // that, began() returns the present, which is not before the period's end.
            const Rider& rider = player.kept<Rider>();
            return !rider.token.empty() && rider.began(now) < end;
        });
    if (competition != competition::zuvaOnline) return false;
    return std::ranges::any_of(world.kept<OnlineRaces>().races,
                               [&](const OnlineRace& race) { return race.start() < end; });
}

std::optional<LiveRace::Plan> onlineRaceOf(World& world, std::int64_t playerId) {
    const OnlineRace* race = raceOf(world, playerId);
    // Only after entries close are the players fixed, and with them the field that is made below.
    if (!race || !race->closedAt(world.now())) return {};
    // The functions below run later, when the pointer may no longer be good, so they take the
    // number and look the race up again.
    const int number = race->number;
    return LiveRace::Plan{.start = race->start(),
                          .field = [start = field(*race)] { return start; },
                          .mounted =
                              [&world, number](std::int64_t) {
                                  // The mark makes runForsakenRaces() wait longer before it
                                  // computes a result of its own.
                                  if (OnlineRace* ridden = raceNumbered(world, number)) ridden->ridden = true;
                              },
                          .finished =
                              [&world, number](const Result& result) {
                                  settle(world, number, result);
                                  world.save();
                              },
                          .number = number,
                          .name = "online race " + PubF::CStr(number)};
}

}  // namespace practice
