// A runner's speed, power, start, cornering and temper as five bars of ten segments, on the race card and in the retry
// box.
#pragma once

#include <string_view>

namespace ZuvaRaceCardF {

enum Ability { kSpeed = 1, kPower, kStarting, kTurnRound, kControl };
inline constexpr int kSegments = 10;

int missingBars(std::string_view reduced, Ability ability);  // of a stable horse, which has a digit for each
void drawSegments(Ability ability, int left, int top, int segments);

inline float gDrawBarInterval = 0;  // every bar that is drawn moves it on, so five blink in 400 ms
inline bool gDrawBarShrinkOn = false;

float abilityOf(Ability lType, int horse);  // before any retry
int segmentsOf(Ability lType, float lValue, std::string_view lRunningMethod);

// What the retries add blinks behind the segments.
void DrawBar(Ability lType, int lLeft, int lTop, float lValue, std::string_view lRunningMethod, int lZuvaRaceRetry);
void drawBars(int horse, int left, int top, int retries);  // all five
void DrawBar_MyHorse();                                    // of the stable's horse in a championship race

}  // namespace ZuvaRaceCardF
