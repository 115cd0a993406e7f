// Makes the selected mare or stallion ready to breed again. That costs diamonds, or up to five recovery horses, which
// are used up.
#pragma once

#include "breeding/farm_list.h"
#include "breeding/farm_table.h"
#include "frame/message_box.h"
#include "world/tick_list.h"

namespace BreedF {

class Recovery {
  public:
    explicit Recovery(MsgBoxF::Question& question);

    void PrepareRecoverList();
    void Draw_HorseRecover(int page);
    void Touch(const ControlF::Press& press);

  private:
    std::int64_t lRecover_TempBornFlag() const;  // the selected horse's readiness if the ticked ones are used up
    void PrepareRecoverHorse();
    void Draw_RecoverToHorse() const;

    TickList lRecover_Select{pasture, farmTable(Showing::recoveryHorses), "Breed_5Horse"};
    Button ButRecoverYes, ButRecoverNo, ButCoinToRecover;
};

}  // namespace BreedF
