/*
 * Keeps the list of families that Enrolled objects join as they are constructed, sorted by name;
 * rowOf and summary go through it in that order.
 */
#include "family.h"

#include <algorithm>

namespace practice {
namespace {

// Created at its first use, so it exists whichever file's Enrolled object comes first.
std::vector<const Family*>& roll() {
    static std::vector<const Family*> all;
    return all;
}

}  // namespace

Enrolled::Enrolled(Family enrolling) : family(std::move(enrolling)) {
    roll().push_back(&family);
    std::ranges::sort(roll(), {}, &Family::name);
}

const std::vector<const Family*>& families() {
    return roll();
}

const Row* rowOf(std::string_view code) {
    for (const Family* family : families())
        for (const Row& row : family->rows)
            if (row.code == code) return &row;
    return nullptr;
}

Summary summary(World& world, Player& player) {
    Summary sum;
    for (const Family* family : families())
        if (family->sumUp) family->sumUp(world, player, sum);
    return sum;
}

}  // namespace practice
