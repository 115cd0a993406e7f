// The race card's betting pages. Odds stand in black on the light part of a button, stakes in yellow on its dark end.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Paints the buttons, tabs and result bars of the betting pages, mostly from tables with one loop
// to each. A kind of bet keeps its colour from table to table, so that its tab, slip and arrow
// button match, and `closed` replaces that colour in most of the dark variants. `slip` builds the
// buttons with odds and stakes; the simpler ones are a `plate` with a well, an icon or a drawn
// mark on it.
constexpr Colour win = red, place = blue, quinella = turf, pair = plum, closed = rgb(0x59656d);

// A button with light fields for balls and odds, and a dark one, from `dark` on, for the stake.
void slip(Canvas& c, Colour tone, double dark) {
    // Fills the whole canvas, so the size given to `draw` is the size of the button.
    double wide = c.width, high = c.height;
    c.box(0.5, 0.5, wide - 1, high - 2, 8).fill(ink);
    c.box(1.5, 1.5, wide - 3, high - 4, 7).inside([&] {
        // Mixes only a little of the tone into white, so that black odds stay readable on it.
        c.box(0, 0, wide, high).fill(mix(white, tone, 0.12), mix(white, tone, 0.42));
        c.box(0, 0, wide, high * 0.45).fill(white.with(0.4), white.with(0.05));
        // With `dark` equal to the width, as in the rows with 53 and 89, there is no stake field
        // and the button is light throughout.
        if (dark < wide) {
            c.box(dark, 0, wide - dark, high).fill(lighter(tone, 0.05), darker(tone, 0.45));
            c.box(dark, 0, 1.4, high).fill(rgb(0, 0.4));
        }
    });
    // Comes after the fields, so that they do not cover the coloured rim.
    c.line(tone, 1.6);
}

void drawBets(Output& out) {
    struct Slip {
        const char* name;
        double wide;
        Colour tone;
        // Where the stake field begins: 84 of 138 leaves it 54 wide, as does 167 of 221. The loops
        // below that do not call `slip` pass 0, and it has no effect there.
        double dark;
    };
    for (Slip item : {Slip{"BE_bet_1_btn_1", 138, win, 84},
                      {"BE_bet_1_btn_2", 138, place, 84},
                      {"BE_bet_1_btn_1_dark", 138, closed, 84},
                      {"BE_bet_2a_btn_2", 221, quinella, 167},
                      {"BE_bet_2b_btn_2", 221, pair, 167},
                      {"BE_bet_2_btn_2_dark", 221, closed, 167},
                      {"BE_bet_2a_btn_1", 53, quinella, 53},
                      {"BE_bet_2b_btn_1", 53, pair, 53},
                      {"BE_btn_multiple_bet", 146, quinella, 80},
                      {"BE_btn_multiple_bet_2", 146, pair, 80},
                      {"BE_bet_bar_4", 89, rgb(0xb9801a), 89},
                      {"BE_bet_bar_4_dark", 89, closed, 89}}) {
        // The lambda holds `item` by reference, so it must have run before the loop moves on.
        draw(out, item.name, item.wide, 53, [&](Canvas& c) {
            slip(c, item.tone, item.dark);
            // The width picks out the buttons for pairs, so a new width in the table has to be
            // changed here as well. The numerals' field ends at 83.5 and the odds have the space
            // from there to 167.
            if (item.wide == 221) {  // the two runners of a pair are white numerals
                c.box(2.5, 2.5, 81, 47, 6).fill(darker(item.tone, 0.15), darker(item.tone, 0.55));
                c.box(40, 25, 7, 3.4, 1).fill(white.with(0.85));
            }
            // The prefix matches both colours of this button. The icon sits at 40, the middle of
            // the light part that ends at 80.
            if (std::string_view(item.name).starts_with("BE_btn_multiple_bet")) icon(c, "coins", 40, 26, 38);
        });
    }
    draw(out, "BE_bet_2_btn_1_dark", 53, 53,
         [](Canvas& c) { c.box(0.5, 0.5, 52, 51, 8).fill(rgb(0x06141a, 0.5), rgb(0x06141a, 0.62)); });
    for (Slip item : {Slip{"BE_btn_multiple", 58, quinella, 0}, {"BE_btn_multiple_2", 58, pair, 0}}) {
        draw(out, item.name, 58, 58, [&](Canvas& c) { plate(c, 0, 0, 58, 58, item.tone, 12); });
    }
    draw(out, "BE_btn_multiple_light", 58, 58, [](Canvas& c) { plate(c, 0, 0, 58, 58, gold, 12); });
    // The same path is stroked twice: 8 wide in ink, then 5.5 in green, which leaves an outline of
    // 1.25 on either side.
    draw(out, "BE_bet_bar_4_tick", 31, 40,
         [](Canvas& c) { c.path("M4 21 L12 31 L27 8").line(ink, 8).line(rgb(0x4fdc74), 5.5); });
    for (Slip item : {Slip{"BE_bet_1_btn_1_f", 52, win, 0},
                      {"BE_bet_1_btn_2_f", 52, place, 0},
                      {"BE_bet_2a_btn_f", 52, quinella, 0},
                      {"BE_bet_2b_btn_f", 52, pair, 0},
                      {"BE_bet_1_btn_1_f_dark", 52, closed, 0}}) {
        draw(out, item.name, 52, 32, [&](Canvas& c) {
            plate(c, 0, 0, 52, 32, item.tone, 7);
            // Only the two chevrons are drawn at half strength for `_dark`; the plate beneath is
            // already in the closed colour.
            c.layer(std::string_view(item.name).ends_with("_dark") ? 0.5 : 1,
                    [&] { c.path("M17 8 L26 14 L35 8 M17 15 L26 21 L35 15").line(ink, 5).line(white, 2.8); });
        });
    }

    // The column of large buttons beside the list
    struct Large {
        const char* name;
        Colour face;
        // Null for a button without an icon.
        const char* icon;
        bool field;  // a dark field for a number in the lower part
    };
    for (Large item : {Large{"BE_bet_1_confirm_btn", turf, nullptr, false},
                       {"BE_bet_1_btn", red, nullptr, false},
                       {"BE_bet_1_q_btn", quinella, nullptr, false},
                       {"BE_bet_1_box_set_btn", pair, nullptr, false},
                       {"BE_bet_1_change_bet_btn", rgb(0x24589c), nullptr, true},
                       {"BE_bet_btn_dark1", rgb(0x2c3a42), nullptr, true},
                       {"BE_bet_jackpot", rgb(0xa87414), "cup", true},
                       {"BE_bet_tierce", rgb(0xb9801a), nullptr, true}}) {
        draw(out, item.name, 100, 84, [&](Canvas& c) {
            plate(c, 0, 0, 100, 84, item.face, 11);
            // The well begins at 47, just below the icon, which is centred on 25 and 38 high and
            // so ends at 44.
            if (item.field) well(c, 8, 47, 84, 28, 6);
            if (item.icon) icon(c, item.icon, 50, 25, 38);
        });
    }

    // Tabs of the four bet pages; the game writes their names.
    struct Tab {
        const char* name;
        Colour face;
    };
    for (Tab tab : {Tab{"BE_bet_btn_1", win},
                    {"BE_bet_btn_2", quinella},
                    {"BE_bet_btn_3", pair},
                    {"BE_bet_btn_4", rgb(0xb9801a)},
                    {"BE_bet_btn_dark", closed}}) {
        draw(out, tab.name, 57, 71, [&](Canvas& c) { plate(c, 0, 0, 57, 71, tab.face, 10); });
    }
    draw(out, "RA_bar_top_bet_bar", 224, 40, [](Canvas& c) {
        c.box(0, 0, 224, 40).fill(rgb(0x7a5a14), rgb(0x2c1e04));
        c.box(0, 0, 224, 14).fill(white.with(0.16), white.with(0.02));
        well(c, 55, 5, 164, 31);
    });
    draw(out, "RA_race_card_bar_select_light", 396, 60, rowLight);

    // Dividends after a race: pool, winners, payout
    for (int rows : {1, 3}) {
        // The number in the name is not the count of rows: one row gives `_1` and is 41 high,
        // three rows give `_2` and 123.
        draw(out, "RR_result_bar_payount_" + std::to_string(rows == 1 ? 1 : 2), 320, rows * 41, [&](Canvas& c) {
            // One heading spans all rows on the left. The columns of 80, 130 and 110 add up to the
            // width of 320, so a change to one must be made up in another.
            heading(c, 0, 0, 80, rows * 41, label);
            for (int i = 0; i < rows; ++i) {
                glass(c, 80, i * 41, 130, 41, rgb(0x1d3340), 0.95);
                glass(c, 210, i * 41, 110, 41, value, 0.95);
            }
        });
    }
}

const Family bets{"bets", drawBets};

}  // namespace
}  // namespace art
