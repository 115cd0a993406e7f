// The competitions, numbers 1 to 15: when they run, which horses count double, what there is to win.
#pragma once

#include <cstdint>
#include <string>

#include "frame/dates.h"
#include "frame/table.h"

namespace RecordF {

template <class Value>
using ByRaceEvent = Slots<Value, 16>;

inline ByRaceEvent<std::string> gRaceEvents_StartDate, gRaceEvents_EndDate;  // empty: none
inline ByRaceEvent<std::string> gRaceEvents_X2Date;                          // from then on all results count double
inline ByRaceEvent<std::string> gRaceEvents_NextStartDate;
inline ByRaceEvent<int> gRaceEvents_Type;
inline Slots<ByRaceEvent<int>, 7> gRaceEvents_Grade, gRaceEvents_HR;  // [horse 1 to 6 that counts double][event]
inline Slots<ByRaceEvent<std::string>, 7> gRaceEvents_Name;
inline ByRaceEvent<std::string> gRaceEvents_GiftList;
inline ByRaceEvent<std::string> gRaceEvents_USR_Name, gRaceEvents_HOR_Name, gRaceEvents_GRP_Name;  // the last winners
inline std::string gRaceEvents_RefreshTime;  // the list is fetched again after it

// Coins and diamonds for a meeting's best owners, horses and clubs, by place.
inline Slots<std::int64_t, 4> gTopTrainerCredits, gTopHorseCredits;
inline Slots<int, 4> gTopTrainerCoin, gTopHorseCoin;
inline Slots<std::int64_t, 3> gTopGroupCredits;
inline Slots<int, 3> gTopGroupCoin;

void Load_RaceEvents();  // asks the server, at most once an hour
void InitRaceEvents();
void forgetRaceEvents();

std::string eventDate(std::int64_t seconds);  // the servers send dates as seconds from now, -9999 for none

// Dates in this form can be compared as texts.
inline bool raceEventRuns(int event) {
    const std::string now = PubF::DateToStr(PubF::serverNow());
    return gRaceEvents_StartDate[event] < now && now < gRaceEvents_EndDate[event];
}

}  // namespace RecordF

namespace NetProcessF {
void addRaceEventRequests();
}
