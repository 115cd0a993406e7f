#include "world/meeting_clock.h"

#include <algorithm>
#include <span>

#include "world/horses.h"
#include "world/race_table.h"

namespace RaceF {
namespace {

using namespace std::chrono;

constexpr auto meetingLength = hours(4);
constexpr PubF::DateTime firstMeeting = local_days(year(2008) / 2 / 27);
constexpr PubF::DateTime lastMoment = PubF::DateTime(local_days(year(10000) / 1 / 1)) - 1s;

seconds interval(int group, int number) {
    return seconds(builtInRace(group, number).seconds);
}

// The time from the start of a race until the server has its result.
int secondsFor(int distance) {
    constexpr std::pair<int, int> lengths[] = {{1000, 110}, {1200, 120}, {1400, 130}, {1600, 150},
                                               {1650, 150}, {1800, 160}, {2000, 180}, {2200, 190}};
    for (const auto& [metres, seconds] : lengths)
        if (metres == distance) return seconds;
    return 210;
}

// All 360 races that racesUntil() finds for a day, from race 2 of the first meeting to race 1 of the next day.
std::vector<ScheduledRace> racesOfDay(PubF::DateTime midnight) {
    return racesUntil(midnight + days(1) - 1ms, CheckGroupFromRacCount);
}

}  // namespace

std::vector<ScheduledRace> racesUntil(PubF::DateTime serverTime, const std::function<int(std::int64_t)>& groupOf) {
    std::vector<ScheduledRace> races;
    const PubF::DateTime midnight = floor<days>(serverTime);
    PubF::DateTime time = midnight;  // goes on from meeting to meeting: a longer race list delays all that follow it
    for (int block = 0; block < 6; ++block) {
        ScheduledRace race;
        race.meeting = floor<hours>(midnight - firstMeeting) / meetingLength + block;
        race.group = groupOf(race.meeting);
        // A block has 60 races: from race 2 of a meeting to race 1 of the next. Race 2 starts one interval of race 60
        // after the block's beginning, race 3 one interval of race 1 later, and so on.
        for (int step = 0; step < gNoofRaceList; ++step) {
            if (++race.number > gNoofRaceList) {
                race.group = groupOf(++race.meeting);
                race.number = 1;
            }
            time += interval(race.group, step == 0 ? gNoofRaceList : step);
            race.start = time;
            races.push_back(race);
            if (time >= serverTime) return races;
        }
    }
    return races;
}

void getCurRaceInfo() {
    const PubF::DateTime now = platform::now();
    if (abs(now - gLastGetRaceNoDate) < 1s) return;  // abs, because the device's clock may be set back

    const PubF::DateTime serverTime = PubF::getCurDateTime(now);
    const auto races = racesUntil(serverTime, CheckGroupFromRacCount);
    for (const ScheduledRace& race : races) gRaceStartTime[race.group][race.number] = race.start;
    const ScheduledRace& current = races.back();
    gRAICount = current.meeting;
    gRAIGroup = current.group;
    gRAIRacNo = current.number;
    gRaceStartTimeCur = current.start;

    const bool first = gRAIRacNo == 1;
    gRAILastCount = first ? gRAICount - 1 : gRAICount;
    gRAILastRacNo = first ? gNoofRaceList : gRAIRacNo - 1;
    gRAILastGroup = CheckGroupFromRacCount(gRAILastCount);
    const bool last = gRAIRacNo == gNoofRaceList;
    gRAINextCount = last ? gRAICount + 1 : gRAICount;
    gRAINextRacNo = last ? 1 : gRAIRacNo + 1;
    gRAINextGroup = CheckGroupFromRacCount(gRAINextCount);

    // The next 59 races get the start times that racesUntil() will find for them when their turn comes.
    const PubF::DateTime midnight = floor<days>(serverTime);
    std::vector<ScheduledRace> coming = racesOfDay(midnight);
    if (coming.size() < races.size() + gNoofRaceList)
        std::ranges::copy(racesOfDay(midnight + days(1)), std::back_inserter(coming));
    for (const ScheduledRace& race : std::span(coming).subspan(races.size(), gNoofRaceList - 1))
        gRaceStartTime[race.group][race.number] = race.start;

    gRaceCurRegisterHORNo = CheckUserRegister(gRAICount, gRAIRacNo);
    gLastGetRaceNoDate = now;
}

int CheckGroupFromRacCount(std::int64_t lRacCount) {
    const int group = gRGS_Group[gRGS_RaceCount.rowOf(lRacCount)];
    return group >= 1 && group < gRL_Count ? group : 1;
}

int CheckUserRegister(std::int64_t lRacCount, int lRacNo) {
    for (int row = 1; row <= PubF::gStable.rows(); ++row)
        if (PubF::gHORRegisterRaceCount[row] == lRacCount && PubF::gHORRegisterRaceNo[row] == lRacNo) return row;
    return 0;
}

PubF::DateTime startOfLastRace() {
    // Between the last race and the current one, racesUntil() leaves the interval of the race before the last.
    const int before = gRAILastRacNo == 1 ? gNoofRaceList : static_cast<int>(gRAILastRacNo) - 1;
    return gRaceStartTimeCur - seconds(gRaceNoofSec[gRAIGroup][before]);
}

bool raceIsOver(std::int64_t meeting, int race, int forSeconds) {
    if (std::pair(meeting, race) >= std::pair(gRAICount, gRAIRacNo)) return false;
    if (meeting != gRAILastCount || race != gRAILastRacNo) return true;
    const seconds needed(secondsFor(gRaceDistance[gRAILastGroup][race]) + forSeconds);
    return PubF::serverNow() >= startOfLastRace() + needed;
}

PubF::DateTime getDateTimeFromRacCount(std::int64_t lRacCount) {
    if (lRacCount <= gRAICount) return gRaceStartTimeCur;
    // The number comes from the server. Keep it among the meetings whose date can be shown.
    const std::int64_t meeting = std::clamp<std::int64_t>(lRacCount, 1, (lastMoment - firstMeeting) / meetingLength);
    const auto day = racesOfDay(floor<days>(firstMeeting + (meeting - 1) * meetingLength));
    const auto first = std::ranges::find(day, meeting, &ScheduledRace::meeting);
    return (first == day.end() ? day.back() : *first).start;
}

}  // namespace RaceF
