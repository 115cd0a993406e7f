#include "breeding/farm_list.h"

#include <algorithm>

#include "breeding/farm.h"

namespace BreedF {

int selectedRow() {
    return gBHO_Select >= 1 && gBHO_Select < std::ssize(gBHO_SortNo) ? gBHO_SortNo[std::size_t(gBHO_Select)] : 0;
}

int getAddBornFlag(int row) {
    double gain = 40.0 * gBHO_INT[row] + 20.0 * gBHO_G1[row];
    for (auto* series : {&gBHO_SpecialList, &gBHO_SpecialList2, &gBHO_SpecialList3, &gBHO_SpecialList4})
        gain += 50.0 * PubF::Len((*series)[row]);
    return int(std::clamp<double>(gain, std::numeric_limits<int>::min(), ready));
}

int PushBornHorseList() {
    return gBHO_SortNo.emplace_back(gFarm.append());
}

void DeleteBornHorseList(int lArrNo, bool lSort) {
    gFarm.erase(lArrNo);
    gBHO_SortNo = asTheyArrived(gFarm);
    if (!lSort) return;
    SortBornHorseList(gBHO_SortBy);
    gBHO_Select = std::min(gBHO_Select, gFarm.rows());
}

void ClearBornHorseList() {
    gFarm.clear();
    gBHO_SortNo = {0};
    gBHO_Select = 0;
}

void HighlightBreedNo(int lNo) {
    constexpr float rowHeight = 60;
    gBHO_Select = std::max(lNo, 0);
    gBreedScrollPos = {0, float(std::max(gBHO_Select - 1, 0)) * rowHeight};
}

void SortBornHorseList(int lSortBy) {
    gBHO_SortNo = sorted(asTheyArrived(gFarm), lSortBy);
}

Order sorted(const Order& rows, int key) {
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
        default:         return rows;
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
    gBHO_SortGrade[row] = gBHO_Grade[row] * 100.0 + gBHO_GradePer[row];
    gBHO_Select = row;
    gBreedScrollPos.y = endOfList;
    return lNo + recordLength;
}
