#include "ranch/ranch_list.h"

#include <algorithm>

namespace RanchF {

void findSortKeys(int row) {
    gRanchSortGrade[row] = gRanchGrade[row] * 100.0 + gRanchGradePer[row];
    gRanchSexInt[row] = gRanchSex[row] == "M" ? 1 : 2;
    gRanchDistance[row] = distanceKey(gRanchMinDistance[row], gRanchMaxDistance[row]);
}

int selectedRow() {
    return gRanchSelect >= 1 && gRanchSelect < std::ssize(gRanchSortNo) ? gRanchSortNo[std::size_t(gRanchSelect)] : 0;
}

int PushRanchList() {
    return gRanchSortNo.emplace_back(gRanch.append());
}

void DeleteRanchList(int lArrNo, bool lSort) {
    gRanch.erase(lArrNo);
    gRanchSortNo = asTheyArrived(gRanch);
    if (!lSort) return;
    SortRanchList(gRanchSortBy);
    gRanchSelect = std::min(gRanchSelect, gRanch.rows());
}

void ClearRanchList() {
    gRanch.clear();
    gRanchSortNo = {0};
    gRanchSelect = 0;
}

void HighlightRanchNo(int lNo) {
    constexpr float rowHeight = 60;
    gRanchSelect = std::clamp(lNo, 0, gRanch.rows());
    gRanchScrollPos = {0, float(std::max(gRanchSelect - 1, 0)) * rowHeight};
}

void SortRanchList(int lSortBy) {
    if (Order order = sorted(asTheyArrived(gRanch), lSortBy); !order.empty()) gRanchSortNo = std::move(order);
}

Order sorted(const Order& rows, int key) {
    if (key == byNumber) return sortedBy(gRanchID, rows, true);
    const bool first = key % 2 == 0;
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
        case byTurf:  // the going starts with the best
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
            return {};
    }
}

}  // namespace RanchF
