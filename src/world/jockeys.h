// The built-in roster of jockeys. The row is the jockey's id.
#pragma once

#include <array>
#include <string>

#include "frame/table.h"
#include "world/race_table.h"

namespace JockeyF {

inline constexpr int gNoofJockey = 145;

inline Slots<std::string, gNoofJockey + 1> gJOCName;
inline Slots<int, gNoofJockey + 1> gJOCPer;  // share of the prize in per cent

void getJockeyList();  // in the player's language

struct Jockey {
    RaceF::Names name;
    const char* country = "";
    int grade = 0;                // 2 to 6; decides the share
    std::array<int, 4> skills{};  // 0 to 2 for each running style

    int share() const;
};

Jockey builtInJockey(int id);  // 1 to 145; else an empty one

}  // namespace JockeyF
