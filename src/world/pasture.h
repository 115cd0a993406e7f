// What the lists of the ranch and the breeding farm have in common: an order that moves no row, and a selected
// position.
#pragma once

#include "world/pasture_columns.h"

struct Pasture {
    Table& horses;
    Order& order;  // who arrives stands last until the next sort
    int& key;
    int& selected;  // a position, 0 none: after a sort it means another horse
    platform::Point& scroll;
    Order (*sorted)(const Order& rows, int key);  // equal ones stay as they stand; empty for an unknown key

    int selectedRow() const;                  // 0: none
    int push() const;                         // returns the new row
    void erase(int row, bool andSort) const;  // otherwise the caller sorts
    void clear() const;
    void highlight(int position) const;  // selects it and scrolls it to the top
    void sortBy(int key) const;
};
