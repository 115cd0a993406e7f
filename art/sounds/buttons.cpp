// What a touch sounds like, and the small fanfares.
#include "instruments.h"

namespace art {
namespace {

using namespace instruments;

constexpr double buttonVolume = 0.08;  // at which the game plays these; it plays LevelUp 0.4 louder

Note at(int key, double seconds, double strength = 0.7, unsigned take = 1) {
    return {frequencyOf(key), seconds, strength, take};
}

// A coin that falls on others: many thin tones that die soon, the highest first.
Sound coin(double size, unsigned take) {
    std::vector<Mode> modes;
    for (double times : {1.0, 1.52, 2.04, 2.71, 3.38, 4.11})
        modes.push_back({2350 * size * times * (1 + 0.004 * take), 0.5 / (0.6 + times * 0.5), 0.42 / times});
    Sound sound = ring(modes, 0.45);
    lay(sound, dying(hiss(0.02, 4000, 10500, take), 0.0005, 0.012), 0.25);
    return sound;
}

void buttons(Output& out) {
    // Coins that fall, with two notes of a celesta
    Tape select(0.62);
    select.add(0, coin(1, 1), {0.42, -0.15});
    select.add(0.055, coin(1.335, 2), {0.5, 0.15});
    select.add(0.105, coin(1.6, 3), {0.2, 0.35, 0.5});
    select.add(0, celesta.play(at(83, 0.1, 0.5)), {0.34, -0.1, 0.3});
    select.add(0.055, celesta.play(at(88, 0.1, 0.6)), {0.42, 0.1, 0.3});
    select.room(0.5, 0.7);
    select.write(out, "AudSelect", -33, buttonVolume);

    // Wood on felt
    Tape click(0.14);
    click.add(0, ring({{920, 0.5, 0.05}, {1740, 0.5, 0.04}, {2950, 0.3, 0.025}, {4700, 0.12, 0.015}}, 0.08));
    click.add(0, dying(hiss(0.02, 1500, 8000, 4), 0.0005, 0.01), {0.3});
    click.add(0.002, marimba.play(at(86, 0.03, 0.4)), {0.16});
    click.write(out, "AudClick", -35.5, buttonVolume);

    // Two notes of a marimba, the second one lower
    Tape close(0.42);
    close.add(0, marimba.play(at(79, 0.08, 0.7)), {0.7, 0.1});
    close.add(0.07, marimba.play(at(72, 0.2, 0.6)), {0.8, -0.1});
    close.room(0.4, 0.5);
    close.write(out, "AudClose", -34, buttonVolume);
}

void fanfares(Output& out) {
    // The bugle that calls the runners to the gate
    Tape call(5);  // in seconds: the notes below, and then their echoes
    struct Blow {
        int key;
        int steps;
    };
    constexpr double step = 0.105;  // in seconds
    double now = 0;
    for (Blow blow : {Blow{67, 2},
                      {72, 1},
                      {72, 1},
                      {72, 2},
                      {76, 2},
                      {72, 2},
                      {76, 2},
                      {79, 4},
                      {76, 1},
                      {76, 1},
                      {76, 2},
                      {72, 2},
                      {76, 2},
                      {67, 4},
                      {67, 1},
                      {67, 1},
                      {72, 8}}) {
        for (int side : {-1, 1}) {
            call.add(now + (side > 0 ? 0.008 : 0),
                     trumpet.play(at(blow.key, blow.steps * step * 0.88, 0.75, unsigned(side + 3))),
                     {1, side * 0.3, 0.4});
        }
        now += blow.steps * step;
    }
    call.room(1.6, 0.5);
    call.write(out, "Last5Sec", -32, buttonVolume);

    // A harp runs up to a chord of horns and strings, and a glockenspiel glitters over it.
    Tape level(3.4);
    static constexpr int run[] = {60, 64, 67, 69, 72, 76, 79, 81, 84, 88};
    for (int i = 0; i < 10; ++i)
        level.add(i * 0.045, harp.play(at(run[i], 1.2, 0.5 + i * 0.04, unsigned(i + 1))), {0.5, -0.5 + i * 0.1, 0.35});
    for (int key : {60, 67, 72, 76}) {
        level.add(0.42, horn.play(at(key, 1.4, 0.8, unsigned(key))), {0.6, -0.3, 0.4});
        level.add(0.42, strings.play(at(key + 12, 1.5, 0.7, unsigned(key))), {0.34, 0.4, 0.5});
    }
    level.add(0.3, trumpet.play(at(79, 0.1, 0.8)), {0.5, 0.2, 0.4});
    level.add(0.42, trumpet.play(at(84, 1.2, 0.8)), {0.6, 0.2, 0.4});
    level.add(0.42, timpani.play(at(48, 0.8, 0.9)), {0.5, 0, 0.4});
    for (int i = 0; i < 12; ++i)
        level.add(0.5 + i * 0.085, glockenspiel.play(at(84 + i * 5 % 12 / 4 * 4 + (i % 2) * 3, 0.2, 0.5 - i * 0.03)),
                  {0.12, i % 2 ? 0.6 : -0.6, 0.6});
    level.room(1.8, 0.5);
    level.write(out, "LevelUp", -31, buttonVolume + 0.4);

    // A horse walks in and stops. Then the curtain opens.
    Tape buy(3.2);
    for (int i = 0; i < 6; ++i) {
        double when = i * 0.13 + (i / 2) * 0.06, near = 0.3 + i * 0.12;
        buy.add(when, woodblock.play(at(60, 0.1, i % 2 ? 0.4 : 0.7, unsigned(i + 1))),
                {near * 0.5, -0.6 + i * 0.1, 0.4});
        buy.add(when, dying(glide(150, 70, 0.12), 0.002, 0.12), {near * 0.4, -0.6 + i * 0.1, 0.2});
    }
    static constexpr int opening[] = {62, 66, 69, 74, 78, 81, 86, 90};
    for (int i = 0; i < 8; ++i)
        buy.add(0.95 + i * 0.05, harp.play(at(opening[i], 1.4, 0.6, unsigned(i + 3))), {0.5, -0.4 + i * 0.12, 0.4});
    for (int key : {62, 69, 74, 78}) buy.add(1.3, strings.play(at(key, 1.2, 0.7, unsigned(key))), {0.4, 0, 0.5});
    buy.add(1.35, glockenspiel.play(at(93, 0.5, 0.6)), {0.16, 0.4, 0.6});
    buy.add(1.5, glockenspiel.play(at(98, 0.5, 0.5)), {0.12, -0.4, 0.6});
    buy.room(1.8, 0.5);
    buy.write(out, "BuyHorse", -32, buttonVolume);
}

const Family buttonSounds{"button_sounds", buttons};
const Family fanfareSounds{"fanfares", fanfares};

}  // namespace
}  // namespace art
