// The columns of the race card that tell about its runners. The rows of the table are the runners' numbers.
#pragma once

#include <string>
#include <vector>

#include "frame/column_table.h"

namespace RaceCardF {

std::vector<TableColumn> runnerColumns();  // number, horse, draw and fitness: at the left of every view
TableColumn numberColumn();
TableColumn silksColumn();
std::vector<TableColumn> informationColumns(int page, bool clubs);  // pages 1 to 6; the first has two forms

Tone ownerTone(int runner);         // red the player's, blue another player's, black a computer horse
std::string riderName(int runner);  // the owner, or the jockey of a computer horse
TableColumn runStyleColumn();
TableColumn clubColumn(int width, Align align);
TableColumn clubRankColumn(int width, Align align);

}  // namespace RaceCardF
