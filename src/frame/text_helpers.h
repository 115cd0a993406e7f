// Text, fields and numbers as the game's messages and records write them.
//
// Text is UTF-8. Lengths and positions count 16-bit units, as the game's limits do, and positions start at 1. A
// character of two units (an emoji) belongs to the place where it begins, so cutting a text never splits or loses it.
#pragma once

#include <array>
#include <cmath>
#include <concepts>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "platform/utf8.h"

namespace PubF {

using Fields = std::vector<std::string>;

// gUTF8ToStr leaves the two parts of the text that it has decoded in gGDArr. Nothing uses gArr.
inline Fields gArr;
inline std::array<std::string, 2> gGDArr;

int Len(std::string_view text);
std::string Left(std::string_view text, std::int64_t count);
std::string Right(std::string_view text, std::int64_t count);
std::string Mid(std::string_view text, std::int64_t start, std::int64_t count);
int inStr(std::string_view text, std::string_view part);  // 1-based; -1 when it does not occur, never 0
std::string getLeft(std::string_view text, std::string_view part);
std::string getRight(std::string_view text, std::string_view part);
std::string ReplaceStr(std::string_view text, std::int64_t position, std::string_view by);
std::string replaceAll(std::string text, std::string_view part, std::string_view by);

std::string Chr(int code);
int Asc(std::string_view text);
std::int64_t StrToAsc(std::string_view text);

// Numbers from text: 0 for a text that is no number. ValInt and ValInt64 round toward zero, and a number that is too
// large for their type becomes the largest one. ValInt64 reads whole numbers of 64 bits exactly, such as ids.
double Val(std::string_view text);
int ValInt(std::string_view text);
std::int64_t ValInt64(std::string_view text);
bool isNumber(std::string_view text);

std::string CStr(float value);
std::string CStr(double value);
inline std::string CStr(std::string_view text) {
    return std::string(text);
}
inline std::string CStr(const char* text) {
    return text;
}
template <std::integral Whole>
std::string CStr(Whole value) {
    return std::to_string(value);
}
template <class Number>
std::string NumToSend(Number value) {
    return value == Number{} ? std::string() : CStr(value);
}
std::string twoDigits(std::int64_t value);  // with a leading zero below 10

template <class Number>
float Int(Number value) {
    return std::floor(static_cast<float>(value));
}
float Round(float value, int digits);

// Field lists: every field, the last one too, is followed by the separator.
Fields getData2(std::string_view text, std::string_view separator);
std::array<std::string, 2> getData(std::string_view text, std::string_view separator);
double ArrayNum(const Fields& fields, std::int64_t number);
int ArrayInt(const Fields& fields, std::int64_t number);
std::int64_t ArrayInt64(const Fields& fields, std::int64_t number);
std::string ArrayStr(const Fields& fields, std::int64_t number, bool decode = false);

// Joins values into a field list: fieldList(5, "abc", 0.5f).
template <class... Values>
std::string fieldList(const Values&... values) {
    std::string list;
    ((list += CStr(values), list += '\x1f'), ...);
    return list;
}

// The row of the first equal entry, row 0 included; -1 when there is none.
template <class List, class Value>
int InArray(const List& list, const Value& value) {
    for (std::size_t row = 0; row < list.size(); ++row)
        if (list[row] == value) return static_cast<int>(row);
    return -1;
}

// Fills `result` with the row numbers of the list in sorted order: type 1 ascending, any other descending. Rows start
// at 1; row 0 is a dummy. Rows of equal value keep their order. Numbers are compared in single precision.
std::vector<int>& SortArray(const std::vector<float>& list, std::vector<int>& result, int sortType);
std::vector<int>& SortArray(const Fields& list, std::vector<int>& result, bool asText, int sortType);

using platform::nextCharacter;
void appendCharacter(std::string& text, char32_t code);
std::string validText(std::string_view bytes);  // broken UTF-8 becomes U+FFFD

// Calls `each` with every 16-bit unit of the text.
template <class Each>
void eachUnit(std::string_view text, Each each) {
    for (std::size_t at = 0; at < text.size();) {
        if (static_cast<unsigned char>(text[at]) < 0x80) {
            each(static_cast<int>(text[at++]));
            continue;
        }
        const char32_t code = nextCharacter(text, at);
        if (code < 0x10000) {
            each(static_cast<int>(code));
        } else {
            each(static_cast<int>(0xD800 + ((code - 0x10000) >> 10)));
            each(static_cast<int>(0xDC00 + ((code - 0x10000) & 0x3FF)));
        }
    }
}

}  // namespace PubF
