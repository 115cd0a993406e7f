// The players: each instrument turns a note into sound.
#pragma once

#include "synth.h"

namespace art {

struct Note {
    double hz;
    double seconds;   // how long it is held; its sound may ring on after that
    double strength;  // 0 to 1: louder notes are brighter too
    unsigned take;    // no two takes are quite the same
};

struct Instrument {
    Sound (*play)(const Note& note);
    int lowest;    // its lowest key; it plays chords from an octave above that
    double far;    // how much of the room is heard with it
    bool section;  // many players: two takes, one at each side
};

namespace instruments {
extern const Instrument guitar, harp, pizzicato, doubleBass, vibraphone, marimba, glockenspiel, celesta;  // struck
extern const Instrument flute, clarinet, horn, trumpet, strings, spiccato, lowStrings;                    // held
extern const Instrument kick, brush, shaker, tambourine, woodblock, timpani, cymbal;
}  // namespace instruments

// A voice that sings a vowel, for the crowd. `rough` 1 shouts.
Sound voice(double hz, double rise, double seconds, int vowel, double rough, unsigned take);

}  // namespace art
