// The four running styles, and what a paid retry does for the player's horse: another style, and a little more of
// everything. Both start from the runner's default values, so the retry box, the race and its replay agree.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "frame/table.h"

namespace ZuvaRaceCardF {

struct RunningStyle {
    const char* text = "";                                  // the style's digit, and the pace of four phases in percent
    int topPower = 0;                                       // the greatest power of a horse with this style
    std::array<const char*, 5> places{"", "", "", "", ""};  // what a runner aims for; retries lead to the first
};
inline constexpr Slots<RunningStyle, 5> kRunningStyles{
    RunningStyle{}, RunningStyle{"170405599", 3500, {"~1~2~3~4~", "~1~2~3~", "~1~2~", "~2~3~4~5~", "~3~4~5~6~"}},
    RunningStyle{"250406299", 3600, {"~3~4~5~6~", "~3~4~5~", "~3~4~", "~4~5~6~7~", "~4~5~6~"}},
    RunningStyle{"330406699", 3700, {"~6~7~8~9~", "~7~8~9~10~", "~6~7~8~", "~7~8~9~", "~6~7~"}},
    RunningStyle{"410407499", 3800, {"~8~9~10~11~", "~9~10~11~12~", "~8~9~10~", "~9~10~11~", "~10~11~12~"}}};

int styleDigit(std::string_view lRunningMethod);  // 1 to 4, else 0
int topPowerOf(std::string_view topSpeed);

int getRunningMethodPosToNo(std::string_view lRunningMethod, std::string_view lRunningMethodPos);  // 1 to 5
std::string getNoToRunningMethodPos(std::string_view lRunningMethod, int lNo);
std::string placesOnRetry(int horse, int retries);  // the places that it aims for after so many retries

// Always call both, in this order.
void ChangeRunningMethod(int lHorseNo);  // to RunV.gRacRetryRunningMethod
void RetryAddFlag(int lHorseNo, int lRetryTime);

}  // namespace ZuvaRaceCardF
