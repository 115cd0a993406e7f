/*
 * Describes the list of horses as one ColumnTable: number and name stand outside the pages, and
 * the other columns are spread over three of them. The small functions before ranchTable() draw,
 * colour or word single cells, looking the horse up by row in the gRanch arrays when they are
 * called. The ranch and the smaller choice of horses to mix share this table and differ in height,
 * spare row, name cell and running styles.
 */
#include "ranch/ranch_table.h"

#include "breeding/pedigree.h"
#include "ranch/ranch_list.h"
#include "text/catalogue.h"
#include "world/account.h"
#include "world/pasture_columns.h"

namespace RanchF {
namespace {

using namespace TxtF;
using platform::Picture;

bool ofCoinChampionship(int row) {
    return gRanchCoinChamp_Count[row] != 0;
}

// Yellow wins over light blue, and light blue stops at VIP level 1: at level 2 a horse whose
// transfer mark is 1 stays white.
platform::Color nameColor(int row) {
    if (ofCoinChampionship(row)) return DrawF::yellow;
    return gRanchTransferHorse[row] == 1 && PubF::gUserVIP <= 1 ? DrawF::lightBlue : DrawF::white;
}

// The pedigree is looked up by row but the selection is kept as a position, so the two must not be
// swapped.
void openPedigree(int row, int position) {
    gRanchSelect = position;
    BreedInfoF::Start_BreedInfo(BreedInfoF::fromRanch, gRanchHHCNo[row], gRanchName[row], 0, "");
}

void drawMixValue(const Cell& cell) {
    if (const int percent = gRanchCombine[cell.row])
        DrawF::DrawTextScroll(PubF::CStr(percent) + '%', cell.area.inset(7, 0), 20, Align::centre);
}

std::string typeOf(int row) {
    return gRanchBorn[row] == mare ? Horse_Born_1 : gRanchBorn[row] == stallion ? Horse_Born_2 : Horse_Run;
}

TableColumn mayTransfer() {
    const auto mark = [tick = Picture::load("BE_bet_bar_4_tick"),
                       cross = Picture::load("BE_bet_bar_4_cross")](int row) {
        // A stallion gets the cross whatever its transfer flag says.
        return gRanchBorn[row] == stallion || gRanchNotTransfer[row] == 1 ? cross : tick;
    };
    return {Horse_AllowTransfer, 130, mark};
}

}  // namespace

ColumnTable ranchTable(Showing showing) {
    using Styles = PastureColumns::Styles;
    const PastureColumns horses{gRanchName, gRanchSex, gRanchRunningMethod, gRanchGrade,       gRanchGradePer,
                                gRanchBorn, gRanchHR,  gRanchMinDistance,   gRanchMaxDistance, gRanchGreen,
                                gRanchDirt, gRanchRain};
    const bool whole = showing == Showing::ranch;
    ColumnTable table({0, 132, 831, whole ? 434 : 354});
    table.spareRows = whole ? 1 : 0;
    table.columns = {
        horses.number(),
        whole ? horses.name(byName, {openPedigree, nameColor, ofCoinChampionship})
              : horses.name(byName, {.color = nameColor}),
    };
    // A sort pair is written as an order and that order plus one, so both must stay neighbours
    // where they are numbered.
    table.pages = {
        {
            horses.stars(byGrade),
            horses.distance(byDistance),
            horses.sex(bySex),
            {Horse_Combine, 52, drawMixValue, {byMixValue, byMixValue + 1}},
        },
        {
            {Horse_BreedType, 97, {typeOf, PubF::cell::text, Align::centre}, {byType, byType + 1}},
            horses.style(byStyle, whole ? Styles::all : Styles::first),
            horses.turf(byTurf),
            horses.dirt(byDirt),
            horses.rain(byRain),
            mayTransfer(),
        },
        {
            {Horse_Father, 248, gRanchFather, {bySire, bySire + 1}},
            {Horse_Mother, 248, gRanchMother, {byDam, byDam + 1}},
        },
    };
    return table;
}

}  // namespace RanchF
