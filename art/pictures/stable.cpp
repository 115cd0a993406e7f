// The stable: the horse panels with their rows, tabs and power bars, the race result, the bet payout.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// One row of a panel: labels and values side by side, each as { x, width, is it a label }.
struct Part {
    double x, wide;
    bool isLabel;
};

// Nothing here checks the parts: they have to follow one another without a gap and end at the full
// width, or the picture keeps bare stretches. For MA_table_bar2 that is 81 + 51 + 81 + 111 = 324.
// The list lives no longer than the call, so the painter has to run within it.
void row(Output& out, const char* name, double wide, double high, std::initializer_list<Part> parts) {
    draw(out, name, wide, high, [&](Canvas& c) {
        for (const Part& part : parts) {
            if (part.isLabel) {
                heading(c, part.x, 0, part.wide, high, label);
            } else {
                glass(c, part.x, 0, part.wide, high, value);
            }
        }
    });
}

// A full power bar; the game shows its left part.
void power(Output& out, const std::string& name, double wide, double high, Colour from, Colour to) {
    draw(out, name, wide, high, [&](Canvas& c) {
        double inset = high > 30 ? 5 : 2;
        double top = inset, tall = high - inset * 2;
        c.box(1, top, wide - 2, tall, 3).fill(ink);
        c.box(2, top + 1, wide - 4, tall - 2, 2.4).fillAcross(from, to);
        // The same box again, from light to dark, to shade the colours below without hiding them.
        c.box(2, top + 1, wide - 4, tall - 2, 2.4).fill(white.with(0.35), rgb(0, 0.25)).rim(0.5, 0.8);
        double step = high > 30 ? 17.4 : 15;
        // The dividing marks are counted from the left end, so they stay in place however much of
        // the bar is shown. A bar of 151 gets nine, at 15 to 135, which make ten fields.
        for (double x = step; x < wide - 4; x += step) c.box(x, top + 1.5, 1.2, tall - 3).fill(rgb(0, 0.3));
    });
}

void drawStable(Output& out) {
    draw(out, "MA_table_bar1", 324, 44, [](Canvas& c) {
        heading(c, 0, 0, 324, 44, turf);
        c.path("M300 0 L324 0 L324 44 L288 44 Z").fill(gold.with(0.2));
    });
    row(out, "MA_table_bar2", 324, 44, {{0, 81, true}, {81, 51, false}, {132, 81, true}, {213, 111, false}});
    row(out, "MA_table_bar3", 324, 44, {{0, 113, true}, {113, 211, false}});
    row(out, "MA_table_bar4", 324, 44, {{0, 81, true}, {81, 110, false}, {191, 133, false}});
    row(out, "MA_table_bar5", 324, 44, {{0, 143, true}, {143, 181, false}});
    row(out, "MA_table_bar6", 324, 44,
        {{0, 63, true}, {63, 51, false}, {114, 51, true}, {165, 53, false}, {218, 51, true}, {269, 55, false}});
    row(out, "MA_table_bar10", 324, 44, {{0, 324, false}});
    // The same fields as MA_table_bar2, under a name of its own; a change to one does not reach
    // the other.
    row(out, "MA_table_bar11", 324, 44, {{0, 81, true}, {81, 51, false}, {132, 81, true}, {213, 111, false}});
    // Not made by row(), because a sunken field lies on top of the value.
    draw(out, "MA_table_bar8", 324, 44, [](Canvas& c) {
        heading(c, 0, 0, 143, 44, label);
        glass(c, 143, 0, 181, 44, value);
        well(c, 144, 6, 176, 32, 4);
    });

    // Records: the badges of the grades stand before their numbers.
    for (bool top : {true, false}) {
        draw(out, top ? "MA_table_b_bar2" : "MA_table_b_bar3", 324, 44, [&](Canvas& c) {
            for (int i = 0; i < 2; ++i) {
                glass(c, i * 162, 0, 162, 44, value);
                // The upper row shows grade 1 twice, the first with the flag set; the lower one
                // shows grades 2 and 3, from i + 2.
                gradeBadge(c, 7 + i * 163, 6, 54, 33, top ? 1 : i + 2, top && i == 0);
            }
        });
    }
    row(out, "MA_table_b_bar4", 324, 44,
        {{0, 84, true}, {84, 60, false}, {144, 59, false}, {203, 59, false}, {262, 62, false}});
    row(out, "MA_table_b_bar5", 324, 44, {{0, 145, true}, {145, 179, false}});
    row(out, "MA_table_b_bar6", 324, 44, {{0, 324, true}});

    // Trophies: the colour of the number field is that of the grade.
    struct Trophy {
        const char* name;
        double high;
        Colour colour;
    };
    for (Trophy trophy : {Trophy{"MA_table_c_bar_a", 44, gradeColour(1, true)},
                          {"MA_table_c_bar_b", 44, gradeColour(1, false)},
                          {"MA_table_c_bar_c", 44, gradeColour(2, false)},
                          {"MA_table_c_bar_d", 44, gradeColour(3, false)},
                          {"MA_table_c_bar_e", 88, rgb(0xb9801a)}}) {
        draw(out, trophy.name, 324, trophy.high, [&](Canvas& c) {
            glass(c, 0, 0, 40, trophy.high, trophy.colour, 0.95);
            // A fifth of the trophy's colour is mixed into the value field, so that the row holds
            // together.
            glass(c, 40, 0, 284, trophy.high, mix(value, trophy.colour, 0.2));
        });
    }

    // Three tabs under the detail panel: a dim strip, and each tab lit.
    static const char* const tabs[] = {"id", "podium", "cup"};
    draw(out, "MA_table_bottom_bar", 324, 62, [](Canvas& c) {
        c.box(0, 0, 324, 62).fill(rgb(0x1b3d50), rgb(0x061119));
        c.box(0, 0, 324, 1.6).fill(lighter(gold, 0.3));
        for (int i = 0; i < 3; ++i) {
            // Three wells of 98, 108 apart, run from 5 to 319 and leave 5 at either end. The icons
            // stand at 54 + i * 108, the middle of each.
            well(c, 5 + i * 108, 5, 98, 50, 8, 0.5);
            c.layer(0.75, [&] { icon(c, tabs[i], 54 + i * 108, 30, 34); });
        }
    });
    for (int i = 0; i < 3; ++i) {
        // Picture numbers start at 1, the list at 0. The button is 2 wider than its well and so
        // can cover it fully.
        draw(out, "MA_table_p1_btn_" + std::to_string(i + 1), 100, 53, [&](Canvas& c) {
            plate(c, 0, 0, 100, 53, turf);
            icon(c, tabs[i], 50, 26, 38);
        });
    }

    const Colour speed = rgb(0x3aa0ff), strength = rgb(0xff5a4a), skill = rgb(0x4fd06a), breeding = rgb(0xff6fae),
                 line = rgb(0xffc93c);
    // The order ties a colour to a bar number, so strength is 2 in each of the sets below.
    const Colour tones[] = {speed, strength, skill, breeding, line};
    for (int i = 0; i < 5; ++i) {
        std::string number = std::to_string(i + 1);
        power(out, "MA_power_bar" + number, 178, 40, darker(tones[i], 0.3), lighter(tones[i], 0.2));
        // The sets differ in length: the panel has five bars, the result four and the small ones
        // three. The fifth colour therefore has no numbered small bar, and the gold one after the
        // loop supplies it.
        if (i < 4) power(out, "HR_result_power_bar" + number, 168, 34, darker(tones[i], 0.3), lighter(tones[i], 0.2));
        if (i < 3) power(out, "MA_small_power_bar" + number, 151, 18, darker(tones[i], 0.3), lighter(tones[i], 0.2));
    }
    power(out, "MA_small_power_gold", 151, 18, darker(line, 0.3), lighter(line, 0.2));
    struct Piece {
        const char* ending;
        Colour colour;
    };
    // Single pieces of a bar, in the colours of the first three power bars, each in two sizes.
    for (Piece piece : {Piece{"blue", speed}, {"red", strength}, {"green", skill}}) {
        draw(out, std::string("PT_bar_power_") + piece.ending, 17, 18, [&](Canvas& c) {
            c.box(1, 1, 15, 15, 3).fill(ink);
            c.box(2, 2, 13, 13, 2.4).fill(lighter(piece.colour, 0.35), darker(piece.colour, 0.25)).rim(0.5, 0.8);
        });
        draw(out, std::string("ZRC_tv_box_bar_power_") + piece.ending, 23, 34, [&](Canvas& c) {
            // This box has the size and height of a well in ZRC_tv_box_bar, 21 x 26 at y = 4. Laid
            // at 130 + i * 23, a piece fills well i exactly.
            c.box(1, 4, 21, 26, 3.5).fill(ink);
            c.box(2, 5, 19, 24, 2.8)
                .fill(lighter(piece.colour, 0.35), darker(piece.colour, 0.25))
                .gloss(0.2)
                .rim(0.5, 0.8);
        });
    }
    draw(out, "ZRC_tv_box_bar", 362, 34, [](Canvas& c) {
        heading(c, 0, 0, 129, 34, label);
        glass(c, 129, 0, 233, 34, value, 0.92);
        // Ten wells, 23 apart; the last runs from 338 to 359 and stays inside the value field,
        // which ends at 362.
        for (int i = 0; i < 10; ++i) well(c, 131 + i * 23, 4, 21, 26, 3.5);
    });

    draw(out, "RH_bar_selected_light", 811, 60, rowLight);

    // Tabs across a box or the screen: a dark strip, and the chosen tab over it.
    auto strip = [&](const char* name, double wide, double high, int count, double first, double step, double tab) {
        draw(out, name, wide, high, [&](Canvas& c) {
            c.box(0, 0, wide, high, 10).fill(rgb(0x1b3d50), rgb(0x061119)).rim(0.35, 1);
            for (int i = 0; i < count; ++i) well(c, first + i * step, 4, tab, high - 10, 8, 0.45);
        });
    };
    strip("MA_w700_box_btn_bg", 700, 61, 2, 4, 350, 342);
    strip("MA_top_bar_btn_bg", 810, 61, 3, 4, 270, 262);
    struct Tab {
        const char* name;
        double wide;
    };
    // These widths repeat the last argument of the two strip calls above. If one changes, the
    // other has to follow, or the lit tab no longer matches its well.
    for (Tab tab : {Tab{"MA_w700_box_btn_1", 342},
                    {"MA_w700_box_btn_2", 342},
                    {"MA_top_bar_btn_1", 262},
                    {"MA_top_bar_btn_2", 262},
                    {"MA_top_bar_btn_3", 262}}) {
        draw(out, tab.name, tab.wide, 53, [&](Canvas& c) { plate(c, 0, 0, tab.wide, 53, turf); });
    }
}

const Family stable{"stable", drawStable};

void drawResults(Output& out) {
    // The result of the player's own race
    const auto backing = rgb(0x0b1c25);  // or the stable's buttons would show through
    // Both lines fill the 880: 84 + 366 + 86 + 344 above and 43 + 689 + 82 + 66 below. The closing
    // mark comes last because it lies over the fields.
    draw(out, "HR_result_part_1", 880, 90, [&](Canvas& c) {
        c.box(0, 0, 880, 90).fill(backing);
        heading(c, 0, 1, 84, 43, label);
        glass(c, 84, 1, 366, 43, value);
        heading(c, 450, 1, 86, 43, label);
        glass(c, 536, 1, 344, 43, value);
        glass(c, 0, 45, 43, 44, rgb(0x156b41));
        glass(c, 43, 45, 689, 44, value);
        heading(c, 732, 45, 82, 44, label);
        glass(c, 814, 45, 66, 44, value);
        closeMark(c, 851, 25, 19);
    });
    for (bool filled : {true, false}) {
        draw(out, filled ? "HR_result_part_2" : "HR_result_part_2_b", 397, 38, [&](Canvas& c) {
            c.box(0, 0, 397, 38).fill(backing);
            if (filled) heading(c, 0, 0, 151, 38, label);
            // With a label the value starts at 151 and is 245 wide; without one it takes all 396
            // and lets more of the backing through.
            glass(c, filled ? 151 : 0, 0, filled ? 245 : 396, 38, value, filled ? 0.92 : 0.75);
        });
    }
    draw(out, "HR_result_part_3", 800, 42, [](Canvas& c) {
        heading(c, 0, 0, 147, 42, label);
        // Six fields of 90 and one of 113 follow the label: 147 + 540 + 113 = 800.
        for (int i = 0; i < 7; ++i) glass(c, 147 + i * 90, 0, i < 6 ? 90 : 113, 42, value);
    });
    draw(out, "HR_result_part_4", 483, 341, [&](Canvas& c) {
        c.box(0, 0, 483, 341).fill(backing);
        heading(c, 0, 0, 483, 47, label);
        glass(c, 0, 47, 483, 204, value, 0.92);
        heading(c, 0, 251, 483, 44, rgb(0x7a5a14));
        glass(c, 0, 295, 483, 46, value, 0.92);
        // The dividers come last and run from 47 to 295, so they also cross the golden heading at
        // 251 and stop at the bottom row.
        for (double x : {255.0, 362.0}) c.box(x, 47, 1, 248).fill(white.with(0.12));
    });
    draw(out, "RR_result_part_3_b", 880, 99, [](Canvas& c) {
        c.box(0, 0, 880, 99).fill(rgb(0x12303f), rgb(0x07141b));
        c.box(0, 0, 880, 1.5).fill(lighter(gold, 0.3));
    });
    for (bool grass : {true, false}) {
        draw(out, grass ? "HR_tag_grass" : "HR_tag_mud", 98, 44,
             [&](Canvas& c) { glass(c, 0, 0, 98, 44, grass ? rgb(0x1f7d45) : dirt, 0.95); });
    }

    // The bet payout: head, blocks of one and three rows, foot. The game's columns start at 9, 135, 286, 419 and 555.
    auto payout = [&](const char* name, double high, auto body) {
        draw(out, name, 700, high, [&](Canvas& c) {
            c.box(0, 0, 700, high).fill(darker(bronze, 0.1));
            c.box(2, 0, 696, high).fill(rgb(0xf2e6cb));
            body(c);
        });
    };
    auto fields = [](Canvas& c, double top, double high) {
        // Five edges bound four columns, so the loop has to stop one short of the list. Each field
        // ends 1 before the next edge: the first runs from 130 to 283.
        static const double edges[] = {130, 284, 418, 552, 692};
        for (int i = 0; i < 4; ++i) glass(c, edges[i], top, edges[i + 1] - edges[i] - 1, high, value, 0.95);
    };
    draw(out, "BE_payout_box_1", 700, 127, [](Canvas& c) {
        // The box is higher than the picture of 127, so its lower round corners fall outside and
        // the head ends straight where the first block joins.
        c.box(0, 0, 700, 150, 14).fill(lighter(gold, 0.4), bronze);
        c.box(2, 2, 696, 150, 12).fill(rgb(0xf2e6cb));
        c.box(3, 3, 694, 39, 10).fill(lighter(pine, 0.2), darker(pine, 0.3)).gloss(0.12);
        c.box(3, 41, 694, 2.5).fill(gold, darker(bronze, 0.2));
        glass(c, 8, 46, 44, 45, rgb(0x156b41));
        glass(c, 52, 46, 640, 45, value);
        for (double x : {8.0, 130.0, 284.0, 418.0, 552.0})
            heading(c, x, 92, (x == 8 ? 121 : x == 552 ? 140 : x == 130 ? 153 : 133), 35, label);
        closeMark(c, 677, 22, 17);
    });
    payout("BE_payout_box_2", 37, [&](Canvas& c) {
        heading(c, 8, 1, 121, 35, label);
        fields(c, 1, 35);
    });
    payout("BE_payout_box_3", 111, [&](Canvas& c) {
        heading(c, 8, 1, 121, 109, label);
        // Rows of 36 start at 1, 37.5 and 74. The last ends at 110, level with the label beside
        // them, 1 + 109.
        for (int row = 0; row < 3; ++row) fields(c, 1 + row * 36.5, 36);
    });
    draw(out, "BE_payout_box_4", 700, 50, [](Canvas& c) {
        // The counterpart of the head: the box starts at -20, so its upper round corners are cut
        // off and the lower ones show.
        c.box(0, -20, 700, 69, 14).fill(bronze, darker(bronze, 0.3));
        c.box(2, -20, 696, 67, 12).fill(rgb(0xf2e6cb), rgb(0xdccfae));
        // The two fields stand under the last two columns, at the same edges 418 and 552 that
        // fields() uses.
        heading(c, 418, 3, 133, 37, label);
        glass(c, 552, 3, 140, 37, value, 0.95);
    });
}

const Family results{"results", drawResults};

}  // namespace
}  // namespace art
