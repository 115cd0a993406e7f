// Entering the horse-king contest and the coin championship, and a player's place in every ranking: R07, R08, K01,
// K02, D50.
#include "families/tournaments.h"

#include <algorithm>

#include "club_affairs.h"
#include "family.h"
#include "ranch.h"
#include "standings.h"

namespace practice {
namespace {

// Enters players and their horses for two weekly contests, keeps the entries up to date and tells
// a player's place in the rankings. Enrolments remembers the periods that a player has entered
// for, while kingEntry and coinChampionship mark the single horses. No timer moves these on: a
// login clears the king entries of a past week and sends the coin horses to their next stage or
// retires them. Who is still in the coin championship is not stored but worked out from the
// ranking of the stage before. Races reach the king contest through countKingRace().
constexpr int kingFee = 5, coinFee = 20;  // diamonds

struct Enrolments {
    static constexpr const char* name = "enrolments";
    std::int64_t kingPeriod = 0;  // the week for which his horses are entered
    std::int64_t coinFinals = 0;  // the meeting of the finals that he has entered for
    // His enrolment before that one, so that an earlier week's pool and stages can still be worked
    // out after he enrols again.
    std::int64_t coinFinalsBefore = 0;

    bool isForFinals(std::int64_t finals) const { return coinFinals == finals || coinFinalsBefore == finals; }

    template <class Notes>
    void keep(Notes& notes) {
        notes("king_period", kingPeriod);
        notes("coin_finals", coinFinals);
        notes("coin_finals_before", coinFinalsBefore);
    }
};

// ---- Horse king

bool isEntered(const Horse& horse) {
    // The text is "R" from the entry on, and countKingRace() adds eight digits for each race.
    return !horse.kingEntry.empty();
}

// Every week, the contest begins without horses, and the player enters them again.
void moveKingContestOn(Player& player, PubF::DateTime now) {
    const std::int64_t period = periodOf(competition::horseKing, now).number;
    std::int64_t& entered = player.kept<Enrolments>().kingPeriod;
    // An earlier period changes nothing either. That can happen, as countKingRace() passes the
    // start of a race and not the present time.
    if (period <= entered) return;
    entered = period;
    for (Horse& horse : player.stable) horse.kingEntry.clear();
}

std::string enterKing(Request& request) {
    Player& player = *request.player;
    Horse* horse = player.horse(request.number("horse"));
    if (!horse) return standardError("H2");
    // Must come before the fee, or last week's entries would make this week's first horse cost
    // diamonds.
    moveKingContestOn(player, request.world.now());
    // The first horse is free and a further one costs 5 diamonds. The fee is reckoned here, and
    // the "fee" in the request is not read.
    const int fee = std::ranges::any_of(player.stable, isEntered) ? kingFee : 0;
    if (isEntered(*horse)) return refusal(1, horse->kingEntry);
    // A horse cannot be in both contests.
    if (horse->coinChampionship) return refusal(3);
    if (horse->transferred && player.vip < 2) return refusal(4);
    if (player.diamonds < fee) return refusal(2, player.diamonds);
    player.diamonds -= fee;
    horse->kingEntry = "R";
    return success(player.diamonds);
}

std::string withdrawKing(Request& request) {
    Horse* horse = request.player->horse(request.number("horse"));
    if (!horse) return standardError("H2");
    // The diamonds are not given back. The horse's races in the present contest must go too, for
    // they are noted apart from this text.
    horse->kingEntry.clear();
    forgetKingRaces(request.world, *request.player, horse->id);
    return success();
}

// ---- Coin championship

struct Champion {
    std::string name;
    int grade;
};

// Everybody who enrols this week gets these eight horses.
std::vector<Champion> champions(const World& world) {
    // The seed is the meeting of this week's finals, so coinSchedule() shows the same horses that
    // enrolForCoins() later hands out.
    const int first = 1700 + Dice("champions", coinMeeting(world, 3)).below(190);
    std::vector<Champion> all;
    for (const int grade : {6, 6, 5, 5, 5, 4, 4, 4}) all.push_back({horseName(first + int(all.size())), grade});
    return all;
}

std::string coinSchedule(Request& request) {
    const World& world = request.world;
    FieldList fields;
    // Each call adds two fields, a meeting and the seconds until it, so the order of the stages is
    // the order in the answer.
    for (const int stage : {3, 1, 1, 2}) addCoinStage(fields, world, stage);  // entries close with the first stage
    for (int number = 0; const Champion& one : champions(world))
        fields.add(++number, toldName(request, one.name), one.grade);
    const Purse pool = coinPool(request.world);
    fields.add(pool.coins, pool.diamonds, 0, coinFee);
    return success() + fields.list;
}

std::string enrolForCoins(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    std::int64_t& finals = player.kept<Enrolments>().coinFinals;
    // Asked before the closing time, so that a player who is already in learns just that, even
    // when entries are closed.
    if (finals == coinMeeting(world, 3)) return refusal(2, finals);
    if (currentRace(world).meeting >= coinMeeting(world, 1)) return refusal(1);
    if (player.firsts < 1) return refusal(3);
    if (player.diamonds < coinFee) return refusal(4, player.diamonds);
    player.diamonds -= coinFee;
    // The old enrolment moves back one place as the new one is written. Only these two are
    // remembered.
    player.kept<Enrolments>().coinFinalsBefore = std::exchange(finals, coinMeeting(world, 3));

    std::vector<RanchHorse>& arrivals = player.kept<Ranch>().arrivals;
    for (const Champion& one : champions(world)) {
        // The reference is good until the next horse is added, so each horse is finished within
        // its turn.
        RanchHorse& horse = arrivals.emplace_back(newRanchHorse(world, one.grade));
        horse.name = one.name;
        horse.type = RanchHorse::racehorse;
        horse.bonus = 1;
        // This mark is how the horse is known as a coin horse: it keeps it out of the king contest
        // and off the breeding farm, and moveCoinHorsesOn() looks for it.
        horse.coinChampionship = coinMeeting(world, 1);
    }
    return success(player.diamonds, finals, newHorses(player));
}

// The meeting of the player's next stage in the coin championship, 0: he is not in it, or is out.
std::int64_t nextCoinMeeting(World& world, const Player& player) {
    // A stage is passed over once a later meeting has started. While its own meeting is running,
    // it still counts as the next.
    int stage = 1;
    while (stage <= 3 && lastStarted(world).meeting > coinMeeting(world, stage)) ++stage;
    // After the third stage the first test fails, so runsInCoinStage() is not asked about a stage
    // 4, for which coinStageRunners has no number.
    return stage <= 3 && runsInCoinStage(world, player, stage) ? coinMeeting(world, stage) : 0;
}

// The eight horses go on to the next stage, or retire. A horse that is still away at a race stays until the player has
// fetched it.
void moveCoinHorsesOn(Player& player, std::int64_t next) {
    // With next 0 the coin horses are erased, except those that stay a while. These keep their old
    // mark, so a later login finds them again. Otherwise all coin horses get the new meeting.
    const auto moveOn = [next](auto& horses, auto staysAWhile) {
        if (next == 0)
            std::erase_if(horses, [&](const auto& one) { return one.coinChampionship && !staysAWhile(one); });
        for (auto& one : horses)
            if (one.coinChampionship && next != 0) one.coinChampionship = next;
    };
    // Only horses in the stable can be away at a race, so those on the ranch and among the
    // arrivals go at once.
    moveOn(player.stable, [](const Horse& horse) { return horse.entryMeeting != 0; });
    for (auto* horses : {&player.kept<Ranch>().horses, &player.kept<Ranch>().arrivals})
        moveOn(*horses, [](const RanchHorse&) { return false; });
}

// ---- All rankings

std::string positions(Request& request) {
    using namespace competition;
    // Tells "takes no part" from 0, which rankOf() gives to one who has no row.
    constexpr int noPart = -1;
    World& world = request.world;
    const Player* player = world.player(request.number("user"));
    if (!player) return refusal(1);
    const Club* club = clubNumbered(world, request.number("club"));

    // One place in one ranking for the present period. A competition of clubs looks for the club's
    // row and gives noPart without a club, the others look for the player's.
    const auto position = [&](int number, int raceList = 0) {
        if (isOfClubs(number) && !club) return noPart;
        if (number == horseKing && std::ranges::none_of(player->stable, isEntered)) return noPart;
        Meetings meetings = meetingsOf(world, number);
        meetings.raceList = raceList;
        const Ranking rows = ranking(world, number, meetings);
        return isOfClubs(number) ? rankOf(rows, club) : rankOf(rows, player->id);
    };
    FieldList fields;
    for (const int number : {season, g1, horses, clubG1, clubSeason, bestBet, winnings, horseKing, bestOwner, bestHorse,
                             bestClub, zuva, zuvaOnline, apprentices}) {
        if (!isByRaceList(number)) {
            fields.add(position(number));
        } else {
            // Such a competition takes four places in the answer, one for each race list, and the
            // others take one.
            for (int raceList = 1; raceList <= 4; ++raceList) fields.add(position(number, raceList));
        }
    }
    return success() + fields.list;
}

// The veteran's second horse has had five races in the horse-king contest.
void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    // Marks the week as begun. Without it, the next login would take the entry below for an old
    // one and clear it.
    moveKingContestOn(player, world.now());
    Horse& horse = player.stable[1];
    horse.kingEntry = "R";
    const std::int64_t meeting = meetingsOf(world, competition::horseKing).first;
    // The races are 3, 14, 25, 36 and 47 of the first meeting in this week's contest, with the
    // places 1, 3, 7, 2 and 4.
    for (RaceKey race{meeting, 3}; const int place : {1, 3, 7, 2, 4}) {
        countKingRace(player, horse, race, place, int(ran(race, place).coins));
        race.number += 11;
    }
}

void atLogin(World& world, Player& player, Session& session) {
    moveKingContestOn(player, world.now());
    // In spite of its name, stage is a meeting, or 0 when he is out.
    const std::int64_t stage = nextCoinMeeting(world, player);
    moveCoinHorsesOn(player, stage);
    if (stage != 0) {  // only a login tells the game which horses are left
        // A stage is over when race 1 of the following meeting starts. Parts of a second are
        // rounded up.
        const auto untilOver = std::chrono::ceil<std::chrono::seconds>(startOf({stage + 1, 1}) - world.now());
        // Field 137 may already hold a nearer time, and the nearer one stays.
        session.set(137, std::min(PubF::ArrayInt64(session.fields, 137), untilOver.count()));
    }
    session.set(30, player.stable.size());  // again, because some of these horses may have retired
    // Counted after the coin horses have moved, like the two fields around it.
    session.set(33, player.kept<Ranch>().horses.size());
    session.set(120, newHorses(player));
    session.set(221, player.kept<Enrolments>().coinFinals);
}

// furnish() needs the horses that "stable" gives the veteran. Families are furnished in the order of their names.
const Enrolled family({
    .name = "tournaments",
    .rows =
        {
            {"R07", Service::race, "version language device user noise password login transaction horse fee",
             enterKing},
            {"R08", Service::race, "version language device noise user password login transaction horse", withdrawKing},
            {"K01", Service::general, "noise version language device user password login", coinSchedule},
            {"K02", Service::group, "noise version language device user password login transaction", enrolForCoins},
            {"D50", Service::record, "version language device user horse club", positions},
        },
    .furnish = furnish,
    .atLogin = atLogin,
});

}  // namespace

void countKingRace(Player& player, Horse& horse, RaceKey race, int place, int prize) {
    // Goes by the start of the race, so the race itself can open a new week and clear the old
    // entries. The horse then counts as not entered.
    moveKingContestOn(player, startOf(race));
    // The "R" disappears in the division: after two races the text has 17 characters, and 17 / 8 =
    // 2.
    if (!isEntered(horse) || std::ssize(horse.kingEntry) / 8 >= mostKingRaces) return;
    // The prize has four digits in the entry, so it stops at 9999. The same limited prize goes to
    // noteKingRace().
    prize = std::min(prize, 9999);
    // Race 14, place 3 and a prize of 1250 add "14031250".
    for (const int pair : {race.number, place, prize / 100, prize % 100}) horse.kingEntry += PubF::twoDigits(pair);
    noteKingRace(player, horse, race, place, prize);
}

Purse coinPool(World& world, int weeksAgo) {
    const std::int64_t finals = coinMeeting(world, 3, weeksAgo);
    int entrants = coinStageRunners[1];  // the rivals
    // A player adds 1 if either of his two remembered enrolments is for these finals.
    for (const Player& player : world.players()) entrants += player.kept<Enrolments>().isForFinals(finals);
    // It multiplies before halving, so that only the total is rounded down: 41 entrants give 10250
    // coins and 307 diamonds.
    return {250 * entrants, 15 * entrants / 2};
}

// Everybody enrolled runs in stage 1. After that he needs a good enough place in the stage before:
// 24th or better for stage 2, 12th or better for stage 3.
bool runsInCoinStage(World& world, const Player& player, int stage, int weeksAgo) {
    if (!player.kept<Enrolments>().isForFinals(coinMeeting(world, 3, weeksAgo))) return false;
    if (stage == 1) return true;
    const int rank = rankOf(coinRanking(world, stage - 1, weeksAgo), player.id);
    // Rank 0 means no place at all, so it must be kept out by the lower limit.
    return rank >= 1 && rank <= coinStageRunners[stage];
}

void addCoinStage(FieldList& fields, const World& world, int stage) {
    const std::int64_t meeting = coinMeeting(world, stage);
    const PubF::DateTime begins = startOf({meeting - 1, 60});  // from then on, its race 1 is the current race
    // Once the stage has begun, the seconds are 0 or negative.
    fields.add(meeting, std::chrono::ceil<std::chrono::seconds>(begins - world.now()).count());
}

}  // namespace practice
