/*
 * Works out the values by which ranch horses are compared and turns a sort key into an order of
 * rows; findSortKeys must run again when a row's grade, percentage, sex or distances change,
 * because sorted reads the stored results.
 */
#include "ranch/ranch_list.h"

namespace RanchF {

void findSortKeys(int row) {
    // Stars weigh 100 each, so 3 stars and 40 per cent give 340, still below 4 stars with 400.
    gRanchSortGrade[row] = gRanchGrade[row] * 100.0 + gRanchGradePer[row];
    gRanchSexInt[row] = gRanchSex[row] == "M" ? 1 : 2;
    gRanchDistance[row] = distanceKey(gRanchMinDistance[row], gRanchMaxDistance[row]);
}

Order sorted(const Order& rows, int key) {
    // Must be tested first: 1 is odd and would otherwise count as the second key of a heading 0.
    if (key == byNumber) return sortedBy(gRanchID, rows, true);
    const bool first = key % 2 == 0;
    // Key 5 becomes 4, byGrade, with first false, which turns the order round.
    switch (first ? key : key - 1) {
        case byName:
            return sortedBy(gRanchName, rows, first);
        case byGrade:
            return sortedBy(gRanchSortGrade, rows, first);
        case byDistance:
            return sortedBy(gRanchDistance, rows, first);
        case bySex:
            return sortedBy(gRanchSexInt, rows, first);
        case byMixValue:
            return sortedBy(gRanchCombine, rows, first);
        case byStyle:
            return sortedBy(gRanchRunningMethod, rows, first);
        case byTurf:  // for the going, the first key shows the best horses first
            return sortedBy(gRanchGreen, rows, !first);
        case byDirt:
            return sortedBy(gRanchDirt, rows, !first);
        case byRain:
            return sortedBy(gRanchRain, rows, !first);
        case bySire:
            return sortedBy(gRanchFather, rows, first);
        case byDam:
            return sortedBy(gRanchMother, rows, first);
        case byType:
            return sortedBy(gRanchBorn, rows, first);
        default:
            // An unknown key gives an empty order, not an unsorted one.
            return {};
    }
}

}  // namespace RanchF
