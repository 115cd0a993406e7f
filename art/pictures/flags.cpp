// Flags of the racing countries: large in the race facts, small and round at a corner of a level spot.
#include <cmath>
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Each fills a field of 60 x 40.
void unionJack(Canvas& c) {
    c.box(0, 0, 60, 40).fill(rgb(0x1a2f7a));
    // The diagonals come first, because the upright cross of the next line has to lie over them.
    // In both lines the narrow red goes on the wide white, which leaves white borders.
    c.path("M0 0 L60 40 M60 0 L0 40").line(white, 8).line(rgb(0xcf142b), 2.8);
    c.path("M30 0 L30 40 M0 20 L60 20").line(white, 13).line(rgb(0xcf142b), 7.6);
}

void australia(Canvas& c) {
    c.box(0, 0, 60, 40).fill(rgb(0x12246e));
    // Half scale turns the 60 x 40 field into 30 x 20, which is just the upper left quarter.
    c.box(0, 0, 30, 20).inside([&] { c.at(0, 0, 0.5, 0.5, 0, [&] { unionJack(c); }); });
    c.star(15, 30, 5.5, 7, 0.45).fill(white);
    for (auto [x, y] : {std::pair{45.0, 7.0}, {38.0, 17.0}, {52.0, 15.0}, {45.0, 33.0}})
        c.star(x, y, 3.4, 7, 0.45).fill(white);
    c.star(48.5, 22, 1.8).fill(white);
}

void france(Canvas& c) {
    c.box(0, 0, 20, 40).fill(rgb(0x1f3f94));
    c.box(20, 0, 20, 40).fill(white);
    c.box(40, 0, 20, 40).fill(rgb(0xe0303c));
}

void emirates(Canvas& c) {
    // The stripes are 13.4 high but start 13.3 apart. The small overlap keeps a seam from showing
    // between them.
    c.box(0, 0, 60, 13.4).fill(rgb(0x0a7a3c));
    c.box(0, 13.3, 60, 13.4).fill(white);
    c.box(0, 26.6, 60, 13.4).fill(rgb(0x14181a));
    // Painted last, because it covers the left ends of the three stripes.
    c.box(0, 0, 16, 40).fill(rgb(0xe0202c));
}

void hongKong(Canvas& c) {
    c.box(0, 0, 60, 40).fill(rgb(0xde2a1e));
    for (int i = 0; i < 5; ++i) {
        // Five petals at steps of 72 degrees make a full turn. The petal is described once,
        // pointing up from the origin, and at() moves it to the middle.
        c.at(30, 20, 1, 1, i * 72.0, [&] {
            c.path("M0 -1 C-8 -5 -7 -14 1 -15 C7 -13 5 -8 2.5 -6 C4 -4 2 -2 0 -1 Z").fill(white);
            c.star(0.4, -9, 1.5).fill(rgb(0xde2a1e));
        });
    }
}

void japan(Canvas& c) {
    c.box(0, 0, 60, 40).fill(white);
    c.circle(30, 20, 11.5).fill(rgb(0xc4122f));
}

void macau(Canvas& c) {
    c.box(0, 0, 60, 40).fill(rgb(0x0a7a5c));
    c.path(
         "M30 9 C25 15 25 21 30 25 C35 21 35 15 30 9 Z M28 24 C21 23 18 18 19 13 C24 14 28 18 28 24 Z M32 24 C39 23 42 "
         "18 41 13 C36 14 32 18 32 24 Z")
        .fill(white);
    c.path("M20 27 L40 27 M22 30.5 L38 30.5 M25 34 L35 34").line(white, 1.5);
    c.star(30, 5.6, 2.6).fill(rgb(0xffd23c));
    for (double x : {23.0, 37.0}) c.star(x, 8, 1.6).fill(rgb(0xffd23c));
}

void singapore(Canvas& c) {
    c.box(0, 0, 60, 20).fill(rgb(0xe0263a));
    c.box(0, 20, 60, 20).fill(white);
    c.circle(14, 10, 7.4).fill(white);
    // A circle in the ground's colour, moved 3 to the right, leaves a crescent of the white one.
    // At the left it is 3.6 wide, from x 6.6 to 10.2.
    c.circle(17, 10, 6.8).fill(rgb(0xe0263a));
    for (int i = 0; i < 5; ++i) {
        // In radians: 1.2566 is a fifth of a turn, and taking off a quarter turn puts the first
        // star at the top, at 22, 6.
        double angle = i * 1.2566 - 1.5708;
        c.star(22 + std::cos(angle) * 4, 10 + std::sin(angle) * 4, 1.5).fill(white);
    }
}

void unitedStates(Canvas& c) {
    // A stripe is 40 / 13, about 3.08, but is painted 3.2 high so that no gap shows. Even numbers
    // are red, so the first and the last stripe are red.
    for (int i = 0; i < 13; ++i) c.box(0, i * 40 / 13.0, 60, 3.2).fill(i % 2 ? white : rgb(0xb8243a));
    // The height of 21.6 just covers seven stripes, 7 * 3.08 = 21.5.
    c.box(0, 0, 27, 21.6).fill(rgb(0x26306a));
    for (int row = 0; row < 4; ++row) {
        for (int i = 0; i < 5; ++i) c.star(3.2 + i * 5.1, 3 + row * 5.2, 1.6).fill(white);
    }
}

struct Flag {
    const char* name;
    // Expects the 60 x 40 field at the origin; drawFlags() scales and places it.
    void (*paintIt)(Canvas&);
    double middle;  // x of the part that the round flag shows
};

const Flag flags[] = {
    {"Australia", australia, 28},
    {"Dubai", emirates, 24},
    {"France", france, 30},
    {"HongKong", hongKong, 30},
    {"Japan", japan, 30},
    {"Macau", macau, 30},
    {"Singapore", singapore, 22},
    {"United_Kingdom", unionJack, 30},
    {"United_States", unitedStates, 24},
};

void drawFlags(Output& out) {
    for (const Flag& flag : flags) {
        draw(out, std::string("FL_flag_") + flag.name, 58, 43, [&](Canvas& c) {
            c.box(1, 2, 56, 38, 4).shadow(0, 1, 1, 0.4).fill(ink);
            c.box(2, 3, 54, 36, 3).inside([&] {
                // At 0.9 the field becomes 54 x 36, exactly the size of the box that clips it.
                c.at(2, 3, 0.9, 0.9, 0, [&] { flag.paintIt(c); });
                c.path("M2 3 L56 3 L56 12 C40 20 20 8 2 16 Z").fill(white.with(0.2));
            });
            c.line(white.with(0.8), 1.2);
        });
        draw(out, std::string("SFL_flag_") + flag.name, 39, 39, [&](Canvas& c) {
            c.circle(19.5, 19, 18).shadow(0, 1, 1, 0.4).fill(ink);
            c.circle(19.5, 19, 17).fill(lighter(gold, 0.5), darker(bronze, 0.1));
            c.circle(19.5, 19, 14.6).inside([&] {
                // Puts the chosen middle at x 19.5, the centre of the disc: for 24 the flag starts
                // at 19.5 - 18.72 = 0.78. The disc has a radius of 14.6, so middle must stay
                // between about 18.8 and 41.2, or the flag leaves a gap at one side.
                c.at(19.5 - flag.middle * 0.78, 3.4, 0.78, 0.78, 0, [&] { flag.paintIt(c); });
                c.ellipse(15, 8, 15, 8).fill(white.with(0.28), white.with(0.03));
            });
            c.line(ink.with(0.8), 1);
        });
    }
}

const Family family{"flags", drawFlags};

}  // namespace
}  // namespace art
