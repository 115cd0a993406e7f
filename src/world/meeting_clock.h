// Race meetings follow one another every four hours on the server's clock, 60 races each. From the time alone this
// works out which race is current: the first one that has not started yet.
#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "frame/dates.h"
#include "world/race_calendar.h"

namespace RaceF {

inline constexpr int meetingsInWeek = 7 * 6;

// Which race list a meeting runs, as the server scheduled it; meetings that are not named run list 1.
inline Table gGroupSchedule;
inline Column<std::int64_t> gRGS_RaceCount{gGroupSchedule};
inline Column<int> gRGS_Group{gGroupSchedule};

// The current race, the next and the last one: meeting number, race list and race number.
inline std::int64_t gRAICount = 0, gRAINextCount = 0, gRAILastCount = 0;
inline int gRAIGroup = 1, gRAINextGroup = 1, gRAILastGroup = 1;
inline int gRAIRacNo = 1;
inline std::int64_t gRAINextRacNo = 0, gRAILastRacNo = 0;

inline RaceGrid<PubF::DateTime> gRaceStartTime;  // server time; today's races so far and the 59 to come
inline PubF::DateTime gRaceStartTimeCur = platform::now();
inline PubF::DateTime gLastGetRaceNoDate = platform::now();  // device time of the last look at the clock
inline int gRaceCurRegisterHORNo = 0;                        // the player's horse in the current race, 0 none

void getCurRaceInfo();  // looks at the clock again, at most once a second
int CheckGroupFromRacCount(std::int64_t lRacCount);
int CheckUserRegister(std::int64_t lRacCount, int lRacNo);
PubF::DateTime startOfLastRace();  // in gRaceStartTime, the next meeting's race may have taken its place
bool raceIsOver(std::int64_t meeting, int race, int forSeconds = 0);  // the server has had its result for that long
PubF::DateTime getDateTimeFromRacCount(std::int64_t lRacCount);

struct ScheduledRace {
    std::int64_t meeting = 0;
    int group = 1;
    int number = 1;
    PubF::DateTime start;
};

// The races of the day of `serverTime` up to the current one, which comes last. Needs nothing but its arguments, so
// that servers can use it too.
std::vector<ScheduledRace> racesUntil(PubF::DateTime serverTime, const std::function<int(std::int64_t)>& groupOf);

}  // namespace RaceF
