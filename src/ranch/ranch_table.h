// The three pages of columns in which the ranch shows its horses, and those that may be mixed into one.
#pragma once

#include "frame/column_table.h"

namespace RanchF {

enum class Showing { ranch, candidates };

ColumnTable ranchTable(Showing showing);  // its rows are those of the ranch list; the caller gives it an order

}  // namespace RanchF
