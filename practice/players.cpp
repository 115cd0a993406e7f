/*
 * Makes ready-made accounts and prints the login of one of them. A new player gets his own values
 * first, then the families that have a furnish hook add their data for the given standing, and the
 * world is saved.
 */
#include "players.h"

#include <cstdio>

#include "family.h"
#include "rivals.h"

namespace practice {
namespace {

Player& furnished(World& world, Player& player, Standing standing) {
    for (const Family* family : families())
        if (family->furnish) family->furnish(world, player, standing);
    world.save();
    return player;
}

}  // namespace

Player& settledPlayer(World& world, const std::string& name) {
    return furnished(world, world.newPlayer(name), Standing::settled);
}

Player& veteranPlayer(World& world, const std::string& name) {
    Player& player = world.newPlayer(name);
    player.vip = 6;
    player.passwordSet = 1;
    player.coins = 486'200;
    player.diamonds = 5'340;
    player.specialPoints = 860;
    player.foods = {12, 40, 64, 58, 71};
    player.items = {35, 28, 44, 19};
    player.jockeyTickets = 25;
    Dice dice("veteran");
    giveCareer(dice, player, 2400);
    player.topTrainer = 2;
    player.topHorse = 1;
    player.topCups = {1, 2, 0, 1, 1, 0, 1, 0, 1, 2, 1, 0, 1, 0, 3};
    player.seriesWon = "1368";
    return furnished(world, player, Standing::veteran);
}

bool introduceVeteran(World& world) {
    const std::string name = "Old Hand";
    const Player& veteran = world.playerNamed(name) ? *world.playerNamed(name) : veteranPlayer(world, name);
    // furnished() drops the result of its own save, so this save is the one that tells the caller
    // of a failure. The login is not printed then.
    if (!world.save()) return false;
    std::printf("for the title's recovery box: number %s, password %s\n", PubF::CStr(veteran.id).c_str(),
                veteran.password.c_str());
    std::fflush(stdout);
    return true;
}

}  // namespace practice
