// The player chooses a sire and then a dam. After that, the pair's pedigree opens, where he names the foal.
#pragma once

#include "breeding/farm_list.h"
#include "breeding/farm_table.h"
#include "frame/button.h"

namespace BreedF {

class Mating {
  public:
    Mating();

    void CheckHaveBornHorse();  // starts the choice, if the farm has a pair that is ready
    void Draw_SelectBorn(int page);
    void Touch(const ControlF::Press& press);

  private:
    void PrepareSelectBornList(BreedingType lBorn);
    void SortSelectBornList(int lSortBy);
    void SelectBornFMID(int position);
    int lSelectBornSelectNo() const;  // the position of the chosen horse; 0: it is not in the list
    void confirm();
    void Draw_SelectBornToHorse() const;

    Order candidates{0}, lSelectBorn_SortNo{0};  // rows of the farm

    ColumnTable table = farmTable(Showing::parents);
    Button ButSelectBornYes, ButSelectBornNo;
};

}  // namespace BreedF
