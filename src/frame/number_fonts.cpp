#include "frame/number_fonts.h"

#include <algorithm>
#include <array>

#include "frame/session.h"
#include "frame/text_helpers.h"
#include "frame/textures.h"

namespace PubF {
namespace {

using platform::Color;
using platform::Texture;

struct Glyph {
    const Texture* picture = nullptr;
    int top = 0;
};

Glyph topBarGlyph(char c) {
    static const std::array<const Texture*, 10> digits{
        &TexPT_top_bar_no_0, &TexPT_top_bar_no_1, &TexPT_top_bar_no_2, &TexPT_top_bar_no_3, &TexPT_top_bar_no_4,
        &TexPT_top_bar_no_5, &TexPT_top_bar_no_6, &TexPT_top_bar_no_7, &TexPT_top_bar_no_8, &TexPT_top_bar_no_9};
    if (c >= '0' && c <= '9') return {digits[static_cast<std::size_t>(c - '0')]};
    switch (c) {
        case '/':
            return {&TexPT_top_bar_no_stroke};
        case ':':
            return {&TexPT_top_bar_no_colon};
        case 'X':
            return {&TexPT_top_bar_no_x};
        case ',':
            return {&TexPT_top_bar_no_comma};
        case '+':
            return {&TexPT_top_bar_no_plus};
        case 'm':
            return {&TexPT_top_bar_no_m2, 1};
        case '-':
            return {&TexPT_top_bar_no_hyphen, 1};
        case '.':
            return {&TexPT_top_bar_no_full_stop, 1};
        case '%':
            return {&TexPT_top_bar_no_percent, 1};
        default:
            return {};
    }
}

Glyph zuvaGlyph(char c) {
    if (c >= '0' && c <= '9') return {&TexZTP_top_bar_no[c - '0']};
    switch (c) {
        case ':':
            return {&TexZTP_top_bar_no_colon};
        case 'F':
            return {&TexZTP_top_bar_no_F, 1};
        case 'L':
            return {&TexZTP_top_bar_no_L, 1};
        case 'U':
            return {&TexZTP_top_bar_no_U, 1};
        case 'm':
            return {&TexZTP_top_bar_no_m, 1};
        case '+':
            return {&TexZTP_top_bar_no_plus, 1};
        case '.':
            return {&TexZTP_top_bar_no_full_stop, 1};
        case '%':
            return {&TexZTP_top_bar_no_percent, 1};
        case '-':
            return {&TexZTP_top_bar_no_hyphen, 1};
        default:
            return {};
    }
}

void drawDigits(std::string_view text, Glyph (*glyphOf)(char), int left, int top, int width, int height, int alignment,
                Color color, bool lScroll) {
    const Texture& zero = *glyphOf('0').picture;
    if (zero) {
        const int advance = zero->width();
        const int length = advance * Len(text);
        int x = left;
        if (alignment == 5) x = left + width - length;
        if (alignment == 4) x = left + (width - length) / 2;
        const int y = top + (height - zero->height()) / 2;
        platform::gui::setTint(color);
        eachUnit(text, [&](int code) {
            const Glyph glyph = code < 128 ? glyphOf(static_cast<char>(code)) : Glyph{};
            if (glyph.picture) DrawF::DrawSimpleTexture(*glyph.picture, x, y + glyph.top, lScroll);
            x += advance;
        });
    }
    platform::gui::setTint(gDefaultColor);
}

}  // namespace

void DrawNumber(std::string_view lNumber, int left, int top, int width, int height, int alignment, Color color,
                bool lScroll) {
    drawDigits(lNumber, topBarGlyph, left, top, width, height, alignment, color, lScroll);
}

void DrawZuvaNumber(std::string_view lNumber, int left, int top, int width, int height, int alignment, Color color,
                    bool lScroll) {
    drawDigits(lNumber, zuvaGlyph, left, top, width, height, alignment, color, lScroll);
}

const Texture& TexDigit(int digit) {
    return TexPT_digi[digit >= 0 && digit <= 9 ? digit : 0];
}

std::int64_t DrawRemindTime(DateTime from, DateTime to, int left, int top, bool lScroll) {
    const int remaining = std::max(0, DateBetweenToSecond(from, to));
    const int minutes = remaining / 60;
    const int seconds = remaining % 60;
    const bool blinks = !lScroll && remaining >= 1 && remaining <= 29;
    const auto draw = [&](const Texture& picture, int x, int y, int channel) {
        if (blinks) {
            DrawF::DrawTextureShrink(picture, gTimeElapsed, x, y, 1, channel);
        } else {
            DrawF::DrawSimpleTexture(picture, x, y, lScroll);
        }
    };
    if (minutes >= 10) DrawF::DrawSimpleTexture(TexDigit(minutes / 10), left, top, lScroll);
    draw(TexDigit(minutes % 10), left + 15, top, 12);
    draw(TexPT_digi_dot, left + 31, top + 4, 13);
    draw(TexDigit(seconds / 10), left + 36, top, 14);
    draw(TexDigit(seconds % 10), left + 51, top, 15);
    return remaining;
}

void DrawTime(DateTime time, int left, int top, bool lScroll) {
    const std::string clock = Right(DateToStr(time), 8);
    const auto digit = [&](std::size_t at, int x) {
        DrawF::DrawSimpleTexture(TexDigit(clock[at] - '0'), left + x, top, lScroll);
    };
    digit(0, 0);
    digit(1, 12);
    DrawF::DrawSimpleTexture(TexPT_digi_dot, left + 26, top + 4, lScroll);
    digit(3, 32);
    digit(4, 44);
}

void DrawZuvaRaceNo(int left, int top, int lRaceNo, bool lHighLight) {
    constexpr std::array<int, 4> firsts{36, 18, 2, -16};
    std::string number = CStr(std::max(lRaceNo, 0));
    if (number.size() > 4) number = number.substr(0, 3) + number.back();
    for (const bool lit : {false, true}) {
        if (lit && !lHighLight) continue;
        int x = left + firsts[number.size() - 1];
        for (const char digit : number) {
            DrawF::DrawSimpleTexture(lit ? TexZVM_race_spot_no_light[digit - '0'] : TexZVM_race_spot_no[digit - '0'], x,
                                     top + 28);
            x += 34;
        }
    }
}

void DrawQty(int lQty, int left, int top, Color defaultColor, float lTimeElapsed, bool lShrink, bool lScroll) {
    if (lQty < 1) return;
    const std::string number = CStr(std::min(lQty, 999));
    const Texture& badge = number.size() == 1 ? TexPT_qty1 : number.size() == 2 ? TexPT_qty2 : TexPT_qty3;
    if (!badge) return;
    left = int(float(left) - AWidth(5));
    top = int(float(top) - AHeight(5));
    if (lShrink) {
        DrawF::DrawTextureShrink(badge, lTimeElapsed, left, top, 1, 1, lScroll);
    } else {
        DrawF::DrawSimpleTexture(badge, left, top, lScroll);
    }
    if (lScroll) {
        DrawF::DrawTextScroll(number, left, top - 1, badge->width(), badge->height(), 1, 21, DrawF::white, defaultColor,
                              4);
    } else {
        DrawF::DrawText(number, left, top - 1, badge->width(), badge->height(), {0.8f, 0.9f, 1}, DrawF::white,
                        defaultColor, 4);
    }
}

}  // namespace PubF
