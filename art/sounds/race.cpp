// The race as its riders hear it: hooves, whip, gate and bell, the crowd and the wind.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "instruments.h"
#include "kit/scatter.h"

namespace art {
namespace {

struct Ground {
    double depth;       // how low the blow sounds
    float slap, spray;  // of the surface, and of what flies up
};
constexpr Ground turf{1, 0.2, 0.05}, sand{0.7, 0.42, 0.13};

// The blow in the ground, the packed earth under it, and what the hoof throws up.
Sound hoof(const Ground& ground, double weight, unsigned take) {
    Scatter pick(take * 19 + 3);
    double deep = weight * ground.depth;
    Sound sound = ring({{pick(62, 78), 0.12 * deep, 0.2},
                        {pick(115, 150), 0.24 * deep, 0.16},
                        {pick(220, 290), 0.2 * deep, 0.1},
                        {pick(430, 560), 0.1, 0.05}},
                       0.3);
    lay(sound, dying(hiss(0.16, 200, pick(800, 1100), take), 0.005, 0.15), float(1.1 * weight));
    lay(sound, dying(hiss(0.08, 800, 3000, take + 50), 0.002, 0.075), ground.slap, 0.002);
    lay(sound, dying(hiss(0.26, 1800, 7500, take + 90), 0.04, 0.22), ground.spray, 0.012);
    return sound;
}

void hooves(Output& out, std::string_view name, const Ground& ground) {
    // Each stride has four beats, hind legs first, and a moment in the air.
    static constexpr double beats[] = {0, 0.21, 0.45, 0.67};
    static constexpr double weights[] = {0.8, 0.95, 0.85, 1.1};
    constexpr int strides = 18;
    Tape tape(strides * 0.435, true);
    const double stride = tape.seconds() / strides;
    Scatter pick(77);
    // The ridden horse in the middle, the field round it. Each keeps its own time.
    for (int horse = 0; horse < 7; ++horse) {
        const int own = horse == 0 ? strides : strides + (horse % 3 - 1);
        const double time = tape.seconds() / own, offset = horse == 0 ? 0.04 : pick(0, stride);
        const double side = horse == 0 ? 0 : horse % 2 ? -0.35 - 0.1 * horse : 0.25 + 0.1 * horse;
        for (int i = 0; i < own; ++i) {
            for (int leg = 0; leg < 4; ++leg) {
                double when = i * time + offset + beats[leg] * time * 0.94 + pick(-0.006, 0.006);
                double loudness = horse == 0 ? pick(0.85, 1) : pick(0.14, 0.3);
                tape.add(when, hoof(ground, weights[leg], unsigned(horse * 100 + i * 4 + leg + 1)),
                         {loudness, horse == 0 ? (leg % 2 ? 0.12 : -0.12) : side, horse == 0 ? 0.06 : 0.3});
            }
        }
    }
    // A galloping horse breathes out once in each stride, and the tack creaks.
    for (int i = 0; i < strides; ++i) {
        Sound breath = shaped(hiss(0.2, 450, 2200, unsigned(i + 400)), {{0, 0}, {0.05, 1}, {0.2, 0}});
        tape.add(i * stride + 0.62 * stride, breath, {pick(0.13, 0.19), 0, 0.05});
        tape.add(i * stride + 0.3 * stride,
                 ring({{pick(2900, 3600), 0.02, 0.05}, {pick(4700, 6100), 0.015, 0.04}}, 0.06),
                 {pick(0.4, 1), 0.2, 0.1});
    }
    tape.room(0.5, 0.3);
    tape.write(out, name, -31, 0.2);
}

void whip(Output& out) {
    Tape tape(0.55);
    // Through the air, faster and faster, then leather on the coat.
    for (int i = 0; i < 5; ++i) {
        double pitch = 500 * std::pow(1.5, i);
        tape.add(i * 0.014, shaped(hiss(0.04, pitch, pitch * 1.7, unsigned(i + 1)), {{0, 0}, {0.025, 1}, {0.04, 0}}),
                 {0.05 + 0.05 * i, 0.3 - 0.1 * i, 0.1});
    }
    constexpr double crack = 0.085;
    tape.add(crack, dying(hiss(0.03, 1000, 8500, 9), 0.0003, 0.018), {1.8, 0, 0.5});
    tape.add(crack, dying(hiss(0.09, 500, 2800, 10), 0.001, 0.06), {1.5, 0, 0.3});
    tape.add(crack, ring({{310, 0.4, 0.07}, {640, 0.35, 0.05}, {1180, 0.25, 0.04}}, 0.1), {0.8});
    tape.add(crack + 0.075, dying(hiss(0.07, 900, 4200, 11), 0.002, 0.06), {0.16, 0.6, 0.6});  // echo from the stands
    tape.room(0.35, 0.5);
    tape.write(out, "whip1", -29, 0.6);
}

void gate(Output& out) {
    Tape tape(1.7);
    Scatter pick(12);
    tape.add(0, ring({{1900, 0.3, 0.03}, {3300, 0.3, 0.02}}, 0.05), {0.5});  // the latch
    // The doors of all stalls fly open and spring back once.
    for (int stall = 0; stall < 12; ++stall) {
        double side = -0.8 + stall * 0.145;
        std::vector<Mode> steel;
        for (int i = 0; i < 16; ++i) {
            double hz = 260 * std::pow(1.22, i) * pick(0.94, 1.06);
            steel.push_back({hz, pick(0.1, 0.3) / (1 + std::pow(hz / 1400, 2)), pick(0.25, 0.6) / (1 + hz / 1800)});
        }
        Sound door = ring(steel, 0.6), blow = dying(hiss(0.05, 300, 5000, unsigned(stall + 1)), 0.0005, 0.035);
        double when = 0.022 + pick(0, 0.03), back = when + pick(0.16, 0.24);
        tape.add(when, door, {0.5, side, 0.25});
        tape.add(when, blow, {1.1, side, 0.25});
        tape.add(back, door, {0.12, side, 0.35});
        tape.add(back, blow, {0.1, side, 0.35});
    }
    tape.add(0.03, dying(glide(190, 62, 0.3), 0.002, 0.3), {0.9});
    tape.room(0.9, 0.45);
    tape.write(out, "StandOpen", -25, 1);

    Tape bell(0.88);  // the next bell rings after a second, and is not heard while this one still sounds
    bell.add(0,
             ring({{880, 1, 1.1}, {1761.5, 0.4, 0.8}, {2428, 0.24, 0.5}, {3620, 0.12, 0.3}, {5270, 0.05, 0.2}}, 0.88),
             {1, 0, 0.25});
    bell.room(0.7, 0.6);
    bell.write(out, "Ding", -29, 1);
}

// Many people in a stand: shouts that rise and fall, spread from side to side. `heat` 1 is the wildest.
void people(Tape& tape, double from, double to, int count, double heat, unsigned seed) {
    Scatter pick(seed);
    for (int i = 0; i < count; ++i) {
        bool woman = pick(0, 1) < 0.4;
        double pitch = (woman ? pick(240, 420) : pick(130, 260)) * (1 + 0.35 * heat), seconds = pick(0.35, 1.2 + heat);
        tape.add(pick(from, to),
                 voice(pitch, pick(1, 6), seconds, std::max(0, int(pick(-3, 4))), pick(0.2, 0.5 + 0.4 * heat),
                       unsigned(i) + seed),
                 {pick(0.1, 0.5), pick(-1, 1), pick(0.4, 0.9)});
    }
}

void crowd(Output& out) {
    Tape stand(11, true);
    people(stand, 0, stand.seconds(), 420, 0.6, 5);
    Scatter pick(8);
    for (int i = 0; i < 420; ++i) {  // clapping
        stand.add(pick(0, stand.seconds()), dying(hiss(0.03, 900, 4500, unsigned(i)), 0.0005, 0.025),
                  {pick(0.03, 0.16), pick(-1, 1), pick(0.3, 0.8)});
    }
    for (int i = 0; i < 3; ++i) {  // somebody whistles
        Sound whistle = shaped(glide(1900 + 300 * i, 2700 - 200 * i, 0.4), {{0, 0}, {0.05, 1}, {0.3, 0.8}, {0.4, 0}});
        stand.add(1.3 + i * 3.7, whistle, {0.012, -0.7 + i * 0.6, 0.9});
    }
    stand.room(1.3, 0.4);
    stand.brighten(900, 6);
    stand.write(out, "PeopleBG", -33, 0.25);

    // The race starts, and the whole stand cheers.
    Tape start(4.6);
    people(start, 0, 0.5, 110, 1, 60);
    people(start, 0.3, 2.6, 130, 0.7, 70);
    for (int i = 0; i < 9; ++i)
        start.add(i * 0.1, ring({{1046, 0.5, 0.5}, {2790, 0.2, 0.3}, {4100, 0.1, 0.2}}, 0.5),
                  {0.5 - i * 0.03, 0.3, 0.4});
    start.room(1.4, 0.4);
    start.brighten(900, 6);
    start.write(out, "RacingStart", -29, 0.5);
}

void air(Output& out) {
    // Gusts of wind that pass the ears.
    Tape wind(7, true);
    const double length = wind.seconds();
    for (int side : {-1, 1}) {
        for (int i = 0; i < 28; ++i) {
            double when = i * length / 28, gust = std::sin(2 * std::numbers::pi * (i + side) / 14.0),
                   pitch = 330 + 150 * gust;
            Shape swell{{0, 0}, {0.45, 1}, {0.9, 0}};
            wind.add(when, shaped(hiss(0.9, pitch * 0.5, pitch * 1.9, unsigned(i * 2 + side + 9)), swell),
                     {0.7 + 0.35 * gust, side * 0.7, 0.1});
            wind.add(when, shaped(hiss(0.9, 1800, 5200, unsigned(i * 2 + side + 99)), swell),
                     {0.06 + 0.05 * gust, side * 0.9});
        }
    }
    wind.room(0.4, 0.4);
    wind.write(out, "Wind", -33, 0.65);

    // The horse catches fire: it sucks in air, bursts and crackles.
    Tape fire(2.4);
    Scatter pick(31);
    fire.add(0, shaped(hiss(0.35, 500, 3000, 1), {{0, 0}, {0.3, 0.6}, {0.35, 0}}), {0.5, 0, 0.3});
    fire.add(0.3, dying(glide(150, 55, 0.7), 0.01, 0.7), {0.5});
    fire.add(0.3, dying(hiss(1.7, 140, 1200, 2), 0.03, 1.7), {2.2, -0.3, 0.2});
    fire.add(0.3, dying(hiss(1.6, 300, 4200, 3), 0.02, 1.2), {0.9, 0.3, 0.2});
    for (int i = 0; i < 90; ++i) {
        double when = pick(0.35, 2);
        fire.add(when, dying(hiss(0.02, 1200, 9000, unsigned(i + 5)), 0.0003, pick(0.004, 0.016)),
                 {pick(0.2, 1) * (2.2 - when) * 0.5, pick(-0.8, 0.8), 0.1});
    }
    fire.room(0.6, 0.4);
    fire.write(out, "Fire", -31, 0.8);
}

const Family hoofSounds{"hooves", [](Output& out) {
                            hooves(out, "Horse1", turf);
                            hooves(out, "Horse1_dirt", sand);
                        }};
const Family whipSounds{"whip", whip};
const Family gateSounds{"gate_sounds", gate};
const Family crowdSounds{"crowd", crowd};
const Family airSounds{"air_sounds", air};

}  // namespace
}  // namespace art
