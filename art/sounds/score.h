// Written music, and an orchestra that plays it as an endless loop.
#pragma once

#include <string_view>
#include <vector>

#include "instruments.h"

namespace art {

// What one instrument plays. Bars end with "|"; "4*" before a bar plays it four times.
//   tune     "A4:2 D5:1 .:3"  notes and rests with their lengths in steps
//   pattern  "b.2.3.x-"       one sign a step: b f o the chord's bass note, the fifth and octave over it; 1 to 9 its
//                             tones from below; x all of them; - held on; . a rest; B F O X stronger
struct Part {
    const Instrument* instrument;
    double loudness;  // decibels, against the other parts
    double side;      // -1 left, 1 right
    std::string_view notes;
    int higher = 0;  // than written, in semitones
};

struct Piece {
    std::string_view name;
    double volume;            // at which the game plays it
    double tempo;             // beats a minute
    int beats;                // in a bar
    int steps;                // in a beat
    std::string_view chords;  // one for each bar, or two: "Am7,D7"
    std::vector<Part> parts;
    int higher = 0;
};

Tape play(const Piece& piece);

}  // namespace art
