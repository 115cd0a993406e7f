// The result "ZuvaRaceResult" of every race of the jockey mode. It tells the server how a race went, and leads to a
// retry, to the replay or back to where the race card was opened.
#pragma once

#include <cstdint>

#include "frame/scenes.h"

namespace ZuvaRaceResultF {

enum ResultScreen { listScreen = 0, retryScreen = 2, missionScreen = 4 };
inline int gRaceResultScreen = listScreen;
inline int gDisplayRetryBox = 0;           // not 0: a retry is offered although the race was won
inline int gZuvaResult_RunningResult = 0;  // the player's place in a championship race

// Of the level race just won.
inline std::int64_t gZuvaResult_RecordTime = 0;
inline int gZuvaResult_ResultNo = 0;      // the runner's historic place when the ride is a new best, else 0
inline int gZuvaResult_UpdateRecord = 0;  // 1: it earns a star

void Prepare_ZuvaRaceFinish();  // reports the win to the server
void SaveRecord();              // offers to keep the ride on the device
void startRetry();              // to be called when the retry is paid for

std::unique_ptr<SceneScript> makeScene();

}  // namespace ZuvaRaceResultF
