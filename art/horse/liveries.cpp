// Racing silks: 66 jackets, 29 pairs of sleeves and 20 caps. Each style has one or two patterns, white on clear, which
// the game tints and lays over the plain piece. Shadows of folds are on all of them.
#include <algorithm>
#include <cmath>
#include <functional>
#include <glm/geometric.hpp>
#include <string>

#include "horse/jockey.h"
#include "kit/canvas.h"

namespace art::jockey {
namespace {

using glm::vec2;
using glm::vec3;
using glm::vec4;

// Draws round (0, 0). Jackets: 64 wide, from the collar at y 0 to the hem at 57, once on the back and once on the
// breast. Sleeves: their outer edge at x 0, 48 wide, from the shoulder at y 0 to the cuff at 36. Caps: from above, 17
// to the rim.
using Pattern = std::function<void(Canvas&)>;
// Only the coverage of this white survives: `layer` keeps the alpha of what is drawn and puts the
// shade of the folds in place of the colour.
const Colour white = rgb(0xffffff);

// This and the makers below return a drawing that runs later, once for each middle in `overlay`.
// Their lambdas capture by value because the arguments are gone by then.
Pattern box(double x, double y, double wide, double high) {
    return [=](Canvas& c) { c.box(x, y, wide, high).fill(white); };
}
Pattern path(std::string text) {
    return [=](Canvas& c) { c.path(text).fill(white); };
}
Pattern line(std::string text, double thickness) {
    return [=](Canvas& c) { c.path(text).line(white, thickness); };
}
Pattern disc(double y, double radius) {
    return [=](Canvas& c) { c.circle(0, y, radius).fill(white); };
}
// The line straddles the radius, so a ring of radius 14 and thickness 6 covers 11 to 17 from its
// middle.
Pattern ring(double y, double radius, double thickness) {
    return [=](Canvas& c) { c.circle(0, y, radius).line(white, thickness); };
}
Pattern star(double y, double radius) {
    return [=](Canvas& c) { c.star(0, y, radius).fill(white); };
}
// The sizes are half sizes, as they stretch a diamond that reaches 1 each way: (28, 18, 22) is 36
// across and runs from y 6 to 50.
Pattern diamond(double y, double wide, double high) {
    return [=](Canvas& c) { c.at(0, y, wide, high, 0, [&] { c.path("M 0 -1 L 1 0 L 0 1 L -1 0 Z").fill(white); }); };
}
// Parts are drawn in the same white, so where they overlap they join into one shape. A part that
// needs its own tint has to go into the second pattern of a style instead.
Pattern together(std::vector<Pattern> parts) {
    return [=](Canvas& c) {
        for (const Pattern& part : parts) part(c);
    };
}
// Shifts a whole pattern, however many parts it has. Shifts add up when nested, which is how
// strewn motifs can be moved as a block.
Pattern at(double x, double y, Pattern part) {
    return [=](Canvas& c) { c.at(x, y, 1, 1, 0, [&] { part(c); }); };
}
// The distance is counted from top to top, not as a gap: (8, 7, 18, 3) gives hoops at 8 to 15, 26
// to 33 and 44 to 51. With a count of 1 it has no effect. The boxes are far wider than a jacket,
// and `overlay` cuts off the rest.
Pattern hoops(double first, double high, double apart, int count) {
    std::vector<Pattern> all;
    for (int i = 0; i < count; ++i) all.push_back(box(-70, first + i * apart, 140, high));
    return together(all);
}
// One stripe is centred on x 0 and the others lie evenly to both sides. With (6, 16) they cover -3
// to 3, 13 to 19 and so on, so stripes 8 further along fall midway between them.
Pattern stripes(double wide, double apart) {
    std::vector<Pattern> all;
    for (int i = -8; i <= 8; ++i) all.push_back(box(i * apart - wide / 2, -10, wide, 90));
    return together(all);
}
// Odd rows are shifted by half a step, like bricks. The first row lies at y 4, so (14, 9) puts
// motifs at x 0, 14, 28 on y 4 and at 7, 21, 35 on y 13. Nine columns and eight rows overrun a
// jacket; shorter pieces ask for fewer rows or move the whole block.
Pattern strewn(Pattern part, double across, double down, int rows = 8) {
    std::vector<Pattern> all;
    for (int row = 0; row < rows; ++row) {
        for (int column = -4; column <= 4; ++column) {
            all.push_back(at((column + (row % 2 ? 0.5 : 0)) * across, 4 + row * down, part));
        }
    }
    return together(all);
}
// The grid has a corner of a square on x 0, not the middle of one, so the two sides of the middle
// line differ.
Pattern checks(double size) {
    std::vector<Pattern> all;
    for (int row = 0; row < 12; ++row) {
        for (int column = -10; column <= 10; ++column) {
            // Columns run below zero, where the remainder of an odd sum is -1. Comparing with 0
            // therefore works on both sides, while a test for 1 would not.
            if ((row + column) % 2 == 0) all.push_back(box(column * size, row * size, size, size));
        }
    }
    return together(all);
}
// y grows downwards, so a positive drop points to the hem and a negative one to the collar. (14,
// 14, 10) covers 14 to 24 at the sides and 28 to 38 in the middle; the thickness is measured
// straight down, not across the slanting band.
Pattern chevron(double y, double drop, double thick) {
    std::string text = "M -32 " + std::to_string(y) + " L 0 " + std::to_string(y + drop) + " L 32 " +
                       std::to_string(y) + " L 32 " + std::to_string(y + thick) + " L 0 " +
                       std::to_string(y + drop + thick) + " L -32 " + std::to_string(y + thick) + " Z";
    return path(text);
}
// Like hoops, these are spaced from top to top: (0, 12, 7, 16, 4) starts at 0, 16, 32 and 48 and
// leaves 9 clear between the bands.
Pattern chevrons(double first, double drop, double thick, double apart, int count) {
    std::vector<Pattern> all;
    for (int i = 0; i < count; ++i) all.push_back(chevron(first + i * apart, drop, thick));
    return together(all);
}
// Both are drawn about (0, 0) and have to be moved into place. The shoe is an open curve for
// `line`; filling it would close it into a solid shape.
const std::string heart = "M 0 8 C -14 -2 -8 -11 0 -5 C 8 -11 14 -2 0 8 Z";
const std::string shoe = "M -8 9 C -14 -16 14 -16 8 9";

// An empty function means there is no such pattern. `drawLiveries` tests for that before drawing,
// as calling an empty one would throw.
struct Style {
    Pattern first, second;
};

// A row's position is its style number and becomes part of the picture names, so putting a row in
// the middle renames the pictures of all rows after it.
const std::vector<Style>& jackets() {
    // The second belt is the first with the sign of x turned round, so a change to one has to be
    // mirrored in the other.
    const Pattern sash = path("M -32 6 L -18 0 L 32 44 L 32 57 L 26 57 Z"),
                  back = path("M 32 6 L 18 0 L -32 44 L -32 57 L -26 57 Z");
    const Pattern braces = together({box(-16, 0, 6, 60), box(10, 0, 6, 60)}),
                  cross = together({box(-5, 0, 10, 60), box(-32, 18, 64, 10)});
    // The hem band runs from 47 to 59, past the jacket's end at 57, so no bare edge is left below
    // it.
    const Pattern yoke = box(-70, 0, 140, 17), hem = box(-70, 47, 140, 12), collar = box(-70, 0, 140, 6),
                  middle = box(-12, 0, 24, 60);
    const Pattern shoulders = together({path("M -32 0 L -14 0 L -32 20 Z"), path("M 32 0 L 14 0 L 32 20 Z")});
    // The hoop covers 20 to 34, which sets the room for a second band inside it. Halves and
    // quarters are lopsided on purpose of their shape: halves fill only the side where x is
    // positive, quarters that side above y 28 and the other side below.
    const Pattern hoop = hoops(20, 14, 0, 1), halves = box(0, 0, 32, 60),
                  quarters = together({box(0, 0, 32, 28), box(-32, 28, 32, 32)});
    const Pattern triangle = path("M 0 10 L 20 44 L -20 44 Z"), turned = path("M 0 46 L 20 12 L -20 12 Z");
    const Pattern lorraine = together({box(-4, 6, 8, 46), box(-14, 14, 28, 6), box(-20, 26, 40, 7)});
    // The wave repeats every 16, four times in the 64 of a jacket side. The ends that reach past
    // 32 therefore fall on the neighbouring side's own line, and the zigzag runs on from breast to
    // back.
    const Pattern zigzag =
        line("M -40 20 L -32 32 L -24 20 L -16 32 L -8 20 L 0 32 L 8 20 L 16 32 L 24 20 L 32 32 L 40 20", 6);
    const Pattern bolt = path("M 6 8 L -12 32 L -2 32 L -8 52 L 14 25 L 3 25 L 14 8 Z");
    const Pattern crescent = [](Canvas& c) { c.path("M 6 12 C -18 14 -18 44 6 46 C -6 38 -6 20 6 12 Z").fill(white); };
    // In styles with two patterns the second either lies within the first, as the band at 24 to 30
    // inside the hoop at 20 to 34, or fills its gaps, as the thin stripes moved by 8 between broad
    // ones 16 apart. In the single row of stars, -4 cancels the 4 at which strewn rows begin, so
    // the stars end up on y 28, in the middle of the hoop from 16 to 40.
    static const std::vector<Style> all = {
        {},                                                         // 0 plain
        {hoop, {}},                                                 // one hoop
        {hoops(8, 7, 18, 3), {}},                                   //
        {hoops(3, 5, 10, 6), {}},                                   //
        {middle, {}},                                               // a broad stripe
        {stripes(6, 16), {}},                                       //
        {stripes(3.5, 8), {}},                                      //
        {sash, {}},                                                 //
        {together({sash, back}), {}},                               // crossed belts
        {braces, {}},                                               //
        {chevron(14, 14, 10), {}},                                  // 10
        {chevrons(0, 12, 7, 16, 4), {}},                            //
        {chevron(34, -16, 9), {}},                                  //
        {disc(28, 15), {}},                                         //
        {strewn(disc(0, 3.6), 14, 9), {}},                          //
        {star(28, 17), {}},                                         //
        {strewn(star(0, 5), 14, 10), {}},                           //
        {diamond(28, 18, 22), {}},                                  //
        {strewn(diamond(0, 5, 6), 16, 9), {}},                      //
        {checks(8), {}},                                            //
        {checks(16), {}},                                           // 20
        {halves, {}},                                               //
        {quarters, {}},                                             //
        {yoke, {}},                                                 //
        {hem, {}},                                                  //
        {shoulders, {}},                                            // epaulettes
        {cross, {}},                                                //
        {lorraine, {}},                                             //
        {triangle, {}},                                             //
        {turned, {}},                                               //
        {ring(28, 14, 6), {}},                                      // 30
        {zigzag, {}},                                               //
        {bolt, {}},                                                 //
        {at(0, 28, path(heart)), {}},                               //
        {at(0, 28, line(shoe, 5)), {}},                             //
        {crescent, {}},                                             //
        {together({yoke, hem}), {}},                                //
        {path("M -32 0 L 32 0 L 0 34 Z"), {}},                      // a vee from the shoulders
        {together({box(-32, 0, 7, 60), box(25, 0, 7, 60)}), {}},    // seams
        {path("M -32 57 L 0 20 L 32 57 Z"), {}},                    //
        {together({collar, hem}), {}},                              // 40
        {diamond(28, 32, 28), {}},                                  //
        {line("M -20 12 L 20 12 L 20 44 L -20 44 Z", 6), {}},       // a hollow box
        {strewn(path("M 0 -5 L 5 4 L -5 4 Z"), 14, 10), {}},        //
        {hoops(0, 29, 0, 1), {}},                                   // upper half
        {together({box(-32, 0, 21, 60), box(11, 0, 21, 60)}), {}},  // thirds
        {hoop, hoops(24, 6, 0, 1)},                                 // two patterns from here on, but not in the last
        {middle, box(-5, 0, 10, 60)},                               //
        {disc(28, 17), star(28, 12)},                               //
        {star(28, 18), disc(29, 6)},                                //
        {diamond(28, 21, 25), diamond(28, 11, 13)},                 // 50
        {sash, together({box(-70, 51, 140, 7)})},                   //
        {together({sash, back}), disc(25, 8)},                      //
        {hoops(8, 7, 18, 3), hoops(15, 4, 18, 3)},                  //
        {stripes(6, 16), at(8, 0, stripes(3, 16))},                 //
        {yoke, hem},                                                //
        {braces, collar},                                           //
        {chevron(10, 14, 9), chevron(22, 14, 9)},                   //
        {halves, disc(28, 12)},                                     //
        {quarters, diamond(28, 12, 14)},                            //
        {cross, star(23, 9)},                                       // 60
        {shoulders, disc(30, 12)},                                  //
        {triangle, at(0, 34, path(heart))},                         //
        {ring(28, 15, 6), star(28, 10)},                            //
        {hoops(16, 24, 0, 1), at(0, 28, strewn(star(-4, 5), 16, 99, 1))},
        {together({hoops(18, 5, 0, 1), hoops(34, 5, 0, 1)}), {}},
    };
    return all;
}

const std::vector<Style>& sleeves() {
    // Sleeves end at 36, so the cuffs from 28 to 40 overrun the edge. The armlet lies at 13 to 22,
    // which centres the narrow band at 16 to 19 within it.
    const Pattern seam = box(-6, 0, 12, 40), cuffs = box(-50, 28, 100, 12), armlet = box(-50, 13, 100, 9),
                  top = box(-50, 0, 100, 12);
    // Numbered by position like the jackets. Strewn motifs take five rows here, enough to pass the
    // cuff: 9 apart they lie at 4, 13, 22, 31 and 40. In the double hoops the second set starts at
    // 8, just where the first set's 3 to 8 ends, so the two colours touch.
    static const std::vector<Style> all = {
        {},                                                                                           // 0 plain
        {armlet, {}},                                                                                 //
        {hoops(3, 5, 10, 4), {}},                                                                     //
        {hoops(5, 8, 17, 2), {}},                                                                     //
        {seam, {}},                                                                                   //
        {stripes(5, 14), {}},                                                                         //
        {strewn(disc(0, 3.4), 14, 9, 5), {}},                                                         //
        {strewn(star(0, 4.8), 15, 9.5, 5), {}},                                                       //
        {strewn(diamond(0, 5, 6), 15, 9, 5), {}},                                                     //
        {chevrons(2, 9, 5, 13, 3), {}},                                                               //
        {cuffs, {}},                                                                                  // 10
        {top, {}},                                                                                    //
        {checks(8), {}},                                                                              //
        {box(-50, 0, 100, 19), {}},                                                                   // upper half
        {chevron(10, 10, 8), {}},                                                                     //
        {chevron(24, -10, 8), {}},                                                                    //
        {together({top, cuffs}), {}},                                                                 //
        {star(17, 10), {}},                                                                           //
        {disc(17, 9), {}},                                                                            //
        {diamond(17, 14, 17), {}},                                                                    //
        {line("M -40 12 L -30 24 L -20 12 L -10 24 L 0 12 L 10 24 L 20 12 L 30 24 L 40 12", 5), {}},  // 20
        {hoops(0, 3, 6, 7), {}},                                                                      //
        {armlet, box(-50, 16, 100, 3)},            // two patterns from here on
        {seam, box(-2, 0, 4, 40)},                 //
        {armlet, cuffs},                           //
        {top, cuffs},                              //
        {hoops(3, 5, 14, 3), hoops(8, 4, 14, 3)},  //
        {disc(17, 10), star(17, 7)},               //
        {chevron(6, 9, 6), chevron(15, 9, 6)},     //
    };
    return all;
}

const std::vector<Style>& caps() {
    // Caps are drawn about their crown, so these boxes start from negative y as well and reach 30
    // out, well past the rim at 17.
    const Pattern halves = box(0, -30, 30, 60), quarters = together({box(0, -30, 30, 30), box(-30, 0, 30, 30)});
    // The band's line reaches 2.5 to each side of its ellipse, from 11.5 to 16.5 across the cap,
    // and so stays just inside the rim.
    const Pattern button = disc(0, 4), band = [](Canvas&c) { c.ellipse(0, 0, 14, 13.5).line(white, 5); };
    const Pattern hoop = box(-30, -4.5, 60, 9), stripe = box(-4, -30, 8, 60), peak = box(-30, 11, 60, 20);
    // Strewn motifs start at y 4 and would miss the upper part of the cap, so they are moved up by
    // 22: rows 6 apart then run from -18 to 24, past the rim both ways. The checks are moved up by
    // 32 for the same reason.
    static const std::vector<Style> all = {
        {},                                                                // 0 plain
        {quarters, {}},                                                    //
        {halves, {}},                                                      //
        {hoop, {}},                                                        //
        {stripe, {}},                                                      //
        {together({box(-30, -13, 60, 5), hoop, box(-30, 9, 60, 5)}), {}},  //
        {at(0, 0, stripes(4, 9)), {}},                                     //
        {star(0, 11), {}},                                                 //
        {at(0, -22, strewn(disc(0, 2.6), 10, 6)), {}},                     //
        {at(0, -22, strewn(star(0, 3.8), 11, 7)), {}},                     //
        {at(0, -22, strewn(diamond(0, 3.6, 4.2), 11, 6.5)), {}},           // 10
        {diamond(0, 11, 12), {}},                                          //
        {band, {}},                                                        //
        {button, {}},                                                      //
        {peak, {}},                                                        //
        {at(0, -32, checks(7)), {}},                                       //
        {together({hoop, stripe}), {}},                                    //
        {quarters, button},                                                // two patterns from here on
        {band, star(0, 7)},                                                //
        {together({hoop, stripe}), disc(0, 6)},                            //
    };
    return all;
}

// Gives a grey factor, not a colour. Where `open` is 1 it lies between 0.955 and 1, so folds take
// away at most 4.5 percent; at 0.5 it lies between about 0.78 and 0.82.
float wrinkles(const Touch& at) {
    vec3 p = at.point;
    // The wave runs up the body and repeats about every 0.105. The inner sine bends it so the
    // folds are not level rings, and the absolute x makes left and right alike.
    float folds = 0.5f + 0.5f * std::sin(p.y * 60 + 5 * std::sin(std::abs(p.x) * 23 + p.z * 17));
    return (0.64f + 0.36f * at.open) * (0.955f + 0.045f * folds);
}

// Places without a case of their own come out as pure grey. `drawLiveries` reads just the red
// channel of this as the shade below a pattern, so the default must not be given a hue.
vec4 plain(const Touch& at) {
    vec3 p = at.point;
    switch (at.place) {
        case face: {
            // Both halves of the face are painted from one set of measurements, so a cheek or
            // glass needs to be given once.
            float side = std::abs(p.x), front = p.z;
            if (p.y > 1.481f) {
                // Goggles on their strap, the sky in the glass.
                vec2 glass = (vec2(side, p.y) - vec2(0.032f, 1.498f)) / vec2(0.027f, 0.0135f);
                // Distances are divided by the half sizes of the glass, which makes its edge 1.
                // Height in it then runs from -1 to 1 and blends from dark below to sky above.
                // This test has to come before the next one, which would paint the same points as
                // frame.
                if (front > 0.37f && glm::length(glass) < 1) {
                    return vec4(glm::mix(vec3(0.10f, 0.13f, 0.17f), vec3(0.62f, 0.76f, 0.90f), 0.5f + 0.5f * glass.y),
                                1);
                }
                // In front, all that is not glass is frame; further back only a strap 0.018 high
                // is left, and the rest falls through to skin.
                if (front > 0.37f || std::abs(p.y - 1.500f) < 0.009f) return vec4(vec3(0.14f), 1);
            }
            vec3 color(0.86f, 0.64f, 0.50f);
            // The distance is counted in radii. A tint is at full strength up to 0.375 of the
            // radius, at 0.8 halfway out, and gone at the edge.
            auto tint = [&](vec3 to, float much, vec3 middle, vec3 radius) {
                float away = glm::length((vec3(side, p.y, front) - middle) / radius);
                color = glm::mix(color, to, much * std::clamp(1.6f - 1.6f * away, 0.0f, 1.0f));
            };
            tint({0.85f, 0.45f, 0.36f}, 0.5f, {0.042f, 1.468f, 0.395f}, {0.030f, 0.024f, 0.04f});   // cheek
            tint({0.66f, 0.30f, 0.27f}, 1.0f, {0, 1.448f, 0.420f}, {0.026f, 0.0085f, 0.03f});       // lips
            // Tints are mixed into what is already there, so this dark line has to follow the lips
            // or they would cover it.
            tint({0.30f, 0.12f, 0.10f}, 0.9f, {0, 1.449f, 0.420f}, {0.024f, 0.0026f, 0.03f});       // between them
            tint({0.40f, 0.20f, 0.15f}, 0.9f, {0.007f, 1.4635f, 0.436f}, {0.006f, 0.004f, 0.02f});  // nostril
            // Strap of the helmet, from the ear under the chin.
            if (std::abs(front - 0.352f - 0.3f * (1.47f - p.y)) < 0.006f && side > 0.02f) color = vec3(0.12f);
            // Relief is clamped, which keeps its effect between 0.8 and 1.15 times the colour,
            // however deep a crease is.
            return vec4(color * (0.58f + 0.42f * at.open) * (1 + 0.5f * std::clamp(at.relief, -0.4f, 0.3f)), 1);
        }
        case breeches:
            return vec4(vec3(0.965f, 0.965f, 0.95f) * wrinkles(at), 1);
        case boot: {
            bool top = p.y > 0.545f;  // the turned-down brown top
            vec3 leather = top ? vec3(0.36f, 0.21f, 0.12f) : vec3(0.11f, 0.10f, 0.105f);
            // Negative values are cut off before the power is taken. The eighth power is even, so
            // a surface turned away from the light would otherwise shine too.
            float gloss = std::pow(std::max(0.0f, glm::dot(at.normal, vec3(0.60f, 0.50f, 0.62f))), 8.0f);
            // Replaces the leather colour chosen by height above, while the gloss is still added
            // on top of it.
            if (p.y < 0.272f) leather = vec3(0.20f, 0.15f, 0.11f);  // sole
            return vec4(leather * (0.65f + 0.45f * at.open) + vec3(0.16f) * gloss, 1);
        }
        case glove:
            return vec4(vec3(0.21f, 0.20f, 0.205f) * (0.5f + 0.5f * at.open), 1);
        default:
            return vec4(vec3(wrinkles(at)), 1);
    }
}

// `middles` and `top` say where (0, 0) of the pattern falls on the texture. A pattern is drawn
// once for each middle, so one that crosses the texture's edge can be completed from the other
// side.
std::vector<vec4> overlay(const Pattern& draw, const Patch& patch, std::vector<double> middles, double top) {
    // Patterns and patches are measured on a texture 128 units across, whatever the finer size of
    // the pixels. The division is in whole numbers, so `fine` has to be a multiple of 128.
    Canvas canvas(128, 128, fine / 128);
    // Clipping to the patch is what lets patterns overrun their piece without painting over its
    // neighbours.
    canvas.box(patch.left, patch.top, patch.wide, patch.high).inside([&] {
        for (double x : middles) canvas.at(x, top, 1, 1, 0, [&] { draw(canvas); });
    });
    return flatPaint(canvas.image());
}

}  // namespace

void drawLiveries(Output& out, const Map& map) {
    // Kept with its alpha for the whole function, since `layer` uses it to tell painted points
    // from empty ones. The copies made from it are what gets changed.
    std::vector<vec4> base = paintOn(map, plain);
    // Patches are given in texture units and have to be scaled to pixels. These two are set to one
    // flat colour, whatever `plain` painted there, and this must happen before `opaque` is copied.
    auto fill = [&](const Patch& patch, vec3 color) {
        constexpr int scale = fine / 128;
        for (int y = int(patch.top) * scale; y < int(patch.top + patch.high) * scale; ++y) {
            for (int x = int(patch.left) * scale; x < int(patch.left + patch.wide) * scale; ++x)
                base[std::size_t(y * fine + x)] = vec4(color, 1);
        }
    };
    fill(whipPatch, {0.10f, 0.09f, 0.10f});
    fill(leatherPatch, {0.20f, 0.13f, 0.09f});
    std::vector<vec4> opaque = base;
    // Empty and half-covered pixels are laid over light grey, so the picture has no holes. A pixel
    // of 0.5 with alpha 0.25 becomes 0.8.
    for (vec4& pixel : opaque) {
        if (pixel.a < 1) pixel = vec4(glm::mix(vec3(0.9f), vec3(pixel), pixel.a), 1);
    }
    out.picture("Rd_Layer0", cropped(opaque, 128, 0, 0), 1);

    // Patterns carry the folds of what lies below them.
    auto layer = [&](std::string name, const std::vector<vec4>& shape, int left, int top) {
        std::vector<vec4> painted = shape;
        for (std::size_t i = 0; i < painted.size(); ++i) {
            // Points off the surface count as unshaded. The shade is written even where the
            // pattern is clear, so only alpha marks the shape and its edges do not fade to another
            // colour.
            float shade = base[i].a > 0 ? base[i].r : 1.0f;
            painted[i] = vec4(vec3(shade), shape[i].a);
        }
        out.picture(name, cropped(painted, 128, left, top), 1);
    };
    // The references point to patches and style lists that outlive this array; the lists are
    // static inside their functions.
    struct Piece {
        std::string name;
        const Patch& patch;
        const std::vector<Style>& styles;
        std::vector<double> middles;
        double top;
        int left, above;  // where the game lays the pictures
    };
    // The breast's middle lies on the edge of the texture, so jackets are drawn at both 0 and 128
    // to get its two halves, with the back between them at 64. Halves thus come out at 0 to 32 and
    // 64 to 96, and the copy at 128 falls off the edge.
    const Piece pieces[] = {{"Body", shirtPatch, jackets(), {64, 0, 128}, 0, 0, 0},
                            {"Sleeve", sleevePatch, sleeves(), {36}, 66, 36, 64},
                            {"Cap", capPatch, caps(), {18}, 82.4, 0, 0}};
    std::vector<vec4> trainer = opaque;
    for (const Piece& piece : pieces) {
        // A box large enough to fill the patch from any of the middles, so its alpha is the shape
        // of the whole piece. It makes the layer for the piece's ground colour and later marks
        // which pixels the trainer's clothes cover.
        std::vector<vec4> whole = overlay(box(-128, -128, 400, 400), piece.patch, piece.middles, piece.top);
        layer(piece.name + "0", whole, piece.left, piece.above);
        // Starts at 1 because the plain style has no patterns, and the name ending in 0 has just
        // been used for the whole piece.
        for (std::size_t style = 1; style < piece.styles.size(); ++style) {
            int number = 0;
            for (const Pattern& pattern : {piece.styles[style].first, piece.styles[style].second}) {
                // Counted before the test, so the number stands for the place in the style and not
                // for how many were drawn. Jacket 46 gives Body46-1 and Body46-2, jacket 1 just
                // Body1-1.
                ++number;
                if (!pattern) continue;
                layer(piece.name + std::to_string(style) + "-" + std::to_string(number),
                      overlay(pattern, piece.patch, piece.middles, piece.top), piece.left, piece.above);
            }
        }
        // Trainers ride out in a dark green jacket and a black cap.
        vec3 cloth = piece.name == "Cap" ? vec3(0.13f, 0.13f, 0.14f) : vec3(0.12f, 0.30f, 0.22f);
        for (std::size_t i = 0; i < trainer.size(); ++i) {
            // Dyes the piece by multiplying with the shade of the plain cloth, so the folds stay
            // visible. Pixels outside the three pieces keep the face, breeches and boots copied
            // from `opaque`.
            if (whole[i].a > 0) trainer[i] = vec4(cloth * base[i].r, 1);
        }
    }
    // Written after the loop, when jacket, sleeves and cap have all been dyed.
    out.picture("trainer", cropped(trainer, 128, 0, 0), 1);
}

}  // namespace art::jockey
