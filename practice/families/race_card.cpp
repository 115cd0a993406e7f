// The card of a race and what goes with it: R02 the runners, R05 and R11 the rider's wishes, R09 the replay.
#include <algorithm>

#include "clubs.h"
#include "families/bets.h"
#include "family.h"
#include "frame/utf8_hex.h"
#include "rivals.h"
#include "standings.h"
#include "vip.h"

namespace practice {
namespace {

using namespace std::chrono_literals;
using PubF::gStrToUTF8;

// Builds the card of a race in pages and serves what players do around it: wishes to the jockey, a
// change of style and the replay. cardPage() checks the race, charges for the first page where
// that is due, and appends one record() for each runner until the budget of the request is used
// up. The game then asks again with the cursor from the answer. The handlers check that a race is
// on record before they look up its runners or result.
constexpr int raceServer = 1;

// The condition that the card shows for a rival's horse. Nobody trains these horses, so it follows from the bets:
// favourites mostly look well.
int looks(const Runner& runner, int betPoints) {
    // With 140 points the base is 4 - 2 = 2, and the dice move it by at most one, to between 1 and
    // 3. Below 70 points the base is 4. The dice get only the horse and its stall, nothing about
    // who asks.
    return std::clamp(4 - betPoints / 70 + Dice("looks", runner.horse.id, runner.stall).between(-1, 1), 1, 5);
}

std::string record(World& world, const Runner& runner, int betPoints, const Result& result, std::int64_t bestHorse) {
    const Horse& horse = runner.horse;
    const Owner nobody;
    // An owner who is not found is replaced by a blank one, so that the record keeps all its
    // fields.
    const Owner& by = owner(world, runner.owner) ? *owner(world, runner.owner) : nobody;
    const Club* club = clubOf(world, runner.owner);
    // True only for owners who are players. Their horses show the real condition, those of rivals
    // the one from looks().
    const bool trained = std::ranges::count(world.players(), runner.owner, &Player::id) > 0;
    // Margins and times are indexed by the runner's number, not by the position in the list.
    const auto number = static_cast<std::size_t>(runner.number);
    FieldList fields;
    fields.add(runner.number, horse.id, by.id, portraitIdOf(world, by.id), runner.jockey, betPoints, runner.stall);
    fields.add(result.place(runner.number), result.margins[number], result.times[number], gStrToUTF8(by.name));
    fields.addAll(by.silks());
    fields.add(by.winsInternational, by.winsG1, by.firsts, by.races, by.topTrainer, by.topHorse);
    fields.add(gStrToUTF8(horse.name), runner.carried, horse.rating, horse.age, horse.races, horse.sex, horse.weight);
    fields.add(horse.starting, horse.control, horse.cornering, horse.maxSpeed, horse.minSpeed);
    fields.add(trained ? horse.condition() : looks(runner, betPoints));
    fields.add(horse.topSpeed, horse.distance, horse.style, horse.places, horse.turf, horse.dirt, horse.rain);
    fields.add(horse.coat, horse.mane, horse.saddle, horse.rein, horse.blinkers, horse.horseshoe, horse.bodyMark);
    fields.add(horse.markColor1, horse.markColor2, horse.pattern, horse.patternColor, horse.lineColor);
    fields.add(gStrToUTF8(horse.father), gStrToUTF8(horse.mother), horse.trainings1, horse.trainings2, 0,
               int{horse.id == bestHorse});
    fields.add(horse.winsInternational, horse.winsG1, horse.firsts, horse.lastResults);
    fields.add(club ? club->id : 0, club ? club->position(by.id) : 0, club ? gStrToUTF8(club->name) : "");
    fields.add(by.topCups[0], by.topCups[1], club ? club->topCups[4] : 0, club ? club->topCups[5] : 0);
    return fields.list;
}

// The cursor is the last runner sent. A card costs an action point, unless the player has a horse in the race or a bet
// on it. The card of the current race is free, even if a slow connection brings the request after the start.
std::string cardPage(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    const RaceKey race = raceOf(request), current = currentRace(world);
    // Refusal 2 is for a race still to come, 4 for an earlier one that is no longer on record.
    if (!onRecord(world, race)) return refusal(race > current ? 2 : 4);
    const Start start = raceStart(world, race);
    const bool runs = std::ranges::count(start.runners, player.id, &Runner::owner) > 0;
    // Limited to 0 to 12 because it is used as an index. A cursor at or past the last runner gives
    // a page without records.
    const auto sent = static_cast<std::size_t>(std::clamp<std::int64_t>(request.number("cursor"), 0, 12));
    const bool canBeJoined = race <= current && world.now() < startOf(race) + gateOpens;
    // Only the first page is charged, otherwise a card sent in three pages would cost three
    // points.
    if (sent == 0 && !canBeJoined && !runs && !hasTicket(player, race)) {
        if (actionPoints(world, player) < 1) return refusal(3, player.actionMeeting, player.actionRace);
        spendActionPoints(world, player, 1);
    }

    // Before the race has a result, an empty one stands in, so the records have the same fields
    // before and after.
    const Result result = raceResult(world, race).value_or(Result{});
    const std::array<int, 13> points = betPoints(start);
    // The range begins and ends with the previous meeting: for meeting 12 it covers 11 alone. Its
    // leader is marked in the records; with an empty ranking the id is 0.
    const Ranking lastSeason = ranking(world, competition::bestHorse, {race.meeting - 1, race.meeting - 1});
    const std::int64_t crowned = lastSeason.empty() ? 0 : lastSeason.front().horseId;
    constexpr int header = 400;  // the fields before the records have at most so many characters
    std::string records;
    std::size_t next = sent;
    for (; next < start.runners.size(); ++next) {
        const std::string one = record(world, start.runners[next], points[next + 1], result, crowned);
        // The first record goes out even if it exceeds the budget, or the cursor would never
        // advance. With a budget of 2000 and records of 600 characters, two fit (400 + 1200), and
        // a third would make 2200.
        if (next > sent && header + std::ssize(records) + std::ssize(one) > request.number("budget")) break;
        records += one;
    }

    const Address& at = request.address;
    const Summary news = summary(world, player);
    FieldList fields;
    fields.add(start.weather, int{hasTierce(race)}, jackpot(race));
    fields.add(at.host, at.raceRiders(), at.riderActions(), at.raceViewers());
    // The last field is the next cursor, and 0 says that the card is complete. If five of twelve
    // runners fit, the game gets 5 and continues with the sixth.
    fields.add(Dice("odds", race.serial()).seedText(), start.seed, raceServer, next < start.runners.size() ? next : 0);
    // Read after the charge above, so the game sees what is left.
    fields.add(player.actionMeeting, player.actionRace, news.clubActions, news.clubMessages, news.championshipEntry,
               news.championshipChallenge);
    fields.add(news.friendRequests, news.gifts, news.newHorses, news.newMails, news.newPlayerMails, news.newClubMails);
    fields.add(tierceDividend(world, race), runs ? "123" : "", next - sent);
    return success() + fields.list + records;
}

bool tooLateForWishes(const World& world, RaceKey race) {
    // Exactly 14 seconds before the start is still in time.
    return world.now() > startOf(race) - 14s;
}

// Instructions to a jockey are accepted, but change nothing on this server.
std::string instructJockey(Request& request) {
    const RaceKey race = raceOf(request);
    if (!onRecord(request.world, race)) return refusal(1);
    if (tooLateForWishes(request.world, race)) return refusal(2);
    return playersRunner(request.world, race, request.player->id) ? success() : refusal(3);
}

std::string changeStyle(Request& request) {
    Player& player = *request.player;
    const RaceKey race = raceOf(request);
    // The lookup happens only for a race on record; otherwise the null pointer leads to refusal 1
    // below.
    Runner* runner = onRecord(request.world, race) ? playersRunner(request.world, race, player.id) : nullptr;
    const std::int64_t style = request.number("style");
    const int price = vipTerm(Vip::stylePrice, player.vip);
    if (!runner || style < 1 || style > 4) return refusal(1);
    if (tooLateForWishes(request.world, race)) return refusal(2);
    if (player.coins < price) return refusal(4, player.coins);

    // A reference, because the new style has to reach the runner itself and not a copy. All
    // refusals are behind us here, so nobody pays for a change that fails.
    Horse& horse = runner->horse;
    horse.changeStyle(static_cast<int>(style));
    player.coins -= price;
    return success(player.coins, horse.topSpeed, horse.style);
}

std::string replay(Request& request) {
    const RaceKey race = raceOf(request);
    if (!onRecord(request.world, race)) return refusal(1);
    const std::optional<Result> result = raceResult(request.world, race);
    // Refusal 2 means that the race is known but has no result yet.
    return result ? success(result->replay) : refusal(2);
}

void aboutToRun(Example& example) {
    // The race is chosen before the clock moves, since the current race depends on the time. The
    // player needs at least one horse, which is entered here so that playersRunner() can find it.
    const RaceKey race = currentRace(example.world) + 1;
    Horse& horse = example.player.stable.front();
    horse.entryMeeting = race.meeting;
    horse.entryRace = race.number;
    // One minute before the start leaves room before the limit of 14 seconds.
    example.world.setClock(startOf(race) - 60s);
    example.set("meeting", race.meeting);
    example.set("race", race.number);
}

const Enrolled family({
    .name = "race card",
    .rows =
        {
            {"R02C", Service::race,
             "version language device user noise password meeting race server login transaction social cursor budget",
             cardPage},
            {"R05", Service::race,
             "noise version language device user password meeting race server instructions login transaction",
             instructJockey, aboutToRun},
            {"R09", Service::race, "language meeting race server", replay},
            {"R11", Service::race, "version language device user password meeting race server style login transaction",
             changeStyle, aboutToRun},
        },
});

}  // namespace
}  // namespace practice
