// The betting on a race: a crowd that follows the runners' form, the players' tickets, and the odds that both make.
#pragma once

#include <array>

#include "races.h"
#include "request.h"

namespace practice {

std::array<int, 13> betPoints(const Start& start);  // [runner]: how much the crowd bets on it

bool hasTierce(RaceKey race);
int jackpot(RaceKey race);
int tierceDividend(World& world, RaceKey race);  // for one coin; 0 before the race, or if it has no Tierce

bool hasTicket(const Player& player, RaceKey race);
std::vector<RaceKey> racesToCash(const Player& player);  // races for which the player has a ticket that is not cashed

// Only the device that placed a bet asks for its payout. When a player moves to another device, loseTickets() marks his
// tickets. From then on, every login pays those that have won.
void loseTickets(Player& player);
void cashLostTickets(World& world, Player& player);

}  // namespace practice
