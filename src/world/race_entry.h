// What the screens need to know about entering a horse in a race: whether the race still takes entries, whether the
// horse waits for its race or runs, which weight it carries, and what the race costs and pays. A horse is given by its
// row in the stable.
#pragma once

#include <cstdint>

namespace RaceF {

bool CheckRegisterStop(std::int64_t lRacCount, int lRacNo);  // entry closes 30 s before the start of the previous race

enum Racing { notRacing = 0, racing = 1, aboutToRace = 2 };

// racing: its race is current or already run. aboutToRace: it starts next, and entry has closed.
int CheckisRacing(int lHorseNo);
bool CheckHorseRegister(int lHorseNo);  // entered in a race that is not yet current

bool CheckRaceDistance(int lHorseNo, int lDistance);  // the race suits its best distance

inline constexpr int weightForAge = 126, topWeight = 133;  // pounds
int CalHorseWT(int lHorseNo, int lWT, int lClass);         // lWT: the race's set weight, 0 for a handicap

// While the player's club is in a championship, entering a race of that meeting costs half, and the race pays no money.
// International races are not part of the championship.
enum ClubRace { ordinaryRace = 0, clubChampionship = 1, clubChallenge = 2 };
ClubRace CheckGroupChampCount(std::int64_t lRacCount, int lRacGroup, int lRacNo);
int getRegisterCredits(std::int64_t lRacCount, int lRacGroup, int lRacNo);
int getRaceFirstPrize(std::int64_t lRacCount, int lRacGroup, int lRacNo);
int getRaceSecondPrize(std::int64_t lRacCount, int lRacGroup, int lRacNo);

int getSeriesRound(int lSeries, int lRacNo);

// From the results that are saved on the device.
int savedPlace(std::int64_t lRacCount, int lRacNo);       // of the player's horse, 0 none
void getCurResultFromData(std::int64_t lRacCount);        // sums a meeting up in gCurUser... (world/player_record.h)
int getUserCurPoint(int lGroup, int lRacNo, int lRunNo);  // points for place lRunNo

}  // namespace RaceF
