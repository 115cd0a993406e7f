// The gifts: G01, G02.
#include <algorithm>

#include "calendar.h"
#include "competitions.h"
#include "family.h"
#include "post.h"
#include "vip.h"

namespace practice {
namespace {

// Holds the gifts that wait for a player until he takes them or they expire. Other code puts them
// in through sendGift() and sendPrize(); the player lists them and takes them one by one. Both
// ways lead through parcels(), which adds the welcome gift and renews the time of parcels that his
// purse has no room for. Expired parcels stay in the list until the next listing removes them, so
// the other methods test the time themselves.
constexpr std::chrono::days giftsKeep{30};

// add() fills this by position: the gift, then id, then sent. New fields belong behind these and
// need a default.
struct Parcel : Gift {
    std::int64_t id = 0;
    std::string sent;
    std::string noRoom{};  // the latest day on which the player's purse was too full for it
    int prize = 0;

    // The later of the two texts counts, which needs a date format whose text order is the order
    // of time. An empty noRoom sorts first. Sent on 1 March and last without room on 20 March, a
    // parcel expires on 19 April.
    PubF::DateTime expires() const { return PubF::StrToDate(std::max(sent, noRoom)) + giftsKeep; }

    template <class Notes>
    void keep(Notes& notes) {
        notes("id", id);
        notes("sent", sent);
        notes("no_room", noRoom);
        notes("kind", kind);
        notes("quantity", quantity);
        notes("item", item);
        notes("prize", prize);
    }
};

struct Parcels {
    static constexpr const char* name = "gifts";
    std::vector<Parcel> waiting;
    // Ids only grow and are not used again. lastListed is the highest id given out when the player
    // last looked at his list.
    std::int64_t lastId = 0, lastListed = 0;

    void add(const World& world, Gift gift) { waiting.push_back({gift, ++lastId, PubF::DateToStr(world.now())}); }

    // Prizes of one kind come in one parcel, as long as the player has not seen what is in it.
    void addPrize(const World& world, Gift gift) {
        if (gift.quantity < 1) return;
        // Only an unexpired prize that was not yet listed is topped up. Plain gifts have prize 0
        // and stay apart.
        const auto open = std::ranges::find_if(waiting, [&](const Parcel& one) {
            return one.prize && one.id > lastListed && one.kind == gift.kind && one.item == gift.item &&
                   one.expires() >= world.now();
        });
        if (open != waiting.end()) {
            // The sum must be taken before erase() makes the iterator invalid. The old parcel is
            // replaced, not changed: 3 waiting under id 8 and 2 new ones become 5 under id 9, with
            // a fresh date.
            gift.quantity += open->quantity;
            waiting.erase(open);
        }
        add(world, gift);
        waiting.back().prize = 1;
    }

    template <class Notes>
    void keep(Notes& notes) {
        notes("gift", waiting);
        notes("last_id", lastId);
        notes("last_listed", lastListed);
    }
};

// The reason to refuse a gift: a player's VIP level limits how many coins and diamonds he can have. 0: there is room.
int whyNoRoom(const Player& player, const Gift& gift) {
    // Reaching the limit exactly is allowed: with a limit of 100 and 80 in the purse, 20 fit and
    // 21 do not. The results 5 and 6 also serve takeGift() as refusal codes.
    if (gift.kind == Gift::coins && player.coins + gift.quantity > vipTerm(Vip::mostCoins, player.vip)) return 5;
    if (gift.kind == Gift::diamonds && player.diamonds + gift.quantity > vipTerm(Vip::mostDiamonds, player.vip))
        return 6;
    return 0;
}

Parcels& parcels(const World& world, Player& player) {
    Parcels& all = player.kept<Parcels>();
    // lastId is 0 only before the first parcel, so the welcome comes once, and ahead of whatever
    // is being sent.
    if (all.lastId == 0) all.add(world, {Gift::diamonds, 20});  // a gift of welcome
    // Each parcel is measured alone against the purse, not together with the others. The stamp is
    // the start of the day, which may lie before sent; expires() takes the later one, so the time
    // is never cut short.
    for (Parcel& gift : all.waiting)
        if (whyNoRoom(player, gift)) gift.noRoom = PubF::DateToStr(std::chrono::floor<std::chrono::days>(world.now()));
    return all;
}

std::string listGifts(Request& request) {
    const PubF::DateTime now = request.world.now();
    Parcels& all = parcels(request.world, *request.player);
    // This comes after parcels() has set its stamps, so a parcel that still has no room is kept
    // even after a long absence.
    std::erase_if(all.waiting, [&](const Parcel& gift) { return gift.expires() < now; });
    // From now on the listed prizes are closed, and a new prize starts a parcel of its own.
    all.lastListed = all.lastId;
    FieldList fields;
    for (auto gift = all.waiting.rbegin(); gift != all.waiting.rend(); ++gift)
        fields.add(gift->id, PubF::DateBetweenToSecond(now, PubF::StrToDate(gift->sent)),
                   PubF::DateBetweenToSecond(now, gift->expires()), gift->kind, gift->item, 0, gift->quantity);
    return success(all.waiting.size()) + fields.list;
}

void handOver(const World& world, Player& player, const Gift& gift) {
    switch (gift.kind) {
        case Gift::coins:
            player.coins += gift.quantity;
            break;
        case Gift::diamonds:
            player.diamonds += gift.quantity;
            break;
        case Gift::actionPoints:
            // Spending a negative number gives the points.
            spendActionPoints(world, player, -gift.quantity);
            break;
        case Gift::food:
            // Foods 14 to 18 go to places 0 to 4, so food 16 goes to place 2. Other numbers land
            // on the nearest end instead of outside that range.
            player.foods[std::size_t(std::clamp(gift.item - 14, 0, 4))] += gift.quantity;
            break;
        case Gift::parts:
            player.items[std::size_t(std::clamp(gift.item - 1, 0, 3))] += gift.quantity;
            break;
        case Gift::jockeyTickets:
            player.jockeyTickets += gift.quantity;
    }
}

std::string takeGift(Request& request) {
    Player& player = *request.player;
    std::vector<Parcel>& waiting = parcels(request.world, player).waiting;
    const auto gift = std::ranges::find(waiting, request.number("gift"), &Parcel::id);
    if (gift == waiting.end()) return refusal(2);
    if (gift->expires() < request.world.now()) return refusal(1);
    // A parcel is taken whole or not at all; a refused one goes on waiting.
    if (const int reason = whyNoRoom(player, *gift)) return refusal(reason);
    handOver(request.world, player, *gift);
    // Erased only after handing over, since gift points into this list.
    waiting.erase(gift);
    FieldList stocks;
    stocks.addAll(player.foods);
    stocks.addAll(player.items);
    stocks.add(player.jockeyTickets);
    return success(player.coins, player.diamonds, player.actionMeeting, player.actionRace) + stocks.list;
}

void sumUp(World& world, Player& player, Summary& sum) {
    // Counting does not close open prizes, as lastListed stays as it is.
    sum.gifts = int(std::ranges::count_if(parcels(world, player).waiting,
                                          [&](const Parcel& gift) { return gift.expires() >= world.now(); }));
}

void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    for (const Gift gift : {Gift{Gift::actionPoints, 30}, {Gift::parts, 5, 4}, {Gift::jockeyTickets, 2}})
        sendGift(world, player, gift);
    std::vector<Parcel>& waiting = parcels(world, player).waiting;
    // For a new player the welcome gift makes four parcels, aged 44, 33, 22 and 11 hours, so that
    // the ages follow the order of the ids.
    auto age = std::ssize(waiting);
    for (Parcel& gift : waiting) gift.sent = PubF::DateToStr(world.now() - std::chrono::hours(11 * age--));
}

const Enrolled family({
    .name = "gifts",
    .rows =
        {
            {"G01", Service::general, "noise version language device user password login", listGifts},
            {"G02", Service::general, "noise noise version language device user password login gift transaction",
             takeGift},
        },
    .furnish = furnish,
    .sumUp = sumUp,
});

}  // namespace

void sendGift(World& world, Player& to, Gift gift) {
    if (gift.quantity > 0) parcels(world, to).add(world, gift);
}

void sendPrize(World& world, Player& to, const std::string& mail, int competition, int rank) {
    // Both ends of a range belong to it. There is no stop after a match, so ranges that overlap
    // would each pay and send a mail.
    for (const RankPrize& prize : rankPrizes(competition)) {
        if (rank < prize.from || rank > prize.to) continue;
        sendMail(world, to, mail);
        Parcels& all = parcels(world, to);
        // The amount counts for each food: a prize of 3 gives 3 of 16, 3 of 17 and 3 of 18.
        // Amounts of 0 leave no parcel, as addPrize() drops them.
        for (const int food : {16, 17, 18}) all.addPrize(world, {Gift::food, prize.food, food});
        all.addPrize(world, {Gift::diamonds, prize.diamonds});
        all.addPrize(world, {Gift::coins, prize.coins});
    }
}

}  // namespace practice
