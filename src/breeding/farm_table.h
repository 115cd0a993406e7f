// The table with three pages of columns that shows the farm's horses, only the recovery horses, or the sires or dams
// from which the player chooses.
#pragma once

#include "frame/column_table.h"

namespace BreedF {

enum class Showing { farm, recoveryHorses, parents };

ColumnTable farmTable(Showing showing);  // the caller sets which rows of the farm list it shows, and their order

}  // namespace BreedF
