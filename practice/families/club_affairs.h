// What a club keeps beside its members, and what the requests about it share.
#pragma once

#include "clubs.h"
#include "family.h"
#include "standings.h"

namespace practice {

using Counts = std::array<int, 9>;  // international wins, wins of three grades, four places, unplaced
Counts countsOf(const Tally& tally);
Tally tallyOf(const Ranking& ranking, auto whose) {  // `whose`: an owner or a club, as for rankOf()
    const int rank = rankOf(ranking, whose);
    return rank == 0 ? Tally{} : ranking[std::size_t(rank - 1)].tally;
}

struct Applicant {
    std::int64_t owner = 0;
    std::string since;

    template <class Notes>
    void keep(Notes& notes) {
        notes("owner", owner);
        notes("since", since);
    }
};

// A member's account with the club.
struct Share {
    std::int64_t owner = 0;
    std::int64_t coinsIn = 0, coinsOut = 0, diamondsIn = 0, diamondsOut = 0;
    Counts careerErased{}, championshipErased{};  // the member's counts when the leader last reset them
    std::int64_t championshipErasedIn = 0;        // the first meeting of the championship that was reset

    template <class Notes>
    void keep(Notes& notes) {
        notes("owner", owner);
        notes("coins_in", coinsIn);
        notes("coins_out", coinsOut);
        notes("diamonds_in", diamondsIn);
        notes("diamonds_out", diamondsOut);
        notes("career_erased", careerErased);
        notes("championship_erased", championshipErased);
        notes("championship_erased_in", championshipErasedIn);
    }
};

// What a member has done in a meeting in which the club races for its own cup, or for a stake against another club.
struct Score {
    std::int64_t owner = 0;
    int points = 0;
    Counts counts{};

    template <class Notes>
    void keep(Notes& notes) {
        notes("owner", owner);
        notes("points", points);
        notes("counts", counts);
    }
};

struct Cup {
    std::int64_t meeting = 0;
    std::vector<Score> scores;  // of those who have raced

    template <class Notes>
    void keep(Notes& notes) {
        notes("meeting", meeting);
        notes("score", scores);
    }
};

struct Affairs {
    static constexpr const char* name = "affairs";
    std::string notice = "Welcome! Race often, and say hello on the board.";
    std::int64_t coins = 20'000, diamonds = 60;  // the clubs of rivals begin with some savings
    std::vector<Applicant> applicants;
    std::string nextApplicant;
    std::vector<Share> shares;
    std::vector<Cup> cups;       // the latest last
    std::int64_t challenge = 0;  // the meeting of the latest challenge, 0: none

    Share& shareOf(std::int64_t owner);
    std::int64_t entry() const { return cups.empty() ? 0 : cups.back().meeting; }

    template <class Notes>
    void keep(Notes& notes) {
        notes("notice", notice);
        notes("coins", coins);
        notes("diamonds", diamonds);
        notes("applicant", applicants);
        notes("next_applicant", nextApplicant);
        notes("share", shares);
        notes("cup", cups);
        notes("challenge", challenge);
    }
};

Club* clubNumbered(World& world, std::int64_t id);
std::string nameFields(World& world, std::int64_t ownerId);  // number, portrait id and name

// The refusal for a player who is not in the club that the request names. Its reason is `leftReason` if he is in no
// club, and the next number if he is in another one. Empty for a member.
std::string notInClub(Request& request, int leftReason = 1);
// The same, and reason 3 for a member who is not the leader.
std::string notLeader(Request& request);
inline Club& ownClub(Request& request) {
    return *clubOf(request.world, request.player->id);
}

void asMember(Example& example);  // names the veteran's club, and another of its members as "member"

// A tenth of a player's prize goes into his club's funds. In return, he gets a hundredth of the prize more for each
// other member. Without a club, both are 0.
struct ClubPrize {
    int extra = 0, deducted = 0;
};
ClubPrize shareWithClub(World& world, const Player& player, int prize);

// What a club's members race for in this race: the club's own cup, a clash with another club, or neither, as in all
// international races. It is a clash also for members who are not in the team.
enum class Contest { none, cup, clash };
Contest contestIn(World& world, std::int64_t member, const RaceKey& race);
bool runsForClub(const Horse& horse);  // false for horses of the coin championship, which run only for that

}  // namespace practice
