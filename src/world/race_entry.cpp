/*
 * Holds the rules for entering a horse in a race: until when, at what weight and fee, and for
 * which prizes. It also adds up the player's saved results of a meeting. Whether a race is closed
 * or past is judged against the current and next race that getCurRaceInfo() last stored, so those
 * must be up to date.
 */
#include "world/race_entry.h"

#include <algorithm>
#include <array>

#include "frame/constants.h"
#include "frame/saved_data.h"
#include "world/club.h"
#include "world/horses.h"
#include "world/meeting_clock.h"
#include "world/player_record.h"

namespace RaceF {
namespace {

using namespace std::chrono_literals;
using namespace PubF;

// The next race closes 30 seconds before the current one starts. If that starts at 12:00:00,
// entries for the next end at 11:59:30.
bool isNextAndClosed(std::int64_t meeting, int race) {
    return meeting == gRAINextCount && race == gRAINextRacNo && gRaceStartTimeCur <= serverNow() + 30s;
}

// The current race counts too, although it has not started yet. With race 7 of meeting 100
// current, race 60 of meeting 99 and race 7 give true, race 8 false.
bool isCurrentOrPast(std::int64_t meeting, int race) {
    return meeting < gRAICount || (meeting == gRAICount && race <= gRAIRacNo);
}

}  // namespace

bool CheckRegisterStop(std::int64_t lRacCount, int lRacNo) {
    return isNextAndClosed(lRacCount, lRacNo) || isCurrentOrPast(lRacCount, lRacNo);
}

int CheckisRacing(int lHorseNo) {
    const std::int64_t meeting = gHORRegisterRaceCount[lHorseNo];
    const int race = gHORRegisterRaceNo[lHorseNo];
    // No entry is stored as 0, which would pass for a past race below, so this test must come
    // first.
    if (meeting == 0 || race == 0) return notRacing;
    if (isNextAndClosed(meeting, race)) return aboutToRace;
    return isCurrentOrPast(meeting, race) ? racing : notRacing;
}

// A horse without an entry also gives false, since meeting 0 lies before the current one. An entry
// for the next race gives true even when that race is closed.
bool CheckHorseRegister(int lHorseNo) {
    return !isCurrentOrPast(gHORRegisterRaceCount[lHorseNo], gHORRegisterRaceNo[lHorseNo]);
}

// Some distances have no exact match among the horses' best ones: 1650 suits 1600 and 1800, 2200
// suits 2400. A distance that is not listed suits every horse.
bool CheckRaceDistance(int lHorseNo, int lDistance) {
    const int best = gHORDistance[lHorseNo];
    switch (lDistance) {
        case 1000:
        case 1200:
            return best <= 1200;
        case 1650:
            return best == 1600 || best == 1800;
        case 2200:
            return best == 2400;
        case 1400:
        case 1600:
        case 1800:
        case 2000:
        case 2400:
            return best == lDistance;
        default:
            return true;
    }
}

// A weight set by the race goes before all else. Otherwise grade one adds 1 for each win in
// gHORG1, grade two adds 2, and grade three half the rating above 80: a rating of 100 adds 10. The
// clamp keeps a rating below 80 from lowering the weight.
int CalHorseWT(int lHorseNo, int lWT, int lClass) {
    if (lWT != 0) return lWT;
    if (lClass < 6 || lClass > 8) return 0;
    const std::int64_t wins = gHORG1[lHorseNo], rating = gHORPoint[lHorseNo];
    const std::int64_t penalty = lClass == 8 ? wins : lClass == 7 ? 2 * wins : (rating - 80) / 2;
    const int most = lClass == 6 && gHORFirst[lHorseNo] == 0 ? 130 : topWeight;
    return static_cast<int>(std::clamp<std::int64_t>(weightForAge + penalty, weightForAge, most));
}

// International races stay ordinary even during a club meeting. The callers below use the result
// as a condition, so ordinaryRace must remain the zero value.
ClubRace CheckGroupChampCount(std::int64_t lRacCount, int lRacGroup, int lRacNo) {
    if (gRaceInt[lRacGroup][lRacNo] != 0) return ordinaryRace;
    if (lRacCount == UserGroupF::gGroupInfo_ChampIn_Count) return clubChampionship;
    return lRacCount == UserGroupF::gGroupInfo_ChampFight_Count ? clubChallenge : ordinaryRace;
}

int getRegisterCredits(std::int64_t lRacCount, int lRacGroup, int lRacNo) {
    // Club races cost half, rounded down: 25 becomes 12.
    return gRaceRegisterCredits[lRacGroup][lRacNo] / (CheckGroupChampCount(lRacCount, lRacGroup, lRacNo) ? 2 : 1);
}

int getRaceFirstPrize(std::int64_t lRacCount, int lRacGroup, int lRacNo) {
    return CheckGroupChampCount(lRacCount, lRacGroup, lRacNo) ? 0 : gRaceFirstCredits[lRacGroup][lRacNo];
}

int getRaceSecondPrize(std::int64_t lRacCount, int lRacGroup, int lRacNo) {
    return CheckGroupChampCount(lRacCount, lRacGroup, lRacNo) ? 0 : gRaceSecondCredits[lRacGroup][lRacNo];
}

// Only race list 1 has series.
int getSeriesRound(int lSeries, int lRacNo) {
    int round = 0;
    // Counts the races of the series up to and including this one. If they are races 5, 20 and 41,
    // race 20 is round 2.
    for (int race = 1; race <= std::min(lRacNo, gNoofRaceList); ++race) round += gRaceSeries[1][race] == lSeries;
    return round;
}

int savedPlace(std::int64_t lRacCount, int lRacNo) {
    return ArrayInt(getData2(SaveDataF::getRaceResult(lRacCount, lRacNo), gSep), 0);
}

int getUserCurPoint(int lGroup, int lRacNo, int lRunNo) {
    constexpr std::array gradeOne{20, 10, 5, 3}, gradeTwo{10, 5, 3, 2}, others{5, 3, 2, 1};
    // Every place outside 1 to 4 earns 1 point, even 0, so callers must first leave out races
    // without a result.
    if (lRunNo < 1 || lRunNo > 4) return 1;
    const int raceClass = gRaceClass[lGroup][lRacNo];
    return (raceClass == 8 ? gradeOne : raceClass == 7 ? gradeTwo : others)[static_cast<std::size_t>(lRunNo - 1)];
}

void getCurResultFromData(std::int64_t lRacCount) {
    const int group = CheckGroupFromRacCount(lRacCount);
    const std::array places{&gCurUserFirst, &gCurUserSecond, &gCurUserThird, &gCurUserFourth, &gCurUserLost};
    // Everything starts from zero, so that a repeated call does not count the results twice.
    for (int* count : places) *count = 0;
    gCurUserPoint = gCurUserINT = gCurUserG1 = gCurUserG2 = gCurUserG3 = 0;
    gCurUserRecord.clear();
    for (int race = 1; race <= gNoofRaceList; ++race) {
        const int place = savedPlace(lRacCount, race);
        // The text gets one character for each race, so its position tells the race. Places from
        // 10 on become Z like a missing result, but still count below.
        gCurUserRecord += place >= 1 && place <= 9 ? CStr(place) : "Z";
        if (place < 1) continue;
        // Fifth and worse share the last counter: place 7 gives index 4, gCurUserLost.
        ++*places[static_cast<std::size_t>(std::min(place, 5) - 1)];
        gCurUserPoint += getUserCurPoint(group, race, place);
        if (place > 1) continue;
        const int raceClass = gRaceClass[group][race];
        // An international win of grade one counts here and again under grade one.
        gCurUserINT += raceClass == 8 && gRaceInt[group][race] == 1;
        gCurUserG1 += raceClass == 8;
        gCurUserG2 += raceClass == 7;
        gCurUserG3 += raceClass == 6;
    }
}

}  // namespace RaceF
