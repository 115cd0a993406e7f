/*
 * Handles the messages of riders and viewers, and drives the live races they have joined. An OR01
 * message leads to join(), which finds the race's plan, refuses guests who come too late, and
 * admits the others to a new or running LiveRace. Gate messages and datagrams are then offered to
 * each live race, since the server keeps no table of who is in which. step() moves the races on
 * and drops those that are over.
 */
#include "race_server.h"

#include <algorithm>

#include "families/zuva_championships.h"
#include "frame/scramble.h"
#include "platform/log.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

constexpr auto earliestJoin = 30s;

// The calendar's next race if it starts soon, else the one before it. Nothing if the result of that race is known.
std::optional<LiveRace::Plan> raceOfCalendar(World& world) {
    const RaceKey next = currentRace(world);
    // If the next race starts in 40 seconds, the guest is taken to mean the one before it, and
    // join() decides whether that can still be entered.
    const RaceKey key = startOf(next) - world.now() <= earliestJoin ? next : next + -1;
    if (raceResult(world, key)) return {};
    // The callbacks outlive this call, so they hold the key by value. The world is held by
    // reference and must outlast the live race.
    return LiveRace::Plan{.start = startOf(key),
                          .field = [&world, key] { return raceStart(world, key); },
                          .mounted = [&world, key](std::int64_t rider) { awaitRider(world, key, rider); },
                          .finished = [&world, key](const Result& result) { handIn(world, key, result); },
                          .name = "race " + PubF::CStr(key.number) + " of meeting " + PubF::CStr(key.meeting)};
}

}  // namespace

void RaceServer::receive(const std::shared_ptr<Guest>& guest, bool rider, const std::string& message) {
    const std::string code = PubF::getLeft(message, PubF::gSep);
    const PubF::Fields fields = PubF::getData2(PubF::DecodeStr(PubF::getRight(message, PubF::gSep)), PubF::gSep);
    // The code stands in front in plain form and again as the first decoded field. If the two
    // differ, the message is dropped.
    if (fields.empty() || fields[0] != code) return platform::log(code.substr(0, 10), "damaged race message");
    if (code == "OR01" && !guest->joined && fields.size() == (rider ? 6u : 3u))
        join(guest, fields);
    else if (code == "OR02" && guest->runner && fields.size() == 7)
        for (LiveRace& race : races) race.openGate(guest, fields);
    else
        platform::log(code.substr(0, 10), "unexpected race message with " + PubF::CStr(fields.size()) + " fields");
}

void RaceServer::join(const std::shared_ptr<Guest>& guest, const PubF::Fields& fields) {
    constexpr int isOver = 1, hasStarted = 2;
    const auto refuse = [&](int reason) { guest->send(raceMessage("OR01", "E", reason)); };
    const std::int64_t player = PubF::ArrayInt64(fields, 3);
    // Closes due entries and settles finished races before the plan is looked up.
    catchUp(world);
    const std::optional<LiveRace::Plan> plan = guest->online ? onlineRaceOf(world, player) : raceOfCalendar(world);
    if (!plan) return refuse(isOver);
    const auto late = world.now() - plan->start;
    if (late >= gateOpens) return refuse(hasStarted);
    // A rider who has no horse in this race has come for an earlier one, which is over.
    if (player && !std::ranges::count(plan->field().runners, player, &Runner::owner)) return refuse(isOver);

    auto race = std::ranges::find_if(races, [&](const LiveRace& one) { return one.follows(*plan); });
    if (race == races.end()) race = races.emplace(races.end(), *plan);
    if (race->hasRider(player)) return refuse(hasStarted);
    guest->player = player;
    guest->raceHint = PubF::ArrayInt(fields, 4);
    guest->easyControl = PubF::ArrayInt(fields, 5) == 1;
    // Set after the last refusal, so a refused guest can try again, while a second OR01 from an
    // admitted one counts as unexpected.
    guest->joined = true;
    platform::log("OR01",
                  (player ? "player " + PubF::CStr(player) + " rides" : std::string("a viewer")) + " in " + plan->name);
    // Seconds until the start: 20 if it is 20 seconds away, -5 if it was 5 seconds ago.
    guest->send(raceMessage("OR01", "", std::chrono::round<std::chrono::seconds>(-late).count()));
    race->admit(guest);
}

void RaceServer::receiveAction(const std::string& datagram) {
    const PubF::Fields fields = PubF::getData2(datagram, PubF::gSep);
    for (LiveRace& race : races) race.act(fields);
}

void RaceServer::leave(const std::shared_ptr<Guest>& guest) {
    for (LiveRace& race : races) race.leave(guest);
}

void RaceServer::step() {
    for (LiveRace& race : races) race.step(world.now());
    races.remove_if([](const LiveRace& race) { return race.over(); });
}

}  // namespace practice
