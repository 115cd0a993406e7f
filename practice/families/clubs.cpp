// Finding, founding and running a club: N01 to N14.
#include <algorithm>
#include <numeric>

#include "club_affairs.h"
#include "frame/constants.h"
#include "frame/name_rules.h"
#include "post.h"
#include "rivals.h"
#include "vip.h"

namespace practice {
namespace {

using namespace std::chrono_literals;
using PubF::DateToStr, PubF::gStrToUTF8;

// Rivals stop asking once three requests of any kind are waiting, while players may ask until
// there are twenty, so rivals never fill the list by themselves.
constexpr std::size_t mostApplicants = 20, mostRivalsWaiting = 3;
// winsToLead counts wins in grade one and is checked in handOver. foundersCoins go into the funds
// of a club whose founder has not yet left one that he founded.
constexpr int winsToLead = 3, foundersCoins = 1000;

// Kept with the player and not with the club, so both values outlast the membership: a player who
// was retired still finds the news, and one who founds again is still known as an earlier founder.
struct ClubNews {
    static constexpr const char* name = "club_news";
    int count = 0;       // what has happened to the player's club since the player last looked at it
    int hasFounded = 0;  // 1: the player has founded a club and left it

    template <class Notes>
    void keep(Notes& notes) {
        notes("count", count);
        notes("has_founded", hasFounded);
    }
};

// Only players have news. For a rival, world.player() gives null and nothing happens, so callers
// need not check whom they alert.
void alert(World& world, std::int64_t ownerId) {
    if (Player* player = world.player(ownerId)) ++player->kept<ClubNews>().count;
}

bool isFull(const Club& club) {
    return std::ssize(club.members) >= PubF::gMaxMember;
}

bool hasAsked(const Club& club, std::int64_t ownerId) {
    return std::ranges::count(club.kept<Affairs>().applicants, ownerId, &Applicant::owner) > 0;
}

// Works on a const Club because kept() hands out notes that can be changed even then. It does
// nothing if the owner has not asked.
void dropRequest(const Club& club, std::int64_t ownerId) {
    std::erase_if(club.kept<Affairs>().applicants, [&](const Applicant& one) { return one.owner == ownerId; });
}

void dropRequests(World& world, std::int64_t ownerId) {
    for (const Club& club : clubs(world)) dropRequest(club, ownerId);
}

// Callers must have checked that the club has room and that the owner has no club. Requests are
// dropped at all clubs, not only this one, because otherwise another leader could accept somebody
// who is already a member here.
void takeIn(World& world, Club& club, std::int64_t ownerId) {
    dropRequests(world, ownerId);
    club.members.push_back({ownerId, Member::member, currentRace(world).meeting});
    alert(world, ownerId);
}

// The owner must be a member, since the result of find() is used unchecked. The order matters: the
// share tells whether he is a founder, and the member entry is copied to the former members, so
// both are read before they are erased. Leadership is not passed on here; the callers see to that.
void letGo(World& world, Club& club, std::int64_t ownerId) {
    const bool founder = club.kept<Affairs>().shareOf(ownerId).diamondsIn > 0;  // only founders bring diamonds
    if (Player* player = world.player(ownerId); player && founder) player->kept<ClubNews>().hasFounded = 1;
    club.former.push_back(*club.find(ownerId));
    club.former.back().until = currentRace(world).meeting;
    std::erase_if(club.members, [&](const Member& one) { return one.owner == ownerId; });
    std::erase_if(club.kept<Affairs>().shares, [&](const Share& one) { return one.owner == ownerId; });
}

void letRivalAsk(World& world, Club& club) {
    Affairs& affairs = club.kept<Affairs>();
    // The next date is set before anything can return, so a club that is full or has enough
    // requests also waits another 15 minutes. This also limits letRivalsAct to one new rival for a
    // club at a time.
    affairs.nextApplicant = DateToStr(world.now() + 15min);
    if (isFull(club) || affairs.applicants.size() >= mostRivalsWaiting) return;
    std::vector<std::int64_t> free;
    // Only rivals who have no club and are not already waiting here can be drawn, so the same
    // rival is never listed twice.
    for (const Owner& rival : rivals())
        if (!clubOf(world, rival.id) && !hasAsked(club, rival.id)) free.push_back(rival.id);
    if (free.empty()) return;
    affairs.applicants.push_back(
        {Dice("applicant", club.id, currentRace(world).serial()).one(free), DateToStr(world.now())});
}

// Rivals who lead a club accept every applicant after a short wait. Rivals without a club ask to join the clubs that
// players lead.
void letRivalsAct(World& world) {
    // Nothing here runs by itself. The rivals catch up whenever a player opens the clubs, asks to
    // join, lists the applicants or gets a summary, so those handlers call this before they read
    // any club.
    for (Club& club : clubs(world)) {
        const Affairs& affairs = club.kept<Affairs>();
        // A leader who is a player decides on the requests himself, through accept and decline, so
        // the loop goes on before the automatic acceptance.
        if (world.player(club.leader())) {
            // Dates are kept as text and compared as text, which relies on DateToStr giving
            // strings that sort in order of time.
            if (affairs.nextApplicant <= DateToStr(world.now())) letRivalAsk(world, club);
            continue;
        }
        // The loop runs over a copy because takeIn erases the applicant from the very list that is
        // being read. Room is checked again for each one, since every acceptance makes the club
        // larger: with one place left, the first who has waited 20 seconds gets it and the others
        // keep waiting.
        for (const Applicant& applicant : std::vector(affairs.applicants))
            if (!isFull(club) && applicant.since <= DateToStr(world.now() - 20s)) takeIn(world, club, applicant.owner);
    }
}

// What the game calls "this season" is the meeting under way, also in the profile and in the list of friends.
Ranking thisSeason(World& world, int best) {
    return ranking(world, best, meetingsOf(world, best));
}

// 47 fields.
std::string clubRecord(World& world, const Club& club, const Player& player) {
    const Affairs& affairs = club.kept<Affairs>();
    const std::int64_t leader = club.leader();
    // In the career ranking a club is looked up by its leader's id, but in the season's ranking by
    // the club itself.
    const Ranking careers = clubCareerRanking(world);
    const Tally season = tallyOf(thisSeason(world, competition::bestClub), &club);
    // Competitions are numbered from 1 and topCups from 0.
    const auto cupsOf = [&](int number) { return club.topCups[std::size_t(number - 1)]; };
    // The game reads the fields by position, so their number must stay the same: 5 + 3 + 9 + 1 + 9
    // + 4 + 4 + 10 + 2 = 47. Each countsOf gives nine of them.
    FieldList fields;
    fields.add(club.id, club.position(player.id), leader, gStrToUTF8(owner(world, leader)->name),
               gStrToUTF8(club.name));
    fields.add(club.members.size(), affairs.applicants.size(), rankOf(careers, leader));
    fields.addAll(countsOf(tallyOf(careers, leader)));
    fields.add(season.points);
    fields.addAll(countsOf(season));
    fields.add(cupsOf(competition::bestClub), cupsOf(competition::clubG1), cupsOf(competition::clubSeason),
               cupsOf(competition::bestClub));
    fields.add(1, gStrToUTF8(affairs.notice), affairs.coins, affairs.diamonds);
    fields.zeros(10);  // food, items and coupons
    fields.add(affairs.entry(), affairs.challenge);
    return fields.list;
}

// ---- Without a club

std::string clubOrList(Request& request) {
    World& world = request.world;
    // The rivals act before the news is cleared, so if one of them accepts the player just now,
    // that counts as seen too: the answer already shows the new club.
    letRivalsAct(world);
    request.player->kept<ClubNews>().count = 0;
    if (const Club* club = clubOf(world, request.player->id))
        return success(club->id) + clubRecord(world, *club, *request.player);
    const Ranking careers = clubCareerRanking(world);
    FieldList fields;
    int count = 0;
    for (const Club& club : clubs(world)) {
        // Clubs that the player could not ask anyway are left out, and count leaves them out too,
        // so it matches the ten fields that follow for each club.
        if (isFull(club) || hasAsked(club, request.player->id)) continue;
        const std::int64_t leader = club.leader();
        const Tally wins = tallyOf(careers, leader);
        fields.add(club.id, leader, portraitIdOf(world, leader), gStrToUTF8(club.name),
                   gStrToUTF8(owner(world, leader)->name));
        fields.add(club.members.size(), wins.international, wins.g1, wins.g2, wins.g3);
        ++count;
    }
    // The 0 stands where the answer for a member has the id of his club.
    return success(0, count) + fields.list;
}

// All refusals come before the first change, so a refused request costs nothing. A player who
// already has a club gets its record with the refusal.
std::string found(Request& request) {
    constexpr int english = 2;
    World& world = request.world;
    Player& player = *request.player;
    const std::string name = request.text("name");
    const bool latin = PubF::CheckisEnglish(name);
    // Names in English letters need at least 4 characters and others 2, and both may have 20. So
    // "Oak" is refused, but a name of two Chinese characters is long enough.
    if (PubF::Len(name) < (latin ? 4 : 2) || PubF::Len(name) > 20) return refusal(1);
    if (!latin && request.number("language") == english && gStrToUTF8(name) != name) return refusal(20);
    if (const Club* club = clubOf(world, player.id)) return refusal(3) + clubRecord(world, *club, player);
    if (player.winsG1 < vipTerm(Vip::winsForClub, player.vip)) return refusal(4);
    if (std::ranges::count(clubs(world), name, &Club::name) > 0) return refusal(5);
    if (player.diamonds < PubF::gCreateGroupCoin) return refusal(7, player.diamonds);

    player.diamonds -= PubF::gCreateGroupCoin;
    // The founder now has a club, so his requests elsewhere must go, as in takeIn.
    dropRequests(world, player.id);
    const Club& club = foundClub(world, name, player.id);
    Affairs& affairs = club.kept<Affairs>();
    affairs.notice.clear();
    // The starting coins are not given again to a founder who has left an earlier club, see letGo.
    affairs.coins = player.kept<ClubNews>().hasFounded ? 0 : foundersCoins;
    // The price of founding becomes the club's first diamonds and is entered as brought in by the
    // founder. letGo later recognises him by this entry.
    affairs.diamonds = affairs.shareOf(player.id).diamondsIn = PubF::gCreateGroupCoin;
    // The first rival can ask after one minute, later ones at intervals of 15 minutes or more.
    affairs.nextApplicant = DateToStr(world.now() + 1min);
    return success(club.id, player.diamonds);
}

std::string askToJoin(Request& request) {
    World& world = request.world;
    const Player& player = *request.player;
    // This must come before the check for an own club, because a rival may accept an earlier
    // request of this player at this moment.
    letRivalsAct(world);
    if (const Club* own = clubOf(world, player.id)) return refusal(3) + clubRecord(world, *own, player);
    const Club* club = clubNumbered(world, request.number("club"));
    if (!club) return refusal(1);
    if (isFull(*club)) return refusal(2);
    if (hasAsked(*club, player.id)) return refusal(4);
    if (club->kept<Affairs>().applicants.size() >= mostApplicants) return refusal(5);
    club->kept<Affairs>().applicants.push_back({player.id, DateToStr(world.now())});
    return success();
}

// ---- Requests to join

bool leads(Request& request) {
    return ownClub(request).leader() == request.player->id;
}

int ownRank(Request& request) {
    return ownClub(request).position(request.player->id);
}

std::string listApplicants(Request& request) {
    letRivalsAct(request.world);
    if (const std::string no = notLeader(request); !no.empty()) return no;
    const std::vector<Applicant>& applicants = ownClub(request).kept<Affairs>().applicants;
    std::string answer = success(applicants.size());
    for (const Applicant& applicant : applicants) {
        // Used unchecked: every applicant must be a known owner.
        const Owner& one = *owner(request.world, applicant.owner);
        answer += nameFields(request.world, one.id) + PubF::fieldList(one.winsInternational, one.winsG1, one.winsG2);
    }
    return answer;
}

// Takes in an applicant, or with "invited" somebody who never asked, which costs the leader
// diamonds. The reason 4 passed to notInClub makes it use 4 and 5, because 1 to 3 have other
// meanings here.
std::string accept(Request& request) {
    if (const std::string no = notInClub(request, 4); !no.empty()) return no;
    if (!leads(request)) return refusal(1, ownRank(request));
    Club& club = ownClub(request);
    const Owner* newcomer = owner(request.world, request.number("member"));
    const bool invited = request.number("invited") == 1;
    if (!newcomer) return refusal(7);
    // Somebody who already has a club is refused with 6 if it is this one, and with 2 if it is
    // another.
    if (const Club* his = clubOf(request.world, newcomer->id))
        return his == &club ? refusal(6, gStrToUTF8(newcomer->name)) : refusal(2);
    if (!invited && !hasAsked(club, newcomer->id)) return refusal(7);
    if (isFull(club)) return refusal(3);
    // The invitation is paid only after every other check, so a full club or an unknown owner
    // costs the leader nothing.
    if (invited) {
        if (request.player->diamonds < PubF::gGroupLeaderInviteCoin) return refusal(8, request.player->diamonds);
        request.player->diamonds -= PubF::gGroupLeaderInviteCoin;
    }
    takeIn(request.world, club, newcomer->id);
    return success(gStrToUTF8(newcomer->name));
}

// Succeeds even if the request is no longer there, so declining twice does no harm.
std::string decline(Request& request) {
    if (const std::string no = notInClub(request, 2); !no.empty()) return no;
    if (!leads(request)) return refusal(1, ownRank(request));
    dropRequest(ownClub(request), request.number("member"));
    return success();
}

// ---- Members

std::string changeNotice(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    // Positions are compared as numbers, a higher one meaning a higher rank.
    if (ownRank(request) < Member::officer) return refusal(3, ownRank(request));
    ownClub(request).kept<Affairs>().notice = PubF::Left(request.text("notice"), 102);
    return success();
}

// Erased records are not deleted. Their counts at that time are remembered and subtracted here,
// one by one: 12 wins now and 10 when erased show as 2. No count goes below 0.
Counts since(Counts counts, const Counts& erased) {
    std::ranges::transform(counts, erased, counts.begin(), [](int all, int gone) { return std::max(all - gone, 0); });
    return counts;
}

std::string listMembers(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    World& world = request.world;
    const Club& club = ownClub(request);
    const Meetings week = meetingsOf(world, competition::clubG1);
    const Ranking championship = ranking(world, competition::g1, week);
    const Ranking season = thisSeason(world, competition::bestOwner);
    FieldList fields;
    for (const Member& member : club.members) {
        const Owner& one = *owner(world, member.owner);
        const Share& share = club.kept<Affairs>().shareOf(one.id);
        fields.list += nameFields(world, one.id);
        fields.add(member.position);
        fields.addAll(one.silks());
        fields.addAll(since(countsOf(careerOf(one)), share.careerErased));
        fields.add(one.cupsInternational, one.cupsG1, one.cupsG2, one.cupsG3);
        fields.add(std::accumulate(one.fullWins.begin(), one.fullWins.end(), 0), one.topTrainer, one.topHorse);
        fields.add(tallyOf(season, one.id).points);
        fields.addAll(countsOf(tallyOf(season, one.id)));
        // What was erased in the championship counts only for the week in which it was erased. In
        // a later week the ranking starts afresh, so nothing is subtracted. The week is found in
        // the same way as in eraseRecords, or the two would not match.
        fields.addAll(since(countsOf(tallyOf(championship, one.id)),
                            share.championshipErasedIn == week.first ? share.championshipErased : Counts{}));
        fields.add(share.coinsIn, share.coinsOut, share.diamondsIn, share.diamondsOut);
    }
    return success(club.members.size()) + fields.list;
}

// The refusal for requests with which only a leader may do something to a member of his club.
std::string notOverMember(Request& request) {
    // An empty string means that the request may go on. After that, the member is known to belong
    // to the leader's club, so the callers can use his owner record and his membership unchecked.
    // The leader himself also passes.
    if (const std::string no = notLeader(request); !no.empty()) return no;
    return clubOf(request.world, request.number("member")) == &ownClub(request) ? "" : refusal(4);
}

std::string retire(Request& request) {
    if (const std::string no = notOverMember(request); !no.empty()) return no;
    // The leader cannot retire himself, which would leave the others without a leader. He has to
    // hand over first and then leave.
    if (request.number("member") == request.player->id) return refusal(3);
    letGo(request.world, ownClub(request), request.number("member"));
    alert(request.world, request.number("member"));
    return success();
}

std::string leave(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    Club& club = ownClub(request);
    // A leader can leave only as the last member, and the club is then closed. If anyone remains,
    // it was therefore not the leader who left, and club.leader() below is still valid.
    if (leads(request) && club.members.size() > 1) return refusal(3);
    letGo(request.world, club, request.player->id);
    if (club.members.empty()) {
        closeClub(request.world, club);
    } else {
        alert(request.world, club.leader());
    }
    return success();
}

std::string payOut(Request& request) {
    if (const std::string no = notOverMember(request); !no.empty()) return no;
    Affairs& affairs = ownClub(request).kept<Affairs>();
    const std::int64_t coins = request.number("coins"), diamonds = request.number("diamonds");
    // Either amount may be 0, but not both. Both are checked against the funds before either is
    // taken, so a payment is never made by half.
    if (coins < 0 || diamonds < 0 || (coins == 0 && diamonds == 0)) return refusal(5);
    if (coins > affairs.coins) return refusal(6, affairs.coins);
    if (diamonds > affairs.diamonds) return refusal(7, affairs.diamonds);
    affairs.coins -= coins;
    affairs.diamonds -= diamonds;
    Share& share = affairs.shareOf(request.number("member"));
    share.coinsOut += coins;
    share.diamondsOut += diamonds;
    // A payment to a rival only changes the funds and his share. A player also gets a gift and a
    // mail for each amount that is not 0.
    if (Player* paid = request.world.player(share.owner)) {
        for (const auto& [kind, amount, title] : {std::tuple(Gift::coins, coins, "GroupPaidCredits"),
                                                  std::tuple(Gift::diamonds, diamonds, "GroupPaidCoin")}) {
            if (amount == 0) continue;
            sendGift(request.world, *paid, {kind, int(amount)});
            sendMail(request.world, *paid, notice(title, amount));
        }
    }
    return success();
}

std::string handOver(Request& request) {
    if (const std::string no = notOverMember(request); !no.empty()) return no;
    const std::int64_t heir = request.number("member");
    if (owner(request.world, heir)->winsG1 < winsToLead) return refusal(5);
    for (Member& member : ownClub(request).members) {
        // Two separate tests in this order, so that a leader who names himself is first made a
        // member and then leader again, and the club keeps its leader.
        if (member.owner == request.player->id) member.position = Member::member;
        if (member.owner == heir) member.position = Member::leader;
    }
    alert(request.world, heir);
    return success();
}

std::string eraseRecords(Request& request) {
    if (const std::string no = notLeader(request); !no.empty()) return no;
    World& world = request.world;
    const Meetings week = meetingsOf(world, competition::clubG1);
    const Ranking championship = ranking(world, competition::g1, week);
    // Stores the present counts of every member, which listMembers subtracts from then on. Table 1
    // is the championship of the week and table 2 the career; any other number changes nothing and
    // still succeeds.
    for (const Member& member : ownClub(request).members) {
        Share& share = ownClub(request).kept<Affairs>().shareOf(member.owner);
        if (request.number("table") == 2) share.careerErased = countsOf(careerOf(*owner(world, member.owner)));
        if (request.number("table") != 1) continue;
        share.championshipErased = countsOf(tallyOf(championship, member.owner));
        share.championshipErasedIn = week.first;
    }
    return success();
}

// The veteran leads a club of rivals who had none. Some rivals are left without a club, so that they can ask to join.
void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    Club& club = foundClub(world, "Kestrel Yard", player.id);
    // The player is the first member, so the first rival added finds a size of 1 and becomes the
    // officer. Rivals join until the club has nine members, the player included.
    for (const Owner& rival : rivals())
        if (club.members.size() < 9 && !clubOf(world, rival.id))
            club.members.push_back({rival.id, club.members.size() == 1 ? Member::officer : Member::member, 0});
    club.topCups = player.topCups;
    Affairs& affairs = club.kept<Affairs>();
    affairs.coins = affairs.diamonds = 0;
    Dice dice("club funds");
    for (const Member& member : club.members) {
        Share& share = affairs.shareOf(member.owner);
        // The funds are the sum of what each member brought in less what was paid out to him. At
        // most 1500 coins and 10 diamonds go out and at least 2000 and 10 come in, so no member
        // makes the funds negative.
        affairs.coins += (share.coinsIn = dice.between(2000, 9000)) - (share.coinsOut = 500 * dice.below(4));
        affairs.diamonds += (share.diamondsIn = dice.between(10, 40)) - (share.diamondsOut = 5 * dice.below(3));
    }
    // Called directly, without waiting for the date. The second call cannot draw the first rival
    // again, because he is now among the applicants.
    for (int i = 0; i < 2; ++i) letRivalAsk(world, club);
    player.kept<ClubNews>().count = 0;
}

void sumUp(World& world, Player& player, Summary& summary) {
    letRivalsAct(world);
    summary.clubActions = player.kept<ClubNews>().count;
    if (const Club* club = clubOf(world, player.id)) {
        // Only the leader can answer requests, so only his number includes those that are waiting.
        if (club->leader() == player.id) summary.clubActions += int(club->kept<Affairs>().applicants.size());
        summary.championshipEntry = club->kept<Affairs>().entry();
        summary.championshipChallenge = club->kept<Affairs>().challenge;
    }
}

void withoutClub(Example& example) {
    Club& club = *clubOf(example.world, example.player.id);
    letGo(example.world, club, example.player.id);
    // The player led this club, so another member must take over; a club without a leader could
    // not be listed or joined.
    club.members.front().position = Member::leader;
    example.set("name", "Paddock Pals");
    example.set("club", club.id);
}

// Relies on the requests that furnish has made for the veteran's club.
void withApplicant(Example& example) {
    asMember(example);
    example.set("member", clubOf(example.world, example.player.id)->kept<Affairs>().applicants.front().owner);
}

// The player is the first member, so he alone remains. That lets the leader's request to leave
// succeed, which leave refuses while there are others.
void alone(Example& example) {
    asMember(example);
    clubOf(example.world, example.player.id)->members.resize(1);
}

// Each row joins a request's number, the names of its fields in order, its handler and, where the
// request needs one, the function that prepares an example. The handlers fetch fields by these
// names, so a name must be changed in both places.
const Enrolled family({
    .name = "clubs",
    .rows =
        {
            {"N01", Service::group, "noise version language device user password login", clubOrList},
            {"N02A", Service::group, "noise noise version language device user password login name transaction", found,
             withoutClub},
            {"N03", Service::group, "noise noise version language device user password login club transaction",
             askToJoin, withoutClub},
            {"N04", Service::group, "noise version language device user password club login", listApplicants, asMember},
            {"N05", Service::group,
             "noise noise version language device user password login club member invited transaction", accept,
             withApplicant},
            {"N06", Service::group,
             "noise version language device user password login club type notice open transaction", changeNotice,
             asMember},
            {"N07", Service::group, "noise noise version language device user password login club member transaction",
             decline, withApplicant},
            {"N08", Service::group, "noise version language device user password club login", listMembers, asMember},
            {"N10", Service::group, "noise noise version language device user password login club member transaction",
             retire, asMember},
            {"N11", Service::group, "noise noise version language device user password login club transaction", leave,
             alone},
            {"N12", Service::group,
             "noise version language device user password login club member coins diamonds transaction", payOut,
             asMember},
            {"N13", Service::group, "noise version noise language device user password login club member transaction",
             handOver, asMember},
            {"N14", Service::group, "noise noise version language device user password login club table", eraseRecords,
             asMember},
        },
    .furnish = furnish,
    .sumUp = sumUp,
});

}  // namespace

// The order is part of the answers to the game, and since() subtracts two such lists place by
// place, so it must be the same everywhere.
Counts countsOf(const Tally& tally) {
    const auto& [first, second, third, fourth, unplaced] = tally.places;
    return {tally.international, tally.g1, tally.g2, tally.g3, first, second, third, fourth, unplaced};
}

// Adds an empty share for an owner who has none, so reading can also make the list longer. That
// may move the other shares, so a reference should not be held while another owner's share is
// fetched.
Share& Affairs::shareOf(std::int64_t owner) {
    const auto found = std::ranges::find(shares, owner, &Share::owner);
    return found != shares.end() ? *found : shares.emplace_back(Share{owner});
}

Club* clubNumbered(World& world, std::int64_t id) {
    const auto found = std::ranges::find(clubs(world), id, &Club::id);
    return found == clubs(world).end() ? nullptr : &*found;
}

std::string nameFields(World& world, std::int64_t ownerId) {
    return PubF::fieldList(ownerId, portraitIdOf(world, ownerId), gStrToUTF8(owner(world, ownerId)->name));
}

// Also catches a game whose idea of the player's club is out of date: if he is now in another
// club, the refusal is one higher and carries that club's record. With the default left aside, 2
// gives 2 without a club and 3 with another one.
std::string notInClub(Request& request, int leftReason) {
    const Club* club = clubOf(request.world, request.player->id);
    if (!club) return refusal(leftReason);
    if (club->id == request.number("club")) return {};
    return refusal(leftReason + 1) + clubRecord(request.world, *club, *request.player);
}

std::string notLeader(Request& request) {
    if (const std::string no = notInClub(request); !no.empty()) return no;
    return leads(request) ? "" : refusal(3, ownRank(request));
}

// The last member is a rival and not the leader, so the example also suits requests that the
// leader may not make about himself.
void asMember(Example& example) {
    const Club& club = *clubOf(example.world, example.player.id);
    example.set("club", club.id);
    example.set("member", club.members.back().owner);
}

ClubPrize shareWithClub(World& world, const Player& player, int prize) {
    const Club* club = clubOf(world, player.id);
    if (!club) return {};
    // One percent of the prize for each other member, and a tenth of the prize. With 1000 coins
    // and nine members these are 80 and 100; somebody alone in his club gets 0 for the first.
    // Fractions are dropped.
    const ClubPrize share{prize * int(club->members.size() - 1) / 100, prize / 10};
    // What is deducted from the prize goes to the club's funds and is entered in the player's
    // share, so that both grow by the same amount.
    club->kept<Affairs>().coins += share.deducted;
    club->kept<Affairs>().shareOf(player.id).coinsIn += share.deducted;
    return share;
}

}  // namespace practice
