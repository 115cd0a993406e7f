// A family of requests is one file in families/, which enrols itself; families/stable.cpp shows the form. What it keeps
// lies on the shelves (shelf.h). What other families may know of it stands in a header beside it.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "request.h"

namespace practice {

struct RaceKey;
struct Runner;

// A request that the servers grant to a veteran. The tests make one for every row, and attack the game with what comes
// back. Fields start as the veteran's login, his first horse, the latest race that is over, cursor 0, and otherwise 1.
struct Example {
    World& world;
    Player& player;
    std::map<std::string, std::string, std::less<>> fields{};

    template <class Value>
    void set(const std::string& name, const Value& value) {
        fields[name] = PubF::CStr(value);
    }
};

struct Row {
    std::string_view code;  // on the wire
    Service service;
    // The fields between the code and the check key; "noise" means nothing. With "user" and "login" among them only
    // that player is answered, with "transaction" a request that comes twice is carried out once.
    std::string_view layout;
    std::string (*answer)(Request&);
    void (*example)(Example&) = nullptr;  // where the usual fields would be refused: sets others, or prepares the world
};

enum class Standing { settled, veteran };

// What answers of several families tell about the affairs of others.
struct Summary {
    int ranchHorses = 0, farmHorses = 0, newHorses = 0;
    int friends = 0, friendRequests = 0, gifts = 0;
    int newMails = 0, newPlayerMails = 0, newClubMails = 0;
    int clubActions = 0, clubMessages = 0;
    std::int64_t championshipEntry = 0, championshipChallenge = 0;  // meetings of the player's club
};
Summary summary(World& world, Player& player);

// The fields of the login answer, by their numbers.
struct Session {
    PubF::Fields fields;
    std::int64_t language = 2;  // of who logs in

    template <class... Values>
    void set(std::size_t first, const Values&... values) {
        ((fields.at(first++) = PubF::CStr(values)), ...);
    }
};

// Families take their turns in the order of their names.
struct Family {
    std::string_view name;
    std::vector<Row> rows;
    void (*furnish)(World&, Player&, Standing) = nullptr;  // its share of a ready-made player: see players.h
    void (*sumUp)(World&, Player&, Summary&) = nullptr;
    void (*atLogin)(World&, Player&, Session&) = nullptr;
    // Once for every race that a player had a part in, in the order of the calendar, before the next request is
    // answered.
    void (*raceRun)(World&, const RaceKey&) = nullptr;
    void (*timePassed)(World&) = nullptr;  // after those races
    // Rivals who are in the field before all others. The players' horses are known: entry has closed.
    std::vector<std::int64_t> (*invited)(World&, const RaceKey&, const std::vector<Runner>& entrants) = nullptr;
};

struct Enrolled {
    explicit Enrolled(Family family);
    const Family family;
};

const std::vector<const Family*>& families();
const Row* rowOf(std::string_view code);

}  // namespace practice
