// The selected mare or stallion gets its readiness back: from up to five recovery horses, which are used up, or for
// diamonds.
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
    std::int64_t lRecover_TempBornFlag() const;  // with the ticked horses
    void PrepareRecoverHorse();
    void Draw_RecoverToHorse() const;

    TickList lRecover_Select{pasture, farmTable(Showing::recoveryHorses), "Breed_5Horse"};
    Button ButRecoverYes, ButRecoverNo, ButCoinToRecover;
};

}  // namespace BreedF
