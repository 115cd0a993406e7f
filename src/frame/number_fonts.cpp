/*
 * Sets numbers and times out of digit pictures. A font is a function from a character to a Glyph:
 * DrawNumber and DrawZuvaNumber each hand theirs to drawDigits, which scales, aligns and tints the
 * row. The countdown, the clock, the level number and the badge place their pictures at fixed
 * pixel offsets from a left top corner instead. All of them but the badge hold a Passage, made
 * from the figure as text, while they draw.
 */
#include "frame/number_fonts.h"

#include <algorithm>
#include <array>

#include "frame/text_helpers.h"
#include "frame/textures.h"
#include "platform/gui_reading.h"

namespace PubF {
namespace {

using platform::Color;
using platform::Texture;

// A null picture means that the font lacks the character. `top` moves the picture down by that
// many pixels.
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

// Has the same signature as topBarGlyph, so that drawDigits can take either. Both must know '0',
// because its picture is used without a test for null.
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

// Every character gets a cell as wide as the font's zero. A picture of another width starts at the
// left edge of its cell.
void drawDigits(std::string_view text, Glyph (*glyphOf)(char), Area area, Align align, Color color) {
    const Texture& zero = *glyphOf('0').picture;
    // The zero gives the cell width and the height for centring, so without it there is nothing to
    // measure by. An empty text would make `length` 0, and that is a divisor below.
    if (!zero || text.empty()) return;
    const platform::gui::Passage figure(text);
    const int length = zero->width() * Len(text);
    const int spare = std::max(int(area.width) - length, 0);
    // Six characters of 20 pixels in an area of 90 have a length of 120, so the factor is 0.75 and
    // each cell takes 15 pixels. The height stays as it is.
    const float narrower = area.width > 0 ? std::min(area.width / float(length), 1.0f) : 1;
    // With an area of 100 and a length of 60, `spare` is 40: right starts 40 pixels in, centre 20.
    // A text that is too wide has no spare, and starts at the left edge however it is aligned.
    float x = float(area.left() + (align == Align::right ? spare : align == Align::centre ? spare / 2 : 0));
    const int y = area.top() + (int(area.height) - zero->height()) / 2;
    // The alpha is multiplied by that of the current tint, so that a number fades together with
    // the box around it.
    const DrawF::Tint tint({color.r, color.g, color.b, color.a * platform::gui::tint().a});
    eachUnit(text, [&](int code) {
        // Codes from 128 up would not survive the cast to char, so they get an empty Glyph.
        if (const Glyph glyph = code < 128 ? glyphOf(static_cast<char>(code)) : Glyph{}; glyph.picture) {
            const Texture& picture = *glyph.picture;
            DrawF::DrawSimpleTexture(picture,
                                     {x, y + glyph.top, float(widthOf(picture)) * narrower, heightOf(picture)});
        }
        // Stands outside the condition, so a character without a picture still moves the next one
        // on by a cell.
        x += float(zero->width()) * narrower;
    });
}

}  // namespace

void DrawNumber(std::string_view lNumber, Area area, Align align, Color color) {
    drawDigits(lNumber, topBarGlyph, area, align, color);
}

void DrawZuvaNumber(std::string_view lNumber, Area area, Align align, Color color) {
    drawDigits(lNumber, zuvaGlyph, area, align, color);
}

// Any value outside 0 to 9 gets the picture of the zero, which keeps the index within the digits.
const Texture& TexDigit(int digit) {
    return TexPT_digi[digit >= 0 && digit <= 9 ? digit : 0];
}

std::int64_t DrawRemindTime(DateTime from, DateTime to, int left, int top) {
    const int remaining = std::max(0, DateBetweenToSecond(from, to));
    const int minutes = remaining / 60;
    const int seconds = remaining % 60;
    const platform::gui::Passage figure(CStr(minutes) + (seconds < 10 ? ":0" : ":") + CStr(seconds));
    // At 0 the countdown stands still; from 1 to 29 it blinks.
    const bool blinks = !DrawF::inScroll() && remaining >= 1 && remaining <= 29;
    const auto draw = [&](const Texture& picture, int x, int y, int channel) {
        if (blinks) {
            DrawF::DrawTextureShrink(picture, x, y, {1, channel});
        } else {
            DrawF::DrawSimpleTexture(picture, x, y);
        }
    };
    // Needs no blinking, because from 10 minutes up `blinks` is false. Below that the place stays
    // empty: 125 seconds show as 2:05.
    if (minutes >= 10) DrawF::DrawSimpleTexture(TexDigit(minutes / 10), left, top);
    draw(TexDigit(minutes % 10), left + 15, top, 12);
    draw(TexPT_digi_dot, left + 31, top + 4, 13);
    draw(TexDigit(seconds / 10), left + 36, top, 14);
    draw(TexDigit(seconds % 10), left + 51, top, 15);
    return remaining;
}

// Relies on DateToStr ending in hours, minutes and seconds: of "14:05:30" the characters 0, 1, 3
// and 4 are drawn, and the dot picture takes the place of the colon.
void DrawTime(DateTime time, int left, int top) {
    const std::string clock = Right(DateToStr(time), 8);
    const platform::gui::Passage figure(std::string_view(clock).substr(0, 5));
    const auto digit = [&](std::size_t at, int x) {
        DrawF::DrawSimpleTexture(TexDigit(clock[at] - '0'), left + x, top);
    };
    digit(0, 0);
    digit(1, 12);
    DrawF::DrawSimpleTexture(TexPT_digi_dot, left + 26, top + 4);
    digit(3, 32);
    digit(4, 44);
}

void DrawZuvaRaceNo(int left, int top, int lRaceNo, bool lHighLight) {
    // Left edge of the first digit for one to four digits. With 34 pixels a digit, the middle of
    // the number stays 52 or 53 pixels from `left`: 36 + 17, 18 + 34, 2 + 51, -16 + 68.
    constexpr std::array<int, 4> firsts{36, 18, 2, -16};
    std::string number = CStr(std::max(lRaceNo, 0));
    // Keeps the index into `firsts` within 0 to 3: 12345 becomes 1235.
    if (number.size() > 4) number = number.substr(0, 3) + number.back();
    const platform::gui::Passage figure(number);
    // The plain digits come first, and a second pass lays the lit ones over them.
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

void DrawQty(int lQty, int left, int top, bool blinks) {
    if (lQty < 1) return;
    // The limit of 999 keeps the number to three digits, the most that a badge picture is chosen
    // for.
    const std::string number = CStr(std::min(lQty, 999));
    const Texture& badge = number.size() == 1 ? TexPT_qty1 : number.size() == 2 ? TexPT_qty2 : TexPT_qty3;
    if (!badge) return;
    const Area area{left - 5, top - 5, badge->width(), badge->height()};
    if (blinks) {
        DrawF::DrawTextureShrink(badge, area, {1, 1});
    } else {
        DrawF::DrawSimpleTexture(badge, area);
    }
    DrawF::DrawText(number, area.moved(0, -1), Align::centre, DrawF::white, {0.72f, 0.72f, 1});
}

}  // namespace PubF
