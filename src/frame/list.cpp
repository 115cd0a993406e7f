/*
 * Works out which rows are in sight, scrolls them, and finds the row and place under the finger.
 * The draw template calls open, which stores the row count and clips the content, then hands out
 * the rows and calls close. The search for a tap relies on that stored count, so before the first
 * drawing no tap hits a row. Drawing, touching and show share one scroll position.
 */
#include "frame/list.h"

#include <algorithm>

#include "frame/draw.h"

List::List(Area area, int rowHeight, std::vector<Area> places)
    : area(area), places(std::move(places)), rowHeight(rowHeight) {}

int List::topOf(int row) const {
    if (!heightOf) return (row - 1) * rowHeight;
    int top = 0;
    for (int above = 1; above < row; ++above) top += heightOf(above);
    return top;
}

List::Row List::rowAt(int row) const {
    return {row, topOf(row), height(row), held.row == row ? held.place : -1};
}

int List::open(int count, int foot) {
    rows = count;
    const platform::Rect content{0, 0, rowWidth > 0 ? rowWidth : area.width,
                                 static_cast<float>(topOf(rows + 1) + foot)};
    position = DrawF::BeginScroll(area, position, content);
    int last = firstInSight();
    while (last <= rows && static_cast<float>(topOf(last)) < position.y + area.height) ++last;
    return last - 1;
}

void List::close(int foot) {
    DrawF::EndScroll(foot + blankRows * rowHeight);
}

// Rows of 60 units at position 130 give 130 / 60 = 2, so row 3 comes first. A negative position
// gives row 1.
int List::firstInSight() const {
    if (!heightOf) return std::max(static_cast<int>(position.y) / rowHeight, 0) + 1;
    int row = 1;
    for (int bottom = height(1); row < rows && static_cast<float>(bottom) <= position.y; bottom += height(row)) ++row;
    return row;
}

// In a list 430 high, row 10 of 60 units spans 540 to 600: position 0 becomes 170, and 560 becomes
// 540.
void List::show(int row) {
    const auto top = static_cast<float>(topOf(row));
    const float bottom = top + static_cast<float>(height(row));
    position.y = std::min(std::max(position.y, bottom - area.height), top);
}

platform::Point List::inContent(platform::Point screen) const {
    if (!PubF::CheckInArea(screen, area) || PubF::gScreenRect.width == 0) return ControlF::nowhere;
    return {(screen.x - PubF::ALeft(area.x)) / PubF::AWidth(1) + position.x,
            screen.y / PubF::AHeight(1) - area.y + position.y};
}

List::Tap List::find(platform::Point screen) const {
    const auto [x, y] = inContent(screen);
    for (int row = firstInSight(); row <= rows; ++row) {
        const auto top = static_cast<float>(topOf(row));
        if (top > y) break;
        if (y >= top + static_cast<float>(height(row))) continue;
        if (places.empty()) return x >= 0 && x < area.width ? Tap{row, 0} : Tap{};
        for (std::size_t place = 0; place < places.size(); ++place)
            if (PubF::isMouseOver(places[place], x, y - top)) return {row, static_cast<int>(place)};
        break;
    }
    return {};
}

List::Tap List::touch(const ControlF::Press& press) {
    if (press.scrolls) position.y += ControlF::isMouseMove(PubF::ARect(area), press.moved);
    const ControlF::Press own = target.meant(press);
    // The next drawing passes this on through rowAt, so the pressed place shows one drawing later.
    held = find(own.held);
    return find(own.tapped);
}
