// The three pages of columns in which the farm shows its horses, its recovery horses, and the sires and dams to choose
// from.
#pragma once

#include "frame/column_table.h"

namespace BreedF {

enum class Showing { farm, recoveryHorses, parents };

ColumnTable farmTable(Showing showing);  // its rows are those of the farm list; the caller gives it an order

}  // namespace BreedF
