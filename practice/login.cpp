// From the title screen into the stable: L01, U01, U02.
#include <algorithm>
#include <array>

#include "answers.h"
#include "frame/utf8_hex.h"

namespace practice {
namespace {

constexpr int maxActionPoints = 100;
constexpr int secondsToRestart = 12 * 3600;  // then the game asks the player to log in again
constexpr int noDate = -9999;

// What the VIP levels 0 to 6 cost and allow, in the order of the login answer; -1 would close the function.
constexpr int vipTables[17][7] = {
    {0, 0, 0, 0, 0, 0, 0},
    {10, 8, 6, 5, 4, 3, 2},                                        // diamonds for a horse transfer
    {1, 1, 1, 1, 1, 1, 1},                                         // may receive horses
    {2000, 4000, 8000, 16000, 32000, 64000, 99999},                // most diamonds
    {100000, 200000, 500000, 1000000, 2000000, 5000000, 9999999},  // most coins
    {5, 5, 4, 4, 3, 2, 1},                                         // diamonds for a new shirt
    {1, 1, 1, 1, 1, 1, 1},                                         // may mix horses
    {30, 40, 50, 60, 80, 100, 150},                                // places on the ranch
    {10, 12, 15, 20, 25, 30, 40},                                  // in the stable
    {0, 0, 0, 0, 0, 0, 0},
    {0, 5, 10, 15, 20, 30, 50},                    // better chance of a six-star horse, per cent
    {1, 1, 1, 1, 1, 1, 1},                         // may change the password
    {3, 3, 2, 2, 1, 1, 1},                         // grade-one wins that founding a club takes
    {1, 1, 1, 1, 1, 1, 1},                         // may receive club items
    {500, 1000, 2000, 5000, 10000, 20000, 50000},  // most coins on one selection
    {5, 6, 8, 10, 15, 20, 30},                     // places on the breeding farm
    {100, 90, 80, 70, 60, 50, 40},                 // coins for another running style in a race
};

// Coins, diamonds, foods 16 to 18 and items 1 to 4 for a day's first login.
std::array<int, 9> dailyGift(int vip, int day) {
    const int more = vip + 1;
    return {100 * day * more,        day == 7 ? 10 * more : day >= 4 ? more : 0,
            day % 3 == 1 ? more : 0, day % 3 == 2 ? more : 0,
            day % 3 == 0 ? more : 0, day == 2 ? more : 0,
            day == 4 ? more : 0,     day == 5 ? more : 0,
            day == 6 ? more : 0};
}

void fetchDailyGift(Player& player, PubF::DateTime now) {
    const std::string today = PubF::DateToStr(now).substr(0, 10);
    const std::string yesterday = PubF::DateToStr(now - std::chrono::days(1)).substr(0, 10);
    player.giftDay = player.lastGift == yesterday ? player.giftDay % 7 + 1 : 1;
    player.lastGift = today;
    const std::array<int, 9> gift = dailyGift(player.vip, player.giftDay);
    player.coins += gift[0];
    player.diamonds += gift[1];
    for (std::size_t i = 0; i < 3; ++i) player.foods[i + 2] += gift[i + 2];
    for (std::size_t i = 0; i < 4; ++i) player.items[i] += gift[i + 5];
}

class Fields {
  public:
    template <class... Values>
    void add(const Values&... values) {
        list += PubF::fieldList(values...);
    }
    template <class Values>
    void addAll(const Values& values) {
        for (const auto& value : values) add(value);
    }
    void zeros(int count) {
        while (count-- > 0) add(0);
    }
    void empty(int count) {
        while (count-- > 0) add("");
    }

    std::string list;
};

// The whole session of a player: 347 fields. The comments name the first field of each group.
std::string session(const Player& player, const Address& address, bool newGift) {
    Fields fields;
    fields.add("", address.port(Service::general), 0);  // 0: "N" would lead through the lessons for new players
    fields.add(address.host, address.port(Service::record), address.port(Service::group), address.port(Service::other),
               address.port(Service::race), address.port(Service::buyHorse), address.port(Service::training),
               address.port(Service::ranch), address.host, address.port(Service::message));
    fields.add(player.id, player.password, player.loginCode, PubF::gStrToUTF8(player.name));  // 13
    fields.add(player.giftDay, newGift ? 1 : 0, player.vip, "", player.coins, player.diamonds, player.heartsFull,
               player.nextTenLevels);
    fields.add(player.zuvaLevel, player.specialPoints, player.actionMeeting, player.actionRace, maxActionPoints);  // 25
    fields.add(player.stable.size(), "", 0, 0, "", 0, "", 0);
    fields.addAll(player.shirt);  // 38
    fields.zeros(2);
    fields.add(player.races, player.winsInternational, player.winsG1, player.winsG2, player.winsG3, player.firsts,
               player.seconds, player.thirds, player.fourths, player.unplaced);  // 55
    fields.empty(8);
    fields.zeros(11);  // 73: full wins, cups and titles
    fields.zeros(15);  // 84: top cups
    fields.zeros(4);
    fields.add("practice-banner", "practice-video", "practice-reward");  // 103
    fields.addAll(player.foods);
    fields.addAll(player.items);
    fields.add(player.jockeyTickets);
    fields.zeros(9);  // 116: what is new
    fields.empty(2);
    fields.zeros(3);
    fields.add("16~1~1~17~1~1~18~1~1~201~1~1~204~1~1~", "", 1, 0, 0);  // 130: gifts for watching adverts
    fields.add(0, 0, secondsToRestart, 0, 0);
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
    fields.zeros(5);
    for (const auto& table : vipTables) fields.addAll(table);  // 224
    fields.empty(4);                                           // 343: promotion pictures
    return fields.list;
}

bool knownLanguage(std::int64_t language) {
    return language == 1 || language == 2 || language == 3 || language == 5;
}

// 0: a good name; else the reason that the game shows.
int nameTrouble(const std::string& name, std::int64_t language) {
    const bool plain =
        std::all_of(name.begin(), name.end(), [](char c) { return c >= ' ' && c <= '~' && c != '"' && c != '\\'; });
    if (language == 2 && !plain) return 20;
    const int length = PubF::Len(name);
    const bool fits = plain ? length >= 4 && length <= 20 : length >= 2 && length <= 5;
    return !fits || name.find('"') != std::string::npos ? 1 : 0;
}

}  // namespace

std::string serverInfo(Request& request) {
    return success(request.address.host, request.address.port(Service::general), 0, 0, 0);
}

std::string login(Request& request) {
    World& world = request.world;
    const std::int64_t language = request.number("language");
    if (!knownLanguage(language)) return refusal(7);

    Player* player = nullptr;
    if (const std::int64_t id = request.number("user")) {
        player = world.player(id);
        if (!player) return refusal(9);
        if (request.text("password") != player->password) return standardError("P");
    } else {
        const std::string name = request.text("name");
        if (const int trouble = nameTrouble(name, language)) return refusal(trouble);
        player = world.playerNamed(name);
        // When the answer about a new account was lost, the same device asks for the same name again.
        if (player && (player->arrived || player->firstDevice != request.text("device_id"))) return refusal(3);
        const std::string invitation = request.text("invite_code");
        const auto isHost = [&](const Player& one) { return one.inviteCode == invitation; };
        if (!invitation.empty() && std::none_of(world.players().begin(), world.players().end(), isHost))
            return refusal(5);
        if (!player) player = &world.newPlayer(name);
        player->firstDevice = request.text("device_id");
    }
    player->loginCode = randomKey(12);
    const bool newGift = player->lastGift != PubF::DateToStr(world.now()).substr(0, 10);
    if (newGift) fetchDailyGift(*player, world.now());
    return success() + session(*player, request.address, newGift);
}

std::string recoverAccount(Request& request) {
    if (!knownLanguage(request.number("language"))) return refusal(5);
    std::string socialId = request.text("social_id");
    if (!socialId.empty()) {
        for (const Player& player : request.world.players())
            if (player.socialId == socialId) return success(player.id, player.password);
        return refusal(6);
    }
    const Player* player = request.world.player(request.number("recover_user"));
    if (!player) return refusal(4);
    if (request.text("recover_password") != player->password) return refusal(1);
    return success(player->id, player->password);
}

}  // namespace practice
