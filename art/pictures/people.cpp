// The three people who speak to the player beside a message box: hostess (one for the Chinese and Japanese texts, one
// for the English ones), jockey and trainer. They stand at the right of a box and look at it.
#include "kit/parts.h"

namespace art {
namespace {

using namespace paint;

// Draws four portraits from shared parts. A Look holds the colours and traits that face, eye,
// smile, neck and openHand read, so one set of features serves women and men, young and old. A
// person is split into hair behind, body and head, and drawPeople paints them in that order,
// because later parts cover earlier ones. The parts use one set of coordinates, with the face
// about (140, 98), so moving a part means moving what joins it.
struct Look {
    Colour skin = rgb(0xfbd9bd);
    Colour iris = rgb(0x6a3f22);
    Colour brow = rgb(0x2a1c18);
    Colour lips = rgb(0xd9536a);
    // Picks the shape of eyes, face and nose, the weight of the brows and the size of the mouth.
    bool woman = true;
    double age = 0;  // 1 draws the lines of a long life outdoors
};

const Look chinese{};
// Values follow the order of the members; those left out keep their defaults, here the lips, woman
// and age.
const Look english{rgb(0xfcdcc4), rgb(0x2f7fc4), rgb(0x9a6428)};
// The default lip colour is repeated just to reach the member after it.
const Look rider{rgb(0xf3c39b), rgb(0x4a6b2c), rgb(0x2a1c18), rgb(0xd9536a), false};
const Look elder{rgb(0xe9b48c), rgb(0x4a5a66), rgb(0x9a9a98), rgb(0xd9536a), false, 1};

// One eye with its middle at (x, y); `side` is -1 for the left one in the picture.
void eye(Canvas& c, double x, double y, double side, const Look& look) {
    // Half the width and about half the height of the eye. The iris, pupil and lights are measured
    // from the height, so a man's smaller eye gets a smaller iris too.
    double wide = look.woman ? 12 : 10, high = look.woman ? 9.5 : 6.4;
    c.at(x, y, 1, 1, 0, [&] {
        const char* const shape =
            look.woman ? "K -12 3 -7 -7 2 -9 11 -3 12 4 6 8 -4 9" : "K -10 2 -5 -5 3 -6 10 -2 10 3 4 6 -4 6";
        // The outline is written for the right eye, and a side of -1 mirrors it for the left.
        c.at(0, 0, side, 1, 0, [&] { c.path(shape).fill(white, rgb(0xe6eef2)); });
        // Sets the outline again as the path that the next call clips to. The mirroring ends with
        // this block, so what follows is not flipped.
        c.at(0, 0, side, 1, 0, [&] { c.path(shape); });
        c.inside([&] {
            // The shift of -2.6 is the same for both eyes, so they look to the left together.
            // Mirrored, they would squint.
            c.circle(-2.6, 0.6, high * 0.86).fill(darker(look.iris, 0.55));
            c.circle(-2.6, 0.6, high * 0.76)
                .glow(-2.6, high * 0.6, high * 1.1, lighter(look.iris, 0.5), darker(look.iris, 0.15));
            c.circle(-2.6, 0.6, high * 0.38).fill(rgb(0x0a0606));
            // A shadow under the upper lid that fades downwards. For a woman it runs from y =
            // -11.5 to about -4.4.
            c.box(-wide - 2, -high - 2, wide * 2 + 4, high * 0.75).fill(rgb(0x402030, 0.28), rgb(0x402030, 0));
        });
        // The lights lie outside the mirrored blocks as well, so they fall from the same side in
        // both eyes.
        c.circle(-5, -2.8, high * 0.26).fill(white);
        c.circle(0.4, 3.4, high * 0.12).fill(white.with(0.85));
        c.at(0, 0, side, 1, 0, [&] {
            if (look.woman) {
                c.path(
                     "M-12.5 3.5 C-9 -7 0 -12.5 11 -5 C13.5 -3.5 15.5 -3 17.5 -4.5 C16 -0.5 14 0.5 12 0 C4 -7 -6 -7 "
                     "-12.5 3.5 Z")
                    .fill(rgb(0x1c1014));
                c.path("M-8 9 C-3 11.5 5 11 10 7").line(rgb(0x9a5a4c, 0.3), 1.1);
            } else {
                c.path("M-10.5 2.5 C-6 -6 3 -9 11 -2 C3 -5 -5 -4 -10.5 2.5 Z")
                    .fill(rgb(0x1c1014))
                    .line(rgb(0x1c1014), 0.8);
            }
        });
    });
}

// The face is 80 wide and 104 high about (140, 98), turned a little to the left.
void face(Canvas& c, const Look& look) {
    Colour shade = mix(look.skin, rgb(0xb5573c), 0.42);
    const char* const outline =
        look.woman ? "K 101 78 101 100 107 122 122 140 136 149 148 146 166 130 177 110 180 84 170 54 140 42 110 54"
                   : "K 100 76 101 100 105 124 116 142 134 152 150 150 167 136 178 112 180 84 170 52 140 40 110 52";
    // The ear comes before the face, whose edge then covers the place where it joins.
    c.path("K 174 88 183 84 188 92 185 106 176 110").line(ink, 2.6).fill(look.skin, shade);
    c.path(outline).line(ink, 3).glow(122, 78, 84, lighter(look.skin, 0.35), mix(look.skin, shade, 0.45)).inside([&] {
        // Darkens the side turned away. The shape runs far beyond the cheek because the clip cuts
        // it at the face.
        c.path("M182 60 C176 100 168 130 140 156 L200 156 L200 60 Z").fill(shade.with(0.28));
        c.ellipse(112, 119, 11, 7).glow(112, 119, 11, rgb(0xf0647a, look.woman ? 0.5 : 0.3), rgb(0xf0647a, 0));
        c.ellipse(162, 118, 11, 7).glow(162, 118, 11, rgb(0xf0647a, look.woman ? 0.45 : 0.25), rgb(0xf0647a, 0));
    });
    // The left eye is 14 from the nose line near x = 131 and the right one 24. This uneven spacing
    // turns the face to the left.
    eye(c, 117, 98, -1, look);
    eye(c, 155, 97, 1, look);
    double weight = look.woman ? 3 : 5;
    c.path("M103 82 C108 76 117 75 126 79").line(look.brow, weight);
    c.path("M145 78 C154 73 164 75 170 81").line(look.brow, weight);
    c.path(look.woman ? "M133 108 C130 114 129 117 133 118.5"
                      : "M134 100 C129 110 127 116 131 119 C134 121 138 120 140 118")
        .line(mix(shade, rgb(0x80302a), 0.5), look.woman ? 1.8 : 2.3);
    // An age above 0 draws the lines at full strength; the number does not scale them.
    if (look.age > 0) {
        c.path(
             "M116 118 C112 124 111 129 112 133 M156 118 C161 124 162 128 160 133 M99 104 C101 108 103 110 106 111 "
             "M176 102 C173 108 170 110 166 111 M122 62 C134 59 148 59 158 62")
            .line(shade.with(0.9), 1.7);
    }
}

void smile(Canvas& c, const Look& look) {
    double size = look.woman ? 0.82 : 1;
    // Shrinks the mouth about the point (137, 130), which stays in place: with 0.82 the shift is
    // 24.66, and 24.66 + 0.82 * 137 is 137 again.
    c.at(137 - 137 * size, 130 - 130 * size, size, size, 0, [&] {
        c.path("M121 127 C128 130 143 130 152 125 C149 138 141 142 135 141 C128 140 123 134 121 127 Z")
            .line(rgb(0x5a1c24), 1.8)
            .fill(rgb(0x8a2330))
            .inside([&] {
                c.ellipse(136.5, 126.5, 12.5, 6).fill(white);
                c.ellipse(136, 142, 9, 5).fill(rgb(0xf08a92));
            });
        // Comes last so that the coloured lip covers the dark upper edge of the mouth.
        if (look.woman) c.path("M119 126.5 C127 131 144 131 154 124.5").line(look.lips, 2.4);
    });
}

// Widens by 7 at the bottom to meet the shoulders. The bodies call it first, so that dress, shirt
// or coat hides its lower end.
void neck(Canvas& c, const Look& look, double thickness) {
    Colour shade = mix(look.skin, rgb(0xb5573c), 0.42);
    c.limb({{146, 130, thickness}, {145, 160, thickness}, {146, 186, thickness + 7}})
        .line(ink, 3)
        .fill(mix(look.skin, shade, 0.65), look.skin);
}

// A hand that shows the way to the left, palm up; the sleeve is drawn before it.
void openHand(Canvas& c, double x, double y, const Look& look) {
    Colour shade = mix(look.skin, rgb(0xb5573c), 0.3);
    c.at(x, y, 1, 1, 0, [&] {
        // Passes four fingers' limbs and the palm through one finishing step, so outline and fill
        // are sure to use the same shapes.
        auto fingers = [&](auto finish) {
            finish(c.limb({{-6, 4, 4.6}, {-20, 4, 4}, {-33, 1, 3}}));
            finish(c.limb({{-6, -1, 4.6}, {-22, -3, 4.2}, {-37, -7, 3.2}}));
            finish(c.limb({{-6, -6, 4.6}, {-21, -10, 4.2}, {-34, -16, 3.2}}));
            finish(c.limb({{-2, -8, 5}, {-10, -19, 4.2}, {-14, -29, 3.4}}));
            finish(c.path("K -12 -10 2 -14 14 -6 16 6 6 11 -9 9"));
        };
        // The outlines of all parts are drawn before any fill. The fills then cover the lines
        // where parts meet, and the hand reads as one piece.
        fingers([](Canvas& part) { part.line(ink, 3); });
        fingers([&](Canvas& part) { part.fill(lighter(look.skin, 0.15), shade); });
        // Thin creases bring back a little of the parting between the fingers that the fills have
        // hidden.
        c.path("M-10 5 L-20 5 M-10 0 L-21 -2 M-10 -5 L-20 -9").line(shade.with(0.8), 1.2);
    });
}

// Shared by the hair behind and the hair on the head, which are painted in separate steps and must
// match.
constexpr Colour blackHair = rgb(0x2b2024), blondHair = rgb(0xe0a04a);

// Painted before body and head, so what remains visible is the hair beside the neck and the bun
// above.
void chineseHairBehind(Canvas& c) {
    Colour hair = blackHair;
    c.path(
         "K 92 60 88 110 92 150 84 190 84 190 104 178 120 182 170 182 190 178 206 192 206 192 196 150 196 100 188 56 "
         "140 26")
        .line(ink, 3)
        .fill(lighter(hair, 0.12), hair);
    c.circle(176, 34, 21).line(ink, 3).fill(lighter(hair, 0.2), hair);
}

// Works from the neck outwards: dress, collar, buttons, then the arm. The hand comes last and
// covers the end of the wrist.
void chineseDress(Canvas& c) {
    const Look& look = chinese;
    neck(c, look, 12.5);
    // Silk with a high collar
    Colour silk = rgb(0xc9202f);
    const char* const dress =
        "K 124 172 100 180 78 190 70 212 76 236 84 258 80 284 80 284 206 284 206 284 204 258 212 236 220 212 212 190 "
        "190 180 166 172 146 180";
    c.path(dress).line(ink, 3.2).fill(lighter(silk, 0.14), darker(silk, 0.38)).inside([&] {
        c.path("M146 176 C130 196 112 204 98 208").line(gold, 4.5);
        // Four blossoms of five petals, 72 degrees apart. They are drawn inside the dress, so a
        // petal that crosses its edge is cut off there.
        for (auto [x, y] : {std::pair{118.0, 256.0}, {176.0, 228.0}, {190.0, 270.0}, {140.0, 222.0}}) {
            for (int petal = 0; petal < 5; ++petal) {
                c.at(x, y, 1, 1, petal * 72.0, [&] { c.ellipse(0, -6.5, 4, 5.5).fill(gold.with(0.6)); });
            }
            c.circle(x, y, 2.6).fill(rgb(0xffe7a8));
        }
        // A shadow on the side away from the raised arm. It runs past the edge and is clipped by
        // the dress.
        c.path("M206 184 C196 220 206 250 200 284 L240 284 L240 180 Z").fill(rgb(0x3a0410, 0.35));
    });
    c.rim(0.45, 2.2);
    // The collar closes over the foot of the neck and the top edge of the dress.
    c.path("K 126 160 126 160 124 178 146 190 168 178 166 160 166 160 146 170")
        .line(ink, 3)
        .fill(lighter(silk, 0.2), darker(silk, 0.2));
    c.path("M126 162 C136 171 156 171 166 162").line(gold, 3.4);
    for (auto [x, y] : {std::pair{140.0, 188.0}, {122.0, 200.0}})
        c.circle(x, y, 3.6).line(ink, 1.6).fill(lighter(gold, 0.5), gold);
    // The arm that shows the way
    c.limb({{88, 206, 15}, {70, 238, 12}, {58, 256, 11}})
        .line(ink, 3.2)
        .fill(lighter(silk, 0.1), darker(silk, 0.3))
        .rim(0.4, 1.8);
    // The bare forearm starts at (58, 256), where the upper sleeve ends, and leads up to the hand.
    c.limb({{58, 256, 9}, {46, 232, 7.5}, {38, 214, 6}})
        .line(ink, 3)
        .fill(lighter(look.skin, 0.1), mix(look.skin, rgb(0xb5573c), 0.25));
    // This cuff goes over the elbow and hides the joint between sleeve and skin.
    c.limb({{60, 262, 11}, {52, 244, 10.5}}).line(ink, 3).fill(lighter(silk, 0.12), darker(silk, 0.3));
    c.path("M43 247 L61 239").line(gold, 3.4);
    openHand(c, 34, 206, look);
}

// Face and mouth come first, then the side locks, the fringe and the flower, so the hair falls
// over the forehead and cheeks.
void chineseHead(Canvas& c) {
    const Look& look = chinese;
    Colour hair = blackHair;
    face(c, look);
    smile(c, look);
    c.limb({{100, 70, 9}, {97, 100, 6}, {95, 126, 4.5}, {100, 152, 1}}).line(ink, 2.6).fill(lighter(hair, 0.15), hair);
    c.limb({{182, 70, 9}, {187, 100, 6}, {190, 126, 4.5}, {185, 152, 1}}).line(ink, 2.6).fill(lighter(hair, 0.1), hair);
    // Fringe, side locks, flower
    c.path(
         "K 97 96 94 70 104 46 124 34 148 30 172 40 186 62 188 94 188 94 180 76 172 64 172 64 166 78 152 66 152 66 140 "
         "76 124 78 124 78 118 70 118 70 108 80 102 98 98 118 98 118")
        .line(ink, 3)
        .fill(lighter(hair, 0.2), hair)
        .inside([&] { c.path("M104 60 C118 44 150 38 180 58").line(white.with(0.28), 6); });
    // Six petals, 60 degrees apart, with their own outlines; the gold middle covers the point
    // where they meet.
    for (int petal = 0; petal < 6; ++petal) {
        c.at(178, 52, 1, 1, petal * 60.0,
             [&] { c.ellipse(0, -9, 6, 8).line(ink, 1.8).fill(rgb(0xffc3d4), rgb(0xf0668e)); });
    }
    c.circle(178, 52, 4.6).line(ink, 1.4).fill(lighter(gold, 0.4), gold);
    c.limb({{186, 66, 1.2}, {192, 82, 1.2}}).fill(gold);
    // Hangs at the end of the thin gold line, which stops at (192, 82).
    c.circle(193, 86, 3.4).line(ink, 1.3).fill(lighter(gold, 0.5), gold);
}

// Longer and wider than the black hair. Its ends reach past y = 200 and are partly covered by the
// jacket, which is painted next.
void englishHairBehind(Canvas& c) {
    Colour hair = blondHair;
    c.path(
         "K 90 70 80 112 84 150 70 178 78 204 78 204 96 212 108 200 176 200 190 214 206 206 206 206 214 180 200 150 "
         "202 104 190 62 140 30")
        .line(ink, 3)
        .fill(lighter(hair, 0.25), darker(hair, 0.3));
    c.path("M92 120 C84 150 98 170 86 196 M196 116 C204 146 190 170 202 196").line(darker(hair, 0.4).with(0.7), 2.4);
}

// Used for the jacket and for the hat, so that the two match.
constexpr Colour racingGreen = rgb(0x12724a);

// The layers are neck, jacket with the blouse inside it, lapels, scarf and arm. The sleeve,
// forearm and hand take nearly the same points as in chineseDress, so both hostesses show the way
// with one gesture.
void englishDress(Canvas& c) {
    const Look& look = english;
    neck(c, look, 12.5);
    Colour cloth = racingGreen;
    const char* const jacket =
        "K 122 176 98 182 76 192 68 214 76 238 84 260 80 284 80 284 206 284 206 284 206 258 214 236 222 212 214 192 "
        "192 182 168 176 146 190";
    c.path(jacket).line(ink, 3.2).fill(lighter(cloth, 0.16), darker(cloth, 0.4)).inside([&] {
        // The blouse is a wedge painted on the jacket, not a layer below it. Its tip at (146, 232)
        // is where the closing line of the jacket begins.
        c.path("M122 170 L146 232 L170 170 Z").fill(white, rgb(0xd8e2e8));
        c.path("M206 186 C196 222 206 250 200 284 L240 284 L240 180 Z").fill(rgb(0x02200f, 0.35));
        c.path("M146 232 L146 284").line(ink.with(0.7), 2.2);
    });
    c.rim(0.45, 2.2);
    // The left lapel, and after it the right one. They meet near (146, 240) and cover the edges of
    // the blouse.
    c.path("M120 172 L104 186 L112 198 L108 204 L145 240 L150 228 L126 176 Z")
        .line(ink, 2.8)
        .fill(lighter(cloth, 0.22), darker(cloth, 0.2));
    c.path("M171 172 L188 186 L180 198 L184 204 L147 240 L150 226 L166 176 Z")
        .line(ink, 2.8)
        .fill(lighter(cloth, 0.12), darker(cloth, 0.3));
    for (double y : {252.0, 270.0}) c.circle(152, y, 3.8).line(ink, 1.6).fill(lighter(gold, 0.5), gold);
    // Scarf in racing colours
    c.path("K 124 168 124 168 146 182 168 168 168 168 170 180 146 196 122 180")
        .line(ink, 2.8)
        .fill(lighter(gold, 0.35), gold);
    c.path("M144 190 L130 216 L142 212 L148 222 L154 190 Z").line(ink, 2.6).fill(gold, darker(gold, 0.2));
    icon(c, "horseshoe", 190, 224, 19);
    c.limb({{86, 208, 15}, {70, 238, 12}, {58, 256, 11}})
        .line(ink, 3.2)
        .fill(lighter(cloth, 0.14), darker(cloth, 0.32))
        .rim(0.4, 1.8);
    c.limb({{58, 256, 9}, {46, 232, 7.5}, {38, 214, 6}})
        .line(ink, 3)
        .fill(lighter(look.skin, 0.1), mix(look.skin, rgb(0xb5573c), 0.25));
    c.limb({{60, 262, 11.5}, {50, 240, 11}}).line(ink, 3).fill(lighter(cloth, 0.14), darker(cloth, 0.3));
    // A strip of white cuff between the end of the sleeve and the skin.
    c.limb({{50, 240, 9.5}, {47, 232, 9}}).line(ink, 2.6).fill(white, rgb(0xd0dae0));
    openHand(c, 34, 206, look);
}

void englishHead(Canvas& c) {
    const Look& look = english;
    Colour hair = blondHair, cloth = racingGreen;
    face(c, look);
    smile(c, look);
    // Falls in a wave and ends in a radius of 1, which gives the lock a pointed tip.
    c.limb({{102, 70, 10}, {95, 102, 8}, {94, 134, 6.5}, {102, 160, 4}, {98, 174, 1}})
        .line(ink, 2.6)
        .fill(lighter(hair, 0.3), darker(hair, 0.12));
    c.limb({{182, 70, 10}, {191, 102, 8}, {194, 134, 6.5}, {186, 160, 4}, {191, 174, 1}})
        .line(ink, 2.6)
        .fill(lighter(hair, 0.2), darker(hair, 0.2));
    c.path(
         "K 99 104 92 78 102 48 126 34 154 32 178 44 190 70 188 102 188 102 180 84 172 70 158 58 158 58 146 72 122 76 "
         "108 78 108 78 102 90 99 110 99 110")
        .line(ink, 3)
        .fill(lighter(hair, 0.35), darker(hair, 0.1))
        .inside([&] { c.path("M102 66 C118 46 152 42 184 66").line(white.with(0.4), 6); });
    // A small race-day hat with a feather
    c.path("K 172 24 190 2 214 -2 214 -2 206 14 190 28").line(ink, 2.4).fill(lighter(gold, 0.4), gold);
    c.path("M176 26 C188 14 200 6 210 1").line(darker(gold, 0.4), 1.4);
    // Brim, crown and band share one turn of 14 degrees, so the hat tilts as a whole. It comes
    // after the feather and hides its foot.
    c.at(158, 36, 1, 1, 14, [&] {
        c.ellipse(0, 4, 40, 9).line(ink, 2.8).fill(lighter(cloth, 0.3), darker(cloth, 0.25));
        c.path("M-22 3 C-22 -22 22 -22 22 3 Z")
            .line(ink, 2.8)
            .fill(lighter(cloth, 0.25), darker(cloth, 0.2))
            .rim(0.5, 1.6);
        // The lower edge of the band repeats the curve of the brim side of the crown, so it seems
        // to go round.
        c.path("M-22 1 C-10 6 10 6 22 1 L22 -6 C10 -1 -10 -1 -22 -6 Z").fill(gold, darker(gold, 0.15));
    });
}

// The shirt is broader than the dresses and runs to both sides of the picture. After it come the
// collar, the whip, the arm and the glove.
void jockeyBody(Canvas& c) {
    const Look& look = rider;
    Colour silk = red;
    neck(c, look, 15);
    const char* const shirt =
        "K 120 176 92 184 66 194 54 216 52 250 50 284 50 284 232 284 232 284 232 250 228 214 216 194 190 184 168 176 "
        "146 186";
    c.path(shirt).line(ink, 3.2).fill(lighter(silk, 0.14), darker(silk, 0.36)).inside([&] {
        c.path("M40 226 L240 206 L240 238 L40 258 Z").fill(white, rgb(0xd6dee4));
        // The stars follow the slope of the white band, which rises by 1 for every 10 units to the
        // right: the first is at y = 241, the last, at x = 204, at 228.2.
        for (double x : {76.0, 118.0, 160.0, 204.0}) c.star(x, 241 - (x - 76) * 0.1, 9).fill(lighter(gold, 0.2), gold);
        c.path("M84 206 C92 230 88 260 92 284 M204 202 C196 230 200 258 196 284").line(rgb(0x3a0410, 0.55), 2.6);
        c.path("M212 190 C202 224 212 254 204 284 L240 284 L240 186 Z").fill(rgb(0x3a0410, 0.35));
    });
    c.rim(0.45, 2.4);
    c.path("K 122 168 122 168 118 184 146 196 174 184 170 168 170 168 146 180").line(ink, 3).fill(white, rgb(0xc9d3da));
    // Whip over the shoulder, in a gloved hand
    c.path("M30 266 L66 150 L74 122").line(ink, 9).line(lighter(leather, 0.1), 5);
    c.path("M74 122 L64 100 L82 108 Z").line(ink, 2.6).fill(lighter(red, 0.2), red);
    c.limb({{66, 212, 18}, {46, 244, 15}, {40, 262, 13}})
        .line(ink, 3.2)
        .fill(lighter(silk, 0.16), darker(silk, 0.3))
        .rim(0.4, 2);
    c.limb({{40, 264, 11}, {44, 238, 10}}).line(ink, 3).fill(white, rgb(0xd0d8de));
    // The fist comes after the whip and covers part of its shaft, which is what makes the hand
    // seem to hold it.
    c.path("K 34 214 46 206 58 212 62 228 54 240 40 240 32 230").line(ink, 3).fill(white, rgb(0xccd5db));
    c.path("M36 220 L54 218 M35 228 L56 227").line(rgb(0x6a7880), 1.8);
}

void jockeyHead(Canvas& c) {
    const Look& look = rider;
    face(c, look);
    smile(c, look);
    // Short hair at the temples. The cap is painted afterwards and covers its upper ends.
    c.path(
         "M104 76 C106 66 112 60 118 58 L118 74 C110 72 106 80 103 92 Z M178 84 C176 72 172 64 166 60 L180 60 L184 92 "
         "Z")
        .fill(rgb(0x3a2418));
    // Cap with goggles
    c.path("K 94 66 98 30 120 8 148 4 176 14 190 40 190 66 168 58 140 54 112 58")
        .line(ink, 3.2)
        .fill(lighter(gold, 0.35), darker(gold, 0.2))
        .inside([&] {
            // A red stripe over the crown of the cap, cut to its outline by the clip.
            c.path("M140 0 C118 20 116 40 118 70 L146 70 C144 40 146 20 150 0 Z")
                .fill(lighter(red, 0.1), darker(red, 0.15));
            c.path("M100 40 C112 18 140 10 160 14").line(white.with(0.45), 7);
        });
    c.rim(0.5, 2.4);
    // The peak goes over the lower edge of the cap, and the strap and goggles then go above it.
    c.path("K 92 64 92 64 140 50 192 64 192 64 180 74 140 62 96 76 84 76")
        .line(ink, 3)
        .fill(rgb(0x3a2a20), rgb(0x17100c));
    c.path("M94 44 C122 34 160 34 190 46").line(ink, 9).line(rgb(0x2c3a44), 5);
    // The strap is already drawn, so the lenses cover it where they sit.
    for (double x : {122.0, 158.0}) {
        c.ellipse(x, 39, 17, 11).line(ink, 5).line(silver, 2).fill(lighter(sky, 0.5), darker(blue, 0.1));
        // The same stroke of light for both lenses, starting 10 left of their middles at 112 and
        // 148.
        c.path(x < 140 ? "M112 38 L122 32" : "M148 38 L158 32").line(white.with(0.9), 3);
    }
}

// The widest of the bodies. The layers go from the cloth to shirt, tie, collar and lapels, and the
// field glasses hang in front of them.
void trainerBody(Canvas& c) {
    const Look& look = elder;
    Colour tweed = rgb(0x7a6238);
    neck(c, look, 17);
    const char* const coat =
        "K 118 178 88 184 58 196 46 220 44 252 42 284 42 284 240 284 240 284 238 250 236 218 222 196 194 184 172 178 "
        "146 190";
    c.path(coat).line(ink, 3.2).fill(lighter(tweed, 0.18), darker(tweed, 0.36)).inside([&] {
        // A grid of light upright and dark level lines, 10 apart, gives the weave. Lines that fall
        // outside the coat are clipped away.
        for (int i = 0; i < 22; ++i) {
            c.box(40 + i * 10, 176, 0.8, 110).fill(white.with(0.1));
            c.box(40, 180 + i * 10, 204, 0.8).fill(rgb(0x2a1c08, 0.22));
        }
        c.path("M118 172 L146 250 L174 172 Z").fill(white, rgb(0xdbe3ea));
        c.path("M216 194 C206 226 216 256 208 284 L244 284 L244 190 Z").fill(rgb(0x1c1204, 0.35));
    });
    c.rim(0.4, 2.4);
    c.path("M139 188 L153 188 L158 232 L146 248 L135 232 Z")
        .line(ink, 2.4)
        .fill(lighter(turf, 0.05), darker(turf, 0.4))
        .inside([&] {
            // Seven slanting stripes, 9 apart from y = 196 to 250, longer than the tie is wide so
            // that its outline cuts them.
            for (int i = 0; i < 7; ++i)
                c.at(130, 196 + i * 9, 1, 1, -18, [&] { c.box(0, 0, 36, 3).fill(gold.with(0.8)); });
        });
    // The knot hides the top of the tie, and the collar points drawn next close in on it from both
    // sides.
    c.path("M136 182 L156 182 L152 192 L140 192 Z").line(ink, 2.2).fill(lighter(turf, 0.1), darker(turf, 0.2));
    c.path("M120 168 L146 186 L130 202 L112 182 Z M172 168 L146 186 L162 202 L180 182 Z")
        .line(ink, 2.6)
        .fill(white, rgb(0xd0dae0));
    c.path("M114 176 L92 194 L102 206 L98 214 L144 262 L148 250 L122 186 Z")
        .line(ink, 2.8)
        .fill(lighter(tweed, 0.26), darker(tweed, 0.16));
    c.path("M178 176 L200 194 L190 206 L194 214 L148 262 L148 250 L170 186 Z")
        .line(ink, 2.8)
        .fill(lighter(tweed, 0.14), darker(tweed, 0.3));
    // Field glasses on a strap
    c.path("M96 192 C100 226 110 240 116 250 M196 192 C192 222 182 240 174 250")
        .line(ink, 5.5)
        .line(lighter(leather, 0.1), 2.8);
    // Both barrels start near y = 246, where the two ends of the strap arrive. The bridge and gold
    // bands are laid over them.
    c.path("M106 248 L142 244 L142 284 L100 284 Z M148 244 L186 248 L192 284 L148 284 Z")
        .line(ink, 3)
        .fill(rgb(0x4a525a), rgb(0x14181c))
        .rim(0.6, 2);
    c.box(138, 252, 14, 16, 3).line(ink, 2).fill(rgb(0x5a646c), rgb(0x20262a));
    c.box(106, 258, 34, 5).fill(gold, darker(gold, 0.3));
    c.box(150, 258, 38, 5).fill(gold, darker(gold, 0.3));
}

// Does not call smile, since the moustache would cover such a mouth; a single line serves instead.
// The hat comes last, over the hair at the temples.
void trainerHead(Canvas& c) {
    const Look& look = elder;
    Colour grey = rgb(0xc9cac6);
    face(c, look);
    // Moustache over a calm smile, grey hair
    c.path("M122 136 C130 142 146 141 154 134").line(rgb(0x6a2a28), 2.6);
    // Painted over the lower end of the nose and the upper part of the mouth line.
    c.path("K 136 120 126 120 114 126 108 138 108 138 120 136 136 129 136 129 152 134 166 134 166 134 160 124 148 119")
        .line(ink, 2.4)
        .fill(white, grey);
    c.path(
         "M103 74 C98 88 98 100 103 108 C106 98 106 86 112 74 Z M176 74 C184 88 186 98 182 110 C178 100 178 86 170 74 "
         "Z")
        .line(ink, 2.2)
        .fill(white, grey);
    // Felt hat
    Colour felt = rgb(0x6a4a2c);
    c.path("K 102 58 104 28 118 8 136 14 152 8 172 14 182 34 184 58 142 52")
        .line(ink, 3.2)
        .fill(lighter(felt, 0.28), darker(felt, 0.2))
        .inside([&] {
            c.path("M110 36 C122 22 140 24 150 20").line(white.with(0.2), 8);
            // The hat band is drawn within the crown. Its lower edge disappears under the brim
            // that follows.
            c.path("M96 42 C124 36 164 36 190 44 L190 60 C164 52 124 52 96 58 Z")
                .fill(lighter(turf, 0), darker(turf, 0.45));
        });
    c.rim(0.4, 2.2);
    c.path("K 74 62 74 62 96 54 142 48 190 54 214 66 214 66 194 74 144 62 96 72 80 74")
        .line(ink, 3.2)
        .fill(lighter(felt, 0.3), darker(felt, 0.3))
        .rim(0.4, 1.8);
    // The feather is on top of both crown and brim, so its foot must end on the hat.
    c.path("K 170 44 184 22 200 16 200 16 196 34 178 50").line(ink, 2.2).fill(lighter(red, 0.2), darker(red, 0.1));
}

void drawPeople(Output& out) {
    // Takes the parts as plain function pointers. `right` moves the whole person sideways, and a
    // negative value moves it to the left.
    auto person = [&](const char* name, double right, void (*body)(Canvas&), void (*behind)(Canvas&),
                      void (*head)(Canvas&)) {
        // The head sits a little lower than its own drawing, over the collar.
        draw(out, name, 280, 280, [&](Canvas& c) {
            // The hair behind must sink by the same 14 as the head, or the two would come apart.
            c.at(right, 14, 1, 1, 0, [&] { behind(c); });
            // The bodies end at y = 284, beyond the 280 of the picture, so the outline of their
            // lower edge is not seen.
            c.at(right, 0, 1, 1, 0, [&] { body(c); });
            c.at(right, 14, 1, 1, 0, [&] { head(c); });
        });
    };
    person("PO_Girl_CHI", 18, chineseDress, chineseHairBehind, chineseHead);
    person("PO_Girl_ENG", 18, englishDress, englishHairBehind, englishHead);
    // The jockey and the trainer have nothing behind the body. A lambda without captures converts
    // to the pointer and draws nothing.
    person(
        "PO_Jockey1", 0, jockeyBody, [](Canvas&) {}, jockeyHead);
    person(
        "PO_Trainer1", -4, trainerBody, [](Canvas&) {}, trainerHead);
}

// Gives out drawPeople, which has no other caller in this source.
const Family people{"people", drawPeople};

}  // namespace
}  // namespace art
