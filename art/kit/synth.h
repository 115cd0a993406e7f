// Sounds and music from arithmetic: tones with overtones, filtered noise, a tape to lay them on, and written music.
#pragma once

#include <initializer_list>
#include <string_view>
#include <vector>

namespace art {

constexpr int sampleRate = 22050;
using Sound = std::vector<float>;

// How an instrument sounds: its overtones, how it starts and how it dies away.
struct Voice {
    struct Overtone {
        double times, loudness;
    };
    std::vector<Overtone> overtones;
    double attack = 0.005;
    double fade = 3;        // how fast the lowest tone dies away, per second
    double fadeAbove = 1;   // how much faster each higher one
    double release = 0.08;  // after the end of the note
    double vibrato = 0;     // depth, in semitones
    double breath = 0;      // noise in the tone
};
namespace voices {
extern const Voice guitar, marimba, bell, flute, strings, brass, bass, timpani;
}  // namespace voices

Sound tone(const Voice& voice, double frequency, double seconds);
// A tone that glides from one frequency to another and dies away.
Sound glide(double from, double to, double seconds, double fade);
// Noise round a frequency; `width` 0.05 whistles, 1 rushes.
Sound noise(double seconds, double frequency, double width, double fade, unsigned seed = 1);

class Tape {
  public:
    explicit Tape(double seconds) : samples(std::size_t(seconds * sampleRate)) {}
    void add(double at, const Sound& sound, double loudness = 1);
    void hall(double share);  // a short echo of many walls
    // Brings the peak to `loudness`, the rest the closer to it the more it is pressed, and starts and ends in silence,
    // so that a clip that is played again and again never cracks.
    Sound finish(double loudness = 0.9, double fadeOut = 0.02, double press = 1.6) const;

  private:
    Sound samples;
};

// Written music: chords one to a bar, as "D Bm G7 Fmaj7"; notes as "F#5" or "F#5:1.5", a rest
// as ".:1", in beats; without a number one beat.
struct Music {
    double tempo;  // beats a minute
    int beats;     // in a bar
    std::string_view chords, melody;
};
enum class Style { gallop, waltz, bossa };
Sound play(const Music& music, const Voice& lead, Style style, int higher = 0, bool full = false);

}  // namespace art
