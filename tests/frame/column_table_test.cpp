// Taps on a table with columns, on a phone's screen. Saves build/screenshots/column_table.png.
#include "frame/column_table.h"

#include "frame/frame_fixture.h"

namespace {

// A sorted list of 1000 horses with two fixed columns and two pages of further ones. Each frame
// draws the table first and then hands it the press, and chosen keeps the last tap that met a row.
struct TableOfHorses : Frame {
    Table horses;
    Column<std::string> name{horses};
    Column<int> points{horses};
    std::vector<int> order;
    int key = 0;
    ColumnTable table{{30, 132, 831, 434}};
    ColumnTable::Tap chosen;
    int mailed = 0;
    int drawnRows = 0;

    void sortBy(int wanted) {
        // Keys come in pairs: 1 and 2 sort by name, 3 and 4 by points, where taking off 2 gives
        // the same two directions again.
        key = wanted;
        key <= 2 ? PubF::SortArray(name, order, true, key) : PubF::SortArray(points, order, false, key - 2);
    }

    void SetUp() override {
        for (int row = 1; row <= 1000; ++row) {
            horses.append();
            // Names run from 1001 to 2000, all with four digits, so their alphabetical order is
            // the order of the rows.
            name[row] = "Horse " + PubF::CStr(1000 + row);
            points[row] = row * 7 % 1000;
        }
        sortBy(1);
        open(2400, 1080, [&] {
            drawnRows = 0;
            PubF::DrawHeader("Horses", table.page, table.pageCount());
            table.draw(horses.rows(), chosen.position);
            if (const ColumnTable::Tap tap = table.touch(ControlF::readPress())) chosen = tap;
        });
        const auto mail = [&](const Cell& cell) {
            cell.button(PubF::TexPT_icon_email, 20, 16, [&](int row) { mailed = row; });
        };
        table.columns = {{"", 61, showPosition, {}, Tone::green},
                         {PubF::TexPT_Horse_icon, 253, name, {1, 2}, Tone::green}};
        table.pages = {{{"Points", 300, {points, PubF::cell::yellowNumber}, {3, 4, true}}, {"Mail", 196, mail}},
                       {{"Twice", 496, [&](int row) { return points[row] * 2; }}}};
        table.sorting = {&order, &key, [&](int wanted) { sortBy(wanted); }};
        table.marked = [](int row) { return row == 2; };
        table.overRow = [&](const Cell&) { ++drawnRows; };
        step();
    }
};

TEST_F(TableOfHorses, HeadingsSortAndRowsKeepTheirData) {
    // Rows are 60 high and start at 132, so 282 lies in the third. Only 8 of the 1000 are drawn,
    // as 434 / 60 is a little over 7.
    tap(400, 282);
    EXPECT_EQ(chosen.row, 3);
    screenshot("screenshots/column_table");
    EXPECT_EQ(drawnRows, 8);

    tap(200, 110);
    EXPECT_EQ(key, 2);
    tap(400, 160);
    EXPECT_EQ(chosen.position, 1);
    EXPECT_EQ(chosen.row, 1000);

    for (const int expected : {4, 3, 4}) {
        tap(400, 110);
        EXPECT_EQ(key, expected);
    }
    table.nextPage();
    tap(400, 110);  // that heading is on the other page
    EXPECT_EQ(key, 4);
    table.nextPage();
    EXPECT_EQ(table.page, 1);
}

TEST_F(TableOfHorses, ButtonsScrollWithTheirRowsAndHiddenOnesTakeNoTaps) {
    platform::Point kept;
    table.keptScroll = &kept;
    // Row 500 comes to the lower edge: its end at 30000 less the height of 434 gives 29566. It
    // then fills 506 to 566 on the screen, where the tap at 540 meets its button and not the row.
    table.show(500);
    step();
    EXPECT_EQ(kept.y, 500 * 60 - 434);
    tap(675, 540);
    EXPECT_EQ(mailed, 500);
    EXPECT_FALSE(chosen);

    mailed = 0;
    tap(675, 125);  // the cut row's button lies under the heading
    tap(400, 600);
    tap(900, 300);
    EXPECT_EQ(mailed, 0);
    EXPECT_FALSE(chosen);

    // The foot counts as one more position, 1001, but has no horse behind it, so its row is 0.
    table.foot = [](const Cell& cell) { cell.text("Continue"); };
    table.show(1001);
    step();
    tap(400, 540);
    EXPECT_EQ(chosen.position, 1001);
    EXPECT_EQ(chosen.row, 0);
}

}  // namespace
