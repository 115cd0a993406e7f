// What the lists of the ranch and the breeding farm have in common. Sorting a list changes only `order`: each horse
// keeps its row in the table. A position is a place in that order, from 1.
#pragma once

#include "world/pasture_columns.h"

struct Pasture {
    Table& horses;
    Order& order;  // the row at each position; a new horse comes last until the next sort
    int& key;
    int& selected;  // a position, 0 none; after a sort another horse may be there
    platform::Point& scroll;
    Order (*sorted)(const Order& rows, int key);  // equal horses keep their order; empty for an unknown key

    int selectedRow() const;                  // 0: none
    int push() const;                         // returns the new row
    void erase(int row, bool andSort) const;  // without `andSort`, the caller must sort
    void clear() const;
    void highlight(int position) const;  // selects the horse there and scrolls it to the top
    void sortBy(int key) const;
};
