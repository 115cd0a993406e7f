// Numbers set in pictures: money and counters, the race countdown, level numbers and badges.
#pragma once

#include <cstdint>
#include <string_view>

#include "frame/dates.h"
#include "frame/draw.h"

namespace PubF {

// In the box, 3 at its left, 4 centred, 5 at its right. The ordinary font has the digits and /:m-.%X,+ and the Zuva
// font the digits and :FLUm+.%- ; any other character leaves a gap. Afterwards the tint is gDefaultColor.
void DrawNumber(std::string_view lNumber, int left, int top, int width, int height, int alignment,
                platform::Color color, bool lScroll = false);
void DrawZuvaNumber(std::string_view lNumber, int left, int top, int width, int height, int alignment,
                    platform::Color color, bool lScroll = false);

// Minutes and seconds between two moments; blinks through the last 29 seconds. Returns the seconds, never below 0.
std::int64_t DrawRemindTime(DateTime from, DateTime to, int left, int top, bool lScroll = false);
void DrawTime(DateTime time, int left, int top, bool lScroll = false);  // hours and minutes
const platform::Texture& TexDigit(int digit);

void DrawZuvaRaceNo(int left, int top, int lRaceNo, bool lHighLight);  // the number on the level map

// How many new things wait; nothing below 1.
void DrawQty(int lQty, int left, int top, platform::Color defaultColor, float lTimeElapsed, bool lShrink,
             bool lScroll = false);

}  // namespace PubF
