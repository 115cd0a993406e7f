/*
 * Sets up the columns and pages of the horse list and ties the table to the shared sort order,
 * selection and scroll position. These are copied in before drawing, and the scroll position is
 * copied back afterwards.
 */
#include "world/horse_table.h"

#include "world/horse_columns.h"
#include "world/horses.h"

namespace MainScrF {

using namespace PubF;

HorseTable::HorseTable() {
    using namespace column;
    table.columns = {number(), name(), rating(), condition(), training()};
    table.pages = {
        {speedAndPower(), skills(), distance()},
        {style(), sex(), age(), weight(), trainingCount(1), trainingCount(2)},
        {trainingTime(), comment(), old()},
    };
    // The table holds the address of this object's order, so a copied HorseTable would point into
    // the old one.
    table.sorting = {&order, &gHORSortBy, [](int key) {
                         gHORSortBy = key;
                         SortHorseList();
                     }};
    table.spareRows = 1;
    table.whenEmpty = noHorsesYet;
}

void HorseTable::draw(int page) {
    order.clear();
    for (int position = 0; position <= gStable.rows(); ++position) order.push_back(gHORSortID[position]);
    table.page = page;
    table.list.position.y = gHorseScrollPos;
    // The selection is a row of the stable, so rowOf finds its place in the sorted list.
    table.draw(gStable.rows(), gHORSortID.rowOf(gSelectHorseNo));
    gHorseScrollPos = table.list.position.y;
}

bool HorseTable::touch(const ControlF::Press& press) {
    const ColumnTable::Tap tap = table.touch(press);
    // Saved before the early return, because a press may scroll without selecting a horse.
    gHorseScrollPos = table.list.position.y;
    if (!tap) return false;
    SoundF::effect(SoundF::AudClick);
    gSelectHorseNo = tap.row;
    return true;
}

}  // namespace MainScrF
