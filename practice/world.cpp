#include "world.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <filesystem>
#include <utility>

#include "frame/random.h"
#include "frame/scramble.h"
#include "notes.h"
#include "platform/files.h"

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

}  // namespace

World::World(std::string folder, const std::string& at) : folder(std::move(folder)) {
    setClock(PubF::isDate(at) ? PubF::StrToDate(at) : platform::now());
    cannotUse = load();
}

World::~World() {
    if (lock >= 0) close(lock);
}

std::string World::load() {
    if (folder.empty()) return {};
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    lock = open((folder + "/lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    if (lock < 0) return "cannot write in " + folder;
    if (flock(lock, LOCK_EX | LOCK_NB) != 0) return "another practice server uses " + folder;
    const std::string file = folder + "/world.txt";
    if (!std::filesystem::exists(file, error)) return {};
    saved = platform::readFile(file).value_or("");
    const Note note = fromText(saved);
    if (note.name != "kestrova_practice_world") return file + " holds no practice world that can be read";
    NoteReader reader(note);
    state.keep(reader);
    return {};
}

void World::save() {
    if (folder.empty()) return;
    Note note{"kestrova_practice_world", "1", {}};
    NoteWriter writer(note);
    state.keep(writer);
    std::string text = toText(note);
    if (text == saved) return;
    if (platform::replaceFile(folder + "/world.txt", text)) saved = std::move(text);
}

// The game's own clock may stand still in a test; this one never does.
PubF::DateTime World::now() const {
    if (held) return *held;
    const auto time = std::chrono::system_clock::now().time_since_epoch() + ahead;
    return PubF::DateTime(std::chrono::floor<std::chrono::milliseconds>(time));
}

void World::setClock(PubF::DateTime time) {
    ahead = time.time_since_epoch() - std::chrono::system_clock::now().time_since_epoch();
}

// Two days of six meetings. Most run list 1, which has the series and races for every class. Each day must begin with
// the same list, or its last race would not start at midnight.
int World::raceList(std::int64_t meeting) {
    constexpr int inTurn[] = {1, 2, 1, 1, 1, 3, 1, 2, 1, 1, 1, 4};
    return meeting < 0 ? 1 : inTurn[meeting % 12];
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
