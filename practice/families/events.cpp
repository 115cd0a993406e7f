// The events of the week and the race lists of the meetings: U09.
#include "events.h"

#include <set>

#include "bets.h"
#include "calendar.h"
#include "competitions.h"
#include "family.h"
#include "ranch.h"
#include "standings.h"
#include "tournaments.h"

namespace practice {

using namespace std::chrono;

Events eventsAt(PubF::DateTime time) {
    const local_days today = floor<days>(time);
    const local_days monday = today - (weekday(today) - Monday);
    const int week = int(floor<weeks>(monday).time_since_epoch().count());
    constexpr const char* goods[] = {"~16~17~201~", "~15~18~202~", "~1~203~204~"};

    Events events;
    events.begins = monday;
    events.ends = monday + weeks(1);
    events.horseDraw = true;
    events.doubleItems = goods[week % 3];
    events.doublePrizes = week % 2 == 0 ? "~10~30~50~" : "~20~40~60~";
    for (int i = 0; i < 2; ++i)
        events.featured[std::size_t(i)] = {(week * 2 + i) % 9 + 1, horseName(1900 + (week * 2 + i) % 100), 6};
    return events;
}

namespace {

// The meetings whose race list the game may need: from a month ago to two days ahead, and older ones from which a
// player has not fetched his horse or his winnings. So even a player who comes back after a year sees the right names
// of those races.
std::set<std::int64_t> meetingsOfInterest(World& world) {
    std::set<std::int64_t> meetings;
    const std::int64_t now = currentRace(world).meeting;
    for (std::int64_t one = now - 180; one <= now + 12; ++one) meetings.insert(one);
    for (const Player& player : world.players()) {
        for (const Horse& horse : player.stable) meetings.insert(horse.entryMeeting);
        for (const RaceKey& race : racesToCash(player)) meetings.insert(race.meeting);
    }
    return meetings;
}

std::string tellEvents(Request& request) {
    const PubF::DateTime now = request.world.now();
    const auto in = [&](PubF::DateTime time) { return floor<seconds>(time - now).count(); };
    const Events events = eventsAt(now);
    const std::int64_t meeting = currentRace(request.world).meeting;

    FieldList fields;
    fields.add(meeting, PubF::DateToStr(events.begins));  // news comes on Mondays
    fields.add(1, in(events.ends));                       // horse draw
    fields.zeros(2);                                      // two events that no screen shows
    fields.add(0);                                        // a horse on the world tour
    fields.add(0);                                        // betting
    for (const std::string& gift : {events.doublePrizes, events.doubleItems})
        fields.add(1, in(events.begins), in(events.ends), gift);
    fields.add(1, in(events.begins), in(events.ends), "");
    for (const Events::Featured& one : events.featured)
        fields.add(one.series, toldName(request, one.horse), one.grade, 0);
    for (const int title : {competition::bestOwner, competition::bestHorse, competition::bestClub}) {
        const Period period = periodOf(title, now);
        fields.add(1, in(period.start), in(period.end));
    }
    for (const int stage : {3, 2, 1}) addCoinStage(fields, request.world, stage);

    FieldList pairs;
    int count = 0;
    for (const std::int64_t one : meetingsOfInterest(request.world)) {
        if (World::raceList(one) == 1) continue;  // the game takes list 1 for all meetings that are not named
        pairs.add(one, World::raceList(one));
        ++count;
    }
    fields.add(count);
    return success() + fields.list + pairs.list;
}

const Enrolled family({
    .name = "events",
    .rows = {{"U09", Service::general, "version language device", tellEvents}},
});

}  // namespace
}  // namespace practice
