// What lies over a race: controls, gate game, bars, whip rhythm, mini map, position strip and bet strip.
#include <cmath>
#include <string>

#include "kit/parts.h"
#include "kit/scatter.h"

namespace art {
namespace {

using namespace paint;

// A round control of clear glass with a golden ring, so that the race stays in sight behind it.
void control(Canvas& c, double size, Colour face) {
    double middle = size / 2, ring = size / 2 - 3;
    double opacity = face.red > face.green ? 0.8 : 0.56;  // thin red turns brown over turf
    c.circle(middle, middle - 1, ring)
        .line(ink, 3)
        .fill(lighter(face, 0.15).with(opacity), darker(face, 0.45).with(opacity + 0.12));
    c.circle(middle, middle - 1, ring - 3).line(lighter(gold, 0.4), 4);
    c.circle(middle, middle - 1, ring - 6).line(darker(bronze, 0.2), 1.4);
    c.ellipse(middle * 0.82, middle * 0.5, ring * 0.62, ring * 0.3).fill(white.with(0.34), white.with(0.02));
}

// The path is drawn around its own origin on a grid of 48 units, and x and y say where that origin
// lands. A size of 104 enlarges it about 2.17 times.
void sign(Canvas& c, const char* path, double x, double y, double size, Colour colour) {
    c.at(x, y, size / 48, size / 48, 0,
         [&] { c.path(path).shadow(0, 1.5, 1, 0.4).line(ink, 5).fill(lighter(colour, 0.4), colour).rim(0.5, 1.2); });
}

// Two chevrons, the second 20 below the first. Together they reach from -22 to 28, so their middle
// lies 3 below the origin, and the callers put the origin a little above the button's centre.
constexpr const char* twoUp = "M0 -22 L20 -4 L20 8 L0 -9 L-20 8 L-20 -4 Z M0 -2 L20 16 L20 28 L0 11 L-20 28 L-20 16 Z";
constexpr const char* arrowLeft = "M-20 0 L4 -21 L4 -8 L20 -8 L20 8 L4 8 L4 21 Z";

void drawRaceControls(Output& out) {
    draw(out, "RA_btn_fast", 195, 195, [](Canvas& c) {
        control(c, 195, turf);
        sign(c, twoUp, 97, 92, 104, gold);
    });
    draw(out, "RA_btn_slow", 195, 195, [](Canvas& c) {
        control(c, 195, blue);
        // The negative height turns y into 196 - y, so the sign's origin at 92 lands on 104 and
        // the same chevrons point down.
        c.at(0, 196, 1, -1, 0, [&] { sign(c, twoUp, 97, 92, 104, sky); });
    });
    for (bool left : {true, false}) {
        draw(out, left ? "RA_btn_left" : "RA_btn_right", 105, 105, [&](Canvas& c) {
            control(c, 105, turf);
            // The arrow is drawn pointing left; for the right button x becomes 105 - x. The glass
            // is painted outside this block, so its highlight stays on the same side on both
            // buttons.
            c.at(left ? 0 : 105, 0, left ? 1 : -1, 1, 0, [&] { sign(c, arrowLeft, 52, 51, 58, gold); });
        });
        draw(out, left ? "RA_btn_whip_L" : "RA_btn_whip_R", 195, 195, [&](Canvas& c) {
            control(c, 195, red);
            // Here the right hand is the plain case and the left one is mirrored, the other way
            // round from the arrows. Stroke and whip share the block so that they turn together.
            c.at(left ? 195 : 0, 0, left ? -1 : 1, 1, 0, [&] {
                // The air behind the stroke
                c.path("M72 78 C82 64 94 54 108 47 M66 64 C73 55 81 48 90 43").line(white.with(0.7), 3);
                icon(c, "whip", 98, 98, 124);
            });
        });
    }
    for (double size : {195.0, 105.0}) {
        draw(out, size > 150 ? "RA_btn_light_1" : "RA_btn_light_2", size, size, [&](Canvas& c) {
            double middle = size / 2;
            // The light has the centre of the button it lies on and the radius of that button's
            // innermost ring: 88.5 at size 195 and 43.5 at size 105. A change to the rings in
            // control needs the same change here.
            c.circle(middle, middle - 1, middle - 9)
                .glow(middle, middle, middle, rgb(0xfff3a8, 0.1), rgb(0xffe45e, 0.55))
                .halo(rgb(0xffe45e, 0.75), 5)
                .line(white, 3);
        });
    }
    draw(out, "RA_iphone_icon", 150, 150, [](Canvas& c) {
        c.box(31, 51, 88, 48, 9).line(white, 4).fill(ink.with(0.9));
        c.box(38, 56, 70, 38, 3).fill(sky, rgb(0xd6f1fb)).inside([&] { c.box(38, 74, 70, 20).fill(turf); });
        icon(c, "race", 73, 74, 32);
        c.circle(113.5, 75, 2.4).fill(white);
        for (double side : {-1.0, 1.0}) {
            // One curved arrow is drawn twice around the middle of the phone, at 75, 75; a side of
            // -1 mirrors it to the left.
            c.at(75, 75, side, 1, 0, [&] {
                c.path("M51 -30 C61 -16 63 -2 61 10 L70 11 L55 29 L46 8 L54 9 C55 -2 54 -14 45 -26 Z")
                    .line(ink, 3)
                    .fill(lighter(gold, 0.4), gold);
            });
        }
    });
    draw(out, "ZV_btn_stop", 195, 195, [](Canvas& c) {
        control(c, 195, red);
        // At size 130 the octagon reaches about 60 to each side of 97, which leaves room for the
        // word, 107 wide. The word comes last so that it lies on top.
        sign(c, "M-9 -22 L9 -22 L22 -9 L22 9 L9 22 L-9 22 L-22 9 L-22 -9 Z", 97, 93, 130, red);
        metalWords(c, "STOP", 44, 63, 107, 60, 42, white);
    });
    for (int mode = 1; mode <= 3; ++mode) {  // how hard each way of riding is
        draw(out, "CM_stars" + std::to_string(mode), 122, 44, [&](Canvas& c) {
            for (int i = 0; i < 3; ++i) {
                // The first stars up to the mode are gold and the rest are faint places: mode 2
                // gives gold at 24 and 61 and a faint star at 98.
                if (i < mode) starMark(c, 24 + i * 37, 23, 16, gold);
                if (i >= mode) c.star(24 + i * 37, 23, 15).fill(leather.with(0.2));
            }
        });
    }
    // The index is the number shown, with 0 for the start itself. That is why the picture's name
    // is built from i, and why only entry 0 needs the smaller lettering, having three characters
    // instead of one.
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
            // A stall takes 43 and the post after it 8, which makes the step of 51. The eighth
            // stall starts at 369 and its post ends at 420, within the picture's 424.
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
            // Painted after the stalls, so that the beam covers the tops of the posts, which begin
            // at 30.
            c.box(0, 24, 424, 18).fill(lighter(turf, 0.1), darker(turf, 0.35));
            // Smoked glass: the riders' heads are behind it.
            c.box(0, 140, 424, 90).cut();
            // The cut has to come before this fill. The glass is only partly opaque, and without
            // the cut the pale card under it would show through instead of the race.
            c.box(0, 140, 424, 76).fill(rgb(0x0b1d27, 0.9), rgb(0x0b1d27, 0.45));
            c.box(0, 139, 424, 2).fill(gold);
        });
        // There are 31 marks for 30 steps of 10, from 62 to 362. Each is 1.6 wide and starts 0.8
        // early, so its centre is on the step. The marks at multiples of five are longer and
        // brighter, the first of them at 62 and the next at 112.
        for (int i = 0; i <= 30; ++i) {
            double length = i % 5 == 0 ? 34 : 18;
            c.box(61.2 + i * 10, 186 - length / 2, 1.6, length).fill(white.with(i % 5 == 0 ? 0.75 : 0.4));
        }
        c.box(58, 183.5, 308, 5, 2.5).fill(lighter(gold, 0.4), gold);
    });
    for (bool upper : {true, false}) {
        // The upper mark stands above the line and therefore points down, with its tip at 31; the
        // lower one points up, with its tip at 2.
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
    // This bar has the same 30 steps of 10 as the scale of the game. The shorter marks are those
    // for which i % 5 is not zero, and both lengths are centred on 39.
    draw(out, "WH_guideline_ready_bar_w400", 400, 68, [](Canvas& c) {
        c.box(0, 10, 400, 58, 9).fill(rgb(0x0b1d27), rgb(0x14323f)).rim(0.3, 1);
        for (int i = 0; i <= 30; ++i)
            c.box(49 + i * 10, 39 - (i % 5 ? 7 : 13), 1.6, i % 5 ? 14 : 26).fill(white.with(0.5));
        c.box(46, 36.5, 308, 5, 2.5).fill(lighter(gold, 0.4), gold);
        for (double side : {-1.0, 1.0}) {
            // The arrow is drawn below the line with its tip up, and a side of -1 flips it above
            // with its tip down. The tips end at 41 and 37, on either side of the golden line.
            c.at(200, 39, 1, side, 0, [&] {
                c.path("M0 2 L-10 15 L-5 15 L-5 25 L5 25 L5 15 L10 15 Z").line(ink, 2.6).fill(lighter(red, 0.2), red);
            });
        }
        c.circle(376, 39, 15).line(ink, 2).fill(lighter(turf, 0.3), turf);
        icon(c, "yes", 376, 39, 22);
    });
}

const Family gate{"gate_game", drawGateGame};

// A filled bar with ten parts.
void fillBar(Canvas& c, double wide, double high, Colour from, Colour to, double part) {
    c.box(0, 0, wide, high, 4).fillAcross(from, to);
    // The first box carries the colour from left to right; this one only shades it from light at
    // the top to dark at the bottom, so it has to lie over it.
    c.box(0, 0, wide, high, 4).fill(white.with(0.4), rgb(0, 0.25));
    // A mark stands after each part but not at the end: with 270 and 27 they run from 27 to 243,
    // nine marks for ten parts. The 2 keeps one off the right edge.
    for (double x = part; x < wide - 2; x += part) c.box(x, 0, 1.4, high).fill(rgb(0, 0.3));
}

// Dark glass in a thin golden frame.
void instrument(Canvas& c, double x, double y, double wide, double high, double radius) {
    c.box(x, y, wide, high, radius).fill(rgb(0x163544, 0.84), rgb(0x07141b, 0.88)).line(gold.with(0.9), 1.4);
}

void drawRaceGauges(Output& out) {
    // It must stay constexpr, because the lambdas below read it without capturing it.
    constexpr double length = 270;  // of the speed bar; it starts 67 from the screen's left edge
    draw(out, "SP_PWR_bg", 346, 50, [](Canvas& c) {
        // The frame starts at -12, outside the picture, so its rounded left corners are cut off
        // and it seems to come in from the screen's edge.
        instrument(c, -12, 1, 356, 48, 9);
        // The well starts 2 before the speed bar and is 4 longer, which leaves a margin of 2 at
        // both ends. Its height of 26 leaves the same above and below a bar 22 high.
        well(c, 65, 4, length + 4, 26, 5, 0.8);
        well(c, 65, 30, length + 4, 18, 4, 0.8);
        words(c, "SP", 4, 3, 58, 26, 23, lighter(sky, 0.4));
        words(c, "PWR", 4, 28, 58, 20, 18, lighter(orange, 0.35));
    });
    draw(out, "SP_SP_bar", length, 22, [](Canvas& c) { fillBar(c, length, 22, rgb(0x1f5fd0), rgb(0xa8e0ff), 27); });
    draw(out, "SP_GREEN_bar", length, 22, [](Canvas& c) {  // clear enough to see the speed bar end in it
        c.box(0, 0, length, 22).fill(rgb(0x3cff3c, 0.45));
        for (double y : {0, 18}) c.box(0, y, length, 4).fill(rgb(0x5dff4a));
    });
    draw(out, "SP_PWR_bar", length, 16, [](Canvas& c) { fillBar(c, length, 16, rgb(0xe0352c), rgb(0xffc04a), 27); });
    draw(out, "SP_ST_bg", 83, 81, [](Canvas& c) {
        instrument(c, -12, 1, 93, 79, 10);
        well(c, 5, 3, 72, 74, 8, 0.9);
        // The well at 5, 3 is 4 larger each way than the bar, so a bar centred in it starts at 7,
        // 5. The heart of that bar, at 11, 11, then falls exactly on this one at 18, 16.
        icon(c, "heart", 18, 16, 17);
    });
    draw(out, "SP_ST_bar", 68, 70, [](Canvas& c) {
        c.box(0, 0, 68, 70, 7).fill(rgb(0x8a4fd0), rgb(0x3b2a8c)).rim(0.4, 1.2);
        // Lines at 14, 28, 42 and 56 divide the height into five equal parts.
        for (double y = 14; y < 70; y += 14) c.box(0, y, 68, 1).fill(white.with(0.14));
        icon(c, "heart", 11, 11, 17);
    });
    // The field runs to the left, as on the mini map: the first place is the front runner's.
    constexpr const char* ahead = "M5 -7 L-7 0 L5 7 L2 0 Z";
    draw(out, "SP_style_place_bg", 134, 74, [&](Canvas& c) {
        instrument(c, 1, 3, 132, 70, 9);
        well(c, 5, 37, 124, 33, 6, 0.8);  // for the distance to go
        c.box(7, 7, 3, 22).fill(white.with(0.8));
        // Four faint places, 30 apart, from 27.5 to 117.5. The golden marker of the next picture
        // carries the same shape, so the two have to change together.
        for (int i = 0; i < 4; ++i) c.at(27.5 + i * 30, 18, 1, 1, 0, [&] { c.path(ahead).fill(white.with(0.35)); });
    });
    draw(out, "SP_style_arrow", 25, 28, [&](Canvas& c) {
        c.circle(12.5, 15, 11).line(ink, 2.4).fill(lighter(gold, 0.45), orange).rim(0.6, 1);
        c.at(12.5, 15, 1, 1, 0, [&] { c.path(ahead).fill(rgb(0x5a2c08)); });
    });
    // It lies over the filling, which shows through ten windows.
    draw(out, "SP_guideline_zoom_in_2", 260, 34, [](Canvas& c) {
        instrument(c, 1, 1, 258, 31, 9);
        // Each window is first cut clear and then tinted slightly, so that the filling behind
        // keeps its colour. Only what was painted before can be cut, hence the frame goes first.
        for (int i = 0; i < 10; ++i)
            c.box(65.5 + i * 19, 5, 16, 23, 3).cut().fill(ink.with(0.16)).line(white.with(0.5), 1);
        words(c, "SP", 4, 2, 58, 28, 23, lighter(sky, 0.4));
    });
    draw(out, "SP_guideline_zoom_in_SP_bar_2", 190, 29, [](Canvas& c) {
        // The cells keep the step of 19 and the size of 16 by 23 of the windows above. Those start
        // at 65.5, 5 and these at 1.5, 3, so they meet when this picture lies 64 to the right and
        // 2 down.
        for (int i = 0; i < 10; ++i) {
            // Three cells are blue, the next four green and the last three orange.
            Colour step = i < 3 ? rgb(0x58c4ff) : i < 7 ? rgb(0x62ff58) : rgb(0xffb43c);
            c.box(1.5 + i * 19, 3, 16, 23, 3).fill(lighter(step, 0.4), step);
        }
    });
    draw(out, "SP_time_shade", 200, 27, [](Canvas& c) {  // behind each line of the race clock
        c.box(0, 0, 200, 27).fillAcross(rgb(0x07141b, 0), rgb(0x07141b, 0.6));
        // This second layer grows to 0.35 over the first 70 units and then stays there. The ramp
        // must end on the value of the flat part, or a seam would show at 70.
        c.box(0, 0, 70, 27)
            .fillAcross(rgb(0x07141b, 0), rgb(0x07141b, 0.35))
            .box(70, 0, 130, 27)
            .fill(rgb(0x07141b, 0.35));
    });
    draw(out, "SP_tag_warning", 229, 118, [](Canvas& c) {
        c.box(14, 32, 201, 54, 16).shadow(0, 2, 2, 0.4).line(ink, 3).fill(rgb(0xfff0a0), rgb(0xffb93c)).rim(0.6, 1.6);
        // The triangle reaches down to 37 while the plate begins at 32, so it is drawn later to
        // stand on the plate's upper edge.
        c.path("M114.5 8 L131 37 L98 37 Z").line(ink, 4).fill(lighter(red, 0.25), red);
        c.path("R 112.7 17 3.6 11 1.5 O 114.5 32 2.1").fill(white);
    });
    draw(out, "SP_tag_speed_explain", 217, 130, [](Canvas& c) {
        // The outline is one path, so that the golden line runs unbroken around box and pointer;
        // the pointer leaves the lower edge between 98 and 122 and ends at 110, 106.
        c.path(
             "M32 40 L185 40 C193 40 199 46 199 54 L199 77 C199 85 193 91 185 91 L122 91 L110 106 L98 91 L32 91 "
             "C24 91 18 85 18 77 L18 54 C18 46 24 40 32 40 Z")
            .shadow(0, 1.5, 1.5, 0.4)
            .line(lighter(gold, 0.3), 3.4)
            .fill(rgb(0x1d4b62, 0.95), rgb(0x0a1d28, 0.95));
    });
    draw(out, "WH_guideline_SP_step", 462, 44, [](Canvas& c) {
        well(c, 6, 7, 450, 36, 8, 1);
        // The position is kept outside both loops, so the nine cells go on from colour to colour:
        // blue from 10, green from 157, orange from 304.
        int x = 10;
        for (Colour step : {rgb(0x58c4ff), rgb(0x62ff58), rgb(0xffb43c)}) {
            for (int i = 0; i < 3; ++i, x += 49)
                c.box(x + 1.5, 12, 45, 26, 4).fill(lighter(step, 0.2), darker(step, 0.25));
        }
    });
}

const Family gauges{"race_gauges", drawRaceGauges};

void drawWhipRhythm(Output& out) {
    // The first 60 units hold the whip; a horseshoe under it is the moment to strike.
    auto bar = [](Canvas& c, Colour top, Colour low) {
        c.box(0, 0, 428, 46, 22).fill(lighter(gold, 0.4), darker(bronze, 0.2));
        // The golden slab is cut out before the fill, leaving a frame 2.4 wide. Without the cut,
        // gold would show through the half-clear colours that the rhythm bar passes in.
        c.box(2.4, 2.4, 423.2, 41.2, 20).cut().fill(top, low).rim(0.3, 1.2);
    };
    draw(out, "WH_rhythm_bar", 428, 46, [&](Canvas& c) {
        bar(c, rgb(0x173a4c, 0.6), rgb(0x07151d, 0.7));
        c.box(4, 22, 420, 2).fill(white.with(0.25));
        // The ring and the faint horseshoe share the centre 22, 23 and mark the place where the
        // strike is due.
        c.circle(22, 23, 20).fill(rgb(0xffd23c, 0.5)).line(rgb(0xffe27a), 2.4);
        c.layer(0.55, [&] { icon(c, "horseshoe", 22, 23, 30); });
    });
    draw(out, "WH_rhythm_bar_hit_miss", 428, 46,
         [](Canvas& c) { c.box(0, 0, 428, 46, 22).fill(rgb(0x8a2020, 0.5), rgb(0x3a0808, 0.6)); });
    // The picture is 8 larger than the bar each way to give the halo room. Laid 4 up and 4 left of
    // the bar, its line runs 1 inside the bar's edge.
    draw(out, "WH_rhythm_bar_hit_light", 436, 54,
         [](Canvas& c) { c.box(5, 5, 426, 44, 21).halo(rgb(0xffe45e, 0.9), 5).line(white, 2.6); });
    draw(out, "WH_rhythm_bar_sign", 40, 34, [](Canvas& c) { icon(c, "horseshoe", 23, 17, 34); });
    draw(out, "WH_rhythm_bar_horsewhip", 64, 92,
         [](Canvas& c) { c.at(34, 28, 1, 1, -12, [&] { icon(c, "whip", 0, 0, 50); }); });
    // The struck whip has the same picture size as the one at rest, so the two can change places
    // without moving; only the turn, from -12 to -78, and the centre differ.
    draw(out, "WH_rhythm_bar_horsewhip_hit", 64, 92,
         [](Canvas& c) { c.at(36, 56, 1, 1, -78, [&] { icon(c, "whip", 0, 0, 50); }); });
    draw(out, "WH_rhythm_bar_hit_boom", 112, 104, [](Canvas& c) {
        c.star(50, 57, 38, 12, 0.66).line(ink, 2.4).fill(lighter(gold, 0.5), orange);
        c.circle(50, 57, 21).cut();  // so that the rider sees where the horseshoe was
    });
    draw(out, "WH_rhythm_bar_good", 112, 38, [](Canvas& c) { metalWords(c, "GOOD!", 2, 0, 108, 36, 33, gold); });
    draw(out, "WH_rhythm_bar_miss", 112, 38,
         [](Canvas& c) { metalWords(c, "MISS", 2, 0, 108, 36, 33, rgb(0x9fb4c4)); });
    draw(out, "WH_guideline_horsewhip_hit", 462, 76, [&](Canvas& c) {
        // The bar is moved by 17, 19, which puts its striking place at 39, 42, under the star. The
        // horseshoes at 230 and 370, with arrows to their left, are those still on the way.
        c.at(17, 19, 1, 1, 0, [&] { bar(c, rgb(0x173a4c), rgb(0x07151d)); });
        c.star(41, 42, 31, 12, 0.7).line(ink, 2.4).fill(lighter(gold, 0.5), orange);
        for (double x : {41.0, 230.0, 370.0}) icon(c, "horseshoe", x, 42, 32);
        metalWords(c, "GOOD!", 76, 26, 92, 32, 27, gold);
        for (double x : {196.0, 336.0}) icon(c, "left", x, 42, 18);
    });
}

const Family whipping{"whip_rhythm", drawWhipRhythm};

void drawMiniMap(Output& out) {
    // The game colours this ball with the silks of its runner.
    drawPixels(out, "MM_tag", 32, 32, [](Canvas& c) {
        // The ball is made of greys alone, so no colour of its own mixes with the silks. The light
        // comes from the upper left.
        c.circle(16, 16, 14.5).fill(rgb(0x101010)).circle(16, 16, 13.5).glow(12, 11, 22, white, rgb(0xb8b8b8));
    });

    for (int i = 0; i < 12; ++i) {
        std::string number = std::to_string(i + 1);
        draw(out, "MM_No" + number, 32, 32,
             [&](Canvas& c) { c.textIn(number, 5.5, 2, 21, 27, i < 9 ? 21 : 19).line(ink, 3.6).fill(white); });
        draw(out, "RB_no" + number, 36, 32, [&](Canvas& c) {
            c.box(1, 1, 34, 28, 7).shadow(0, 1, 1, 0.4).fill(ink).box(2, 2, 32, 26, 6).fill(white, rgb(0xcfd8de));
            c.textIn(number, 4, 1, 28, 28, 23).fill(ink);
        });
    }
    draw(out, "RB_cell", 111, 122, [](Canvas& c) {  // the silks stand on the name
        c.box(0.5, 0, 110, 118, 8).fill(rgb(0x07141b, 0), rgb(0x07141b, 0.5));
        c.box(0.5, 77, 110, 41, 7).fill(rgb(0x163544, 0.9), rgb(0x07141b, 0.92)).line(gold.with(0.8), 1);
    });
    for (bool mine : {true, false}) {
        Colour colour = mine ? rgb(0xff3a3a) : rgb(0x3f9bff);
        draw(out, mine ? "MM_Mine" : "MM_OtherP", 32, 32,
             [&](Canvas& c) {  // other players may own all other runners: only the own ring is bright
                 // The cast drops the canvas that the chain gives back. The other path of this
                 // lambda returns nothing, so both have to agree on void.
                 if (!mine) return void(c.circle(16, 16, 14.2).line(ink, 3.4).line(lighter(colour, 0.5), 1.7));
                 c.circle(16, 16, 14).line(ink, 4).line(white, 3);
                 // Four red arcs lie on the white ring, turned to 45, 135, 225 and 315 degrees.
                 // Each covers about 56 degrees, and white shows in the gaps between them.
                 for (int quarter = 0; quarter < 4; ++quarter)
                     c.at(16, 16, 1, 1, 45 + quarter * 90,
                          [&] { c.path("M-6.6 -12.4 Q0 -15.8 6.6 -12.4").line(colour, 3); });
             });
        draw(out, mine ? "RB_Mine" : "RB_OtherP", 60, 40, [&](Canvas& c) {
            c.box(1, 1.5, 58, 6, 3).line(ink, 1.6).fill(lighter(colour, 0.4), colour);  // the bet strip never hides it
            // For other players the picture ends with the strip and the space below it stays
            // empty; the arrow up to the runner is for the own one only.
            if (!mine) return;
            c.path("M30 11 L46 26 L37 26 L37 36 L23 36 L23 26 L14 26 Z")
                .shadow(0, 1, 1, 0.4)
                .line(ink, 3)
                .fill(lighter(colour, 0.4), colour)
                .rim(0.5, 1.2);
        });
    }

    for (bool grass : {true, false}) {
        draw(out, grass ? "MM_BG" : "MM_BG_2", 960, 94, [&](Canvas& c) {
            Colour ground = grass ? rgb(0x3f9a46) : rgb(0xa8713f);
            // The mini map lies over the skyline, which must show through.
            c.box(0, 0, 960, 92).fill(darker(ground, 0.5).with(0.45), darker(ground, 0.5).with(0.2));
            c.box(0, 4, 960, 3).fill(white.with(0.9), rgb(0xb8c6cc, 0.9));  // the inside rail
            c.box(0, 92, 960, 1.4).fill(gold.with(0.7));
        });
    }
    draw(out, "MM_Line", 2, 80, [](Canvas& c) { c.box(0.3, 0, 1.4, 80).fill(white.with(0.55)); });
    static const int distances[] = {100, 200, 400, 600, 800, 1000, 1200, 1400, 1600, 1800, 2000, 2200, 2400};
    // The pictures count from 1 and the list from 0: MM_Distance3 shows 400. The first step is 100
    // and the others are 200, so a distance can't be worked out from the number alone. The 13 must
    // match the list.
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
            // The names run from MM_OnFireA01 to MM_OnFireC08. The cast matters because 'A' +
            // level is an int, which can't be added to a string.
            draw(out, std::string("MM_OnFire") + char('A' + level) + "0" + std::to_string(frame + 1), 256, 64,
                 [&](Canvas& c) {
                     static const Colour outer[] = {rgb(0x7fd4ff), rgb(0xff8a2a), rgb(0xff3a1e)},
                                         inner[] = {white, rgb(0xffe27a), rgb(0xfff0a8)};
                     // The longest tongue is about 1.02 times the reach: 108 at level 2. Starting
                     // from 128 it ends near 236, inside the 256 of the picture.
                     double reach = 62 + level * 22;
                     // The start depends on the level and not on the frame, so the tongues get the
                     // same lengths in all eight frames and only the wave moves them. With the
                     // frame in it the fire would jump.
                     Scatter pick(std::uint32_t(level * 31 + 5));
                     for (int pass = 0; pass < 2; ++pass) {
                         for (int i = 0; i < 7; ++i) {
                             // The factor is about an eighth of a full turn, so after eight frames
                             // the wave is back at its beginning and the last frame leads into the
                             // first. The 1.7 keeps neighbouring tongues out of step.
                             double wave = std::sin((frame + i * 1.7) * 0.785),
                                    length = reach * (0.55 + 0.35 * pick(0, 1) + 0.12 * wave) * (pass ? 0.6 : 1);
                             double y = 32 + (i - 3) * 5.6;
                             c.limb({{128, y, pass ? 3.4 : 6.5},
                                     {128 + length * 0.5, y + wave * 4, pass ? 2.6 : 5},
                                     {128 + length, y - wave * 5, 0.6}})
                                 .fill((pass ? inner : outer)[level].with(level == 0 ? 0.5 : 0.8));
                         }
                     }
                     // The disc comes last to cover the roots of the tongues. Its centre at 128,
                     // 32 is that of a tag 32 wide standing at 112, 16, and its larger radius
                     // leaves a glowing rim around the tag.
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
        // The ending goes into the picture's name and the text onto the tag. They are separate
        // because they can differ: the picture ending in PQ reads QP.
        const char* ending;
        const char* text;
        double wide;
        Colour colour;
    };
    // The first entry has to name its type, from which the list takes the type of the others.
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
