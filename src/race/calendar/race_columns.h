// The columns with which a list of races begins: number, name, grade and distance.
#pragma once

#include <functional>
#include <vector>

#include "frame/column_table.h"

namespace RaceF {

// The races are those of race list 1, unless `listOf` returns another one.
std::vector<TableColumn> raceColumns(
    const std::function<int(int row)>& raceOf, const std::function<int(int row)>& listOf = [](int) { return 1; });

}  // namespace RaceF
