// The player's horses: H01, H03, H06.
#include "answers.h"

namespace practice {

// The cursor is the number of horses already sent.
std::string stablePage(Request& request) {
    std::vector<Horse>& stable = request.player->stable;
    const auto sent = static_cast<std::size_t>(std::max<std::int64_t>(0, request.number("cursor")));
    const auto budget = static_cast<std::size_t>(std::max<std::int64_t>(0, request.number("budget")));
    std::string records;
    std::size_t next = sent;
    for (; next < stable.size(); ++next) {
        const std::string record = stable[next].record();
        // The first horse goes out even if it is over the budget, or the cursor would never move
        // on. With a budget of 100 and records of 60 characters, each page holds one horse, since
        // 60 + 60 is over 100.
        if (next > sent && records.size() + record.size() > budget) break;
        records += record;
    }
    // A cursor past the end yields no horses. A next cursor of 0 means the end, as a page with
    // horses moves it to at least 1.
    const std::size_t count = next > sent ? next - sent : 0;
    return success(stable.size(), count, next < stable.size() ? next : 0) + records;
}

std::string retireHorse(Request& request) {
    const Horse* horse = request.player->horse(request.number("horse"));
    if (!horse) return standardError("H2");
    if (horse->entryMeeting) return refusal(1, horse->entryMeeting, horse->entryRace, horse->entryJockey);
    // This compares addresses, so only this horse goes. `horse` points into the vector and must
    // not be used afterwards.
    std::erase_if(request.player->stable, [&](const Horse& one) { return &one == horse; });
    return success(request.player->stable.size());
}

std::string commentHorse(Request& request) {
    for (Player& player : request.world.players()) {
        if (Horse* horse = player.horse(request.number("horse"))) {
            horse->comment = request.text("comment");
            return success();
        }
    }
    return standardError("H2");
}

}  // namespace practice
