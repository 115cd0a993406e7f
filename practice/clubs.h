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

    template <class Notes>
    void keep(Notes& notes) {
        notes("owner", owner);
        notes("position", position);
    }
};

struct Club {
    std::int64_t id = 0;
    std::string name;
    std::vector<Member> members;
    Shelf shelf;

    int position(std::int64_t owner) const;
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
    }
};

std::deque<Club>& clubs(World& world);
Club* clubOf(World& world, std::int64_t owner);
Club& foundClub(World& world, const std::string& name, std::int64_t leader);

}  // namespace practice
