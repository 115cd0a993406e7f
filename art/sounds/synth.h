// Sounds made by calculation: ringing tones and hissing noise, and a stereo tape on which they are mixed, with the
// echoes of a room.
#pragma once

#include <initializer_list>
#include <string_view>
#include <utility>
#include <vector>

#include "art.h"

namespace art {

constexpr int sampleRate = 22050;
constexpr std::size_t packedBlock = 2041;  // packed sound is made of blocks with this many samples of each channel
using Sound = std::vector<float>;          // one channel

double frequencyOf(double key);  // 69 is the A of 440 Hz

class Filter {
  public:
    static Filter lowPass(double hz, double sharpness = 0.7);
    static Filter highPass(double hz, double sharpness = 0.7);
    static Filter bandPass(double hz, double sharpness);
    static Filter highShelf(double hz, double decibels);

    double operator()(double in) {
        double out = b0 * in + s1;
        s1 = b1 * in - a1 * out + s2;
        s2 = b2 * in - a2 * out;
        return out;
    }
    void operator()(Sound& sound) {
        for (float& sample : sound) sample = float((*this)(sample));
    }

  private:
    double b0 = 1, b1 = 0, b2 = 0, a1 = 0, a2 = 0, s1 = 0, s2 = 0;
};

// What is struck or plucked is a sum of tones, each of which dies away in its own time.
struct Mode {
    double hz, loudness, seconds;  // until it can't be heard any more
};
Sound ring(const std::vector<Mode>& modes, double seconds);

Sound hiss(double seconds, double from, double to, unsigned seed);  // noise between two frequencies
Sound glide(double from, double to, double seconds);                // a tone that slides
// Loudness at moments in seconds, straight lines between them.
using Shape = std::initializer_list<std::pair<double, double>>;
Sound shaped(Sound sound, Shape shape);
Sound dying(Sound sound, double attack, double seconds);  // swells for `attack`, then is gone after `seconds`
// Lays one sound over another, which keeps its length.
void lay(Sound& sound, const Sound& more, double loudness, double late = 0);

struct Place {
    double loudness = 1;
    double side = 0;   // -1 left, 1 right
    double far = 0.2;  // how much of the room is heard
};

class Tape {
  public:
    // A sound that goes beyond the end of a loop continues at its start, and so do the echoes. The length of a loop is
    // rounded to whole blocks, so use seconds() instead of the length that was asked for.
    explicit Tape(double seconds, bool loop = false);
    double seconds() const { return double(left.size()) / sampleRate; }
    void add(double at, const Sound& sound, Place place = {});
    void join(const Tape& part, double loudness);        // adds a part, at this loudness in decibels
    void room(double seconds, double brightness = 0.5);  // adds echoes that last so long
    void brighten(double hz, double decibels);           // makes all tones above `hz` louder
    // `volume` is the volume at which the game plays the clip, and `loudness` how loud the player then hears it, in
    // decibels below full scale.
    void write(Output& out, std::string_view name, double loudness, double volume);

  private:
    void filter(const Filter& kind);

    bool loop;
    Sound left, right, sent;
};

}  // namespace art
