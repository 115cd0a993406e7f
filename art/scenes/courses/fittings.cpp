// Boards, signs, shop fronts and the winning post.
#include "scenes/courses/fittings.h"

#include <cmath>
#include <string>

#include "kit/racehorse.h"
#include "kit/scatter.h"

namespace art::scenes::fittings {
namespace {

// Paints one large square picture that the course scenes cut up by the header's Patch values, and
// two separate pictures for the post and the finish. draw() whitens the square and then hands the
// same Canvas from helper to helper. Inside on(), a helper works in coordinates local to its
// patch, so it need not know where in the square it paints. A drawing's size must agree with its
// patch in the header, because the models choose their piece of the picture from there.
constexpr Language chinese = Language::traditional;

template <class Draw>
void on(Canvas& c, Patch patch, Draw draw) {
    // Nothing fills this box; it only bounds what draw may paint. The patch's corner then becomes
    // the origin: metresToGo(400) lies at 112, 352 in the picture, yet is still drawn from 0, 0.
    c.box(patch.left, patch.top, patch.wide, patch.high).inside([&] { c.at(patch.left, patch.top, 1, 1, 0, draw); });
}

void drawBoards(Canvas& c) {
    struct Advertiser {
        const char *name, *mark;
        unsigned ground, letters;
        Font font;
    };
    // The order matters, because a row's position is its board number. The first eight are the
    // advertisers, and rows 8 and 9 must stay the ones that shaTinBoard and happyValleyBoard point
    // to.
    const Advertiser all[] = {{"KESTROVA", "駿", 0x0f4a34, 0xf7eedb, Font::serif},
                              {"HERON FERRIES", "鷺", 0xf4f4f0, 0x14458c, Font::sans},
                              {"NINE LANTERNS", "燈", 0xb4202a, 0xffe19a, Font::serif},
                              {"ZUVA CUP", "盃", 0x10233a, 0xf2b632, Font::sans},
                              {"GOLDEN OAT", "麥", 0xf2c23c, 0x4a2a10, Font::serif},
                              {"SILKWIND AIR", "風", 0x1c74c4, 0xffffff, Font::sans},
                              {"MISTHILL TEA", "茶", 0xf3efe0, 0x1d6a44, Font::serif},
                              {"TALLOWICK", "時", 0x3b1f5c, 0xffffff, Font::serif},
                              {"TURF CLUB  馬場", "", 0xf7f7f3, 0x0f4a34, Font::serif},
                              {"NIGHT RACING  夜賽", "", 0x6e1426, 0xffffff, Font::serif}};
    int number = 0;
    for (const Advertiser& each : all) {
        on(c, board(number++), [&] {
            const Colour ground = rgb(each.ground), letters = rgb(each.letters);
            c.box(0, 0, 512, 64).fill(lighter(ground, 0.06), darker(ground, 0.1));
            c.box(0, 0, 512, 64).line(darker(ground, 0.35), 5);
            // A board with a mark leaves room for its disc, so its text is 488 - 92 = 396 wide.
            // Without one the text gets 464. Both end at 488.
            const double left = *each.mark ? 92 : 24;
            c.textIn(each.name, left, 6, 488 - left, 52, 44, each.font, chinese).fill(letters);
            if (!*each.mark) return;
            c.circle(52, 32, 23).fill(letters);
            c.textIn(each.mark, 32, 12, 40, 40, 31, Font::serif, chinese).fill(ground);
        });
    }
    // The patches start at x = 0 for 200 and at 896 for 1800, so nine signs end at 1008, just
    // inside the picture.
    for (int metres = 200; metres <= 1800; metres += 200) {
        on(c, metresToGo(metres), [&] {
            c.box(0, 0, 112, 64).fill(paint::white).line(paint::red, 12);
            c.textIn(std::to_string(metres), 10, 6, 92, 52, 46).fill(paint::ink);
        });
    }
}

void drawScreen(Canvas& c) {
    const Silks silks[] = {{paint::blue, paint::white, paint::white, 1},
                           {paint::red, paint::gold, paint::gold, 0},
                           {paint::gold, paint::pine, paint::pine, 3}};
    c.box(0, 0, 1024, 224).fill(rgb(0x0d2a52), rgb(0x08142c));
    c.box(290, 6, 444, 212).fill(rgb(0x7cc25a), rgb(0x3f9440)).inside([&] {
        c.box(290, 6, 444, 62).fill(rgb(0x58a8e8), rgb(0xd2ecfa));
        c.box(290, 62, 444, 16).fill(rgb(0x24603a));
        c.box(290, 92, 444, 4).fill(paint::white);
        // The smaller grey goes first, so that the larger bay is painted over it and seems nearer.
        racehorse(c, 290, 44, 0.52, coats::grey, silks[0], 2, "7");
        racehorse(c, 470, 42, 0.66, coats::bay, silks[1], 0, "3");
    });
    c.textIn("KESTROVA", 20, 50, 250, 60, 48, Font::serif).fill(paint::gold);
    c.textIn("RACE DAY", 20, 112, 250, 40, 30).fill(paint::white);
    c.textIn("賽馬日", 20, 158, 250, 44, 36, Font::sans, chinese).fill(paint::white);
    for (int runner = 0; runner < 12; ++runner) {
        // Whole-number division gives four columns and three rows. Runner 11, the last, lands at
        // 948, 152 and ends at 1004, 206, within the 224 of the screen.
        const double x = 756 + runner % 4 * 64, y = 20 + runner / 4 * 66;
        c.box(x, y, 56, 54, 6).fill(silks[runner % 3].body);
        // Every third square has the gold silks, on which white figures would be hard to read.
        c.textIn(std::to_string(runner + 1), x, y, 56, 54, 36).fill(runner % 3 == 2 ? paint::ink : paint::white);
    }
}

void drawStandParts(Canvas& c) {
    // One Scatter serves the whole row of boxes, so an added or removed pick changes what the
    // boxes after it look like.
    Scatter pick(4);
    on(c, boxes, [&] {
        c.box(0, 0, 256, 128).fill(rgb(0x1d2c38), rgb(0x35505f));
        for (int x = 0; x < 256; x += 32) {
            if (pick(0, 1) < 0.6) c.box(x, 14, 32, 114).fill(rgb(0xffdf9e, pick(0.4, 0.85)), rgb(0xb97a3c, 0.3));
            c.box(x + pick(4, 18), 76, 11, 52, 4).fill(rgb(0x1a1c26, 0.8));
            // A broad pillar stands at 0 and 128, and thin partitions at the other multiples of
            // 32. They come after the light and the figure of their own box, to lie over them.
            c.box(x - 1, 0, x % 128 ? 2 : 7, 128).fill(rgb(0xb4b8b8));
        }
        c.box(0, 0, 256, 12).fill(rgb(0x8d9292));
    });
    on(c, lamps, [&] {
        c.box(0, 0, 128, 128).fill(rgb(0x6a727c));
        // Five columns by four rows. The outermost lamps reach from 3 to 125 across, so none is
        // cut off by the patch.
        for (int i = 0; i < 20; ++i) c.ellipse(14 + i % 5 * 25, 17 + i / 5 * 31, 11, 14).fill(paint::white);
    });
    on(c, stables, [&] {
        c.box(0, 0, 384, 128).fill(rgb(0xb9b4a2), rgb(0xe6e0cc));
        // Doors start at 24, 120, 216 and 312. The last ends at 360, which leaves the same 24 at
        // both ends and an even rhythm when the patch is repeated.
        for (int x = 24; x < 384; x += 96) {
            c.box(x, 44, 48, 84).fill(rgb(0x1d5a3c)).line(paint::white, 3);
            c.box(x + 3, 47, 42, 34).fill(rgb(0x1a1612));
        }
    });
    on(c, van, [&] {
        c.box(0, 0, 256, 128).fill(paint::white, rgb(0xd6dade));
        c.box(0, 72, 256, 12).fill(paint::turf);
        c.box(196, 22, 52, 40, 6).fill(rgb(0x24384a));
        c.textIn("VET", 30, 22, 130, 42, 38).fill(paint::turf);
        c.box(0, 112, 256, 16).fill(rgb(0x24262a));
        for (int x : {52, 204}) c.circle(x, 108, 19).fill(rgb(0x16171a)).circle(x, 108, 9).fill(paint::silver);
    });
}

void drawStreet(Canvas& c) {
    const char* names[] = {"茶餐廳", "金飾", "麵家", "藥房", "海鮮", "花店", "餅家", "酒樓"};
    const Colour neons[] = {rgb(0xff5a6a), rgb(0xffd24a), rgb(0x52f0b0), rgb(0x5ac8ff), rgb(0xff7ae0)};
    // Shops and trams share this Scatter, so a change to the picks of a shop also changes the tram
    // passengers.
    Scatter pick(8);
    for (int i = 0; i < 8; ++i) {
        on(c, shop(i), [&] {
            // Shops 0, 3 and 6 get cool light, the others warm.
            const Colour light = i % 3 ? rgb(0xffdc9c) : rgb(0xd6f0f4), colour = neons[i % 5];
            c.box(0, 0, 128, 128).fill(rgb(0x3a3648));
            c.box(6, 52, 116, 72).fill(light, darker(light, 0.4));
            for (int k = 0; k < 14; ++k)
                c.box(pick(8, 108), pick(62, 100), pick(5, 14), pick(4, 10)).fill(darker(neons[k % 5], 0.3).with(0.55));
            for (int k = 0; k < 3; ++k) {
                const double at = pick(10, 112);
                c.box(at - 5, 96, 10, 30, 3).fill(rgb(0x221e2a)).circle(at, 91, 4).fill(rgb(0x221e2a));
            }
            // The window bars follow the goods and shoppers, so that these appear to be behind the
            // glass.
            for (int bar : {44, 84}) c.box(bar, 52, 2, 72).fill(rgb(0x3a3648));
            // Odd shops have a dark board with bright letters, even ones a bright board with dark
            // letters. The two choices by i % 2 must stay opposite, or the name fades into its
            // board.
            c.box(4, 14, 120, 34, 3).fill(darker(colour, i % 2 ? 0.78 : 0.1));
            c.textIn(names[i], 8, 16, 112, 30, 26, Font::sans, chinese)
                .fill(i % 2 ? lighter(colour, 0.3) : rgb(0x2a1420));
        });
        on(c, neon(i), [&] {
            // Letters and border are two places apart in a list of five, so they never share a
            // colour. For i = 3 the letters take entry 0 and the border entry 3.
            const Colour colour = neons[(i + 2) % 5];
            c.box(0, 0, 64, 128).fill(darker(colour, 0.78));
            c.box(5, 5, 54, 118, 8).line(neons[i % 5], 3);
            // Each of these characters takes three bytes in UTF-8, so bytes 0 to 2 and 3 to 5 are
            // the first two characters. A longer name loses its third here. A name with characters
            // of another byte length would be cut in the middle of one.
            for (std::size_t k = 0; k < 2; ++k)
                c.textIn(std::string(names[i]).substr(k * 3, 3), 8, 14 + double(k) * 52, 48, 48, 42, Font::sans,
                         chinese)
                    .fill(lighter(colour, 0.45));
        });
    }
    for (int i = 0; i < 2; ++i) {
        on(c, tram(i), [&] {
            const Colour body = i ? rgb(0xa82028) : rgb(0x16704a);
            c.box(0, 0, 256, 128).fill(body, darker(body, 0.3));
            for (int y : {12, 70}) {
                // Nine windows per deck: the last starts at 224 and ends at 247.
                for (int x = 8; x < 248; x += 27) {
                    c.box(x, y, 23, 24, 2).fill(rgb(0xffeab4), rgb(0xe0b06a));
                    if (pick(0, 1) < 0.5)
                        c.circle(x + 12, y + 14, 4).fill(rgb(0x3a2a28)).box(x + 6, y + 18, 12, 6).fill(rgb(0x3a2a28));
                }
            }
            c.textIn(i ? "NINE LANTERNS" : "MISTHILL TEA", 20, 41, 216, 24, 20, Font::serif).fill(paint::cream);
            c.box(0, 116, 256, 12).fill(rgb(0x15151a));
        });
    }
}

// A gilt horseshoe round the mirror of the photo finish, and below it the flowers that stand in front.
void drawPost(Output& out) {
    Canvas c(256, 320, 1.5);
    c.box(116, 60, 24, 196).fillAcross(paint::white, rgb(0xc4ccd2));
    c.box(125, 60, 6, 196).fill(paint::red);
    const char* shoe = "M 76 250 C 76 215 36 190 36 130 C 36 20 220 20 220 130 C 220 190 180 215 180 250";
    // The same path is drawn three times, widest first. What stays visible is a dark edge of 2.5
    // and a gold band of 5 on either side of the green.
    c.path(shoe).line(rgb(0x7a5212), 40).line(paint::gold, 35).line(paint::pine, 25);
    for (int nail = 0; nail < 11; ++nail) {
        // The angles run from -2 to 2 radians with 0 at the top, so nail 5 sits at 128, 47 and the
        // outer ones come down the sides of the shoe.
        const double angle = (nail - 5) * 0.4;
        c.star(128 + std::sin(angle) * 91, 130 - std::cos(angle) * 83, 7).fill(lighter(paint::gold, 0.4));
    }
    c.circle(128, 128, 30).fill(paint::white).line(paint::red, 11);
    c.box(48, 4, 160, 34, 8).fill(paint::pine).line(paint::gold, 3);
    c.textIn("KESTROVA", 56, 6, 144, 30, 25, Font::serif).fill(paint::cream);
    Scatter pick(2);
    const Colour blossoms[] = {paint::red, paint::white, paint::gold, paint::rose};
    for (int i = 0; i < 1100; ++i) {
        // The root shapes the flowers into a mound, up to 54 high in the middle and about 13.5 at
        // the edges. As x stays within 122 of the centre, less than the 126 it is divided by, the
        // root never gets a negative number.
        const double x = pick(6, 250), y = 320 - pick(0, 54) * std::sqrt(1 - std::pow((x - 128) / 126, 2));
        // The first 500 dots are leaves, which the blossoms then cover. Blossoms change colour in
        // bands 11 high: at y = 300, int(27.3) % 4 is 3, the rose.
        c.circle(x, y, i < 500 ? 4 : pick(1.5, 2.8))
            .fill(darker(i < 500 ? rgb(0x3c7a34) : blossoms[int(y / 11) % 4], pick(0, i < 500 ? 0.6 : 0.2)));
    }
    out.picture("Course_post", c.image(), 1);
}

// What the riders see of the post: the red ring, on a chequered pillar.
void drawFinish(Output& out) {
    Canvas c(128, 256, 2);
    c.box(40, 110, 48, 146).fill(paint::white);
    // With an odd number of columns, odd squares alone make the chequer: square 2 ends the first
    // row white and square 3 starts the next one dark.
    for (int square = 0; square < 18; ++square) {
        if (square % 2) c.box(40 + square % 3 * 16, 160 + square / 3 * 16, 16, 16).fill(paint::ink);
    }
    c.box(40, 110, 48, 146).line(paint::gold, 3);
    c.circle(64, 62, 60).fill(lighter(paint::gold, 0.3), darker(paint::gold, 0.15));
    c.circle(64, 62, 55).fill(paint::white);
    c.circle(64, 62, 36).line(rgb(0xe8202c), 24);
    // The plaque comes last, to hide where the disc meets the pillar. It ends at 158, just above
    // the squares that begin at 160.
    c.box(3, 122, 122, 36, 7).fill(paint::pine).line(paint::gold, 4);
    c.textIn("FINISH", 11, 124, 106, 32, 28).fill(paint::white);
    out.picture("Course_finish", c.image(), 1);
}

void draw(Output& out) {
    Canvas c(size, size, 1);
    // This must come first. No patch reaches above y = 32, so that strip keeps the white.
    c.box(0, 0, size, size).fill(paint::white);
    drawBoards(c);
    on(c, screen, [&] { drawScreen(c); });
    drawStandParts(c);
    drawStreet(c);
    out.picture("Course_fittings", c.image(), 1);
    drawPost(out);
    drawFinish(out);
}

const Family family{"course_fittings", draw};

}  // namespace
}  // namespace art::scenes::fittings
