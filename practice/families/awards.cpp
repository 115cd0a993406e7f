// When a competition has ended, its prizes go out by mail and as gifts, and the chat rooms hear who has won.
#include <algorithm>

#include "club_affairs.h"
#include "post.h"
#include "tournaments.h"
#include "zuva_championships.h"

namespace practice {
namespace {

using namespace competition;

struct Award {
    int competition;
    std::string mail, chat;  // keys of messages
};
const Award ofPeriods[] = {{season, "UserChamp_Title_RacGroup", "UserChamp_Chatroom"},
                           {g1, "UserG1Champ_Title", "UserG1Champ_Chatroom"},
                           {horses, "HorseChamp_Title_RacGroup", "HorseChamp_Chatroom"},
                           {clubG1, "GroupChampG1_Title", "GroupChampG1_Chatroom"},
                           {clubSeason, "GroupChamp_Title", "GroupChamp_Chatroom"},
                           {bestBet, "UserBet_Title", "UserBet_Chatroom"},
                           {winnings, "UserAccBet_Title", "UserAccBet_Chatroom"},
                           {horseKing, "HorseKing_Title", "HorseKing_Chatroom"},
                           {zuva, "ZuvaChamp_Title", "ZuvaChamp_Chatroom"},
                           {zuvaOnline, "ZuvaOnlineChamp_Title", "ZuvaOnlineChamp_Chatroom"},
                           {apprentices, "UserG2Champ_Title", "UserG2Champ_Chatroom"}};
const Award ofMeetings[] = {{bestOwner, "Record_TopTrainer_Title_Special", "UserTopTrainerCur_Chatroom"},
                            {bestHorse, "Record_TopHorse_Title_Special", "HorseTopHorseCur_Chatroom"},
                            {bestClub, "GroupTopGroupCur_Title", "GroupTopGroupCur_Chatroom"}};

// The first period of each competition, and the first meeting, for which no prizes have been paid yet. 0: not set yet,
// in a new world.
struct Unpaid {
    static constexpr const char* name = "awards";
    std::array<int, 16> period{};  // by competition
    int meeting = 0;

    template <class Notes>
    void keep(Notes& notes) {
        notes("period", period);
        notes("meeting", meeting);
    }
};

// How many periods or meetings have ended since the last call. They count as paid from now on.
int takeDue(int& unpaid, std::int64_t running) {
    const int due = unpaid == 0 ? 0 : int(running) - unpaid;
    unpaid = std::max(unpaid, int(running));
    return due;
}

// The title of a winner's mail. It names the rank and, if each race list has its own championship, the list's letter.
std::string mailOf(const Award& award, int rank, int raceList) {
    return raceList == 0 ? notice(award.mail, rank) : notice(award.mail, rank, std::string(1, "ABCD"[raceList - 1]));
}

void reward(World& world, Player& player, const std::string& mail, int competition, int rank) {
    sendPrize(world, player, mail, competition, rank);
    if (rank == 1) ++player.topCups[std::size_t(competition - 1)];
    if (rank == 1 && competition == bestOwner) ++player.topTrainer;
    if (rank == 1 && competition == bestHorse) ++player.topHorse;
}

// The prize of a club goes to each player who has raced for it, even if he has left it.
void pay(World& world, const Award& award, Meetings meetings, bool isNews) {
    const Ranking ranks = ranking(world, award.competition, meetings);
    for (int rank = 0; const Ranked& row : ranks) {
        const std::string mail = mailOf(award, ++rank, meetings.raceList);
        if (row.club && rank == 1) ++row.club->topCups[std::size_t(award.competition - 1)];
        for (Player& player : world.players())
            if (row.club ? racedFor(world, *row.club, player, meetings) : row.owner == &player)
                reward(world, player, mail, award.competition, rank);
    }
    if (ranks.empty() || !isNews) return;
    const Ranked& best = ranks.front();
    const std::string& name = best.club ? best.club->name : best.owner->name;
    announce(world, best.horse.empty() ? notice(award.chat, name) : notice(award.chat, best.horse, name));
}

void payPeriod(World& world, const Award& award, int periodsAgo) {
    Meetings meetings = meetingsOf(world, award.competition, periodsAgo);
    if (periodsAgo > 1 && !playersTookPart(world, meetings)) return;  // nobody has played in that time
    if (!isByRaceList(award.competition)) return pay(world, award, meetings, periodsAgo == 1);
    for (meetings.raceList = 1; meetings.raceList <= 4; ++meetings.raceList)
        pay(world, award, meetings, periodsAgo == 1 && meetings.raceList == 1);
}

void payCoinStage(World& world, int stage, int weeksAgo) {
    constexpr const char* mails[] = {"Record_WinCoinChamp_Pre", "Record_WinCoinChamp_Sem", "Record_WinCoinChamp_Final"};
    const Ranking ranks = coinRanking(world, stage, weeksAgo);
    const Purse pool = coinPool(world, weeksAgo);
    for (Player& player : world.players()) {
        const int rank = rankOf(ranks, player.id);
        if (const Purse prize = coinPrize(stage, rank, pool); prize.coins > 0) {
            sendMail(world, player, notice(mails[stage - 1], prize.coins, prize.diamonds, rank));
            player.diamonds += prize.diamonds;  // paid at once: the mail does not speak of a gift
            player.coins += prize.coins;
        }
        const bool goesOn = stage < 3 && runsInCoinStage(world, player, stage + 1, weeksAgo);
        if (runsInCoinStage(world, player, stage, weeksAgo) && !goesOn)
            sendMail(world, player, notice("CoinChamp_HorsesRetired", stage));
    }
}

void payJackpot(World& world, std::int64_t meeting) {
    const Ranking ranks = ranking(world, winnings, {meeting, meeting});
    for (Player& player : world.players()) {
        const int rank = rankOf(ranks, player.id);
        if (rank == 0 || rank > std::ssize(jackpotShares)) continue;
        sendMail(world, player, notice("CurBet_Title", rank));
        sendGift(world, player, {Gift::coins, jackpotShares[rank - 1]});
    }
}

void payMeeting(World& world, std::int64_t meeting, bool isNews) {
    for (int stage = 1; stage <= 3; ++stage)  // even if no player raced: their horses retire
        if (const std::int64_t since = coinMeeting(world, stage) - meeting; since >= 0 && since % meetingsInWeek == 0)
            payCoinStage(world, stage, int(since / meetingsInWeek));
    if (!isNews && !playersTookPart(world, {meeting, meeting})) return;
    payJackpot(world, meeting);
    for (const Award& award : ofMeetings) pay(world, award, {meeting, meeting}, isNews);
}

void payWhatIsDue(World& world) {
    runForsakenRaces(world);  // their results count, too
    Unpaid& unpaid = world.kept<Unpaid>();
    for (const Award& award : ofPeriods) {
        if (isStillRidden(world, award.competition)) continue;
        const std::int64_t running = periodOf(award.competition, world.now()).number;
        for (int ago = takeDue(unpaid.period[std::size_t(award.competition)], running); ago >= 1; --ago)
            payPeriod(world, award, ago);
    }
    // The meeting of the current race may already be the next one, while the last race of this one is still being run.
    const std::int64_t running = lastStarted(world).meeting;
    for (int ago = takeDue(unpaid.meeting, running); ago >= 1; --ago) payMeeting(world, running - ago, ago == 1);
}

const Enrolled family({.name = "awards", .rows = {}, .timePassed = payWhatIsDue});

}  // namespace
}  // namespace practice
