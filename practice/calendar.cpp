/*
 * Calculates with races by turning a key into one running number, 60 to a meeting, and takes times
 * and conditions from the game's own race schedule. Action points are not stored as a number: the
 * player keeps the race at which they will be full again, so they grow back as races start,
 * without any update.
 */
#include "calendar.h"

#include <algorithm>

#include "world/meeting_clock.h"

namespace practice {

using namespace std::chrono;

RaceKey RaceKey::operator+(std::int64_t races) const {
    // The running number counts from 0 within a meeting, the race number from 1. Race 60 of
    // meeting 5 is 359; one more is 360, race 1 of meeting 6.
    const std::int64_t sum = serial() + races;
    return {sum / 60, static_cast<int>(sum % 60) + 1};
}

RaceKey raceOf(const Request& request) {
    // Limits the number before it becomes an int. 0 and 61 stay invalid, so a wild number can't
    // turn into a valid race.
    return {request.number("meeting"), static_cast<int>(std::clamp<std::int64_t>(request.number("race"), 0, 61))};
}

RaceF::Race conditions(RaceKey race) {
    return RaceF::builtInRace(World::raceList(race.meeting), race.number);
}

PubF::DateTime startOf(RaceKey race) {
    // A day's list begins with race 2 and ends with race 1 of the next day.
    const std::int64_t sinceFirst = race.serial() - 1;
    // The list is asked for 1 ms before the day ends, so that it doesn't run into the next day.
    const PubF::DateTime dayEnds = local_days(year(2008) / 2 / 27) + days(sinceFirst / 360 + 1);
    const auto day = RaceF::racesUntil(dayEnds - 1ms, World::raceList);
    return day[std::min(static_cast<std::size_t>(sinceFirst % 360), day.size() - 1)].start;
}

PubF::DateTime entryCloses(RaceKey race) {
    return startOf(race + -1) - 30s;
}

RaceKey currentRace(const World& world) {
    return lastStarted(world.now()) + 1;
}

RaceKey lastStarted(const World& world) {
    return lastStarted(world.now());
}

RaceKey lastStarted(PubF::DateTime time) {
    const RaceF::ScheduledRace next = RaceF::racesUntil(time, World::raceList).back();
    return RaceKey{next.meeting, next.number} + -1;
}

int weather(std::int64_t meeting) {
    // Repeats are weights: of twelve entries, 2 has five, 1 has three, and 3 and 4 have two each.
    constexpr int kinds[] = {2, 2, 1, 3, 2, 4, 1, 2, 1, 2, 3, 4};
    return Dice("weather", meeting).one(kinds);
}

int actionPoints(const World& world, const Player& player) {
    const std::int64_t missing =
        RaceKey{player.actionMeeting, player.actionRace}.serial() - currentRace(world).serial();
    return maxActionPoints - static_cast<int>(std::clamp<std::int64_t>(missing, 0, maxActionPoints));
}

void spendActionPoints(const World& world, Player& player, int points) {
    // With 80 points left, spending 30 puts the full race 100 - 80 + 30 = 50 races ahead, which
    // leaves 50 points. Giving back more than is missing stops at the current race.
    const RaceKey full = currentRace(world) + std::max(0, maxActionPoints - actionPoints(world, player) + points);
    player.actionMeeting = full.meeting;
    player.actionRace = full.number;
}

}  // namespace practice
