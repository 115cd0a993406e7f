// Friends: F01, F03 to F06. A friendship has two sides. Rivals accept at once, and now and then ask for themselves.
#include "friends.h"

#include <algorithm>

#include "dice.h"
#include "family.h"
#include "post.h"
#include "rivals.h"
#include "standings.h"

namespace practice {
namespace {

// Keeps two lists for a player, his friends and those who ask for his friendship, and answers the
// requests that show or change them. The handlers get the player's own lists through circle(),
// which may first let a rival ask, at most once a day. Between two players, a request is written
// into the list of the one who is asked, and accepting or parting then changes both sides in one
// call. With a rival, only the player's own lists change. A bonus for ten friends is paid along
// the way, when the list is shown or a request accepted.
constexpr int mostFriends = 50;  // including open requests
constexpr int friendsForBonus = 10, bonusDiamonds = 10;

struct Circle {
    static constexpr const char* name = "friends";
    // asking holds incoming requests only. What the player himself has asked of another player
    // stands in that player's list and takes up none of his own fifty places.
    std::vector<std::int64_t> friends, asking;
    int bonus = 0;
    std::string lastDay;  // the last day on which a rival may have asked

    bool isFriend(std::int64_t id) const { return std::ranges::count(friends, id) > 0; }
    bool isAskedBy(std::int64_t id) const { return std::ranges::count(asking, id) > 0; }
    // Accepting moves an id from asking to friends, so the sum stays the same: with 45 friends and
    // 5 requests the circle is full for ask(), yet accept() still works.
    bool full() const { return friends.size() + asking.size() >= mostFriends; }

    template <class Notes>
    void keep(Notes& notes) {
        notes("friend", friends);
        notes("asking", asking);
        notes("bonus", bonus);
        notes("last_day", lastDay);
    }
};

Circle& circle(World& world, Player& player) {
    Circle& own = player.kept<Circle>();
    // Today is written down before the tests below, so a day counts as used even if nobody asks.
    // After five days away there is still one draw, not five. An empty day means the first call
    // for this player, which brings no request.
    const std::string before = std::exchange(own.lastDay, PubF::DateToStr(world.now()).substr(0, 10));
    if (before.empty() || before == own.lastDay || own.full() || own.asking.size() >= 3) return own;
    Dice dice("request of " + own.lastDay, player.id);
    const std::int64_t id = dice.one(rivals()).id;
    // If the drawn rival is a friend or asks already, nobody asks that day, as no second one is
    // drawn. This keeps an id from standing in a list twice.
    if (dice.chance(50) && !own.isFriend(id) && !own.isAskedBy(id)) own.asking.push_back(id);
    return own;
}

Ranking meetingUnderWay(World& world) {
    return ranking(world, competition::bestOwner, meetingsOf(world, competition::bestOwner));
}

void addWho(FieldList& fields, World& world, const Owner& one) {
    fields.add(one.id, portraitIdOf(world, one.id), PubF::gStrToUTF8(one.name));
}

void addWins(FieldList& fields, const Owner& one) {
    fields.add(one.winsInternational, one.winsG1, one.winsG2, one.winsG3);
}

void addFriend(FieldList& fields, World& world, const Owner& one, const Ranking& meeting) {
    // Ranks count from 1, and 0 means that the owner is not in this ranking. Without the test
    // below, rank 0 would read in front of the first entry.
    const int rank = rankOf(meeting, one.id);
    const Tally form = rank ? meeting[std::size_t(rank - 1)].tally : Tally{};
    addWho(fields, world, one);
    fields.addAll(one.silks());
    fields.add(form.points, form.g1, form.g2, form.g3);
    addWins(fields, one);
    fields.add(one.firsts, one.seconds, one.thirds, one.fourths, one.unplaced);
    fields.add(one.cupsInternational, one.cupsG1, one.cupsG2, one.cupsG3);
    fields.add(one.fullWins[0], one.topTrainer, one.topHorse);
}

// Every answer tells of the bonus, and a mail does, too: the first answer may have got lost. The game announces it only
// once.
void addBonus(FieldList& fields, World& world, Player& player, Circle& own) {
    // The order of the two tests matters: the exchange sets the flag, so it must not run before
    // there are ten friends. Once set, it stays, and a player who drops to nine and returns to ten
    // is not paid again. Open requests do not count.
    if (std::ssize(own.friends) >= friendsForBonus && !std::exchange(own.bonus, 1)) {
        player.diamonds += bonusDiamonds;
        sendMail(world, player, notice("Friend_FriendBonusSuccess", bonusDiamonds));
    }
    fields.add(own.bonus, player.diamonds);
}

std::string listFriends(Request& request) {
    World& world = request.world;
    Circle& own = circle(world, *request.player);
    const Ranking meeting = meetingUnderWay(world);
    FieldList fields;
    // The leading 1 or 2 tells the two kinds of record apart; those of friends are longer. The ids
    // are looked up without a test for null, so the lists may hold only ids that owner() finds.
    for (const std::int64_t id : own.friends) {
        fields.add(1);
        addFriend(fields, world, *owner(world, id), meeting);
    }
    for (const std::int64_t id : own.asking) {
        fields.add(2);
        addWho(fields, world, *owner(world, id));
        addWins(fields, *owner(world, id));
    }
    addBonus(fields, world, *request.player, own);
    return success(own.friends.size() + own.asking.size()) + fields.list;
}

std::string ask(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    Circle& own = circle(world, player);
    const Owner* asked = owner(world, request.number("friend"));
    if (!asked) return refusal(1);
    if (asked == &player) return refusal(6);
    const std::string name = PubF::gStrToUTF8(asked->name);
    if (own.isFriend(asked->id)) return refusal(4, name);
    if (own.full()) return refusal(2, mostFriends);
    // A player gets a request and must accept it himself, while a rival becomes a friend at once.
    // The tenth friend won here brings no bonus yet; the next list or acceptance pays it.
    if (Player* other = world.player(asked->id)) {
        Circle& theirs = circle(world, *other);
        if (theirs.isAskedBy(player.id)) return refusal(5, name);
        if (theirs.full()) return refusal(3);
        theirs.asking.push_back(player.id);
    } else {
        // The rival may have been asking at the same time. Without this he would stand in both
        // lists and take two places.
        std::erase(own.asking, asked->id);
        own.friends.push_back(asked->id);
        sendFriendsLetter(world, player, *asked);
    }
    return success(name);
}

std::string accept(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    Circle& own = circle(world, player);
    const std::int64_t id = request.number("friend");
    if (!owner(world, id)) return refusal(1);
    // Someone who is a friend already is answered with success, so accepting twice adds nothing
    // and does no harm to the lists.
    if (!own.isFriend(id)) {  // they are friends if both had asked, and the other one accepted first
        if (!own.isAskedBy(id)) return refusal(2);
        if (Player* other = world.player(id)) {
            Circle& theirs = circle(world, *other);
            // If the other one had asked this player's friendship in return, that request gives up
            // its place to the friendship: 50 entries become 49 and then 50 again. Only without
            // such a request must there be a free place, and then a refusal leaves both sides
            // unchanged.
            if (std::erase(theirs.asking, player.id) == 0 && theirs.full()) return refusal(3);
            theirs.friends.push_back(player.id);
        }
        own.friends.push_back(id);
    }
    std::erase(own.asking, id);
    FieldList fields;
    addFriend(fields, world, *owner(world, id), meetingUnderWay(world));
    addBonus(fields, world, player, own);
    return success() + fields.list;
}

std::string part(Request& request) {
    Circle& own = circle(request.world, *request.player);
    const std::int64_t id = request.number("friend");
    // Both players may have asked each other. If the other one has already accepted, declining ends that friendship.
    std::erase(own.asking, id);
    std::erase(own.friends, id);
    // The other side is reached without circle(), so his daily draw is not touched. Only his
    // friends are searched: a request this player has sent him stays open.
    if (Player* other = request.world.player(id)) std::erase(other->kept<Circle>().friends, request.player->id);
    return success(own.friends.size(), own.asking.size());
}

void sumUp(World& world, Player& player, Summary& sum) {
    const Circle& own = circle(world, player);
    sum.friends = int(own.friends.size());
    sum.friendRequests = int(own.asking.size());
}

void atLogin(World& world, Player& player, Session& session) {
    // The first call may add today's request, so the number includes it. The second finds the day
    // already noted and adds no more.
    session.set(54, circle(world, player).asking.size());
    session.set(127, circle(world, player).bonus);
}

void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    Circle& own = circle(world, player);
    // Takes the rivals 0, 2, 4 and so on up to 26. The three who ask lie beyond that, so nobody is
    // in both lists. Three requests are also the limit at which circle() lets no further rival
    // ask.
    for (std::size_t number = 0; number < 14; ++number) own.friends.push_back(rivals()[number * 2].id);
    for (const std::size_t number : {31, 44, 57}) own.asking.push_back(rivals()[number].id);
    // Fourteen friends would otherwise earn the bonus and its mail with the first answer.
    own.bonus = 1;
}

template <std::size_t number>
void withRival(Example& example) {
    example.set("friend", rivals()[number].id);
}

// The example ids fit the furnished veteran: rival 1 is neither friend nor asking, so F03 can add
// him, while 31 and 44 are asking and can be accepted or declined.
const Enrolled family({
    .name = "friends",
    .rows =
        {
            {"F01", Service::group, "noise noise version language device user password login", listFriends},
            {"F03", Service::group, "noise version language device noise user password login friend transaction", ask,
             withRival<1>},
            {"F04", Service::group, "noise version noise language device user password login noise",
             [](Request&) { return success(); }},
            {"F05", Service::group, "version noise language device user password login friend transaction", accept,
             withRival<31>},
            {"F06", Service::group,
             "noise version language device user password login friend is_request transaction noise", part,
             withRival<44>},
        },
    .furnish = furnish,
    .sumUp = sumUp,
    .atLogin = atLogin,
});

}  // namespace

// Reads the list as it stands, without a daily draw. The reference is to the live list, so do not
// hold iterators into it while friends are added or removed.
const std::vector<std::int64_t>& friendsOf(const Player& player) {
    return player.kept<Circle>().friends;
}

}  // namespace practice
