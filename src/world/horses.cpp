/*
 * Sorts the stable's list and removes horses from it. Sorting leaves the rows where they are and
 * rewrites only gHORSortID.
 */
#include "world/horses.h"

#include <algorithm>
#include <vector>

#include "world/account.h"

namespace MainScrF {
namespace {

enum Direction { ascending = 1, descending = 2 };

std::vector<int> sorted(int by) {
    using namespace PubF;
    std::vector<int> order;
    const int direction = by % 2 == 1 ? ascending : descending;
    const auto sort = [&](const auto& column, bool asText = false) { SortArray(column, order, asText, direction); };
    // Halving joins the two codes of a heading: 3 and 4 both give 2, the rating, and the even 4
    // sorts it descending. A code without a case leaves the order empty.
    switch ((by + 1) / 2) {
        case 1:
            sort(gHORName, true);
            break;
        case 2:
            sort(gHORPoint);
            break;
        case 3:  // the best condition has the lowest number
            SortArray(gHORCondition, order, false, by == 5 ? descending : ascending);
            break;
        case 5:
            sort(gHORRunningMethod, true);
            break;
        case 6:
            sort(gHORSex, true);
            break;
        case 7:
            sort(gHORAge);
            break;
        case 8:
            sort(gHORDistance);
            break;
        case 9:
            sort(gHORWeight);
            break;
        case 10:
            sort(gHORSortSPRatio);
            break;
        case 11:
            sort(gHORSortSTCRatio);
            break;
        case 12:
            sort(gHORTrainTime2);
            break;
        default:
            break;
    }
    return order;
}

}  // namespace

void SortHorseList() {
    const std::vector<int> order = sorted(PubF::gHORSortBy);
    // Places count from 1, so entry 0 is skipped. An empty order leaves the list as it was.
    for (std::size_t place = 1; place < order.size(); ++place) PubF::gHORSortID[static_cast<int>(place)] = order[place];
}

void DeleteHorseInfo(int row) {
    PubF::gStable.erase(row);
    // If row 5 of 5 was selected, the selection moves to 4; an empty stable gives 0.
    gSelectHorseNo = std::min(gSelectHorseNo, PubF::gStable.rows());
    SortHorseList();
}

void ClearHorseInfo() {
    PubF::gStable.clear();
    // H01 sends this number, so the next fetch starts from the beginning again.
    PubF::gHorseInfoLastNo = 0;
    gSelectHorseNo = 0;
}

}  // namespace MainScrF
