// Two views of what the player has won. They need no request. One shows which races of a race list he has won (winning
// all of them is a full win), the other the series that he has won.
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
