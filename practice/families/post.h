// How other families reach a player: by mail, with a gift, or with a line in all chat rooms.
//
//     sendMail(world, player, notice("GroupPaidCoin", 50));
//     sendGift(world, player, {Gift::diamonds, 50});
//     sendPrize(world, player, notice("UserChamp_Title", rank), competition::season, rank);
#pragma once

#include <string>

#include "frame/utf8_hex.h"
#include "world.h"

namespace practice {

// A message of the game's catalogue with its fields, which every player reads in their own language.
template <class... Values>
std::string notice(const std::string& key, const Values&... values) {
    return ((key + '\r') + ... + (PubF::gStrToUTF8(PubF::CStr(values)) + '\r'));
}

// Titles and texts are notices. Without a text the title is the whole mail.
void sendMail(World& world, Player& to, const std::string& title, const std::string& text = {});
void sendClubMail(World& world, Player& to, const std::string& title);
void sendFriendsLetter(World& world, Player& to, const Owner& from);  // from a rival who has become a friend

struct Gift {
    enum Kind { coins = 1, diamonds, actionPoints, food, parts, jockeyTickets };
    int kind = coins;
    int quantity = 0;
    int item = 0;  // food 1 or 15 to 18; parts of item 1 to 4
};
void sendGift(World& world, Player& to, Gift gift);  // it waits for thirty days, longer if the player's purse is full

// Sends the gifts that rankPrizes() names for the rank, and the mail. If there are none, it sends nothing.
void sendPrize(World& world, Player& to, const std::string& mail, int competition, int rank);

void announce(World& world, const std::string& notice);  // in every chat room

}  // namespace practice
