// A horse goes to the races and comes back with its prize: R01, R04.
#include <algorithm>

#include "club_affairs.h"
#include "events.h"
#include "family.h"
#include "frame/constants.h"
#include "post.h"
#include "races.h"
#include "ranch.h"
#include "standings.h"
#include "tournaments.h"
#include "vip.h"
#include "world/jockeys.h"

namespace practice {
namespace {

struct Prize {
    int coins = 0, diamonds = 0;
};
constexpr Prize fullWinPrize{PubF::gFullWinCredits, PubF::gFullWinCoin};

// What a race has brought a horse and its owner. It is worked out when the race is run, and given when the player
// fetches the horse.
struct Payout {
    std::int64_t horse = 0;
    RaceKey race;
    int place = 0;
    int onRecord = 0;  // 0: the race was only for the club's cup
    int prize = 0, jockeyShare = 0;
    Prize series, fullWin;
    ClubPrize club{};
    int winOfDay = 0;  // see DailyWins
    std::vector<RanchHorse> horses{};

    template <class Notes>
    void keep(Notes& notes) {
        notes("horse", horse);
        notes("race", race);
        notes("place", place);
        notes("on_record", onRecord);
        notes("prize", prize);
        notes("jockey_share", jockeyShare);
        notes("club_extra", club.extra);
        notes("club_share", club.deducted);
        notes("series_coins", series.coins);
        notes("series_diamonds", series.diamonds);
        notes("full_win_coins", fullWin.coins);
        notes("full_win_diamonds", fullWin.diamonds);
        notes("win_of_day", winOfDay);
        notes("won_horse", horses);
    }
};

// The payout of each horse's latest race. It is kept after it was given, because the game asks again if the answer got
// lost.
struct Payouts {
    static constexpr const char* name = "payouts";
    std::vector<Payout> latest;

    template <class Notes>
    void keep(Notes& notes) {
        notes("payout", latest);
    }
};

// Five wins on one day bring a five-star horse. The game shows a win only after the player has fetched the horse.
struct DailyWins {
    static constexpr const char* name = "daily_wins";
    static constexpr int wanted = 5;
    std::int64_t day = 0;
    int won = 0, told = 0;

    int add(std::int64_t on) {  // the number of the win among the day's, 0: that day has passed
        if (on > day) *this = {.day = on};
        return on == day ? ++won : 0;
    }
    void tell(std::int64_t on, int number) {
        if (on == day) told = std::max(told, number);
    }
    int toldOn(std::int64_t today) const { return today == day ? std::min(told, wanted) : 0; }

    template <class Notes>
    void keep(Notes& notes) {
        notes("day", day);
        notes("run", won);
        notes("wins", told);
        won = std::max(won, told);  // old worlds have only `told`
    }
};

std::int64_t dayOf(PubF::DateTime time) {
    return std::chrono::floor<std::chrono::days>(time).time_since_epoch().count();
}

int winsToday(const World& world, const Player& player) {
    return player.kept<DailyWins>().toldOn(dayOf(world.now()));
}

RaceKey entryOf(const Horse& horse) {
    return {horse.entryMeeting, horse.entryRace};
}

bool asks(const RaceF::Race& race, std::string_view condition) {
    return std::string_view(race.condition).find(condition) != std::string_view::npos;
}

// The reason why a horse may not enter a race, 0: it may.
int whatBars(const Horse& horse, RaceKey key) {
    const RaceF::Race race = conditions(key);
    if (horse.entryMeeting) return 2;
    if (horse.coinChampionship && horse.coinChampionship != key.meeting) return 20;
    if (horse.coinChampionship && race.international) return 21;
    if (horse.condition() > 2) return 16;
    if (horse.age > 10) return 17;
    if (horse.age < 3) return 18;
    if (race.international && horse.rating < 115) return 4;
    if (race.grade == 8 && horse.rating < 105) return 5;
    if (asks(race, "G1") && horse.winsG1 < 1) return 7;
    if (asks(race, "W1") && horse.firsts < 1) return 8;
    if (asks(race, "W2") && horse.firsts < 2) return 9;
    if (asks(race, "A4") && horse.age != 4) return 10;
    return asks(race, "A4") && horse.ranDerby ? 11 : 0;
}

std::string enter(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    Horse* horse = player.horse(request.number("horse"));
    if (!horse) return standardError("H2");
    const RaceKey key = raceOf(request);
    if (!key.valid() || key > currentRace(world) + 60) return refusal(22);
    if (world.now() >= entryCloses(key)) return refusal(1);
    if (const int reason = whatBars(*horse, key)) return refusal(reason) + horse->record();
    if (std::ranges::count(player.stable, key, entryOf)) return refusal(3);
    const auto isPlayers = [&](const Runner& runner) { return world.player(runner.owner) != nullptr; };
    if (std::ranges::all_of(raceStart(world, key).runners, isPlayers)) return refusal(1);

    const RaceF::Race race = conditions(key);
    const Summary sum = summary(world, player);
    const int fee = contestIn(world, player.id, key) == Contest::none ? race.fee : race.fee / 2;
    if (sum.ranchHorses + sum.newHorses > vipTerm(Vip::ranchPlaces, player.vip))
        return refusal(26, sum.ranchHorses, sum.newHorses);
    if (actionPoints(world, player) < race.actionPoints) return refusal(25, player.actionMeeting, player.actionRace);
    if (player.coins < fee) return refusal(23, player.coins);

    player.coins -= fee;
    spendActionPoints(world, player, race.actionPoints);
    horse->entryMeeting = key.meeting;
    horse->entryRace = key.number;
    horse->entryJockey = static_cast<int>(std::clamp<std::int64_t>(request.number("jockey"), 1, JockeyF::gNoofJockey));
    return success(player.coins, player.jockeyTickets, player.actionMeeting, player.actionRace);
}

// ---- After the race

bool addOnce(std::string& list, const std::string& entry) {
    for (std::size_t at = 0; at < list.size(); at += entry.size())
        if (list.compare(at, entry.size(), entry) == 0) return false;
    list += entry;
    return true;
}

// Counts a race in the record of an owner or a horse, which have the same fields for it.
template <class Runs>
void count(Runs& record, std::string& racesWon, RaceKey key, int place) {
    const RaceF::Race race = conditions(key);
    int* const places[] = {&record.firsts, &record.seconds, &record.thirds, &record.fourths, &record.unplaced};
    ++record.races;
    ++*places[std::min(place, 5) - 1];
    if (place != 1) return;
    record.winsInternational += race.international;
    ++(race.grade == 8 ? record.winsG1 : race.grade == 7 ? record.winsG2 : record.winsG3);
    if (addOnce(racesWon, PubF::twoDigits(key.number)))
        ++(race.international ? record.cupsInternational
           : race.grade == 8  ? record.cupsG1
           : race.grade == 7  ? record.cupsG2
                              : record.cupsG3);
}

void noteInMeeting(Horse& horse, RaceKey key, int place) {
    if (horse.seriesMeeting != key.meeting) {
        horse.seriesRecord.clear();
        horse.seriesPoints = 0;
    }
    horse.seriesMeeting = key.meeting;
    horse.seriesRecord.resize(60, 'Z');
    if (place <= 9) horse.seriesRecord[static_cast<std::size_t>(key.number - 1)] = static_cast<char>('0' + place);
    horse.seriesPoints += pointsFor(conditions(key).grade, place);
    horse.lastResults = (place > 9 ? "X" : PubF::CStr(place)) + horse.lastResults.substr(0, 9);
}

bool wonWholeSeries(const Horse& horse, RaceKey key, int place) {
    const int series = conditions(key).series;
    const std::string earlier = horse.seriesMeeting == key.meeting ? horse.seriesRecord : "";
    for (int number = 1; number <= 60; ++number)
        if (number != key.number && conditions({key.meeting, number}).series == series &&
            PubF::Mid(earlier, number, 1) != "1")
            return false;
    return series != 0 && place == 1;
}

bool isLastRound(RaceKey key) {
    const int series = conditions(key).series;
    for (int number = key.number + 1; number <= 60; ++number)
        if (conditions({key.meeting, number}).series == series) return false;
    return series != 0;
}

// Each win raises the highest level of one item, in turn. After eight wins, all four can be raised to level 5.
void raiseCaps(Horse& horse) {
    for (int turn = 3; int* cap : {&horse.horseshoeCap, &horse.reinCap, &horse.saddleCap, &horse.blinkersCap})
        *cap = std::clamp(3 + (horse.firsts + turn--) / 4, std::min(*cap, 5), 5);
}

// A horse is soon rated by the company that it can beat. A win is worth 85 points in grade three, 115 in grade two and
// 145 in grade one, and each place behind the winner 10 less. A race moves the rating a quarter of the way there, but a
// win never lowers it, and a defeat takes a twentieth at most. A horse with four wins in grade one carries top weight
// in the other grades, so it always keeps the 105 points that grade one asks for.
void rate(Horse& horse, int grade, int place) {
    const int worth = 85 + 30 * (grade - 6) - 10 * (place - 1), mostLost = place == 1 ? 0 : horse.rating / 20;
    const int least = horse.winsG1 >= 4 ? 105 : 40;
    horse.rating = std::max(horse.rating + std::max((worth - horse.rating) / 4, -mostLost), least);
}

// What a race changes in a horse. It learns something and gets tired, and a tired horse loses speed. A mare's breeding
// bar is full after a dozen races or so.
void leaveMarks(Horse& horse, RaceKey key, int place) {
    rate(horse, conditions(key).grade, place);
    Dice dice("after the race", horse.id, key.serial());
    for (int* ability : {&horse.starting, &horse.control, &horse.cornering})
        *ability = std::min(*ability + dice.below(3), 100);
    if (horse.mayBreed) horse.breeding = std::min(horse.breeding + (place == 1 ? 8 : 4), 100);
    raiseCaps(horse);
    if (horse.stamina <= 0) {
        horse.maxSpeed -= 3;
        horse.minSpeed -= 3;
    }
    horse.stamina = std::max(horse.stamina - 2, 0);
    horse.weight -= dice.between(2, 6);
    horse.ageCount += 10;
    horse.age += horse.ageCount / 120;
    horse.ageCount %= 120;
    if (asks(conditions(key), "A4") && isLastRound(key)) horse.ranDerby = static_cast<int>(key.meeting);
}

void enterInRecord(Horse& horse, const Payout& payout) {
    const auto list = static_cast<std::size_t>(World::raceList(payout.race.meeting) - 1);
    count(horse, *std::array{&horse.cups1, &horse.cups2, &horse.cups3, &horse.cups4}[list], payout.race, payout.place);
    noteInMeeting(horse, payout.race, payout.place);
    if (payout.series.coins + payout.series.diamonds > 0)
        addOnce(horse.specialCups1, PubF::CStr(conditions(payout.race).series));
    horse.prizeMoney += payout.prize;
}

RanchHorse& addRacehorse(World& world, Payout& payout, int stars) {
    RanchHorse& won = payout.horses.emplace_back(newRanchHorse(world, stars));
    won.type = RanchHorse::racehorse;
    return won;
}

// Counts a race in all records, and works out what it will pay.
void countRace(World& world, Player& player, Horse& horse, int jockey, Payout& payout) {
    const RaceKey key = payout.race;
    const RaceF::Race race = conditions(key);
    const auto list = static_cast<std::size_t>(World::raceList(key.meeting) - 1);
    payout.onRecord = 1;
    count(player, player.racesWon[list], key, payout.place);
    if (payout.place == 1) payout.winOfDay = player.kept<DailyWins>().add(dayOf(startOf(key)));
    if (payout.winOfDay == DailyWins::wanted) addRacehorse(world, payout, 5);

    const Events events = eventsAt(startOf(key));
    const bool forPrizes = contestIn(world, player.id, key) == Contest::none;
    if (forPrizes) payout.prize = int(ran(key, payout.place).coins);
    if (events.doublePrizes.find('~' + PubF::CStr(key.number) + '~') != std::string::npos) payout.prize *= 2;
    payout.jockeyShare = payout.prize * JockeyF::builtInJockey(jockey).share() / 100;
    payout.club = shareWithClub(world, player, payout.prize);
    if (forPrizes && wonWholeSeries(horse, key, payout.place)) {
        payout.series = {PubF::gSeriesCredits[race.series], PubF::gSeriesCoin[race.series]};
        addOnce(player.seriesWon, PubF::CStr(race.series));
        for (const Events::Featured& featured : events.featured)
            if (featured.series == race.series) addRacehorse(world, payout, featured.grade).name = featured.horse;
        noteFeat(player, {key, race.series, horse.name});
    }
    if (player.racesWon[list].size() == 2 * 60) {
        payout.fullWin = fullWinPrize;
        player.racesWon[list].clear();
        ++player.fullWins[list];
        noteFeat(player, {key});
    }
    if (forPrizes) countKingRace(player, horse, key, payout.place, payout.prize);
}

// Whether the horse ran for the club's cup. Such a race counts for nothing else.
bool isForCup(World& world, const Runner& runner, const RaceKey& race) {
    return runsForClub(runner.horse) && contestIn(world, runner.owner, race) == Contest::cup;
}

// The payout of the race that a horse is away for. It is worked out only once.
Payout& settle(World& world, Player& player, Horse& horse, const Runner& runner, int place) {
    std::vector<Payout>& payouts = player.kept<Payouts>().latest;
    const RaceKey race = entryOf(horse);
    for (Payout& payout : payouts)
        if (payout.horse == horse.id && payout.race == race) return payout;
    std::erase_if(payouts, [&](const Payout& old) { return old.horse == horse.id || !player.horse(old.horse); });
    Payout& payout = payouts.emplace_back();
    payout.horse = horse.id;
    payout.race = race;
    payout.place = place;
    if (!isForCup(world, runner, race)) countRace(world, player, horse, runner.jockey, payout);
    return payout;
}

void raceRun(World& world, const RaceKey& race) {
    const Result result = raceResult(world, race).value();
    for (Player& player : world.players()) {
        const Runner* runner = playersRunner(world, race, player.id);
        if (!runner) continue;
        const int place = result.place(runner->number);
        if (!isForCup(world, *runner, race)) noteRace(world, player, runner->horse, race, place);
        if (Horse* horse = player.horse(runner->horse.id); horse && entryOf(*horse) == race)
            settle(world, player, *horse, *runner, place);
    }
}

void bringHome(World& world, Player& player, Horse& horse, Payout& payout, std::int64_t language) {
    player.coins += payout.prize - payout.jockeyShare + payout.series.coins + payout.fullWin.coins + payout.club.extra -
                    payout.club.deducted;
    player.diamonds += payout.series.diamonds + payout.fullWin.diamonds;
    player.specialPoints += payout.place <= 3 ? 2 : 1;
    player.kept<DailyWins>().tell(dayOf(startOf(payout.race)), payout.winOfDay);
    if (payout.winOfDay == DailyWins::wanted)
        sendMail(world, player, notice("DailyOneHorse_Title", nameIn(language, payout.horses.front().name)));
    std::ranges::move(std::exchange(payout.horses, {}), std::back_inserter(player.kept<Ranch>().arrivals));

    if (payout.onRecord) enterInRecord(horse, payout);
    leaveMarks(horse, payout.race, payout.place);
    horse.lastMeeting = std::exchange(horse.entryMeeting, 0);
    horse.lastRace = std::exchange(horse.entryRace, 0);
}

std::int64_t clubId(World& world, const Player& player) {
    const Club* club = clubOf(world, player.id);
    return club ? club->id : 0;
}

// What changes when a horse comes home: 94 fields. A number in a comment is that of the first field in its line.
std::string homecoming(World& world, const Player& player, const Horse& horse, const Payout& payout) {
    const std::int64_t club = clubId(world, player);
    FieldList fields;
    fields.add(player.diamonds, player.coins, player.specialPoints, 0, 0, player.actionMeeting, player.actionRace);
    fields.add(player.races, player.winsInternational, player.winsG1, player.winsG2, player.winsG3);  // 7
    fields.add(player.firsts, player.seconds, player.thirds, player.fourths, player.unplaced);
    fields.add(player.seriesWon, "", "", "");  // 17
    fields.addAll(player.racesWon);
    fields.addAll(player.fullWins);
    fields.add(player.cupsInternational, player.cupsG1, player.cupsG2, player.cupsG3);  // 29
    fields.add(player.topTrainer, player.topHorse, winsToday(world, player), worldRank(world, player));
    fields.add(payout.place, payout.prize, 0, payout.series.coins, payout.series.diamonds);  // 37
    fields.add(payout.fullWin.coins, payout.fullWin.diamonds, payout.club.extra, payout.jockeyShare,
               payout.club.deducted, 0);
    fields.add(horse.age, horse.ageCount, horse.rating, horse.weight, horse.starting, horse.control);  // 48
    fields.add(horse.cornering, horse.breeding, horse.maxSpeed, horse.minSpeed, horse.topSpeed, horse.stamina);
    fields.add(horse.style, horse.places, horse.saddleCap, horse.reinCap, horse.blinkersCap, horse.horseshoeCap);  // 60
    fields.add(horse.races, horse.winsInternational, horse.winsG1, horse.winsG2, horse.winsG3);
    fields.add(horse.firsts, horse.seconds, horse.thirds, horse.fourths, horse.unplaced, horse.prizeMoney);
    fields.add(horse.seriesMeeting, horse.seriesRecord, horse.seriesPoints, horse.lastResults);  // 77
    fields.add(horse.cups1, horse.cups2, horse.cups3, horse.cups4);
    fields.add(horse.specialCups1, horse.specialCups2, horse.specialCups3, horse.specialCups4);
    fields.add(horse.kingEntry, horse.ranDerby, horse.jockeyTime, club, club);  // 89
    return success() + fields.list;
}

std::string fetch(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    Horse* horse = player.horse(request.number("horse"));
    if (!horse) return standardError("H2");
    if (const RaceKey key = entryOf(*horse); key.valid()) {
        const std::optional<Result> result = raceResult(world, key);
        if (!result) return refusal(1);
        if (const Runner* runner = playersRunner(world, key, player.id))  // old worlds may not have worked it out yet
            bringHome(world, player, *horse, settle(world, player, *horse, *runner, result->place(runner->number)),
                      request.number("language"));
    }
    for (const Payout& payout : player.kept<Payouts>().latest)
        if (payout.horse == horse->id && payout.race == raceOf(request))
            return homecoming(world, player, *horse, payout);
    horse->entryMeeting = horse->entryRace = 0;  // it did not run
    return refusal(3, player.diamonds, player.coins, player.actionMeeting, player.actionRace, player.jockeyTickets,
                   clubId(world, player), clubId(world, player));
}

void atLogin(World& world, Player& player, Session& session) {
    session.set(136, winsToday(world, player));
}

void openRace(Example& example) {
    RaceKey key = currentRace(example.world) + 2;
    while (whatBars(example.player.stable.front(), key)) key = key + 1;
    example.set("meeting", key.meeting);
    example.set("race", key.number);
}

void ranLately(Example& example) {
    const RaceKey key = currentRace(example.world) + -2;
    example.player.stable.front().entryMeeting = key.meeting;
    example.player.stable.front().entryRace = key.number;
}

const Enrolled family({
    .name = "entries",
    .rows =
        {
            {"R01", Service::race,
             "version language device user noise password login transaction horse meeting race jockey", enter,
             openRace},
            {"R04", Service::race, "noise version language device user password login transaction horse meeting race",
             fetch, ranLately},
        },
    .atLogin = atLogin,
    .raceRun = raceRun,
});

}  // namespace
}  // namespace practice
