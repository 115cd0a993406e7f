// What every screen does when the player lacks diamonds, coins, action points, room or a VIP level.
#pragma once

#include "net/requests.h"

namespace NewShopF {

void tellNoDiamonds();  // with the shop behind the message
void tellNoCoins();
void lackDiamonds(const NetProcessF::Reply& refusal);  // whose field 1 says how many the player really has

void offerMoreRoom(std::string_view message, int places);  // with the shop behind it
void tellClosedAtThisLevel(std::string_view message);      // the same
void stableRefused(const NetProcessF::Reply& refusal);     // takes no new horse: its name, or no room for it

void buyActionPoints(bool yes);  // for diamonds

}  // namespace NewShopF
