// The game's music. The tunes of the stable and of the title come back at a gallop in the replays.
#include "score.h"

namespace art {
namespace {

using namespace instruments;

// One name to a bar, 16 in all; the wider gaps between phrases read as single spaces. D/F# keeps
// the tones of D but puts F# in the bass. Am7,D7 shares its bar of eight steps: notes that start
// on steps 0 to 3 take Am7, those on 4 to 7 take D7. No space may follow the comma, or the second
// chord is read as an empty name, which throws.
constexpr std::string_view stableChords = "G D/F# Em7 C  G D/F# Am7 D7  C G/B Am7 Em7  C G/B Am7,D7 G";
// The lengths in each bar must add up to 8, as in 3 + 1 + 4 for the first; the last bar gets there
// with a rest, 6 + 2. The string literals join into one text, so the | that ends each of them
// keeps the bars at the seam apart, while the very last | adds no empty bar. In the replay the
// flute plays this 12 keys above the clarinet, so the tune sounds in octaves.
constexpr std::string_view stableTune =
    "D5:3 B4:1 G4:4 | A4:3 B4:1 F#4:4 | G4:2 B4:2 D5:2 E5:2 | E5:3 D5:1 C5:4 |"
    "D5:3 B4:1 G4:4 | A4:3 B4:1 D5:4 | E5:3 D5:1 C5:2 A4:2 | B4:2 A4:6 |"
    "E5:2 F#5:2 G5:4 | G5:3 F#5:1 D5:4 | C5:2 D5:2 E5:4 | D5:3 B4:1 G4:4 |"
    "E5:2 F#5:2 G5:4 | A5:2 G5:2 D5:4 | C5:2 E5:2 D5:2 A4:2 | G4:6 .:2 |";

// Three steps to a beat: a canter.
constexpr std::string_view titleChords = "D G A D Bm G Em7 A  G A F#m Bm G A D D";
// Twelve steps to a bar, so it fits only pieces with four beats of three steps. A pair such as
// A4:2 D5:1 splits a beat into long and short, and a 3 fills it: the first bar is 2 + 1 + 3 + 2 +
// 1 + 3. Its 16 bars go with the 16 names in titleChords, so a bar added to one needs a bar in the
// other. The horn plays it 12 keys lower in both pieces that use it.
constexpr std::string_view titleTune =
    "A4:2 D5:1 F#5:3 F#5:2 E5:1 D5:3 | B4:2 D5:1 G5:6 .:3 | A5:3 G5:2 F#5:1 E5:3 C#5:3 | D5:2 E5:1 F#5:6 .:3 |"
    "F#5:2 F#5:1 B5:3 A5:2 F#5:1 D5:3 | G5:2 G5:1 B5:3 A5:2 G5:1 D5:3 | E5:2 F#5:1 G5:3 F#5:2 E5:1 B4:3 |"
    "C#5:2 D5:1 E5:6 .:3 |"
    "B5:6 A5:3 G5:3 | A5:6 G5:3 E5:3 | F#5:6 A5:3 F#5:3 | D5:3 F#5:3 B5:6 |"
    "B5:6 A5:3 G5:3 | A5:3 B5:3 C#6:6 | D6:2 A5:1 F#5:3 A5:2 F#5:1 D5:3 | D5:9 .:3 |";

const Piece pieces[] = {
    {"menu01_22050_stereo",
     0.1,
     76,
     4,
     2,
     stableChords,
     {
         {&guitar, -8, -0.3, "7*b2431343 | b2432143 | 7*b2431343 | b-2-4---"},
         {&doubleBass, -9, 0.05, "7*b---f--- | b---f-b- | 6*b---f--- | b---b--- | b-------"},
         {&flute, -5, 0.2,
          "D5:3 B4:1 G4:4 | A4:3 B4:1 F#4:4 | G4:2 B4:2 D5:2 E5:2 | E5:3 D5:1 C5:4 |"
          "D5:3 B4:1 G4:4 | A4:3 B4:1 D5:4 | E5:3 D5:1 C5:2 A4:2 | B4:2 A4:6 | 4*........ |"
          "E5:2 F#5:2 G5:4 | A5:2 G5:2 D5:4 | C5:2 E5:2 D5:2 A4:2 | G4:6 .:2 |"},
         {&clarinet, -6, -0.15,
          "8*........ | E5:2 F#5:2 G5:4 | G5:3 F#5:1 D5:4 | C5:2 D5:2 E5:4 | D5:3 B4:1 G4:4 |"
          "G4:4 E4:4 | D4:4 G4:4 | E4:4 F#4:4 | D4:6 .:2 |"},
         {&strings, -14, 0, "4*........ | 11*x------- | x-----.."},
         {&celesta, -17, 0.5, "8*........ | ....4.5. | ....5.4. | ....4.5. | ....6.5. | 3*........ | ..3.4.5."},
     }},
    {"menu03_22050_stereo",
     0.1,
     112,
     4,
     3,
     titleChords,
     {
         {&horn, -5, -0.15, titleTune, -12},
         {&trumpet, -8, 0.15,
          "8*............ | B5:6 A5:3 G5:3 | A5:6 G5:3 E5:3 | F#5:6 A5:3 F#5:3 | D5:3 F#5:3 B5:6 |"
          "B5:6 A5:3 G5:3 | A5:3 B5:3 C#6:6 | D6:2 A5:1 F#5:3 A5:2 F#5:1 D5:3 | D5:9 .:3 |"},
         {&harp, -11, 0.35, "14*1.34.32.34.5 | 1.23.45.67.8 | 1.3.5.8....."},
         {&spiccato, -11, 0, "8*X.xx.xX.xx.x | 7*X.xx.xX.xx.x | X.xx.xX....."},
         {&strings, -12, 0, "8*x----------- | 7*x----------- | x--------..."},
         {&glockenspiel, -16, 0.45,
          "4*............ | F#5:2 F#5:1 B5:3 A5:2 F#5:1 D5:3 | G5:2 G5:1 B5:3 A5:2 G5:1 D5:3 | 2*............ |"
          "6*............ | D6:2 A5:1 F#5:3 A5:2 F#5:1 D5:3 | D6:9 .:3 |",
          12},
         {&doubleBass, -8, 0, "15*B--..fB--..f | B--..fB-----"},
         {&timpani, -13, -0.1, "7*B..........f | B.....B..b.b | 7*B..........f | B.....B....."},
         {&tambourine, -19, 0.3, "8*...X..x..X.x | 7*...X..x..X.x | ...X........"},
         {&cymbal, -18, 0, "7*............ | x----------- | 6*............ | x----------- | ............"},
     }},
    {"menu02_22050_stereo",
     0.1,
     104,
     4,
     2,
     "Fmaj7 Dm7 Gm7 C7 Am7 Dm7 Gm7 C7  Bbmaj7 Bbm6 Am7 D7 Gm7 C7 F6 C7sus",
     {
         {&vibraphone, -5, 0.2,
          ".:1 C5:1 E5:1 A5:3 G5:1 E5:1 | F5:2 D5:1 A4:5 | .:1 Bb4:1 D5:1 G5:3 F5:1 D5:1 | E5:2 D5:1 Bb4:2 C5:3 |"
          ".:1 C5:1 E5:1 A5:3 G5:1 E5:1 | F5:1 A5:2 D5:5 | .:1 D5:1 F5:1 Bb5:3 A5:1 G5:1 | G5:3 E5:1 C5:4 |"
          "4*........ | .:1 Bb4:1 D5:1 F5:2 D5:1 Bb4:2 | .:1 Bb4:1 C5:1 E5:2 G5:1 E5:2 | F5:3 C5:1 A4:4 | .:8 |"},
         {&clarinet, -6, -0.2,
          "8*........ | .:2 D5:2 F5:2 A5:2 | G5:3 F5:1 Db5:4 | .:2 C5:2 E5:2 G5:2 | F#5:3 E5:1 C5:4 |"
          "4*........ |"},
         {&guitar, -10, -0.35, "14*x..x..x. | x..x..x. | x-------"},
         {&doubleBass, -7, 0, "15*b--fb--f | b--f...."},
         {&strings, -16, 0, "8*........ | 7*x------- | x-------"},
         {&shaker, -21, 0.4, "16*XxxxXxxx"},
         {&brush, -20, -0.1, "15*..x...x. | ..x...xx"},
     }},
    {"result01_22050_stereo",
     0.1,
     116,
     4,
     2,
     "C G/B Am7 Em7 F C/E Dm7 G7  C G/B Am7 Em7 F G7 C C",
     {
         {&marimba, -6, 0.2,
          "G4:1 C5:1 E5:2 G5:3 E5:1 | D5:1 G5:1 B5:2 A5:1 G5:3 | A5:2 G5:1 E5:1 C5:4 | B4:1 D5:1 G5:2 E5:4 |"
          "F5:1 A5:1 C6:2 A5:3 F5:1 | G5:1 E5:1 C5:2 E5:4 | F5:2 E5:1 D5:1 A4:4 | G5:1 F5:1 D5:2 B4:4 |"
          "8*........ |"},
         {&flute, -6, -0.1,
          "8*........ | G4:1 C5:1 E5:2 G5:3 E5:1 | D5:1 G5:1 B5:2 A5:1 G5:3 | A5:2 G5:1 E5:1 C5:4 |"
          "B4:1 D5:1 G5:2 E5:4 | A5:2 C6:2 A5:2 F5:2 | B5:2 D6:2 B5:2 G5:2 | C6:1 G5:1 E5:2 G5:1 E5:1 C5:2 |"
          "C5:6 .:2 |"},
         {&glockenspiel, -17, 0.45,
          "8*........ | 4*........ | A5:2 C6:2 A5:2 F5:2 | B5:2 D6:2 B5:2 G5:2 | C6:1 G5:1 E5:2 G5:1 E5:1 C5:2 |"
          "C6:6 .:2 |",
          12},
         {&pizzicato, -9, -0.1, "15*1.3.2.3. | 1.3.5..."},
         {&strings, -14, 0, "4*........ | 11*x------- | x-----.."},
         {&horn, -15, -0.3, "8*........ | 6*1---2--- | 1---3--- | 1-----.."},
         {&doubleBass, -8, 0, "15*b-.bf-.. | b-..b---"},
         {&shaker, -21, 0.4, "15*x.Xxx.Xx | x.X....."},
         {&woodblock, -21, -0.45, "15*x..x..x. | x..x...."},
     }},
    {"replay02_22050_stereo",
     0.4,
     144,
     4,
     2,
     stableChords,
     {
         {&flute, -6, 0.15, stableTune, 12},
         {&clarinet, -7, -0.15, stableTune},
         {&guitar, -9, -0.4, "15*b.xxb.xx | b.x.x..."},
         {&spiccato, -11, 0, "4*........ | 11*XxxxXxxx | X.x.X..."},
         {&strings, -13, 0, "8*........ | 7*x------- | x-----.."},
         {&doubleBass, -7, 0, "15*B.b.F.b. | B...B..."},
         {&woodblock, -17, 0.3, "15*X.xxX.xx | X.x.X..."},
         {&shaker, -20, -0.3, "16*xxXxxxXx"},
         {&kick, -12, 0, "15*X...X... | X...X..."},
     }},
    {"replay03_22050_stereo",
     0.8,
     132,
     4,
     3,
     "Am F C G Am F E7 E7  F G C Am Dm E7 Am E7",
     {
         {&horn, -6, -0.15,
          "A4:2 C5:1 E5:3 E5:2 D5:1 C5:3 | A4:2 C5:1 F5:6 E5:2 D5:1 | G5:3 E5:2 G5:1 E5:3 C5:3 | D5:2 E5:1 D5:3 B4:6 |"
          "A4:2 C5:1 E5:3 A5:2 G5:1 E5:3 | F5:2 E5:1 F5:3 A5:6 | G#5:3 B5:2 G#5:1 E5:6 | E5:2 D5:1 B4:3 G#4:3 B4:3 |"
          "C6:6 A5:3 F5:3 | B5:6 G5:3 D5:3 | E5:3 G5:3 C6:6 | C6:2 B5:1 A5:3 E5:6 | F5:3 A5:3 D6:3 A5:3 |"
          "B5:2 G#5:1 E5:3 B5:6 | A5:2 E5:1 C5:3 E5:2 C5:1 A4:3 | B4:3 D5:3 E5:6 |",
          -12},
         {&trumpet, -8, 0.2,
          "8*............ | C6:6 A5:3 F5:3 | B5:6 G5:3 D5:3 | E5:3 G5:3 C6:6 | C6:2 B5:1 A5:3 E5:6 |"
          "F5:3 A5:3 D6:3 A5:3 | B5:2 G#5:1 E5:3 B5:6 | A5:2 E5:1 C5:3 E5:2 C5:1 A4:3 | 1*............ |"},
         {&spiccato, -9, 0, "16*XxxXxxXxxXxx"},
         {&strings, -12, 0, "16*x-----------"},
         {&lowStrings, -11, 0, "16*B--..bB--..f"},
         {&doubleBass, -9, 0, "16*B--..bB--..f"},
         {&timpani, -11, -0.1, "7*B.....B..... | B..b.bB.bb.b | 7*B.....B..... | B..b.bB.bb.b"},
         {&woodblock, -19, 0.35, "16*X.xX.xX.xX.x"},
         {&cymbal, -17, 0, "7*............ | x----------- | 7*............ | x-----------"},
     }},
    {"replay04_22050_stereo",
     0.8,
     138,
     4,
     3,
     titleChords,
     {
         {&trumpet, -6, 0.15, titleTune},
         {&horn, -7, -0.2, titleTune, -12},
         {&spiccato, -9, 0, "15*XxxXxxXxxXxx | XxxXxxX....."},
         {&strings, -11, 0, "16*x-----------"},
         {&lowStrings, -11, 0, "15*B--..fB--..f | B--..fB-----"},
         {&doubleBass, -9, 0, "15*B--..fB--..f | B--..fB-----"},
         {&timpani, -10, -0.1, "7*B.....B....f | B..b.bB.bb.b | 7*B.....B....f | B..b.bB....."},
         {&tambourine, -18, 0.35, "16*x..X.xx..X.x"},
         {&cymbal, -16, 0, "7*............ | x----------- | 5*............ | x----------- | 2*............"},
     },
     2},
    {"replay01_22050_stereo",
     0.8,
     140,
     4,
     4,
     "Dm Dm Bb C Dm F Gm A  Bb C F Dm Gm A7 Dm A",
     {
         {&horn, -5, -0.15,
          "D5:6 A4:2 D5:4 E5:4 | F5:6 E5:2 D5:8 | D5:6 F5:2 Bb5:8 | G5:6 F5:2 E5:8 | D5:6 A4:2 D5:4 F5:4 |"
          "A5:6 G5:2 F5:8 | G5:4 Bb5:4 A5:4 G5:4 | A5:12 .:4 |"
          "Bb5:6 A5:2 F5:8 | G5:6 A5:2 C6:8 | A5:6 G5:2 F5:4 C5:4 | D5:4 F5:4 A5:8 | Bb5:6 A5:2 G5:4 D5:4 |"
          "E5:4 G5:4 C#6:8 | D6:12 A5:4 | A5:4 G5:4 E5:4 C#5:4 |",
          -12},
         {&trumpet, -8, 0.2,
          "8*................ | Bb5:6 A5:2 F5:8 | G5:6 A5:2 C6:8 | A5:6 G5:2 F5:4 C5:4 | D5:4 F5:4 A5:8 |"
          "Bb5:6 A5:2 G5:4 D5:4 | E5:4 G5:4 C#6:8 | D6:12 A5:4 | ................ |"},
         {&spiccato, -9, 0, "16*X.xxX.xxX.xxX.xx"},
         {&strings, -11, 0, "16*x---------------"},
         {&lowStrings, -10, 0, "16*B-..b.b.B-..f.b."},
         {&doubleBass, -9, 0, "16*B-..b.b.B-..f.b."},
         {&timpani, -10, -0.1, "7*B.......B....... | B...b.b.B.bbB.bb | 7*B.......B....... | B...b.b.B.bbB.bb"},
         {&harp, -15, 0.4, "8*................ | 8*1.2.3.4.5.4.3.2."},
         {&cymbal, -16, 0, "7*................ | x--------------- | 7*................ | x---------------"},
     }},
};

// Each piece is a family of its own, so that the art program works on all of them at the same time.
const std::vector<Family> families = [] {
    // A lambda that runs once fills the list, so that the finished vector can be const. It reads
    // the names in pieces, which must stay above it, because objects like these are set up in the
    // order they stand in the file. The instruments need not be ready yet: pieces holds only their
    // addresses.
    std::vector<Family> all;
    // This has to stay a reference. The lambda below keeps a reference to its piece, and that is
    // the element of pieces itself, which lasts as long as the program. A copy made for each round
    // would be gone once the round ends.
    for (const Piece& piece : pieces) {
        // The name also picks the number handed to write: the four names that begin with replay
        // get -29, the menu and result pieces -32, so renaming a piece can change it. Nothing is
        // played while the list is built; a miscounted bar throws only when its family is run.
        all.emplace_back(std::string(piece.name), [&piece](Output& out) {
            play(piece).write(out, piece.name, piece.name.starts_with("replay") ? -29 : -32, piece.volume);
        });
    }
    return all;
}();

}  // namespace
}  // namespace art
