/*
 * Keeps what players did in races, rides and bets, and ranks them against rivals whose results are
 * made up when they are needed. The note functions store outings in the player's Results, where
 * those with the same key are merged. For a ranking, the rules of the competition choose which
 * outings count, addUp() puts them together with the invented ones, and sorted() orders the rows.
 * Nothing is stored for rivals: their dice are seeded with owner, pursuit and meeting, so each
 * call finds the same results. Winners of earlier periods are worked out again in the same way, as
 * far back as outings are kept.
 */
#include "families/standings.h"

#include <algorithm>
#include <limits>
#include <map>
#include <tuple>

#include "calendar.h"
#include "club_affairs.h"
#include "competitions.h"
#include "family.h"
#include "rivals.h"
#include "tournaments.h"

namespace practice {
namespace {

using namespace std::chrono;

constexpr int mostApprenticesWins = 3;  // of grade one
// Results::add() drops outings older than thirteen weeks, and pastWinners() stops at the same
// distance. The two limits belong together, or old rankings would lack the players.
constexpr int meetingsInDay = meetingsInWeek / 7, meetingsKept = 13 * meetingsInWeek;

// The order matters: ofRivals() tests for forKing and above, invent() for riding and above. The
// numbers are also kept with the outings and seed the dice, so other numbers would change existing
// results.
enum Pursuit { racing, betting, riding, ridingOnline, forKing, forCoins };

// Players must enter the horse-king contest and the coin championship. For rivals, all their races count there.
Pursuit ofRivals(Pursuit pursuit) {
    return pursuit >= forKing ? racing : pursuit;
}

// What one horse of an owner, or the owner alone, did in one meeting.
struct Outing {
    std::int64_t meeting = 0;
    int pursuit = racing;
    // Stays 0 for bets and rides, which belong to the owner alone.
    std::int64_t horseId = 0;
    std::string horse{};
    Tally tally{};
    std::int64_t club = notNoted;  // the club that it counts for, 0: none
    // Both start at 1, so that outings of rivals pass the conditions in addUp(). ranking() sorts
    // out the unfit rivals afterwards.
    int inHorseCup = 1, asApprentice = 1;

    static constexpr std::int64_t notNoted = -1;  // for rivals, and for results from old versions of the world

    // Outings that agree in all of these become one. A player who changes club during a meeting
    // therefore gets a second outing, and each club keeps its part.
    auto key() const { return std::tie(meeting, pursuit, horseId, club, inHorseCup, asApprentice); }

    template <class Notes>
    void keep(Notes& notes) {
        notes("meeting", meeting);
        notes("pursuit", pursuit);
        notes("horse", horseId);
        notes("name", horse);
        notes("club", club);
        notes("in_horse_cup", inHorseCup);
        notes("as_apprentice", asApprentice);
        // The figures go out to an array and come back from it, so the same code serves whether
        // notes reads or writes. Both lists must have the same order, and an array takes only
        // figures of one type.
        std::array figures{tally.races,
                           tally.international,
                           tally.g1,
                           tally.g2,
                           tally.g3,
                           tally.points,
                           tally.bestBet.race.number,
                           tally.bestBet.staked,
                           tally.bestBet.won};
        notes("figures", figures);
        std::tie(tally.races, tally.international, tally.g1, tally.g2, tally.g3, tally.points,
                 tally.bestBet.race.number, tally.bestBet.staked, tally.bestBet.won) = std::tuple_cat(figures);
        // The meeting of the best bet is not noted by itself, because it is that of the outing. It
        // has to be set after the meeting has been noted above.
        tally.bestBet.race.meeting = meeting;
        notes("places", tally.places);
        notes("coins", tally.coins);
    }
};

struct Results {
    static constexpr const char* name = "results";
    std::vector<Outing> outings;
    std::vector<Feat> feats;

    void add(const Outing& outing) {
        // Age is measured from the new outing, not from the clock. This comes before the search,
        // because erasing would make the iterator found there invalid.
        std::erase_if(outings, [&](const Outing& old) { return old.meeting < outing.meeting - meetingsKept; });
        const auto known = std::ranges::find_if(outings, [&](const Outing& one) { return one.key() == outing.key(); });
        if (known == outings.end()) return outings.push_back(outing);
        known->tally += outing.tally;
    }
    template <class Notes>
    void keep(Notes& notes) {
        notes("outing", outings);
        notes("feat", feats);
    }
};

Tally placed(int place, int points) {
    Tally tally{.races = 1, .points = points, .bestBet = {}};
    // Everything behind fourth goes into the last of the five counters: place 7 is clamped to 5
    // and counted at index 4.
    tally.places[std::size_t(std::clamp(place, 1, 5) - 1)] = 1;
    return tally;
}

Tally wonBet(RaceKey race, int staked, int won) {
    // The coins are the full payout with the stake still in it; only byOneBet takes the stake off.
    return {.races = 1, .coins = won, .bestBet = {race, staked, won}};
}

// How often a rival takes part depends on his zeal. A few come to every second meeting and most now and then, so that
// one good evening takes a player past many. In about every second week, a rival has another zeal than usual. Otherwise
// the same club would win nearly every title.
bool turnsUp(const Owner& rival, Pursuit pursuit, std::int64_t meeting) {
    // Weeks are counted in days of meetings, and the 2 shifts where they begin: days 5 to 11 give
    // week 1, and day 12 begins week 2.
    const std::int64_t week = (meeting / meetingsInDay + 2) / 7;
    Dice habit("zeal", rival.id, pursuit), mood("mood", rival.id, pursuit, week);
    // The week is part of the mood's seed, so a changed zeal holds for the whole week. Before
    // firstOf2027 the usual zeal always counts.
    const int zeal = (meeting < World::firstOf2027 || mood.chance(50) ? habit : mood).between(1, 10);
    // The square sets the eager apart: zeal 1 gives 5 per cent, zeal 5 gives 17 and zeal 10 gives
    // 55.
    return Dice("turns up", rival.id, pursuit, meeting).chance(5 + zeal * zeal / 2);
}

// Very long odds are rare. Otherwise the best bet would win about the same amount in every week.
int tenfoldOdds(Dice& dice, std::int64_t meeting) {
    // Odds times ten, so 12 stands for 1.2. In later meetings the upper limit is itself rolled, so
    // odds above 6.0 become rarer the higher they are.
    return dice.between(12, meeting < World::firstOf2027 ? 90 : dice.between(60, 110));
}

// Makes up what an owner does in a meeting, and calls `note` for each result before `until`.
void invent(const Owner& owner, Pursuit pursuit, std::int64_t meeting, RaceKey until, auto note) {
    constexpr int ridePoints[] = {20, 10, 8, 4, 0};
    // The seed does not contain `until`, which only cuts off the end. Results that were told
    // during a meeting thus stay the same while it goes on, as long as the order of the rolls is
    // kept.
    Dice dice("outings", owner.id, pursuit, meeting);
    const int yard = dice.below(std::ssize(owner.stable));
    for (RaceKey race{meeting, dice.between(1, 6)}; race.number <= 60 && race < until;
         race.number += dice.between(2, 14)) {
        // Places 5, 6 and 7 all become 5, so an unplaced run is likelier than any other place.
        const int place = std::min(dice.between(1, 7), 5);
        if (pursuit == racing && !owner.stable.empty()) {
            // An owner sends out at most three neighbours from his stable in one meeting. With 5
            // horses, a yard of 4 and a roll of 2 give 6 % 5 = 1.
            const Horse& horse = owner.stable[std::size_t(yard + dice.below(3)) % owner.stable.size()];
            // Only winning bets are noted, as for players, so a place behind the second leaves no
            // trace.
            note(Outing{meeting, pursuit, horse.id, horse.name, ran(race, place)});
        } else if (pursuit == betting && place <= 2) {
            const int staked = dice.between(5, 60);
            // A stake of 20 at tenfold odds of 45 wins 20 * 45 / 10 = 90.
            note(Outing{meeting, pursuit, 0, {}, wonBet(race, staked, staked * tenfoldOdds(dice, meeting) / 10)});
        } else if (pursuit >= riding) {
            note(Outing{meeting, pursuit, 0, {}, placed(place, ridePoints[place - 1])});
        }
    }
}

// Which horses the championship takes.
bool isOfKind(const Horse& horse, int kind) {
    // Any kind that is not listed takes every horse. The limits belong to both sides, so a horse
    // for exactly 1400 fits kinds 2 and 3.
    return kind == 2   ? horse.maxDistance <= 1400
           : kind == 3 ? horse.minDistance >= 1400 && horse.maxDistance <= 2000
           : kind == 4 ? horse.minDistance >= 1800
           : kind == 5 ? horse.grade == 5
           : kind == 6 ? horse.sex == "F"
           : kind == 8 ? horse.grade == 6
                       : true;
}

// Whether a horse counts for the horse championship. It must be of the right kind and have come to the stable since the
// championship began. The game marks the same horses.
bool runsForHorseCup(const Player& player, const Horse& horse, PubF::DateTime time) {
    // A transferred horse counts only from VIP level 2 on. The date is tested before it is
    // converted, so a horse without a valid one is left out.
    return !horse.coinChampionship && (!horse.transferred || player.vip >= 2) && PubF::isDate(horse.born) &&
           PubF::StrToDate(horse.born) >= periodOf(competition::horses, time).start &&
           isOfKind(horse, horseChampionshipKind(time));
}

Club* clubFor(World& world, const Owner& owner, const Outing& outing) {
    const auto isIt = [&](const Club& club) {
        // Where no club was noted, the membership at the time of the meeting decides. A noted club
        // is taken by its id, even if the owner has left it since.
        return outing.club == Outing::notNoted ? club.had(owner.id, outing.meeting) : club.id == outing.club;
    };
    // Closed clubs are searched too, so that results from before the closing still find their
    // club.
    for (std::deque<Club>* some : {&clubs(world), &closedClubs(world)})
        if (const auto found = std::ranges::find_if(*some, isIt); found != some->end()) return &*found;
    return nullptr;
}

enum class Entrant { owner, horse, club };

constexpr auto byWins = [](const Tally& tally) -> std::int64_t { return tally.g1; };
// Any grade-two win outweighs the grade-three wins as long as those stay below 1000: 2 and 15 give
// 2015, 1 and 40 give 1040.
constexpr auto byLowerWins = [](const Tally& tally) -> std::int64_t { return tally.g2 * 1000 + tally.g3; };
constexpr auto byPoints = [](const Tally& tally) -> std::int64_t { return tally.points; };
constexpr auto byCoins = [](const Tally& tally) -> std::int64_t { return tally.coins; };
// The profit of the best single bet: 20 staked and 90 won give 70.
constexpr auto byOneBet = [](const Tally& tally) -> std::int64_t { return tally.bestBet.won - tally.bestBet.staked; };

// What counts in a competition, and for whom.
struct Rules {
    Pursuit pursuit = racing;
    Entrant entrant = Entrant::owner;
    std::int64_t (*measure)(const Tally&) = byWins;  // if two are equal, the better wins and places decide
    int Outing::*condition = nullptr;                // only outings for which this was noted
    // When a row has this many races, its later outings are passed over, so the earliest ones
    // count.
    int mostRaces = std::numeric_limits<int>::max();
    bool lastDayDouble = false;
};
// Used by coinRanking() directly, because this championship has stages instead of a number in
// rulesOf().
constexpr Rules ofCoinChampionship{.pursuit = forCoins, .measure = byPoints};

// Fields that a case leaves out keep the defaults of Rules: races, for owners, by grade-one wins.
constexpr Rules rulesOf(int number) {
    using namespace competition;
    using enum Entrant;
    // clang-format off
    switch (number) {
        case season:      return {.measure = byPoints};
        case g1:          return {.lastDayDouble = true};
        case horses:      return {.entrant = horse, .measure = byPoints, .condition = &Outing::inHorseCup};
        case clubG1:      return {.entrant = club, .lastDayDouble = true};
        case clubSeason:  return {.entrant = club, .measure = byPoints};
        case bestBet:     return {.pursuit = betting, .measure = byOneBet};
        case winnings:    return {.pursuit = betting, .measure = byCoins};
        case horseKing:   return {.pursuit = forKing, .entrant = horse, .measure = byCoins, .mostRaces = mostKingRaces};
        case bestHorse:   return {.entrant = horse};
        case bestClub:    return {.entrant = club};
        case zuva:        return {.pursuit = riding, .measure = byPoints};
        case zuvaOnline:  return {.pursuit = ridingOnline, .measure = byPoints};
        case apprentices: return {.measure = byLowerWins, .condition = &Outing::asApprentice};
        default:          return {};  // the world tour and the best owner
    }
    // clang-format on
}

// Adds up the results to a row for each owner, horse or club. The rows are not sorted.
Ranking addUp(World& world, const Rules& rules, Meetings meetings, auto takesPart) {
    const RaceKey running = lastStarted(world);
    Ranking rows;
    // Holds positions instead of pointers, because these stay right while rows grows.
    std::map<std::int64_t, std::size_t> rowOf;
    const auto note = [&](const Owner& by, const Outing& outing) {
        if (rules.condition && !(outing.*rules.condition)) return;
        Club* club = rules.entrant == Entrant::club ? clubFor(world, by, outing) : nullptr;
        if (rules.entrant == Entrant::club && !club) return;
        const std::int64_t horse = rules.entrant == Entrant::horse ? outing.horseId : 0;
        // The row belongs to the club if there is one, else to the horse, else to the owner.
        const auto [entry, isNew] = rowOf.try_emplace(club ? club->id : horse ? horse : by.id, rows.size());
        // A club's row shows its leader as the owner, whichever member raced first.
        if (isNew) rows.push_back({club ? owner(world, club->leader()) : &by, horse, horse ? outing.horse : "", club});
        Ranked& row = rows[entry->second];
        if (row.tally.races >= rules.mostRaces) return;
        row.tally += outing.tally;
        // Adds the outing a second time, so wins, points, places and races all count double. With
        // 6 meetings in a day and 100 as the last, this covers meetings 95 to 100.
        if (rules.lastDayDouble && outing.meeting > meetings.last - meetingsInDay) row.tally += outing.tally;
        // These points are already in the tally; here they are also shown apart, and without the
        // doubling.
        if (outing.meeting == running.meeting) row.pointsNow += outing.tally.points;
    };
    for (const Player& player : world.players())
        for (const Outing& outing : player.kept<Results>().outings)
            if (outing.pursuit == rules.pursuit && meetings.include(outing.meeting)) note(player, outing);
    // Stops at the running meeting, and invent() stops before the running race, so rivals have no
    // results from the future.
    for (std::int64_t meeting = meetings.first; meeting <= std::min(meetings.last, running.meeting); ++meeting)
        for (const Owner& rival : rivals())
            if (meetings.include(meeting) && takesPart(rival, meeting))
                invent(rival, ofRivals(rules.pursuit), meeting, running,
                       [&](const Outing& outing) { note(rival, outing); });
    return rows;
}

Ranking sorted(Ranking rows, const Rules& rules) {
    std::ranges::stable_sort(rows, std::greater(), [&](const Ranked& row) {
        // After the measure, wins decide in falling order of worth, then the places compared from
        // the first on. Rows that are still equal keep their order, which puts players before
        // rivals, because they were added first.
        return std::tuple(rules.measure(row.tally), row.tally.g1, row.tally.international, row.tally.g2, row.tally.g3,
                          row.tally.places);
    });
    return rows;
}

// The veteran has results from the last two days.
void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    const RaceKey now = currentRace(world);
    // Twelve whole meetings before the present one. The veteran takes part in each, without the
    // turnsUp() that thins out the rivals.
    for (std::int64_t meeting = now.meeting - 12; meeting < now.meeting; ++meeting)
        for (const Pursuit pursuit : {racing, betting})
            invent(player, pursuit, meeting, now, [&](Outing outing) {
                outing.inHorseCup = outing.asApprentice = 0;  // both are only for newcomers
                player.kept<Results>().add(outing);
            });
}

void atLogin(World& world, Player& player, Session& session) {
    if (const Club* club = clubOf(world, player.id)) session.set(222, club->id, club->id);
    session.set(139, worldRank(world, player));
}

// furnish() needs the horses that "stable" gives the veteran. Families are furnished in the order of their names.
const Enrolled family({.name = "standings", .rows = {}, .furnish = furnish, .atLogin = atLogin});

}  // namespace

Tally ran(RaceKey key, int place) {
    // Remembers conditions by race list and number, not by meeting, because meetings with the same
    // list share them. The map therefore stays small.
    static std::map<std::pair<int, int>, RaceF::Race> known;
    const auto [entry, isNew] = known.try_emplace({World::raceList(key.meeting), key.number});
    if (isNew) entry->second = conditions(key);
    const RaceF::Race& race = entry->second;
    Tally tally = placed(place, pointsFor(race.grade, place));
    // A winner gets ten times the fee, the second twice, the third once and the others nothing:
    // with a fee of 100 that is 1000, 200, 100 and 0.
    tally.coins = race.fee * (place == 1 ? 10 : std::max(4 - place, 0));
    // Only a win counts for the grades. Below, grade 8 goes to g1 and 7 to g2, and every other
    // grade to g3.
    if (place != 1) return tally;
    tally.international = race.international;
    (race.grade == 8 ? tally.g1 : race.grade == 7 ? tally.g2 : tally.g3) = 1;
    return tally;
}

Tally& Tally::operator+=(const Tally& more) {
    for (int Tally::*figure :
         {&Tally::races, &Tally::international, &Tally::g1, &Tally::g2, &Tally::g3, &Tally::points})
        this->*figure += more.*figure;
    std::ranges::transform(places, more.places, places.begin(), std::plus());
    coins += more.coins;
    // The best bet is chosen, not added up. A won of 0 means that there is none yet; between equal
    // profits the earlier bet stays.
    if (bestBet.won == 0 || more.bestBet.won - more.bestBet.staked > bestBet.won - bestBet.staked)
        bestBet = more.bestBet;
    return *this;
}

Tally careerOf(const Owner& owner) {
    return {.races = owner.races,
            .international = owner.winsInternational,
            .g1 = owner.winsG1,
            .g2 = owner.winsG2,
            .g3 = owner.winsG3,
            .places = {owner.firsts, owner.seconds, owner.thirds, owner.fourths, owner.unplaced},
            .bestBet = {}};
}

int pointsFor(int grade, int place) {
    constexpr int points[3][5] = {{5, 3, 2, 1, 1}, {10, 5, 3, 2, 1}, {20, 10, 5, 3, 1}};
    // Grades below 6 count as 6 and places behind the fifth as fifth. Grade 7 and place 3 give 3
    // points; grade 3 and place 9 give 1.
    return points[std::clamp(grade, 6, 8) - 6][std::clamp(place, 1, 5) - 1];
}

Meetings meetingsOf(const World& world, int number, int periodsAgo) {
    const std::int64_t now = currentRace(world).meeting;
    // Counts steps of four hours from the present meeting. Rounding comes first because the
    // division drops fractions: 47 hours 57 minutes ago become 48 and give 12 meetings, where a
    // plain 47 would give 11.
    const auto meetingAt = [&](PubF::DateTime time) { return now + round<hours>(time - startOf({now, 1})) / 4h; };
    const Period period = periodOf(number, world.now());
    // Earlier periods are taken to be as long as the present one.
    const auto back = periodsAgo * (period.end - period.start);
    // The period ends where the next begins, so the last meeting is the one before.
    return {meetingAt(period.start - back), meetingAt(period.end - back) - 1};
}

Ranking ranking(World& world, int number, Meetings meetings) {
    using namespace competition;
    const Rules rules = rulesOf(number);
    // The kind is taken from the time of the meetings asked for, not from now, so an earlier
    // championship is judged by its own kind.
    const int horseCup = number == horses ? horseChampionshipKind(startOf({meetings.first, 2})) : 0;
    // A rival is an apprentice if he has few grade-one wins in this week, whatever he has won before. Otherwise the
    // players would have no opponents in that championship.
    const auto isShutOut = [&](const Ranked& row) {
        // Players were already checked when their outings were noted, so only rivals are tested
        // here.
        if (world.player(row.owner->id)) return false;
        // The search always finds the horse, because invent() takes a rival's horses from this
        // same stable.
        return number == horses ? !isOfKind(*std::ranges::find(row.owner->stable, row.horseId, &Horse::id), horseCup)
               : number == apprentices ? row.tally.g1 > mostApprenticesWins
                                       : false;
    };
    Ranking rows = addUp(world, rules, meetings, [&](const Owner& rival, std::int64_t meeting) {
        return turnsUp(rival, ofRivals(rules.pursuit), meeting);
    });
    // Has to follow addUp(), because the number of grade-one wins is known only when all outings
    // are added.
    std::erase_if(rows, isShutOut);
    return sorted(std::move(rows), rules);
}

Ranking pastWinners(World& world, int number, int raceList, std::size_t most) {
    const std::int64_t oldest = currentRace(world).meeting - meetingsKept;
    Ranking winners;
    // Goes back one period at a time, so the latest winner comes first. Periods without results
    // are skipped, and the list may end up shorter than `most`.
    for (int ago = 1; winners.size() < most; ++ago) {
        Meetings meetings = meetingsOf(world, number, ago);
        if (meetings.first < oldest) break;
        meetings.raceList = raceList;
        const Ranking rows = ranking(world, number, meetings);
        if (rows.empty()) continue;
        winners.push_back(rows.front());
        winners.back().lastMeeting = meetings.last;
    }
    return winners;
}

Ranking careerRanking(World& world) {
    Ranking rows;
    for (const Player& player : world.players()) rows.push_back({.owner = &player, .tally = careerOf(player)});
    for (const Owner& rival : rivals()) rows.push_back({.owner = &rival, .tally = careerOf(rival)});
    // Empty rules mean the defaults, so grade-one wins come first.
    return sorted(std::move(rows), {});
}

Ranking clubCareerRanking(World& world) {
    Ranking rows;
    for (Club& club : clubs(world)) {
        Ranked& row = rows.emplace_back(Ranked{.owner = owner(world, club.leader()), .club = &club});
        for (const Member& member : club.members) row.tally += careerOf(*owner(world, member.owner));
    }
    // Clubs without a leader or without any race are left out, and sorted() gets only complete
    // rows.
    std::erase_if(rows, [](const Ranked& row) { return !row.owner || row.tally.races == 0; });
    return sorted(std::move(rows), {});
}

bool isOfClubs(int number) {
    return rulesOf(number).entrant == Entrant::club;
}

bool endsWithDoubleDay(int number) {
    return rulesOf(number).lastDayDouble;
}

bool racedFor(World& world, const Club& club, const Player& player, Meetings meetings) {
    return std::ranges::any_of(player.kept<Results>().outings, [&](const Outing& one) {
        // Compares addresses, so `club` must be the world's own object and not a copy.
        return one.pursuit == racing && meetings.include(one.meeting) && clubFor(world, player, one) == &club;
    });
}

bool playersTookPart(World& world, Meetings meetings) {
    return std::ranges::any_of(world.players(), [&](const Player& player) {
        // Every pursuit counts here, so a single winning bet is enough.
        return std::ranges::any_of(player.kept<Results>().outings,
                                   [&](const Outing& one) { return meetings.include(one.meeting); });
    });
}

int rankOf(const Ranking& ranking, std::int64_t ownerId) {
    const auto found = std::ranges::find_if(ranking, [&](const Ranked& row) { return row.owner->id == ownerId; });
    // Ranks begin at 1, and 0 means not in the ranking. If an owner has several rows, as with
    // horses, the best one counts.
    return found == ranking.end() ? 0 : int(found - ranking.begin()) + 1;
}

int rankOf(const Ranking& ranking, const Club* club) {
    const auto found = std::ranges::find(ranking, club, &Ranked::club);
    return found == ranking.end() ? 0 : int(found - ranking.begin()) + 1;
}

int worldRank(World& world, const Player& player) {
    // The career ranking lists everybody, so a player who has not raced yet gets 0 here instead of
    // a place at the end.
    return player.races > 0 ? rankOf(careerRanking(world), player.id) : 0;
}

std::int64_t coinMeeting(const World& world, int stage, int weeksAgo) {
    // The stages are six meetings apart and the third is in the last meeting: if that is 100, they
    // are 88, 94 and 100.
    return meetingsOf(world, competition::g1, weeksAgo).last - 6 * (3 - stage);
}

Ranking coinRanking(World& world, int stage, int weeksAgo) {
    std::vector<std::int64_t> field;
    const std::int64_t meeting = coinMeeting(world, stage, weeksAgo);
    if (stage == 1) {
        for (const Owner& rival : rivals()) field.push_back(rival.id);
        // Seeded with the meeting, so each call draws the same field for the first stage.
        Dice("coin championship", meeting).shuffle(field);
    } else {
        // Works out the stage before, down to the first. Its ranking is sorted, so the cut below
        // keeps the best.
        for (const Ranked& row : coinRanking(world, stage - 1, weeksAgo)) field.push_back(row.owner->id);
    }
    field.resize(std::min<std::size_t>(field.size(), coinStageRunners[stage]));
    // The second parameter has a default because addUp() passes a meeting and the check below does
    // not.
    const auto runs = [&](const Owner& one, std::int64_t = 0) { return std::ranges::count(field, one.id) > 0; };
    Ranking rows = addUp(world, ofCoinChampionship, {meeting, meeting}, runs);
    // addUp() asks `runs` only about rivals. In the first stage players therefore come on top of
    // the drawn field; later they must have qualified like the rivals.
    if (stage > 1) std::erase_if(rows, [&](const Ranked& row) { return !runs(*row.owner); });
    return sorted(std::move(rows), ofCoinChampionship);
}

void noteRace(World& world, Player& player, const Horse& horse, RaceKey race, int place) {
    // Without a club a 0 is noted, not notNoted, so that clubFor() does not go by the membership
    // later.
    const Club* club = clubOf(world, player.id);
    player.kept<Results>().add({race.meeting, horse.coinChampionship ? forCoins : racing, horse.id, horse.name,
                                ran(race, place), club ? club->id : 0, runsForHorseCup(player, horse, startOf(race)),
                                player.winsG1 <= mostApprenticesWins});
}

void noteWinningBet(Player& player, RaceKey race, int staked, int won) {
    player.kept<Results>().add({race.meeting, betting, 0, {}, wonBet(race, staked, won)});
}

void noteZuvaRace(PubF::DateTime began, Player& player, int number, int place, int points) {
    // The pursuit comes from the competition's rules, so `number` has to be one of the riding
    // competitions; others would be stored as races or bets.
    player.kept<Results>().add({lastStarted(began).meeting, rulesOf(number).pursuit, 0, {}, placed(place, points)});
}

void noteKingRace(Player& player, const Horse& horse, RaceKey race, int place, int prize) {
    Tally tally = ran(race, place);
    // Replaces the prize money from ran(), because the horse-king contest is ranked by these
    // coins.
    tally.coins = prize;
    player.kept<Results>().add({race.meeting, forKing, horse.id, horse.name, tally});
}

void forgetKingRaces(const World& world, Player& player, std::int64_t horseId) {
    const std::int64_t first = meetingsOf(world, competition::horseKing).first;
    std::erase_if(player.kept<Results>().outings, [&](const Outing& outing) {
        // Only the present contest is cleared; earlier ones stay for pastWinners().
        return outing.pursuit == forKing && outing.horseId == horseId && outing.meeting >= first;
    });
}

void noteFeat(Player& player, const Feat& feat) {
    player.kept<Results>().feats.push_back(feat);
}

// Rivals and ready-made players have feats from the beginning. These get dates before the world began.
std::vector<Feat> featsOf(World& world, const Owner& owner) {
    constexpr std::int64_t longAgo = 36'000;  // a meeting of 2024
    const Player* player = world.player(owner.id);
    // Works on a copy, so the feats made up below are told but not stored.
    std::vector<Feat> feats = player ? player->kept<Results>().feats : std::vector<Feat>();
    Dice dice("feats", owner.id);
    const auto someRace = [&](int list) {
        // Starts at a rolled meeting and goes forward to the next one with the wanted race list.
        RaceKey race{longAgo + dice.below(3000), dice.between(1, 60)};
        while (World::raceList(race.meeting) != list) ++race.meeting;
        return race;
    };
    // Each digit is the number of a series. One that the player already has as a noted feat is not
    // made up again.
    for (const char digit : owner.seriesWon)
        if (std::ranges::count(feats, digit - '0', &Feat::series) == 0 && !owner.stable.empty())
            feats.push_back({someRace(1), digit - '0', dice.one(owner.stable).name});
    // Only for rivals. Each list gets as many feats as fullWins says: a 2 at the third position
    // gives two feats from meetings with list 3.
    for (int list = 1; !player && list <= 4; ++list)
        for (int left = owner.fullWins[std::size_t(list - 1)]; left > 0; --left) feats.push_back({someRace(list)});
    return feats;
}

}  // namespace practice
