#include "race_server.h"

#include <algorithm>

#include "frame/scramble.h"
#include "platform/log.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

constexpr auto earliestJoin = 30s;

}  // namespace

void RaceServer::receive(const std::shared_ptr<Guest>& guest, bool rider, const std::string& message) {
    const std::string code = PubF::getLeft(message, PubF::gSep);
    const PubF::Fields fields = PubF::getData2(PubF::DecodeStr(PubF::getRight(message, PubF::gSep)), PubF::gSep);
    if (fields.empty() || fields[0] != code) return platform::log(code.substr(0, 10), "damaged race message");
    if (code == "OR01" && !guest->joined && fields.size() == (rider ? 6u : 3u))
        join(guest, fields);
    else if (code == "OR02" && guest->runner && fields.size() == 7)
        for (LiveRace& race : races) race.openGate(guest, fields);
    else
        platform::log(code.substr(0, 10), "unexpected race message with " + PubF::CStr(fields.size()) + " fields");
}

void RaceServer::join(const std::shared_ptr<Guest>& guest, const PubF::Fields& fields) {
    const RaceKey next = currentRace(world);
    const RaceKey key = startOf(next) - world.now() <= earliestJoin ? next : next + -1;
    const PubF::DateTime start = startOf(key);
    const auto late = world.now() - start;
    if (late >= gateOpens) return guest->send(raceMessage("OR01", "E", raceResult(world, key) ? 1 : 2));

    auto race = std::ranges::find(races, start, &LiveRace::start);
    if (race == races.end())
        race = races.emplace(
            races.end(), LiveRace::Plan{.start = start,
                                        .field = [this, key] { return raceStart(world, key); },
                                        .mounted = [this, key] { awaitRiders(world, key); },
                                        .finished = [this, key](const Result& result) { handIn(world, key, result); }});
    guest->player = PubF::ArrayInt64(fields, 3);
    guest->easyControl = PubF::ArrayInt(fields, 5) == 1;
    guest->joined = true;
    platform::log("OR01", (guest->player ? "player " + PubF::CStr(guest->player) + " rides" : std::string("a viewer")) +
                              " in race " + PubF::CStr(key.number) + " of meeting " + PubF::CStr(key.meeting));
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
