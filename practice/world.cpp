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

    // A world that is ahead of the machine stays so, and still has its nights: hearts return and races are run.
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

// In its file a horse has the speeds of the distance that it came with, as the oldest servers wrote them: so one that
// plays in between reads and trains it rightly.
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
    // A copy, since the file knows nothing of a race that is being ridden.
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

// The game's own clock may stand still in a test; this one never does.
PubF::DateTime World::now() const {
    return held ? *held : PubF::DateTime(platform::sinceMachineStarted() + ahead);
}

void World::setClock(PubF::DateTime time) {
    ahead = std::max(time, earliest).time_since_epoch() - platform::sinceMachineStarted();
}

// Most run list 1, which has the series and races for every class. At each time of day the lists take turns over 17
// days, so a list comes back on another weekday, and whoever always plays in the same hours meets them all. But each
// day begins with the same list, or its last race would not start at midnight.
int World::raceList(std::int64_t meeting) {
    constexpr int before[] = {1, 2, 1, 1, 1, 3, 1, 2, 1, 1, 1, 4};
    if (meeting < firstOf2027) return meeting < 0 ? 1 : before[meeting % 12];

    // List 2 takes only winners: it has one turn, and gives it up when new horses run for the coin championship.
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
