// Drawing horses, the featured horses of the week and the buying contest: B01, B02, D33.
#include "events.h"
#include "family.h"
#include "frame/constants.h"
#include "frame/utf8_hex.h"
#include "post.h"
#include "ranch.h"
#include "rivals.h"
#include "vip.h"

namespace practice {
namespace {

using namespace std::chrono;
using PubF::gStrToUTF8;

// The time counts from the last free draw, not from a fixed hour: draw() stores the moment four
// hours ahead in nextFreeDraw.
constexpr hours betweenFreeDraws(4);
constexpr int rebates[] = {50, 30, 20, 10, 10};  // per cent of what was spent, by rank; these ranks also win a horse

// What is kept for each player. The value of week says which contest points, spent and lastBuy
// belong to; draws and nextFreeDraw outlast the contests.
struct Recruiting {
    static constexpr const char* name = "recruiting";
    // Counts requests, so ten horses at once add 1. It seeds the dice of draw(), and setting it
    // back would bring the same seeds again.
    std::int64_t draws = 0;
    std::int64_t nextFreeDraw = 0;  // in seconds, as all times here
    std::int64_t week = 0;          // the beginning of the contest that the next line is about
    std::int64_t points = 0, spent = 0, lastBuy = 0;

    template <class Notes>
    void keep(Notes& notes) {
        notes("draws", draws);
        notes("next_free_draw", nextFreeDraw);
        notes("week", week);
        notes("points", points);
        notes("spent", spent);
        notes("last_buy", lastBuy);
    }
};

std::int64_t inSeconds(PubF::DateTime time) {
    return floor<seconds>(time).time_since_epoch().count();
}

std::int64_t thisWeek(const World& world) {
    return inSeconds(eventsAt(world.now()).begins);
}

// The week's featured horse with six or with five stars. No other horse is drawn with a special coat.
RanchHorse featured(std::int64_t week, int grade) {
    // The seed is only the week and the grade, so every call in a week gives the same horse and
    // nothing has to be stored. Another order of rolls would change the horse.
    Dice dice("featured horse", week, grade);
    RanchHorse horse;
    // Six stars give an even number and five an odd one, so the two never share a number. A roll
    // of 7 gives 1814 for six stars and 1815 for five.
    horse.name = horseName(1800 + dice.below(50) * 2 + grade % 2);
    horse.grade = grade;
    horse.type = grade == 6 ? RanchHorse::racehorse : RanchHorse::mare;
    horse.coat = dice.between(PubF::gMinSpecialHR, PubF::gMaxSpecialHR);
    horse.distance = dice.one(bestDistances);
    return horse;
}

// featured() only describes a horse and leaves its id unset. Each copy that goes to a ranch needs
// an id of its own.
RanchHorse featuredToKeep(World& world, std::int64_t week, int grade) {
    RanchHorse horse = featured(week, grade);
    horse.id = world.newId();
    return horse;
}

std::string tellFeatured(Request& request) {
    const Events events = eventsAt(request.world.now());
    if (!events.horseDraw) return success(0);
    // Rounds up to whole minutes: 90 seconds ahead give 2, and 90 seconds ago give -1.
    const auto in = [&](PubF::DateTime time) { return ceil<minutes>(time - request.world.now()).count(); };
    FieldList fields;
    for (const int grade : {6, 5}) {
        const RanchHorse one = featured(thisWeek(request.world), grade);
        const Horse horse = one.horse();
        // The first figure numbers the horses from 1: six stars give 1 and five stars give 2.
        fields.add(7 - grade, in(events.begins), in(events.ends), 0, toldName(request, one.name), grade, 0, horse.sex,
                   horse.minDistance, horse.maxDistance, one.type, 0, one.coat);
    }
    return success(2) + fields.list;
}

// ---- The contest

struct Entry {
    // Points to a rival or a player in the world and does not own it, so an entry must not outlive
    // them.
    const Owner* owner;
    std::int64_t points, lastBuy;
};

// The ranking of a week's contest. Rivals get some points every day, as if they drew horses, too.
std::vector<Entry> ranking(World& world, std::int64_t week) {
    // Runs from 1 to 7. Two and a half days after the beginning give 2 + 1 = 3; for a contest that
    // is over it stays at 7, so its ranking no longer moves.
    const std::int64_t day = std::min<std::int64_t>((inSeconds(world.now()) - week) / 86400, 6) + 1;
    std::vector<Entry> entries;
    for (const Owner& rival : rivals()) {
        // The day is not in the seed, so a rival has the same daily rate all week and only the
        // factor grows: a rate of 10 gives 20 points on the first day and 60 on the third.
        Dice dice("buying contest", week, rival.id);
        // The upper limit is rolled as well, which makes high rates rare. The rival's time is the
        // beginning of the week, so he comes behind a player who has as many points and bought
        // later.
        if (dice.chance(50)) entries.push_back({&rival, day * 2 * dice.between(4, dice.between(8, 70)), week});
    }
    for (const Player& player : world.players()) {
        const Recruiting& his = player.kept<Recruiting>();
        if (his.week == week && his.points > 0) entries.push_back({&player, his.points, his.lastBuy});
    }
    // More points come first, and among equal points the later purchase.
    std::ranges::stable_sort(entries, std::greater(),
                             [](const Entry& one) { return std::pair(one.points, one.lastBuy); });
    return entries;
}

// Gives the prizes of a contest that is over. The points are deleted only after all ranks are known, because each rank
// depends on the points of all.
void timePassed(World& world) {
    const std::int64_t week = thisWeek(world);
    for (Player& player : world.players()) {
        const Recruiting& his = player.kept<Recruiting>();
        // Without points a player is not in the ranking at all, so this check also makes sure that
        // the search below finds him.
        if (his.week == week || his.points == 0) continue;
        const std::vector<Entry> entries = ranking(world, his.week);
        // Compares addresses: the entries point to the same player objects that this loop goes
        // through. The result counts from 0, as rebates does.
        const auto rank =
            std::ranges::find(entries, static_cast<const Owner*>(&player), &Entry::owner) - entries.begin();
        if (rank >= std::ssize(rebates)) continue;
        // Whole diamonds, rounded down: 705 spent at the second rank give 705 * 30 / 100 = 211.
        const int rebate = int(his.spent * rebates[rank] / 100);
        sendMail(world, player, notice("BuyHorseRecord_Title", rank + 1, rebate));
        sendGift(world, player, {Gift::diamonds, rebate});
        // The prize is the featured horse of the contest that ended, not of the week that has
        // begun.
        player.kept<Ranch>().arrivals.push_back(featuredToKeep(world, his.week, 6));
    }
    // The fields that are not listed go back to 0. draw() adds points without looking at the week,
    // so it relies on this having set the present one.
    for (Player& player : world.players())
        if (Recruiting& his = player.kept<Recruiting>(); his.week != week)
            his = {.draws = his.draws, .nextFreeDraw = his.nextFreeDraw, .week = week};
}

std::string tellContest(Request& request) {
    World& world = request.world;
    const Player* player = world.player(request.number("user"));
    // An unknown user, or one whose notes are about another week, is told zeros instead of old
    // points.
    const bool takesPart = player && player->kept<Recruiting>().week == thisWeek(world);
    const Recruiting his = takesPart ? player->kept<Recruiting>() : Recruiting();
    const std::vector<Entry> entries = ranking(world, thisWeek(world));
    FieldList fields;
    fields.add(his.points, his.spent, his.lastBuy, entries.size());
    for (const Entry& one : entries) fields.add(one.owner->id, gStrToUTF8(one.owner->name), one.points, one.lastBuy);
    if (request.number("has_prizes") == 0) {
        std::string list;
        // Gives rank and per cent in turn: 1~50~2~30~3~20~4~10~5~10~.
        for (int rank = 0; const int percent : rebates) list += PubF::CStr(++rank) + '~' + PubF::CStr(percent) + '~';
        const RanchHorse prize = featured(thisWeek(world), 6);
        fields.add(list, toldName(request, prize.name), prize.grade, prize.type, prize.coat, prize.horse().sex);
    }
    return success() + fields.list;
}

// ---- The draw

// Of a hundred horses 2 have six stars, 8 five, 22 four and 38 three; VIP levels bring more of the best. Half of the
// horses with five or six stars are the featured ones, but never one that the player already has on the ranch.
RanchHorse drawOne(World& world, const Player& player, Dice& dice, int atLeast) {
    const int luck = dice.below(1000), bonus = 100 + vipTerm(Vip::sixStarChance, player.vip);
    // Shares of a thousand. Without a bonus, luck below 20 means six stars and below 100 five.
    // With a term of 50 the limits are 30 and 150; the limit for four stars stays at 320, so the
    // best horses take their room from the fours.
    const int sixes = 20 * bonus / 100, fives = 80 * bonus / 100;
    const int drawn = luck < sixes ? 6 : luck < sixes + fives ? 5 : luck < 320 ? 4 : luck < 700 ? 3 : 2;
    // Only lifts a grade: a promised horse that was drawn with six stars keeps them.
    const int grade = std::max(drawn, atLeast);
    // The chance is rolled only for a high grade during the event, so the conditions before it
    // also decide what the later rolls give.
    if (grade >= 5 && eventsAt(world.now()).horseDraw && dice.chance(50) &&
        !std::ranges::count(player.kept<Ranch>().horses, featured(thisWeek(world), grade).name, &RanchHorse::name))
        return featuredToKeep(world, thisWeek(world), grade);
    return newRanchHorse(world, grade, dice);
}

std::string record(const Request& request, const RanchHorse& one) {
    const Horse horse = one.horse();
    return PubF::fieldList(one.id, horse.pedigree, one.grade, one.gradePercent, toldName(request, one.name), one.coat,
                           horse.mane, horse.sex, horse.minDistance, horse.maxDistance, stylesOf(horse), 0, horse.turf,
                           horse.dirt, horse.rain, gStrToUTF8(horse.father), gStrToUTF8(horse.mother), one.mixValue(),
                           one.type, horse.skill, one.bonus);
}

std::int64_t untilFreeDraw(const World& world, const Recruiting& his) {
    return std::max<std::int64_t>(his.nextFreeDraw - inSeconds(world.now()), 0);
}

// If a player draws ten horses at once, one of them has at least five stars.
std::string draw(Request& request) {
    // One figure for each VIP level from 0 to 6; the level is clamped to that range before use.
    constexpr int paidPoints[] = {8, 10, 12, 14, 18, 20, 22}, freePoints[] = {10, 14, 18, 22, 26, 30, 35};
    World& world = request.world;
    Player& player = *request.player;
    Recruiting& his = player.kept<Recruiting>();
    Ranch& ranch = player.kept<Ranch>();
    const bool free = request.number("advert") == 1;
    // A free draw gives one horse whatever count says, and a paid count other than 10 is taken as
    // 1.
    const int count = !free && request.number("count") == 10 ? 10 : 1;
    const int price = free ? 0 : count == 10 ? PubF::gBuyTenHorseCoin : PubF::gBuyHorseCoin;
    // All refusals come before the first change, so a refused request costs nothing and leaves the
    // dice as they were.
    if (player.diamonds < price) return refusal(1, player.diamonds);
    if (freeRanchPlaces(player) < count) return refusal(2, newHorses(player), ranch.horses.size());
    if (const std::int64_t wait = untilFreeDraw(world, his); free && wait > 0)
        return refusal(3, PubF::DateToStr(world.now() + seconds(wait)));

    player.diamonds -= price;
    // A free draw adds 0 here but still earns points, so it helps the rank and not the rebate.
    his.spent += price;
    const int level = std::clamp(player.vip, 0, 6);
    // At level 2, ten paid horses give 10 * 12 = 120 points and a free one gives 18.
    his.points += free ? freePoints[level] : count * paidPoints[level];
    his.lastBuy = inSeconds(world.now());
    if (free) his.nextFreeDraw = inSeconds(world.now() + betweenFreeDraws);
    Dice dice("draw of " + player.name, ++his.draws);
    // Chooses which of the ten is the promised one. With -1 no horse matches, and a single draw
    // uses up no roll.
    const int promised = count == 10 ? dice.below(count) : -1;
    std::string records;
    // Each horse is on the ranch before the next is drawn, so drawOne() sees it and does not give
    // the same featured horse twice in one request.
    for (int i = 0; i < count; ++i)
        records += record(request, ranch.horses.emplace_back(drawOne(world, player, dice, i == promised ? 5 : 0)));
    return success(player.diamonds, untilFreeDraw(world, his), ranch.horses.size(), his.points, his.spent, his.lastBuy,
                   count) +
           records;
}

void atLogin(World& world, Player& player, Session& session) {
    session.set(135, untilFreeDraw(world, player.kept<Recruiting>()));
}

const Enrolled family({
    .name = "recruiting",
    .rows =
        {
            {"B01", Service::buyHorse, "version language device noise", tellFeatured},
            {"B02B", Service::buyHorse,
             "noise version language noise device user password login transaction count advert", draw,
             [](Example& example) {
                 example.set("count", 10);
                 example.set("advert", 0);
             }},
            {"D33", Service::record, "version language device user points spent last_buy has_prizes", tellContest,
             [](Example& example) { example.set("has_prizes", 0); }},
        },
    .atLogin = atLogin,
    .timePassed = timePassed,
});

}  // namespace
}  // namespace practice
