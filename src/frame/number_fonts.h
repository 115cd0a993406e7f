// Numbers set in pictures: money and counters, the race countdown, level numbers and badges.
#pragma once

#include <cstdint>
#include <string_view>

#include "frame/dates.h"
#include "frame/draw.h"

namespace PubF {

// The ordinary font has the digits and /:m-.%X,+ and the Zuva font the digits and :FLUm+.%- ; any other character
// leaves a gap. A number that is too wide for its area is drawn narrower.
void DrawNumber(std::string_view lNumber, Area area, Align align = Align::centre, platform::Color color = DrawF::white);
void DrawZuvaNumber(std::string_view lNumber, Area area, Align align = Align::centre,
                    platform::Color color = DrawF::white);

// Minutes and seconds between two moments. Outside of lists, they blink through the last 29 seconds. Returns the
// seconds, never below 0.
std::int64_t DrawRemindTime(DateTime from, DateTime to, int left, int top);
void DrawTime(DateTime time, int left, int top);  // hours and minutes
const platform::Texture& TexDigit(int digit);

void DrawZuvaRaceNo(int left, int top, int lRaceNo, bool lHighLight);  // the number on the level map

// A badge that says how many new things there are. Below 1, nothing is drawn.
void DrawQty(int lQty, int left, int top, bool blinks = false);

}  // namespace PubF
