// A club's own championship, and challenges between clubs: N15 to N22. Both count the points of one meeting.
#include <algorithm>
#include <numeric>

#include "club_affairs.h"
#include "frame/utf8_hex.h"
#include "post.h"
#include "races.h"
#include "rivals.h"

namespace practice {
namespace {

// Rivals send the first six of their members, and a player's team must have exactly six. Clubs
// with fewer members than this never count as idle rivals.
constexpr std::size_t teamSize = 6;
// The least stake is in coins; diamonds may be 0. Both cups and challenges can be planned at most
// `meetingsAhead` meetings ahead, and both are deleted once they are more than `meetingsKept`
// meetings old.
constexpr int leastStake = 1000, meetingsAhead = 7, meetingsKept = 42;

// One of the two clubs in a challenge. The number 0 stands for a guest that has not been found
// yet.
struct Side {
    std::int64_t club = 0;
    std::vector<Score> team;
    std::string name{};  // still needed after the club has closed

    // An empty team has 0 points.
    int points() const {
        return std::accumulate(team.begin(), team.end(), 0, [](int sum, const Score& one) { return sum + one.points; });
    }
    template <class Notes>
    void keep(Notes& notes) {
        notes("club", club);
        notes("rider", team);
        notes("name", name);
    }
};

// An offer while `guest.club` is 0, a clash from then on. The host pays its stake when its offer
// is stored, the guest when it joins, so an unsettled clash holds two stakes that are in neither
// club's funds.
struct Challenge {
    // The coins and diamonds are the stake of one side, not the sum of both.
    std::int64_t meeting = 0, coins = 0, diamonds = 0;
    Side host{}, guest{};
    // Set to 1 when the stakes have been paid out. Without it, each later timePassed() would pay
    // them again, because settled clashes stay in the list for detail().
    int settled = 0;

    bool involves(std::int64_t club) const { return host.club == club || guest.club == club; }
    template <class Notes>
    void keep(Notes& notes) {
        notes("meeting", meeting);
        notes("coins", coins);
        notes("diamonds", diamonds);
        notes("host", host);
        notes("guest", guest);
        notes("settled", settled);
    }
};

struct Challenges {
    static constexpr const char* name = "challenges";
    std::vector<Challenge> all;  // challenges to or from a club with players

    template <class Notes>
    void keep(Notes& notes) {
        notes("challenge", all);
    }
};

// The deadlines and the limits for planning are counted from this meeting, but timePassed()
// settles by the last race started.
std::int64_t thisMeeting(const World& world) {
    return currentRace(world).meeting;
}

// Null if the owner has no score. The pointer goes into the vector, so it must not be used after
// the vector has grown.
Score* scoreOf(std::vector<Score>& scores, std::int64_t owner) {
    const auto found = std::ranges::find(scores, owner, &Score::owner);
    return found == scores.end() ? nullptr : &*found;
}

std::string scoreFields(World& world, const Score& score) {
    FieldList fields{nameFields(world, score.owner)};
    fields.add(score.points);
    fields.addAll(score.counts);
    return fields.list;
}

// A club that still exists appears under its present name, even if it was renamed after the stake.
// Only for a missing club is the stored name used.
std::string clubFields(World& world, const Side& side) {
    const Club* club = clubNumbered(world, side.club);
    return PubF::fieldList(side.club, PubF::gStrToUTF8(club ? club->name : side.name));
}

// ---- The stakes

// All clubs that have only rivals as members and no challenge ahead, each with its first six members as the team.
std::vector<Side> idleRivals(World& world) {
    // `challenge` holds the meeting of the latest one, so a club stays busy until that meeting is
    // over and needs no reset afterwards. The size check also drops empty clubs, for which
    // all_of() is true.
    std::vector<Side> sides;
    for (const Club& club : clubs(world)) {
        const bool rivalsOnly = std::ranges::all_of(club.members, [](const Member& one) { return rival(one.owner); });
        if (!rivalsOnly || club.members.size() < teamSize || club.kept<Affairs>().challenge >= thisMeeting(world))
            continue;
        Side& side = sides.emplace_back(Side{club.id, {}, club.name});
        for (std::size_t i = 0; i < teamSize; ++i) side.team.push_back({club.members[i].owner});
    }
    return sides;
}

// Adds `stakes` times the stake to the funds, which never fall below 0: -1 takes a stake, 1 gives
// it back, 2 pays a win. With a stake of 3000 coins, the winner has paid 3000 and gets 6000. A
// closed club is passed over.
void pay(World& world, const Side& side, const Challenge& challenge, int stakes) {
    const Club* club = clubNumbered(world, side.club);
    if (!club) return;
    Affairs& affairs = club->kept<Affairs>();
    affairs.coins = std::max<std::int64_t>(affairs.coins + stakes * challenge.coins, 0);
    affairs.diamonds = std::max<std::int64_t>(affairs.diamonds + stakes * challenge.diamonds, 0);
}

// Takes the stake and marks the club as busy up to that meeting. The club must exist, and the
// caller must have checked the funds first, because pay() would just stop at 0.
void stake(World& world, const Side& side, const Challenge& challenge) {
    pay(world, side, challenge, -1);
    clubNumbered(world, side.club)->kept<Affairs>().challenge = challenge.meeting;
}

// Both funds must suffice; having exactly the stake is enough.
bool covers(const Affairs& funds, const Challenge& challenge) {
    return funds.coins >= challenge.coins && funds.diamonds >= challenge.diamonds;
}

// Ends a challenge early. The club gets `stakes` stakes back, its members read why, and its races in that meeting are
// ordinary ones.
void callOff(World& world, const Side& side, const Challenge& challenge, int stakes, const char* why) {
    // The club must still exist. Setting `challenge` to 0 frees it at once, so that it can make or
    // accept another challenge for the same meeting. The caller removes the challenge itself from
    // the list.
    pay(world, side, challenge, stakes);
    const Club& club = *clubNumbered(world, side.club);
    club.kept<Affairs>().challenge = 0;
    for (const Member& one : club.members)
        if (Player* player = world.player(one.owner)) sendMail(world, *player, notice(why));
}

// If one of two clubs has closed before the end, the other one wins. If the club that offers a challenge closes, the
// offer is deleted.
void forgetClosedClubs(World& world) {
    std::erase_if(world.kept<Challenges>().all, [&](const Challenge& one) {
        const Club *host = clubNumbered(world, one.host.club), *guest = clubNumbered(world, one.guest.club);
        // Settled clashes stay, since their stakes are paid and detail() can still show them by
        // the stored names. An offer without a guest stays as long as its host exists.
        if (one.settled || (host && (guest || one.guest.club == 0))) return false;
        // The closed club's stake was taken when it joined, so the other one gets 2. As the clash
        // is then erased, settle() cannot pay it a second time. If both clubs are gone, nobody is
        // paid.
        if (host || guest) callOff(world, host ? one.host : one.guest, one, 2, "Group_ChampFightForfeit");
        return true;
    });
}

// When the time to accept a challenge runs out, a club of rivals accepts it. If none can afford it, the stake is given
// back.
void findGuests(World& world) {
    // This must come first: callOff() below relies on the host still existing.
    forgetClosedClubs(world);
    std::vector<Challenge>& all = world.kept<Challenges>().all;
    for (Challenge& challenge : all) {
        // Offers for the meeting after next or later can still be accepted by players. In meeting
        // 100, one for 102 waits, and one for 101 gets its guest now.
        if (challenge.guest.club != 0 || challenge.meeting > thisMeeting(world) + 1) continue;
        // Found anew for each challenge, because stake() makes the chosen club busy and lowers its
        // funds. A list made once could send the same club into two clashes.
        std::vector<Side> idle = idleRivals(world);
        std::erase_if(idle, [&](const Side& side) {
            return !covers(clubNumbered(world, side.club)->kept<Affairs>(), challenge);
        });
        if (idle.empty()) {
            callOff(world, challenge.host, challenge, 1, "Group_ChampFightUnanswered");
        } else {
            // The guest is stored in the challenge before stake() reads it, and its team and name
            // are copied from the temporary list.
            stake(world, challenge.guest = idle.back(), challenge);
        }
    }
    // What still has no guest here was called off in the loop, so its stake is already back. The
    // limit must be the same as above, or an offer would vanish unpaid or be refunded again.
    std::erase_if(all,
                  [&](const Challenge& one) { return one.guest.club == 0 && one.meeting <= thisMeeting(world) + 1; });
}

// The winner takes both stakes; a draw gives them back.
void settle(World& world, Challenge& challenge) {
    // With 12 points to 9, the lead is 3: the host gets 2 stakes and the guest 0. With 9 to 9,
    // each gets 1. The two numbers always add up to 2, so no coins appear or vanish.
    const int lead = challenge.host.points() - challenge.guest.points();
    const int hostsStakes = lead == 0 ? 1 : lead > 0 ? 2 : 0;
    pay(world, challenge.host, challenge, hostsStakes);
    pay(world, challenge.guest, challenge, 2 - hostsStakes);
    challenge.settled = 1;
}

void timePassed(World& world) {
    // Closed clubs are dealt with here before anything is settled, so a clash that ends by forfeit
    // is not also decided by points.
    findGuests(world);
    std::vector<Challenge>& all = world.kept<Challenges>().all;
    for (Challenge& challenge : all)
        if (!challenge.settled && lastStarted(world).meeting > challenge.meeting) settle(world, challenge);
    // In meeting 100, clashes of meeting 58 are still kept, and those of 57 are deleted.
    std::erase_if(all, [&](const Challenge& one) { return one.meeting < thisMeeting(world) - meetingsKept; });
}

// ---- The races

// Whether the club's rivals run in this race even without players. Some races are like that, so that there is always a
// contest.
bool isBooked(const Club& club, const RaceKey& race) {
    // bookRaces() asks this when a meeting is planned and invited() when the race is filled. The
    // dice depend only on the club and the race, so that both get the same answer without storing
    // it.
    return Dice("club race", club.id, race.serial()).chance(10);
}

// Called once a cup or a challenge has been accepted, for race numbers 1 to 60 of its meeting.
void bookRaces(World& world, const Club& club, std::int64_t meeting) {
    for (RaceKey race{meeting, 1}; race.number <= 60; ++race.number)
        if (isBooked(club, race)) takePartIn(world, race);
}

using Team = std::vector<std::int64_t>;

// Who races for points in this meeting: the two teams if the club has a clash, and all its members if it has its cup.
std::vector<Team> teamsIn(World& world, const Club& club, std::int64_t meeting) {
    // A clash gives two lists, host first, and a cup gives one. An offer without a guest would
    // give an empty second list, and pairUp() would then send nobody; invited() therefore calls
    // findGuests() first.
    std::vector<Team> teams;
    for (const Challenge& clash : world.kept<Challenges>().all)
        if (clash.meeting == meeting && clash.involves(club.id))
            for (const Side* side : {&clash.host, &clash.guest})
                std::ranges::transform(side->team, std::back_inserter(teams.emplace_back()), &Score::owner);
    if (std::ranges::count(club.kept<Affairs>().cups, meeting, &Cup::meeting))
        std::ranges::transform(club.members, std::back_inserter(teams.emplace_back()), &Member::owner);
    return teams;
}

// In a race without players, both teams send equally many rivals. Otherwise a club would lose because its players are
// away.
void pairUp(std::vector<Team>& teams, const RaceKey& race) {
    // The number of horses in a race is the upper limit, which also cuts the single list of a
    // club's cup, where there is no other team to compare with.
    std::size_t fewest = RaceF::gNoofRacingHorse;
    for (Team& team : teams) {
        // Players are removed, as they decide for themselves. A host with two players and four
        // rivals against six rivals thus leaves at most four for each side.
        std::erase_if(team, [](std::int64_t id) { return !rival(id); });
        // Shuffled before the cut, so that it is not the first members of the list who run each
        // time.
        Dice("sent", race.serial()).shuffle(team);
        fewest = std::min(fewest, team.size());
    }
    for (Team& team : teams) team.resize(fewest);
}

Team together(const std::vector<Team>& teams) {
    Team all;
    for (const Team& team : teams) std::ranges::copy(team, std::back_inserter(all));
    return all;
}

// Chooses who is asked to join a race. An entrant who races for points brings in everybody who
// competes with him; failing that, one club with a booked race sends its rivals.
Team invited(World& world, const RaceKey& race, const std::vector<Runner>& entrants) {
    if (conditions(race).international) return {};
    findGuests(world);
    for (const Runner& entrant : entrants) {
        // A horse that does not run for the club scores nothing in raceRun(), so it must not call
        // in the teams either.
        if (!runsForClub(entrant.horse)) continue;
        const Club* club = clubOf(world, entrant.owner);
        const Team all = club ? together(teamsIn(world, *club, race.meeting)) : Team();
        // A member outside the team of a clash does not call in the teams; the search goes on with
        // the next entrant. Here the lists are not evened out, and they contain players too.
        if (std::ranges::count(all, entrant.owner)) return all;
    }
    // No entrant races for points. The first club that has both a contest in this meeting and a
    // booking for this race decides, and later clubs are not looked at.
    for (const Club& club : clubs(world)) {
        std::vector<Team> teams = teamsIn(world, club, race.meeting);
        if (teams.empty() || !isBooked(club, race)) continue;
        pairUp(teams, race);
        return together(teams);
    }
    return {};
}

// Finds where a member's points in a meeting belong. In a clash, only those named in a team have a
// score, so other members get null.
Score* scoreOf(World& world, std::int64_t owner, std::int64_t meeting) {
    for (Challenge& clash : world.kept<Challenges>().all)
        for (Side* side : {&clash.host, &clash.guest})
            if (Score* score = scoreOf(side->team, owner); score && clash.meeting == meeting) return score;
    if (const Club* club = clubOf(world, owner))
        for (Cup& cup : club->kept<Affairs>().cups)
            if (cup.meeting == meeting) {
                // A cup starts without scores, so a member's first race in it adds one. The
                // pointer holds only until the next score is added; raceRun() uses it at once.
                Score* score = scoreOf(cup.scores, owner);
                return score ? score : &cup.scores.emplace_back(Score{owner});
            }
    return nullptr;
}

// Adds a finished race to the scores. It keeps no record of the races counted, so it must run just
// once for each race.
void raceRun(World& world, const RaceKey& race) {
    const std::optional<Result> result = raceResult(world, race);
    if (!result || conditions(race).international) return;
    for (const Runner& runner : raceStart(world, race).runners) {
        // A rival who was not invited runs here by chance, and not for his club.
        const bool counts = rival(runner.owner) ? wasInvited(world, race, runner.owner) : runsForClub(runner.horse);
        Score* score = counts ? scoreOf(world, runner.owner, race.meeting) : nullptr;
        if (!score) continue;
        const Tally tally = ran(race, result->place(runner.number));
        score->points += tally.points;
        // Adds the nine counts one by one to those of the earlier races.
        std::ranges::transform(score->counts, countsOf(tally), score->counts.begin(), std::plus());
    }
}

// ---- Within the club

std::string enter(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    Affairs& affairs = ownClub(request).kept<Affairs>();
    const std::int64_t now = thisMeeting(request.world), meeting = request.number("meeting");
    // In meeting 100, the leader can enter for 101 to 107. The present meeting is too late.
    if (meeting <= now || meeting > now + meetingsAhead) return refusal(4);
    // One cup at a time: the last entry must be over before the next one. As the new meeting is
    // also later than `now`, adding it at the end keeps the latest cup last, which entry() relies
    // on.
    if (affairs.entry() >= now) return refusal(5, affairs.entry());
    // A meeting is either for the cup or for a challenge, so that a race's points have one place
    // to go. cannotStake() checks the same from the other side.
    if (meeting == affairs.challenge) return refusal(6);
    std::erase_if(affairs.cups, [&](const Cup& cup) { return cup.meeting < now - meetingsKept; });
    affairs.cups.push_back({meeting, {}});
    bookRaces(request.world, ownClub(request), meeting);
    return success();
}

std::string withdraw(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    Affairs& affairs = ownClub(request).kept<Affairs>();
    const std::int64_t now = thisMeeting(request.world);
    // A cup cannot be left during its meeting. If only past cups exist, or none, nothing is
    // removed and the answer is still a success, so repeating the request does no harm.
    if (affairs.entry() == now) return refusal(4);
    if (affairs.entry() > now) affairs.cups.pop_back();
    return success();
}

std::string standings(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    // The latest cup is shown, whether it is ahead, under way or over.
    std::vector<Cup>& cups = ownClub(request).kept<Affairs>().cups;
    if (cups.empty()) return success(0);
    std::vector<Score> scores = cups.back().scores;  // also of members who have left since
    // Members who have not raced are listed with 0 points. They are added to a copy, so the stored
    // cup keeps only those who have raced. The sort is stable: among equals, those who raced come
    // first.
    for (const Member& member : ownClub(request).members)
        if (!scoreOf(scores, member.owner)) scores.push_back({member.owner});
    std::ranges::stable_sort(scores, std::greater(), &Score::points);
    std::string answer = success(scores.size());
    for (const Score& score : scores) answer += scoreFields(request.world, score);
    return answer;
}

// ---- Against another club

std::vector<Challenge> openChallenges(World& world) {
    // Joins two kinds of offers: stored ones, whose stake is paid, and those of rivals, which are
    // worked out on each call and neither stored nor paid until takeUp().
    std::vector<Challenge> open;
    for (const Challenge& challenge : world.kept<Challenges>().all)
        if (challenge.guest.club == 0 && challenge.meeting > thisMeeting(world) + 1) open.push_back(challenge);
    for (const Side& side : idleRivals(world)) {
        // The dice depend on the club and the present meeting, so a rival's offer stays the same
        // while the meeting lasts. takeUp() needs this to find the offer that the player saw in
        // the list.
        Dice dice("challenge", side.club, thisMeeting(world));
        if (side.club % 2 == 0) continue;
        // The values in braces are drawn from left to right, so each one keeps its place in the
        // sequence. Draws of 3 and 2 for the stakes give 3000 coins and 10 diamonds.
        const Challenge offer{thisMeeting(world) + dice.between(2, meetingsAhead), leastStake * dice.between(1, 5),
                              5 * dice.below(4), side};
        // Nothing has been taken from the rivals yet, so an offer beyond their funds must not be
        // shown.
        if (covers(clubNumbered(world, side.club)->kept<Affairs>(), offer)) open.push_back(offer);
    }
    std::ranges::stable_sort(open, {}, &Challenge::meeting);
    return open;
}

std::string listChallenges(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    const std::vector<Challenge> open = openChallenges(request.world);
    std::string answer = success(open.size());
    for (const Challenge& one : open)
        answer += PubF::fieldList(one.meeting, one.coins, one.diamonds) + clubFields(request.world, one.host) +
                  clubFields(request.world, one.guest);
    return answer;
}

// The team that the request names. Whoever is not in the player's own club is left out.
Side ownSide(Request& request) {
    Side side{ownClub(request).id, {}, ownClub(request).name};
    // The added comma lets the last number end like all the others.
    for (const std::string& field : PubF::getData2(request.text("team") + ',', ",")) {
        const std::int64_t id = PubF::ValInt64(field);
        // Repeated numbers count once, so a list with one member named twice comes out one short,
        // and cannotStake() refuses it if that leaves fewer than six.
        if (clubOf(request.world, id) == &ownClub(request) && !scoreOf(side.team, id)) side.team.push_back({id});
    }
    return side;
}

// Shared by post() and takeUp(). The first rule broken gives the reason, and the funds are sent
// along when they are too low. Empty means that the club may stake; nothing is changed here.
std::string cannotStake(Request& request, const Challenge& challenge) {
    const Affairs& affairs = ownClub(request).kept<Affairs>();
    const std::int64_t now = thisMeeting(request.world);
    // In meeting 100, 102 to 107 are allowed. 101 is too near, since findGuests() already closes
    // the offers for it.
    if (challenge.meeting <= now + 1 || challenge.meeting > now + meetingsAhead) return refusal(4);
    if (affairs.challenge >= now) return refusal(5, affairs.challenge);
    if (challenge.meeting == affairs.entry()) return refusal(6);
    if (challenge.coins > affairs.coins) return refusal(7, affairs.coins);
    if (challenge.diamonds > affairs.diamonds) return refusal(8, affairs.diamonds);
    if (ownSide(request).team.size() != teamSize) return refusal(9);
    return challenge.coins < leastStake || challenge.diamonds < 0 ? refusal(10) : "";
}

std::string post(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    std::vector<Challenge>& all = request.world.kept<Challenges>().all;
    // The guest is left out and so has the number 0, which marks the challenge as open.
    const Challenge challenge{request.number("meeting"), request.number("coins"), request.number("diamonds"),
                              ownSide(request)};
    if (const std::string no = cannotStake(request, challenge); !no.empty()) return no;
    // Only after all checks, since stake() takes the funds at once. The answer is the new list,
    // which then includes this offer.
    stake(request.world, challenge.host, challenge);
    bookRaces(request.world, ownClub(request), challenge.meeting);
    all.push_back(challenge);
    return listChallenges(request);
}

std::string takeUp(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    World& world = request.world;
    // Meeting and host are enough to name an offer, because a club has at most one challenge
    // ahead.
    const auto isMeant = [&](const Challenge& one) {
        return one.meeting == request.number("meeting") && one.host.club == request.number("host");
    };
    // These are copies, so the chosen one stays valid when the stored offer is erased below, and
    // nothing is changed if the request is refused.
    std::vector<Challenge> open = openChallenges(world);
    const auto challenge = std::ranges::find_if(open, isMeant);
    if (challenge == open.end()) return refusal(11);
    // This also keeps a club from accepting its own offer: posting it has made the club busy,
    // which gives reason 5.
    if (const std::string no = cannotStake(request, *challenge); !no.empty()) return no;
    std::vector<Challenge>& all = world.kept<Challenges>().all;
    // If something was erased, it was a stored offer whose host paid in post(). Otherwise it was
    // worked out for rivals, and stake() also makes them busy, so that they offer nothing else.
    if (std::erase_if(all, isMeant) == 0) stake(world, challenge->host, *challenge);  // rivals pay for their offer now
    stake(world, challenge->guest = ownSide(request), *challenge);
    bookRaces(world, ownClub(request), challenge->meeting);
    all.push_back(*challenge);
    return success();
}

std::string detail(Request& request) {
    if (!notInClub(request).empty()) return refusal(2);  // reason 1 means that the clash is no longer known
    World& world = request.world;
    for (const Challenge& one : world.kept<Challenges>().all) {
        if (one.meeting != request.number("meeting") || !one.involves(request.number("club"))) continue;
        // The last number tells how many riders follow, 12 for two full teams. Each of them begins
        // with his club's number, which tells the sides apart.
        std::string answer = success(one.meeting, one.coins, one.diamonds) + clubFields(world, one.host) +
                             clubFields(world, one.guest) +
                             PubF::fieldList(one.host.team.size() + one.guest.team.size());
        for (const Side& side : {one.host, one.guest})
            for (const Score& score : side.team) answer += PubF::fieldList(side.club) + scoreFields(world, score);
        return answer;
    }
    return refusal(1);
}

void planning(Example& example) {
    asMember(example);
    // The first open offer supplies a meeting and a host that takeUp() accepts. Its meeting is
    // also within the range for enter() and post(), so one example serves all three.
    const Challenge offer = openChallenges(example.world).front();
    std::string team;
    for (std::size_t i = 0; i < teamSize; ++i)
        team += (i > 0 ? "," : "") + PubF::CStr(clubOf(example.world, example.player.id)->members[i].owner);
    example.set("team", team);
    example.set("meeting", offer.meeting);
    example.set("host", offer.host.club);
    example.set("coins", leastStake);
}

void underWay(Example& example) {
    asMember(example);
    const Club& club = *clubOf(example.world, example.player.id);
    // The meeting before the present one. Cup and clash are written directly into the stores,
    // since enter() and post() refuse a past meeting. The stake is not taken from the funds.
    const std::int64_t meeting = thisMeeting(example.world) - 1;
    club.kept<Affairs>().cups.push_back({meeting, {}});
    example.world.kept<Challenges>().all.push_back({meeting, leastStake, 5, {club.id, {{example.player.id}}}});
    example.set("meeting", meeting);
}

// N15, N17, N19 and N21 change something and carry a transaction; the others only read. The three
// functions at the end tie the contests to the races: `invited` fills them, `raceRun` counts them,
// and `timePassed` finds guests and pays out.
const Enrolled family({
    .name = "club championship",
    .rows =
        {
            {"N15", Service::group, "noise version language device user password login club meeting transaction", enter,
             planning},
            {"N16", Service::group, "noise version language device user password club login", standings, underWay},
            {"N17", Service::group, "noise version language device user password login club transaction", withdraw,
             asMember},
            {"N18", Service::group, "noise version language device user password club login", listChallenges, asMember},
            {"N19", Service::group,
             "noise version language device user password login club meeting coins diamonds team transaction", post,
             planning},
            {"N21", Service::group,
             "noise version language device user password login club meeting host team transaction", takeUp, planning},
            {"N22", Service::group, "noise version language device user password meeting club login", detail, underWay},
        },
    .raceRun = raceRun,
    .timePassed = timePassed,
    .invited = invited,
});

}  // namespace

bool runsForClub(const Horse& horse) {
    return !horse.coinChampionship;
}

Contest contestIn(World& world, std::int64_t member, const RaceKey& race) {
    const Club* club = clubOf(world, member);
    if (!club || conditions(race).international) return Contest::none;
    // The clash is looked for before the cup, in the same order as in scoreOf(). An offer that
    // still waits for a guest counts as a clash for its host too.
    for (const Challenge& clash : world.kept<Challenges>().all)
        if (clash.meeting == race.meeting && clash.involves(club->id)) return Contest::clash;
    const bool cup = std::ranges::count(club->kept<Affairs>().cups, race.meeting, &Cup::meeting) > 0;
    return cup ? Contest::cup : Contest::none;
}

}  // namespace practice
