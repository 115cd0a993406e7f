/*
 * Turns reply records into farm rows and puts rows in the order that the player asks for. Records
 * fill the columns through their field numbers; two further columns are computed here, because
 * grade and distance each need two fields to sort by.
 */
#include "breeding/farm_list.h"

#include <algorithm>

#include "breeding/farm.h"

namespace BreedF {

// One win and one in gBHO_G1 give 40 + 20 = 60; a digit in a series list would add 50, and the sum
// stops at 100. Adding in double avoids int overflow before the clamp.
int getAddBornFlag(int row) {
    double gain = 40.0 * gBHO_INT[row] + 20.0 * gBHO_G1[row];
    for (auto* series : {&gBHO_SpecialList, &gBHO_SpecialList2, &gBHO_SpecialList3, &gBHO_SpecialList4})
        gain += 50.0 * PubF::Len((*series)[row]);
    return int(std::clamp<double>(gain, std::numeric_limits<int>::min(), ready));
}

Order sorted(const Order& rows, int key) {
    // An odd key means the reverse of the even key below it: 9 sorts by sex like 8, but backwards.
    // The three ground columns pass the opposite flag.
    const bool first = key % 2 == 0;
    const auto by = [&](const auto& column) { return sortedBy(column, rows, first); };
    const auto bestFirst = [&](const auto& column) { return sortedBy(column, rows, !first); };
    // clang-format off
    switch (first ? key : key - 1) {
        case byName:     return by(gBHO_Name);
        case byGrade:    return by(gBHO_SortGrade);
        case byType:     return by(gBHO_Born);
        case bySex:      return by(gBHO_Sex);
        case byDistance: return by(gBHO_Distance);
        case byStyle:    return by(gBHO_BRunningMethod);
        case byTurf:     return bestFirst(gBHO_Green);
        case byDirt:     return bestFirst(gBHO_Dirt);
        case byRain:     return bestFirst(gBHO_Rain);
        default:         return {};
    }
    // clang-format on
}

}  // namespace BreedF

int NetProcessF::ChangeBornHorseInfo(const PubF::Fields& fields, int lNo) {
    using namespace BreedF;
    constexpr float endOfList = 100'000;
    const int row = PushBornHorseList();
    gFarm.read(row, fields, lNo);
    gBHO_Distance[row] = distanceKey(gBHO_MinDistance[row], gBHO_MaxDistance[row]);
    // Grade 3 with 45 per cent becomes 345, so the percentage decides between horses of equal
    // grade.
    gBHO_SortGrade[row] = gBHO_Grade[row] * 100.0 + gBHO_GradePer[row];
    gBHO_Select = row;
    gBreedScrollPos.y = endOfList;
    return lNo + recordLength;
}
