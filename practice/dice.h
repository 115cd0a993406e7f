// Random numbers that follow from a purpose and some numbers: Dice dice("weather", meeting). The same purpose and
// numbers give the same result at any time and on every machine.
#pragma once

#include <cstdint>
#include <iterator>
#include <string>
#include <string_view>
#include <utility>

namespace practice {

class Dice {
  public:
    template <class... Numbers>
    explicit Dice(std::string_view purpose, Numbers... numbers) {
        for (const char letter : purpose) stir(static_cast<unsigned char>(letter));
        (stir(static_cast<std::uint64_t>(numbers)), ...);
    }

    int below(std::int64_t limit) {
        return limit < 1 ? 0 : static_cast<int>(next() % static_cast<std::uint64_t>(limit));
    }
    int between(int least, int most) { return least + below(most - least + 1); }
    bool chance(int percent) { return below(100) < percent; }

    template <class List>
    const auto& one(const List& list) {
        return std::begin(list)[below(std::ssize(list))];
    }
    template <class List>
    void shuffle(List& list) {
        for (auto left = std::ssize(list); left > 1; --left)
            std::swap(std::begin(list)[left - 1], std::begin(list)[below(left)]);
    }
    std::string seedText() {  // the form that the game's random numbers start from
        std::string digits(100, '0');
        for (char& digit : digits) digit = static_cast<char>('0' + below(10));
        return digits;
    }

  private:
    void stir(std::uint64_t number) { state = next() ^ number; }
    std::uint64_t next() {
        std::uint64_t bits = state += 0x9E3779B97F4A7C15u;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9u;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EBu;
        return bits ^ bits >> 31;
    }

    std::uint64_t state = 0;
};

}  // namespace practice
