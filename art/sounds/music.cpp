// The game's music. The title's tune returns in the replays of the greatest races, that of the results in the
// international ones.
#include "art.h"
#include "kit/synth.h"

namespace art {
namespace {

constexpr std::string_view titleChords = "D G A D Bm G A A  D G A D Bm G A D  G A F#m Bm G A D D";
constexpr std::string_view titleTune =
    "A4:.75 A4:.25 D5 F#5 D5  B4:.75 B4:.25 D5 G5:2  A5 G5:.5 F#5:.5 E5 C#5  D5:3 .:1 "
    "F#5:.75 F#5:.25 F#5 D5 B4  G5:.75 G5:.25 G5 D5 B4  A4 C#5 E5 G5  F#5 E5:3 "
    "A4:.75 A4:.25 D5 F#5 D5  B4:.75 B4:.25 D5 G5:2  A5 G5:.5 F#5:.5 E5 C#5  D5:3 .:1 "
    "F#5:.75 F#5:.25 F#5 D5 B4  G5:.75 G5:.25 G5 D5 B4  A5 G5 E5 C#5  D5:4 "
    "B5:2 A5 G5  A5:2 G5 E5  A5:1.5 F#5:.5 C#5:2  D5 F#5 B5:2 "
    "B5 A5 G5 D5  E5 F#5:.5 G5:.5 A5:2  F#5 A5 D6:2  D6:3 .:1";

constexpr std::string_view stableChords = "G D Em C G D C G  Em Bm C G Am D G G  C G Am D G C D G";
constexpr std::string_view stableTune =
    "B4:2 D5  A4:3  G4 B4 E5  E5:2 D5  D5:2 B4  A4 B4 A4  G4:2 E4  G4:3 "
    "E5:2 G5  F#5:2 D5  E5 D5 C5  B4:3  C5 E5 A5  F#5:2 D5  G5:2 D5  B4:3 "
    "E5:2 C5  D5:2 B4  C5 B4 A4  D5:3  B4 D5 G5  E5:2 G5  F#5 D5 A4  G4:3";

constexpr std::string_view paddockChords =
    "Fmaj7 Dm7 Gm7 C7 Fmaj7 Dm7 Gm7 C7  Bbmaj7 Am7 Gm7 C7  Fmaj7 Dm7 Gm7 C7  Bbmaj7 C7 Fmaj7 Fmaj7";
constexpr std::string_view paddockTune =
    ".:.5 A4:.5 C5 E5:1.5 C5:.5  D5:1.5 A4:.5 F4:2  .:.5 Bb4:.5 D5 F5:1.5 D5:.5  E5:1.5 C5:.5 G4:2 "
    ".:.5 A4:.5 C5 E5 F5  A5:1.5 F5:.5 D5:2  G5:1.5 F5:.5 D5 Bb4  C5:3 .:1 "
    ".:1 D5 F5 A5  G5:1.5 E5:.5 C5:2  .:1 Bb4 D5 F5  E5:3 .:1 "
    ".:.5 A4:.5 C5 E5:1.5 C5:.5  D5:1.5 A4:.5 F4:2  .:.5 Bb4:.5 D5 F5:1.5 D5:.5  E5:1.5 C5:.5 G4:2 "
    "D5 F5 A5:2  G5 E5 C5:2  F5 C5 A4:2  F4:3 .:1";

constexpr std::string_view resultChords = "C G Am F C G F G  C G Am F C G C C  F G C C";
constexpr std::string_view resultTune =
    "E5 G5 C6:2  B5 A5:.5 G5:.5 D5:2  C5 E5 A5:2  A5 G5:.5 F5:.5 C5:2  G5 E5 C5 E5  D5 G5 B5:2  A5:1.5 G5:.5 F5 A5  "
    "G5:4 "
    "E5 G5 C6:2  B5 A5:.5 G5:.5 D5:2  C5 E5 A5:2  A5 G5:.5 F5:.5 C5:2  G5 E5 C5 E5  D5 G5 B5:2  C6 G5 E5 G5  C6:3 .:1 "
    "A5 C6 A5:2  B5 D6 B5:2  C6 G5 E5 G5  C6:3 .:1";

constexpr std::string_view chaseChords =
    "Am F C G Am F G Am  F G C Am F G Am Am  Am F C G Am F G Am  F G C Am F G Am Am";
constexpr std::string_view chaseTune =
    "A4:.75 C5:.25 E5 A5 E5  F5:1.5 E5:.5 C5:2  G4:.75 C5:.25 E5 G5 E5  D5:1.5 B4:.5 G4:2 "
    "A4:.75 C5:.25 E5 A5 C6  A5:1.5 G5:.5 F5:2  G5 F5:.5 E5:.5 D5 B4  A4:3 .:1 "
    "C5 F5 A5:2  B4 D5 G5:2  E5 G5 C6:2  C6 B5 A5:2  A5 G5 F5 C5  D5 G5 B5:2  C6 A5 E5 C5  A5:3 .:1 "
    "A4:.75 C5:.25 E5 A5 E5  F5:1.5 E5:.5 C5:2  G4:.75 C5:.25 E5 G5 E5  D5:1.5 B4:.5 G4:2 "
    "A4:.75 C5:.25 E5 A5 C6  A5:1.5 G5:.5 F5:2  G5 F5:.5 E5:.5 D5 B4  A4:3 .:1 "
    "C5 F5 A5:2  B4 D5 G5:2  E5 G5 C6:2  C6 B5 A5:2  A5 G5 F5 C5  D5 G5 B5:2  C6 A5 E5 C5  A5:3 .:1";

struct Piece {
    const char* name;
    Music music;
    const Voice* lead;
    Style style;
    int higher = 0;  // than written, in semitones
    bool full = false;
};

const Piece pieces[] = {
    {"menu03_22050_stereo", {116, 4, titleChords, titleTune}, &voices::brass, Style::gallop},
    {"menu01_22050_stereo", {92, 3, stableChords, stableTune}, &voices::flute, Style::waltz},
    {"menu02_22050_stereo", {108, 4, paddockChords, paddockTune}, &voices::marimba, Style::bossa},
    {"result01_22050_stereo", {112, 4, resultChords, resultTune}, &voices::bell, Style::gallop},
    {"replay01_22050_stereo", {142, 4, resultChords, resultTune}, &voices::brass, Style::gallop, 2, true},
    {"replay02_22050_stereo", {150, 4, chaseChords, chaseTune}, &voices::brass, Style::gallop},
    {"replay03_22050_stereo", {154, 4, chaseChords, chaseTune}, &voices::brass, Style::gallop, 2, true},
    {"replay04_22050_stereo", {146, 4, titleChords, titleTune}, &voices::brass, Style::gallop, 0, true},
};

// Each piece is a family of its own, so that they are played at the same time.
const std::vector<Family> families = [] {
    std::vector<Family> all;
    for (const Piece& piece : pieces) {
        all.emplace_back(piece.name, [&piece](Output& out) {
            out.sound(piece.name, play(piece.music, *piece.lead, piece.style, piece.higher, piece.full), sampleRate);
        });
    }
    return all;
}();

}  // namespace
}  // namespace art
