// Rules of thumb about horses and rides. The race itself does not use them.
#pragma once

namespace RunF {

int CalMaxSpeedDependDistance(int land, int distance, int maxSpeed);
float getDefaultMaxPower(float distance);

// How a pace suits a runner: its speed above or below the right one, and its place beside the place that it aims for.
int getSpeedStatus(float overPace, float fastSpeed, float place, int aimedPlace);  // 1 far too fast to 8 far too slow
int getPacingStatusPoint(float overPace, float fastSpeed, float place, int aimedPlace);  // -4 to 3

void ChangeTopPowerDependonSpeed(int horse);
float CheckFrontHorseDistance(int horse);  // to the next runner ahead in its lane, 2000 when the way is free
float CheckHorseBoomLR(int horse);

}  // namespace RunF
