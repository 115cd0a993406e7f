// What every screen does when the player lacks diamonds, coins, action points, room or a VIP level.
#pragma once

#include "net/requests.h"
#include "world/account.h"

namespace NewShopF {

void tellNoDiamonds();  // also opens the shop behind the message
void tellNoCoins();
void lackDiamonds(const NetProcessF::Reply& refusal);  // field 1 says how many the player really has

// Whether a VIP level above the player's allows more.
template <class Value>
bool higherLevelHelps(const PubF::ByVIP<Value>& allowed, Value now) {
    for (int level = 0; level < allowed.count(); ++level)
        if (level > PubF::gUserVIP && allowed[level] > now) return true;
    return false;
}

// These messages end with the advice to raise the VIP level, which is left out if no higher level would help. `prices`
// are those of each level; -1 means closed.
void tellNoRoomForCoins();
void tellNoRoomForDiamonds();
void tellClosedAtThisLevel(std::string_view message, const PubF::ByVIP<int>& prices);
void offerHigherLevel(std::string_view message,
                      const PubF::ByVIP<int>& prices);  // also opens the shop behind the message

// A place where a player's horses live. The text `full` says that it is full and, after an empty line, recommends a
// higher VIP level.
struct Quarters {
    std::string_view full, waysToMakeRoom;
    const PubF::ByVIP<int>& places;
};
inline const Quarters ranch{"Ranch_FullAddSpace", "Ranch_MakeRoom", PubF::gVIPMaxRanchHorse};
inline const Quarters stable{"Horse_FullAddSpace", "Horse_MakeRoom", PubF::gVIPMaxHorse};
inline const Quarters farm{"Breed_FullAddSpace", "Breed_MakeRoom", PubF::gVIPMaxBornHorse};

std::int64_t ranchRoom();  // for how many more horses; below 0, no horse may enter a race
void tellFull(const Quarters& quarters, std::string text = {});  // `text` replaces quarters.full, in the same form
void offerMoreRoom(const Quarters& quarters);                    // also opens the shop behind the message

void tellOfNewHorses(std::string text);  // on a full ranch, the message also says how to make room

void stableRefused(const NetProcessF::Reply& refusal);  // because of the new horse's name, or for lack of room

void buyActionPoints(bool yes);  // for diamonds

}  // namespace NewShopF
