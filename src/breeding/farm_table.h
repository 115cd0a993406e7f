// The three pages of columns in which the farm shows its horses, its recovery horses, and the sires and dams to choose
// from.
#pragma once

#include "frame/column_table.h"

namespace BreedF {

enum class Showing { farm, recoveryHorses, parents };

ColumnTable farmTable(Showing showing);  // the caller sets which rows of the farm list it shows, and their order

}  // namespace BreedF
