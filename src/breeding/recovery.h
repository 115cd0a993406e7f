// The selected mare or stallion gets its readiness back: from up to five recovery horses, which are used up, or for
// diamonds.
#pragma once

#include <set>

#include "breeding/farm_list.h"
#include "breeding/farm_table.h"
#include "frame/message_box.h"

namespace BreedF {

class Recovery {
  public:
    explicit Recovery(MsgBoxF::Question& question);

    void PrepareRecoverList();
    void Draw_HorseRecover(int page);
    void Touch(const ControlF::Press& press);

  private:
    void SortRecoverList(int lSortBy);
    void RecoverSelect(int row);
    std::int64_t lRecover_TempBornFlag() const;  // with the ticked horses
    void PrepareRecoverHorse();
    void Draw_RecoverToHorse() const;

    // Rows of the farm, which stay where they are until the recovery is over.
    Order candidates{0}, lRecover_SortNo{0};
    std::set<int> lRecover_Select;

    ColumnTable table = farmTable(Showing::recoveryHorses);
    Button ButRecoverYes, ButRecoverNo, ButCoinToRecover;
};

}  // namespace BreedF
