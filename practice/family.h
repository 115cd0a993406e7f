// A family is a group of related requests. Each family is one file in families/ that registers itself with an Enrolled
// object; families/stable.cpp is a short example. Its data is kept on shelves: see shelf.h. What other families need of
// it is in a header beside it.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "request.h"

namespace practice {

struct RaceKey;
struct Runner;

// An example of a request that succeeds for a veteran player (see players.h). The tests send one for every row, and
// check what the game does with damaged forms of the answer. Fields that the example does not set get usual values,
// such as the veteran's login, his first horse, the latest race that is over and cursor 0. All others are 1.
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
    std::string_view code;  // as it is sent, "H01"
    Service service;
    // The names of the fields between the code and the check key. "noise" is a field without a meaning. If "user" and
    // "login" are among them, only the player with that login gets an answer. If "transaction" is, a request that comes
    // twice is carried out only once.
    std::string_view layout;
    std::string (*answer)(Request&);
    void (*example)(Example&) = nullptr;  // for requests that the usual fields do not suit
};

enum class Standing { settled, veteran };

// Counts from several families. Answers of other families contain them, too.
struct Summary {
    int ranchHorses = 0, farmHorses = 0, newHorses = 0;
    int friends = 0, friendRequests = 0, gifts = 0;
    int newMails = 0, newPlayerMails = 0, newClubMails = 0;
    int clubActions = 0, clubMessages = 0;
    std::int64_t championshipEntry = 0, championshipChallenge = 0;  // the meetings that the player's club has entered
};
Summary summary(World& world, Player& player);

// The fields of the login answer, by their numbers.
struct Session {
    PubF::Fields fields;
    std::int64_t language = 2;  // of the player who logs in

    template <class... Values>
    void set(std::size_t first, const Values&... values) {
        ((fields.at(first++) = PubF::CStr(values)), ...);
    }
};

// Families are called in the order of their names.
struct Family {
    std::string_view name;
    std::vector<Row> rows;
    void (*furnish)(World&, Player&, Standing) = nullptr;  // adds its data to a ready-made player: see players.h
    void (*sumUp)(World&, Player&, Summary&) = nullptr;
    void (*atLogin)(World&, Player&, Session&) = nullptr;
    // Called once for every race in which players had a stake (a horse, a bet, or a contest of their club), in the
    // order of the calendar. This happens before the next request is answered.
    void (*raceRun)(World&, const RaceKey&) = nullptr;
    void (*timePassed)(World&) = nullptr;  // called after raceRun, before every request
    // Names rivals who get a place in the field before all others. It is called when entry has closed, so `entrants`
    // holds all horses of players.
    std::vector<std::int64_t> (*invited)(World&, const RaceKey&, const std::vector<Runner>& entrants) = nullptr;
};

struct Enrolled {
    explicit Enrolled(Family family);
    const Family family;
};

const std::vector<const Family*>& families();
const Row* rowOf(std::string_view code);

}  // namespace practice
