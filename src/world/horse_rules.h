// What the numbers and codes of a horse mean to the player: bars, grades, form and period of life.
#pragma once

#include <string>
#include <string_view>

#include "race/engine/horse_condition.h"  // CheckHorseStatus

namespace PubF {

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

// Where in the field the horse likes to lie: 1 in front to 12; the bar is filled to (13 - number) / 12.
int getRunningMethodPosNo(int lRunningMethodType, std::string_view lRunningMethodPos);

}  // namespace PubF
