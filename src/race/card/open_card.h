// Which race the race card "RaceCard" holds, and the way to it.
#pragma once

#include <cstdint>

namespace RaceCardF {

inline int gRaceCardRaceType = 0;        // 1: the runners of this race are all there
inline std::int64_t gRaceCardCount = 0;  // meeting
inline int gRaceCardGroup = 1;
inline int gRaceCardRacNo = 0;
inline std::int64_t gRaceCardServerNo = 0;
inline bool gAskedBeforeStart = false;  // the player opened the card before the race began, even if it has begun since

bool holdsRace(std::int64_t meeting, int race);
void openRaceCard(std::int64_t meeting, int race);  // fetches the runners first, unless it holds that race
void leaveZuvaModes();                              // otherwise a timetable race would show the lessons of a level

void forgetCard();

}  // namespace RaceCardF
