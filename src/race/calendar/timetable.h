// Sixty races, a row each: the coming ones with their entry buttons, or those of this meeting or the last with the
// player's results.
#pragma once

#include "frame/column_table.h"
#include "frame/dates.h"
#include "race/calendar/entry_rules.h"
#include "world/race_cells.h"

namespace RaceListF {

// The race that was opened last in this meeting, and in the last one. The lists of the two meetings open there. 0: none
// yet.
inline int gCurSelectRaceNo = 0, gLastSelectRaceNo = 0;

struct ListedRace {
    std::int64_t meeting;
    int group;
    int number;
};
ListedRace raceInRow(int row);  // of the timetable on show

bool CheckRacePrizeX2(int lRacNo, PubF::DateTime lRaceStartTime);
bool CheckSeriesHorse(int lGroup, int lRacNo, PubF::DateTime lRaceStartTime);  // a horse can be won in its series

class Timetable {
  public:
    explicit Timetable(std::function<void(Reason advice)> mayEnter);
    Timetable(const Timetable&) = delete;
    Timetable& operator=(const Timetable&) = delete;

    void show(int timeTable);
    void Draw_RaceList();

    ColumnTable table{{30, 150, 831, 421}};

  private:
    using Texture = platform::Texture;
    using Picture = platform::Picture;

    void getRaceResultFromData();
    void drawName(const Cell& cell) const;
    void drawDistance(const Cell& cell) const;
    void drawTimeOrPlace(const Cell& cell) const;
    void drawButton(const Cell& cell);
    void drawEntryButton(const Cell& cell);
    TableColumn prizeColumn(int place) const;
    void drawWonMark(const Cell& cell) const;
    void drawCondition(const Cell& cell) const;
    void enter(int row);

    std::function<void(Reason)> mayEnter;

    struct Saved {
        int place = 0;
        bool bet = false;
    };
    Slots<Saved, 61> lCurRace, lLastRace;  // as the device has saved them
    Saved savedOf(const ListedRace& race) const;
    std::int64_t savedMeeting = 0;  // of lCurRace

    float lRegisterLightInterval = 0;  // ms
    RaceF::DistanceCell distance;
    Texture TexNSP_x2 = Picture::load("NSP_x2");
    Texture TexRC_icon_win_tag_w52 = Picture::load("RC_icon_win_tag_w52");
    Texture TexRC_timetable_bg2_btn = Picture::load("RC_timetable_bg2_btn");
};

}  // namespace RaceListF
