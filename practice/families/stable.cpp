// The player's horses: H01, H03, H06.
#include "family.h"
#include "vip.h"

namespace practice {
namespace {

std::string stablePage(Request& request) {
    return listPage(request, request.player->stable, [](const Horse& horse) { return horse.record(); });
}

std::string retireHorse(Request& request) {
    const Horse* horse = request.player->horse(request.number("horse"));
    if (!horse) return standardError("H2");
    // A horse that is entered for a race stays, and the refusal names that entry.
    if (horse->entryMeeting) return refusal(1, horse->entryMeeting, horse->entryRace, horse->entryJockey);
    // Compares addresses, so exactly the horse found above goes. The pointer must not be used
    // after this.
    std::erase_if(request.player->stable, [&](const Horse& one) { return &one == horse; });
    return success(request.player->stable.size());
}

std::string commentHorse(Request& request) {
    // The request names no user, so the horse is looked for in the stables of all players by its
    // id.
    for (Player& player : request.world.players()) {
        if (Horse* horse = player.horse(request.number("horse"))) {
            horse->comment = request.text("comment");
            return success();
        }
    }
    return standardError("H2");
}

// The veteran has horses for every distance and class, and room for two more.
void furnish(World& world, Player& player, Standing standing) {
    if (standing != Standing::veteran) return;
    Dice dice("veteran's stable", player.id);
    player.stable.clear();
    for (int i = 0; i < vipTerm(Vip::stablePlaces, player.vip) - 2; ++i) {
        // The distance changes with each horse and the class after every six: horses 0 to 5 get
        // class 8, the next six 7, then 6, then 8 again. Number 7 gets the second distance and
        // class 7.
        Horse& horse = player.stable.emplace_back(horseOfClass(dice, bestDistances[i % 6], 8 - i / 6 % 3));
        horse.id = horse.pedigree = world.newId();
        horse.name = horseName(1500 + i);
        // The first horse came 10 days ago and each further one 9 days earlier, so number 3 came
        // 37 days ago.
        horse.born = PubF::DateToStr(world.now() - std::chrono::days(10 + 9 * i));
        horse.mayBreed = horse.sex == "F";
        giveCareer(dice, horse);
        if (horse.winsG1 > 0) horse.cups1 = "08", horse.cupsG1 = 1;
        // The first three lose nothing, because below(1) can only give 0. Number 12 loses from 0
        // to 4.
        horse.maxSpeed -= dice.below(1 + i / 3);  // the later ones still need some training
    }
}

const Enrolled family({
    .name = "stable",
    .rows =
        {
            {"H01", Service::general, "version language device user password login noise cursor budget", stablePage},
            {"H03", Service::other, "version language device noise user password login transaction horse", retireHorse},
            {"H06", Service::other, "version language device horse comment", commentHorse},
        },
    .furnish = furnish,
});

}  // namespace
}  // namespace practice
