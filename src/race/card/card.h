// The race card "RaceCard": the twelve runners of a timetable race, the bets on it, and the way to its start.
// openRaceCard() in open_card.h opens it.
#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "frame/dates.h"
#include "frame/scenes.h"
#include "frame/table.h"
#include "race/card/open_card.h"

namespace RaceCardF {

enum View { runnerView = 0, informationView = 1, betView = 2 };
inline int gRaceCardInfo = runnerView;
inline bool gRaceCardDefaultBet = false;  // the card opens on the bets
enum Box { noBox = 0, customBox = 1, runningMethodBox = 3 };
inline int gRaceCardScreen = noBox;
inline int gHeight = 40;  // of a row; 60 when zoomed

// The race, as the calendar has it.
inline int gCur_RaceInt = 0, gCur_RaceClass = 0, gCur_RaceSeries = 0;
inline int gCur_RaceDistance = 0, gCur_RaceLand = 0, gCur_RaceFirstCredits = 0;
inline std::string gCur_RaceRacecourse;
inline bool gRacingHaveResult = false;  // the race was over when its card was opened

// For a player who rides.
inline std::string gEasyControlBox;          // the control modes on offer
inline bool gEasyControlBox_Select = false;  // the player has not seen them yet
inline int gChangeRunningMethod = 1;         // chosen in the box
inline std::string gJockeyGuideStr;          // instructions for the jockey

// The race server.
inline bool gConnectOnlineServer = false;  // joined
inline PubF::DateTime gOnlineStartTime;    // on the device's clock

// Live odds.
inline Slots<std::int64_t, 5> gBetUpdateCount;  // [pool]: the server's number for the latest odds
inline bool gFirstLoadBetInfo = true;           // none have come yet
inline bool gGetBetPayInfo = false;             // the connection has failed: no new odds are asked for
inline int gRefreshBetPayInfoRemindTime = 0;    // seconds before the start at which they are due again

void StartOnlineRacingRun(int lInt, int lClass, int lDistance, int lLand, int lSeries);  // tells the race engine

std::unique_ptr<SceneScript> makeScene();

}  // namespace RaceCardF
