/*
 * Computes the sound of single notes from a pitch, a length, a strength and a take. Plucked
 * strings, bars and bells are sums of dying tones with a little noise for the touch. Blown and
 * bowed instruments read two wave tables, one soft and one strong, and mix them as the loudness
 * changes. Drums combine tones with filtered noise, and a voice is a rough buzz sent through three
 * filters. The instruments at the end are mostly sets of numbers for these shared methods, so a
 * change to one method is heard in several instruments. The take seeds the noise and the random
 * draws, which lets repeated notes differ.
 */
#include "instruments.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "kit/scatter.h"

namespace art {
namespace {

constexpr double pi = std::numbers::pi;

// After the end of the note a hand stops the string.
Sound stopped(Sound sound, double held, double release) {
    // The factor is 1 at the moment of the stop, so there is no jump, and 0.37 after one release.
    // If the stop lies beyond the end, the sound stays as it is. The time held must not be
    // negative, since it becomes an index.
    for (auto i = std::size_t(held * sampleRate); i < sound.size(); ++i)
        sound[i] *= float(std::exp(-(double(i) / sampleRate - held) / release));
    return sound;
}

// The instruments fill this by position, so the order of the fields must match their lists.
struct StringKind {
    double place;    // where it is plucked, as a part of its length
    double soft;     // how fast the overtones get weaker
    double seconds;  // that the lowest tone rings
    double damp;     // how much sooner the higher ones end
    double thump;    // of the body
    // Time constant of the damping hand, in seconds. pluck() adds five of these to the note, by
    // which time less than 1% is left.
    double release;
};

// Builds the string from its overtones, then adds the body and the noise of the finger. The pitch
// must be above zero.
Sound pluck(const StringKind& kind, const Note& note) {
    Scatter pick(note.take * 77 + unsigned(note.hz));
    // Higher strings ring for a shorter time: 220 Hz gets the full time and 880 Hz about 0.62 of
    // it. The place shifts by up to 8%, so that takes differ in colour.
    double seconds = kind.seconds * std::pow(220 / note.hz, 0.35), place = kind.place * pick(0.92, 1.08);
    std::vector<Mode> modes;
    // At most 32 overtones, and none whose plain multiple reaches 9000 Hz: a note of 440 Hz gets
    // 20.
    for (int n = 1; n <= 32 && note.hz * n < 9000; ++n) {
        // Stiffness pulls the overtones sharp, the 20th by about 1.2%. The sine mutes those that
        // have a node where the string is plucked, such as every fourth for a place of 0.25. Soft
        // playing makes the higher ones weaker still.
        double hz = note.hz * n * std::sqrt(1 + 0.00006 * n * n),
               loudness = std::abs(std::sin(pi * n * place)) / std::pow(n, kind.soft + 0.5 * (1 - note.strength)),
               rings = seconds / (1 + kind.damp * (n - 1));
        // A string swings in two planes that are not quite in tune.
        modes.push_back({hz, loudness * 0.8, rings});
        // The second plane is 0.2 to 0.7 Hz higher, which gives a slow beating of 1.4 to 5
        // seconds. The five lowest tones are enough for it.
        if (n < 6) modes.push_back({hz + pick(0.2, 0.7), loudness * 0.25, rings * 1.3});
    }
    Sound sound = ring(modes, note.seconds + kind.release * 5);
    // These pitches stay the same whatever the note, as the body does not change with the string.
    lay(sound, ring({{98, 0.5, 0.12}, {205, 0.4, 0.09}, {390, 0.15, 0.06}}, 0.14), kind.thump);
    lay(sound, dying(hiss(0.03, 700, 4000, note.take), 0.001, 0.025), 0.05 * note.strength);
    // Even a strength of 0 leaves a quarter of the loudness; 0.5 gives 0.625.
    for (float& sample : sound) sample *= float(0.25 + 0.75 * note.strength);
    return stopped(std::move(sound), note.seconds, kind.release);
}

// Bars and bells.
Sound strike(const Note& note, std::initializer_list<Mode> shape, double seconds, double mallet) {
    std::vector<Mode> modes;
    double size = std::pow(440 / note.hz, 0.3), above = 0;
    for (Mode mode : shape) {
        // The first mode has the power 0 and keeps its loudness, and each later one loses more
        // when the stroke is soft: at strength 0.5 the factors are 1, 0.7, 0.49. The lowest tone
        // must therefore come first in the list.
        double bright = std::pow(0.4 + 0.6 * note.strength, above++);
        modes.push_back({note.hz * mode.hz, mode.loudness * bright, mode.seconds * size});
    }
    Sound sound = ring(modes, seconds);
    lay(sound, dying(hiss(0.02, 900, 5000, note.take), 0.001, 0.012), mallet * note.strength);
    for (float& sample : sound) sample *= float(0.25 + 0.75 * note.strength);
    // The last 15% of the sound fades to about 2%, so that its end does not click.
    return stopped(std::move(sound), seconds * 0.85, seconds * 0.04);
}

// Instruments that are blown or bowed. Each has one wave for soft playing and one for strong playing, which are mixed.
struct HeldKind {
    // Returns the loudness of one overtone from its number, its own pitch and the strength. As a
    // plain pointer it takes only lambdas that capture nothing.
    double (*overtone)(int number, double hz, double strength);
    double attack, release;
    double vibrato;  // in cents
    double breath;
    int players;
    double tuning;    // how many cents the outermost of them are out of tune
    double fade = 0;  // how slowly a short stroke of the bow dies away; 0: the note is held
};

using Wave = std::array<float, 2049>;

// Adds up the overtones of one cycle. The table fits this pitch alone, because both the limit of
// 9500 Hz and the loudness depend on the real pitch of each overtone.
Wave waveOf(const HeldKind& kind, double hz, double strength) {
    static const Wave sine = [] {
        Wave wave;
        for (std::size_t i = 0; i < wave.size(); ++i) wave[i] = float(std::sin(2 * pi * double(i) / 2048));
        return wave;
    }();
    Wave wave{};
    for (int n = 1; n <= 60 && hz * n < 9500; ++n) {
        double loudness = kind.overtone(n, hz * n, strength);
        // Goes on instead of stopping, since a later overtone can be louder: in the clarinet the
        // third is stronger than the second.
        if (loudness < 0.0005) continue;
        // Scattered phases keep the wave from piling up into a buzz.
        auto shift = std::size_t(n * n * 97) % 2048;
        // Reads the sine in steps of n, so overtone n fits exactly n times into the cycle and the
        // ends of the table meet.
        for (std::size_t i = 0; i < 2048; ++i) wave[i] += float(loudness) * sine[(i * std::size_t(n) + shift) % 2048];
    }
    wave[2048] = wave[0];
    return wave;
}

// Computes the loudness over time once, then adds each player with a tuning, start and vibrato of
// their own, and breath at the end. The length of the note must be above zero, because the rise
// and the swell divide by it.
Sound hold(const HeldKind& kind, const Note& note) {
    const Wave soft = waveOf(kind, note.hz, 0.25 * note.strength), strong = waveOf(kind, note.hz, note.strength);
    Scatter pick(note.take * 131 + unsigned(note.hz * 3));
    // The fade after the note has a time constant of 0.6 releases, so three releases are five of
    // these and leave under 1%.
    Sound sound(std::size_t((note.seconds + kind.release * 3) * sampleRate));
    // Takes at most half of the note, so that a short one still reaches its full level.
    const double attack = std::min(kind.attack, note.seconds * 0.5);
    std::vector<float> level(sound.size()), bright(sound.size());
    for (std::size_t i = 0; i < sound.size(); ++i) {
        double now = double(i) / sampleRate, rise = std::min(1.0, now / attack);
        // Eases in and out: 0, 0.5 and 1 stay as they are, but the slope is flat at both ends.
        double loud = rise * rise * (3 - 2 * rise);
        if (kind.fade > 0)
            loud *= std::exp(-now / kind.fade);
        else
            loud *= 0.86 + 0.14 * std::sin(pi * std::min(1.0, now / note.seconds));  // each note swells a little
        // Starts from a factor of 1, so it joins the level that the note has reached without a
        // step.
        if (now > note.seconds) loud *= std::exp(-(now - note.seconds) / (kind.release * 0.6));
        level[i] = float(loud);
        // Share of the strong wave. At half loudness it is only a quarter, so the tone gets
        // brighter as it swells.
        bright[i] = float(loud * loud);
    }
    for (int player = 0; player < kind.players; ++player) {
        // Spreads the players evenly: four with a tuning of 9 stand at -9, -3, 3 and 9 cents, each
        // moved by up to 2. A single player is handled apart, which also avoids a division by
        // zero. As the players are not in phase, the share falls with the root of their number:
        // 0.5 each for four.
        double tuning = kind.players > 1 ? kind.tuning * (2.0 * player / (kind.players - 1) - 1) + pick(-2, 2) : 0,
               phase = pick(0, 1), swing = pick(0, 1), rate = pick(4.8, 5.7),
               step = note.hz * std::pow(2, tuning / 1200) / sampleRate, wobble = 0,
               late = kind.players > 1 ? pick(0, 0.02) : 0, share = 1 / std::sqrt(double(kind.players));
        for (auto i = std::size_t(late * sampleRate); i < sound.size(); ++i) {
            // The vibrato changes slowly, so one value serves 32 samples. It is absent for the
            // first 0.15 seconds and full from 0.55 on. The factor turns cents into a part of the
            // pitch: 9 cents are about 0.5%.
            if (i % 32 == 0) {
                double now = double(i) / sampleRate,
                       deep = kind.vibrato * std::clamp((now - 0.15) / 0.4, 0.0, 1.0) / 1200 * std::numbers::ln2;
                wobble = 1 + deep * std::sin(2 * pi * (swing + rate * now));
            }
            double at = phase * 2048;
            auto slot = std::size_t(at);
            auto part = float(at - double(slot));
            // Interpolates between neighbouring steps of both tables, then mixes the two by
            // brightness.
            float low = soft[slot] + part * (soft[slot + 1] - soft[slot]),
                  high = strong[slot] + part * (strong[slot + 1] - strong[slot]);
            sound[i] += (low + (high - low) * bright[i]) * level[i] * float(share);
            phase += step * wobble;
            // Keeps the phase below 1, on which the index into the tables relies.
            phase -= std::floor(phase);
        }
    }
    if (kind.breath > 0) {
        Sound air = hiss(double(sound.size()) / sampleRate, note.hz * 1.2, std::min(8000.0, note.hz * 5), note.take);
        // The length went through seconds and back, so the two sizes need not agree to the sample.
        // The breath is three times as strong at the start and settles with a time constant of 30
        // ms.
        for (std::size_t i = 0; i < std::min(air.size(), sound.size()); ++i)
            sound[i] += air[i] * level[i] * float(kind.breath * (1 + 2 * std::exp(-double(i) / (0.03 * sampleRate))));
    }
    for (float& sample : sound) sample *= float(0.3 * (0.3 + 0.7 * note.strength));
    return sound;
}

// A bell curve over octaves instead of Hz: 1 at the centre and 0.37 at one width away on either
// side. An octave from the centre with a width of 0.8 gives about 0.21.
double hump(double hz, double centre, double width) {
    double away = std::log2(hz / centre) / width;
    return std::exp(-away * away);
}

// The humps near 500 and 1300 Hz stay in place while the note moves, like the resonances of a
// wooden body. Stronger playing lets more of the high overtones through.
double stringTone(int n, double hz, double strength) {
    return (0.35 + 0.5 * hump(hz, 500, 0.8) + 0.4 * hump(hz, 1300, 0.6)) / std::pow(n, 0.9) *
           std::exp(-hz / (1800 + 3200 * strength));
}

// Shared by strings and lowStrings, which differ only in the values after the lambda. The fade is
// left at 0, so the note is held.
const HeldKind bowed{stringTone, 0.16, 0.22, 9, 0, 4, 9};

// Ignores the pitch and the length of the note; only its strength and take matter.
Sound drumOf(const Note& note, std::initializer_list<Mode> modes, double from, double to, double noise,
             double seconds) {
    Sound sound = ring(modes, seconds * 1.2);
    lay(sound, dying(hiss(seconds, from, to, note.take), 0.001, seconds), noise);
    for (float& sample : sound) sample *= float(note.strength);
    return sound;
}

}  // namespace

namespace instruments {

const Instrument guitar{[](const Note& note) {
                            return pluck({0.17, 0.9, 4.5, 0.35, 0.25, 0.09}, note);
                        },
                        40, 0.16, false};
// Its release of 0.4 is the longest of the plucked kinds, so notes ring on into the next ones.
const Instrument harp{[](const Note& note) { return pluck({0.36, 1.1, 5, 0.4, 0.1, 0.4}, note); }, 48, 0.35, false};
const Instrument pizzicato{[](const Note& note) {
                               return pluck({0.24, 0.75, 0.9, 0.5, 0.2, 0.05}, note);
                           },
                           43, 0.3, true};
const Instrument doubleBass{[](const Note& note) {
                                return pluck({0.22, 0.9, 2.6, 0.5, 0.5, 0.06}, note);
                            },
                            28, 0.08, false};
const Instrument vibraphone{[](const Note& note) {
                                Sound sound = strike(note, {{1, 1, 4}, {4, 0.22, 1.2}, {10, 0.05, 0.3}}, 2.4, 0.05);
                                // The tremolo of the turning discs: 4.6 times a second between
                                // 0.84 and 1.16 of the loudness.
                                for (std::size_t i = 0; i < sound.size(); ++i)
                                    sound[i] *= float(1 + 0.16 * std::sin(2 * pi * 4.6 * double(i) / sampleRate));
                                return sound;
                            },
                            45, 0.28, false};
const Instrument marimba{[](const Note& note) {
                             return strike(note, {{1, 1, 1.1}, {3.93, 0.24, 0.35}, {9.2, 0.07, 0.12}}, 1, 0.12);
                         },
                         41, 0.22, false};
const Instrument glockenspiel{[](const Note& note) {
                                  return strike(note, {{1, 1, 2.6}, {2.76, 0.3, 1.1}, {5.4, 0.12, 0.5}}, 1.8, 0.05);
                              },
                              67, 0.4, false};
const Instrument celesta{
    [](const Note& note) {
        return strike(note, {{1, 1, 2.4}, {2.003, 0.25, 1.4}, {4.02, 0.1, 0.7}, {6.3, 0.04, 0.3}}, 1.9, 0.06);
    },
    60, 0.35, false};

const Instrument flute{[](const Note& note) {
                           // The overtones fall by a constant ratio, 0.16 for the softest playing
                           // and 0.42 for the strongest, so the flute stays close to a pure tone.
                           return hold({[](int n, double, double strength) {
                                            return n == 1 ? 1 : std::pow(0.16 + 0.26 * strength, n - 1) * 1.3;
                                        },
                                        0.07, 0.1, 16, 0.035, 1, 0},
                                       note);
                       },
                       48, 0.34, false};
const Instrument clarinet{[](const Note& note) {
                              return hold({[](int n, double hz, double strength) {
                                               // A pipe closed at one end favours odd overtones:
                                               // the second gets 0.18 of the loudness of an odd
                                               // one, the fourth 0.26.
                                               double odd = n % 2 ? 1 : 0.1 + 0.04 * n;
                                               return odd / std::pow(n, 1.15) *
                                                      std::exp(-hz / (1200 + 2600 * strength));
                                           },
                                           0.05, 0.08, 5, 0.01, 1, 0},
                                          note);
                          },
                          43, 0.32, false};
const Instrument horn{[](const Note& note) {
                          return hold({[](int n, double hz, double strength) {
                                           // The hump lies at 420 Hz and the highs fall off early,
                                           // which makes the horn darker than the trumpet with its
                                           // hump at 1250.
                                           return (0.5 + hump(hz, 420, 0.9)) / std::pow(n, 0.5) *
                                                  std::exp(-hz / (450 + 1300 * strength));
                                       },
                                       0.06, 0.12, 6, 0.006, 2, 4},
                                      note);
                      },
                      41, 0.42, true};
const Instrument trumpet{[](const Note& note) {
                             return hold({[](int n, double hz, double strength) {
                                              return (0.4 + hump(hz, 1250, 0.8)) / std::pow(n, 0.35) *
                                                     std::exp(-hz / (900 + 2400 * strength));
                                          },
                                          0.03, 0.08, 9, 0.006, 2, 4},
                                         note);
                         },
                         43, 0.34, false};
const Instrument strings{[](const Note& note) { return hold(bowed, note); }, 43, 0.4, true};
const Instrument lowStrings{[](const Note& note) { return hold(bowed, note); }, 36, 0.3, true};
const Instrument spiccato{[](const Note& note) {
                              // The last value is the fade: the stroke dies with a time constant
                              // of 0.11 seconds even if the note is longer. The attack is 12 ms,
                              // and there is no vibrato.
                              return hold({stringTone, 0.012, 0.05, 0, 0.03, 3, 7, 0.11}, note);
                          },
                          43, 0.3, true};

const Instrument kick{[](const Note& note) {
                          Sound sound = dying(glide(115, 47, 0.28), 0.002, 0.3);
                          lay(sound, dying(hiss(0.02, 300, 2500, note.take), 0.001, 0.012), 0.15);
                          for (float& sample : sound) sample *= float(0.8 * note.strength);
                          return sound;
                      },
                      0, 0.06, false};
const Instrument brush{[](const Note& note) {
                           return drumOf(note, {{185, 0.12, 0.12}, {331, 0.06, 0.08}}, 900, 7500, 0.2, 0.2);
                       },
                       0, 0.2, false};
const Instrument shaker{[](const Note& note) {
                            Sound sound = hiss(0.09, 4500, 10000, note.take);
                            // A quick swell that peaks at 18 ms and reaches zero at 0.09, the
                            // length of the hiss.
                            sound = shaped(std::move(sound), {{0, 0}, {0.018, 1}, {0.035, 0.25}, {0.09, 0}});
                            for (float& sample : sound) sample *= float(0.22 * note.strength);
                            return sound;
                        },
                        0, 0.12, false};
const Instrument tambourine{[](const Note& note) {
                                Scatter pick(note.take + 5);
                                std::vector<Mode> jingles;
                                // Each take draws its own fourteen jingles, scattered in pitch,
                                // loudness and length.
                                for (int i = 0; i < 14; ++i)
                                    jingles.push_back({pick(4200, 9600), pick(0.02, 0.06), pick(0.1, 0.34)});
                                Sound sound = ring(jingles, 0.35);
                                lay(sound, dying(hiss(0.12, 3500, 10000, note.take), 0.002, 0.1), 0.08);
                                for (float& sample : sound) sample *= float(note.strength);
                                return sound;
                            },
                            0, 0.22, false};
const Instrument woodblock{
    [](const Note& note) {
        // A harder stroke also sounds higher: 900 Hz at strength 0.5 and 1020 at 1.
        double high = 780 + 240 * note.strength;
        return drumOf(note, {{high, 0.3, 0.09}, {high * 2.42, 0.1, 0.05}}, 800, 3000, 0.05, 0.07);
    },
    0, 0.25, false};
const Instrument timpani{
    [](const Note& note) {
        Sound sound = strike(note, {{1, 1, 1.6}, {1.5, 0.5, 1.1}, {1.98, 0.35, 0.8}, {2.44, 0.2, 0.5}}, 1.3, 0.1);
        lay(sound, dying(hiss(0.1, 60, 500, note.take), 0.002, 0.08), 0.3 * note.strength);
        return sound;
    },
    40, 0.35, false};
const Instrument cymbal{
    [](const Note& note) {  // swells over the whole note and dies away after it
        // A note of one second lasts 2.6 in all: it reaches its peak of 0.5 at 1 second, falls to
        // 0.22 a quarter of a second later and is silent at the end.
        double all = note.seconds + 1.6;
        Sound sound = hiss(all, 2600, 10500, note.take);
        sound =
            shaped(std::move(sound),
                   {{0, 0}, {note.seconds * 0.6, 0.12}, {note.seconds, 0.5}, {note.seconds + 0.25, 0.22}, {all, 0}});
        for (float& sample : sound) sample *= float(0.3 * note.strength);
        return sound;
    },
    0, 0.4, true};

}  // namespace instruments

// Makes a buzz with one pulse per cycle, then lets three bands of it through, whose places form
// the vowel. The rise is in semitones: the pitch climbs by it until 40% of the time and is back at
// 80%. The vowel wraps after four and must not be negative.
Sound voice(double hz, double rise, double seconds, int vowel, double rough, unsigned take) {
    static constexpr double mouths[][3] = {{800, 1250, 2600}, {480, 850, 2500}, {560, 1800, 2600}, {340, 780, 2400}};
    const double* mouth = mouths[vowel % 4];
    Scatter pick(take * 61 + 7);
    Sound throat(std::size_t(seconds * sampleRate));
    double phase = pick(0, 1), drift = 0, loud = 1;
    for (std::size_t i = 0; i < throat.size(); ++i) {
        double done = double(i) / double(throat.size()), arch = std::sin(pi * std::min(1.0, done * 1.25));
        // Every 64 samples the pitch moves a fifth of the way to a new random target, at most 1%
        // off for a smooth voice and 6% for a roughness of 1.
        if (i % 64 == 0) drift += 0.2 * (pick(-1, 1) * (0.01 + 0.05 * rough) - drift);
        phase += hz * std::pow(2, rise / 12 * arch) * (1 + drift) / sampleRate;
        if (phase >= 1) {
            phase -= 1;
            loud = pick(1 - 0.7 * rough, 1);  // a shout breaks from beat to beat
        }
        // A falling sawtooth with noise on top, under an arch that opens from zero and closes
        // again.
        throat[i] =
            float(((1 - 2 * phase) * loud + pick(-1, 1) * (0.1 + 0.5 * rough)) * std::pow(std::sin(pi * done), 0.7));
    }
    Sound sound(throat.size());
    const double shares[] = {1, 0.6, 0.22};
    for (std::size_t i = 0; i < 3; ++i) {
        // Each band starts from a fresh copy, because the filter changes the sound it is given.
        Sound part = throat;
        Filter::bandPass(mouth[i] * pick(0.9, 1.12), 4)(part);
        lay(sound, part, shares[i]);
    }
    return sound;
}

}  // namespace art
