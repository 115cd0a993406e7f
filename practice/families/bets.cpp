// Bets, odds and dividends: E01, E02, E03, R10. Each pool pays out what was staked in it, less the share of the
// racecourse.
#include "families/bets.h"

#include <algorithm>
#include <numeric>
#include <ranges>

#include "family.h"
#include "forecast.h"
#include "post.h"
#include "standings.h"
#include "vip.h"

namespace practice {
namespace {

enum Pool { win, place, quinella, quinellaPlace };
constexpr Pool pools[] = {win, place, quinella, quinellaPlace};
constexpr const char* poolFields[] = {"win", "place", "quinella", "quinella_place"};

// The part of the stakes that is paid out. It is chosen so that in the long run players lose a little, whether they
// always bet on favourites or on outsiders.
constexpr double paidOut[] = {0.82, 0.84, 0.76, 0.78}, paidOutOfTierce = 0.6;
constexpr int leastOdds[] = {110, 101, 110, 110};  // with 110, place bets on clear favourites would be a sure income
constexpr int tierceStake = 10;

// A pool has a cell for each runner, or for each pair: (1, 2), (1, 3) ... (11, 12).
using Cells = std::vector<int>;
std::size_t cellsIn(Pool pool) {
    return pool <= place ? 12 : 66;
}
std::size_t cellOf(int runner) {
    return static_cast<std::size_t>(runner - 1);
}
std::size_t cellOf(int one, int other) {
    const auto [low, high] = std::minmax(one, other);
    return static_cast<std::size_t>((low - 1) * (24 - low) / 2 + high - low - 1);
}

Cells readStakes(Pool pool, std::string_view text) {
    Cells stakes(cellsIn(pool));
    for (int& stake : stakes) {
        const std::string_view cell = text.substr(0, text.starts_with('N') ? 1 : 2);
        stake = std::max(0, PubF::ValInt(cell));
        text.remove_prefix(cell.size());
    }
    return stakes;
}

std::string writeStakes(const Cells& stakes) {
    std::string text;
    for (const int stake : stakes) text += stake == 0 ? "N" : PubF::twoDigits(stake);
    return text.size() == stakes.size() ? "" : text;
}

// Calls `each` with every order of three runners.
void eachOrder(auto each) {
    for (int first = 1; first <= 12; ++first)
        for (int second = 1; second <= 12; ++second)
            for (int third = 1; third <= 12; ++third)
                if (first != second && first != third && second != third) each(first, second, third);
}

// The selections that win when a race ends in this order, as the answers list them.
struct Winning {
    Pool pool;
    std::size_t cell;
};
std::array<Winning, 8> winningCells(int first, int second, int third) {
    return {{{win, cellOf(first)},
             {place, cellOf(first)},
             {place, cellOf(second)},
             {place, cellOf(third)},
             {quinella, cellOf(first, second)},
             {quinellaPlace, cellOf(first, second)},
             {quinellaPlace, cellOf(first, third)},
             {quinellaPlace, cellOf(second, third)}}};
}

// In hundredths of a coin: those of winningCells(), then the Tierce's.
using Dividends = std::array<int, 9>;
float inCoins(int hundredths) {
    return static_cast<float>(hundredths) / 100;
}

// All bets of a player on one race.
struct Ticket {
    RaceKey race;
    std::array<std::string, 4> stakes{};  // by pool, in the form that is sent
    std::string tierce{};                 // twelve flags for each of the three places
    std::array<int, 3> firstThree{};      // once the race is run
    Dividends dividends{};
    int counted = 0;  // in the rankings
    int paid = 0;
    int lost = 0;  // the device that would ask for the payout is gone

    bool holds(int first, int second, int third) const {
        return tierce.size() == 36 && tierce[cellOf(first)] == '1' && tierce[12 + cellOf(second)] == '1' &&
               tierce[24 + cellOf(third)] == '1';
    }
    int tierceCost() const {
        int cost = 0;
        eachOrder([&](int first, int second, int third) { cost += holds(first, second, third) * tierceStake; });
        return cost;
    }
    int cost() const {
        int sum = tierceCost();
        for (const Pool pool : pools)
            for (const int stake : readStakes(pool, stakes[pool])) sum += stake;
        return sum;
    }
    std::vector<int> winningStakes() const {  // by dividend
        const auto [first, second, third] = firstThree;
        std::vector<int> winning;
        for (const Winning one : winningCells(first, second, third))
            winning.push_back(readStakes(one.pool, stakes[one.pool])[one.cell]);
        winning.push_back(holds(first, second, third));
        return winning;
    }
    int winnings() const {
        int won = 0;
        for (std::size_t i = 0; const int stake : winningStakes()) won += dividends[i++] * stake / 100;
        return won;
    }
    std::string texts() const { return PubF::fieldList(stakes[0], stakes[1], stakes[2], stakes[3], tierce); }

    template <class Notes>
    void keep(Notes& notes) {
        notes("race", race);
        for (const Pool pool : pools) notes(poolFields[pool], stakes[pool]);
        notes("tierce", tierce);
        notes("first_three", firstThree);
        notes("dividends", dividends);
        notes("counted", counted);
        notes("paid", paid);
        notes("lost", lost);
    }
};

struct Tickets {
    static constexpr const char* name = "tickets";
    std::vector<Ticket> all;

    template <class Notes>
    void keep(Notes& notes) {
        notes("ticket", all);
    }
};

Ticket* ticketOf(const Player& player, RaceKey race) {
    std::vector<Ticket>& all = player.kept<Tickets>().all;
    const auto found = std::ranges::find(all, race, &Ticket::race);
    return found == all.end() ? nullptr : &*found;
}

// All bets on a race at this moment, and the odds that follow from them.
class Tote {
  public:
    Tote(World& world, RaceKey race) : race(race) {
        const Start start = raceStart(world, race);
        forecast = forecastOf(start);
        // An owner who bets knows better than others whether he will ride himself, and whether he will try to win. So
        // the odds are low enough for both cases. If in the end jockeys have ridden all horses, the dividends are
        // higher.
        const bool jockeysRode = raceResult(world, race) && std::ranges::count(start.runners, 0, &Runner::jockey) == 0;
        if (jockeysRode) riders = {Forecast::jockeys};
        for (const Player& player : world.players())
            if (const Ticket* ticket = ticketOf(player, race)) tickets.push_back(ticket);
        for (const Pool pool : pools) staked[pool].resize(cellsIn(pool));
        addCrowd(std::chrono::duration_cast<std::chrono::seconds>(startOf(race) - world.now()).count());
        for (const Ticket* ticket : tickets)
            for (const Pool pool : pools)
                std::ranges::transform(staked[pool], readStakes(pool, ticket->stakes[pool]), staked[pool].begin(),
                                       std::plus());
    }

    int total(Pool pool) const { return std::accumulate(staked[pool].begin(), staked[pool].end(), 0); }

    int odds(Pool pool, std::size_t cell) const {  // in hundredths
        const int exact = static_cast<int>(100 * paidOut[pool] * total(pool) / winners[pool] / staked[pool][cell]);
        const int step = exact < 110 ? 1 : exact < 1000 ? 10 : 100;
        return std::clamp(exact - exact % step, leastOdds[pool], 99'900);
    }

    Dividends dividends(int first, int second, int third) const {
        Dividends all{};
        std::ranges::transform(winningCells(first, second, third), all.begin(),
                               [&](Winning one) { return odds(one.pool, one.cell); });
        if (!hasTierce(race)) return all;
        double pool = 40'000, onOrder = tierceStake;
        for (const Forecast::Riders by : riders)
            onOrder = std::max(onOrder, pool * forecast->chanceOf(first, second, third, by));
        for (const Ticket* ticket : tickets) {
            pool += ticket->tierceCost();
            onOrder += ticket->holds(first, second, third) * tierceStake;
        }
        all.back() =
            100 * static_cast<int>((paidOutOfTierce * pool + jackpot(race)) / onOrder * tierceStake);  // for one ticket
        return all;
    }

  private:
    // Adds the crowd's money. Some of it comes in during the last four minutes, every eight seconds. It does not quite
    // follow the form, but players cannot make a living from the difference.
    void addCrowd(std::int64_t secondsLeft) {
        const double late = 1 - static_cast<double>(std::clamp<std::int64_t>(secondsLeft / 8, 0, 30)) / 30;
        std::array<std::array<double, 66>, 4> chances{};
        for (const Forecast::Riders by : riders) {
            std::array<std::array<double, 66>, 4> then{};
            eachOrder([&](int first, int second, int third) {
                const double chance = forecast->chanceOf(first, second, third, by);
                for (const Winning one : winningCells(first, second, third)) then[one.pool][one.cell] += chance;
            });
            for (const Pool pool : pools)
                std::ranges::transform(chances[pool], then[pool], chances[pool].begin(), std::ranges::max);
        }
        Dice dice("crowd", race.serial());
        for (const Pool pool : pools) {
            winners[pool] = std::accumulate(chances[pool].begin(), chances[pool].end(), 0.0);
            constexpr double early[] = {2000, 700, 6000, 2000};  // the stakes on a selection that is certain to win
            for (std::size_t cell = 0; cell < cellsIn(pool); ++cell)
                staked[pool][cell] =
                    1 + static_cast<int>(early[pool] * chances[pool][cell] * (1 + late * dice.between(80, 120) / 100));
        }
    }

    RaceKey race;
    std::shared_ptr<const Forecast> forecast;
    std::vector<Forecast::Riders> riders{Forecast::eagerOwners, Forecast::idleOwners};  // how owners may ride
    std::array<double, 4> winners{};  // by pool: the sum of all chances, 1 or 3, or more while an owner may ride
    std::vector<const Ticket*> tickets;
    std::array<Cells, 4> staked;
};

std::optional<Dividends> dividendsOf(World& world, RaceKey race) {
    const std::optional<Result> result = raceResult(world, race);
    if (!result) return {};
    return Tote(world, race).dividends(result->order[1], result->order[2], result->order[3]);
}

void addDividends(FieldList& fields, const Dividends& dividends) {
    for (const int dividend : dividends | std::views::take(8)) fields.add(inCoins(dividend));
}

std::string placeBets(Request& request) {
    Player& player = *request.player;
    const RaceKey race = raceOf(request), current = currentRace(request.world);
    if (race != current) return refusal(race > current ? 1 : 2);

    Ticket* held = ticketOf(player, race);
    const Ticket before = held ? *held : Ticket{race};
    Ticket ticket = before;
    int cost = 0;
    for (const Pool pool : pools) {
        const Cells added = readStakes(pool, request.text(poolFields[pool]));
        Cells stakes = readStakes(pool, before.stakes[pool]);
        std::ranges::transform(stakes, added, stakes.begin(), std::plus());
        if (std::ranges::max(stakes) > vipTerm(Vip::mostStake, player.vip))
            return refusal(4) + before.texts() + PubF::fieldList(player.vip);
        cost = std::accumulate(added.begin(), added.end(), cost);
        ticket.stakes[pool] = writeStakes(stakes);
    }
    if (const std::string flags = request.text("tierce"); flags.size() == 36 && hasTierce(race)) {
        ticket.tierce.resize(flags.size(), '0');
        for (std::size_t i = 0; i < flags.size(); ++i)
            if (flags[i] == '1') ticket.tierce[i] = '1';
        cost += ticket.tierceCost() - before.tierceCost();
    }
    if (cost > player.coins) return refusal(3, player.coins);
    if (cost == 0 && !held) return success(player.coins) + before.texts();

    player.coins -= cost;
    ticket.lost = 0;
    (held ? *held : player.kept<Tickets>().all.emplace_back()) = ticket;
    takePartIn(request.world, race);
    return success(player.coins) + ticket.texts();
}

// The request names a counter for each pool. Odds are sent only for pools whose counter has changed since. The counter
// is the money in the pool.
std::string liveOdds(Request& request) {
    const RaceKey race = raceOf(request);
    if (!onRecord(request.world, race)) return refusal(1);
    const Tote tote(request.world, race);
    FieldList fields;
    for (const Pool pool : pools) {
        if (request.number(poolFields[pool]) == tote.total(pool)) {
            fields.add("N");
            continue;
        }
        fields.add("Y", tote.total(pool));
        for (std::size_t cell = 0; cell < cellsIn(pool); ++cell) fields.add(inCoins(tote.odds(pool, cell)));
    }
    return success() + fields.list;
}

void countInRankings(Player& player, Ticket& ticket) {
    const int won = ticket.winnings();
    if (won > 0 && std::exchange(ticket.counted, 1) == 0) noteWinningBet(player, ticket.race, ticket.cost(), won);
}

int cash(Player& player, Ticket& ticket) {  // returns the special points that it pays
    const int won = ticket.winnings(), specialPoints = std::min(won / 100, 10);
    ticket.paid = 1;
    player.coins += won;
    player.specialPoints += specialPoints;
    countInRankings(player, ticket);  // not done yet if an old version of this server ran the race
    return specialPoints;
}

std::string payOut(Request& request) {
    Player& player = *request.player;
    Ticket* ticket = ticketOf(player, raceOf(request));
    if (!ticket) return refusal(5);
    const auto [first, second, third] = ticket->firstThree;
    if (first == 0) return refusal(2);

    const bool paidBefore = ticket->paid == 1;
    const int specialPoints = paidBefore ? 0 : cash(player, *ticket);
    if (ticket->winnings() == 0) return refusal(5);
    if (paidBefore) return refusal(3, player.coins, player.specialPoints);
    FieldList fields;
    fields.add(player.coins, player.specialPoints, specialPoints, first, second, third);
    addDividends(fields, ticket->dividends);
    fields.add(int{hasTierce(ticket->race)}, inCoins(ticket->dividends.back()));
    fields.addAll(ticket->winningStakes());
    return success() + fields.list;
}

std::string tellDividends(Request& request) {
    const RaceKey race = raceOf(request);
    if (!onRecord(request.world, race)) return refusal(1);
    const std::optional<Dividends> dividends = dividendsOf(request.world, race);
    if (!dividends) return refusal(2);
    FieldList fields;
    addDividends(fields, *dividends);
    return success() + fields.list + PubF::fieldList(inCoins(dividends->back()));
}

// Tickets keep their dividends, so that a player can cash them when the race itself is long deleted. In the rankings,
// winnings count at once.
void raceRun(World& world, const RaceKey& race) {
    std::optional<Dividends> dividends;
    const RaceKey oldest = oldestOnRecord(world);
    for (Player& player : world.players()) {
        std::erase_if(player.kept<Tickets>().all,
                      [&](const Ticket& ticket) { return ticket.paid && ticket.race < oldest; });
        Ticket* ticket = ticketOf(player, race);
        if (!ticket) continue;
        if (!dividends) dividends = dividendsOf(world, race);
        ticket->dividends = dividends.value();
        std::copy_n(raceResult(world, race)->order.begin() + 1, 3, ticket->firstThree.begin());
        countInRankings(player, *ticket);
    }
}

const std::string onEveryRunner = "010203040506070809101112";

void someBets(Example& example) {
    example.set("meeting", currentRace(example.world).meeting);
    example.set("race", currentRace(example.world).number);
    for (const char* pool : poolFields) example.set(pool, onEveryRunner);
    example.set("tierce", "110000000000011000000000000100000000");
}

void aWinningTicket(Example& example) {
    const RaceKey race = currentRace(example.world) + -2;
    example.player.kept<Tickets>().all.push_back({race, {onEveryRunner}});
    takePartIn(example.world, race);
    catchUp(example.world);
    raceRun(example.world, race);
}

const Enrolled family({
    .name = "bets",
    .rows =
        {
            {"E01B", Service::race,
             "version language device user password meeting race server win place quinella quinella_place tierce login "
             "transaction",
             placeBets, someBets},
            {"E02A", Service::race, "noise version language device user password login transaction meeting race server",
             payOut, aWinningTicket},
            {"E03", Service::race, "language meeting race server win place quinella quinella_place", liveOdds},
            {"R10", Service::race, "language meeting race server", tellDividends},
        },
    .raceRun = raceRun,
});

}  // namespace

std::array<int, 13> betPoints(const Start& start) {
    const auto forecast = forecastOf(start);
    std::array<double, 13> wins{};
    eachOrder([&](int first, int second, int third) {
        wins[static_cast<std::size_t>(first)] += forecast->chanceOf(first, second, third);
    });
    std::array<int, 13> points{};
    std::ranges::transform(wins, points.begin(), [](double chance) { return 1 + static_cast<int>(1000 * chance); });
    return points;
}

bool hasTierce(RaceKey race) {
    return race.number % 5 != 0;
}

int jackpot(RaceKey race) {
    return hasTierce(race) ? 100 * Dice("jackpot", race.serial()).between(10, 60) : 0;
}

int tierceDividend(World& world, RaceKey race) {
    return dividendsOf(world, race).value_or(Dividends{}).back() / 100;
}

bool hasTicket(const Player& player, RaceKey race) {
    return ticketOf(player, race) != nullptr;
}

void loseTickets(Player& player) {
    for (Ticket& ticket : player.kept<Tickets>().all) ticket.lost = 1;
}

void cashLostTickets(World& world, Player& player) {
    bool anyWon = false;
    for (Ticket& ticket : player.kept<Tickets>().all) {
        if (!ticket.lost || ticket.paid || ticket.firstThree[0] == 0) continue;
        cash(player, ticket);
        anyWon |= ticket.winnings() > 0;
    }
    if (anyWon) sendMail(world, player, notice("Bet_Already"));
}

std::vector<RaceKey> racesToCash(const Player& player) {
    std::vector<RaceKey> races;
    for (const Ticket& ticket : player.kept<Tickets>().all)
        if (!ticket.paid) races.push_back(ticket.race);
    return races;
}

}  // namespace practice
