// The coin championship "CoinChamp": a cup in three stages. To enter costs diamonds, and the finals share out coins and
// diamonds. The meetings of the stages stand in world/events.h.
#pragma once

#include <memory>

#include "frame/dates.h"
#include "frame/table.h"

class SceneScript;

namespace CoinChampF {

inline PubF::DateTime gCCS_UpdateTime{};  // until then, the championship need not be fetched again
inline void forgetCoinChampionship() {
    gCCS_UpdateTime = {};
}
void openCoinChampionship();
std::unique_ptr<SceneScript> makeScene();

inline std::int64_t gCCS_Register_RaceCount = 0;  // entries close when this meeting begins
inline std::string gCCS_Register_Date;
inline int gCCS_Status = 0;
bool takesEntry();  // whether this player can enter now

inline constexpr int champions = 8;  // in the hall of fame, in slots from 1
inline Slots<int, champions + 1> gCCS_HHC_No, gCCS_HHC_Grade;
inline Slots<std::string, champions + 1> gCCS_HHC_Name;

inline std::int64_t gCCS_TotalCredits = 0, gCCS_TotalCoin = 0;  // coins and diamonds that the finals share out
inline int gCoinChamp_NoofSemPlayer = 0, gCoinChamp_NoofFinalPlayer = 0;  // how many advance to those stages

}  // namespace CoinChampF
