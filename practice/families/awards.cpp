// When a competition has ended, its prizes go out by mail and as gifts, and the chat rooms hear who has won.
#include <algorithm>

#include "competitions.h"
#include "family.h"
#include "post.h"
#include "standings.h"

namespace practice {
namespace {

constexpr int mostPeriodsBack = 4;  // of a world that has slept for long

struct Award {
    int competition;
    std::string key;  // of its messages, before "_Title" and "_Chatroom"
};
const Award awards[] = {{competition::season, "UserChamp"},
                        {competition::g1, "UserG1Champ"},
                        {competition::worldTour, "UserWorldChamp"},
                        {competition::horses, "HorseChamp"},
                        {competition::bestBet, "UserBet"},
                        {competition::winnings, "UserAccBet"},
                        {competition::horseKing, "HorseKing"},
                        {competition::zuva, "ZuvaChamp"},
                        {competition::zuvaOnline, "ZuvaOnlineChamp"},
                        {competition::apprentices, "UserG2Champ"}};

struct Unpaid {
    static constexpr const char* name = "awards";
    std::array<int, 16> period{};  // by competition, the first that is not paid; 0: none has begun

    template <class Notes>
    void keep(Notes& notes) {
        notes("period", period);
    }
};

void pay(World& world, const Award& award, int periodsAgo) {
    const Ranking ranks = ranking(world, award.competition, meetingsOf(world, award.competition, periodsAgo));
    for (Player& player : world.players()) sendPrize(world, player, award.key + "_Title", rankOf(ranks, player.id));
    if (ranks.empty() || periodsAgo > 1) return;
    const Ranked& best = ranks.front();
    const std::string key = award.key + "_Chatroom";
    announce(world, best.horse.empty() ? notice(key, best.owner->name) : notice(key, best.horse, best.owner->name));
}

void payWhatIsDue(World& world, Player&, Summary&) {
    for (const Award& award : awards) {
        const auto running = int(periodOf(award.competition, world.now()).number);
        int& unpaid = world.kept<Unpaid>().period[std::size_t(award.competition)];
        const int due = unpaid == 0 ? 0 : std::min(running - unpaid, mostPeriodsBack);
        unpaid = std::max(unpaid, running);
        for (int ago = due; ago >= 1; --ago) pay(world, award, ago);
    }
}

// Its name puts its turn before those of the gifts and the mail, which count what has come.
const Enrolled family({.name = "awards", .rows = {}, .sumUp = payWhatIsDue});

}  // namespace
}  // namespace practice
