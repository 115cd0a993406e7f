// What every screen may ask about entries: whether a race still takes them, where a horse stands between its entry and
// its result, what it carries, and what the race costs and pays. Horses are rows of the stable.
#pragma once

#include <cstdint>

namespace RaceF {

bool CheckRegisterStop(std::int64_t lRacCount, int lRacNo);  // entry closes 30 s before the race in front starts

enum Racing { notRacing = 0, racing = 1, aboutToRace = 2 };

// racing: its race is current or already run. aboutToRace: it starts next, and entry has closed.
int CheckisRacing(int lHorseNo);
bool CheckHorseRegister(int lHorseNo);  // entered in a race that is not yet current

bool CheckRaceDistance(int lHorseNo, int lDistance);  // the race suits its best distance

inline constexpr int weightForAge = 126, topWeight = 133;  // pounds
int CalHorseWT(int lHorseNo, int lWT, int lClass);         // lWT: the race's own, 0 for a handicap

// In the meetings of the player's club championships an entry costs half and wins no money, but for international
// races.
enum ClubRace { ordinaryRace = 0, clubChampionship = 1, clubChallenge = 2 };
ClubRace CheckGroupChampCount(std::int64_t lRacCount, int lRacGroup, int lRacNo);
int getRegisterCredits(std::int64_t lRacCount, int lRacGroup, int lRacNo);
int getRaceFirstPrize(std::int64_t lRacCount, int lRacGroup, int lRacNo);
int getRaceSecondPrize(std::int64_t lRacCount, int lRacGroup, int lRacNo);

int getSeriesRound(int lSeries, int lRacNo);

// From the results that are saved on the device.
int savedPlace(std::int64_t lRacCount, int lRacNo);  // of the player's horse, 0 none
void getCurResultFromData(std::int64_t lRacCount);   // sums a meeting up in gCurUser... (world/player_record.h)
int getUserCurPoint(int lGroup, int lRacNo, int lRunNo);

}  // namespace RaceF
