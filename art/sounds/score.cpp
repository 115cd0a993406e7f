/*
 * Performs a written piece on its instruments and returns the mixed tape. An Orchestra first reads
 * the chords, one name to a bar, and derives from their count how long a step lasts; performing a
 * part relies on both. Each part is read bar by bar, as a tune or as a pattern, and both readers
 * hand their notes to one shared lambda, which shades them, gets their sound and lays it on the
 * part's tape. A score that doesn't fit its bars ends in an exception.
 */
#include "score.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <sstream>
#include <stdexcept>
#include <string>
#include <tuple>

#include "kit/scatter.h"

namespace art {
namespace {

[[noreturn]] void wrong(const Piece& piece, const std::string& what) {
    throw std::runtime_error(std::string(piece.name) + ": " + what);
}

// "F#" is 6; moves `at` behind the name.
int toneOf(const std::string& text, std::size_t& at) {
    static constexpr int tones[] = {9, 11, 0, 2, 4, 5, 7};  // A to G
    if (at >= text.size() || text[at] < 'A' || text[at] > 'G') throw std::runtime_error("no such note: " + text);
    int tone = tones[text[at++] - 'A'];
    if (at < text.size() && text[at] == '#') ++tone, ++at;
    if (at < text.size() && text[at] == 'b') --tone, ++at;
    return (tone + 12) % 12;
}

struct Chord {
    int bass, fifth;
    std::vector<int> tones;  // 0 to 11
};

Chord chordOf(const std::string& name) {
    static const std::map<std::string, std::vector<int>> kinds{
        {"", {0, 4, 7}},         {"m", {0, 3, 7}},       {"7", {0, 4, 7, 10}},  {"m7", {0, 3, 7, 10}},
        {"maj7", {0, 4, 7, 11}}, {"6", {0, 4, 7, 9}},    {"m6", {0, 3, 7, 9}},  {"sus", {0, 5, 7}},
        {"7sus", {0, 5, 7, 10}}, {"add9", {0, 2, 4, 7}}, {"dim", {0, 3, 6, 9}},
    };
    std::size_t at = 0, slash = name.find('/');
    int root = toneOf(name, at);
    Chord chord{root, (root + 7) % 12, {}};
    for (int step : kinds.at(name.substr(at, slash == std::string::npos ? slash : slash - at)))
        chord.tones.push_back((root + step) % 12);
    if (slash != std::string::npos) chord.bass = toneOf(name, ++slash);
    return chord;
}

// Gives the key of this tone from lowest to lowest + 11. % keeps a minus sign, hence the second
// round: tone 7 over key 40 goes from -33 to -9 to 3, so key 43.
int above(int tone, int lowest) {
    return lowest + ((tone - lowest) % 12 + 12) % 12;
}

// The tone with this number, counted from the lowest key up.
int keyIn(const Chord& chord, int number, int lowest) {
    // Once sorted, number 0 is the tone that lies lowest, which need not be the root. C major from
    // key 55 gives 55, 60, 64, and number 3 wraps round to 55 + 12 = 67.
    std::vector<int> keys;
    for (int tone : chord.tones) keys.push_back(above(tone, lowest));
    std::sort(keys.begin(), keys.end());
    auto count = int(keys.size());
    return keys[std::size_t(number % count)] + 12 * (number / count);
}

class Orchestra {
  public:
    explicit Orchestra(const Piece& music) : piece(music) {
        std::istringstream names{std::string(piece.chords)};
        for (std::string name; names >> name;) {
            std::size_t comma = name.find(',');
            Chord first = chordOf(name.substr(0, comma));
            bars.emplace_back(first, comma == std::string::npos ? first : chordOf(name.substr(comma + 1)));
        }
        perBar = piece.beats * piece.steps;
        double steps = perBar * double(bars.size());
        // The length is read back from a tape, and the step is derived from that, so the steps
        // fill the tape exactly even if it differs from the length asked for.
        length = Tape(steps * 60 / piece.tempo / piece.steps, true).seconds();
        step = length / steps;
    }
    double seconds() const { return length; }

    Tape perform(const Part& part) {
        Tape tape(seconds(), true);
        Scatter human(unsigned(part.notes.size()) + unsigned(part.side * 50 + 60));
        // Sounds already played in this part. Strength is rounded to eighths and there are three
        // takes, so that repeated notes find theirs here; a section adds 3 to the take for its
        // second side.
        std::map<std::tuple<int, int, int, int>, Sound> known;
        auto note = [&](int at, int key, int length, double strength) {
            strength *= at % perBar == 0 ? 1 : at % piece.steps == 0 ? 0.92 : 0.82;
            int touch = int(std::clamp(strength * human(0.9, 1.1), 0.1, 1.0) * 8), take = int(human(0, 3));
            double late = human(-0.006, 0.008);
            for (int side = 0; side < (part.instrument->section ? 2 : 1); ++side) {
                Sound& sound = known[{key, length, touch, take + side * 3}];
                if (sound.empty()) {
                    sound = part.instrument->play({frequencyOf(key + part.higher + piece.higher), length * step * 0.96,
                                                   touch / 8.0, unsigned(take + side * 3 + 1)});
                }
                double spread = part.instrument->section ? (side ? 0.45 : -0.45) : 0;
                tape.add(at * step + late, sound, {1, std::clamp(part.side + spread, -1.0, 1.0), part.instrument->far});
            }
        };

        std::istringstream text{std::string(part.notes)};
        int bar = 0;
        for (std::string line; std::getline(text, line, '|');) {
            std::size_t star = line.find('*');
            int times = star == std::string::npos ? 1 : std::stoi(line);
            if (star != std::string::npos) line.erase(0, star + 1);
            for (int time = 0; time < times; ++time, ++bar) {
                if (bar >= int(bars.size())) wrong(piece, "too many bars: " + std::string(part.notes));
                // Only a colon marks a tune, so a bar of plain dots is read as a pattern and can
                // serve as a rest between tune bars.
                if (line.find(':') != std::string::npos)
                    tune(line, bar, note);
                else
                    pattern(line, bar, part.instrument->lowest, note);
            }
        }
        if (bar != int(bars.size())) wrong(piece, std::to_string(bar) + " bars: " + std::string(part.notes));
        return tape;
    }

  private:
    template <class Play>
    void tune(const std::string& line, int bar, Play& note) {
        std::istringstream words(line);
        int at = 0;
        for (std::string word; words >> word;) {
            std::size_t colon = word.find(':'), letter = 0;
            int length = std::stoi(word.substr(colon + 1));
            if (word[0] != '.') {
                int tone = toneOf(word, letter);
                // Keys count 12 to an octave: A4 is 9 + 12 * 5 = 69. The octave is a single digit.
                note(bar * perBar + at, tone + 12 * (word[letter] - '0' + 1), length, 0.8);
            }
            at += length;
        }
        if (at != perBar) wrong(piece, "bar " + std::to_string(bar + 1) + " has " + std::to_string(at) + ": " + line);
    }

    template <class Play>
    void pattern(std::string line, int bar, int lowest, Play& note) {
        std::erase(line, ' ');
        if (int(line.size()) != perBar) wrong(piece, "a pattern of " + std::to_string(line.size()) + ": " + line);
        for (int at = 0; at < perBar; ++at) {
            char sign = line[std::size_t(at)];
            if (sign == '.' || sign == '-') continue;
            // Dashes hold the note, but not past the bar: b-2-4--- gives lengths 2, 2 and 4.
            int length = 1;
            while (at + length < perBar && line[std::size_t(at + length)] == '-') ++length;
            const Chord& chord = at * 2 < perBar ? bars[std::size_t(bar)].first : bars[std::size_t(bar)].second;
            double strength = std::isupper(sign) ? 0.95 : 0.65;
            int start = bar * perBar + at, bass = above(chord.bass, lowest);
            switch (std::tolower(sign)) {
                case 'b':
                    note(start, bass, length, strength);
                    break;
                case 'o':
                    note(start, bass + 12, length, strength);
                    break;
                case 'f':
                    note(start, above(chord.fifth, bass), length, strength);
                    break;
                case 'x':
                    // An instrument whose lowest key is 0 has no chords to play: x strikes it
                    // once, on key 0. Others play all the chord's tones, from an octave above
                    // their lowest key.
                    for (int tone = 0; tone < (lowest ? int(chord.tones.size()) : 1); ++tone)
                        note(start, lowest ? keyIn(chord, tone, lowest + 12) : 0, length, strength);
                    break;
                default:
                    if (!std::isdigit(sign)) wrong(piece, "no such sign: " + line);
                    note(start, keyIn(chord, sign - '1', lowest + 12), length, strength);
            }
        }
    }

    const Piece& piece;
    std::vector<std::pair<Chord, Chord>> bars;
    double length, step;
    int perBar;
};

}  // namespace

Tape play(const Piece& piece) {
    Orchestra orchestra(piece);
    Tape tape(orchestra.seconds(), true);
    for (const Part& part : piece.parts) tape.join(orchestra.perform(part), part.loudness);
    // Done after the parts are joined, so that they share one room.
    tape.room(1.7, 0.42);
    tape.brighten(1800, 4);
    return tape;
}

}  // namespace art
