// The horse-king contest ranks the horses that are entered by the prize money of up to twenty races.
#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace HorseKingF {

inline constexpr int mostRaces = 20;

// gHORKingHorseList is empty for a horse that is not entered; otherwise "R" and eight digits for each race.
struct KingRace {
    int number = 0, place = 0, prize = 0;
    bool operator==(const KingRace&) const = default;
};
std::vector<KingRace> racesOf(std::string_view list);

// The race list to which each race belongs. The server does not send it, so this looks for the races among the results
// that the device has saved. A race that is not found there is taken for one of list 1, because most races are.
std::vector<int> listsOf(const std::vector<KingRace>& races, std::int64_t horse);

bool isOpen();           // for entries and withdrawals
void openForSelected();  // the selected horse's entry, or its score once it is entered
void drawPeriod(int top);

}  // namespace HorseKingF
