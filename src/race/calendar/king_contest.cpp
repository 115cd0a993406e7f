/*
 * Decodes a horse's contest entry, finds the race list of each of its races and tells whether the
 * contest is open. The entry and score pop-ups both build on these functions, and
 * openForSelected() chooses between them by whether the selected horse's entry is empty.
 */
#include "race/calendar/king_contest.h"

#include <tuple>

#include "frame/saved_data.h"
#include "race/calendar/king_entry.h"
#include "race/calendar/king_score.h"
#include "race/calendar/labelled_rows.h"
#include "text/catalogue.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/race_events.h"

namespace HorseKingF {

using namespace PubF;

namespace {

constexpr int raceEvent = 9;
const std::string& start() {
    return RecordF::gRaceEvents_StartDate[raceEvent];
}
const std::string& end() {
    return RecordF::gRaceEvents_EndDate[raceEvent];
}

}  // namespace

std::vector<KingRace> racesOf(std::string_view list) {
    std::vector<KingRace> races;
    // Positions count from 1, so 2 is just behind the "R". "R03010250" gives race 3, place 1 and
    // prize 250.
    for (int at = 2, length = Len(list); at < length; at += 8) {
        const KingRace race{ValInt(Mid(list, at, 2)), ValInt(Mid(list, at + 2, 2)), ValInt(Mid(list, at + 4, 4))};
        if (race.number >= 1 && race.number <= RaceF::gNoofRaceList) races.push_back(race);
    }
    return races;
}

std::vector<int> listsOf(const std::vector<KingRace>& races, std::int64_t horse) {
    std::vector<int> lists;
    std::int64_t earliest = RaceF::gRAICount - RaceF::meetingsInWeek;
    int latestRace = 0;  // the races are listed in the order in which the horse ran them
    for (const KingRace& race : races) {
        // A race number that is not higher than the previous one must belong to a later meeting.
        // For races 5, 8, 3, the 8 may be in the same meeting as the 5, but the 3 is sought from
        // the next one on.
        std::int64_t meeting = earliest + (race.number <= latestRace);
        const std::string result = fieldList(race.place, horse);
        while (meeting <= RaceF::gRAICount && SaveDataF::getRaceResult(meeting, race.number) != result) ++meeting;
        const bool found = meeting <= RaceF::gRAICount;
        lists.push_back(found ? RaceF::CheckGroupFromRacCount(meeting) : 1);
        // A race that was not found leaves the starting point alone, so the following races can
        // still be found.
        if (found) std::tie(earliest, latestRace) = std::pair(meeting, race.number);
    }
    return lists;
}

bool isOpen() {
    // Without the fraction, the last second still counts as open.
    const DateTime now = std::chrono::floor<std::chrono::seconds>(serverNow());
    return isDate(start()) && isDate(end()) && StrToDate(start()) <= now && now <= StrToDate(end());
}

void openForSelected() {
    if (gHORKingHorseList[MainScrF::gSelectHorseNo].empty()) {
        KingRegisterF::Start_KingRegister();
    } else {
        KingScoreF::Start_KingScore();
    }
}

void drawPeriod(int top) {
    constexpr int toTheMinute = 16;
    const bool known = !start().empty() && !end().empty();
    labelled::drawPair(TxtF::Race_Start,
                       known ? Left(ServerToClientDate(start()), toTheMinute) : TxtF::Race_ChampComeSoon,
                       TxtF::Race_End, known ? Left(ServerToClientDate(end()), toTheMinute) : "", top);
}

}  // namespace HorseKingF
