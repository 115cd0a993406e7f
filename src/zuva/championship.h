// The championships, alone and online, as far as their race card meets them.
#pragma once

#include <cstdint>
#include <string>

#include "frame/dates.h"

namespace ZuvaMainF {

inline int gStoreSelectZuvaLevel = 0;        // selected before a championship race took its place
inline std::int64_t gZuvaChampNoofRace = 0;  // that the player has run

inline int gZuvaOnlineStatus = 0;  // 2 or less: the field is still gathering; 3: the race server is ready
inline int gZuvaOnlineTCPPort = 0;
inline std::int64_t gZuvaOnlineHORID = 0;                                  // the horse that is entered
inline int gZuvaOnlineAddPoint_First = 5, gZuvaOnlineAddPoint_Second = 2;  // to its rating
inline bool gZuvaOnlineUpdateHorseOnly = false;
inline std::string gZuvaOnlineHorseListStr;  // "~3~7~": the players' runners that are known already

void PrepareZuvaOnlineRaceCard(bool lUpdateHorseOnly);  // asks for the whole race, or who has joined since (Y17)

}  // namespace ZuvaMainF

namespace ZuvaRaceCardF {

inline int gSelectZuvaChampHorse = 0;          // the runner that the player rides
inline int gSelectZuvaChampHorseResultNo = 0;  // its historic place
inline bool gZuvaRaceSelectHorseMode = false;  // a horse of the stable runs in its stead
inline int gViewAdvTime = 0;                   // further draws that an advert can buy

inline PubF::DateTime gZuvaOnlineReconnectTime;  // of the card's next poll

void StartZuvaChampRaceRun();      // hands the championship race to the engine
void ZuvaChampRace_ChangeHorse();  // puts the stable's horse in the ridden runner's place
void Random_ZuvaChampHorseNo();    // draws the runner to ride, and puts the player on it

}  // namespace ZuvaRaceCardF
