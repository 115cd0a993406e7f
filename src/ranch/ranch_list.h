// The horses on the ranch, a row each in the order of their arrival, and the order in which the player sees them.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"
#include "world/pasture.h"

namespace RanchF {

inline Table gRanch;
inline constexpr int recordLength = 23;

inline Column<std::int64_t> gRanchID{gRanch, Field{0}};
inline Column<std::int64_t> gRanchHHCNo{gRanch, Field{1}};  // in the pedigree book
inline Column<std::string> gRanchName{gRanch, Field{2}};
inline Column<int> gRanchGrade{gRanch, Field{3}};     // stars
inline Column<int> gRanchGradePer{gRanch, Field{4}};  // how far mixing has filled the next one
inline Column<std::string> gRanchSex{gRanch, Field{5, false}};
inline Column<int> gRanchMinDistance{gRanch, Field{6}};
inline Column<int> gRanchMaxDistance{gRanch, Field{7}};
inline Column<std::string> gRanchRunningMethod{gRanch, Field{8, false}};  // a digit for each style
inline Column<int> gRanchGreen{gRanch, Field{9}};
inline Column<int> gRanchDirt{gRanch, Field{10}};
inline Column<int> gRanchRain{gRanch, Field{11}};
inline Column<std::string> gRanchFather{gRanch, Field{12}};
inline Column<std::string> gRanchMother{gRanch, Field{13}};
inline Column<int> gRanchCombine{gRanch, Field{14}};                   // per cent that it adds to a mix
inline Column<int> gRanchBorn{gRanch, Field{15}};                      // a BreedingType
inline Column<std::int64_t> gRanchCoinChamp_Count{gRanch, Field{16}};  // not 0: of the coin championship
inline Column<int> gRanchHR{gRanch, Field{17}};                        // coat
inline Column<int> gRanchHair{gRanch, Field{18}};
inline Column<std::string> gRanchSkill{gRanch, Field{19, false}};
inline Column<int> gRanchNotTransfer{gRanch, Field{20}};
inline Column<int> gRanchTransferHorse{gRanch, Field{21}};  // 1: came from another player
inline Column<int> gRanchStatus{gRanch, Field{22}};         // 1: at auction

// Worked out by findSortKeys.
inline Column<double> gRanchSortGrade{gRanch};
inline Column<int> gRanchSexInt{gRanch};
inline Column<double> gRanchDistance{gRanch};
void findSortKeys(int row);

// The first key of each heading; the next one turns the order round. No heading sorts by number.
enum SortKey {
    byNumber = 1,
    byName = 2,
    byGrade = 4,
    byDistance = 6,
    bySex = 8,
    byMixValue = 10,
    byStyle = 12,
    byTurf = 14,
    byDirt = 16,
    byRain = 18,
    bySire = 20,
    byDam = 22,
    byType = 24,
};

inline Order gRanchSortNo{0};
inline int gRanchSortBy = byGrade + 1;
inline int gRanchSelect = 0;
inline platform::Point gRanchScrollPos;

Order sorted(const Order& rows, int key);
inline constexpr Pasture pasture{gRanch, gRanchSortNo, gRanchSortBy, gRanchSelect, gRanchScrollPos, sorted};

// clang-format off
inline int selectedRow() { return pasture.selectedRow(); }
inline int PushRanchList() { return pasture.push(); }
inline void DeleteRanchList(int lArrNo, bool lSort) { pasture.erase(lArrNo, lSort); }
inline void ClearRanchList() { pasture.clear(); }
inline void HighlightRanchNo(int lNo) { pasture.highlight(lNo); }
inline void SortRanchList(int lSortBy) { pasture.sortBy(lSortBy); }
// clang-format on

}  // namespace RanchF
