/*
 * Cuts and searches UTF-8 text by 16-bit units, converts between text and numbers, splits field
 * lists and sorts row numbers. The cutting functions turn a unit count into a byte offset with
 * skip(), so they cut where a character begins. The number readers first bring the text into one
 * form with plainNumber(), whose empty view for anything else then reads as 0. The Array functions
 * fetch their field through fieldAt(), so a missing field reads like an empty one.
 */
#include "frame/text_helpers.h"

#include <algorithm>
#include <charconv>
#include <cstring>
#include <limits>
#include <locale>
#include <numeric>
#include <sstream>
#include <stdexcept>

#include "frame/utf8_hex.h"

namespace PubF {
namespace {

// The number of 16-bit units in the character that begins with this byte. 0 if no character begins here.
int unitsOf(char byte) {
    const auto value = static_cast<unsigned char>(byte);
    // Bytes of the form 10xxxxxx continue a character. From 0xF0 on, a byte begins a character of
    // four bytes, which takes two units: F0 9F 98 80 counts 2 + 0 + 0 + 0.
    return (value & 0xC0) == 0x80 ? 0 : value >= 0xF0 ? 2 : 1;
}

// Tells whether eight bytes are all ASCII by testing their top bits at once. The caller makes sure
// that eight bytes can be read. They may lie at an unaligned address, hence the memcpy.
bool plainBlock(const char* bytes) {
    std::uint64_t block;
    std::memcpy(&block, bytes, 8);
    return (block & 0x8080808080808080u) == 0;
}

std::int64_t length(std::string_view text) {
    std::int64_t units = 0;
    for (const char byte : text) units += unitsOf(byte);
    return units;
}

// Returns the place of the first character that begins at least `units` after `at`. If that is one unit further than
// asked for, `units` is -1 afterwards.
std::size_t skip(std::string_view text, std::size_t at, std::int64_t& units) {
    while (units > 0 && at < text.size()) {
        // Eight ASCII bytes are eight units, so a block may be jumped over only while at least
        // eight units are still wanted.
        if (units >= 8 && at + 8 <= text.size() && plainBlock(text.data() + at)) {
            at += 8;
            units -= 8;
            continue;
        }
        // A character of two units can take `units` from 1 to -1. The loop below then passes its
        // remaining bytes.
        units -= unitsOf(text[at++]);
    }
    while (at < text.size() && unitsOf(text[at]) == 0) ++at;
    return at;
}

bool isSpace(char c) {
    return c == ' ' || (c >= '\t' && c <= '\r');
}

std::string_view trimmed(std::string_view text) {
    while (!text.empty() && isSpace(text.front())) text.remove_prefix(1);
    while (!text.empty() && isSpace(text.back())) text.remove_suffix(1);
    return text;
}

bool isDigit(char c) {
    return c >= '0' && c <= '9';
}

// The number as from_chars can read it: without spaces, group separators and plus signs. Empty if the text is no
// number. `room` holds the result where it is not a part of the text.
std::string_view plainNumber(std::string_view text, std::string& room) {
    text = trimmed(text);
    std::size_t at = 0;
    const bool negative = !text.empty() && text[0] == '-';
    if (negative || (!text.empty() && text[0] == '+')) ++at;
    const std::size_t first = at;
    bool digits = false;
    bool grouped = false;
    // A comma counts as a group separator anywhere after the first digit, whatever the size of the
    // groups: "1,234" and "12,34" are numbers, ",5" is not.
    while (at < text.size() && (isDigit(text[at]) || (text[at] == ',' && digits))) {
        digits = digits || isDigit(text[at]);
        grouped = grouped || text[at] == ',';
        ++at;
    }
    if (at < text.size() && text[at] == '.') {
        ++at;
        while (at < text.size() && isDigit(text[at])) {
            digits = true;
            ++at;
        }
    }
    if (!digits) return {};
    bool plusExponent = false;
    if (at < text.size() && (text[at] == 'e' || text[at] == 'E')) {
        ++at;
        if (at < text.size() && (text[at] == '+' || text[at] == '-')) plusExponent = text[at++] == '+';
        if (at == text.size()) return {};
        while (at < text.size() && isDigit(text[at])) ++at;
    }
    if (at != text.size()) return {};
    // from_chars takes a leading minus but no plus, so the sign stays in the view only for a
    // negative number.
    if (!grouped && !plusExponent) return text.substr(negative ? 0 : first);
    // "-1,234.5e+3" becomes "-1234.5e3". The result points into `room`, which has to live as long
    // as the view is used.
    room.clear();
    if (negative) room += '-';
    for (const char c : text.substr(first))
        if (c != ',' && c != '+') room += c;
    return room;
}

double readDouble(std::string_view number) {
    double value = 0;
#ifdef __cpp_lib_to_chars
    const auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), value);
    // An empty view is an error to from_chars, and so is a value out of range: "" and "1e999" both
    // give 0.
    return error == std::errc() ? value : 0;
#else  // on many phones, from_chars reads only whole numbers
    std::istringstream in{std::string(number)};
    // The decimal separator must be a point, whatever the global locale says.
    in.imbue(std::locale::classic());
    return in >> value ? value : 0;
#endif
}

template <class Float>
std::string floatText(Float value, int digits) {
    // This also turns -0 into "0", and keeps out "inf" and "nan", which plainNumber() would not
    // read back.
    if (value == 0 || !std::isfinite(value)) return "0";
    std::array<char, 40> room;
    const auto end = std::to_chars(room.data(), room.data() + room.size(), value, std::chars_format::general, digits);
    std::string text(room.data(), end.ptr);
    std::replace(text.begin(), text.end(), 'e', 'E');
    return text;
}

// Compares by the dictionary order of the device's language. If the device has none, A and a count as the same letter.
int compareTexts(const std::string& a, const std::string& b) {
    // Set up once, at the first call, so a later change of language has no effect here.
    static const std::locale locale = [] {
        try {
            return std::locale("");
        } catch (const std::runtime_error&) {
            return std::locale::classic();
        }
    }();
    // Names such as "en_US.UTF-8" have an underscore, "C" and "POSIX" have none.
    static const bool hasOrder = locale.name().find('_') != std::string::npos;
    if (hasOrder) {
        return std::use_facet<std::collate<char>>(locale).compare(a.data(), a.data() + a.size(), b.data(),
                                                                  b.data() + b.size());
    }
    // As unsigned values, the bytes of non-ASCII characters come after all ASCII letters.
    const auto folded = [](char c) { return static_cast<unsigned char>(c >= 'A' && c <= 'Z' ? c + 32 : c); };
    const auto less = [&](char x, char y) { return folded(x) < folded(y); };
    if (std::lexicographical_compare(a.begin(), a.end(), b.begin(), b.end(), less)) return -1;
    // Texts that differ only in case are not equal: the plain comparison decides and puts "Abc"
    // before "abc".
    return std::lexicographical_compare(b.begin(), b.end(), a.begin(), a.end(), less) ? 1 : a.compare(b);
}

template <class Less>
std::vector<int>& sortRows(std::size_t size, std::vector<int>& result, int sortType, Less less) {
    // `result` only grows, so after a longer list it keeps old entries past the end of this one.
    // The caller must go by the size of the list.
    if (result.size() < size + 1) result.resize(size + 1);
    std::fill(result.begin() + 1, result.begin() + static_cast<std::ptrdiff_t>(size) + 1, 0);
    // For size 0, `last` would lie before `first`.
    if (size < 2) return result;
    const auto first = result.begin() + 1;
    // The list {0, 30, 10, 20} has size 4 and rows 1 to 3. In ascending order, entries 1 to 4
    // become 2, 3, 1, 0.
    const auto last = result.begin() + static_cast<std::ptrdiff_t>(size);
    std::iota(first, last, 1);
    // Descending order swaps the arguments. Reversing an ascending result would also reverse rows
    // of equal value.
    std::stable_sort(first, last, [&](int a, int b) { return sortType == 1 ? less(a, b) : less(b, a); });
    return result;
}

}  // namespace

int Len(std::string_view text) {
    return static_cast<int>(length(text));
}

std::string Left(std::string_view text, std::int64_t count) {
    // A character of two units that begins before the cut is kept whole, so the result can be one
    // unit longer than `count`.
    return std::string(text.substr(0, skip(text, 0, count)));
}

std::string Right(std::string_view text, std::int64_t count) {
    if (count <= 0) return {};
    // Negative if the text is shorter than `count`; skip() then stays at 0 and the whole text is
    // returned.
    std::int64_t before = length(text) - count;
    return std::string(text.substr(skip(text, 0, before)));
}

std::string Mid(std::string_view text, std::int64_t start, std::int64_t count) {
    if (start <= 0 || count <= 0) return {};
    std::int64_t before = start - 1;
    const std::size_t first = skip(text, 0, before);
    // If skip() went one unit too far, `before` is -1 and that unit is taken off the count. For an
    // emoji followed by "ab", start 2 and count 2 give "a".
    count += before;
    return std::string(text.substr(first, skip(text, first, count) - first));
}

int inStr(std::string_view text, std::string_view part) {
    if (text.empty() || part.empty()) return -1;
    const std::size_t at = text.find(part);
    // find() gives a byte offset, which has to become units: in "éé=" the "=" has offset 4 but
    // position 3.
    return at == std::string_view::npos ? -1 : Len(text.substr(0, at)) + 1;
}

std::string getLeft(std::string_view text, std::string_view part) {
    const std::size_t at = part.empty() ? std::string_view::npos : text.find(part);
    return at == std::string_view::npos ? std::string() : std::string(text.substr(0, at));
}

std::string getRight(std::string_view text, std::string_view part) {
    // For "ab=cd" and "=" this is 5 - 3 - 1 + 1 = 2, the units after the separator.
    return Right(text, std::int64_t{Len(text)} - inStr(text, part) - Len(part) + 1);
}

std::string ReplaceStr(std::string_view text, std::int64_t position, std::string_view by) {
    std::string result = Left(text, position - 1);
    result += by;
    // Position 2 of "abc" keeps "a" and the last 3 - 2 = 1 unit. A position below 1 puts `by` in
    // front of the whole text, and one past the end appends it.
    return result += Right(text, length(text) - std::max<std::int64_t>(position, 0));
}

std::string replaceAll(std::string text, std::string_view part, std::string_view by) {
    if (part.empty() || text.find(part) == std::string::npos) return text;
    std::string result;
    std::size_t from = 0;
    // The search goes on behind the part it found, so inserted text is not searched again: "aaa"
    // with "aa" replaced by "b" gives "ba".
    for (std::size_t at; (at = text.find(part, from)) != std::string::npos; from = at + part.size()) {
        result.append(text, from, at - from);
        result += by;
    }
    return result.append(text, from);
}

std::string Chr(int code) {
    std::string text;
    // Other codes give an empty text. Half of a surrogate pair becomes U+FFFD in
    // appendCharacter().
    if (code >= 0 && code <= 0xFFFF) appendCharacter(text, static_cast<char32_t>(code));
    return text;
}

int Asc(std::string_view text) {
    std::size_t end = 0;
    if (!text.empty()) nextCharacter(text, end);
    int first = -1;
    // Only the first unit counts, so for U+1F600 the result is 0xD83D, the first half of its pair.
    eachUnit(text.substr(0, end), [&](int code) { first = first < 0 ? code : first; });
    return std::max(first, 0);
}

std::int64_t StrToAsc(std::string_view text) {
    std::int64_t sum = 0;
    eachUnit(text, [&](int code) { sum += code; });
    return sum;
}

double Val(std::string_view text) {
    std::string room;
    return readDouble(plainNumber(text, room));
}

std::int64_t ValInt64(std::string_view text) {
    std::string room;
    const std::string_view number = plainNumber(text, room);
    if (number.empty()) return 0;
    std::int64_t whole = 0;
    const char* last = number.data() + number.size();
    const auto [end, error] = std::from_chars(number.data(), last, whole);
    const bool exponent = number.find_first_of("eE") != std::string_view::npos;
    // Reading a whole number stops at the point, so "12.9" gives 12 without a detour through
    // double, which would lose digits of long ids. With an exponent, as in "1.5e3", it would stop
    // at 1, so that case goes on below.
    if (error == std::errc() && !exponent) return whole;
    constexpr auto lowest = std::numeric_limits<std::int64_t>::min();
    constexpr auto highest = std::numeric_limits<std::int64_t>::max();
    if (error == std::errc::result_out_of_range) return number[0] == '-' ? lowest : highest;
    const double value = readDouble(number);
    // As a double, this constant is 2^63, one more than `highest`. Casting a value outside the
    // range is undefined, so both ends are checked first.
    if (value >= 9223372036854775807.0) return highest;
    return value <= -9223372036854775808.0 ? lowest : static_cast<std::int64_t>(value);
}

int ValInt(std::string_view text) {
    // The limits apply before the cast, so "3000000000" gives the largest int and does not wrap
    // around.
    return static_cast<int>(
        std::clamp<std::int64_t>(ValInt64(text), std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

bool isNumber(std::string_view text) {
    std::string room;
    return !plainNumber(text, room).empty();
}

std::string CStr(float value) {
    return floatText(value, 7);
}
std::string CStr(double value) {
    return floatText(value, 15);
}

std::string twoDigits(std::int64_t value) {
    // Negative values get no zero: 7 gives "07", -7 gives "-7".
    return (value >= 0 && value < 10 ? "0" : "") + std::to_string(value);
}

float Round(float value, int digits) {
    constexpr std::array<float, 6> factors{1, 10, 100, 1000, 10000, 100000};
    const float factor = factors[static_cast<std::size_t>(std::clamp(digits, 0, 5))];
    const float scaled = value * factor;
    float whole = std::trunc(scaled);
    const float fraction = scaled - whole;
    // An exact half goes to the even neighbour: 2.5 becomes 2, while 3.5 becomes 3 + 0.5 * 2 = 4.
    // The sign of `fraction` makes this work below zero too.
    if (fraction == 0.5f || fraction == -0.5f) {
        if (std::fmod(whole, 2.0f) != 0) whole += fraction * 2;
    } else {
        whole = scaled >= 0 ? std::floor(scaled + 0.5f) : std::ceil(scaled - 0.5f);
    }
    return whole / factor;
}

Fields getData2(std::string_view text, std::string_view separator) {
    Fields fields;
    if (separator.empty()) return fields;
    std::size_t from = 0;
    // Text behind the last separator is not a field: with ";", "a;b;" gives two fields and "a;b"
    // only one.
    for (std::size_t at; (at = text.find(separator, from)) != std::string_view::npos; from = at + separator.size())
        fields.emplace_back(text.substr(from, at - from));
    return fields;
}

std::array<std::string, 2> getData(std::string_view text, std::string_view separator) {
    const std::size_t at = separator.empty() ? std::string_view::npos : text.find(separator);
    if (at == std::string_view::npos) return {};
    // Only the first separator splits, so "a b c" at " " gives "a" and "b c".
    return {std::string(text.substr(0, at)), std::string(text.substr(at + separator.size()))};
}

namespace {
// Field numbers start at 0. The view is valid only as long as `fields` is unchanged.
std::string_view fieldAt(const Fields& fields, std::int64_t number) {
    if (number < 0 || number >= static_cast<std::int64_t>(fields.size())) return {};
    return fields[static_cast<std::size_t>(number)];
}
}  // namespace

double ArrayNum(const Fields& fields, std::int64_t number) {
    return Val(fieldAt(fields, number));
}
int ArrayInt(const Fields& fields, std::int64_t number) {
    return ValInt(fieldAt(fields, number));
}
std::int64_t ArrayInt64(const Fields& fields, std::int64_t number) {
    return ValInt64(fieldAt(fields, number));
}
// The fields that are decoded here are names, or texts as short as a name, so their length is limited.
std::string ArrayStr(const Fields& fields, std::int64_t number, bool decode) {
    constexpr int longestName = 60;
    const std::string_view field = fieldAt(fields, number);
    return decode ? plainText(field, longestName) : std::string(field);
}

std::vector<int>& SortArray(const std::vector<float>& list, std::vector<int>& result, int sortType) {
    return sortRows(list.size(), result, sortType, [&](int a, int b) {
        return list[static_cast<std::size_t>(a)] < list[static_cast<std::size_t>(b)];
    });
}

std::vector<int>& SortArray(const Fields& list, std::vector<int>& result, bool asText, int sortType) {
    if (!asText) {
        std::vector<float> numbers;
        // Converted once here instead of at each comparison. Row 0 is converted too, so that the
        // row numbers still match.
        for (const std::string& text : list) numbers.push_back(static_cast<float>(Val(text)));
        return SortArray(numbers, result, sortType);
    }
    return sortRows(list.size(), result, sortType, [&](int a, int b) {
        return compareTexts(list[static_cast<std::size_t>(a)], list[static_cast<std::size_t>(b)]) < 0;
    });
}

void appendCharacter(std::string& text, char32_t code) {
    // Surrogates and codes above 0x10FFFF have no valid UTF-8 form.
    if ((code >= 0xD800 && code < 0xE000) || code > 0x10FFFF) code = 0xFFFD;
    if (code < 0x80) {
        text += static_cast<char>(code);
        return;
    }
    const int more = code < 0x800 ? 1 : code < 0x10000 ? 2 : 3;
    constexpr std::array<unsigned, 4> heads{0, 0xC0, 0xE0, 0xF0};
    // The head byte holds the top bits and each further byte six more: U+20AC has `more` 2 and
    // becomes E2 82 AC.
    text += static_cast<char>(heads[static_cast<std::size_t>(more)] | (code >> (6 * more)));
    for (int i = more - 1; i >= 0; --i) text += static_cast<char>(0x80 | ((code >> (6 * i)) & 0x3F));
}

std::string validText(std::string_view bytes) {
    std::string text;
    text.reserve(bytes.size());
    // nextCharacter() moves `at` forward, which is what ends this loop.
    for (std::size_t at = 0; at < bytes.size();) appendCharacter(text, nextCharacter(bytes, at));
    return text;
}

}  // namespace PubF
