/*
 * Paints the racecourse on a field 960 units wide and 640 high, from the sky forward, so that
 * nearer layers hide the feet of those behind them. The horizon is the common anchor: hills, trees
 * and stand rise from it, and the turf is laid below it last. Scattered details come from
 * generators with fixed seeds, which repeat the same picture on each run. The rail is separate and
 * goes wherever the caller puts it.
 */
#include "scenery.h"

#include "scatter.h"

namespace art {
namespace {

using namespace paint;

void cloud(Canvas& c, double x, double y, double size, Colour tone, double opacity) {
    // The layer fades the finished cloud as a whole; fading each puff by itself would make the
    // overlaps show as denser patches.
    c.layer(opacity, [&] {
        static const double puffs[][3] = {{0, 0, 30},    {34, -16, 38}, {76, -20, 44},
                                          {118, -8, 36}, {150, 4, 26},  {70, 4, 40}};
        c.at(x, y, size, size, 0, [&] {
            c.box(-24, 0, 196, 24, 12).fill(darker(tone, 0.06));
            for (auto& puff : puffs) {
                c.circle(puff[0], puff[1], puff[2])
                    .glow(puff[0] - puff[2] * 0.4, puff[1] - puff[2] * 0.6, puff[2] * 1.7, lighter(tone, 0.7),
                          darker(tone, 0.14));
            }
        });
    });
}

void hills(Canvas& c, double horizon, double high, Colour tone, std::uint32_t seed) {
    Scatter pick(seed);
    cairo_new_path(c.pen);
    cairo_move_to(c.pen, 0, horizon);
    double y = horizon - high * 0.5;
    cairo_line_to(c.pen, 0, y);
    for (double x = 0; x < 960; x += 120) {
        double next = horizon - high * pick(0.3, 1);
        // Both control points lie level with the ends of their piece, so the ridge is flat at each
        // join and has no corners. With a horizon of 400 and a height of 110 the next point falls
        // between 290 and 367.
        cairo_curve_to(c.pen, x + 45, y, x + 75, next, x + 120, next);
        y = next;
    }
    cairo_line_to(c.pen, 960, horizon);
    cairo_close_path(c.pen);
    c.fill(lighter(tone, 0.18), tone);
}

void trees(Canvas& c, double horizon, Colour tone) {
    Scatter pick(7);
    for (int i = 0; i < 90; ++i) {
        double x = pick(-20, 980), radius = pick(7, 17);
        // The lower rim reaches half a radius below the horizon, 5 units for a radius of 10, and
        // the turf covers it later.
        c.circle(x, horizon - radius * 0.5, radius)
            .glow(x - radius * 0.5, horizon - radius * 1.2, radius * 1.9, lighter(tone, 0.3), darker(tone, 0.3));
    }
}

// A roof with flags over tiers full of people; `width` from `x` on.
void grandstand(Canvas& c, double x, double horizon, double width, const Light& light) {
    Scatter pick(21);
    // Height follows width, 430 giving 129, so the 400 by 120 drawing is scaled by 1.075 both ways
    // and keeps its proportions.
    double high = width * 0.30, top = horizon - high;
    Colour wall = light.lamps ? rgb(0x6a6a8c) : rgb(0xe6edf2);
    c.at(x, top, width / 400, high / 120, 0, [&] {
        c.path("M10 120 L10 44 L390 30 L390 120 Z").fill(wall, darker(wall, 0.3));
        for (int tier = 0; tier < 3; ++tier) {
            double y = 44 + tier * 24;
            c.box(14, y, 372, 17).fill(darker(wall, 0.62), darker(wall, 0.45));
            for (int i = 0; i < 190; ++i) {
                static const Colour clothes[] = {red, white, gold, sky, blue, rose, orange, cream};
                // The generator stays below its upper bound, so the index is 0 to 7 and fits the
                // eight colours.
                c.circle(pick(16, 384), y + pick(4, 15), 1.5)
                    .fill(clothes[int(pick(0, 8))].with(light.lamps ? 0.6 : 0.9));
            }
            c.box(10, y + 17, 380, 4).fill(lighter(wall, 0.3), wall);
        }
        c.path("M-8 40 C90 12 280 -6 408 6 L408 16 C280 6 90 26 -8 52 Z").fill(lighter(red, 0.1), darker(red, 0.35));
        for (double post = 30; post < 390; post += 50) c.box(post, 26 - post * 0.03, 2.4, 92).fill(darker(wall, 0.2));
        for (int i = 0; i < 6; ++i) {
            static const Colour flags[] = {gold, blue, white, turf, gold, red};
            double pole = 20 + i * 72, foot = 32 - i * 5;
            c.box(pole, foot - 30, 1.4, 30).fill(silver);
            c.at(pole, foot - 30, 1, 1, 0, [&] {
                c.path("M1 0 C7 -3 11 4 18 1 L18 10 C11 13 7 6 1 9 Z").fill(flags[i], darker(flags[i], 0.25));
            });
        }
        if (light.lamps) c.box(14, 100, 372, 14).fill(rgb(0xffdf9a, 0.8), rgb(0xffc060, 0.5));
    });
}

}  // namespace

void racecourse(Canvas& c, const Light& light, double horizon) {
    c.box(0, 0, 960, horizon).fill(light.skyTop, light.skyLow);
    cairo_set_operator(c.pen, CAIRO_OPERATOR_SCREEN);  // sunlight adds to the sky
    c.box(0, 0, 960, horizon).glow(light.sunX, light.sunY, 460, light.sun.with(0.85), light.sun.with(0));
    // Back to normal painting, or the later layers would brighten what lies beneath instead of
    // covering it.
    cairo_set_operator(c.pen, CAIRO_OPERATOR_OVER);
    c.circle(light.sunX, light.sunY, 34).fill(lighter(light.sun, 0.6));
    Colour puff = light.lamps ? rgb(0x7a5a78) : white;
    cloud(c, 560, 92, 1.0, puff, light.lamps ? 0.5 : 0.9);
    cloud(c, 250, 150, 0.6, puff, light.lamps ? 0.4 : 0.75);
    cloud(c, 800, 170, 0.7, puff, light.lamps ? 0.4 : 0.7);
    cloud(c, 30, 205, 0.5, puff, light.lamps ? 0.35 : 0.6);
    // The far ridge is taller and takes on some of the sky's colour to look distant; its own seed
    // keeps it from repeating the nearer one.
    hills(c, horizon, 110, mix(light.far, light.skyLow, 0.45), 3);
    hills(c, horizon, 66, light.far, 11);
    trees(c, horizon, light.lamps ? rgb(0x1d4a3c) : rgb(0x2f7d48));
    grandstand(c, 560, horizon + 4, 430, light);

    // Turf, mown in stripes that run to the horizon
    c.box(0, horizon, 960, 640 - horizon).fill(light.turfLight, light.turfDark).inside([&] {
        // Each stripe is 34 wide at the horizon and 150 at the lower edge, in steps of two widths,
        // so stripe and gap match and the lines spread from the middle at 480.
        for (int i = -14; i < 14; i += 2) {
            double far = 480 + i * 34, near = 480 + i * 150;
            cairo_new_path(c.pen);
            cairo_move_to(c.pen, far, horizon);
            cairo_line_to(c.pen, far + 34, horizon);
            cairo_line_to(c.pen, near + 150, 640);
            cairo_line_to(c.pen, near, 640);
            cairo_close_path(c.pen);
            c.fill(white.with(0.07), white.with(0.12));
        }
        c.box(0, horizon, 960, 26).fill(rgb(0x0a2a18, 0.35), rgb(0x0a2a18, 0));
    });
}

void rail(Canvas& c, double y, double thickness, double gap, double high) {
    // The gap must be above zero, or the loop would not end. Posts come first, so that the bar
    // covers their tops.
    for (double x = gap * 0.4; x < 960; x += gap) {
        c.box(x, y, thickness * 0.8, high).fill(white, rgb(0xb8c6cc));
        c.ellipse(x + thickness * 0.4 + 4, y + high, thickness * 1.6, thickness * 0.4).fill(rgb(0x0a2a18, 0.35));
    }
    // Runs 10 units past both sides, so the rounded ends fall outside the picture for a thickness
    // up to 20.
    c.box(-10, y - thickness / 2, 980, thickness, thickness / 2).fill(white, rgb(0xb8c6cc));
    c.box(-10, y + thickness / 2, 980, thickness * 0.25).fill(rgb(0x0a2a18, 0.35));
}

}  // namespace art
