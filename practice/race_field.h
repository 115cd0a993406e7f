// Who runs in a race: the horses that players have entered, and rivals of the race's class for the rest of the field.
// The same race always has the same rivals, so its card, its bets and the race itself agree.
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "horse.h"
#include "race/engine/race_state.h"
#include "world.h"

namespace practice {

struct Runner {
    std::int64_t owner = 0;  // player, 0 a rival of the practice world
    std::string ownerName;
    Horse horse;
    int stall = 0;
    std::array<int, 12> silks{};  // style and three colours of body, sleeves and cap
};
using RaceField = Runners<Runner>;

RaceField raceField(World& world, std::int64_t meeting, int race);
int weather(std::int64_t meeting);  // 1 to 6, dry to wet
std::string raceSeed(std::int64_t meeting, int race);

}  // namespace practice
