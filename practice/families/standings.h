// Who stands where in the competitions. A player's results are what he has really done. A rival's results are made up
// from a seed, and become more as time passes. Every ranking adds up the same results, so they all agree.
//
//     const auto season = ranking(world, competition::g1, meetingsOf(world, competition::g1));
//     rankOf(season, player.id)
#pragma once

#include <vector>

#include "calendar.h"
#include "clubs.h"

namespace practice {

namespace competition {  // the race events 1 to 15
enum {
    season = 1,
    g1,
    worldTour,
    horses,
    clubG1,
    clubSeason,
    bestBet,
    winnings,
    horseKing,
    bestOwner,
    bestHorse,
    bestClub,
    zuva,
    zuvaOnline,
    apprentices
};
}

struct Tally {
    int races = 0, international = 0, g1 = 0, g2 = 0, g3 = 0;
    std::array<int, 5> places{};  // first to fourth, unplaced
    int points = 0;
    std::int64_t coins = 0;  // prize money, or what bets have won
    struct {
        RaceKey race;
        int staked = 0, won = 0;
    } bestBet;

    Tally& operator+=(const Tally& more);
};
Tally careerOf(const Owner& owner);
int pointsFor(int grade, int place);
Tally ran(RaceKey race, int place);  // the result of one race

struct Ranked {
    const Owner* owner = nullptr;  // for a club, its leader
    std::int64_t horseId = 0;
    std::string horse{};
    Club* club = nullptr;  // the club may have closed since
    Tally tally{};
    int pointsNow = 0;             // points in the meeting under way
    std::int64_t lastMeeting = 0;  // for a past winner, the last meeting of his period
};
using Ranking = std::vector<Ranked>;  // the best first

inline constexpr int meetingsInWeek = 42;

struct Meetings {
    std::int64_t first = 0, last = 0;
    int raceList = 0;  // only the meetings that run it; 0: all

    bool include(std::int64_t meeting) const {
        return meeting >= first && meeting <= last && (raceList == 0 || World::raceList(meeting) == raceList);
    }
};
// The meetings of a competition's present period, or of an earlier one. For the best owner, horse and club, a period is
// a single meeting.
Meetings meetingsOf(const World& world, int competition, int periodsAgo = 0);

Ranking ranking(World& world, int competition, Meetings meetings);
Ranking pastWinners(World& world, int competition, int raceList = 0, std::size_t most = 12);  // the latest first
Ranking careerRanking(World& world);
Ranking clubCareerRanking(World& world);
bool isOfClubs(int competition);
bool endsWithDoubleDay(int competition);
bool playersTookPart(World& world, Meetings meetings);  // in any competition
bool racedFor(World& world, const Club& club, const Player& player, Meetings meetings);
int rankOf(const Ranking& ranking, std::int64_t ownerId);  // of the owner's best row, 0 none
int rankOf(const Ranking& ranking, const Club* club);
int worldRank(World& world, const Player& player);  // by all wins so far; 0 before the first race

// The coin championship has three stages, on the last three evenings of the week. The best of each stage go on to the
// next.
inline constexpr int coinStageRunners[] = {0, 40, 24, 12};
std::int64_t coinMeeting(const World& world, int stage, int weeksAgo = 0);  // stage 1 to 3
Ranking coinRanking(World& world, int stage, int weeksAgo = 0);

// The family in which such a thing happens calls these functions at once.
void noteRace(World& world, Player& player, const Horse& horse, RaceKey race, int place);
void noteWinningBet(Player& player, RaceKey race, int staked, int won);
void noteZuvaRace(PubF::DateTime began, Player& player, int competition, int place, int points);
void noteKingRace(Player& player, const Horse& horse, RaceKey race, int place, int prize);
void forgetKingRaces(const World& world, Player& player, std::int64_t horseId);  // only those of the present contest

// A series (1 to 9) won by a horse, or (series 0) all races of a race list.
struct Feat {
    RaceKey race;
    int series = 0;
    std::string horse{};

    template <class Notes>
    void keep(Notes& notes) {
        notes("race", race);
        notes("series", series);
        notes("horse", horse);
    }
};
void noteFeat(Player& player, const Feat& feat);
std::vector<Feat> featsOf(World& world, const Owner& owner);

}  // namespace practice
