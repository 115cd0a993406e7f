// The profile pictures of the practice world: one for each rival, in their order, and a dozen for players.
#include <string>

#include "kit/parts.h"
#include "kit/scatter.h"

namespace art {
namespace {

using namespace paint;

// m a man, w a woman, M and W with grey hair, f a firm.
constexpr std::string_view sitters =
    "mwmfmfwwmMwMmWmfwMwfmwMwwmmfmwMwmfwmWwmfwmmfwmwfmmwmfwmmMwfm"
    "ffffffffffff";

// The index is a draw from 0 up to the number of things, cut to a whole number: with five things a
// draw of 3.7 takes the fourth. The list must not be empty, and each call uses up one draw.
template <class Thing>
Thing oneOf(Scatter& chance, std::initializer_list<Thing> things) {
    return things.begin()[int(chance(0, double(things.size())))];
}

void crest(Canvas& c, Scatter& chance) {
    c.circle(28, 28, 23).fill(cream, darker(cream, 0.2)).line(gold, 2.5);
    icon(c, oneOf(chance, {"horse", "horseshoe", "barn", "cup", "saddle", "gallop", "carrot", "star"}), 28, 28, 34);
}

// One draw settles the kind: below 0.55 the head stays bare; from there a woman gets the brimmed
// hat, while a man gets a flat cap up to 0.75 and a tall hat above. At 0.6 she wears the brim and
// he the cap.
void hat(Canvas& c, Scatter& chance, bool woman, Colour cloth) {
    const double kind = chance(0, 1);
    if (kind < 0.55) return;
    const Colour felt = woman ? lighter(cloth, 0.45) : oneOf(chance, {slate, leather, night});
    if (!woman && kind < 0.75) {  // a flat cap
        c.path("M15 19 C14 5 42 5 41 19 Q28 15 15 19 Z").fill(lighter(felt, 0.2), felt);
        c.path("M14 20 Q28 13 42 20 Q28 19 14 20 Z").fill(ink).line(darker(felt, 0.4), 2);
        return;
    }
    c.box(18, woman ? 6 : 3, 20, 13, woman ? 7 : 3).fillAcross(lighter(felt, 0.2), felt);
    c.box(18, 11.5, 20, 3.5).fill(woman ? cloth : red);
    c.ellipse(28, 16.5, woman ? 22 : 17, 3).fill(felt, darker(felt, 0.3));
    if (woman) c.star(37, 12, 5, 6, 0.65).fill(white, rose);
}

// The parts are painted from back to front: long hair, shoulders, neck, ears, head, fringe,
// features and hat. Later parts cover the edges of earlier ones, so moving a call changes what
// hides what.
void person(Canvas& c, Scatter& chance, bool woman, bool grey, Colour cloth) {
    const Colour face = oneOf(chance, {skin, rgb(0xf0c29a), rgb(0xdca87c), rgb(0xb97d52), rgb(0x8a5638)});
    const Colour hair =
        grey ? rgb(0xd8dadd)
             : oneOf(chance, {rgb(0x1d1512), rgb(0x2c1d16), rgb(0x5a3520), rgb(0x9c4a1e), rgb(0xcfa152)});
    if (woman) c.box(13.5, 10, 29, chance(26, 40), 13).fill(hair, darker(hair, 0.35));
    c.ellipse(28, 59, 23, 16).fill(lighter(cloth, 0.15), darker(cloth, 0.3));
    c.path("M20 44 L28 55 L36 44 Z").fill(woman ? face : white);
    c.box(23.5, 34, 9, 13, 4).fill(darker(face, 0.25), face);
    for (const double side : {-1., 1.}) c.circle(28 + side * 11.3, 27, 2.4).fill(darker(face, 0.1));
    c.ellipse(28, 26, woman ? 10.6 : 11.3, 13.6).fillAcross(lighter(face, 0.1), darker(face, 0.1));
    c.path(chance(0, 1) < 0.5 ? "M16 26 C11 5 45 5 40 26 Q38 20 35 16.5 Q26 21 19 19 Z"
                              : "M16 26 C11 5 45 5 40 26 Q37 18 27 15.5 Q19 18 16 26 Z")
        .fill(lighter(hair, 0.12), hair);
    // One draw serves both: above 0.75 beard and moustache, from 0.55 to 0.75 the moustache alone.
    // The 0 for a woman passes neither test.
    const double whiskers = woman ? 0 : chance(0, 1);
    if (whiskers > 0.75) c.path("M17 28 Q18 43 28 43 Q38 43 39 28 Q36 34 28 31.5 Q20 34 17 28 Z").fill(hair);
    if (whiskers > 0.55) c.path("M22 33.5 Q28 28.5 34 33.5 Q28 32 22 33.5 Z").fill(hair).line(hair, 1);
    c.path("M24.2 34 Q28 38.6 31.8 34 Q28 35 24.2 34 Z").fill(white).line(woman ? red : darker(face, 0.45), 0.8);
    c.path("M27 30.3 Q28.5 31.2 29.5 30").line(darker(face, 0.3), 0.9);
    const bool glasses = chance(0, 1) < (grey ? 0.6 : 0.2);
    for (const double side : {-1., 1.}) {
        c.ellipse(28 + side * 4.6, 26, 1.3, 1.6).fill(ink);
        c.box(25.8 + side * 4.7, 22.2, 4.4, 1, 0.5).fill(darker(hair, 0.25));
        if (glasses) c.circle(28 + side * 4.7, 26, 3.9).fill(white.with(0.2)).line(ink, 0.9);
    }
    hat(c, chance, woman, cloth);
}

void drawPortraits(Output& out) {
    constexpr Colour colours[] = {sky, rose, turf, gold, plum, orange, blue, red, slate, bronze, pine};
    // One Scatter with a fixed start runs through the whole row, so a draw added for one sitter
    // also changes the faces after it.
    Scatter chance(1866);
    for (std::size_t number = 0; number < sitters.size(); ++number) {
        draw(out, "portrait_" + std::to_string(number), 56, 56, [&](Canvas& c) {
            const char sitter = sitters[number];
            // The cloth is taken four places on from the wall in the same eleven colours, so the
            // two never match: sitter 9 has bronze behind and turf on. Both 11s must follow the
            // length of the list.
            const Colour wall = colours[number % 11];
            c.box(0, 0, 56, 56).fill(lighter(wall, sitter == 'f' ? 0.1 : 0.6), lighter(wall, 0.15));
            if (sitter == 'f') return crest(c, chance);
            // In ASCII capitals come before 'a', which is what makes M and W grey.
            person(c, chance, sitter == 'w' || sitter == 'W', sitter < 'a', colours[(number + 4) % 11]);
        });
    }
}

const Family portraits{"portraits", drawPortraits};

}  // namespace
}  // namespace art
