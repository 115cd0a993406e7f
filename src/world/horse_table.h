// The player's horses as a table, in the stable and in the race list. Order, page and scroll position are the same in
// both.
#pragma once

#include <functional>
#include <string>

#include "frame/column_table.h"
#include "frame/session.h"

namespace MainScrF {

inline int gSelectHorseListDetail = 1;  // 1 abilities, 2 profile, 3 training times

int CheckHorseChamp(int row);                           // 1: it may run in the horse championship of these days
std::string TimeMSecToStr(int lTotalMSec);              // tenths of a second: "58.2", "1:10.5"
std::string DispTrainTime(int lTime2, int lTotalTime);  // first part, last part and whole of a gallop

class HorseTable {
  public:
    HorseTable();
    HorseTable(const HorseTable&) = delete;
    HorseTable& operator=(const HorseTable&) = delete;

    void draw(int page = gSelectHorseListDetail);
    void touch(const ControlF::Press& press);  // scrolls, sorts and selects

    ColumnTable table{{0, 88, 831, 478}};  // a screen may add pages of its own to the three
    bool championshipFirst = false;        // which colours the number of a horse that is also in the horse-king contest
    std::function<bool(const Cell&)> insteadOfTimes;  // true: it has drawn the row's part of page 3

  private:
    using Texture = platform::Texture;
    using Picture = platform::Picture;

    void drawNumber(const Cell& cell) const;
    void drawStamp(const Cell& row) const;
    void drawPace(const Cell& cell) const;
    void drawHandling(const Cell& cell) const;
    void drawStyle(const Cell& cell) const;
    void drawWeight(const Cell& cell) const;
    void drawTimes(const Cell& row) const;

    std::vector<int> order;  // rows by position
    Texture TexLC_memu_stamp_1 = Picture::load("LC_memu_stamp_1" + PubF::gLangStr);
    Texture TexLC_memu_stamp_2 = Picture::load("LC_memu_stamp_2" + PubF::gLangStr);
    Texture TexLC_memu_stamp_3 = Picture::load("LC_memu_stamp_3" + PubF::gLangStr);
    Texture TexMA_small_power_gold = Picture::load("MA_small_power_gold");
    Texture TexMA_small_power_bar1 = Picture::load("MA_small_power_bar1");
    Texture TexMA_small_power_bar2 = Picture::load("MA_small_power_bar2");
    Texture TexMA_small_power_bar3 = Picture::load("MA_small_power_bar3");
    Texture TexMA_style_arrow1 = Picture::load("MA_style_arrow1");
    Texture TexMA_arrow_up = Picture::load("MA_arrow_up");
    Texture TexMA_arrow_down = Picture::load("MA_arrow_down");
};

}  // namespace MainScrF
