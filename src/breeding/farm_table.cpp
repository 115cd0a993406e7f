/*
 * Builds the three-page table that the farm, recovery and mating lists share, so a column changed
 * here changes in all of them. The variant sets the height, whether a name opens the pedigree, and
 * one column of the first page. Cells read the farm's columns by row, while the caller supplies
 * order and selection.
 */
#include "breeding/farm_table.h"

#include "breeding/farm_list.h"
#include "breeding/pedigree.h"
#include "text/catalogue.h"
#include "world/horse_rules.h"

namespace BreedF {
namespace {

using namespace PubF;
using namespace TxtF;

// Selects the tapped horse as well, so the highlight matches the pedigree on show. There is no
// second horse, hence the 0 and the empty name.
void openPedigree(int row, int position) {
    gBHO_Select = position;
    BreedInfoF::Start_BreedInfo(BreedInfoF::fromFarm, gBHO_HHC_No[row], gBHO_Name[row], 0, "");
}

std::string typeOf(int row) {
    return !breeds(row) ? Horse_Born_0 : gBHO_Born[row] == mare ? Horse_Born_1 : Horse_Born_2;
}

// For a recovery horse, shows how much readiness it would give to another horse.
void drawReadiness(const Cell& cell) {
    if (breeds(cell.row)) return cell.text(CStr(gBHO_BornFlag[cell.row]) + '%', cell::number);
    cell.text('+' + CStr(getAddBornFlag(cell.row)) + '%', cell::yellowNumber);
}

// A recovery horse cannot breed, so it shows 0 whatever its field holds.
int timesBred(int row) {
    return breeds(row) ? gBHO_Recover[row] : 0;
}

void drawSeries(const Cell& cell) {
    constexpr int mostBadges = 5;
    const std::string& won = gBHO_SpecialList[cell.row];
    // Shows the first five digits at most. Badges stand 49 apart, so the fifth starts 201 from the
    // cell's left edge, inside the column's width of 248.
    for (int badge = 0; badge < std::min(Len(won), mostBadges); ++badge) {
        const std::string series = Mid(won, badge + 1, 1);
        const int left = cell.area.left() + 5 + 49 * badge, top = cell.area.top() + 10;
        DrawF::DrawSimpleTexture(TexRC_timetable_serial_tag[getSeriesColour(series)], left, top);
        DrawF::DrawSimpleTexture(TexRC_timetable_serial[ValInt(series)], left, top);
    }
}

}  // namespace

ColumnTable farmTable(Showing showing) {
    const PastureColumns horses{gBHO_Name, gBHO_Sex,         gBHO_BRunningMethod, gBHO_Grade, gBHO_GradePer, gBHO_Born,
                                gBHO_HR,   gBHO_MinDistance, gBHO_MaxDistance,    gBHO_Green, gBHO_Dirt,     gBHO_Rain};
    const bool whole = showing == Showing::farm;
    const bool recovery = showing == Showing::recoveryHorses;
    // The shorter lists leave room below for their controls: the parents' list ends at 132 + 374 =
    // 506, just above the bar that Mating draws at 511.
    ColumnTable table({0, 132, 831, whole ? 434 : recovery ? 314 : 374});
    table.spareRows = whole ? 1 : 0;
    table.whenEmpty = noHorsesYet;
    table.columns = {
        horses.number(),
        horses.name(byName, {.openPedigree = whole ? openPedigree : nullptr}),
    };
    // On the first page, the recovery list swaps the foal count for gBHO_G1, which counts towards
    // the readiness a horse gives. Both columns are 97 wide, so the layout stays the same.
    table.pages = {
        {
            horses.stars(byGrade),
            {Horse_BreedType, 86, {typeOf, cell::text, Align::centre}, {byType, byType + 1}},
            {Horse_BornFigure, 86, drawReadiness},
            recovery ? TableColumn{TexPT_icon_GI, 97, gBHO_G1} : TableColumn{Horse_Recover, 97, timesBred},
        },
        {
            horses.sex(bySex),
            horses.distance(byDistance),
            horses.style(byStyle),
            horses.turf(byTurf),
            horses.dirt(byDirt),
            horses.rain(byRain),
        },
        {
            {TexPT_icon_GIint, 124, {gBHO_INT, cell::yellowNumber}},
            {TexPT_icon_GI, 124, gBHO_G1},
            {User_UserSeries, 248, drawSeries},
        },
    };
    return table;
}

}  // namespace BreedF
