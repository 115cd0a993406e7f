// A live race as its riders and viewers see it, with a clock that runs as fast as the test.
#include "race_server.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "frame/constants.h"
#include "frame/scramble.h"
#include "race/engine/race_state.h"
#include "race/engine/tokens.h"

namespace {

using namespace practice;
using namespace std::chrono_literals;
using PubF::Fields;

struct Listener {
    std::vector<std::pair<std::string, Fields>> messages;
    std::shared_ptr<Guest> guest = std::make_shared<Guest>();

    Listener() {
        guest->send = [this](const std::string& message) {
            EXPECT_EQ(message.back(), '\x04');
            const auto [code, body] = PubF::getData(message.substr(0, message.size() - 1), PubF::gSep);
            messages.emplace_back(code, PubF::getData2(body, PubF::gSep));
        };
    }
    int count(const std::string& code) const {
        return static_cast<int>(std::count_if(messages.begin(), messages.end(),
                                              [&](const auto& message) { return message.first == code; }));
    }
    const Fields& last(const std::string& code) const {
        static const Fields none;
        const auto found = std::find_if(messages.rbegin(), messages.rend(),
                                        [&](const auto& message) { return message.first == code; });
        return found == messages.rend() ? none : found->second;
    }
};

class LiveRace : public ::testing::Test {
  protected:
    World world;
    RaceServer server{world};

    // Race 3 of a meeting starts at 00:07:30: 1600 m on turf.
    LiveRace() { setTime("2024/01/01 00:07:20"); }
    void setTime(const std::string& time) { world.setClock(PubF::StrToDate(time)); }
    void run(std::chrono::milliseconds time) {
        for (; time > 0ms; time -= 15ms) {
            world.setClock(world.now() + 15ms);
            server.step();
        }
    }
    void send(Listener& from, bool rider, const std::string& fields) {
        server.receive(from.guest, rider, PubF::getLeft(fields, PubF::gSep) + PubF::gSep + PubF::EncodeStr(fields));
    }
    void watch(Listener& viewer) { send(viewer, false, PubF::fieldList("OR01", "ab", "cd")); }
    void ride(Listener& rider, std::int64_t player) {
        send(rider, true, PubF::fieldList("OR01", "ab", "cd", player, 0, 0));
    }
};

// Follows a runner's tokens as the game does.
struct Follower {
    float position = 0, move = 0;

    void follow(std::string tokens) {
        while (!tokens.empty()) followToken(tokens, position, move);
    }
};

TEST_F(LiveRace, ViewersSeeTheWholeRace) {
    Listener viewer;
    watch(viewer);
    EXPECT_EQ(viewer.last("OR01"), (Fields{"", "10"}));
    run(22s);
    EXPECT_EQ(viewer.count("OR02"), 0);
    EXPECT_EQ(viewer.count("OR03"), 4);
    EXPECT_EQ(viewer.last("OR03"), Fields{"1"});
    EXPECT_EQ(viewer.count("OR04"), 0);
    run(1s);
    EXPECT_EQ(viewer.last("OR03"), Fields{"0"});
    run(130s);
    ASSERT_EQ(viewer.count("OR05"), 1);
    EXPECT_EQ(viewer.messages.back().first, "OR05");

    std::array<Follower, 13> along;
    for (const auto& [code, fields] : viewer.messages) {
        if (code != "OR04") continue;
        ASSERT_EQ(fields.size(), 1u + 12 * 5);
        ASSERT_EQ(fields[0], "1");
        for (std::size_t h = 1; h <= 12; ++h) {
            along[h].follow(fields[5 * h - 4]);
            EXPECT_EQ(fields[5 * h].size(), 3u);
        }
    }
    const Fields& result = viewer.last("OR05");
    ASSERT_EQ(result.size(), 7u + 12 * 3);
    std::vector<int> runners;
    for (int j = 0; j < 12; ++j) runners.push_back(PubF::ArrayInt(result, 7 + 3 * j));
    for (std::size_t h = 1; h <= 12; ++h) EXPECT_GE(along[h].position, 160'000) << h;
    const int winner = runners[0];
    EXPECT_NEAR(PubF::ArrayInt(result, 5 + 3 * winner), 98'000, 6'000);  // ms for a mile
    std::sort(runners.begin(), runners.end());
    for (int h = 1; h <= 12; ++h) EXPECT_EQ(runners[static_cast<std::size_t>(h - 1)], h);

    // A viewer who comes now is too late, one who waits sees the next race.
    Listener late;
    watch(late);
    EXPECT_EQ(late.last("OR01"), (Fields{"E", "1"}));
}

TEST_F(LiveRace, RidersRideTheHorseTheyEntered) {
    Player& player = world.newPlayer("Rosalind");
    player.stable[1].entryMeeting = 34722;
    player.stable[1].entryRace = 3;
    Listener rider, viewer;
    ride(rider, player.id);
    watch(viewer);
    run(11s);
    const Fields& mount = rider.last("OR02");
    ASSERT_EQ(mount.size(), 16u);
    const int h = PubF::ArrayInt(mount, 0);
    EXPECT_EQ(h, 12);
    EXPECT_EQ(PubF::ArrayInt(mount, 4), 2);  // Quiet Harbour's style
    const int number = PubF::ArrayInt(mount, 15);
    EXPECT_GT(number, 0);

    const auto act = [&](int gateNumber, const std::string& action) {
        server.receiveAction(PubF::fieldList("U", h, player.id, gateNumber, action));
    };
    run(9s);
    send(rider, true, PubF::fieldList("OR02", h, player.id, number, 16, 0, 0));
    run(5s);
    const Fields& first = rider.last("OR04");
    ASSERT_EQ(first.size(), 2u + 12 * 5);
    EXPECT_GT(PubF::ArrayNum(first, 0), 0);
    EXPECT_GT(RunV.gRacRunHor[h], 1000);  // away at once

    RunV.gRacUserAction[h].clear();
    act(number + 1, "1");  // somebody else
    act(number, "9");
    EXPECT_EQ(RunV.gRacUserAction[h], "");
    act(number, "1");
    act(number, "2");
    EXPECT_EQ(RunV.gRacUserAction[h], "12");
    run(130s);
    EXPECT_EQ(rider.count("OR05"), 1);
    EXPECT_EQ(rider.last("OR05"), viewer.last("OR05"));
}

TEST_F(LiveRace, LateGuestsAreTurnedAway) {
    setTime("2024/01/01 00:07:35");
    Listener justInTime, tooLate, noise;
    ride(justInTime, world.newPlayer("Rosalind").id);
    EXPECT_EQ(justInTime.last("OR01"), (Fields{"", "-5"}));
    run(15ms);
    EXPECT_EQ(justInTime.count("OR02"), 1);
    setTime("2024/01/01 00:08:00");
    watch(tooLate);
    EXPECT_EQ(tooLate.last("OR01"), (Fields{"E", "2"}));

    server.receive(noise.guest, true, "OR01");
    server.receive(noise.guest, true, "OR07\x1fM 12");
    send(noise, true, PubF::fieldList("OR02", 1, 2, 3, 4, 5, 6));
    send(noise, true, PubF::fieldList("OR01", 1));
    server.receiveAction("U");
    server.receiveAction(PubF::fieldList("U", 99, 1, 1, 1));
    EXPECT_TRUE(noise.messages.empty());
}

}  // namespace
