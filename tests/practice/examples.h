// Sends requests to the practice servers, with fields given by name. For each kind of request, there is an example that
// the servers grant.
#pragma once

#include <sstream>

#include "answers.h"
#include "calendar.h"
#include "family.h"
#include "frame/constants.h"
#include "frame/scramble.h"
#include "players.h"

namespace practice {

inline constexpr char exampleTime[] = "2026/05/01 12:30:00";

// Returns the answer: its error field, then all others. Request fields that `given` does not set get usual values.
inline PubF::Fields ask(const Row& row, const Example& given) {
    Player& player = given.player;
    if (player.loginCode.empty()) player.loginCode = "LoginCode";
    const RaceKey over = currentRace(given.world) + -2;
    static int transaction = 0;
    Example usual{given.world, player};
    usual.fields = {
        {"version", "1.55"},           {"language", "2"},          {"device", "2"}, {"cursor", "0"}, {"budget", "4000"},
        {"password", player.password}, {"login", player.loginCode}};
    usual.set("user", player.id);
    usual.set("transaction", ++transaction);
    usual.set("horse", player.stable.empty() ? 0 : player.stable.front().id);
    usual.set("meeting", over.meeting);
    usual.set("race", over.number);
    for (const auto& [name, value] : given.fields) usual.fields[name] = value;

    std::string fields = PubF::fieldList(row.code);
    std::istringstream layout{std::string(row.layout)};
    for (std::string name; layout >> name;)
        fields += PubF::fieldList(usual.fields.try_emplace(name, "1").first->second);
    fields += PubF::fieldList("CheckKey", exampleTime);
    const std::string message = PubF::fieldList(row.code) + PubF::EncodeStr(fields);
    return PubF::getData2(answer(given.world, {}, row.service, message).data, PubF::gSep);
}

// A new player with a good miler in the race of 2024/01/01 00:07:30, which is 1600 m on turf.
inline constexpr RaceKey mileRace{34722, 3};
inline Player& mileEntrant(World& world, const std::string& name = "Rosalind") {
    Player& player = world.newPlayer(name);
    Dice dice("miler");
    player.stable[1] = horseOfClass(dice, 1600, 8);
    player.stable[1].style[0] = '2';
    player.stable[1].entryMeeting = mileRace.meeting;
    player.stable[1].entryRace = mileRace.number;
    return player;
}
inline std::int64_t mileEntrantKeptIn(const std::string& home) {
    World world(home, "2024/01/01 00:00:00");
    const std::int64_t id = mileEntrant(world).id;
    world.save();
    return id;
}

// The answer to a request's example, in a new world. All ids are the same in each of these worlds.
inline PubF::Fields exampleAnswer(const Row& row) {
    World world({}, exampleTime);
    Example example{world, veteranPlayer(world, "Veteran")};
    if (row.example) row.example(example);
    return ask(row, example);
}

}  // namespace practice
