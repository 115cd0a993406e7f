/*
 * Checks what the player types, such as names and passwords, and turns colours into text and back.
 * The two name checks return 0 for a valid name and 1 for any other, while the remaining checks
 * return true if the text is valid.
 */
#include "frame/name_rules.h"

#include <algorithm>

#include "frame/session.h"
#include "frame/text_helpers.h"
#include "frame/utf8_hex.h"

namespace PubF {
namespace {

constexpr std::string_view digits = "0123456789";
constexpr std::string_view lettersAndDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

// True for an empty text, so a caller that needs some characters has to check the length too, as
// CheckPassword does.
bool madeOf(std::string_view text, std::string_view allowed) {
    return text.find_first_not_of(allowed) == std::string_view::npos;
}

bool lengthBetween(std::string_view text, int least, int most) {
    const int length = Len(text);
    return length >= least && length <= most;
}

int checkName(std::string_view name, int mostOther) {
    const std::string plain = gUTF8ToStr(name);
    // The limit of 50 applies to the name as it was passed in, the limits below to its decoded
    // form. "Rosa" passes with 4 characters, "Ros" does not.
    if (plain.empty() || Len(name) > 50) return 1;
    return (CheckisEnglish(plain) ? lengthBetween(plain, 4, 20) : lengthBetween(plain, 2, mostOther)) ? 0 : 1;
}

}  // namespace

bool CheckisEnglish(std::string_view text) {
    // Bytes of characters beyond ASCII fail. The message text also uses this to choose fonts and
    // widths.
    return std::all_of(text.begin(), text.end(), [](char c) { return c >= ' ' && c <= '~' && c != '"' && c != '\\'; });
}

bool CheckInvalidChar(std::string_view text) {
    return text.find('"') == std::string_view::npos;
}
bool CheckMemberID(std::string_view text) {
    return madeOf(text, digits);
}
bool CheckPassword(std::string_view text) {
    return lengthBetween(text, 8, 10) && madeOf(text, lettersAndDigits);
}
bool CheckEmail(std::string_view text) {
    return madeOf(text, std::string(lettersAndDigits) + "_-@.");
}
bool CheckKeyCode(std::string_view text) {
    return madeOf(text, lettersAndDigits);
}

int UserNameCheckValid(std::string_view name) {
    if (gLang == kEnglish) return CheckisEnglish(name) && lengthBetween(name, 4, 20) ? 0 : 1;
    return checkName(name, 5);
}

int HorseNameCheckValid(std::string_view name) {
    return checkName(name, 4);
}

platform::Color StrToColor(std::string_view text) {
    const Fields parts = getData2(text, ",");
    // "1,0.5,2,1," gives 1, 0.5, 1 and 1.
    const auto part = [&](int i) { return static_cast<float>(std::clamp(ArrayNum(parts, i), 0.0, 1.0)); };
    return {part(0), part(1), part(2), part(3)};
}

std::string ColorToStr(platform::Color color) {
    // The last comma is needed, because getData2 drops a field that is not ended.
    return CStr(color.r) + ',' + CStr(color.g) + ',' + CStr(color.b) + ',' + CStr(color.a) + ',';
}

}  // namespace PubF
