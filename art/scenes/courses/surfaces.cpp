// What the racecourses are made of: turf, sand, water, walls, leaves and people.
#include <glm/geometric.hpp>

#include "kit/canvas.h"
#include "kit/scatter.h"
#include "scenes/courses/fittings.h"
#include "scenes/noise.h"

namespace art::scenes {
namespace {

using glm::vec3;

// Soft marks pressed into a picture that joins at its edges.
void press(Image& image, float x, float y, float wide, float high, vec3 colour, float strength) {
    // The mark has its full strength out to half its radius and fades to nothing at the rim: at
    // 0.75 of the way it has half. Rows and columns past an edge wrap round to the opposite side,
    // so a mark on the border stays whole when the picture is repeated. `wide` and `high` must be
    // above zero, as they divide.
    for (int row = int(y - high); row <= int(y + high) + 1; ++row) {
        for (int column = int(x - wide); column <= int(x + wide) + 1; ++column) {
            const float far = std::hypot((float(column) - x) / wide, (float(row) - y) / high);
            const float share = strength * std::clamp((1 - far) * 2, 0.0f, 1.0f);
            std::uint8_t* pixel = image.at(wrapped(column, image.width), wrapped(row, image.height));
            for (int i = 0; i < 3; ++i) pixel[i] = std::uint8_t(glm::mix(float(pixel[i]), colour[i] * 255, share));
        }
    }
}

// The picture of a track is 16 m square, with the rail 0.75 m from its left edge. How much of the field passes there:
float traffic(float u) {
    // In metres: nothing up to 0.8, full from about 1.8 to 2.2, half at 5.1, and nothing again
    // from 8 on. It is 0 at both the left and the right edge, so the wear leaves no seam between
    // repeats.
    return glm::smoothstep(0.05f, 0.11f, u) * (1 - glm::smoothstep(0.14f, 0.5f, u));
}

// `count` is the number of tries, not of prints. The fixed seed gives the same series of numbers
// at each call, so a draw added or taken away moves all the prints after it.
void hoofprints(Image& image, int count, vec3 hole, vec3 thrown) {
    Scatter pick(3);
    for (int i = 0; i < count; ++i) {
        const auto u = float(pick(0.06, 1)), y = float(pick(0, image.height)), size = float(pick(1.2, 3.2));
        // On the busiest line the limit is 1.06 and every try becomes a print; where traffic is 0,
        // about six in a hundred do.
        if (pick(0, 1) > traffic(u) + 0.06) continue;
        const float x = u * float(image.width);
        for (int crumb = 0; crumb < 4; ++crumb)
            press(image, x + float(pick(-5, 5)), y - float(pick(4, 22)), size * 0.55f, size * 0.9f, thrown,
                  float(pick(0.2, 0.7)));
        // The torn hole comes after its crumbs, so that it covers them where they meet. Its marks
        // are four times as long as wide, to follow the grain along the track.
        for (int tear = 0; tear < 3; ++tear)
            press(image, x + float(pick(-2, 2)), y + float(pick(-5, 5)), size * 0.6f, size * 2.4f, hole,
                  float(pick(0.15, 0.6)));
    }
}

void drawGrounds(Output& out) {
    Image turf = painted(1024, 1024, [](float u, float v) {
        // The grain runs along the track: a rider sees the ground so flat that round marks would lie across it.
        const float blades =
            cloud(u, v, 900, 260, 1) * 0.46f + cloud(u, v, 330, 80, 2) * 0.36f + cloud(u, v, 130, 20, 3) * 0.18f;
        // The mower's noise has 44 cells across but only one along the track, so it shows as long
        // streaks.
        const float patches = cloud(u, v, 14, 5, 4), mower = cloud(u, v, 44, 1, 7);
        const vec3 grass = glm::mix(vec3(0.14f, 0.28f, 0.10f), vec3(0.47f, 0.63f, 0.28f),
                                    blades * 0.8f + patches * 0.07f + mower * 0.13f);
        // Worn grass takes over at most 0.48 of the colour, with cloud at 1: 0.8 from this line
        // times the 0.6 below. Its brightness still follows `blades`, so that the grain shows
        // through.
        const float worn = traffic(u) * (0.2f + 0.6f * cloud(u, v, 80, 4, 9));
        return solid(glm::mix(grass, vec3(0.47f, 0.50f, 0.25f) * (0.55f + blades * 0.9f), worn * 0.6f));
    });
    hoofprints(turf, 1300, {0.24f, 0.27f, 0.12f}, {0.5f, 0.55f, 0.3f});
    out.picture("Course_turf", turf, 1);

    Image sand = painted(768, 768, [](float u, float v) {
        const float grit = cloud(u, v, 600, 400, 11) * 0.5f + cloud(u, v, 150, 120, 12) * 0.5f;
        // The harrow's lines come from the same trick as the mower's: many cells across and only
        // two or three along.
        const float harrow = cloud(u, v, 170, 3, 13) * 0.6f + cloud(u, v, 16, 2, 14) * 0.4f;
        const vec3 dry = glm::mix(vec3(0.47f, 0.34f, 0.23f), vec3(0.74f, 0.59f, 0.43f),
                                  grit * 0.42f + harrow * 0.4f + cloud(u, v, 14, 7, 15) * 0.18f);
        return solid(dry * (1 - 0.1f * traffic(u)));
    });
    hoofprints(sand, 4200, {0.4f, 0.28f, 0.19f}, {0.72f, 0.58f, 0.43f});
    out.picture("Course_sand", sand, 1);

    paint(out, "Course_lawn", 512, 512, [](float u, float v) {
        return solid(glm::mix(
            vec3(0.16f, 0.30f, 0.12f), vec3(0.42f, 0.55f, 0.25f),
            cloud(u, v, 400, 400, 21) * 0.4f + cloud(u, v, 110, 110, 23) * 0.25f + clouds(u, v, 8, 8, 22, 2) * 0.35f));
    });
    paint(out, "Course_water", 256, 256, [](float u, float v) {
        const float ripples = clouds(u, v, 10, 22, 31, 3);
        return solid(glm::mix(vec3(0.24f, 0.44f, 0.54f), vec3(0.52f, 0.68f, 0.80f), ripples));
    });
    // int(u * 8) and int(v * 8) stay the same over a square of 16 pixels, so each of the 64 slabs
    // has one brightness of its own.
    paint(out, "Course_paving", 128, 128, [](float u, float v) {
        return solid(vec3(0.6f, 0.59f, 0.57f) *
                     (0.88f + 0.14f * clouds(u, v, 8, 8, 41, 3) + 0.08f * chance(int(u * 8), int(v * 8), 4)));
    });

    Image leaves = painted(256, 256, [](float u, float v) {
        return solid(vec3(0.1f, 0.22f, 0.09f) * (0.7f + 0.6f * cloud(u, v, 12, 12, 51)));
    });
    Scatter pick(9);
    for (int i = 0; i < 7000; ++i) {
        const auto u = float(pick(0, 1)), v = float(pick(0, 1)), size = float(pick(1.4, 2.8));
        // This is the same noise as in the ground colour under the leaves, so light leaves gather
        // where the ground is light. At strength 1 a new leaf hides the older ones at its heart.
        const float lit = float(pick(0, 0.6)) + 0.4f * cloud(u, v, 12, 12, 51);
        press(leaves, u * 256, v * 256, size, size * 0.8f,
              glm::mix(vec3(0.12f, 0.27f, 0.1f), vec3(0.4f, 0.6f, 0.24f), lit), 1);
    }
    // The hedge must be put out before the blossoms are pressed, since the flower bed is painted
    // over the same image.
    out.picture("Course_hedge", leaves, 1);
    const vec3 blossoms[] = {{0.9f, 0.16f, 0.2f}, {0.98f, 0.8f, 0.2f}, {0.93f, 0.36f, 0.6f}, {0.97f, 0.95f, 0.92f}};
    for (int i = 0; i < 2600; ++i) {
        const auto x = float(pick(0, 256)), y = float(pick(0, 256)), size = float(pick(2.2, 4));
        // The colours lie in four bands of 64 rows, and the random shift of up to 22 rows frays
        // their borders. At y 250 a shift of 10 gives 260 / 64, which is band 4 and wraps to band
        // 0, so the last colour also runs into the first where the picture repeats.
        press(leaves, x, y, size, size, blossoms[wrapped(int((y + float(pick(0, 22))) / 64), 4)] * float(pick(0.75, 1)),
              1);
    }
    out.picture("Course_flowers", leaves, 1);
    paint(out, "Course_rail_shadow", 128, 64, [](float u, float v) {
        const float bar = 1 - glm::smoothstep(0.04f, 0.13f, std::abs(v - 0.17f));
        // Half a post stands at each side edge, and two repeats side by side make it whole. It
        // begins at the bar and runs on from there. Taking the larger of bar and post keeps their
        // crossing from being darker than the rest.
        const float post = v > 0.17f ? 1 - glm::smoothstep(0.006f, 0.022f, std::min(u, 1 - u)) : 0;
        return glm::vec4(0, 0.02f, 0.03f, std::max(bar, post) * 0.42f);
    });
    paint(out, "Course_glow", 128, 128, [](float u, float v) {
        // In the corners the distance would be 1.41, and pow of a negative number with a broken
        // exponent is not a number, so it stops at 1. Halfway out on the middle line, the glow
        // gives 0.15 and the streak 0.2.
        const float far = std::min(1.0f, std::hypot(u - 0.5f, v - 0.5f) * 2);
        const float streak = std::exp(-std::abs(v - 0.5f) * 60) * (1 - far) * 0.4f;
        return glm::vec4(0.92f, 0.95f, 1, std::min(1.0f, std::pow(1 - far, 3.2f) * 1.4f + streak));
    });
}

// Eight windows by eight. After dark some of them are lit.
void drawFlats(Output& out, bool night) {
    Canvas c(256, 256, night ? 2 : 1);
    const Colour wall = night ? rgb(0x3b3d52) : rgb(0xdcdad4);
    const Colour lamps[] = {rgb(0xffd88c), rgb(0xffe9bd), rgb(0xf7b866), rgb(0xd5ecf5)};
    Scatter pick(night ? 21 : 22);
    c.box(0, 0, 256, 256).fill(wall);
    for (int column = 0; column < 8; ++column) {
        // Every fourth column is a narrow window in a darker recess. Column 3 starts at 96, and
        // its window runs from 106 to 118. What is drawn for a window stays inside its own square
        // of 32, so nothing is cut off where the picture repeats.
        const double x = column * 32, wide = column % 4 == 3 ? 12 : 22, left = x + 16 - wide / 2;
        if (column % 4 == 3) c.box(x + 2, 0, 28, 256).fill(darker(wall, 0.28));
        for (double y = 0; y < 256; y += 32) {
            // By day the && skips the draw, so day and night use up the random numbers
            // differently, apart from having different seeds.
            const bool lit = night && pick(0, 1) < 0.42;
            const Colour pane = lit     ? darker(lamps[int(pick(0, 4))], pick(0, 0.45))
                                : night ? mix(rgb(0x161a2c), rgb(0x27304c), pick(0, 1))
                                        : mix(rgb(0x34495a), rgb(0x7d98a8), pick(0, 1));
            c.box(left, y + 7, wide, 15).fill(pane, darker(pane, 0.2));
            c.box(left + pick(0, wide * 0.6), y + 7, wide * 0.35, 15).fill(wall.with(pick(0, 0.5)));
            // A wide window gets two bars, at 7 and 14.4 from its left side, and a narrow one gets
            // one.
            for (double bar = left + 7; bar < left + wide - 2; bar += 7.4)
                c.box(bar, y + 7, 0.8, 15).fill(wall.with(0.8));
            c.box(left - 1, y + 22, wide + 2, 1.6).fill(lighter(wall, night ? 0.12 : 0.5));
            c.box(x, y + 30, 32, 1.2).fill(darker(wall, 0.18));
            if (pick(0, 1) < 0.5) c.box(left + pick(0, wide - 6), y + 24.5, 6, 4).fill(darker(wall, 0.3));
        }
    }
    out.picture(night ? "Course_flats_night" : "Course_flats", c.image(), 1);
}

void drawOffices(Output& out, bool night) {
    Canvas c(256, 256, 1);
    Scatter pick(31);
    c.box(0, 0, 256, 256).fill(night ? rgb(0x232c46) : rgb(0xd5d9da));
    for (double y = 0; y < 256; y += 32) {
        // One number for the whole floor, squared below, makes the floors differ: 0.5 lights about
        // a quarter of the windows, while anything from 1 up lights them all.
        const double busy = pick(0, 1.1);
        for (double x = 0; x < 256; x += 16) {
            const bool lit = night && pick(0, 1) < busy * busy;
            const Colour pane =
                lit ? darker(rgb(0xcfe9ee), pick(0.1, 0.4))
                    : mix(rgb(night ? 0x18223e : 0x3c657e), rgb(night ? 0x2a3c66 : 0x6b98ae), pick(0, 1));
            c.box(x + 1, y + 5, 14, 19).fill(pane, darker(pane, 0.2));
        }
    }
    out.picture(night ? "Course_offices_night" : "Course_offices", c.image(), 1);
}

// About 100 high and at most 42 wide, with the feet at the origin.
void person(Canvas& c, Scatter& pick, double shade) {
    auto any = [&](std::initializer_list<unsigned> colours) {
        // A colour that is listed twice comes up twice as often. The index is in range only while
        // pick stays below its upper end.
        return darker(rgb(colours.begin()[int(pick(0, double(colours.size())))]), shade);
    };
    const Colour skin = any({0xf0c8a4, 0xeec39e, 0xe4b48c, 0xdcab82, 0xc48e66, 0x96643f});
    const Colour hair = any({0x1e1a1a, 0x1e1a1a, 0x2a201c, 0x4a3020, 0x7a5230, 0xa9a6a2});
    const Colour legs = any({0x2b3348, 0x24262c, 0x4a6488, 0xb5a486, 0x5c6068}), ink = rgb(0x241c1c);
    // `kind` makes 40 in 100 ladies and 22 in 100 suits. `pose` is drawn once and read again for
    // the mouth, the arms and the things in the hands, so its limits have to agree in all those
    // places.
    const double kind = pick(0, 1), pose = pick(0, 1), turn = pick(-1.6, 1.6);
    const bool lady = kind<0.4, suit = kind> 0.78;
    const Colour cloth = lady   ? any({0xd8404a, 0xf0c850, 0xee9cb4, 0x3aa0a0, 0xf6f2ea, 0x7a58b0, 0x3a6cc0, 0xf08a48})
                         : suit ? any({0x27344e, 0x33343c, 0x7d8590, 0xd9cdb4})
                                : any({0xf2f2ee, 0xf2f2ee, 0xa8c6e4, 0xc9433c, 0x4f8a66, 0xe8c65a, 0x35588c});
    const double shoulder = lady ? 8.5 : 10.5;

    if (lady) c.box(-7.6, -98, 15.2, pick(14, 24), 6).fill(hair);
    for (double side : {-1.0, 1.0}) {
        const double foot = side * (lady ? pick(2.5, 4) : pick(4.5, 7));
        c.limb({{side * 4.4, -50, lady ? 3.6 : 5}, {foot * 0.9, -26, lady ? 2.7 : 4}, {foot, -5, lady ? 1.6 : 3}})
            .fill(darker(lady ? skin : legs, 0.1 + side * 0.1));
        c.ellipse(foot + side, -2.4, lady ? 2.6 : 4, 2.4).fill(ink);
    }
    c.box(-2.4, -88, 4.8, 8).fill(darker(skin, 0.2));
    c.path(lady ? "M -3 -82 L -9 -80 C -10 -72 -6 -66 -6 -60 L -12 -29 Q 0 -25 12 -29 L 6 -60 C 6 -66 10 -72 9 -80 "
                  "L 3 -82 Q 0 -74 -3 -82 Z"
                : "M -3 -84 L -11 -80 L -9.5 -47 Q 0 -45 9.5 -47 L 11 -80 L 3 -84 L 0 -79 Z")
        .fillAcross(lighter(cloth, 0.08), darker(cloth, 0.3));
    if (suit) {
        c.path("M -4 -84 L 0 -61 L 4 -84 Z").fill(darker(art::paint::white, shade));
        c.path("M 0 -82 L -1.6 -68 L 0 -62 L 1.6 -68 Z").fill(any({0xc02c34, 0x2a5cb0, 0xe0b030}));
    } else {
        c.box(lady ? -6.2 : -9.5, lady ? -62 : -49, lady ? 12.4 : 19, 2.4).fill(darker(lady ? cloth : legs, 0.5));
    }

    c.ellipse(0, -93.6, 7, 7.4).fill(hair);
    // The face covers the middle of the first hair shape and leaves a rim of it; the next shape
    // puts hair over the brow. Face and eyes move with `turn` and the hair above them moves
    // against it, which turns the head.
    c.ellipse(turn * 0.6, -90.6, 5.6, 6.6).fillAcross(skin, darker(skin, 0.14));
    c.ellipse(-turn, -96.6, 6, 2.8).fill(hair);
    const bool shades = pick(0, 1) < 0.2, cheers = pose < 0.3;
    for (double side : {-2.4, 2.4}) c.ellipse(turn + side, -91.4, shades ? 2.3 : 0.85, shades ? 1.5 : 0.9).fill(ink);
    c.ellipse(turn, -86.9, 1.6, cheers ? 1.3 : 0.5).fill(darker(rgb(0x9c4038), shade));
    if (pick(0, 1) < (lady ? 0.5 : 0.22)) {
        const Colour hat = lady ? lighter(cloth, 0.35) : any({0xe9dfc4, 0xe9dfc4, 0x3a3c44});
        c.box(-6, -104, 12, 8, 3).fillAcross(hat, darker(hat, 0.25));
        c.box(-6, -99.4, 12, 2.4).fill(darker(cloth, 0.4));
        c.ellipse(0, -96.4, lady ? 12.5 : 9.5, 1.9).fill(hat, darker(hat, 0.25));
    }

    // Both arms up, or one; binoculars; the race card; a hand on the hip; at ease.
    const double leading = pick(0, 1) < 0.5 ? -1 : 1;
    // The leading arm comes second and so lies in front. Places are given for the right side, and
    // `side` mirrors them. Below 0.12 both arms go up; from there to 0.3 only the leading one
    // does.
    for (double side : {-leading, leading}) {
        const bool first = side == leading;
        glm::dvec2 elbow(shoulder + 3, -63), hand(shoulder + 2, -48);
        if (pose < 0.12 || (cheers && first)) {
            elbow = {16.5, -90}, hand = {pick(11, 17), -106};
        } else if (pose > 0.3 && pose < 0.4) {
            elbow = {14.5, -72}, hand = {5.5, -89};
        } else if (pose > 0.4 && pose < 0.62) {
            hand = {4.5, -65};
        } else if (pose > 0.62 && pose < 0.76 && first) {
            elbow = {17, -65}, hand = {9, -54};
        }
        const Colour sleeve = darker(cloth, 0.14 + side * 0.14), bare = darker(skin, 0.08 + side * 0.08);
        // Suits cover the whole arm, ladies' arms are bare, and the others have a sleeve down to
        // the elbow only.
        c.limb({{side * elbow.x, elbow.y, 2.4}, {side * hand.x, hand.y, 1.8}}).fill(suit ? sleeve : bare);
        c.limb({{side * shoulder, -78, lady ? 2.5 : 3.4}, {side * elbow.x, elbow.y, lady ? 2.2 : 2.9}})
            .fill(lady ? bare : sleeve);
        c.circle(side * hand.x, hand.y, 2.3).fill(skin);
    }
    if (pose > 0.3 && pose < 0.4) c.path("O -2.7 -91 2.7 O 2.7 -91 2.7").fill(rgb(0x5a7c98)).line(ink, 1.4);
    // The hands rest at 4.5 to each side and 65 up, just at the lower corners of the card. From
    // 0.55 to 0.62 they are held the same way without one.
    if (pose > 0.4 && pose < 0.55) {
        c.box(-4.5, -75, 9, 11).fill(darker(art::paint::cream, shade));
        c.box(-4.5, -75, 9, 3).fill(art::paint::turf);
    }
}

void drawPeople(Output& out) {
    Scatter pick(51);
    Canvas standing(fittings::people * 42, 126, 1.5);
    for (int place = 0; place < fittings::people; ++place) {
        const double size = pick(0.95, 1.1);
        // The height may vary up to 1.1, but the width stops at 1.04: a raised hand reaches 19.3
        // from the middle, which at 1.1 would be 21.2 and stray into the neighbour's strip of 42.
        standing.at(place * 42 + 21, 124, std::min(size, 1.04), size, 0, [&] { person(standing, pick, 0); });
    }
    out.picture("Course_crowd", standing.image(), 1);

    Canvas seated(512, 512, 1);
    seated.box(0, 0, 512, 512).fill(rgb(0x3c444a));
    for (int tier = 0; tier < 16; ++tier) {
        for (double x = 38; x < 500; x += pick(16, 24))
            seated.at(x, tier * 32 + 66, 0.62, 0.62, 0, [&] { person(seated, pick, 0.25); });
        seated.box(0, tier * 32 + 29, 512, 3).fill(rgb(0x6a7074));
        // Each person is drawn whole, 62 high with the feet at 66, and then covered from 29 down,
        // so that head and chest remain. This box is 36 high and not 32 because the feet would
        // show below it otherwise. The next tier has to come afterwards, as its heads are painted
        // over this box.
        seated.box(0, tier * 32 + 32, 512, 36).fill(rgb(0x3c444a));
    }
    seated.box(0, 0, 26, 512).fill(rgb(0xb4b6b2));
    for (int y = 0; y < 512; y += 16) seated.box(0, y, 26, 4).fill(rgb(0x83867f));
    out.picture("Course_seats", seated.image(), 1);

    Canvas railings(128, 64, 1);
    // The first bar is twice as thick, which gives a stouter post at the start of each repeat.
    for (int x = 0; x < 128; x += 16) railings.box(x, 4, x ? 3 : 6, 60).fill(art::paint::white);
    for (int y : {3, 50}) railings.box(0, y, 128, 5).fill(art::paint::white);
    out.picture("Course_railings", railings.image(), 1);
}

// A crown of boughs, each lit from the top left and dark underneath.
void boughs(Canvas& c, Scatter& pick, double x, double y, double wide, double high, int count, Colour light,
            Colour blossom = {0, 0, 0, 0}) {
    const Colour dark = rgb(0x0f2614);
    // The dark shape comes first, so that gaps between the boughs show shade and not the sky.
    c.ellipse(x, y + high * 0.08, wide * 0.72, high * 0.66).fill(dark);
    for (int bough = 0; bough < count; ++bough) {
        // `level` runs from the bottom of the crown to its top, so higher boughs overlap lower
        // ones. Steps of 2.4 radians, close to the golden angle, keep neighbours from lining up,
        // and the root draws the crown in at top and bottom.
        const double level = 1 - 2 * (bough + 0.5) / count,
                     side = std::sin(bough * 2.4) * std::sqrt(1 - level * level * 0.85);
        const double size = std::min(wide, high) * pick(0.24, 0.36);
        const double middleX = x + side * (wide - size), middleY = y + level * (high - size);
        for (int leaf = 0; leaf < 64; ++leaf) {
            // The square root spreads the leaves evenly over the bough; without it they would
            // crowd at the middle.
            const double angle = pick(0, 6.283), reach = std::sqrt(pick(0, 1));
            const double dx = std::cos(angle) * reach, dy = std::sin(angle) * reach;
            const double lit =
                std::clamp(0.52 - dy * 0.34 - dx * 0.12 - level * 0.2 - side * 0.1 + pick(-0.14, 0.14), 0.0, 1.0);
            // The blossom's alpha is not an opacity but a measure of how many leaves bloom, most
            // of them in the light: 0.6 at lit 0.5 gives 0.48. The default of 0 gives none.
            const bool blooms = pick(0, 1) < blossom.alpha * lit * 1.6;
            c.box(middleX + dx * size - 2, middleY + dy * size * 0.8 - 1.5, pick(2.5, 5.5), pick(2, 4));
            c.fill(blooms ? darker(blossom.with(1), 0.5 - lit * 0.5) : mix(dark, light, lit));
        }
    }
}

void drawTrees(Output& out) {
    using namespace fittings;
    Canvas c(treeCells * 256, 256, 1);
    Scatter pick(61);
    auto broadleaf = [&](Tree kind, double wide, double high, Colour light, Colour blossom = {0, 0, 0, 0}) {
        // Each kind has a square of 256 at the place of its enum value, so `wide` must stay below
        // 128. The crown's top is at 10, but a crown less than 80 high sits 34 lower: the flame
        // tree's centre is at 122 and its top at 44.
        const double x = int(kind) * 256 + 128, y = 10 + high + (high < 80 ? 34 : 0);
        c.limb({{x, 256, 8}, {x - 2, 215, 5}, {x + 2, y, 3}}).fillAcross(rgb(0x7c6a54), rgb(0x352a20));
        for (double side : {-1.0, 1.0})
            c.limb({{x, 222, 4}, {x + side * 26, 190, 2.5}, {x + side * 52, y + 20, 1.5}}).fill(rgb(0x433627));
        boughs(c, pick, x, y, wide, high, 44, light, blossom);
    };
    broadleaf(banyan, 120, 98, rgb(0x6c9c45));
    broadleaf(camphor, 100, 104, rgb(0x8cb24c));
    broadleaf(flameTree, 122, 78, rgb(0x7aa545), rgb(0xe8562c, 0.6));
    broadleaf(orchidTree, 98, 96, rgb(0x719c52), rgb(0xd878b4, 0.45));

    const double palmX = int(palm) * 256 + 128;
    c.limb({{palmX, 256, 5.5}, {palmX + 3, 160, 3.8}, {palmX, 66, 3}}).fillAcross(rgb(0xc2b9a6), rgb(0x625a4c));
    for (int frond = 0; frond < 22; ++frond) {
        // The first fronds rise and the last ones hang: at t = 1 they end near y 20 and y 111. The
        // steep ones are also lighter, and the hanging ones are drawn over them.
        const double angle = frond * 2.4, lift = 1.25 - frond / 22.0 * 1.3, reach = std::cos(angle) * pick(56, 72);
        const Colour green = mix(rgb(0x1b3c1b), rgb(0x6fa246), std::clamp(lift * 0.6 + pick(0, 0.4), 0.0, 1.0));
        for (double t = 0.08; t < 1; t += 0.035) {
            const double x = palmX + reach * t, y = 66 - lift * 74 * t + 46 * t * t,
                         leaf = 15 * std::sin(t * 2.6 + 0.4);
            // Each step strokes one bent leaflet, with its corner on the rib. It is longest a
            // little before the middle of the frond, at 15, and about 2 at the tip. Starting a new
            // path keeps the strokes apart.
            cairo_new_path(c.pen);
            cairo_move_to(c.pen, x - 3, y + leaf * 0.5);
            cairo_line_to(c.pen, x, y);
            cairo_line_to(c.pen, x + reach * 0.07, y + leaf);
            c.line(green, 1.7);
        }
    }
    const double pineX = int(pine) * 256 + 128;
    c.box(pineX - 3, 60, 6, 196).fill(rgb(0x433627));
    // Eight small crowns from y 208 up to 26, each narrower than the one below and painted over
    // it. The half width shrinks from 62 to 13, and the boughs from 9 to 6.
    for (int level = 0; level < 8; ++level)
        boughs(c, pick, pineX, 208 - level * 26, 62 - level * 7, 27 - level, 9 - level / 2, rgb(0x4f8650));

    // Bushes get no trunk: centre and height add up to 262, so the leaves come down to the bottom
    // edge.
    boughs(c, pick, int(azalea) * 256 + 128, 190, 122, 72, 40, rgb(0x78a850), rgb(0xf0609a, 0.85));
    boughs(c, pick, int(cassia) * 256 + 128, 196, 118, 66, 40, rgb(0x86b24e), rgb(0xffd83c, 0.7));

    constexpr int strip = treeKinds * 256;
    // The strip of wood takes two squares after the last kind. Three tall crowns go behind, then
    // four lower ones in front, which reach from 4 to 506 of its 512 pixels, so no crown is cut
    // off at the ends.
    for (int i = 0; i < 7; ++i) {
        const bool front = i >= 3;
        const double x = front ? strip + 84 + (i - 3) * 114 : strip + 116 + i * 140;
        boughs(c, pick, x, front ? 196 : pick(104, 130), front ? 80 : 98, front ? 76 : 98, 26,
               mix(rgb(0x578a44), rgb(0x8cb04e), pick(0, 1)));
    }
    out.picture("Course_trees", c.image(), 1);
}

// Each drawing function starts its own random series from a fixed number, so their order here does
// not change the pictures.
void draw(Output& out) {
    drawGrounds(out);
    for (bool night : {false, true}) {
        drawFlats(out, night);
        drawOffices(out, night);
    }
    drawPeople(out);
    drawTrees(out);
}

const Family family{"course_surfaces", draw};

}  // namespace
}  // namespace art::scenes
