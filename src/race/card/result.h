// The result of a timetable race "RaceResult", and the replays that are kept for it.
#pragma once

#include <cstdint>
#include <string>

namespace RaceResultF {

inline bool gResultReplayMode = false;  // the result is that of the card, and the race scene plays a replay
inline std::int64_t gResult_TPay = 0;   // the Tierce's dividend as the card told it; 0: nobody won

// "N" stands for a race without a replay. The first text of a race stays, until its meeting is five meetings old.
void SaveReplay(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo, const std::string& lReplayStr);
std::string getReplayStr(std::int64_t lRacCount, int lRacNo, std::int64_t lServerNo);  // empty: not kept

}  // namespace RaceResultF
