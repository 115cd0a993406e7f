// What the tables of friends and of a club's members have in common, and also the pages of a player and of a club.
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "frame/column_table.h"

TableColumn portraitColumn(const Column<std::string>& socialIds);             // the first column of a table
TableColumn silksColumn(const std::vector<platform::Texture>& silks);         // by row, from PubF::PrepareShirtTexture
void drawRankAndName(const Cell& at, const std::string& name, int room = 0);  // `room` stays free at the right

// A text to sort by: first by the first count, then by the second, and so on.
std::string paddedKey(int digits, std::initializer_list<std::int64_t> counts);

// Wins by grade (international, I, II, III), then places (first to fourth, and the rest).
using NineCounts = std::array<std::int64_t, 9>;
void drawRecord(const platform::Texture& box, const NineCounts& career, const NineCounts& season);
