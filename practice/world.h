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
    // `folder` holds the world's file; empty: the world is not saved. `at` sets the clock: "2026/01/01 12:00:00".
    // Without it the clock is the machine's, unless the saved world's time is already later.
    explicit World(const std::string& folder = {}, const std::string& at = {});

    // The clock is never set to an earlier time: the calendar of races begins in 2008, and rankings need some past.
    static constexpr PubF::DateTime earliest = std::chrono::local_days(std::chrono::year(2010) / 1 / 1);
    PubF::DateTime now() const;
    void setClock(PubF::DateTime time);
    void holdClock(PubF::DateTime time) { held = std::max(time, earliest); }  // then only this call moves it
    static int raceList(std::int64_t meeting);  // the race list that a meeting runs, 1 to 4
    // From this meeting on, newer rules choose the race lists and what rivals do. Earlier meetings keep the old rules,
    // so that the past does not change.
    static constexpr std::int64_t firstOf2027 = 41'298;

    Player* player(std::int64_t id);
    Player* playerNamed(const std::string& name);
    Player& newPlayer(const std::string& name);
    std::deque<Player>& players() { return state.players; }
    std::int64_t newId() { return ++state.lastId; }
    template <class Thing>
    Thing& kept() {  // see shelf.h
        return state.shelf.kept<Thing>();
    }

    bool save();  // if something has changed. False: writing failed
    // Makes a change, and undoes it if it cannot be saved. After an undo, references into the world are invalid.
    bool saveOrUndo(const std::function<void()>& change);
    bool saveWithClock();  // saves the time even if nothing else has changed

    std::string trouble() const { return file ? file->trouble : ""; }  // why the world cannot be used; empty: it can
    std::string notice() const { return file ? file->notice : ""; }    // what happened to its file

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
    std::string saved;                  // the state's lines as they are in the file; empty: not known
    std::chrono::milliseconds ahead{};  // the world's time less the time since the machine started
    std::optional<PubF::DateTime> held;
    State state;
};

// Like the game's functions for random texts, but they leave the game's race seed alone: server and game may run in one
// process.
std::string randomKey(int length);
std::string scrambled(const std::string& text);

}  // namespace practice
