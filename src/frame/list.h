// A list of rows that scrolls under the finger. A place that is drawn and a place that is touched are one definition.
//
//     List races{{45, 150, 784, 430}, 60, {{0, 0, 700, 60}, {705, 3, 78, 53}}};  // two places in a row of 60 units
//     races.draw(count, [&](const List::Row& row) {
//         DrawF::DrawTextScroll(name[row.number], {10, row.top, 690, 60}, 24);
//         DrawF::DrawButtonDown(picture, 705, row.top + 3, row.pressed(1));
//     });
//     if (const auto tap = races.touch(press)) open(tap.row, tap.place);
#pragma once

#include <functional>
#include <vector>

#include "frame/touch.h"
#include "platform/types.h"

class List {
  public:
    // Places are rectangles within a row; without any, the whole row is place 0.
    List(Area area, int rowHeight, std::vector<Area> places = {});

    struct Row {
        int number;  // from 1
        int top;     // design units, in the content of the list
        int height;
        int heldPlace;  // where the finger presses this row, -1 nowhere

        bool pressed(int place = 0) const { return heldPlace == place; }
    };
    struct Tap {
        int row = 0;
        int place = 0;
        explicit operator bool() const { return row != 0; }
    };

    // Draws the rows in sight. `foot` is empty space below the last row.
    template <class DrawRow>
    void draw(int rows, DrawRow drawRow, int foot = 0) {
        const int last = open(rows, foot);
        for (int row = firstInSight(); row <= last; ++row) drawRow(rowAt(row));
        close(foot);
    }
    Tap touch(const ControlF::Press& press);

    // Where a point of the screen lies in the content; nowhere outside the list.
    platform::Point inContent(platform::Point screen) const;

    void show(int row);  // scrolls as little as brings the row into sight

    Area area;
    float rowWidth = 0;  // where the rows are narrower than the area in which the finger drags them
    int blankRows = 0;   // the last so many show only their ground, and are not worth scrolling to
    platform::Point position;
    std::vector<Area> places;
    std::function<int(int row)> heightOf;  // for rows of their own heights, in place of the common one
    ControlF::Target target;

  private:
    int open(int rows, int foot);  // returns the last row in sight
    void close(int foot);
    int firstInSight() const;
    Row rowAt(int row) const;
    int topOf(int row) const;
    int height(int row) const { return heightOf ? heightOf(row) : rowHeight; }
    Tap find(platform::Point screen) const;

    int rowHeight;
    int rows = 0;
    Tap held;
};
