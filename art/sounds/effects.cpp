// Clicks, hooves, whip, gate, crowd and wind.
#include <cmath>

#include "art.h"
#include "kit/scenery.h"
#include "kit/synth.h"

namespace art {
namespace {

// Equal temperament, twelve keys to the octave: key 69 gives 440 Hz and key 81 gives 880.
double note(int key) {
    return 440 * std::pow(2, (key - 69) / 12.0);
}

void buttons(Output& out) {
    Tape select(0.42);  // two rising bells, as of a coin
    select.add(0, tone(voices::bell, note(83), 0.05), 0.8);
    select.add(0.065, tone(voices::bell, note(88), 0.14), 1);
    out.sound("AudSelect", select.finish(0.9, 0.15), sampleRate);

    Tape click(0.12);
    click.add(0, glide(1500, 900, 0.04, 50), 0.8);
    click.add(0, noise(0.02, 3000, 0.6, 160), 1);
    click.add(0.012, tone(voices::marimba, note(84), 0.04), 0.7);
    out.sound("AudClick", click.finish(0.8, 0.05), sampleRate);

    // Falls from key 79 to 72, where the sound for selecting rises.
    Tape close(0.3);
    close.add(0, tone(voices::marimba, note(79), 0.05), 0.9);
    close.add(0.06, tone(voices::marimba, note(72), 0.12), 1);
    out.sound("AudClose", close.finish(0.85, 0.12), sampleRate);

    Tape ding(1);
    ding.add(0, tone(voices::bell, note(84), 0.5), 1);
    out.sound("Ding", ding.finish(0.9, 0.4), sampleRate);

    Tape level(2.6);
    static constexpr int rise[] = {72, 76, 79, 84, 88};
    for (int i = 0; i < 5; ++i) {
        // The brass plays an octave below the bell. The first four notes are short and the fifth
        // is held for 1.2 seconds.
        level.add(i * 0.11, tone(voices::brass, note(rise[i] - 12), i < 4 ? 0.1 : 1.2), 0.7);
        level.add(i * 0.11, tone(voices::bell, note(rise[i]), i < 4 ? 0.2 : 1.2), 0.6);
    }
    // 0.44 is 4 * 0.11, so the chord enters together with the last note of the rise.
    for (int key : {60, 64, 67}) level.add(0.44, tone(voices::strings, note(key), 1.2), 0.35);
    // Runs twice through the keys 84, 88, 92 and 96.
    for (int i = 0; i < 8; ++i) level.add(0.5 + i * 0.09, tone(voices::bell, note(84 + i % 4 * 4), 0.1), 0.16);
    level.hall(0.35);
    out.sound("LevelUp", level.finish(0.9, 0.5), sampleRate);

    // A horn calls the runners to the post.
    Tape call(4.4);
    struct Blow {
        int key;
        double beats;
    };
    double at = 0;
    for (Blow blow : {Blow{67, 0.5},
                      {67, 0.25},
                      {67, 0.25},
                      {72, 0.5},
                      {67, 0.5},
                      {72, 0.25},
                      {76, 0.25},
                      {79, 1},
                      {76, 0.5},
                      {79, 0.25},
                      {76, 0.25},
                      {72, 0.5},
                      {67, 0.5},
                      {72, 1.5}}) {
        // A beat lasts half a second, and the note sounds for 86% of its time so that repeated
        // notes stay apart. The 7 beats take 3.5 seconds, which leaves 0.9 of the tape for the end
        // of the last note and the echo.
        call.add(at, tone(voices::brass, note(blow.key), blow.beats * 0.5 * 0.86), 0.8);
        at += blow.beats * 0.5;
    }
    call.hall(0.4);
    out.sound("Last5Sec", call.finish(0.85, 0.5), sampleRate);
}

// One hoof on turf: a thud, and the earth it throws up.
Sound hoof(unsigned seed) {
    Scatter pick(seed);
    Tape tape(0.16);
    tape.add(0, glide(pick(120, 165), pick(48, 62), 0.12, 24), 1);
    tape.add(0, noise(0.06, pick(380, 620), 0.5, 55, seed), 1.3);
    // The earth comes 12 ms after the thud, higher and much fainter, and with a seed of its own so
    // that it does not repeat the noise of the thud.
    tape.add(0.012, noise(0.1, pick(1500, 2300), 0.8, 34, seed + 9), 0.22);
    return tape.finish(1, 0.03);
}

void race(Output& out) {
    // A field at full gallop: every horse has its own stride, four beats and a moment in the air.
    constexpr double stride = 0.43;
    // 16 strides of 0.43 seconds make a tape of 6.88 seconds.
    constexpr int strides = 16;
    Tape hooves(stride * strides);
    Scatter pick(77);
    for (int horse = 0; horse < 6; ++horse) {
        // The first horse is the near one, on the beat and at full loudness. The others start
        // anywhere within a stride and are fainter.
        double offset = horse == 0 ? 0 : pick(0, stride), loudness = horse == 0 ? 1 : pick(0.2, 0.5);
        for (int i = 0; i < strides; ++i) {
            static constexpr double beats[] = {0, 0.1, 0.17, 0.27};
            for (int leg = 0; leg < 4; ++leg) {
                // Wraps each beat into the tape. The length is added first because fmod keeps the
                // sign of its argument: a first beat that comes 0.005 early lands at 6.875 instead
                // of before the start.
                double when = std::fmod(i * stride + offset + beats[leg] + pick(-0.008, 0.008) + stride * strides,
                                        stride * strides);
                // The seeds of one horse run without repeats, from 1 to 64 for the first, so its
                // hooves are drawn separately. The last leg of each stride is the loudest.
                hooves.add(when, hoof(unsigned(horse * 40 + i * 4 + leg + 1)), loudness * (leg == 3 ? 1 : 0.75));
            }
        }
    }
    out.sound("Horse1", hooves.finish(0.9, 0.01), sampleRate);

    Tape whip(0.35);
    whip.add(0, noise(0.06, 1300, 0.35, -30, 3), 0.16);  // through the air
    // The crack comes at 0.06, just when the sound through the air ends.
    whip.add(0.06, noise(0.05, 3100, 0.9, 70, 4), 1);
    whip.add(0.062, noise(0.12, 1500, 0.6, 34, 5), 0.7);
    whip.hall(0.2);
    out.sound("whip1", whip.finish(0.95, 0.1), sampleRate);

    // The gate flies open.
    Tape gate(1.3);
    // Twelve clanks crowd into the first 70 ms. They draw from the same Scatter as the hooves, so
    // a change in the number of draws there changes the gate too.
    for (int i = 0; i < 12; ++i) {
        double at = pick(0, 0.07);
        gate.add(at, noise(0.3, pick(700, 2600), 0.14, pick(14, 26), unsigned(i + 50)), 0.8);
        gate.add(at, glide(pick(180, 260), 90, 0.16, 18), 0.35);
    }
    for (double ring : {523.0, 811.0, 1270.0, 1893.0}) gate.add(0.02, tone(voices::bell, ring, 0.12), 0.16);
    gate.hall(0.3);
    out.sound("StandOpen", gate.finish(0.95, 0.4), sampleRate);

    // Bell and shout of the start
    Tape start(2.6);
    // Sixteen strokes 75 ms apart, the last at 1.125 seconds, while the noise below lasts for 2.5.
    for (int i = 0; i < 16; ++i) start.add(i * 0.075, tone(voices::bell, note(81), 0.08), 0.5);
    start.add(0, noise(2.5, 800, 0.5, 1.1, 61), 0.7);
    start.hall(0.35);
    out.sound("RacingStart", start.finish(0.9, 0.7), sampleRate);
}

void air(Output& out) {
    // Many throats: rough voices that swell one after the other, over a murmur, with clapping.
    constexpr double length = 9;
    Tape crowd(length);
    Scatter pick(5);
    // The murmur has layers at 420, 850, 1280 and 1710, each fainter than the one below it: 0.34,
    // 0.28, 0.22, 0.16.
    for (int layer = 0; layer < 4; ++layer)
        crowd.add(0, noise(length, 420 + layer * 430, 0.5, 0, unsigned(layer + 11)), 0.34 - layer * 0.06);
    for (int i = 0; i < 210; ++i) {
        double pitch = pick(170, 520), seconds = pick(0.35, 1.3);
        Voice throat{
            {{1, 0.5}, {2, 0.8}, {3, 0.9}, {4, 0.5}, {5, 0.35}, {6, 0.2}}, 0.12, 0.3, 0.2, 0.25, pick(0.4, 1.2), 0.05};
        crowd.add(pick(0, length - 0.6), tone(throat, pitch, seconds), pick(0.03, 0.1));
    }
    for (int i = 0; i < 700; ++i)
        crowd.add(pick(0, length - 0.1), noise(0.03, pick(1000, 2400), 0.6, 90, unsigned(i)), pick(0.05, 0.2));
    crowd.hall(0.4);
    out.sound("PeopleBG", crowd.finish(0.85, 0.08), sampleRate);

    Tape wind(6);
    // A gust of 1.6 seconds starts every 0.2, so up to eight overlap and the wind does not break
    // off between them. Their pitch swings between 320 and 740.
    for (int i = 0; i < 30; ++i) {
        Sound gust = noise(1.6, 320 + 420 * (0.5 + 0.5 * std::sin(i * 0.9)), 0.16, 0, unsigned(i + 90));
        // Half a sine wave over the gust: it starts from nothing, is full in the middle and fades
        // out, so no gust begins or ends with a click.
        for (std::size_t k = 0; k < gust.size(); ++k)
            gust[k] *= float(std::sin(3.14159265 * double(k) / double(gust.size())));
        wind.add(i * 0.2 - 0.6, gust, 0.6);
    }
    out.sound("Wind", wind.finish(0.85, 0.08), sampleRate);

    // Bursting into flame: a rush that swells and dies, and crackling.
    Tape fire(2);
    Sound rush = noise(1.9, 420, 0.6, 0, 33);
    for (std::size_t k = 0; k < rush.size(); ++k) {
        double now = double(k) / sampleRate;
        // Rises in a straight line over the first 0.2 seconds while the decay already runs: about
        // 0.68 of full loudness at 0.2 seconds and 0.03 at the end.
        rush[k] *= float(std::min(1.0, now * 5) * std::exp(-now * 1.9));
    }
    fire.add(0, rush, 1.4);
    fire.add(0, glide(90, 50, 0.7, 4), 0.5);
    for (int i = 0; i < 60; ++i)
        fire.add(pick(0.1, 1.7), noise(0.02, pick(1600, 3200), 0.5, 150, unsigned(i + 300)), pick(0.1, 0.5));
    out.sound("Fire", fire.finish(0.95, 0.5), sampleRate);
}

// Nothing here calls the three functions directly; each is handed to a Family with the name of its
// group.
const Family buttonSounds{"button_sounds", buttons};
const Family raceSounds{"race_sounds", race};
const Family airSounds{"air_sounds", air};

}  // namespace
}  // namespace art
