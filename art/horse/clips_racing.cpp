/*
 * Describes what the horses do in the gate and at the gallop as functions from a moment t, 0 to 1,
 * to a Carriage, and connects them in a state graph. The acts in the gate add their movement to
 * waiting(), and the gallops come from gallop() with different settings. makeActs() lists them
 * once, and the three functions at the end read that one list. Its order matters, because
 * racingAnimator() takes the values of HorseAction and its first state from the places of the
 * gallops in it.
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "horse/clips.h"

namespace art::horse {
namespace {

// In the gate: awake, on all four feet, reins short.
Carriage waiting(float breath) {
    Carriage now = atEase(breath);
    now.bend(neck, -4).bend(crest, -3).bend(head, 9);
    for (int ear : {earLeft, earRight}) now.bend(ear, 8);
    now.hands = {0, -0.01f, -0.03f};
    return now;
}

// The head moves slowly through many postures. Each horse of the field is at another moment of this act, so that they
// do not look alike.
Carriage quietly(float t) {
    Carriage now = waiting(wave(t, 6));
    // Each wave in this act has a whole number of `times`, so the posture at t = 1 equals that at
    // t = 0 and the loop closes without a jump. A number such as 1.5 would break it.
    const float lowered = 0.7f * wave(t, 1) + 0.45f * wave(t, 3, 0.2f), turned = wave(t, 2, 0.15f);
    now.moved.x = 0.010f * wave(t, 3);
    now.bend(neck, 12 * lowered, 5 * turned).bend(crest, 6 * lowered, 5 * turned);
    now.bend(head, 9 * wave(t, 2, 0.4f) - 4 * lowered, 11 * turned + 3 * wave(t, 5));
    // The power makes short flicks out of a smooth wave, and the cut at 0 keeps the ear still in
    // between. Where the wave is 0.5, 0.0625 is left, so the ear bends by about -2.2.
    now.bend(earLeft, -35 * std::pow(std::max(0.0f, wave(t, 2, 0.7f)), 4.0f));
    now.bend(earRight, -30 * std::pow(std::max(0.0f, wave(t, 3, 0.3f)), 8.0f));
    now.bend(tail1, 0, 0, 6 * wave(t, 6)).bend(tail2, 0, 0, 8 * wave(t, 6, -0.1f));
    return now;
}

// Throws its head and chews on the bit.
Carriage tossing(float t) {
    // An arch from 0 over 1 at t = 0.5 back to 0. The movements of the toss are multiplied by it,
    // so the act starts and ends in the posture of waiting(), and even the 1.5 waves of the neck
    // leave no jump.
    float much = std::sin(std::numbers::pi_v<float> * t);
    Carriage now = waiting(wave(t, 2));
    now.bend(neck, much * (-7 + 9 * wave(t, 3)), much * 6 * wave(t, 1.5f))
        .bend(crest, much * (-4 + 6 * wave(t, 3, -0.1f)));
    now.bend(head, much * 10 * wave(t, 3, -0.2f)).bend(jaw, much * (4 + 4 * wave(t, 6)));
    now.bend(body, -1.5f * much * wave(t, 1));
    for (int ear : {earLeft, earRight}) now.bend(ear, -45 * much);
    return now;
}

// Steps on the spot and sinks on its haunches.
Carriage stepping(float t) {
    float much = std::sin(std::numbers::pi_v<float> * t);
    Carriage now = waiting(wave(t, 2));
    now.moved = {0.02f * much * wave(t, 2), -0.035f * much, -0.05f * much};
    now.bend(body, -2.5f * much, 0, 1.2f * much * wave(t, 2)).bend(neck, -5 * much).bend(head, 10 * much);
    now.bend(tail1, 10 * much, 0, 18 * much * wave(t, 2));
    for (int leg = 0; leg < 4; ++leg) {
        // Legs 0 and 3 rise together, and 1 and 2 half a wave later. The cut at 0 keeps one
        // diagonal pair at height 0 while the other is up.
        float lifted = std::max(0.0f, wave(t, 2, leg == 0 || leg == 3 ? 0 : 0.5f)) * much;
        Step& step = now.steps[std::size_t(leg)];
        step.height = 0.11f * lifted;
        step.tip = 45 * lifted;
        step.straight = 1 - std::min(1.0f, lifted * 4);
    }
    return now;
}

// Out of the gate: down on the hocks, a push, and into the first stride.
Carriage leaping(float t) {
    Carriage crouched = waiting(0);
    crouched.moved = {0, -0.13f, -0.10f};
    crouched.bend(body, -4).bend(croup, -6).bend(neck, 4).bend(head, -4);
    crouched.steps[2].ahead = crouched.steps[3].ahead = 0.10f;
    Carriage pushed = waiting(0);
    pushed.moved = {0, -0.02f, 0.16f};
    pushed.bend(body, -13).bend(croup, 5).bend(neck, 12).bend(crest, 6).bend(head, -14);
    for (int ear : {earLeft, earRight}) pushed.bend(ear, -40);
    pushed.bend(dock, 38).bend(tail1, 12);
    pushed.hands = {0, 0, 0.06f};
    for (std::size_t leg = 0; leg < 4; ++leg) {
        bool right = leg % 2 == 1;
        pushed.steps[leg] = leg < 2 ? Step{right ? 0.42f : 0.25f, right ? 0.52f : 0.42f, right ? 70.0f : 95.0f, 0, 0}
                                    : Step{right ? -0.34f : -0.50f, 0, right ? 25.0f : 40.0f, 10, 0};
    }
    Gallop first;
    first.effort = 0.6f;
    return through({{0, waiting(0)}, {0.22f, crouched}, {0.60f, pushed}, {1, gallop(first, 0)}}, t);
}

std::vector<Act> makeActs() {
    auto running = [](std::string name, Gallop gait) {
        return Act{std::move(name), Gallop::seconds, true, [gait](float t) { return gallop(gait, t); }};
    };
    auto to = [](float effort, float turn, float hold) {
        Gallop gait;
        gait.effort = effort;
        gait.turn = turn;
        gait.hold = hold;
        gait.rightLead = turn >= 0;
        return gait;
    };
    // The eight racing gallops must stay first and in this order: racingAnimator() numbers
    // HorseAction by their places and moves exactly eight states to the end.
    std::vector<Act> acts = {
        running("RaceHsAddSp01", to(0, 0, 0)),
        running("RaceHsAddSp02", to(0.5f, 0, 0)),
        running("RaceHsSlowDn", to(0, 0, 0.8f)),
        running("RaceHsSp01TurnLA", to(0.1f, -9, 0.15f)),
        running("RaceHsSp01TurnLB", to(0.1f, -17, 0.25f)),
        running("RaceHsSp01TurnRA", to(0.1f, 9, 0.15f)),
        running("RaceHsSp01TurnRB", to(0.1f, 17, 0.25f)),
        running("RaceHSAddSp03", to(1, 0, 0)),
        {"RaceHsStandA", 9.6f, true, quietly},
        {"RaceHsStandB", 2.4f, false, tossing},
        {"RaceHsStandE", 2.4f, false, stepping},
        {"HorseReady", 0.62f, false, leaping},
    };
    // Gestures at the post: ears up, the neck comes back.
    for (int finish : {9991, 9993, 9994, 9995, 9996}) {
        acts.push_back({"Finish" + std::to_string(finish), Gallop::seconds, true, [=](float t) {
                            Carriage now = gallop(to(0.3f, 0, finish == 9991 ? 0.1f : 0.35f), t);
                            for (int ear : {earLeft, earRight}) now.bend(ear, 50);
                            return now;
                        }});
    }
    return acts;
}

}  // namespace

const std::vector<Act>& racingActs() {
    // Built at the first call and kept until the program ends, so the references that racingActs()
    // and racingAct() return stay valid.
    static const std::vector<Act> acts = makeActs();
    return acts;
}

const Act& racingAct(const std::string& name) {
    return *std::ranges::find(racingActs(), name, &Act::name);
}

platform::Animator racingAnimator() {
    platform::Animator animator;
    std::vector<std::string> running;
    for (const Act& act : racingActs()) {
        // Gallops and finishes copy this very constant, so the exact comparison holds for them. A
        // new act that happened to last equally long would be taken for a stride too.
        bool stride = act.seconds == Gallop::seconds;
        animator.states.push_back({act.name, act.name, 1, stride});
        if (stride && !act.name.starts_with("Finish")) running.push_back(act.name);
    }
    // Moves the eight gallops behind the others, which makes RaceHsStandA the first state.
    // `running` keeps its own order, so the numbers below are not affected.
    std::rotate(animator.states.begin(), animator.states.begin() + 8, animator.states.end());  // starts in the gate
    auto when = [&](std::string from, std::string to, int value, float seconds, bool atEnd = false) {
        animator.transitions.push_back({std::move(from), std::move(to), "HorseAction", value, seconds, atEnd});
    };
    auto afterwards = [&](std::string from, std::string to, float seconds) {
        animator.transitions.push_back({std::move(from), std::move(to), "", 0, seconds, true});
    };
    // The value is the place in `running` plus 1: 1 asks for RaceHsAddSp01, 3 for RaceHsSlowDn and
    // 8 for RaceHSAddSp03.
    for (std::size_t from = 0; from < running.size(); ++from) {
        for (std::size_t to = 0; to < running.size(); ++to) {
            if (from != to) when(running[from], running[to], int(to) + 1, 0.2f);
        }
        // A gait lasts at most one stride, and then the easy gallop comes back. Only the fastest gallop goes on.
        if (from > 0 && from < 7) afterwards(running[from], running[0], 0.25f);
        when("HorseReady", running[from], int(from) + 1, 0.08f, true);
    }
    when("RaceHSAddSp03", "RaceHsAddSp01", 81, 0.35f);
    afterwards("HorseReady", "RaceHsAddSp01", 0.08f);
    when("RaceHsStandA", "RaceHsStandB", 10, 0.2f);
    when("RaceHsStandA", "RaceHsStandE", 11, 0.2f);
    afterwards("RaceHsStandB", "RaceHsStandA", 0.25f);
    afterwards("RaceHsStandE", "RaceHsStandA", 0.25f);
    // A finish is asked for by its own number and leads back to the gallop it came from. This list
    // must match the one in makeActs().
    for (int finish : {9991, 9993, 9994, 9995, 9996}) {
        when("RaceHSAddSp03", "Finish" + std::to_string(finish), finish, 0.2f);
        afterwards("Finish" + std::to_string(finish), "RaceHSAddSp03", 0.25f);
    }
    return animator;
}

}  // namespace art::horse
