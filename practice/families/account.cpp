// What a player changes in the account: U03, U04, U05, U07, U08, U11, U13, U14, Q01. And the horse that a player wins
// by a week of logins.
#include "account.h"

#include <algorithm>
#include <cctype>

#include "calendar.h"
#include "dice.h"
#include "family.h"
#include "frame/utf8_hex.h"
#include "ranch.h"
#include "vip.h"

namespace practice {
namespace {

// One record for each player, reached through player.kept<Account>().
struct Account {
    static constexpr const char* name = "account";
    std::string passwordPrint;  // empty: the player has chosen none
    int wasInvited = 0, hasInvited = 0;
    // How many rounds of advert gifts are finished. The round being played is this number plus 1.
    int giftRound = 0;
    // For each slot 0 while the gift is open, otherwise the round in which it was taken.
    std::array<int, 5> giftsTaken{};
    int advertsSeen = 0, shares = 0;
    // Goes from 0 to 1 once and isn't set back, so there is one such horse for each player.
    int loginHorseWon = 0;
    std::string loginHorse;  // its name, on the day when it comes

    template <class Notes>
    void keep(Notes& notes) {
        notes("password_print", passwordPrint);
        notes("was_invited", wasInvited);
        notes("has_invited", hasInvited);
        notes("gift_round", giftRound);
        notes("gifts_taken", giftsTaken);
        notes("adverts_seen", advertsSeen);
        notes("shares", shares);
        notes("login_horse_won", loginHorseWon);
        notes("login_horse", loginHorse);
    }
};

// Keeps a chosen password from being read off the world's file. A real server needs a real password hash.
std::string printOf(const Player& player, const std::string& password) {
    // The first 12 digits that Dice draws from the password and the player's id, so two players
    // with the same password have different prints. Any change to Dice or to seedText would make
    // the stored prints stop matching.
    return Dice(password, player.id).seedText().substr(0, 12);
}

std::string changePassword(Request& request) {
    Player& player = *request.player;
    // A term of -1 means that the player's VIP level doesn't allow this.
    if (vipTerm(Vip::changePassword, player.vip) == -1) return refusal(3, player.vip);
    // The old password is asked for only from the second change on; passwordSet is 0 until the
    // first one.
    if (player.passwordSet && !knowsPassword(player, request.text("old"))) return refusal(1);
    const std::string chosen = request.text("new");
    // std::isalnum must not get a negative char, hence the unsigned parameter. An empty text
    // passes this test and is refused for its length; 8 and 10 characters are both allowed.
    const bool plain = std::all_of(chosen.begin(), chosen.end(), [](unsigned char c) { return std::isalnum(c); });
    if (!plain || chosen.size() < 8 || chosen.size() > 10) return refusal(2);
    // player.password stays as it is, because whoAsks goes on comparing it with the password field
    // of later requests.
    player.kept<Account>().passwordPrint = printOf(player, chosen);
    player.passwordSet = 1;
    return success();
}

std::string buyActionPoints(Request& request) {
    constexpr int price = 5, points = 60;
    Player& player = *request.player;
    if (player.diamonds < price) return refusal(1, player.diamonds);
    player.diamonds -= price;
    // Negative points are given back, up to the maximum: a player with 70 points ends at 100, not
    // 130, and pays the full price. The answer carries the race at which the points are full, not
    // their number.
    spendActionPoints(request.world, player, -points);
    return success(player.diamonds, player.actionMeeting, player.actionRace);
}

std::string changeShirt(Request& request) {
    Player& player = *request.player;
    const int price = vipTerm(Vip::shirtPrice, player.vip);
    // Must come before the comparison with the diamonds, which a price of -1 would pass and then
    // add a diamond.
    if (price == -1) return refusal(2, player.vip);
    if (player.diamonds < price) return refusal(1, player.diamonds);
    player.diamonds -= price;
    // Fills the shirt in the order body, sleeve, cap, with five values each. The request lists the
    // cap first, but its fields are looked up by name, so that order doesn't matter here.
    auto value = player.shirt.begin();
    for (const std::string part : {"body", "sleeve", "cap"})
        for (const char* which : {"", "_style", "_0", "_1", "_2"}) *value++ = int(request.number(part + which));
    return success(player.diamonds);
}

// Foods before items, the order on which the index in goods relies as well.
std::string stocks(const Player& player) {
    FieldList fields;
    fields.addAll(player.foods);
    fields.addAll(player.items);
    return fields.list;
}

// Each player can use one invitation code, and each player's own code works once.
std::string takeInvitation(Request& request) {
    Player& player = *request.player;
    const std::string code = request.text("code");
    // Stays null for the welcome code, which belongs to no player and so is never used up. A
    // player's own code isn't looked at, so it can't be used by himself.
    Account* host = nullptr;
    for (const Player& one : request.world.players())
        if (one.id != player.id && one.inviteCode == code) host = &one.kept<Account>();
    if (!host && code != welcomeCode) return refusal(1);
    // Must stay before the next check, which marks the host's code as used. The other way round, a
    // player who was invited before would use up someone's code and still be refused.
    if (player.kept<Account>().wasInvited) return refusal(3);
    if (host && std::exchange(host->hasInvited, 1)) return refusal(2);
    player.kept<Account>().wasInvited = 1;
    player.coins += 1000;
    player.diamonds += 30;
    for (int& food : player.foods) ++food;
    for (int& parts : player.items) parts += 3;
    ++player.jockeyTickets;
    return success(player.coins, player.diamonds) + stocks(player) + PubF::fieldList(player.jockeyTickets);
}

// ---- Five hidden gifts for watching adverts

constexpr int goods[] = {1, 15, 16, 17, 18, 201, 202, 203, 204};  // in the order of the stocks

// The good is an index into goods, not the number that the game is told: index 2 stands for 16.
struct Gift {
    std::size_t good;
    int quantity;
};

// Nothing about a gift is stored: the same player, round and slot give the same gift again, both
// in the list and when it is handed out. So the order of the draws matters, the good first and
// then its quantity. Index 0 comes up in 5 of 100 cases and is always a single one; the others
// come as 1 to 3.
Gift giftAt(const Player& player, int round, std::size_t slot) {
    Dice dice("advert gift", player.id, round, slot);
    const auto good = std::size_t(dice.chance(5) ? 0 : dice.between(1, 8));
    return {good, good == 0 ? 1 : dice.between(1, 3)};
}

std::string giftList(const Player& player) {
    const Account& account = player.kept<Account>();
    std::string list;
    for (std::size_t slot = 0; slot < account.giftsTaken.size(); ++slot) {
        // A gift that the player has taken goes on showing what it was. In a new round, that is the last one of the old
        // round.
        const int takenIn = account.giftsTaken[slot];
        const Gift gift = giftAt(player, takenIn ? takenIn : account.giftRound + 1, slot);
        // Three numbers for each slot: the good, its quantity and 1 while it can be taken. Two of
        // good 16, still open, read "16~2~1~".
        for (const int number : {goods[gift.good], gift.quantity, takenIn ? 0 : 1}) list += PubF::CStr(number) + '~';
    }
    return list;
}

std::string giveAdvertGift(Request& request) {
    Player& player = *request.player;
    Account& account = player.kept<Account>();
    // The game counts slots from 1. A slot of 0 becomes -1 and wraps to a huge unsigned number,
    // which the size check below refuses.
    const auto slot = std::size_t(request.number("slot") - 1);
    if (slot >= account.giftsTaken.size() || account.giftsTaken[slot]) return refusal(1);
    // Read before giftRound can go up, since the gift and its mark both belong to the round in
    // which it was taken.
    const int round = account.giftRound + 1;
    const Gift gift = giftAt(player, round, slot);
    (gift.good < 5 ? player.foods[gift.good] : player.items[gift.good - 5]) += gift.quantity;
    // Counts before this slot is marked, so a single 0 is this slot itself.
    if (std::count(account.giftsTaken.begin(), account.giftsTaken.end(), 0) == 1) {  // the last one: a new round begins
        account.giftsTaken = {};
        ++account.giftRound;
    }
    // Must follow the reset, which would wipe the mark. If slot 4 ends round 1, the marks become 0
    // 0 0 1 0: slot 4 stays closed during round 2, which is over once the other four are taken.
    account.giftsTaken[slot] = round;
    return success(giftList(player)) + stocks(player);
}

std::string giveAdvertCoins(Request& request) {
    Player& player = *request.player;
    return success(++player.kept<Account>().advertsSeen, player.coins += 50);
}

// ---- The social network

std::string link(Request& request) {
    Player& player = *request.player;
    const std::string id = request.text("social_id");
    // The answer tells the game which id is linked already. Another one can be linked only after
    // unlink.
    if (!player.socialId.empty()) return refusal(1, player.socialId);
    // The loop includes the asking player, whose own id is empty at this point, so an empty id is
    // refused here too.
    for (const Player& one : request.world.players())
        if (one.socialId == id) return refusal(2);
    player.socialId = id;
    return success();
}

std::string unlink(Request& request) {
    request.player->socialId.clear();
    return success();
}

std::string rewardSharing(Request& request) {
    Player& player = *request.player;
    FieldList fields;
    for (int& parts : player.items) fields.add(++parts);
    return success(++player.kept<Account>().shares) + fields.list;
}

// The first time that a player has come seven days in a row, a five-star horse waits on the ranch.
void atLogin(World& world, Player& player, Session& session) {
    // On any day but the seventh the name is cleared. The first login on day 7 sets loginHorseWon
    // and brings the horse; another login on that day brings none but still finds the name. In a
    // later full week the flag is already 1 and the name was cleared on the days before, so
    // nothing is announced.
    Account& account = player.kept<Account>();
    if (player.giftDay != 7) {
        account.loginHorse.clear();
    } else if (!std::exchange(account.loginHorseWon, 1)) {
        RanchHorse& horse = player.kept<Ranch>().arrivals.emplace_back(newRanchHorse(world, 5));
        horse.bonus = 1;
        account.loginHorse = horse.name;
        // The summary is made only now, so that it is drawn up with the new horse among the
        // arrivals.
        session.set(120, summary(world, player).newHorses);
    }
    if (player.giftIsNews && !account.loginHorse.empty())
        session.set(125, PubF::gStrToUTF8(nameIn(session.language, account.loginHorse)));
    // These two are set at each login, whether or not a horse has come.
    session.set(124, account.loginHorseWon);
    session.set(130, giftList(player));
}

// The layouts name the fields in the order of the message, and answer() refuses a request whose
// number of fields differs, so a "noise" word can't be left out. All the rows name user and login,
// which is why the functions above use request.player without a check: whoAsks has found him or
// returned an error. They all have a transaction too, so a repeated request gets its old answer
// and isn't paid for or rewarded twice.
const Enrolled family({
    .name = "account",
    .rows =
        {
            {"U03", Service::general, "noise version language device user noise password login old new transaction",
             changePassword,
             [](Example& example) {
                 example.set("old", example.player.password);
                 example.set("new", "Furlong88");
             }},
            {"U04A", Service::general, "noise noise version language device user noise password login transaction",
             buyActionPoints},
            {"U05", Service::general,
             "noise version language device user noise password login cap cap_style cap_0 cap_1 cap_2 body body_style "
             "body_0 body_1 body_2 sleeve sleeve_style sleeve_0 sleeve_1 sleeve_2 transaction",
             changeShirt},
            {"U07", Service::general, "noise noise version language device user password code login transaction",
             takeInvitation, [](Example& example) { example.set("code", welcomeCode); }},
            {"U08A", Service::general, "noise noise version language device user password login transaction slot",
             giveAdvertGift},
            {"U11", Service::general, "noise noise version language device user password login transaction",
             giveAdvertCoins},
            {"U13", Service::general, "noise version language device user noise password login social_id transaction",
             link},
            {"U14", Service::general, "noise version language device user password login noise transaction", unlink},
            {"Q01", Service::general, "noise version language device user password login transaction social_id",
             rewardSharing},
        },
    .atLogin = atLogin,
});

}  // namespace

// Until the player has chosen a password, the one that the account came with counts. After that
// only the print does, and the first password is no longer accepted here.
bool knowsPassword(const Player& player, const std::string& typed) {
    const std::string& print = player.kept<Account>().passwordPrint;
    return print.empty() ? typed == player.password : printOf(player, typed) == print;
}

}  // namespace practice
