/*
 * Computes one-channel sounds, as ringing modes, filtered noise or sliding tones, shapes their
 * loudness over time and mixes them on a stereo tape. Tape::add and Tape::join fill three
 * channels: left, right and sent, the last of which is heard only once room() has turned it into
 * echoes. So whatever needs echoes must be on the tape before room(). write() comes last, since it
 * filters the tape in place and then sets its gain from the measured loudness. On a loop, room()
 * and filter() first run the tape's end through their state, so that the seam sounds continuous.
 */
#include "synth.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "kit/scatter.h"

namespace art {
namespace {

constexpr double turn = 2 * std::numbers::pi;
constexpr double silence = 6.9;  // e to the power of this is 60 decibels

// The angle of a filter's corner, as the four filter recipes need it. The corner stops at 0.47 of
// the sample rate, about 10,363 Hz: at half the rate the sine, and with it alpha, would be 0, and
// beyond it negative, which makes a filter's output grow without end.
struct Corner {
    double cosine, alpha;
    Corner(double hz, double sharpness) {
        double angle = turn * std::min(hz, sampleRate * 0.47) / sampleRate;
        cosine = std::cos(angle);
        alpha = std::sin(angle) / (2 * sharpness);
    }
};

// A hall of eight echoes that feed each other; high tones die first.
class Hall {
  public:
    Hall(double seconds, double brightness) : bright(brightness) {
        for (std::size_t i = 0; i < lines.size(); ++i) {
            lines[i].assign(lengths[i], 0);
            // Each echo loses its share of 60 decibels on every pass, and longer lines lose more,
            // so that all die at the same pace. With 2 seconds, the line of 691 samples keeps
            // 10^(-0.047), about 0.9.
            keep[i] = std::pow(10, -3 * double(lengths[i]) / (seconds * sampleRate));
        }
        for (std::size_t i = 0; i < smear.size(); ++i) smear[i].assign(smearLengths[i], 0);
    }

    std::pair<double, double> operator()(double in) {
        // Each slot is read before it is overwritten, so it returns what was stored a full ring
        // ago. Feeding 0.6 back and taking 0.6 away lets all tones through equally strong, but
        // spreads a click into many.
        for (std::size_t i = 0; i < smear.size(); ++i) {
            double& slot = smear[i][time % smearLengths[i]];
            double out = slot - 0.6 * in;
            slot = in + 0.6 * out;
            in = out;
        }
        std::array<double, 8> heard;
        double sum = 0;
        for (std::size_t i = 0; i < 8; ++i) {
            soft[i] += bright * (lines[i][time % lengths[i]] - soft[i]);
            heard[i] = soft[i] * keep[i];
            sum += heard[i];
        }
        // Taking off a quarter of the sum mixes the lines without adding or losing energy: a lone
        // 1 comes back as 0.75 in its own line and -0.25 in the seven others, and the squares add
        // up to 1. So only keep and soft make the hall fade.
        for (std::size_t i = 0; i < 8; ++i) lines[i][time % lengths[i]] = in + heard[i] - sum / 4;
        ++time;
        return {0.5 * (heard[0] - heard[2] + heard[4] - heard[6]), 0.5 * (heard[1] - heard[3] + heard[5] - heard[7])};
    }

  private:
    static constexpr std::array<std::size_t, 8> lengths{691, 797, 919, 1021, 1151, 1279, 1409, 1543};
    static constexpr std::array<std::size_t, 3> smearLengths{113, 211, 307};
    std::array<std::vector<double>, 8> lines;
    std::array<std::vector<double>, 3> smear;
    std::array<double, 8> keep{}, soft{};
    double bright;
    std::size_t time = 0;
};

// How loud the loudest fifth of a second is to the human ear, in decibels below full scale.
double loudnessOf(const Sound& left, const Sound& right) {
    const std::size_t step = sampleRate / 20;
    std::vector<double> powers(left.size() / step + 1);
    for (const Sound* side : {&left, &right}) {
        Filter ear = Filter::highShelf(1700, 4), chest = Filter::highPass(40, 0.5);
        for (std::size_t i = 0; i < side->size(); ++i) {
            double heard = chest(ear((*side)[i]));
            powers[i / step] += heard * heard / double(step);
        }
    }
    double loudest = 1e-12;
    for (std::size_t i = 0; i < powers.size(); ++i) {
        double power = 0;
        // Always a quarter, even where fewer than four steps are left, so a very short clip counts
        // as if silence followed it.
        for (std::size_t k = i; k < std::min(i + 4, powers.size()); ++k) power += powers[k] / 4;
        loudest = std::max(loudest, power);
    }
    return 10 * std::log10(loudest);
}

}  // namespace

double frequencyOf(double key) {
    return 440 * std::pow(2, (key - 69) / 12);
}

Filter Filter::lowPass(double hz, double sharpness) {
    Corner at(hz, sharpness);
    double a0 = 1 + at.alpha, open = (1 - at.cosine) / a0;
    Filter f;
    f.b0 = f.b2 = open / 2, f.b1 = open, f.a1 = -2 * at.cosine / a0, f.a2 = (1 - at.alpha) / a0;
    return f;
}

Filter Filter::highPass(double hz, double sharpness) {
    Corner at(hz, sharpness);
    double a0 = 1 + at.alpha, open = (1 + at.cosine) / a0;
    Filter f;
    f.b0 = f.b2 = open / 2, f.b1 = -open, f.a1 = -2 * at.cosine / a0, f.a2 = (1 - at.alpha) / a0;
    return f;
}

Filter Filter::bandPass(double hz, double sharpness) {
    Corner at(hz, sharpness);
    double a0 = 1 + at.alpha;
    Filter f;
    f.b0 = at.alpha / a0, f.b1 = 0, f.b2 = -f.b0, f.a1 = -2 * at.cosine / a0, f.a2 = (1 - at.alpha) / a0;
    return f;
}

Filter Filter::highShelf(double hz, double decibels) {
    Corner at(hz, 0.7);
    double gain = std::pow(10, decibels / 40), root = 2 * std::sqrt(gain) * at.alpha, c = at.cosine;
    double a0 = gain + 1 - (gain - 1) * c + root;
    Filter f;
    f.b0 = gain * (gain + 1 + (gain - 1) * c + root) / a0;
    f.b1 = -2 * gain * (gain - 1 + (gain + 1) * c) / a0;
    f.b2 = gain * (gain + 1 + (gain - 1) * c - root) / a0;
    f.a1 = 2 * (gain - 1 - (gain + 1) * c) / a0;
    f.a2 = (gain + 1 - (gain - 1) * c - root) / a0;
    return f;
}

Sound ring(const std::vector<Mode>& modes, double seconds) {
    Sound sound(std::size_t(seconds * sampleRate));
    for (const Mode& mode : modes) {
        if (mode.hz > sampleRate * 0.45) continue;
        double shrink = std::exp(-silence / (mode.seconds * sampleRate)), angle = turn * mode.hz / sampleRate;
        // Each sample follows from the two before it, which saves a sine per sample. Sample 0 is
        // zero, so the loop starts at 1, with `now` holding that sample and `before` the zero.
        double turning = 2 * shrink * std::cos(angle), back = shrink * shrink, before = 0,
               now = mode.loudness * shrink * std::sin(angle);
        std::size_t end = std::min(sound.size(), std::size_t(mode.seconds * 1.2 * sampleRate));
        for (std::size_t i = 1; i < end; ++i) {
            sound[i] += float(now);
            double next = turning * now - back * before;
            before = now;
            now = next;
        }
    }
    return sound;
}

Sound hiss(double seconds, double from, double to, unsigned seed) {
    Scatter pick(seed * 2654435761u + 1);
    Sound sound(std::size_t(seconds * sampleRate));
    for (float& sample : sound) sample = float(pick(-1, 1));
    Filter::highPass(from)(sound);
    Filter::lowPass(to)(sound);
    return sound;
}

Sound glide(double from, double to, double seconds) {
    Sound sound(std::size_t(seconds * sampleRate));
    // The frequency is multiplied, not added to, so equal times give equal intervals: from 400 to
    // 100 Hz it passes 200 halfway. The phase is summed up sample by sample, since a sine of hz
    // times the time would slide too far. Both ends must be above 0.
    double phase = 0, hz = from, step = std::pow(to / from, 1 / double(sound.size()));
    for (float& sample : sound) {
        sample = float(std::sin(turn * phase));
        phase += hz / sampleRate;
        hz *= step;
    }
    return sound;
}

Sound shaped(Sound sound, Shape shape) {
    // The shape needs at least one point, and its moments must rise. Before the first point its
    // level holds, and after the last one that level stays: {0.1, 0}, {0.3, 1} gives 0.5 at 0.2
    // seconds.
    auto next = shape.begin();
    std::pair<double, double> from{0, next->second};
    for (std::size_t i = 0; i < sound.size(); ++i) {
        double now = double(i) / sampleRate;
        while (next != shape.end() && now >= next->first) from = *next++;
        double level = next == shape.end() ? from.second
                                           : std::lerp(from.second, next->second,
                                                       (now - from.first) / std::max(1e-9, next->first - from.first));
        sound[i] *= float(level);
    }
    return sound;
}

Sound dying(Sound sound, double attack, double seconds) {
    for (std::size_t i = 0; i < sound.size(); ++i) {
        double now = double(i) / sampleRate;
        sound[i] *= float(now < attack ? now / attack : std::exp(-silence * (now - attack) / seconds));
    }
    return sound;
}

void lay(Sound& sound, const Sound& more, double loudness, double late) {
    auto from = std::size_t(late * sampleRate);
    for (std::size_t i = 0; i < more.size() && from + i < sound.size(); ++i)
        sound[from + i] += float(more[i] * loudness);
}

Tape::Tape(double seconds, bool loops) : loop(loops) {
    double blocks = seconds * sampleRate / double(packedBlock);
    left.resize(loop ? std::size_t(std::lround(blocks)) * packedBlock : std::size_t(seconds * sampleRate));
    right = sent = left;
}

void Tape::add(double at, const Sound& sound, Place place) {
    // The squares of cosine and sine add up to 1, so a sound keeps its power wherever it stands.
    // The root of 2 makes the middle 1 on both sides; a sound at the far left gets 1.41 there and
    // 0 on the right.
    double angle = (place.side + 1) * turn / 8;
    auto toLeft = float(std::cos(angle) * std::sqrt(2.0) * place.loudness * (1 - place.far * 0.6)),
         toRight = float(std::sin(angle) * std::sqrt(2.0) * place.loudness * (1 - place.far * 0.6)),
         toRoom = float(place.loudness * place.far);
    const std::size_t size = left.size();
    auto start = std::ptrdiff_t(at * sampleRate);
    // The remainder of a negative number is negative in C++, hence the second round: in a loop of
    // 100 samples, -30 becomes 70.
    if (loop) start = (start % std::ptrdiff_t(size) + std::ptrdiff_t(size)) % std::ptrdiff_t(size);
    for (std::size_t i = 0; i < sound.size(); ++i) {
        std::ptrdiff_t to = start + std::ptrdiff_t(i);
        if (to < 0) continue;
        auto slot = std::size_t(to);
        if (slot >= size) {
            if (!loop) break;
            slot %= size;
        }
        left[slot] += sound[i] * toLeft;
        right[slot] += sound[i] * toRight;
        sent[slot] += sound[i] * toRoom;
    }
}

void Tape::join(const Tape& part, double loudness) {
    auto gain = float(std::pow(10, (loudness - loudnessOf(part.left, part.right)) / 20));
    for (std::size_t i = 0; i < std::min(left.size(), part.left.size()); ++i) {
        left[i] += part.left[i] * gain;
        right[i] += part.right[i] * gain;
        sent[i] += part.sent[i] * gain;
    }
}

void Tape::room(double seconds, double brightness) {
    Hall hall(seconds, brightness);
    // At the start of a loop, the echoes of its end must still be heard.
    if (loop) {
        std::size_t warm = std::min(sent.size(), std::size_t(seconds * sampleRate));
        for (std::size_t i = sent.size() - warm; i < sent.size(); ++i) hall(sent[i]);
    }
    for (std::size_t i = 0; i < sent.size(); ++i) {
        auto [toLeft, toRight] = hall(sent[i]);
        left[i] += float(toLeft);
        right[i] += float(toRight);
    }
}

void Tape::filter(const Filter& kind) {
    for (Sound* side : {&left, &right}) {
        Filter own = kind;
        // In a loop, the end comes before the start, so the filter hears the end first.
        if (loop) {
            for (std::size_t i = side->size() - std::min<std::size_t>(side->size(), sampleRate); i < side->size(); ++i)
                own((*side)[i]);
        }
        own(*side);
    }
}

void Tape::brighten(double hz, double decibels) {
    filter(Filter::highShelf(hz, decibels));
}

void Tape::write(Output& out, std::string_view name, double loudness, double volume) {
    filter(Filter::highPass(32));  // no rumble
    // The game's volume is divided out, so it must not be 0: at half volume the clip is stored
    // twice as strong.
    double gain = std::pow(10, (loudness - loudnessOf(left, right)) / 20) / volume;
    const double fade = std::min(0.15, seconds() / 4) * sampleRate;
    std::vector<float> samples(left.size() * 2);
    for (std::size_t i = 0; i < left.size(); ++i) {
        double end = 1;
        if (!loop) {
            // Rises for 1 millisecond and falls to 0 on the last sample, against clicks. A loop
            // must not fade, or each round would have a gap.
            end = std::min({1.0, double(i) / (0.001 * sampleRate), double(left.size() - 1 - i) / fade});
        }
        for (std::size_t side = 0; side < 2; ++side) {
            // Peaks above 0.7 are pressed together, so that none is cut off at 1.
            double value = (side == 0 ? left : right)[i] * gain * end, size = std::abs(value);
            // The curve leaves 0.7 with slope 1, so there is no kink, and never passes 0.97: a
            // peak of 1 becomes 0.917.
            if (size > 0.7) value = std::copysign(0.7 + 0.27 * std::tanh((size - 0.7) / 0.27), value);
            samples[i * 2 + side] = float(value);
        }
    }
    // Above 15 seconds the clip is packed, which takes whole blocks only; the constructor makes
    // sure of that for loops.
    out.sound(name, samples, seconds() > 15);
}

}  // namespace art
