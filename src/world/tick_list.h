// The horses of the ranch or the farm that may be used up for another one; the player ticks up to five of them. They
// are rows of that list, which stays as it is while the player chooses.
#pragma once

#include <cstdint>
#include <functional>
#include <set>
#include <string_view>

#include "world/pasture.h"

class TickList {
  public:
    static constexpr int most = 5;

    TickList(const Pasture& pasture, ColumnTable table, std::string_view tooMany);  // the message for a sixth
    TickList(const TickList&) = delete;

    bool begin(const std::function<bool(int row)>& offered);  // false: none is
    void draw(int page);
    void drawCount(Area area) const;  // ticked horses can be out of sight
    void touch(const ControlF::Press& press);

    const std::set<int>& ticked() const { return rows; }
    Slots<std::int64_t, most + 1> idsIn(const Column<std::int64_t>& ids) const;  // of those, from 1

  private:
    const Pasture& pasture;
    ColumnTable table;
    std::string_view tooMany;

    Order candidates{0};  // as the list showed them
    Order order{0};
    std::set<int> rows;
};
