/*
 * Describes what a horse does in the stable and the paddock as functions from a moment t, 0 to 1,
 * to a Carriage, and connects them in a state graph. The standing postures build on presented(),
 * by way of ready() for the acts that are played once and of lowered() when the head goes down.
 * Acts played once scale their movement by held() or twitch(), which are 0 at both ends, while the
 * loops here close because their waves are whole. stableAnimator() refers to the acts by name, so
 * its names must agree with those in stableActs().
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "horse/clips.h"

namespace art::horse {
namespace {

constexpr float pi = std::numbers::pi_v<float>;

// Rises from 0 to 1 at the beginning, falls back at the end, and stays at 1 between.
float held(float t, float rise) {
    // With rise = 0.2 this gives 0.5 at t = 0.1 and at t = 0.9, and 1 from 0.2 to 0.8. `rise` must
    // be above 0, and with more than 0.5 the value never reaches 1.
    float up = std::clamp(std::min(t, 1 - t) / rise, 0.0f, 1.0f);
    return up * up * (3 - 2 * up);
}
float twitch(float t, float at, float length) {
    // A single bump: at = 0.12 and length = 0.08 give 0 up to 0.12, 1 at 0.16, and 0 again from
    // 0.20 on.
    float off = (t - at) / length;
    return off > 0 && off < 1 ? std::sin(pi * off) : 0;
}

// Stands as horses are shown to visitors: all four legs can be seen, the neck is arched, and the horse looks at the
// player on its left. A draught moves its hair.
Carriage presented(float t, float breath) {
    Carriage now = atEase(breath);
    constexpr float stance[] = {-0.07f, 0.05f, -0.07f, 0.14f};
    for (std::size_t leg = 0; leg < 4; ++leg) now.steps[leg].ahead = stance[leg];
    now.moved.y -= 0.006f;
    now.bend(neck, -5).bend(crest, 5, -3).bend(head, 3, -5);
    for (int bone : {tail2, tail3, tail4}) now.bend(bone, 1.5f * wave(t, 2, -0.15f * float(bone - tail2)));
    for (std::size_t i = 0; i < looseBones; ++i) {
        float draught = wave(t, 2, 0.3f * float(i));
        now.blown[i] = {0, 0, 0.012f * draught};
        now.blown[looseBones + i] = {0.015f * draught, 0, 0.02f * draught};
    }
    return now;
}

// The tail whisks `times` from side to side; its end comes late.
void swish(Carriage& now, float t, float times, float much) {
    now.bend(dock, 8 * much);
    // Counts on five bones being numbered in a row from `dock`. The swing grows from 9 to 25, and
    // each bone lags 0.11 of a wave behind the one before, so the last is 0.44 behind the first.
    for (int i = 0; i < 5; ++i) now.bend(dock + i, 0, 0, much * (9 + 4 * float(i)) * wave(t, times, -0.11f * float(i)));
}

Carriage idle(float t) {
    Carriage now = presented(t, wave(t, 2));
    float sway = wave(t, 1);
    now.moved.x += 0.016f * sway;
    now.bend(body, 0, 0, 0.7f * sway).bend(chest, 0, -0.6f * sway);
    now.bend(neck, 2.0f * wave(t, 1, 0.2f), 2.0f * wave(t, 1, 0.6f)).bend(head, 0, 3.0f * wave(t, 1, 0.55f));
    now.bend(earRight, -28 * twitch(t, 0.12f, 0.08f) - 18 * twitch(t, 0.62f, 0.07f), 20 * twitch(t, 0.12f, 0.08f));
    now.bend(earLeft, -24 * twitch(t, 0.45f, 0.08f));
    // Stretches the time from 0.62 to 0.96 to the 0 to 1 that held() expects. There is no whisk
    // before and after, and the strongest one lies around t = 0.79.
    swish(now, t, 5, held(std::clamp((t - 0.62f) / 0.34f, 0.0f, 1.0f), 0.4f));
    return now;
}

// The posture in which the acts that are played once begin and end.
Carriage ready(float t) {
    return presented(t, wave(t, 1));
}

Carriage lookRound(float t) {
    float much = held(t, 0.22f), side = t < 0.5f ? 1.0f : -1.0f;
    // fmod starts a new arch at t = 0.5, just where the first one is back at 0, so the change of
    // `side` causes no jump. The turn is 1 at t = 0.25 and -1 at t = 0.75.
    float turn = much * side * std::sin(pi * std::fmod(t * 2, 1.0f));
    Carriage now = ready(t);
    now.bend(neck, -6 * much, 17 * turn).bend(crest, -4 * much, 20 * turn).bend(head, 4 * much, 16 * turn);
    for (int ear : {earLeft, earRight}) now.bend(ear, 12 * much);
    return now;
}

Carriage paw(float t) {
    float much = held(t, 0.18f), scrape = wave(t, 3, -0.1f);
    Carriage now = ready(t);
    now.moved = {-0.035f * much, -0.01f * much, -0.02f * much};
    now.bend(body, 0, 0, -1.0f * much)
        .bend(neck, 14 * much + 2 * scrape * much)
        .bend(crest, 8 * much)
        .bend(head, 4 * much);
    Step& fore = now.steps[1];
    fore.ahead += much * (0.16f + 0.20f * scrape);
    // Runs a quarter wave ahead of `scrape`, so the foot is highest while it swings forward and
    // lowest while it draws back. At full strength the height stays between 0.02 and 0.24.
    fore.height = much * (0.13f + 0.11f * wave(t, 3, 0.15f));
    fore.tip = much * (40 - 25 * scrape);
    fore.straight = 1 - std::min(1.0f, much * 4);
    return now;
}

Carriage shakeHead(float t) {
    float much = held(t, 0.3f), shake = much * wave(t, 6);
    Carriage now = ready(t);
    now.bend(neck, 12 * much, 5 * shake)
        .bend(crest, 5 * much, 7 * shake, 10 * shake)
        .bend(head, 8 * much, 6 * shake, 22 * shake);
    now.bend(earLeft, -30 * much, 0, 25 * shake).bend(earRight, -30 * much, 0, 25 * shake);
    // The factor runs from 0 to 2 and never below 0, so the shake throws the hair to one side of
    // its rest, each loose bone 0.2 of a wave after the one before.
    for (std::size_t i = 0; i < looseBones; ++i)
        now.blown[i] += much * (1 + wave(t, 6, -0.2f * float(i))) * glm::vec3(-0.04f, 0.05f, -0.03f);
    return now;
}

Carriage stamp(float t) {
    // Two stamps, from 0.38 to 0.54 and from 0.60 to 0.74, the second 0.7 times as high. Both lie
    // where `much` is 1, so the weight has shifted before the foot leaves the ground.
    float much = held(t, 0.2f), up = twitch(t, 0.38f, 0.16f) + 0.7f * twitch(t, 0.60f, 0.14f);
    Carriage now = ready(t);
    now.moved = {0.03f * much, 0, 0};
    now.bend(body, 0, 0, 1.2f * much)
        .bend(neck, -3 * much, -12 * much)
        .bend(crest, 0, -12 * much)
        .bend(head, 4 * much, -8 * much);
    swish(now, t, 3, 1.5f * much);
    now.steps[2].height = 0.20f * up;
    now.steps[2].ahead += 0.10f * up;
    now.steps[2].tip = 40 * up;
    now.bend(earLeft, -40 * much).bend(earRight, -25 * much);
    return now;
}

// The neck down to `deep` of the way to the ground, the nose searching.
Carriage lowered(float deep, float t) {
    // `deep` scales what is added here. sniff() and eat() pass it through held() and so come up
    // again at both ends, while graze() passes 1 and stays down.
    Carriage now = ready(t);
    now.moved = {0, -0.035f * deep, 0.02f * deep};
    now.bend(chest, 7 * deep)
        .bend(neck, 52 * deep, 2 * wave(t, 2) * deep)
        .bend(crest, 30 * deep)
        .bend(head, -27 * deep, 2 * wave(t, 2, 0.2f) * deep);
    now.steps[1].ahead += 0.15f * deep;
    now.bend(neck, 5 * deep).bend(crest, -5 * deep, 3 * deep).bend(head, -3 * deep, 5 * deep);
    for (std::size_t i = 0; i < looseBones; ++i)
        now.blown[i] += glm::vec3(0, 0.13f, 0.15f) * deep;  // the mane falls forward
    now.hands = {0, -0.05f * deep, 0.05f * deep};
    return now;
}

Carriage sniff(float t) {
    return lowered(0.92f * held(t, 0.28f), t);
}

Carriage nodding(float t) {
    float much = held(t, 0.2f), nod = much * wave(t, 4);
    Carriage now = ready(t);
    now.bend(neck, 4 * much + 9 * nod).bend(crest, 6 * nod).bend(head, 6 * much - 7 * nod);
    for (int ear : {earLeft, earRight}) now.bend(ear, 8 * much);
    return now;
}

// Weight off one hind leg, head low, ears back.
Carriage doze(float t) {
    float much = held(t, 0.25f);
    Carriage now = ready(t);
    now.moved = {0.040f * much, -0.008f * much, 0};
    now.bend(body, 0, 0, 1.7f * much).bend(neck, 15 * much).bend(crest, 7 * much).bend(head, 2 * much);
    // The whole Step is replaced, so its old `ahead` has to be read back: -0.07 becomes 0.06 when
    // `much` is 1. The last value takes the straightness from the resting leg.
    now.steps[2] = {now.steps[2].ahead + 0.13f * much, 0, 46 * much, 0, 1 - much};
    for (int ear : {earLeft, earRight}) now.bend(ear, -35 * much, 0, ear == earLeft ? -14 * much : 14 * much);
    return now;
}

// Eats from the manger: the lips are at (0, 0.79, 1.36).
Carriage eat(float t) {
    float much = held(t, 0.14f), chew = wave(t, 14);
    Carriage now = lowered(0.53f * much, t);
    now.bend(neck, 1.5f * much * wave(t, 4)).bend(head, 2 * much * wave(t, 7), 2 * much * chew);
    // The opening runs from 0 to 8 and never below 0. The sideways part is a quarter wave ahead of
    // it, so the jaw goes round instead of just up and down.
    now.bend(jaw, much * (4 + 4 * chew), 3 * much * wave(t, 14, 0.25f));
    return now;
}

// Grazing, with one foreleg ahead: bites, and a little tearing.
Carriage graze(float t) {
    Carriage now = lowered(1, t);
    float bite = wave(t, 6);
    now.moved += glm::vec3(0, -0.05f, 0.02f);
    now.bend(body, 4).bend(chest, 7).bend(neck, 10).bend(head, -16);
    now.steps[0].ahead = -0.16f;
    now.steps[1].ahead = 0.30f;
    now.bend(head, 4 * bite, 7 * wave(t, 1))
        .bend(crest, 0, 5 * wave(t, 1, 0.1f))
        .bend(neck, -2 * std::max(0.0f, bite), 6 * wave(t, 1, 0.15f));
    now.bend(jaw, 5 + 5 * wave(t, 12));
    swish(now, t, 3, 0.7f);
    now.bend(earRight, -25 * twitch(t, 0.3f, 0.08f));
    return now;
}

Carriage tired(float t, float much) {
    Carriage now = presented(t, 2.2f * wave(t, 3));
    now.moved += glm::vec3(0.038f * much, -0.014f * much, 0);
    now.bend(body, 0, 0, 1.6f * much)
        .bend(neck, 30 * much + 1.5f * wave(t, 3))
        .bend(crest, 14 * much)
        .bend(head, 1 * much);
    now.steps[2] = {now.steps[2].ahead + 0.13f * much, 0, 46 * much, 0, 1 - much};
    for (int ear : {earLeft, earRight}) now.bend(ear, -42 * much, 0, ear == earLeft ? -22 * much : 22 * much);
    now.bend(tail2, 0, 0, 3 * wave(t, 1));
    return now;
}

}  // namespace

std::vector<Act> stableActs() {
    return {
        {"StablesIdleA", 7, true, idle},
        {"StablesIdle2", 4.6f, false, lookRound},
        {"StablesIdle3", 3.6f, false, paw},
        {"StablesIdle4", 2.0f, false, shakeHead},
        {"StablesIdle5", 3.2f, false, stamp},
        {"StablesIdle6", 3.4f, false, sniff},
        {"StablesIdle7", 2.6f, false, nodding},
        {"StablesIdle8", 4.5f, false, doze},
        {"StablesIdle9", 9.0f, false, eat},
        {"StablesTired", 7, true, [](float t) { return tired(t, 1); }},
        {"StablesLittleTired", 7, true, [](float t) { return tired(t, 0.45f); }},
        {"GroundEat", 8, true, graze},
        {"WalkC", Walk::seconds, true, walk},
    };
}

platform::Animator stableAnimator() {
    platform::Animator animator;
    for (const Act& act : stableActs()) animator.states.push_back({act.name, act.name, 1, false});
    auto when = [&](std::string from, std::string to, int value, float seconds, bool atEnd = false) {
        animator.transitions.push_back({std::move(from), std::move(to), "StableHorse", value, seconds, atEnd});
    };
    // The number in the name is also the value of StableHorse, so 4 asks for StablesIdle4. The way
    // back is tied to the value 0 and to the end of the act.
    for (int action = 2; action <= 9; ++action) {
        std::string name = "StablesIdle" + std::to_string(action);
        when("StablesIdleA", name, action, 0.4f);
        when(name, "StablesIdleA", 0, 0.4f, true);
    }
    for (const char* from : {"StablesIdleA", "StablesLittleTired"}) when(from, "StablesTired", 10, 1.2f);
    for (const char* from : {"StablesIdleA", "StablesTired"}) when(from, "StablesLittleTired", 11, 1.2f);
    when("StablesTired", "StablesIdleA", 101, 1.0f);
    when("StablesLittleTired", "StablesIdleA", 111, 1.0f);
    return animator;
}

}  // namespace art::horse
