// What lies over a race: controls, gate game, bars, whip rhythm, mini map, position strip and bet strip.
#include <cmath>
#include <string>

#include "kit/parts.h"
#include "kit/racehorse.h"
#include "kit/scatter.h"

namespace art {
namespace {

using namespace paint;

// A round control of clear glass with a golden ring, so that the race stays in sight behind it.
void control(Canvas& c, double size, Colour face) {
    double middle = size / 2, ring = size / 2 - 3;
    c.circle(middle, middle - 1, ring)
        .shadow(0, 2, 2, 0.35)
        .line(ink, 3)
        .fill(lighter(face, 0.25).with(0.62), darker(face, 0.4).with(0.72));
    c.circle(middle, middle - 1, ring - 3).line(lighter(gold, 0.4), 4);
    c.circle(middle, middle - 1, ring - 6).line(darker(bronze, 0.2), 1.4);
    c.ellipse(middle * 0.82, middle * 0.5, ring * 0.62, ring * 0.3).fill(white.with(0.34), white.with(0.02));
}

void sign(Canvas& c, const char* path, double x, double y, double size, Colour colour) {
    c.at(x, y, size / 48, size / 48, 0,
         [&] { c.path(path).shadow(0, 1.5, 1, 0.4).line(ink, 5).fill(lighter(colour, 0.4), colour).rim(0.5, 1.2); });
}

constexpr const char* twoUp = "M0 -22 L20 -4 L20 8 L0 -9 L-20 8 L-20 -4 Z M0 -2 L20 16 L20 28 L0 11 L-20 28 L-20 16 Z";
constexpr const char* arrowLeft = "M-20 0 L4 -21 L4 -8 L20 -8 L20 8 L4 8 L4 21 Z";

void drawRaceControls(Output& out) {
    draw(out, "RA_btn_fast", 195, 195, [](Canvas& c) {
        control(c, 195, turf);
        sign(c, twoUp, 97, 92, 104, gold);
    });
    draw(out, "RA_btn_slow", 195, 195, [](Canvas& c) {
        control(c, 195, blue);
        c.at(0, 189, 1, -1, 0, [&] { sign(c, twoUp, 97, 92, 104, sky); });
    });
    for (bool left : {true, false}) {
        draw(out, left ? "RA_btn_left" : "RA_btn_right", 105, 105, [&](Canvas& c) {
            control(c, 105, turf);
            c.at(left ? 0 : 105, 0, left ? 1 : -1, 1, 0, [&] { sign(c, arrowLeft, 52, 51, 58, gold); });
        });
        draw(out, left ? "RA_btn_whip_L" : "RA_btn_whip_R", 195, 195, [&](Canvas& c) {
            control(c, 195, red);
            c.at(left ? 195 : 0, 0, left ? -1 : 1, 1, 0, [&] {
                icon(c, "whip", 97, 92, 104);
                c.path("M120 40 C134 48 142 60 144 74 M130 28 C148 38 158 54 160 72").line(ink, 7).line(gold, 4);
            });
        });
    }
    for (double size : {195.0, 105.0}) {
        draw(out, size > 150 ? "RA_btn_light_1" : "RA_btn_light_2", size, size, [&](Canvas& c) {
            double middle = size / 2;
            c.circle(middle, middle - 1, middle - 9)
                .glow(middle, middle, middle, rgb(0xfff3a8, 0.1), rgb(0xffe45e, 0.55))
                .halo(rgb(0xffe45e, 0.75), 5)
                .line(white, 3);
        });
    }
    draw(out, "ZV_btn_stop", 195, 195, [](Canvas& c) {
        control(c, 195, red);
        sign(c, "M-9 -22 L9 -22 L22 -9 L22 9 L9 22 L-9 22 L-22 9 L-22 -9 Z", 97, 93, 130, red);
        metalWords(c, "STOP", 44, 63, 107, 60, 42, white);
    });
    static const char* const count[] = {"GO!", "1", "2", "3"};
    for (int i = 0; i < 4; ++i) {
        draw(out, i == 0 ? "countdown_go" : "countdown_" + std::to_string(i), 146, 130, [&](Canvas& c) {
            metalWords(c, count[i], 3, 0, 140, 124, i == 0 ? 78 : 126, i == 0 ? rgb(0x5fd86a) : gold);
        });
    }
}

const Family controls{"race_controls", drawRaceControls};

void drawGateGame(Output& out) {
    // The scale is 300 long and starts 62 from the left; the arrows meet on its middle line at 186.
    draw(out, "GS_inGameMenu_ReadyStartBG", 424, 225, [](Canvas& c) {
        c.box(2, 2, 420, 219, 18).shadow(0, 1.5, 2, 0.5).fill(ink);
        c.box(4, 4, 416, 214, 16).fill(lighter(gold, 0.4), darker(bronze, 0.2)).rim(0.5, 1.2);
        c.box(8, 8, 408, 206, 13).fill(rgb(0x8fd0f4), rgb(0xd6f1fb)).inside([&] {
            c.box(0, 92, 424, 50).fill(rgb(0x6cc04f), rgb(0x3f9a42));
            for (int i = 0; i < 8; ++i) {  // the starting gate
                double x = 12 + i * 51;
                c.box(x, 40, 43, 88, 2).fill(rgb(0x35506a, 0.55));
                c.at(x + 2, 62, 1, 1, 0, [&] {
                    c.path("M0 0 L18 6 L18 46 L0 52 Z M40 0 L22 6 L22 46 L40 52 Z")
                        .line(ink, 2)
                        .fill(white, rgb(0xbcc9d2));
                });
                c.box(x + 43, 30, 8, 104, 2).line(ink, 1.6).fill(lighter(turf, 0.2), darker(turf, 0.3));
            }
            c.box(0, 24, 424, 18).fill(lighter(turf, 0.1), darker(turf, 0.35));
            c.box(0, 140, 424, 90).fill(rgb(0x0b1d27), rgb(0x14323f));
            c.box(0, 139, 424, 2).fill(gold);
        });
        for (int i = 0; i <= 30; ++i) {
            double length = i % 5 == 0 ? 34 : 18;
            c.box(61.2 + i * 10, 186 - length / 2, 1.6, length).fill(white.with(i % 5 == 0 ? 0.75 : 0.4));
        }
        c.box(58, 183.5, 308, 5, 2.5).fill(lighter(gold, 0.4), gold);
    });
    for (bool upper : {true, false}) {
        draw(out, upper ? "GS_ReadyStart_upMark" : "GS_ReadyStart_downMark", 27, 33, [&](Canvas& c) {
            c.path(upper ? "M13.5 31 L2 16 L8 16 L8 2 L19 2 L19 16 L25 16 Z"
                         : "M13.5 2 L2 17 L8 17 L8 31 L19 31 L19 17 L25 17 Z");
            c.line(ink, 3).fill(lighter(red, 0.35), red).rim(0.6, 1);
        });
    }
    draw(out, "GS_tag_gate", 169, 105, [](Canvas& c) {
        c.box(2, 2, 165, 99, 14).shadow(0, 1.5, 2, 0.5).fill(lighter(gold, 0.4), bronze);
        c.box(4.5, 4.5, 160, 94, 12).fill(lighter(pine, 0.15), darker(pine, 0.45)).gloss(0.12);
        well(c, 14, 52, 141, 38, 8, 0.6);
    });
    draw(out, "WH_guideline_ready_bar_w400", 400, 62, [](Canvas& c) {
        c.box(0, 0, 400, 62, 9).fill(rgb(0x0b1d27), rgb(0x14323f)).rim(0.3, 1);
        for (int i = 0; i <= 30; ++i)
            c.box(49 + i * 10, 31 - (i % 5 ? 8 : 15), 1.6, i % 5 ? 16 : 30).fill(white.with(0.5));
        c.box(46, 28.5, 308, 5, 2.5).fill(lighter(gold, 0.4), gold);
        c.path(
             "M200 29 L190 15 L195 15 L195 3 L205 3 L205 15 L210 15 Z M200 33 L190 47 L195 47 L195 59 L205 59 L205 "
             "47 L210 47 Z")
            .line(ink, 2.6)
            .fill(lighter(red, 0.2), red);
        icon(c, "yes", 248, 31, 26);
    });
}

const Family gate{"gate_game", drawGateGame};

// A filled bar with ten parts.
void fillBar(Canvas& c, double wide, double high, Colour from, Colour to, double part) {
    c.box(0, 0, wide, high, 4).fillAcross(from, to);
    c.box(0, 0, wide, high, 4).fill(white.with(0.4), rgb(0, 0.25));
    for (double x = part; x < wide - 2; x += part) c.box(x, 0, 1.4, high).fill(rgb(0, 0.3));
}

void drawRaceGauges(Output& out) {
    constexpr double length = 600;  // of the speed bar; it starts 67 from the screen's left edge
    draw(out, "SP_PWR_bg", 680, 50, [](Canvas& c) {
        c.box(-12, 0, 688, 48, 11).fill(lighter(gold, 0.3).with(0.9), darker(bronze, 0.1).with(0.9));
        c.box(-12, 1.5, 686.5, 45, 10).fill(rgb(0x163544, 0.88), rgb(0x07141b, 0.9));
        well(c, 65, 4, length + 4, 26, 5, 0.8);
        well(c, 65, 30, length + 4, 17, 4, 0.8);
        icon(c, "race", 34, 23, 46);
    });
    draw(out, "SP_SP_bar", length, 22, [](Canvas& c) { fillBar(c, length, 22, rgb(0x2f7fe0), rgb(0x8fd4ff), 60); });
    draw(out, "SP_GREEN_bar", length, 22, [](Canvas& c) {
        c.box(0, 0, length, 22).fill(rgb(0x8dff7a, 0.72), rgb(0x2fc24a, 0.72));
        c.box(0, 0, length, 2).fill(white.with(0.9));
        c.box(0, 20, length, 2).fill(white.with(0.9));
    });
    draw(out, "SP_PWR_bar", length, 16, [](Canvas& c) { fillBar(c, length, 16, rgb(0xe0352c), rgb(0xffc04a), 60); });
    draw(out, "SP_ST_bg", 82, 80, [](Canvas& c) {
        c.box(-12, 0, 93, 79, 12).fill(lighter(gold, 0.3).with(0.9), darker(bronze, 0.1).with(0.9));
        c.box(-12, 1.5, 91.5, 76, 11).fill(rgb(0x163544, 0.92), rgb(0x07141b, 0.94));
        well(c, 6, 4, 70, 72, 8, 0.9);
    });
    draw(out, "SP_ST_bar", 68, 70, [](Canvas& c) {
        c.box(0, 0, 68, 70, 7).fill(rgb(0xffd25a), rgb(0xe0591e)).gloss(0.2);
        for (double y = 14; y < 70; y += 14) c.box(0, y, 68, 1.2).fill(rgb(0, 0.2));
    });
    draw(out, "SP_style_place_bg", 125, 35, [](Canvas& c) {
        c.box(0, 0, 124, 34, 9).fill(rgb(0x163544, 0.88), rgb(0x07141b, 0.9)).rim(0.35, 1);
        for (int i = 0; i < 4; ++i) well(c, 14 + i * 27.5, 4, 25, 26, 6);
    });
    draw(out, "SP_guideline_zoom_in_2", 266, 34, [](Canvas& c) {
        c.box(0, 0, 266, 33, 10).fill(lighter(gold, 0.4), darker(bronze, 0.1));
        c.box(2, 2, 262, 29, 8).fill(lighter(pine, 0.1), darker(pine, 0.4));
        c.box(62, 0, 194, 33, 4).cut();
        c.line(ink.with(0.8), 2).line(gold, 1);
        icon(c, "race", 31, 16.5, 36);
    });
    draw(out, "SP_guideline_zoom_in_SP_bar_2", 190, 29,
         [](Canvas& c) { fillBar(c, 190, 29, rgb(0x2fc24a), rgb(0xc4ff7a), 19); });
    for (bool warning : {true, false}) {
        double wide = warning ? 229 : 217, high = warning ? 118 : 130;
        draw(out, warning ? "SP_tag_warning" : "SP_tag_speed_explain", wide, high, [&](Canvas& c) {
            if (warning) {
                c.box(3, 3, wide - 6, high - 9, 18)
                    .shadow(0, 2, 2, 0.4)
                    .line(ink, 3)
                    .fill(rgb(0xfff0a0), rgb(0xffb93c))
                    .rim(0.6, 1.6);
                c.box(10, 10, wide - 20, high - 23, 12).line(rgb(0x5a2c08, 0.5), 2);
            } else {
                c.path(
                     "M18 4 L199 4 C207 4 213 10 213 18 L213 92 C213 100 207 106 199 106 L124 106 L108 126 L92 106 "
                     "L18 106 C10 106 4 100 4 92 L4 18 C4 10 10 4 18 4 Z")
                    .shadow(0, 1.5, 1.5, 0.4)
                    .line(lighter(gold, 0.3), 4)
                    .fill(rgb(0x1d4b62, 0.95), rgb(0x0a1d28, 0.95));
            }
        });
    }
    draw(out, "WH_guideline_SP_step", 462, 42, [](Canvas& c) {
        well(c, 0, 0, 462, 41, 8, 1);
        c.box(4, 5, 454, 30, 5).inside([&] {
            fillBar(c, 462, 42, rgb(0x2f7fe0), rgb(0x8fd4ff), 46);
            c.box(160, 0, 146, 42).fill(rgb(0x8dff7a, 0.85), rgb(0x2fc24a, 0.85));
        });
        for (double x : {159.0, 306.0}) c.box(x, 2, 2.4, 37).fill(white);
    });
}

const Family gauges{"race_gauges", drawRaceGauges};

void drawWhipRhythm(Output& out) {
    // The first 60 units hold the whip; a horseshoe under it is the moment to strike.
    auto bar = [](Canvas& c, Colour top, Colour low) {
        c.box(0, 0, 428, 46, 22).fill(lighter(gold, 0.4), darker(bronze, 0.2));
        c.box(2.4, 2.4, 423.2, 41.2, 20).fill(top, low).rim(0.3, 1.2);
    };
    draw(out, "WH_rhythm_bar", 428, 46, [&](Canvas& c) {
        bar(c, rgb(0x173a4c, 0.94), rgb(0x07151d, 0.94));
        c.box(4, 22, 420, 2).fill(white.with(0.25));
        c.circle(18, 23, 17).fill(rgb(0xffd23c, 0.35)).line(rgb(0xffe27a), 2.4);
    });
    draw(out, "WH_rhythm_bar_hit_miss", 428, 46,
         [](Canvas& c) { c.box(0, 0, 428, 46, 22).fill(rgb(0x8a2020, 0.5), rgb(0x3a0808, 0.6)); });
    draw(out, "WH_rhythm_bar_hit_light", 436, 54,
         [](Canvas& c) { c.box(5, 5, 426, 44, 21).halo(rgb(0xffe45e, 0.9), 5).line(white, 2.6); });
    draw(out, "WH_rhythm_bar_sign", 32, 34, [](Canvas& c) { icon(c, "horseshoe", 16, 17, 34); });
    draw(out, "WH_rhythm_bar_horsewhip", 64, 92,
         [](Canvas& c) { c.at(30, 46, 1, 1, -18, [&] { icon(c, "whip", 0, 0, 64); }); });
    draw(out, "WH_rhythm_bar_horsewhip_hit", 64, 92,
         [](Canvas& c) { c.at(32, 58, 1, 1, 62, [&] { icon(c, "whip", 0, 0, 66); }); });
    draw(out, "WH_rhythm_bar_hit_boom", 112, 104, [](Canvas& c) {
        c.star(56, 52, 50, 12, 0.62).line(ink, 3).fill(lighter(gold, 0.5), orange);
        c.star(56, 52, 33, 12, 0.62).fill(white, rgb(0xfff0a8));
    });
    draw(out, "WH_rhythm_bar_good", 112, 38, [](Canvas& c) { metalWords(c, "GOOD!", 2, 0, 108, 36, 33, gold); });
    draw(out, "WH_rhythm_bar_miss", 112, 38,
         [](Canvas& c) { metalWords(c, "MISS", 2, 0, 108, 36, 33, rgb(0x9fb4c4)); });
    draw(out, "WH_guideline_horsewhip_hit", 462, 68, [&](Canvas& c) {
        c.at(17, 12, 1, 1, 0, [&] { bar(c, rgb(0x173a4c), rgb(0x07151d)); });
        c.star(50, 34, 33, 12, 0.66).line(ink, 2.4).fill(lighter(gold, 0.5), orange);
        for (double x : {50.0, 190.0, 330.0}) icon(c, "horseshoe", x, 35, 32);
        c.at(62, 26, 1, 1, 50, [&] { icon(c, "whip", 0, 0, 50); });
        for (double x : {134.0, 274.0, 404.0}) icon(c, "left", x, 35, 18);
    });
}

const Family whipping{"whip_rhythm", drawWhipRhythm};

void drawMiniMap(Output& out) {
    // The game colours this ball with the silks of its runner.
    drawPixels(out, "MM_tag", 32, 32, [](Canvas& c) {
        c.circle(16, 16, 14.5).fill(rgb(0x101010)).circle(16, 16, 13.5).glow(12, 11, 22, white, rgb(0xb8b8b8));
    });

    static const Colour colours[] = {red,    white, blue, gold, turf,          ink,
                                     orange, rose,  sky,  plum, rgb(0x8a9a2c), rgb(0x8a4a24)};
    for (int i = 0; i < 12; ++i) {
        std::string number = std::to_string(i + 1);
        draw(out, "MM_tag" + number, 32, 32, [&](Canvas& c) {
            c.circle(16, 16, 14.5)
                .fill(ink)
                .circle(16, 16, 13.4)
                .glow(11, 10, 24, lighter(colours[i], 0.45), darker(colours[i], 0.25));
        });
        draw(out, "MM_No" + number, 32, 32,
             [&](Canvas& c) { c.textIn(number, 3, 2, 26, 27, 21).line(ink, 3.6).fill(white); });
        draw(out, "RB_no" + number, 42, 36, [&](Canvas& c) {
            c.box(1, 1, 40, 32, 8).shadow(0, 1, 1, 0.4).fill(ink).box(2, 2, 38, 30, 7).fill(white, rgb(0xcfd8de));
            c.textIn(number, 4, 1, 34, 32, 26).fill(ink);
        });
    }
    for (bool mine : {true, false}) {
        Colour colour = mine ? rgb(0xff3a3a) : rgb(0x3f9bff);
        draw(out, mine ? "MM_Mine" : "MM_OtherP", 32, 32,
             [&](Canvas& c) { c.circle(16, 16, 14.2).line(ink, 4).line(lighter(colour, 0.2), 2.6); });
        draw(out, mine ? "RB_Mine" : "RB_OtherP", 60, 40, [&](Canvas& c) {
            c.path("M30 3 L56 24 L42 24 L42 37 L18 37 L18 24 L4 24 Z")
                .shadow(0, 1, 1, 0.4)
                .line(ink, 3)
                .fill(lighter(colour, 0.4), colour)
                .rim(0.5, 1.2);
        });
    }

    for (bool grass : {true, false}) {
        draw(out, grass ? "MM_BG" : "MM_BG_2", 960, 94, [&](Canvas& c) {
            Colour ground = grass ? rgb(0x3f9a46) : rgb(0xa8713f);
            // It lies where the skyline is, which must show through.
            c.box(0, 0, 960, 94).fill(darker(ground, 0.5).with(0.3), darker(ground, 0.5).with(0.22));

            c.box(0, 8, 960, 4).fill(white, rgb(0xb8c6cc));
            c.box(0, 88, 960, 4).fill(white, rgb(0xb8c6cc));
            for (int i = 0; i < 24; ++i) c.box(18 + i * 40, 2, 2.4, 8).fill(white);
            c.box(0, 92, 960, 2).fill(rgb(0, 0.4));
        });
    }
    draw(out, "MM_Line", 2, 80, [](Canvas& c) { c.box(0.3, 0, 1.4, 80).fill(white.with(0.55)); });
    static const int distances[] = {100, 200, 400, 600, 800, 1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400};
    for (int i = 0; i < 13; ++i) {
        draw(out, "MM_Distance" + std::to_string(i + 1), 30, 64, [&](Canvas& c) {
            c.box(14, 14, 2.4, 48).fill(white, rgb(0xb8c6cc));
            c.box(0.5, 0.5, 29, 17, 4).fill(ink.with(0.9)).line(white.with(0.8), 1);
            c.textIn(std::to_string(distances[i]), 2, 0, 26, 18, 12.5).fill(white);
        });
    }

    // Wind and fire trail to the right of a runner that runs to the left; its tag stands at (112, 16).
    for (int level = 0; level < 3; ++level) {
        for (int frame = 0; frame < 8; ++frame) {
            draw(out, std::string("MM_OnFire") + char('A' + level) + "0" + std::to_string(frame + 1), 256, 64,
                 [&](Canvas& c) {
                     static const Colour outer[] = {rgb(0x7fd4ff), rgb(0xff8a2a), rgb(0xff3a1e)},
                                         inner[] = {white, rgb(0xffe27a), rgb(0xfff0a8)};
                     double reach = 62 + level * 22;
                     Scatter pick(std::uint32_t(level * 31 + 5));
                     for (int pass = 0; pass < 2; ++pass) {
                         for (int i = 0; i < 7; ++i) {
                             double wave = std::sin((frame + i * 1.7) * 0.785),
                                    length = reach * (0.55 + 0.35 * pick(0, 1) + 0.12 * wave) * (pass ? 0.6 : 1);
                             double y = 32 + (i - 3) * 5.6;
                             c.limb({{128, y, pass ? 3.4 : 6.5},
                                     {128 + length * 0.5, y + wave * 4, pass ? 2.6 : 5},
                                     {128 + length, y - wave * 5, 0.6}})
                                 .fill((pass ? inner : outer)[level].with(level == 0 ? 0.5 : 0.8));
                         }
                     }
                     c.circle(128, 32, 18.5)
                         .fill(outer[level].with(0.85))
                         .circle(128, 32, 15.6)
                         .glow(123, 26, 25, white, inner[level]);
                 });
        }
    }

    draw(out, "RB_bottom_bar_960x32", 960, 32, [](Canvas& c) {
        c.box(0, 0, 960, 32).fill(rgb(0x163544, 0.9), rgb(0x07141b, 0.94));
        c.box(0, 0, 960, 1.4).fill(lighter(gold, 0.3));
    });
    struct Bet {
        const char* ending;
        const char* text;
        double wide;
        Colour colour;
    };
    for (Bet bet : {Bet{"W", "W", 34, red}, {"P", "P", 34, blue}, {"Q", "Q", 34, turf}, {"PQ", "QP", 42, plum}}) {
        draw(out, std::string("RB_bet_tag_") + bet.ending, bet.wide, 32, [&](Canvas& c) {
            c.box(1, 2, bet.wide - 3, 27, 6)
                .line(ink, 1.6)
                .fill(lighter(bet.colour, 0.2), darker(bet.colour, 0.35))
                .gloss(0.16);
            words(c, bet.text, 2, 1, bet.wide - 5, 28, 21);
        });
    }
}

const Family miniMap{"mini_map", drawMiniMap};

}  // namespace
}  // namespace art
