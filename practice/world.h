// The practice world: its players, its clock and the file that keeps it.
#pragma once

#include <cstdint>
#include <deque>
#include <optional>
#include <string>

#include "frame/dates.h"
#include "player.h"

namespace practice {

class World {
  public:
    // `folder` holds the world's file; empty: the world is forgotten in the end. `at` sets the clock: "2026/01/01
    // 12:00:00".
    explicit World(std::string folder = {}, const std::string& at = {});
    ~World();
    World(const World&) = delete;
    World& operator=(const World&) = delete;

    PubF::DateTime now() const;
    void setClock(PubF::DateTime time);
    void holdClock(PubF::DateTime time) { held = time; }  // from now on it moves only by this call
    static int raceList(std::int64_t meeting);            // that a meeting runs, 1 to 4

    Player* player(std::int64_t id);
    Player* playerNamed(const std::string& name);
    Player& newPlayer(const std::string& name);
    std::deque<Player>& players() { return state.players; }
    std::int64_t newId() { return ++state.lastId; }
    template <class Thing>
    Thing& kept() {  // see shelf.h
        return state.shelf.kept<Thing>();
    }

    void save();  // when something changed; before an answer is given, so that nothing told is forgotten

    const std::string& trouble() const { return cannotUse; }  // why the world cannot be used, empty: it can

  private:
    struct State {
        std::int64_t lastId = 0;
        std::deque<Player> players;
        Shelf shelf;

        template <class Notes>
        void keep(Notes& notes) {
            notes("last_id", lastId);
            notes("player", players);
            notes("kept", shelf);
        }
    };

    std::string load();

    std::string folder;
    int lock = -1;
    std::string saved;
    std::chrono::system_clock::duration ahead{};  // of the machine's clock
    std::optional<PubF::DateTime> held;
    State state;
    std::string cannotUse;
};

// The game's random texts without touching the game's own race seed, when both run in one process.
std::string randomKey(int length);
std::string scrambled(const std::string& text);

}  // namespace practice
