/*
 * Describes each movement of the rider as a function from time to a Seat, and turns these into
 * clips and an animator. The table in acts ties every function to the horse's act that it
 * accompanies. clips evaluates both at the same t and lets ride seat the rider on that pose of the
 * horse, while animator links the same entries by their numbers. Time runs from 0 to 1 over a
 * clip. The order of the table is therefore part of the interface: inserting an entry renumbers
 * those behind it.
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "horse/jockey.h"

namespace art::jockey {
namespace {

using glm::vec3;
using horse::wave;

struct Act {
    std::string name;
    std::string horse;  // what the horse does meanwhile
    std::function<Seat(float)> at;
};

// In the race the rider is folded over the withers, and his hips move against the horse's movement.
Seat crouched(float t, float effort) {
    // From effort 0 to 1 the middle value of back falls from 15 to 8 degrees, while its swing
    // grows from 2.5 to 4.5.
    Seat seat;
    seat.height = 1.90f - 0.02f * effort + 0.012f * wave(t, 1, 0.42f);
    seat.ahead = -0.06f + 0.03f * effort + 0.020f * wave(t, 1, 0.10f);
    seat.back = 15 - 7 * effort + (2.5f + 2 * effort) * wave(t, 1, 0.30f);
    seat.round = 9 + 2 * effort;
    seat.push = vec3(0, 0.01f, (0.01f + 0.035f * effort) * wave(t, 1, 0.63f));
    seat.chin = -4 + 5 * effort;
    return seat;
}

Seat held(float t) {
    Seat seat = crouched(t, 0);
    seat.height -= 0.01f;
    seat.ahead -= 0.09f;
    seat.back += 17;
    // Replaces the push from crouched instead of adding to it, so the hands stop moving with the
    // stride.
    seat.push = {0, 0.03f, -0.02f};
    return seat;
}

Seat turning(float t, float much) {
    Seat seat = crouched(t, 0.1f);
    seat.lean = 9 * much;
    seat.look = 14 * much;
    seat.push += vec3(0.05f * much, 0.01f, -0.01f);
    return seat;
}

// One stroke a stride: up, down on the quarter, and back to the rein.
Seat whipping(float t, bool left, float force) {
    Seat seat = crouched(t, 0.85f);
    seat.whipLeft = left;
    // Mirrors the keys below, which are written for the right hand.
    float x = left ? -1.0f : 1.0f;
    struct Key {
        float at, share;
        vec3 hand, stick;
    };
    // The first and last key are equal and have share 0, so the hand leaves the rein and is back
    // on it when the clip repeats. force only raises the top of the swing, by up to 0.12.
    const Key keys[] = {{0.00f, 0.0f, {x * 0.20f, 1.78f, 0.42f}, {x * 0.3f, 0.3f, 0.6f}},
                        {0.18f, 1.0f, {x * 0.40f, 1.98f, 0.10f}, {x * 0.35f, 0.85f, 0.1f}},
                        {0.36f, 1.0f, {x * 0.46f, 2.00f + 0.12f * force, -0.16f}, {x * 0.25f, 0.95f, -0.35f}},
                        {0.52f, 1.0f, {x * 0.42f, 1.72f, -0.26f}, {x * -0.28f, -0.42f, -0.85f}},
                        {0.62f, 1.0f, {x * 0.43f, 1.74f, -0.24f}, {x * -0.10f, -0.30f, -0.90f}},
                        {0.82f, 0.9f, {x * 0.36f, 1.74f, 0.18f}, {x * 0.3f, -0.2f, 0.3f}},
                        {1.00f, 0.0f, {x * 0.20f, 1.78f, 0.42f}, {x * 0.3f, 0.3f, 0.6f}}};
    // Finds the pair of keys around t. The loop stops at the last pair, so i + 1 stays valid even
    // for t above 1. For t = 0.40, i is 2 and s is (0.40 - 0.36) / 0.16 = 0.25.
    std::size_t i = 0;
    while (i + 2 < std::size(keys) && t > keys[i + 1].at) ++i;
    float s = std::clamp((t - keys[i].at) / (keys[i + 1].at - keys[i].at), 0.0f, 1.0f);
    // Eases in and out of each key, so the arm has no jerk there: 0.25 becomes about 0.16.
    s = s * s * (3 - 2 * s);
    Seat::Free& arm = left ? seat.left : seat.right;
    arm.share = glm::mix(keys[i].share, keys[i + 1].share, s);
    arm.at = glm::mix(keys[i].hand, keys[i + 1].hand, s);
    // A blend of two directions is shorter than either, so its length is restored.
    arm.whip = glm::normalize(glm::mix(keys[i].stick, keys[i + 1].stick, s));
    // Head and body turn only as far as the hand has left the rein, and so are straight again at
    // both ends.
    seat.look = 10 * x * arm.share;
    seat.lean = 4 * x * arm.share;
    return seat;
}

// In the gate: up in the irons, both hands on the reins, eyes between the ears.
Seat waiting(float t) {
    Seat seat;
    seat.height = 1.80f + 0.004f * wave(t, 2);
    seat.ahead = -0.12f;
    seat.back = 43 + 1.5f * wave(t, 2, 0.1f);
    seat.round = 14;
    seat.steady = 0.15f;
    seat.push = {0, 0.05f, -0.02f};
    return seat;
}

// Sometimes he sits upright and looks about, sometimes he leans down on the neck.
Seat biding(float t) {
    // Three rounds of the waiting movement fit into one clip; whole rounds keep the loop closed.
    Seat seat = waiting(t * 3);
    seat.back += 13 * wave(t, 1);
    seat.look = 30 * wave(t, 2, 0.1f) * (0.6f + 0.4f * wave(t, 1));
    seat.lean = 3 * wave(t, 3);
    return seat;
}

Seat lookingRound(float t, float side) {
    Seat seat = waiting(t);
    // Half a sine: 0 at both ends and 1 in the middle, so the clip starts and ends in the waiting
    // seat and looks 52 degrees aside at t = 0.5.
    float much = std::sin(std::numbers::pi_v<float> * t);
    seat.look = 52 * side * much;
    seat.back += 6 * much;
    return seat;
}

Seat settling(float t) {
    Seat seat = waiting(t);
    float much = std::sin(std::numbers::pi_v<float> * t);
    seat.height += 0.05f * much;
    seat.back -= 12 * much;
    seat.push += vec3(0, 0.02f * much, 0.05f * much * wave(t, 2));
    return seat;
}

// Blends the numbers and the push. The free hands and whipLeft are taken from a unchanged. A new
// float in Seat has to be added to this list, or it will stay at a's value.
Seat between(const Seat& a, const Seat& b, float share) {
    Seat seat = a;
    for (auto value : {&Seat::height, &Seat::ahead, &Seat::back, &Seat::round, &Seat::chin, &Seat::look, &Seat::lean,
                       &Seat::steady}) {
        seat.*value = glm::mix(a.*value, b.*value, share);
    }
    seat.push = glm::mix(a.push, b.push, share);
    return seat;
}

Seat leaping(float t) {
    // Two blends that meet in this seat at t = 0.5. At t = 0.25, ahead is halfway between -0.12
    // and -0.16, that is -0.14. waiting and crouched are taken at time 0, so only the blend moves.
    Seat thrown = waiting(0);  // left a little behind by the leap
    thrown.height = 1.84f;
    thrown.ahead = -0.16f;
    thrown.back = 34;
    thrown.push = {0, 0.03f, 0.05f};
    return t < 0.5f ? between(waiting(0), thrown, t * 2) : between(thrown, crouched(0, 0.6f), t * 2 - 1);
}

// At the post the winner raises a fist.
Seat cheering(float t, bool left) {
    Seat seat = crouched(t, 0);
    seat.height -= 0.02f;
    seat.ahead -= 0.10f;
    seat.back = 42;
    float x = left ? -1.0f : 1.0f;
    Seat::Free& arm = left ? seat.left : seat.right;
    arm = {1, {x * 0.30f, 2.42f + 0.04f * wave(t, 1), 0.12f}, {x * 0.2f, 0.9f, 0.25f}};
    seat.whipLeft = left;
    return seat;
}

// The position in this table, counted from 1, is the number that animator uses: 1 to 12 and 18 to
// 19 for the race, 13 to 17 for the gate, 20 for the leap. New entries belong at the end.
const std::vector<Act>& acts() {
    static const std::vector<Act> all = {
        {"RidAddSp01", "RaceHsAddSp01", [](float t) { return crouched(t, 0); }},
        {"RidAddSp02", "RaceHsAddSp02", [](float t) { return crouched(t, 0.5f); }},
        {"RidSlowDn", "RaceHsSlowDn", held},
        {"RidSp01TurnLA", "RaceHsSp01TurnLA", [](float t) { return turning(t, -0.6f); }},
        {"RidSp01TurnLB", "RaceHsSp01TurnLB", [](float t) { return turning(t, -1); }},
        {"RidSp01TurnRA", "RaceHsSp01TurnRA", [](float t) { return turning(t, 0.6f); }},
        {"RidSp01TurnRB", "RaceHsSp01TurnRB", [](float t) { return turning(t, 1); }},
        {"RidAddSp03", "RaceHSAddSp03", [](float t) { return crouched(t, 1); }},
        {"RidAddSp03LFGA", "RaceHSAddSp03", [](float t) { return whipping(t, true, 1); }},
        {"RidAddSp03LFGB", "RaceHSAddSp03", [](float t) { return whipping(t, true, 0); }},
        {"RidAddSp03RFGA", "RaceHSAddSp03", [](float t) { return whipping(t, false, 1); }},
        {"RidAddSp03RFGB", "RaceHSAddSp03", [](float t) { return whipping(t, false, 0); }},
        {"RidStandA", "RaceHsStandA", biding},
        {"RidStandB", "RaceHsStandB", settling},
        {"RidStandC", "RaceHsStandA", [](float t) { return lookingRound(t, 1); }},
        {"RidStandD", "RaceHsStandA", [](float t) { return lookingRound(t, -1); }},
        {"RidStandE", "RaceHsStandE", settling},
        {"RidAddSp03LFGC", "RaceHSAddSp03", [](float t) { return whipping(t, true, 0.5f); }},
        {"RidAddSp03RFGC", "RaceHSAddSp03", [](float t) { return whipping(t, false, 0.5f); }},
        {"JockeyReady", "HorseReady", leaping},
        {"Finish9991", "Finish9991", held},
        {"Finish9993", "Finish9993", [](float t) { return cheering(t, false); }},
        {"Finish9994", "Finish9994", [](float t) { return cheering(t, true); }},
        {"Finish9995", "Finish9995", [](float t) { return cheering(t, false); }},
        {"Finish9996", "Finish9996", [](float t) { return cheering(t, true); }},
    };
    return all;
}

}  // namespace

std::vector<platform::Clip> clips() {
    std::vector<platform::Clip> clips;
    for (const Act& act : acts()) {
        const horse::Act& mount = horse::racingAct(act.horse);
        // These two borrow the movement of RaceHsStandA, but take 3.2 seconds and do not loop,
        // whatever that act says.
        const bool glance = act.name == "RidStandC" || act.name == "RidStandD";
        clips.push_back(record(rig(), act.name, glance ? 3.2f : mount.seconds, mount.loops && !glance,
                               [&](float t) { return ride(act.at(t), horse::poseOf(mount.at(t))); }));
    }
    return clips;
}

platform::Animator animator() {
    platform::Animator animator;
    auto state = [](int number) { return acts()[std::size_t(number - 1)].name; };
    for (const Act& act : acts()) {
        // The last value is true only if the horse's act lasts exactly Gallop::seconds. The floats
        // are compared for equality, so an act meant to match has to use that constant itself.
        animator.states.push_back(
            {act.name, act.name, 1, horse::racingAct(act.horse).seconds == horse::Gallop::seconds});
    }
    // Brings the entry at index 12, RidStandA, to the front. acts keeps its own order, so state
    // still finds its names by number afterwards.
    std::rotate(animator.states.begin(), animator.states.begin() + 12, animator.states.end());  // starts in the gate
    auto when = [&](std::string from, std::string to, int value, float seconds, bool atEnd = false) {
        animator.transitions.push_back({std::move(from), std::move(to), "JockeyAction", value, seconds, atEnd});
    };
    // Needs no value of JockeyAction; it is taken when the clip has ended.
    auto afterwards = [&](std::string from, std::string to, float seconds) {
        animator.transitions.push_back({std::move(from), std::move(to), "", 0, seconds, true});
    };
    std::vector<int> running = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 18, 19};
    for (int from : running) {
        bool whip = from > 8;
        // A whipping state also returns on its own number followed by 8: 9 listens to 98, and 18
        // to 188. These come in addition to the plain 8 from the loop below.
        if (whip) when(state(from), state(8), from * 10 + 8, 0.15f);
        for (int to : running) {
            if (from != to) when(state(from), state(to), to, 0.2f);
        }
        // Speeds and turns, 2 to 7, fall back to state 1 when they end; whipping falls back to the
        // full gallop, state 8.
        if (from > 1 && from < 8) afterwards(state(from), state(1), 0.25f);
        if (whip) afterwards(state(from), state(8), 0.15f);
        // The leap is played to its end even if the next action is already set.
        when("JockeyReady", state(from), from, 0.08f, true);
    }
    when(state(8), state(1), 81, 0.35f);
    afterwards("JockeyReady", state(1), 0.08f);
    for (int fidget = 14; fidget <= 17; ++fidget) {
        when(state(13), state(fidget), fidget, 0.2f);
        afterwards(state(fidget), state(13), 0.25f);
    }
    for (int finish : {9991, 9993, 9994, 9995, 9996}) {
        // The names are put together here and must match those in acts. The finishes are entered
        // from state 8 only and return there.
        when(state(8), "Finish" + std::to_string(finish), finish, 0.2f);
        afterwards("Finish" + std::to_string(finish), state(8), 0.25f);
    }
    return animator;
}

}  // namespace art::jockey
