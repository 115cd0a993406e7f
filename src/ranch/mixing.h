// Mixing: up to five horses leave the ranch to fill the next star of the selected one. While the player chooses them,
// the ranch list stays as it is, so the candidates are rows of that list.
#pragma once

#include <set>
#include <string>

#include "frame/button.h"
#include "ranch/ranch_list.h"
#include "ranch/ranch_table.h"

namespace RanchF {

class Mixing {
  public:
    Mixing();
    Mixing(const Mixing&) = delete;

    void PrepareCombineHorseList();
    void Draw_CombineHorse(int page);
    void Touch(const ControlF::Press& press);

  private:
    void SortCombineList(int lSortBy);
    void CombineHorseSelect(int row);
    void PrepareCombineHorse();
    void Draw_CombineToHorse() const;
    int lCombineTempCoin() const;

    std::string lRanchCombineToName;
    Order candidates;  // as the ranch showed them
    Order lCombineSortNo;
    std::set<int> lCombineSelect;

    ColumnTable table = ranchTable(Showing::candidates);
    Button ButCombineYes, ButCombineNo;
};

}  // namespace RanchF
