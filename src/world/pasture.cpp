/*
 * Keeps the order, selection and scrolling of a list in step with its table. Entry 0 of `order` is
 * a filler, so positions can index it directly.
 */
#include "world/pasture.h"

#include <algorithm>

int Pasture::selectedRow() const {
    return selected >= 1 && selected < std::ssize(order) ? order[std::size_t(selected)] : 0;
}

int Pasture::push() const {
    return order.emplace_back(horses.append());
}

void Pasture::erase(int row, bool andSort) const {
    horses.erase(row);
    // The old order may name rows that are gone, so it is built anew before sorting.
    order = asTheyArrived(horses);
    if (!andSort) return;
    sortBy(key);
    selected = std::min(selected, horses.rows());
}

void Pasture::clear() const {
    horses.clear();
    order.assign(1, 0);
    selected = 0;
}

void Pasture::highlight(int position) const {
    constexpr float rowHeight = 60;
    selected = std::clamp(position, 0, horses.rows());
    scroll = {0, float(std::max(selected - 1, 0)) * rowHeight};
}

void Pasture::sortBy(int wanted) const {
    // An empty result leaves the order as it was.
    if (Order rows = sorted(asTheyArrived(horses), wanted); !rows.empty()) order = std::move(rows);
}
