// The races of the two championships. Alone, the player rides a level drawn by lot, on one of its runners or on a horse
// of the stable. Online, players bring their own horses to one of two levels, and a race server moves them all.
#pragma once

#include <cstdint>
#include <string>

#include "frame/dates.h"
#include "frame/text_helpers.h"

namespace ZuvaMainF {

inline int gStoreSelectZuvaLevel = 0;        // the level that was selected before a championship race
inline std::int64_t gZuvaChampNoofRace = 0;  // the player's races in the present championship, without online ones

// The two levels of the online championship, and until when they are offered.
inline std::string gZuvaOnlineEndDate;
inline int gZuvaOnlineLevelNo1 = 0, gZuvaOnlineLevelNo2 = 0;

// The online race that the player is registered for; 0 none. The update count is the server's own, and goes back to it
// when the game asks about the race again.
inline int gZuvaOnlineServerNo = 0, gZuvaOnlineLevelNo = 0, gZuvaOnlineUpdateCount = 0;
// When it starts. If the start has passed, the first value is the time of the server's latest answer.
inline PubF::DateTime gZuvaOnlineStartTime, gZuvaOnlinePlannedStart;
inline int gZuvaOnlineStatus = 0;  // 2 or less: the field is still gathering; 3: the race server is ready
inline int gZuvaOnlineTCPPort = 0;
// The result of this race comes with the race server's last message. If it has not come by this time, the player must
// log in again to learn it.
inline PubF::DateTime gZuvaOnlineResultDue = PubF::DateTime::max();
inline std::int64_t gZuvaOnlineHORID = 0;                                  // the horse that is entered
inline int gZuvaOnlineAddPoint_First = 5, gZuvaOnlineAddPoint_Second = 2;  // to the horse's rating
inline bool gZuvaOnlineUpdateHorseOnly = false;
inline std::string gZuvaOnlineHorseListStr;  // "~3~7~": the players' runners that are known already

void PrepareZuvaOnlineRaceCard(bool lUpdateHorseOnly);  // asks for the whole race, or only for new players in it (Y17)

// To be called when the server has agreed. Both open the race card.
void PrepareZuvaChampStart();
void PrepareZuvaOnlineStart(const PubF::Fields& lArr, int lNo);  // field lNo counts the players' runners that follow

void awaitOnlineResult();  // for a player who has entered an online race; sets when its result is due
void forgetOnlineRace();

}  // namespace ZuvaMainF

namespace ZuvaRaceF {
// Points for a place in the online championship.
inline int gZuvaOnlineChampFirst_AddPoint = 20, gZuvaOnlineChampSecond_AddPoint = 10;
inline int gZuvaOnlineChampThird_AddPoint = 8, gZuvaOnlineChampFourth_AddPoint = 4;
}  // namespace ZuvaRaceF

namespace ZuvaRaceCardF {

inline int gSelectZuvaChampHorse = 0;          // the runner that the player rides
inline int gSelectZuvaChampHorseResultNo = 0;  // the place of that runner in the historic race
inline bool gZuvaRaceSelectHorseMode = false;  // a horse of the stable takes the place of that runner
inline int gViewAdvTime = 0;                   // how often the player may still draw another runner for watching a film

inline PubF::DateTime gZuvaOnlineReconnectTime;  // when the card next asks who has joined

void StartZuvaChampRaceRun();      // hands the championship race to the engine
void ZuvaChampRace_ChangeHorse();  // puts the stable's selected horse in the ridden runner's place
void Random_ZuvaChampHorseNo();    // draws the runner to ride, and puts the player on it
void offerAnotherHorse();          // offers to draw another runner for watching a film

void StartZuvaOnlineRaceRun();
void ChangeZuvaOnlineHorse(const PubF::Fields& lArr, int lNo);

}  // namespace ZuvaRaceCardF
