// A runner's speed, power, start, cornering and temper as five bars of ten segments, on the race card and in the retry
// box.
#pragma once

#include <string_view>

namespace ZuvaRaceCardF {

enum Ability { kSpeed = 1, kPower, kStarting, kTurnRound, kControl };
inline constexpr int kSegments = 10;

int missingBars(std::string_view reduced, Ability ability);  // of a stable horse; `reduced` has a digit per ability
void drawSegments(Ability ability, int left, int top, int segments);

inline float gDrawBarInterval = 0;  // in ms; each of the five bars adds the frame's time, so they change every 400 ms
inline bool gDrawBarShrinkOn = false;

float abilityOf(Ability lType, int horse);  // without what retries have added
int segmentsOf(Ability lType, float lValue, std::string_view lRunningMethod);

// Draws one bar. At its end, a blinking segment stands for each retry.
void DrawBar(Ability lType, int lLeft, int lTop, float lValue, std::string_view lRunningMethod, int lZuvaRaceRetry);
void drawBars(int horse, int left, int top, int retries);  // all five
void DrawBar_MyHorse();                                    // of the stable's horse in a championship race

}  // namespace ZuvaRaceCardF
