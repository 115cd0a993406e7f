// Buying, breeding and equipping horses: the buying panel, pedigree boxes, ability factors, colour tags, special coats.
#include <string>

#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// A frame round a 3D view; the view shows through its middle.
void screenFrame(Canvas& c, double x, double y, double wide, double high) {
    // The frame fills the whole canvas, while the four numbers passed in describe just the
    // opening.
    c.box(0, 0, c.width, c.height, 10).fill(lighter(gold, 0.4), darker(bronze, 0.25)).rim(0.6, 1.2);
    c.box(3, 3, c.width - 6, c.height - 6, 8).fill(lighter(pine, 0.18), darker(pine, 0.4));
    // This has to follow the two fills, since it opens a hole in what is already painted. The
    // lines after it trace the rim of the opening.
    c.box(x, y, wide, high, 4).cut();
    c.line(ink, 2.4).line(gold, 1.2);
}

// The stage before the player has drawn a horse: lights, a horseshoe and a question mark.
void emptyStage(Canvas& c, double x, double y) {
    // Covers the whole canvas and not just the stage, so a caller with a larger picture must clip
    // it, as drawHorseBuying() does with inside().
    c.box(0, 0, c.width, c.height).glow(x, y, 290, rgb(0x2a5ca8), rgb(0x060c1c));
    // Sixteen rays at steps of 22.5 degrees make the full circle.
    for (int i = 0; i < 16; ++i)
        c.at(x, y, 1, 1, i * 22.5,
             [&] { c.path("M 0 0 L -26 -300 L 26 -300 Z").glow(0, 0, 280, sky.with(0.3), sky.with(0)); });
    c.ellipse(x, y + 106, 160, 24).fill(sky.with(0.16)).halo(gold.with(0.5), 5).line(gold, 1.6);
    icon(c, "horseshoe", x, y - 4, 180);
    metalWords(c, "?", x - 40, y - 60, 80, 90, 84);
    // The first two numbers are offsets from the centre of the stage, so the stars move along with
    // x and y.
    for (const auto& [right, down, size] : {std::tuple{-150, -70, 13}, {-118, 20, 8}, {140, -92, 9}, {158, -8, 14}})
        starMark(c, x + right, y + down, size, gold);
}

void drawHorseBuying(Output& out) {
    // Left: the events and the facts of the horse; right: the parade, the name, the recruit button.
    draw(out, "BH_buy_horse_bg", 870, 530, [](Canvas& c) {
        c.box(0, 0, 870, 528, 12).fill(lighter(gold, 0.3), darker(bronze, 0.2));
        c.box(1.6, 1.6, 866.8, 524.8, 10).fill(rgb(0x123040, 0.98), rgb(0x081820, 0.98));
        c.box(7, 8, 376, 43, 6).inside([&] { heading(c, 7, 8, 376, 43, rgb(0x8a2a30)); });
        c.box(7, 51, 376, 211, 6).inside([&] { glass(c, 7, 51, 376, 211, rgb(0x24333a), 0.95); });
        for (int row = 0; row < 6; ++row) {
            // The rows start at 264, 307, 350, 393, 436 and 479. They are 42 high with a gap of 1,
            // so the last one ends at 521, within the panel.
            double top = 264 + row * 43;
            // The fourth row holds three pairs of label and value. The columns start at 7, 132 and
            // 257, and the last value is 60 wide instead of 59 so that it ends at 383 like the
            // other rows. The continue skips the single wide pair below.
            if (row == 3) {
                for (int i = 0; i < 3; ++i) {
                    static const double left[] = {7, 132, 257};
                    heading(c, left[i], top, 66, 42, label);
                    glass(c, left[i] + 66, top, i == 2 ? 60 : 59, 42, value);
                }
                continue;
            }
            heading(c, 7, top, 143, 42, label);
            glass(c, 150, top, 233, 42, value);
            // The condition on the row sits in the loop's own test, so just the third row gets
            // these four wells. They start at x 206, 236, 266 and 296.
            for (int style = 0; row == 2 && style < 4; ++style) well(c, 206 + style * 30, top + 11, 26, 21, 6);
        }
        // The clip keeps the stage from painting over the left half. It is 455 wide, like the
        // opening of BH_buy_horse_bg_cover, and the two widths should change together.
        c.box(402, 12, 455, 303, 4).inside([&] { emptyStage(c, 630, 158); });
        c.box(397, 324, 464, 44, 8).inside([&] { heading(c, 397, 324, 464, 44, label); });
        c.box(397, 368, 464, 44, 8).inside([&] { glass(c, 397, 368, 464, 44, value); });
    });
    draw(out, "BH_buy_horse_bg_cover", 483, 318, [](Canvas& c) { screenFrame(c, 14, 7, 455, 304); });
    draw(out, "ZRC_tv_box_bg_cover", 483, 318, [](Canvas& c) { screenFrame(c, 14, 7, 455, 304); });
    draw(out, "ZRC_tv_box_bg", 483, 318,
         [](Canvas& c) { c.box(2, 2, 479, 314, 9).fill(rgb(0x0a1a22), rgb(0x04090c)); });
    draw(out, "BH_10draw_box", 466, 396, [](Canvas& c) {
        c.box(0, 0, 466, 395, 12).fill(lighter(gold, 0.4), darker(bronze, 0.2)).rim(0.5, 1.2);
        c.box(3, 3, 460, 389, 10).fill(rgb(0x0a1a22, 0.98));
        // Ten rows at a pitch of 38, the last from 354 to 391, just inside the dark field that
        // ends at 392. The two tones alternate to keep the rows apart.
        for (int i = 0; i < 10; ++i) glass(c, 12, 12 + i * 38, 442, 37, i % 2 ? value : rgb(0x1c3846), 0.98);
    });
    // As high as the pitch of the rows in BH_10draw_box and 4 wider than a row, so it can reach 2
    // beyond it at either side.
    draw(out, "BH_10draw_selecting_light", 446, 38, [](Canvas& c) {
        c.box(2.5, 2.5, 441, 33, 6)
            .fill(rgb(0xffe45e, 0.2), rgb(0xffe45e, 0.06))
            .halo(rgb(0xffd23c, 0.6), 2.2)
            .line(rgb(0xfff6c8), 1.6);
    });
    draw(out, "BH_btn_buy_horse_ad", 361, 97, [](Canvas& c) {
        plate(c, 0, 0, 361, 97, rgb(0xb9801a), 18);
        icon(c, "buy horse", 66, 46, 78);
        icon(c, "right", 330, 46, 34);
    });
    struct Recruit {
        const char* name;
        Colour face;
        // Whether the button gets a diamond and a well for the number beside it.
        bool priced;
    };
    // The first entry has to name its type, because the compiler takes the type of the list from
    // it; the others can then do with bare braces.
    for (Recruit item : {Recruit{"BH_btn_buy_horse_diamond", turf, true},
                         {"BH_btn_buy_horse_diamond_vip", rgb(0xe0b040), true},
                         {"BH_btn_buy_horse_ad_2", rgb(0x24589c), false},
                         {"BH_btn_buy_horse_ad_2_dark", rgb(0x3a434a), false}}) {
        draw(out, item.name, 206, 89, [&](Canvas& c) {
            plate(c, 0, 0, 206, 89, item.face, 15);
            if (!item.priced) return;
            well(c, 78, 44, 96, 33, 8);
            icon(c, "diamond", 54, 60, 38);
        });
    }
    draw(out, "ZRC_buy_horse_bar_1", 374, 43, [](Canvas& c) {
        // The three pairs join without gaps: 67 + 57 ends at 124, 67 + 58 more at 249, and the
        // last at 374, the full width.
        static const double left[] = {0, 124, 249};
        for (int i = 0; i < 3; ++i) {
            heading(c, left[i], 0, 67, 42, label);
            glass(c, left[i] + 67, 0, i == 0 ? 57 : 58, 42, value);
        }
    });
    draw(out, "ZRC_buy_horse_bar_2", 374, 43, [](Canvas& c) {
        heading(c, 0, 0, 142, 42, label);
        glass(c, 142, 0, 232, 42, value);
    });
}

// Drawing functions in this file are grouped into three families; this one covers the buying
// panel, its buttons and the frames for the view.
const Family buying{"horse_buying", drawHorseBuying};

void drawBreeding(Output& out) {
    // The heights double from step to step, so two boxes of one size stack to the height of the
    // next. With the two colours this makes eight pictures.
    for (int high : {30, 60, 120, 240}) {
        for (bool sire : {true, false}) {
            draw(out, "BN_mating_bar_w200xh" + std::to_string(high) + (sire ? "_blue" : "_pink"), 200, high,
                 [&](Canvas& c) {
                     glass(c, 0, 0, 200, high, sire ? rgb(0x1f5aa0) : rgb(0xa83a68));
                     // A brighter strip of 4 along the left edge, painted over the glass.
                     c.box(0, 0, 4, high)
                         .fill(sire ? rgb(0x8ccaff) : rgb(0xffb0cc), sire ? rgb(0x3a86d8) : rgb(0xe0608c));
                 });
        }
    }
    struct Marker {
        const char* name;
        Colour colour;
    };
    for (Marker marker :
         {Marker{"BN_mating_bar_light_red", rgb(0xff4a3c)}, {"BN_mating_bar_light_yellow", rgb(0xffd83c)}}) {
        // Has the size of the smallest pedigree box, 200 x 30, so it can lie on one without
        // scaling.
        draw(out, marker.name, 200, 30, [&](Canvas& c) {
            c.box(2, 1.5, 196, 27, 5)
                .fill(marker.colour.with(0.28), marker.colour.with(0.14))
                .halo(marker.colour.with(0.6), 1.2)
                .line(lighter(marker.colour, 0.5), 1.8);
        });
    }
    draw(out, "BN_mating_heading_btn", 100, 42, [](Canvas& c) { plate(c, 0, 0, 100, 42, rgb(0x24589c)); });
    draw(out, "BN_mating_heading_w400x48_2", 400, 48, [](Canvas& c) { heading(c, 0, 0, 400, 46); });
    // Despite the w400 in its name this picture is 477 wide. The close mark at x 438 stands in the
    // part beyond 400, which the variant ending in _2 does without.
    draw(out, "BN_mating_heading_w400x48", 477, 48, [](Canvas& c) {
        heading(c, 0, 0, 477, 46);
        closeMark(c, 438, 23, 19);
    });

    // What a pedigree hands down
    struct Factor {
        // Completes the picture's name and, where there is no icon, is also the text painted on
        // the badge. Renaming such a factor therefore changes what the player reads.
        const char* ending;
        const char* icon;  // none: its letter
        Colour face;
    };
    for (Factor factor : {Factor{"SP", "bolt", rgb(0x24589c)},
                          {"ST", "heart", rgb(0x8a2a30)},
                          {"S", "gate", turf},
                          {"C", nullptr, plum},
                          {"T", nullptr, rgb(0x1d7f8a)},
                          {"F", "forward", rgb(0xa87414)},
                          {"B", "ease", rgb(0x24589c)},
                          {"Q", "clock", rgb(0xa87414)},
                          {"L", "history", slate},
                          {"M", "flag", rgb(0x8a5530)},
                          {"grass", "grass", rgb(0x14593c)},
                          {"mud", "horseshoe", rgb(0x8a5530)},
                          {"rain", "rain", rgb(0x2a5a8a)}}) {
        draw(out, std::string("BN_mating_factor_") + factor.ending, 38, 30, [&](Canvas& c) {
            c.box(1, 1, 36, 27, 7)
                .fill(ink)
                .box(2, 2, 34, 25, 6)
                .fill(lighter(factor.face, 0.2), darker(factor.face, 0.35))
                .rim(0.5, 1);
            // Returning here ends the painter after the letter, so icon() is not reached with a
            // null name. In this table that concerns C and T.
            if (!factor.icon) return words(c, factor.ending, 4, 2, 30, 25, 22);
            icon(c, factor.icon, 19, 14.5, 24);
        });
    }
}

const Family breeding{"breeding", drawBreeding};

// Tags with the colours of a horse's equipment: the game tints the white layers and lays them on the backgrounds.
void drawColourTags(Output& out) {
    // Both backgrounds use this one painter. They share the 44 x 40 canvas with the white layers,
    // so the layers fit without an offset; their field from 7, 7 to 37, 33 lies inside the grey
    // one.
    auto back = [](Canvas& c) {
        c.box(1, 1, 42, 38, 7).fill(ink);
        c.box(2, 2, 40, 36, 6).fill(lighter(gold, 0.45), darker(bronze, 0.15));
        c.box(4, 4, 36, 32, 4).fill(rgb(0x8b979e), rgb(0x6b777e));
    };
    drawPixels(out, "IT_table_color_select_tag_1_bg", 44, 40, back);
    drawPixels(out, "IT_table_color_select_tag_2_bg", 44, 40, back);
    drawPixels(out, "IT_table_color_select_tag_1", 44, 40,
               [](Canvas& c) { c.box(7, 7, 30, 26, 3).fill(white, rgb(0xd8d8d8)); });
    // This triangle and the one of tag_2b meet along the diagonal from 37, 7 to 7, 33. Together
    // they cover the same field as the single layer of tag_1, so one tag can show two colours.
    drawPixels(out, "IT_table_color_select_tag_2a", 44, 40,
               [](Canvas& c) { c.path("M7 7 L37 7 L7 33 Z").fill(white, rgb(0xd8d8d8)); });
    drawPixels(out, "IT_table_color_select_tag_2b", 44, 40,
               [](Canvas& c) { c.path("M37 7 L37 33 L7 33 Z").fill(white, rgb(0xd8d8d8)); });

    // A small badge in the corner of the sex icon: zebra, leopard, panda, giraffe, gold, black leopard, tiger,
    // dalmatian, captain, ice, flame, bat.
    struct Coat {
        Colour ground, mark;
        // Drawn in a field of 16 x 16, the square around the badge.
        const char* path;
        // The width of the stroke; 0 means that the path is filled instead.
        double line;
    };
    // The position decides the file name: entry 0 becomes PT_icon_horse14 and entry 11
    // PT_icon_horse25. Inserting a coat in the middle would shift the names of those after it.
    const Coat coats[] = {
        {white, ink, "M3 2 L7 14 M8 1 L12 15 M13 2 L15 10", 2},
        {rgb(0xf0b850), rgb(0x5a3010), "O 5 5 1.8 O 11 4 1.8 O 8 9 1.8 O 4 12 1.6 O 12 12 1.8", 0},
        {white, ink, "O 4.5 4 2.6 O 11.5 4 2.6 O 5.5 9 1.8 O 10.5 9 1.8", 0},
        {rgb(0xf2cf8a), rgb(0x9a5a24), "R 2 3 5 5 1 R 9 2 5 4 1 R 4 10 4 4 1 R 10 8 4 5 1", 0},
        {gold, rgb(0xfff2b0), "M8 2 L9.7 6 L14 6.3 L10.6 9 L11.8 13.4 L8 11 L4.2 13.4 L5.4 9 L2 6.3 L6.3 6 Z", 0},
        {rgb(0x2c2c34), rgb(0x7a7a88), "O 5 5 1.6 O 11 4 1.6 O 8 9 1.6 O 4 12 1.4 O 12 12 1.6", 0},
        {rgb(0xf08a2c), ink, "M2 4 L8 6 M2 8 L7 9 M14 5 L9 7 M14 9 L9 10 M5 13 L11 13", 1.8},
        {white, ink, "O 4 5 1.5 O 9 3.5 1.2 O 12 7 1.7 O 6 10 1.7 O 11 12.5 1.3", 0},
        {rgb(0x2050b0), white, "M8 2 L9.7 6 L14 6.3 L10.6 9 L11.8 13.4 L8 11 L4.2 13.4 L5.4 9 L2 6.3 L6.3 6 Z", 0},
        {rgb(0xa8e4ff), white, "M8 2 L8 14 M3 5 L13 11 M13 5 L3 11", 1.8},
        {rgb(0xd03018), rgb(0xffd23c), "M8 2 C12 6 13 9 11 12 C10 14 6 14 5 12 C3 9 7 7 8 2 Z", 0},
        {rgb(0x38284c), rgb(0xffd23c),
         "M1 6 C4 4 6 6 8 8 C10 6 12 4 15 6 C13 8 12 11 10 10 L8 13 L6 10 C4 11 3 8 1 6 Z", 0}};
    for (int i = 0; i < 12; ++i) {
        drawPixels(out, "PT_icon_horse" + std::to_string(i + 14), 32, 32, [&](Canvas& c) {
            // Moves the 16 x 16 field to 15, 15, so the badge sits in the lower right corner of
            // the 32 x 32 picture and the rest stays empty.
            c.at(15, 15, 1, 1, 0, [&] {
                c.circle(8, 8, 8).fill(ink);
                // A radius of 7 on the dark disc of 8 leaves a rim of 1. The mark is painted
                // inside this smaller circle, so stripes that run past it do not touch the rim.
                c.circle(8, 8, 7).fill(coats[i].ground).inside([&] {
                    c.path(coats[i].path);
                    if (coats[i].line > 0) {
                        c.line(coats[i].mark, coats[i].line);
                    } else {
                        c.fill(coats[i].mark);
                    }
                });
            });
        });
    }
}

const Family tags{"colour_tags", drawColourTags};

}  // namespace
}  // namespace art
