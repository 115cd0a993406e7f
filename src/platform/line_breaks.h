// Where a line of text may end: one rule for labels, the message box and the chat.
#pragma once

#include <string_view>

namespace platform {

inline bool isBlank(char32_t code) {
    return code == ' ' || code == 9 || code == 0x3000;
}

// Behind blanks, and anywhere in Chinese and Japanese, but never before a closing mark or behind an opening one.
inline bool mayBreakBetween(char32_t before, char32_t after) {
    constexpr std::u32string_view opening = U"（「『【〔《〈“‘([";
    constexpr std::u32string_view closing =
        U"、。，．！？：；）」』】〕》〉”’…ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)]";
    const auto needsNoBlank = [](char32_t code) {
        return code >= 0x2e80 && code < 0xfb00 ? !(code >= 0xac00 && code < 0xd7b0) : code >= 0xff00;
    };
    return (isBlank(before) || needsNoBlank(before) || needsNoBlank(after)) && !isBlank(after) &&
           closing.find(after) == closing.npos && opening.find(before) == opening.npos;
}

}  // namespace platform
