// A list in which the player ticks up to five horses of the ranch or the farm that will be used up for another horse.
// It keeps the horses' rows, so the list of the ranch or the farm must not change meanwhile.
#pragma once

#include <cstdint>
#include <functional>
#include <set>
#include <string_view>

#include "world/pasture.h"

class TickList {
  public:
    static constexpr int most = 5;

    TickList(const Pasture& pasture, ColumnTable table, std::string_view tooMany);  // the message for a sixth horse
    TickList(const TickList&) = delete;

    bool begin(const std::function<bool(int row)>& offered);  // false: there is no such horse
    void draw(int page);
    void drawCount(Area area) const;  // "2/5": ticked horses may be scrolled out of sight
    void touch(const ControlF::Press& press);

    const std::set<int>& ticked() const { return rows; }
    Slots<std::int64_t, most + 1> idsIn(const Column<std::int64_t>& ids) const;  // of the ticked horses, from 1

  private:
    const Pasture& pasture;
    ColumnTable table;
    std::string_view tooMany;

    Order candidates{0};  // the rows offered, in the order of the pasture's list
    Order order{0};
    std::set<int> rows;
};
