// The horses on the breeding farm. Each has a row in the table, in the order of arrival. gBHO_SortNo is the order in
// which the player sees them.
#pragma once

#include <cstdint>
#include <string>

#include "frame/table.h"
#include "world/pasture.h"

namespace BreedF {

inline Table gFarm;
inline constexpr int recordLength = 24;

inline constexpr int recoveryHorse = racehorse;  // cannot breed, but can be used up to make another horse ready
inline constexpr int ready = 100;
inline constexpr int mostFoals = 5;

inline Column<std::int64_t> gBHO_ID{gFarm, Field{0}};
inline Column<std::string> gBHO_Name{gFarm, Field{1}};
inline Column<int> gBHO_Age{gFarm, Field{2}};
inline Column<std::string> gBHO_Sex{gFarm, Field{3, false}};
inline Column<int> gBHO_BornFlag{gFarm, Field{4}};  // readiness to breed, in per cent
inline Column<int> gBHO_MinDistance{gFarm, Field{5}};
inline Column<int> gBHO_MaxDistance{gFarm, Field{6}};
inline Column<std::string> gBHO_BRunningMethod{gFarm, Field{7, false}};  // a digit for each style
inline Column<int> gBHO_Green{gFarm, Field{8}};
inline Column<int> gBHO_Dirt{gFarm, Field{9}};
inline Column<int> gBHO_Rain{gFarm, Field{10}};
inline Column<int> gBHO_HR{gFarm, Field{11}};  // coat
inline Column<int> gBHO_Hair{gFarm, Field{12}};
inline Column<std::int64_t> gBHO_HHC_No{gFarm, Field{13}};  // in the pedigree book
inline Column<int> gBHO_Grade{gFarm, Field{14}};
inline Column<int> gBHO_GradePer{gFarm, Field{15}};
inline Column<int> gBHO_INT{gFarm, Field{16}};  // wins
inline Column<int> gBHO_G1{gFarm, Field{17}};
inline Column<std::string> gBHO_SpecialList{gFarm, Field{18, false}};  // a digit for each series won
inline Column<std::string> gBHO_SpecialList2{gFarm, Field{19, false}};
inline Column<std::string> gBHO_SpecialList3{gFarm, Field{20, false}};
inline Column<std::string> gBHO_SpecialList4{gFarm, Field{21, false}};
inline Column<int> gBHO_Born{gFarm, Field{22}};     // a BreedingType
inline Column<int> gBHO_Recover{gFarm, Field{23}};  // foals that a mare has had; a stallion's are not counted

// These two are only used for sorting.
inline Column<double> gBHO_Distance{gFarm};
inline Column<double> gBHO_SortGrade{gFarm};

// The sort key of each column heading. The key plus 1 reverses the order.
enum SortKey {
    byName = 2,
    byGrade = 4,
    byType = 6,
    bySex = 8,
    byDistance = 10,
    byStyle = 12,
    byTurf = 14,
    byDirt = 16,
    byRain = 18,
};

inline Order gBHO_SortNo{0};
inline int gBHO_SortBy = byType + 1;
inline int gBHO_Select = 0;
inline platform::Point gBreedScrollPos;

Order sorted(const Order& rows, int key);
inline constexpr Pasture pasture{gFarm, gBHO_SortNo, gBHO_SortBy, gBHO_Select, gBreedScrollPos, sorted};

// clang-format off
inline int selectedRow() { return pasture.selectedRow(); }
inline int PushBornHorseList() { return pasture.push(); }
inline void DeleteBornHorseList(int lArrNo, bool lSort) { pasture.erase(lArrNo, lSort); }
inline void ClearBornHorseList() { pasture.clear(); }
inline void HighlightBreedNo(int lNo) { pasture.highlight(lNo); }
inline void SortBornHorseList(int lSortBy) { pasture.sortBy(lSortBy); }
// clang-format on

inline bool breeds(int row) {
    return gBHO_Born[row] != recoveryHorse;
}
int getAddBornFlag(int row);  // the readiness that a recovery horse gives

}  // namespace BreedF
