// A list of rows that the finger scrolls. Each row can have several places that can be tapped, such as buttons.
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
        int heldPlace;  // the place in this row that the finger presses, -1: none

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

    // Where a point of the screen lies in the content. Returns ControlF::nowhere for a point above or below the list.
    platform::Point inContent(platform::Point screen) const;

    void show(int row);  // scrolls just far enough to show this row

    Area area;
    float rowWidth = 0;  // 0: as wide as the list
    int blankRows = 0;   // how many rows at the end are empty, so that no sign needs to point to them
    platform::Point position;
    std::vector<Area> places;
    std::function<int(int row)> heightOf;  // if set, each row has its own height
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
