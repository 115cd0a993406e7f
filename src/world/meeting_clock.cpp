#include "world/meeting_clock.h"

#include <algorithm>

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

// From the start until the server has the result.
int secondsFor(int distance) {
    constexpr std::pair<int, int> lengths[] = {{1000, 110}, {1200, 120}, {1400, 130}, {1600, 150},
                                               {1650, 150}, {1800, 160}, {2000, 180}, {2200, 190}};
    for (const auto& [metres, seconds] : lengths)
        if (metres == distance) return seconds;
    return 210;
}

}  // namespace

std::vector<ScheduledRace> racesUntil(PubF::DateTime serverTime, const std::function<int(std::int64_t)>& groupOf) {
    std::vector<ScheduledRace> races;
    const PubF::DateTime midnight = floor<days>(serverTime);
    PubF::DateTime time = midnight;  // runs on through the day: lists of unequal length shift the meetings after them
    for (int block = 0; block < 6; ++block) {
        ScheduledRace race;
        race.meeting = floor<hours>(midnight - firstMeeting) / meetingLength + block;
        race.group = groupOf(race.meeting);
        // Race 2 follows the block's start by the interval of race 60, race 3 by that of race 1 more, and so on.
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
    if (duration_cast<seconds>(now - gLastGetRaceNoDate) < 1s) return;

    const auto races = racesUntil(PubF::getCurDateTime(now), CheckGroupFromRacCount);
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

    // The races to come: each follows the one before it by that one's own interval.
    const int followingGroup = CheckGroupFromRacCount(gRAICount + 1);
    PubF::DateTime time = gRaceStartTimeCur;
    for (int position = gRAIRacNo + 1; position < gRAIRacNo + gNoofRaceList; ++position) {
        const bool following = position > gNoofRaceList;
        const int group = following ? followingGroup : gRAIGroup;
        const int number = following ? position - gNoofRaceList : position;
        time += interval(group, number == 1 ? gNoofRaceList : number - 1);
        gRaceStartTime[group][number] = time;
    }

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

bool raceIsOver(std::int64_t meeting, int race, int forSeconds) {
    if (std::pair(meeting, race) >= std::pair(gRAICount, gRAIRacNo)) return false;
    if (meeting != gRAILastCount || race != gRAILastRacNo) return true;
    const PubF::DateTime start = gRaceStartTimeCur - seconds(gRaceNoofSec[gRAIGroup][race]);
    return PubF::serverNow() >= start + seconds(secondsFor(gRaceDistance[gRAILastGroup][race]) + forSeconds);
}

PubF::DateTime getDateTimeFromRacCount(std::int64_t lRacCount) {
    PubF::DateTime time = gRaceStartTimeCur;
    if (lRacCount <= gRAICount) return time;
    for (int number = gRAIRacNo + 1; number <= gNoofRaceList; ++number) time += interval(gRAIGroup, number);
    // The number comes from a server: hold it to what the calendar can show.
    const std::int64_t most = std::max<std::int64_t>(0, (lastMoment - time) / meetingLength);
    const std::int64_t meetings = std::min(lRacCount, gRAICount + 1 + most) - gRAICount - 1;
    return std::min(time + meetings * meetingLength, lastMoment);
}

}  // namespace RaceF
