// Makes damaged messages out of good ones, always the same ones for a seed.
#pragma once

#include <algorithm>
#include <array>
#include <random>
#include <string>

#include "frame/text_helpers.h"

// All choices come from one generator, and each draw moves it on. An added, removed or reordered
// draw therefore changes all the later damage for the same seed.
class Damage {
  public:
    explicit Damage(unsigned seed) : source(seed) {}

    // Returns 0 to limit - 1, so below(5) gives 0 to 4. The limit must not be 0, because limit - 1
    // would wrap round to the largest size; the loops below stop at empty input for that reason.
    std::size_t below(std::size_t limit) { return std::uniform_int_distribution<std::size_t>(0, limit - 1)(source); }

    // Bytes changed, lost, doubled or swapped.
    std::string ofText(std::string text) {
        for (std::size_t times = 1 + below(3); times > 0 && !text.empty(); --times) {
            const std::size_t from = below(text.size()), to = below(text.size());
            // The piece has 1 to 40 bytes and never passes the end: from 95 in a text of 100 bytes
            // it has at most 5.
            const std::size_t length = 1 + below(std::min<std::size_t>(text.size() - from, 40));
            switch (below(5)) {
                case 0:
                    text.resize(from);
                    break;
                case 1:
                    text.erase(from, length);
                    break;
                case 2:
                    // substr makes a copy first, so the text can be inserted into itself.
                    text.insert(to, text.substr(from, length));
                    break;
                case 3:
                    std::swap(text[from], text[to]);
                    break;
                default:
                    text[from] = static_cast<char>(below(256));
            }
        }
        return text;
    }

    // Fields lost, doubled, swapped, or replaced by extreme values.
    PubF::Fields ofFields(PubF::Fields fields) {
        // The size must follow the list: with too few texts the array is filled up with empty
        // ones, with too many it does not compile. Several entries lie at or just beyond the
        // limits of 32-bit and 64-bit integers.
        static const std::array<std::string, 22> extremes{"",
                                                          "0",
                                                          "-1",
                                                          "1e999",
                                                          "nan",
                                                          "0x7fffffff",
                                                          "2147483647",
                                                          "~",
                                                          "-2147483648",
                                                          "2000000000",
                                                          "1~~~9",
                                                          "9223372036854775807",
                                                          "4294967296",
                                                          "A",
                                                          "-9223372036854775808",
                                                          "0.00000001",
                                                          "SSSSS",
                                                          "2026/13/45 99:99:99",
                                                          "-9999",
                                                          "~~~~~",
                                                          "9999/12/31 23:59:59",
                                                          "99999999999999999999999999"};
        for (std::size_t times = 1 + below(6); times > 0 && !fields.empty(); --times) {
            const std::size_t from = below(fields.size()), to = below(fields.size());
            // Taken anew in each round, since resizing, erasing and inserting make older iterators
            // invalid.
            const auto at = fields.begin() + static_cast<std::ptrdiff_t>(from);
            // Cases 0 to 5 each have one chance in twelve; the extreme values take the other half.
            switch (below(12)) {
                case 0:
                    fields.resize(from);
                    break;
                case 1:
                    fields.erase(at);
                    break;
                case 2:
                    fields.insert(at, fields[to]);
                    break;
                case 3:
                    std::swap(fields[from], fields[to]);
                    break;
                case 4:
                    // A changed byte can become the separator '\x1f', and then this field counts
                    // as two once the fields are joined.
                    fields[from] = ofText(fields[from]);
                    break;
                case 5:
                    // Up to 2999 copies of one character between the space and 'y', to try fields
                    // that are far too long.
                    fields[from] = std::string(below(3000), static_cast<char>(' ' + below(90)));
                    break;
                default:
                    fields[from] = extremes[below(extremes.size())];
            }
        }
        return fields;
    }

  private:
    std::mt19937 source;
};

// The separator also follows the last field: "a" and "b" become "a\x1fb\x1f". No fields give an
// empty text.
inline std::string joined(const PubF::Fields& fields) {
    std::string text;
    for (const std::string& field : fields) text += field + '\x1f';
    return text;
}
