// The columns that the tables of friends and of a club's people have in common.
#pragma once

#include <string>
#include <vector>

#include "frame/column_table.h"

TableColumn portraitColumn(const Column<std::string>& socialIds);      // the first of its table
TableColumn silksColumn(const std::vector<platform::Texture>& silks);  // by row, from PubF::PrepareShirtTexture
