// The practice world: its players, its clock and the file that keeps it.
#pragma once

#include <algorithm>
#include <cstdint>
#include <deque>
#include <functional>
#include <optional>
#include <string>

#include "frame/dates.h"
#include "player.h"
#include "world_file.h"

namespace practice {

class World {
  public:
    // `folder` holds the world's file; empty: the world is forgotten in the end. `at` sets the clock: "2026/01/01
    // 12:00:00". Without it the clock is the machine's, unless the world has already been further.
    explicit World(const std::string& folder = {}, const std::string& at = {});

    // The calendar of races begins in 2008, and rankings look back.
    static constexpr PubF::DateTime earliest = std::chrono::local_days(std::chrono::year(2010) / 1 / 1);
    PubF::DateTime now() const;
    void setClock(PubF::DateTime time);
    void holdClock(PubF::DateTime time) { held = std::max(time, earliest); }  // from now on it moves only by this call
    static int raceList(std::int64_t meeting);                                // that a meeting runs, 1 to 4
    static constexpr std::int64_t firstOf2027 = 41'298;  // from this meeting on younger rules hold: the past stays

    Player* player(std::int64_t id);
    Player* playerNamed(const std::string& name);
    Player& newPlayer(const std::string& name);
    std::deque<Player>& players() { return state.players; }
    std::int64_t newId() { return ++state.lastId; }
    template <class Thing>
    Thing& kept() {  // see shelf.h
        return state.shelf.kept<Thing>();
    }

    bool save();                                           // when something changed. False: the disk refused
    bool saveOrUndo(const std::function<void()>& change);  // an undoing ends all references into the world
    bool saveWithClock();                                  // also when nothing else changed

    std::string trouble() const { return file ? file->trouble : ""; }  // why it cannot be used, empty: it can
    std::string notice() const { return file ? file->notice : ""; }    // what befell its file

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
        void forEachHorse(auto change) {
            for (Player& player : players) std::ranges::for_each(player.stable, change);
        }
    };

    std::string lines() const;

    std::optional<WorldFile> file;
    std::string saved;                  // the state's lines in the file, empty: not known
    std::chrono::milliseconds ahead{};  // of the time since the machine started
    std::optional<PubF::DateTime> held;
    State state;
};

// The game's random texts without touching the game's own race seed, when both run in one process.
std::string randomKey(int length);
std::string scrambled(const std::string& text);

}  // namespace practice
