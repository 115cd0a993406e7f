/*
 * Paints a galloping horse and its rider from back to front on a field that is scaled as a whole:
 * tail and far legs, then body, mane, near legs, tack and jockey. A table holds the leg joints for
 * four moments; one function turns them into a leg's path, and another adds hoof, colour and
 * light. The near legs are handled twice, first for a contour shared with the body and later for
 * their colouring over it, so the order of the steps must stay.
 */
#include "racehorse.h"

namespace art {
namespace {

using namespace paint;

// Joints of a leg from the body to the hoof: x and y each.
struct Leg {
    double x[4], y[4];
};

struct Stride {
    Leg foreNear, foreFar, hindNear, hindFar;
};

// Within a leg the four x come first, then the four y: in the first moment the near foreleg runs
// from 252, 132 to 350, 178. The count of moments must stay four, as the stride is taken modulo 4.
constexpr Stride strides[] = {
    // reaching out
    {{{252, 298, 336, 350}, {132, 146, 168, 178}},
     {{244, 282, 262, 248}, {136, 166, 190, 196}},
     {{104, 70, 34, 18}, {134, 168, 198, 212}},
     {{118, 96, 62, 48}, {138, 178, 206, 220}}},
    // landing
    {{{250, 286, 312, 322}, {134, 166, 206, 220}},
     {{244, 292, 326, 340}, {132, 150, 178, 190}},
     {{104, 84, 44, 28}, {134, 176, 196, 204}},
     {{118, 80, 46, 32}, {136, 168, 190, 200}}},
    // gathered
    {{{248, 262, 228, 216}, {136, 176, 190, 200}},
     {{244, 284, 268, 258}, {134, 162, 194, 204}},
     {{108, 126, 156, 168}, {136, 182, 200, 210}},
     {{118, 118, 140, 152}, {138, 184, 212, 222}}},
    // pushing off
    {{{250, 290, 280, 268}, {134, 152, 184, 194}},
     {{244, 274, 246, 234}, {136, 164, 180, 188}},
     {{106, 84, 70, 66}, {136, 182, 226, 240}},
     {{118, 126, 118, 118}, {138, 186, 226, 240}}},
};

// Lays a path and paints nothing, so the same shape can serve for contour, fill and light. The
// third value is the thickness; points halfway down the two upper sections shape the muscles, and
// the leg swells again at the lower joint, from 5.2 to 5.8. The first point is lifted into the
// body, by 14 behind and 8 in front.
Canvas& legShape(Canvas& c, const Leg& at, bool hind) {
    return c.limb({{at.x[0], at.y[0] - (hind ? 14 : 8), hind ? 24.0 : 14.0},
                   {(at.x[0] + at.x[1]) / 2, (at.y[0] + at.y[1]) / 2, hind ? 14.0 : 10.5},
                   {at.x[1], at.y[1], hind ? 9.5 : 8.0},
                   {(at.x[1] + at.x[2]) / 2, (at.y[1] + at.y[2]) / 2, 5.2},
                   {at.x[2], at.y[2], 5.8},
                   {at.x[3], at.y[3], 4.6}});
}

// A leg and its hoof. `rooted` fades its upper end into the body that is already there.
void leg(Canvas& c, const Leg& at, bool hind, const Coat& coat, double shade, bool rooted) {
    Colour body = darker(coat.body, shade), dark = darker(coat.dark, shade);
    // A rooted leg gets no contour here; its line was drawn before the body, and a new one would
    // cut across the flank.
    if (!rooted) legShape(c, at, hind).line(ink, 3.2);
    // The hoof follows the last section of the leg. From 336, 168 to 350, 178 the turn is 14, 10,
    // so the hoof reaches from 348.6, 177 to 357, 183.
    double turnX = at.x[3] - at.x[2], turnY = at.y[3] - at.y[2];
    c.limb({{at.x[3] - turnX * 0.1, at.y[3] - turnY * 0.1, 5}, {at.x[3] + turnX * 0.5, at.y[3] + turnY * 0.5, 7}})
        .line(ink, 3.2)
        .fill(rgb(0x2a211c));
    // The hoof has replaced the path, so the leg is laid anew.
    legShape(c, at, hind);
    cairo_pattern_t* along = cairo_pattern_create_linear(at.x[0], at.y[0], at.x[2], at.y[2]);
    // A rooted leg starts clear and is solid from 0.34 on, which hides its join with the body.
    // Below the lower joint the last colour, the dark one, simply continues.
    for (auto [offset, colour] : {std::pair{0.0, body.with(rooted ? 0 : 1)}, {0.34, body}, {0.5, body}, {0.95, dark}}) {
        cairo_pattern_add_color_stop_rgba(along, offset, colour.red, colour.green, colour.blue, colour.alpha);
    }
    cairo_set_source(c.pen, along);
    // The pen keeps its own reference to the pattern, so this one can go at once.
    cairo_pattern_destroy(along);
    cairo_fill_preserve(c.pen);
    // On a rooted leg the light edge starts below 148, or it would draw the leg's outline on the
    // belly.
    c.box(-50, rooted ? 148 : 0, 500, 400).inside([&] { legShape(c, at, hind).rim(0.35, 2.2); });
}

}  // namespace

void racehorse(Canvas& c, double x, double y, double scale, const Coat& coat, const Silks& silks, int stride,
               const char* number) {
    // Counts past 3 start over, so 5 is moment 1; the stride must not be negative.
    const Stride& legs = strides[stride % 4];
    c.at(x, y, scale, scale, 0, [&] {
        // Tail, and the legs of the far side
        c.path("K 84 92 62 82 34 86 4 108 0 118 0 118 22 112 12 130 12 130 36 114 60 112 82 108")
            .line(ink, 3)
            .fill(lighter(coat.hair, 0.14), coat.hair);
        // The far legs are darkened by 0.42 and not rooted: they carry their own contour, and the
        // body then covers their upper ends.
        leg(c, legs.hindFar, true, coat, 0.42, false);
        leg(c, legs.foreFar, false, coat, 0.42, false);

        // Body, neck and head in one outline
        const char* const outline =
            "K 78 98 92 80 120 76 150 84 180 86 206 78 232 62 262 44 292 32 304 30 306 22 306 22 313 31 328 40 346 56 "
            "361 70 366 79 360 88 350 88 "
            "336 82 322 80 312 80 298 90 284 104 274 120 266 138 246 148 214 152 176 150 148 142 126 148 100 152 80 "
            "134 74 114";
        // One contour round the body and the near legs: all lines first, then the fills.
        legShape(c, legs.hindNear, true).line(ink, 3.4);
        legShape(c, legs.foreNear, false).line(ink, 3.4);
        c.path(outline).line(ink, 3.4);
        legShape(c, legs.hindNear, true).fill(coat.body);
        legShape(c, legs.foreNear, false).fill(coat.body);
        c.path(outline).fill(lighter(coat.body, 0.12), darker(coat.body, 0.3)).inside([&] {
            c.ellipse(120, 92, 46, 15).glow(112, 88, 44, lighter(coat.body, 0.55).with(0.6), coat.body.with(0));
            c.ellipse(240, 96, 34, 40).glow(236, 92, 38, lighter(coat.body, 0.45).with(0.5), coat.body.with(0));
            c.ellipse(180, 158, 110, 30).glow(180, 160, 100, darker(coat.dark, 0.2).with(0.75), coat.dark.with(0));
            c.path("M262 138 C266 120 262 100 250 88 M126 150 C136 138 138 122 130 108").line(coat.dark.with(0.5), 3);
            c.path("K 340 54 356 66 372 82 356 92 338 84").fill(coat.dark.with(0.55));
            // The blaze is left out on light-haired coats: the grey has a red of about 0.9, while
            // chestnut with 0.54 still shows it.
            c.path("M318 44 L344 66 L340 70 L316 50 Z").fill(white.with(coat.hair.red > 0.6 ? 0 : 0.85));
        });
        // The light edge stops at 126, so none runs along the belly where the near legs join.
        c.box(-50, 0, 500, 126).inside([&] { c.path(outline).rim(0.6, 2.6); });
        c.path("K 308 32 302 16 302 16 314 26 316 34")
            .line(ink, 2.6)
            .fill(lighter(coat.body, 0.1), darker(coat.body, 0.2));
        c.ellipse(323, 53, 3.2, 2.6).fill(ink);
        c.circle(322, 52, 0.9).fill(white);
        c.ellipse(358, 76, 2.6, 1.8).fill(ink);
        c.path("M352 86 C346 84 342 81 340 79").line(ink, 1.6);

        // Mane in the wind
        c.path(
             "K 306 26 288 22 270 26 270 26 276 30 254 32 240 40 240 40 252 42 232 52 216 62 216 62 230 62 212 76 202 "
             "82 202 82 222 76 240 66 266 50 292 36")
            .line(ink, 2.4)
            .fill(lighter(coat.hair, 0.2), coat.hair);

        // Painted again over the body, now with hoof and gradient. Their clear upper ends let the
        // shading of the body through.
        leg(c, legs.hindNear, true, coat, 0, true);
        leg(c, legs.foreNear, false, coat, 0, true);

        // Bridle, reins, saddlecloth
        c.path("M316 34 L318 78 M340 52 L334 82 M313 46 L340 62").line(ink, 4).line(rgb(0xd9b26a), 1.8);
        c.path("M336 78 C312 92 288 86 262 78").line(ink, 4).line(rgb(0xd9b26a), 1.8);
        c.path("K 142 82 142 82 206 78 206 78 210 106 210 106 148 114 148 114")
            .line(ink, 3)
            .fill(white, rgb(0xcfd8e0))
            .rim(0.5, 1.4);
        c.textIn(number, 147, 81, 34, 31, 26).fill(ink);

        // Jockey: far arm, leg, body over the neck, head
        c.limb({{222, 50, 8}, {246, 66, 6}, {266, 74, 4.6}}).line(ink, 3).fill(darker(silks.body, 0.35));
        c.limb({{176, 62, 15}, {208, 84, 11}, {222, 92, 8}}).line(ink, 3).fill(white, rgb(0xb9c4ce)).rim(0.4, 1.6);
        c.limb({{222, 92, 7.5}, {200, 108, 6}, {188, 120, 5}})
            .line(ink, 3)
            .fill(rgb(0x2c2622), rgb(0x0e0b0a))
            .rim(0.5, 1.2);
        c.limb({{184, 122, 4.6}, {198, 126, 4.4}}).line(ink, 3).fill(rgb(0x1a1513));
        const char* const torso = "K 164 58 170 42 190 32 214 28 234 32 240 44 232 56 212 62 194 72 176 74";
        // The pattern may run past the torso, since it is cut off at the outline.
        c.path(torso).line(ink, 3.2).fill(lighter(silks.body, 0.12), darker(silks.body, 0.3)).inside([&] {
            switch (silks.design % 4) {
                case 0:
                    c.path("M196 20 L212 20 L204 84 L186 84 Z").fill(silks.pattern);
                    break;
                case 1:
                    c.path("M168 36 L180 30 L236 62 L226 74 Z").fill(silks.pattern);
                    break;
                case 2:
                    for (auto [starX, starY] : {std::pair{184.0, 50.0}, {204.0, 42.0}, {222.0, 46.0}, {200.0, 60.0}})
                        c.star(starX, starY, 6.5).fill(silks.pattern);
                    break;
                default:
                    c.path("M186 22 L200 48 L190 80 M206 20 L220 46 L208 74").line(silks.pattern, 7);
                    break;
            }
        });
        c.rim(0.6, 2.2);
        c.limb({{222, 46, 9}, {240, 66, 7.5}, {264, 76, 5.4}})
            .line(ink, 3)
            .fill(lighter(silks.pattern, 0.1), darker(silks.pattern, 0.25))
            .rim(0.5, 1.6);
        c.circle(268, 78, 5.4).line(ink, 2.6).fill(white, rgb(0xc8d0d8));
        c.ellipse(248, 27, 10.5, 11.5).line(ink, 3).fill(lighter(skin, 0.1), darker(skin, 0.18));
        c.path("M236 24 C232 4 262 0 264 20 C258 22 246 22 236 24 Z")
            .line(ink, 3)
            .fill(lighter(silks.cap, 0.2), darker(silks.cap, 0.25))
            .rim(0.6, 1.8);
        c.path("M258 19 C266 19 270 22 271 25 L260 23 Z").line(ink, 2.4).fill(darker(silks.cap, 0.35));
        c.path("M250 25 L261 25 L261 31 L251 31 Z").line(ink, 2).fill(sky, darker(blue, 0.3));
    });
    // Leaves no path behind, or the caller's next cairo strokes could take in the goggles.
    cairo_new_path(c.pen);
}

}  // namespace art
