/*
 * Computes sounds sample by sample and arranges them into whole pieces. Three generators give a
 * pitched note, a sliding tone and filtered noise; a tape mixes such sounds at given times, adds
 * an echoing hall and levels the result. The player reads chords and melody from text, mixes the
 * melody first and the accompaniment bar by bar after it, then calls hall and finish in that
 * order, because the hall reworks what has been mixed so far. A note outside A to G throws, as
 * does a melody whose length does not match its chords.
 */
#include "synth.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdlib>
#include <map>
#include <sstream>
#include <stdexcept>
#include <string>
#include <tuple>

#include "scenery.h"

namespace art {
namespace {

constexpr double turn = 6.283185307179586;

// A sine from a table, at `phase` whole turns and parts.
float wave(double phase) {
    static const std::array<float, 4096> table = [] {
        std::array<float, 4096> values;
        for (std::size_t i = 0; i < values.size(); ++i)
            values[i] = float(std::sin(turn * double(i) / double(values.size())));
        return values;
    }();
    // The phase must not be negative. Whole turns drop out: 1.25 becomes 5120, which modulo 4096
    // is 1024, a quarter of the table, where the sine is 1.
    return table[std::size_t(phase * double(table.size())) % table.size()];
}

double frequencyOf(double key) {
    return 440 * std::pow(2, (key - 69) / 12);
}

// "F#5" is key 78; without an octave, that of the bass.
int keyOf(const std::string& name) {
    static constexpr int steps[] = {9, 11, 0, 2, 4, 5, 7};  // A to G
    if (name.empty() || name[0] < 'A' || name[0] > 'G') throw std::runtime_error("no such note: " + name);
    int key = steps[name[0] - 'A'];
    std::size_t at = 1;
    if (at < name.size() && name[at] == '#') ++key, ++at;
    if (at < name.size() && name[at] == 'b') --key, ++at;
    int octave = at < name.size() ? name[at] - '0' : 2;
    return key + 12 * (octave + 1);
}

struct Chord {
    int root;
    std::vector<int> steps;
};

Chord chordOf(const std::string& name) {
    // One letter or two form the root, and the rest names the kind: Bbm7 splits into Bb and m7,
    // with root 46. A kind not listed below counts as a major chord.
    std::size_t letters = name.size() > 1 && (name[1] == '#' || name[1] == 'b') ? 2 : 1;
    std::string kind = name.substr(letters);
    std::vector<int> steps = kind == "m"      ? std::vector{0, 3, 7}
                             : kind == "m7"   ? std::vector{0, 3, 7, 10}
                             : kind == "7"    ? std::vector{0, 4, 7, 10}
                             : kind == "maj7" ? std::vector{0, 4, 7, 11}
                                              : std::vector{0, 4, 7};
    return {keyOf(name.substr(0, letters)), std::move(steps)};
}

}  // namespace

namespace voices {
const Voice guitar{{{1, 1}, {2, 0.55}, {3, 0.3}, {4, 0.18}, {5, 0.1}, {6, 0.05}}, 0.003, 2.2, 0.9, 0.12};
const Voice marimba{{{1, 1}, {3.93, 0.22}, {9.2, 0.06}}, 0.002, 5, 3, 0.1};
const Voice bell{{{1, 0.8}, {2, 0.5}, {2.99, 0.3}, {4.2, 0.2}, {5.4, 0.12}}, 0.002, 2.4, 0.8, 0.5};
const Voice flute{{{1, 1}, {2, 0.3}, {3, 0.1}, {4, 0.03}}, 0.05, 0.25, 0.1, 0.12, 0.16, 0.015};
// Pairs such as 1 and 1.004 drift against each other and give the sound of several players: at 220
// hertz they beat a little less than once a second.
const Voice strings{{{1, 0.8}, {1.004, 0.5}, {2, 0.42}, {2.008, 0.3}, {3, 0.24}, {4, 0.15}, {5, 0.09}, {6, 0.05}},
                    0.16,
                    0.1,
                    0.05,
                    0.3,
                    0.08};
const Voice brass{
    {{1, 0.8}, {2, 0.75}, {3, 0.6}, {4, 0.4}, {5, 0.26}, {6, 0.16}, {7, 0.1}, {8, 0.06}}, 0.03, 0.5, 0.35, 0.09, 0.07};
const Voice bass{{{1, 1}, {2, 0.4}, {3, 0.14}, {4, 0.05}}, 0.006, 2, 1, 0.08};
const Voice timpani{{{1, 1}, {1.5, 0.4}, {1.99, 0.3}, {2.44, 0.15}}, 0.002, 3.6, 2, 0.3};
}  // namespace voices

Sound tone(const Voice& voice, double frequency, double seconds) {
    std::size_t held = std::size_t(seconds * sampleRate), count = held + std::size_t(voice.release * sampleRate);
    Sound sound(count);
    // How far the tone has come, with a vibrato that sets in late, as a player's does.
    std::vector<double> turns(count);
    double phase = 0;
    for (std::size_t i = 0; i < count; ++i) {
        // A running sum that is not cut back to one turn, because overtones such as 3.93 times
        // would jump at every cut.
        turns[i] = phase;
        double wobble = 0;
        if (voice.vibrato > 0)
            wobble = voice.vibrato * 0.058 * std::min(1.0, double(i) / (0.4 * sampleRate)) *
                     wave(5.2 * double(i) / sampleRate);
        phase += frequency * (1 + wobble) / sampleRate;
    }
    double above = 0;
    for (const Voice::Overtone& overtone : voice.overtones) {
        // The fade becomes a factor per sample, and each further overtone adds fadeAbove to the
        // rate: with a fade of 2 and 1 above it, the first falls to 0.14 in a second and the
        // second to 0.05.
        double fading = std::exp(-(voice.fade + voice.fadeAbove * above++) / sampleRate), loudness = overtone.loudness;
        // Overtones near half the sample rate would fold back as false lower tones, so they are
        // left out.
        if (frequency * overtone.times > sampleRate * 0.45) continue;
        for (std::size_t i = 0; i < count; ++i) {
            sound[i] += float(wave(turns[i] * overtone.times) * loudness);
            loudness *= fading;
        }
    }
    Scatter pick{std::uint32_t(frequency * 7)};
    double air = 0;
    for (std::size_t i = 0; i < count; ++i) {
        if (voice.breath > 0) {
            air += 0.3 * (pick(-1, 1) - air);
            sound[i] += float(air * voice.breath * 4);
        }
        double envelope = std::min(1.0, double(i) / (voice.attack * sampleRate));
        // Falls in a straight line from the end of the held time to almost nothing at the last
        // sample; this tail makes the sound longer than the seconds asked for.
        if (i >= held) envelope *= double(count - i) / double(count - held);
        sound[i] *= float(envelope * 0.4);
    }
    return sound;
}

Sound glide(double from, double to, double seconds, double fade) {
    Sound sound(std::size_t(seconds * sampleRate));
    double phase = 0;
    for (std::size_t i = 0; i < sound.size(); ++i) {
        double done = double(i) / double(sound.size());
        // The pitch moves by equal ratios: halfway from 120 to 46 it is about 74, not 83.
        phase += (from * std::pow(to / from, done)) / sampleRate;
        sound[i] = float(std::sin(turn * phase) * std::exp(-fade * done * seconds) * std::min(1.0, (1 - done) * 20));
    }
    return sound;
}

Sound noise(double seconds, double frequency, double width, double fade, unsigned seed) {
    Sound sound(std::size_t(seconds * sampleRate));
    Scatter pick(seed);
    // A state-variable filter lets through what lies round the frequency.
    double tuned = 2 * std::sin(turn / 2 * std::min(frequency, sampleRate / 6.5) / sampleRate), low = 0, band = 0;
    for (std::size_t i = 0; i < sound.size(); ++i) {
        low += tuned * band;
        // Uses the low value just moved, so the two lines must keep their order. The cap on the
        // frequency holds the step below 0.93, as this kind of filter runs away when its step is
        // too large.
        band += tuned * (pick(-1, 1) - low - width * 2 * band);
        sound[i] = float(band * width * 2 * std::exp(-fade * double(i) / sampleRate));
    }
    return sound;
}

void Tape::add(double at, const Sound& sound, double loudness) {
    // A start before the tape is moved to zero, and what runs past the end is dropped, so the tape
    // keeps its length.
    std::size_t start = std::size_t(std::max(0.0, at) * sampleRate);
    for (std::size_t i = 0; i < sound.size() && start + i < samples.size(); ++i)
        samples[start + i] += float(sound[i] * loudness);
}

void Tape::hall(double share) {
    Sound wet(samples.size());
    // Four echo lines whose lengths have no common factor, so their repeats seldom fall together.
    for (int wall : {1117, 1277, 1423, 1559}) {
        Sound line(std::size_t(wall), 0.0f);
        double soft = 0;
        for (std::size_t i = 0, at = 0; i < samples.size(); ++i, at = (at + 1) % line.size()) {
            double back = line[at];
            soft += 0.45 * (back - soft);
            wet[i] += float(back * 0.25);
            // Written after the old value at this place is read, which is one trip round the line
            // earlier. Feeding back 0.74, less than one, lets the echo die away, and the smoothing
            // in soft takes the high tones first.
            line[at] = float(samples[i] + soft * 0.74);
        }
    }
    for (std::size_t i = 0; i < samples.size(); ++i)
        samples[i] = float(samples[i] * (1 - share * 0.4) + wet[i] * share);
}

Sound Tape::finish(double loudness, double fadeOut, double press) const {
    // Starts above zero so that a silent tape does not divide by zero.
    float peak = 1e-6f;
    for (float sample : samples) peak = std::max(peak, std::abs(sample));
    // The loudest moments are rounded off, so that the rest can be heard.
    Sound result(samples.size());
    for (std::size_t i = 0; i < samples.size(); ++i) {
        double begin = std::min(1.0, double(i) / (0.002 * sampleRate)),
               end = std::min(1.0, double(samples.size() - 1 - i) / (fadeOut * sampleRate));
        // Dividing by the tanh of press keeps the peak at the given loudness while quieter parts
        // rise: with a press of 0.7, half the peak comes out at about 0.56. Both ramps touch zero
        // at their edge of the sound, so neither end clicks.
        result[i] = float(std::tanh(samples[i] / peak * press) / std::tanh(press) * loudness * begin * end);
    }
    return result;
}

Sound play(const Music& music, const Voice& lead, Style style, int higher, bool full) {
    std::vector<Chord> chords;
    std::istringstream names{std::string(music.chords)};
    for (std::string name; names >> name;) chords.push_back(chordOf(name));
    const double beat = 60 / music.tempo, bar = beat * music.beats;
    Tape tape(bar * double(chords.size()) + 1.2);
    std::map<std::tuple<const Voice*, double, double>, Sound> played;  // an accompaniment repeats itself
    auto note = [&](const Voice& voice, double at, double key, double length, double loudness) {
        // An empty entry means the note is not made yet. The shift by higher is the same for the
        // whole piece, so the map's key can do without it.
        Sound& sound = played[{&voice, key, length}];
        if (sound.empty()) sound = tone(voice, frequencyOf(key + higher), length);
        tape.add(at, sound, loudness);
    };
    // Melody
    std::istringstream notes{std::string(music.melody)};
    double at = 0;
    for (std::string text; notes >> text;) {
        // E5:2 lasts two beats and E5 alone one; a text starting with a dot is a rest that just
        // moves the time on.
        std::size_t colon = text.find(':');
        double length = (colon == std::string::npos ? 1 : std::strtod(text.c_str() + colon + 1, nullptr)) * beat;
        if (text[0] != '.') {
            int key = keyOf(text.substr(0, colon));
            note(lead, at, key, length * 0.92, 0.5);
            if (full) note(voices::strings, at, key - 12, length * 0.95, 0.26);
        }
        at += length;
    }
    if (std::abs(at - bar * double(chords.size())) > 0.01)
        throw std::runtime_error("melody and chords differ in length");

    const Sound shaker = noise(0.05, 3300, 0.7, 60), brush = noise(0.14, 1500, 0.8, 26),
                drum = glide(120, 46, 0.22, 12), block = glide(880, 760, 0.05, 60);
    for (std::size_t i = 0; i < chords.size(); ++i) {
        const Chord& chord = chords[i];
        const double start = bar * double(i);
        const bool last = i + 1 == chords.size();
        // Between F3 and E4, so that neighbouring chords lie close together.
        auto inner = [&](std::size_t step) {
            // The span is twelve keys, so each tone has exactly one place in it. G7 has the keys
            // 43, 47, 50 and 53, which become 55, 59, 62 and 53. On a triad, step 3 wraps to the
            // first tone an octave higher.
            int key = chord.root + chord.steps[step % chord.steps.size()];
            while (key < 53) key += 12;
            while (key > 64) key -= 12;
            return key + (step >= chord.steps.size() ? 12 : 0);
        };
        // Roots come as 35 to 48 and end as 40 to 51: C moves from 36 to 48, E stays at 40.
        int root = chord.root < 40 ? chord.root + 12 : chord.root;
        if (last) {  // the last bar rests on its chord
            note(voices::bass, start, root, bar, 0.4);
            for (std::size_t step = 0; step < 4; ++step)
                note(voices::guitar, start + 0.03 * double(step), inner(step), bar, 0.2);
            if (full) tape.add(start, tone(voices::timpani, frequencyOf(root + higher), 0.8), 0.4);
            break;
        }
        if (full || style == Style::gallop) {
            for (std::size_t step = 0; step < 3; ++step)
                note(voices::strings, start, inner(step), bar * 0.98, full ? 0.1 : 0.065);
        }
        switch (style) {
            case Style::gallop:
                for (int count = 0; count < music.beats; ++count) {
                    double now = start + beat * count;
                    for (double part : {0.0, 0.5, 0.75}) {
                        std::size_t step = std::size_t(count + (part > 0 ? (part > 0.6 ? 2 : 1) : 0));
                        note(voices::guitar, now + part * beat, inner(step % 4), beat * 0.6, part == 0 ? 0.17 : 0.12);
                        tape.add(now + part * beat, block, part == 0 ? 0.05 : 0.03);
                    }
                    tape.add(now + beat / 2, shaker, 0.1);
                    if (count % 2 == 0) {
                        // The root falls on the first beat and the fifth, seven keys up, on the
                        // third.
                        note(voices::bass, now, count % 4 ? root + 7 : root, beat * 1.6, 0.36);
                        tape.add(now, drum, full ? 0.42 : 0.22);
                    } else {
                        tape.add(now, brush, full ? 0.2 : 0.1);
                    }
                }
                // Every fourth bar, unless it is the last, ends in four strokes that swell from
                // 0.14 to 0.29 over its final beat.
                if (full && i % 4 == 3) {
                    for (int roll = 0; roll < 4; ++roll)
                        tape.add(start + bar - beat + roll * beat / 4,
                                 tone(voices::timpani, frequencyOf(root + higher), 0.2), 0.14 + roll * 0.05);
                }
                break;
            case Style::waltz:
                note(voices::bass, start, root, bar * 0.9, 0.34);
                // Begins at half 1, since the bass has the first half beat to itself; in three
                // beats the guitar plays the steps 0, 1, 2, 3, 2.
                for (int half = 1; half < music.beats * 2; ++half) {
                    static constexpr std::size_t order[] = {0, 0, 1, 2, 3, 2};
                    note(voices::guitar, start + half * beat / 2, inner(order[half % 6]), beat * 1.3,
                         half % 2 ? 0.13 : 0.17);
                }
                break;
            case Style::bossa:
                for (double when : {0.0, 1.5, 2.0, 3.5})
                    note(voices::bass, start + when * beat, when == 0 || when == 3.5 ? root : root + 7, beat * 0.9,
                         0.34);
                for (double when : {0.5, 1.5, 3.0}) {
                    // Step 0 is left out here, and 6 milliseconds between the tones make a light
                    // strum.
                    for (std::size_t step = 1; step < 4; ++step)
                        note(voices::guitar, start + when * beat + 0.006 * double(step), inner(step), beat * 0.7, 0.12);
                }
                for (int half = 0; half < music.beats * 2; ++half)
                    tape.add(start + half * beat / 2, shaker, half % 2 ? 0.07 : 0.12);
                for (double when : {1.0, 3.0}) tape.add(start + when * beat, brush, 0.07);
                break;
        }
    }
    tape.hall(full ? 0.34 : 0.26);
    Sound sound = tape.finish(0.9, 0.6, 0.7);
    // All pieces are equally loud.
    double power = 0;
    float peak = 0;
    for (float sample : sound) power += sample * sample, peak = std::max(peak, std::abs(sample));
    // Aims at a root mean square of 0.17, but lets the peak go no higher than 0.95. A piece at
    // 0.25 is scaled by 0.68; one at 0.1 with a peak of 0.9 would want 1.7 and gets about 1.06.
    double gain = std::min(0.17 / std::sqrt(power / double(sound.size())), 0.95 / peak);
    for (float& sample : sound) sample *= float(gain);
    return sound;
}

}  // namespace art
