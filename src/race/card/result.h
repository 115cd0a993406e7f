// The result of a timetable race "RaceResult", and the replays and dividends that are kept for it. The race is that of
// the card which was opened last.
#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <string>

class SceneScript;

namespace RaceResultF {

inline std::int64_t gResult_TPay = 0;  // the Tierce's dividend as the card told it; 0: no winner, or none yet

enum View { orderView = 1, dividendView = 2 };
inline int gRaceResultInfo = orderView;

// Place: first, second and third. Quinella Place: first with second, first with third, second with third.
inline float gBetWinResult = 0, gBetPlace1Result = 0, gBetPlace2Result = 0, gBetPlace3Result = 0;
inline float gBetQResult = 0, gBetPQ1Result = 0, gBetPQ2Result = 0, gBetPQ3Result = 0, gBetTResult = 0;
inline constexpr std::array dividends{&gBetWinResult,    &gBetPlace1Result, &gBetPlace2Result,
                                      &gBetPlace3Result, &gBetQResult,      &gBetPQ1Result,
                                      &gBetPQ2Result,    &gBetPQ3Result,    &gBetTResult};

// What is first saved for a race is kept until its meeting is five meetings old. Both get functions return "N" if the
// race has no replay or no dividends, and an empty text if nothing is saved for it.
void SaveReplay(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo, const std::string& lReplayStr);
std::string getReplayStr(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo);
void SaveBetResult(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo, bool lHaveData);
std::string getBetResult(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo);  // "Y": the dividends are set

// Each shows what is kept, tells that there is nothing, or asks the server.
void PrepareReplay();
void PrepareBetResult();

void tidyResult();  // makes order, margins and times in the race state fit to be shown

std::unique_ptr<SceneScript> makeScene();

}  // namespace RaceResultF
