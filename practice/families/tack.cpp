// A horse's items and their colours, and the goods that diamonds buy: I01, I02, U06.
#include <algorithm>

#include "events.h"
#include "family.h"
#include "frame/constants.h"

namespace practice {
namespace {

// Spends what a player owns on a horse's tack and colours, and sells him new stock for diamonds.
// The parts that buy() adds to player.items are what upgrade() uses up, and the levels reached
// there decide which colours recolour() allows. The four items have one order throughout: saddle,
// rein, blinkers, horseshoe. Each handler checks everything before it takes payment, so a refusal
// costs nothing.
std::string upgrade(Request& request) {
    Player& player = *request.player;
    Horse* const horse = player.horse(request.number("horse"));
    if (!horse) return standardError("H2");
    // The item becomes an index into the arrays below, so it must be 1 to 4.
    if (request.number("item") < 1 || request.number("item") > 4) return refusal(9);
    const auto item = static_cast<std::size_t>(request.number("item") - 1);
    // An array of pointers, so that level refers to the horse's own field and ++level changes the
    // horse. The caps below must be in the same order.
    int& level = *std::array{&horse->saddle, &horse->rein, &horse->blinkers, &horse->horseshoe}[item];
    const int cap = std::array{horse->saddleCap, horse->reinCap, horse->blinkersCap, horse->horseshoeCap}[item];
    // No cap lifts an item above level 5. This also keeps the level within the five prices of the
    // next step.
    if (level >= std::min(cap, 5)) return refusal(1, level, cap);
    // The parts needed to leave the present level: 3 from level 2 to 3, and 34 in all from 1 to 5.
    const int needed = Slots<int, 5>{0, 1, 3, 10, 20}[level];
    if (player.items[item] < needed) return refusal(2, player.items[item]);
    player.items[item] -= needed;
    ++level;
    return success(player.items[0], player.items[1], player.items[2], player.items[3]);
}

// A horse may always keep the colour that it wears already. New colours depend on the level of its item.
bool mayWear(std::int64_t colour, int worn, int level) {
    // The end of the colours on offer, not the last of them. One more than the level's count is
    // offered: with a count of 4, the first five in the table.
    const auto offered = PubF::gItemColor.begin() + 1 + PubF::gItemLevelCount[level];
    return colour == worn || std::find(PubF::gItemColor.begin(), offered, colour) != offered;
}

std::string recolour(Request& request) {
    Player& player = *request.player;
    Horse* const horse = player.horse(request.number("horse"));
    if (!horse) return standardError("H2");
    const std::int64_t mark1 = request.number("mark1"), mark2 = request.number("mark2"), line = request.number("line");
    if (player.coins < PubF::gItemChangeColorCredits) return refusal(1, player.coins);
    // The blinkers decide on both marks and the rein on the line. One colour that is not allowed
    // refuses all three.
    if (!mayWear(mark1, horse->markColor1, horse->blinkers) || !mayWear(mark2, horse->markColor2, horse->blinkers) ||
        !mayWear(line, horse->lineColor, horse->rein))
        return refusal(2, horse->rein, horse->blinkers);
    // One price for the request, however many of the colours are new.
    player.coins -= PubF::gItemChangeColorCredits;
    // The casts lose nothing, as each number equals a colour already worn or one in the table.
    horse->markColor1 = int(mark1);
    horse->markColor2 = int(mark2);
    horse->lineColor = int(line);
    return success(player.coins, mark1, mark2, line);
}

// The request names a "plan". Its tens are the goods: 1 to 5 foods, 6 to 9 parts, 10 jockey tickets. Its last digit is
// the size, 1 to 3.
std::string buy(Request& request) {
    struct Goods {
        const char* key;  // as in Events::doubleItems
        std::array<int, 3> quantities, prices;
    };
    constexpr std::array few{1, 3, 10}, many{5, 20, 50}, cheap{3, 6, 15}, parts{15, 40, 75};
    // In the order of the plan's tens. The choice of stock below counts on it: first five foods,
    // then four parts, then the tickets.
    constexpr Goods allGoods[] = {
        {"~1~", few, {25, 50, 125}}, {"~15~", few, {5, 10, 25}},   {"~16~", few, cheap},   {"~17~", few, cheap},
        {"~18~", few, cheap},        {"~201~", many, parts},       {"~202~", many, parts}, {"~203~", many, parts},
        {"~204~", many, parts},      {"~300~", few, {10, 20, 50}},
    };
    const std::int64_t plan = request.number("plan");
    if (plan < 11 || plan > 103 || plan % 10 < 1 || plan % 10 > 3) return refusal(9);
    // Plan 22 gives kind 1 and size 1: three of the second food for 10 diamonds. Plan 103 gives
    // ten jockey tickets for 50.
    const auto kind = std::size_t(plan / 10 - 1), size = std::size_t(plan % 10 - 1);
    const Goods& goods = allGoods[kind];

    Player& player = *request.player;
    if (player.diamonds < goods.prices[size]) return refusal(1, player.diamonds);
    player.diamonds -= goods.prices[size];
    // The marks on both sides of the key keep "~1~" from being found in "~15~".
    const bool doubled = eventsAt(request.world.now()).doubleItems.find(goods.key) != std::string::npos;
    int& stock = kind < 5 ? player.foods[kind] : kind < 9 ? player.items[kind - 5] : player.jockeyTickets;
    // An event doubles the quantity and leaves the price alone.
    stock += goods.quantities[size] * (doubled ? 2 : 1);
    return success(player.diamonds);
}

// The better a veteran's horse, the finer the tack that it may wear.
void furnish(World&, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    // Grade 1 gives a cap of 3, grade 3 gives 4, and grade 6 stays at 5, the highest level that
    // upgrade() allows.
    for (Horse& horse : player.stable)
        horse.saddleCap = horse.reinCap = horse.blinkersCap = horse.horseshoeCap = std::clamp(horse.grade + 1, 3, 5);
}

// Families are furnished in the order of their names, and "tack" comes after "stable", whose
// horses furnish() needs.
const Enrolled family({
    .name = "tack",
    .rows =
        {
            {"I01", Service::general, "noise version language device user password login horse item transaction",
             upgrade},
            {"I02", Service::general,
             "version language noise device user password login horse mark1 mark2 line transaction", recolour},
            {"U06B", Service::general, "noise noise version language device user password login plan transaction", buy,
             [](Example& example) { example.set("plan", 22); }},
        },
    .furnish = furnish,
});

}  // namespace
}  // namespace practice
