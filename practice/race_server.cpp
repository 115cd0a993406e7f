#include "race_server.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "frame/constants.h"
#include "frame/random.h"
#include "frame/scramble.h"
#include "platform/log.h"
#include "race/engine/computer_race.h"
#include "race/engine/race_times.h"
#include "race/engine/simulation.h"
#include "world/race_table.h"

namespace practice {
namespace {

using namespace std::chrono_literals;

// Riders load the race scene at the start time; a viewer's gate opens by itself at the same moment.
constexpr auto gateOpens = 12500ms;
constexpr auto firstTick = gateOpens + 500ms;
constexpr auto tickLength = 45ms;
constexpr auto earliestJoin = 30s;
constexpr int ticksInMessage = 8;

template <class... Values>
std::string message(const char* code, const Values&... values) {
    return code + std::string(PubF::gSep) + PubF::fieldList(values...) + PubF::gInd;
}

}  // namespace

void RaceServer::Trail::add(float now) {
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

void RaceServer::receive(const std::shared_ptr<Guest>& guest, bool rider, const std::string& message) {
    const std::string code = PubF::getLeft(message, PubF::gSep);
    const PubF::Fields fields = PubF::getData2(PubF::DecodeStr(PubF::getRight(message, PubF::gSep)), PubF::gSep);
    if (fields.empty() || fields[0] != code) return platform::log(code.substr(0, 10), "damaged race message");
    if (code == "OR01" && !guest->joined && fields.size() == (rider ? 6u : 3u))
        join(guest, fields);
    else if (code == "OR02" && guest->runner && fields.size() == 7)
        openGate(*guest, fields);
    else
        platform::log(code.substr(0, 10), "unexpected race message with " + PubF::CStr(fields.size()) + " fields");
}

void RaceServer::join(const std::shared_ptr<Guest>& guest, const PubF::Fields& fields) {
    const auto today = RaceF::racesUntil(world.now(), World::raceList);
    const bool next = today.back().start - world.now() <= earliestJoin;
    const RaceF::ScheduledRace& wanted = next || today.size() < 2 ? today.back() : today[today.size() - 2];
    const auto late = world.now() - wanted.start;
    if (late >= gateOpens) {
        const float distance = static_cast<float>(RaceF::builtInRace(wanted.group, wanted.number).distance);
        const bool running = late < firstTick + std::chrono::milliseconds(RunF::getRacLastTime(distance));
        return guest->send(message("OR01", "E", running ? 2 : 1));
    }
    if (wanted.start != race.start) {
        race = wanted;
        stage = Stage::waiting;
        guests.clear();
    }
    guest->player = PubF::ArrayInt64(fields, 3);
    guest->joined = true;
    guests.push_back(guest);
    platform::log("OR01", (guest->player ? "player " + PubF::CStr(guest->player) + " rides" : std::string("a viewer")) +
                              " in race " + PubF::CStr(race.number) + " of meeting " + PubF::CStr(race.meeting));
    guest->send(message("OR01", "", std::chrono::round<std::chrono::seconds>(-late).count()));
    if (stage == Stage::atGate) mount(*guest);
}

// The field as it stands at the start time, ready for the first tick.
void RaceServer::setUp() {
    const RaceF::Race card = RaceF::builtInRace(race.group, race.number);
    field = raceField(world, race.meeting, race.number);
    const auto enter = [this](int h) {
        const Runner& runner = field[h];
        const Horse& horse = runner.horse;
        RunV.gRacUserID[h] = runner.owner;
        RunV.gRacRunStandNo[h] = runner.stall;
        RunV.gRacHORPoint[h] = horse.rating;
        RunV.gRacHORRunningMethod[h] = horse.style;
        RunV.gRacHORTopSpeed[h] = horse.topSpeed;
        RunV.gRacHORRunningMethodPos[h] = horse.places;
        RunV.gRacHORMinSpeed[h] = horse.minSpeed;
        RunV.gRacHORMaxSpeed[h] = horse.maxSpeed;
        RunV.gRacHORGreen[h] = horse.turf;
        RunV.gRacHORDirt[h] = horse.dirt;
        RunV.gRacHORRain[h] = horse.rain;
        RunV.gRacHORStarting[h] = horse.starting;
        RunV.gRacHORControl[h] = horse.control;
        RunV.gRacHORTurnRound[h] = horse.cornering;
    };
    const std::string seed = PubF::gRndSeed;
    SetUpComputerRace({.land = card.course,
                       .distance = card.distance,
                       .raceClass = card.grade,
                       .weather = weather(race.meeting),
                       .seed = raceSeed(race.meeting, race.number),
                       .enter = enter});
    PubF::gRndSeed = seed;
    along = across = {};
    gateNumbers = paces = {};
    ticks = 0;
    countdown = 5;
    stage = Stage::atGate;
}

// Puts a rider on the horse that he has entered. Who comes without one rides the last runner, for trying things out.
void RaceServer::mount(Guest& guest) {
    if (!guest.player || guest.runner) return;
    const auto own = std::find_if(field.begin() + 1, field.end(),
                                  [&](const Runner& runner) { return runner.owner == guest.player; });
    const int h = own == field.end() ? RaceF::gNoofRacingHorse : static_cast<int>(own - field.begin());
    guest.runner = h;
    RunV.gRacUserID[h] = guest.player;
    RunV.gRacComputerControl[h] = false;
    RunV.gRacRunGateDelate[h] = 300;
    int& number = gateNumbers[h];
    number = 1 + static_cast<int>(PubF::Rnd() * 9999);
    guest.send(message("OR02", h, RunV.gRacHORMinSpeed[h], RunV.gRacHORMaxSpeed[h], RunV.gRacRunCurSpeed[h],
                       RunV.gRacHORRunningMethodType[h], RunV.gRacHORRunningMethodPer[1][h],
                       RunV.gRacHORRunningMethodPer[2][h], RunV.gRacHORRunningMethodPer[3][h],
                       RunV.gRacHORRunningMethodPer[4][h], RunV.gRacHORMaxPower[h], RunV.gRacRunCurPower[h],
                       RunV.gRacRunTopPower[h], RunV.gRacRunCurTopPower[h], RunV.gRacHORStarting[h],
                       RunV.gRacHORControl[h], number));
}

// The rider has stopped the gate's markers: the better the aim, the sooner the horse leaves.
void RaceServer::openGate(const Guest& guest, const PubF::Fields& fields) {
    const int h = guest.runner;
    if (PubF::ArrayInt(fields, 1) != h || PubF::ArrayInt(fields, 3) != gateNumbers[h]) return;
    const int delay = std::clamp(PubF::ArrayInt(fields, 4), 0, 300);
    RunV.gRacRunGateDelate[h] = std::min(RunV.gRacRunGateDelate[h], delay - ticks * RaceState::gRacRunCount);
    if (PubF::ArrayInt(fields, 5) != 1) return;
    paces[h] = 4;
    if (RunV.gRacUserControlHorse) return;
    RunV.gRacUserControlHorse = h;
    RunV.gRacEasyControlMode = 1;
}

void RaceServer::receiveAction(const std::string& datagram) {
    const PubF::Fields fields = PubF::getData2(datagram, PubF::gSep);
    const int h = PubF::ArrayInt(fields, 1);
    if (PubF::ArrayStr(fields, 0) != "U" || h < 1 || h > RaceF::gNoofRacingHorse || stage != Stage::running) return;
    if (!gateNumbers[h] || PubF::ArrayInt(fields, 3) != gateNumbers[h] ||
        PubF::ArrayInt64(fields, 2) != RunV.gRacUserID[h])
        return;

    std::string action = PubF::ArrayStr(fields, 4);
    if (action == "11") {  // easy control chooses a pace
        const int pace = std::clamp(PubF::ArrayInt(fields, 5), 1, 10);
        const int before = std::exchange(paces[h], pace);
        if (h == RunV.gRacUserControlHorse) {
            RunV.gRacControlPace = pace;
            return;
        }
        action = pace > before ? "1" : "4";  // the engine keeps one pace: others push and hold
    }
    if (action.size() == 1 && std::string_view("142356").find(action) != std::string_view::npos &&
        RunV.gRacUserAction[h].size() < 4)
        RunV.gRacUserAction[h] += action;
}

void RaceServer::leave(const std::shared_ptr<Guest>& guest) {
    std::erase(guests, guest);
}

void RaceServer::tell(const std::string& message) {
    for (const auto& guest : guests) guest->send(message);
}

void RaceServer::step() {
    if (stage == Stage::over) return;
    const auto time = sinceStart();
    if (stage == Stage::waiting && time >= 0ms) {
        setUp();
        for (const auto& guest : guests) mount(*guest);
    }
    while (stage == Stage::atGate && countdown > 0 && time >= gateOpens - (countdown - 1) * 1000ms) {
        tell(message("OR03", --countdown));
    }
    if (stage == Stage::atGate && time >= firstTick) stage = Stage::running;
    while (stage == Stage::running && time >= firstTick + ticks * tickLength) tick();
}

void RaceServer::tick() {
    for (int h = 1; h <= RaceF::gNoofRacingHorse; ++h) {
        along[h].add(RunV.gRacRunHor[h]);
        across[h].add(RunV.gRacRunVer[h]);
    }
    if (++ticks % ticksInMessage == 0) sendPositions();
    MainF::StartCalRunning();
    MainF::EndTick();
    if (RunV.gRacStatus == kRaceFinished) sendResult();
}

void RaceServer::sendPositions() {
    std::string runners;
    for (int h = 1; h <= RaceF::gNoofRacingHorse; ++h) {
        const auto digit = [](int value) { return static_cast<char>('0' + std::clamp(value, 0, 9)); };
        const std::string other{digit(RunV.gRacRunCamLeftBoom[h]), digit(RunV.gRacRunCamRightBoom[h]),
                                digit(RunV.gRacRunWind[h])};
        runners += PubF::fieldList(std::exchange(along[h].tokens, {}), std::exchange(across[h].tokens, {}),
                                   RunV.gRacRunCurSpeed[h], RunV.gRacRunImageNo[h], other);
    }
    const std::string start = "OR04" + std::string(PubF::gSep);
    for (const auto& guest : guests) {
        const int h = guest->runner;
        const std::string own =
            h ? PubF::fieldList(std::max(0.0f, RunV.gRacRunCurPower[h]), std::max(0.0f, RunV.gRacRunCurTopPower[h]))
              : PubF::fieldList(1);  // viewers could get several blocks at once
        guest->send(start + own + runners + PubF::gInd);
    }
}

void RaceServer::sendResult() {
    std::string result = PubF::fieldList(RunV.gRacTotalTime);
    for (int section = 1; section <= 6; ++section) result += PubF::fieldList(RunV.gRacTime[section]);
    for (int j = 1; j <= RaceF::gNoofRacingHorse; ++j)
        result += PubF::fieldList(RunV.gRacRunResult[j], RunV.gRacRunTime[j], RunV.gRacRunWinDistance[j]);
    tell("OR05" + std::string(PubF::gSep) + result + PubF::gInd);
    guests.clear();
    stage = Stage::over;
}

}  // namespace practice
