// One race as it happens: from the start time until its finish it sends all positions to riders and viewers, and
// carries out what riders do.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "frame/constants.h"
#include "races.h"

namespace practice {

struct Guest {
    std::function<void(const std::string&)> send;
    std::int64_t player = 0;  // 0 for a viewer
    int runner = 0;
    bool online = false;  // came through the port for the jockey mode's online races
    bool joined = false;
    int raceHint = 0;
    bool easyControl = false;
};

template <class... Values>
std::string raceMessage(const char* code, const Values&... values) {
    return code + std::string(PubF::gSep) + PubF::fieldList(values...) + PubF::gInd;
}

class LiveRace {
  public:
    struct Plan {
        PubF::DateTime start;
        std::function<Start()> field;  // called at the start time, because the field may change until then
        std::function<void(std::int64_t player)> mounted = [](std::int64_t) {};
        std::function<void(const Result&)> finished = [](const Result&) {};
        int number = 0;  // tells apart races that start at the same moment
        std::string name{};
    };
    explicit LiveRace(Plan plan) : plan(std::move(plan)) {}

    void admit(const std::shared_ptr<Guest>& guest);
    void leave(const std::shared_ptr<Guest>& guest);
    void openGate(const std::shared_ptr<Guest>& guest, const PubF::Fields& fields);
    void act(const PubF::Fields& datagram);
    void step(PubF::DateTime now);  // does what is due

    bool follows(const Plan& other) const { return plan.start == other.start && plan.number == other.number; }
    bool hasRider(std::int64_t player) const;  // whether this player is connected as a rider
    bool over() const { return running && running->over(); }

  private:
    void mount(Guest& guest);
    void setControl(int runner, bool easy, int raceHint);
    void tick();
    void sendPositions();
    void sendResult();
    void tell(const std::string& message);

    // Where a runner has been since the last message, a token for each tick.
    struct Trail {
        std::string tokens;
        int position = 0, move = 0;
        bool begun = false;

        void add(float position);
    };

    Plan plan;
    std::vector<std::shared_ptr<Guest>> guests;
    std::optional<Running> running;  // from the start time on
    int countdown = 5;
    Runners<Trail> along, across;
    Runners<int> gateNumbers, raceHints;
};

}  // namespace practice
