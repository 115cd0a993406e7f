// The two views of what the player has won, which need no server: the races of a full win, and the series.
#pragma once

#include "frame/album.h"
#include "frame/list.h"
#include "world/race_calendar.h"

namespace RecordF {

struct FullWinGrid {
    FullWinGrid() { ChangeFullWinRacGroup(); }

    void ChangeFullWinRacGroup();
    void draw(Album& album);

    int lCurRacGroup = 1;
    Slots<bool, RaceF::gNoofRaceList + 1> lFullWinArr;
    int lFullWinCount = 0;
    std::int64_t lNoofFullWin = 0;
    List list{{30, 150, 831, 418}, 60};

  private:
    void drawRace(Album& album, int race, int left, int top);
};

struct WonSeries {
    void draw(Album& album);

    List list{{30, 88, 831, 478}, 44};
};

}  // namespace RecordF
