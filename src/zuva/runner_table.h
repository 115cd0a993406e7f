// The twelve runners on the Zuva race card.
#pragma once

#include "frame/album.h"
#include "frame/column_table.h"

namespace ZuvaRaceCardF {

// Makes the table for the present view, row height and kind of race. `shown` is the runner whose row is lit.
ColumnTable runnerTable(Album& album, const int& shown);

void drawOnlineProfile(Album& album, int horse);  // of a player's horse, below the television

}  // namespace ZuvaRaceCardF
