// The race server: from shortly before a race until its finish it tells riders and viewers where every horse is, and
// lets riders ride. One race at a time; between races it waits for the next one.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "race_field.h"
#include "world.h"
#include "world/meeting_clock.h"

namespace practice {

struct Guest {
    std::function<void(const std::string&)> send;
    std::int64_t player = 0;  // 0 a viewer
    int runner = 0;
    bool joined = false;
};

class RaceServer {
  public:
    explicit RaceServer(World& world) : world(world) {}

    // A message without its end mark, from one of the two doors.
    void receive(const std::shared_ptr<Guest>& guest, bool rider, const std::string& message);
    void receiveAction(const std::string& datagram);
    void leave(const std::shared_ptr<Guest>& guest);
    void step();  // does what is due now; to be called many times a second

  private:
    void join(const std::shared_ptr<Guest>& guest, const PubF::Fields& fields);
    void openGate(const Guest& guest, const PubF::Fields& fields);
    void setUp();
    void mount(Guest& guest);
    void tick();
    void sendPositions();
    void sendResult();
    void tell(const std::string& message);
    std::chrono::milliseconds sinceStart() const { return world.now() - race.start; }

    // Where a runner has been since the last message, a token for each tick.
    struct Trail {
        std::string tokens;
        int position = 0, move = 0;
        bool begun = false;

        void add(float position);
    };

    enum class Stage { waiting, atGate, running, over };

    World& world;
    std::vector<std::shared_ptr<Guest>> guests;
    RaceF::ScheduledRace race;
    RaceField field;
    Stage stage = Stage::over;
    int countdown = 0;
    int ticks = 0;
    Runners<Trail> along, across;
    Runners<int> gateNumbers;
    Runners<int> paces;  // of riders in easy control
};

}  // namespace practice
