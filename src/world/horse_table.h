// The player's horses as a table, in the stable and in the race list. Order, page and scroll position are the same in
// both.
#pragma once

#include <vector>

#include "frame/column_table.h"

namespace MainScrF {

inline int gSelectHorseListDetail = 1;  // 1 abilities, 2 profile, 3 training times

class HorseTable {
  public:
    HorseTable();
    HorseTable(const HorseTable&) = delete;
    HorseTable& operator=(const HorseTable&) = delete;

    void draw(int page);
    bool touch(const ControlF::Press& press);  // scrolls and sorts; true when a horse was selected

    ColumnTable table{{0, 88, 831, 478}};  // a screen may add pages of its own to the three

  private:
    std::vector<int> order;
};

}  // namespace MainScrF
