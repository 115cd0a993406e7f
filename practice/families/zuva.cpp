// The races of the Zuva levels, and the hearts, retries and waits around them: U12, Y01 to Y07.
#include "zuva.h"

#include <algorithm>

#include "dice.h"
#include "level_ride.h"
#include "zuva/levels/levels.h"

namespace practice {
namespace {

using namespace std::chrono_literals;
using PubF::DateToStr;
using ZuvaRaceF::kLevels;

// Lets a player ride the Zuva levels one by one, and keeps the hearts and waits that limit how
// often. Starting a race takes a heart and notes its level and token in Riding; finishing it must
// name both again, and a win that counts returns the heart, updates the best ride and may open the
// next level. Hearts and the wait for the next ten levels are kept as dates on the player, not as
// counts, so buying them just moves a date to the present.
constexpr int mostHearts = 5, advertsADay = 3;
constexpr auto heartTakes = 30min, nextTenTake = 60min;
constexpr int heartsPrice = 5, retryPrice = 2, nextTenPrice = 10;
constexpr int notNow = 2;  // a refusal for which the game has no message

// A level other than 0 means that a race is open. It stays open after missed missions, which is
// what a bought retry needs, and closes when a win is counted.
struct Riding {
    static constexpr const char* name = "zuva_riding";
    int level = 0;  // of the race that was started last
    std::string token;
    std::string advertDay;
    int adverts = 0;  // watched on that day

    template <class Notes>
    void keep(Notes& notes) {
        notes("level", level);
        notes("token", token);
        notes("advert_day", advertDay);
        notes("adverts", adverts);
    }
};

PubF::DateTime notPast(World& world, const std::string& date) {
    return PubF::isDate(date) ? std::max(PubF::StrToDate(date), world.now()) : world.now();
}

// The first call on a new day sets the count back to 0, so it must come before the count is
// raised. After three adverts yesterday, it returns 3 today.
int advertsLeft(World& world, Player& player) {
    Riding& riding = player.kept<Riding>();
    const std::string today = DateToStr(world.now()).substr(0, 10);
    if (std::exchange(riding.advertDay, today) != today) riding.adverts = 0;
    return advertsADay - riding.adverts;
}

std::string zuvaProgress(Request& request) {
    ZuvaStanding standing = zuvaStanding(request.world, request.player->id);
    standing.stars.resize(kLevels, '0');
    return success(kLevels, kLevels, standing.allStars(), standing.stars);
}

std::string levelUpdate(Request& request) {
    return levelAskedFor(request) == 0 ? refusal(notNow) : success();
}

std::string startRace(Request& request) {
    Player& player = *request.player;
    const int level = levelAskedFor(request);
    // The wait holds back only the highest open level; earlier ones can be ridden meanwhile. The
    // dates are compared as texts, so DateToStr must write them in an order that sorts by time.
    const bool waits = level == player.zuvaLevel && player.nextTenLevels > DateToStr(request.world.now());
    if (level == 0 || level > player.zuvaLevel || waits) return refusal(notNow);
    // The heart comes last, so that a refusal for the level costs none. A new start replaces the
    // token, and an older race can then no longer be finished.
    if (!takeHeart(request.world, player)) return refusal(1);
    Riding& riding = player.kept<Riding>();
    riding.level = level;
    riding.token = randomKey(8);
    return success(player.heartsFull, riding.token);
}

bool meetsMissions(const Request& request, int level) {
    if (ZuvaRaceF::gZRA_ZRD_No[1] == 0) ZuvaRaceF::getZuva_RaceList();
    // Init_Mission() takes no arguments, so the level's missions are put into the shared RunV for
    // the call, and what stood there is put back afterwards.
    const std::string missions = std::exchange(RunV.gRacCondition, ZuvaRaceF::gZRA_Condition[level]);
    ZuvaRaceCardF::Init_Mission();
    RunV.gRacCondition = missions;
    const auto number = [&](std::string_view name) { return PubF::ValInt(request.text(name)); };
    const auto fraction = [&](std::string_view name) { return static_cast<float>(PubF::Val(request.text(name))); };
    return ZuvaRaceCardF::passesAll({number("runner"), true, fraction("gate"), fraction("place"), number("track"),
                                     number("dash"), number("time"), number("margin")});
}

// For the first star of a level, the player must win and meet all its missions. A win gives the heart back. A time is
// kept only if its replay leads to the same time here.
std::string finishRace(Request& request) {
    World& world = request.world;
    Player& player = *request.player;
    Riding& riding = player.kept<Riding>();
    const int level = levelAskedFor(request), runner = PubF::ValInt(request.text("runner"));
    if (level == 0 || level != riding.level || request.text("token") != riding.token || runner < 1 || runner > 12)
        return refusal(notNow);
    // The last field, 1, reports missed missions. The heart is not returned, but level and token
    // stay, so the same race can be finished later.
    if (zuvaStanding(world, player.id).starsOn(level) == 0 && !meetsMissions(request, level))
        return success(player.heartsFull, player.nextTenLevels, player.zuvaLevel, 0, 0, 0, 1);
    riding.level = 0;
    giveHeart(world, player);

    // The ride begins as a copy of the best one. Without a replay that confirms the time, it stays
    // that copy, and the win counts without a new time.
    BestRide best = bestRide(world, player.id, level), ride = best;
    constexpr int longestReplay = 30000;  // an action in every tick of the longest race
    if (const std::string replay = request.text("replay", longestReplay); !replay.empty())
        if (const LevelRide run = replayRide(level, runner, replay); run.won && run.time == request.number("time"))
            ride = {level, best.wonWith, run.time, runner, run.historicPlace, replay};
    const bool personalBest = ride.beats(best), record = claimRecord(world, player, ride);
    if (personalBest) best = ride;
    // This must follow the copying of the ride, whose wonWith is the old one and would wipe out
    // the new mark. A first win with runner 3 sets the third character and is a new star.
    const bool newStar = std::exchange(best.wonWith.at(runner - 1), '1') != '1';
    keepBestRide(player, best);

    // Only a win on the highest open level opens another. After level 10, level 11 is open but
    // cannot be started for 60 minutes.
    if (level == player.zuvaLevel && level < kLevels) {
        ++player.zuvaLevel;
        if (level % 10 == 0) player.nextTenLevels = DateToStr(world.now() + nextTenTake);
    }
    return success(player.heartsFull, player.nextTenLevels, player.zuvaLevel, int(personalBest), int(record),
                   int(newStar), 0);
}

// The date is passed by reference, so setting it here changes the player. For hearts, the present
// time means that all five are back.
std::string endWait(Request& request, std::string& until, int price) {
    Player& player = *request.player;
    if (player.diamonds < price) return refusal(1, player.diamonds);
    const std::string now = DateToStr(request.world.now());
    if (until > now) {  // if the wait has ended meanwhile, it costs nothing
        player.diamonds -= price;
        until = now;
    }
    return success(player.diamonds, until);
}

std::string buyHearts(Request& request) {
    return endWait(request, request.player->heartsFull, heartsPrice);
}

std::string buyNextTen(Request& request) {
    return endWait(request, request.player->nextTenLevels, nextTenPrice);
}

std::string buyRetry(Request& request) {
    Player& player = *request.player;
    // Only a race that is still open can be retried. It takes no heart and keeps its token, which
    // finishRace() will accept.
    if (levelAskedFor(request) == 0 || levelAskedFor(request) != player.kept<Riding>().level) return refusal(notNow);
    if (player.diamonds < retryPrice) return refusal(1, player.diamonds);
    player.diamonds -= retryPrice;
    return success(player.diamonds, player.heartsFull);
}

std::string heartForAdvert(Request& request) {
    Player& player = *request.player;
    if (advertsLeft(request.world, player) < 1) return refusal(1, 0);
    ++player.kept<Riding>().adverts;
    giveHeart(request.world, player);
    return success(advertsLeft(request.world, player), player.heartsFull);
}

void hasStarted(Example& example) {
    example.player.kept<Riding>().level = 1;
    example.player.kept<Riding>().token = "1";
}

void furnish(World&, Player& player, Standing standing) {
    Dice dice("veteran's levels");
    player.zuvaLevel = standing == Standing::veteran ? 46 : 2;
    player.zuvaStars = standing == Standing::veteran ? "C7" : "1";
    // The highest open level has not been won yet, so level 46 needs 45 characters.
    while (std::ssize(player.zuvaStars) < player.zuvaLevel - 1)
        player.zuvaStars += dice.one(std::string_view("1122345"));
}

const Enrolled family({
    .name = "zuva",
    .rows =
        {
            {"U12", Service::general, "noise version language device user password login transaction", zuvaProgress},
            {"Y01", Service::race, "version language device user password login level", levelUpdate},
            {"Y02", Service::race, "noise noise version language device user password login level transaction noise",
             startRace},
            {"Y03", Service::race,
             "noise version language device user password login runner gate place track dash margin level token time "
             "historic replay transaction",
             finishRace, [](Example& example) { hasStarted(example), example.set("replay", ""); }},
            {"Y04", Service::race, "noise version language device user password login transaction", buyHearts},
            {"Y05", Service::race, "noise version language device user password login level transaction", buyRetry,
             hasStarted},
            {"Y06", Service::race, "noise version language device user password login transaction", buyNextTen},
            {"Y07", Service::race, "noise version language device noise user password login transaction",
             heartForAdvert},
        },
    .furnish = furnish,
    .atLogin = [](World& world, Player& player, Session& session) { session.set(132, advertsLeft(world, player)); },
});

}  // namespace

// Each heart spent puts off by 30 minutes the time when all are back. At noon with full hearts,
// the first moves it to 12:30 and the fifth to 14:30, which is just allowed; a sixth would need
// 15:00 and is refused.
bool takeHeart(World& world, Player& player) {
    const PubF::DateTime full = notPast(world, player.heartsFull) + heartTakes;
    if (full > world.now() + mostHearts * heartTakes) return false;
    player.heartsFull = DateToStr(full);
    return true;
}

// The date does not go back beyond the present, so a player with all hearts gains nothing more.
void giveHeart(World& world, Player& player) {
    player.heartsFull = DateToStr(std::max(notPast(world, player.heartsFull) - heartTakes, world.now()));
}

}  // namespace practice
