// What every screen does when the player lacks diamonds, coins, action points, room or a VIP level.
#pragma once

#include "net/requests.h"
#include "world/account.h"

namespace NewShopF {

void tellNoDiamonds();  // with the shop behind the message
void tellNoCoins();
void lackDiamonds(const NetProcessF::Reply& refusal);  // whose field 1 says how many the player really has

// Where a player's horses live. Its text says that it is full and, after an empty line, praises a higher VIP level.
struct Quarters {
    std::string_view full, waysToMakeRoom;
    const PubF::ByVIP<int>& places;
};
inline const Quarters ranch{"Ranch_FullAddSpace", "Ranch_MakeRoom", PubF::gVIPMaxRanchHorse};
inline const Quarters stable{"Horse_FullAddSpace", "Horse_MakeRoom", PubF::gVIPMaxHorse};
inline const Quarters farm{"Breed_FullAddSpace", "Breed_MakeRoom", PubF::gVIPMaxBornHorse};

std::int64_t ranchRoom();  // for so many more horses; below 0, no horse may be entered in a race
void tellFull(const Quarters& quarters, std::string text = {});  // another text of that form, if one is given
void offerMoreRoom(const Quarters& quarters);                    // the same, with the shop behind it

void tellOfNewHorses(std::string text);  // and, on a full ranch, how to make room for them

void tellClosedAtThisLevel(std::string_view message);   // with the shop behind it
void stableRefused(const NetProcessF::Reply& refusal);  // takes no new horse: its name, or no room for it

void buyActionPoints(bool yes);  // for diamonds

}  // namespace NewShopF
