// Table cells and column headings. Their names carry the width: BR_bar_w165_black is a dark cell 165 wide.
#include <map>
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Paints the backgrounds of table cells in the widths and tones that the lists name, the matching
// headings, some cells with fields for smaller parts, and the sorting arrows. A group in bars
// names its tone by a key, and drawCells() uses that key twice: to look up the colour in tones and
// to build the picture's name.
struct Cells {
    const char* tone;
    // The list does not own its numbers. It works because bars is a constant that lives as long as
    // the program; a Cells copied from a temporary would point at numbers that are gone.
    std::initializer_list<int> widths;
};

// Looked up with at(), which throws for an unknown key, so a tone used in bars must be entered
// here first.
const std::map<std::string, Colour> tones = {
    {"black", value},       {"dark", rgb(0x060f15)}, {"green", rgb(0x156b41)}, {"blue", rgb(0x1d4f8f)},
    {"red", rgb(0xa52431)}, {"gold", rgb(0xb9801a)}, {"grand", rgb(0x5c3a8a)},
};

const Cells bars[] = {
    {"black", {61, 86, 99, 121, 124, 165, 197, 248, 297, 496}},
    {"dark", {88, 253}},
    {"green", {61, 253}},
    {"blue", {88, 197}},
    {"red", {61, 253}},
    {"gold", {43}},
    {"grand", {197}},
};

void drawCells(Output& out) {
    for (const Cells& group : bars) {
        for (int width : group.widths) {
            draw(out, "BR_bar_w" + std::to_string(width) + "_" + group.tone, width, 60,
                 [&](Canvas& c) { glass(c, 0, 0, width, 60, tones.at(group.tone)); });
        }
    }
    draw(out, "BR_bar_w496_h120_black", 496, 120, [](Canvas& c) { glass(c, 0, 0, 496, 120, tones.at("black")); });
    for (int width : {52, 61, 86, 99, 121, 124, 165, 197, 248, 253, 297, 496}) {
        draw(out, "BR_heading_w" + std::to_string(width), width, 46, [&](Canvas& c) { heading(c, 0, 0, width, 46); });
    }

    // Behind the distance of a race: the turf or dirt on which it is run.
    auto course = [&](const char* name, Colour tone, const char* blades) {
        draw(out, name, 102, 60, [&](Canvas& c) {
            glass(c, 0, 0, 102, 60, tone, 0.95);
            c.box(1, 1, 100, 57).inside([&] {
                for (int i = 0; i < 13; ++i) {
                    // Thirteen tufts, 8.3 apart, from x -2 to 97.6, at heights that cycle through
                    // 44, 46 and 48. The outer ones may cross the edge, because inside() clips
                    // them to the cell.
                    c.at(i * 8.3 - 2, 44 + i % 3 * 2, 1, 1, 0,
                         [&] { c.path(blades).fill(lighter(tone, 0.35).with(0.8), darker(tone, 0.1)); });
                }
            });
        });
    };
    course("BR_bar_w102_grass", turf, "M0 16 L1 5 L3 11 L5 1 L6 11 L9 4 L9 16 Z");
    course("BR_bar_w102_mud", dirt, "O 3 9 3.2 O 8 13 2.4");

    // Four running-style places, 26 units apart.
    draw(out, "BR_bar_w107_blue", 107, 60, [](Canvas& c) {
        glass(c, 0, 0, 107, 60, rgb(0x1d4f8f));
        // The places start at x 3.5, 29.5, 55.5 and 81.5; the last ends at 104.5 of 107.
        for (int i = 0; i < 4; ++i) well(c, 3.5 + i * 26, 19, 23, 22, 5);
    });
    // Fields for small bars. They must lie at the heights at which the lists draw those bars.
    draw(out, "BR_bar_w155_S2", 155, 60, [](Canvas& c) {
        glass(c, 0, 0, 155, 60, tones.at("black"));
        for (int i = 0; i < 3; ++i) well(c, 2, 2 + i * 19, 151, 17.5, 4);
    });
    for (int lines : {2, 3}) {
        // The number in the name is one less than the number of lines: two lines give S1, three
        // give S2.
        draw(out, "BR_bar_w218_S" + std::to_string(lines - 1), 218, 60, [&](Canvas& c) {
            glass(c, 0, 0, 218, 60, tones.at("black"));
            for (int line = 0; line < lines; ++line) {
                // Two lines start at 10 and 32, three at 3, 21 and 39.
                const double top = lines == 2 ? 10 + line * 22 : 3 + line * 18;
                for (int i = 0; i < 10; ++i) well(c, 5 + i * 17, top + 1, 15, 15, 3);
            }
        });
    }
    draw(out, "BR_bar_w146_boom", 146, 60, [](Canvas& c) {
        glass(c, 0, 0, 146, 60, tones.at("black"));
        c.box(3, 7, 140, 45, 9).halo(gold.with(0.6), 3).fill(darker(orange, 0.1), darker(red, 0.3)).inside([&] {
            c.star(73, 30, 110, 18, 0.2).fill(gold.with(0.25));
        });
        // Drawn after inside(), so the rays of the star do not cover the edge.
        c.line(lighter(gold, 0.3), 2);
        for (double x : {57, 73, 89}) starMark(c, x, 8, x == 73 ? 7.5 : 5.5, rgb(0xffd23c));
    });

    draw(out, "BR_arrow_bg", 35, 12, [](Canvas& c) {  // both arrows unlit: the column can be sorted
        c.box(0, 0, 35, 12, 4).fill(rgb(0x02090c, 0.55));
        c.path("M8.5 3 L14 9.3 L3 9.3 Z M24.5 9 L30 2.7 L19 2.7 Z").fill(rgb(0xffffff, 0.4));
    });
    for (bool up : {true, false}) {
        draw(out, up ? "BR_arrow_up" : "BR_arrow_down", 15, 10, [&](Canvas& c) {
            c.path(up ? "M7.5 1.5 L13.5 8.5 L1.5 8.5 Z" : "M7.5 8.5 L13.5 1.5 L1.5 1.5 Z")
                .line(ink, 1.5)
                .fill(lighter(gold, 0.4), gold);
        });
    }
}

const Family cells{"cells", drawCells};

}  // namespace
}  // namespace art
