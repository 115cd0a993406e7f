// The race server: it lets riders and viewers into the race that is about to start.
#pragma once

#include <list>

#include "live_race.h"

namespace practice {

class RaceServer {
  public:
    explicit RaceServer(World& world) : world(world) {}

    // `message` comes without its end mark. `rider` says whether it came through a port for riders or through that for
    // viewers.
    void receive(const std::shared_ptr<Guest>& guest, bool rider, const std::string& message);
    void receiveAction(const std::string& datagram);
    void leave(const std::shared_ptr<Guest>& guest);
    void step();  // does what is due now; the server calls it many times a second

  private:
    void join(const std::shared_ptr<Guest>& guest, const PubF::Fields& fields);

    World& world;
    std::list<LiveRace> races;  // a long race may still run when riders come for the next one
};

}  // namespace practice
