// The nine race series and how far the player has come in each: a pop-up.
#pragma once

namespace RaceSeriesF {

inline bool gShowSeries = false;
inline bool gCloseSeries = false;
inline int gSelectSeries = 1;

void Start_Series(int lSeries);
void Draw_Series(float lTimeElapsed);

// The row of the player's horse that ran the earliest race of the series in this meeting, 0 none.
int seriesHorse(int series);

}  // namespace RaceSeriesF
