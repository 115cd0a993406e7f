// What the numbers and codes of a horse mean to the player: bars, grades, form and period of life.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "race/engine/horse_condition.h"  // CheckHorseStatus

namespace PubF {

// Call it after giving a horse of the stable new values. It works out the horse's bars and condition again, and marks
// the pedigrees as old, because they may show the horse.
void horseChanged(int row);
inline bool pedigreesAreOld = false;  // they are fetched again when the player next opens one

void CalDisplayRatio(int row);  // the bars and the condition of a horse in the stable
int getMaxTopSpeed(int lRunningMethod);
float CalBarRatio(float part, float whole);

// "S", "A+", "A", "B" or "C".
std::string getGreenGrade(int lGreen);
std::string getDirtGrade(int lDirt);
std::string getRainGrade(int lRain);

std::string getPeriod(std::string_view lPeriod);  // how early the horse matures
std::string getPeriodStatusStr(int lStatus);
int CheckZuvaHorseStatus(int lNoofRace, std::string_view lPeriod);  // as CheckHorseStatus, without ageing

int getSeriesColour(std::string_view lSeries);  // of the tag of a race series, 1 to 4
void ClearHorseKingStr();

// The alignment: how well the places in the field that the horse likes suit its running style, from 1, the best, to 12.
// Its bar is filled to (13 - number) / 12.
int getRunningMethodPosNo(int lRunningMethodType, std::string_view lRunningMethodPos);

// These take a horse's row in the stable.
int horseStatus(int row);      // CheckHorseStatus
bool showsAlignment(int row);  // it is known only while the horse is in its prime or does not age
float alignmentRatio(int row);
std::array<int, 4> placesThisMeeting(int row);  // firsts to fourths

}  // namespace PubF

namespace MainScrF {

int CheckHorseChamp(int row);        // 1: it may enter the horse championship that is on
bool CheckisTraining(int lHorseNo);  // it has had its training for the current race

// Times in tenths of a second.
std::string TimeMSecToStr(int lTotalMSec);              // "59.9", "1:00.0"
std::string DispTrainTime(int lTime2, int lTotalTime);  // first part, last part, the whole

}  // namespace MainScrF
