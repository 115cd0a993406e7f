// The friends of the Zuva mode: F07, F08, F09. A player can put anybody on this list, without asking.
#include "frame/utf8_hex.h"
#include "rivals.h"
#include "zuva.h"

namespace practice {
namespace {

// The player himself does not count towards this limit, so a list with his own ride in it can have
// 20 entries.
constexpr int mostFriends = 19;

struct ZuvaFriends {
    static constexpr const char* name = "zuva_friends";
    std::vector<std::int64_t> ids;

    template <class Notes>
    void keep(Notes& notes) {
        notes("friend", ids);
    }
};

// Entries that are 0 or not a number are dropped. The check before each push lets 20 ids through,
// one more than mostFriends, so a list that also names the player himself still fits. Further ids
// are ignored without a refusal.
std::vector<std::int64_t> idsIn(const std::string& list) {
    std::vector<std::int64_t> ids;
    for (const std::string& id : PubF::getData2(list + ",", ","))
        if (PubF::ValInt64(id) != 0 && std::ssize(ids) <= mostFriends) ids.push_back(PubF::ValInt64(id));
    return ids;
}

void addStanding(FieldList& fields, World& world, std::int64_t id) {
    const ZuvaStanding standing = zuvaStanding(world, id);
    const Owner* one = owner(world, id);
    fields.add(portraitIdOf(world, id), PubF::gStrToUTF8(one ? one->name : ""), standing.level, standing.allStars());
}

// The stars come from the owner's standing, not from ride.wonWith. An owner without a ride still
// gets these four fields, with 0 stars and time 0.
void addRide(FieldList& fields, World& world, std::int64_t id, const BestRide& ride) {
    fields.add(zuvaStanding(world, id).starsOn(ride.level), ride.time, ride.runner, ride.historicPlace);
}

// If the request names no friends, the game does not know the list yet, and gets it.
std::string listFriends(Request& request) {
    World& world = request.world;
    const Player* player = world.player(request.number("user"));
    if (!player) return refusal(1);
    std::vector<std::int64_t> ids = idsIn(request.text("friends"));
    FieldList fields;
    fields.add(ids.empty() ? "Y" : "N");
    if (ids.empty()) {
        ids = player->kept<ZuvaFriends>().ids;
        fields.add(ids.size());
        for (const std::int64_t id : ids) {
            fields.add(id);
            addStanding(fields, world, id);
        }
        // This changes only the local copy, not the kept list. The list of rides that follows
        // includes the player's own, so with 2 friends the two counts are 2 and 3.
        ids.push_back(player->id);
    }
    fields.add("Y", ids.size());
    for (const std::int64_t id : ids) {
        fields.add(id);
        addRide(fields, world, id, bestRide(world, id, levelAskedFor(request)));
    }
    return success() + fields.list;
}

// The refusals are checked in this order, so a full list answers 2 even if the friend is already
// on it. Nothing is stored until all five checks have passed.
std::string addFriend(Request& request) {
    std::vector<std::int64_t>& ids = request.player->kept<ZuvaFriends>().ids;
    const std::int64_t id = request.number("friend");
    if (id == 0) return refusal(1);
    // Sends the size that the list would have had, then the limit: 20 and 19.
    if (std::ssize(ids) >= mostFriends) return refusal(2, ids.size() + 1, mostFriends);
    if (std::ranges::count(ids, id) > 0) return refusal(3);
    if (id == request.player->id) return refusal(4);
    if (!owner(request.world, id)) return refusal(5);
    ids.push_back(id);
    const BestRide ride = bestRide(request.world, id, levelAskedFor(request));
    FieldList fields;
    addStanding(fields, request.world, id);
    fields.add("Y");
    addRide(fields, request.world, id, ride);
    fields.add(ride.replay);
    return success() + fields.list;
}

// Ids that are not on the player's list are skipped and still count as success. Only a request
// without one usable id is refused.
std::string removeFriends(Request& request) {
    const std::vector<std::int64_t> ids = idsIn(request.text("friends"));
    for (const std::int64_t id : ids) std::erase(request.player->kept<ZuvaFriends>().ids, id);
    return ids.empty() ? refusal(1) : success();
}

// The example for F08 adds the last rival, so that one must not be among those given here, or it
// would be refused as a duplicate.
void furnish(World&, Player& player, Standing standing) {
    for (int number = 0; number < (standing == Standing::veteran ? 7 : 2); ++number)
        player.kept<ZuvaFriends>().ids.push_back(rivals()[number].id);
}

const Enrolled family({
    .name = "zuva friends",
    .rows =
        {
            {"F07", Service::group, "version language device user friends level", listFriends,
             [](Example& example) { example.set("friends", ""); }},
            {"F08", Service::group, "noise version language device user password login friend level transaction",
             addFriend, [](Example& example) { example.set("friend", rivals().back().id); }},
            {"F09", Service::group, "noise version language device user password login friends transaction",
             removeFriends},
        },
    .furnish = furnish,
});

}  // namespace
}  // namespace practice
