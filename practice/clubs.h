// Who is in which club. The first 48 rivals begin in six clubs; the last twelve are free to join the clubs of players.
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
    std::int64_t since = 0;  // the meeting in which the owner joined
    std::int64_t until = 0;  // the meeting in which he left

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
    std::array<int, 15> topCups{};  // how often the club has won each competition, 1 to 15
    std::vector<Member> former{};   // still needed, because their wins go on counting for the club

    const Member* find(std::int64_t owner) const;
    // Whether the owner raced for this club in that meeting. A member who changes clubs races for the old one until the
    // meeting ends.
    bool had(std::int64_t owner, std::int64_t meeting) const;
    int position(std::int64_t owner) const;
    std::int64_t leader() const;  // of a closed club: the last leader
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
std::deque<Club>& closedClubs(World& world);  // the lists of past winners still name them
Club* clubOf(World& world, std::int64_t owner);
Club& foundClub(World& world, const std::string& name, std::int64_t leader);
void closeClub(World& world, Club& club);  // the caller has removed the last member

}  // namespace practice
