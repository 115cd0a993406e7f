// Mixing: up to five horses leave the ranch to fill the next star of the selected one.
#pragma once

#include <string>

#include "frame/button.h"
#include "ranch/ranch_list.h"
#include "ranch/ranch_table.h"
#include "world/tick_list.h"

namespace RanchF {

class Mixing {
  public:
    Mixing();
    Mixing(const Mixing&) = delete;

    void PrepareCombineHorseList();
    void Draw_CombineHorse(int page);
    void Touch(const ControlF::Press& press);

  private:
    void PrepareCombineHorse();
    void Draw_CombineToHorse() const;
    int lCombineTempCoin() const;

    std::string lRanchCombineToName;
    TickList lCombineSelect{pasture, ranchTable(Showing::candidates), "RanchMix_5Horse"};
    Button ButCombineYes, ButCombineNo;
};

}  // namespace RanchF
