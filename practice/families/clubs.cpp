// Clubs and their members.
#include "clubs.h"

#include "family.h"
#include "rivals.h"

namespace practice {
namespace {

// He leads a club of those rivals who had none, but for a few who may still apply.
void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    Club& club = foundClub(world, "Kestrel Yard", player.id);
    for (const Owner& rival : rivals())
        if (club.members.size() < 9 && !clubOf(world, rival.id))
            club.members.push_back({rival.id, club.members.size() == 1 ? Member::officer : Member::member});
}

const Enrolled family({.name = "clubs", .rows = {}, .furnish = furnish});

}  // namespace
}  // namespace practice
