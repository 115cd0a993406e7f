/*
 * Draws random numbers from a seed text of digits or from the device's generator. Rnd hands
 * gRndSeed to drawFromSeed, which changes the text with every draw, so an equal text gives the
 * same sequence again. The random texts go through Rnd and use up numbers of the seed, while
 * RndSeed asks the generator directly.
 */
#include "frame/random.h"

#include <algorithm>
#include <random>

#include "frame/text_helpers.h"

namespace PubF {
namespace {

thread_local std::mt19937 source{std::random_device{}()};

float deviceRandom() {
    // Keeps the upper 24 bits, which a float holds exactly, so that rounding cannot lift the
    // result to 1.
    return static_cast<float>(source() >> 8) / 16777216.0f;
}

std::string randomText(int length, std::string_view alphabet) {
    std::string text;
    for (int i = 0; i < length; ++i)
        text += alphabet[static_cast<std::size_t>(Int(Rnd() * static_cast<float>(alphabet.size())))];
    return text;
}

constexpr std::string_view letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
constexpr std::string_view lettersAndDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz1234567890";

}  // namespace

// Reaches the calling thread's source alone, because each thread has its own.
void repeatChance(unsigned seed) {
    source.seed(seed);
}

float drawFromSeed(std::string& seed) {
    if (seed.size() < 100 || Len(seed) < 100) return deviceRandom();
    const auto number = static_cast<float>(Val(Left(seed, 3)));
    std::size_t first = 0;
    nextCharacter(seed, first);
    // "1234..." gives 0.123 and becomes "234...1", so the next number is 0.234.
    std::rotate(seed.begin(), seed.begin() + static_cast<std::ptrdiff_t>(first), seed.end());
    // A seed comes from outside: "9e9" or "-12" must not lead out of the range.
    return std::clamp(number / 1000.0f, 0.001f, 0.999f);
}

float Rnd() {
    return drawFromSeed(gRndSeed);
}

std::string RndSeed() {
    std::string seed;
    for (int i = 0; i < 100; ++i) seed += static_cast<char>('0' + static_cast<int>(deviceRandom() * 10));
    return seed;
}

std::string RndStrNo() {
    return randomText(static_cast<int>(Int(Rnd() * 17)) + 3, letters);
}
std::string RndShortStrNo() {
    return randomText(static_cast<int>(Int(Rnd() * 3)) + 2, letters);
}
std::string RndKey(int length) {
    return randomText(length, lettersAndDigits);
}

}  // namespace PubF
