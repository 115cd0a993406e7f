// The columns with which a list of races begins: number, name, grade and distance, all of race list 1.
#pragma once

#include <functional>
#include <vector>

#include "frame/column_table.h"

namespace RaceF {

std::vector<TableColumn> raceColumns(const std::function<int(int row)>& raceOf);

}  // namespace RaceF
