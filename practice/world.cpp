#include "world.h"

#include <utility>

#include "frame/random.h"
#include "frame/scramble.h"
#include "notes.h"

namespace practice {
namespace {

constexpr std::int64_t firstPlayer = 260'000'000;  // player numbers have nine digits

class WithoutRaceSeed {
  public:
    WithoutRaceSeed() : seed(std::exchange(PubF::gRndSeed, {})) {}
    ~WithoutRaceSeed() { PubF::gRndSeed = std::move(seed); }
    WithoutRaceSeed(const WithoutRaceSeed&) = delete;
    WithoutRaceSeed& operator=(const WithoutRaceSeed&) = delete;

  private:
    std::string seed;
};

// What the two clocks showed when the world was saved.
struct Clocks {
    std::string world, machine;

    template <class Notes>
    void keep(Notes& notes) {
        notes("time", world);
        notes("machine_time", machine);
    }

    // The world's time never runs back. If the machine's clock is behind it, the world goes on from its own time, and
    // adds what the machine's clock has counted since the last save. So a night still brings back hearts, and races are
    // run.
    PubF::DateTime resumed(PubF::DateTime machineNow) const {
        if (!PubF::isDate(world) || machineNow >= PubF::StrToDate(world)) return machineNow;
        const PubF::DateTime machineThen = PubF::StrToDate(machine);
        const bool ranOn = machineThen >= World::earliest && machineNow > machineThen;
        return PubF::StrToDate(world) + (ranOn ? machineNow - machineThen : std::chrono::milliseconds(0));
    }
};

int distanceAtBirth(const Horse& horse) {
    return horse.minDistance + 200;
}

template <class Thing>
std::string linesOf(Thing& thing) {
    Note note;
    NoteWriter writer(note);
    thing.keep(writer);
    return partsToText(note);
}

}  // namespace

World::World(const std::string& folder, const std::string& at) {
    Clocks clocks;
    int speedsAreMoved = 0;
    if (!folder.empty()) {
        const Note note = file.emplace(folder).read();
        NoteReader reader(note);
        state.keep(reader);
        clocks.keep(reader);
        reader("speeds_follow_distance", speedsAreMoved);  // only some older servers have written it
    }
    state.forEachHorse([&](Horse& horse) {
        if (!speedsAreMoved) horse.moveSpeeds(distanceAtBirth(horse), horse.distance);
        horse.followTheRules();
    });
    setClock(PubF::isDate(at) ? PubF::StrToDate(at) : clocks.resumed(platform::now()));
    if (!notice().empty()) save();
}

// A horse's speeds depend on its best distance, which can change. The file always holds the speeds for the distance
// that the horse came with, because old versions of this server expect them. So a player can go back to an old version
// and forward again, and the horse stays as good as it was.
std::string World::lines() const {
    State inFile = state;
    inFile.forEachHorse([](Horse& horse) { horse.moveSpeeds(horse.distance, distanceAtBirth(horse)); });
    return linesOf(inFile);
}

bool World::save() {
    if (!file) return true;
    std::string lines = this->lines();
    if (lines == saved) return true;
    using std::chrono::ceil, std::chrono::seconds;
    const PubF::DateTime machine = platform::deviceClockAt(platform::now());
    Clocks clocks{PubF::DateToStr(ceil<seconds>(now())), PubF::DateToStr(ceil<seconds>(machine))};
    const bool written = file->write(linesOf(clocks) + lines);
    saved = written ? std::move(lines) : "";
    return written;
}

bool World::saveOrUndo(const std::function<void()>& change) {
    // This copies the state, and does not read it from the file again, because the file does not say who is riding
    // live.
    State before = file ? state : State{};
    change();
    if (save()) return true;
    state = std::move(before);
    return false;
}

bool World::saveWithClock() {
    saved.clear();
    return save();
}

// This does not ask the game's clock, because a test may stop that one.
PubF::DateTime World::now() const {
    return held ? *held : PubF::DateTime(platform::sinceMachineStarted() + ahead);
}

void World::setClock(PubF::DateTime time) {
    ahead = std::max(time, earliest).time_since_epoch() - platform::sinceMachineStarted();
}

// Most meetings run list 1, which has the series and races for every class. At each time of day the lists follow a
// cycle of 17 days. So a list comes back on another weekday, and a player who always plays at the same hours meets them
// all. But the first meeting of a day always runs list 1: otherwise the day's last race would not start at midnight.
int World::raceList(std::int64_t meeting) {
    constexpr int before[] = {1, 2, 1, 1, 1, 3, 1, 2, 1, 1, 1, 4};
    if (meeting < firstOf2027) return meeting < 0 ? 1 : before[meeting % 12];

    // List 2 takes only horses that have won. So it has only one turn in the cycle, and none in the meetings of the
    // coin championship, where new horses run.
    constexpr int turns[] = {2, 1, 1, 3, 1, 4, 1, 1, 3, 1, 4, 1, 1, 3, 1, 4, 1};
    const std::int64_t day = meeting / 6, time = meeting % 6;
    if (time == 0) return 1;
    const int list = turns[(day + 4 * time) % 17];
    const bool ofCoinChampionship = time == 5 && (day + 2) % 7 >= 4;  // Friday to Sunday
    return list == 2 && ofCoinChampionship ? 1 : list;
}

Player* World::player(std::int64_t id) {
    for (Player& one : state.players)
        if (one.id == id) return &one;
    return nullptr;
}

Player* World::playerNamed(const std::string& name) {
    for (Player& one : state.players)
        if (one.name == name) return &one;
    return nullptr;
}

Player& World::newPlayer(const std::string& name) {
    Player& fresh = state.players.emplace_back();
    fresh.id = firstPlayer + newId();
    fresh.name = name;
    fresh.password = randomKey(10);
    fresh.inviteCode = randomKey(10);
    fresh.heartsFull = fresh.nextTenLevels = PubF::DateToStr(now());
    for (int which = 0; which < 3; ++which) fresh.stable.push_back(newcomer(which, newId(), now()));
    return fresh;
}

std::string randomKey(int length) {
    const WithoutRaceSeed own;
    return PubF::RndKey(length);
}

std::string scrambled(const std::string& text) {
    const WithoutRaceSeed own;
    return PubF::EncodeStr(text);
}

}  // namespace practice
