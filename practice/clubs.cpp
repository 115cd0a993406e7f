/*
 * Keeps the open and the closed clubs in one record of the world and answers who belongs to which
 * club, and for which meetings. A club is open while it has members; when the last one has gone,
 * closeClub moves what must outlive it to the closed list. Membership over time comes from the
 * meetings of joining and leaving, so a win can still be credited to the club that the owner raced
 * for.
 */
#include "clubs.h"

#include <algorithm>

#include "calendar.h"
#include "rivals.h"

namespace practice {
namespace {

constexpr std::int64_t firstClub = 1001;
constexpr const char* names[] = {"Dawn Gallopers", "Harbour Turf", "The Long Rein",
                                 "Mudlarks",       "Silver Bit",   "Photo Finish"};

struct Clubs {
    static constexpr const char* name = "clubs";
    std::deque<Club> all, closed;

    Clubs() {
        // Club n takes its cups from rival n, who becomes its leader in the loop below.
        for (const char* title : names)
            all.push_back({firstClub + std::ssize(all), title, {}, {}, rivals()[all.size()].topCups});
        // Deals 48 rivals round the six clubs: the first six become leaders, the next six
        // officers, the other 36 plain members.
        for (std::size_t i = 0; i < 8 * all.size(); ++i) {
            std::vector<Member>& members = all[i % all.size()].members;
            const int position = members.empty()       ? Member::leader
                                 : members.size() == 1 ? Member::officer
                                                       : Member::member;
            members.push_back({rivals()[i].id, position, 0});
        }
    }
    template <class Notes>
    void keep(Notes& notes) {
        notes("club", all);
        notes("closed", closed);
    }
};

}  // namespace

const Member* Club::find(std::int64_t owner) const {
    const auto found = std::ranges::find(members, owner, &Member::owner);
    return found == members.end() ? nullptr : &*found;
}

bool Club::had(std::int64_t owner, std::int64_t meeting) const {
    // Someone who joins in meeting 10 counts from meeting 11 on, and someone who leaves in meeting
    // 10 still counts for 10. So in the meeting of a change only the old club has him.
    const auto isHe = [&](const Member& one) { return one.owner == owner && one.since < meeting; };
    return std::ranges::any_of(members, isHe) ||
           std::ranges::any_of(former, [&](const Member& one) { return isHe(one) && meeting <= one.until; });
}

int Club::position(std::int64_t owner) const {
    const Member* found = find(owner);
    return found ? found->position : Member::member;
}

std::int64_t Club::leader() const {
    const std::vector<Member>& all = members.empty() ? former : members;
    const auto found = std::ranges::find(all, Member::leader, &Member::position);
    return found == all.end() ? 0 : found->owner;
}

std::deque<Club>& clubs(World& world) {
    return world.kept<Clubs>().all;
}

std::deque<Club>& closedClubs(World& world) {
    return world.kept<Clubs>().closed;
}

Club* clubOf(World& world, std::int64_t owner) {
    for (Club& club : clubs(world))
        if (club.find(owner)) return &club;
    return nullptr;
}

Club& foundClub(World& world, const std::string& name, std::int64_t leader) {
    // Starts beyond the numbers 1001 to 1006 of the first six clubs.
    const std::int64_t id = firstClub + std::ssize(names) + world.newId();
    return clubs(world).emplace_back(Club{id, name, {{leader, Member::leader, currentRace(world).meeting}}, {}, {}});
}

void closeClub(World& world, Club& club) {
    // The copy comes first, because club refers into the list that the next line shrinks. The
    // shelf is dropped; cups and former members stay. Afterwards the caller must not use club, or
    // references to other open clubs, any more.
    closedClubs(world).push_back({club.id, club.name, {}, {}, club.topCups, club.former});
    std::erase_if(clubs(world), [](const Club& one) { return one.members.empty(); });
}

}  // namespace practice
