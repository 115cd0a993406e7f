/*
 * Packs text into ASCII hex digits and unpacks it again. The packed form is the index of the last
 * byte, a space, two digits for each byte and the mark gUTF8, by which gUTF8ToStr() recognises it:
 * "é" becomes "1 C3A9" and the mark. Unpacking overwrites the shared gGDArr.
 */
#include "frame/utf8_hex.h"

#include <algorithm>

#include "frame/constants.h"
#include "frame/text_helpers.h"

namespace PubF {
namespace {

// Lower-case letters count 0, like everything else that is no digit.
int worth(int code) {
    if (code >= 'A' && code <= 'F') return code - 'A' + 10;
    return code >= '0' && code <= '9' ? code - '0' : 0;
}

}  // namespace

std::string gStrToUTF8(std::string_view text) {
    const bool plain = std::all_of(text.begin(), text.end(), [](char c) { return static_cast<signed char>(c) >= 0; });
    return plain ? std::string(text) : utf8Hex(text);
}

std::string utf8Hex(std::string_view text) {
    const std::string bytes = validText(text);
    if (bytes.empty()) return {};
    std::string result = CStr(bytes.size() - 1) + ' ';
    for (const char byte : bytes) result += gIntToHex(static_cast<unsigned char>(byte));
    return result += gUTF8;
}

std::string gUTF8ToStr(std::string_view text) {
    if (text.find(gUTF8) == std::string_view::npos) return std::string(text);
    gGDArr = getData(text, " ");
    const std::int64_t last = ValInt64(gGDArr[0]);
    // A mark without a space leaves both parts empty, so `last` is 0 and the result is a single
    // zero byte.
    if (last < 0) return {};
    // The count can come from another player and be far too large. So it is limited to a few bytes more than the digits
    // hold, and those bytes are 0.
    const auto wanted = static_cast<std::size_t>(std::min<std::int64_t>(last, std::ssize(gGDArr[1]) / 2 + 2)) + 1;
    std::string digits;
    for (std::size_t at = 0; at < gGDArr[1].size() && digits.size() < 2 * wanted;)
        digits += static_cast<char>(worth(static_cast<int>(nextCharacter(gGDArr[1], at))));
    if (digits.size() % 2 == 1) digits += digits.back();  // a single digit at the end counts twice
    std::string bytes(wanted, '\0');
    for (std::size_t i = 0; 2 * i < digits.size(); ++i)
        bytes[i] = static_cast<char>(digits[2 * i] * 16 + digits[2 * i + 1]);
    return validText(bytes);
}

// Control characters and leading line breaks are dropped after the text is cut, so they still
// count towards `mostUnits`.
std::string plainText(std::string_view field, int mostUnits, char lineBreak) {
    std::string kept;
    for (const char byte : Left(validText(gUTF8ToStr(field)), mostUnits)) {
        if (byte == '\r' || byte == '\n') {
            if (!kept.empty()) kept += lineBreak;
        } else if (static_cast<unsigned char>(byte) >= ' ' && byte != '\x7f') {
            kept += byte;
        }
    }
    return kept;
}

std::string gIntToHex(int value) {
    constexpr std::string_view digits = "0123456789ABCDEF";
    if (value < 0 || value > 255) return "00";
    return {digits[static_cast<std::size_t>(value / 16)], digits[static_cast<std::size_t>(value % 16)]};
}

int gHexToInt(std::string_view digits) {
    // Uses the first and the last character: "A9" gives 10 * 16 + 9 = 169, and a single "7" counts
    // twice and gives 119.
    return worth(Asc(digits)) * 16 + worth(Asc(Right(digits, 1)));
}

}  // namespace PubF
