// The race server: it lets riders and viewers into the race that is about to start.
#pragma once

#include <list>

#include "live_race.h"

namespace practice {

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

    World& world;
    std::list<LiveRace> races;  // a long one may still be running when the next gathers
};

}  // namespace practice
