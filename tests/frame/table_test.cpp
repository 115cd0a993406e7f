/*
 * Checks a table whose columns share one set of rows, numbered from 1. Columns join the table when
 * they are constructed, append() then adds a row to them all, and read() fills them from a list of
 * texts. Row 0 stands for no row, which is also what rowOf() returns when it finds nothing.
 */
#include "frame/table.h"

#include <gtest/gtest.h>

#include "frame/constants.h"

namespace {

// The table is declared first because members are constructed in order and the columns refer to
// it. Field gives the place in a record, and a plain value is what a new row starts with.
struct Horses {
    Table table;
    Column<std::int64_t> id{table, Field{0}};
    Column<std::string> name{table, Field{1}};
    Column<std::string> reduce{table, "99999"};
    Column<int> points{table, 5, Field{2}};
    Column<bool> favourite{table, Field{3}};
};

}  // namespace

TEST(Table, ColumnsShareTheirRows) {
    Horses horses;
    EXPECT_EQ(horses.table.append(), 1);
    EXPECT_EQ(horses.table.append(), 2);
    EXPECT_EQ(horses.reduce[2], "99999");
    EXPECT_EQ(horses.points[2], 5);

    // The record ends before field 3, so favourite becomes false. The last number is too large for
    // an int and is clamped, and E4B8AD are the UTF-8 bytes of 中.
    horses.table.read(2, {"9007199254740993", "2 E4B8AD\x1d", "99999999999"});
    EXPECT_EQ(horses.id[2], 9007199254740993);
    EXPECT_EQ(horses.name[2], "中");
    EXPECT_EQ(horses.points[2], INT32_MAX);
    EXPECT_FALSE(horses.favourite[2]);
    EXPECT_EQ(horses.id.rowOf(9007199254740993), 2);

    horses.table.copy(2, 1);
    horses.table.erase(2);
    EXPECT_EQ(horses.table.rows(), 1);
    EXPECT_EQ(horses.name[1], "中");
    horses.table.clear();
    EXPECT_EQ(horses.id.rowOf(9007199254740993), 0);
}

TEST(Table, MissingRowsReadAsEmptyAndIgnoreWrites) {
    Horses horses;
    horses.table.append();
    for (const int row : {0, 2, -1, 1'000'000}) {
        horses.name[row] = "ghost";
        // The next read must give 0 and not 3, so nothing written to a missing row may linger.
        horses.points[row] += 3;
        horses.table.erase(row);
        horses.table.read(row, {"1"});
        horses.table.copy(1, row);
        EXPECT_EQ(horses.name[row], "");
        EXPECT_EQ(horses.points[row], 0);
    }
    EXPECT_EQ(horses.table.rows(), 1);

    Slots<int, 3> slots{1, 2, 3};
    // Slots count from 0, so 3 is already outside and the write is ignored.
    slots[3] = 9;
    EXPECT_EQ(slots[3], 0);
    EXPECT_EQ(slots[2], 3);
}

TEST(Table, SortsByAColumn) {
    Horses horses;
    for (const int points : {5, 3, 5, 1}) horses.points[horses.table.append()] = points;
    std::vector<int> order;
    // Element 0 is unused and a 0 closes the list. Between them are the rows from the fewest
    // points to the most, and rows 1 and 3, both with 5, keep their order.
    EXPECT_EQ(PubF::SortArray(horses.points, order, false, 1), (std::vector<int>{0, 4, 2, 1, 3, 0}));
}

TEST(Constants, UnknownItemColoursHaveNoPosition) {
    EXPECT_EQ(PubF::itemColorPosition(1), 1);
    EXPECT_EQ(PubF::itemColorPosition(11), 16);
    EXPECT_EQ(PubF::itemColorPosition(2), 0);
}
