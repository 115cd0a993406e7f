// The title: the finish of a race on a bright morning, the game's name, and what drifts over it.
#include <string>

#include "kit/parts.h"
#include "kit/racehorse.h"
#include "kit/scatter.h"
#include "kit/scenery.h"

namespace art {
namespace {

using namespace paint;

// The game's sign: a runner before a golden horseshoe, 364 x 256 around (270, 138).
void emblem(Canvas& c) {
    // The strokes below all follow this one curve, widest first, so that a narrower one leaves the
    // edge of the last showing on both sides.
    const char* const horseshoe = "M172 236 C78 150 128 42 270 42 C412 42 462 150 368 236";
    c.path(horseshoe).layer(0.35, [&] { c.at(0, 5, 1, 1, 0, [&] { c.path(horseshoe).line(ink, 66); }); });
    c.path(horseshoe).line(ink, 60).line(darker(bronze, 0.3), 54);
    // These calls stroke the path that the line above set. Eleven strokes narrow from 48 to 18
    // while the gold grows lighter, which makes the metal look round. The sum of the tenths ends
    // just below 1, so the last stroke is still drawn.
    for (double share = 0; share <= 1; share += 0.1)
        c.line(mix(darker(gold, 0.12), lighter(gold, 0.55), share), 48 - share * 30);
    c.line(darker(gold, 0.1), 13);
    static const double nails[][2] = {{154, 212}, {131, 168}, {133, 122}, {163, 76},
                                      {377, 76},  {407, 122}, {409, 168}, {386, 212}};
    for (auto& nail : nails) c.circle(nail[0], nail[1], 4.4).line(lighter(gold, 0.7), 1.5).fill(darker(bronze, 0.55));
    racehorse(c, 142, 22, 0.64, coats::bay, {red, white, gold, 0}, 0, "1");
}

void drawTitle(Output& out) {
    draw(out, "ZLS_main", 960, 640, [](Canvas& c) {
        racecourse(c, lights::morning, 330);
        rail(c, 372, 5, 84, 26);
        struct Runner {
            double x, y, scale;
            Coat coat;
            Silks silks;
            int stride;
            const char* number;
        };
        // The order is the painting order: y grows from 344 to 432, so a nearer horse covers those
        // behind it. A new runner belongs at the place of its y.
        const Runner field[] = {
            {610, 344, 0.58, coats::grey, {plum, gold, gold, 2}, 1, "9"},
            {64, 348, 0.6, coats::black, {rgb(0x18b0a8), white, white, 3}, 3, "4"},
            {-120, 376, 0.78, coats::bay, {turf, white, red, 2}, 1, "3"},
            {574, 386, 0.95, coats::bay, {red, white, gold, 0}, 0, "1"},
            {86, 432, 0.82, coats::chestnut, {gold, blue, blue, 1}, 2, "7"},
        };
        for (const Runner& runner : field) {
            // The shadow goes down before its own horse. Its centre is 190 right of and 244 below
            // the runner's corner, times the scale: for number 1 that is 754.5, 617.8. The circle
            // is squashed to a tenth of its height to lie on the turf.
            c.at(runner.x + 190 * runner.scale, runner.y + 244 * runner.scale, runner.scale, runner.scale * 0.1, 0,
                 [&] { c.circle(0, 0, 210).glow(0, 0, 210, rgb(0x06280f, 0.75), rgb(0x06280f, 0)); });
            // Each runner gets its own seed from its x. The 500 keeps it positive, since a
            // negative double has no defined conversion to unsigned: -120 becomes 380.
            Scatter pick(std::uint32_t(runner.x + 500));
            for (int i = 0; i < 26; ++i) {  // turf thrown up behind the hooves
                // One number sets both how far back a clod lies and how high it may fly: at 0 it
                // is on the ground 60 right of the corner, at 1 it is 50 left of it and up to 60
                // higher.
                double reach = pick(0, 1);
                c.circle(runner.x + (60 - reach * 110) * runner.scale,
                         runner.y + (236 - pick(0, 60) * reach) * runner.scale, pick(1.5, 5) * runner.scale)
                    .fill(mix(rgb(0x3f8a3a), leather, pick(0, 0.8)).with(0.85));
            }
            racehorse(c, runner.x, runner.y, runner.scale, runner.coat, runner.silks, runner.stride, runner.number);
        }
        Scatter pick(5);
        // Grass in front of everything. The roots go past both sides and below the edge at 640, so
        // that the strip has no bare ends and some blades show just their tips.
        for (int i = 0; i < 260; ++i) {
            c.at(pick(-10, 970), pick(622, 652), pick(0.8, 1.6), pick(0.8, 2), pick(-14, 14), [&] {
                c.path("M-2 0 C-1 -12 1 -18 4 -22 C3 -12 3 -6 3 0 Z")
                    .fill(mix(rgb(0x8fdc5a), rgb(0x2f8a3a), pick(0, 1)));
            });
        }
        // The corners are at most 588 from the centre of this glow, inside its radius of 760, so
        // the shade there stays below the full 0.12.
        c.box(0, 0, 960, 640).glow(480, 300, 760, rgb(0, 0), rgb(0x04203a, 0.12));
    });

    draw(out, "ZLS_main_logotype", 540, 320, [](Canvas& c) {
        emblem(c);  // behind the name, with a ribbon below it
        // The two tails mirror each other about x = 270. They reach 32 under the ribbon, which is
        // drawn later and hides their inner ends.
        c.path("M22 232 L84 218 L84 288 L22 300 L40 264 Z").line(ink, 4).fill(darker(red, 0.25), darker(red, 0.5));
        c.path("M518 232 L456 218 L456 288 L518 300 L500 264 Z").line(ink, 4).fill(darker(red, 0.25), darker(red, 0.5));
        const char* const ribbon = "M52 204 C200 184 340 184 488 204 L488 284 C340 264 200 264 52 284 Z";
        c.path(ribbon).shadow(0, 4, 5, 0.4);
        c.line(ink, 8).line(lighter(gold, 0.4), 4.5).fill(lighter(red, 0.12), darker(red, 0.4));
        // The gold threads are the ribbon's own upper and lower curves, moved 8 inwards. If the
        // ribbon changes, they must change with it.
        c.inside([&] {
            c.path("M52 212 C200 192 340 192 488 212 M52 276 C200 256 340 256 488 276").line(gold.with(0.6), 1.6);
        });
        metalWords(c, "KESTROVA", 64, 178, 412, 108, 76, gold, Language::english, Font::serif);
    });

    // At 0.35 the sign is 127.4 wide and its middle falls on 64.5, 63.3, so it just fills the 128
    // pixels.
    drawPixels(out, "window_icon", 128, 128, [](Canvas& c) { c.at(-30, 15, 0.35, 0.35, 0, [&] { emblem(c); }); });

    draw(out, "ZLS_main_start", 190, 60, [](Canvas& c) {
        plate(c, 0, 0, 190, 60, turf, 26);
        icon(c, "play", 42, 29, 26);
        metalWords(c, "START", 58, 0, 112, 58, 34, gold);
    });

    static const char* const patterns[] = {
        "M15 7 C5 20 9 40 24 40 C39 40 43 20 33 7 L28 10 C34 20 32 33 24 33 C16 33 14 20 20 10 Z",
        "M24 2 L30.5 16.5 L46 18.4 L34.5 29 L37.6 44.6 L24 36.8 L10.4 44.6 L13.5 29 L2 18.4 L17.5 16.5 Z",
        "M24 3 L44 24 L24 45 L4 24 Z", "O 24 24 19"};
    // The count must match the list above. The names count from 1, the list from 0.
    for (int i = 0; i < 4; ++i) {
        // The outlines are drawn on a field of 48. The divisor must stay a double, because 40 / 48
        // in whole numbers is 0 and would shrink the picture to nothing.
        draw(out, "ZLS_pattern" + std::to_string(i + 1), 40, 40,
             [&](Canvas& c) { c.at(0, 0, 40 / 48.0, 40 / 48.0, 0, [&] { c.path(patterns[i]).fill(white); }); });
    }
}

const Family title{"title", drawTitle};

void drawBackgrounds(Output& out) {
    for (int number = 1; number <= 2; ++number) {
        // The picture is so blurred that more pixels would not show more.
        drawPixels(out, "PT_bg" + std::to_string(number), 960, 640, [&](Canvas& c) {
            racecourse(c, number == 1 ? lights::morning : lights::evening, 380);
            rail(c, 440, 7, 110, 38);
            // The blur has to follow the scenery and come before the veil, which is laid over the
            // softened picture.
            c.blur(4);
            c.box(0, 0, 960, 640).fill(rgb(0x06283a, 0.08), rgb(0x04181c, 0.38));
        });
    }
}

const Family backgrounds{"backgrounds", drawBackgrounds};

}  // namespace
}  // namespace art
