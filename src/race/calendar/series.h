// The nine race series and how far the player has come in each: a pop-up.
#pragma once

namespace RaceSeriesF {

inline bool gShowSeries = false;
inline bool gCloseSeries = false;

void Start_Series(int lSeries);
void Draw_Series(float lTimeElapsed);

}  // namespace RaceSeriesF
