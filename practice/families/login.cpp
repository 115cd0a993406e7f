// From the title screen into the stable: L01, U01, U02.
#include <algorithm>
#include <array>
#include <utility>

#include "account.h"
#include "calendar.h"
#include "clubs.h"
#include "families/bets.h"
#include "family.h"
#include "frame/constants.h"
#include "frame/utf8_hex.h"
#include "players.h"
#include "ranch.h"
#include "vip.h"
#include "web.h"

namespace practice {
namespace {

// Answers the requests with which a game finds the server, logs in or opens an account, and gets a
// lost account back. A login first finds or creates the player, then credits the gift of the day,
// and only then builds the long answer, so that the coins and foods in it already include the
// gift. That answer is a list in which position is everything: session() fills it from the player,
// the address and a summary of the world, then lets other families change it. In login() the
// refusals come before the first change, so a refused request leaves no half-made account.
constexpr int noDate = -9999;

// At midnight the game asks the player to log in again: that brings the day's gift and the week's championships.
std::int64_t secondsToRestart(PubF::DateTime now) {
    using namespace std::chrono;
    // Rounding up keeps the result at 1 or more: half a second before midnight gives 1, not 0.
    // Exactly at midnight the following midnight counts, which gives 86400.
    return ceil<seconds>(floor<days>(now) + days(1) - now).count();
}

// What the first login of a day brings: coins, diamonds, foods 16 to 18 and items 1 to 4.
std::array<int, 9> dailyGift(int vip, int day) {
    const int more = vip + 1;
    // Slot 0 holds coins, 1 diamonds, 2 to 4 the foods and 5 to 8 the items; fetchDailyGift()
    // relies on this order. VIP level 2 on day 4 has a factor of 3 and gets 1200 coins, 3
    // diamonds, 3 of the first food and 3 of the second item.
    return {100 * day * more,        day == 7 ? 10 * more : day >= 4 ? more : 0,
            day % 3 == 1 ? more : 0, day % 3 == 2 ? more : 0,
            day % 3 == 0 ? more : 0, day == 2 ? more : 0,
            day == 4 ? more : 0,     day == 5 ? more : 0,
            day == 6 ? more : 0};
}

// Call this at most once a day. On a second call lastGift is today and not yesterday, so the row
// of days would fall back to 1 and the gift would be paid again. login() checks the date first.
void fetchDailyGift(Player& player, PubF::DateTime now) {
    const std::string today = PubF::DateToStr(now).substr(0, 10);
    const std::string yesterday = PubF::DateToStr(now - std::chrono::days(1)).substr(0, 10);
    // Days in a row count from 1 to 7 and start again: after day 3 comes 4, after day 7 comes 1. A
    // missed day also leads back to 1.
    player.giftDay = player.lastGift == yesterday ? player.giftDay % 7 + 1 : 1;
    player.lastGift = today;
    player.giftIsNews = 1;
    const std::array<int, 9> gift = dailyGift(player.vip, player.giftDay);
    player.coins += gift[0];
    player.diamonds += gift[1];
    for (std::size_t i = 0; i < 3; ++i) player.foods[i + 2] += gift[i + 2];
    for (std::size_t i = 0; i < 4; ++i) player.items[i] += gift[i + 5];
}

// The answer to a login, with everything that the player has: 347 fields. A number in a comment is that of the first
// field in its line.
std::string session(const Request& request, Player& player, bool tutorial) {
    World& world = request.world;
    const Address& address = request.address;
    const Summary sum = summary(world, player);
    FieldList fields;
    // The field numbers in the comments count from 0, so this flag is field 0 and the last one is
    // 346. A field added or dropped here moves all that follow.
    fields.add(tutorial ? "N" : "", address.port(Service::general), 0);
    fields.add(address.host, address.port(Service::record), address.port(Service::group), address.port(Service::other),
               address.port(Service::race), address.port(Service::buyHorse), address.port(Service::training),
               address.port(Service::ranch), address.host, address.port(Service::message));
    fields.add(player.id, player.password, player.loginCode, PubF::gStrToUTF8(player.name));  // 13
    fields.add(player.giftDay, player.giftIsNews, player.vip, "", player.coins, player.diamonds, player.heartsFull,
               player.nextTenLevels);
    fields.add(player.zuvaLevel, player.specialPoints, player.actionMeeting, player.actionRace, maxActionPoints);  // 25
    fields.add(player.stable.size(), "", 0, sum.ranchHorses, "", sum.farmHorses, "", 0);
    fields.addAll(player.shirt);  // 38
    fields.add(sum.friends, 0);
    fields.add(player.races, player.winsInternational, player.winsG1, player.winsG2, player.winsG3, player.firsts,
               player.seconds, player.thirds, player.fourths, player.unplaced);  // 55
    fields.add(player.seriesWon, "", "", "");
    fields.addAll(player.racesWon);
    fields.addAll(player.fullWins);  // 73
    fields.add(0, player.cupsInternational, player.cupsG1, player.cupsG2, player.cupsG3, player.topTrainer,
               player.topHorse);
    fields.addAll(player.topCups);  // 84
    const Club* club = clubOf(world, player.id);
    // A player without a club gets zeros, so that the number of fields stays the same.
    fields.add(0, 0, club ? club->id : 0, club ? club->position(player.id) : 0);
    fields.add("practice-banner", "practice-video", "practice-reward");  // 103
    fields.addAll(player.foods);
    fields.addAll(player.items);
    fields.add(player.jockeyTickets);
    fields.add(sum.clubActions, sum.clubMessages, sum.friendRequests, sum.gifts, sum.newHorses);  // 116
    fields.add(sum.newMails, sum.newPlayerMails, sum.newClubMails, 0);
    fields.empty(2);
    fields.zeros(3);
    fields.add("", "", 1, 0, 0);  // 130: gifts for watching adverts
    fields.add(0, 0, secondsToRestart(world.now()), 0, 0);
    // These 49 fields announce the gifts for seven VIP levels and seven days, from the same
    // function that pays them, so the two cannot differ. Level 0 on day 1 reads
    // "100~0~1~0~0~0~0~0~0~", with a mark after the last number too.
    for (int vip = 0; vip <= 6; ++vip) {  // 140
        for (int day = 1; day <= 7; ++day) {
            std::string gift;
            for (const int number : dailyGift(vip, day)) gift += PubF::CStr(number) + '~';
            fields.add(gift);
        }
    }
    fields.add("", 0, 0, player.passwordSet);                               // 189
    fields.add(noDate, noDate, 0, noDate, noDate, noDate, noDate, noDate);  // 193: race events 4, 9 and 13
    fields.zeros(6);
    fields.add(noDate, noDate, noDate);  // 207: race event 14
    fields.zeros(6);
    fields.add(0, 0, player.socialId);  // 216
    fields.add(sum.championshipEntry, sum.championshipChallenge, 0, 0, 0);
    // The tables have to fill fields 224 to 342, 119 in all, or the promotion fields after them
    // shift.
    for (const auto& table : vipTables) fields.addAll(table);  // 224
    const std::string promo =
        "http://" + address.host + ':' + PubF::CStr(address.web()) + promoPath + PubF::CStr(request.number("language"));
    fields.add(address.hasWeb ? promo : "", "", "", "");  // 343: promotion pictures and their pages

    // The finished list is split again so that a family can reach a field by its position. The
    // hooks run one after another on the same session, and its fields are joined only after the
    // last hook.
    Session session{PubF::getData2(fields.list, PubF::gSep), request.number("language")};
    for (const Family* family : families())
        if (family->atLogin) family->atLogin(world, player, session);
    FieldList changed;
    changed.addAll(session.fields);
    return changed.list;
}

// titleIn() of the mailbox reads the same numbers: 1 is traditional Chinese, 3 simplified Chinese,
// 5 Japanese, and 2 gets the English text.
bool knownLanguage(std::int64_t language) {
    return language == 1 || language == 2 || language == 3 || language == 5;
}

// The reason to refuse a name, for which the game has a message; 0: the name is good.
int nameTrouble(const std::string& name, std::int64_t language) {
    // Bytes beyond ASCII fail this test whether char is signed or not: they are either negative or
    // greater than '~'. An empty name passes, but fails on its length below.
    const bool plain =
        std::all_of(name.begin(), name.end(), [](char c) { return c >= ' ' && c <= '~' && c != '"' && c != '\\'; });
    if (language == 2 && !plain) return 20;
    const int length = PubF::Len(name);
    // "Ann" is too short with 3 characters and "Anna" is good, while a name that is not plain
    // needs only 2 and may have no more than 5.
    const bool fits = plain ? length >= 4 && length <= 20 : length >= 2 && length <= 5;
    return !fits || name.find('"') != std::string::npos ? 1 : 0;
}

// The tutorial has the player collect the first three horses at the ranch and lead them into the stable.
Player& newAccount(World& world, const std::string& name) {
    Player& player = world.newPlayer(name);
    if (skipTutorial) return player;
    // The exchange empties the stable before the loop, so a horse is never in the stable and among
    // the arrivals at once. The loop runs over the old list, which lives until the loop ends.
    for (const Horse& horse : std::exchange(player.stable, {})) {
        player.kept<Ranch>().arrivals.push_back({.id = horse.id,
                                                 .name = horse.name,
                                                 .grade = horse.grade,
                                                 .type = horse.sex == "F" ? RanchHorse::mare : RanchHorse::racehorse,
                                                 .coat = horse.coat,
                                                 .distance = horse.distance,
                                                 .bonus = 1});
    }
    return player;
}

std::string serverInfo(Request& request) {
    return success(request.address.host, request.address.port(Service::general), 0, 0, 0);
}

std::string login(Request& request) {
    World& world = request.world;
    const std::int64_t language = request.number("language");
    if (!knownLanguage(language)) return refusal(7);

    Player* player = nullptr;
    // A user number other than 0 means an existing account, which needs its password. With 0 the
    // name decides: it opens a new account or repeats the request for one.
    if (const std::int64_t id = request.number("user")) {
        player = world.player(id);
        if (!player) return refusal(9);
        if (request.text("password") != player->password) return standardError("P");
    } else {
        const std::string name = request.text("name"), device = request.text("device_id");
        if (const int trouble = nameTrouble(name, language)) return refusal(trouble);
        player = world.playerNamed(name);
        // When the answer about a new account was lost, the same device asks for the same name again.
        if (player && (player->newOnDevice.empty() || player->newOnDevice != device)) return refusal(3);
        const std::string invitation = request.text("invite_code");
        const auto isHost = [&](const Player& one) { return one.inviteCode == invitation; };
        // This is checked before the account exists, so an unknown invitation does not use up the
        // name.
        if (!invitation.empty() && std::none_of(world.players().begin(), world.players().end(), isHost))
            return refusal(5);
        if (!player) player = &newAccount(world, name);
        // Kept for the repeated request above. An account with no device noted never matches, even
        // if the request has an empty device too.
        player->newOnDevice = device;
    }
    player->loginCode = randomKey(12);
    player->lastRequest.clear();  // a new login brings new transaction numbers
    if (player->lastGift != PubF::DateToStr(world.now()).substr(0, 10)) fetchDailyGift(*player, world.now());
    cashLostTickets(world, *player);
    // The request decides, not whether an account was created just now, so a repeated request for
    // a new account gets the tutorial as well. The next line has to follow the gift, because
    // fetchDailyGift() sets giftIsNews to 1.
    const bool tutorial = request.number("user") == 0 && !skipTutorial;
    if (tutorial) player->giftIsNews = 0;  // the gift's box says "Welcome back", but he is new
    return success() + session(request, *player, tutorial);
}

std::string giveBack(Player& player) {
    loseTickets(player);
    return success(player.id, player.password);
}

std::string recoverAccount(Request& request) {
    if (!knownLanguage(request.number("language"))) return refusal(5);
    std::string socialId = request.text("social_id");
    // An empty social id must not be searched for: it would match any player who has none. One
    // that is given but unknown ends in a refusal, without a try at number and password.
    if (!socialId.empty()) {
        for (Player& player : request.world.players())
            if (player.socialId == socialId) return giveBack(player);
        return refusal(6);
    }
    Player* player = request.world.player(request.number("recover_user"));
    if (!player) return refusal(4);
    if (!knowsPassword(*player, request.text("recover_password"))) return refusal(1);
    return giveBack(*player);
}

// Ready-made players have already had today's gift, so its box does not open when they log in.
void furnish(World& world, Player& player, Standing standing) {
    // With today's date here login() skips the gift and giftDay stays as set below. A veteran who
    // logs in tomorrow then gets the gift of day 6.
    player.lastGift = PubF::DateToStr(world.now()).substr(0, 10);
    player.giftDay = standing == Standing::veteran ? 5 : 1;
}

// Each row ties a request to its service, the names of its fields in the order of sending, and its
// handler. The handlers ask for fields by these names, so both have to change together.
const Enrolled family({
    .name = "login",
    .rows =
        {
            {"L01", Service::system, "noise version language device noise", serverInfo},
            {"U01F", Service::general,
             "noise version noise language device_language user password name invite_code device device_text device_id "
             "noise",
             login},
            {"U02", Service::general,
             "noise noise version language device noise recover_user recover_password social_id", recoverAccount,
             [](Example& example) {
                 example.set("recover_user", example.player.id);
                 example.set("recover_password", example.player.password);
                 // Left empty so that the example takes the way through number and password.
                 example.set("social_id", "");
             }},
        },
    .furnish = furnish,
});

}  // namespace
}  // namespace practice
