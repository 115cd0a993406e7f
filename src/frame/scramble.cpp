#include "frame/scramble.h"

#include <array>
#include <cstdint>
#include <fstream>

#include "frame/build_config.h"
#include "frame/random.h"
#include "frame/text_helpers.h"
#include "platform/log.h"

namespace PubF {
namespace {

constexpr int keyCount = 50;
constexpr int keyLength = 66;
constexpr int lastStart = 60;

using KeyTable = std::array<std::string, keyCount + 1>;

std::string trouble;

// The key texts are a setting that game and servers share: a file of 50 lines. Without one, both use this made-up
// table.
KeyTable readKeyTable() {
    constexpr std::string_view alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    KeyTable keys;
    std::uint32_t state = 1;
    for (int number = 1; number <= keyCount; ++number) {
        for (int i = 0; i < keyLength; ++i) {
            state = state * 1664525u + 1013904223u;
            keys[static_cast<std::size_t>(number)] += alphabet[(state >> 16) % alphabet.size()];
        }
    }
    const std::string file = LangF::setting("key_texts", "");
    if (file.empty()) return keys;
    KeyTable own;
    std::ifstream lines(file);
    for (int number = 1; number <= keyCount; ++number) {
        std::string& key = own[static_cast<std::size_t>(number)];
        std::getline(lines, key);
        if (key.size() != keyLength || key.find_first_not_of(alphabet) != std::string::npos) {
            trouble = lines.is_open() ? file + " has no 66 letters and digits in line " + CStr(number)
                                      : "cannot read " + file;
            return keys;
        }
    }
    return own;
}

// Takes the last characters off the text and reads them as a number.
std::int64_t takeNumber(std::string_view& text, std::size_t digits) {
    const std::int64_t number = ValInt64(text.substr(text.size() - digits));
    text.remove_suffix(digits);
    return number;
}

}  // namespace

const std::string& getEncodeRndNo(int number) {
    static const KeyTable keys = readKeyTable();
    return keys[number >= 1 && number <= keyCount ? static_cast<std::size_t>(number) : 0];
}

bool keyTextsReadable() {
    if (!LangF::settingsReadable()) return false;
    getEncodeRndNo(1);
    if (!trouble.empty()) platform::warn("Cannot start without the key_texts", trouble);
    return trouble.empty();
}

std::string EncodeStr(std::string_view plain) {
    const int keyNumber = static_cast<int>(Int(Rnd() * keyCount)) + 1;
    const int start = static_cast<int>(Int(Rnd() * lastStart)) + 1;
    if (plain.empty()) return {};
    const std::string& key = getEncodeRndNo(keyNumber);
    std::string result = "M ";
    result.reserve(plain.size() + 20);
    auto position = static_cast<std::size_t>(start - 1);
    std::int64_t sum = 0;
    eachUnit(plain, [&](int code) {
        if (code != 13) {
            code += key[position];
            if (code > 126) code -= (code - 126 + 98) / 99 * 99;
        }
        result += static_cast<char>(code);
        sum += code;
        position = (position + 1) % keyLength;
    });
    const std::string checksum = CStr(sum);
    return result + twoDigits(keyNumber) + checksum + CStr(checksum.size()) + twoDigits(start);
}

std::string DecodeStr(std::string_view text) {
    if (text.size() < 7 || !text.starts_with("M ")) return {};
    text.remove_prefix(2);
    const std::int64_t start = takeNumber(text, 2);
    if (start < 1 || start > lastStart) return {};
    const std::int64_t digits = takeNumber(text, 1);
    if (digits <= 0 || digits >= static_cast<std::int64_t>(text.size())) return {};
    auto checksum = static_cast<std::uint32_t>(takeNumber(text, static_cast<std::size_t>(digits)));  // modulo 2^32
    if (text.size() < 3) return {};
    const std::int64_t keyNumber = takeNumber(text, 2);
    if (keyNumber < 1 || keyNumber > keyCount) return {};

    const std::string& key = getEncodeRndNo(static_cast<int>(keyNumber));
    std::string plain;
    plain.reserve(text.size());
    auto position = static_cast<std::size_t>(start - 1);
    eachUnit(text, [&](int code) {
        checksum -= static_cast<std::uint32_t>(code);
        if (code != 13) {
            code -= key[position];
            if (code < 28) code += (28 - code + 98) / 99 * 99;
        }
        appendCharacter(plain, static_cast<char32_t>(code));
        position = (position + 1) % keyLength;
    });
    if (checksum == 0) return plain;
    platform::log("Checksum error", CStr(static_cast<int>(checksum)));
    return {};
}

}  // namespace PubF
