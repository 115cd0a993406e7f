// Clips as wave files: short ones as they are, music packed to a quarter.
#include <algorithm>
#include <array>
#include <cmath>
#include <stdexcept>
#include <string>

#include "synth.h"

namespace art {
namespace {

class File {
  public:
    void text(std::string_view letters) {
        for (char letter : letters) bytes.push_back(std::byte(letter));
    }
    // Lowest byte first, as wave files want it. Negative samples work too, since their low 16 bits
    // are kept: -2 is written as FE FF.
    void number(std::size_t value, int size) {
        for (; size > 0; --size, value >>= 8) bytes.push_back(std::byte(value & 255));
    }

    std::vector<std::byte> bytes;
};

// Each sample becomes one of 16 steps up or down from the last, and the steps grow and shrink with the sound (IMA
// ADPCM).
class StepCoder {
  public:
    // Sets only the sample to count from; the step size carries over from the block before, which
    // is why each block's head stores it.
    void start(int sample) { now = sample; }
    int size() const { return index; }
    int operator()(int sample) {
        // The code is a sign of 8 and bits for the whole, half and quarter step; an eighth is
        // always added. From 0 to 10 with step 7: the whole 7 fits, leaving 3, then the half, 3,
        // fits, leaving 0. So the code is 6, `now` becomes 10 and the index rises by 6, to step
        // 13.
        int step = steps()[std::size_t(index)], away = sample - now, code = away < 0 ? 8 : 0, moved = step >> 3;
        away = std::abs(away);
        for (int bit = 4, part = step; bit > 0; bit >>= 1, part >>= 1) {
            if (away < part) continue;
            code |= bit;
            away -= part;
            moved += part;
        }
        // `now` follows what the decoder will arrive at, not the true sample, so errors are
        // corrected by the next code instead of adding up.
        now = std::clamp(code & 8 ? now - moved : now + moved, -32768, 32767);
        static constexpr int growth[] = {-1, -1, -1, -1, 2, 4, 6, 8};
        index = std::clamp(index + growth[code & 7], 0, 88);
        return code;
    }

  private:
    static const std::array<int, 89>& steps() {
        static constexpr std::array<int, 89> all{
            7,    8,     9,     10,    11,    12,    13,    14,    16,    17,    19,    21,    23,    25,   28,
            31,   34,    37,    41,    45,    50,    55,    60,    66,    73,    80,    88,    97,    107,  118,
            130,  143,   157,   173,   190,   209,   230,   253,   279,   307,   337,   371,   408,   449,  494,
            544,  598,   658,   724,   796,   876,   963,   1060,  1166,  1282,  1411,  1552,  1707,  1878, 2066,
            2272, 2499,  2749,  3024,  3327,  3660,  4026,  4428,  4871,  5358,  5894,  6484,  7132,  7845, 8630,
            9493, 10442, 11487, 12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767};
        return all;
    }
    int now = 0, index = 0;
};

}  // namespace

void Output::sound(std::string_view name, const std::vector<float>& samples, bool packed) {
    std::vector<int> values(samples.size());
    for (std::size_t i = 0; i < samples.size(); ++i)
        values[i] = int(std::lround(std::clamp(samples[i], -1.0f, 1.0f) * 32767));
    const std::size_t frames = samples.size() / 2;

    File data;
    if (packed) {
        if (frames % packedBlock != 0) throw std::runtime_error("no whole number of blocks: " + std::string(name));
        StepCoder left, right;
        for (std::size_t block = 0; block < frames; block += packedBlock) {
            const int* from = &values[block * 2];
            for (int side = 0; side < 2; ++side) {
                StepCoder& coder = side ? right : left;
                coder.start(from[side]);
                data.number(std::size_t(from[side]), 2);
                data.number(std::size_t(coder.size()), 2);
            }
            // The first frame is in the block's head; the other 2040 make 255 groups of 8. In each
            // group come four bytes for the left, then four for the right.
            for (std::size_t i = 1; i < packedBlock; i += 8) {
                for (std::size_t side = 0; side < 2; ++side) {
                    StepCoder& coder = side ? right : left;
                    for (std::size_t k = i; k < i + 8; k += 2) {
                        // The coder must see the samples in order; the earlier one goes into the
                        // lower four bits.
                        int low = coder(from[k * 2 + side]), high = coder(from[k * 2 + 2 + side]);
                        data.number(std::size_t(low | high << 4), 1);
                    }
                }
            }
        }
    } else {
        for (int value : values) data.number(std::size_t(value), 2);
    }

    // 4 bytes of head for each channel, then 2040 frames of two half bytes: 2048 in all.
    constexpr std::size_t blockBytes = 8 + (packedBlock - 1);
    File wave;
    wave.text("RIFF");
    // Counts all that follows this number: 36 bytes of heads for plain sound; packing adds 4 to
    // the format and 12 for "fact".
    wave.number((packed ? 52 : 36) + data.bytes.size(), 4);
    wave.text("WAVEfmt ");
    wave.number(packed ? 20 : 16, 4);
    wave.number(packed ? 0x11 : 1, 2);
    wave.number(2, 2);
    wave.number(sampleRate, 4);
    wave.number(packed ? sampleRate * blockBytes / packedBlock : sampleRate * 4, 4);
    wave.number(packed ? blockBytes : 4, 2);
    wave.number(packed ? 4 : 16, 2);
    if (packed) {
        wave.number(2, 2);
        wave.number(packedBlock, 2);
        wave.text("fact");
        wave.number(4, 4);
        wave.number(frames, 4);
    }
    wave.text("data");
    wave.number(data.bytes.size(), 4);
    wave.bytes.insert(wave.bytes.end(), data.bytes.begin(), data.bytes.end());
    pack.add(platform::AssetKind::sound, name, wave.bytes);
}

}  // namespace art
