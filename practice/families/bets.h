// The betting on a race: a crowd that follows the runners' form, the players' tickets, and the odds that both make.
#pragma once

#include <array>

#include "races.h"
#include "request.h"

namespace practice {

std::array<int, 13> betPoints(const Start& start);  // [runner]: how much the crowd fancies it

bool hasTierce(RaceKey race);
int jackpot(RaceKey race);
int tierceDividend(World& world, RaceKey race);  // for one coin; 0 before the race, and without a Tierce

bool hasTicket(const Player& player, RaceKey race);
std::vector<RaceKey> racesToCash(const Player& player);  // whose tickets the player has not brought back

// Only the device that placed a bet asks for its payout. Of a player who comes back on another, the logins pay it.
void loseTickets(Player& player);
void cashLostTickets(World& world, Player& player);

}  // namespace practice
