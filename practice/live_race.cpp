/*
 * Runs one race against the clock and passes it on to its guests, who are riders or mere viewers.
 * The caller drives it through step: the first call at or after the planned start creates the race
 * and mounts the waiting guests, and later calls count down, run the ticks that are due and end
 * with the result, which empties the guest list. Between ticks, openGate settles a horse's start
 * and act takes the buttons and the pace. Both accept a message only with the gate number that
 * mount drew for the horse.
 */
#include "live_race.h"

#include <algorithm>
#include <cmath>
#include <random>
#include <utility>

#include "race/engine/pace_help.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

constexpr int ticksInMessage = 8;

}  // namespace

// With move at 0 beforehand, the positions 100, 112, 124 and 130 become "A100~12~S6~": the start,
// a step, the same step again, a new step. Steps are taken between rounded positions, so rounding
// errors don't add up.
void LiveRace::Trail::add(float now) {
    const int next = static_cast<int>(std::lround(now));
    if (!begun) {
        tokens += 'A' + PubF::CStr(next) + '~';
    } else if (next - position == move) {
        tokens += 'S';
    } else {
        move = next - position;
        tokens += PubF::CStr(move) + '~';
    }
    begun = true;
    position = next;
}

void LiveRace::admit(const std::shared_ptr<Guest>& guest) {
    guests.push_back(guest);
    // Before the race exists there is no horse to mount; step then does it for all who wait.
    if (running) mount(*guest);
}

bool LiveRace::hasRider(std::int64_t player) const {
    return player && std::ranges::count(guests, player, &Guest::player);
}

// When a rider's link is lost, the jockey brings the horse home.
void LiveRace::leave(const std::shared_ptr<Guest>& guest) {
    // A runner other than 0 comes from mount, which needs the race, so running is set below.
    if (!std::erase(guests, guest) || !guest->runner) return;
    running->state.gRacComputerControl[guest->runner] = true;
    int& delay = running->state.gRacRunGateDelate[guest->runner];
    delay = std::min(delay, 50);
}

// Puts a rider on the horse that he has entered.
void LiveRace::mount(Guest& guest) {
    if (!guest.player || guest.runner) return;
    RaceState& race = running->state;
    // Searches downwards, so 0 means that the player has no horse here and stays a viewer.
    int h = RaceF::gNoofRacingHorse;
    while (h > 0 && race.gRacUserID[h] != guest.player) --h;
    if (h == 0) return;
    guest.runner = h;
    plan.mounted(guest.player);
    race.gRacComputerControl[h] = false;
    race.gRacRunGateDelate[h] = 300;
    setControl(h, guest.easyControl, guest.raceHint);  // now, because the gate message may never come
    int& number = gateNumbers[h];
    // From 1 to 9999, because act takes 0 for a horse without a rider.
    number = 1 + static_cast<int>(std::random_device()() % 9999);
    guest.send(raceMessage("OR02", h, race.gRacHORMinSpeed[h], race.gRacHORMaxSpeed[h], race.gRacRunCurSpeed[h],
                           race.gRacHORRunningMethodType[h], race.gRacHORRunningMethodPer[1][h],
                           race.gRacHORRunningMethodPer[2][h], race.gRacHORRunningMethodPer[3][h],
                           race.gRacHORRunningMethodPer[4][h], race.gRacHORMaxPower[h], race.gRacRunCurPower[h],
                           race.gRacRunTopPower[h], race.gRacRunCurTopPower[h], race.gRacHORStarting[h],
                           race.gRacHORControl[h], number));
}

// The rider has stopped the gate's markers: the better the aim, the sooner the horse leaves.
void LiveRace::openGate(const std::shared_ptr<Guest>& guest, const PubF::Fields& fields) {
    if (!running || !std::ranges::count(guests, guest)) return;
    RaceState& race = running->state;
    const int h = guest->runner;
    if (PubF::ArrayInt(fields, 1) != h || PubF::ArrayInt(fields, 3) != gateNumbers[h]) return;
    const int delay = std::clamp(PubF::ArrayInt(fields, 4), 0, 300);
    // The delay counts from the start, so the ticks already run are taken off. The minimum lets a
    // repeated message shorten the wait but not lengthen it.
    race.gRacRunGateDelate[h] = std::min(race.gRacRunGateDelate[h], delay - running->ticks * RaceState::gRacRunCount);
    setControl(h, PubF::ArrayInt(fields, 5) == 1, PubF::ArrayInt(fields, 6));
}

void LiveRace::setControl(int runner, bool easy, int raceHint) {
    running->paces[runner] = easy ? 4 : 0;
    raceHints[runner] = raceHint;
}

void LiveRace::act(const PubF::Fields& fields) {
    if (!running || running->ticks == 0) return;
    RaceState& race = running->state;
    const int h = PubF::ArrayInt(fields, 1);
    if (PubF::ArrayStr(fields, 0) != "U" || h < 1 || h > RaceF::gNoofRacingHorse) return;
    // The range of h must be checked before this, as it is an index here.
    if (!gateNumbers[h] || PubF::ArrayInt(fields, 3) != gateNumbers[h] ||
        PubF::ArrayInt64(fields, 2) != race.gRacUserID[h])
        return;

    const std::string action = PubF::ArrayStr(fields, 4);
    if (action == "11") running->paces[h] = std::clamp(PubF::ArrayInt(fields, 5), 1, 10);  // easy control
    // The size matters: find alone would also accept "14" or an empty string. At most four presses
    // wait for a horse.
    if (action.size() == 1 && std::string_view("142356").find(action) != std::string_view::npos &&
        race.gRacUserAction[h].size() < 4 && RunF::CheckUpDownHint(race, h, raceHints[h], action[0]))
        race.gRacUserAction[h] += action;
}

void LiveRace::tell(const std::string& message) {
    for (const auto& guest : guests) guest->send(message);
}

// A late call catches up on all that is due. With countdown at 3, it tells 2 at two seconds before
// gateOpens, then 1, and 0 at gateOpens itself.
void LiveRace::step(PubF::DateTime now) {
    const auto time = now - plan.start;
    if (time < 0ms) return;
    if (!running) {
        running.emplace(plan.field());
        for (const auto& guest : guests) mount(*guest);
    }
    while (countdown > 0 && time >= gateOpens - (countdown - 1) * 1000ms) tell(raceMessage("OR03", --countdown));
    while (!over() && time >= firstTick + running->ticks * tickLength) tick();
}

void LiveRace::tick() {
    for (int h = 1; h <= RaceF::gNoofRacingHorse; ++h) {
        along[h].add(running->state.gRacRunHor[h]);
        across[h].add(running->state.gRacRunVer[h]);
    }
    // Positions are noted before the tick moves the horses, so the first message holds those of
    // ticks 0 to 7, with the starting place.
    if ((running->ticks + 1) % ticksInMessage == 0) sendPositions();
    running->tick();
    if (over()) sendResult();
}

void LiveRace::sendPositions() {
    RaceState& race = running->state;
    std::string runners;
    for (int h = 1; h <= RaceF::gNoofRacingHorse; ++h) {
        // Keeps each value to one character, so that the three can be told apart by place: 12 is
        // sent as 9.
        const auto digit = [](int value) { return static_cast<char>('0' + std::clamp(value, 0, 9)); };
        const std::string other{digit(race.gRacRunCamLeftBoom[h]), digit(race.gRacRunCamRightBoom[h]),
                                digit(race.gRacRunWind[h])};
        // Only the tokens are emptied; the trail keeps its position and step, so the next message
        // carries on from this one.
        runners += PubF::fieldList(std::exchange(along[h].tokens, {}), std::exchange(across[h].tokens, {}),
                                   race.gRacRunCurSpeed[h], race.gRacRunImageNo[h], other);
    }
    const std::string start = "OR04" + std::string(PubF::gSep);
    for (const auto& guest : guests) {
        const int h = guest->runner;
        const std::string own =
            h ? PubF::fieldList(std::max(0.0f, race.gRacRunCurPower[h]), std::max(0.0f, race.gRacRunCurTopPower[h]))
              : PubF::fieldList(1);  // for viewers: how many blocks of positions follow
        guest->send(start + own + runners + PubF::gInd);
    }
}

void LiveRace::sendResult() {
    const Result result = running->finish();
    plan.finished(result);
    std::string fields = PubF::fieldList(result.totalTime);
    for (std::size_t section = 1; section <= 6; ++section) fields += PubF::fieldList(result.sections[section]);
    for (std::size_t j = 1; j <= RaceF::gNoofRacingHorse; ++j)
        fields += PubF::fieldList(result.order[j], result.times[j], result.margins[j]);
    tell("OR05" + std::string(PubF::gSep) + fields + PubF::gInd);
    guests.clear();
}

}  // namespace practice
