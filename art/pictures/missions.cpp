// The missions of a jockey level: their panel, icons and stamps.
#include <cmath>
#include <string>

#include "kit/parts.h"
#include "kit/racehorse.h"

namespace art {
namespace {

using namespace paint;

// Draws the mission window from the outside in: the panel with its title, the bars and number tags
// of the rows, the icons, and the stamps for a mission passed or failed. Variants of a picture
// share one lambda and differ by flags or colours: course draws a bend with one or two routes,
// dash draws streaks of wind or fire. Within a picture the order of calls is the order of layers,
// so moving a call can hide what it draws. The family object hands drawMissions on.
void drawMissions(Output& out) {
    draw(out, "MIS_mission_box", 730, 480, [](Canvas& c) {
        // The title band lies at the height of the button that closes the box. A crest stands on it.
        c.box(258, 6, 214, 80, 26).shadow(0, 2, 2, 0.5).line(ink, 2).fill(lighter(gold, 0.4), bronze);
        // The green field is inset by 3 and leaves a gold edge. It runs down to y = 89, where the
        // dialog, stamped from y = 60, comes over it.
        c.box(261, 9, 208, 80, 23).fill(lighter(pine, 0.15), darker(pine, 0.3));
        // The three icons stand about x = 365, half of 730, with the outer two 63 away on either
        // side.
        icon(c, "flag", 302, 38, 38);
        icon(c, "jockey", 365, 36, 50);
        icon(c, "cup", 428, 38, 38);
        // dialog() takes no position, so it draws on a canvas of its own. At 420 high and stamped
        // 60 lower, it ends exactly at 480.
        Canvas box(730, 420);
        dialog(box, 62, false);
        c.at(0, 60, 1, 1, 0, [&] { c.stamp(box); });
        // The title must follow the stamp or the dialog would cover it. Its rectangle is centred
        // at (365, 92), level with the close mark.
        metalWords(c, "MISSION", 265, 66, 200, 52, 34, gold);
        c.box(40, 146, 650, 296, 10).fill(rgb(0x8a6a32, 0.2));
        closeMark(c, 694, 92, 20);
    });
    draw(out, "MIS_mission_bar", 628, 69, [](Canvas& c) {
        // Three panels meet at x = 200 and 342 and are clipped by one box, so the rounding touches
        // just the outer corners of the bar.
        c.box(0, 0, 627, 67, 10).inside([&] {
            glass(c, 0, 0, 200, 67, rgb(0x1d4f8f), 1);
            heading(c, 200, 0, 142, 67, label);
            glass(c, 342, 0, 286, 67, value, 1);
        });
        // Drawn after the panels, which would otherwise cover the inner half of the edge.
        c.line(lighter(gold, 0.2), 1.4);
    });
    draw(out, "MIS_mission_bar_half", 284, 61, [](Canvas& c) {
        c.box(0, 0, 283, 59, 8).inside([&] { glass(c, 0, 0, 284, 60, value, 1); });
        c.line(lighter(gold, 0.2), 1.2);
    });
    static const Colour tags[] = {rgb(0x14593c), rgb(0x6a3f9c), rgb(0x8a2a30)};
    for (int i = 0; i < 3; ++i) {
        draw(out, "MIS_mission_bar_no_tag_" + std::to_string(i + 1), 66, 69, [&](Canvas& c) {
            // Square with soft corners at the left, and a point at (65, 34), half way down, at the
            // right.
            c.path("M10 0.5 L50 0.5 L65 34 L50 68 L10 68 C4 68 1 64 1 58 L1 10 C1 4 4 0.5 10 0.5 Z")
                .line(ink, 1.4)
                .fill(lighter(tags[i], 0.2), darker(tags[i], 0.35))
                .rim(0.5, 1.4);
        });
    }

    // Icons, each as wide as its place in the row allows
    draw(out, "MIS_mission_1", 71, 72, [](Canvas& c) { icon(c, "horse king", 35.5, 37, 58); });
    draw(out, "MIS_mission_2", 103, 72, [](Canvas& c) {
        icon(c, "gate", 36, 36, 60);
        icon(c, "training", 80, 46, 38);
    });
    draw(out, "MIS_mission_3", 105, 72, [](Canvas& c) {
        icon(c, "race", 38, 34, 64);
        icon(c, "list", 84, 44, 36);
    });
    // Draws a bend of the track and on it the inner route in gold, the outer one in red, or both.
    // A route takes two steps since its line and its arrowhead are separate paths.
    auto course = [](Canvas& c, double x, bool inner, bool outer) {
        c.at(x, 11, 0.62, 0.62, 0, [&] {
            // Three lines on one path make the track: 37 dark, 33 white and 28 green leave 2 of
            // dark and 2.5 of white along both sides.
            c.path("M12 64 C12 26 34 16 86 16").line(ink, 37).line(white, 33).line(rgb(0x5fb84e), 28);
            if (inner) c.path("M20 64 C20 34 40 25 76 24").line(ink, 6).line(gold, 3.4);
            if (inner) c.path("M74 14 L92 24 L74 34 Z").line(ink, 2.6).fill(lighter(gold, 0.3), gold);
            if (outer) c.path("M4 64 C4 20 26 8 74 7").line(ink, 6).line(rgb(0xff6a5a), 3.4);
            if (outer) c.path("M72 -2 L90 8 L72 18 Z").line(ink, 2.6).fill(rgb(0xff9a8a), rgb(0xff5a4a));
        });
    };
    draw(out, "MIS_mission_4", 115, 72, [&](Canvas& c) { course(c, 27, true, true); });
    draw(out, "MIS_mission_4_run_in", 100, 72, [&](Canvas& c) { course(c, 22, true, false); });
    draw(out, "MIS_mission_4_run_out", 100, 72, [&](Canvas& c) { course(c, 22, false, true); });
    // Draws five tapering streaks twice: broad in the strong tone, then at 0.62 of the length and
    // thickness in a light tone as the hot or bright core.
    auto dash = [](Canvas& c, bool fire, double x, double y, double size) {
        c.at(x, y, size, size, 0, [&] {
            for (int pass = 0; pass < 2; ++pass) {
                Colour tone = fire ? (pass ? rgb(0xffe27a) : rgb(0xff5a1e)) : (pass ? white : rgb(0x7fd4ff));
                double share = pass ? 0.62 : 1;
                // The streaks start 9 apart and close to 6 apart at the tips. The middle one is 78
                // long and the outer ones 58, which rounds the front of the bundle.
                for (int i = -2; i <= 2; ++i) {
                    c.limb({{18, 32.0 + i * 9, 8 * share},
                            {18 + 36 * share, 32.0 + i * 8, 5 * share},
                            {18 + (78 - std::abs(i) * 10) * share, 32.0 + i * 6 - 3, 0.8}})
                        .fill(tone.with(0.9));
                }
            }
        });
    };
    draw(out, "MIS_mission_5_wind", 100, 64, [&](Canvas& c) { dash(c, false, 0, 0, 1); });
    draw(out, "MIS_mission_5_fire", 100, 64, [&](Canvas& c) { dash(c, true, 0, 0, 1); });
    draw(out, "MIS_mission_5", 127, 72, [&](Canvas& c) {
        // The negative scale turns x into 127 - x, so the thick ends come to x = 85 and the tips
        // trail off to the left. The horse is drawn next, in front of the fire.
        c.at(127, 0, -1, 1, 0, [&] { dash(c, true, 24, 4, 1); });
        racehorse(c, 24, 6, 0.24, coats::bay, {red, white, gold, 0}, 0, "");
    });
    draw(out, "MIS_mission_6", 85, 72, [](Canvas& c) { icon(c, "training", 42.5, 35, 60); });
    draw(out, "MIS_mission_7", 127, 72, [](Canvas& c) {
        racehorse(c, 54, 2, 0.18, coats::bay, {red, white, gold, 0}, 0, "");
        racehorse(c, 0, 24, 0.18, coats::grey, {blue, white, white, 1}, 2, "");
        // The post comes after both horses, so it stands in front of them.
        c.box(119, 5, 4, 63).fill(white).line(ink, 1);
        c.circle(121, 9, 5.5).line(ink, 1.6).fill(red);
    });
    draw(out, "MIS_mission_2_arrow_up", 44, 53, [](Canvas& c) { icon(c, "rise", 22, 26, 48); });
    draw(out, "MIS_mission_2_arrow_down", 44, 53, [](Canvas& c) { icon(c, "fall", 22, 26, 48); });

    for (bool pass : {true, false}) {
        draw(out, pass ? "MIS_chop_pass" : "MIS_chop_fail", 78, 75, [&](Canvas& c) {
            Colour tone = pass ? rgb(0x35d05a) : rgb(0xff4a3c);
            // It hangs over its row by 3 units at the top and 2 at the bottom, which the list cuts off at its ends.
            c.at(39, 38, 1, 1, -12, [&] {
                c.circle(0, 0, 31.5)
                    .fill(rgb(0x04121a, 0.55))
                    .line(ink, 6)
                    .line(tone, 3.6)
                    .circle(0, 0, 26)
                    .line(tone, 1.6);
                // Tick and cross take the same two lines, so the stamps match in weight. Being
                // inside the turned block, they tilt with the rings.
                c.path(pass ? "M-15 1 L-4 13 L16 -12" : "M-12 -12 L12 12 M12 -12 L-12 12")
                    .line(ink, 11)
                    .line(lighter(tone, 0.2), 7);
            });
        });
    }
}

// Pairs the family's name with the one function that draws all of it.
const Family missions{"missions", drawMissions};

}  // namespace
}  // namespace art
