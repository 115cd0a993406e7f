/*
 * Builds the four leading columns from two functions that turn a table row into a race and its
 * race list, so different boxes can share them.
 */
#include "race/calendar/race_columns.h"

#include "text/catalogue.h"
#include "world/race_cells.h"
#include "world/top_bar.h"

namespace RaceF {

std::vector<TableColumn> raceColumns(const std::function<int(int row)>& raceOf,
                                     const std::function<int(int row)>& listOf) {
    // Copies both functions, since the columns are used long after this call has returned.
    const auto name = [=](const Cell& cell) {
        PubF::Draw_RaceName(listOf(cell.row), raceOf(cell.row), cell.area.left() + 8, cell.area.top() + 17);
    };
    // One DistanceCell is kept inside the function and draws every row.
    const auto distance = [=, going = DistanceCell()](const Cell& cell) {
        going.draw(listOf(cell.row), raceOf(cell.row), cell.area.left(), cell.area.top());
    };
    return {
        {"", 43, raceOf, {}, Tone::green},
        {TxtF::Race_RaceName, 253, name, {}, Tone::green},
        {TxtF::Race_Class, 61, [=](int row) { return gradeIcon(listOf(row), raceOf(row)); }, {}, Tone::green},
        {TxtF::Race_Distance, 102, distance, {}, Tone::none},
    };
}

}  // namespace RaceF
