// Choosing a sire and then a dam. The pair's pedigree follows, and the foal is named there.
#pragma once

#include "breeding/farm_list.h"
#include "breeding/farm_table.h"
#include "frame/button.h"

namespace BreedF {

class Mating {
  public:
    Mating();

    void CheckHaveBornHorse();  // begins, if the farm has a pair that is ready
    void Draw_SelectBorn(int page);
    void Touch(const ControlF::Press& press);

  private:
    void PrepareSelectBornList(BreedingType lBorn);
    void SortSelectBornList(int lSortBy);
    void SelectBornFMID(int position);
    int lSelectBornSelectNo() const;  // the position of the chosen horse, which is lit
    void confirm();
    void Draw_SelectBornToHorse() const;

    Order candidates{0}, lSelectBorn_SortNo{0};  // rows of the farm
    float unseen = 0;  // milliseconds for which a "yes" is still the second half of a double tap

    ColumnTable table = farmTable(Showing::parents);
    Button ButSelectBornYes, ButSelectBornNo;
};

}  // namespace BreedF
