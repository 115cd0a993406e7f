// Who is in which club. The first 48 rivals begin in six clubs; the last twelve are free to join a player's.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "world.h"

namespace practice {

struct Member {
    enum Position { member = 0, officer = 8, leader = 9 };

    std::int64_t owner = 0;
    int position = member;
    std::int64_t since = 0;  // the meeting in which he came
    std::int64_t until = 0;  // and the one in which he went

    template <class Notes>
    void keep(Notes& notes) {
        notes("owner", owner);
        notes("position", position);
        notes("since", since);
        notes("until", until);
    }
};

struct Club {
    std::int64_t id = 0;
    std::string name;
    std::vector<Member> members;
    Shelf shelf;
    std::array<int, 15> topCups{};  // won together, of the competitions 1 to 15
    std::vector<Member> former{};   // what they have won for the club stays its own

    const Member* find(std::int64_t owner) const;
    bool had(std::int64_t owner, std::int64_t meeting) const;  // who changes clubs ends the meeting for the old one
    int position(std::int64_t owner) const;
    std::int64_t leader() const;  // of a closed club: the last
    template <class Thing>
    Thing& kept() const {
        return shelf.kept<Thing>();
    }

    template <class Notes>
    void keep(Notes& notes) {
        notes("id", id);
        notes("name", name);
        notes("member", members);
        notes("kept", shelf);
        notes("top_cups", topCups);
        notes("former", former);
    }
};

std::deque<Club>& clubs(World& world);
std::deque<Club>& closedClubs(World& world);  // their names stand by what they have won
Club* clubOf(World& world, std::int64_t owner);
Club& foundClub(World& world, const std::string& name, std::int64_t leader);
void closeClub(World& world, Club& club);  // whose last member has gone

}  // namespace practice
