// The Zuva jockey mode: U12.
#include "family.h"

namespace practice {
namespace {

constexpr int levels = 100;

int starValue(char c) {
    return c >= '0' && c <= '9' ? c - '0' : c >= 'A' && c <= 'C' ? c - 'A' + 10 : 0;
}

std::string zuvaProgress(Request& request) {
    std::string stars = request.player->zuvaStars;
    stars.resize(levels, '0');
    int total = 0;
    for (const char c : stars) total += starValue(c);
    return success(levels, levels, total, stars);
}

void furnish(World&, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    Dice dice("veteran's levels");
    player.zuvaLevel = 46;
    player.zuvaStars.clear();
    for (int level = 1; level < player.zuvaLevel; ++level) player.zuvaStars += dice.one(std::string_view("12333"));
}

const Enrolled family({
    .name = "zuva",
    .rows =
        {
            {"U12", Service::general, "noise version language device user password login transaction", zuvaProgress},
        },
    .furnish = furnish,
});

}  // namespace
}  // namespace practice
