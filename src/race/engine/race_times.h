// Race times and margins: limits, standard times, and how both are written.
#pragma once

#include <cstdint>
#include <string>

namespace RunF {

std::int64_t getRacLastTime(float distance, int weather = 0);  // for gRacLastTime, the time limit
std::string DispRacTime(std::int64_t time, int digits);        // "1:02.12"; cut, not rounded
std::string getWinDistance(float margin);                      // "Short head", "2-1/4 body"

}  // namespace RunF

namespace MainF {
std::int64_t getRacStandTime(int raceClass, float distance, int land);  // 0 where there is none
}
