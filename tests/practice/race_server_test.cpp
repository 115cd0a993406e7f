// A live race as its riders and viewers see it, with a clock that runs as fast as the test.
#include "race_server.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "frame/constants.h"
#include "frame/scramble.h"
#include "practice/examples.h"
#include "race/engine/tokens.h"

namespace {

using namespace practice;
using namespace std::chrono_literals;
using PubF::Fields;

// Plays riders and viewers against the race server, without a network and without waiting. A
// Listener hands its guest to the server and collects what comes back; RaceDay packs requests,
// holds the world's clock and moves it on in small steps. A guest asks to join with OR01 and gets
// an error or a countdown; riders then receive their mount as OR02, and the race follows as OR04
// until OR05 brings the result. Since nothing happens between steps, a test has to call run before
// it looks for anything that takes time.
struct Listener {
    std::vector<std::pair<std::string, Fields>> messages;
    std::shared_ptr<Guest> guest = std::make_shared<Guest>();

    Listener() {
        // Keeps the address of this listener, which therefore must not be copied or moved once it
        // has spoken to the server. Each call brings one whole message with its end mark, which is
        // cut off before the fields are split.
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
    // Searches from the end for the newest message. Without one it returns an empty list that
    // outlives the call. The reference points into the messages, so read it before the next one
    // arrives.
    const Fields& last(const std::string& code) const {
        static const Fields none;
        const auto found = std::find_if(messages.rbegin(), messages.rend(),
                                        [&](const auto& message) { return message.first == code; });
        return found == messages.rend() ? none : found->second;
    }
};

// Lays a result out as OR05 does: the total time, six sections, then three values for each of
// twelve, 43 in all. The arrays count from 1. The order is listed by place but the times by
// runner, so the two values side by side may belong to different horses.
Fields fieldsOf(const Result& result) {
    Fields fields{PubF::CStr(result.totalTime)};
    for (std::size_t section = 1; section <= 6; ++section) fields.push_back(PubF::CStr(result.sections[section]));
    for (std::size_t j = 1; j <= 12; ++j)
        for (const int value : {result.order[j], result.times[j], result.margins[j]})
            fields.push_back(PubF::CStr(value));
    return fields;
}

class RaceDay : public ::testing::Test {
  protected:
    // Declared before the server, which refers to it, and so also destroyed after it.
    World world;
    RaceServer server{world};

    const RaceKey race = mileRace;

    RaceDay() { setTime("2024/01/01 00:07:20"); }
    void setTime(const std::string& time) { world.holdClock(PubF::StrToDate(time)); }
    // Moves the clock first and then lets the server act on the new time. A span that isn't a
    // multiple of 15 ms is rounded up: 22 s takes 1467 steps, or 22.005 s.
    void run(std::chrono::milliseconds time) {
        for (; time > 0ms; time -= 15ms) {
            world.holdClock(world.now() + 15ms);
            server.step();
        }
    }
    // The code goes in front in the clear, and then once more within the encoded fields.
    void send(Listener& from, bool rider, const std::string& fields) {
        server.receive(from.guest, rider, PubF::getLeft(fields, PubF::gSep) + PubF::gSep + PubF::EncodeStr(fields));
    }
    void watch(Listener& viewer) { send(viewer, false, PubF::fieldList("OR01", "ab", "cd")); }
    void ride(Listener& rider, std::int64_t player, int raceHint = 0) {
        send(rider, true, PubF::fieldList("OR01", "ab", "cd", player, raceHint, 0));
    }
};

// Follows a runner's tokens as the game does.
struct Follower {
    // Position and move carry over from one message to the next, so a follower must be given each
    // of them in order. The loop relies on followToken taking what it has read off the front.
    float position = 0, move = 0;

    void follow(std::string tokens) {
        while (!tokens.empty()) followToken(tokens, position, move);
    }
};

TEST_F(RaceDay, ViewersSeeTheWholeRace) {
    Listener viewer;
    watch(viewer);
    // The countdown runs to 00:07:30: from 00:07:20 it is 10, and for someone who comes at
    // 00:07:35 it is -5.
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
        // Five fields for each horse after the first one: horse 1 has fields 1 to 5, horse 2 has 6
        // to 10. Tokens come first in each group.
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
    // Times start at field 8, three apart. Runner 4 has his in field 17, which is 5 + 3 * 4.
    EXPECT_NEAR(PubF::ArrayInt(result, 5 + 3 * winner), 98'000, 6'000);  // ms for a mile
    // Sorted, the places must read 1 to 12, so no horse is missing or listed twice.
    std::sort(runners.begin(), runners.end());
    for (int h = 1; h <= 12; ++h) EXPECT_EQ(runners[static_cast<std::size_t>(h - 1)], h);

    EXPECT_EQ(fieldsOf(raceResult(world, race).value()), result);

    // A viewer who comes now is too late.
    Listener late;
    watch(late);
    EXPECT_EQ(late.last("OR01"), (Fields{"E", "1"}));
}

TEST_F(RaceDay, TheResultIsTheSameWhetherTheOwnerWatchesOrNot) {
    mileEntrant(world, "Rosalind");
    // Worked out in one go before the server starts, from the same start. The live race must come
    // to the same end, step by step.
    const Result absent = Running(raceStart(world, race)).finish();
    Listener viewer;
    watch(viewer);
    run(150s);
    EXPECT_EQ(viewer.last("OR05"), fieldsOf(absent));
    EXPECT_EQ(raceResult(world, race), absent);
}

TEST_F(RaceDay, TwoRidersRideTheHorsesTheyEntered) {
    const std::int64_t ids[] = {mileEntrant(world, "Rosalind").id, mileEntrant(world, "Orlando").id};
    const Result unridden = Running(raceStart(world, race)).finish();
    Listener riders[2], viewer;
    for (int i : {0, 1}) ride(riders[i], ids[i]);
    watch(viewer);
    run(20s);
    int numbers[2];
    for (int i : {0, 1}) {
        const Fields& mount = riders[i].last("OR02");
        ASSERT_EQ(mount.size(), 16u);
        EXPECT_EQ(PubF::ArrayInt(mount, 0), 12 - i);
        EXPECT_EQ(PubF::ArrayInt(mount, 4), 2);  // its style
        // The last field of the mount is a number that the rider has to send back with everything
        // he does.
        numbers[i] = PubF::ArrayInt(mount, 15);
        send(riders[i], true, PubF::fieldList("OR02", 12 - i, ids[i], numbers[i], 16, 0, 0));
    }
    run(10s);
    ASSERT_EQ(riders[0].last("OR04").size(), 2u + 12 * 5);

    // Orlando holds his horse back all the way, and tries the same on Rosalind's.
    for (int step = 0; step < 300; ++step) {
        server.receiveAction(PubF::fieldList("U", 11, ids[1], numbers[1], "4"));
        // The first action is in order. The second names the other rider's horse, and the third
        // has the right rider but a wrong number. If either counted, horse 12 would be held back
        // as well, and horse 11 need not come last.
        server.receiveAction(PubF::fieldList("U", 12, ids[1], numbers[1], "4"));
        server.receiveAction(PubF::fieldList("U", 12, ids[0], numbers[0] + 1, "4"));
        run(300ms);
        // Rosalind leaves after about 30 s of these steps, in the middle of the race, and her
        // horse still needs a time.
        if (step == 100) server.leave(riders[0].guest);
    }
    run(60s);
    const Result result = raceResult(world, race).value();
    EXPECT_NE(result, unridden);
    EXPECT_EQ(result.place(11), 12);
    EXPECT_GT(result.times[12], 0) << "its jockey brought it home";
    EXPECT_EQ(riders[1].last("OR05"), fieldsOf(result));
    EXPECT_EQ(viewer.last("OR05"), fieldsOf(result));
}

TEST_F(RaceDay, EveryRiderInEasyControlKeepsAPaceOfHisOwn) {
    const std::int64_t ids[] = {mileEntrant(world, "Rosalind").id, mileEntrant(world, "Orlando").id};
    Listener riders[2];
    for (int i : {0, 1}) ride(riders[i], ids[i]);
    run(20s);
    const auto number = [&](int i) { return PubF::ArrayInt(riders[i].last("OR02"), 15); };
    for (int i : {0, 1}) send(riders[i], true, PubF::fieldList("OR02", 12 - i, ids[i], number(i), 16, 1, 0));
    // Returns how much faster horse 11 is than horse 12, 15 s after the paces were chosen. A
    // rider's message has one field more in front than a viewer's, so the speed of horse h is in
    // field 5h - 1.
    const auto leadOfSecondRider = [&](int firstPace, int secondPace) {
        for (int i : {0, 1})
            server.receiveAction(PubF::fieldList("U", 12 - i, ids[i], number(i), 11, i ? secondPace : firstPace));
        run(15s);
        const Fields& latest = riders[0].last("OR04");
        return PubF::ArrayNum(latest, 5 * 11 - 1) - PubF::ArrayNum(latest, 5 * 12 - 1);  // in speed
    };
    run(5s);
    // The paces are swapped in the same race, so the lead has to change sides. A better horse
    // alone couldn't pass both checks.
    EXPECT_GT(leadOfSecondRider(1, 10), 10);
    EXPECT_LT(leadOfSecondRider(10, 1), -10);
}

// Neither rider stops the arrows at the gate, so the server learns only when they join which help they have chosen.
TEST_F(RaceDay, PaceHelpSavesThePowerOfAHorseThatIsOnlyPushed) {
    const std::int64_t ids[] = {mileEntrant(world, "Rosalind").id, mileEntrant(world, "Orlando").id};
    Listener riders[2];
    for (int i : {0, 1}) ride(riders[i], ids[i], i ? 0 : 3);
    run(25s);
    // 36 s of pushing, the same for both, so that only the help chosen on joining differs. Field 1
    // of a rider's message is the power left to his own horse.
    for (int step = 0; step < 120; ++step) {
        for (int i : {0, 1})
            server.receiveAction(PubF::fieldList("U", 12 - i, ids[i], PubF::ArrayInt(riders[i].last("OR02"), 15), "1"));
        run(300ms);
    }
    const auto topPower = [&](int i) { return PubF::ArrayNum(riders[i].last("OR04"), 1); };
    EXPECT_GT(topPower(0), 10'000);
    EXPECT_EQ(topPower(1), 0);
}

TEST_F(RaceDay, ARideCanBeTakenOverOnlyAfterItsRiderHasLeft) {
    const std::int64_t id = mileEntrant(world).id;
    Listener first, second, third;
    ride(first, id);
    run(11s);
    ride(second, id);
    EXPECT_EQ(second.last("OR01"), (Fields{"E", "2"}));
    // Has to come before the third request: as long as the first guest is there, the ride is
    // refused with 2. The refused guest gets nothing more, even when the race begins.
    server.leave(first.guest);
    ride(third, id);
    run(20s);
    EXPECT_EQ(third.count("OR02"), 1);
    EXPECT_EQ(second.messages.size(), 1u);
}

// The rider is expected in two races at once: in one with his own horse, and in an online race of the jockey mode.
TEST_F(RaceDay, ThePortDecidesWhichOfHisTwoRacesARiderJoins) {
    setTime("2024/01/01 00:06:50");
    Player& rider = mileEntrant(world);
    Example signUp{world, rider};
    rowOf("Y16")->example(signUp);
    ASSERT_EQ(ask(*rowOf("Y16"), signUp)[0], "");
    setTime("2024/01/01 00:07:22");
    Listener atTheCourse, online, missed;
    ride(atTheCourse, rider.id);
    EXPECT_EQ(atTheCourse.last("OR01"), (Fields{"", "8"}));
    // Set before the request, as the server goes by it when choosing the race. The two countdowns
    // tell the races apart: 8 at 00:07:22 leads to 00:07:30, and -2 to 00:07:20.
    online.guest->online = missed.guest->online = true;
    ride(online, rider.id);
    EXPECT_EQ(online.last("OR01"), (Fields{"", "-2"}));
    run(12s);
    EXPECT_EQ(atTheCourse.last("OR02").at(0), "12");
    EXPECT_EQ(online.count("OR02"), 1);
    ride(missed, rider.id);
    EXPECT_EQ(missed.last("OR01"), (Fields{"E", "2"}));
}

TEST_F(RaceDay, LateGuestsAndRidersWithoutAHorseAreTurnedAway) {
    setTime("2024/01/01 00:07:35");
    Listener justInTime, onFoot, tooLate, noise;
    ride(justInTime, mileEntrant(world).id);
    ride(onFoot, world.newPlayer("Orlando").id);
    EXPECT_EQ(onFoot.last("OR01"), (Fields{"E", "1"}));
    EXPECT_EQ(justInTime.last("OR01"), (Fields{"", "-5"}));
    // The countdown is already over, so a single step is enough to bring the mount.
    run(15ms);
    EXPECT_EQ(justInTime.count("OR02"), 1);
    EXPECT_EQ(onFoot.messages.size(), 1u);
    setTime("2024/01/01 00:08:00");
    watch(tooLate);
    EXPECT_EQ(tooLate.last("OR01"), (Fields{"E", "2"}));

    // Messages without a body or with too few fields, from a guest who hasn't joined, or for
    // runner 99 of 12. The server must neither answer them nor fail on them.
    server.receive(noise.guest, true, "OR01");
    server.receive(noise.guest, true, "OR07\x1fM 12");
    send(noise, true, PubF::fieldList("OR02", 1, 2, 3, 4, 5, 6));
    send(noise, true, PubF::fieldList("OR01", 1));
    server.receiveAction("U");
    server.receiveAction(PubF::fieldList("U", 99, 1, 1, 1));
    EXPECT_TRUE(noise.messages.empty());
}

}  // namespace
