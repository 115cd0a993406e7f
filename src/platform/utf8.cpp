#include "platform/utf8.h"

namespace platform {

char32_t nextCharacter(std::string_view text, std::size_t& at) {
    constexpr char32_t broken = 0xFFFD;
    const auto byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
    const unsigned first = byte(at++);
    if (first < 0x80) return first;
    if (first < 0xC2 || first > 0xF4) return broken;
    const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
    // The second byte has a narrower range where it would make an overlong form, a surrogate or a code past the last.
    unsigned low = first == 0xE0 ? 0xA0 : first == 0xF0 ? 0x90 : 0x80;
    unsigned high = first == 0xED ? 0x9F : first == 0xF4 ? 0x8F : 0xBF;
    char32_t code = first & (0x3Fu >> more);
    for (int i = 0; i < more; ++i) {
        if (at >= text.size() || byte(at) < low || byte(at) > high) return broken;
        code = (code << 6) | (byte(at++) & 0x3Fu);
        low = 0x80;
        high = 0xBF;
    }
    return code;
}

}  // namespace platform
