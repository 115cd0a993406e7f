// The numbers of the game: white glyphs that the game tints, clock digits, level numbers and quantity badges.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Draws numbers as single pictures, one for a digit or sign, which can be set side by side. glyph
// fits a character of the text font into a cell of fixed width, and drawNumerals calls it for two
// sizes of that font. The clock digits are built from bars instead, the level numbers come with
// and without light, and the quantity badges are empty plates whose width follows the number of
// digits.
struct Glyph {
    // Spells the sign out for the picture's name: "/" is stored as PT_top_bar_no_stroke.
    const char* ending;
    const char* text;
};

// All pictures of a font are equally wide. A "0" fills them, and a sign that is wider is squeezed into them.
void glyph(Output& out, const std::string& name, const char* text, double wide, double high, double size) {
    draw(out, name, wide, high, [&](Canvas& c) {
        // Keeps 0.9 free on either side for the dark outline.
        double room = wide - 1.8;
        double own = textWidth(text, size);
        // Digits share the squeeze of "0", so their strokes stay alike even where a digit is
        // narrower. Signs are never widened: with room 9.2, a sign 12 wide shrinks to 0.77 and one
        // 5 wide keeps its shape.
        double squeeze = std::string_view("0123456789").find(text[0]) != std::string_view::npos
                             ? room / textWidth("0", size)
                             : std::min(1.0, room / own);
        // Centring uses the character's own squeezed width. The baseline lies 0.365 of the size
        // below the middle, which is y = 17.3 for size 20 in a picture 20 high.
        c.at((wide - own * squeeze) / 2, high / 2 + size * 0.365, squeeze, 1, 0, [&] { c.text(text, 0, 0, size); });
        // The outline comes before the fill, so the white covers its inner half and the strokes
        // keep their full weight.
        c.layer(0.8, [&] { c.line(ink, size * 0.15); });
        c.fill(white, rgb(0xdfe6ea));
    });
}

void drawNumerals(Output& out) {
    for (int digit = 0; digit < 10; ++digit) {
        std::string text = std::to_string(digit);
        glyph(out, "PT_top_bar_no_" + text, text.c_str(), 11, 20, 20);
        // Digits follow "no" directly here, while the signs of this font have an underscore
        // between.
        glyph(out, "ZTP_top_bar_no" + text, text.c_str(), 18, 26, 29);
    }
    for (Glyph item : {Glyph{"stroke", "/"},
                       {"colon", ":"},
                       {"m2", "m"},
                       {"hyphen", "-"},
                       {"full_stop", "."},
                       {"percent", "%"},
                       {"x", "x"},
                       {"comma", ","},
                       {"plus", "+"}}) {
        glyph(out, std::string("PT_top_bar_no_") + item.ending, item.text, 11, 20, 20);
    }
    for (Glyph item : {Glyph{"colon", ":"},
                       {"F", "F"},
                       {"L", "L"},
                       {"U", "U"},
                       {"m", "m"},
                       {"plus", "+"},
                       {"full_stop", "."},
                       {"percent", "%"},
                       {"hyphen", "-"}}) {
        glyph(out, std::string("ZTP_top_bar_no_") + item.ending, item.text, 18, 26, 29);
    }

    // The clock: seven bars, lit or dim.
    static const char* const segments[] = {"M2.6 1 L9.4 1 L8 3.2 L4 3.2 Z",
                                           "M10.5 1.8 L10.5 9.4 L8.4 8 L8.4 3.9 Z",
                                           "M10.5 10.6 L10.5 18.2 L8.4 16.1 L8.4 12 Z",
                                           "M2.6 19 L9.4 19 L8 16.8 L4 16.8 Z",
                                           "M1.5 10.6 L1.5 18.2 L3.6 16.1 L3.6 12 Z",
                                           "M1.5 1.8 L1.5 9.4 L3.6 8 L3.6 3.9 Z",
                                           "M2.6 10 L4 8.9 L8 8.9 L9.4 10 L8 11.1 L4 11.1 Z"};
    // Lists the lit bars of each digit by their index in segments: 0 top, 1 and 2 right, 3 bottom,
    // 4 and 5 left, 6 middle. So 1 lights "12" and 7 lights "012".
    static const char* const lit[] = {"012345", "12",     "01346", "01236",   "1256",
                                      "02356",  "023456", "012",   "0123456", "012356"};
    for (int digit = 0; digit < 10; ++digit) {
        draw(out, "PT_digi_" + std::to_string(digit), 12, 20, [&](Canvas& c) {
            for (int i = 0; i < 7; ++i) {
                c.path(segments[i]);
                // Unlit bars are still filled, very faintly, like the dark bars of a real display.
                if (std::string_view(lit[digit]).find(char('0' + i)) == std::string_view::npos) {
                    c.fill(rgb(0xffb648, 0.1));
                } else {
                    c.line(rgb(0xff8a1e, 0.4), 1.2).fill(rgb(0xffd98a), rgb(0xffb63c));
                }
            }
        });
    }
    draw(out, "PT_digi_dot", 5, 12, [](Canvas& c) {
        for (double y : {2.4, 9.6})
            c.circle(2.5, y, 1.7).line(rgb(0xff8a1e, 0.4), 1).fill(rgb(0xffd98a), rgb(0xffb63c));
    });

    // Level numbers of the jockey map, 34 apart.
    for (int digit = 0; digit < 10; ++digit) {
        std::string text = std::to_string(digit);
        for (bool light : {false, true}) {
            draw(out, "ZVM_race_spot_no" + text + (light ? "_light" : ""), 34, 50, [&](Canvas& c) {
                // The text box runs from -3 to 37, wider than the picture but with the same
                // middle, 17.
                c.textIn(text, -3, 0, 40, 50, 50);
                if (light) {
                    // Lines go from wide to narrow, so the glow, the dark edge and the white edge
                    // all remain visible.
                    c.line(rgb(0xffe27a, 0.3), 8)
                        .line(ink, 5)
                        .line(rgb(0xffffff), 1.5)
                        .fill(rgb(0xfffbe0), rgb(0xffc93c));
                } else {
                    c.layer(0.85, [&] { c.line(ink, 6.5); }).fill(white, rgb(0xc9d8e2)).rim(0.5, 0.9);
                }
            });
        }
    }

    for (int digits = 1; digits <= 3; ++digits) {
        // Gives widths of 28, 38 and 47. One digit loses a unit, which makes its badge as wide as
        // it is high.
        double wide = 20 + digits * 9 - (digits == 1 ? 1 : 0);
        draw(out, "PT_qty" + std::to_string(digits), wide, 28, [&](Canvas& c) {
            c.box(1, 1, wide - 2, 25, 13).shadow(0, 0.8, 1, 0.5).fill(white, rgb(0xe8dcc8));
            c.box(3, 3, wide - 6, 21, 11).fill(rgb(0xf2444a), rgb(0xa3121f)).gloss(0.25);
        });
    }
}

const Family numerals{"numerals", drawNumerals};

}  // namespace
}  // namespace art
