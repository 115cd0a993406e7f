// A club's own championship, and challenges between clubs: N15 to N22. Both count the points of one meeting.
#include <algorithm>

#include "club_affairs.h"
#include "frame/utf8_hex.h"
#include "rivals.h"

namespace practice {
namespace {

constexpr std::size_t teamSize = 6;
constexpr int leastStake = 1000, meetingsAhead = 7, meetingsKept = 42;

struct Side {
    std::int64_t club = 0;
    std::vector<std::int64_t> team;

    template <class Notes>
    void keep(Notes& notes) {
        notes("club", club);
        notes("rider", team);
    }
};

struct Challenge {
    std::int64_t meeting = 0, coins = 0, diamonds = 0;
    Side host{}, guest{};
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
    std::vector<Challenge> all;  // those that players had a hand in

    template <class Notes>
    void keep(Notes& notes) {
        notes("challenge", all);
    }
};

std::int64_t thisMeeting(const World& world) {
    return currentRace(world).meeting;
}

Ranking pointsIn(World& world, std::int64_t meeting) {
    return ranking(world, competition::season, {meeting, meeting});
}

std::string scoreFields(World& world, const Ranking& points, std::int64_t ownerId) {
    FieldList fields{nameFields(world, ownerId)};
    fields.add(tallyOf(points, ownerId).points);
    fields.addAll(countsOf(tallyOf(points, ownerId)));
    return fields.list;
}

std::string clubFields(World& world, std::int64_t id) {
    const Club* club = clubNumbered(world, id);
    return PubF::fieldList(id, club ? PubF::gStrToUTF8(club->name) : "");
}

// ---- Within the club

std::string enter(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    Affairs& affairs = ownClub(request).kept<Affairs>();
    const std::int64_t now = thisMeeting(request.world), meeting = request.number("meeting");
    if (meeting <= now || meeting > now + meetingsAhead) return refusal(4);
    if (affairs.entry >= now) return refusal(5, affairs.entry);
    if (meeting == affairs.challenge) return refusal(6);
    affairs.entry = meeting;
    return success();
}

std::string withdraw(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    std::int64_t& entry = ownClub(request).kept<Affairs>().entry;
    if (entry == thisMeeting(request.world)) return refusal(4);
    entry = 0;
    return success();
}

std::string standings(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    const std::int64_t entry = ownClub(request).kept<Affairs>().entry;
    if (entry == 0) return success(0);
    const Ranking points = pointsIn(request.world, entry);
    std::vector<Member> members = ownClub(request).members;
    std::ranges::stable_sort(members, std::greater(),
                             [&](const Member& one) { return tallyOf(points, one.owner).points; });
    std::string answer = success(members.size());
    for (const Member& member : members) answer += scoreFields(request.world, points, member.owner);
    return answer;
}

// ---- Against another club

// Clubs of rivals alone that have no challenge to come, each with its first six members.
std::vector<Side> idleRivals(World& world) {
    std::vector<Side> sides;
    for (const Club& club : clubs(world)) {
        const bool rivalsOnly = std::ranges::all_of(club.members, [](const Member& one) { return rival(one.owner); });
        if (!rivalsOnly || club.members.size() < teamSize || club.kept<Affairs>().challenge >= thisMeeting(world))
            continue;
        Side& side = sides.emplace_back(Side{club.id, {}});
        for (std::size_t i = 0; i < teamSize; ++i) side.team.push_back(club.members[i].owner);
    }
    return sides;
}

void pay(World& world, const Side& side, const Challenge& challenge, int stakes) {
    const Club* club = clubNumbered(world, side.club);
    if (!club) return;
    Affairs& affairs = club->kept<Affairs>();
    affairs.coins = std::max<std::int64_t>(affairs.coins + stakes * challenge.coins, 0);
    affairs.diamonds = std::max<std::int64_t>(affairs.diamonds + stakes * challenge.diamonds, 0);
}

void stake(World& world, const Side& side, const Challenge& challenge) {
    pay(world, side, challenge, -1);
    clubNumbered(world, side.club)->kept<Affairs>().challenge = challenge.meeting;
}

// The winner takes both stakes; a draw, or nobody's taking it up, gives them back.
void settle(World& world, Challenge& challenge) {
    const Ranking points = pointsIn(world, challenge.meeting);
    int lead = 0;
    for (const std::int64_t rider : challenge.host.team) lead += tallyOf(points, rider).points;
    for (const std::int64_t rider : challenge.guest.team) lead -= tallyOf(points, rider).points;
    const int hostsStakes = challenge.guest.club == 0 || lead == 0 ? 1 : lead > 0 ? 2 : 0;
    pay(world, challenge.host, challenge, hostsStakes);
    pay(world, challenge.guest, challenge, 2 - hostsStakes);
    challenge.settled = 1;
}

// Rivals take up what no player has when the time for it runs out.
std::vector<Challenge>& challenges(World& world) {
    std::vector<Challenge>& all = world.kept<Challenges>().all;
    const std::int64_t now = thisMeeting(world);
    for (Challenge& challenge : all) {
        if (challenge.settled || challenge.meeting > now + 1) continue;
        if (const auto idle = idleRivals(world); challenge.guest.club == 0 && !idle.empty())
            stake(world, challenge.guest = idle.back(), challenge);
        if (challenge.meeting < now) settle(world, challenge);
    }
    std::erase_if(all, [&](const Challenge& one) { return one.meeting < now - meetingsKept; });
    return all;
}

std::vector<Challenge> openChallenges(World& world) {
    std::vector<Challenge> open;
    for (const Challenge& challenge : challenges(world))
        if (challenge.guest.club == 0 && challenge.meeting > thisMeeting(world) + 1) open.push_back(challenge);
    for (const Side& side : idleRivals(world)) {
        Dice dice("challenge", side.club, thisMeeting(world));
        if (side.club % 2 == 0) continue;
        open.push_back({thisMeeting(world) + dice.between(2, meetingsAhead), leastStake * dice.between(1, 5),
                        5 * dice.below(4), side});
    }
    std::ranges::stable_sort(open, {}, &Challenge::meeting);
    return open;
}

std::string listChallenges(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    const std::vector<Challenge> open = openChallenges(request.world);
    std::string answer = success(open.size());
    for (const Challenge& one : open)
        answer += PubF::fieldList(one.meeting, one.coins, one.diamonds) + clubFields(request.world, one.host.club) +
                  clubFields(request.world, 0);
    return answer;
}

// The members of the own club among those named.
Side ownSide(Request& request) {
    Side side{ownClub(request).id, {}};
    for (const std::string& field : PubF::getData2(request.text("team") + ',', ",")) {
        const std::int64_t id = PubF::ValInt64(field);
        if (clubOf(request.world, id) == &ownClub(request) && !std::ranges::count(side.team, id))
            side.team.push_back(id);
    }
    return side;
}

std::string cannotStake(Request& request, const Challenge& challenge) {
    const Affairs& affairs = ownClub(request).kept<Affairs>();
    const std::int64_t now = thisMeeting(request.world);
    if (challenge.meeting <= now + 1 || challenge.meeting > now + meetingsAhead) return refusal(4);
    if (affairs.challenge >= now) return refusal(5, affairs.challenge);
    if (challenge.meeting == affairs.entry) return refusal(6);
    if (challenge.coins > affairs.coins) return refusal(7, affairs.coins);
    if (challenge.diamonds > affairs.diamonds) return refusal(8, affairs.diamonds);
    if (ownSide(request).team.size() != teamSize) return refusal(9);
    return challenge.coins < leastStake || challenge.diamonds < 0 ? refusal(10) : "";
}

std::string post(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    std::vector<Challenge>& all = challenges(request.world);
    const Challenge challenge{request.number("meeting"), request.number("coins"), request.number("diamonds"),
                              ownSide(request)};
    if (const std::string no = cannotStake(request, challenge); !no.empty()) return no;
    stake(request.world, challenge.host, challenge);
    all.push_back(challenge);
    return listChallenges(request);
}

std::string takeUp(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    World& world = request.world;
    const auto isMeant = [&](const Challenge& one) {
        return one.meeting == request.number("meeting") && one.host.club == request.number("host");
    };
    std::vector<Challenge> open = openChallenges(world);
    const auto challenge = std::ranges::find_if(open, isMeant);
    if (challenge == open.end()) return refusal(11);
    if (const std::string no = cannotStake(request, *challenge); !no.empty()) return no;
    std::vector<Challenge>& all = challenges(world);
    if (std::erase_if(all, isMeant) == 0) stake(world, challenge->host, *challenge);  // a rival's offer
    stake(world, challenge->guest = ownSide(request), *challenge);
    all.push_back(*challenge);
    return success();
}

std::string detail(Request& request) {
    if (!notInClub(request).empty()) return refusal(1);
    World& world = request.world;
    for (const Challenge& one : challenges(world)) {
        if (one.meeting != request.number("meeting") || !one.involves(request.number("club"))) continue;
        const Ranking points = pointsIn(world, one.meeting);
        std::string answer = success(one.meeting, one.coins, one.diamonds) + clubFields(world, one.host.club) +
                             clubFields(world, one.guest.club) +
                             PubF::fieldList(one.host.team.size() + one.guest.team.size());
        for (const Side& side : {one.host, one.guest})
            for (const std::int64_t rider : side.team)
                answer += PubF::fieldList(side.club) + scoreFields(world, points, rider);
        return answer;
    }
    return refusal(1);
}

void planning(Example& example) {
    asMember(example);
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
    const std::int64_t meeting = club.kept<Affairs>().entry = thisMeeting(example.world) - 1;
    challenges(example.world).push_back({meeting, leastStake, 5, {club.id, {example.player.id}}});
    example.set("meeting", meeting);
}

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
    .sumUp = [](World& world, Player&, Summary&) { challenges(world); },
});

}  // namespace
}  // namespace practice
